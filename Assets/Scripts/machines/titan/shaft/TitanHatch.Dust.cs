using System.Runtime.InteropServices;

namespace Tarnwel;

// Sparks, earth and steam from the lids, and the cold light and the fog that come out of the shaft.
public partial class TitanHatch
{
    enum Kind { Clod, Spark, Dust, Steam, Fog }

    /// <summary>
    /// A particle: its kind (K), place (P), speed (V) and colour (C). A cloud's radius grows from R0 to R1; a clod's side is R0.
    /// </summary>
    record struct Bit(Kind K, Vector2 P, Vector2 V, float Life, float R0, float R1, Color C, float Age = 0);

    /// <summary>Pixels per second squared at which clods and sparks fall.</summary>
    const float GRAVITY = 260;

    /// <summary>How quickly a cloud loses its speed, per second.</summary>
    const float DRAG = 1.6f;

    /// <summary>Seconds between two tremors while lids slide.</summary>
    const float SCRAPE_EVERY = 0.09f;

    /// <summary>Pixels above the ground up to which the shaft's light gives fog a blue rim.</summary>
    const float RIM_TOP = 50;

    /// <summary>Height in pixels of the light over the open mouth, without its rays.</summary>
    const float GLOW_H = 40;

    /// <summary>Width in pixels of the strips that this light is drawn in.</summary>
    const float STRIP = 3;

    /// <summary>Seconds of its flight that a spark's streak is long.</summary>
    const float STREAK_T = 0.05f;

    static readonly Color DIRT = new(0.42f, 0.35f, 0.3f), DIRT_DK = new(0.3f, 0.24f, 0.21f), DUST = new(0.86f, 0.77f, 0.64f),
        STEAM = new(0.86f, 0.9f, 0.95f), SPARK = new(1, 0.85f, 0.5f), STREAK = new(0.95f, 0.42f, 0.1f);

    /// <summary>Colour of the shaft's light, and of the brightest rays in it.</summary>
    static readonly Color SHAFT = new(0.16f, 0.6f, 1), SHAFT_CORE = new(0.72f, 0.95f, 1);

    /// <summary>
    /// A ray in the shaft's light: its place in the mouth, from −1 at the left edge to 1 at the right one, its width there and
    /// how many pixels it rises above the rest of the light.
    /// </summary>
    record struct Ray(float At, float Width, float Height);

    static readonly Ray[] RAYS =
        [new(-0.7f, 0.1f, 75), new(-0.34f, 0.06f, 105), new(0.08f, 0.13f, 90), new(0.5f, 0.05f, 110), new(0.76f, 0.08f, 60)];

    readonly List<Bit> bits = [];

    /// <summary>Sorting order of the clods: sparks lie above them, clouds and the shaft's light below.</summary>
    int fxOrder;

    /// <summary>Second at which the next tremor is due.</summary>
    float slideShakeAt;

    /// <summary>
    /// Throws sparks and dust from the lids that slide in movement k: 0 moves the top tier alone, 2 all three tiers together.
    /// </summary>
    void Scrape(int k, float dt)
    {
        if (clock >= slideShakeAt)
        {
            slideShakeAt = clock + SCRAPE_EVERY;
            Shake(STAGE_TREMOR[k] * Vary(0.8f, 1.2f), TREMOR_T);
        }
        int tier = LAST - k;
        for (int side = -1; side <= 1; side += 2)
        {
            float edge = X + side * Gap(tier), low = BASE[tier];
            if (SharedRandom.Chance(30 * dt))
                bits.Add(new(Kind.Spark, new(edge, low + Vary(1, TIER_H[tier] - 1)), new(-side * Vary(20, 80), Vary(10, 90)),
                    Life: Vary(0.2f, 0.5f), R0: 1, R1: 1, SPARK));
            if (SharedRandom.Chance((k == LAST ? 40 : 14) * dt))
                bits.Add(new(Kind.Dust, new(edge + side * Vary(0, TIER_W[tier]), low + 1), new(side * Vary(4, 20), Vary(-4, 8)),
                    Life: Vary(1, 1.8f), R0: Vary(3, 5), R1: Vary(7, 13), Biomes.TintSoil(DUST)));
        }
    }

    /// <summary>Throws dust, earth and steam over both lids of a tier when they stop.</summary>
    /// <param name="power">1 for the top tier to 3 for the lowest when they have opened; 0.5 when they are shut.</param>
    void Dust(int tier, float power)
    {
        float gap = Gap(tier), low = BASE[tier], wide = TIER_W[tier], root = MathF.Sqrt(power);
        for (int side = -1; side <= 1; side += 2)
        {
            float Along(float from, float to) => X + (gap + wide * Vary(from, to)) * side;
            for (int i = Maths.RoundInt(power * 10); i > 0; i--)
                bits.Add(new(Kind.Clod, new(Along(0, 1), low + Vary(0, 3)), new(Vary(6, 42) * side * power, root * Vary(30, 110)),
                    Life: Vary(0.8f, 1.6f), R0: Vary(1.6f, 3.4f), R1: 0,
                    Biomes.TintSoil(SharedRandom.Side < 0 ? DIRT : DIRT_DK)));
            for (int i = Maths.RoundInt(power * 6); i > 0; i--)
                bits.Add(new(Kind.Dust, new(Along(0.6f, 1.1f), Vary(1, 4)), new(root * Vary(40, 120) * side, Vary(2, 12)),
                    Life: Vary(1.4f, 2.6f), R0: Vary(5, 8), R1: root * Vary(18, 30), Biomes.TintSoil(DUST)));
            for (int i = tier + 2; i > 0; i--)
                bits.Add(new(Kind.Steam, new(Along(0.2f, 0.8f), low + TIER_H[tier] + 2), new(Vary(-6, 6), Vary(25, 55)),
                    Life: Vary(0.9f, 1.6f), R0: Vary(2, 3), R1: Vary(8, 14), STEAM));
        }
    }

