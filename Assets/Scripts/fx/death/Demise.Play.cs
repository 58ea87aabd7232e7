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
    /// <param name="At">Second at which it begins.</param>
    /// <param name="Dur">Seconds for which it lasts.</param>
    readonly record struct Glint(float At, float Dur, float Radius, float Power, Vector2 Pos, Color Col);

    readonly List<Glint> glints = [];

    /// <summary>The light that the death's fire throws on everything near.</summary>
    Light2D glow;

    /// <summary>Strength of the glow at first, and the second at which it ends.</summary>
    float glowPeak, glowEnd;

    /// <summary>Puffs of smoke that are due.</summary>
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
            if (harm == Harm.Fire) m.Values.Set(S_BURN, new Vector4(1.2f, burnt, Math.Max(1 - burnt, 0), 0));
        }
        if (Painter.I != null)
            foreach (var g in glints)
                if (g.At <= clock && clock < g.At + g.Dur)
                    Flash.Burst(g.Pos, g.Radius, g.Col, order + 2, g.Power * (1 - (clock - g.At) / g.Dur), soft: true);
        if (glow.Lives()) glow.Intensity = glowPeak * Maths.Clamp01(1 - clock / glowEnd);
        Smoke(dt);
        if (clock >= life) Object.Discard();
    }

    /// <summary>Lights up the surroundings of the body.</summary>
    void Shine(Color color, float peak, float end)
    {
        (glowPeak, glowEnd) = (peak, end);
        var foot = body.Center with { Y = body.Center.Y - drop };
        glow = World.MakeLight(Object, foot, peak, color, 0.35f + 0.4f * scale, managed: false);
    }

    /// <summary>Pixels by which the last bullet pushes the body aside now.</summary>
    float Jerk()
    {
        int n = (int)(clock / HOLE_EVERY);
        return Math.Max(1 - (clock - n * HOLE_EVERY) / 0.04f, 0) * 1.5f * (n % 2 == 1 ? -0.6f : 1);
    }

    /// <summary>Adds the smoke of a body that burns.</summary>
    void Smoke(float dt)
    {
        bool fire = harm == Harm.Fire;
        if (!fire && harm != Harm.Laser || clock >= (fire ? 1.8f : 2.15f)) return;
        float falling = fire ? clock : Math.Max(clock - BURN_THROUGH, 0);
        float fallen = Math.Min(drop, GRAVITY / 2 * falling * falling);
        smokeAcc += dt * scale * (fire ? 24 : clock < 1.05f ? 11 : 6);
        for (; smokeAcc >= 1; smokeAcc--)
        {
            float x = Vary(body.X + 0.15f * body.W, body.X + 0.85f * body.W);
            if (fire)
            {
                float left = Math.Max(1 - clock / BURN_OUT, 0.1f),
                    y = Math.Max(body.Y - fallen + Vary(0.6f, 1.1f) * body.H * left, 2);
                DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, new(x, y), r: S(Vary(3, 4.6f)), grow: S(9), life: Vary(1.4f, 2.2f),
                    alpha: 0.5f, rise: Vary(30, 50), drift: 7, order + 2);
            }
            else
            {
                float y = clock > landAt + 0.3f ? Vary(0, 5) : Vary(body.Y, body.Top) - fallen;
                DemiseSmoke.Puff(DemiseSmoke.Kind.Ash, new(x, y), r: S(Vary(2.4f, 3.6f)), grow: S(10), life: Vary(1.4f, 2.2f),
                    alpha: 0.45f, rise: Vary(26, 46), drift: 5, order - 1);
            }
        }
    }
}
