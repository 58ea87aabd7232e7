using static Tarnwel.RiftArt;

namespace Tarnwel;

// The tip of the arm splits into three thin whiskers. They run side by side at first, then part, curl and wave.
public sealed partial class RiftArm
{
    /// <summary>Pixels by which each whisker is longer than its reach.</summary>
    const float STEM = 8;

    /// <summary>How strongly the whiskers curl, as a factor.</summary>
    const float CURL = 0.7f;

    /// <summary>Shares of a whisker's length between which it parts from the others.</summary>
    const float SPLIT0 = 0.16f, SPLIT1 = 0.58f;

    /// <summary>Shares of its length between which the arm's shading passes into its own.</summary>
    const float SHADE0 = 0.12f, SHADE1 = 0.45f;

    /// <summary>Half the width of a whisker's end, in pixels.</summary>
    const float END = 0.45f;

    /// <summary>The side to which each whisker leans, seen toward the arm's tip: −1 is left, 1 is right.</summary>
    static readonly float[] SPREAD = [-1, 0.15f, 1.1f];

    /// <summary>Radians by which each whisker turns at each step, before CURL and the waving.</summary>
    readonly float[] curl = new float[SPREAD.Length];

    /// <summary>Length of each whisker in pixels, without <see cref="STEM"/>.</summary>
    readonly float[] reach = new float[SPREAD.Length];

    void GrowWhiskers(Random rnd)
    {
        for (int i = 0; i < SPREAD.Length; i++)
        {
            int way = SPREAD[i] < 0 ? 1 : SPREAD[i] > 0.5f || rnd.NextSingle() < 0.5f ? -1 : 1;
            curl[i] = way * (0.008f + 0.005f * rnd.NextSingle());
            reach[i] = 32 + 12 * rnd.NextSingle();
        }
    }

    void Whiskers(float phase, float rTip, float grow)
    {
        var ahead = Unit(path[^1] - path[^14], Vector2.UnitX);
        for (int i = 0; i < SPREAD.Length; i++) Whisker(i, ahead, phase, rTip, grow);
    }

    /// <param name="ahead">Direction of the arm's tip.</param>
    /// <param name="rTip">Radius of the arm's tip in pixels.</param>
    /// <param name="grow">How far the whisker is out, from 0 to 1.</param>
    void Whisker(int i, Vector2 ahead, float phase, float rTip, float grow)
    {
        var across = new Vector2(-ahead.Y, ahead.X);
        float offset = rTip / 2 * Math.Clamp(SPREAD[i], -1, 1), wave = 1 + 0.35f * Maths.Sin(2.1f * i + phase);
        float heading = Maths.Atan2(ahead.Y, ahead.X);
        int steps = Math.Max(1, (int)(grow * (reach[i] + STEM) / STEP));
        var at = path[^1] + across * offset;
        for (int j = 0; j < steps; j++)
        {
            float s = j / (float)steps, free = Smooth01(SPLIT0, SPLIT1, s);
            float ripple = 0.03f * Maths.Sin(1.3f * phase + 1.7f * i + 0.1f * j);
            heading += free * (ripple + wave * (1 + 6 * s * s) * CURL * curl[i]);
            var way = Maths.Direction(heading + 0.9f * free * SPREAD[i]);
            at += way * STEP;
            float half = Maths.Lerp(rTip / 2 + 0.2f, END, Maths.Pow(s, 1.3f));
            for (float off = -half; off <= half + 0.01f; off += STEP)
                Put(at + new Vector2(-way.Y, way.X) * off, WhiskerColour(s, off / half, (offset + off) / (rTip + 0.2f), across));
        }
    }

    /// <summary>
    /// Returns the colour of a pixel: at first that of the arm's round tip, then that of a thread, lighter toward its end.
    /// </summary>
    /// <param name="s">Share of the whisker's length.</param>
    /// <param name="side">Place across the whisker, from −1 to 1.</param>
    /// <param name="armSide">Place across the arm's tip, from −1 to 1.</param>
    /// <param name="across">Direction across the arm's tip.</param>
    static Color32 WhiskerColour(float s, float side, float armSide, Vector2 across)
    {
        float z = Math.Clamp(armSide, -1, 1);
        int tube = ToneOf(across.X * z, across.Y * z, Maths.Sqrt(1 - z * z), FLESH.Length, bias: 0.05f);
        int thread = 3 + (int)(2 * s) + (side < -0.2f ? 1 : 0);
        return Of(FLESH, Maths.RoundInt(Maths.Lerp(tube, thread, Smooth01(SHADE0, SHADE1, s))));
    }
}
