namespace Tarnwel;

// How gunners shoot: rockets one by one, a laser in pulses as long as it is held, a machine gun in bursts.
public partial class Robot
{
    /// <summary>Seconds for each shot of a burst, by which the burst's length and its sound are reckoned.</summary>
    const float BURST_GAP = 0.09f;

    /// <summary>
    /// SHOT_GAP: seconds that really pass between two shots: BURST_GAP rounded up to whole sixtieths of a second. SHOT_SLACK:
    /// seconds by which a shot may come early, because of rounding.
    /// </summary>
    const float SHOT_GAP = 0.1f, SHOT_SLACK = 0.001f;

    /// <summary>Seconds between two rockets of a body whose Interval is 0. No body with rockets has that yet.</summary>
    const float ROCKET_PAUSE = 2;

    /// <summary>Seconds of a muzzle flash.</summary>
    const float MUZZLE_TIME = 0.09f;

    /// <summary>The flash's light on the ground and the foe: pixels ahead of the muzzle, strength, and radius.</summary>
    const float MUZZLE_AHEAD = 14, MUZZLE_SHINE = 1.7f, MUZZLE_REACH = 88;

    /// <summary>Pixels by which every second bullet flies lower.</summary>
    const float MG_LANE = 2;

    /// <summary>Seconds in which a gunner's idea of its target's speed follows the truth.</summary>
    const float LEAD_SMOOTH = 0.08f;

    /// <summary>The highest speed that a gunner expects of a target, in pixels per second.</summary>
    const float LEAD_TOP = 300;

    static readonly Color MUZZLE_COL = new(1, 0.86f, 0.42f);

    /// <summary>Shots that are left of the burst, that were fired in it, and that were ever fired.</summary>
    int burstLeft, mgBurstShots, mgShot;

    /// <summary>Seconds until the next shot of the burst.</summary>
    float burstT;

    /// <summary>Start and aim of the last shot.</summary>
    Vector2 burstFrom, burstAt;

    /// <summary>mgSounding: true while the machine gun is heard. mgTail: seconds until its sound is cut.</summary>
    bool mgSounding;
    float mgTail;

    /// <summary>The creature that the gunner aims at, its last place and its speed, and the tick of that.</summary>
    Enemy leadOf;
    Vector2 leadAt, leadVel;
    int leadFrame;

    /// <summary>Adds up the chance to miss a flying creature; at 1 the next rocket misses.</summary>
    float airMiss;

    /// <summary>Seconds that are left of the muzzle flash, and its place.</summary>
    float flashT;
    Vector2 flashAt;

    /// <summary>Sorting order of a laser's ray.</summary>
    int BeamOrder => Band + 11;
    float MgPause => Math.Max(0, Cfg.mgPause);

    /// <summary>
    /// Seconds from burst to burst by the catalogue of parts. Only the damage is reckoned by it; the sound and the pause tell
    /// when the gun fires.
    /// </summary>
    float MgInterval => body.Interval > 0 ? body.Interval : Cfg.shootInterval;

    /// <summary>
    /// Shots of a burst: as many as fit into its sound, but at least the body's own number. Two players may have chosen different
    /// sounds, so between them the shipped one counts.
    /// </summary>
    int MgBurst => Math.Max(Math.Max(1, body.Burst), (int)(Sfx.Length("gun_mg", shipped: Lockstep.Pair) / BURST_GAP));

    /// <summary>Damage of a bullet, so that the gun does as much per second as the catalogue of parts says.</summary>
    float MgBullet =>
        body.Damage * Math.Max(1, body.Burst) / Math.Max(0.1f, MgInterval) * (MgBurst * BURST_GAP + MgPause) / MgBurst;

    /// <summary>Turns to a creature and shoots as soon as the weapon is ready and can be aimed at it.</summary>
    /// <param name="cone">Degrees up and down to which the weapon can be aimed.</param>
    /// <param name="skirmish">True while no big creature is about.</param>
    void Fight(Enemy target, float cone, bool skirmish, float dt, World w)
    {
        InspectFoe = target;
        facing = Toward(target);
        bool aimed = AimOn(target, cone, out var at);
        // Pixels to the right of the creature's aim point at which its exposed part lies.
        float aimDx = at.X - target.AimPoint.X;
        var from = MuzzleAt(facing);
        switch (body.Arm)
        {
            case RobotParts.Weapon.Rockets:
                if (skirmish || Big(target))
                {
                    // Once begun, a step back is finished before the next rocket.
                    if (!aimed || !float.IsNaN(rocketBack))
                    {
                        StepBack(target, dt);
                        return;
                    }
                }
                else rocketBack = float.NaN;
                if (!aimed) return;
                backFrom = float.NaN;
                if (!RocketDue()) return;
                w.FireRocket(from, target, body.Damage, aimDx, target.Flies && AirMiss());
                Flash(from);
                break;
            case RobotParts.Weapon.Laser:
                w.FireLaser(InPicture(from), target, body.Damage * dt, aimDx, BeamOrder);
                Sfx.Hold(this, "gun_laser", X);
                firing = true;
                break;
            default:
                var lead = LeadOn(target, dt);
                while (NextBullet(dt, out float lane))
                {
                    w.FireBullet(from + new Vector2(0, lane), target, MgBullet, lane, lead, Reach, aimDx);
                    (burstFrom, burstAt) = (from, at);
                    Flash(from);
                }
                break;
        }
    }

