namespace Tarnwel;

/// <summary>The heaviest alien. It pounds whatever stands in its way until that breaks; some throw rocks from afar.</summary>
public sealed partial class Gorilla : Alien
{
    static readonly Color GLOW = new(0.75f, 0.35f, 1);

    /// <summary>Pixels from the feet to the hand that throws, ahead and up.</summary>
    static readonly Vector2 HAND = new(9, 21);

    /// <summary>Seconds until the next throw.</summary>
    float throwT;

    public override AlienParts.Kind Kind => AlienParts.Gorilla;
    public override float AimHeight => 15;
    public override float HitDamage => Cfg.gorillaDamage;
    public override float Theft => Cfg.gorillaTheft;
    protected override float RobotBlow => HitDamage;
    protected override float ShakeWeight => 1;

    /// <summary>Whether this gorilla is of the kind that throws rocks.</summary>
    bool Throws => BodyPart.Sheet == "body_gorilla_thrower";

    protected override void Build()
    {
        base.Build();
        World.MakeLight(Object, new(0, 10), intensity: 0.7f, GLOW, scale: 0.6f);
    }

    protected override void Think(float dt, World w)
    {
        Moved = false;
        if (Leaping || Throws && Bombard(dt, w)) return;
        if (StrikeWall(dt, w) || StrikeRobot(dt, w) || HeroPeck(dt, w, thenFlee: false)) return;
        MoveX(Heading(w) * speed * dt);
    }

    /// <summary>
    /// Throws rocks while a hero or a wall is in range, and returns whether one is. If a turret's orb is in range too, the rocks
    /// fly at it instead, unless the target is a wall that is nearer.
    /// </summary>
    bool Bombard(float dt, World w)
    {
        throwT -= dt;
        float range = Cfg.gorillaThrowRange;
        var hero = w.HeroInSightNear(X);
        bool atHero = hero.Lives() && Math.Abs(hero.X - X) < range;
        Entity target = atHero ? hero : ThrowTarget(w, range);
        if (target == null) return false;
        if (throwT > 0) return true;
        throwT = Cfg.gorillaThrowInterval;
        StrikePose();
        var orb = w.OrbTarget(X, Side, range);
        bool atOrb = orb.Lives() && (atHero || Math.Abs(orb.X - X) < Math.Abs(target.X - X));
        FaceMove((atOrb ? orb.X : target.X) - X);
        var from = Pos + new Vector2(facing * HAND.X, HAND.Y);
        if (atOrb) w.ThrowRockAt(from, orb);
        else w.ThrowRock(from, target.X);
        return true;
    }

    /// <summary>The nearest standing wall between the gorilla and the base; null if none is in range.</summary>
    Wall ThrowTarget(World w, float range)
    {
        Wall nearest = null;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || wall.Side != Side || !wall.Solid || Math.Abs(wall.X) >= Math.Abs(X)) continue;
            float d = Math.Abs(wall.X - X);
            if (d >= range) continue;
            nearest = wall;
            range = d;
        }
        return nearest;
    }

    protected override void ClawWall(Wall wall)
    {
        base.ClawWall(wall);
        Pound(wall.X + Side * Wall.HALF_W);
    }

    protected override void ClawRobot(Robot robot)
    {
        if (robot.Hp <= 0) return;
        StrikePose();
        Recoil();
        Pound(robot.X);
        robot.Claw(RobotBlow);
    }
}
