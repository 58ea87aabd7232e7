namespace Tarnwel;

// The sand feels the hump's jolts through a spring that follows it, and sleeps while nothing moves.
public sealed partial class HumpSand
{
    /// <summary>Seconds of a step of the simulation.</summary>
    const float STEP = 1 / 240f;

    /// <summary>Maximum number of steps in a frame.</summary>
    const int MAX_STEPS = 8;

    /// <summary>Pixels per second squared by which grains fall.</summary>
    const float GRAVITY = 260;

    /// <summary>Greatest speed of a grain, in pixels per second.</summary>
    const float MAX_SPEED = 40;

    /// <summary>Share of its speed that a grain keeps in a step.</summary>
    const float DAMP = 0.985f;

    /// <summary>Frequency of the spring that follows the hump, in hertz and in radians per second.</summary>
    const float FOLLOW_HZ = 3, OMEGA = 2 * Maths.PI * FOLLOW_HZ;

    /// <summary>How much of the hump's acceleration and of its lean the grains feel.</summary>
    const float INERTIA = 1, TILT_GAIN = 1.8f;

    /// <summary>Shares of gravity: the hardest jolt, and the softest that wakes the sand.</summary>
    const float JOLT = 0.8f, WAKE = 0.02f;

    /// <summary>Pixels: a longer leap of the hump isn't felt, and sand that moves less in a step falls asleep.</summary>
    const float SNAP = 8, SLEEP_MOVE = 0.01f;

    /// <summary>Radians per frame by which the hump must lean over to wake the sand.</summary>
    const float WAKING_TILT = 0.01f * Maths.TO_RADIANS;

    /// <summary>The strongest kick, upwards and sideways, in pixels per second.</summary>
    const float STIR_UP = 34, STIR_SIDE = 12;

    /// <summary>Share of the top grains that get a kick.</summary>
    const float STIR_SHARE = 0.65f;

    /// <summary>Place and speed of the spring that follows the hump.</summary>
    Vector2 follow, followV;

    /// <summary>
    /// placed: whether the spring has its first place. asleep: whether the sand lies still, and no step moves it.
    /// </summary>
    bool placed, asleep;

    /// <summary>Seconds not yet simulated.</summary>
    float debt;

    /// <summary>Kicks the grains that lie on top, with a strength from 0 to 1.</summary>
    public void Stir(float k)
    {
        if (k <= 0) return;
        foreach (ref var g in Grains)
            if (!g.Leaving && SharedRandom.Chance(STIR_SHARE) && !Covered(g.P))
                g.Prev = g.P - new Vector2(Vary(-STIR_SIDE, STIR_SIDE), Vary(0.4f * STIR_UP, STIR_UP)) * (k * STEP);
        asleep = false;
    }

    bool Covered(Vector2 at)
    {
        foreach (ref var g in Grains)
            if (g.P.Y - at.Y > R && Math.Abs(g.P.X - at.X) < 0.8f) return true;
        return false;
    }

    void Follow(Vector2 at, float lean)
    {
        if (!placed || Vector2.Distance(at, origin) > SNAP) (follow, followV, placed) = (at, default, true);
        else if (Math.Abs(lean - angle) > WAKING_TILT) asleep = false;
        (origin, angle) = (at, lean);
    }

    void Simulate(float dt)
    {
        var intoHump = Maths.Direction(-TILT_GAIN * angle);

        // Pixels that the fastest grain moves in a step; −1 if no step of the simulation is due or felt.
        float moved = -1;
        for (debt = Math.Min(debt + dt, MAX_STEPS * STEP); debt >= STEP; debt -= STEP)
        {
            var pull = OMEGA * OMEGA * (origin - follow) - 2 * OMEGA * followV;
            followV += pull * STEP;
            follow += followV * STEP;
            var felt = Capped(-pull * INERTIA, JOLT * GRAVITY);
            if (asleep && felt.Length() < WAKE * GRAVITY) continue;
            asleep = false;
            moved = Math.Max(moved, Step(Rot(felt - new Vector2(0, GRAVITY), intoHump)));
        }
        if (moved is >= 0 and < SLEEP_MOVE) Sleep();
    }

    /// <summary>Moves all grains by one step; returns the longest way of any grain, in pixels.</summary>
    float Step(Vector2 gravity)
    {
        foreach (ref var g in Grains)
            (g.Prev, g.P) = (g.P, g.P + Capped((g.P - g.Prev) * DAMP, MAX_SPEED * STEP) + gravity * (STEP * STEP));
        for (int pass = 0; pass < 2; pass++)
        {
            Separate();
            foreach (ref var g in Grains) Contain(ref g);
        }
        float longest = 0;
        foreach (ref var g in Grains) longest = Math.Max(longest, Vector2.DistanceSquared(g.P, g.Prev));
        return MathF.Sqrt(longest);
    }

    void Sleep()
    {
        asleep = true;
        foreach (ref var g in Grains) g.Prev = g.P;
    }

    static Vector2 Capped(Vector2 v, float most) => v.LengthSquared() > most * most ? v * (most / v.Length()) : v;
}
