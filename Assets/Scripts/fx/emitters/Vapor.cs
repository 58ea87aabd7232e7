namespace Tarnwel;

/// <summary>What a dying creature breathes out: a few puffs, and from a big one also sparks that rise and shiver.</summary>
public sealed partial class Vapor : Component
{
    const int ORDER = Entity.ORDER_OVERLAY;

    /// <summary>Sizes of a usual and of a big creature, told by the height in pixels at which shots aim.</summary>
    const float AIM_MID = 9, BIG_AIM = 15;

    struct Spark
    {
        public Vector2 Pos, Vel;

        /// <summary>Seconds until the spark appears, seconds since then, and its whole life in seconds.</summary>
        public float Delay, Age, Life;

        /// <summary>Shivers per second, where in a shiver it starts (0 to 1), and pixels of each.</summary>
        public float Shiver, ShiverPhase, ShiverAmp;

        /// <summary>Blinks per second, and where in a blink it starts (0 to 1).</summary>
        public float Blink, BlinkPhase;
    }

    Vector2 at;

    /// <summary>Size of the creature, 1 for a usual one.</summary>
    float scale;

    /// <summary>Seconds since the vapour began, and seconds that it lasts.</summary>
    float t, life;

    /// <summary>Seconds until the next puff, and between two puffs.</summary>
    float clock, puffStep;

    /// <summary>Puffs still to come.</summary>
    int left;
    Spark[] sparks = [];

    public static bool IsBig(float aim, bool tiny) => aim >= BIG_AIM && !tiny;

    /// <summary>A sine wave; 1 is a whole turn.</summary>
    static float Wave(float turns) => Maths.Sin(2 * Maths.PI * turns);

    /// <param name="aim">Height in pixels at which shots aim. It tells how big the creature is.</param>
    /// <param name="tiny">Whether it was one of the smallest creatures, whose vapour never has sparks.</param>
    public void Init(Vector2 point, float aim, bool tiny)
    {
        at = point;
        scale = Math.Clamp(aim / AIM_MID, SCALE_MIN, Math.Max(SCALE_MIN, SCALE_MAX));
        left = Math.Max(2, Maths.RoundInt(PUFF_BASE + PUFF_PER * scale));
        puffStep = BREATH / left;
        life = Math.Max(BREATH, BLOOM);
        if (!IsBig(aim, tiny)) return;
        sparks = new Spark[Math.Max(3, Maths.RoundInt(SPARK_BASE + SPARK_PER * scale))];
        foreach (ref var spark in sparks.AsSpan())
        {
            spark = new()
            {
                Delay = Vary(0, 0.8f * BREATH), Life = Vary(SPARK_LIFE_MIN, SPARK_LIFE_MAX),
                Pos = point + SharedRandom.InCircle * 3.5f * scale, Vel = new(Vary(-7, 7), Vary(18, 42)),
                Shiver = Vary(1.6f, 3.2f), ShiverPhase = SharedRandom.Value, ShiverAmp = Vary(0.7f, 2),
                Blink = Vary(3.5f, 8), BlinkPhase = SharedRandom.Value,
            };
            life = Math.Max(life, spark.Delay + spark.Life);
        }
    }

    protected override void OnFrame()
    {
        if (Painter.I is not { } painter) return;
        float dt = Fx.Dt;
        t += dt;
        Breathe(dt);
        if (t < BLOOM) Bloom(painter, t / BLOOM);
        foreach (ref var spark in sparks.AsSpan())
            if (t >= spark.Delay && spark.Age < spark.Life) Shimmer(painter, ref spark, dt);
        if (t >= life) Object.Discard();
    }

    /// <summary>Lets out the puffs that are due.</summary>
    void Breathe(float dt)
    {
        clock -= dt;
        for (; left > 0 && clock <= 0; left--, clock += puffStep)
            Motes.Emit(at + new Vector2(Vary(-1, 1), Vary(-0.4f, 1)) * 4 * scale, new(Vary(-6, 6), Vary(12, 26)),
                life: Vary(PUFF_LIFE_MIN, PUFF_LIFE_MAX), HAZE.WithAlpha(Vary(0.2f, 0.34f)),
                size: Vary(1.6f, 3.2f) * MathF.Sqrt(scale), Motes.Look.Puff, accel: new(0, PUFF_RISE), drag: PUFF_DRAG,
                grow: Vary(1.4f, 2.4f), order: ORDER - 1, unlit: true);
    }

    /// <summary>Draws the haze that swells and fades where the creature died.</summary>
    void Bloom(Painter painter, float gone)
    {
        float swell = Maths.Sin(Maths.PI * gone), size = MathF.Sqrt(scale);
        painter.Glow(at, (16 * gone + 5) * size, HAZE.WithAlpha(0.3f * swell), ORDER);
        painter.Glow(at + new Vector2(0, 2 * gone * size), (5 * gone + 2) * size, CORE.WithAlpha(0.34f * swell), ORDER);
    }

    /// <summary>Moves a spark, which shivers and blinks as it rises, and draws it.</summary>
    static void Shimmer(Painter painter, ref Spark spark, float dt)
    {
        spark.Age += dt;
        spark.Vel.Y += SPARK_RISE * dt;
        spark.Vel *= Maths.Exp(-SPARK_DRAG * dt);
        spark.Pos += spark.Vel * dt;

        float gone = Maths.Clamp01(spark.Age / spark.Life);
        float blink = 0.5f + 0.5f * Wave(spark.Age * spark.Blink + spark.BlinkPhase);
        float alpha = (1 - gone) * (1 - gone) * Maths.Clamp01(8 * gone) * blink;
        if (alpha <= 0.01f) return;
        float shift = spark.ShiverAmp * Wave(spark.Age * spark.Shiver + spark.ShiverPhase);
        var place = spark.Pos + new Vector2(shift, 0.4f * shift);
        painter.Glow(place, 3.4f, CORE.WithAlpha(0.3f * alpha), ORDER + 1);
        painter.Rect(Maths.Round(place), Vector2.One, CORE.WithAlpha(alpha), ORDER + 2, unlit: true);
    }
}
