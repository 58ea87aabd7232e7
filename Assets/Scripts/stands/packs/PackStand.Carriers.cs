namespace Tarnwel;

// The walkers that carry the backpacks. They can be driven, or walk to and fro around their places.
public sealed partial class PackStand
{
    public sealed class Carrier
    {
        public SceneObject Go;
        public Rig Rig;
        public Backpack Pack;

        /// <summary>Root of the enlarged copy of the backpack.</summary>
        public SceneObject Lens;

        /// <summary>X of the carrier's own place, x at which it is now, and its speed in pixels per second.</summary>
        public float Home, X, V;
        public int Facing = 1;

        /// <summary>While the carrier walks by itself: its direction, and the seconds that it still rests.</summary>
        public int Walk = 1;
        public float Pause;

        /// <summary>Grams that have been ordered and still have to come in or go out.</summary>
        public float OrderIn, OrderOut;

        /// <summary>Index in the row, which is also that of its shape.</summary>
        public int Index;

        /// <summary>Place of the backpack in the world; NaN until the body has carried it.</summary>
        public Vector2 Seat = new(float.NaN);

        /// <summary>The wall that takes what is spent and never gets enough.</summary>
        public Wall Sink;

        /// <summary>Grams that went out and came in during this frame.</summary>
        public float Gave, Took;

        /// <summary>Share of its full length that its beam has reached, from 0 to 1.</summary>
        public float Reach;
    }

    /// <summary>Pixels between two carriers' places, and from a carrier's own place to each end of its way and to its wall.</summary>
    const float SPACING = 100, ROAM = 42, SINK_AHEAD = 50;

    /// <summary>Seconds that a carrier which walks by itself rests at each end.</summary>
    const float PATROL_PAUSE = 0.8f;

    /// <summary>
    /// LENS: how many times larger the copy of a backpack is. LENS_Y: height at which its canvas begins, well below the backpack
    /// itself. LABEL_Y: height of the caption's upper edge.
    /// </summary>
    const float LENS = 4, LENS_Y = 78, LABEL_Y = 101;

    // Sorting orders.
    const int WALKER_ORDER = Entity.BAND_HERO + Entity.L_MAIN, PACK_ORDER = Entity.BAND_HERO + 7;
    const int LENS_ORDER = 7600, BEAM_ORDER = 7601, GRIP_ORDER = 7610;

    /// <summary>
    /// STANDS: pixels per second below which a carrier counts as standing. STICK_REST: steering below which the stick is at rest.
    /// </summary>
    const float STANDS = 1, STICK_REST = 0.1f;

    readonly List<Carrier> carriers = [];

    public IReadOnlyList<Carrier> Carriers => carriers;

    /// <summary>Place of a carrier's caption, between the mast and the enlarged backpack.</summary>
    public static Vector2 LabelAt(Carrier carrier) => new(carrier.Home, LABEL_Y);

    void BuildCarriers()
    {
        for (int i = 0; i < shapes.Length; i++)
        {
            float home = CENTER_X + (i - (shapes.Length - 1) / 2f) * SPACING;
            var go = new SceneObject("Carrier " + shapes[i].Title, root) { Position = new(home, 0) };
            var carrier = new Carrier { Go = go, Home = home, X = home, Index = i };
            carrier.Rig = new(go, World.LitMaterial, WALKER_ORDER, onShow: true);
            carrier.Rig.AssembleWhole(WalkerKind.Legs.Sheet);
            carrier.Rig.Idle(live: true);
            GivePack(carrier);
            GiveLens(carrier);
            carrier.Sink = new SceneObject("Sink", root).Add<Wall>();
            carrier.Sink.Init(side: 1, slot: 0, home + SINK_AHEAD);
            w.Walls.Add(carrier.Sink);
            carriers.Add(carrier);
        }
        MovePacks(dt: 0);
        PlaceLenses();
    }

    void GivePack(Carrier carrier)
    {
        const int SEED = 1000, SEED_STEP = 17;
        carrier.Pack = new(root, shapes[carrier.Index], PACK_ORDER, SEED + SEED_STEP * carrier.Index);
    }

    void GiveLens(Carrier carrier) => carrier.Lens = carrier.Pack.Lens(root, LENS, LENS_ORDER, withCover: true);

    /// <summary>Moves the backpacks with their carriers' bodies, whose steps shake the grains.</summary>
    void MovePacks(float dt)
    {
        foreach (var carrier in carriers)
        {
            if (carrier.Rig.WholeRenderer is not { } body || !PackSaddle.SeatOf(body, out var seat)) continue;
            var pack = carrier.Pack;
            pack.Ride(body.Object, seat.At, seat.Face, lift: 0);
            carrier.Seat = body.Object.Position + seat.At;
            pack.Follow(body.Order, body.Color.A);
            pack.Carry(dt, body.Object.Position + seat.Body, seat.Face);
        }
    }

    void PlaceLenses()
    {
        foreach (var carrier in carriers)
            carrier.Lens.Position = new(Maths.Round(carrier.Home - LENS * carrier.Pack.CanvasSize.W / 2), LENS_Y);
    }

    void Drive(Carrier carrier, float dt)
    {
        float axis = GameInput.Axis(withMouse: false), speed = NextSpeed(carrier, Wanted(carrier, axis, dt), dt);
        carrier.X += speed * dt;
        carrier.V = speed;
        bool steered = !Patrol && Math.Abs(axis) > STICK_REST;
        if (Math.Abs(carrier.X - carrier.Home) > ROAM)
        {
            int end = Maths.Side(carrier.X - carrier.Home);
            carrier.X = carrier.Home + ROAM * end;
            carrier.V = speed = 0;
            if (Patrol) (carrier.Walk, carrier.Pause) = (-end, PATROL_PAUSE);
            else if (steered) carrier.Facing = Maths.Side(axis);
        }
        else if (Math.Abs(speed) > STANDS) carrier.Facing = Maths.Side(speed);
        else if (steered) carrier.Facing = Maths.Side(axis);

        carrier.Rig.Facing = carrier.Facing;
        float pace = Math.Abs(speed), cycle = carrier.Rig.WalkCycle;
        if (pace > STANDS) carrier.Rig.Walk(dt, World.CapStepFps(cycle * pace / WalkerKind.Legs.Sheet.Stride, (int)cycle));
        else carrier.Rig.Idle(live: true);
        carrier.Go.Position = new(Maths.Round(carrier.X), 0);
    }

    /// <summary>
    /// Returns the speed at which a carrier is driven or, on patrol, walks by itself; below 0 to the left. Shortens its rest by dt.
    /// </summary>
    float Wanted(Carrier carrier, float axis, float dt)
    {
        float cruise = WalkerKind.Legs.Move.Cruise;
        if (!Patrol) return axis * (GameInput.Boost() ? GameConfig.I.protagonist.maxSpeed : cruise);
        if (carrier.Pause <= 0) return cruise * carrier.Walk;
        carrier.Pause -= dt;
        return 0;
    }

    /// <summary>
    /// Returns the next speed. Up to cruising speed a carrier starts and stops at once; beyond it, it gathers speed and coasts.
    /// </summary>
    static float NextSpeed(Carrier carrier, float wanted, float dt)
    {
        var move = WalkerKind.Legs.Move;
        float limit = move.Cruise + 1;
        if (Math.Abs(wanted) > limit) return Maths.Toward(carrier.V, wanted, GameConfig.I.protagonist.accelRise * dt);
        bool coasts = Math.Abs(carrier.V) > limit && carrier.V * wanted >= 0;
        return coasts ? Maths.Toward(carrier.V, wanted, move.Coast * dt) : wanted;
    }
}
