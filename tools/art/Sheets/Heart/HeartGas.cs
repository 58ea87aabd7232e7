using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The blue gas that fills a dome: clear air like that of a healed sky, and billows that lean against the glass and slowly stir.
/// The middle, where the tree stands, stays calm.
/// </summary>
static class HeartGas
{
    /// <summary>One of the balls that make up a billow: its middle, counted from the dome's foot, and its radius.</summary>
    readonly record struct Ball(float X, float Y, float R, Ramp Ramp);

    /// <summary>Pixels by which a ball moves while it stirs.</summary>
    const float Stir = 1.6f;

    /// <summary>Height in pixels of the dome for which the billows are listed.</summary>
    const float ListedFor = 183;

    /// <summary>The balls of all billows, from the farthest to the nearest.</summary>
    static readonly Ball[] billows =
    [
        // A little cloud on the right, high above the tree.
        Far(44, 150, 7), Far(56, 147, 9), Far(34, 146, 5),
        // The far billow on the right, and the one on the left.
        Far(84, 112, 12), Far(72, 98, 15), Far(86, 84, 20), Far(62, 76, 17), Far(74, 56, 24), Far(46, 46, 17), Far(58, 30, 26),
        Far(28, 18, 18),
        Far(-54, 66, 14), Far(-66, 54, 18), Far(-40, 42, 15), Far(-50, 26, 22), Far(-22, 14, 16),
        // The near ones.
        Near(-84, 104, 11), Near(-76, 88, 15), Near(-88, 72, 20), Near(-68, 60, 15), Near(-80, 42, 24), Near(-56, 28, 17),
        Near(-72, 10, 26), Near(-40, 6, 15),
        Near(86, 48, 14), Near(76, 34, 18), Near(58, 20, 15), Near(80, 8, 24), Near(44, 4, 14),
    ];

    static Ball Far(float x, float y, float r) => new(x, y, r, HeartRamps.GasFar);
    static Ball Near(float x, float y, float r) => new(x, y, r, HeartRamps.Gas);

    /// <param name="high">Height of the dome in pixels.</param>
    /// <param name="phase">0 to 1; at 1 the billows are back where they were at 0.</param>
    public static void Paint(Canvas c, int high, float phase)
    {
        float k = high / ListedFor, size = Math.Clamp(k, .6f, 1.1f);
        var balls = billows.Select((ball, i) => ball with
        {
            X = ball.X + Stir * MathF.Cos(Turn(i)), Y = k * ball.Y + Stir * MathF.Sin(Turn(i)), R = size * ball.R,
        }).ToArray();
        for (int y = 0; y < high; y++)
            for (int x = -HeartDome.Half; x < HeartDome.Half; x++)
            {
                if (HeartDome.FromMiddle(x + .5f, y + .5f, high) >= 1) continue;
                int band = (int)MathF.Round(4 * Dither.Step(x, y, y / (float)high, steps: 4));
                c.Dot(x, y, HeartRamps.GasAir, Math.Min(Tone.High, Tone.High + 1 - band));
                PaintBillow(c, balls, x, y);
            }

        float Turn(int ball) => MathF.Tau * (phase + Noise.Roll(ball, seed: 301));
    }

    /// <summary>
    /// Paints a pixel of the nearest ball that covers it. Every ball has a lit and a dark side, but only the outline of a whole
    /// billow has a bright rim, or it would look like a heap of bubbles.
    /// </summary>
    static void PaintBillow(Canvas c, Ball[] balls, int x, int y)
    {
        int i = Array.FindLastIndex(balls, ball => Covers(ball, x, y));
        if (i < 0) return;
        var ramp = balls[i].Ramp;
        var off = V(x + .5f - balls[i].X, y + .5f - balls[i].Y) / Radius(balls[i], x, y);
        bool rim = !Array.Exists(balls, ball => ball.Ramp == ramp && Covers(ball, x - 1, y + 2));
        c.Dot(x, y, ramp, rim ? Tone.High : (off + V(-.2f, .36f)).Length() >= 1 ? Tone.Lit
            : (off + V(.3f, -.5f)).Length() >= 1 ? Tone.Shadow : Tone.Base);
    }

    static bool Covers(Ball ball, int x, int y) => V(x + .5f - ball.X, y + .5f - ball.Y).Length() < Radius(ball, x, y);

    /// <summary>Returns the radius of a ball towards a pixel: its outline is a little uneven.</summary>
    static float Radius(Ball ball, int x, int y) => ball.R * (.94f + .14f * Noise.At(x * .17f + 50, y * .17f + 50, seed: 302));
}
