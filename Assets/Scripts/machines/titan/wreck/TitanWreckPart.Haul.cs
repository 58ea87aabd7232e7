namespace Tarnwel;

// How a builder drags a part of the wreck with a rope. The rope is a spring, and the ground rubs.
public partial class TitanWreckPart
{
    /// <summary>Place of a robot's winch: pixels behind its middle, and above the ground.</summary>
    const float WINCH_BACK = 7, WINCH_Y = 13;

    /// <summary>Pixels from the part's edge inwards to the rope's knot.</summary>
    const float KNOT_IN = 3;

    /// <summary>Pixels per second that a jerk gives a part.</summary>
    const float JERK = 12;

    /// <summary>Pixels per second below which a part counts as still.</summary>
    const float STILL = 0.5f;

    /// <summary>Seconds of stillness after which the ground holds the part again.</summary>
    const float STICKS_IN = 1.5f;

    /// <summary>True while the ground holds the part, until a jerk sets it free.</summary>
    public bool Stuck = true;

    /// <summary>Seconds that the part has been still.</summary>
    float restT;

    /// <summary>Pixels per second at which the part slides, above 0 to the right.</summary>
    public float Vx { get; private set; }
    public Crew Crew => Robot.CrewOf(Robot.Claim.Haul, this, seats: 1);
    public Robot Hauler => Robot.HaulerOf(this);

    /// <summary>Pixels by which the rope is stretched beyond its length.</summary>
    public float Stretch => Hauler.Alive() is { } hauler ? StretchTo(Winch(hauler).X) : 0;

    /// <summary>Length of the rope in pixels. It pulls only while it is stretched beyond that.</summary>
    static float RopeLength => Math.Max(Cfg.haulRope, 4);

    /// <summary>Place in the world of the winch on a robot's back.</summary>
    public static Vector2 Winch(Robot robot) => new(robot.X - WINCH_BACK * robot.Facing, WINCH_Y);

    /// <summary>Pixels by which the rope is stretched if the winch is at this x.</summary>
    float StretchTo(float winch) => Math.Max(0, Math.Abs(winch - X) - (Half - KNOT_IN) - RopeLength);

    /// <summary>Frees the part from the ground with a jerk to a side, −1 or 1.</summary>
    public void Unstick(int dir) => (Stuck, restT, Vx) = (false, 0, JERK * dir);

    void Slide(Robot hauler, float dt)
    {
        float winch = hauler == null ? X : Winch(hauler).X;
        int dir = Maths.Side(winch - X);
        Pull(StretchTo(winch) * dir * Math.Max(Cfg.haulStiff, 0), dt);
        float x = X + Vx * dt, nearest = winch - (Half - 1) * dir;
        if (hauler != null && (x - nearest) * dir > 0) (x, Vx) = (nearest, Math.Min(Math.Abs(Vx), Math.Abs(hauler.Vx)) * dir);
        if (x != X) X = x;
    }

    /// <param name="force">Pull of the rope, in pixels per second squared.</param>
    void Pull(float force, float dt)
    {
        // A weak pull (held) doesn't set a resting part moving, and can't drag a sliding one on once friction has stopped it.
        bool held = Math.Abs(force) <= Math.Max(Cfg.haulStatic, 0), still = Math.Abs(Vx) < STILL;
        restT = still ? restT + dt : 0;
        if (restT > STICKS_IN) Stuck = true;
        float faster = Vx + dt * (force - Math.Max(Cfg.haulKinetic, 0) * Maths.Side(still ? force : Vx));
        Vx = Stuck || held && (still || faster * Vx < 0) ? 0 : faster;
    }
}
