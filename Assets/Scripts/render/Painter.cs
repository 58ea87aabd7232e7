namespace Tarnwel;

/// <summary>
/// Paints shapes for one frame; a shape that should stay visible must be painted again in the next. Each shape takes the next
/// sprite renderer of a pool, and unused ones are hidden when the frame ends.
/// </summary>
public sealed partial class Painter
{
    /// <summary>Unused sprite renderers that the pool keeps ready.</summary>
    internal const int SPARE = 512;

    /// <summary>Renderers that are made or destroyed at the end of a frame, at most.</summary>
    internal const int SPARE_PER_FRAME = 24;

    /// <summary>
    /// Frames after which the pool gives up what none of them needed: a minute, so that a raid's renderers are gone by day.
    /// </summary>
    internal const int SHRINK_EVERY = 60 * 60;

    /// <summary>Largest radius of a soft disc of whole pixels.</summary>
    const int PIXEL_SOFT_MAX = 80;

    /// <summary>Maximum pixels of a line.</summary>
    const int PIXEL_LINE_MAX = 2048;

    public static Painter I;

    /// <summary>While true, what is painted belongs to the sky: it is seen from orbit too, and blocks no rays of the sun.</summary>
    [Lasting(Because.SCRATCH)]
    public static bool NoShafts;

    /// <summary>While true, what is painted blocks the sun's rays but isn't seen itself.</summary>
    [Lasting(Because.SCRATCH)]
    public static bool ShaftOnly;

    /// <summary>Number of open scopes of <see cref="Interior"/>.</summary>
    [Party] static int interior;

    /// <summary>Pixels by which everything is painted higher than its place.</summary>
    [Party] static float raisedBy;

    readonly List<SpriteRenderer> pool = [];

    /// <summary>Renderers that lie in front of water and hot air in this frame.</summary>
    readonly List<SpriteRenderer> covers = [];
    readonly SceneObject root;
    readonly Material material;

    /// <summary>Renderers used in this frame.</summary>
    int used;

    /// <summary>Renderers that the pool keeps at least.</summary>
    int stock;

    /// <summary>Renderers that had to be made while the frame was painted.</summary>
    int grown;

    /// <summary>Renderers at the start of the pool whose objects are active.</summary>
    int active;

    /// <summary>Frames since the pool's size was last checked.</summary>
    int age;

    /// <summary>Most renderers that one of those frames used.</summary>
    int most;

    /// <summary>Renderers that are still to be destroyed since that check.</summary>
    int surplus;

    public Painter(SceneObject parent, Material lit, Material unlit)
    {
        root = new SceneObject("Painter", parent);
        material = lit;
        UnlitMaterial = unlit;
        WarmPixelSoft();
    }

    /// <summary>Makes this number of renderers now, and keeps at least as many from then on.</summary>
    public void Stock(int count)
    {
        stock = count;
        while (pool.Count < stock) Grow().Object.Active = false;
    }

    public Material UnlitMaterial { get; }

    /// <summary>Number of renderers that the painter has, in use or spare.</summary>
    public int Pool => pool.Count;

    /// <summary>Shapes of the last finished frame, and how often one, or a whole thing, was left out as no camera saw it.</summary>
    public int Drawn { get; private set; }
    public int Culled { get; private set; }

    /// <summary>Paints everything without the scene's lights, as in a lit room, until the result is disposed.</summary>
    public static InteriorScope Interior()
    {
        interior++;
        return default;
    }

    public readonly struct InteriorScope : IDisposable
    {
        public void Dispose() => interior = Math.Max(interior - 1, 0);
    }

    /// <summary>Paints everything this many pixels higher until the result is disposed.</summary>
    public static RaisedScope Raise(float up)
    {
        float was = raisedBy;
        raisedBy = up;
        return new(was);
    }

    /// <summary>Returns where to paint what isn't raised with the rest, such as the far end of a thrown robot's beam.</summary>
    public static Vector2 Unraised(Vector2 at) => at - new Vector2(0, raisedBy);

    public readonly struct RaisedScope(float was) : IDisposable
    {
        public void Dispose() => raisedBy = was;
    }

