using static Tarnwel.RiftArt;

namespace Tarnwel;

// The tip splits into three thin whiskers that curl and wave.
public sealed partial class RiftArm
{
    /// <summary>Pixels that the whiskers run side by side.</summary>
    const float STEM = 8;

    /// <summary>How strongly the whiskers curl, as a factor.</summary>
    const float CURL = 0.7f;

    /// <summary>Shares of a whisker's length between which it parts from the others.</summary>
    const float SPLIT0 = 0.16f, SPLIT1 = 0.58f;

    /// <summary>Shares of its length between which the arm's shading passes into its own.</summary>
    const float SHADE0 = 0.12f, SHADE1 = 0.45f;

    /// <summary>The side to which each whisker leans, from −1 to about 1.</summary>
    static readonly float[] SPREAD = [-1, 0.15f, 1.1f];

    /// <summary>Radians by which each whisker turns at each step, and its length in pixels.</summary>
    readonly float[] curl = new float[3], reach = new float[3];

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
        var ahead = Unit(P[^1] - P[^14], Vector2.UnitX);
        for (int i = 0; i < SPREAD.Length; i++) Whisker(i, ahead, phase, rTip, grow);
    }

    void Whisker(int i, Vector2 ahead, float phase, float rTip, float grow)
    {
        const float END = 0.45f;
        var across = new Vector2(-ahead.Y, ahead.X);
        float offset = rTip / 2 * Math.Clamp(SPREAD[i], -1, 1), wave = 1 + 0.35f * Maths.Sin(2.1f * i + phase);
        float heading = Maths.Atan2(ahead.Y, ahead.X);
        int steps = Math.Max(1, (int)(grow * (reach[i] + STEM) / STEP));
        var at = P[^1] + across * offset;
        for (int j = 0; j < steps; j++)
        {
            float s = j / (float)steps, free = Smooth01(SPLIT0, SPLIT1, s), own = Smooth01(SHADE0, SHADE1, s);
            heading += free * (0.03f * Maths.Sin(1.3f * phase + 1.7f * i + 0.1f * j) + wave * (1 + 6 * s * s) * CURL * curl[i]);
            var way = Maths.Direction(heading + 0.9f * free * SPREAD[i]);
            at += way * STEP;
            float half = Maths.Lerp(rTip / 2 + 0.2f, END, Maths.Pow(s, 1.3f));
            for (float p = -half; p <= half + 0.01f; p += STEP)
            {
                float z = Math.Clamp((offset + p) / (rTip + 0.2f), -1, 1);
                int tube = ToneOf(across.X * z, across.Y * z, Maths.Sqrt(1 - z * z), FLESH.Length, 0.05f);
                int thread = 3 + (int)(2 * s) + (p / half < -0.2f ? 1 : 0);
                Put(at + new Vector2(-way.Y, way.X) * p, Of(FLESH, Maths.RoundInt(Maths.Lerp(tube, thread, own))));
            }
        }
    }
}
