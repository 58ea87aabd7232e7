namespace Tarnwel;

// The couriers at the trap, from the dance to the climb out of sight. Each step returns whether its phase is over.
public sealed partial class TwinCouriers
{
    /// <summary>Pixels from the pet beyond which a dancing drone turns to it, and at which the drones land.</summary>
    const float FACE_FLIP = 6, LAND_GAP = 27;

    /// <summary>Seconds in which a landed drone's jet dies down.</summary>
    const float POWER_DOWN = 0.6f;

    /// <summary>Seconds from the landing to the first drone's rope, and then at least to the second one's.</summary>
    const float SETTLE_TIME = 1.1f, SECOND_ROPE = 0.5f;

    /// <summary>Seconds in which the engines run up.</summary>
    const float SPOOL = 2.2f;

    /// <summary>Jet power in the run-up: at its start, what its first half adds, and where the flame catches.</summary>
    const float SPOOL_FROM = 0.05f, SPOOL_RISE = 0.13f, IGNITION = 0.2f;

    /// <summary>The climb: its least and its greatest pixels per second, and the seconds in which it gets that fast.</summary>
    const float CLIMB_MIN = 4, CLIMB_MAX = 70, CLIMB_RAMP = 5;

    /// <summary>Pixels per second at which a climbing drone corrects each pixel that it is off its line.</summary>
    const float CLIMB_AIM = 0.8f;

    /// <summary>Height in pixels at which a climbing drone begins to fold its legs, and pixels that this takes.</summary>
    const float FOLD_FROM = 2, FOLD_SPAN = 14;

    /// <summary>Height in pixels at which a drone is out of sight.</summary>
    const float EXIT_Y = 420;

    /// <summary>Depth of snow on the pet, in pixels, from which the jets blow it away, and how far to each side.</summary>
    const float SNOWED_UP = 3, SWEPT = 70;

    /// <summary>Place beside the pet at which a drone lands.</summary>
    Vector2 Spot(Twin t) => new(X + t.Side * LAND_GAP, 0);

    void SweepSnow()
    {
        if (SnowCore.Depth(X) > SNOWED_UP) SnowCore.Blow(trap.PetAt, SWEPT, power: 1);
    }

    bool Swarm(float dt)
    {
        swarm.Tick(dt, tw[0].Pos, tw[1].Pos);
        swarm.Targets(trap.PetAt, out var a, out var b);
        foreach (var t in tw)
        {
            t.Steer(t.Side < 0 ? a : b, dt, SWARMING, SWARM_MIN);
            if (Math.Abs(X - t.Pos.X) > FACE_FLIP) t.Face = Maths.Side(X - t.Pos.X);
        }
        return trap.Ready;
    }

    bool Settle(float dt)
    {
        PowerDown(dt);
        if (phaseT <= SETTLE_TIME) return false;
        AimRopes();
        tw[0].Ropes.Fire();
        return true;
    }

    void PowerDown(float dt)
    {
        foreach (var t in tw) t.Power = Maths.Toward(t.Power, 0, dt / POWER_DOWN);
    }

    bool Hook()
    {
        if (!tw[0].Ropes.Set) return false;
        if (tw[1].Ropes.Stowed && phaseT > SECOND_ROPE) tw[1].Ropes.Fire();
        if (!tw[1].Ropes.Set) return false;
        trap.TakePet();
        (petP, petV, petOn) = (trap.PetAt, default, true);
        foreach (var t in tw) t.RopeLen = RopeSpan(t).Length();
        return true;
    }

    /// <summary>Runs the engines up.</summary>
    bool Spool()
    {
        float u = phaseT / SPOOL, power = u < 0.5f ? SPOOL_FROM + SPOOL_RISE * 2 * u : Maths.Smooth(IGNITION, HOVER, 2 * u - 1);
        foreach (var t in tw)
        {
            if (power >= IGNITION && t.Power < IGNITION) Sfx.At("twins_liftoff", t.Pos.X, t.Pos.Y);
            (t.Power, t.Down) = (power, u < 1);
        }
        return u >= 1;
    }

    bool Climb(float dt) => Rise(X, LAND_GAP, dt);

    /// <summary>Lets the drones climb, each "gap" pixels to its side of the middle; returns whether both are out of sight.</summary>
    bool Rise(float middle, float gap, float dt)
    {
        float ramp = Ease.Smooth(phaseT / CLIMB_RAMP), speed = Math.Min(CLIMB_MAX * ramp + CLIMB_MIN, CLIMB_MAX);
        foreach (var t in tw)
        {
            t.Move(new((middle + t.Side * gap - t.Pos.X) * CLIMB_AIM, speed), dt, CALM, Maths.Lerp(HOVER, 1, ramp));
            t.Ext = Maths.Clamp01(1 - (t.Pos.Y - FOLD_FROM) / FOLD_SPAN);
        }
        return tw[0].Pos.Y > EXIT_Y && tw[1].Pos.Y > EXIT_Y;
    }
}