    public void BeginFrame()
    {
        Drawn = used;
        Culled = culled;
        used = culled = 0;
        foreach (var cover in covers) cover.SortingLayer = HeatHaze.WORLD;
        covers.Clear();
        Refocus();
    }

    public void EndFrame()
    {
        for (int i = used; i < active && i < pool.Count; i++) pool[i].Object.Active = false;
        active = used;
        if (grown > 0 && World.CamTrace)
            Log.Info($"ход: пул рисовалки вырос на ходу на {grown} до {pool.Count}, кадр {Time.Frame}");
        grown = 0;
        for (int i = 0; i < SPARE_PER_FRAME && pool.Count - used < SPARE; i++) Grow().Object.Active = false;
        Shrink();
    }

    void Shrink()
    {
        most = Math.Max(most, used);
        if (++age == SHRINK_EVERY) (surplus, age, most) = (pool.Count - Math.Max(most + SPARE, stock), 0, 0);
        for (int i = 0; i < SPARE_PER_FRAME && surplus > 0 && pool.Count - used > SPARE; i++, surplus--)
        {
            pool[^1].Object.Discard();
            pool.RemoveAt(pool.Count - 1);
        }
    }

    /// <param name="pos">Lower left corner.</param>
    public void Rect(Vector2 pos, Vector2 size, Color color, int order, bool unlit = false)
    {
        var end = pos + size;
        if (Unseen(Math.Min(pos.X, end.X), Math.Min(pos.Y, end.Y), Math.Max(pos.X, end.X), Math.Max(pos.Y, end.Y))) return;
        Place(Next(rectSprite, order, unlit), color, pos, degrees: 0, size);
    }

    /// <summary>Draws a rectangle that hides water and hot air, too, which lie in front of all other shapes.</summary>
    public void Cover(Vector2 pos, Vector2 size, Color color, int order)
    {
        var cover = Next(rectSprite, order, unlit: true);
        cover.SortingLayer = HeatHaze.FRONT;
        covers.Add(cover);
        Place(cover, color, pos, degrees: 0, size);
    }

    public void Line(Vector2 a, Vector2 b, float width, Color color, int order, bool unlit = false) =>
        Bar(lineSprite, a, b, width, width, color, order, unlit);

    /// <summary>Draws a bar that fades in from its first end, in hard steps.</summary>
    public void Ramp(Vector2 a, Vector2 b, float width, Color color, int order, bool unlit = false) =>
        Bar(rampSprite, a, b, width, width * RAMP_STEPS, color, order, unlit);

    /// <summary>Draws a thin line as a staircase of single pixels.</summary>
    public void PixelLine(Vector2 a, Vector2 b, Color color, int order, bool unlit = false)
    {
        int x0 = Maths.FloorInt(a.X), y0 = Maths.FloorInt(a.Y), x1 = Maths.FloorInt(b.X), y1 = Maths.FloorInt(b.Y);
        if (Unseen(Math.Min(x0, x1), Math.Min(y0, y1), Math.Max(x0, x1) + 1, Math.Max(y0, y1) + 1)) return;
        int dx = Math.Abs(x1 - x0), dy = Math.Abs(y1 - y0), sx = x0 < x1 ? 1 : -1, sy = y0 < y1 ? 1 : -1, err = dx - dy;
        for (int i = 0; i < PIXEL_LINE_MAX; i++)
        {
            Rect(new(x0, y0), Vector2.One, color, order, unlit);
            if (x0 == x1 && y0 == y1) return;
            int twice = 2 * err;
            if (twice >= -dy) { err -= dy; x0 += sx; }
            if (twice <= dx) { err += dx; y0 += sy; }
        }
    }

    /// <summary>Draws a faint disc. It is 45 % as opaque as its colour in the middle, and fades to its rim.</summary>
    public void Circle(Vector2 center, float radius, Color color, int order, bool unlit = false) =>
        Disc(discSprite, center, radius, radius, color, order, unlit);

    /// <summary>Draws an elliptical glow. It is 20 % as opaque as its colour in the middle, as all glows are.</summary>
    public void Haze(Vector2 center, float radiusX, float radiusY, Color color, int order, bool unlit = false) =>
        Disc(glowSprite, center, radiusX, radiusY, color, order, unlit);

