namespace Tarnwel;

// The second part of the ceremony: the vents burst. Clouds swirl up and out, rings of light run after them, and a gale races
// off to both sides.
public partial class Oxygen
{
    /// <summary>Number of rings of light, of dots in each, and of gusts to a gale.</summary>
    const int RINGS = 5, RING_DOTS = 14, GUSTS = 4;

    record struct Puff(int Vent, float Born, float Angle, float Reach, float Size, float Wave, float Phase, bool Pale);
    record struct Gale(float Y, int Side, float Born, float Rate, float Reach, float Len, int Thick,
        float Wave, float Phase, bool Pale, bool Grain);

    Puff[] puffs = [];
    Gale[] gales = [];

    static float BurstAt => 0.7f * Frozen;

    void MakeGale()
    {
        gales = new Gale[Math.Clamp(Maths.RoundInt(Cfg.oxyGaleN), 0, 400)];
        for (int i = 0; i < gales.Length; i++)
            gales[i] = new(SharedRandom.Range(-0.08f, 1.05f), i % 2 * 2 - 1, i % GUSTS / (float)GUSTS + SharedRandom.Range(-0.07f, 0.07f),
                SharedRandom.Range(1.6f, 2.8f), SharedRandom.Range(0.5f, 1f), SharedRandom.Range(0.5f, 1.5f), SharedRandom.Value < 0.25f ? 2 : 1,
                SharedRandom.Range(0.5f, 2f), SharedRandom.Range(0f, 2 * Maths.PI), SharedRandom.Value < 0.35f, SharedRandom.Value < 0.16f);
    }

    /// <summary>Plans the clouds. Later ones are larger, and most of those that would sink go up instead.</summary>
    void MakePuffs()
    {
        puffs = new Puff[Math.Clamp(Maths.RoundInt(Cfg.oxyPuffs), 4, 200)];
        for (int i = 0; i < puffs.Length; i++)
        {
            float angle = SharedRandom.Range(0f, 2 * Maths.PI), late = i / (puffs.Length - 1f);
            if (Maths.Sin(angle) < -0.35f && SharedRandom.Value < 0.6f) angle = -angle;
            puffs[i] = new(SharedRandom.Range(0, VENTS), 0.55f * late + SharedRandom.Range(0f, 0.2f), angle, SharedRandom.Range(0.45f, 1f),
                (1.2f * late + 0.5f) * SharedRandom.Range(5f, 13f), SharedRandom.Range(0.5f, 2.2f), SharedRandom.Range(0f, 2 * Maths.PI),
                SharedRandom.Value < 0.32f);
        }
    }

    void DrawPuffs()
    {
        if (t < BurstAt) return;
        float span = Math.Max(1 - BurstAt, 0.05f);
        foreach (var p in puffs)
        {
            float d = ((t - BurstAt) / span - p.Born) / Math.Max(1 - p.Born, 0.2f);
            if (d is <= 0 or >= 1) continue;
            float v = 1 - (1 - d) * (1 - d), heading = p.Angle + d * (1 - 0.65f * v) * Cfg.oxySpin;
            float sway = Maths.Sin(p.Phase + 2 * Maths.PI * d * p.Wave), bob = Maths.Cos(1.3f * p.Phase + 1.7f * Maths.PI * d * p.Wave);
            float reach = v * SpreadK * crownR * 3.2f * p.Reach, fade = Maths.Sin(Maths.PI * d);
            var at = Maths.Round(crown + vents[p.Vent] + new Vector2(
                reach * Maths.Cos(heading) + (v + 0.4f) * sway * WaveK,
                0.42f * reach * Maths.Sin(heading) + 0.55f * v * rise * RiseK + 0.5f * bob * WaveK));
            var tint = p.Pale ? SKY_PALE : SKY;
            float r = (2.2f * v + 0.4f) * p.Size * SizeK, side = Math.Max(1, Maths.Round(0.3f * r));
            Glow(at, 2.2f * r, tint, 0.13f * fade);
            Glow(at, r, tint, 0.24f * fade);
            if (d < 0.8f) Box(at, side, side, tint, 0.16f * fade);
        }
    }

    void DrawRings()
    {
        if (t < Frozen) return;
        float span = Math.Max(1 - Frozen, 0.05f);
        for (int i = 0; i < RINGS; i++)
        {
            float a = ((t - Frozen) / span - i / (float)RINGS) * 1.6f;
            if (a is <= 0 or >= 1) continue;
            var middle = crown + vents[i] * 0.6f;
            float r = (4.2f * a + 0.4f) * crownR * SpreadK;
            for (int j = 0; j < RING_DOTS; j++)
            {
                float angle = 2 * Maths.PI * j / RING_DOTS + 0.5f * a * Cfg.oxySpin;
                var off = new Vector2(r * Maths.Cos(angle), 0.32f * r * Maths.Sin(angle) + 0.3f * WaveK * Maths.Sin(6 * t + 3 * angle));
                Glow(Maths.Round(middle + off), 10 * a + 6, SKY, 0.05f * (1 - a) * (1 - a));
            }
        }
    }

    void DrawGale()
    {
        if (gales.Length == 0) return;
        float a = (t - BurstAt) / Math.Max(1 - BurstAt, 0.05f), power = Maths.Clamp01(a / 0.1f) * Maths.Clamp01((1 - a) / 0.28f);
        if (power <= 0.01f) return;
        float far = Math.Max(20, Cfg.oxyGale), low = crown.Y - 0.62f * rise + Cfg.oxyGaleUp, high = crown.Y + 0.7f * crownR + Cfg.oxyGaleUp;
        P.Haze(new(crown.X, (low + high) / 2), Maths.Clamp01(2.4f * a) * far, 0.42f * (high - low),
            SKY.WithAlpha(0.13f * power * (0.82f + 0.18f * Maths.Sin(4.5f * t * Life))), Entity.ORDER_OVERLAY, unlit: true);
        foreach (var g in gales) Streak(g, a, power, far, low, high);
    }

    void Streak(in Gale g, float a, float power, float far, float low, float high)
    {
        float phase = Maths.Repeat(g.Born + a * g.Rate, 1), k = Maths.Sin(Maths.PI * phase), way = Ease.OutQuad(phase);
        float alpha = power * k * (1 - 0.45f * way);
        if (alpha <= 0.02f) return;
        float sway = Maths.Sin(g.Phase + 2 * Maths.PI * phase * g.Wave);
        var at = Maths.Round(new Vector2(crown.X + g.Side * far * g.Reach * way,
            Maths.Lerp(low, high, g.Y) + 0.4f * WaveK * sway + 0.1f * rise * RiseK * way));
        var tint = g.Pale ? SKY_PALE : SKY;
        if (g.Grain)
        {
            float side = Math.Max(1, Maths.Round(2 * k + 2));
            Glow(at, 3 * side, tint, 0.18f * alpha);
            Star(at, side, SKY_PALE, 0.85f * alpha);
            return;
        }
        float length = Math.Max(2, Maths.Round(g.Len * Math.Max(2, Cfg.oxyGaleLen) * (way + 0.3f)));
        Glow(at, 0.8f * length, tint, 0.11f * alpha);
        Box(new(Maths.Round(at.X - length / 2), at.Y), length, g.Thick, tint, 0.6f * alpha);
    }
}
