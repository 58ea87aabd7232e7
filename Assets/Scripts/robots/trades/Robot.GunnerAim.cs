namespace Tarnwel;

// A barrel can't be raised far, and rockets need room, so gunners step back from creatures that are too near.
public partial class Robot
{
    /// <summary>Degrees to which the barrel of a weapon can be raised that shoots at any height.</summary>
    const float ANY_HEIGHT = 90;

    /// <summary>Minimum and maximum pixels of a step back.</summary>
    const float RETREAT_MIN = 16, RETREAT_MAX = 60;

    /// <summary>Pixels that are added to the room that the gunner needs.</summary>
    const float RETREAT_EXTRA = 20;

    /// <summary>
    /// Pixels beyond the end of a step back towards which a gunner runs, so that he doesn't brake before that end. Hovering or on
    /// ice he would brake so early that a creature at his heels never left him room to shoot.
    /// </summary>
    const float RUN_ON = 100;

    /// <summary>Seconds between two steps back.</summary>
    const float LOOK_MIN = 0.8f, LOOK_MAX = 1.3f;

    /// <summary>
    /// Pixels from the place where the body sits to the muzzle of a gunner who looks to the right: rockets, and other weapons.
    /// </summary>
    static readonly Vector2 TUBE_MOUTH = new(-10, 22), GUN_MOUTH = new(16, 8);

    static readonly Func<Robot, Vector2, bool> CanAim = (robot, p) => robot.Aimable(p, robot.aimCone, robot.aimDir, robot.aimAir);

    /// <summary>Arguments for CanAim: degrees to which the barrel can rise, the target's side, and whether it flies.</summary>
    float aimCone;
    int aimDir;
    bool aimAir;

    /// <summary>Degrees to which the barrel can be raised, for the search for other targets.</summary>
    float coneQuery;

    /// <summary>Tests for that search: whether a creature can be hit, and whether it is a big one besides.</summary>
    Func<Enemy, bool> inConeOk, bigInConeOk;

    /// <summary>True if the gunner aimed at something in the last frame: it may then raise the barrel a little higher.</summary>
    bool coneLocked;

    /// <summary>
    /// retreatTo: place that a gunner without rockets steps back to, NaN for none. lookT: seconds until his next step back.
    /// </summary>
    float retreatTo = float.NaN, lookT;

    /// <summary>
    /// Seconds for which a gunner that has stepped back stays there without a target. A creature that dives into the sand comes up
    /// again sooner, and he would run to it and back each time.
    /// </summary>
    const float BACK_STAY = 2;

    /// <summary>Seconds for which the gunner still stays there.</summary>
    float backStay;

    /// <summary>Place that a rocket gunner steps back to, NaN for none.</summary>
    float rocketBack = float.NaN;

    /// <summary>
    /// Maximum pixels that a rocket gunner backs away from a flyer without a shot. A slow one would drive him on for ever.
    /// </summary>
    const float LONGEST_BACK = 200;

    /// <summary>Largest share of a rocket gunner's reach within which the settings can keep him from shooting.</summary>
    const float ROOM_K = 0.75f;

    /// <summary>Place from which a rocket gunner has backed away since he last had room to shoot, NaN for none.</summary>
    float backFrom = float.NaN;

    /// <summary>Forgets where to step back to and from: these places belong to one fight, and the next may be far away.</summary>
    void ForgetStepBack() => retreatTo = rocketBack = backFrom = float.NaN;

    bool Rocketeer => body.Arm == RobotParts.Weapon.Rockets;

    /// <summary>
    /// Minimum pixels to a rocket's target. Set to more than the gunner's reach, he would flee from every creature without a shot.
    /// </summary>
    float RocketRoom => Math.Min(Cfg.rocketMinRange, ROOM_K * Reach);

    /// <summary>Degrees up and down to which the weapon can be aimed.</summary>
    float ConeLimit => body.Arm switch
    {
        RobotParts.Weapon.Rockets => ANY_HEIGHT,
        RobotParts.Weapon.Laser => Cfg.laserCone,
        _ => Cfg.mgCone,
    };

    /// <summary>Returns the place of the barrel's mouth if the gunner looks to this side.</summary>
    Vector2 MuzzleAt(int dir) => PlaceOf(trunk + (Rocketeer ? TUBE_MOUTH : GUN_MOUTH), dir);

    /// <summary>Returns where that mouth is in the picture: with the new drawings, some bodies sit higher or lower.</summary>
    Vector2 InPicture(Vector2 muzzle) => muzzle + new Vector2(0, chassisLift.Y + bodyJoint.Y - trunk.Y);

    int Toward(Enemy e) => e.X > X ? 1 : -1;

