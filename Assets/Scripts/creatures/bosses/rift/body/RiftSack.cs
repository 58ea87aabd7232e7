using static Tarnwel.RiftArt;

namespace Tarnwel;

/// <summary>
/// The rift boss's body: a purple sack of lumps that fills the hole in the rock, the maw, and breathes. Around the eye lies a
/// dark socket, veins run over the flesh, and wounds open in it as the boss loses hit points. It is painted on two canvases:
/// Flesh, which the world lights, and Glow, for all that shines by itself. The arrays hold a value for each pixel of the box
/// around the maw, row by row from the top.
/// </summary>
public sealed partial class RiftSack
{
    /// <summary>What <see cref="Skin"/> returns where there is no flesh.</summary>
    public const int NO_SKIN = -99;

    /// <summary>The box around the maw, in art pixels: left and upper edge, width and height.</summary>
    public readonly int X0, Y0, W, H;
    public readonly RiftArt.Canvas Flesh, Glow;

    /// <summary>Share of its hit points that the boss has lost.</summary>
    public float Damage;

    /// <summary>side: −1 for the boss at the left end of the map, 1 for the right one. seed: of all the body's noise.</summary>
    readonly int side, seed;

    /// <summary>maw: where flesh may be. arch: the burrow at the foot of it, which stays open.</summary>
    readonly bool[] maw, arch;

    /// <summary>Number of tones by which the shadow of the rock darkens the flesh, 0 to 3.</summary>
    readonly byte[] depth;

    /// <summary>Height that wrinkles and the eye's socket add to the flesh.</summary>
    readonly float[] skin;

    /// <summary>Pixels by which the upper edge of the belly's shadow wobbles up and down.</summary>
    readonly float[] sag;

    /// <summary>
    /// Distance to the eye's middle, in radii; a radius is two pixels longer than the eye's own. The eye's lower half is flatter,
    /// so the radius is shorter there.
    /// </summary>
    readonly float[] eyeq;

    /// <summary>Noise from −1 to 1 that makes the shadow of the eye's socket ragged.</summary>
    readonly float[] eyen;

    public RiftSack(int side, int seed)
    {
        (this.side, this.seed) = (side, seed);
        (X0, Y0, W, H) = MawBox();
        int n = W * H;
        (maw, arch, depth) = (new bool[n], new bool[n], new byte[n]);
        (skin, sag, eyeq, eyen) = (new float[n], new float[n], new float[n], new float[n]);
        (h, hs, sxA, syA, across) = (new float[n], new float[n], new float[W], new float[H], new float[W]);
        (body, er1, er2, tone) = (new bool[n], new bool[n], new bool[n], new int[n]);
        (core, glow, shade, lit) = (new byte[n], new byte[n], new bool[n], new bool[n]);
        (scar, scarOn) = (new Color32[n], new bool[n]);
        (Flesh, Glow) = (new(W, H, "rift_sack"), new(W, H, "rift_sack_glow"));
        for (int i = 0; i < n; i++) Survey(i, X0 + i % W, Y0 + i / W);
        ShadeTowardRock();
        // The veins grow over the flesh as it lies when a breath begins.
        Field(br: 0);
        GrowVeins(new Random(seed + 11));
    }

    /// <summary>The tone of the flesh at an art pixel, as last painted; <see cref="NO_SKIN"/> where there is none.</summary>
    public int Skin(int sx, int sy) => OnFlesh(sx - X0, sy - Y0, out int i) ? Math.Clamp(tone[i], 0, FLESH.Length - 1) : NO_SKIN;

    /// <summary>
    /// 1 if the light comes from the left of the box, −1 if from its right. For a left boss the box is mirrored.
    /// </summary>
    public int LightX => side < 0 ? -1 : 1;

    bool InBox(int x, int y, out int i)
    {
        i = x + W * y;
        return (uint)x < W && (uint)y < H;
    }

    bool OnFlesh(int x, int y, out int i) => InBox(x, y, out i) && body[i];

    /// <summary>The canvas column that shows a column of the box.</summary>
    int Column(int x) => side < 0 ? W - 1 - x : x;

    static bool InMaw(int x, int y) => Contour.Holds(MAW, new(x + 0.5f - PAD, BH - 1 - Math.Min(y + 0.5f, BH - 1.01f)));

