namespace Tarnwel;

// The fire and smoke of a thrown astronaut's jet.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds of a burst's flash.</summary>
    const float FLARE_T = 0.18f;

    /// <summary>Seconds for which the jet burns after the top of the arc.</summary>
    const float APEX_BURN = 0.22f;

    /// <summary>The flash's radius, and its height above the feet, in pixels.</summary>
    const float FLARE_R = 14, FLARE_UP = 4;

    /// <summary>Pixels from the feet to the nozzle, backward and upward.</summary>
    const float JET_BACK = 3.5f, JET_UP = 6;

    /// <summary>Motes of fire and of dust in a burst.</summary>
    const int BURST_FIRE = 28, BURST_DUST = 8;

    /// <summary>Motes per second of the steady jet, and of the braking one.</summary>
    const int JET_RATE = 70, BRAKE_RATE = 90;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_SMOKE = 4, O_FIRE = 5;

    static readonly Color JET_CORE = new(1, 0.92f, 0.6f), JET_FIRE = new(1, 0.55f, 0.18f),
        JET_SMOKE = new(0.62f, 0.6f, 0.62f, 0.7f);

    /// <summary>Seconds since a burst; negative without one.</summary>
    float flareT = -1;

    /// <summary>Motes of fire that are due; the fraction waits for the next frame.</summary>
    float jetAcc;

    /// <summary>Whether the jet burns: just after the top of the arc, and from the braking on.</summary>
    bool Jetting => landStep != Landing.Flying || apexT is >= 0 and < APEX_BURN;
    Vector2 Nozzle => new(x - JET_BACK * face, y + JET_UP);

    /// <summary>Shows the jet starting with a flash.</summary>
    /// <param name="onDeck">Whether it also blows dust off the floor.</param>
    void StartJet(bool onDeck)
    {
        flareT = 0;
        Sfx.At("astro_jet_burst", x, y);
        for (int i = 0; i < BURST_FIRE; i++)
            Fire(spread: 1, vel: new(Vary(-45, 45), -Vary(60, 160)), life: Vary(0.12f, 0.3f), coreOdds: 0.4f,
                size: Vary(1.5f, 2.5f));
        for (int i = 0; onDeck && i < BURST_DUST; i++)
            Smoke(new(Nozzle.X, FloorAt(x) + 1), vel: new(Vary(-40, 40), Vary(4, 18)), life: Vary(0.4f, 0.8f),
                size: Vary(2, 3), rise: 6);
    }

    void ShowJet(float dt)
    {
        if (Jetting) jetAcc += (landStep == Landing.Braking ? BRAKE_RATE : JET_RATE) * dt;
        for (; jetAcc >= 1; jetAcc--)
        {
            Fire(spread: 0.6f, vel: new(Vary(-10, 10) + 0.3f * vx, -Vary(50, 110)), life: Vary(0.08f, 0.2f), coreOdds: 0.35f,
                size: Vary(1, 1.8f));
            if (SharedRandom.Chance(0.3f))
                Smoke(Nozzle - new Vector2(0, 3), vel: new(Vary(-14, 14), -Vary(15, 35)), life: Vary(0.3f, 0.6f),
                    size: Vary(1.5f, 2.5f), rise: 8);
        }
        if (flareT < 0) return;
        flareT += dt;
        float k = 1 - flareT / FLARE_T;
        if (k <= 0) flareT = -1;
        else Flash.Burst(new(Nozzle.X, y + FLARE_UP), Maths.Lerp(0.6f, 1, k) * FLARE_R, JET_FIRE, body.Order + O_FIRE,
            power: k * k);
    }

    /// <summary>Adds one mote of fire at the nozzle; coreOdds is the chance, 0 to 1, that it has the bright colour.</summary>
    void Fire(float spread, Vector2 vel, float life, float coreOdds, float size) =>
        Motes.Emit(Nozzle + new Vector2(Vary(-spread, spread), 0), vel, life,
            SharedRandom.Chance(coreOdds) ? JET_CORE : JET_FIRE, size, Motes.Look.Fire, drag: 2, grow: -0.5f,
            order: body.Order + O_FIRE, unlit: true);

    void Smoke(Vector2 at, Vector2 vel, float life, float size, float rise) =>
        Motes.Emit(at, vel, life, JET_SMOKE, size, Motes.Look.Puff, accel: new(0, rise), drag: 1.5f, grow: 1.2f,
            order: body.Order + O_SMOKE);
}
