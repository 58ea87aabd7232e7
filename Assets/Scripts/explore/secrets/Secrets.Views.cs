namespace Tarnwel;

// What a view shows of the street while somebody is inside.
public static partial class Secrets
{
    static bool Split => World.I.Lives() && World.I.ViewsSplit;

    /// <summary>How dark the street is for this seat, 0 to 1.</summary>
    public static float ViewDimOf(int seat) => Math.Max(Now(seat).Dim, Prev(seat).Dim);

    /// <summary>Like ViewDimOf, but for the player who is further in.</summary>
    public static float WorldDim => Math.Max(ViewDimOf(seat: 0), ViewDimOf(seat: 1));

    /// <summary>How dark the street is in a view, 0 to 1. The players may share one.</summary>
    public static float ViewDim(int view) => Split ? ViewDimOf(view) : WorldDim;

    /// <summary>
    /// The layer for what belongs to the street, the world outside all rooms; hidden when no view shows it. In a door it still
    /// shows, and fades with the rest of the street.
    /// </summary>
    public static int StreetFront(out bool hidden) =>
        LayerWithout(SeatEnter(0) >= 1, Seat.Two && SeatEnter(1) >= 1, out hidden);

    /// <summary>
    /// Like StreetFront, but for what would lie over a room, the factory's screen or the murk below portals: it doesn't show in a
    /// door either.
    /// </summary>
    public static int ScreenFront(out bool hidden) => LayerWithout(Covered(0), Seat.Two && Covered(1), out hidden);

    /// <summary>Whether a room, the factory's screen or the murk below portals lies over the street in a seat's view.</summary>
    public static bool Covered(int seat) =>
        SeatEnter(seat) > 0 || AssemblyScreen.ViewDim(seat) > 0 || OutpostTrip.InMurk(seat);

    /// <summary>Returns the layer of the one view that sees the street, or that of all views.</summary>
    static int LayerWithout(bool first, bool second, out bool hidden)
    {
        bool oneOutside = first != second && Split;
        hidden = (first || second) && !oneOutside;
        return oneOutside ? World.ViewOnlyLayer(first ? 1 : 0) : 0;
    }

    /// <summary>Layer for a seat's lights and effects outside while the other seat is in a room; otherwise 0, for all views.</summary>
    public static int OutsideLayer(int seat) =>
        Split && SeatEnter(seat) <= 0 && SeatEnter(1 - seat) > 0 ? World.ViewOnlyLayer(seat) : 0;

    /// <summary>
    /// Puts a body's effects into the sorting orders of the room where it is, and into its own view, until the result is
    /// disposed.
    /// </summary>
    /// <param name="bodyOrder">
    /// Sorting order on the street that turns into the body's in the room; those of the effects move by as much.
    /// </param>
    public static FxScope Fx(PlayerBody body, int seat, int bodyOrder)
    {
        int lift = 0, layer = -1;
        if (body.Lives())
        {
            if (body.Object.Get<SortingGroup>() is { Enabled: true } group) lift = group.Order - bodyOrder;
            if (World.IsViewOnlyLayer(body.Object.Layer)) layer = body.Object.Layer;
            else if (OutsideLayer(seat) is > 0 and var outside) layer = outside;
        }
        return new(World.ViewOnly(layer), World.OrderLift(lift));
    }

    /// <summary>Puts the view and the shift of sorting orders from before back when it is disposed.</summary>
    public readonly struct FxScope(int view, int lift) : IDisposable
    {
        public void Dispose()
        {
            new World.LiftScope(lift).Dispose();
            new World.ViewScope(view).Dispose();
        }
    }
}
