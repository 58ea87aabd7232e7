namespace Tarnwel;

// Two small jets that fire just above the ground, and far too late.
public sealed partial class ShuttleDrop
{
    /// <summary>Power of the jets when they light, and later.</summary>
    const float BRAKE_START = 0.12f, BRAKE_POWER = 0.85f;

    /// <summary>Pixels of the fall over which the power grows from BRAKE_START to BRAKE_POWER.</summary>
    const float BRAKE_RISE = 300;

    /// <summary>Height in pixels below which the flame meets the ground.</summary>
    const float BRAKE_FLOOR = 190;

    /// <summary>Seconds in which the flame dies after the crash.</summary>
    const float BRAKE_AFTER = 2.5f;

    /// <summary>Pixels: a nozzle's distance from the pod's middle, its height above the pod's foot, and its width.</summary>
    const float BRAKE_DX = 18, BRAKE_Y = 28, BRAKE_W = 6;

    /// <summary>The flame's sorting order is lower than the pod's by this.</summary>
    const int BRAKE_UNDER = 3;

    /// <summary>Random seed of the flame.</summary>
    const int BRAKE_SEED = 23;

    /// <summary>
    /// The flame is computed as if the pod's foot rested at this point, and then drawn where the pod is. So the fall doesn't
    /// tear it away.
    /// </summary>
    static readonly Vector2 BRAKE_AT = new(0, 1000);

    DroneJet brake;

    /// <summary>True once the jets have been lit, also after the crash.</summary>
    bool braking;

    /// <summary>Seconds since the crash while the flame dies; −1 before.</summary>
    float brakeOut = -1;

    static DroneJet.Look BrakeLook() => new()
    {
        Shake = 0, Speed = 0.55f, Rate = 0.3f, Core = 0.45f, CoreWidth = 0.4f, Smoke = 0.25f, PuffSize = 0.45f, Burst = 0.4f,
        Sparks = 0.6f, Light = 0.6f, Haze = 0,
    };

    /// <summary>Makes the flame unless there is one, and shows or hides it.</summary>
    void MakeBrake(bool on)
    {
        if (!brake.Lives()) brake = DroneJet.Create(Object, order - BRAKE_UNDER, BRAKE_SEED, BrakeLook());
        if (brake.Lives()) brake.Object.Active = on;
    }

    /// <summary>Lights the jets at their altitude, and lets their flame grow from there to the ground.</summary>
    /// <param name="y">World y of the pod's foot. It is less than the altitude while the pod is above the cruise height.</param>
    void Brake(float dt, float y)
    {
        float fireAt = Math.Max(Cfg.brakeBefore * V_AIR, 1), fallenSince = fireAt - Alt;
        if (fallenSince < 0 && !braking) return;
        if (!braking)
        {
            braking = true;
            MakeBrake(on: true);
            Sfx.At("shuttle_brake_ignite", x, y);
        }
        float gain = fallenSince < 0 ? 0 : Maths.Smooth(BRAKE_START, BRAKE_POWER, fallenSince / BRAKE_RISE);
        FlightCore.LoopSound(this, "shuttle_brake", gain, seat);
        if (!brake.Lives()) return;
        brake.Nozzles(BRAKE_AT.X - BRAKE_DX, BRAKE_AT.X + BRAKE_DX, BRAKE_AT.Y + BRAKE_Y, BRAKE_W);
        brake.Floor(y < BRAKE_FLOOR ? BRAKE_AT.Y - y : float.NegativeInfinity);
        (brake.Power, brake.Shift) = (gain, Maths.Round(x, y) - BRAKE_AT);
        brake.Tick(dt);
    }

    /// <summary>Puts the flame out at the crash. One that never burned is removed at once.</summary>
    void CutBrake()
    {
        if (braking) brakeOut = 0;
        else brake.Alive()?.Object.Discard();
    }

    /// <summary>Lets the flame die after the crash, and then removes it.</summary>
    void BrakeOut(float dt)
    {
        if (!brake.Lives() || brakeOut < 0) return;
        brakeOut += dt;
        brake.Power = 0;
        brake.Tick(dt);
        if (brakeOut >= BRAKE_AFTER) brake.Object.Discard();
    }
}
