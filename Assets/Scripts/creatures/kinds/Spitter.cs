namespace Tarnwel;

/// <summary>
/// A creature that fights from afar: it stops within range of whatever it finds, and spits at it in a high arc.
/// </summary>
public sealed class Spitter : Beast
{
    /// <summary>Seconds of spitting, and the share of that at which the spit leaves the mouth.</summary>
    const float SPIT_ANIM = 1.3f, SPIT_AT = 0.62f;

    /// <summary>Pixels to the mouth: forward from the middle, and up from the height at which others aim.</summary>
    const float MOUTH_X = 16, MOUTH_UP = 4;

    /// <summary>Seconds until the next spit. They aren't counted while the creature spits.</summary>
    float shotT;

    /// <summary>Whether the spit has left the mouth.</summary>
    bool released;

    // The target: its world x, and the orb or the titan if it is one.
    float aimX;
    TurretOrb aimOrb;
    bool aimTitan;

    public override BeastParts.Kind Kind => BeastParts.Spitter;
    public override float HitDamage => Cfg.spitterDamage;
    public override float Theft => Cfg.spitterTheft;

    /// <summary>Pixels within which the creature can hurt robots: the spit's range, and the radius of its splash.</summary>
    public override float RobotReach => Cfg.spitRange + Spit.SPLASH;
    protected override bool BitesDome => false;
    protected override bool BitesTitan => false;
    protected override float WalkFps => Gear?.Key == "pad" ? 6 : 8; // a pad is a sole to creep on

    protected override void Think(float dt, World w)
    {
        Moved = false;
        if (Acting)
        {
            if (!released && ActK >= SPIT_AT) Release(w);
            return;
        }
        shotT -= dt;
        if (!Aim(w, Cfg.spitRange))
        {
            // Aim leaves out robots that have gone behind a cave. Near such a robot the creature only steps back from the base.
            if (w.RobotNear(X, Cfg.demoteRadius).Lives()) Recoil();
            else StepHome(dt);
        }
        else if (shotT <= 0)
        {
            released = false;
            shotT = Cfg.spitInterval;
            FaceMove(aimX - X);
            Play("spit", SPIT_ANIM);
        }
    }

    protected override void ActDone(string act)
    {
        released = false;
        base.ActDone(act);
    }

    void Release(World w)
    {
        released = true;
        var mouth = Pos + new Vector2(facing * MOUTH_X, Kind.Aim + MOUTH_UP);
        if (aimTitan && TitanBody.Nearest(X) != null) w.SpewTitan(mouth);
        else if (aimOrb.Alive() is { Exposed: true }) w.SpewAt(mouth, aimOrb);
        else w.Spew(mouth, aimX);
    }

    /// <summary>
    /// Chooses a target in range: the hero first, then a titan or else an orb if no wall is nearer, then a wall, and robots last.
    /// </summary>
    bool Aim(World w, float range)
    {
        (aimTitan, aimOrb) = (false, null);
        if (w.HeroInSightNear(X) is { } hero && Gap(hero.X) < range) return AimAt(hero.X);
        var wall = NearestWall(w, range);
        if (TitanBody.Nearest(X) is { } titan && Gap(titan.BodyX) < range && (wall == null || Gap(titan.BodyX) < Gap(wall.X)))
        {
            aimTitan = true;
            return AimAt(titan.BodyX);
        }
        if (w.OrbTarget(X, Side, range) is { } orb && (wall == null || Gap(orb.X) < Gap(wall.X)))
        {
            aimOrb = orb;
            return AimAt(orb.X);
        }
        Entity target = wall ?? (Entity)w.NearestRobot(X, range, keep: null);
        return target != null && AimAt(target.X);
    }

    float Gap(float x) => Math.Abs(x - X);

    /// <summary>Aims at x. Always true, for the caller to return that there is a target.</summary>
    bool AimAt(float x)
    {
        aimX = x;
        return true;
    }

    Wall NearestWall(World w, float range)
    {
        Wall nearest = null;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || wall.Side != Side || Gap(wall.X) >= range) continue;
            nearest = wall;
            range = Gap(wall.X);
        }
        return nearest;
    }
}
