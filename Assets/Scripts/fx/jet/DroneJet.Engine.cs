namespace Tarnwel;

// The engine is idle, sputters, runs, or has stopped and pops a few times more.
public partial class DroneJet
{
    /// <summary>Seconds that the flame stand's engine test lasts, with its last pops and smoke.</summary>
    public const float REHEARSAL = 16.4f;

    /// <summary>Power from which the engine catches. Below, it only sputters.</summary>
    const float CATCHES = 0.2f;

    /// <summary>Power from which the engine burns steadily around a hot core.</summary>
    const float STEADY = 0.5f;

    /// <summary>Strength that the light of a cough or pop loses per second.</summary>
    const float FLASH_FADE = 4;

    /// <summary>Seconds after the stop at which the engine pops.</summary>
    static readonly float[] POP_DELAYS = [0.45f, 0.9f, 1.55f];

    /// <summary>
    /// running: whether the engine burns. stopped: whether it has gone out after burning; it doesn't sputter before its last pop.
    /// </summary>
    bool running, stopped;

    /// <summary>The last power at which the engine ran. It still decides the colours of what is left of the flame.</summary>
    float pLast;

    /// <summary>Strength that a cough or pop adds to the jet's light; it fades to 0.</summary>
    float flash;

    /// <summary>Times on the jet's clock at which the stopped engine still pops.</summary>
    readonly List<float> pops = new(POP_DELAYS.Length);

    /// <summary>Second of the engine test at which the power is let go.</summary>
    public const float CUT_AT = 12.6f;

    /// <summary>
    /// Returns the power at a second of an engine test: it sputters, catches, works, rises to full power and goes out.
    /// </summary>
    public static float Rehearsal(float t) => t switch
    {
        < 0.6f          => 0,
        < 3.6f          => 0.05f + 0.13f * (t - 0.6f) / 3,
        < 6.6f          => 0.2f + 0.28f * Ease.Smooth((t - 3.6f) / 3),
        < 9.6f          => 0.48f + 0.17f * Ease.Smooth((t - 6.6f) / 0.8f),
        < CUT_AT        => 0.65f + 0.35f * Ease.Smooth(t - 9.6f),
        < CUT_AT + 0.5f => 1 - 0.75f * Ease.Smooth((t - CUT_AT) * 2),
        _               => 0,
    };

    /// <summary>Returns the power as a share: 0 where the engine just catches, 1 at full power.</summary>
    static float PowerShare(float power) => Maths.Share(CATCHES, 1, power);

    /// <summary>Simulates a step.</summary>
    void Step(float dt)
    {
        float power = Maths.Clamp01(Power);
        clock += dt;
        if (power >= CATCHES) (pLast, running, stopped) = (power, true, false);
        else if (running) Stop();
        if (power <= 0) startT = -1;
        else if (pops.Count == 0) stopped = false;
        Emit(dt, power);
        Physics(dt);
        PuffPhysics(dt);
        flash = Math.Max(0, flash - FLASH_FADE * dt);
    }

    void Stop()
    {
        (running, stopped) = (false, true);
        pops.Clear();
        foreach (float delay in POP_DELAYS) pops.Add(clock + delay);
    }
}
