namespace Tarnwel;

/// <summary>
/// Balls of dust and smoke in whole pixels. They don't fade like glass: more and more of their grains go missing, from
/// the rim inward.
/// </summary>
static class Cloud
{
    const int RADIUS_MAX = 24, STAGES = 6;

    /// <summary>The side away from the light.</summary>
    const float SHADE = 0.84f;

    /// <summary>In which order grains go.</summary>
    static readonly int[] grains =
    [
        0,  8,  2,  10,
        12, 4,  14, 6,
        3,  11, 1,  9,
        15, 7,  13, 5,
    ];

    static readonly Sprite[] shapes = MakeShapes();

    /// <param name="left">How much of it is left, from 1 to 0.</param>
    public static void Draw(Painter painter, Vector2 center, float radius, Color color, float left, int order, bool unlit = false)
    {
        int r = Math.Clamp(Maths.RoundInt(radius), 1, RADIUS_MAX), stage = Maths.CeilInt(left * STAGES);
        if (stage < 1 || color.A <= 0) return;
        var middle = new Vector2(MathF.Floor(center.X) + 0.5f, MathF.Floor(center.Y) + 0.5f);
        painter.Stretch(shapes[(r - 1) * STAGES + Math.Min(stage, STAGES) - 1], middle, Vector2.One, color, order, unlit);
    }

    /// <summary>A row for each radius, and in it a cell for each stage, with a free pixel between them.</summary>
    static Sprite[] MakeShapes()
    {
        int cell = 2 * RADIUS_MAX + 2;
        var sheet = new Texture(cell * STAGES, RADIUS_MAX * (RADIUS_MAX + 3)) { Name = "cloud", Filter = Filtering.Point };
        var made = new Sprite[RADIUS_MAX * STAGES];
        for (int i = 0; i < made.Length; i++)
        {
            int r = i / STAGES + 1, stage = i % STAGES, left = stage * cell, low = (r - 1) * (r + 2), size = 2 * r + 1;
            for (int y = 0; y < size; y++)
                for (int x = 0; x < size; x++)
                    sheet[left + x, low + y] = Grain(x - r, y - r, r, (stage + 1f) / STAGES);
            made[i] = new(sheet, new(left, low, size, size), new(0.5f, 0.5f));
        }
        sheet.Apply();
        return made;
    }

    static Color Grain(int x, int y, int r, float stage)
    {
        float d = (x * x + y * y) / ((r + 0.35f) * (r + 0.35f));
        float dense = (1.5f - d) * stage, order = (grains[(y & 3) * 4 + (x & 3)] + 0.5f) / grains.Length;
        if (d > 1 || order > dense) return Color.Clear;
        float tone = x - y > 0.4f * r ? SHADE : 1;
        return new(tone, tone, tone);
    }
}
