namespace Tarnwel;

// They fly briskly at work and amble when they have none; where to is a hash of their number.
public partial class OutpostBuild
{
    sealed class Drone
    {
        public readonly CargoRopes Rope = new([0], HOOK_Y, ROPE_VOICE);
        public SpriteRenderer Sr;
        public Vector2 P, V, Home, Goal;
        public int Index;
        public bool Builder;
        public Pair Pair;
        public Front Work;

        /// <summary>The phase of its wobbles, the second of its launch, and its pace from idle, 0, to working, 1.</summary>
        public float Seed, Born, Pace;

        /// <summary>Seconds that it still hovers at its goal, −1 on the way; and the goals that it has been to.</summary>
        public float Dwell = -1;
        public int Visit;

        /// <summary>The swirl: its second of joining, its first radius, its angle, and the point that it follows.</summary>
        public float LeaveAt, Rad0, Angle, Height;
        public Vector2 Was;
        public bool Gone;
    }

    /// <summary>Pixels per second at which a drone pops out of the hatch.</summary>
    const float POP_SIDE = 60, POP_UP = 40;
    const float BOB = 1.2f, IDLE_ACC = 70, NEAR_HOME = 46, DWELL_MIN = 0.7f, DWELL_MAX = 3.2f, WEAVE = 14;

    /// <summary>Pixels over which drones roam toward the base, and between which heights.</summary>
    const float ROAM_X = 230, ROAM_Y0 = 18, ROAM_Y1 = 130;

    /// <summary>
    /// BRAKE: share of twice its acceleration with which a drone brakes, to arrive at rest. THERE: pixels within which it has
    /// arrived.
    /// </summary>
    const float BRAKE = 1.6f, THERE = 0.3f;

    static readonly CargoRopes.Voice ROPE_VOICE = new("outpost_rope_shot", "outpost_rope_latch", "outpost_rope_release", null);

    /// <summary>All drones; the first carrierN of them are carriers.</summary>
    readonly List<Drone> drones = [];
    int carrierN;

    static float RampRate => 1 / Math.Max(Cfg.droneRamp, 0.05f);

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

    bool Settled(Drone d) => t - d.Born >= Cfg.droneSettle;
    Vector2 Bob(Drone d) => new(0, Maths.Sin(3 * t + d.Seed) * BOB);

    /// <summary>From 0 to 1; another for each salt and each goal that the drone has been to.</summary>
    static float Hash(Drone d, uint salt)
    {
        uint h = (uint)d.Index * 73856093 ^ salt * 83492791 ^ (uint)d.Visit * 19349663;
        h = (h ^ h >> 13) * 1540483477;
        return (h & 0xFFFFFF ^ h >> 15) / 16777216f;
    }

    static void Steer(Drone d, Vector2 goal, float dt, float top, float acc)
    {
        float far = Vector2.Distance(goal, d.P);
        var wanted = far <= THERE ? default : (goal - d.P) / far * Math.Min(top, Maths.Sqrt(BRAKE * acc * far));
        d.V = Maths.Toward(d.V, wanted, acc * dt);
        d.P += d.V * dt;
    }

    void Fly(Drone d, Vector2 goal, float dt, bool loaded = false)
    {
        d.Pace = Maths.Toward(d.Pace, 1, RampRate * dt);
        float top = Cfg.droneSpeed * (loaded ? Math.Clamp(Cfg.loadedSpeed, 0.05f, 1) : 1);
        float acc = Math.Max(Cfg.droneAccel, 10) * (loaded ? 0.5f : 1);
        Steer(d, goal + Bob(d), dt, Maths.Smooth(Cfg.idleSpeed, top, d.Pace), Maths.Smooth(IDLE_ACC, acc, d.Pace));
    }

    /// <summary>Puts it where the lift wants it.</summary>
    void Lead(Drone d, Vector2 at, float dt)
    {
        at += Bob(d);
        if (dt > 0) d.V = (at - d.P) / dt;
        d.P = at;
    }

    /// <param name="home">It stays by the beacon; else it looks at the work.</param>
    void Idle(Drone d, float dt, bool home)
    {
        d.Pace = Maths.Toward(d.Pace, 0, RampRate * dt);
        var way = d.Goal - d.P;
        float far = way.Length();
        if (d.Dwell < 0 && far <= ARRIVED) d.Dwell = Maths.Lerp(DWELL_MIN, DWELL_MAX, Hash(d, 3));
        else if (d.Dwell >= 0 && (d.Dwell -= dt) <= 0)
        {
            (d.Dwell, d.Visit) = (-1, d.Visit + 1);
            d.Goal = home ? HomeGoal(d) : InspectGoal(d);
        }
        var goal = d.Goal;
        if (d.Dwell >= 0) goal += new Vector2(Maths.Sin(1.7f * t + 3 * d.Seed) * 2.5f, Maths.Sin(2.3f * t + d.Seed) * 1.8f);
        else if (far > 1)
            goal += new Vector2(-way.Y, way.X) / far * Maths.Sin(1.3f * t + 2 * d.Seed) * Math.Min(0.3f * far, WEAVE);
        Steer(d, goal, dt, Maths.Lerp(Cfg.idleSpeed, Cfg.droneSpeed, d.Pace), Maths.Lerp(IDLE_ACC, Cfg.droneAccel, d.Pace));
    }

    static Vector2 HomeGoal(Drone d) => d.Home + new Vector2((2 * Hash(d, 1) - 1) * NEAR_HOME, Hash(d, 2) * NEAR_HOME + 8);

    /// <summary>Half the time a building, else a part of the portal or a place in the air.</summary>
    Vector2 InspectGoal(Drone d)
    {
        float what = Hash(d, 1), which = Hash(d, 2), across = Hash(d, 5), up = Hash(d, 6);
        if (what < 0.5f && prints.Count > 0)
        {
            var print = prints[(int)(which * prints.Count)];
            return print.Along((int)(Hash(d, 4) * print.H), across) + new Vector2(0, 6 + up * 10);
        }
        if (what < 0.75f && portalParts.Count > 0)
            return portalParts[(int)(which * portalParts.Count)].Target + new Vector2((2 * across - 1) * 10, 12 + up * 16);
        return op.Pos + new Vector2(-across * op.Side * ROAM_X + (Hash(d, 7) - 0.3f) * 60, Maths.Lerp(ROAM_Y0, ROAM_Y1, up));
    }
}
