using static Tarnwel.CheatIcons;

namespace Tarnwel;

/// <summary>
/// The combat stand's buttons: biomes on top, robots and their orders on the left, creatures and theirs on the right, and
/// between them what both fight over.
/// </summary>
public sealed partial class PolygonPanel : StandPanel
{
    /// <summary>Side of a button, the gap between two, and what is added to it between groups.</summary>
    const float SIZE = 34, GAP = 6, SPACE = 10;

    /// <summary>The panel's distance from the screen's top, its width, the tip's width, and the side of a biome's icon.</summary>
    const float TOP = 50, WIDTH = 988, TIP_W = 400, BIOME = 24;

    /// <summary>Pixels from the top of the biomes' icons to that of the buttons at the sides and of those in the middle.</summary>
    const float SIDES_DOWN = 26, MIDDLE_DOWN = 40;

    /// <summary>
    /// A button of the panel, not a key of the keyboard. Lit returns whether it is on; null for a button that is no switch. Apart
    /// leaves a space in front of it.
    /// </summary>
    sealed record Key(Action<UiObject, Color> Icon, string Tip, Action Click, Func<bool> Lit = null, bool Apart = false);

    Polygon polygon;
    UiObject biomes, creaturePopup, robotPopup;

    /// <summary>The biome whose icon is lit.</summary>
    int biome;

    public void Init(Polygon stand)
    {
        polygon = stand;
        Begin(TOP, TIP_W);
        crewDeck = new("crew-cards", right: false, () => polygon.Crews);
        foeDeck = new("foe-cards", right: true, () => polygon.Foes);
        Key[] crew = CrewKeys(), ground = GroundKeys(), foes = FoeKeys();
        Lay("crew", SIDES_DOWN, 0, crew);
        Lay("ground", MIDDLE_DOWN, (WIDTH - WidthOf(ground)) / 2, ground);
        Lay("foes", SIDES_DOWN, WIDTH - WidthOf(foes), foes);
        Rows.Active = false;
    }

    Key[] CrewKeys() =>
    [
        new(RobotPick, "Пикер роботов", ToggleRobotPicker, () => robotPopup.Lives()),
        DutyKey(Pause,  "Стрелки стоят на месте",          Polygon.Duty.Hold),
        DutyKey(ToWall, "Стрелки идут к стене, как в игре", Polygon.Duty.Post),
        new(NoFire, "Не стрелять", polygon.ToggleCeasefire, () => polygon.Ceasefire),
        DeckKey(crewDeck, "Карточки машин: щелчок — выбрать, два — выпустить"),
    ];

    Key[] GroundKeys() =>
    [
        new(WipeCrew,         "Убить все машины", polygon.KillCrew),
        new(Frame("wall", 1), "Стена: уровень по кругу", polygon.CycleWall, () => polygon.WallLevel > 0, Apart: true),
        new(Tower,            "Поставить турель: собранную, с шаром", polygon.AddTurret),
        new(TowerAtWall,      "Поставить турель, как в игре: впереди стены", polygon.AddTurretAsInGame),
        new(CheatIcons.Brawl, "Замес: стена, машины и твари наперекор друг другу", polygon.Brawl),
        new(Cross,            "Очистить площадку", polygon.Clear),
        new(WipeFoes,         "Убить всех тварей", polygon.KillFoes, Apart: true),
    ];

    Key[] FoeKeys() =>
    [
        new(CreaturePick, "Пикер тварей", TogglePicker, () => creaturePopup.Lives()),
        ModeKey(Pause,  "Твари стоят на месте",  Enemy.Drill.Stand),
        ModeKey(Patrol, "Твари ходят туда-сюда", Enemy.Drill.Patrol),
        ModeKey(Charge, "Твари идут в бой",      Enemy.Drill.Free),
        DeckKey(foeDeck, "Карточки тварей: щелчок — выбрать, два — выпустить"),
    ];

    Key DutyKey(Action<UiObject, Color> icon, string tip, Polygon.Duty duty) =>
        new(icon, tip, () => polygon.SetOrder(duty), () => polygon.Order == duty);

    Key ModeKey(Action<UiObject, Color> icon, string tip, Enemy.Drill mode) =>
        new(icon, tip, () => polygon.SetMode(mode), () => polygon.Mode == mode);

    static float WidthOf(Key[] keys) => keys.Length * (SIZE + GAP) - GAP + SPACE * keys.Count(static key => key.Apart);

    void Lay(string name, float down, float x, Key[] keys)
    {
        var row = Row(name, down, new(WIDTH, SIZE));
        foreach (var key in keys)
        {
            if (key.Apart) x += SPACE;
            Button(row, x, SIZE, key.Icon, key.Click, key.Lit, key.Tip);
            x += SIZE + GAP;
        }
    }

    void ShowBiomes()
    {
        biomes.Alive()?.Discard();
        biome = Biomes.Current.Number;
        biomes = Row("biomes", 0, new(0, BIOME));
        float width = CreaturePicker.BiomeTabs(biomes, biome, LEFT, x: 0, y: 0, World.I.ShowBiome, BIOME);
        biomes.Size = new(width, BIOME);
    }

    /// <summary>Distance of the popups from the screen's upper edge: they stay below the cheat bar. NaN without a bar.</summary>
    static float PickerTop => CheatBar.Bottom > 0 ? CheatBar.Bottom : float.NaN;

    UiObject Overlay => (UiObject)Rows.Parent;

    void ToggleRobotPicker()
    {
        if (robotPopup.Lives()) robotPopup.Discard();
        else robotPopup = RobotPicker.Open(Overlay, Pressed, RobotPicker.Units(hero: true, armedOnly: false), polygon.PickUnit,
            stay: true, cover: true, drop: (unit, at) => Drop(at, x => polygon.ReleaseUnitAt(unit, x)), top: PickerTop,
            reap: polygon.KillCrew);
    }

    /// <summary>Opens or closes the picker of creatures.</summary>
    void TogglePicker()
    {
        if (creaturePopup.Lives()) creaturePopup.Discard();
        else creaturePopup = CreaturePicker.Open(Overlay, Pressed, foeDeck.Chosen.Number, none: false, taken: null,
            number => PickFoe(number, null), stay: true, drop: (number, at) => Drop(at, x => polygon.ReleaseAt(number, x)),
            cover: true, built: PickFoe, top: PickerTop, reap: polygon.KillFoes);
    }

    /// <summary>Calls "put" with the world x of a point of the screen, where something was let go.</summary>
    static void Drop(Vector2 screen, Action<float> put)
    {
        if (World.I.ViewCamera(0).Alive() is { } eye) put(eye.ToWorld(screen).X);
    }

    protected override void OnFrame()
    {
        Rows.Active = polygon.Lives() && polygon.IsOpen;
        if (!Rows.Active)
        {
            ShowTip("");
            creaturePopup.Alive()?.Discard();
            robotPopup.Alive()?.Discard();
            return;
        }
        if (!biomes.Lives() || biome != Biomes.Current.Number) ShowBiomes();
        base.OnFrame();
    }
}
