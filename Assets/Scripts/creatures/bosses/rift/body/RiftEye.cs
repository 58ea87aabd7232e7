using static Tarnwel.RiftArt;

namespace Tarnwel;

/// <summary>
/// The rift boss's eye: a pale ball with a violet iris, a cat's slit and two heavy lids. From back to front it paints the white,
/// the iris and the slit, glints, cracks if there are any, and the lids. All but the light, which falls from the left, is worked
/// out as for the boss at the right end of the map, and mirrored pixel by pixel for the left one.
/// </summary>
public sealed partial class RiftEye
{
    /// <summary>Pixels around the eye's ellipse for the lids.</summary>
    public const int PAD = 8;

    /// <summary>Width and height of the eye's picture in pixels: twice the radii in EYE_R, and the room for the lids.</summary>
    public const int W = 2 * 22 + 2 * PAD, H = 2 * 17 + 2 * PAD;

    /// <summary>How many times flatter the lower half of the eye is than the upper one.</summary>
    public const float FLAT_BELOW = 1.38f;

    /// <summary>Share of the eye's half width that the iris can travel.</summary>
    const float GAZE = 0.42f;

    /// <summary>Pixels by which the iris lies below the eye's middle, and its radius.</summary>
    const float IRIS_DROP = 2, IRIS_R = 12.24f;

    /// <summary>Bright pixels, counted from the middle of the iris to the right and down.</summary>
    static readonly (int X, int Y, Color32 Colour)[] GLINTS =
    [
        (-5, -6, Color32.Of(0xFFFAFF)), (-4, -6, Color32.Of(0xFFFAFF)),
        (-5, -5, Color32.Of(0xECDCFA)), (3, 5, Color32.Of(0xD6BEF0)),
    ];

    /// <summary>Cracks in the eye: lines of points, counted like the glints, but mirrored at the map's left end.</summary>
    static readonly Vector2[][] CRACKS =
    [
        [new(-8, -3), new(-5, -1), new(-3, -4), new(0, -2), new(2, -5)],
        [new(-6, 5), new(-3, 3), new(0, 6), new(2, 4)],
        [new(-3, -7), new(-2, -4), new(0, -3)],
    ];

    public readonly RiftArt.Canvas Canvas = new(W, H, "rift_eye");

    /// <summary>How far the lids are shut, from 0 to 1.</summary>
    public float Close;

    /// <summary>Where the eye looks along the ground: −1 far to the left in the world, 1 far to the right.</summary>
    public float Look;

    /// <summary>Brightness of the charge in the eye, from −1, which is darker than usual, to 1.</summary>
    public float Glow;

    /// <summary>Width of the slit, as a multiple of the usual one.</summary>
    public float Pupil = 1;

    /// <summary>Whether the whole slit blazes, as when the boss spits.</summary>
    public bool Flash;

    /// <summary>Whether the eye is cracked, as it is while the air is breathable.</summary>
    public bool Cracks;

    /// <summary>End of the map at which the boss lives: −1 left, 1 right.</summary>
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

    /// <summary>Offset of a pixel's middle from the canvas's middle; y grows downward.</summary>
    static Vector2 Off(int i) => new Vector2(i % W + 0.5f, i / W + 0.5f) - Center;

    /// <summary>Whether a place lies in the eye's outline: an uneven ellipse that is flatter below.</summary>
    /// <param name="p">Offset from the middle, in radii; y grows downward.</param>
    static bool Inside(Vector2 p)
    {
        float angle = Maths.Atan2(p.Y, p.X);
        float rim = 1 + 0.07f * Maths.Sin(2 * angle + 0.7f) + 0.05f * Maths.Sin(3 * angle + 2.1f);
        return new Vector2(p.X, p.Y > 0 ? p.Y * FLAT_BELOW : p.Y).LengthSquared() <= rim * rim;
    }

    /// <summary>Returns the tone, out of len, of a place on a lit ball.</summary>
    /// <param name="p">Offset from the middle, in radii.</param>
    int Tone(Vector2 p, int len) => SphereTone(p.X * side, p.Y, len);

    /// <summary>The canvas column that shows a column of the eye.</summary>
    int Ox(int x) => side > 0 ? x : W - 1 - x;

    /// <summary>Paints the eye, if anything has changed.</summary>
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

    /// <summary>Paints the cracks as lines of two alternating tones.</summary>
    void DrawCracks(Vector2 iris)
    {
        foreach (var crack in CRACKS)
            for (int k = 1; k < crack.Length; k++)
            {
                var way = crack[k] - crack[k - 1];
                int steps = (int)Math.Max(Math.Abs(way.X), Math.Abs(way.Y));
                for (int step = 0; step <= steps; step++)
                {
                    var at = Maths.Round(iris + crack[k - 1] + way * step / steps);
                    Glint((int)at.X, (int)at.Y, EN[2 - step % 2]);
                }
            }
    }
}
