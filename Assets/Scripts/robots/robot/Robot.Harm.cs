namespace Tarnwel;

// What creatures and blasts do to a robot.
public partial class Robot
{
    /// <summary>Minimum hit points of a whole robot, whatever the settings say.</summary>
    const float LEAST_HP = 0.1f;

    /// <summary>Seconds that a usual knock throws the robot.</summary>
    const float KNOCK_TIME = 0.42f;

    /// <summary>Pixels that a robot flies up when it is knocked, and when it is only pushed aside.</summary>
    const float KNOCK_HOP = 7, SHOVE_HOP = 4;

    /// <summary>Share of KNOCK_HOP: lower throws all take as long as one of this height.</summary>
    const float LEAST_HOP = 0.25f;

    public float Hp = HpMax;
    public static float HpMax => Math.Max(LEAST_HP, Cfg.hp);

    /// <summary>Seconds left of the throw.</summary>
    float knockT;

    /// <summary>Pixels that the whole throw moves the robot sideways.</summary>
    float knockDx;

    /// <summary>Seconds of the whole throw, and its height in pixels.</summary>
    float knockDur = KNOCK_TIME, knockHop = KNOCK_HOP;

    public void Damage(float dmg)
    {
        if (!this.Lives() || Hp <= 0 || Sheltered) return;
        float before = Hp;
        Hp -= dmg;
        HpView.RobotDamage(this, Math.Clamp(dmg, 0, before));
        if (Hp > 0) return;
        DropJobs("разбита");
        World.I.Alive()?.BreakRobot(this);
    }

    /// <summary>Damages the robot by a creature's blow.</summary>
    public void Claw(float dmg)
    {
        Sfx.At("claw_robot", X);
        Damage(dmg);
    }

    /// <summary>Gives back hit points by day.</summary>
    void Heal(float dt, World w)
    {
        if (w.IsNight || Hp <= 0 || Hp >= HpMax) return;
        Hp = Math.Min(HpMax, Hp + Cfg.healDay / 60 * dt);
    }

    /// <summary>Throws the robot sideways by dx pixels.</summary>
    public void Knock(float dx) => Toss(dx, KNOCK_HOP, KNOCK_TIME);

    /// <summary>Throws the robot sideways by dx and up by hop pixels, for less time if low; does nothing if hop is 0.</summary>
    public void Knock(float dx, float hop)
    {
        if (hop > 0) Toss(dx, hop, KNOCK_TIME * MathF.Sqrt(Math.Max(LEAST_HOP, hop / KNOCK_HOP)));
    }

    /// <summary>Pushes the robot aside by dx pixels within a time, unless it is up on the tree's lift or plinth.</summary>
    public void Shove(float dx, float time)
    {
        if (time > 0 && !Aloft) Toss(dx, SHOVE_HOP, time);
    }

    void Toss(float dx, float hop, float time)
    {
        if (Grabbed) return;
        (knockDx, knockHop) = (dx, hop);
        knockT = knockDur = time;
    }

    /// <summary>Moves a thrown robot along its arc, fastest at first.</summary>
    void Knocked(float dt)
    {
        float before = knockT / knockDur;
        knockT = Math.Max(0, knockT - dt);
        float left = knockT / knockDur, p = 1 - left;
        float to = X + knockDx * (before * before - left * left);
        Object.Position = new(ReachableX(X, to), knockHop * 4 * p * (1 - p));
        // Thrown off the tree's lift or off the plinth, it comes down on the ground.
        if (OnLift && liftHeld is { } tree && Math.Abs(knockDx) > KNOCKED_AWAY) StandAt(tree.LiftY * left);
        else if (Aloft && !OnLift && World.I.Tree.Alive() is { } own)
        {
            // The long arms are placed beside the tree, and would stay there without him.
            if (Math.Abs(own.DoorX - X) > KNOCKED_AWAY) FoldArms();
            FallOffRim(own, left);
        }
        rig.Facing = facing;
        rig.Idle(live: true);
        Lamps();
        DomeBeam(dt);
        MuzzleFlash(dt);
    }
}
