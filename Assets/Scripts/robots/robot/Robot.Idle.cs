namespace Tarnwel;

// Robots without work stay about the base, or near an outpost.
public partial class Robot
{
    /// <summary>Pixels that an idle citizen, or a gardener without a garden dome, strays from his place.</summary>
    const float CAMP_ROAM = 165;

    /// <summary>Pixels that an idle builder, miner or repairman strays from his place.</summary>
    const float ROAM = 180;

    /// <summary>Maximum pixels that idle robots stray at night; it doesn't hold for miners.</summary>
    const float NIGHT_ROAM = 60;

    /// <summary>Seconds of a stop between two strolls, unless the robot begins to stretch meanwhile.</summary>
    const float STOP_MIN = 1.5f, STOP_MAX = 4;

    /// <summary>
    /// Seconds for which a robot stands from when it begins to stretch. Its picture may take a little more or less, as two
    /// players may see different ones.
    /// </summary>
    const float REST_TIME = 5;

    /// <summary>Seconds without idling after which a robot forgets its stroll and looks around for an outpost again.</summary>
    const float FREED_GAP = 0.5f;

    /// <summary>Pixels towards the base from an outpost at which robots idle.</summary>
    const float STAN_DX = 130;

    /// <summary>
    /// hangX: place in the base around which the robot idles, NaN for none yet. hangT: seconds of idling there until it chooses
    /// another, which it does only by day.
    /// </summary>
    float hangX = float.NaN, hangT;

    /// <summary>World time at which the robot last idled.</summary>
    float idleSeen = float.NegativeInfinity;

    /// <summary>The robot's "stan" (camp): the outpost near which it idles; null for none.</summary>
    Outpost stan;

    /// <summary>
    /// targetX: place that the robot strolls to. wanderT: seconds until the next stroll; no more than 0 on a stroll.
    /// </summary>
    float targetX, wanderT;

    /// <summary>Whether the robot is on a stroll to targetX.</summary>
    bool hasTarget;

    /// <summary>Whether the robot idles in this frame, on a stroll or between two.</summary>
    bool idles;

    /// <summary>Whether a stop has come to its rest. Only stops with one ever take longer than STOP_MAX.</summary>
    bool StretchDue => wanderT is > STOP_MAX and <= REST_TIME;

    /// <summary>Seconds of a stop until its rest, or until the robot goes on.</summary>
    float LookTime => wanderT > STOP_MAX ? wanderT - REST_TIME : wanderT;

    /// <summary>Place from which the robot marvels at the first tree; NaN for none yet.</summary>
    float marvelSpot = float.NaN;

    /// <summary>
    /// Whether robots idle around the place that Loiter is given, and don't choose one in the base: while a test stand is open,
    /// and always in a run with IsSandbox.
    /// </summary>
    static bool OnStand(World w) => World.IsSandbox || w.ParadeOpen || w.TurretYardOpen || w.GardenOpen || w.PolygonOpen;

    /// <summary>Returns the garden dome around which the gardeners idle, or null.</summary>
    public static Prop DomeOf(World w) => w.GardenDome.Alive();

    /// <summary>Lets a citizen, or a gardener without work, marvel at the first tree, and otherwise idle.</summary>
    void Citizen(float dt, World w)
    {
        if (w.Tree.Alive() is { Marvel: true } tree)
        {
            if (float.IsNaN(marvelSpot)) marvelSpot = tree.MarvelX(X);
            if (!MoveTo(marvelSpot, dt)) return;
            Halt(dt);
            FaceTo(tree.X);
            return;
        }
        marvelSpot = float.NaN;
        float radius = Gardener && DomeOf(w) != null ? Math.Max(0, Cfg.domeRoam) : CAMP_ROAM;
        Loiter(dt, w, CampX, w.IsNight ? Math.Min(radius, NIGHT_ROAM) : radius);
    }

