namespace Tarnwel;

// A buried orb is tagged with a beacon, paid for and dug out, and rises when a hero comes near.
public partial class TurretOrb
{
    /// <summary>Frames per second of the orb's rise out of its pit.</summary>
    const float RISE_FPS = 14;

    /// <summary>Height in pixels at which a digging robot aims.</summary>
    const float DIG_AIM_Y = 12;

    /// <summary>Pixels above the ground at which the rise ends and the flight begins.</summary>
    const float RISE_OUT = 12;

    /// <summary>Pixels from the orb's foot to its beacon.</summary>
    static readonly Vector2 BUG_AT = new(22, 0);

    /// <summary>The beacon that a hero threw here; null before that, and once the orb has left its pit.</summary>
    Beacon bug;

    /// <summary>Whether the digging is paid. It stays true.</summary>
    bool ordered;

    /// <summary>
    /// paid: grams. digT: seconds of digging done. workT: seconds for which a robot still counts as working. riseT: frames of the
    /// rise shown so far.
    /// </summary>
    float paid, digT, workT, riseT;

    /// <summary>Grams that the digging costs.</summary>
    public static int Cost => Maths.RoundInt(Cfg.orbDigCost);

    /// <summary>Whether a beacon has landed on the orb.</summary>
    public bool Tagged => bug is { Landed: true };
    public bool NeedsDig => ordered && State < Phase.Dug;

    /// <summary>Whether a robot is digging right now.</summary>
    public bool Working => workT > 0;

    /// <summary>How much of the soil on the orb is dug away, 0 to 1.</summary>
    public float DugK => State == Phase.Buried ? 0 : State == Phase.Digging ? DigSite.Share(digT, Cfg.orbDigTime) : 1;

    /// <summary>The robot that has taken on the digging, even if it is still on its way; null for none.</summary>
    public Robot Digger => Robot.HolderOf(Robot.Claim.OrbDig, this);
    public Vector2 DigAim => Pos + new Vector2(0, DIG_AIM_Y);

    public override float Owed => Math.Max(0, Cost - paid);
    public override bool CanAccept() => State == Phase.Buried && !ordered && Tagged;
    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => DigSite.MastFoot(BUG_AT);
    public override float AntennaLen() => GameConfig.I.beam.bugMast;

    /// <summary>
    /// Puts a beacon onto the orb. A landed one is there at once; without a thrower the world's hero throws it.
    /// </summary>
    public void PlantBeacon(bool landed = false, Protagonist by = null) =>
        bug ??= DigSite.NewBeacon(this, BUG_AT, Band + L_GEAR, landed, by);

    /// <summary>Removes the beacon from the orb.</summary>
    public void DropBeacon()
    {
        bug?.Remove();
        bug = null;
    }

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float taken = Grams.Pour(ref paid, Cost, amount);
        if (!Grams.Enough(paid, Cost)) return taken;
        Order();
        Sfx.At("heap_call", X);
        return taken;
    }

    /// <summary>Begins the digging, once it is paid.</summary>
    void Order()
    {
        ordered = true;
        if (State != Phase.Buried) return;
        (State, digT) = (Phase.Digging, 0);
        ShowDigging();
    }

    /// <summary>Digs for a frame of a robot's work; returns true when it is done.</summary>
    public bool Dig(float dt)
    {
        if (NeedsDig)
        {
            // Only a save can hold a paid orb that is still buried.
            Order();
            if (digT <= 0) Sfx.At("heap_start", X);
            (workT, digT) = (DigSite.WORK_LINGERS, digT + dt);
            ShowDigging();
            if (DugK < 1) return false;
            State = Phase.Dug;
            Sfx.At("heap_done", X);
        }
        Robot.ReleaseAll(Robot.Claim.OrbDig, this);
        return true;
    }

    void ShowDigging()
    {
        SetSheet(digF);
        Frame = (int)(DugK * Frames);
    }

    void TendPit(float dt)
    {
        workT = Math.Max(0, workT - dt);
        bug?.Tick(dt, calling: NeedsDig && !Working, alive: State < Phase.Dug);
        if (State == Phase.Buried && !ordered) bug?.DrawNeed(Cost, paid);
        if (State > Phase.Dug)
        {
            AntennaLight.Enabled = false;
            return;
        }
        UpdateAntennaLight();
        DrawAntenna();
    }

    void WaitForHero()
    {
        if (World.I.ProtagonistNear(X) is not { } hero || Math.Abs(hero.X - X) >= Cfg.orbWake) return;
        (lord, State, riseT) = (hero, Phase.Rising, 0);
        SetSheet(riseF);
        Sfx.At("turret_orb_rise", X);
    }

    void Rise(float dt)
    {
        riseT += RISE_FPS * dt;
        Frame = (int)riseT;
        if (riseT < Frames) return;
        LeavePit();
        Park(new(X, RISE_OUT));
        (flyT, floorY, bobT, State) = (0, RISE_OUT, 0, Phase.Escort);
    }

    void LeavePit()
    {
        DropBeacon();
        SetSheet(orbF);
        SetBand(BAND_ROBOT);
        SpawnEye();
    }
}
