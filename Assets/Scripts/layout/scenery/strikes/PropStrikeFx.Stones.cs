using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The two stones charge up and strike through the ground: the meteor with a crack of light, the obelisk with a row of shards.
// heroX, like every x here, counts from the prop.
public static partial class PropStrikeFx
{
    /// <summary>Seconds until the crack starts.</summary>
    const float CRACK_AT = 0.5f;

    /// <summary>Pixels per second that the crack runs, and pixels from one light in it to the next.</summary>
    const float CRACK_SPEED = 300, CRACK_STEP = 3;

    /// <summary>Seconds until the charge is at the obelisk's tip, and until the first shard comes.</summary>
    const float CHARGED_AT = 0.56f, SHARDS_AT = 0.62f;

    /// <summary>Seconds and pixels from one shard to the next.</summary>
    const float SHARD_EVERY = 0.035f, SHARD_STEP = 7;

    const int RIM_SPARKS = 22;

    /// <summary>Seconds into the strike at which the crack has come x pixels from the meteor.</summary>
    static float WaveTime(float x) => CRACK_AT + Math.Abs(x) / CRACK_SPEED;

    /// <summary>Number of small shards between the obelisk and the hero, and seconds until the big one rises under him.</summary>
    static (int small, float big) ObeliskWave(float heroX)
    {
        int small = Maths.FloorInt(Math.Max(0, Math.Abs(heroX - ObeliskTip.X) - ObeliskHalf) / SHARD_STEP);
        return (small, SHARDS_AT + SHARD_EVERY * small);
    }

