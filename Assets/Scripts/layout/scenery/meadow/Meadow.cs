namespace Tarnwel;

/// <summary>
/// The grass that spreads from the tree: a sixth of its way with each level, and out to the caves once there is oxygen.
/// This class only knows how dense the grass is where; <see cref="GroundDecor"/> draws it. Settings and saves call it "lawn".
/// </summary>
public sealed partial class Meadow
{
    /// <summary>Pixels of room on each side of the tree on a test stand.</summary>
    const float STAND_ROOM = 1030;

    /// <summary>The power by which the grass thins out towards its rim.</summary>
    const float EDGE_CURVE = 1.4f;

    /// <summary>
    /// Bald patches near the rim follow a noise from 0 to 1: they begin where it is above BALD_FROM, and are barest from
    /// BALD_FROM + BALD_SPAN on.
    /// </summary>
    const float BALD_FROM = 0.45f, BALD_SPAN = 0.3f;

    /// <summary>Number of the tree's levels, level 0 included.</summary>
    internal const int TREE_LEVELS = TreeCore.TOP_LEVEL + 1;

    /// <summary>Pixels of width below which there is no meadow.</summary>
    const float LEAST = 0.5f;

    /// <summary>Stretches that stay without grass: world x of their ends.</summary>
    [Party] static readonly List<(float lo, float hi)> holes = [];

    /// <summary>Pixels that the meadow reaches on each side of the tree, unless a cave or the world's end stops it earlier.</summary>
    public float Width;

    /// <summary>The width some seconds ago: it follows Width with a lag. The grass between the two is still rising.</summary>
    float was;

    /// <summary>True if a launch key wants the meadow to become as wide as it can get.</summary>
    readonly bool rush = LaunchKeys.OfWorld.Contains("--meadow");

    /// <summary>True if a benchmark wants the meadow as wide as it can get.</summary>
    bool full;

    /// <summary>True if there is any grass in this frame.</summary>
    bool on;

    /// <summary>World x of the tree, and of the ends beyond which no grass grows.</summary>
    float fromX, stopL, stopR;

    /// <summary>True for the meadow of a test stand.</summary>
    public bool Stand { get; private init; }

    /// <summary>Greatest width of a test stand's meadow, in pixels on each side of the tree.</summary>
    public static float StandFull => STAND_ROOM;

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;
    static float SproutTime => Math.Max(Cfg.lawnSproutTime, 0.1f);

    public static Meadow ForStand() => new() { Stand = true };

    public void Tick(World w, float dt)
    {
        if (dt <= 0 || !w.Lives()) return;
        float want = Want(w);
        Width = Maths.Toward(Width, want, PerSecond(want > Width ? Cfg.lawnPerSol : Cfg.lawnFadePerSol) * dt);
        Follow(dt);
        Burn(w, dt);
    }

    /// <summary>Like Tick, but for a test stand. Without any width the meadow doesn't begin to grow.</summary>
    /// <param name="k">Factor on the pace of a game.</param>
    public void StandTick(World w, float dt, float k)
    {
        if (Width > 0) Width = Maths.Toward(Width, STAND_ROOM, PerSecond(Cfg.lawnPerSol) * k * dt);
        Follow(dt * k);
        Burn(w, dt * k);
    }

    /// <summary>Gives a test stand's meadow this width at once, without any scars.</summary>
    public void StandSet(float width)
    {
        Width = was = Math.Clamp(width, 0, STAND_ROOM);
        ForgetScars();
    }

    /// <summary>Grows the meadow to its full width at once. Returns whether there is any grass then.</summary>
    public bool BenchFill(World w)
    {
        if (!HasPlinth(w)) return false;
        full = true;
        Width = was = Want(w);
        return Width > LEAST;
    }

    /// <summary>Keeps a stretch free of grass until <see cref="Unhole"/> is called with the result.</summary>
    public static (float lo, float hi) Hole(float lo, float hi)
    {
        holes.Add((Math.Min(lo, hi), Math.Max(lo, hi)));
        return holes[^1];
    }

    public static void Unhole((float lo, float hi) hole) => holes.Remove(hole);

    /// <summary>
    /// Finds the tree and the ends beyond which no grass grows, for this frame; returns whether there is any grass. At, Was and
    /// ScarAt need it first.
    /// </summary>
    public bool Prepare(World w)
    {
        on = w.Lives() && Width > LEAST && (Stand || !World.IsSandbox && !Staged(w) && HasPlinth(w));
        if (!on) return false;
        fromX = w.Tree.Lives() ? w.Tree.X : 0;
        (stopL, stopR) = Stand ? (fromX - STAND_ROOM, fromX + STAND_ROOM) : (w.LawnStop(side: -1), w.LawnStop(side: 1));
        return true;
    }

    /// <summary>Returns the width to which the meadow should grow or shrink now.</summary>
    float Want(World w)
    {
        if (!HasPlinth(w)) return 0;
        var tree = w.Tree;
        if (w.OxygenFreed || rush || full)
            return Math.Max(0, Math.Max(w.LawnStop(side: 1) - tree.X, tree.X - w.LawnStop(side: -1)));
        return tree.Planted ? Math.Max(Cfg.lawnHalf, 0) * (tree.Level + 1) / TREE_LEVELS : 0;
    }

    /// <summary>Lets "was", the width some seconds ago, follow the present one.</summary>
    void Follow(float dt) => was += (Width - was) * Ease.Approach(dt / SproutTime);

    /// <summary>Turns a pace per sol, which is a day of the game, into one per second.</summary>
    static float PerSecond(float perSol) => Math.Max(perSol, 0) / World.SolLength;

    static bool HasPlinth(World w) => w.Lives() && w.Tree.Lives() && w.Tree.Plinth.Lives();

    /// <summary>Whether a test stand has taken the world's place.</summary>
    static bool Staged(World w) =>
        w.OnStand || w.ParadeOpen || w.Fit.Lives() && w.Fit.IsOpen || w.Packs.Lives() && w.Packs.IsOpen ||
        w.Titans.Lives() && w.Titans.IsOpen || w.Rockets.Lives() && w.Rockets.IsOpen;
}
