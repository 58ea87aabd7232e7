namespace Tarnwel;

// How the heavy drone's engines start, carry and stop, and how their thrust moves it.
public partial class HeavyDrone
{
    /// <summary>Seconds from the first turn of the starter to the ignition, and from there to the lift-off.</summary>
    const float START_TIME = 2.4f, IGNITE_TIME = 1.8f;

    /// <summary>Seconds that the drone stands with running engines after a landing.</summary>
    const float SETTLE_TIME = 1;

    /// <summary>Seconds in which the engines lose their power, and after which the drone counts as parked.</summary>
    const float CUT_TIME = 0.5f, CUT_END = 0.6f;

    /// <summary>Power at the first turn of the starter, and just before the ignition.</summary>
    const float CRANK_FROM = 0.05f, CRANK_TO = 0.18f;

    /// <summary>Power just before the engines cut out.</summary>
    const float CUT_POWER = 0.25f;

    /// <summary>Seconds that the view shakes at each jolt of the ignition.</summary>
    const float IGNITE_JOLT_TIME = 0.3f;

    /// <summary>Shaking of the view at the lift-off: pixels and seconds.</summary>
    const float LIFT_SHAKE = 0.3f, LIFT_SHAKE_TIME = 7;

    /// <summary>Air drag, sideways and vertical, as a share of the speed per second.</summary>
    const float DRAG_X = 0.05f, DRAG_Y = 0.3f;

    /// <summary>Rate per second at which the ground takes the drone's sideways speed.</summary>
    const float FRICTION = 6;

    /// <summary>How quickly the engines follow the wanted power, per second.</summary>
    const float RESPONSE = 3;

    /// <summary>In a hover: how quickly the drone stops, and how quickly it is drawn to its place, per second.</summary>
    const float HOVER_BRAKE = 4, HOVER_PULL = 3;

    /// <summary>Minimum for the settings' limit on the change of power per second.</summary>
    const float SLOWEST_SPOOL = 0.05f;

    /// <summary>
    /// Jolts of the view at the ignition: seconds after it, and pixels. The sound drone_start coughs at the same moments, in
    /// /tools/sound/Clips/Launchpad.cs.
    /// </summary>
    static readonly float[] JOLT_AT = [0, 0.4f, 0.85f], JOLT_AMP = [1.4f, 1.1f, 0.8f];

    /// <summary>Downward pull on the drone, in pixels per second squared.</summary>
    static float Weight => Math.Max(Cfg.weight, 1);

    /// <summary>Upward acceleration by the engines, in pixels per second squared.</summary>
    public float Thrust => Power < LIT ? 0 : Power * Weight / HOVER;

    /// <summary>Seconds until the engines are up to speed; 0 unless they are being started.</summary>
    public float SpoolLeft => phase == Phase.Spool ? Math.Max(0, START_TIME + IGNITE_TIME - phaseT) : 0;

    /// <summary>Moves the drone for a step without steering. In <see cref="Phase.Hold"/>, <see cref="Hover"/> moves it.</summary>
    public void Hold(float dt)
    {
        push = 0;
        Body(ax: 0, dt);
    }

    void Park(float dt)
    {
        Power = 0;
        Hold(dt);
    }

    void Spool(float dt)
    {
        bool Passes(float moment) => phaseT - dt < moment && phaseT >= moment;

        if (Passes(START_TIME)) Sfx.At("drone_start", pos.X);
        for (int i = 0; i < JOLT_AT.Length; i++)
            if (Passes(START_TIME + JOLT_AT[i])) World.I.Alive()?.Shake(JOLT_AMP[i], IGNITE_JOLT_TIME, pos.X, swell: false);
        Power = phaseT < START_TIME
            ? Maths.Lerp(CRANK_FROM, CRANK_TO, phaseT / START_TIME)
            : Maths.Lerp(LIT, FLY_MIN, Ease.Smooth((phaseT - START_TIME) / IGNITE_TIME));
        Hold(dt);
        if (SpoolLeft > 0) return;
        Enter(Phase.Fly);
        pilot.Begin(pos);
        World.I.Alive()?.Shake(LIFT_SHAKE, LIFT_SHAKE_TIME, pos.X, swell: true);
    }

    void Settle(float dt)
    {
        Spin(FLY_MIN, dt);
        Hold(dt);
        if (phaseT < SETTLE_TIME) return;
        Enter(Phase.Cut);
        Sfx.At("drone_purge", pos.X);
    }

    void Cut(float dt)
    {
        Power = phaseT < CUT_TIME ? Maths.Lerp(FLY_MIN, CUT_POWER, Ease.Smooth(phaseT / CUT_TIME)) : 0;
        Hold(dt);
        if (phaseT >= CUT_END) Enter(Phase.Parked);
    }

    void Hover(float dt)
    {
        Spin(HOVER, dt);
        push = 0;
        vel *= Maths.Exp(-HOVER_BRAKE * dt);
        pos += (hover - pos) * Ease.Approach(HOVER_PULL * dt);
    }

    /// <summary>Brings the engines closer to the wanted power.</summary>
    void Spin(float want, float dt)
    {
        float most = Math.Max(Cfg.spool, SLOWEST_SPOOL) * dt;
        Power += Math.Clamp((want - Power) * Math.Min(RESPONSE * dt, 1), -most, most);
    }

    /// <summary>Moves the drone by thrust, weight and drag, and stops it on the ground. ax: sideways acceleration.</summary>
    void Body(float ax, float dt)
    {
        vel.X += (ax - DRAG_X * vel.X) * dt;
        vel.Y += (Thrust - Weight - DRAG_Y * vel.Y) * dt;
        pos += vel * dt;
        float surface = SurfaceAt(pos.X);
        if (pos.Y > surface) return;
        pos.Y = surface;
        vel = new(vel.X * Maths.Exp(-FRICTION * dt), Math.Max(vel.Y, 0));
    }
}
