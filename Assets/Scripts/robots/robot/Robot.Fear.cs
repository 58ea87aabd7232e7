namespace Tarnwel;

// Robots keep away from creatures, though gunners don't, nor gardeners who look after the tree or its weed. With a creature on
// its head any robot panics.
public partial class Robot
{
    /// <summary>Pixels within which a creature frightens a robot, wherever the robot wants to go.</summary>
    const float AT_FEET = 16;

    /// <summary>Pixels by which a robot runs farther from a creature than it must.</summary>
    const float SAFE = 4;

    /// <summary>Pixels to either side of home between which a robot runs to and fro with a creature on its head.</summary>
    const float PANIC_RUN = 60;

    /// <summary>Pixels from home beyond which a robot in panic runs home first.</summary>
    const float PANIC_HOME = 90;

    /// <summary>Pixels by which the middle between two creatures must move before a robot trapped there follows.</summary>
    const float TRAP_SLACK = 24;

    /// <summary>True while the robot backs away from a creature.</summary>
    public bool scared;

    /// <summary>Tick in which the robot last looked out for creatures.</summary>
    int lookedOut;

    /// <summary>Whether the robot's way led home when it last looked out for creatures.</summary>
    bool scareHomeward = true;

    /// <summary>True once a fright is over, until the robot has given up its task for that.</summary>
    bool rethink;

    /// <summary>Place between two creatures at which a trapped robot stays; NaN until it is first trapped.</summary>
    float trapX = float.NaN;

    /// <summary>Place that a robot in panic runs to; NaN while no creature sits on its head.</summary>
    float panicTo = float.NaN;

    /// <summary>Pixels that a frightened robot wants between itself and a creature.</summary>
    static float Wary => Math.Max(Cfg.builderFleeRange, Cfg.builderReturnRange);

    /// <summary>Whether a creature keeps the robot from going to a place; remembers that in "scared".</summary>
    bool Afraid(World w, float at)
    {
        bool was = scared;
        lookedOut = Dice.Tick;
        scareHomeward = Homeward(w, at);
        float range = was ? Wary : Cfg.builderFleeRange;
        var threat = Threat(w, X, range, scareHomeward);
        scared = threat != null && (Math.Abs(threat.X - X) <= AT_FEET || Math.Abs(at - X) <= 1 ||
            Threat(w, X, range, scareHomeward, side: Math.Sign(at - X)) != null);
        // The fright is over only when no creature is near. With one there, the robot merely has a way that leads away from it.
        if (was && threat == null) rethink = true;
        return scared;
    }

    /// <summary>
    /// Calms a robot that no longer looks out for creatures, as it takes shelter from a storm, say, or works in the tree.
    /// </summary>
    void CalmDown()
    {
        if (lookedOut < Dice.Tick - 1) scared = false;
    }

    static float ReachOf(Enemy enemy) => enemy.State == Enemy.St.Flee ? 0 : enemy.RobotReach;

    /// <summary>
    /// Returns the nearest creature that is within range of a place or can reach it, or null. On the way home, creatures held by
    /// an aurora don't count.
    /// </summary>
    /// <param name="side">−1 or 1 for creatures on this side of the place only, 0 for all.</param>
    static Enemy Threat(World w, float at, float range, bool homeward, int side = 0)
    {
        Enemy best = null;
        float near = float.PositiveInfinity;
        foreach (var enemy in w.Enemies)
        {
            if (!enemy.Lives() || !enemy.Noticed || homeward && enemy.Spellbound) continue;
            if (side != 0 && (enemy.X - at) * side <= 0) continue;
            float d = Math.Abs(enemy.X - at);
            if (d < near && d < Math.Max(range, ReachOf(enemy))) (best, near) = (enemy, d);
        }
        return best;
    }

    /// <summary>Whether a place lies in the direction of home. A robot that is there already counts as going home.</summary>
    bool Homeward(World w, float at) => Math.Abs(at - X) <= 1 || (at - X) * (w.HomeX - X) > 0;

    /// <summary>Backs away from the nearest creature, on the robot's own side of it; called while the robot is afraid.</summary>
    void Retreat(float dt, World w) => MoveTo(FleeTo(w, Threat(w, X, Wary, scareHomeward)), dt);

    /// <summary>
    /// Returns the place to which the robot flees from a creature: no farther than halfway to the next creature, as it would run
    /// to and fro between the two. Its own offset (postOff) keeps robots that are trapped together apart.
    /// </summary>
    float FleeTo(World w, Enemy threat)
    {
        int side = X < threat.X ? -1 : 1;
        float away = w.ClampMap(threat.X + side * (Math.Max(Wary, ReachOf(threat)) + SAFE));
        if (Threat(w, X, float.PositiveInfinity, scareHomeward, side) is not { } next) return away;
        float middle = (threat.X + next.X) / 2 + postOff;
        if ((away - middle) * side <= 0) return away;
        // Also true while trapX is NaN.
        bool moved = !(Math.Abs(middle - trapX) <= TRAP_SLACK);
        if (moved) trapX = middle;
        return trapX;
    }

    /// <summary>
    /// Whether a creature keeps the robot from the dome or the wall that it builds. Without either, any that is near counts.
    /// </summary>
    bool Threatened(World w) => Afraid(w, domeBuild.Lives() ? domeBuild.X : JobWall.Lives() ? JobWall.X : X);

    /// <summary>Gives up the task after a fright, so that the dispatcher can give a better one.</summary>
    void Rethink()
    {
        if (!rethink || visit != Visit.None) return;
        rethink = false;
        DropJobs("испуг прошёл");
    }

    /// <summary>Whether a creature sits on the robot's head; if none does, this forgets the place it ran to in panic.</summary>
    bool Ridden(World w)
    {
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Riding == this) return true;
        panicTo = float.NaN;
        return false;
    }

    void Panic(float dt, World w)
    {
        CeaseFire();
        if (!float.IsNaN(panicTo) && !MoveTo(panicTo, dt)) return;
        float home = w.HomeX;
        panicTo = Math.Abs(X - home) > PANIC_HOME ? home : X > home ? home - PANIC_RUN : home + PANIC_RUN;
    }
}
