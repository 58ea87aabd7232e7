namespace Tarnwel;

// How the drone moves: long ways in arcs, short ones straight.
public partial class Drone
{
    /// <summary>Pixels from its goal within which the drone has arrived, if it is slow enough.</summary>
    const float ARRIVE = 3;

    /// <summary>Pixels per second below which the drone is slow enough for that.</summary>
    const float ARRIVE_SPEED = 6;

    /// <summary>
    /// A descent is over when the squared distance from its end is below TOUCH and the squared speed below TOUCH_SPEED.
    /// </summary>
    const float TOUCH = 1.5f, TOUCH_SPEED = 12;

    /// <summary>
    /// Lowest speed and acceleration in pixels and seconds: with a 0 in the settings, the drone would never bring any iron.
    /// </summary>
    const float LEAST_SPEED = 8, LEAST_ACCEL = 10;

    readonly ArcPilot pilot = new() { OverBothEnds = true };

    /// <summary>The state in which the pilot began its arc; Sleep until it begins one in the present state.</summary>
    St legFor;

    static float Accel => Math.Max(Cfg.droneAccel, LEAST_ACCEL);

    /// <summary>Returns the place above a point where the drone hovers before it sinks.</summary>
    static Vector2 Over(Vector2 point) => point + new Vector2(0, Math.Max(0, Cfg.droneHover));

    /// <summary>Flies a long way in an arc, and goes on to the next step on arrival.</summary>
    void Cruise(Vector2 to, St next, float dt)
    {
        Arc(to, dt);
        if ((to - pos).Length() < ARRIVE && vel.Length() < ARRIVE_SPEED) Enter(next);
    }

    /// <summary>Hovers for the time that aiming takes, and goes on to the next step.</summary>
    void Hold(Vector2 at, St next, float dt)
    {
        Steer(at, dt, Cfg.droneSlow);
        t += dt;
        if (t >= Cfg.droneAim) Enter(next);
    }

    /// <summary>Sinks straight to a point, and goes on to the next step on arrival.</summary>
    void Fly(Vector2 to, St next, float dt)
    {
        Steer(to, dt, Cfg.droneSlow);
        if ((to - pos).LengthSquared() < TOUCH && vel.LengthSquared() < TOUCH_SPEED) Enter(next);
    }

    /// <summary>Hovers while the claws work; returns true when they are done.</summary>
    bool Work(Vector2 at, float dt)
    {
        Steer(at, dt, Cfg.droneSlow);
        t += dt;
        return t >= Cfg.droneWork;
    }

    /// <summary>Flies on along an arc, which begins again with each state.</summary>
    void Arc(Vector2 to, float dt)
    {
        if (legFor != state) pilot.Begin(pos);
        legFor = state;
        (pilot.CruiseY, pilot.ArcFull) = (Cfg.droneCruise, Cfg.droneArcFull);
        (pilot.ClimbRun, pilot.DescentRun) = (Cfg.droneClimb, Cfg.droneDescent);
        Reach(pilot.Desired(pos, vel, to, Math.Max(Cfg.droneSpeed, LEAST_SPEED) * Weather.Slow, Accel), Accel, dt);
    }

    /// <summary>Flies straight to a point, with at most this speed.</summary>
    /// <param name="accel">0 for the acceleration in the settings</param>
    void Steer(Vector2 to, float dt, float cap, float accel = 0) =>
        Reach(pilot.Toward(pos, to, Weather.Slow * Math.Max(cap, LEAST_SPEED)), accel > 0 ? accel : Accel, dt);

    /// <summary>Brings the drone's velocity closer to the wanted one, and moves it.</summary>
    void Reach(Vector2 wanted, float accel, float dt)
    {
        vel = Maths.Toward(vel, wanted, accel * dt);
        pos += vel * dt;
    }
}
