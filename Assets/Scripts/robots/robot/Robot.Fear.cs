namespace Tarnwel;

// Creatures frighten robots that work, and those that they ride.
public partial class Robot
{
    /// <summary>Pixels within which a creature is frightening wherever the robot wants to go.</summary>
    const float AT_FEET = 16;

    /// <summary>Beyond a creature's reach by this much it is safe.</summary>
    const float SAFE = 4;

    /// <summary>
    /// A robot with a creature on it runs home, and within PANIC_HOME pixels of it to and fro, PANIC_RUN pixels to both sides.
    /// </summary>
    const float PANIC_RUN = 60, PANIC_HOME = 90;

    /// <summary>Backs away from a creature.</summary>
    public bool scared;

    /// <summary>It wanted to go the way of the base when it was frightened.</summary>
    bool scareHomeward = true;

    /// <summary>The fright is over, and its task may have found somebody else.</summary>
    bool rethink;
    float panicTo = float.NaN;

    static float Wary => Math.Max(Cfg.builderFleeRange, Cfg.builderReturnRange);

    /// <summary>A creature is in its way to that place.</summary>
    bool Afraid(World w, float at)
    {
        bool was = scared;
        scareHomeward = Homeward(w, at);
        var threat = Threat(w, X, was ? Wary : Cfg.builderFleeRange, scareHomeward);
        scared = threat != null &&
            (Math.Abs(threat.X - X) <= AT_FEET || Math.Abs(at - X) <= 1 || (threat.X - X) * (at - X) > 0);
        if (was && !scared) rethink = true;
        return scared;
    }

    static float ReachOf(Enemy enemy) => enemy.State == Enemy.St.Flee ? 0 : enemy.RobotReach;

    /// <summary>The nearest creature that can get at somebody there. One held by an aurora bars nobody's way home.</summary>
    static Enemy Threat(World w, float at, float range, bool homeward)
    {
        Enemy best = null;
        float near = float.PositiveInfinity;
        foreach (var enemy in w.Enemies)
        {
            if (!enemy.Lives() || !enemy.Targetable || homeward && enemy.Spellbound) continue;
            float d = Math.Abs(enemy.X - at);
            if (d < near && d < Math.Max(range, ReachOf(enemy))) (best, near) = (enemy, d);
        }
        return best;
    }

    bool Homeward(World w, float at) => Math.Abs(at - X) <= 1 || (at - X) * (w.HomeX - X) > 0;

    void Retreat(float dt, World w)
    {
        if (Threat(w, X, Wary, scareHomeward) is not { } threat)
        {
            Halt(dt);
            return;
        }
        int side = X < threat.X ? -1 : 1;
        MoveTo(w.ClampMap(threat.X + side * (Math.Max(Wary, ReachOf(threat)) + SAFE)), dt);
    }

    /// <summary>On its way to what it builds.</summary>
    bool Threatened(World w) => Afraid(w, domeBuild.Lives() ? domeBuild.X : JobWall.Lives() ? JobWall.X : X);

    void Rethink()
    {
        if (!rethink || visit != Visit.None) return;
        rethink = false;
        DropJobs("испуг прошёл");
    }

    /// <summary>A creature sits on its head.</summary>
    bool Ridden(World w)
    {
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Riding == this) return true;
        panicTo = float.NaN;
        return false;
    }

    void Panic(float dt, World w)
    {
        burstLeft = 0;
        laserLit = false;
        if (!float.IsNaN(panicTo) && !MoveTo(panicTo, dt)) return;
        float home = w.HomeX;
        panicTo = Math.Abs(X - home) > PANIC_HOME ? home : X > home ? home - PANIC_RUN : home + PANIC_RUN;
    }
}
