namespace Tarnwel;

// The countdown on the tower: steam and frost, the ignition, the clamps, the lift-off.
public partial class RocketFlight
{
    /// <summary>
    /// Seconds from the countdown's start until the engine is lit (T_IGNITE), spools up (T_SPOOL) and begins to rise to full
    /// thrust (T_FULL), the clamps let go, and the rocket lifts off.
    /// </summary>
    const float T_IGNITE = 3.2f, T_SPOOL = 4.6f, T_FULL = 6.2f, T_CLAMPS = 7.3f, T_LIFT = 8.2f;

    /// <summary>Seconds in which the countdown's sound fades after the ignition.</summary>
    const float COUNT_FADE = 1.6f;

    /// <summary>Seconds in which the thrust would rise from 0 to 1.</summary>
    const float THRUST_TIME = 0.9f;

    /// <summary>Flakes of frost per second, and puffs of smoke per second at full thrust.</summary>
    const float FROST_RATE = 18, PAD_RATE = 80;

    /// <summary>Puffs of steam when the clamps open.</summary>
    const int CLAMP_PUFFS = 24;

    /// <summary>Random seeds of the smoke and of the steam.</summary>
    const int PAD_SEED = 41, STEAM_SEED = 43;

    static readonly Color ICE = new(0.86f, 0.93f, 1);

    PadClouds clouds;

    /// <summary>Whether the engine has been lit.</summary>
    bool ignited;

    /// <summary>True once the clamps have let go of the rocket; false while they hold it.</summary>
    bool clamped;

    /// <summary>Puffs of smoke and of steam, and flakes of frost, that are due; fractions wait for the next frame.</summary>
    float padAcc, steamAcc, iceAcc;

    void Countdown(float dt)
    {
        if (t < 0) return;
        // Share of the time before the ignition that is over.
        float waited = Maths.Clamp01(t / T_IGNITE);
        float gain = t < T_IGNITE ? Maths.Lerp(0.35f, 1, waited) : 1 - Maths.Clamp01((t - T_IGNITE) / COUNT_FADE);
        FlightCore.LoopSound(this, "rocket_countdown", gain, seat);
        Vent(dt * Maths.Lerp(10, 46, waited) * (t < T_FULL ? 1 : 0.4f));
        Frost(dt);
        float tremor = t switch
        {
            < T_IGNITE => 0.6f * waited,
            < T_FULL => Maths.Lerp(1.2f, 3.2f, Maths.Share(T_IGNITE, T_FULL, t)),
            _ => 4.2f,
        };
        w.Shake(tremor, time: 0.25f, axisX, swell: false);

        if (t >= T_IGNITE) Burn(dt);
        if (t >= T_CLAMPS && !clamped) OpenClamps();
        if (t >= T_LIFT) LiftOff();
    }

    void Burn(float dt)
    {
        if (!ignited)
        {
            ignited = true;
            GroundJolt.Hit(axisX, height: 4, reach: 420, push: 0, heroPush: 0, dir: 0);
            Sfx.Sky("rocket_ignite");
            Log.Info("Взлёт ракеты: зажигание");
        }
        body.Power = t switch
        {
            < T_SPOOL => 0.14f + 0.05f * Maths.Sin(23 * t),
            < T_FULL => Maths.Lerp(0.3f, 0.6f, Maths.Share(T_SPOOL, T_FULL, t)),
            _ => Maths.Toward(body.Power, 1, dt / THRUST_TIME),
        };
        PadSmoke(dt, near: 1);
        body.Sparks(dt, floor: 0);
    }

    void OpenClamps()
    {
        clamped = true;
        w.RocketBuild.ReleaseClamps();
        w.Shake(amp: 7, time: 0.5f, axisX, swell: false);
        for (int i = 0; i < CLAMP_PUFFS; i++)
            clouds.Steam.Add(new(axisX - Vary(30, 46), Vary(40, 190)), new(-Vary(40, 140), Vary(-10, 40)), life: Vary(1.2f, 2.2f),
                size: Vary(2.5f, 4), drag: 2, rise: 5, jit: 12, amt: 1);
        Log.Info("Взлёт ракеты: захваты отошли");
    }

    void LiftOff()
    {
        GroundJolt.Hit(axisX, height: 6, reach: 520, push: 0, heroPush: 0, dir: 0);
        Sfx.Sky("rocket_liftoff");
        w.Shake(amp: 8, time: 0.6f, axisX, swell: false);
        Go(Stage.Ascent);
        GameStats.Mark("rocket_launch");
        Log.Info("Взлёт ракеты: отрыв");
    }

    /// <summary>Lets steam out at the tower's foot.</summary>
    /// <param name="puffs">Number of puffs for this frame, also a fraction.</param>
    void Vent(float puffs)
    {
        for (steamAcc += puffs; steamAcc >= 1; steamAcc--)
        {
            int side = AnySide;
            clouds.Steam.Add(new(axisX + side * Vary(42, 60), Vary(6, 44)), new(side * Vary(20, 80), Vary(4, 30)),
                life: Vary(1.8f, 3.2f), size: Vary(2.5f, 4.5f), drag: 1.2f, rise: 7, jit: 14, amt: 0.8f);
        }
    }

    /// <summary>Lets flakes of frost fall off the hull.</summary>
    void Frost(float dt)
    {
        for (iceAcc += FROST_RATE * dt; iceAcc >= 1; iceAcc--)
        {
            int side = AnySide;
            Motes.Emit(new(axisX + side * Vary(10, 50), Vary(70, 230)), new(side * Vary(4, 24), Vary(-30, -8)),
                life: Vary(1.8f, 3), ICE, size: Vary(1.4f, 4), Motes.Look.Frost, accel: new(0, -90), drag: 0.5f,
                order: body.Order + O_FROST, floor: 3);
        }
    }

    /// <summary>Rolls the exhaust away over the ground. At full thrust it billows up too.</summary>
    /// <param name="near">Share of the smoke that is raised: 1 on the pad, less the higher the rocket is.</param>
    void PadSmoke(float dt, float near)
    {
        float power = body.Power;
        for (padAcc += dt * PAD_RATE * Maths.Clamp01(1.4f * power) * near; padAcc >= 1; padAcc--)
        {
            clouds.AddRollingPuff(rnd, axisX, power, slowest: 120, fastest: 440);
            if (power > 0.7f && Vary(0, 1) < 0.35f)
                clouds.Smoke.Add(new(axisX + Vary(-70, 70), Vary(8, 40)), new(Vary(-40, 40), Vary(30, 90)), life: Vary(3, 4.5f),
                    size: Vary(5, 7), drag: 1, rise: 12, jit: 20, amt: 1);
        }
    }
}
