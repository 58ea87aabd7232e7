namespace Tarnwel;

// A turret shoots rarely and hard: it holds a beam on one creature, fires one bolt, and recharges.
public partial class Turret
{
    /// <summary>Seconds in which the aiming beam grows out.</summary>
    const float BEAM_GROW = 0.3f;

    /// <summary>Seconds in which the aiming beam fades.</summary>
    const float BEAM_FADE = 0.35f;

    /// <summary>SHOT_SHAKE: pixels by which a shot shakes the view. SHOT_SHAKE_TIME: seconds for which it does.</summary>
    const float SHOT_SHAKE = 1.3f, SHOT_SHAKE_TIME = 0.12f;

    Enemy target;
    TurretBolt bolt;

    /// <summary>True while the turret follows a creature in the cone straight below, into which it can't shoot.</summary>
    bool tracking;

    /// <summary>Seconds that the turret has aimed, and seconds of recharging that are left.</summary>
    float aimT, coolT;

    /// <summary>Shares from 0 to 1: how far the aiming beam has grown, how far it has faded, and how near the shot is.</summary>
    float beamGrow, beamOut, beamHeat;

    /// <summary>Place in the world at which the turret aims, or last aimed.</summary>
    Vector2 beamTo;

    /// <summary>Whether the turret decides at present where the orb's eye looks.</summary>
    public bool Aiming => target != null || tracking || beamGrow > 0;

    void Fight(float dt)
    {
        tracking = false;
        if (!Armed || Travelling || World.I.GameOver)
        {
            target = null;
            StopCharge();
            return;
        }
        var eye = EyeAt;
        bool cooling = coolT > 0;
        if (cooling) (aimT, coolT) = (0, coolT - dt);
        if (BiggestMode || !Fits(target, eye)) target = PickTarget(eye);
        if (target == null)
        {
            StopCharge();
            TrackUnder(eye);
        }
        else if (!cooling) Aim(eye, dt);
        else if (beamGrow <= 0) Orb.AimAt(AimOf(target, eye));
    }

    void Aim(Vector2 eye, float dt)
    {
        (deadSide, beamTo, beamOut) = (0, AimOf(target, eye), 0);
        Orb.AimAt(beamTo);
        if (aimT <= 0) Sfx.From(this, "turret_charge", X);
        aimT += dt;
        beamHeat = Maths.Clamp01(aimT / Math.Max(Cfg.aimTime, 0.1f));
        beamGrow = Maths.Toward(beamGrow, 1, dt / BEAM_GROW);
        DrawIntake(eye, beamHeat);
        if (beamHeat < 1) return;
        StopCharge();
        bolt = NewBolt();
        bolt.Init(eye, target, Cfg.shotDamage, Cfg.boltSpeed, aimDx: beamTo.X - target.AimPoint.X);
        World.I.ShotsFired++;
        Discharge(eye, TurretBolt.Heading(eye, beamTo));
        target = null;
    }

    TurretBolt NewBolt() => new SceneObject("TurretBolt", Object.Parent).Add<TurretBolt>();

    void Discharge(Vector2 eye, Vector2 dir)
    {
        coolT = Cfg.shotPeriod;
        Sfx.At("turret_shot", eye.X);
        Orb.Flash();
        Orb.Recoil(dir);
        MuzzleBurst(eye, dir);
        World.I.Shake(SHOT_SHAKE, SHOT_SHAKE_TIME, eye.X, swell: false);
    }

    /// <summary>Ends the aiming and its sound. The recharging goes on.</summary>
    void StopCharge()
    {
        if (aimT > 0) Sfx.Cut(this, "turret_charge");
        aimT = 0;
    }

    void ShowRecharge()
    {
        if (Orb is not { } orb) return;
        orb.Charging = coolT > 0 && Armed;
        orb.ChargeK = 1 - DigSite.Share(coolT, Cfg.shotPeriod);
    }

    /// <summary>
    /// Moves the aiming beam on and draws it. It fades once the bolt and its trail are gone, or the target is lost. Without a
    /// target the orb's eye looks along the beam until that is gone, so this runs also where nobody sees it.
    /// </summary>
    void RunBeam(float dt)
    {
        if (beamGrow <= 0) return;
        bool seated = Orb is { Seated: true }, held = target != null && aimT > 0 || bolt.Lives();
        if (seated && target == null) Orb.AimAt(beamTo);
        if (!held) beamOut += dt / BEAM_FADE;
        if (beamOut >= 1) (beamGrow, beamOut) = (0, 0);
        else if (seated && !Travelling) DrawBeam();
    }
}
