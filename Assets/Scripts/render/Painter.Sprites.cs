namespace Tarnwel;

// The white shapes that the painter stretches and tints.
public partial class Painter
{
    /// <summary>Number of hard steps in which a ramp fades in.</summary>
    const int RAMP_STEPS = 10;

    /// <summary>Exponent of a ramp's opacity along its length; above 1 it stays faint for longer.</summary>
    const float RAMP_POWER = 1.6f;

    // These pictures outlast the worlds: made again for each world, they would pile up on the graphics card.
    static readonly Texture dot = Shape(1, 1, (_, _) => 1, Filtering.Point);
    static readonly Texture ramp =
        Shape(RAMP_STEPS, 1, (x, _) => Maths.Pow((x + 0.5f) / RAMP_STEPS, RAMP_POWER), Filtering.Point);

    // Even in the middle discSprite is only 45 % opaque, and glowSprite 20 %.
    static readonly Sprite
        rectSprite = new(dot, new(0, 0, 1, 1), Vector2.Zero),
        lineSprite = new(dot, new(0, 0, 1, 1), new(0, 0.5f)),
        rampSprite = new(ramp, new(0, 0, RAMP_STEPS, 1), new(0, 0.5f), pixelsPerUnit: RAMP_STEPS),
        discSprite = Round(32, d => 0.45f * (1 - Ease.Smooth(d))),
        glowSprite = Round(64, d => Maths.Exp(-3.5f * d * d) * 0.2f * (1 - Ease.Smooth(d)));

    /// <summary>The discs of MakePixelSoft, by their radius in pixels.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<int, Sprite> pixelSoft = [];

    Material addMaterial;

    public Sprite RectSprite => rectSprite;
    public Sprite GlowSprite => glowSprite;

    Material MakeAdditive()
    {
        if (Assets.Load<Material>("Materials/SpriteSoft") is not { } soft) return UnlitMaterial;
        var add = new Material(soft, "PainterAdd");
        add.Values.Set("_Add", 1f);
        return add;
    }

    /// <summary>
    /// Makes the small soft discs in advance: smoke and sparks need all of them within a second, and that in a fight.
    /// </summary>
    static void WarmPixelSoft()
    {
        const int SMALL = 24;
        for (int r = 1; r <= SMALL; r++) PixelSoftOf(r);
    }

    static Sprite PixelSoftOf(int r) => pixelSoft.TryGetValue(r, out var sprite) ? sprite : MakePixelSoft(r);

    /// <summary>
    /// Makes a disc of whole pixels: opaque in the middle, with two fainter rings. This isn't done in PixelSoftOf, which would
    /// then allocate memory on every call.
    /// </summary>
    static Sprite MakePixelSoft(int r)
    {
        int size = 2 * r + 1;
        var disc = Shape(size, size, (x, y) =>
        {
            float d = MathF.Sqrt((x - r) * (x - r) + (y - r) * (y - r)) / (r + 0.35f);
            return d <= 0.55f ? 1 : d <= 0.78f ? 158 / 255f : d <= 1 ? 76 / 255f : 0;
        }, Filtering.Point);
        return pixelSoft[r] = new Sprite(disc, new(0, 0, size, size), new(0.5f, 0.5f));
    }

    /// <summary>
    /// A round sprite, one unit across. Its opacity depends on the distance from the middle, which is 1 at the rim.
    /// </summary>
    static Sprite Round(int size, Func<float, float> alpha)
    {
        float half = size / 2f;
        var disc = Shape(size, size, (x, y) =>
        {
            float dx = x + 0.5f - half, dy = y + 0.5f - half;
            return alpha(MathF.Sqrt(dx * dx + dy * dy) / half);
        }, Filtering.Smooth);
        return new Sprite(disc, new(0, 0, size, size), new(0.5f, 0.5f), pixelsPerUnit: size);
    }

    static Texture Shape(int width, int height, Func<int, int, float> alpha, Filtering filter) =>
        Texture.Painted("painter", width, height, (x, y) => Color.White.WithAlpha(alpha(x, y)), filter);
}
