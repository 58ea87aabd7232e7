namespace Tarnwel;

// The second part of the ceremony: the vents burst. Clouds swirl up and out, rings of light run after them, and a gale races
// off to both sides.
public partial class Oxygen
{
    /// <summary>Number of gusts to a gale.</summary>
    const int GUSTS = 4;

    /// <summary>A streak of the gale, which flies outwards again and again.</summary>
    /// <param name="Y">Height, from the gale's lower edge, 0, to its upper one, 1.</param>
    /// <param name="Born">Phase of its flights, and <paramref name="Rate"/> their number during the burst.</param>
    /// <param name="Reach">How far it flies, as a share of the gale's own reach.</param>
    /// <param name="Len">Length; 1 is the usual.</param>
    /// <param name="Thick">Height of the streak in pixels.</param>
    /// <param name="Grain">Whether it is a glittering grain, not a streak.</param>
    record struct Gale(float Y, int Side, float Born, float Rate, float Reach, float Len, int Thick,
        float Wave, float Phase, bool Pale, bool Grain);

    /// <summary>The streaks and grains that make up the gale.</summary>
    Gale[] gales = [];

    /// <summary>
    /// Share of the ceremony at which clouds and gale begin. The rings of light wait until the vents are quite blue.
    /// </summary>
    static float BurstAt => 0.7f * BlueAt;

    void MakeGale()
    {
        gales = new Gale[Math.Clamp(Maths.RoundInt(Cfg.oxyGaleN), 0, 400)];
        for (int i = 0; i < gales.Length; i++)
            gales[i] = new(
                Y: Vary(-0.08f, 1.05f), Side: i % 2 * 2 - 1, Born: i % GUSTS / (float)GUSTS + Vary(-0.07f, 0.07f),
                Rate: Vary(1.6f, 2.8f), Reach: Vary(0.5f, 1), Len: Vary(0.5f, 1.5f), Thick: SharedRandom.Chance(0.25f) ? 2 : 1,
                Wave: Vary(0.5f, 2), Phase: Vary(0, 2 * Maths.PI), Pale: SharedRandom.Chance(0.35f),
                Grain: SharedRandom.Chance(0.16f));
    }

    void DrawGale()
    {
        if (gales.Length == 0) return;
        float age = (passed - BurstAt) / Math.Max(1 - BurstAt, 0.05f);
        float power = Maths.Clamp01(age / 0.1f) * Maths.Clamp01((1 - age) / 0.28f);
        if (power <= 0.01f) return;
        float far = Math.Max(20, Cfg.oxyGale);
        float low = crown.Y - 0.62f * rise + Cfg.oxyGaleUp, high = crown.Y + 0.7f * crownR + Cfg.oxyGaleUp;
        var haze = SKY.WithAlpha(0.13f * power * (0.82f + 0.18f * Maths.Sin(4.5f * passed * Life)));
        P.Haze(new(crown.X, (low + high) / 2), Maths.Clamp01(2.4f * age) * far, 0.42f * (high - low), haze,
            BehindTree, unlit: true);
        foreach (var g in gales) Streak(g, age, power, far, low, high);
    }

    /// <param name="age">Share of the burst that has passed.</param>
    /// <param name="far">Pixels that the gale reaches to either side; "low" and "high" are the heights of its edges.</param>
    void Streak(in Gale g, float age, float power, float far, float low, float high)
    {
        float phase = Maths.Repeat(g.Born + age * g.Rate, 1), k = Maths.Sin(Maths.PI * phase), way = Ease.OutQuad(phase);
        float alpha = power * k * (1 - 0.45f * way);
        if (alpha <= 0.02f) return;
        float sway = Maths.Sin(g.Phase + 2 * Maths.PI * phase * g.Wave);
        var at = Maths.Round(new Vector2(crown.X + g.Side * far * g.Reach * way,
            Maths.Lerp(low, high, g.Y) + 0.4f * WaveK * sway + 0.1f * rise * RiseK * way));
        var tint = g.Pale ? SKY_PALE : SKY;
        if (g.Grain)
        {
            float side = Math.Max(1, Maths.Round(2 * k + 2));
            Glow(at, 3 * side, tint, 0.18f * alpha, BehindTree);
            Star(at, side, SKY_PALE, 0.85f * alpha, BehindTree);
            return;
        }
        float length = Math.Max(2, Maths.Round(g.Len * Math.Max(2, Cfg.oxyGaleLen) * (way + 0.3f)));
        Glow(at, 0.8f * length, tint, 0.11f * alpha, BehindTree);
        Box(new(Maths.Round(at.X - length / 2), at.Y), length, g.Thick, tint, 0.6f * alpha, BehindTree);
    }
}
