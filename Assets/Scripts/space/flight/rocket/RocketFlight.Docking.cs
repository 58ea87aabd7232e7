namespace Tarnwel;

// Thrusters (RCS) take the rocket sideways over the platform's pad and push it down; the engine catches it.
public partial class RocketFlight
{
    /// <summary>Seconds of the way sideways, and of the descent.</summary>
    const float SIDE_TIME = 3.2f, DESCENT_TIME = 3.8f;

    /// <summary>Share of the landing (landK) that is done after the way sideways; the camera zooms in by landK.</summary>
    const float SHIFT_LANDS = 0.4f;

    /// <summary>Share of a move for which the thrusters fire when it begins, and on the way sideways also before it ends.</summary>
    const float RCS_SHARE = 0.3f;

    /// <summary>Puffs of the thrusters per second.</summary>
    const float RCS_RATE = 26;

    /// <summary>The upward thrusters: their height, and their inner and outer end from the rocket's axis, in pixels.</summary>
    const float RCS_UP_Y = 172, RCS_UP_IN = 36, RCS_UP_OUT = 41;

    /// <summary>
    /// Shares of the descent: when the engine lights, how long it takes to its greatest power, and when it is shut off.
    /// </summary>
    const float BURN_FROM = 0.72f, BURN_RISE = 0.08f, BURN_TO = 0.97f;

    /// <summary>The engine's greatest power in the descent, and its power just before the touch.</summary>
    const float BURN_POWER = 0.8f, TOUCH_POWER = 0.5f;

    /// <summary>How much the power falls per second when the engine is shut off.</summary>
    const float CUT_RATE = 3;

    /// <summary>Sparks when the rocket touches the deck.</summary>
    const int DECK_SPARKS = 26;

    /// <summary>The side thrusters, in pixels from the middle of the rocket's base.</summary>
    public static readonly Vector2[] RCS_SIDE = [new(43, 166), new(48, 44)];

    static readonly Color RCS = new(0.95f, 0.97f, 1, 0.7f), SPARK = new(1, 0.72f, 0.3f);

    /// <summary>A firing of the thrusters: to set off sideways, to stop there, and to push the rocket down.</summary>
    enum Burst { None, Start, Brake, Down }

    /// <summary>The last firing that was heard.</summary>
    Burst rcsHeard;

    /// <summary>World x from which the rocket goes sideways.</summary>
    float shiftFrom;

    /// <summary>Puffs of the thrusters that are due; the fraction waits for the next frame.</summary>
    float rcsAcc;

    void Shift(float dt)
    {
        float share = Maths.Clamp01(stageT / SIDE_TIME);
        (landK, body.X) = (SHIFT_LANDS * Ease.Smoother(share), Maths.Lerp(shiftFrom, platform.PadX, Ease.Smoother(share)));
        if (share < RCS_SHARE) FireThrusters(Burst.Start, dt);
        else if (share > 1 - RCS_SHARE) FireThrusters(Burst.Brake, dt);
        if (share >= 1) Go(Stage.Descent);
    }

    void Descent(float dt)
    {
        float share = Maths.Clamp01(stageT / DESCENT_TIME), peak = BURN_FROM + BURN_RISE;
        (landK, body.Y) = (Maths.Smooth(SHIFT_LANDS, 1, share), Maths.Smooth(apexY, platform.PadTop, share));
        float lit = Ease.Smooth(Maths.Share(BURN_FROM, peak, share));
        float burn = lit * Maths.Smooth(BURN_POWER, TOUCH_POWER, Maths.Share(peak, BURN_TO, share));
        body.Power = share >= BURN_TO ? Maths.Toward(body.Power, 0, CUT_RATE * dt) : burn;
        body.Sparks(dt, platform.PadTop);
        w.Shake(amp: 1.2f * body.Power, time: 0.2f, swell: false);
        if (share < RCS_SHARE) FireThrusters(Burst.Down, dt);
        if (share >= 1) TouchDeck();
    }

    void TouchDeck()
    {
        body.Power = 0;
        w.Shake(amp: 4, time: 0.5f, swell: false);
        platform.Grab();
        Sfx.Sky("rocket_deck_touch");
        for (int i = 0; i < DECK_SPARKS; i++)
        {
            int side = AnySide;
            Motes.Emit(new(body.X + side * Vary(10, 40), body.Y + 1), new(side * Vary(40, 160), Vary(5, 40)),
                life: Vary(0.4f, 0.9f), SPARK, size: 1, accel: new(0, -60), drag: 1.5f, twinkle: 6, order: body.Order + O_PUFFS,
                unlit: true, floor: body.Y);
        }
        Go(Stage.Landed);
        Log.Info("Взлёт ракеты: села на платформу");
    }

    void FireThrusters(Burst burst, float dt)
    {
        if (rcsHeard != burst) Sfx.Sky("rocket_rcs");
        rcsHeard = burst;
        float ahead = Maths.Side(platform.PadX - shiftFrom);
        for (rcsAcc += RCS_RATE * dt; rcsAcc >= 1; rcsAcc--)
        {
            float side = burst switch { Burst.Start => -ahead, Burst.Brake => ahead, _ => AnySide };
            if (burst == Burst.Down)
                Puff(new(side * Vary(RCS_UP_IN, RCS_UP_OUT), RCS_UP_Y), new(side * Vary(0, 14), Vary(60, 130)));
            else
            {
                var nozzle = RCS_SIDE[rnd.Next(RCS_SIDE.Length)];
                Puff(new(side * nozzle.X, nozzle.Y + Vary(-1.5f, 1.5f)), new(side * Vary(60, 130), Vary(-12, 12)));
            }
        }
    }

    void Puff(Vector2 at, Vector2 vel) =>
        Motes.Emit(new Vector2(body.X, body.Y) + at, vel, life: Vary(0.25f, 0.45f), RCS, size: Vary(3, 5), Motes.Look.Puff,
            drag: 3, grow: 1.2f, order: body.Order + O_PUFFS);
}
