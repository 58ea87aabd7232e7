namespace Tarnwel;

// The climb through the air. From the cruise height on the rocket stays where it is, and only the sky shows that it climbs.
public partial class RocketFlight
{
    /// <summary>Change of the acceleration per second, in pixels per second squared.</summary>
    const float JERK = 70;

    /// <summary>The greatest acceleration, in pixels per second squared.</summary>
    const float ACC_MAX = 300;

    /// <summary>The greatest speed, in pixels per second.</summary>
    const float V_MAX = 1150;

    /// <summary>Pixels below the sky's top at which the engine is throttled.</summary>
    const float THROTTLE_DOWN = 2400;

    /// <summary>Pixels per second to which the throttled rocket slows.</summary>
    const float V_APPROACH = 470;

    /// <summary>Pixels per second squared by which the throttled rocket slows.</summary>
    const float SLOWING = 260;

    /// <summary>Power of the throttled engine; 1 is full.</summary>
    const float APPROACH_POWER = 0.62f;

    /// <summary>Change of the power per second while the engine is throttled.</summary>
    const float THROTTLE_RATE = 0.5f;

    /// <summary>Pixels below the cruise height over which the rocket's picture slows down.</summary>
    const float TAPER = 600;

    /// <summary>Minimum pixels per second at which the picture reaches the cruise height.</summary>
    const float CREEP = 30;

    /// <summary>Height of the rocket, in pixels, up to which its exhaust raises smoke from the pad.</summary>
    const float SMOKE_REACH = 200;

    /// <summary>Height of the rocket, in pixels, up to which its flames can meet the ground.</summary>
    const float FLAME_REACH = 260;

    /// <summary>Pixels per second of the speed of sound.</summary>
    const float V_SOUND = 760;

    /// <summary>Seconds from passing the speed of sound until the sonic boom is seen and heard.</summary>
    const float BOOM_SOUND_DELAY = 2;

    /// <summary>Pixels per second above which wisps of vapour leave the hull.</summary>
    const float V_VAPOR = 600;

    /// <summary>Altitudes in pixels between which vapour leaves the hull.</summary>
    const float VAPOR_FROM = 1500, VAPOR_TO = 3400;

    /// <summary>Wisps of vapour per second in thick air.</summary>
    const float VAPOR_RATE = 90;

    /// <summary>Pixels of climb for each puff of the trail.</summary>
    const float TRAIL_STEP = 5;

    /// <summary>Puffs of the trail per second at the cruise height.</summary>
    const float STREAM_RATE = 70;

    /// <summary>Greatest speed of the trail's puffs, in pixels per second.</summary>
    const float STREAM_V = 720;

    /// <summary>Width and height of the trail's picture, in pixels.</summary>
    const int TRAIL_W = 320, TRAIL_H = 1200;

    /// <summary>Pixels by which the trail's picture reaches above the rocket's base.</summary>
    const int TRAIL_TOP = 120;

    /// <summary>Random seed of the trail.</summary>
    const int TRAIL_SEED = 47;

    static readonly Color VAPOR = new(0.92f, 0.95f, 1, 0.32f);

    WarlordSmoke trail;

    /// <summary>Speed of the climb in pixels per second.</summary>
    float v;

    /// <summary>Whether the rocket has passed the speed of sound.</summary>
    bool boomed;

    /// <summary>Seconds until the sonic boom is seen and heard; 0 or less when none is due.</summary>
    float boomSoundT;

    /// <summary>Puffs that are due in the trail on the way up, in the trail at the cruise height, and as vapour.</summary>
    float trailAcc, streamAcc, vaporAcc;

    void Ascent(float dt)
    {
        bool throttled = view.Alt > FlightCore.TOP - THROTTLE_DOWN;
        float acc = Math.Min((t - T_LIFT) * JERK, ACC_MAX);
        v = throttled ? Maths.Toward(v, V_APPROACH, SLOWING * dt) : Math.Min(v + acc * dt, V_MAX);
        body.Power = throttled ? Maths.Toward(body.Power, APPROACH_POWER, THROTTLE_RATE * dt) : 1;
        (view.Rate, view.Alt) = (v, view.Alt + v * dt);

        if (body.Y < SMOKE_REACH) PadSmoke(dt, near: 1 - body.Y / SMOKE_REACH);
        Climb(dt);
        if (!boomed && v > V_SOUND && view.Alt < FlightCore.AIR_END) (boomed, boomSoundT) = (true, BOOM_SOUND_DELAY);
        w.Shake(amp: 1.5f + 4.5f * view.Density * Maths.Clamp01(v / 900) * body.Power, time: 0.25f, swell: false);
        if (v > V_VAPOR && view.Alt is > VAPOR_FROM and < VAPOR_TO) Vapor(dt);
        if (view.Alt >= FlightCore.TOP) CutOff();
    }

    /// <summary>Raises the rocket's picture up to the cruise height, and leaves a trail of smoke.</summary>
    void Climb(float dt)
    {
        // riseK: the share of the rocket's speed at which its picture rises. Where it is low, the trail streams down instead.
        float rest = CRUISE_Y - body.Y, riseK = Maths.Clamp01(rest / TAPER), air = view.Density;
        float rise = Math.Min(Math.Max(riseK * v, CREEP) * dt, rest);
        body.Y += rise;
        SlideTrail();
        for (trailAcc += rise / TRAIL_STEP * air; trailAcc >= 1; trailAcc--)
            trail.Add(new(body.X + Vary(-8, 8), body.Y - Vary(0, 6)), new(Vary(-26, 26), Vary(-40, -5)), life: Vary(3, 5),
                size: Vary(3, 5.5f), drag: 1.2f, rise: 3, jit: 15, amt: air);
        for (streamAcc += dt * (1 - riseK) * STREAM_RATE * air; streamAcc >= 1; streamAcc--)
            trail.Add(new(body.X + Vary(-7, 7), body.Y - Vary(0, 4)), new(Vary(-30, 30), -Math.Min(v, STREAM_V) * Vary(0.6f, 1)),
                life: Vary(0.9f, 1.3f), size: Vary(3.5f, 5), drag: 0.4f, rise: 0, jit: 10, amt: air);
    }

    /// <summary>Moves the trail's picture up with the rocket.</summary>
    void SlideTrail() => trail.SlideTo(body.Y + TRAIL_TOP - TRAIL_H);

    void Vapor(float dt)
    {
        for (vaporAcc += dt * VAPOR_RATE * view.Density; vaporAcc >= 1; vaporAcc--)
        {
            int side = AnySide;
            Motes.Emit(new(body.X + side * Vary(20, 62), body.Y + Vary(140, 205)),
                new(side * Vary(20, 70), -v * Vary(0.35f, 0.55f)), life: Vary(0.25f, 0.45f), VAPOR, size: Vary(5, 9),
                Motes.Look.Puff, drag: 2, grow: 0.8f, order: body.Order + O_PUFFS);
        }
    }

    void AwaitBoom(float dt)
    {
        if (boomSoundT <= 0 || (boomSoundT -= dt) > 0) return;
        Sfx.Sky("rocket_boom");
        SonicBoom.Burst(w.Stage, body, body.Order + O_VIEW);
        w.Shake(amp: 6, time: 0.5f, swell: false);
    }
}