    /// <summary>Lets the cold air out of the open shaft.</summary>
    void Exhale()
    {
        const int PUFFS = 26;
        for (int i = 0; i < PUFFS; i++)
            bits.Add(new(Kind.Fog, new(X + OPEN_HALF * Vary(-0.9f, 0.9f), Vary(-4, 6)), new(Vary(-14, 14), Vary(14, 40)),
                Life: Vary(2.5f, 4.5f), R0: Vary(8, 14), R1: Vary(26, 44), STEAM));
    }

    void Effects(float dt)
    {
        for (int i = bits.Count - 1; i >= 0; i--)
        {
            ref var bit = ref CollectionsMarshal.AsSpan(bits)[i];
            bit.Age += dt;
            if (bit.Age >= bit.Life) bits.RemoveAt(i);
            else
            {
                Move(ref bit, dt);
                if (Painter.I is { } painter) Draw(painter, bit);
            }
        }
        if (stage[LAST] > 0.02f && State != Phase.Up) Shine(stage[LAST], dt);
    }

    static void Move(ref Bit bit, float dt)
    {
        if (bit.K is Kind.Clod or Kind.Spark)
        {
            bit.V -= new Vector2(0, GRAVITY * dt);
            if (bit.P.Y <= 0 && bit.V.Y < 0) (bit.P, bit.V) = (new(bit.P.X, 0), bit.V * new Vector2(0.3f, -0.09f));
        }
        else bit.V = bit.V * (1 - DRAG * dt) + new Vector2(0, (bit.K == Kind.Dust ? 2 : 10) * dt);
        bit.P += bit.V * dt;
    }

    void Draw(Painter painter, in Bit bit)
    {
        float gone = bit.Age / bit.Life;
        var pixel = Maths.Round(bit.P.X, bit.P.Y);
        if (bit.K == Kind.Clod) painter.Rect(pixel, Vector2.One * Maths.Round(bit.R0), bit.C, fxOrder);
        else if (bit.K != Kind.Spark) DrawCloud(painter, bit, gone);
        else
        {
            painter.PixelLine(pixel, pixel - bit.V * STREAK_T, STREAK, fxOrder + 1, unlit: true);
            painter.Rect(pixel, Vector2.One * (gone < 0.6f ? 2 : 1), bit.C, fxOrder + 1, unlit: true);
        }
    }

    /// <summary>Draws a billow that grows, and then shrinks away. Fog near the mouth is lit from below.</summary>
    void DrawCloud(Painter painter, in Bit bit, float gone)
    {
        float left = Maths.Share(1, 0.5f, gone), r = Maths.Lerp(bit.R0, bit.R1, Ease.OutQuad(gone)) * MathF.Sqrt(left);
        float whole = Maths.Lerp(0.6f, 1, left), blue = bit.K == Kind.Fog ? Maths.Share(RIM_TOP, 0, bit.P.Y) : 0;
        int look = (int)(100 * bit.Life);
        if (blue > 0)
            Cloud.Draw(painter, bit.P - new Vector2(0, 2), r, SHAFT * blue, whole, fxOrder - 1, unlit: true, look);
        Cloud.Draw(painter, bit.P, r, bit.C, whole, fxOrder - 1, look: look);
    }

    /// <summary>Draws the cold light over the open mouth, and lets fog rise.</summary>
    /// <param name="open">How far open the lowest lids are, 0 to 1.</param>
    void Shine(float open, float dt)
    {
        float half = Maths.Round(open * OPEN_HALF);
        if (Painter.I is { } painter)
            for (float x = STRIP / 2 - half; x < half; x += STRIP) DrawStrip(painter, x / half, half, open);
        if (SharedRandom.Chance(10 * dt * open))
            bits.Add(new(Kind.Fog, new(X + Vary(-half, half), 0), new(Vary(-8, 8), Vary(10, 26)),
                Life: Vary(2, 3.5f), R0: Vary(6, 10), R1: Vary(18, 30), STEAM));
    }

    /// <summary>
    /// Draws a strip of the light. Together they make a curtain of swaying rays behind the fog, and light the fog from below.
    /// </summary>
    /// <param name="at">Place in the mouth, from −1 to 1.</param>
    void DrawStrip(Painter painter, float at, float half, float open)
    {
        float core = 0, height = GLOW_H;
        for (int i = 0; i < RAYS.Length; i++)
        {
            var ray = RAYS[i];
            float sway = 0.04f * Maths.Sin(2.3f * i + 1.3f * clock), near = Ease.Bell((at - ray.At - sway) / ray.Width);
            height += near * ray.Height * (1 + 0.1f * Maths.Sin(1.7f * i + 7 * clock));
            core = Math.Max(core, near);
        }
        float x = X + half * at, lower = open * MathF.Sqrt(1 - at * at);
        height *= lower;
        painter.Ramp(new(x, Maths.Round(height)), new(x, 0), STRIP, SHAFT, fxOrder - 2, unlit: true);
        painter.Ramp(new(x, Maths.Round(lower * GLOW_H)), new(x, 0), STRIP, SHAFT.WithAlpha(0.75f), fxOrder, unlit: true);
        if (core < 0.3f) return;
        var bright = SHAFT_CORE.WithAlpha(0.8f * core);
        painter.Ramp(new(x, Maths.Round(0.75f * height)), new(x, 0), STRIP, bright, fxOrder - 2, unlit: true);
    }
}