    static (int X, int Y, int W, int H) MawBox()
    {
        int left = (int)SX(MAW.Min(p => p.X)), right = (int)SX(MAW.Max(p => p.X)), top = (int)SY(MAW.Max(p => p.Y));
        return (left, top, right - left, BH - top);
    }

    /// <summary>Fills the arrays that never change, for the pixel i of the box, which is the art pixel (x, y).</summary>
    void Survey(int i, int x, int y)
    {
        var fromEye = (new Vector2(x + 0.5f, y + 0.5f) - ToArt(EYE_AT)) / (EYE_R + new Vector2(2));
        eyeq[i] = new Vector2(fromEye.X, fromEye.Y > 0 ? fromEye.Y * RiftEye.FLAT_BELOW : fromEye.Y).Length();
        eyen[i] = Noise(x / 3f, y / 3f, seed + 13);
        skin[i] = Wrinkles(x, y) + Socket(eyeq[i], fromEye.Y);
        sag[i] = 7 * Noise(x / 9f, y / 5f, seed + 9);
        maw[i] = InMaw(x, y);
        arch[i] = InBurrow(x, y);
    }

    /// <summary>Returns the height of fine grain and of sharp folds that run up and down.</summary>
    float Wrinkles(int x, int y)
    {
        const float GRAIN = 0.025f, FOLDS = 0.1f;
        float bend = 1.5f * Noise(x / 11f, y / 11f, seed + 3);
        float fold = 1 - Math.Abs(Noise(x / 5f + bend, y / 9f, seed + 1));
        return GRAIN * Noise(x / 3f, y / 3f, seed + 2) + FOLDS * fold * fold * fold;
    }

    /// <summary>Returns what the eye's socket adds to the skin's height: a pit, a heavy brow above it and a bag below.</summary>
    /// <param name="q">Distance from the eye's middle, in its radii.</param>
    /// <param name="down">Distance below the eye's middle, in radii; negative above it.</param>
    static float Socket(float q, float down)
    {
        // Where the pit ends, the crests of brow and bag lie, and all is flat again.
        const float PIT = 0.95f, BROW = 1.32f, BAG = 1.42f, FLAT = 2.2f;
        if (q > FLAT) return 0;
        float pit = q < PIT ? 1 : Ease.Bell((q - PIT) / 0.22f);
        float brow = Maths.Clamp01(0.2f - 1.2f * down) * Ease.Bell((q - BROW) / 0.16f);
        float bag = Maths.Clamp01(1.4f * down + 0.1f) * Ease.Bell((q - BAG) / 0.2f);
        return 0.13f * bag + 0.24f * brow - 0.3f * pit;
    }

    /// <summary>Whether an art pixel lies in the burrow: half an ellipse on the ground, with a ragged edge.</summary>
    bool InBurrow(int x, int y)
    {
        const float MIDDLE = 171, HALF_WIDTH = 23, HEIGHT = 34, RAGGED = 0.3f;
        var at = new Vector2((x + 0.5f - MIDDLE) / HALF_WIDTH, (y + 0.5f - (BH - 1)) / HEIGHT);
        return at.LengthSquared() < 1 + RAGGED * Noise(x / 4f, y / 4f, seed + 7);
    }

    /// <summary>Darkens the flesh toward the rock by one tone each within 15, 9 and 4 pixels of it.</summary>
    void ShadeTowardRock()
    {
        bool[] from = [.. maw], to = new bool[maw.Length];
        for (int pixels = 1; pixels <= 15; pixels++)
        {
            Erode(from, to, outside: false, below: true);
            (from, to) = (to, from);
            if (pixels is not (4 or 9 or 15)) continue;
            for (int i = 0; i < from.Length; i++)
                if (!from[i]) depth[i]++;
        }
    }

    /// <summary>Copies a mask without the outermost pixels of what it covers.</summary>
    /// <param name="outside">Whether the mask counts as going on beside and above the box.</param>
    /// <param name="below">Whether the mask counts as going on below the box.</param>
    void Erode(bool[] from, bool[] to, bool outside, bool below)
    {
        for (int y = 0, i = 0; y < H; y++)
            for (int x = 0; x < W; x++, i++)
            {
                bool stays = from[i] && (x > 0 ? from[i - 1] : outside) && (x < W - 1 ? from[i + 1] : outside);
                to[i] = stays && (y > 0 ? from[i - W] : outside) && (y < H - 1 ? from[i + W] : below);
            }
    }
}
