using static Tarnwel.RiftArt;

namespace Tarnwel;

/// <summary>
/// The rift boss's tentacle: a purple tube that grows out of the body and narrows to a tip, with bone spikes on its back, pores
/// on its belly, and three thin whiskers at its end. It is painted along a curve in each frame that may show it; whom
/// it hits is decided by the boss. All points but those of the pose are in pixels of the canvas, with y down.
/// </summary>
public sealed partial class RiftArm
{
    /// <summary>Edges of the canvas, in pixels from the boss's X into the rock (D) and above the ground (U).</summary>
    public const int D0 = -64, D1 = 244, U0 = -6, U1 = 300;

    /// <summary>Width and height of the canvas in pixels.</summary>
    public const int W = D1 - D0, H = U1 - U0;

    /// <summary>Pixels between two points of the arm's path.</summary>
    const float STEP = 0.5f;

    /// <summary>Number of points of the path that lie behind the root, within the body.</summary>
    const int LEAD_IN = 50;

    public readonly RiftArt.Canvas Canvas = new(W, H, "rift_arm");

    /// <summary>Returns the tone of the body at an art pixel, for the root to melt into; NO_SKIN beside the body.</summary>
    readonly Func<int, int, int> skin;

    /// <summary>−1 for the boss in the rock on the left, 1 for that on the right.</summary>
    readonly int side;

    /// <summary>The four points of the curve that the arm follows, the root first.</summary>
    readonly Vector2[] ctrl = new Vector2[4];

    /// <summary>Points of the curve that the arm follows, unevenly spaced.</summary>
    readonly List<Vector2> curve = new(128);

    /// <summary>
    /// The arm's path: points that are <see cref="STEP"/> apart, first those behind the root, then those of the curve.
    /// </summary>
    readonly List<Vector2> path = new(1024);

    public RiftArm(int side, Func<int, int, int> skin)
    {
        (this.side, this.skin) = (side, skin);
        GrowWhiskers(new Random(3));
    }

    /// <summary>Offset of the canvas's lower left corner from the boss.</summary>
    public Vector2 Corner => new(side < 0 ? -D1 : D0, U0);

    /// <param name="pose">Four points, the root first. X is pixels into the rock, Y pixels above the ground.</param>
    /// <param name="tipRadius">Radius of the tip in pixels.</param>
    /// <param name="whisk">How far the whiskers are out, from 0 to 1.</param>
    /// <param name="phase">Phase of the whiskers' waving, in radians.</param>
    /// <param name="bristle">How upright the spikes stand, from 0 to 1.</param>
    /// <param name="t">Seconds on the boss's clock.</param>
    public void Render(Vector2[] pose, float tipRadius, float whisk, float phase, float bristle, float t)
    {
        Canvas.Clear();
        for (int k = 0; k < ctrl.Length; k++) ctrl[k] = new(CX(pose[k].X), CY(pose[k].Y));
        Bezier(points: 100);
        Resample(STEP);
        var ahead = Tangent(reach: 15);
        for (int i = 0; i < LEAD_IN; i++) path[i] = ctrl[0] - ahead * ((LEAD_IN - i) * STEP);

        Tentacle(tipRadius, bristle);
        if (whisk > 0) Whiskers(phase, tipRadius, whisk);
        Veil(ahead, t);
        Canvas.Apply();
    }

    // Column on the canvas of a place d pixels into the rock, and row of one "up" pixels above the ground.
    float CX(float d) => side < 0 ? D1 - d : d - D0;
    static float CY(float up) => U1 - 1 - up;

    // Column and row in the art of a pixel on the canvas.
    int ArtX(int x) => (side < 0 ? D1 - x : x + D0) + PAD;
    static int ArtY(int y) => BH - U1 + y;

    /// <summary>Whether the rock leaves a pixel open, so that the maw is seen there.</summary>
    bool Open(int x, int y) => InHole(ArtX(x), ArtY(y), side);
    int SkinAt(int x, int y) => skin(ArtX(x), ArtY(y));
    void Put(Vector2 at, Color32 c) => Canvas.Put(Maths.RoundInt(at.X), Maths.RoundInt(at.Y), c);

