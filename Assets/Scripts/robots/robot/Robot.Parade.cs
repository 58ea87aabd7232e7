namespace Tarnwel;

// On the parade stand a robot shows its trade, again and again.
public partial class Robot
{
    /// <summary>What a robot can show. Beam is begun by ShowBeam, the others by Parade.</summary>
    public enum ParadeAct { None, Work, Fire, Beam, Mend }

    /// <summary>Place that a repairman on parade pretends to weld, in pixels from its feet.</summary>
    static readonly Vector2 PARADE_MEND = new(44, 66);

    /// <summary>Pixels to which gunners on parade shoot: rockets from the robot's middle, other weapons from the muzzle.</summary>
    const float PARADE_ROCKET_X = 50, PARADE_TARGET_X = 100;

    ParadeAct parade;

    /// <param name="step">Index of the piece of work to show: a planter digs (0) and sows (1).</param>
    /// <param name="home">World x at which the robot stands.</param>
    public void Parade(ParadeAct act, int step, float home)
    {
        (parade, demoStep, facing, X) = (act, step, 1, home);
    }

    void ParadeTick(float dt)
    {
        switch (parade)
        {
            case ParadeAct.Work: KeepShowing(); break;
            case ParadeAct.Fire: ParadeFire(dt); break;
            case ParadeAct.Mend:
                KeepShowing();
                mending = true;
                WeldBeam(Pos + new Vector2(PARADE_MEND.X * facing, PARADE_MEND.Y), PLAIN_SWAY);
                break;
        }
    }

    /// <summary>Shoots a gunner's weapon at nothing.</summary>
    void ParadeFire(float dt)
    {
        if (World.I.Alive() is not { } w) return;
        facing = 1;
        shootT -= dt;
        burstT -= dt;
        MgTail(dt);
        Vector2 from = MuzzleAt(dir: 1), at = from + new Vector2(PARADE_TARGET_X, 0);
        switch (body.Arm)
        {
            case RobotParts.Weapon.Rockets:
                if (!RocketDue()) return;
                w.FireRocketAt(from, new(X + PARADE_ROCKET_X, 0), damage: 0);
                Flash(from);
                break;
            case RobotParts.Weapon.Laser:
                w.FireLaserAt(InPicture(from), at, BeamOrder);
                Sfx.Hold(this, "gun_laser", X);
                firing = true;
                break;
            default:
                while (NextBullet(dt, out float lane))
                {
                    var shift = new Vector2(0, lane);
                    w.FireBulletAt(from + shift, at + shift);
                    Flash(from);
                }
                break;
        }
    }

    /// <summary>Begins the piece of work again when its time is over.</summary>
    void KeepShowing()
    {
        if (demoT <= 0) (chore, demoT) = (0, DEMO_TIME);
    }
}