    /// <summary>Whether some point of a creature can be hit; "at" gets that point.</summary>
    bool AimOn(Enemy e, float cone, out Vector2 at)
    {
        (aimCone, aimDir, aimAir) = (cone, Toward(e), e.Flies);
        return e.AimWithin(this, CanAim, out at);
    }

    bool InCone(Enemy e, float cone) => AimOn(e, cone, out _);

    /// <summary>Whether a point is within reach, within the barrel's angle, and not too near for a rocket.</summary>
    bool Aimable(Vector2 p, float cone, int dir, bool air)
    {
        float off = Math.Abs(p.X - X);
        if (off >= Reach) return false;
        if (cone < ANY_HEIGHT)
        {
            var muzzle = MuzzleAt(dir);
            float up = Maths.Atan2(Math.Abs(p.Y - muzzle.Y), Math.Max(Math.Abs(p.X - muzzle.X), 0.001f));
            if (up * Maths.TO_DEGREES > cone) return false;
        }
        return !Rocketeer || (air ? Vector2.Distance(p, Pos) : off) >= RocketRoom;
    }

    /// <summary>Returns the pixels from the muzzle at which a creature is low enough for the barrel.</summary>
    static float LowFrom(Enemy e, Vector2 muzzle, float cone) =>
        Math.Abs(e.Pos.Y + e.AimHeight - muzzle.Y) / Maths.Tan(cone / Maths.TO_DEGREES);

    /// <summary>
    /// Whether a creature is out of reach before it is low enough for the barrel, so that it doesn't help to step back.
    /// </summary>
    bool TooHigh(Enemy e, float cone)
    {
        var muzzle = MuzzleAt(Toward(e));
        return Math.Abs(muzzle.X - X) + LowFrom(e, muzzle, cone) >= Reach;
    }

    /// <summary>Steps back from a creature that is too high for the barrel, and looks for a while before the next step.</summary>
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
            float need = LowFrom(e, m, cone) + Cfg.coneMargin - (Math.Abs(e.X - m.X) + e.AimHalf) + RETREAT_EXTRA;
            retreatTo = X - Math.Clamp(need, RETREAT_MIN, RETREAT_MAX) * dir;
        }
        if (!BackAt(retreatTo, dt)) return;
        retreatTo = float.NaN;
        lookT = Dice.Range(LOOK_MIN, LOOK_MAX);
        facing = dir;
    }

    /// <summary>
    /// Moves back to a place; returns true once the gunner is there, or can't go on because of the sea, a blockade or the end of
    /// the map.
    /// </summary>
    bool BackAt(float x, float dt)
    {
        float from = X;
        int away = Maths.Side(x - X);
        backStay = BACK_STAY;
        MoveTo(x + RUN_ON * away, dt);
        // A gunner whom an obstacle stops has no speed. One who only sets off has some, though a short frame may not move him.
        return (x - X) * away <= ARRIVE || X == from && vx == 0;
    }

    /// <summary>Lets a gunner without a target stay a while where he has stepped back to; returns false after that.</summary>
    bool StayBack(float dt)
    {
        backStay = Math.Max(0, backStay - dt);
        return backStay > 0;
    }

    /// <summary>Steps back from a creature that is too near for a rocket.</summary>
    void StepBack(Enemy e, float dt)
    {
        int dir = Toward(e);
        if (float.IsNaN(backFrom)) backFrom = X;
        if (HoldGround || e.Flies && Math.Abs(X - backFrom) >= LONGEST_BACK)
        {
            rocketBack = float.NaN;
            facing = dir;
            return;
        }
        float dist = RocketDist(e), least = RocketRoom;
        float to = X - Math.Clamp(least - dist + RETREAT_EXTRA, RETREAT_MIN, RETREAT_MAX) * dir;
        if (float.IsNaN(rocketBack) || dist < least && Math.Abs(to - X) > Math.Abs(rocketBack - X)) rocketBack = to;
        if (!BackAt(rocketBack, dt)) return;
        rocketBack = float.NaN;
        if (dist >= least) facing = dir;
    }

    /// <summary>
    /// Returns the pixels to the farthest point of a creature that may be aimed at. Once that is far enough, a rocket has room.
    /// </summary>
    float RocketDist(Enemy e)
    {
        float off = Math.Abs(e.X - X) + e.AimHalf;
        return e.Flies ? new Vector2(off, e.AimPoint.Y - Pos.Y).Length() : off;
    }

    /// <summary>Shows the barrel's range of angles, for tuning.</summary>
    void DrawCone()
    {
        float limit = ConeLimit;
        if (limit >= ANY_HEIGHT || P is not { } p) return;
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
