namespace Tarnwel;

// The course of a rocket after a flying creature: up first, then towards it, until the motor has burnt out.
public partial class Rocket
{
    /// <summary>Speed at the launch, and the highest, in pixels per second.</summary>
    const float AIR_V0 = 70, AIR_TOP = 300;

    /// <summary>Acceleration by the motor, in pixels per second squared.</summary>
    const float AIR_ACCEL = 520;

    /// <summary>Degrees per second that the rocket can turn.</summary>
    const float AIR_TURN = 200;

    /// <summary>Share by which the launch leans from straight up towards the target.</summary>
    const float AIR_TILT = 0.4f;

    /// <summary>Seconds that the motor burns, and in which the rocket fades after that.</summary>
    const float AIR_BURN = 1.8f, AIR_FADE = 0.35f;

    /// <summary>Pixels per second squared at which a burnt-out rocket falls.</summary>
    const float AIR_SAG = 160;

    /// <summary>
    /// Pixels that the rocket must have flown before it can hit a creature, and before it gives up a goal that lies behind it.
    /// </summary>
    const float AIR_ARM = 16;

    /// <summary>Maximum seconds that the aim is ahead of the target.</summary>
    const float AIR_LEAD = 0.8f;

    /// <summary>Pixels by which a rocket passes its target if it is to miss.</summary>
    const float AIR_MISS_MIN = 34, AIR_MISS_MAX = 42;

    /// <summary>Pixels from the target within which a rocket that is to miss keeps the shift of its aim.</summary>
    const float AIR_MISS_HOLD = 60;

    /// <summary>air: the target flies. steering: the rocket still turns. missing: it is to miss.</summary>
    bool air, steering, missing;

    /// <summary>vel: pixels per second. goal: the place that the rocket aims at, but for the shift of a miss.</summary>
    Vector2 vel, goal;

    /// <summary>
    /// A rocket that is to miss aims beside its target: by this shift, which is missDist pixels long and goes to the left of the way
    /// there (missSide 1) or to the right (−1).
    /// </summary>
    Vector2 missOff;
    float missDist, missSide = 1;

    /// <summary>burn: seconds since the launch. fade: seconds since the motor went out. flown: pixels so far.</summary>
    float burn, fade, flown;

    /// <param name="dx">Pixels to the right of the creature's <see cref="Enemy.AimPoint"/> at which the rocket aims.</param>
    void InitAir(Vector2 start, Enemy target, float dmg, float dx, bool miss)
    {
        Setup(start, dmg);
        (prey, air, aimDx, missing, steering) = (target, true, dx, miss, true);
        goal = target.AimPoint + new Vector2(dx, 0);
        var aim = Vector2.DistanceSquared(goal, start) > 0.01f ? Vector2.Normalize(goal - start) : Vector2.UnitY;
        var launch = Vector2.UnitY + AIR_TILT * (aim - Vector2.UnitY);
        vel = (launch.LengthSquared() > 0.0001f ? Vector2.Normalize(launch) : Vector2.UnitY) * AIR_V0;
        if (miss)
        {
            missDist = Dice.Range(AIR_MISS_MIN, AIR_MISS_MAX);
            missSide = Dice.value < 0.5f ? -1 : 1;
            missOff = MissOff(aim);
        }
        Face(vel);
    }

    /// <summary>Returns the shift of the aim by which a rocket misses.</summary>
    Vector2 MissOff(Vector2 toward) => missSide * missDist * new Vector2(-toward.Y, toward.X);

    void Air(float dt)
    {
        burn += dt;
        bool burns = burn < AIR_BURN;
        if (burns) Chase(dt);
        else
        {
            fade += dt;
            vel.Y -= AIR_SAG * dt;
            if (fade >= AIR_FADE)
            {
                Object.Discard();
                return;
            }
            sr.Color = Color.White.WithAlpha(1 - fade / AIR_FADE);
        }
        Vector2 before = last, at = before + vel * dt;
        if (at.Y <= FloorAt(at.X))
        {
            Explode(at with { Y = FloorAt(at.X) }, hit: null);
            return;
        }
        flown += Vector2.Distance(before, at);
        Object.Position = last = at;
        Face(vel);
        if (!burns) return;
        Exhaust(at, Vector2.Normalize(vel), dt);
        if (flown < AIR_ARM) return;
        if ((Nearby((before + at) / 2, GRAZE, GRAZE) ?? Nearby(at, GRAZE, GRAZE)) is { } hit) Explode(at, hit);
    }

    void Chase(float dt)
    {
        if (prey.Lives())
        {
            goal = prey.AimPoint + new Vector2(aimDx, 0);
            goal.X += Math.Min(Vector2.Distance(last, goal) / AIR_TOP, AIR_LEAD) * prey.Vx;
        }
        if (missing && Vector2.Distance(goal, last) > AIR_MISS_HOLD) missOff = MissOff(Vector2.Normalize(goal - last));
        float pace = vel.Length();
        if (steering)
        {
            var way = goal + missOff - last;
            if (flown >= AIR_ARM && Vector2.Dot(way, vel) <= 0) steering = false;
            else if (way.LengthSquared() > 0.01f)
            {
                float now = Maths.Atan2(vel.Y, vel.X) * Maths.TO_DEGREES, want = Maths.Atan2(way.Y, way.X) * Maths.TO_DEGREES;
                float angle = Maths.TowardAngle(now, want, AIR_TURN * dt) / Maths.TO_DEGREES;
                vel = Maths.Direction(angle) * pace;
            }
        }
        vel *= Math.Min(pace + AIR_ACCEL * dt, AIR_TOP) / pace;
    }
}
