namespace Tarnwel;

// How it moves: long legs in arcs, all else straight.
public partial class Drone
{
    /// <summary>Pixels from its end, and speed, below which a stretch of the flight is done.</summary>
    const float ARRIVE = 3, ARRIVE_SPEED = 6;

    /// <summary>A descent is over when the squares of its distance and speed are below these.</summary>
    const float TOUCH = 1.5f, TOUCH_SPEED = 12;

    readonly ArcPilot pilot = new() { OverBothEnds = true };

    /// <summary>The state whose leg the pilot flies; Sleep for none.</summary>
    St legFor;

    static Vector2 Over(Vector2 point) => point + new Vector2(0, Math.Max(0, Cfg.droneHover));

    void Cruise(Vector2 to, St next, float dt)
    {
        Arc(to, dt);
        if ((to - pos).Length() < ARRIVE && vel.Length() < ARRIVE_SPEED) Enter(next);
    }

    void Hold(Vector2 at, St next, float dt)
    {
        Steer(at, dt, Cfg.droneSlow);
        t += dt;
        if (t >= Cfg.droneAim) Enter(next);
    }

    void Fly(Vector2 to, St next, float dt)
    {
        Steer(to, dt, Cfg.droneSlow);
        if ((to - pos).LengthSquared() < TOUCH && vel.LengthSquared() < TOUCH_SPEED) Enter(next);
    }

    /// <summary>True once the claws have had their time.</summary>
    bool Work(Vector2 at, float dt)
    {
        Steer(at, dt, Cfg.droneSlow);
        t += dt;
        return t >= Cfg.droneWork;
    }

    void Arc(Vector2 to, float dt)
    {
        if (legFor != state) pilot.Begin(pos);
        legFor = state;
        (pilot.CruiseY, pilot.ArcFull) = (Cfg.droneCruise, Cfg.droneArcFull);
        (pilot.ClimbRun, pilot.DescentRun) = (Cfg.droneClimb, Cfg.droneDescent);
        Reach(pilot.Desired(pos, vel, to, Cfg.droneSpeed * Weather.Slow, Cfg.droneAccel), Cfg.droneAccel, dt);
    }

    void Steer(Vector2 to, float dt, float cap, float accel = 0) =>
        Reach(pilot.Toward(pos, to, Weather.Slow * cap), accel > 0 ? accel : Cfg.droneAccel, dt);

    void Reach(Vector2 wanted, float accel, float dt)
    {
        vel = Maths.Toward(vel, wanted, accel * dt);
        pos += vel * dt;
    }
}
