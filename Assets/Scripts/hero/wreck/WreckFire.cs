namespace Tarnwel;

/// <summary>The ground burns where a walker blew up, and the creatures that walk through the fire burn too.</summary>
[NotSaved("огонь горит несколько секунд")]
public sealed partial class WreckFire : Component
{
    /// <summary>Seconds between two burns of the creatures in the fire.</summary>
    const float TICK = 0.25f;

    /// <summary>Seconds in which the fire grows.</summary>
    const float RISE = 0.35f;

    /// <summary>Seconds in which it dies down.</summary>
    const float FADE = 1.6f;

    /// <summary>Seconds that are left for smoke and embers afterwards.</summary>
    const float TAIL = 2;

    /// <summary>Height in pixels above which the fire doesn't reach a creature.</summary>
    const float REACH_UP = 30;

    static readonly Color
        CORE = new(1, 0.95f, 0.62f), MID = new(1, 0.62f, 0.18f), SMOKE = new(0.16f, 0.13f, 0.12f), GLOW = new(1, 0.50f, 0.15f);

    /// <summary>
    /// The fire's middle and half its width in pixels; seconds that it burns, and its age; and its damage per second.
    /// </summary>
    float x, half, life, t, dps;

    /// <summary>Seconds until the creatures in the fire are burnt again.</summary>
    float tick;

    /// <summary>Embers and puffs of smoke that are due; whole ones fly off.</summary>
    float emberAcc, smokeAcc;

    public static void Spawn(World w, float x)
    {
        var cfg = GameConfig.I.protagonist;
        if (cfg.fireTime <= 0 || cfg.fireHalf <= 0) return;
        var fire = new SceneObject("WreckFire", w.Stage).Add<WreckFire>();
        (fire.x, fire.half, fire.life, fire.dps) = (x, cfg.fireHalf, cfg.fireTime, cfg.fireDps);
        fire.Build();
    }

    /// <summary>Strength of the fire, 0 to 1.</summary>
    public float Strength => Maths.Clamp01(t / RISE) * Maths.Clamp01((life - t) / Math.Min(life, FADE));

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        t += dt;
        if (t >= life + TAIL)
        {
            Object.Discard();
            return;
        }
        float k = Strength;
        tick -= dt;
        if (tick <= 0)
        {
            tick += TICK;
            if (k > 0 && dps > 0 && World.I.Lives()) Burn(World.I, (0.4f + 0.6f * k) * half);
        }
        foreach (var tongue in tongues) Show(tongue);
        Embers(k, dt);
        Smoke(k, dt);
        float flicker = 0.75f + 0.25f * Maths.Perlin(9 * t, 0.01f * x);
        Painter.I.Glow(new(x, 14), 1.3f * half + 14, GLOW.WithAlpha(0.4f * k * flicker), Entity.ORDER_OVERLAY - 5);
    }

    void Burn(World w, float reach)
    {
        for (int i = w.Enemies.Count - 1; i >= 0; i--)
        {
            if (i >= w.Enemies.Count || w.Enemies[i] is not { } enemy || !enemy.Lives()) continue;
            if (enemy.Flies || enemy.Pos.Y > REACH_UP || Math.Abs(enemy.X - x) > reach) continue;
            enemy.Ignite();
            enemy.Hit(dps * TICK, Harm.Fire, enemy.AimPoint);
        }
    }

    void Embers(float k, float dt)
    {
        for (emberAcc += 14 * k * dt; emberAcc >= 1; emberAcc--)
            Motes.Emit(new(x + 0.8f * Vary(-half, half), Vary(8, 22)), new(Vary(-14, 14), Vary(30, 80)), life: Vary(0.6f, 1.3f),
                Color.Lerp(CORE, MID, SharedRandom.Value), size: 1, accel: new(0, -30), drag: 0.6f, twinkle: 18, unlit: true);
    }

    void Smoke(float k, float dt)
    {
        for (smokeAcc += 9 * k * dt; smokeAcc >= 1; smokeAcc--)
            Motes.Emit(new(x + 0.6f * Vary(-half, half), Vary(22, 34)), new(Vary(-4, 4), Vary(12, 24)), life: Vary(1.4f, 2.4f),
                SMOKE.WithAlpha(0.32f * k), size: 2.2f, Motes.Look.Puff, drag: 0.8f, grow: 2.8f);
    }
}
