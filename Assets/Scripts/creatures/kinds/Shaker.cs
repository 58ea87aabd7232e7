namespace Tarnwel;

/// <summary>
/// A creature that grabs a robot, shakes it until it breaks, and then wears its head on its back. A walker gets off with two
/// shakes, after which the creature goes home.
/// </summary>
public sealed partial class Shaker : Beast
{
    /// <summary>Seconds of the pictures: shaking, taking a head, dropping the victim, and bashing.</summary>
    const float SHAKE_LOOP = 0.6f, TROPHY_ANIM = 1, DROP_ANIM = 1, BASH_ANIM = 0.75f;

    /// <summary>Greatest height of the dust that a bash knocks off a wall, in pixels.</summary>
    const float BASH_Y = 22;

    /// <summary>Pixels from a victim within which the shaker grabs it.</summary>
    const float GRAB = 17;

    /// <summary>Share of a bash, from its start, in which nothing moves the shaker.</summary>
    const float BASH_SWING = 0.4f;

    /// <summary>
    /// dying: the shaker is dead, but may still drop its victim. bashing: it strikes; without that, the same pictures ("trophy")
    /// show how it takes a head.
    /// </summary>
    bool dying, bashing;

    /// <summary>
    /// Seconds until the shaker may strike a wall again, and the time at which it last swung at the dome or a titan.
    /// </summary>
    float bashT, swungAt = float.NegativeInfinity;

    public override BeastParts.Kind Kind => BeastParts.Shaker;
    public override float HitDamage => Cfg.shakerDamage;
    public override float Theft => Cfg.shakerTheft;
    protected override bool LeapsToStrike => false;
    protected override float ShakeWeight => 1.4f;

    /// <summary>Whether the creature is in an act that it finishes even if the tree's dome or a titan is in reach.</summary>
    protected override bool MidAct => dying || Holds;

    /// <summary>
    /// Whether nothing moves the shaker: in the swing of a bash, and as long as it has a walker in its jaws. The walker's shield
    /// would push both along, again at every blow of other creatures around them.
    /// </summary>
    protected override bool AtTarget => hero is not null || bashing && Act == "trophy" && ActK < BASH_SWING;

    static float BashTime => Math.Max(BASH_ANIM, Cfg.attackInterval);

    protected override void Think(float dt, World w)
    {
        Moved = false;
        bashT -= dt;
        if (dying) return;
        if (prey is not null) ShakeRobot(dt, w);
        else if (hero is not null) ShakeHero(dt);
        else if (bashing && w.BlockingWall(this) is { } bashed) BashWhenReady(bashed, w);
        else if (Acting) return;
        else if (w.RobotNear(X, GRAB) is { } robot && !Taken(w, robot)) Grab(robot);
        else if (TakeHero(w)) return;
        else if (w.BlockingWall(this) is { } wall) BashWhenReady(wall, w);
        else StepHome(dt);
    }

    /// <summary>
    /// Attacks a hero in reach: a walker is grabbed, a wreck or a pilot on foot gets a blow. False if nothing came of it.
    /// </summary>
    bool TakeHero(World w)
    {
        if (!LeapReady || w.HeroBodyNear(X, CanBeTaken) is not { } body || Math.Abs(body.X - X) >= HeroReach(GRAB)) return false;
        if (body is Protagonist { IsWhole: true } walker)
        {
            Grab(walker);
            return true;
        }
        if (!body.HitByEnemy(Theft)) return false;
        BashSwing();
        Flee();
        return true;
    }

    static bool CanBeTaken(PlayerBody body) => body is Protagonist walker ? !Untouchable(walker) && !walker.Grabbed : body.Exposed;

    void BashWhenReady(Wall wall, World w)
    {
        if (bashT > 0) return;
        bashT = Cfg.attackInterval;
        BashSwing();
        ShakeHit(1);
        wall.Claw(HitDamage);
        w.GroundPuff(new(wall.X + Side * 6, Math.Clamp(wall.TopY - 3, 4, BASH_Y)));
    }

    /// <summary>Plays a bash. Its pictures are those of taking a head.</summary>
    void BashSwing()
    {
        bashing = true;
        Play("trophy", BashTime);
    }

    /// <summary>Shows a strike, which does no harm by itself.</summary>
    protected override void Swing(float targetX)
    {
        if (dying || Holds || flying is not null) return;
        swungAt = WorldTime.Now;
        BashSwing();
    }

    protected override void ActDone(string act)
    {
        if (act == "drop")
        {
            (Hp, ownDeath) = (0, true);
            Die(recycled: true, mark: true);
        }
        else if (act == "shake" && Holds) Play("shake", SHAKE_LOOP);
        else if (act == "trophy" && bashing && GoesOnBashing) Play("trophy", BashTime);
        else
        {
            if (!bashing) HangTrophy();
            bashing = false;
            StopAct();
        }
    }

    bool GoesOnBashing => State != St.Flee && !Spellbound &&
        (World.I.Lives() && World.I.BlockingWall(this) != null || WorldTime.Now - swungAt < Cfg.attackInterval + 0.1f);

    public override void Dawn()
    {
        if (FearsSun) Evicted(dt: 0);
        base.Dawn();
    }

    /// <summary>Drops the victim, or breaks off a bash.</summary>
    protected override void Evicted(float dt)
    {
        if (Holds)
        {
            LetGo();
            StopAct();
        }
        else if (bashing) BreakOff();
    }

    protected override void StrikeOnRun(float dt, World w) => Evicted(dt);

    protected override void OnGone() => LetGo();

    /// <summary>Kills the shaker. It drops the victim in its jaws first.</summary>
    public override void Perish()
    {
        if (dying) return;
        dying = true;
        if (!Holds)
        {
            base.Perish();
            return;
        }
        // Marks the last act, in which nothing hurts the shaker any more.
        Hp = float.PositiveInfinity;
        LetGo();
        Play("drop", DROP_ANIM);
    }
}
