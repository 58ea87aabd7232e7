namespace Tarnwel;

/// <summary>
/// The white streak with a blue glow above a falling warlord or <see cref="WarlordLanding.Guest"/>. It is brightest at its foot.
/// </summary>
/// <param name="Core">The width of the white middle, in pixels.</param>
/// <param name="Glow">The strength of each column beside the middle, from the inside out.</param>
public sealed record WarlordStreak(int Core, Color CoreColor, float[] Glow)
{
    /// <summary>Pieces of different brightness that make the streak.</summary>
    const int SEGMENTS = 24;

    /// <summary>Exponent by which the streak fades upwards.</summary>
    const float FALLOFF = 1.3f;

    /// <summary>Strength below which a piece isn't drawn.</summary>
    const float FAINTEST = 0.01f;

    /// <summary>Pixels by which the pieces overlap.</summary>
    const float OVERLAP = 0.01f;
    static readonly Color GLOW = new(162 / 255f, 238 / 255f, 1);

    /// <param name="x">One pixel to the right of the white middle's left edge.</param>
    /// <param name="from">Height of the streak's foot.</param>
    /// <param name="to">Height at which it has faded away.</param>
    public void Draw(float x, float from, float to, int order)
    {
        if (to <= from + 1 || Painter.I is not { } p) return;
        float segment = (to - from) / SEGMENTS, tall = MathF.Ceiling(segment) + OVERLAP, left = x - 1;
        for (int i = 0; i < SEGMENTS; i++)
        {
            float y = from + segment * i, strength = Maths.Pow(1 - (i + 0.5f) / SEGMENTS, FALLOFF);
            if (strength < FAINTEST) continue;
            p.Rect(new(left, y), new(Core, tall), CoreColor.WithAlpha(CoreColor.A * strength), order, unlit: true);
            for (int column = 0; column < Glow.Length; column++)
            {
                var glow = GLOW.WithAlpha(strength * Glow[column]);
                p.Rect(new(left - 1 - column, y), new(1, tall), glow, order, unlit: true);
                p.Rect(new(left + Core + column, y), new(1, tall), glow, order, unlit: true);
            }
        }
    }
}