    /// <summary>
    /// Lets an idle robot flee, watch a rocket start or land, or stroll. fallback: place to idle around on a test stand.
    /// </summary>
    void Loiter(float dt, World w, float fallback, float radius)
    {
        bool stand = OnStand(w);
        if ((!stand || w.PolygonOpen) && Afraid(w, X)) Retreat(dt, w);
        else if (stand || !LaunchWatch(dt)) Wander(dt, stand ? fallback : HangX(w, dt), radius);
    }

    /// <summary>Lets a builder, miner or repairman without work idle, at an outpost or in the base.</summary>
    void LoiterWithoutWork(float dt, World w, bool closeAtNight = true) =>
        Loiter(dt, w, w.HomeX, closeAtNight && w.IsNight ? NIGHT_ROAM : ROAM);

    /// <summary>Strolls from one random place to the next, at most "radius" pixels from the centre.</summary>
    void Wander(float dt, float center, float radius)
    {
        idles = true;
        if (hasTarget)
        {
            if (!MoveTo(targetX, dt)) return;
            hasTarget = false;
            vx = 0;
            wanderT = Dice.Range(STOP_MIN, STOP_MAX);
            float rest = Rig.FOLD_TIME + Dice.Range(0, Rig.RestEvery);
            if (rest < wanderT) wanderT = rest + REST_TIME;
            return;
        }
        wanderT -= dt;
        if (wanderT > 0) return;
        // Rubble or water may keep the robot from its place; it then strolls in front of that.
        targetX = ReachableX(X, ReachableX(X, center) + Dice.Range(-radius, radius));
        hasTarget = true;
    }

    /// <summary>Returns the place around which the robot idles, and chooses another when it is time. Call it in each idle frame.</summary>
    float HangX(World w, float dt)
    {
        float now = WorldTime.Now;
        var before = stan;
        bool freed = now - idleSeen > FREED_GAP;
        // Work has led the robot away from the stroll that it broke off.
        if (freed) hasTarget = false;
        if (freed || stan != null && !IsStan(w, stan)) stan = NearestStan(w);
        idleSeen = now;
        if (stan != null) return stan.X - stan.Side * STAN_DX;
        if (before != null) hangX = float.NaN;
        hangT -= dt;
        if (!float.IsNaN(hangX) && (hangT > 0 || w.IsNight)) return hangX;
        hangX = PickHang(w);
        float least = Math.Max(1, Cfg.hangMin);
        hangT = Dice.Range(least, Math.Max(least, Cfg.hangMax));
        return hangX;
    }

    /// <summary>Chooses among the garden dome, the solar station, the factory and the middle of the base.</summary>
    float PickHang(World w)
    {
        if (Gardener && DomeOf(w) is { } dome) return dome.X;
        if (w.TutorialRunning) return w.HomeX;
        if (w.Station.Lives() && Dice.value < Maths.Clamp01(Cfg.hangStation)) return w.Station.X;
        return w.Factory.Lives() && Dice.value < 0.5f ? w.Factory.X : w.HomeX;
    }

    /// <summary>Whether the robot may idle at an outpost.</summary>
    bool StanWorker(World w) => Job is (Role.Builder or Role.Miner or Role.Repairman) && !w.TutorialRunning;

    /// <summary>Whether an outpost is finished and lies inside the outermost wall.</summary>
    static bool IsStan(World w, Outpost o) => o.Lives() && o.Built && Math.Abs(o.X) < w.OuterWallX(o.Side);

    /// <summary>Returns the outpost that is nearest to the robot, or null if the base is nearer.</summary>
    Outpost NearestStan(World w)
    {
        if (!StanWorker(w)) return null;
        Outpost best = null;
        float near = Math.Abs(w.HomeX - X);
        foreach (var post in Outpost.All)
            if (IsStan(w, post) && Math.Abs(post.X - X) < near) (best, near) = (post, Math.Abs(post.X - X));
        return best;
    }

    void FaceTo(float x) => facing = x < X ? -1 : 1;
}
