namespace Tarnwel;

/// <summary>
/// A place for a wall: empty, being built, standing in one of three tiers, or in ruins. Heroes pay for the next tier, builders
/// raise it, repairmen mend it, and creatures tear it down.
/// </summary>
public sealed partial class Wall : Entity
{
    /// <summary>Half the width of a wall in pixels.</summary>
    public const float HALF_W = 12;
    public const int TIERS = 3;

    /// <summary>Heights in pixels: of the empty place's marker and of each tier, and of the scaffold for each tier.</summary>
    static readonly float[] TOP_Y = [21, 19.5f, 36, 60], PENDING_Y = [19, 35, 59];

    /// <summary>Side of the base on which the wall stands: −1 is left, 1 is right.</summary>
    public int Side = 1;

    /// <summary>
    /// The wall's place in the row of its side, counted from the base outwards: 0 is the first, −1 a wall of the tutorial's pen.
    /// </summary>
    public int Slot;

    /// <summary>The tier that stands, 1 to 3; 0 for none.</summary>
    public int Level;

    /// <summary>Whether the next tier is ordered.</summary>
    public bool Pending;

    /// <summary>Grams paid for the next tier.</summary>
    public float Paid;
    public float Hp;

    /// <summary>Share of the next tier that is built.</summary>
    public float Progress;

    /// <summary>The tier whose rubble lies here; 0 for none.</summary>
    public int Ruin;

    static GameConfig.WallCfg Cfg => GameConfig.I.walls;

    /// <summary>Grams that the next tier costs when this one stands.</summary>
    public static float Cost(int level) => level switch { 0 => Cfg.cost1, 1 => Cfg.cost2, _ => Cfg.cost3 };
    public static float MaxHp(int level) => level switch { 1 => Cfg.hp1, 2 => Cfg.hp2, 3 => Cfg.hp3, _ => 0 };

    /// <summary>Whether the wall stops creatures. Once its next tier is ordered, it doesn't until that is built.</summary>
    public bool Solid => Level >= 1 && !Pending;
    public bool Damaged => Solid && Hp < MaxHp(Level);
    public bool Ruined => Level == 0 && Ruin >= 1;

    /// <summary>
    /// The tier that is built next: one more than now, or the tier that fell to ruin. For a wall of the last tier it is 4, which
    /// doesn't exist.
    /// </summary>
    public int Goal => Level >= 1 ? Level + 1 : Math.Max(Ruin, 1);

    /// <summary>Seconds that one builder needs for the tier that is built next.</summary>
    public float BuildTime => Cfg.buildTime * Maths.Pow(Cfg.buildGrowth, Goal - 1);
    float Price => Ruined ? Cost(Ruin - 1) : Cost(Level);

    /// <summary>
    /// Whether the place can be used: no lair lies between it and the base. Without a lair the distance is NaN, and the
    /// comparison with it false.
    /// </summary>
    public bool Open => !World.I.Lives() || World.I.PolygonOpen || World.I.ParadeOpen || RaidRange.On
        || !(Math.Abs(X) >= World.I.LairDist(Side));

    /// <summary>Whether the place shows anything: it can be used, or a wall or a ruin stands on it.</summary>
    public bool IsActive => Open || Level >= 1 || Pending || Ruin >= 1;

    /// <summary>Height in pixels of the wall or of the scaffold for its next tier; without them that of the empty place's marker.</summary>
    public float TopY => Pending ? PendingTop : TOP_Y[Level];

    /// <summary>Index in PENDING_Y of the tier that is built next.</summary>
    int PendingStep => Math.Clamp(Goal - 1, 0, TIERS - 1);

    /// <summary>
    /// Frame of the scaffold for the tier that is built next. The sheet shows the empty place's marker, the tiers, and then their
    /// scaffolds.
    /// </summary>
    int PendingFrame => TIERS + 1 + PendingStep;
    float PendingTop => PENDING_Y[PendingStep];

    public override bool CanAccept() => Open && Level < TIERS && !Pending;
    public override float Owed => Math.Max(0, Price - Paid);

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float poured = Grams.Pour(ref Paid, Price, amount);
        if (Grams.Enough(Paid, Price) && Order()) Paid = 0;
        return poured;
    }

    public Crew Builders => Robot.CrewOf(Robot.Claim.WallBuild, this, Robot.WALL_CREW_SIZE);
    public bool BuilderAtWork
    {
        get
        {
            var crew = Builders;
            for (int i = 0; i < crew.Length; i++)
                if (crew[i] is { AtWork: true }) return true;
            return false;
        }
    }
    public Robot Repairer => Robot.HolderOf(Robot.Claim.WallRepair, this);

    public void ReleaseCrew()
    {
        Robot.ReleaseAll(Robot.Claim.WallBuild, this);
        Robot.ReleaseAll(Robot.Claim.WallRepair, this);
    }

    public void Init(int side, int slot, float x)
    {
        (Side, Slot, X) = (side, slot, x);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        homeBand = Band;
        MakeSprite(Tex.Frames("wall"), Band + L_MAIN);
        lamps = LightCore.Attach(Spr, offset: 1, "wall");
        SetupAntenna();
        Settle();
    }

    public WallSave Capture() => new()
    {
        side = Side, slot = Slot, level = Level, pending = Pending, paid = Paid, hp = Hp, progress = Progress,
        ruin = Ruin,
    };

    /// <summary>Restores all but the wall's place; <see cref="Settle"/> then shows what came back.</summary>
    public void Restore(WallSave s)
    {
        Level = Math.Clamp(s.level, 0, TIERS);
        Pending = s.pending && s.level < TIERS;
        Paid = Math.Max(0, s.paid);
        Hp = Math.Clamp(s.hp, 0, MaxHp(Level));
        Progress = Maths.Clamp01(s.progress);
        Ruin = Level < 1 ? Math.Clamp(s.ruin, 0, TIERS) : 0;
        ReleaseCrew();
        StopScaffold();
        StopFall();
    }

    /// <summary>Lets a whole wall of this tier stand here at once, or none at tier 0. For test stands.</summary>
    public void Put(int level)
    {
        Restore(new() { level = level, hp = MaxHp(level) });
        Settle();
    }
}
