using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The workshop wakes: a charge runs along the floor and jolts the machines one by one, the lights slam on, the sand slides off,
// and the arm stretches. All moments here are shares of the waking.
public partial class PackWorkshop
{
    /// <summary>The moments at which the charge sets off, the lights first flicker, and the lights slam on.</summary>
    const float CHARGE = 0.18f, FIRST_FLICKER = 0.56f, SLAM = 0.61f;

    /// <summary>
    /// How long the lamp of a jolted machine flickers, how long one flicker is, and how long the building hops.
    /// </summary>
    const float FLICKER = 0.1f, BLINK = 0.02f, HOP = 0.03f;

    /// <summary>
    /// Moment at which the charge jolts each machine, and strength of the jolt as a share of the slam's.
    /// </summary>
    static readonly float[] REACH = [0.28f, 0.40f, 0.52f], JOLT_QUAKE = [0.5f, 0.65f, 0.8f];
    static readonly string[] FLASH_SFX = ["workshop_flash_forge", "workshop_flash_press", "workshop_flash_flask"];

    /// <summary>Grains of sand per second that slide off the workshop.</summary>
    const float SAND_GRAINS = 36;

    /// <summary>Place through which the claw passes as the arm stretches, on its way from Droop to Park.</summary>
    static readonly Vector2 STRETCH = new(25, 45);

    /// <summary>Jolts that have been felt: one for each of the CELLS machines, and then the slam.</summary>
    int quakes;

    /// <summary>How much of the waking is over, from 0 to 1; always 1 in other phases.</summary>
    float WakeShare => State == Phase.Waking ? wakeT / WAKE_TIME : 1;

    /// <summary>Rises smoothly from 0 to 1 between two moments of the waking.</summary>
    float Span(float from, float to) => Ease.Smooth((WakeShare - from) / (to - from));

    Mood PaintWake(float dt)
    {
        float t = WakeShare;
        Glow(Sign, 11, SIGN, 0.8f * Span(0.05f, 0.2f) * (1 - 0.5f * Span(0.5f, 0.9f)));
        if (t is > CHARGE and < 0.62f) Charge();
        Jolt(t);
        if (t is > 0.3f and < 0.75f && SharedRandom.Chance(SAND_GRAINS * dt)) ShedSand();
        armAt = Droop + (STRETCH - Droop) * Span(0.62f, 0.78f) + (Park - STRETCH) * Span(0.8f, 0.95f);
        if (t > 0.82f) Smoke(dt, period: 5);
        int lit = t switch { < 0.55f => 0, < 0.6f => 1, < 0.65f => 2, < 0.7f => 3, _ => ARM_LAMPS };
        return new(Sleep: 1 - Span(0.28f, 0.7f), ArmSleep: 1 - Span(0.52f, 0.72f), Sand: 1 - Span(0.3f, 0.72f), lit);

        void Charge()
        {
            float head = Maths.Lerp(Cable.X, CableEnd, Span(CHARGE, 0.55f));
            CablePulse(head, length: 24, white: 3);
            Glow(new(head, Cable.Y), 5, ENERGY_GLOW, 0.5f);
        }
    }

    void Jolt(float t)
    {
        for (; quakes < CELLS && t >= REACH[quakes]; quakes++)
        {
            Quake(JOLT_QUAKE[quakes], seconds: 0.6f);
            Sfx.At(FLASH_SFX[quakes], X + MACHINE_X[quakes]);
        }
        if (quakes == CELLS && t >= SLAM)
        {
            Quake(share: 1, seconds: 1.1f);
            quakes++;
        }
        bool hops = false;
        for (int i = 0; i < CELLS; i++)
        {
            float since = t - REACH[i];
            lampState[i] = since < 0 || since < FLICKER && (int)(since / BLINK) % 2 == 1 ? LAMP_OFF : LAMP_DIM;
            hops |= since is >= 0 and < HOP;
        }
        body.Object.LocalPosition = Up(hops ? 1 : 0);
    }

    void ShedSand() =>
        Motes.Emit(ToWorld(new(Vary(-80, 100), Vary(60, 90))), new(Vary(-4, 4), 0), life: Vary(0.6f, 1), SAND, size: 1,
            accel: new(0, -200), order: Band + L_MOTES);

    /// <summary>How far the lights are up, from 0 to 1. They flicker twice before they stay on.</summary>
    float LightUp() => State switch
    {
        Phase.Asleep => 0,
        Phase.Waking => WakeShare switch
        {
            < FIRST_FLICKER => 0,
            < 0.58f => 0.7f,
            < SLAM => 0.05f,
            < 0.63f => 0.8f,
            _ => 0.2f + 0.8f * Span(0.66f, 0.86f),
        },
        _ => 1 - PowerDown,
    };

    /// <summary>
    /// Light of the white flashes: one for each jolt, one for the lights' first flicker, and a long one for the slam.
    /// </summary>
    static float WakeBurst(float t)
    {
        float burst = Math.Max(0.6f * Spike(t, FIRST_FLICKER, 0.03f), Spike(t, SLAM, 0.3f));
        foreach (float jolt in REACH) burst = Math.Max(burst, 0.4f * Spike(t, jolt, 0.07f));
        return burst;
    }

    /// <summary>A flash that begins at the moment "at" and dies away within "len".</summary>
    static float Spike(float t, float at, float len) => t < at ? 0 : Ease.InQuad(1 - (t - at) / len);
}
