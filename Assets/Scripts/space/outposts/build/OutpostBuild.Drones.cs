namespace Tarnwel;

// Drones fly briskly while they work and amble when they have no job. A hash of their number decides where to.
public partial class OutpostBuild
{
    sealed class Drone
    {
        public readonly CargoRopes Rope = new([0], HOOK_Y, ROPE_VOICE);
        public SpriteRenderer Sr;

        /// <summary>World position.</summary>
        public Vector2 P;

        /// <summary>Velocity in pixels per second.</summary>
        public Vector2 V;

        /// <summary>The hatch that the drone came out of.</summary>
        public Vector2 Home;

        /// <summary>The place to which the drone flies while it has no job.</summary>
        public Vector2 Goal;
        public int Index;

        /// <summary>Whether the drone prints buildings. The others carry parts, in pairs.</summary>
        public bool Builder;
        public Pair Pair;

        /// <summary>The frame or skin that a builder is working on; null for none.</summary>
        public Front Work;

        /// <summary>Phase of the drone's wobbles.</summary>
        public float Seed;

        /// <summary>The site's clock t at the drone's launch.</summary>
        public float Born;

        /// <summary>The drone's pace, from idle, 0, to working, 1.</summary>
        public float Pace;

        /// <summary>Seconds for which the drone still hovers at its goal; −1 on the way.</summary>
        public float Dwell = -1;

        /// <summary>Number of goals that the drone has been to.</summary>
        public int Visit;

        /// <summary>
        /// The final swirl. LeaveAt: seconds into that phase at which the drone joins. Rad0: its pixels from the swirl's axis then.
        /// Angle in radians, Height in pixels: where on the swirl it is now.
        /// </summary>
        public float LeaveAt, Rad0, Angle, Height;

        /// <summary>The point of the swirl that the drone followed in the last frame.</summary>
        public Vector2 Was;

        /// <summary>Whether the drone has joined the swirl.</summary>
        public bool Gone;
    }

    /// <summary>Pixels per second at which a drone pops out of the hatch.</summary>
    const float POP_SIDE = 60, POP_UP = 40;

    /// <summary>Pixels by which a hovering drone bobs.</summary>
    const float BOB = 1.2f;

    /// <summary>Acceleration of an idle drone, in pixels per second squared.</summary>
    const float IDLE_ACC = 70;

    /// <summary>Share of its acceleration that a drone has left with a part on its rope.</summary>
    const float LOADED_ACC = 0.5f;

    /// <summary>Pixels beside and above the hatch in which idle drones roam.</summary>
    const float NEAR_HOME = 46;

    /// <summary>Seconds for which an idle drone hovers at a goal, at least and at most.</summary>
    const float DWELL_MIN = 0.7f, DWELL_MAX = 3.2f;

    /// <summary>Maximum pixels by which an idle drone weaves on its way.</summary>
    const float WEAVE = 14;

    /// <summary>Pixels from the outpost towards the base over which drones roam.</summary>
    const float ROAM_X = 230;

    /// <summary>Heights between which drones roam.</summary>
    const float ROAM_Y0 = 18, ROAM_Y1 = 130;

    /// <summary>Share of its acceleration with which a drone brakes before its goal.</summary>
    const float BRAKE = 0.8f;

    /// <summary>Pixels from its goal within which a drone stops. It counts as there already within ARRIVED.</summary>
    const float THERE = 0.3f;

    static readonly CargoRopes.Voice ROPE_VOICE =
        new("outpost_rope_shot", "outpost_rope_latch", "outpost_rope_release", Reel: null);

    /// <summary>All drones; the first carrierN of them are carriers.</summary>
    readonly List<Drone> drones = [];
    int carrierN;

    /// <summary>Change of a drone's Pace per second.</summary>
    static float RampRate => 1 / Math.Max(Cfg.droneRamp, 0.05f);

    /// <summary>Called by the beacon for each drone in turn.</summary>
    /// <param name="i">The drone's number, from 0.</param>
    /// <param name="at">The hatch.</param>
    void Launch(int i, Vector2 at)
    {
        var d = new Drone
        {
            P = at, Home = at, V = new(-POP_SIDE * op.Side, POP_UP), Index = drones.Count, Builder = drones.Count >= carrierN,
            Seed = i * 1.37f + op.X * 0.01f, Born = t,
            Sr = Object.AddSprite("drone", World.LitMaterial, DRONE_ORDER, Tex.One("outpost_drone")),
        };
        (d.Goal, d.Sr.Object.Position) = (HomeGoal(d), at + SPRITE_AT);
        drones.Add(d);
        if (!d.Builder && drones.Count % 2 == 0) pairs.Add(d.Pair = drones[^2].Pair = new(drones[^2], d));
    }

