namespace Tarnwel;

// Before a turret's orb bursts, its cracks flare, ever faster, and spit sparks and smoke.
public partial class OrbDeath
{
    /// <summary>Frame of the death's picture up to which the flares have gone off.</summary>
    int frameSeen = -1;

    /// <summary>Numbers of sparks and of smoke clouds that are due; the fraction waits for the next frame.</summary>
    float sparkClock, smokeClock;

    /// <summary>
    /// Shows the orb's last seconds. The agony's progress is 1 when the orb goes still, and goes on growing until it bursts.
    /// </summary>
    void Agony(float dt)
    {
        float progress = t / STILL_AT, pulse = Pulse();
        float level = t >= STILL_AT ? 0.2f : pulse * 0.45f + progress * progress * 0.88f + 0.12f;
        P.Glow(mid, pulse * 7 + Math.Min(progress, 1) * 16 + 15, new(1, 0.36f, 0.2f, level * 0.2f), order - 2);
        P.Glow(mid, progress * 5 + 9, new(1, 0.6f, 0.4f, level * 0.14f), order - 1);
        orbLight.Intensity = level * 1.7f + 0.15f;
        int frame = (int)(t * FPS);
        foreach (int at in PULSES)
            if (at > frameSeen && at <= frame) Flare((float)at / STILL_FRAME);
        frameSeen = frame;
        if (t >= STILL_AT) return;
        for (sparkClock += (progress * progress * 30 + 1.5f) * dt; sparkClock >= 1; sparkClock--) CrackSpark(progress);
        for (smokeClock += (progress * 9 + 1) * dt; smokeClock >= 1; smokeClock--)
            Add(new Cloud
            {
                Pos = mid + SharedRandom.InCircle * 9 + new Vector2(0, 4), Vel = new(Vary(-4, 4), Vary(10, 18)),
                Life = Vary(0.9f, 1.5f), R0 = 1, R1 = Vary(2.5f, 4), Drag = 0.6f, Alpha = 0.4f, Col = SMOKE, Order = SMOKE_ORDER,
                Warm = 0.6f,
            });
    }

    /// <summary>Returns how brightly the cracks flare now, 0 to 1. The first three flares are weaker.</summary>
    float Pulse()
    {
        float most = 0;
        for (int k = 0; k < PULSES.Length; k++)
            if (t * FPS - PULSES[k] is >= 0 and < 2 and var since) most = Math.Max(most, (1 - since / 2) * (k < 3 ? 0.55f : 1));
        return most;
    }

    void Flare(float strength)
    {
        Shake(strength * 1.6f + 0.5f, seconds: 0.12f);
        for (int i = Maths.RoundInt(strength * 7) + 3; i > 0; i--) CrackSpark(strength);
    }

    void CrackSpark(float strength)
    {
        var way = Maths.Direction(Vary(-0.25f, 1.25f) * Maths.PI);
        Add(new Bit
        {
            Kind = Kind.Spark, Pos = mid + way * Vary(9, 14), Vel = way * Vary(40, 60 * strength + 90) + new Vector2(0, 20),
            Heat = Vary(0.7f, 1), Cool = Vary(1.2f, 2.2f), Drag = 1.6f, Size = 1,
        });
    }
}
