namespace Tarnwel;

// A barrel can't be raised far, and rockets need room. Who can't aim steps back.
public partial class Robot
{
    const float RETREAT_MIN = 16, RETREAT_MAX = 60, RETREAT_EXTRA = 20;
    const float LOOK_MIN = 0.8f, LOOK_MAX = 1.3f;

    static readonly Func<Robot, Vector2, bool> CanAim = (robot, p) => robot.Aimable(p, robot.aimCone, robot.aimDir, robot.aimAir);

    /// <summary>What is asked of a point at the moment.</summary>
    float aimCone;
    int aimDir;
    bool aimAir;

    /// <summary>The cone by which other targets are looked for.</summary>
    float coneQuery;
    Func<Enemy, bool> inConeOk, bigInConeOk;

    /// <summary>It aimed at something in the last frame, and may follow that a little farther.</summary>
    bool coneLocked;

    /// <summary>Where it backs off to, and how long it looks before it does so again.</summary>
    float retreatTo = float.NaN, lookT;
    float rocketBack = float.NaN;

    bool Rocketeer => body.Arm == RobotParts.Weapon.Rockets;

    /// <summary>How far up and down it can aim, in degrees.</summary>
    float ConeLimit => body.Arm switch
    {
        RobotParts.Weapon.Rockets => 90,
        RobotParts.Weapon.Laser => Cfg.laserCone,
        _ => Cfg.mgCone,
    };

    Vector2 MuzzleAt(int dir) => Rocketeer
        ? new(X - 10 * dir, Pos.Y + chassis.Mount + 22)
        : new(X + 16 * dir, Pos.Y + chassis.Mount + 8);

    int Toward(Enemy e) => e.X > X ? 1 : -1;

    bool AimOn(Enemy e, float cone, out Vector2 at)
    {
        (aimCone, aimDir, aimAir) = (cone, Toward(e), e.Flies);
        return e.AimWithin(this, CanAim, out at);
    }

    bool InCone(Enemy e, float cone) => AimOn(e, cone, out _);

    bool Aimable(Vector2 p, float cone, int dir, bool air)
    {
        float off = Math.Abs(p.X - X);
        if (off >= Reach) return false;
        if (cone < 90)
        {
            var muzzle = MuzzleAt(dir);
            float up = Maths.Atan2(Math.Abs(p.Y - muzzle.Y), Math.Max(Math.Abs(p.X - muzzle.X), 0.001f));
            if (up * Maths.TO_DEGREES > cone) return false;
        }
        return !Rocketeer || (air ? Vector2.Distance(p, Pos) : off) >= Cfg.rocketMinRange;
    }

    /// <summary>Goes back until the barrel reaches up to it, and looks whether it does.</summary>
    void BackOff(Enemy e, float cone, float dt)
    {
        burstLeft = 0;
        if (HoldGround) return;
        int dir = Toward(e);
        if (float.IsNaN(retreatTo))
        {
            if (lookT > 0)
            {
                lookT -= dt;
                facing = dir;
                return;
            }
            var m = MuzzleAt(dir);
            float far = Math.Abs(e.Pos.Y + e.AimHeight - m.Y) / Maths.Tan(cone / Maths.TO_DEGREES) + Cfg.coneMargin;
            float need = far - (Math.Abs(e.X - m.X) + e.AimHalf) + RETREAT_EXTRA;
            retreatTo = X - Math.Clamp(need, RETREAT_MIN, RETREAT_MAX) * dir;
        }
        if (!MoveTo(retreatTo, dt)) return;
        retreatTo = float.NaN;
        lookT = Dice.Range(LOOK_MIN, LOOK_MAX);
        facing = dir;
    }

    /// <summary>Gets away from what is too near for a rocket.</summary>
    void StepBack(Enemy e, float dt)
    {
        int dir = Toward(e);
        if (HoldGround)
        {
            rocketBack = float.NaN;
            facing = dir;
            return;
        }
        float dist = RocketDist(e), least = Cfg.rocketMinRange;
        float to = X - Math.Clamp(least - dist + RETREAT_EXTRA, RETREAT_MIN, RETREAT_MAX) * dir;
        if (float.IsNaN(rocketBack) || dist < least && Math.Abs(to - X) > Math.Abs(rocketBack - X)) rocketBack = to;
        if (!MoveTo(rocketBack, dt)) return;
        rocketBack = float.NaN;
        if (dist >= least) facing = dir;
    }

    float RocketDist(Enemy e)
    {
        float off = Math.Abs(e.X - X) + e.AimHalf;
        return e.Flies ? new Vector2(off, e.AimPoint.Y - Pos.Y).Length() : off;
    }

    void DrawCone()
    {
        float limit = ConeLimit;
        if (limit >= 90 || P is not { } p) return;
        int dir = Maths.Side(facing);
        var m = MuzzleAt(dir);
        float length = Math.Max(0, Reach - Math.Abs(m.X - X)), high = Maths.Tan(limit / Maths.TO_DEGREES) * length;
        Vector2 top = m + new Vector2(length * dir, high), low = m + new Vector2(length * dir, -high);
        var red = new Color(1, 0.15f, 0.12f, 0.8f);
        p.Line(m, top, 1, red, ORDER_OVERLAY);
        p.Line(m, low, 1, red, ORDER_OVERLAY);
        p.Line(low, top, 1, red.WithAlpha(0.4f), ORDER_OVERLAY);
    }
}
