namespace Tarnwel;

// How the orb flies: it steers at a point that runs ahead to the goal, and bobs.
public partial class TurretOrb
{
    /// <summary>Minimum height in pixels at which the orb flies.</summary>
    const float FLY_LOW = 20;

    /// <summary>Pixels by which the orb bobs up and down. Beside a hero it bobs by the setting orbBob instead.</summary>
    const float BOB_AMP = 1.6f;

    /// <summary>Speed of the point that the orb steers at, as a multiple of the orb's own.</summary>
    const float AIM_AHEAD = 1.5f;

    /// <summary>Seconds that the orb hangs still after it took off.</summary>
    const float WAKE_HOLD = 1.7f;

    /// <summary>Seconds in which the orb then comes to full speed.</summary>
    const float WAKE_GAIN = 3.2f;

    /// <summary>Seconds after its arrival until the orb keeps up with the hero exactly.</summary>
    const float CLING_EASE = 1.2f;

    /// <summary>
    /// On its first approach the orb flies at FIRST_TRIP of its speed; if the hero walks off, it comes to full speed over
    /// CHASE_SPAN pixels of distance. Within SETTLED_AT pixels it has arrived.
    /// </summary>
    const float FIRST_TRIP = 0.4f, CHASE_SPAN = 150, SETTLED_AT = 40;

    /// <summary>Place of the orb without the bobbing and the recoil.</summary>
    Vector2 flyPos;

    /// <summary>The orb's speed, and the point that it steers at.</summary>
    Vector2 vel, aim;

    /// <summary>Whether the orb has ended its first approach.</summary>
    bool settled;

    /// <summary>Minimum height now: begins where the orb takes off, and moves to FLY_LOW.</summary>
    float floorY = FLY_LOW;

    /// <summary>Seconds since the take-off. A mended orb begins with WAKE_HOLD, so it doesn't hang still first.</summary>
    float flyT;

    /// <summary>How exactly the orb keeps up with its hero, 0 to 1.</summary>
    float cling;

    /// <summary>The bobbing: its seconds, its strength from 0 to 1, and its pixels at full strength.</summary>
    float bobT, bobK = 1, bobAmp = BOB_AMP;

    /// <summary>The place that was traced last, and whether there is one.</summary>
    Vector2 tracePrev;
    bool traceWas;

    /// <summary>Puts the orb at a place, at rest.</summary>
    public void Park(Vector2 at) => (Object.Position, flyPos, aim, vel) = (at, at, at, default);

    /// <param name="rush">Factor on the orb's own speed.</param>
    /// <param name="carry">Pixels per second that the orb takes over from the hero.</param>
    void Follow(Vector2 target, float dt, float rush, float carry)
    {
        // BRISK: acceleration as a multiple of the speed, and greatest speed as a multiple of the distance still to fly.
        // LEAST_ACCEL: least acceleration, in pixels per second squared.
        const float BRISK = 1.6f, LEAST_ACCEL = 12;
        float awake = Maths.Clamp01(((flyT += dt) - WAKE_HOLD) / WAKE_GAIN), speed = awake * Cfg.orbSpeed * rush;
        if (!settled) speed = Math.Min(speed, FirstApproach(target));
        cling = settled && State == Phase.Escort ? Maths.Toward(cling, 1, dt / CLING_EASE) : 0;
        // At 0 the orb steers by itself; at 1 it moves exactly with its hero.
        float grip = awake * Ease.Smooth(cling), accel = Maths.Lerp(Math.Max(BRISK * speed, LEAST_ACCEL), Cfg.orbGrip, grip);
        (speed, carry) = (Maths.Lerp(speed, Cfg.orbCatch, grip), grip * carry);
        aim = Maths.Toward(aim, target, (Math.Abs(carry) + AIM_AHEAD * speed) * dt);
        float behind = Vector2.Distance(flyPos, aim);
        var want = behind > 0.1f ? (aim - flyPos) / behind * Math.Min(speed, BRISK * behind) : default;
        vel = Maths.Toward(vel, want + new Vector2(carry, 0), accel * dt);
        flyPos += vel * dt;
        KeepInBounds(dt);
        PlaceFly(dt);
    }

    /// <summary>Returns the greatest speed for the first approach, and notes in "settled" whether that has ended.</summary>
    float FirstApproach(Vector2 target)
    {
        float far = Vector2.Distance(flyPos, target);
        settled = far < SETTLED_AT;
        return Cfg.orbSpeed * Maths.Lerp(FIRST_TRIP, 1, Maths.Clamp01((far - Cfg.orbWake - TRAIL) / CHASE_SPAN));
    }

    void KeepInBounds(float dt)
    {
        // Height of the ceiling, as a multiple of the usual height.
        const float HEADROOM = 1.6f;
        // Pixels above its mast that an orb may rise on the way to its seat.
        const float OVER_MAST = 40;
        // Pixels per second at which the minimum height moves to FLY_LOW.
        const float FLOOR_PACE = 18;
        float ceiling = HEADROOM * Cfg.orbFly;
        if (Owner != null && State is Phase.Seating or Phase.Seated) ceiling = Math.Max(ceiling, Owner.MastTop + OVER_MAST);
        floorY = Maths.Toward(floorY, FLY_LOW, FLOOR_PACE * dt);
        flyPos = new(World.I.ClampToStage(flyPos.X), Math.Max(floorY, Math.Min(flyPos.Y, ceiling)));
    }

    void PlaceFly(float dt)
    {
        // The bobbing: its radians per second, and the share of its strength that it gains per second at first.
        const float BOB_PACE = 1.7f, BOB_GAIN = 1.5f;
        bobT += dt;
        // Above its seat the orb bobs less, and as it drops it doesn't bob at all.
        float share = State != Phase.Seating || seatStage == SeatStage.Approach ? 1 : seatStage == SeatStage.Gather ? 0.45f : 0;
        bobK = Maths.Toward(bobK, share, 2.2f * dt);
        bobAmp = Maths.Toward(bobAmp, State == Phase.Escort ? Math.Max(Cfg.orbBob, 0) : BOB_AMP, 1.2f * dt);
        Object.Position = flyPos + new Vector2(0, Maths.Clamp01(BOB_GAIN * bobT) * bobK * Maths.Sin(BOB_PACE * bobT) * bobAmp);
    }

    void Trace()
    {
        var step = traceWas ? Pos - tracePrev : default;
        (tracePrev, traceWas) = (Pos, true);
        Log.Info($"шар: кадр {Time.Frame} {State} место {Pos.X:F2};{Pos.Y:F2} шаг {step.X:F2};{step.Y:F2} " +
            $"без-качки {flyPos.Y:F2} скорость {vel.Length():F1} цель {aim.X:F2};{aim.Y:F2} пол {floorY:F1} " +
            $"кадр-с {Time.Delta:F4}");
    }
}
