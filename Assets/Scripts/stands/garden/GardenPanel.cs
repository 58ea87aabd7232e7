using static Tarnwel.CheatIcons;

namespace Tarnwel;

/// <summary>
/// The garden stand's buttons: what can be put there and done to it, and below that what can be done to the meadow.
/// </summary>
public sealed class GardenPanel : StandPanel
{
    /// <summary>Side of a button, the gap between two, and the height of a row.</summary>
    const float SIZE = 30, GAP = 8, HEIGHT = 42;

    /// <summary>From the screen's top to the first row of buttons, and from there to the meadow's row.</summary>
    const float TOP = 52, MEADOW = 44;

    /// <summary>Width of the tip that tells what a button does.</summary>
    const float TIP_W = 300;

    /// <summary>
    /// A button of the panel. Icon paints its picture onto an object in a colour. Lit returns whether a switch is on, and is null
    /// for others.
    /// </summary>
    sealed record PanelButton(Action<UiObject, Color> Icon, string Tip, Action Click, Func<bool> Lit = null);

    Garden garden;

    /// <summary>Index of the next gardener's chassis. It goes up each time; past the last chassis, all get that one.</summary>
    int gardenLegs;

    public void Init(Garden garden)
    {
        this.garden = garden;
        Begin(TOP, TIP_W);
        Lay("garden", 0, [.. Crew(), .. TreeButtons(), .. Rest()]);
        Lay("garden-meadow", MEADOW, MeadowButtons());
        Rows.Active = false;
    }

    PanelButton[] Crew() =>
    [
        new(Rover, "Вывести протагониста", () => garden.AddHero()),
        new(Inked(Drill, WORKER), "Шахтёр", () => garden.AddWorker(Robot.Role.Miner)),
        new(Inked(Hammer, WORKER), "Строитель", () => garden.AddWorker(Robot.Role.Builder)),
        new(Inked(Torch, WORKER), "Ремонтник", () => garden.AddWorker(Robot.Role.Repairman)),
        new(Inked(Target, WORKER), "Стрелок", () => garden.AddWorker(Robot.Role.Gunner)),
        new(Shard, "Залежь железной руды", garden.AddOre),
        new(Crystal, "Энергетическая куча", garden.AddRock),
        new(Inked(Spade, GARDEN), "Садовник с лопатой", () => AddGardener(Robot.Role.Planter)),
        new(Inked(Can, GARDEN), "Садовник с лейкой", () => AddGardener(Robot.Role.Waterer)),
        new(Inked(Tentacles, GARDEN), "Садовник со щупальцами", () => AddGardener(Robot.Role.Harvester)),
        new(Play, "Выполнить действие юнита", garden.ActAll),
    ];

    PanelButton[] TreeButtons() =>
    [
        new(Frame("plinth_ruin", 0), "Постамент дерева (обломки)", garden.AddTree),
        new(Inked(Fill, GARDEN), "Оплатить, что просит постамент", garden.PayTree),
        new(Inked(Pay, GARDEN), "Автоматически оплачивать, что просит постамент",
            static () => Cheats.AutoPay = !Cheats.AutoPay, static () => Cheats.AutoPay),
        new(Inked(Crack, GARDEN), "Удар по стеклу: одна трещина", garden.CrackDome),
        new(Inked(Shatter, GARDEN), "Добить колбу: осколки и крючник", garden.SmashDome),
        new(Frame("grapple_walk", 4), "Крючник", garden.AddGrapple),
        new(Frame("chassis_boogie_legs", 0), "Тварь из разлома", garden.AddBoogie),
        new(Inked(Sprout, GARDEN), "Дерево на ступень выше", garden.GrowTree),
        new(Inked(Wilt, GARDEN), "Засушить: жажда и увядание", garden.ParchTree),
        new(Inked(CheatIcons.Oxygen, GARDEN), "Выход кислорода в небо", garden.BurstOxygen),
    ];

    PanelButton[] Rest() =>
    [
        new(Frame("wall", 4), "Чертёж стены", garden.AddWall),
        new(Frame("wall", 6), "Чертёж следующего уровня", garden.RaiseWall),
        new(Bug, "Посадить жучков на всё", garden.TagAll),
        new(CheatIcons.Beacon, "Зажечь заказ на всём", garden.OrderAll),
        new(CheatIcons.Still, "Стоять на месте · ездить", garden.ToggleStill, static () => Garden.Still),
        new(Reap, "Убить всех юнитов", garden.KillAll),
        new(Cross, "Убрать всё", garden.Clear),
    ];

    PanelButton[] MeadowButtons() =>
    [
        new(Inked(Sprout, GARDEN), "Луг: рост с нуля", garden.MeadowGrow),
        new(Pause, "Луг: пауза роста", garden.MeadowPause, () => garden.MeadowPaused),
        new(static (at, ink) => Speed(at, ink, Garden.FAST), "Луг: быстро", garden.MeadowSpeed, () => garden.MeadowFast),
        new(Wheat, "Луг: сразу целиком", garden.MeadowFull),
        new(CheatIcons.Dice, "Луг: новый жребий раскладки", garden.MeadowReroll),
        new(Inked(Layers, GARDEN), "Луг: газон",
            static () => GroundDecor.ShowLawn = !GroundDecor.ShowLawn, static () => GroundDecor.ShowLawn),
        new(Inked(Sprout, WORKER), "Луг: вкрапления",
            static () => GroundDecor.ShowAccents = !GroundDecor.ShowAccents, static () => GroundDecor.ShowAccents),
        new(Eraser, "Луг: убрать", garden.MeadowClear),
    ];

    void AddGardener(Robot.Role role) => garden.AddGardener(role, gardenLegs++);

    void Lay(string name, float down, PanelButton[] buttons)
    {
        var row = Row(name, down, new(buttons.Length * (SIZE + GAP) - GAP, HEIGHT));
        for (int i = 0; i < buttons.Length; i++)
            Button(row, i * (SIZE + GAP), SIZE, buttons[i].Icon, buttons[i].Click, buttons[i].Lit, buttons[i].Tip);
    }

    protected override void OnFrame()
    {
        if (Rows.Active != garden.IsOpen)
        {
            Rows.Active = garden.IsOpen;
            ShowTip("");
        }
        base.OnFrame();
    }
}
