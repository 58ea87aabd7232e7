namespace Tarnwel;

/// <summary>
/// Reeds at the foot of the shore, leaves on the water, roots that hang into it. Nothing is stored: what grows in a cell follows
/// from the cell's number, and only cells in sight are drawn.
/// </summary>
public sealed partial class WaterPlants
{
    /// <summary>Maximum number of plants on which the current breaks. WaterFoam.part has room for as many.</summary>
    const int OBSTACLE_SLOTS = 16;

    /// <summary>Sorting orders of standing plants, of their feet, of leaves on the water, and of roots.</summary>
    const int ORDER_STAND = Entity.ORDER_WATER_PLANT, ORDER_FORE = -5, ORDER_FLAT = -20, ORDER_OVER = -10;

    /// <summary>Width in pixels of the cells for standing plants, for leaves and for roots.</summary>
    const float STAND_CELL = 64, FLAT_CELL = 44, OVER_CELL = 190;

    /// <summary>Pixels beside a view in which plants are drawn, too.</summary>
    const float MARGIN = 64;

    /// <summary>Pixels below the water line at which a standing plant begins, and a root ends.</summary>
    const float SINK = 10, OVER_DOWN = 8;

    /// <summary>Pixels that a plant keeps from a strait.</summary>
    const float STRAIT_KEEP = 6;

    /// <summary>Pixels by which two neighbours may overlap.</summary>
    const float OVERLAP = 8;

    /// <summary>Half the width of a root on which the current breaks.</summary>
    const float ROOT_HALF = 10;

    /// <summary>
    /// What the current breaks on in this frame, in pixels: world x, half the width, and how far it reaches down from the
    /// shoreline; 0 for what hangs or leans in from the shore.
    /// </summary>
    public readonly Vector4[] Obstacles = new Vector4[OBSTACLE_SLOTS];
    public int ObstacleCount { get; private set; }

    readonly SceneObject root;
    readonly Pool standing, fores, flats, overs;
    readonly List<(float Left, float Right)> spans = new(4);

    /// <summary>Seconds of swaying; they pass faster in the wind.</summary>
    float flow;

    readonly record struct Stand(Kind Kind, Sprite[] Frames, float X, float Half);

    public WaterPlants(SceneObject parent)
    {
        root = new("water plants", parent);
        standing = new(root, HeatHaze.WORLD, ORDER_STAND, green: true);
        fores = new(root, HeatHaze.FRONT, ORDER_FORE, green: true);
        flats = new(root, HeatHaze.FRONT, ORDER_FLAT, green: true);
        overs = new(root, HeatHaze.FRONT, ORDER_OVER, green: false);
    }

    /// <summary>Removes all plants for good.</summary>
    public void Drop() => root.Discard();

    /// <summary>Draws the plants in both views and in the stretches of "more".</summary>
    /// <param name="camX2">The second view's middle; NaN if there is one view.</param>
    public void Draw(float camX, float halfW, float camX2, float halfW2, IReadOnlyList<(float X, float Half)> more)
    {
        flow += Time.Delta * GroundDecor.WindK;
        spans.Clear();
        Watch(camX, halfW);
        if (!float.IsNaN(camX2)) Watch(camX2, halfW2);
        for (int i = 0; i < more?.Count; i++) Watch(more[i].X, more[i].Half);

        ObstacleCount = 0;
        ReadOnlySpan<Pool> pools = [standing, fores, flats, overs];
        foreach (var pool in pools) pool.Begin();
        foreach (var (left, right) in spans) DrawSpan(left, right);
        foreach (var pool in pools) pool.End();
    }

    /// <summary>Colours what is drawn in front of the water; a clear colour hides it.</summary>
    public void Tint(Color color)
    {
        foreach (var pool in (ReadOnlySpan<Pool>)[fores, flats, overs]) pool.Tint(color);
    }

    /// <summary>Adds a stretch to draw. Stretches that touch become one, so that no cell is drawn twice.</summary>
    void Watch(float x, float half)
    {
        float left = x - half - MARGIN, right = x + half + MARGIN;
        int at = 0;
        while (at < spans.Count && spans[at].Right + 1 < left) at++;
        for (; at < spans.Count && spans[at].Left <= right + 1; spans.RemoveAt(at))
            (left, right) = (Math.Min(left, spans[at].Left), Math.Max(right, spans[at].Right));
        spans.Insert(at, (left, right));
    }

