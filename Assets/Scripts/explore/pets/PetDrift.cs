namespace Tarnwel;

/// <summary>
/// The slow, springy wobble of a pet that hovers. It also leans against the pet's own accelerations. Two players' computers
/// don't agree on it, so it may move pictures only.
/// </summary>
public sealed class PetDrift(PetDrift.Feel feel)
{
    public sealed class Feel
    {
        /// <summary>Pixels by which the waves pull the pet aside, and beyond which it never goes.</summary>
        public float AmpX = 7, AmpY = 6, ReachX = 16, ReachY = 11;

        /// <summary>Three waves on each axis, in radians per second, and their weights.</summary>
        public Vector3 WaveX = new(0.53f, 0.91f, 1.47f), WaveY = new(0.67f, 1.13f, 1.79f), WaveW = new(0.5f, 0.32f, 0.18f);

        /// <summary>The spring's stiffness and damping ratio, and how much of the pet's acceleration pushes against it.</summary>
        public float K = 9, Zeta = 0.45f, Inertia = 0.35f;
    }

    /// <summary>Greatest start of the clock in seconds, and greatest phase of a wave in radians.</summary>
    const float SEEDS = 100, PHASES = 6.3f;

    /// <summary>Maximum seconds of a step. In longer ones, as when time runs fast, the spring would swing without end.</summary>
    const float LONGEST_STEP = 0.1f;

    /// <summary>The last accelerations of the spring, and those of the pet itself.</summary>
    public float AccX, AccY, MoveAx, MoveAy;

    /// <summary>Seconds along the waves.</summary>
    float clock = Vary(0, SEEDS);
    readonly Vector3 phaseX = Phases(), phaseY = Phases();
    float x, y, vx, vy, lastVx, lastHv;

    public Vector2 Offset => new(x, y);

    static Vector3 Phases() => new(Vary(0, PHASES), Vary(0, PHASES), Vary(0, PHASES));

    /// <param name="moveVx">The pet's own speed sideways, in pixels per second.</param>
    /// <param name="hoverV">Its own speed upwards.</param>
    public void Step(float dt, float moveVx, float hoverV)
    {
        if (dt <= 0) return;
        dt = Math.Min(dt, LONGEST_STEP);
        clock += dt;
        (MoveAx, MoveAy) = ((moveVx - lastVx) / dt, (hoverV - lastHv) / dt);
        (lastVx, lastHv) = (moveVx, hoverV);
        AccX = Spring(ref x, ref vx, feel.AmpX * Waves(feel.WaveX, phaseX, clock), MoveAx, feel.ReachX, dt);
        AccY = Spring(ref y, ref vy, feel.AmpY * Waves(feel.WaveY, phaseY, clock), MoveAy, feel.ReachY, dt);
    }

    /// <param name="w">Radians per second of each wave.</param>
    float Waves(Vector3 w, Vector3 phase, float t)
    {
        var at = phase + w * t;
        return Vector3.Dot(feel.WaveW, new(Maths.Sin(at.X), Maths.Sin(at.Y), Maths.Sin(at.Z)));
    }

    /// <summary>Moves one axis on; returns its acceleration.</summary>
    float Spring(ref float at, ref float speed, float goal, float push, float reach, float dt)
    {
        float acceleration = feel.K * (goal - at) - 2 * feel.Zeta * MathF.Sqrt(feel.K) * speed - push * feel.Inertia;
        speed += acceleration * dt;
        at += speed * dt;
        if (Math.Abs(at) > reach) (at, speed) = (Maths.Side(at) * reach, speed / 2);
        return acceleration;
    }
}
