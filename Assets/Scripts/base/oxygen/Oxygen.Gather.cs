namespace Tarnwel;

// How the release of oxygen begins: the crown's pollen gathers at vents in it, which turn from green to blue. All times are
// shares of the whole ceremony, unless something else is said.
public partial class Oxygen
{
    /// <summary>Time at which all specks have reached their vents, as a share of the gathering.</summary>
    const float ALL_ARRIVED = 1.15f;

    /// <summary>A speck of pollen on its way to a vent.</summary>
    /// <param name="From">Pixels from the crown's middle.</param>
    /// <param name="Born">Time at which it appears, as a share of the gathering.</param>
    /// <param name="Curl">How wide it swirls around the straight way, −1 to 1; <paramref name="Spin"/> is the number of turns.</param>
    record struct Mote(Vector2 From, int Vent, float Born, float Curl, float Spin, float Size);

    Mote[] motes = [];

    void MakeMotes()
    {
        motes = new Mote[Math.Clamp(Maths.RoundInt(Cfg.oxyMotes), 8, 400)];
        for (int i = 0; i < motes.Length; i++)
        {
            float angle = Vary(0, 2 * Maths.PI), off = MathF.Sqrt(SharedRandom.Value) * crownR;
            var from = new Vector2(Maths.Cos(angle), 0.8f * Maths.Sin(angle)) * off;
            motes[i] = new(from, NearestVent(from), SharedRandom.Value * 0.75f, Vary(-1, 1),
                Vary(0.6f, 2.4f), Vary(1, 2.6f));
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
        float gathered = passed / GatheredAt;
        if (gathered > ALL_ARRIVED) return;
        for (int j = 0; j < motes.Length; j++)
        {
            var (from, vent, born, curl, spin, size) = motes[j];
            float age = (gathered - born) / (ALL_ARRIVED - born);
            if (age is <= 0 or >= 1) continue;
            float way = Ease.Smooth(age), angle = spin * 2 * Maths.PI * age + j, swirl = curl * (1 - way) * crownR * 0.55f;
            var at = crown + Maths.Lerp(from, vents[vent], way) + new Vector2(Maths.Cos(angle), 0.6f * Maths.Sin(angle)) * swirl;
            float fade = Maths.Sin(Maths.PI * age), flicker = 0.45f * Maths.Sin((9 * age + j) * 1.7f) + 0.55f;
            var tint = Color.Lerp(j % 5 == 0 ? LEAF_PALE : LEAF, SKY, 0.75f * way);
            float side = Math.Max(1, Maths.Round(size));
            Glow(at, size * 2.6f * flicker, tint, 0.3f * fade, FRONT);
            Box(Maths.Round(at), side, side, tint, 0.8f * fade * flicker, FRONT);
        }
    }

    /// <summary>Draws the vents, which light up, turn from green to blue and go out, and the grains around them.</summary>
    void DrawVents()
    {
        float power = Maths.Clamp01(passed / GatheredAt), burst = Maths.Clamp01((passed - BlueAt) / 0.15f);
        if (power <= 0.01f || burst >= 1) return;
        float blue = Maths.Clamp01((passed - GatheredAt / 2) / Math.Max(BlueAt - GatheredAt / 2, 0.01f)), now = passed * Life;
        var tint = Color.Lerp(LEAF, SKY, blue);
        for (int i = 0; i < VENTS; i++)
        {
            var at = crown + vents[i];
            float radius = SizeK * (0.22f * power + 0.1f) * crownR * (1 + 0.22f * Maths.Sin(now * 5.5f + i));
            // A light among the leaves: a disc, a bright core and long beams.
            P.PixelSoft(at, 0.3f * radius, tint.WithAlpha(0.7f * (1 - burst)), FRONT, unlit: true);
            P.PixelSoft(at, 0.14f * radius, Color.White.WithAlpha(1 - burst), FRONT, unlit: true);
            Star(Maths.Round(at), Maths.Round(0.9f * radius), SKY_PALE, 0.9f * (1 - burst), FRONT);
            if (passed < 0.6f * GatheredAt) continue;
            for (int j = 0; j < 3; j++)
            {
                float cycle = Maths.Repeat((0.37f * i + j) / 3 + 0.5f * now, 1), shine = Maths.Sin(Maths.PI * cycle);
                float angle = Maths.GOLDEN_ANGLE * j + i + 2 * passed, orbit = crownR * (0.34f * cycle + 0.12f);
                var grain = at + new Vector2(Maths.Cos(angle), 0.75f * Maths.Sin(angle)) * orbit;
                float side = Math.Max(1, Maths.Round(2 * shine + 2));
                Star(Maths.Round(grain), side, Color.Lerp(LEAF_PALE, SKY_PALE, blue), 0.7f * shine * (1 - burst), FRONT);
            }
        }
    }
}
