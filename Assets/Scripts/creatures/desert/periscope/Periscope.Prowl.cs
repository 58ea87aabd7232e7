namespace Tarnwel;

// How a periscope glides under the sand. Until a raid calls it to its post, it prowls below its side of the base, and shadows a
// robot, its guest, at every other stop.
public sealed partial class Periscope
{
    /// <summary>Greatest change of speed, in pixels per second squared.</summary>
    const float ACCEL = 70;

    /// <summary>Wanted speed, in pixels per second, for each pixel that is left to go.</summary>
    const float GLIDE_K = 1.6f;

    /// <summary>Minimum and maximum seconds that the periscope stays under a guest, and at an empty place.</summary>
    const float GUEST_MIN = 3, GUEST_MAX = 7, PAUSE_MIN = 1.5f, PAUSE_MAX = 3.5f;

    /// <summary>Factors while it keeps up with a guest: on its speed, and on the clock of its stay.</summary>
    const float CHASE_PACE = 1.5f, CHASE_CLOCK = 0.3f;

    /// <summary>Pixels beyond the ends of its range up to which a robot can still be a guest.</summary>
    const float RANGE_SLACK = 4;

    /// <summary>Pixels ahead for which the periscope steers when it has no place to go to.</summary>
    const float FAR_AWAY = 1000;

    /// <summary>Speed in pixels per second; positive to the right.</summary>
    float vel;
    Robot guest;

    /// <summary>The guest in the last frame, its world x then, and its speed in pixels per second.</summary>
    Robot guestSeen;
    float guestLastX, guestV;

    /// <summary>Seconds left of a stop, and the place of the next one; NaN until that is chosen, or if a guest is there.</summary>
    float stay, roamTo = float.NaN;

    /// <summary>Whether the last stop that was chosen was to be with a guest. Every other one is.</summary>
    bool visit;

    /// <summary>Glides towards a world x for one frame, and slows down in time.</summary>
    /// <param name="vmax">Greatest speed that the periscope wants, in pixels per second.</param>
    /// <param name="feed">Speed at which x itself moves, so that the periscope keeps up with a guest; 0 for a fixed place.</param>
    void Glide(float x, float vmax, float feed, float dt)
    {
        vel = Maths.Toward(vel, Math.Clamp((x - X) * GLIDE_K + feed, -Math.Abs(vmax), Math.Abs(vmax)), ACCEL * dt);
        if (Math.Abs(x - X) < 0.3f && Math.Abs(feed) < 1 && Math.Abs(vel) < 1) vel = 0;
        if (Math.Abs(vel) > 0.5f) dir = Maths.Side(vel);
        MoveX(vel * dt);
    }

    void GlideOn(float way, float vmax, float dt) => Glide(X + (way > 0 ? FAR_AWAY : -FAR_AWAY), vmax, feed: 0, dt);

    void Brake(float dt)
    {
        vel = Maths.Toward(vel, 0, ACCEL * dt);
        MoveX(vel * dt);
    }

    /// <summary>Lets the periscope glide to and fro, on a test stand only.</summary>
    protected override void Patrol(float dt, World w)
    {
        if (act == Act.Crawl) GlideOn(PatrolDir(w), speed, dt);
        else if (Watching) Begin(Act.Hide);
    }

    void Roam(float dt, World w)
    {
        float near = w.Hq.Lives() ? w.HqEdge(Side) : 0, far = Stand(w);
        if (!CanTarget(guest) || !Mine(guest.X, near, far)) guest = null;
        if (stay > 0)
        {
            Linger(dt, w, near, far);
            return;
        }
        if (guest == null && float.IsNaN(roamTo)) roamTo = Maths.Lerp(near, far, Dice.value);
        float goal = guest?.X ?? roamTo;
        if (Math.Abs(goal - X) < 2 && Math.Abs(vel) < 4)
            (stay, roamTo) = (guest != null ? Dice.Range(GUEST_MIN, GUEST_MAX) : Dice.Range(PAUSE_MIN, PAUSE_MAX), float.NaN);
        else Glide(goal, speed, guest != null ? GuestV(dt) : 0, dt);
    }

    void Linger(float dt, World w, float near, float far)
    {
        if (guest != null && Math.Abs(guest.X - X) > 0.5f)
        {
            Glide(guest.X, CHASE_PACE * speed, GuestV(dt), dt);
            stay -= CHASE_CLOCK * dt;
            return;
        }
        Brake(dt);
        stay -= dt;
        if (stay > 0) return;
        visit = !visit;
        guest = visit ? PickGuest(w, near, far) : null;
        roamTo = guest != null ? float.NaN : Maths.Lerp(near, far, Dice.value);
    }

    /// <summary>Whether x lies in this periscope's own range, which is between near and far.</summary>
    static bool Mine(float x, float near, float far) =>
        x >= Math.Min(near, far) - RANGE_SLACK && x <= Math.Max(near, far) + RANGE_SLACK;

    static Robot PickGuest(World w, float near, float far)
    {
        int count = 0;
        foreach (var robot in w.Robots)
            if (CanTarget(robot) && Mine(robot.X, near, far)) count++;
        if (count == 0) return null;
        int k = Dice.Range(0, count);
        foreach (var robot in w.Robots)
            if (CanTarget(robot) && Mine(robot.X, near, far) && k-- == 0) return robot;
        return null;
    }

    /// <summary>Measures the guest's speed, and returns it smoothed, in pixels per second. Call this only once per frame.</summary>
    float GuestV(float dt)
    {
        if (guest != guestSeen) (guestSeen, guestV) = (guest, 0);
        else if (dt > 0) guestV += Ease.Approach(4 * dt) * ((guest.X - guestLastX) / dt - guestV);
        guestLastX = guest.X;
        return guestV;
    }
}
