namespace Tarnwel;

/// <summary>Walls don't stop it: it burrows under them, and where it comes up the ground throws everybody aside.</summary>
public sealed class Digger : Beast
{
    /// <summary>Seconds: of digging in, of the way under the ground, and of coming up.</summary>
    const float DIVE_TIME = 1.6f, UNDER_TIME = 0.9f, RISE_TIME = 1.4f;

    /// <summary>Speed under the ground, as a multiple of the usual speed.</summary>
    const float UNDER_PACE = 2;

    /// <summary>Pixels from a wall's middle at which the creature dives, and past its far face to which it burrows.</summary>
    const float DIVE_AT = 30, PASS_OVER = 20;

    /// <summary>Pixels from where the creature comes up within which robots and heroes are thrown aside.</summary>
    const float KNOCK_RADIUS = 52, HERO_KNOCK_RADIUS = 65;

    /// <summary>The strongest push: of a robot in pixels, of a hero in pixels per second.</summary>
    const float KNOCK_PUSH = 36, HERO_KNOCK_SPEED = 150;

    /// <summary>
    /// underT: seconds left under the ground. passTo: the world x to which the creature burrows meanwhile. When the time is over,
    /// it comes up wherever it is, which for a slow one may be before passTo.
    /// </summary>
    float underT, passTo;
    bool under;

    public override BeastParts.Kind Kind => BeastParts.Digger;
    public override float HitDamage => Cfg.diggerDamage;
    public override float Theft => Cfg.diggerTheft;
    protected override float WalkFps => 8;
    protected override float ShakeWeight => 1.2f;

    /// <summary>Where the ember in the creature's throat glows; null under the ground.</summary>
    protected override Vector2? Throat => under ? null : base.Throat;

    /// <summary>Whether the creature is in an act that it finishes even if the tree's dome or a titan is in reach.</summary>
    protected override bool MidAct => under || Acting;

    protected override void Animate(float dt)
    {
        if (!under) base.Animate(dt);
    }

    protected override void Think(float dt, World w)
    {
        Moved = false;
        if (StayUnder(dt, w)) return;
        var wall = WallWithin(w, DIVE_AT, dir: -1);
        if (StrikeRobot(dt, w, wall) || StrikeHero(dt, w, wall)) return;
        if (wall != null) Dive(wall, dir: -1);
        else StepHome(dt);   // on to prey or to the players' base
    }

    protected override void FleeStep(float dt, World w)
    {
        if (StayUnder(dt, w)) return;
        if (WallWithin(w, DIVE_AT, dir: 1) is { } wall) Dive(wall, dir: 1);
        else base.FleeStep(dt, w);
    }

    /// <summary>
    /// Called instead of Think while an energy dome drives the creature out or an aurora holds it. Under the ground it goes on
    /// with its way.
    /// </summary>
    protected override void Evicted(float dt)
    {
        if (under) StayUnder(dt, World.I);
    }

    /// <summary>Goes on with the way under the ground. Returns whether the creature is there, digs in or out, or leaps.</summary>
    bool StayUnder(float dt, World w)
    {
        if (!under) return Acting || Leaping;
        underT -= dt;
        X = Maths.Toward(X, passTo, UNDER_PACE * speed * dt);
        if (underT <= 0) Surface(w);
        return true;
    }

    /// <summary>
    /// Closes in on a robot nearby and leaps at it; returns whether the digger is busy with that. StrikeHero does so with a hero.
    /// </summary>
    bool StrikeRobot(float dt, World w, Wall wall)
    {
        float touch = Bulk + ROBOT_HALF;
        var robot = w.RobotNear(X, touch + Cfg.leapLen + LEAP_APPROACH);
        return robot.Lives() && !Beyond(robot.X, wall) &&
            LeapAt(dt, robot.X, touch, static (me, robot) => ((Robot)robot).Claw(me.HitDamage), robot);
    }

    bool StrikeHero(float dt, World w, Wall wall)
    {
        var hero = w.HeroInSightNear(X);
        return hero.Lives() && !Beyond(hero.X, wall) &&
            LeapAt(dt, hero.X, Bulk + HERO_HALF, static (me, hero) => ((PlayerBody)hero).HitByEnemy(me.Theft), hero);
    }

    /// <summary>Whether x lies on the other side of the wall, if there is one.</summary>
    bool Beyond(float x, Wall wall) => wall != null && (x < wall.X) != (X < wall.X);

    /// <param name="dir">−1 for towards the base, 1 for outwards.</param>
    void Dive(Wall wall, int dir)
    {
        passTo = wall.X + dir * Side * (Wall.HALF_W + PASS_OVER);
        Play("dive", DIVE_TIME);
        Sfx.From(this, "digger_burrow", X);
    }

    /// <summary>Ends the sound of digging in, which would outlive a digger that is killed on its way down.</summary>
    protected override void OnGone() => Sfx.Cut(this, "digger_burrow");

    protected override void ActDone(string act)
    {
        if (act == "dive")
        {
            under = true;
            underT = UNDER_TIME;
            Spr.Enabled = Light.Enabled = false;
        }
        base.ActDone(act);
    }

    void Surface(World w)
    {
        under = false;
        Spr.Enabled = Light.Enabled = true;
        w.Puff(Pos + new Vector2(0, 4), tiny: true, this);
        Play("rise", RISE_TIME);
        Sfx.At("digger_rise", X);
        ShakeHit(1);
        Heave(w);
    }

    void Heave(World w)
    {
        foreach (var robot in w.Robots)
            if (robot.Lives() && Math.Abs(robot.X - X) <= KNOCK_RADIUS) robot.Knock(Push(robot.X, KNOCK_RADIUS) * KNOCK_PUSH);
        foreach (var body in w.Heroes(inSight: true))
            if (Math.Abs(body.X - X) <= HERO_KNOCK_RADIUS) body.Knock(Push(body.X, HERO_KNOCK_RADIUS) * HERO_KNOCK_SPEED);
    }

    /// <summary>
    /// Returns the share of the strongest push that throws somebody at x: 1 right above the creature, half of that at the radius,
    /// below 0 to the left. Whoever stands right above it flies towards the base.
    /// </summary>
    float Push(float x, float radius)
    {
        float d = x - X;
        int away = Math.Abs(d) <= 0.5f ? -Side : Maths.Side(d);
        return (1 - 0.5f * Math.Abs(d) / radius) * away;
    }
}
