namespace Tarnwel;

// What follows the work: the seams glow, the drones look everything over, and then they leave in a rising swirl.
public partial class OutpostBuild
{
    /// <summary>Pixels per second at which the swirl climbs at first and at last, and the seconds in between.</summary>
    const float CLIMB0 = 25, CLIMB = 300, CLIMB_RAMP = 2;

    /// <summary>Seconds in which the drones gather in a funnel.</summary>
    const float GATHER = 1.6f;

    /// <summary>The funnel's radius at the ground in pixels, and how much it widens per pixel of height.</summary>
    const float FUNNEL_R = 12, FUNNEL_K = 0.16f;

    /// <summary>The greatest speed around the funnel, in pixels per second and in radians per second.</summary>
    const float SWIRL_V = 170, SWIRL_W = 6;

    /// <summary>Height of the funnel's rings as a share of their width.</summary>
    const float TILT = 0.18f;

    /// <summary>Pixels by which the funnel sways.</summary>
    const float SWAY = 9;

    /// <summary>Rate per second at which a drone catches up with its point of the swirl.</summary>
    const float CHASE = 6;

    /// <summary>Sparks per second at a seam that has just begun to glow.</summary>
    const float SEAM_SPARKS = 12;

    /// <summary>Radians from one drone to the next on the spiral in which drones hover over a seam that they share.</summary>
    const float SPIRAL_TURN = 2.4f;

    /// <summary>The spiral's radius in pixels: at its first drone, and more for each further one.</summary>
    const float SPIRAL_FROM = 6, SPIRAL_STEP = 2.5f;

    /// <summary>Drones hover over one in this number of the portal's parts, and over all other parts.</summary>
    const int SEAM_EVERY = 3;

    readonly List<Vector2> seams = [];

    void PlanSeams()
    {
        for (int i = 0; i < jobs.Count; i++)
            if (!jobs[i].Chain || i % SEAM_EVERY == 0) seams.Add(jobs[i].Target);
        MakeJoints();
    }

    /// <summary>Lets the seams glow and cool down while the drones hover over them.</summary>
    void Sew(float dt)
    {
        foreach (var d in drones)
        {
            int nth = d.Index / seams.Count;
            var way = Maths.Direction(SPIRAL_TURN * nth) * (SPIRAL_STEP * nth + SPIRAL_FROM);
            Fly(d, seams[d.Index % seams.Count] + new Vector2(way.X, Math.Abs(way.Y) + WELDER_Y), dt);
        }
        float glow = 1 - Maths.Clamp01(phaseT / SEAMS);
        CoolJoints(phaseT);
        foreach (var weld in welds)
            if (SharedRandom.Chance(SEAM_SPARKS * glow * dt)) Spark(weld);
        if (phaseT >= SEAMS) Go(Phase.Inspect);
    }

    void Inspect(float dt)
    {
        CoolJoints(SEAMS + phaseT);
        foreach (var d in drones) Idle(d, dt, home: false);
        if (phaseT < INSPECT) return;
        foreach (var d in drones) d.LeaveAt = Hash(d, salt: 11) * LEAVE_SPREAD;
        Go(Phase.Leave);
    }

    void Leave(float dt)
    {
        foreach (var d in drones)
            if (phaseT < d.LeaveAt) Idle(d, dt, home: false);
            else Swirl(d, phaseT - d.LeaveAt, dt);
        if (phaseT >= LEAVE_AFTER + LEAVE_SPREAD) Finish();
    }

    void Swirl(Drone d, float since, float dt)
    {
        if (!d.Gone)
            (d.Gone, d.Was, d.Height, d.Rad0, d.Angle) =
                (true, d.P, d.P.Y, Math.Abs(d.P.X - op.X), d.P.X < op.X ? -Maths.PI / 2 : Maths.PI / 2);
        d.Height += Maths.Smooth(CLIMB0, CLIMB, since / CLIMB_RAMP) * dt;
        float gathered = Ease.Smooth(since / GATHER);
        float radius = Maths.Lerp(d.Rad0, Math.Max(0, d.Height) * FUNNEL_K + FUNNEL_R, gathered);
        d.Angle += op.Side * Math.Min(SWIRL_V / Math.Max(radius, 1), SWIRL_W) * dt;

        float axis = op.X + gathered * Maths.Sin(d.Height / 70 + 0.8f * phaseT) * SWAY;
        var point = new Vector2(axis + radius * Maths.Sin(d.Angle), d.Height + TILT * radius * Maths.Cos(d.Angle));
        var wanted = (dt > 0 ? (point - d.Was) / dt : default) + (point - d.P) * CHASE;
        d.Was = point;
        d.V = Maths.Toward(d.V, wanted, 2 * Math.Max(Cfg.droneAccel, 10) * dt);
        d.P += d.V * dt;
    }
}
