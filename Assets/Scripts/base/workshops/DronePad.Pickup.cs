namespace Tarnwel;

// One job of the drone: from its landing on the pad until it leaves the place where it has set the part down.
public partial class DronePad
{
    /// <summary>
    /// Land, Clamp: the drone settles on the pad. Ropes, Release, Lift: it takes the part's weight, is let go, and pulls the part
    /// clear. Away: it carries the part. Rest: the part stands at its goal, and the drone hovers over it. Reel: the drone has let
    /// go of it, and takes its ropes in.
    /// </summary>
    public enum Pick { Idle, Land, Clamp, Ropes, Release, Lift, Away, Rest, Reel }

    /// <summary>The part that the drone carries: its sprite, and its picture's pixels and size.</summary>
    public sealed class Cargo
    {
        public SpriteRenderer R;
        public Color32[] Px;
        public int W, H;

        /// <summary>Half the part's width in pixels, for the ropes.</summary>
        public float Half;

        /// <summary>Shape around which the gas of the drone's jets flows; null for none.</summary>
        public DroneJet.Solid Solid;

        /// <summary>Name of the object once it is delivered.</summary>
        public string Name;
    }

    /// <summary>
    /// Pixels that the part has risen when it begins to be drawn in front of the workshop, and when the drone sets off.
    /// </summary>
    const float LAYER_LIFT = 18, PULL_LIFT = 20;

    /// <summary>Pixels that the drone begins to climb with the part; at PULL_LIFT pixels it sets off already.</summary>
    const float LIFT_CLIMB = 60;

    /// <summary>Pixels from the pad at which the part has left the workshop.</summary>
    const float AWAY_FROM = 50;

    /// <summary>Pixels from its goal at which the drone has arrived.</summary>
    const float ARRIVED = 2;

    /// <summary>Seconds that the steps last: at least (CLAMP, ROPES, REST), or at most (LIFT, REEL).</summary>
    const float CLAMP_WAIT = 1.6f, ROPES_WAIT = 0.4f, LIFT_WAIT = 6, REST_WAIT = 3, REEL_WAIT = 5;

    /// <summary>Seconds before the drone's engines are up to speed at which the clamps open.</summary>
    const float UNCLAMP_LEAD = 0.7f;

    /// <summary>Called when the part has left the workshop.</summary>
    public Action Away;

    /// <summary>Called when the part has been set down, and the drone flies home or has vanished.</summary>
    public Action<HeavyDrone> Done;

    /// <summary>Called when the drone has vanished before it set the part down.</summary>
    public Action Lost;

    internal Pick pick;
    Cargo cargo;
    Action<SpriteRenderer> delivered;

    /// <summary>Where the drone stands on the pad, and where it sets the part down.</summary>
    Vector2 perch, drop;

    /// <summary>Seconds in the current step.</summary>
    float t;

    /// <summary>Height of the part before it was lifted.</summary>
    float liftFrom;

    /// <summary>Sorting orders: of the part in the air and on the ground, and of clamps that hold a drone.</summary>
    int cargoOrder, groundOrder, clampHold;

    /// <summary>
    /// awaySent: Away has been called. spooled: the drone's engines stood still, so it started them before the clamps let it go.
    /// layered: the part is drawn in front of the workshop.
    /// </summary>
    bool awaySent, spooled, layered;

    public HeavyDrone Drone { get; private set; }
    public bool Busy => Drone.Lives();

    /// <summary>Whether the part hangs clear of the workshop, or has been set down at its goal.</summary>
    public bool Lifted => Busy && pick > Pick.Lift;

    Vector2 CargoAt => cargo.R.Object.Position;

    /// <summary>Pixels by which the part has been lifted.</summary>
    float Risen => CargoAt.Y - liftFrom;

    /// <summary>Begins a job; false if it can't begin.</summary>
    /// <param name="x">World x of the workshop.</param>
    /// <param name="half">Half the workshop's width in pixels; top is its height. The drone keeps clear of both.</param>
    /// <param name="dropAt">World x at which the drone sets the part down; dropY is the height of the ground or shelf there.</param>
    public bool Start(HeavyDrone d, float x, Cargo c, float dropAt, float half, float top, int cargoLayer, int groundLayer,
        int clampLayer, float dropY, Action<SpriteRenderer> delivered)
    {
        if (!d.Lives() || !d.Free || Busy) return false;
        (Drone, cargo, this.delivered, awaySent) = (d, c, delivered, false);
        (perch, drop) = (new(x + cx, Top), new(Maths.Round(dropAt), dropY));
        (cargoOrder, groundOrder, clampHold) = (cargoLayer, groundLayer, clampLayer);
        d.ClearObstacles();
        d.Obstacle(x - half, x + half, top);
        d.Perch(perch.X, perch.Y);
        c.Solid?.StandAt(CargoAt);
        d.Jet.AddSolid(c.Solid);
        d.FlyTo(perch);
        Go(Pick.Land);
        return true;
    }

    public void Go(Pick p) => (pick, t) = (p, 0);

    void StepPickup(float dt)
    {
        t += dt;
        if (Busy) Work(Drone);
        else if (Drone != null) LoseDrone();
    }

    void Work(HeavyDrone d)
    {
        if (!layered && pick is >= Pick.Ropes and <= Pick.Away && Risen >= LAYER_LIFT)
        {
            (layered, cargo.R.Order) = (true, cargoOrder);
            d.CargoOrder(cargoOrder);
        }
        switch (pick)
        {
            case Pick.Land when LandedAt(perch.X) && Math.Abs(d.Pos.Y - perch.Y) < 1:
                ClampWant = 1;
                Go(Pick.Clamp);
                break;
            case Pick.Clamp when ClampT >= 1 && t >= CLAMP_WAIT: FireRopes(d); break;
            case Pick.Ropes when d.RopesSet && t > ROPES_WAIT: TakeWeight(d); break;
            case Pick.Release: Unclamp(d); break;
            case Pick.Lift when Risen >= PULL_LIFT || d.Hovering || t >= LIFT_WAIT: SetOff(d); break;
            case Pick.Away: Carry(d); break;
            case Pick.Rest when t >= REST_WAIT: SetDown(d); break;
            case Pick.Reel when d.RopesIn || t > REEL_WAIT: Dismiss(d); break;
        }
    }

    bool LandedAt(float x) => Drone.Landed && Math.Abs(Drone.Pos.X - x) < ARRIVED;
}
