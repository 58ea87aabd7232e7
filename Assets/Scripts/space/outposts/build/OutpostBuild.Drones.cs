namespace Tarnwel;

// Drones fly briskly while they work and amble when they have no job. A hash of their number decides where they amble to.
public partial class OutpostBuild
{
    sealed class Drone
    {
        /// <summary>The drone's only rope, which hangs from its middle.</summary>
        public readonly CargoRopes Rope = new(anchorX: [0], anchorY: HOOK_Y, ROPE_VOICE);
        public SpriteRenderer Sr;

        /// <summary>World position.</summary>
        public Vector2 P;

        /// <summary>Velocity in pixels per second.</summary>
        public Vector2 V;

        /// <summary>The hatch that the drone came out of.</summary>
        public Vector2 Home;

        /// <summary>The place to which the drone flies while it has no job.</summary>
        public Vector2 Goal;

        /// <summary>The drone's index in <see cref="drones"/>.</summary>
        public int Index;

        /// <summary>Whether the drone prints buildings. The others carry parts, in pairs.</summary>
        public bool Builder;

        /// <summary>The carrier's pair; null until its partner has come out of the hatch, and for builders.</summary>
        public Pair Pair;

        /// <summary>The building's frame or skin that a builder is working on; null for none.</summary>
        public Front Work;

        /// <summary>Phase of the drone's wobbles in radians, so that no two drones move alike.</summary>
        public float Seed;

        /// <summary>The site's clock t at the drone's launch.</summary>
        public float Born;

        /// <summary>How far the drone has changed from its idle pace, 0, to its working pace, 1.</summary>
        public float Pace;

        /// <summary>Seconds for which the drone still hovers at its goal; −1 on the way.</summary>
        public float Dwell = -1;

        /// <summary>Number of goals that the drone has been to without a job.</summary>
        public int Visit;

        /// <summary>Seconds into the last phase, Leave, at which the drone joins the swirl in which all fly away.</summary>
        public float LeaveAt;

        /// <summary>Pixels from the swirl's axis at which the drone joined it.</summary>
        public float Rad0;

        /// <summary>The drone's present place on the swirl: radians round the axis, and the world's y.</summary>
        public float Angle, Height;

        /// <summary>The point of the swirl that the drone followed in the last frame.</summary>
        public Vector2 Was;

        /// <summary>True once the drone has joined the swirl. It still flies, and is drawn until the site is finished.</summary>
        public bool Gone;
    }

    /// <summary>Pixels per second at which a drone pops out of the hatch, towards the base and upwards.</summary>
    const float POP_SIDE = 60, POP_UP = 40;

    /// <summary>Pixels by which a working drone bobs up and down.</summary>
    const float BOB = 1.2f;

    /// <summary>Acceleration of an idle drone, in pixels per second squared.</summary>
    const float IDLE_ACC = 70;

    /// <summary>
    /// Lowest top speed of a drone, in pixels per second: with a 0 in the settings, no outpost would ever be built.
    /// </summary>
    const float LEAST_TOP = 50;

    /// <summary>Share of its acceleration that a drone has left with a part on its rope.</summary>
    const float LOADED_ACC = 0.5f;

    /// <summary>
    /// Idle drones roam near the hatch: up to NEAR_HOME pixels to either side, and from ABOVE_HATCH pixels above it up to
    /// NEAR_HOME pixels higher.
    /// </summary>
    const float NEAR_HOME = 46, ABOVE_HATCH = 8;

    /// <summary>Seconds for which an idle drone hovers at a goal, at least and at most.</summary>
    const float DWELL_MIN = 0.7f, DWELL_MAX = 3.2f;

    /// <summary>Maximum pixels by which an idle drone weaves on its way.</summary>
    const float WEAVE = 14;

    /// <summary>Pixels from the outpost towards the base over which drones roam.</summary>
    const float ROAM_X = 230;

    /// <summary>Pixels above the outpost's foot between which drones roam.</summary>
    const float ROAM_Y0 = 18, ROAM_Y1 = 130;

    /// <summary>Share of its acceleration with which a drone brakes before its goal.</summary>
    const float BRAKE = 0.8f;

    /// <summary>Pixels from its goal within which a drone comes to rest. It counts as arrived earlier, within ARRIVED.</summary>
    const float AT_REST = 0.3f;

    static readonly CargoRopes.Voice ROPE_VOICE =
        new("outpost_rope_shot", "outpost_rope_latch", "outpost_rope_release", Reel: null);

    /// <summary>All drones; the first carrierN of them are carriers.</summary>
    readonly List<Drone> drones = [];
    int carrierN;

    /// <summary>Change of a drone's Pace per second.</summary>
    static float RampRate => 1 / Math.Max(Cfg.droneRamp, 0.05f);

