namespace Tarnwel;

// Rockets one by one, a laser that burns as long as it is held, a machine gun in bursts.
public partial class Robot
{
    const float BURST_GAP = 0.09f, MUZZLE_TIME = 0.09f;

    /// <summary>The flash's light on the ground and the foe: pixels ahead of the muzzle, strength, and radius.</summary>
    const float MUZZLE_AHEAD = 14, MUZZLE_SHINE = 1.7f, MUZZLE_REACH = 88;

    /// <summary>Every second bullet flies this much lower.</summary>
    const float MG_LANE = 2;
    const float LEAD_SMOOTH = 0.08f, LEAD_TOP = 300;

    static readonly Color MUZZLE_COL = new(1, 0.86f, 0.42f);

    bool laserLit;

    /// <summary>Shots that are left of a burst, fired in it, and fired ever.</summary>
    int burstLeft, mgBurstShots, mgShot;
    float burstT;
    Vector2 burstFrom, burstAt;

    /// <summary>The sound of a burst runs, and is cut this long after the last shot.</summary>
    bool mgSounding;
    float mgTail;

    /// <summary>Whom it follows with its gun, and how that one moves.</summary>
    Enemy leadOf;
    Vector2 leadAt, leadVel;
    int leadFrame;

    /// <summary>At 1 a rocket at a flyer goes astray.</summary>
    float airMiss;

    float flashT;
    Vector2 flashAt;

    int BeamOrder => Band + 11;
    float MgPause => Math.Max(0, Cfg.mgPause);
    float MgInterval => body.Interval > 0 ? body.Interval : Cfg.shootInterval;

    /// <summary>As many shots as can be heard.</summary>
    int MgBurst => Math.Max(Math.Max(1, body.Burst), (int)(Sfx.Length("gun_mg", shipped: Lockstep.Pair) / BURST_GAP));

    /// <summary>A bullet's damage, with which the gun does as much in a second as the catalogue says.</summary>
    float MgBullet =>
        body.Damage * Math.Max(1, body.Burst) / Math.Max(0.1f, MgInterval) * (MgBurst * BURST_GAP + MgPause) / MgBurst;

    void Fight(Enemy target, float cone, bool skirmish, float dt, World w)
    {
        InspectFoe = target;
        facing = Toward(target);
        bool aimed = AimOn(target, cone, out var at);
        float aimDx = at.X - target.X;
        var from = MuzzleAt(facing);
        switch (body.Arm)
        {
            case RobotParts.Weapon.Rockets:
                if (skirmish || Big(target))
                {
                    if (!aimed || !float.IsNaN(rocketBack))
                    {
                        StepBack(target, dt);
                        return;
                    }
                }
                else rocketBack = float.NaN;
                if (!aimed || shootT > 0) return;
                shootT = body.Interval;
                w.FireRocket(from, target, body.Damage, aimDx, target.Flies && AirMiss());
                Flash(from);
                break;
            case RobotParts.Weapon.Laser:
                laserLit = w.FireLaser(from, target, body.Damage * dt, aimDx, BeamOrder);
                Sfx.Hold(this, "gun_laser", X);
                firing = true;
                break;
            default:
                var lead = LeadOn(target, dt);
                if (burstLeft <= 0 && shootT <= 0)
                {
                    BeginBurst();
                    mgBurstShots = 0;
                }
                if (burstLeft <= 0 || burstT > 0) return;
                float lane = NextShot();
                w.FireBullet(from + new Vector2(0, lane), target, MgBullet, lane, lead, Reach, aimDx);
                (burstFrom, burstAt) = (from, at);
                Flash(from);
                break;
        }
    }

    void BeginBurst()
    {
        burstLeft = MgBurst;
        burstT = 0;
        shootT = burstLeft * BURST_GAP + MgPause;
        Sfx.From(this, "gun_mg", X);
        (mgSounding, mgTail) = (true, BURST_GAP);
    }

    /// <summary>Whether a bullet leaves now; begins the next burst after its pause.</summary>
    bool BulletDue()
    {
        if (burstLeft <= 0 && shootT <= 0) BeginBurst();
        return burstLeft > 0 && burstT <= 0;
    }

    /// <summary>Whether a rocket is ready; if so, the wait for the next begins.</summary>
    bool TakeRocket()
    {
        if (shootT > 0) return false;
        shootT = body.Interval > 0 ? body.Interval : ROCKET_PAUSE;
        return true;
    }

    /// <summary>Returns how much lower this shot flies.</summary>
    float NextShot()
    {
        burstT = BURST_GAP;
        burstLeft--;
        mgBurstShots++;
        return mgShot++ % 2 == 1 ? -MG_LANE : 0;
    }

    /// <summary>Its target is gone in the middle of a burst: the last shots follow the others.</summary>
    bool FinishesBurst(World w)
    {
        if (body.Arm != RobotParts.Weapon.MachineGun || burstLeft <= 0) return false;
        burstLeft = Math.Min(burstLeft, Math.Max(0, Math.Max(1, body.Burst) - mgBurstShots));
        if (burstLeft <= 0) return false;
        if (burstT > 0) return true;
        var lane = new Vector2(0, NextShot());
        w.FireBulletAt(burstFrom + lane, burstAt + lane);
        Flash(burstFrom);
        return true;
    }

    /// <summary>How a target moves, as it follows it with the barrel.</summary>
    Vector2 LeadOn(Enemy e, float dt)
    {
        if (e != leadOf || dt <= 0 || leadFrame != Dice.Tick - 1) leadVel = default;
        else
        {
            var v = (e.Pos - leadAt) / dt;
            if (v.Length() > LEAD_TOP) v *= LEAD_TOP / v.Length();
            leadVel += (v - leadVel) * Ease.Approach(dt / LEAD_SMOOTH);
        }
        (leadOf, leadFrame, leadAt) = (e, Dice.Tick, e.Pos);
        return leadVel;
    }

    bool AirMiss()
    {
        airMiss += Maths.Clamp01(Cfg.rocketAirMiss);
        if (airMiss < 1) return false;
        airMiss--;
        return true;
    }

    void MgTail(float dt)
    {
        if (!mgSounding) return;
        bool rests = parade == ParadeAct.None ? !Engaged : parade != ParadeAct.Fire;
        if (burstLeft > 0 || !rests)
        {
            mgTail = BURST_GAP;
            return;
        }
        mgTail -= dt;
        if (mgTail > 0) return;
        mgSounding = false;
        Sfx.Cut(this, "gun_mg");
    }

    void Flash(Vector2 at)
    {
        firing = true;
        (flashT, flashAt) = (MUZZLE_TIME, at);
    }

    void MuzzleFlash(float dt)
    {
        if (flashT <= 0) return;
        flashT -= dt;
        Tarnwel.Flash.Muzzle(flashAt, facing, MUZZLE_COL, Band + 8, flashT / MUZZLE_TIME);
        ShotLights.Shine(flashAt, MUZZLE_COL, MUZZLE_SHINE, MUZZLE_REACH, ahead: new(MUZZLE_AHEAD * facing, 0));
    }
}
