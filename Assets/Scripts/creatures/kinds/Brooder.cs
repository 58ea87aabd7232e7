namespace Tarnwel;

/// <summary>Slow, heavy, and full of leeches. It strikes standing, and its death lets them out.</summary>
public sealed class Brooder : Beast
{
    /// <summary>Seconds of the swelling before death, and least seconds of a blow.</summary>
    const float BURST_ANIM = 0.9f, HIT_ANIM = 0.7f;

    /// <summary>Pixels to each side within which leeches come out.</summary>
    const float HATCH_REACH = 26;

    /// <summary>Seconds until its next blow. They pass only while the creature has something to hit.</summary>
    float atkT;

    /// <summary>True while the creature swells before it dies.</summary>
    bool bursting;

    public override BeastParts.Kind Kind => BeastParts.Brooder;
    public override float HitDamage => Cfg.brooderDamage;
    public override float Theft => Cfg.brooderTheft;
    protected override bool LeapsToStrike => false;

    /// <summary>Whether the creature is in an act that it finishes even if the tree's dome or a titan is in reach.</summary>
    protected override bool MidAct => bursting;

    protected override float Bulk => 20;
    protected override float WalkFps => 7;
    protected override float ShakeWeight => 1.6f;

    /// <summary>True in the first half of a blow, which the creature finishes before anything moves it.</summary>
    protected override bool AtTarget => Act == "hit" && ActK < 0.5f;

    protected override void Think(float dt, World w)
    {
        Moved = false;
        if (bursting) return;
        if (w.BlockingWall(this) is { } wall)
        {
            if (!AttackDue(dt)) return;
            Strike(shake: 1);
            wall.Claw(HitDamage);
        }
        else if (w.RobotNear(X, Cfg.demoteRadius + Bulk) is { } robot)
        {
            if (!AttackDue(dt)) return;
            Strike(shake: 0.6f);
            Recoil();
            robot.Claw(HitDamage);
        }
        else if (w.HeroInSightNear(X) is { } hero && Math.Abs(hero.X - X) < HeroReach(Cfg.stealRadius))
        {
            if (AttackDue(dt) && hero.HitByEnemy(Theft)) Strike(shake: 0.6f);
        }
        else StepHome(dt);
    }

    /// <summary>Counts down to the next attack; returns whether it is due.</summary>
    bool AttackDue(float dt)
    {
        atkT -= dt;
        return atkT <= 0;
    }

    void Strike(float shake)
    {
        atkT = Cfg.attackInterval;
        ShowBlow();
        ShakeHit(shake);
    }

    void ShowBlow() => Play("hit", Math.Max(Cfg.attackInterval, HIT_ANIM));

    /// <summary>Shows a strike, which does no harm by itself.</summary>
    protected override void Swing(float targetX)
    {
        if (!bursting) ShowBlow();
    }

    /// <summary>Starts the swelling before death, in which nothing can hurt the creature any more.</summary>
    public override void Perish()
    {
        if (bursting) return;
        bursting = true;
        Hp = float.PositiveInfinity;
        Play("burst", BURST_ANIM);
    }

    protected override void ActDone(string act)
    {
        if (act == "burst") Hatch();
        else base.ActDone(act);
    }

    void Hatch()
    {
        var w = World.I;
        bool inside = EnergyDome.Under(X, Front, Side, out _, out _);
        for (int n = Maths.RoundInt(Cfg.brooderHatch); n > 0; n--)
        {
            var leech = (Leech)w.Hatch(BeastParts.Leech.Make(), Side);
            leech.X = X + Dice.Range(-HATCH_REACH, HATCH_REACH);
            (leech.Mode, leech.GuardedX) = (Mode, GuardedX);
            if (!inside) leech.KeepOutOfDome(X);
        }
        (Hp, ownDeath) = (0, true);
        Die(recycled: true, mark: true);
    }
}
