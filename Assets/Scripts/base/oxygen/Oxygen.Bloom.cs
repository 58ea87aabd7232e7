namespace Tarnwel;

// A soft blue disc grows behind the tree, and fades.
public partial class Oxygen
{
    /// <summary>Width and height of the bloom's picture in pixels.</summary>
    const int SIZE = 256;
    static readonly Color BLOOM = new(0.45f, 0.74f, 1);

    [Lasting(Because.CACHE)] static Sprite bloomSprite;

    /// <summary>Softness with which the picture was made.</summary>
    [Lasting(Because.CACHE)] static float bloomSoftMade = -1;

    int bloomOrder;

    static float BloomDelay => Math.Max(0, Cfg.oxyBloomDelay);
    static float BloomTime => Life * Math.Clamp(Cfg.oxyBloomT, 0.1f, 1);

    /// <summary>Seconds from when the oxygen gets out to the end of the bloom.</summary>
    public static float BloomEnd => BloomDelay + BloomTime;

    /// <summary>Time at which all is over, as a share of the ceremony's length.</summary>
    static float End => Math.Max(1, BloomEnd / Life);

    /// <summary>
    /// Radius of the bloom "age" seconds after the release; −1 before it begins. The weed on the tree's lawn bursts when the
    /// bloom reaches it.
    /// </summary>
    /// <param name="r">Radius at which the bloom begins, in pixels; less than 12 counts as 12.</param>
    public static float BloomRadius(float age, float r)
    {
        age -= BloomDelay;
        if (age <= 0) return -1;
        float left = 1 - Maths.Clamp01(age / BloomTime), from = Math.Max(12, r);
        return from + (Math.Max(20, Cfg.oxyBloom) - from) * (1 - left * left);
    }

    /// <summary>Paints the bloom's picture before anyone plays, since it has many pixels.</summary>
    public static void Warm() => BloomSprite();

    void DrawBloom()
    {
        float age = passed * Life - BloomDelay, grown = Maths.Clamp01(age / BloomTime);
        // The bloom appears in the first 15 % of its time, and fades in the last 40 %.
        float power = Maths.Clamp01(Cfg.oxyBloomK) * Ease.Smooth(grown / 0.15f) * (1 - Ease.Smooth((grown - 0.6f) / 0.4f));
        if (age <= 0 || power <= 0.01f) return;
        // How far the bloom's middle lies below the crown's, as a share of "rise".
        const float LOWER = 0.07f;
        float radius = BloomRadius(passed * Life, crownR);
        P.Stretch(BloomSprite(), crown - new Vector2(0, LOWER * rise), new(2 * radius, 2 * radius),
            BLOOM.WithAlpha(power), bloomOrder, unlit: true);
    }

    /// <summary>Returns the bloom's picture, one unit across. It is made again when the softness of its edge changes.</summary>
    static Sprite BloomSprite()
    {
        float soft = Math.Clamp(Cfg.oxyBloomSoft, 0.02f, 1);
        if (bloomSprite.Lives() && Math.Abs(bloomSoftMade - soft) < 0.001f) return bloomSprite;
        if (bloomSprite.Lives())
        {
            bloomSprite.Texture.Discard();
            bloomSprite.Discard();
        }
        var disc = Texture.Painted("oxygen_bloom", SIZE, SIZE, (x, y) =>
        {
            float d = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(SIZE / 2f, SIZE / 2f)) / (SIZE / 2f);
            return Color.White.WithAlpha(d >= 1 ? 0 : 1 - Ease.Smooth((d - 1 + soft) / soft));
        }, Filtering.Smooth);
        bloomSoftMade = soft;
        return bloomSprite = Sprite.Whole(disc, new(0.5f, 0.5f), SIZE);
    }
}