    /// <summary>Adds a drone. The beacon calls this for each one that comes out of its hatch.</summary>
    /// <param name="i">The drone's index in <see cref="drones"/>: 0 in the first call, 1 in the next, and so on.</param>
    /// <param name="at">World place of the hatch.</param>
    void Launch(int i, Vector2 at)
    {
        var d = new Drone
        {
            P = at, Home = at, V = new(-POP_SIDE * op.Side, POP_UP), Index = i, Builder = i >= carrierN,
            Seed = i * 1.37f + op.X * 0.01f, Born = t,
            Sr = Object.AddSprite("drone", World.LitMaterial, DRONE_ORDER, Tex.One("outpost_drone")),
        };
        (d.Goal, d.Sr.Object.Position) = (HomeGoal(d), at + SPRITE_AT);
        drones.Add(d);
        // Every second carrier makes a pair with the one before it.
        if (!d.Builder && drones.Count % 2 == 0) pairs.Add(d.Pair = drones[^2].Pair = new(drones[^2], d));
    }

    /// <summary>Whether a drone has been out of the hatch for long enough to begin with work.</summary>
    bool Settled(Drone d) => t - d.Born >= Cfg.droneSettle;

    /// <summary>Returns by how many pixels the drone is off its goal now, because it bobs.</summary>
    Vector2 Bob(Drone d) => new(0, Maths.Sin(3 * t + d.Seed) * BOB);

    /// <summary>
    /// Returns a number from 0 to 1, different for each drone, each salt, and each goal that the drone has been to.
    /// </summary>
    /// <param name="salt">Any number that no other choice for the same goal uses.</param>
    static float Hash(Drone d, uint salt) =>
        Maths.HashFine((uint)d.Index * 73856093 ^ salt * 83492791 ^ (uint)d.Visit * 19349663);

    /// <summary>Moves a drone towards a goal for one frame. It brakes in time to stop there.</summary>
    /// <param name="top">Maximum speed in pixels per second.</param>
    /// <param name="acc">Acceleration in pixels per second squared.</param>
    static void Steer(Drone d, Vector2 goal, float dt, float top, float acc)
    {
        float far = Vector2.Distance(goal, d.P);

        // The last limit keeps a long frame from carrying the drone past its goal, again and again.
        float speed = Math.Min(Math.Min(top, Maths.Sqrt(2 * BRAKE * acc * far)), far / dt);
        var wanted = far <= AT_REST ? default : (goal - d.P) / far * speed;
        d.V = Maths.Toward(d.V, wanted, acc * dt);
        d.P += d.V * dt;
    }

    /// <summary>Flies a drone with a job towards a goal.</summary>
    /// <param name="loaded">Whether a part hangs on its rope, which makes it slower.</param>
    void Fly(Drone d, Vector2 goal, float dt, bool loaded = false)
    {
        d.Pace = Maths.Toward(d.Pace, 1, RampRate * dt);
        float top = Math.Max(Cfg.droneSpeed, LEAST_TOP) * (loaded ? Math.Clamp(Cfg.loadedSpeed, 0.05f, 1) : 1);
        float acc = Math.Max(Cfg.droneAccel, 10) * (loaded ? LOADED_ACC : 1);
        Steer(d, goal + Bob(d), dt, Maths.Smooth(Cfg.idleSpeed, top, d.Pace), Maths.Smooth(IDLE_ACC, acc, d.Pace));
    }

    /// <summary>Moves a drone to a place at once, however fast that is. Its pair lifts a part off the pile in this way.</summary>
    void Lead(Drone d, Vector2 at, float dt)
    {
        at += Bob(d);
        if (dt > 0) d.V = (at - d.P) / dt;
        d.P = at;
    }

    /// <summary>Flies a drone without a job from one goal to the next, and lets it hover at each.</summary>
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

    /// <summary>Returns a place near the hatch.</summary>
    static Vector2 HomeGoal(Drone d) =>
        d.Home + new Vector2((2 * Hash(d, salt: 1) - 1) * NEAR_HOME, Hash(d, salt: 2) * NEAR_HOME + ABOVE_HATCH);

    /// <summary>Returns a place to look at: half the time on a building, else on a part of the portal or in the air.</summary>
    Vector2 InspectGoal(Drone d)
    {
        // "what" and "which" choose the thing, "across" and "up" the place at it.
        float what = Hash(d, salt: 1), which = Hash(d, salt: 2), across = Hash(d, salt: 5), up = Hash(d, salt: 6);
        if (what < 0.5f && prints.Count > 0)
        {
            var building = prints[(int)(which * prints.Count)];
            int row = (int)(Hash(d, salt: 4) * building.H);
            return building.Along(row, across) + new Vector2(0, 6 + up * 10);
        }
        if (what < 0.75f && portalParts.Count > 0)
            return portalParts[(int)(which * portalParts.Count)].Target + new Vector2((2 * across - 1) * 10, 12 + up * 16);
        // This only scatters the drones, from 18 pixels to the left to 42 to the right, whichever side the outpost is on.
        float aside = (Hash(d, salt: 7) - 0.3f) * 60;
        return op.Pos + new Vector2(-across * op.Side * ROAM_X + aside, Maths.Lerp(ROAM_Y0, ROAM_Y1, up));
    }
}
