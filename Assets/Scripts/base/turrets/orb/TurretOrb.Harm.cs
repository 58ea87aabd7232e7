namespace Tarnwel;

// An orb on its turret can be hurt. At 0 hit points it is broken, and one more blow bursts it. Repairmen mend a burst one, too.
public partial class TurretOrb
{
    /// <summary>Pixels by which a beak or a sting jolts the orb.</summary>
    const float PECK_JOLT = 1.5f;

    /// <summary>Seconds in which the repair lamp fades in or out.</summary>
    const float REPAIR_LAMP_FADE = 0.6f;

    public float Hp { get; private set; }

    /// <summary>True from the loss of the last hit point until the orb is whole again. A broken orb can't fire.</summary>
    public bool Broken { get; private set; }

    /// <summary>Number of blows by gliders' beaks and saltwings' stings since the orb was made or loaded.</summary>
    public int Pecks { get; private set; }

    /// <summary>Seconds since the last blow that did harm, or since a load; and how visible the repair lamp is, 0 to 1.</summary>
    float quietT, repairLampFade;

    public static float MaxHp => Cfg.orbHp;

    public bool NeedsFix => State is (Phase.Seated or Phase.Wrecked) && (Broken || !Whole);
    public Robot Fixer => Robot.HolderOf(Robot.Claim.OrbFix, this);

    bool Whole => Hp >= MaxHp - 0.01f;

    /// <summary>Whether the orb can be hurt: only on its turret, and not while that is folded.</summary>
    public bool Exposed => Seated && Object.Active;

    /// <param name="at">Where the beak or the sting hits. The orb is jolted away from there.</param>
    /// <param name="dmg">Hit points that the orb loses; 0 only jolts it.</param>
    public void Pecked(Vector2 at, float dmg)
    {
        if (!Exposed) return;
        Pecks++;
        Log.Info("Шар: клевок планера, прочность до удара — " + Report());
        recoil = PECK_JOLT * TurretBolt.Heading(at, Middle);
        World.I.Sparks(at);
        if (dmg > 0) Hit(dmg);
        else Sfx.At("turret_orb_hit", X);
    }

    public void Hit(float dmg)
    {
        if (!Exposed) return;
        (repairLampFade, quietT) = (0, 0);
        if (Broken)
        {
            Perish();
            return;
        }
        HpView.OrbDamage(this, Math.Min(dmg, Math.Max(Hp, 0)));
        Hp = Math.Max(Hp - dmg, 0);
        Sfx.At("turret_orb_hit", X);
        if (Hp > 0) return;
        Broken = true;
        ApplyCracks();
        ShowDeadEye();
        Sfx.At("turret_orb_break", X);
    }

    /// <summary>
    /// Repairs the orb for a frame of a robot's work. Returns true when the robot can go: the orb is whole, or flies off, burst.
    /// </summary>
    public bool Fix(float dt)
    {
        if (Dying || !Broken && Whole) return true;
        Hp = Math.Min(MaxHp, Hp + MaxHp * dt / Math.Max(Cfg.orbFixTime, DigSite.LEAST_TIME));
        if (!Whole) return false;
        if (Broken) Revive();
        (Hp, Broken) = (MaxHp, false);
        ApplyCracks();
        Robot.ReleaseAll(Robot.Claim.OrbFix, this);
        Sfx.At("turret_orb_fixed", X);
        if (State != Phase.Wrecked) return true;
        (State, liftY0, liftT) = (Phase.Lifting, flyPos.Y, 0);
        SetEye(DOWN);
        return true;
    }

    /// <summary>Shows the lamp that calls a repairman, once the blows have stopped. He comes without it, too.</summary>
    void ShowRepairLamp(float dt)
    {
        if (Owner is not { } turret) return;
        quietT += dt;
        bool calls = NeedsFix && Takes(turret) && turret.BedShown && quietT >= GameConfig.I.walls.repairLampQuiet &&
            Fixer is not { working: true };
        repairLampFade = Maths.Toward(repairLampFade, calls ? 1 : 0, dt / REPAIR_LAMP_FADE);
        if (repairLampFade > 0.01f)
            Blinker.Call(Robot.Role.Repairman, turret.OrbLampAt, turret.OrbLampLayer, Turret.LAMP_HEIGHT,
                Blinker.Seed(Object), calls, repairLampFade);
    }
}