    /// <summary>The meteor's rim begins to glow, a crack of light runs to the hero, and there the ground erupts.</summary>
    static void Meteor(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 18, from: 0.35f, to: CRACK_AT), 0);
        GlowingRim(t, pen, seed);
        for (int i = 0; i * CRACK_STEP <= Math.Abs(heroX); i++)
        {
            float x = i * CRACK_STEP * Maths.Side(heroX), opens = WaveTime(x);
            if (During(t, opens, 0.35f, out float share))
            {
                pen.Dot(x, 0, Vein[share < 0.3f ? 4 : 3], 1 - share);
                pen.Dot(x, 1, share < 0.15f ? White : Vein[4], 0.9f * (1 - share));
            }
            pen.Bits(seed, first: 700 + 2 * i, n: 2, new(x, 1), t, t0: opens, spread: 24, up: 80, life: 0.3f, GLARE, g: -500);
        }
        float erupts = WaveTime(heroX);
        if (During(t, erupts, 0.24f, out float flash))
        {
            pen.Glow(heroX, 6, 10, Vein[3], 0.9f * (1 - flash));
            pen.Star(heroX, 3, t < erupts + 0.1f ? 4 : 2, 1 - flash);
        }
        pen.Bits(seed, first: 800, n: 26, new(heroX, 2), t, t0: erupts, spread: 36, up: 200, life: 0.45f, GLARE, g: -300);
    }

    /// <summary>Draws lights along the meteor's upper edge, more and more of them, and sparks there.</summary>
    static void GlowingRim(float t, Pen pen, int seed)
    {
        float lit = Fade(t, 0.05f, CRACK_AT) * (1 - Fade(t, 0.55f, 0.8f));
        for (int n = 0; n < MeteorRim.Length; n++)
        {
            if (Rnd(seed, n, 0) >= lit) continue;
            var p = MeteorRim[n];
            pen.Dot(p.X, p.Y, Vein[4], 0.65f + 0.35f * Maths.Sin(50 * t + n));
            pen.Dot(p.X, p.Y - 1, Vein[3], 0.5f);
        }
        for (int n = 0; n < RIM_SPARKS; n++)
        {
            var luck = new Luck(seed, 600 + n);
            var p = luck.Among(MeteorRim, roll: 1);
            if (During(t, CRACK_AT * Maths.Pow(luck[0], 0.6f), 0.06f, out float share)) pen.Star(p.X, p.Y + 1, 2, 1 - share);
        }
    }

    /// <summary>A light climbs the obelisk, then a row of small shards runs to the hero, and a big one rises under him.</summary>
    static void Obelisk(float t, float heroX, Pen pen, int seed)
    {
        Charge(t, pen);
        int way = Maths.Side(heroX - ObeliskTip.X);
        var (small, big) = ObeliskWave(heroX);
        for (int i = 0; i < small; i++)
        {
            float x = ObeliskTip.X + (ObeliskHalf + SHARD_STEP * i) * way;
            float height = new Luck(seed, 900 + i).Between(6, 11, roll: 0);
            Shard(pen, x, height, w: 2, t, t0: SHARDS_AT + SHARD_EVERY * i, up: 0.06f, hold: 0.08f, down: 0.14f);
        }
        Shard(pen, heroX, h: 26, w: 4, t, t0: big, up: 0.07f, hold: 0.18f, down: 0.22f);
        if (During(t, big, 0.22f, out float flash)) pen.Glow(heroX, 10, 9, Vein[3], 0.8f * (1 - flash));
        pen.Bits(seed, first: 950, n: 12, new(heroX, 12), t, t0: big, spread: 60, up: 130, life: 0.4f, SAP);
    }

    /// <summary>Draws a light with a tail that climbs the obelisk, and the flash at its tip.</summary>
    static void Charge(float t, Pen pen)
    {
        // Opacity of the light and of its tail, and pixels from one glow to the next.
        ReadOnlySpan<float> tail = [0.85f, 0.45f, 0.2f];
        const float TAIL_STEP = 6;

        // Seconds: when the flash at the tip begins and when it is brightest, and for how long it lasts and fades.
        const float FLASH_AT = 0.52f, BRIGHTEST_AT = 0.6f, FLASH_TIME = 0.2f, FADE_TIME = 0.12f;
        var tip = ObeliskTip;
        if (t < CHARGED_AT)
        {
            float y = 4 + Ease.InCubic(t / CHARGED_AT) * (tip.Y - 8);
            for (int i = 0; i < tail.Length && y > 2; i++, y -= TAIL_STEP) pen.Glow(tip.X, y, 4, Vein[4], tail[i]);
        }
        if (!During(t, FLASH_AT, FLASH_TIME, out _)) return;
        float flash = 1 - Math.Abs(t - BRIGHTEST_AT) / FADE_TIME;
        pen.Glow(tip.X, tip.Y - 2, 5, Vein[3], 0.7f * flash);
        pen.Star(tip.X, tip.Y - 1, Maths.FloorInt(3 * flash) + 1, 1.3f * flash);
    }

    /// <summary>Draws a crystal that shoots out of the ground and sinks back.</summary>
    /// <param name="h">Height in pixels when it has risen.</param>
    /// <param name="w">Width in pixels.</param>
    /// <param name="t0">Time at which it begins to rise.</param>
    /// <param name="up">Seconds in which it rises.</param>
    /// <param name="hold">Seconds for which it stands.</param>
    /// <param name="down">Seconds in which it sinks.</param>
    static void Shard(Pen pen, float x, float h, int w, float t, float t0, float up, float hold, float down)
    {
        if (!During(t, t0, up + hold + down, out _)) return;
        float age = t - t0;
        float grown = age < up + hold ? Ease.OutBack(age / up, SPRING) : 1 - Ease.InCubic((age - up - hold) / down);
        int rows = Maths.RoundInt(grown * h);
        for (int y = 0; y < rows; y++)
            for (int column = 0; column < w; column++)
            {
                // Lit from the left, with a bright tip.
                int tone = column == 0 ? (y == rows - 1 ? 4 : 3) : column == w - 1 ? 1 : 2;
                pen.Dot(x - w / 2 + column, y, Vein[tone]);
            }
    }
}
