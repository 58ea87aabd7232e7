namespace Tarnwel;

/// <summary>
/// Billows of dust and smoke in whole pixels, lit from above. They don't fade like glass: they are eaten away in flakes, from
/// the rim inward.
/// </summary>
static class Cloud
{
    /// <summary>Greatest radius of a cloud in pixels.</summary>
    const int RADIUS_MAX = 24;

    /// <summary>Pictures of each cloud, from its last wisps to the whole of it.</summary>
    const int STAGES = 8;

    /// <summary>Minimum radius in pixels of a cloud with billows; smaller ones are plain balls.</summary>
    const int BILLOWS_FROM = 4;

    /// <summary>Strength of the noise that eats flakes out of a cloud.</summary>
    const float RAGGED = 0.7f;

    /// <summary>Frequency of the noise that eats flakes out of a cloud, in flakes per pixel.</summary>
    const float FLAKES = 0.31f;

    /// <summary>
    /// Depth up to which a cloud is eaten away in the end: more than the 1 of its middle, so that its last wisps are mere flakes.
    /// </summary>
    const float EATEN = 1.15f;

    /// <summary>Brightness of a cloud's flanks and of its underside, as shares of its top's.</summary>
    const float FLANK = 0.88f, BELLY = 0.7f;

    /// <summary>
    /// Two shapes, each a heap of balls (x, y, radius), measured in radii of the cloud. The last ball lies in front.
    /// </summary>
    static readonly Vector3[][] heaps =
    [
        [new(0, 0, 0.74f), new(-0.12f, 0.44f, 0.52f), new(0.5f, -0.06f, 0.48f), new(-0.48f, 0, 0.5f), new(0.18f, -0.4f, 0.5f)],
        [new(0, 0, 0.72f), new(0.3f, 0.4f, 0.48f), new(-0.4f, 0.26f, 0.5f), new(0.46f, -0.2f, 0.48f), new(-0.24f, -0.42f, 0.5f)],
    ];

    /// <summary>All pictures, in order: by shape, then by radius from 1 up, then by stage.</summary>
    static readonly Sprite[] shapes = MakeShapes();

    /// <param name="left">Share of the cloud that is left, from 1 to 0.</param>
    /// <param name="look">Any number: its two lowest bits choose one of four looks.</param>
    public static void Draw(Painter painter, Vector2 center, float radius, Color color, float left, int order, bool unlit = false,
        int look = 0)
    {
        if (left <= 0 || color.A <= 0) return;
        var flip = new Vector2((look & 2) == 0 ? 1 : -1, 1);
        painter.Stretch(Picture(radius, left, look), Middle(center), flip, color, order, unlit);
    }

    /// <summary>
    /// Returns a cloud's picture for a renderer of its own, which must stand at <see cref="Middle"/>.
    /// </summary>
    public static Sprite Picture(float radius, float left, int look)
    {
        int r = Math.Clamp(Maths.RoundInt(radius), 1, RADIUS_MAX), stage = Math.Clamp(Maths.CeilInt(left * STAGES), 1, STAGES);
        return shapes[((look & 1) * RADIUS_MAX + r - 1) * STAGES + stage - 1];
    }

    /// <summary>Returns the middle of the pixel in which a place lies, so that the cloud's pixels sit on the grid.</summary>
    public static Vector2 Middle(Vector2 center) => new(MathF.Floor(center.X) + 0.5f, MathF.Floor(center.Y) + 0.5f);

    /// <summary>
    /// Paints the sheet of clouds: a row for each radius, and in it a cell for each stage of the first shape, then of the second.
    /// A cloud of radius r is 2r + 1 pixels high, and a free pixel lies above it. So r − 1 rows take (r − 1)(r + 2) pixels.
    /// </summary>
    static Sprite[] MakeShapes()
    {
        const int CELL = 2 * RADIUS_MAX + 2;
        int width = CELL * STAGES * heaps.Length;
        var sheet = new Texture(width, RADIUS_MAX * (RADIUS_MAX + 3)) { Name = "cloud", Filter = Filtering.Point };
        var made = new Sprite[heaps.Length * RADIUS_MAX * STAGES];
        for (int r = 1; r <= RADIUS_MAX; r++)
        {
            int low = (r - 1) * (r + 2), size = 2 * r + 1;
            for (int i = 0; i < size * size; i++)
                PaintGrain(sheet, i % size, i / size, r, low, CELL);
            for (int i = 0; i < heaps.Length * STAGES; i++)
            {
                int heap = i / STAGES, stage = i % STAGES;
                made[(heap * RADIUS_MAX + r - 1) * STAGES + stage] = new(sheet, new(i * CELL, low, size, size), new(0.5f, 0.5f));
            }
        }
        sheet.Apply();
        return made;
    }

    /// <summary>Paints a pixel in all stages of both shapes.</summary>
    static void PaintGrain(Texture sheet, int x, int y, int r, int low, int cell)
    {
        var at = new Vector2(x - r, y - r) / (r + 0.35f);
        float inBall = 1 - at.LengthSquared(), flake = RAGGED * (Maths.Perlin(FLAKES * x + 8 * r, FLAKES * y + 40) - 0.5f);
        for (int heap = 0; heap < heaps.Length; heap++)
        {
            var (deep, height) = r < BILLOWS_FROM ? (inBall, at.Y) : Heaped(at, heaps[heap]);
            float tone = height > 0.3f ? 1 : height > -0.3f ? FLANK : BELLY;
            for (int i = 0; i < STAGES && deep > 0; i++)
            {
                // The balls count ever less, so that the last stages are a wisp and not the pattern of the balls.
                float stage = (i + 1f) / STAGES;
                if (Maths.Lerp(inBall, deep, stage) + flake > EATEN * (1 - stage))
                    sheet[(heap * STAGES + i) * cell + x, low + y] = new Color(tone, tone, tone);
            }
        }
    }

    /// <summary>Returns how deep in a heap a place lies (0 outside), and how high on the ball in front.</summary>
    static (float Deep, float Height) Heaped(Vector2 at, Vector3[] heap)
    {
        float deep = 0, height = 0;
        foreach (var ball in heap)
        {
            var off = (at - new Vector2(ball.X, ball.Y)) / ball.Z;
            float inside = 1 - off.LengthSquared();
            if (inside > 0) (deep, height) = (Math.Max(deep, inside), 0.6f * off.Y + 0.4f * at.Y);
        }
        return (deep, height);
    }
}
