namespace Tarnwel;

// What creatures and blasts do to it.
public partial class Robot
{
    const float LEAST_HP = 0.1f;
    const float KNOCK_TIME = 0.42f, KNOCK_HOP = 7, SHOVE_HOP = 4;

    /// <summary>A low hop is short, but no shorter than one of this share.</summary>
    const float LEAST_HOP = 0.25f;

    public float Hp = HpMax;
    public static float HpMax => Math.Max(LEAST_HP, Cfg.hp);

    /// <summary>Seconds left of the knock, how far it throws the robot in all, how long it takes and how high it goes.</summary>
    float knockT, knockDx, knockDur = KNOCK_TIME, knockHop = KNOCK_HOP;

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

    /// <summary>A creature's blow.</summary>
    public void Claw(float dmg)
    {
        Sfx.At("claw_robot", X);
        Damage(dmg);
    }

    /// <summary>By day it mends itself.</summary>
    void Heal(float dt, World w)
    {
        if (w.IsNight || Hp <= 0 || Hp >= HpMax) return;
        Hp = Math.Min(HpMax, Hp + Cfg.healDay / 60 * dt);
    }

    public void Knock(float dx) => Toss(dx, KNOCK_HOP, KNOCK_TIME);

    public void Knock(float dx, float hop)
    {
        if (hop > 0) Toss(dx, hop, KNOCK_TIME * MathF.Sqrt(Math.Max(LEAST_HOP, hop / KNOCK_HOP)));
    }

    /// <summary>Pushes it aside within a time.</summary>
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

    /// <summary>Flies in a bow, fastest at first.</summary>
    void Knocked(float dt)
    {
        float before = knockT / knockDur;
        knockT = Math.Max(0, knockT - dt);
        float left = knockT / knockDur, p = 1 - left;
        float to = X + knockDx * (before * before - left * left);
        Object.Position = new(Water.Hold(X, to, Hovers, Water.ROBOT_SHORE_KEEP), knockHop * 4 * p * (1 - p));
        rig.Facing = facing;
        rig.Idle(true);
        Lamps();
        DomeBeam(dt);
        MuzzleFlash(dt);
    }
}
