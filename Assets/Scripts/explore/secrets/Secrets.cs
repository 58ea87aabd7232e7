namespace Tarnwel;

/// <summary>
/// What all secret rooms share: their doors, who is inside, and how far the world outside is dimmed. Rooms report every tick.
/// Readers may run before or after them, so what was reported in the tick before still counts.
/// </summary>
public static partial class Secrets
{
    /// <summary>A room whose door opens on the street; the base's fence leaves a gap for it.</summary>
    public interface IDoor
    {
        /// <summary>World x of the door's left end (DoorX0) and right end (DoorX1).</summary>
        float DoorX0 { get; }
        float DoorX1 { get; }

        /// <summary>Sorting order of the door; at most 1, so that the door lies behind the fence.</summary>
        int DoorOrder { get; }
    }

    /// <summary>
    /// Sorting orders of rooms, above everything on the street: the darkness around the room, which is the lowest; pets and
    /// parked walkers in it; the darkness below the room; and its floor.
    /// </summary>
    public const int ORDER_INTERIOR = 7700, ORDER_FRONT = 7709, ORDER_DARK_LOW = 7738, ORDER_FLOOR = 7739;

    /// <summary>All that was reported of one seat in one tick.</summary>
    struct SeatReport
    {
        public bool Inside;

        /// <summary>How far the world outside is dimmed, and how far the hero has entered, each from 0 to 1.</summary>
        public float Dim, Enter;

        /// <summary>Whether a room holds the hero, and from which to which x it then reaches.</summary>
        public bool Walled;
        public float Lo, Hi;

        /// <summary>The nearest thing that offers itself to the hero's beam, and its distance.</summary>
        public object Offer;
        public float OfferDist;
    }

    [Party] public static readonly List<IDoor> Doors = [];

    /// <summary>The tick whose reports are in "now"; "prev" has those of the tick before.</summary>
    [Party] static int frame = -1;
    [Party] static readonly SeatReport[] now = new SeatReport[Seat.MAX], prev = new SeatReport[Seat.MAX];

    public static void AddDoor(IDoor d)
    {
        if (!Doors.Contains(d)) Doors.Add(d);
    }

    public static void RemoveDoor(IDoor d) => Doors.Remove(d);

    /// <summary>Whether the door hasn't been destroyed.</summary>
    public static bool DoorLive(IDoor d) => d.Lives();

    /// <summary>Called by each room with what it knows of a seat. If several rooms report, the highest values count.</summary>
    public static void Report(int seat, bool inside, float dim, float enter)
    {
        ref var report = ref Now(seat);
        report.Inside |= inside;
        (report.Dim, report.Enter) = (Math.Max(report.Dim, dim), Math.Max(report.Enter, enter));
    }

    /// <summary>Called by the room that holds the seat, with its bounds.</summary>
    public static void Room(int seat, float lo, float hi)
    {
        ref var report = ref Now(seat);
        (report.Walled, report.Lo, report.Hi) = (true, lo, hi);
    }

    /// <summary>What SeatInside tells of the first player.</summary>
    public static bool HeroInside => SeatInside(0);
    public static bool SeatInside(int seat) => Now(seat).Inside || Prev(seat).Inside;

    /// <summary>Returns how far the seat's hero has entered a room: 0 outside, 1 fully in.</summary>
    public static float SeatEnter(int seat) => Math.Max(Now(seat).Enter, Prev(seat).Enter);

    /// <summary>Whether the seat's body is drawn above the street, because it is inside or still fading out.</summary>
    public static bool SeatOnTop(int seat) => SeatInside(seat) || SeatEnter(seat) > 0;

    /// <summary>Returns whether a room holds the seat, and the room's bounds.</summary>
    public static bool SeatRoom(int seat, out float lo, out float hi)
    {
        var report = Now(seat).Walled ? Now(seat) : Prev(seat);
        (lo, hi) = report.Walled ? (report.Lo, report.Hi) : (float.NaN, float.NaN);
        return report.Walled;
    }

    /// <summary>What the rooms have reported of a seat so far in this tick.</summary>
    static ref SeatReport Now(int seat)
    {
        Roll();
        return ref now[seat > 0 ? 1 : 0];
    }

    /// <summary>
    /// What the rooms reported of a seat in the tick before. That still counts, since some rooms report later than others ask.
    /// </summary>
    static ref SeatReport Prev(int seat)
    {
        Roll();
        return ref prev[seat > 0 ? 1 : 0];
    }

    /// <summary>Begins the reports of a new tick, once a tick, and keeps those of the tick before.</summary>
    static void Roll()
    {
        if (frame == Dice.Tick) return;
        frame = Dice.Tick;
        for (int seat = 0; seat < Seat.MAX; seat++)
            (prev[seat], now[seat]) = (now[seat], new() { OfferDist = float.PositiveInfinity });
    }
}
