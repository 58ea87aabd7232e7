namespace Tarnwel;

// The organ in which an animal gathers energy: dim while it fills; once full it beats like a heart and throws off sparks.
public partial class Grazer
{
    /// <summary>Share of its room that must be filled for the organ to count as full, and its beats per second then.</summary>
    const float FULL = 0.97f, FULL_HZ = 1.15f;

    /// <summary>Opacity of the organ's glow: GLOW_EMPTY while it fills, GLOW_FULL once it is full, between two beats.</summary>
    const float GLOW_EMPTY = 0.14f, GLOW_FULL = 0.45f;

    /// <summary>Beats by which an organ is ahead of one a pixel farther left, so that neighbours are out of step.</summary>
    const float BEAT_SHIFT = 0.07f;

    /// <summary>Sparks per second, half the width in pixels of where they begin, and their drag.</summary>
    const float SPARK_RATE = 7, SPARK_SPREAD = 5, SPARK_DRAG = 1.6f;

    /// <summary>Maximum number of sparks at once.</summary>
    const int SPARK_MAX = 14;

    /// <summary>Sorting orders of the layers, within the animal's own.</summary>
    const int L_HALO = 9, L_SPARK = 10;

    /// <summary>A round glow: its radius and alpha at rest, and what a beat adds to each.</summary>
    readonly record struct Halo(Color Color, float Radius, float Alpha, float Swell = 0, float Flare = 0);

    static readonly Halo
        FULL_RIM = new(new(0.34f, 0.82f, 1), 5, 0.2f, 16, 0.5f), FULL_CORE = new(new(0.9f, 1, 1), 2, 0.45f, 6, 0.5f),
        DIM_RIM = new(new(0.34f, 0.78f, 1), 5, 0.1f), DIM_CORE = new(new(0.7f, 0.92f, 1), 2, 0.14f);

    static readonly Color SPARK_DIM = new(0.45f, 0.86f, 1), SPARK_GLINT = new(0.55f, 0.9f, 1);

    record struct Spark(Vector2 At, Vector2 V, float Life, float Seed, float T = 0);

    readonly List<Spark> sparks = new(SPARK_MAX);

    /// <summary>Seconds until the next spark.</summary>
    float sparkT;

    /// <summary>
    /// Where the organ is now, from the animal's feet: at kind.Organ while the animal walks (pose 0), at kind.Stand while it eats
    /// (pose 1).
    /// </summary>
    public Vector2 OrganNow => Maths.Lerp(kind.Organ, kind.Stand, Ease.Smooth(pose)) * new Vector2(facing, 1);

    void Glow(float dt)
    {
        bool full = charge / Math.Max(LEAST_HOLD, Cfg.hold) >= FULL;
        float light = lit * seen, beat = full ? Beat(WorldTime.Now * FULL_HZ + X * BEAT_SHIFT) : 0;
        if (glowSr != null) glowSr.Color = Color.White.WithAlpha(light * (full ? Maths.Lerp(GLOW_FULL, 1, beat) : GLOW_EMPTY));
        if (!Spr.Seen)
        {
            // The sparks would otherwise hang in the air where the animal was last seen.
            sparks.Clear();
            return;
        }
        var organ = Pos + OrganNow;
        DrawHalo(full ? FULL_RIM : DIM_RIM, organ, beat, light);
        DrawHalo(full ? FULL_CORE : DIM_CORE, organ, beat, light);
        if (full) ThrowSparks(organ, dt);
        else sparkT = 0;
        DrawSparks(dt, light);
    }

    void DrawHalo(Halo halo, Vector2 at, float beat, float light) =>
        P.Glow(at, halo.Radius + halo.Swell * beat, halo.Color.WithAlpha(light * (halo.Alpha + halo.Flare * beat)),
            Band + L_HALO);

    /// <summary>A heartbeat for each whole number: a sharp stroke, a softer second one, and a rest.</summary>
    static float Beat(float t)
    {
        // When the first stroke is at its height, when the second begins and when it ends, as shares of a beat.
        const float PEAK = 0.12f, DIP = 0.34f, REST = 0.46f;

        // The strength between the two strokes, what the second one adds to it, and the loss per beat after it.
        const float LOW = 0.25f, SECOND = 0.55f, DECAY = 0.46f;
        float f = Maths.Repeat(t, 1);
        if (f < PEAK) return f / PEAK;
        if (f < DIP) return Maths.Lerp(1, LOW, (f - PEAK) / (DIP - PEAK));
        if (f < REST) return LOW + SECOND * Maths.Sin(MathF.PI * (f - DIP) / (REST - DIP));
        return Math.Max(0, LOW - DECAY * (f - REST));
    }

    void ThrowSparks(Vector2 organ, float dt)
    {
        for (sparkT -= dt; sparkT <= 0; sparkT += 1 / SPARK_RATE)
            if (sparks.Count < SPARK_MAX)
                sparks.Add(new(organ + new Vector2(Vary(-SPARK_SPREAD, SPARK_SPREAD), Vary(-3, 3)),
                    V: new(Vary(-4, 4), Vary(6, 13)), Life: Vary(0.7f, 1.2f), Seed: Vary(0, 10)));
    }

    void DrawSparks(float dt, float light)
    {
        for (int i = sparks.Count - 1; i >= 0; i--)
        {
            var spark = sparks[i];
            spark.T += dt;
            spark.V *= Math.Max(0, 1 - SPARK_DRAG * dt);
            spark.At += spark.V * dt;
            sparks[i] = spark;
            if (spark.T >= spark.Life) sparks.RemoveAt(i);
            else DrawSpark(spark, light);
        }
    }

    void DrawSpark(Spark spark, float light)
    {
        // Radians per second of the twinkling.
        const float TWINKLE = 26;

        // Glints are the four pixels around a spark: the opacity above which sparks can have them, the share of those sparks that
        // do, and the glints' opacity, as a share of the spark's.
        const float GLINT_FROM = 0.8f, GLINT_SHARE = 0.45f, GLINT_ALPHA = 0.55f;
        bool bright = Maths.Sin(TWINKLE * spark.T + 7 * spark.Seed) > -0.2f;
        float alpha = Maths.Sin(MathF.PI * spark.T / spark.Life) * light * (bright ? 0.95f : 0.7f);
        var at = Maths.Round(spark.At);
        Dot(at, (bright ? Color.White : SPARK_DIM).WithAlpha(alpha));
        if (!bright || alpha <= GLINT_FROM || spark.Seed % 1 >= GLINT_SHARE) return;
        for (int way = -1; way <= 1; way += 2)
        {
            Dot(at + new Vector2(way, 0), SPARK_GLINT.WithAlpha(GLINT_ALPHA * alpha));
            Dot(at + new Vector2(0, way), SPARK_GLINT.WithAlpha(GLINT_ALPHA * alpha));
        }
    }

    void Dot(Vector2 at, Color color) => P.Rect(at, Vector2.One, color, Band + L_SPARK, unlit: true);
}
