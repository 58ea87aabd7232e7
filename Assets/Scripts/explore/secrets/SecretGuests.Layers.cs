namespace Tarnwel;

// While one of two players is inside, the room and his body are drawn in his view alone.
public sealed partial class SecretGuests
{
    /// <summary>
    /// For each seat the layer of its body, and of what comes along with it, such as a pet. Only right while the body is inside;
    /// otherwise it may be the layer that only the partner sees.
    /// </summary>
    readonly int[] seatLayer = new int[Seat.MAX];

    /// <summary>For each seat the body that is on a layer of one view now.</summary>
    readonly PlayerBody[] tagged = new PlayerBody[Seat.MAX];

    /// <summary>The room's objects that let the sun's rays through while both views show them.</summary>
    readonly HashSet<SceneObject> air = [];

    public int LayerOf(int seat) => seatLayer[seat > 0 ? 1 : 0];

    /// <summary>Stands for a seat where any guest counts.</summary>
    public const int ANYBODY = -1;

    /// <summary>
    /// Returns how much a seat, or ANYBODY, sees of the room, 0 to 1. In a room that both share, whoever is farther in counts.
    /// </summary>
    public float Seen(int seat) => Ease.Smooth(seat >= 0 && Separate ? Enter[Math.Min(seat, 1)] : MaxEnter);

    /// <summary>Tells <see cref="Secrets"/> of both seats; once a frame, after their steps.</summary>
    public void Report()
    {
        float dark = Maths.Clamp01(GameConfig.I.light.secretDark);
        for (int seat = 0; seat < Seat.MAX; seat++)
        {
            float seen = Ease.Smooth(Enter[seat]);
            Secrets.Report(seat, Inside[seat], seen > RoomShell.FAINTEST ? seen * dark : 0, Enter[seat]);
        }
    }

    /// <summary>
    /// Returns the layer that only the seat inside sees, and keeps the two views apart for this frame. Returns the shared layer
    /// until they have parted, and when both or neither are inside.
    /// </summary>
    /// <param name="first">Whether the first player is inside; "second" tells it of the second.</param>
    /// <param name="shared">The layer that both views show.</param>
    public static int PrivateLayer(bool first, bool second, int shared)
    {
        if (first == second || !Seat.Two || World.I.Alive() is not { } w) return shared;
        int seat = first ? 0 : 1;
        w.KeepApart(seat);
        return w.ViewsSplit ? World.ViewOnlyLayer(seat) : shared;
    }

    /// <summary>Puts the room's pictures and its guests on the layer that they need now, and returns it.</summary>
    public int ViewLayer(PlayerBody a, PlayerBody b, params ReadOnlySpan<SceneObject> inside)
    {
        int layer = PrivateLayer(Enter[0] > 0, Enter[1] > 0, shared: 0);
        foreach (var root in inside)
            if (root.Lives()) Interior(root, layer);
        TagBodies(a, b, layer, layer);
        return layer;
    }

    /// <summary>
    /// Puts each player's body on his layer while he is in the room and only his view shows that layer, and back afterwards.
    /// </summary>
    public void TagBodies(PlayerBody a, PlayerBody b, int layerA, int layerB)
    {
        TagBody(seat: 0, a, layerA);
        TagBody(seat: 1, b, layerB);
    }

    void TagBody(int seat, PlayerBody body, int layer)
    {
        seatLayer[seat] = layer;
        var wanted = World.IsViewOnlyLayer(layer) && Enter[seat] > 0 ? body.Alive() : null;
        if (tagged[seat].Lives() && tagged[seat] != wanted) Layer(tagged[seat].Object, 0);
        if (wanted != null) Layer(wanted.Object, layer);
        tagged[seat] = wanted;
    }

    /// <summary>Puts a thing and its children on a layer, except those that have a special one.</summary>
    public static void Layer(SceneObject root, int layer)
    {
        if (!root.Lives()) return;
        if (root.Layer == 0 || World.IsViewOnlyLayer(root.Layer)) root.Layer = layer;
        foreach (var child in root.Children) Layer(child, layer);
    }

    /// <summary>Like Layer, but on the shared layer what lets the sun's rays through goes on doing so.</summary>
    void Interior(SceneObject root, int layer)
    {
        if (root.Layer == SunShafts.CLEAR_LAYER) air.Add(root);
        if (root.Layer is 0 or SunShafts.CLEAR_LAYER || World.IsViewOnlyLayer(root.Layer))
            root.Layer = !World.IsViewOnlyLayer(layer) && air.Contains(root) ? SunShafts.CLEAR_LAYER : layer;
        foreach (var child in root.Children) Interior(child, layer);
    }
}
