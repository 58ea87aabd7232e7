namespace Tarnwel;

public partial class RocketDock
{
    public enum Ride { Ground, Rising, Top, Lowering, Leaving }

    /// <summary>A seat's walker, and how far he has come.</summary>
    sealed class Rider(int seat)
    {
        public readonly int SeatNo = seat;
        public Protagonist H;
        public Ride R;

        /// <summary>Stands hidden in the hangar; is being walked in there.</summary>
        public bool Aboard, Pulling;

        /// <summary>At the top: he has stepped off the lift since it came, and he asks for it.</summary>
        public bool OffLift, WantDown;

        /// <summary>The lift takes him; after a ride down it doesn't until he has stepped away.</summary>
        public bool Armed = true;

        /// <summary>Seconds that he has stood on the lift; his height; and how far left he may go at the top.</summary>
        public float StandT, StepY, TopLeft;
        bool bodyShown = true;

        public GameInput.Controls Ctl => Seat.All[SeatNo].Input;
        public bool Up => Aboard || R is Ride.Rising or Ride.Top or Ride.Lowering;
        public bool Riding => R is Ride.Rising or Ride.Lowering;

        /// <summary>Whole, piloted, and led by nobody.</summary>
        public bool Able => H.Lives() && H.Machine && !H.InCutscene;

        /// <summary>On the ground, and the lift would take him.</summary>
        public bool Waits => R == Ride.Ground && !Aboard && Armed && Able;

        public void Reset()
        {
            (R, StandT, StepY) = (Ride.Ground, 0, 0);
            Aboard = Pulling = OffLift = WantDown = false;
            Armed = bodyShown = true;
        }

        public void Ground()
        {
            if (R != Ride.Ground) H.EndCutscene();
            (R, StepY) = (Ride.Ground, 0);
            Lift(H, 0);
        }

        public void Mount(Ride ride)
        {
            H.BeginCutscene(H.X, H.Facing);
            (R, WantDown) = (ride, false);
        }

        public void ShowBody(bool on)
        {
            if (on == bodyShown) return;
            (bodyShown, H.HidePack) = (on, !on);
            H.ShowBody(on);
        }
    }

    /// <summary>
    /// The empty walker of a second player who has left up here, and the gate to which it goes once it is down.
    /// </summary>
    Protagonist homeBound;
    Hq homeGate;

    /// <summary>Puts a walker at this height.</summary>
    public static void Lift(Protagonist h, float y)
    {
        if (h.Pos.Y != Maths.Round(y)) h.Object.Position = new(h.X, Maths.Round(y));
    }

    void SyncRiders()
    {
        foreach (var r in riders)
        {
            var walker = r.SeatNo == 0 ? w.hero : Seat.Second.Hero.Alive() ?? homeBound.Alive();
            if (walker == r.H) continue;
            r.Reset();
            r.H = walker;
        }
    }

    /// <summary>He counts for the launch.</summary>
    bool In(Rider r) => r.H.Lives() && r.H != homeBound && (r.Up || r.H.Machine && !r.H.Homing);

    bool AnyRides(Ride ride) => riders[0].R == ride || riders[1].R == ride;
}