    /// <summary>Draws a soft disc of whole pixels that sit on the grid.</summary>
    public void PixelSoft(Vector2 center, float radius, Color color, int order, bool unlit = false)
    {
        int r = Math.Clamp(Maths.RoundInt(radius), 1, PIXEL_SOFT_MAX);
        if (Unseen(center, r + 1, r + 1)) return;
        var at = new Vector2(MathF.Floor(center.X) + 0.5f, MathF.Floor(center.Y) + 0.5f);
        Place(Next(PixelSoftOf(r), order, unlit), color, at, degrees: 0, Vector2.One);
    }

    /// <param name="size">factors on the sprite's own size; a negative one mirrors it</param>
    public void Stretch(Sprite sprite, Vector2 center, Vector2 size, Color color, int order, bool unlit = false)
    {
        var reach = Vector2.Abs(size) * sprite.Rect.Size / sprite.PixelsPerUnit;
        if (!Unseen(center, reach.X, reach.Y)) Place(Next(sprite, order, unlit), color, center, degrees: 0, size);
    }

    public void Glow(Vector2 center, float radius, Color color, int order) =>
        Disc(glowSprite, center, radius, radius, color, order, unlit: true);

    /// <summary>Draws a glow that adds its light to what is behind it.</summary>
    public void GlowLight(Vector2 center, float radius, Color color, int order) =>
        Disc(glowSprite, center, radius, radius, color, order, unlit: true, addMaterial ??= MakeAdditive());

    void Disc(Sprite sprite, Vector2 center, float rx, float ry, Color color, int order, bool unlit, Material force = null)
    {
        if (!Unseen(center, Math.Abs(rx), Math.Abs(ry)))
            Place(Next(sprite, order, unlit, force), color, center, degrees: 0, new(2 * rx, 2 * ry));
    }

    /// <param name="scaleY">The width as a factor on the sprite's own height, which isn't 1 for the ramp.</param>
    void Bar(Sprite sprite, Vector2 a, Vector2 b, float width, float scaleY, Color color, int order, bool unlit)
    {
        var along = b - a;
        float length = along.Length(), half = Math.Abs(width) / 2;
        if (length < 0.001f) return;
        Vector2 low = Vector2.Min(a, b), high = Vector2.Max(a, b);
        if (Unseen(low.X - half, low.Y - half, high.X + half, high.Y + half)) return;
        Place(Next(sprite, order, unlit), color, a, Maths.Atan2(along.Y, along.X) * Maths.TO_DEGREES, new(length, scaleY));
    }

    static void Place(SpriteRenderer r, Color color, Vector2 at, float degrees, Vector2 scale)
    {
        r.Color = color;
        // The local place is the place in the world here, since the parent lies at its origin. This way is faster, and
        // thousands are placed in each frame.
        var placed = r.Object;
        placed.LocalPosition = at + new Vector2(0, raisedBy);
        placed.LocalAngle = degrees;
        placed.Scale = scale;
    }

    /// <summary>Takes the pool's next renderer for a shape.</summary>
    /// <param name="force">Material that is used whatever "unlit" says; null for the usual ones.</param>
    SpriteRenderer Next(Sprite sprite, int order, bool unlit, Material force = null)
    {
        SpriteRenderer renderer;
        if (used < pool.Count)
        {
            renderer = pool[used];
            if (used >= active) renderer.Object.Active = true;
        }
        else
        {
            renderer = Grow();
            grown++;
        }
        used++;
        active = Math.Max(active, used);

        var wanted = force ?? (interior > 0 || unlit ? UnlitMaterial : material);
        if (renderer.Material != wanted) renderer.Material = wanted;
        renderer.Sprite = sprite;
        renderer.Order = order + World.ScopeOrderLift;
        int layer = Layer();
        if (renderer.Object.Layer != layer) renderer.Object.Layer = layer;
        return renderer;
    }

    static int Layer()
    {
        if (NoShafts) return OrbitView.SKY;
        if (ShaftOnly) return SunShafts.SHAFT_ONLY;
        if (World.ScopeViewLayer >= 0) return World.ScopeViewLayer;
        return World.InOrbitScope ? OrbitView.ORBIT : 0;
    }

    SpriteRenderer Grow()
    {
        var r = root.AddSprite("prim");
        pool.Add(r);
        return r;
    }
}
