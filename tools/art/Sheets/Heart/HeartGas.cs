using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The blue gas that fills a dome: banks of cloud, one in front of the other, that slowly stir.</summary>
static class HeartGas
{
    /// <summary>Pixels from one bank to the next, and from one of a bank's humps to the next.</summary>
    const int BankGap = 27, HumpGap = 17;

    /// <summary>Humps to each side of the middle.</summary>
    const int Humps = 6;

    /// <summary>Pixels by which a hump moves while it stirs.</summary>
    const float Stir = 3;

    /// <summary>How far the bright rim of a cloud, and its lit part, reach down from its edge towards the light.</summary>
    static readonly Vector2 rim = V(-1, 2), lit = V(-3, 6);

    /// <param name="high">Height of the dome in pixels.</param>
    /// <param name="phase">0 to 1; at 1 the clouds are back where they were at 0.</param>
    public static void Paint(Canvas c, int high, float phase)
    {
        var banks = Enumerable.Range(0, high / BankGap + 1).Select(bank => Tops(bank, phase)).ToArray();
        for (int y = 0; y < high; y++)
            for (int x = -HeartDome.Half; x < HeartDome.Half; x++)
                if (HeartDome.FromMiddle(x + .5f, y + .5f, high) < .97f) c.Dot(x, y, HeartRamps.Gas, ToneAt(banks, x, y));
    }

    /// <summary>The lowest bank that reaches up to a pixel hides the others.</summary>
    static int ToneAt(float[][] banks, int x, int y)
    {
        foreach (var (bank, tops) in banks.Index())
        {
            if (!Holds(V(x, y))) continue;
            return !Holds(V(x, y) + rim) ? Tone.High : !Holds(V(x, y) + lit) ? Tone.Lit : bank % 2 == 0 ? Tone.Base : Tone.Shadow;

            bool Holds(Vector2 at) => at.Y < tops[Math.Clamp((int)at.X + HeartDome.Half, 0, tops.Length - 1)];
        }
        return Tone.Shadow;
    }

    /// <summary>Returns the height of a bank over each pixel, from the dome's left edge to its right one.</summary>
    static float[] Tops(int bank, float phase)
    {
        var tops = new float[2 * HeartDome.Half];
        for (int i = -Humps; i <= Humps; i++)
        {
            float turn = MathF.Tau * (phase + Noise.Roll(i, bank, seed: 301)), r = 12 + 9 * Noise.Roll(i, bank, seed: 302);
            float x = i * HumpGap + 8 * bank % HumpGap + Stir * MathF.Cos(turn);
            float y = bank * BankGap + 4 + 10 * Noise.Roll(i, bank, seed: 303) + Stir * MathF.Sin(turn);
            for (int k = 0; k < tops.Length; k++)
            {
                float off = (k - HeartDome.Half + .5f - x) / r;
                if (MathF.Abs(off) < 1) tops[k] = Math.Max(tops[k], y + r * (MathF.Sqrt(1 - off * off) - .5f));
            }
        }
        return tops;
    }
}
