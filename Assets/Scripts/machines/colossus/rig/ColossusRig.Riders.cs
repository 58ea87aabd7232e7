using static Tarnwel.ColossusData;

namespace Tarnwel;

// Each seat has a place on the lift. A rider goes from the deck up into the hull. There he holds a key to fill a ring, and may
// come down again until it is full: from then on he drives, and is no rider any more.
public partial class ColossusRig
{
    /// <summary>
    /// Where a rider is. Exiting: wants out and waits for the lift. Leaving: was put out by a test stand and waits for the
    /// machine to halt.
    /// </summary>
    public enum Ride { None, OnDeck, Rising, Inside, Exiting, Sinking, Leaving }

    /// <param name="spot">The seat's place on the deck, in pixels ahead of the machine's middle.</param>
    public sealed class Rider(Seat seat, float spot)
    {
        public readonly Seat Seat = seat;
        public readonly float Spot = spot;

        /// <summary>The hero on the lift or in the hull; null for none.</summary>
        public Protagonist H;

        /// <summary>Where that hero is.</summary>
        public Ride R;

        /// <summary>Seconds that the seat's hero has stood still on the lowered deck.</summary>
        public float StandT;

        /// <summary>False for a hero who was just let out: he must step off the deck before the lift takes him again.</summary>
        public bool Armed = true;

        /// <summary>Whether the rider is up in the hull and is still his seat's hero.</summary>
        public bool InHull => R == Ride.Inside && H == Seat.Hero;
    }

    /// <summary>Pixels between the two riders.</summary>
    const float SPOT2 = 24;

    readonly Rider[] riders = [new(Seat.First, WalkerX), new(Seat.Second, WalkerX + SPOT2)];

    /// <summary>
    /// Whether the machine must stand still for a rider. One whom a test stand puts out doesn't count until it has halted by
    /// itself.
    /// </summary>
    public bool Busy => Array.Exists(riders, static r => r.R is not (Ride.None or Ride.Leaving));

    /// <summary>Whether the machine carries this hero, who no longer walks by himself.</summary>
    public static bool Carrying(Protagonist p) =>
        Active.Lives() && p != null && Active.Of(p) is { R: > Ride.OnDeck } rider && rider.H == p;

    /// <summary>Gets the place at which the lift holds the hero; returns false while he walks by himself.</summary>
    public bool Carries(Protagonist p, out float x, out float y)
    {
        var rider = Of(p);
        x = SpotX(rider);
        y = rider.R switch
        {
            Ride.Inside or Ride.Exiting or Ride.Leaving => Recess + dip,
            Ride.Rising or Ride.Sinking => DeckTop,
            _ => 0,
        };
        return rider.R > Ride.OnDeck;
    }

    /// <summary>Lets a hero out by the lift, for a test stand.</summary>
    public void Disembark(Protagonist p)
    {
        if (!p.Lives()) return;
        var rider = Of(p);
        (rider.H, rider.R) = (p, Ride.Leaving);
        p.BoardLift(this);
    }

    /// <summary>
    /// For developers' tools: puts a hero who is on the lift or in the hull, but doesn't drive yet, on the ground at once.
    /// </summary>
    public static void CheatLeave(Protagonist p)
    {
        if (!p.OnLift.Lives()) return;
        Vacate(p.OnLift.Of(p), armed: false);
        p.LeaveLift(seated: false);
    }

    /// <summary>Makes the lift take nobody before he has stepped off its deck, as if it had just let him out.</summary>
    public void Disarm()
    {
        foreach (var rider in riders) rider.Armed = false;
    }

    Rider Of(Protagonist p)
    {
        foreach (var rider in riders)
            if (rider.H == p) return rider;
        return riders[Seat.Of(p)?.Index ?? 0];
    }

    float SpotX(Rider rider) => Ahead(rider.Spot);

    bool Any(Ride ride) => riders[0].R == ride || riders[1].R == ride;

    /// <summary>Moves every rider who is at one stage of the ride to another.</summary>
    void Become(Ride from, Ride to)
    {
        foreach (var rider in riders)
            if (rider.R == from) rider.R = to;
    }

    void Take(Rider rider)
    {
        (rider.H, rider.R, rider.StandT) = (rider.Seat.Hero, Ride.OnDeck, 0);
        rider.H.BoardLift(this);
        rider.H.LiftTo = SpotX(rider);
        Log.Info($"Колосс: лифт взял шагоход места {rider.Seat.Index + 1}");
    }

    /// <summary>Moves a rider on to the next stage of his ride when its time has come.</summary>
    void Carry(Rider rider)
    {
        if (!rider.H.Lives())
        {
            Vacate(rider, armed: true);
            return;
        }
        bool replaced = rider.H != rider.Seat.Hero;
        switch (rider.R)
        {
            case Ride.OnDeck when replaced || !rider.H.IsWhole:
            case Ride.Sinking when lift == Lift.Down:
                Log.Info("Колосс: лифт внизу — руль у игрока");
                rider.H.LeaveLift(seated: false);
                Vacate(rider, armed: false);
                break;
            case Ride.Rising when lift == Lift.Shut: rider.R = Ride.Inside; break;
            case Ride.Inside when replaced || !hatch.Committed && rider.Seat.Input.Pressed(GameInput.Command.Down, firm: true):
            case Ride.Leaving when replaced || state == State.Idle:
                rider.R = Ride.Exiting;
                break;
        }
    }

    static void Vacate(Rider rider, bool armed) => (rider.H, rider.R, rider.Armed, rider.StandT) = (null, Ride.None, armed, 0);
}
