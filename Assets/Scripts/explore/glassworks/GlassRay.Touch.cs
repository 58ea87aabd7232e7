namespace Tarnwel;

// What happens where the ray touches something: sparks, smoke and a sound.
public sealed partial class GlassRay
{
    /// <summary>Maximum number of sparks at a time.</summary>
    const int SPARKS = 24;

    /// <summary>Number of sparks at the first touch: at full power, and at least.</summary>
    const int SPARK_BURST = 12, LEAST_BURST = 3;

    /// <summary>Maximum number of puffs of smoke at a time.</summary>
    const int PUFFS = 10;

    /// <summary>Per second of full light: sparks from the ground, sparks from the lens, and puffs of smoke.</summary>
    const float SPARK_RATE_GROUND = 14, SPARK_RATE_LENS = 5, PUFF_RATE = 3.2f;

    /// <summary>Pixels per second squared by which sparks fall, and the air's drag on them.</summary>
    const float SPARK_GRAVITY = 170, SPARK_DRAG = 1.2f;

    /// <summary>Speed of the sparks of a first touch, as a multiple of the usual one.</summary>
    const float BURST_KICK = 1.5f;

    /// <summary>Seconds that a puff of smoke lasts.</summary>
    const float PUFF_LIFE = 2.2f;

    /// <summary>Greatest opacity of a puff.</summary>
    const float PUFF_ALPHA = 0.5f;

    /// <summary>Pixels per second by which a full wind drives a puff.</summary>
    const float PUFF_WIND = 14;

    /// <summary>Depth at which a puff is drawn.</summary>
    const float PUFF_Z = -0.025f;

    /// <summary>
    /// A ray is heard when its end has been slower than STILL_SPEED pixels per second for SETTLE seconds: on a lens once, on the
    /// ground again wherever it is at least NEW_SPOT pixels from the last place.
    /// </summary>
    const float STILL_SPEED = 12, SETTLE = 0.1f, NEW_SPOT = 3;

    static readonly Color SMOKE = new(0.95f, 0.92f, 0.87f);

    /// <summary>The colours that a spark goes through, and the shares of its life at which it takes the second and later ones.</summary>
    static readonly Color[] SPARK_STEPS =
        [new(1, 0.98f, 0.85f), new(1, 0.85f, 0.3f), new(1, 0.52f, 0.12f), new(0.78f, 0.27f, 0.08f)];
    static readonly float[] SPARK_AT = [0.2f, 0.45f, 0.75f];

    /// <summary>A puff of smoke, free while its sprite is hidden. Size: pixels across at its end.</summary>
    record struct Mote(SpriteRenderer Sr, Vector2 P = default, Vector2 V = default, float Life = 0, float Size = 0,
        float Age = 0);

    readonly Mote[] puffs = new Mote[PUFFS];
    PixelSparks sparks;

    /// <summary>Pixels across the picture of a puff.</summary>
    float puffSize;

    /// <summary>Sparks and puffs that are due.</summary>
    float sparkAcc, puffAcc;

    /// <summary>Seconds for which the ray's end has been still.</summary>
    float stillT;

    /// <summary>What the ray was last heard to touch, and where.</summary>
    Hit soundHit;
    Vector2 soundAt;

    /// <summary>Makes a pool of the glassworks' golden sparks.</summary>
    public static PixelSparks Sparks(SceneObject parent, string name, int count, int order, float gravity) =>
        new(parent, name, count, order, Paint(parent), Pixel, SPARK_STEPS, SPARK_AT, gravity, SPARK_DRAG);

    static Material Paint(SceneObject owner)
    {
        var paint = PixelSparks.Paint();
        OwnedAssets.Hold(owner, paint);
        return paint;
    }

    void MakePuffs(Sprite dot)
    {
        var paint = Paint(Object);
        foreach (ref var puff in puffs.AsSpan()) puff = new(PixelSparks.Make(Object, "smoke", dot, ORDER_SMOKE, paint));
        puffSize = dot.Rect.W / dot.PixelsPerUnit;
    }

    void TouchSound(float moved, float dt)
    {
        stillT = moved <= STILL_SPEED * dt ? stillT + dt : 0;
        if (hit == Hit.None) soundHit = Hit.None;
        if (hit == Hit.None || stillT < SETTLE) return;
        if (hit == soundHit && (hit == Hit.Lens || (end - soundAt).Length() < NEW_SPOT)) return;
        (soundHit, soundAt) = (hit, end);
        Sfx.At(hit == Hit.Lens ? "glass_ray_lens" : "glass_ray_ground", end.X, end.Y);
    }

    void Burst(Vector2 dir)
    {
        since = 0;
        for (int i = Math.Max(LEAST_BURST, Maths.RoundInt(SPARK_BURST * power)); i > 0; i--) Spark(dir, BURST_KICK);
        if (hit == Hit.Ground) Puff();
    }

    /// <param name="dose">Seconds of full light.</param>
    void Scorch(Vector2 dir, float dose)
    {
        sparkAcc += dose * (hit == Hit.Ground ? SPARK_RATE_GROUND : SPARK_RATE_LENS);
        for (; sparkAcc >= 1; sparkAcc--) Spark(dir, kick: 1);
        if (hit != Hit.Ground) return;
        for (puffAcc += dose * PUFF_RATE; puffAcc >= 1; puffAcc--) Puff();
    }

    void Spark(Vector2 dir, float kick)
    {
        const float FLATTEST = 0.25f, SCATTER = 0.9f;
        float mirrored = Math.Clamp(Maths.Atan2(-dir.Y, dir.X) + Vary(-SCATTER, SCATTER), FLATTEST, Maths.PI - FLATTEST);
        var speed = hit == Hit.Ground ? Vary(30, 85) * Maths.Direction(mirrored) : Vary(14, 45) * SharedRandom.OnCircle;
        sparks.Emit(end + 1.5f * SharedRandom.InCircle, speed * kick, life: Vary(0.35f, 0.85f),
            big: kick > 1 && SharedRandom.Chance(0.5f));
    }

    void Puff()
    {
        int free = Array.FindIndex(puffs, static puff => !puff.Sr.Enabled);
        if (free < 0) return;
        var drift = new Vector2((Weather.I.Alive()?.WindNow ?? 0) * PUFF_WIND + Vary(-4, 4), Vary(12, 20));
        puffs[free] = new(puffs[free].Sr, end + new Vector2(Vary(-3, 3), 1), drift, PUFF_LIFE * Vary(0.75f, 1.15f), Vary(14, 22));
        (puffs[free].Sr.Enabled, puffs[free].Sr.Color) = (true, Color.Clear);
    }

    void StepMotes(float dt, float sun)
    {
        sparks.Step(dt, Math.Max(sun, 0.3f) * seen);
        foreach (ref var puff in puffs.AsSpan())
        {
            if (!puff.Sr.Enabled) continue;
            float t = (puff.Age += dt) / puff.Life;
            puff.V *= new Vector2(1, 1 - 0.5f * dt);
            puff.P += puff.V * dt;
            puff.Sr.Enabled = t < 1;
            puff.Sr.Color = SMOKE.WithAlpha(Ease.Smooth(t / 0.15f) * (1 - Ease.Smooth(t)) * PUFF_ALPHA * seen);
            (puff.Sr.Object.Position, puff.Sr.Object.Z) = (puff.P, PUFF_Z);
            puff.Sr.Object.Scale = new(Maths.Lerp(0.35f, 1, MathF.Sqrt(t)) * puff.Size / puffSize);
        }
    }
}