    /// <summary>Whether a drone has been out of the hatch for long enough to begin with work.</summary>
    bool Settled(Drone d) => t - d.Born >= Cfg.droneSettle;
    Vector2 Bob(Drone d) => new(0, Maths.Sin(3 * t + d.Seed) * BOB);

    /// <summary>
    /// Returns a number from 0 to 1, different for each drone, each salt, and each goal that the drone has been to.
    /// </summary>
    static float Hash(Drone d, uint salt) =>
        Maths.HashFine((uint)d.Index * 73856093 ^ salt * 83492791 ^ (uint)d.Visit * 19349663);

    static void Steer(Drone d, Vector2 goal, float dt, float top, float acc)
    {
        float far = Vector2.Distance(goal, d.P);

        // The last limit keeps a long frame from carrying the drone past its goal, again and again.
        float speed = Math.Min(Math.Min(top, Maths.Sqrt(2 * BRAKE * acc * far)), far / dt);
        var wanted = far <= THERE ? default : (goal - d.P) / far * speed;
        d.V = Maths.Toward(d.V, wanted, acc * dt);
        d.P += d.V * dt;
    }

    void Fly(Drone d, Vector2 goal, float dt, bool loaded = false)
    {
        d.Pace = Maths.Toward(d.Pace, 1, RampRate * dt);
        float top = Cfg.droneSpeed * (loaded ? Math.Clamp(Cfg.loadedSpeed, 0.05f, 1) : 1);
        float acc = Math.Max(Cfg.droneAccel, 10) * (loaded ? LOADED_ACC : 1);
        Steer(d, goal + Bob(d), dt, Maths.Smooth(Cfg.idleSpeed, top, d.Pace), Maths.Smooth(IDLE_ACC, acc, d.Pace));
    }

    /// <summary>Puts a drone straight where it belongs while its pair lifts a part off the pile.</summary>
    void Lead(Drone d, Vector2 at, float dt)
    {
        at += Bob(d);
        if (dt > 0) d.V = (at - d.P) / dt;
        d.P = at;
    }

    /// <param name="home">Whether the drone stays by the beacon. Otherwise it looks at the work.</param>
    void Idle(Drone d, float dt, bool home)
    {
        d.Pace = Maths.Toward(d.Pace, 0, RampRate * dt);
        var way = d.Goal - d.P;
        float far = way.Length();
        if (d.Dwell < 0 && far <= ARRIVED) d.Dwell = Maths.Lerp(DWELL_MIN, DWELL_MAX, Hash(d, salt: 3));
        else if (d.Dwell >= 0 && (d.Dwell -= dt) <= 0)
        {
            (d.Dwell, d.Visit) = (-1, d.Visit + 1);
            d.Goal = home ? HomeGoal(d) : InspectGoal(d);
        }

        // At its goal the drone hovers to and fro; on the way it weaves.
        var goal = d.Goal;
        if (d.Dwell >= 0) goal += new Vector2(Maths.Sin(1.7f * t + 3 * d.Seed) * 2.5f, Maths.Sin(2.3f * t + d.Seed) * 1.8f);
        else if (far > 1)
            goal += new Vector2(-way.Y, way.X) / far * Maths.Sin(1.3f * t + 2 * d.Seed) * Math.Min(0.3f * far, WEAVE);
        Steer(d, goal, dt, Maths.Lerp(Cfg.idleSpeed, Cfg.droneSpeed, d.Pace), Maths.Lerp(IDLE_ACC, Cfg.droneAccel, d.Pace));
    }

    static Vector2 HomeGoal(Drone d) =>
        d.Home + new Vector2((2 * Hash(d, salt: 1) - 1) * NEAR_HOME, Hash(d, salt: 2) * NEAR_HOME + 8);

    /// <summary>Returns a place to look at: half the time on a building, else on a part of the portal or in the air.</summary>
    Vector2 InspectGoal(Drone d)
    {
        float what = Hash(d, salt: 1), which = Hash(d, salt: 2), across = Hash(d, salt: 5), up = Hash(d, salt: 6);
        if (what < 0.5f && prints.Count > 0)
        {
            var print = prints[(int)(which * prints.Count)];
            return print.Along((int)(Hash(d, salt: 4) * print.H), across) + new Vector2(0, 6 + up * 10);
        }
        if (what < 0.75f && portalParts.Count > 0)
            return portalParts[(int)(which * portalParts.Count)].Target + new Vector2((2 * across - 1) * 10, 12 + up * 16);
        float aside = (Hash(d, salt: 7) - 0.3f) * 60;
        return op.Pos + new Vector2(-across * op.Side * ROAM_X + aside, Maths.Lerp(ROAM_Y0, ROAM_Y1, up));
    }
}