    void BeginBurst()
    {
        (burstLeft, mgBurstShots, burstT) = (MgBurst, 0, 0);
        shootT = burstLeft * BURST_GAP + MgPause;
        Sfx.From(this, "gun_mg", X);
        (mgSounding, mgTail) = (true, BURST_GAP);
    }

    /// <summary>
    /// Whether a bullet leaves now; if so, counts it. Begins the next burst after its pause. Call it until it returns false, as a
    /// long frame has room for several bullets.
    /// </summary>
    /// <param name="lane">The bullet's shift in height, which is 0 or −MG_LANE by turns.</param>
    bool NextBullet(float dt, out float lane)
    {
        lane = 0;
        if (burstLeft <= 0 && shootT <= 0) BeginBurst();
        if (burstLeft <= 0 || burstT > SHOT_SLACK) return false;
        // What a frame is too late for a shot comes off the next wait, unless the gun was silent in between.
        burstT = SHOT_GAP + (burstT < -dt ? 0 : burstT);
        burstLeft--;
        mgBurstShots++;
        if (mgShot++ % 2 == 1) lane = -MG_LANE;
        return true;
    }

    /// <summary>Whether a rocket is ready; if so, the wait for the next begins.</summary>
    bool RocketDue()
    {
        if (shootT > 0) return false;
        shootT = body.Interval > 0 ? body.Interval : ROCKET_PAUSE;
        return true;
    }

    /// <summary>Fires the last shots of a burst whose target is gone; returns false if there are none left.</summary>
    bool FinishBurst(float dt, World w)
    {
        if (body.Arm != RobotParts.Weapon.MachineGun || burstLeft <= 0) return false;
        // A burst goes on as long as its sound; without a target it ends after the body's own number of shots.
        burstLeft = Math.Min(burstLeft, Math.Max(0, Math.Max(1, body.Burst) - mgBurstShots));
        if (burstLeft <= 0) return false;
        while (burstLeft > 0 && NextBullet(dt, out float lane))
        {
            var shift = new Vector2(0, lane);
            w.FireBulletAt(burstFrom + shift, burstAt + shift);
            Flash(burstFrom);
        }
        return true;
    }

    /// <summary>
    /// Drops the burst and the step back of a gunner that is held, pushed, in panic or called to the tree: he may end up
    /// far from here.
    /// </summary>
    void CeaseFire()
    {
        burstLeft = 0;
        Silence();
        ForgetStepBack();
    }

    /// <summary>Returns the speed of a target, as the gunner judges it.</summary>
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

    /// <summary>Counts a rocket at a flying creature; returns whether it misses.</summary>
    bool AirMiss()
    {
        airMiss += Maths.Clamp01(Cfg.rocketAirMiss);
        if (airMiss < 1) return false;
        airMiss--;
        return true;
    }

    /// <summary>Cuts the machine gun's sound after the last shot, also when that comes early.</summary>
    void MgTail(float dt)
    {
        if (!mgSounding) return;
        mgTail = burstLeft > 0 ? BURST_GAP : mgTail - dt;
        if (mgTail <= 0) Silence();
    }

    /// <summary>Cuts the machine gun's sound at once. It is as long as a burst, and outlives its gunner.</summary>
    void Silence()
    {
        if (mgSounding) Sfx.Cut(this, "gun_mg");
        mgSounding = false;
    }

    /// <summary>Begins a flash at the muzzle.</summary>
    void Flash(Vector2 at)
    {
        firing = true;
        (flashT, flashAt) = (MUZZLE_TIME, InPicture(at));
    }

    /// <summary>Draws the muzzle flash that Flash has begun, until it has died away.</summary>
    void MuzzleFlash(float dt)
    {
        if (flashT <= 0) return;
        flashT = MUZZLE_TIME - Fx.Older(MUZZLE_TIME - flashT, MUZZLE_TIME, dt);
        Tarnwel.Flash.Muzzle(flashAt, facing, MUZZLE_COL, Band + L_GEAR, flashT / MUZZLE_TIME);
        ShotLights.Shine(flashAt, MUZZLE_COL, MUZZLE_SHINE, MUZZLE_REACH, ahead: new(MUZZLE_AHEAD * facing, 0));
    }
}
