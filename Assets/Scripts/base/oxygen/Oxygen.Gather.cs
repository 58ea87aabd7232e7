namespace Tarnwel;

// The first part of the ceremony: pollen is drawn out of the crown into the vents, which freeze from green to blue.
public partial class Oxygen
{
    /// <summary>The golden angle in radians, which spreads points evenly around a circle.</summary>
    const float GOLDEN = 2.39996f;

    record struct Mote(Vector2 From, int Vent, float Born, float Curl, float Spin, float Size);

    Mote[] motes = [];

    void MakeMotes()
    {
        motes = new Mote[Math.Clamp(Maths.RoundInt(Cfg.oxyMotes), 8, 400)];
        for (int i = 0; i < motes.Length; i++)
        {
            float angle = SharedRandom.Range(0f, 2 * Maths.PI), off = MathF.Sqrt(SharedRandom.Value) * crownR;
            var from = new Vector2(Maths.Cos(angle), 0.8f * Maths.Sin(angle)) * off;
            motes[i] = new(from, NearestVent(from), SharedRandom.Value * 0.75f, SharedRandom.Range(-1f, 1f),
                SharedRandom.Range(0.6f, 2.4f), SharedRandom.Range(1f, 2.6f));
        }
    }

    int NearestVent(Vector2 from)
    {
        int best = 0;
        for (int i = 1; i < VENTS; i++)
            if (Vector2.DistanceSquared(vents[i], from) < Vector2.DistanceSquared(vents[best], from)) best = i;
        return best;
    }

    void DrawMotes()
    {
        float a = t / Gathered;
        if (a > 1.35f) return;
        for (int j = 0; j < motes.Length; j++)
        {
            var (from, vent, born, curl, spin, size) = motes[j];
            float d = (a - born) / Math.Max(1.15f - born, 0.2f);
            if (d is <= 0 or >= 1) continue;
            float way = Ease.Smooth(d), angle = spin * 2 * Maths.PI * d + j, swirl = curl * (1 - way) * crownR * 0.55f;
            var at = crown + Maths.Lerp(from, vents[vent], way) + new Vector2(Maths.Cos(angle), 0.6f * Maths.Sin(angle)) * swirl;
            float fade = Maths.Sin(Maths.PI * d), flicker = 0.45f * Maths.Sin((9 * d + j) * 1.7f) + 0.55f;
            var tint = Color.Lerp(j % 5 == 0 ? LEAF_PALE : LEAF, SKY, 0.75f * way);
            float side = Math.Max(1, Maths.Round(size));
            Glow(at, size * 2.6f * flicker, tint, 0.3f * fade);
            Box(Maths.Round(at), side, side, tint, 0.8f * fade * flicker);
        }
    }

    void DrawCore()
    {
        float power = Maths.Clamp01(t / Gathered) * (1 - Maths.Clamp01((t - Frozen) / 0.15f));
        if (power <= 0.01f) return;
        float frozen = Maths.Clamp01((t - Gathered / 2) / Math.Max(Frozen - Gathered / 2, 0.01f)), now = t * Life;
        var tint = Color.Lerp(LEAF, SKY, frozen);
        for (int i = 0; i < VENTS; i++)
        {
            var at = crown + vents[i];
            float r = SizeK * (0.22f * power + 0.1f) * crownR * (1 + 0.22f * Maths.Sin(now * 5.5f + i));
            Glow(at, 2.4f * r, tint, 0.2f * power);
            Glow(at, r, tint, 0.32f * power);
            if (t < 0.6f * Gathered) continue;
            for (int j = 0; j < 3; j++)
            {
                float q = Maths.Repeat((0.37f * i + j) / 3 + 0.5f * now, 1), k = Maths.Sin(Maths.PI * q);
                float angle = GOLDEN * j + i + 2 * t, orbit = crownR * (0.34f * q + 0.12f);
                var grain = at + new Vector2(Maths.Cos(angle), 0.75f * Maths.Sin(angle)) * orbit;
                Star(Maths.Round(grain), Math.Max(1, Maths.Round(2 * k + 2)), Color.Lerp(LEAF_PALE, SKY_PALE, frozen), 0.7f * k);
            }
        }
    }
}
