namespace Tarnwel;

/// <summary>
/// Paints the weed, which has no sheet. X runs from its root toward its facing, y up from the ground. Its look depends on three
/// values: swell (0 thin, to a little over 1), drink (0 dry, 1 watered) and flash, the white that is laid over it (0 to 1).
/// </summary>
public static partial class WeedArt
{
    /// <summary>Number of segments of the stalk.</summary>
    public const int SEGS = 6;

    /// <summary>Height of the stalk in pixels.</summary>
    const float HEIGHT = 54;

    /// <summary>Half the stalk's width at a joint, and what a full bulge between two joints adds to that, in pixels.</summary>
    const float THIN = 1.6f, SWELL = 6.2f;

    /// <summary>Share of the bulge that an empty weed has.</summary>
    const float BASE_SWELL = 0.12f;

    // From dark to light. G: stalk and leaves. S: the stalk's joints, studs and tears. WORM: tendrils. Of these, LUSH (or no
    // ending) is for a watered weed, PALE or P for a dry one. FLESH: the maw. JUICE: the green and magenta juice of a weed that
    // bursts.
    public static readonly Color32[]
        G_LUSH  = [new(26, 70, 44),   new(44, 110, 60),   new(78, 154, 78),   new(128, 194, 104)],
        G_PALE  = [new(68, 76, 54),   new(102, 110, 74),  new(138, 142, 94),  new(168, 168, 118)],
        S_LUSH  = [new(96, 26, 88),   new(164, 50, 146),  new(214, 96, 192),  new(240, 160, 226)],
        S_PALE  = [new(104, 76, 98),  new(140, 108, 132), new(172, 140, 162), new(198, 172, 188)],
        WORM    = [new(70, 20, 70),   new(132, 40, 126),  new(196, 80, 180),  new(236, 150, 222)],
        WORM_P  = [new(92, 70, 88),   new(128, 100, 122), new(160, 132, 152), new(190, 166, 182)],
        FLESH   = [new(84, 22, 60),   new(140, 44, 96),   new(196, 84, 136),  new(232, 140, 176)],
        JUICE_G = [new(70, 150, 60),  new(110, 200, 80),  new(170, 236, 120), new(220, 255, 180)],
        JUICE_M = [new(150, 30, 120), new(210, 70, 170),  new(245, 140, 215)];

    static readonly Color32
        FLASH = new(255, 238, 248), THROAT = new(34, 6, 20), TOOTH = new(238, 226, 200), GUM = new(60, 10, 30),
        SLIME = new(210, 236, 170), SLIME_TIP = new(240, 250, 210), OUTLINE = new(34, 26, 36);

    public static Color32 Mix(Color32 a, Color32 b, float share) =>
        new(Mix(a.R, b.R, share), Mix(a.G, b.G, share), Mix(a.B, b.B, share));
    static byte Mix(byte a, byte b, float share) => (byte)Maths.RoundInt(a + (b - a) * share);

    static Color32 Pal(Color32[] pale, Color32[] lush, float drink, int tone) => Mix(pale[tone], lush[tone], drink);
    static Color32 Flashed(Color32 c, float flash) => flash > 0 ? Mix(c, FLASH, flash) : c;

    /// <summary>Returns the index of the tone for an amount of light: 0, the darkest, for less than none, up to 3.</summary>
    static int ToneOf(float lit) => lit > 0.8f ? 3 : lit > 0.4f ? 2 : lit > -0.05f ? 1 : 0;

    /// <summary>Returns how far the stalk hangs: 0 upright, 1 dry and thin.</summary>
    public static float DroopOf(float drink, float swell) => (1 - drink) * (1 - 0.55f * swell);

    /// <summary>Returns the maw's half width and half height.</summary>
    public static Vector2 MawSize(float swell) => new Vector2(6, 6.6f) * (1 + 0.22f * swell);

    /// <summary>Turns an angle that is given for the right side into one for this side.</summary>
    public static float Mirrored(float angle, int side) => side > 0 ? angle : Maths.PI - angle;

    /// <summary>Returns how far a share of the stalk's length lies within its segment, 0 to 1.</summary>
    static float Phase(float s) => SEGS * s - MathF.Floor(SEGS * s);

    /// <summary>Returns how much the stalk bulges: 0 at the joints, 1 midway between them.</summary>
    static float Bulge(float phase) => Maths.Pow(Math.Abs(Maths.Sin(Maths.PI * phase)), 0.55f);

    /// <summary>Returns the stalk's half width at a share of its length, in pixels.</summary>
    static float HalfAt(float s, float swell) =>
        (1 - 0.3f * s) * (BASE_SWELL + (1 - BASE_SWELL) * swell) * SWELL * Bulge(Phase(s)) + THIN;

    static float Hash(int a, int b, int c)
    {
        uint h = (uint)(a * 73856093 ^ b * 19349663 ^ c * 83492791);
        h ^= h >> 13;
        return (h * 40801 & 0xFFFF) / 65535f;
    }
}
