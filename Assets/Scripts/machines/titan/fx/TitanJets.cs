namespace Tarnwel;

/// <summary>
/// The three flames of the jets on the titan's back, which are a walker's jet stretched and bent; and a bar for the boost that is
/// left, which is only drawn while a developer places it with Tune.
/// </summary>
public static class TitanJets
{
    const string TUNE = "titan_boost", BAR_TUNE = "titan_boost_bar";

    /// <summary>
    /// The nozzles from the top: place relative to the titan's feet, with the degrees by which the flame points below the
    /// horizontal; and factors for the flame's length and thickness. Key is the name under which the developers' window Tune moves
    /// a nozzle.
    /// </summary>
    static readonly (string Key, Vector3 At, Vector2 Size)[] NOZZLES =
    [
        ("верхний", new(-76,    101.5f, 25),    new(1,    0.7f)),
        ("средний", new(-66.5f, 94,     41.5f), new(1,    1)),
        ("нижний",  new(-52.5f, 87,     56.5f), new(0.9f, 1)),
    ];

    /// <summary>Ends of the bar; the third number of the back one is its thickness.</summary>
    static readonly Vector3 BAR_BACK = new(-55, 114, 3), BAR_FRONT = new(-42, 114, 0);

    /// <summary>Colours of the bar: unfilled, and at its left (L) and right end (R).</summary>
    static readonly Color BAR_EMPTY = new(0.03f, 0.04f, 0.06f), BLUE_L = new(0.16f, 0.52f, 0.92f), BLUE_R = new(0.55f, 0.95f, 1),
        RED_L = new(0.7f, 0.1f, 0.06f), RED_R = new(1, 0.42f, 0.22f);

    /// <summary>Blinks per second of an empty bar.</summary>
    const float BLINKS = 4;

    /// <summary>Brightness of an empty bar in the dark half of a blink.</summary>
    const float RED_DIM = 0.45f;

    /// <summary>
    /// The flame that is being drawn, for the methods that draw its parts. Slope: height per pixel of its length, below 0 because
    /// it points down.
    /// </summary>
    [Lasting(Because.SCRATCH)] static (Vector2 Nozzle, Vector2 Size, float Slope, int Order) jet;

    /// <summary>Returns the place of the titan's feet, lowered as its back bobs in the walk.</summary>
    public static Vector2 Root(TitanRig rig)
    {
        var shifts = TitanMortarData.Shift["walk0"];
        return rig.Object.Position + new Vector2(0, rig.WalkFrame < 0 ? 0 : shifts[2 * rig.WalkFrame % shifts.Length]);
    }

    /// <param name="k">Strength of the flames, from 0 to 1.</param>
    public static void Draw(TitanRig rig, float k)
    {
        const float FAINTEST = 0.01f;

        // Seconds by which each flame flickers ahead of the one above it.
        const float OUT_OF_STEP = 0.37f;
        if (k <= FAINTEST || Painter.I == null || !rig.Lives()) return;
        for (int i = 0; i < NOZZLES.Length; i++)
        {
            var (key, at, size) = NOZZLES[i];
            at = Tune.Get(TUNE, key, at);
            var slant = Maths.Direction(at.Z * Maths.TO_RADIANS);
            var nozzle = Maths.Round(Root(rig) + new Vector2(at.X * rig.Facing, at.Y));
            jet = (nozzle, Tune.Size(TUNE, key, size), -slant.Y / slant.X, rig.TorsoOrder - 1);
            JetFlame.Build(nozzle, -rig.Facing, k, WorldTime.Now + OUT_OF_STEP * i, Slice);
            JetFlame.Wave(nozzle, -rig.Facing, k, WorldTime.Now + OUT_OF_STEP * i, Glow);
            if (Tune.Active(TUNE) && Tune.IsSelected(key)) Cross(nozzle, jet.Order + 40);
        }
    }

    /// <param name="fill">Filling of the bar, from 0 to 1, beginning at its back end.</param>
    /// <param name="empty">True if the boost is used up: the bar blinks red. The test stand never shows that.</param>
    public static void Bar(TitanRig rig, float fill, bool empty)
    {
        if (Painter.I is not { } painter || !rig.Lives() || !rig.Shown) return;
        Vector3 back = Tune.Get(BAR_TUNE, "полоса: зад", BAR_BACK), front = Tune.Get(BAR_TUNE, "полоса: перед", BAR_FRONT);
        int first = Maths.RoundInt(back.X), span = Maths.RoundInt(front.X) - first, last = Math.Abs(span);
        int filled = Maths.RoundInt(Maths.Clamp01(fill) * (last + 1));
        float dim = empty && WorldTime.Now * BLINKS % 1 >= 0.5f ? RED_DIM : 1;
        for (int i = 0; i <= last; i++)
        {
            float along = (float)i / Math.Max(1, last), fromLeft = span * rig.Facing >= 0 ? along : 1 - along;
            var lit = (empty ? Color.Lerp(RED_L, RED_R, fromLeft) : Color.Lerp(BLUE_L, BLUE_R, fromLeft)) * dim;
            float x = (first + i * Math.Sign(span)) * rig.Facing - (rig.Facing < 0 ? 1 : 0);
            var corner = Maths.Round(Root(rig) + new Vector2(x, Maths.Lerp(back.Y, front.Y, along)));
            var size = new Vector2(1, Math.Max(1, Maths.Round(back.Z)));
            painter.Rect(corner, size, i < filled ? lit.WithAlpha(1) : BAR_EMPTY, rig.TorsoOrder + 1, unlit: true);
        }
    }

    /// <summary>Draws a piece of the flame, stretched from the nozzle and lowered along the nozzle's slant.</summary>
    static void Slice(Vector2 at, Vector2 size, Color color, int layer)
    {
        float x = Maths.Round(Stretched(at.X)), wide = Math.Max(1, Maths.Round(size.X * jet.Size.X));
        float half = Math.Max(0.5f, Maths.Round(size.Y / 2 * jet.Size.Y));
        float y = at.Y + size.Y / 2 - half + Maths.Round(Drop(x + wide / 2));
        Painter.I.Rect(new(x, y), new(wide, 2 * half), color, jet.Order + layer - 1, unlit: true);
    }

    static void Glow(Vector2 at, float radius, Color color)
    {
        float x = Stretched(at.X);
        Painter.I.Glow(new(x, at.Y + Drop(x)), MathF.Sqrt(jet.Size.X * jet.Size.Y) * radius, color, jet.Order - 2);
    }

    static float Stretched(float x) => jet.Nozzle.X + (x - jet.Nozzle.X) * jet.Size.X;

    /// <summary>Pixels, 0 or less, that are added to the flame's height at x.</summary>
    static float Drop(float x) => Math.Abs(x - jet.Nozzle.X) * jet.Slope;

    static void Cross(Vector2 at, int order)
    {
        Painter.I.Rect(at - new Vector2(2, 0), new(5, 1), Color.White, order, unlit: true);
        Painter.I.Rect(at - new Vector2(0, 2), new(1, 5), Color.White, order, unlit: true);
    }
}
