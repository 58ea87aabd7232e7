using static Tarnwel.RiftArt;

namespace Tarnwel;

/// <summary>
/// The rift boss's eye. It is painted as for the right end of the map, and mirrored pixel by pixel for the left.
/// </summary>
public sealed partial class RiftEye
{
    /// <summary>Pixels around the eye's ellipse for the lids, and the size of its picture.</summary>
    public const int PAD = 8, W = 2 * 22 + 2 * PAD, H = 2 * 17 + 2 * PAD;

    /// <summary>How many times flatter the lower half of the eye is than the upper one.</summary>
    public const float FLAT_BELOW = 1.38f;

    /// <summary>Share of the eye's half width that the iris can travel.</summary>
    const float GAZE = 0.42f;

    /// <summary>Pixels by which the iris lies below the eye's middle, and its radius.</summary>
    const float IRIS_DROP = 2, IRIS_R = 12.24f;

    /// <summary>Bright pixels, counted from the middle of the iris.</summary>
    static readonly (int X, int Y, Color32 Colour)[] GLINTS =
    [
        (-5, -6, Color32.Of(0xFFFAFF)), (-4, -6, Color32.Of(0xFFFAFF)),
        (-5, -5, Color32.Of(0xECDCFA)), (3, 5, Color32.Of(0xD6BEF0)),
    ];

    /// <summary>Cracks in the eye: lines of points, in pixels from the middle of the iris.</summary>
    static readonly Vector2[][] CRACKS =
    [
        [new(-8, -3), new(-5, -1), new(-3, -4), new(0, -2), new(2, -5)],
        [new(-6, 5), new(-3, 3), new(0, 6), new(2, 4)],
        [new(-3, -7), new(-2, -4), new(0, -3)],
    ];

    public readonly RiftArt.Canvas Canvas = new(W, H, "rift_eye");

    /// <summary>How far the lids are shut, from 0 to 1.</summary>
    public float Close;

    /// <summary>Where the eye looks along the ground, and how strongly the charge glows in it, from −1 to 1.</summary>
    public float Look, Glow;

    /// <summary>Width of the slit, as a multiple of the usual one.</summary>
    public float Pupil = 1;
    public bool Flash, Cracks;

    readonly int side;

    /// <summary>The pixels of the eyeball, and those that the lids can cover.</summary>
    readonly bool[] ball = new bool[W * H], lids = new bool[W * H];

    /// <summary>All that the picture showed when it was last painted.</summary>
    (float, float, float, float, bool, bool)? painted;

    public RiftEye(int side)
    {
        this.side = side;
        for (int i = 0; i < ball.Length; i++) (ball[i], lids[i]) = (Inside(Off(i) / EYE_R), Inside(Off(i) / LidRadii));
    }

    public static Vector2 Center => new(W / 2, H / 2);

    /// <summary>Offset of the pupil from the eye's middle, in the world.</summary>
    public Vector2 PupilOffset => new(Look * EYE_R.X * GAZE, -IRIS_DROP);

    static Vector2 LidRadii => EYE_R + new Vector2(2);

    /// <summary>Offset of a pixel's middle from the canvas's middle.</summary>
    static Vector2 Off(int i) => new Vector2(i % W + 0.5f, i / W + 0.5f) - Center;

    static bool Inside(Vector2 p)
    {
        float a = Maths.Atan2(p.Y, p.X), r = 1 + 0.07f * Maths.Sin(2 * a + 0.7f) + 0.05f * Maths.Sin(3 * a + 2.1f);
        return new Vector2(p.X, p.Y > 0 ? p.Y * FLAT_BELOW : p.Y).LengthSquared() <= r * r;
    }

    int Tone(Vector2 p, int len) => SphereTone(p.X * side, p.Y, len);

    /// <summary>The canvas column that shows a column of the eye.</summary>
    int Ox(int x) => side > 0 ? x : W - 1 - x;

    public void Render()
    {
        var now = (Close, Look, Glow, Pupil, Flash, Cracks);
        if (painted == now) return;
        painted = now;
        Canvas.Clear();
        var iris = new Vector2(PupilOffset.X * side, IRIS_DROP);
        for (int i = 0; i < ball.Length; i++)
            if (ball[i]) Canvas.Put(Ox(i % W), i / W, BallAt(Off(i), Off(i) - iris));
        iris += Center;
        foreach (var (x, y, colour) in GLINTS) Glint((int)(iris.X + x * side), (int)(iris.Y + y), colour);
        if (Cracks) DrawCracks(iris);
        for (int i = 0; i < lids.Length; i++)
            if (lids[i] && LidAt(Off(i) / LidRadii) is { } colour) Canvas.Put(Ox(i % W), i / W, colour);
        Canvas.Apply();
    }

    /// <summary>Paints a pixel, but only on what is painted already.</summary>
    void Glint(int x, int y, Color32 colour)
    {
        if (Canvas.Has(Ox(x), y)) Canvas.Put(Ox(x), y, colour);
    }

    void DrawCracks(Vector2 iris)
    {
        foreach (var crack in CRACKS)
            for (int k = 1; k < crack.Length; k++)
            {
                var way = crack[k] - crack[k - 1];
                int steps = (int)Math.Max(Math.Abs(way.X), Math.Abs(way.Y));
                for (int s = 0; s <= steps; s++)
                {
                    var at = Maths.Round(iris + crack[k - 1] + way * s / steps);
                    Glint((int)at.X, (int)at.Y, EN[2 - s % 2]);
                }
            }
    }
}