    /// <summary>Rises smoothly from 0 at e0 to 1 at e1.</summary>
    static float Smooth01(float e0, float e1, float x) => Ease.Smooth((x - e0) / (e1 - e0));

    void Bezier(int points)
    {
        curve.Clear();
        for (int i = 0; i < points; i++)
        {
            float t = i / (points - 1f), s = 1 - t;
            curve.Add(s * s * s * ctrl[0] + 3 * s * s * t * ctrl[1] + 3 * s * t * t * ctrl[2] + t * t * t * ctrl[3]);
        }
    }

    /// <summary>Turns the curve into points that are step pixels apart, with room for those behind the root.</summary>
    void Resample(float step)
    {
        path.Clear();
        for (int i = 0; i <= LEAD_IN; i++) path.Add(curve[0]);
        float next = step;
        for (int i = 1; i < curve.Count; i++)
        {
            var way = curve[i] - curve[i - 1];
            float length = way.Length();
            for (; next <= length; next += step) path.Add(curve[i - 1] + way * (next / length));
            next -= length;
        }
    }

    /// <summary>Returns the direction in which the arm leaves its root, measured over its first pixels.</summary>
    Vector2 Tangent(float reach)
    {
        int i = LEAD_IN;
        while (i < path.Count - 1 && (path[i] - ctrl[0]).Length() < reach) i++;
        return Unit(path[i] - ctrl[0], Vector2.UnitX);
    }

    /// <summary>Paints a dark haze around the root, wherever the maw is open and no flesh is behind it.</summary>
    /// <param name="u">Direction in which the arm leaves its root.</param>
    void Veil(Vector2 u, float t)
    {
        // Thickness of the haze below which there is none, from which it is seen, and from which it is darkest.
        const float THIN = 0.3f, SEEN = 0.38f, DARK = 0.72f;

        // Pixels around the root that are looked at.
        const int ASIDE = 56, ABOVE = 40, BELOW = 56;
        var root = ctrl[0];
        for (int y = (int)root.Y - ABOVE; y < root.Y + BELOW; y++)
            for (int x = (int)root.X - ASIDE; x < root.X + ASIDE; x++)
            {
                if (!Open(x, y) || SkinAt(x, y) != RiftSack.NO_SKIN) continue;
                float thick = HazeAt(new(x, y), root, u);
                if (thick < THIN) continue;
                float clouds = 0.36f * Noise(0.6f * t + x / 7f, y / 6f - 0.9f * t, seed: 41);
                float wisps = 0.24f * Noise(x / 3f - 1.3f * t, 0.4f * t + y / 3f, seed: 42);
                thick *= 0.4f + clouds + wisps;
                if (thick > SEEN + 0.3f * Grain(x, y, seed: 77)) Canvas.Put(x, y, DEEP[thick > DARK ? 0 : 1]);
            }
    }

    /// <summary>Returns how thick the still haze is at a pixel: a cloud behind the root, and a smaller one under it.</summary>
    static float HazeAt(Vector2 at, Vector2 root, Vector2 u)
    {
        // How fast a cloud thins outwards.
        const float FALL = 1.6f;

        // Pixels in front of the root at which the haze begins to fade, and pixels from there to where it is gone.
        const float ENDS = 16, ENDING = 10;
        Vector2 behind = root - 20 * u + new Vector2(0, 4), under = root + 4 * u + new Vector2(0, 10);
        float thick = Maths.Exp(-FALL * ((at - behind) / new Vector2(24, 22)).LengthSquared());
        thick += 0.4f * Maths.Exp(-FALL * ((at - under) / new Vector2(16, 10)).LengthSquared());
        return thick * Maths.Clamp01(1 - (Vector2.Dot(u, at - root) - ENDS) / ENDING);
    }
}
