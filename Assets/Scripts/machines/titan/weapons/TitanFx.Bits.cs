using System.Runtime.InteropServices;

namespace Tarnwel;

// Smoke, fire and debris of the titan's shots. A salvo leaves some two thousand particles in the air.
public sealed partial class TitanFx
{
    /// <summary>Kinds of particles, in the order of MOTION. Those from Spark on fall, and bounce off the ground.</summary>
    enum Kind : byte { Smoke, Soot, Dust, Fire, Plasma, Spark, Clod, Brass }

    /// <summary>For each kind of particle: the air's drag per second, and the pull upward in pixels per second squared.</summary>
    static readonly (float Drag, float Lift)[] MOTION =
        [(2, 16), (2, 16), (2, 3), (5, 40), (4, 0), (0, -320), (0, -420), (0, -520)];

    /// <summary>Maximum number of bounces of a falling particle. A spark bounces only once.</summary>
    const int BOUNCES = 3;

    /// <summary>Shares of its speed, sideways and upward, that a particle keeps in a bounce.</summary>
    const float SLIDE = 0.55f, REBOUND = 0.35f;

    /// <summary>Share of the life of soot after which it turns grey.</summary>
    const float SOOT_COOLS = 0.35f;

    static readonly Color
        SMOKE_LIGHT = new(0.66f, 0.64f, 0.62f), SOOT = new(0.3f, 0.27f, 0.28f), SOOT_OLD = new(0.44f, 0.4f, 0.4f),
        DUST = new(0.55f, 0.47f, 0.42f), CLOD = new(0.3f, 0.25f, 0.23f), HOT = new(1, 0.82f, 0.45f),
        BRASS = new(0.95f, 0.78f, 0.4f), BRASS_DARK = new(0.6f, 0.44f, 0.2f);

    struct Bit
    {
        public Kind K;

        /// <summary>Place, and pixels per second.</summary>
        public Vector2 P, V;

        /// <summary>Seconds since the particle appeared, and seconds for which it lasts.</summary>
        public float Age, Life;

        /// <summary>Radius at the beginning and at the end. Sparks, clods and cartridge cases have a fixed size.</summary>
        public float R0, R1;
        /// <summary>Number of bounces; then it counts on in every frame in which the particle lies on the ground.</summary>
        public int Bounces;
    }

    readonly List<Bit> bits = new(4096);

    /// <summary>Adds a particle. It is drawn in front of snow and pollen, so it starts on top of them.</summary>
    void Add(Kind kind, Vector2 at, Vector2 speed, float life, float r0 = 1, float r1 = 1) =>
        bits.Add(new() { K = kind, P = SnowCore.OnTop(at), V = speed, Life = life, R0 = r0, R1 = r1 });

    void MoveBits(float dt)
    {
        if (bits.Count == 0) return;
        Span<float> speedKept = stackalloc float[MOTION.Length];
        for (int i = 0; i < speedKept.Length; i++) speedKept[i] = Maths.Exp(-MOTION[i].Drag * dt);

        var all = CollectionsMarshal.AsSpan(bits);
        int alive = 0;
        foreach (ref var bit in all)
        {
            if ((bit.Age = Fx.Older(bit.Age, bit.Life, dt)) >= bit.Life) continue;
            bit.V *= speedKept[(int)bit.K];
            bit.V.Y += MOTION[(int)bit.K].Lift * dt;
            var from = bit.P;
            bit.P += bit.V * dt;
            if (bit.K >= Kind.Spark && bit.V.Y < 0) Fall(ref bit, from);
            // What flies low out of a crater in the snow goes over its rim.
            else if (bit.K is Kind.Dust or >= Kind.Spark) bit.P.Y = SnowCore.Landing(from, bit.P.X, floor: bit.P.Y);
            all[alive++] = bit;
        }
        CollectionsMarshal.SetCount(bits, alive);
    }

    /// <summary>Lets a particle that falls bounce off the ground, or off the snow on it.</summary>
    /// <param name="from">Where it was a frame ago.</param>
    static void Fall(ref Bit bit, Vector2 from)
    {
        float floor = SnowCore.Landing(from, bit.P.X, floor: 0);
        if (bit.P.Y >= floor) return;
        bit.P.Y = floor;
        bit.V *= new Vector2(SLIDE, ++bit.Bounces <= BOUNCES ? -REBOUND : 0);
        if (bit.K == Kind.Spark && bit.Bounces > 1) bit.Age = bit.Life;
    }

    void DrawBits(Painter painter)
    {
        foreach (ref var bit in CollectionsMarshal.AsSpan(bits))
        {
            float t = bit.Age / bit.Life;
            switch (bit.K)
            {
                case Kind.Smoke: Puff(painter, bit, t, SMOKE_LIGHT); break;
                case Kind.Soot: Puff(painter, bit, t, t < SOOT_COOLS ? SOOT : SOOT_OLD); break;
                case Kind.Dust: Puff(painter, bit, t, Biomes.TintSoil(DUST)); break;
                case Kind.Fire: Flame(painter, bit, t); break;
                case Kind.Plasma: Ember(painter, bit, t); break;
                case Kind.Spark:
                    painter.Rect(Maths.Floor(bit.P), Vector2.One, Color.Lerp(HOT, FIRE[2], t).WithAlpha(1 - t * t),
                        ORDER + 1, unlit: true);
                    break;
                case Kind.Clod:
                    painter.Rect(Maths.Floor(bit.P), new(2), Biomes.TintSoil(CLOD).WithAlpha(LeftAfter(0.8f, t)), ORDER - 1);
                    break;
                case Kind.Brass: DrawCasing(painter, bit, alpha: LeftAfter(0.85f, t)); break;
            }
        }
    }

    /// <summary>
    /// Draws a puff of smoke, small and dense when young, large and torn when old. Its lifetime, which is random, also chooses
    /// its look.
    /// </summary>
    static void Puff(Painter painter, in Bit bit, float t, Color color) => Cloud.Draw(painter, bit.P,
        Maths.Lerp(bit.R0, bit.R1, Ease.OutQuad(t)), color, left: 1 - t, ORDER - 2, look: (int)(1000 * bit.Life));

    /// <summary>Returns the opacity of a particle that fades from this share of its life on.</summary>
    static float LeftAfter(float share, float t) => Maths.Share(1, share, t);

    static void Flame(Painter painter, in Bit bit, float t) => Cloud.Draw(painter, bit.P,
        Maths.Lerp(bit.R0, bit.R1, t), Ramp(FIRE, t).WithAlpha(1), left: 1, ORDER, unlit: true, look: (int)(1000 * bit.Life));

    static void Ember(Painter painter, in Bit bit, float t) =>
        painter.PixelSoft(bit.P, Maths.Lerp(bit.R0, bit.R1, t), Ramp(PLASMA, t), ORDER + 1, unlit: true);

    /// <summary>Draws a cartridge case, which tumbles until it lies.</summary>
    static void DrawCasing(Painter painter, in Bit bit, float alpha)
    {
        // Quarter turns per second.
        const float TURNS = 18;
        bool upright = bit.Bounces <= BOUNCES && (int)(bit.Age * TURNS) % 2 == 1;
        painter.Rect(Maths.Floor(bit.P), upright ? new(1, 3) : new(3, 1), BRASS.WithAlpha(alpha), ORDER + 1);
        painter.Rect(Maths.Floor(bit.P), Vector2.One, BRASS_DARK.WithAlpha(alpha), ORDER + 2);
    }
}
