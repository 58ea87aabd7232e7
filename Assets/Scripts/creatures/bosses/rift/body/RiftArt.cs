namespace Tarnwel;

/// <summary>
/// Sizes and colours that the painted parts of the rift boss share. Anchors are (d, up): pixels from the boss's X into the
/// rock, and above the ground. Art pixels are those of its rock's sheet: columns count into the rock, rows from the top.
/// </summary>
public static partial class RiftArt
{
    /// <summary>
    /// Shares by which a lump of the sack (the boss's body) swells with a breath, and by which its skin stretches.
    /// </summary>
    public const float BREATH = 0.045f, STRETCH = 0.027f;

    /// <summary>
    /// Palettes, the darkest tone first. DEEP is for dark mist, BOLT for the charge of the boss's spit, and EN for the energy
    /// that shines through cracks.
    /// </summary>
    public static readonly Color32[]
        FLESH  = Tones(0x1E0A26, 0x30103C, 0x441A56, 0x5C2674, 0x783892, 0x9854B0, 0xBA7ACC),
        DEEP   = Tones(0x0A0410, 0x14081E, 0x240C36, 0x3C165A),
        SCLERA = Tones(0x5C4A6E, 0x806C92, 0xA492B4, 0xC6B8D2, 0xE4DCEC),
        IRIS   = Tones(0x3A1062, 0x5A1E96, 0x7E34CC, 0xAA60F0, 0xB260FF, 0xE2BCFF),
        VEIN   = Tones(0x140C2A, 0x201442, 0x2E1E5E, 0x402C7E, 0x563E9E, 0x725ABE, 0x967ED8),
        BONE   = Tones(0x60564E, 0x8C8274, 0xB8AE9C, 0xDED6C4),
        BOLT   = Tones(0x762CC8, 0xB260FF, 0xE2BCFF, 0xFFF6FF),
        EN     = Tones(0x3C96C8, 0x78E1FF, 0xC8F8FF);

    /// <summary>The eye's dark slit, and the line between its closed lids.</summary>
    public static readonly Color32 PUPIL = Color32.Of(0x100416), SEAM = Color32.Of(0x9646C8);

    /// <summary>Direction toward the light, with y down and z toward the viewer.</summary>
    public static readonly Vector3 LIGHT = new(-0.5770073f, -0.6764913f, 0.4576265f);

    /// <summary>A bit for each art pixel, set where the rock leaves it open; the left side's first.</summary>
    [Lasting(Because.ASSET)] static readonly byte[][] holes = new byte[2][];

    // Column and row of the art pixel at an anchor; ToArt gives both.
    public static float SX(float d) => d + PAD;
    public static float SY(float up) => BH - 1 - up;
    public static Vector2 ToArt(Vector2 anchor) => new(SX(anchor.X), SY(anchor.Y));

    public static Color32[] Tones(params int[] colours) => Array.ConvertAll(colours, Color32.Of);

    /// <summary>Returns a tone of a palette; one beyond an end is that end.</summary>
    public static Color32 Of(Color32[] palette, int tone) => palette[Math.Clamp(tone, 0, palette.Length - 1)];

    /// <summary>
    /// Index of the tone, out of len, that a surface with this normal shows. A bias above 0 makes it lighter. Added light of 0.3
    /// also brightens what faces a little away from the light.
    /// </summary>
    public static int ToneOf(float nx, float ny, float nz, int len, float bias) =>
        Math.Clamp(Maths.RoundInt((LIGHT.X * nx + LIGHT.Y * ny + LIGHT.Z * nz + 0.3f + bias) / 1.3f * (len - 1)), 0, len - 1);

    /// <summary>Like ToneOf, but for a place on a ball: u to the right and v down, in radii from its middle.</summary>
    public static int SphereTone(float u, float v, int len) =>
        ToneOf(u, v, Maths.Sqrt(Math.Max(0, 1 - u * u - v * v)), len, bias: 0);

    /// <summary>Factor by which the sack's skin is stretched at a phase of its breath (br, in radians); about 1.</summary>
    public static float Stretch(float br) => 1 + STRETCH * Maths.Sin(br - 0.6f);

    /// <summary>Whether the rock leaves an art pixel open. side: −1 for the boss's rock on the left, 1 for that on the right.</summary>
    public static bool InHole(int x, int y, int side)
    {
        if (x is < 0 or >= BW || y is < 0 or >= BH) return false;
        var mask = holes[side < 0 ? 0 : 1] ??= LoadHole(side < 0 ? "rift_boss_hole_l" : "rift_boss_hole");
        int bit = x + BW * y;
        return bit / 8 < mask.Length && (mask[bit / 8] & 0x80 >> bit % 8) != 0;
    }

    static byte[] LoadHole(string name)
    {
        if (Assets.Load<byte[]>("Sprites/" + name) is { } mask) return mask;
        Log.Error($"Босс-Глаз: нет маски проёма Sprites/{name}{REPAINT}");
        return [];
    }

    /// <summary>The command that paints missing pictures; complaints about them end with it.</summary>
    internal const string REPAINT = " (dotnet run --project tools/art)";
}
