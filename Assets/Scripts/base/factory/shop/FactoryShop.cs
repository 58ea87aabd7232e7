namespace Tarnwel;

/// <summary>
/// The robot factory's screen, on which a player chooses a head, a body and a chassis. The robot stands on the lift; beside it
/// stand the parts that come before and after the chosen ones.
/// </summary>
public sealed partial class FactoryShop : AssemblyScreen
{
    /// <summary>Numbers of the rows, from the top.</summary>
    const int ROW_HEAD = 0, ROW_BODY = 1, ROW_CHASSIS = 2;

    const int ROWS = 3;

    /// <summary>Height at which each row's parts stand beside the robot.</summary>
    static readonly float[] TIER = [48, 24, 0];

    /// <summary>Pixels from a row's height in TIER up to the upper edge of its arrows.</summary>
    const float ARROW_TOP = 19;

    /// <summary>The chosen parts.</summary>
    int headIndex, bodyIndex, chassisIndex;

    /// <summary>Last choice of each player.</summary>
    readonly int[,] seatPick = new int[Seat.MAX, ROWS];

    /// <summary>Whether each player has been in the shop before.</summary>
    readonly bool[] seatEntered = new bool[Seat.MAX];

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;

    /// <summary>Whether a row goes on from its last part to its first.</summary>
    static bool Wraps => Cfg.shopNoLoop < 0.5f;

    public RobotParts.Head SelectedHead => RobotParts.Heads[headIndex];
    public RobotParts.Part SelectedBody => SelectedHead.Bodies[bodyIndex];
    RobotParts.Part SelectedChassis => SelectedHead.Chassis[chassisIndex];

    /// <summary>The job that the chosen robot would do.</summary>
    public Robot.Role SelectedJob => RobotParts.JobOf(SelectedHead, SelectedBody);

    protected override int RowCount => ROWS;
    protected override string RowTitle(int row) => row switch { ROW_HEAD => "ГОЛОВА", ROW_BODY => "КОРПУС", _ => "ШАССИ" };

    protected override string RowValue(int row) => row switch
    {
        ROW_HEAD => SelectedHead.Title,
        ROW_BODY => SelectedBody.Title,
        _ => SelectedChassis.Title,
    };

    protected override int RowIndex(int row) => row switch { ROW_HEAD => headIndex, ROW_BODY => bodyIndex, _ => chassisIndex };

    protected override int RowTotal(int row) => row switch
    {
        ROW_HEAD => RobotParts.Heads.Count,
        ROW_BODY => SelectedHead.Bodies.Count,
        _ => SelectedHead.Chassis.Count,
    };

    protected override float LiftX => World.I.Factory.X;
    protected override Entity Spotlight => World.I.Alive()?.Factory;
    protected override Color SpotTone => new(Cfg.shopLitBack, Cfg.shopLitBack, Cfg.shopLitBack);
    protected override bool SpotUnlit => true;
    protected override string Caption => "ЦЕХ ЗАВОДА РОБОТОВ";
    protected override bool Wordless => true;
    protected override bool BareArrows => true;
    protected override bool ArrowsInward => true;
    protected override bool Inverted => Cfg.shopInverted > 0.5f;
    protected override float ArrowX(int row) => 64;
    protected override float ArrowXOut(int row) => 192;
    // Two units of the interface are one pixel of the world.
    protected override float ArrowY(int row) => 2 * (TIER[row] + ARROW_TOP - ROOT_TOP);
    protected override bool PadConfirms => true;
    protected override bool CanFinish => !Locked(SelectedHead);

    protected override void Shade(bool on)
    {
        if (World.I.Alive()?.Factory.Alive() is not { } factory) return;
        factory.SetLampShade(on ? SpotTone.R : 1); // 1 is full brightness
        factory.MatchRuin();
    }

    protected override void OnOpened()
    {
        Recall();
        HideHero();
        MakePreview();
    }

    protected override void OnClosed(bool done)
    {
        var (head, body, chassis) = (SelectedHead, SelectedBody, SelectedChassis);
        for (int row = 0; row < ROWS; row++) seatPick[SeatIndex, row] = RowIndex(row);
        DropPreview();
        ShowHero();
        if (done) World.I.Alive()?.ReleaseRobot(head, body, chassis);
    }

    /// <summary>
    /// Restores this player's last choice. The first choice is a soldier of middling parts, or a builder while soldiers can't be
    /// ordered or rows wrap.
    /// </summary>
    void Recall()
    {
        int seat = SeatIndex;
        headIndex = Pick(seatPick[seat, ROW_HEAD], RobotParts.Heads.Count);
        PickParts(seatPick[seat, ROW_BODY], seatPick[seat, ROW_CHASSIS]);
        if (seatEntered[seat]) return;
        seatEntered[seat] = true;
        if (Wraps || Locked(RobotParts.SoldierHead)) return;
        headIndex = Math.Max(0, RobotParts.Heads.IndexOf(RobotParts.SoldierHead));
        PickParts((SelectedHead.Bodies.Count - 1) / 2, (SelectedHead.Chassis.Count - 1) / 2);
    }

    void PickParts(int body, int chassis)
    {
        bodyIndex = Pick(body, SelectedHead.Bodies.Count);
        chassisIndex = Pick(chassis, SelectedHead.Chassis.Count);
    }

    /// <summary>Brings an index into a row's range: wraps around, or clamps when rows don't wrap.</summary>
    static int Pick(int i, int total) => Wraps ? UnitFit.Wrap(i, total) : Math.Clamp(i, 0, Math.Max(0, total - 1));

    /// <summary>Index of the part k places from "now"; −1 past the end of a row that doesn't wrap.</summary>
    static int Near(int now, int k, int total)
    {
        if (Wraps) return UnitFit.Wrap(now + k, total);
        return now + k >= 0 && now + k < total ? now + k : -1;
    }

    /// <summary>
    /// Hides the player's walker, which would stand in front of the robot. With two players it stays: the other one sees it.
    /// </summary>
    void HideHero()
    {
        if (!Shared) Seat.All[SeatIndex].Hero.Alive()?.MoveBandTo(Entity.BAND_HIDDEN);
    }

    void ShowHero()
    {
        if (Seat.All[SeatIndex].Hero is { Band: Entity.BAND_HIDDEN } hero && hero.Lives())
            hero.MoveBandTo(SeatIndex == 0 ? Entity.BAND_HERO : Entity.BAND_HERO2);
    }
}
