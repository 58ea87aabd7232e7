namespace Tarnwel;

/// <summary>A ruined laboratory. Under its rubble stands the part that a turret's printer lacks.</summary>
public sealed class TurretLab : Entity
{
    public enum Phase { Buried, Clearing, Clear }

    /// <summary>Pixels: half the laboratory's width, and the height of the pedestal for the part.</summary>
    public const float HALF = 52, PEDESTAL_Y = 12;

    /// <summary>Height in pixels at which a robot aims that clears the rubble.</summary>
    const float DIG_AIM_Y = 26;

    /// <summary>Number of sorting bands for props, from the rear, among which a laboratory gets one.</summary>
    const int PROP_SLOTS = 40;

    /// <summary>Pixels from the laboratory's foot to its beacon (the "bug").</summary>
    static readonly Vector2 BUG_AT = new(43, 0);

    public Phase State { get; private set; }

    /// <summary>Which of the two looks the laboratory has, 1 or 2.</summary>
    public int Kind { get; private set; }

    /// <summary>The turret whose printer lacks the part.</summary>
    public Turret Owner { get; private set; }

    /// <summary>The part in the laboratory or in the drone's claws; null once the drone has delivered it.</summary>
    public TurretPart Part { get => field.Alive(); private set; }

    Sprite[] clearingF, cleanF;

    /// <summary>The beacon ("bug") that a hero threw here; null before that and once the rubble is gone.</summary>
    Beacon bug;

    /// <summary>paid: grams. clearT: seconds of clearing done. workT: seconds for which a robot still counts as busy.</summary>
    float paid, clearT, workT;

    /// <summary>World x at which the part was last put onto its pedestal.</summary>
    float seatX = float.NaN;

    public static int Cost => Maths.RoundInt(GameConfig.I.turret.labCost);

    /// <summary>Whether a beacon has landed on the laboratory.</summary>
    public bool Tagged => bug is { Landed: true };

    /// <summary>Whether the clearing is paid and not finished; also true while a robot works.</summary>
    public bool NeedsClear => State == Phase.Clearing;

    /// <summary>Whether a robot is clearing rubble right now.</summary>
    public bool Working => workT > 0;

    /// <summary>The robot that has taken on the clearing, even if it is still on its way; null for none.</summary>
    public Robot Fixer => Robot.HolderOf(Robot.Claim.Lab, this);
    public Vector2 DigAim => Pos + new Vector2(0, DIG_AIM_Y);

    float Cleared => DigSite.Share(clearT, GameConfig.I.turret.labClear);

    public override float Owed => Math.Max(0, Cost - paid);
    public override bool CanAccept() => State == Phase.Buried && Tagged;
    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => DigSite.MastFoot(BUG_AT);
    public override float AntennaLen() => GameConfig.I.beam.bugMast;
    public override int AntennaOrder => BAND_SPOT + 11;   // 11 above its band, like the masts of other things

    public void Init(float x, int kind, Turret owner)
    {
        (X, Kind, Owner) = (x, kind, owner);
        string look = kind == 2 ? "2" : "";
        (clearingF, cleanF) = (Tex.Frames(Biomes.Current.Tinted("turret_lab_clear" + look)), Tex.Frames("turret_lab" + look));
        TakeBand(BAND_PROP, PROP_SLOTS);
        MakeSprite(Tex.Frames(Biomes.Current.Tinted("turret_lab_buried" + look)), Band + L_MAIN);
        LightCore.Flood(Object, new(0, 25), angle: 0, width: 360, range: 90, new(1, 0.85f, 0.65f), power: 0.6f, core: 10);
        SpawnPart();
        SetupAntenna();
    }

    /// <summary>Keeps its part for another turret from now on.</summary>
    public void Serve(Turret turret)
    {
        Owner = turret;
        Part?.Owner = turret;
    }

    public void SpawnPart()
    {
        Part = new SceneObject("TurretPart", Object.Parent).Add<TurretPart>();
        Part.Init(X, Owner);
        SeatPart();
        if (State == Phase.Clear) ShowPart();
        else Part.Cover(Band - BAND, hidden: true);
    }

    /// <summary>Puts the turret's part onto the laboratory's pedestal.</summary>
    public void SeatPart()
    {
        seatX = X;
        Part?.Object.Position = new(X, PEDESTAL_Y);
    }

    public void ShowPart() => Part?.Cover(Band + BAND, hidden: false);

    /// <summary>Removes the part from the world.</summary>
    public void DropPart()
    {
        Part?.Object.Discard();
        Part = null;
    }

    public void PlantBeacon(Protagonist by = null) => PlantBeacon(landed: false, by);

    void PlantBeacon(bool landed, Protagonist by) => bug ??= DigSite.NewBeacon(this, BUG_AT, BAND_SPOT + L_GEAR, landed, by);

    public override float Charge(float amount)
    {
        if (State != Phase.Buried) return 0;
        float taken = Grams.Pour(ref paid, Cost, amount);
        if (!Grams.Enough(paid, Cost)) return taken;
        (State, clearT) = (Phase.Clearing, 0);
        ShowClearing();
        Sfx.At("heap_call", X);
        return taken;
    }

    /// <summary>Clears rubble for a frame of a robot's work; returns true when it is done.</summary>
    public bool Clear(float dt)
    {
        if (!NeedsClear) return true;
        if (clearT <= 0) Sfx.At("heap_start", X);
        (workT, clearT) = (DigSite.WORK_LINGERS, clearT + dt);
        ShowClearing();
        if (Cleared < 1) return false;
        Uncover();
        Sfx.At("heap_done", X);
        return true;
    }

    /// <summary>Removes the rubble at once, for developers.</summary>
    public void DebugClear()
    {
        if (State != Phase.Clear) Uncover();
    }

    void ShowClearing()
    {
        SetSheet(clearingF);
        Frame = (int)(Cleared * Frames);
    }

    void Uncover()
    {
        SetSheet(cleanF);
        Robot.ReleaseAll(Robot.Claim.Lab, this);
        bug?.Remove();
        (State, bug) = (Phase.Clear, null);
        ShowPart();
    }

    protected override void OnFrame()
    {
        if (X != seatX) SeatPart();
        bug?.Tick(Time.Delta, calling: NeedsClear && !Working, alive: State != Phase.Clear);
        if (State == Phase.Buried)
        {
            if (bug == null && Beacon.Thrower(this, BUG_AT) is { } hero) PlantBeacon(hero);
            bug?.DrawNeed(Cost, paid);
        }
        workT = Math.Max(0, workT - Time.Delta);
        UpdateAntennaLight();
        DrawAntenna();
    }

    /// <summary>Saves the laboratory. A part in the drone's claws counts as not gone: it comes back onto its pedestal.</summary>
    public TurretLabSave Capture() => new()
    {
        x = X, kind = Kind, state = (int)State, paid = paid, clearT = clearT, tagged = Tagged,
        partGone = State == Phase.Clear && Part == null,
    };

    public void Restore(TurretLabSave s)
    {
        if (!float.IsNaN(s.x)) X = s.x;
        (paid, clearT, State) = (s.paid, s.clearT, (Phase)s.state);
        SeatPart();
        Robot.ReleaseAll(Robot.Claim.Lab, this);
        if (s.tagged && State != Phase.Clear) PlantBeacon(landed: true, by: null);
        if (NeedsClear) ShowClearing();
        if (State != Phase.Clear) return;
        if (s.partGone) DropPart();
        Uncover();
    }
}
