namespace Tarnwel;

/// <summary>
/// What comes out of an opening cryo pod besides its sleeper: steam, cold water, and dust where he lands. It has no state:
/// every dot follows from the time since the waking began.
/// </summary>
public static class CryoWake
{
    /// <summary>Frames per second of the pod's waking. The art tool paints its sheet for this rate (CryoPod.Fps).</summary>
    public const float FPS = 20;

    /// <summary>
    /// Seconds after the start of the waking at which steam comes, water spills, and all is over. The lid is painted so that it
    /// begins to rise at STEAM_AT (CryoPod.LidAt in the art tool).
    /// </summary>
    const float STEAM_AT = 5.62f, SPILL_AT = 5.9f, END = 10;

    /// <summary>
    /// STEAM_LIFE, PUFF_LIFE: seconds that a dot of steam and one of dust last. STEAM_SPREAD: seconds within which all dots of
    /// steam start.
    /// </summary>
    const float STEAM_LIFE = 0.7f, STEAM_SPREAD = 0.25f, PUFF_LIFE = 0.7f;

    /// <summary>Dots of steam, of water and of dust.</summary>
    const int STEAM_N = 10, SPILL_N = 46, PUFF_N = 8;

    /// <summary>Pixels above the pod's foot: the seam of its lid and the lower rim of its glass.</summary>
    const float POD_SEAM = 23, POD_GLASS_LOW = 3;

    /// <summary>SPILL_FALL: pixels per second at which the water falls. SPILL_W: width of the stream in pixels.</summary>
    const float SPILL_FALL = 26, SPILL_W = 8;

    static readonly Color STEAM = new Color32(226, 236, 244), SPILL = new Color32(214, 230, 244),
        DUST = new Color32(200, 214, 226);

    /// <param name="t">Seconds since the waking began.</param>
    /// <param name="landT">Seconds after the waking began at which the sleeper touched the floor; NaN before.</param>
    public static void Draw(DomeLounge lounge, int pod, float t, float landT)
    {
        if (Painter.I == null || lounge == null || pod < 0 || t > END) return;
        Vector2 foot = new(lounge.PodX(pod), lounge.PodBottom);
        for (int i = 0; i < STEAM_N; i++) Steam(i, foot, t - STEAM_AT, lounge.AstroOrder);
        for (int i = 0; i < SPILL_N; i++) Spill(i, foot, lounge.Floor, t - SPILL_AT, lounge.AstroOrder);
        for (int i = 0; i < PUFF_N; i++) Dust(i, foot.X - 1, lounge.Floor, t - landT, lounge.AstroOrder);
    }

    static void Steam(int i, Vector2 foot, float since, int order)
    {
        float age = since - Between(i, salt: 1, 0, STEAM_SPREAD);
        if (age is < 0 or > STEAM_LIFE) return;
        Dot(foot.X + Side(i) * (5 + age * Between(i, salt: 2, 6, 14)), foot.Y + POD_SEAM + age * Between(i, salt: 3, 4, 9),
            STEAM, 0.7f * (1 - age / STEAM_LIFE), order);
    }

    static void Spill(int i, Vector2 foot, float floor, float since, int order)
    {
        float age = since - Between(i, salt: 11, 0, 1), life = Between(i, salt: 12, 1.4f, 2.2f);
        if (age < 0 || age > life) return;
        float top = foot.Y + POD_GLASS_LOW + Between(i, salt: 14, 0, 4), bottom = floor + Between(i, salt: 15, 0, 2);
        // Pixels that the drop has run along the floor since it came down.
        float run = Between(i, salt: 16, 8, 20) * Math.Max(0, age - (top - bottom) / SPILL_FALL);
        float wobble = 0.8f * Maths.Sin(3 * age + i), swell = Math.Min(0.08f * run, 1.5f);
        float x = foot.X + wobble + Between(i, salt: 13, -SPILL_W / 2, SPILL_W / 2) + Side(i) * run;
        float y = Math.Max(bottom, top - SPILL_FALL * age) + swell;
        float alpha = Math.Min(6 * age, 1) * 0.48f * (1 - age / life);
        for (int dx = -1; dx <= 1; dx++) Dot(x + dx, y, SPILL, dx == 0 ? alpha : 0.45f * alpha, order);
    }

    static void Dust(int i, float x, float floor, float age, int order)
    {
        // NaN, the age before he has landed, lies in no range.
        if (age is not (>= 0 and <= PUFF_LIFE)) return;
        Dot(x + Side(i) * (1 + age * Between(i, salt: 21, 10, 22)), floor + age * Between(i, salt: 22, 0, 3),
            DUST, 0.55f * (1 - age / PUFF_LIFE), order);
    }

    static void Dot(float x, float y, Color color, float alpha, int order)
    {
        if (alpha <= 0.01f) return;
        Painter.I.Rect(Maths.Round(x, y), Vector2.One, color.WithAlpha(Maths.Clamp01(alpha)), order, unlit: true);
    }

    static int Side(int i) => i % 2 == 0 ? 1 : -1;

    /// <summary>Returns a number between the two that looks random, but is fixed for each dot and salt.</summary>
    static float Between(int i, int salt, float from, float to) => Maths.Lerp(from, to, Hash(i, salt));

    static float Hash(int n, int salt)
    {
        uint h = Maths.MixBits(unchecked((uint)n * 374761393 + (uint)salt * 668265263));
        return (h ^ h >> 16) / 4294967296f;
    }
}