    void DrawSpan(float left, float right)
    {
        int footRows = (int)(Water.WetRows + SINK);
        for (int cell = Maths.FloorInt(left / STAND_CELL); cell <= Maths.CeilInt(right / STAND_CELL); cell++)
            DrawStand(cell, footRows);
        for (int cell = Maths.FloorInt(left / FLAT_CELL); cell <= Maths.CeilInt(right / FLAT_CELL); cell++) DrawFlat(cell);
        for (int cell = Maths.FloorInt(left / OVER_CELL); cell <= Maths.CeilInt(right / OVER_CELL); cell++) DrawOver(cell);
    }

    /// <summary>The standing plant of a cell; null if it has none.</summary>
    static Stand? Standing(int cell)
    {
        if (Rnd(cell, STAND_THERE) > GameConfig.I.water.plantsStanding) return null;
        var kind = Pick(STANDING, cell, STAND_KIND);
        if (Tex.Frames(kind.Sheets[Variant(cell)]) is not [var first, ..] frames) return null;
        float x = MathF.Floor((cell + Rnd(cell, STAND_WHERE)) * STAND_CELL), half = first.Rect.W / 2;
        return OnBank(x, half) ? new(kind, frames, x, half) : null;
    }

    void DrawStand(int cell, int footRows)
    {
        if (Standing(cell) is not var (kind, frames, x, half)) return;
        if (Standing(cell - 1) is { } left && x - half < left.X + left.Half - OVERLAP) return;
        var frame = frames[Maths.Repeat(Maths.FloorInt(flow * kind.Fps + Rnd(cell, STAND_PHASE) * frames.Length), frames.Length)];
        bool flip = Rnd(cell, STAND_FLIP) > 0.5f;
        var at = new Vector2(x, Water.Level - SINK);
        standing.Put(frame, at, flip, tier: cell & 1);
        if (kind.Feet == null)
        {
            Obstacle(x, Math.Max(half - 4, 2), depth: 0);
            return;
        }
        if (footRows > 0) fores.Put(Fore(frame, footRows), at, flip, tier: cell & 1);
        var foot = kind.Feet[Variant(cell)];
        Obstacle(flip ? x - foot.Shift : x + foot.Shift, foot.Half, foot.Depth);
    }

    void DrawFlat(int cell)
    {
        if (Rnd(cell, FLAT_THERE) > GameConfig.I.water.plantsFlat) return;
        if (Tex.One(Pick(FLAT, cell, FLAT_KIND).Sheets[Variant(cell + 7)]) is not { } leaves) return;
        float x = MathF.Floor((cell + Rnd(cell, FLAT_WHERE)) * FLAT_CELL);
        float y = Water.Level - 1 - MathF.Floor(Rnd(cell, FLAT_OUT) * 6) - leaves.Rect.H;
        if (OnBank(x, leaves.Rect.W / 2)) flats.Put(leaves, new(x, y), Rnd(cell, FLAT_FLIP) > 0.5f, tier: cell & 1);
    }

    void DrawOver(int cell)
    {
        if (Rnd(cell, OVER_THERE) > GameConfig.I.water.plantsRoots) return;
        if (Tex.One(Pick(OVER, cell, OVER_KIND).Sheets[Variant(cell + 3)]) is not { } roots) return;
        float x = MathF.Floor((cell + 0.6f * Rnd(cell, OVER_WHERE)) * OVER_CELL);
        if (!OnBank(x, roots.Rect.W / 2)) return;
        overs.Put(roots, new(x, Water.Level - OVER_DOWN), Rnd(cell, OVER_FLIP) > 0.5f, tier: cell & 1);
        Obstacle(x, ROOT_HALF, depth: 0);
    }

    static bool OnBank(float x, float half) =>
        !Water.Over(x) && !Water.Over(x - half - STRAIT_KEEP) && !Water.Over(x + half + STRAIT_KEEP);

    /// <summary>Tells the water's shader of something that stands in the water.</summary>
    void Obstacle(float x, float half, float depth)
    {
        if (ObstacleCount < OBSTACLE_SLOTS) Obstacles[ObstacleCount++] = new(x, half, depth, 0);
    }
}
