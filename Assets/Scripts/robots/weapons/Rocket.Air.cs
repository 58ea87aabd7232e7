namespace Tarnwel;

// After a flyer it goes up first and turns towards it, until its motor has burnt out.
public partial class Rocket
{
    const float AIR_V0 = 70, AIR_ACCEL = 520, AIR_TOP = 300, AIR_TURN = 200;

    /// <summary>How far the launch leans towards the target.</summary>
    const float AIR_TILT = 0.4f;
    const float AIR_BURN = 1.8f, AIR_FADE = 0.35f, AIR_SAG = 160;

    /// <summary>Pixels that it must have flown before it can go off.</summary>
    const float AIR_ARM = 16;
    const float AIR_LEAD = 0.8f;

    /// <summary>One that is to miss passes by at this distance, which it keeps to once it is near.</summary>
    const float AIR_MISS_MIN = 34, AIR_MISS_MAX = 42, AIR_MISS_HOLD = 60;

    bool air, steering, missing;
    Vector2 vel, goal, missOff;
    float missDist, missSide = 1;

    /// <summary>Seconds since the launch, and since the motor went out; and how far it has come.</summary>
    float burn, fade, flown;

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
        if (at.Y <= FLOOR)
        {
            Explode(at with { Y = FLOOR }, null);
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
