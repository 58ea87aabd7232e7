namespace Tarnwel;

// The burning head, its trail that turns from fire to soot, and the flash and sparks of the break.
public sealed partial class Skyfall
{
    /// <summary>Sorting order of the whole fall, far behind the land.</summary>
    const int ORDER = -35;

    /// <summary>Maximum number of puffs in the trail, and number of sparks when the satellite breaks up.</summary>
    const int TRAIL = 90, SPARKS = 18;

    /// <summary>Seconds between two puffs of the trail.</summary>
    const float TRAIL_STEP = 0.04f;

    /// <summary>Seconds for which a puff of fire and one of soot last.</summary>
    const float FIRE_LIFE = 1.6f, SMOKE_LIFE = 2.6f;

    /// <summary>Pixels per second squared at which sparks fall, and share of their sideways speed that they lose per second.</summary>
    const float SPARK_FALL = 70, SPARK_DRAG = 0.8f;

    /// <summary>How often per second an ember blinks.</summary>
    const float EMBER_BLINKS = 3.1f;

    static readonly Color HEAD = new(1, 0.96f, 0.82f), FIRE = new(1, 0.58f, 0.2f), BLAZE = new(1, 0.86f, 0.42f);
    static readonly Color SMOKE = new(0.46f, 0.44f, 0.44f), SOOT = new(0.2f, 0.19f, 0.2f);
    static readonly Color HULL = new(0.07f, 0.06f, 0.07f), EMBER = new(0.85f, 0.3f, 0.12f);

    /// <param name="Soot">0 for fire, 1 for soot.</param>
    readonly record struct Puff(Vector2 At, float Born, float Soot);
    record struct Spark(Vector2 At, Vector2 Vel, float Life, float Age = 0);

    /// <summary>The newest puff comes first.</summary>
    readonly Puff[] trail = new Puff[TRAIL];
    readonly Spark[] sparks = new Spark[SPARKS];

    /// <summary>Number of puffs in the trail.</summary>
    int trailN;

    /// <summary>Seconds until the next puff.</summary>
    float trailT;

    /// <summary>True while the trail, the flash or sparks are still to be seen.</summary>
    bool Lingers => trailN > 0 || clock - breakAt <= FLASH_TIME || SparksAlive();
    bool SparksAlive() => Array.Exists(sparks, static spark => spark.Age < spark.Life);

    void Break(Vector2 head)
    {
        (broken, breakSpot, breakAt) = (true, head, clock);
        float speed = (exitX - startX) / FLY_TIME;
        for (int i = 0; i < SPARKS; i++)
            sparks[i] = new(head, new(Vary(-55, 55) + speed * Vary(0.3f, 1.3f), Vary(-20, 60)), Life: Vary(1, 2));
    }

    /// <param name="shift">Offset from places in the far sky to places in the world.</param>
    void Show(Painter p, Vector2 shift, Vector2 head, float dt)
    {
        float cool = broken ? Ease.Smooth((clock - breakAt) / COOL_TIME) : 0;
        if (!gone && (trailT -= dt) <= 0) AddPuff(head, cool);
        DrawTrail(p, shift);
        if (!gone) DrawHead(p, shift + head, cool);
        if (!broken) return;
        DrawFlash(p, shift + breakSpot);
        DrawSparks(p, shift, dt);
    }

    void AddPuff(Vector2 at, float soot)
    {
        trailT = TRAIL_STEP;
        trailN = Math.Min(trailN + 1, TRAIL);
        Array.Copy(trail, 0, trail, 1, trailN - 1);
        trail[0] = new(at, clock, soot);
    }

    /// <summary>Share of a puff's life that has passed.</summary>
    float Age(Puff puff) => Maths.Clamp01((clock - puff.Born) / Maths.Lerp(FIRE_LIFE, SMOKE_LIFE, puff.Soot));

    void DrawTrail(Painter p, Vector2 shift)
    {
        while (trailN > 0 && Age(trail[trailN - 1]) >= 1) trailN--;
        for (int i = trailN - 1; i >= 0; i--)
        {
            float age = Age(trail[i]), soot = trail[i].Soot;
            var color = Color.Lerp(Color.Lerp(FIRE, SMOKE, 2.2f * age), SOOT, soot).WithAlpha((0.7f + 0.1f * soot) * (1 - age));
            p.PixelSoft(shift + trail[i].At, 2.5f + (6.5f + 3 * soot) * age, color, ORDER, unlit: true);
        }
    }

    void DrawHead(Painter p, Vector2 at, float cool)
    {
        float hot = 1 - cool;
        if (hot > 0.01f)
        {
            p.PixelSoft(at, 2 + 9 * hot, FIRE.WithAlpha(0.35f * hot), ORDER, unlit: true);
            p.PixelSoft(at, 3, FIRE.WithAlpha(0.9f * hot), ORDER + 1, unlit: true);
        }
        bool dark = cool > 0.5f;
        var hull = Maths.Round(at - Vector2.One);
        p.Rect(hull, new(dark ? 3 : 2, 2), Color.Lerp(HEAD, HULL, cool), ORDER + 2, unlit: true);
        if (dark && Maths.Repeat(clock * EMBER_BLINKS, 1) < 0.45f)
            p.Rect(hull + Vector2.One, Vector2.One, EMBER, ORDER + 3, unlit: true);
    }

    void DrawFlash(Painter p, Vector2 at)
    {
        float spent = (clock - breakAt) / FLASH_TIME;
        if (spent >= 1) return;
        float left = (1 - spent) * (1 - spent), strength = left * Maths.Clamp01(spent / 0.08f), spread = Maths.Sqrt(spent);
        p.PixelSoft(at, 18 + 46 * spread, FIRE.WithAlpha(0.6f * strength), ORDER, unlit: true);
        p.PixelSoft(at, 8 + 18 * spread, BLAZE.WithAlpha(0.9f * strength), ORDER + 1, unlit: true);
        p.PixelSoft(at, 2 + 12 * left, Color.White.WithAlpha(strength), ORDER + 2, unlit: true);
    }

    /// <summary>Moves the sparks on, and draws them.</summary>
    void DrawSparks(Painter p, Vector2 shift, float dt)
    {
        foreach (ref var spark in sparks.AsSpan())
        {
            if (spark.Age >= spark.Life) continue;
            spark.Age += dt;
            spark.Vel -= new Vector2(SPARK_DRAG * spark.Vel.X, SPARK_FALL) * dt;
            spark.At += spark.Vel * dt;
            float spent = Maths.Clamp01(spark.Age / spark.Life);
            var color = Color.Lerp(HEAD, EMBER, 1.6f * spent).WithAlpha(1 - spent * spent);
            p.Rect(Maths.Round(shift + spark.At), Vector2.One, color, ORDER + 3, unlit: true);
        }
    }
}
