namespace Tarnwel;

// What moves with time: the tendrils at the joints, and the maw. What swell, drink and flash are, WeedArt.cs tells.
public static partial class WeedArt
{
    /// <summary>Lengths of the tendrils in pixels, one for each joint from the lowest up.</summary>
    static readonly float[] WORM_LEN = [11, 9.5f, 8, 6.5f, 5];

    /// <summary>Radians per second at which a wave runs along a tendril.</summary>
    const float WRITHE = 1.6f;

    /// <summary>Pixels between two points of a tendril.</summary>
    const float STRIDE = 0.5f;

    /// <summary>Number of short tendrils around the maw.</summary>
    const int FRINGE = 11;

    /// <summary>Paints three tendrils at each joint. They droop and curl when the weed is dry.</summary>
    public static void Worms(IPut cv, Spine spine, float swell, float drink, float time, float flash)
    {
        for (int joint = 1; joint < SEGS; joint++)
            for (int worm = 0; worm < 3; worm++)
            {
                // One on the right, one on the left, and a higher one on either side by turns.
                bool upper = worm == 2;
                int side = worm == 0 || upper && joint % 2 == 1 ? 1 : -1;
                int steps = (int)((1 + 0.35f * swell) * WORM_LEN[joint - 1] * (upper ? 1.15f : 1) / STRIDE);
                float s = (float)joint / SEGS, phase = 1.7f * joint + 2.1f * worm - WRITHE * time;
                float heading = Mirrored(0.35f * swell + 1.45f * drink - 1 + (upper ? 0.45f : 0), side);
                float curl = (1 - drink) * 0.03f * side;
                var at = spine.Point(s) + new Vector2(0.85f * HalfAt(s + 0.03f, swell) * side, upper ? 1 : 0);
                for (int i = 0; i < steps; i++)
                {
                    float q = (float)i / steps;
                    heading += 0.6f * side * Wave(q, phase, steps) - curl;
                    at += Maths.Direction(heading) * STRIDE;
                    cv.Put(at, Flashed(Pal(WORM_P, WORM, drink, q > 0.85f ? 3 : q > 0.35f ? 2 : 1), flash));
                }
            }
    }

    /// <summary>Returns the radians that a tendril turns in one step, at a share q of its length. Its tip swings most.</summary>
    static float Wave(float q, float phase, int steps) => (q + 0.3f) * Maths.Sin(phase + 6 * q) / steps * 6;

    /// <summary>Paints the maw on top of the stalk, with its fringe of tendrils and a thread of slime.</summary>
    /// <param name="open">How wide the maw gapes, 0 to 1.</param>
    public static void Maw(IPut cv, Vector2 top, float swell, float drink, float time, float open, float flash)
    {
        Vector2 half = MawSize(swell), middle = top + new Vector2(0, half.Y);
        for (int i = 0; i < FRINGE; i++)
        {
            int steps = (int)((1 + 0.3f * swell) * (4.5f + 1.5f * Maths.Sin(2.3f * i)) / STRIDE);
            float heading = (i - FRINGE / 2) * 0.52f + Maths.PI / 2;
            var at = middle + half * Maths.Direction(heading) * 0.92f;
            for (int j = 0; j < steps; j++)
            {
                float q = (float)j / steps;
                heading += 0.55f * Wave(q, 1.9f * i - WRITHE * time, steps);
                at += Maths.Direction(heading) * STRIDE;
                cv.Put(at, Flashed(Pal(WORM_P, WORM, drink, q > 0.8f ? 3 : 2), flash));
            }
        }
        for (int y = (int)(middle.Y - half.Y) - 1; y <= (int)(middle.Y + half.Y) + 1; y++)
            for (int x = (int)(middle.X - half.X) - 1; x <= (int)(middle.X + half.X) + 1; x++)
            {
                Vector2 off = new Vector2(x + 0.5f, y + 0.5f) - middle, share = off / half;
                if (share.LengthSquared() <= 1) cv.Put(new(x, y), Flashed(Head(share, open), flash));
                else if ((off / (half + Vector2.One)).LengthSquared() <= 1) cv.Put(new(x, y), OUTLINE);
            }
        for (int n = (int)(5 * open + 2), j = 0; j < n; j++)
            cv.Put(middle + new Vector2(j < 4 ? 2 : 3, -0.25f * half.Y - j), j < n - 1 ? SLIME : SLIME_TIP);
    }

    /// <summary>
    /// Returns the colour at a point of the head, taken as a ball of radius 1: throat, six teeth, and the shell.
    /// </summary>
    static Color32 Head(Vector2 at, float open)
    {
        var inMouth = at - new Vector2(0, 0.15f);
        float r = inMouth.Length(), mouth = 0.25f + 0.35f * open;
        if (r < 0.55f * mouth) return THROAT;
        if (r < mouth) return Maths.Sin(6 * Maths.Atan2(inMouth.Y, inMouth.X)) > 0.2f ? TOOTH : GUM;
        float lit = 0.6f * at.Y - 0.55f * at.X + 0.6f * MathF.Sqrt(Math.Max(1 - at.LengthSquared(), 0));
        return FLESH[lit > 0.8f ? 3 : lit > 0.4f ? 2 : lit > 0 ? 1 : 0];
    }
}
