namespace Tarnwel;

public partial class RocketDock
{
    /// <summary>
    /// Where a walker is in the boarding: Top is the gangway and the hangar; Leaving is the way out after the rocket has landed.
    /// </summary>
    public enum Ride { Ground, Rising, Top, Lowering, Leaving }

    /// <summary>A player's walker, and how far it has come.</summary>
    sealed class Rider(int seat)
    {
        public readonly int SeatNo = seat;

        /// <summary>The rider's walker, even if its player has left it.</summary>
        public Protagonist H;

        /// <summary>Where the walker is in the boarding.</summary>
        public Ride R;

        /// <summary>Whether the walker stands hidden in the hangar. R keeps its last value then.</summary>
        public bool Aboard;

        /// <summary>Whether the walker is being walked into the hangar.</summary>
        public bool Pulling;

        /// <summary>
        /// At the top: whether the walker has stepped off the lift since it came. If so, stepping back on takes it down again.
        /// </summary>
        public bool OffLift;

        /// <summary>At the top: whether the walker asks for the lift, which is away.</summary>
        public bool WantDown;

        /// <summary>
        /// Whether the lift would take the walker. After a ride down it doesn't until the walker has stepped away.
        /// </summary>
        public bool Armed = true;

        /// <summary>Seconds for which the walker has stood on the lift.</summary>
        public float StandT;

        /// <summary>Height of what the walker stands on.</summary>
        public float StepY;

        /// <summary>At the top: the leftmost world x that the walker may reach while the lift is there.</summary>
        public float TopLeft;
        bool bodyShown = true;

        public GameInput.Controls Ctl => Seat.All[SeatNo].Input;

        /// <summary>
        /// Whether the walker has left the ground: it is on the moving lift, at the top, in the hangar or on its way out.
        /// </summary>
        public bool Up => Aboard || R != Ride.Ground;
        public bool Riding => R is Ride.Rising or Ride.Lowering;

        /// <summary>Whether a walker on the ground is whole and obeys its player.</summary>
        public bool Able => H.Lives() && H.Steered;

        /// <summary>Whether the player is out in the world: a secret room may reach below the tower.</summary>
        public bool Outside => World.InWorld(SeatNo);

        /// <summary>Whether the walker is on the ground, and the lift would take it.</summary>
        public bool Waits => R == Ride.Ground && !Aboard && Armed && Able && Outside;

        public void Reset()
        {
            (R, StandT, StepY) = (Ride.Ground, 0, 0);
            Aboard = Pulling = OffLift = WantDown = false;
            Armed = bodyShown = true;
        }

        /// <summary>Puts the walker back on the ground, and gives it its controls.</summary>
        public void PutOnGround()
        {
            if (R != Ride.Ground) H.EndCutscene();
            (R, StepY) = (Ride.Ground, 0);
            Lift(H, 0);
        }

        /// <summary>Takes the walker's controls for a ride on the lift.</summary>
        public void Mount(Ride ride)
        {
            H.BeginCutscene(H.X, H.Facing);
            (R, WantDown) = (ride, false);
        }

        /// <summary>Shows the walker and its backpack, or hides them while it is in the hangar.</summary>
        public void ShowBody(bool on)
        {
            if (on == bodyShown) return;
            (bodyShown, H.HidePack) = (on, !on);
            H.ShowBody(on);
        }
    }

    /// <summary>
    /// The second player's empty walker, if he left the party while it was on the lift or above; null once it is down.
    /// </summary>
    Protagonist homeBound;

    /// <summary>The base to whose gate that walker goes once it is down.</summary>
    Hq homeGate;

    /// <summary>Puts a walker at this height.</summary>
    public static void Lift(Protagonist h, float y)
    {
        if (h.Pos.Y != Maths.Round(y)) h.Object.Position = new(h.X, Maths.Round(y));
    }

    /// <summary>Notes which walkers the players have now.</summary>
    void SyncRiders()
    {
        foreach (var rider in riders)
        {
            var walker = rider.SeatNo == 0 ? w.hero : Seat.Second.Hero.Alive() ?? homeBound.Alive();
            if (walker == rider.H) continue;
            rider.Reset();
            rider.H = walker;
        }
    }

    /// <summary>
    /// Whether a rider takes part in the launch: his walker is up here, or it is whole, he hasn't left it on foot, and it isn't
    /// walking home by itself.
    /// </summary>
    bool TakesPart(Rider rider) =>
        rider.H.Lives() && rider.H != homeBound && (rider.Up || rider.H.Machine && !rider.H.Homing);

    bool AnyRides(Ride ride) => riders[0].R == ride || riders[1].R == ride;
}
