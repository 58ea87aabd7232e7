using static Tarnwel.RiftArt;

namespace Tarnwel;

/// <summary>
/// The rift boss's body: breathing flesh that fills the maw. It paints the flesh on one canvas and all that shines on another.
/// The arrays hold a value for each pixel of the box around the maw, row by row from the top.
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

    readonly int side, seed;

    /// <summary>Where flesh may be, and the burrow at its foot, which stays open.</summary>
    readonly bool[] maw, arch;

    /// <summary>How near the rock is, from 0 to 3.</summary>
    readonly byte[] depth;

    /// <summary>Height of wrinkles and lids, and pixels by which the line wobbles below which the belly darkens.</summary>
    readonly float[] skin, sag;

    /// <summary>Distance to the eye's middle, in its radii, and the noise that makes the socket's shadow ragged.</summary>
    readonly float[] eyeq, eyen;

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
        Sink();
        Field(0);
        GrowVeins(new Random(seed + 11));
    }

    /// <summary>The tone of the flesh at an art pixel, as last painted.</summary>
    public int Skin(int sx, int sy) => OnFlesh(sx - X0, sy - Y0, out int i) ? Math.Clamp(tone[i], 0, FLESH.Length - 1) : NO_SKIN;

    /// <summary>Direction of the light in the box's own columns, −1 or 1.</summary>
    public int LightX => side < 1 ? -1 : 1;

    bool InBox(int x, int y, out int i)
    {
        i = x + W * y;
        return (uint)x < W && (uint)y < H;
    }

    bool OnFlesh(int x, int y, out int i) => InBox(x, y, out i) && body[i];

    /// <summary>The canvas column that shows a column of the box.</summary>
    int Column(int x) => side < 1 ? W - 1 - x : x;

    static bool InMaw(int x, int y) => Contour.Holds(MAW, new(x + 0.5f - PAD, BH - 1 - Math.Min(y + 0.5f, BH - 1.01f)));

    static (int X, int Y, int W, int H) MawBox()
    {
        int left = (int)SX(MAW.Min(p => p.X)), right = (int)SX(MAW.Max(p => p.X)), top = (int)SY(MAW.Max(p => p.Y));
        return (left, top, right - left, BH - top);
    }

    void Survey(int i, int x, int y)
    {
        var eye = (new Vector2(x + 0.5f, y + 0.5f) - ToArt(EYE_AT)) / (EYE_R + new Vector2(2));
        float q = eyeq[i] = new Vector2(eye.X, eye.Y > 0 ? eye.Y * RiftEye.FLAT_BELOW : eye.Y).Length();
        float fold = 1 - Math.Abs(Noise(x / 5f + 1.5f * Noise(x / 11f, y / 11f, seed + 3), y / 9f, seed + 1));
        skin[i] = 0.025f * Noise(x / 3f, y / 3f, seed + 2) + 0.1f * fold * fold * fold + Socket(q, eye.Y);
        eyen[i] = Noise(x / 3f, y / 3f, seed + 13);
        sag[i] = 7 * Noise(x / 9f, y / 5f, seed + 9);
        var burrow = new Vector2((x + 0.5f - 171) / 23, (y + 0.5f - (BH - 1)) / 34);
        arch[i] = burrow.LengthSquared() < 1 + 0.3f * Noise(x / 4f, y / 4f, seed + 7);
        maw[i] = InMaw(x, y);
    }

    /// <summary>Returns what the eye's socket adds to the skin's height: a pit, a heavy brow above it and a bag below.</summary>
    static float Socket(float q, float down)
    {
        const float REACH = 2.2f;
        if (q > REACH) return 0;
        float pit = q < 0.95f ? 1 : Ease.Bell((q - 0.95f) / 0.22f);
        float brow = Maths.Clamp01(0.2f - 1.2f * down) * Ease.Bell((q - 1.32f) / 0.16f);
        float bag = Maths.Clamp01(1.4f * down + 0.1f) * Ease.Bell((q - 1.42f) / 0.2f);
        return 0.13f * bag + 0.24f * brow - 0.3f * pit;
    }

    /// <summary>Works out how near the rock is: the flesh darkens toward it in three steps.</summary>
    void Sink()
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

    /// <summary>Takes a pixel off the rim of a mask. The flags tell what lies beyond the box, and below it.</summary>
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
