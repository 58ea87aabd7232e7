namespace Tarnwel;

// The engines start, carry and stop; and what their thrust does to the machine.
public partial class HeavyDrone
{
    /// <summary>
    /// Seconds: until the ignition, from there to the lift-off, and of standing and cutting out after a landing.
    /// </summary>
    const float START_TIME = 2.4f, IGNITE_TIME = 1.8f, SETTLE_TIME = 1, CUT_TIME = 0.5f, CUT_END = 0.6f;

    /// <summary>The power at the first turn of the starter, just before the ignition, and when the engines are cut.</summary>
    const float CRANK_FROM = 0.05f, CRANK_TO = 0.18f, CUT_POWER = 0.25f;

    const float IGNITE_JOLT_TIME = 0.3f, LIFT_SHAKE = 0.3f, LIFT_SHAKE_TIME = 7;

    /// <summary>Rates per second: air drag, friction on the ground, the engines' response, and how a hover calms down.</summary>
    const float DRAG_X = 0.05f, DRAG_Y = 0.3f, FRICTION = 6, RESPONSE = 3, HOVER_BRAKE = 4, HOVER_PULL = 3;

    const float SLOWEST_SPOOL = 0.01f;

    /// <summary>The jolts of the ignition: seconds after it, and pixels.</summary>
    static readonly float[] JOLT_AT = [0, 0.4f, 0.85f], JOLT_AMP = [1.4f, 1.1f, 0.8f];

    static float Weight => Math.Max(Cfg.weight, 1);

    /// <summary>The upward acceleration.</summary>
    public float Thrust => Power < LIT ? 0 : Power * Weight / HOVER;

    /// <summary>Seconds until the engines are up to speed.</summary>
    public float SpoolLeft => phase == Phase.Spool ? Math.Max(0, START_TIME + IGNITE_TIME - phaseT) : 0;

    /// <summary>A step without steering.</summary>
    public void Hold(float dt)
    {
        push = 0;
        Body(0, dt);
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

    void Spin(float want, float dt)
    {
        float most = Math.Max(Cfg.spool, SLOWEST_SPOOL) * dt;
        Power += Math.Clamp((want - Power) * Math.Min(RESPONSE * dt, 1), -most, most);
    }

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
