namespace Tarnwel;

// One job of the drone, from its landing on the pad to its leaving the place where it has set the part down.
public partial class DronePad
{
    public enum Pick { Idle, Land, Clamp, Ropes, Release, Lift, Away, Rest, Reel }

    /// <summary>The part that the drone carries.</summary>
    public sealed class Cargo
    {
        public SpriteRenderer R;
        public Color32[] Px;
        public int W, H;

        /// <summary>Half the part's width in pixels, for the ropes.</summary>
        public float Half;

        /// <summary>Shape against which the drone's jets break; null for none.</summary>
        public DroneJet.Solid Solid;

        /// <summary>Name of the object once it is delivered.</summary>
        public string Name;
    }

    /// <summary>
    /// Pixels by which the part has been lifted: at which it is drawn in front of the workshop, at which the drone sets off, and
    /// in all.
    /// </summary>
    const float LAYER_LIFT = 18, PULL_LIFT = 20, LIFT_CLIMB = 60;

    /// <summary>
    /// Pixels sideways: half the shelf, a part that has left, a drone that has left, and a drone that has arrived.
    /// </summary>
    const float AWAY_FROM = 50, GONE_FROM = 140, ARRIVED = 2;

    /// <summary>
    /// Seconds that the steps wait. UNCLAMP_LEAD: the clamps open this long before the drone's engines are up to speed.
    /// </summary>
    const float CLAMP_WAIT = 1.6f, ROPES_WAIT = 0.4f, LIFT_WAIT = 6, REST_WAIT = 3, REEL_WAIT = 5, UNCLAMP_LEAD = 0.7f;

    /// <summary>Called when the part is well away, and when the drone is done.</summary>
    public Action Away;
    public Action<HeavyDrone> Done;

    /// <summary>Called when the drone has vanished with the part, or before it had taken it.</summary>
    public Action Lost;

    internal Pick pick;
    Cargo cargo;
    Action<SpriteRenderer> delivered;
    Vector2 perch, drop;
    float t, liftFrom;
    int cargoOrder, groundOrder, clampHold;
    bool awaySent, spooled, layered;

    /// <summary>
    /// The last job's drone and part. The drone's jets still break on the part until the drone is far from there.
    /// </summary>
    (HeavyDrone Drone, DroneJet.Solid Solid, float X) far;

    public HeavyDrone Drone { get; private set; }
    public bool Busy => Drone.Lives();

    /// <summary>Whether the part has left the workshop.</summary>
    public bool Lifted => Busy && pick > Pick.Lift;

    Vector2 CargoAt => cargo.R.Object.Position;
    float Risen => CargoAt.Y - liftFrom;

    /// <summary>Begins a job; false if it can't begin. "half" and "top" tell the drone how large the workshop is.</summary>
    public bool Start(HeavyDrone d, float x, Cargo c, float dropAt, float half, float top, int cargoLayer, int groundLayer,
        int clampLayer, float dropY, Action<SpriteRenderer> delivered)
    {
        if (!d.Lives() || !d.Free || c == null || Busy) return false;
        (Drone, cargo, this.delivered, awaySent) = (d, c, delivered, false);
        (perch, drop) = (new(x + cx, Top), new(Maths.Round(dropAt), dropY));
        (cargoOrder, groundOrder, clampHold) = (cargoLayer, groundLayer, clampLayer);
        d.ClearObstacles();
        d.Obstacle(x - half, x + half, top);
        d.Perch(perch.X, perch.Y);
        BreakJetsOnCargo();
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
        if (!far.Drone.Lives() || !far.Drone.Parked && Math.Abs(far.Drone.Pos.X - far.X) <= GONE_FROM) return;
        far.Drone.Jet.RemoveSolid(far.Solid);
        far = default;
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
