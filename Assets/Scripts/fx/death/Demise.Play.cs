namespace Tarnwel;

// Plays a death that has been built.
public sealed partial class Demise
{
    /// <summary>Seconds between two bullets that go through the body.</summary>
    const float HOLE_EVERY = 0.045f;

    /// <summary>Seconds after which a body that was shot falls apart.</summary>
    const float SPLIT = 0.5f;

    /// <summary>Seconds that a laser takes to burn through a body, which then falls.</summary>
    const float BURN_THROUGH = 0.55f;

    /// <summary>Seconds in which fire eats a body.</summary>
    const float BURN_OUT = 1.3f;

    static readonly int S_T = Shaders.Id("_T"), S_JERK = Shaders.Id("_Jerk"), S_BURN = Shaders.Id("_Burn");

    /// <summary>A short flash on the body.</summary>
    /// <param name="Start">Second at which the flash begins.</param>
    /// <param name="Dur">Seconds for which it lasts.</param>
    /// <param name="Power">Its strength at first.</param>
    /// <param name="Pos">World x, and height above the ground under the body.</param>
    readonly record struct Glint(float Start, float Dur, float Radius, float Power, Vector2 Pos, Color Col);

    readonly List<Glint> glints = [];

    /// <summary>The light that an explosion, a laser or fire throws on everything near; null for bullets.</summary>
    Light2D glow;

    /// <summary>Strength of the glow at first, and the second at which it ends.</summary>
    float glowPeak, glowEnd;

    /// <summary>Puffs of smoke that are due; the fraction waits for the next frame.</summary>
    float smokeAcc;

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        clock += dt;
        float jerk = harm == Harm.Bullet && clock < SPLIT ? Jerk() : 0, burnt = clock / BURN_OUT;
        foreach (var m in mats)
        {
            m.Values.Set(S_T, clock);
            m.Values.Set(S_JERK, jerk);
            if (harm == Harm.Fire) SetBurn(m, burnt, flames: Math.Max(1 - burnt, 0));
        }
        if (Painter.I != null) ShowGlints();
        if (glow.Lives()) glow.Intensity = glowPeak * Maths.Clamp01(1 - clock / glowEnd);
        Smoke(dt);
        if (clock >= life) Object.Discard();
    }

    void ShowGlints()
    {
        foreach (var glint in glints)
        {
            float age = clock - glint.Start;
            if (glint.Start > clock || clock >= glint.Start + glint.Dur) continue;
            Flash.Burst(Object.Position + glint.Pos, glint.Radius, glint.Col, order + 2, glint.Power * (1 - age / glint.Dur),
                soft: true);
        }
    }

    /// <summary>Lights up the surroundings of the body.</summary>
    /// <param name="peak">Strength of the light at first.</param>
    /// <param name="end">Second at which it is gone.</param>
    void Shine(Color color, float peak, float end)
    {
        (glowPeak, glowEnd) = (peak, end);
        var fallenMiddle = body.Center with { Y = body.Center.Y - drop };
        glow = World.MakeLight(Object, fallenMiddle, peak, color, scale: 0.35f + 0.4f * scale, managed: false);
    }

    /// <summary>Pixels by which the last bullet pushes the body aside now.</summary>
    float Jerk()
    {
        // Pixels of a push, and the factor for every other one, which goes back.
        const float PUSH = 1.5f, BACK = -0.6f;

        // Seconds in which a push dies away.
        const float DIES = 0.04f;
        int bullet = (int)(clock / HOLE_EVERY);
        return Math.Max(1 - (clock - bullet * HOLE_EVERY) / DIES, 0) * PUSH * (bullet % 2 == 1 ? BACK : 1);
    }

    /// <summary>Adds the smoke of a body that burns.</summary>
    void Smoke(float dt)
    {
        if (harm == Harm.Fire) SmokeOfFire(dt);
        else if (harm == Harm.Laser) SmokeOfLaser(dt);
    }

    /// <summary>Adds black smoke above what is left of the body.</summary>
    void SmokeOfFire(float dt)
    {
        // Seconds for which the body smokes, and puffs per second.
        const float SMOKES = 1.8f, RATE = 24;
        if (clock >= SMOKES) return;
        float unburnt = Math.Max(1 - clock / BURN_OUT, 0.1f), low = body.Y - Fallen(clock);
        for (smokeAcc += dt * scale * RATE; smokeAcc >= 1; smokeAcc--)
        {
            float x = AnyX(), y = Math.Max(low + Vary(0.6f, 1.1f) * body.H * unburnt, 2);
            Puff(DemiseSmoke.Kind.Coal, new(x, y), r: S(Vary(3, 4.6f)), grow: S(9), life: Vary(1.4f, 2.2f),
                alpha: 0.5f, rise: Vary(30, 50), drift: 7, order + 2);
        }
    }

    /// <summary>Adds grey smoke behind the body, and then behind its ashes on the ground.</summary>
    void SmokeOfLaser(float dt)
    {
        // Seconds for which the body smokes, and for which it does so strongly.
        const float SMOKES = 2.15f, STRONG = 1.05f;

        // Puffs per second while it smokes strongly, and after that.
        const float RATE = 11, LATER = 6;
        if (clock >= SMOKES) return;
        float fallen = Fallen(Math.Max(clock - BURN_THROUGH, 0));
        for (smokeAcc += dt * scale * (clock < STRONG ? RATE : LATER); smokeAcc >= 1; smokeAcc--)
        {
            float x = AnyX(), y = clock > landAt + 0.3f ? Vary(0, 5) : Vary(body.Y, body.Top) - fallen;
            Puff(DemiseSmoke.Kind.Ash, new(x, y), r: S(Vary(2.4f, 3.6f)), grow: S(10), life: Vary(1.4f, 2.2f),
                alpha: 0.45f, rise: Vary(26, 46), drift: 5, order - 1);
        }
    }

    /// <summary>Adds a puff of smoke. Like all places here, "at" counts from the ground under the body.</summary>
    void Puff(DemiseSmoke.Kind kind, Vector2 at, float r, float grow, float life, float alpha, float rise, float drift,
        int sortingOrder) =>
        DemiseSmoke.Puff(kind, Object.Position + at, r, grow, life, alpha, rise, drift, sortingOrder);

    /// <summary>A random place along the body, not too near to its ends.</summary>
    float AnyX() => Vary(body.X + 0.15f * body.W, body.X + 0.85f * body.W);

    /// <summary>Pixels by which the body has come down after falling for some seconds.</summary>
    float Fallen(float seconds) => Math.Min(drop, GRAVITY / 2 * seconds * seconds);
}
