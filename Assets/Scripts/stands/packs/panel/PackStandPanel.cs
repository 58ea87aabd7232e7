using static Tarnwel.CheatIcons;

namespace Tarnwel;

/// <summary>
/// The backpack stand's buttons, the windows with the grains' physics and with the parts that can be dropped in, and a
/// caption over each carrier.
/// </summary>
public sealed partial class PackStandPanel : StandPanel
{
    /// <summary>Side of a button, the gap between two, and the gap between two groups.</summary>
    const float SIZE = 17, GAP = 4, BLOCK_GAP = 13;

    /// <summary>Minimum distance from the screen's top, and from the cheat bar, to the buttons.</summary>
    const float TOP = 44, BELOW_CHEATS = 8;

    /// <summary>Width of a button's tip, and size of a carrier's caption.</summary>
    const float TIP_W = 380, LABEL_W = 200, LABEL_H = 30;

    /// <summary>Minimum factor by which the buttons are shrunk.</summary>
    const float LEAST_SCALE = 0.3f;

    /// <summary>Colour of the numbers of a full backpack, and of a value that isn't the usual one.</summary>
    static readonly Color FULL = new(1, 0.78f, 0.3f);

    /// <summary>Colours of texts that stand in front of the sky, and of their shadow.</summary>
    static readonly Color TEXT = new(0.86f, 0.89f, 0.95f), SHADOW = Color.Black.WithAlpha(0.85f);
    static readonly Color WINDOW = new(0.05f, 0.06f, 0.08f, 0.85f);
    static readonly Vector2 MIDDLE = new(0.5f);

    /// <summary>A button. Without an icon it is a space between two groups.</summary>
    /// <param name="Lit">Whether the button is lit; null for never.</param>
    /// <param name="Family">Actions that repaint the buttons of which only one is lit; null for a button of its own.</param>
    sealed record Key(Action<UiObject, Color> Icon = null, string Tip = null, Action Click = null, Func<bool> Lit = null,
        List<Action> Family = null);

    readonly List<Label> labels = [];

    /// <summary>Actions that repaint the buttons for the grains' ways to move, of which only one is lit.</summary>
    readonly List<Action> kinds = [];
    PackStand stand;

    /// <summary>The canvas, which covers the screen.</summary>
    UiObject area;

    /// <summary>The tip of the handle under the pointer; null for none.</summary>
    string gripTip;

    public void Init(PackStand packs)
    {
        stand = packs;
        Begin(TOP, TIP_W);
        area = (UiObject)Rows.Parent;
        BuildRow([.. ModeKeys(), new(), .. GramKeys(), new(), .. FlowKeys(), new(), .. CarrierKeys(), new(), .. ShapeKeys()]);
        BuildKnobs(World.I.Menu);
        BuildParts();
        Rows.Active = false;
    }

    Key[] ModeKeys() =>
    [
        ModeKey(CheatIcons.Grid, Backpack.GRID,   "Зёрна по сетке: кубики без поворота, в клетку пикселя"),
        ModeKey(Move,            Backpack.SMOOTH, "Зёрна дробно: та же физика кубиков, но едут между пикселями"),
        ModeKey(CheatIcons.Dice, Backpack.TUMBLE, "Зёрна кувырком: твёрдые тела, кувыркаются и катятся"),
    ];

    Key ModeKey(Action<UiObject, Color> icon, int mode, string tip) =>
        new(icon, tip, () => stand.Grains = mode, () => stand.Grains == mode, kinds);

    Key[] GramKeys() =>
    [
        new(Plus,  "Насыпать по грамму — со скоростью перекачки (держать ↑ — потоком)", stand.OfferAll),
        new(Minus, "Потратить по грамму: гаснет нижнее зерно (держать ↓ — потоком)", stand.SpendAll),
        new(Fill,  "Наполнить бак: разом, ровными рядами до вместимости", stand.FillNow),
        new(Drain, "Опустошить бак: разом", stand.EmptyNow),
    ];

    Key[] FlowKeys() =>
    [
        new(PourIn,  "Сыпать потоком, пока не выключишь", () => stand.Pouring = !stand.Pouring, () => stand.Pouring),
        new(PourOut, "Тратить потоком, пока не выключишь", () => stand.Draining = !stand.Draining, () => stand.Draining),
        new(Fill,    "Насыпать доверху: копит, пока в горловине есть место", stand.ToggleFill, () => stand.Filling),
        new(Drain,   "Потратить всё до последнего зерна", stand.ToggleEmpty, () => stand.Emptying),
    ];

    Key[] CarrierKeys() =>
    [
        new(Shake,   "Встряхнуть рюкзаки", stand.ShakeAll),
        new(Patrol,  "Прогулка: носильщики сами ходят туда-обратно (руль ←→ и Shift — вручную)", stand.TogglePatrol,
            () => stand.Patrol),
        new(Snail,   "Замедлить площадку в пять раз", stand.ToggleSlow, () => stand.Slow),
        new(EyeOpen, "Не закрывай шторку: рюкзаки открыты всегда. Выключено — закрываются, как в игре, когда ими не пользуются",
            stand.ToggleKeepOpen, () => stand.KeepOpen),
        new(),
        new(Restart, "Высыпать всё и вернуть носильщиков на места", stand.ResetAll),
    ];

    Key[] ShapeKeys() =>
    [
        new(Gabarit,  "Ручки формы на лупах: показать или спрятать", stand.ToggleGrips, () => stand.Grips),
        new(Tips,     "Подсказки у ручек формы: показывать или нет", stand.ToggleGripTips, () => stand.GripTips),
        new(BakeCode, "Скопировать формы рюкзаков строками кода — и вставить в разговор. Форму тянут мышью за ручки на лупах",
            CopyShapes),
        new(CheatIcons.UndoStep, "Отменить шаг правки форм", stand.UndoStep),
        new(Eraser,   "Отменить все правки форм: формы из кода", stand.ResetShapes),
    ];

    void BuildRow(Key[] keys)
    {
        float width = keys.Sum(static key => key.Icon == null ? BLOCK_GAP : SIZE + GAP) + BLOCK_GAP + COLOR_W, x = 0;
        var row = Row("packs", down: 0, new(width, SIZE));
        foreach (var key in keys)
        {
            if (key.Icon != null)
                CheatIcons.Button(row, new(x, 0), SIZE, key.Icon, key.Click, key.Lit ?? (static () => false), key.Tip,
                    ShowTip, key.Family);
            x += key.Icon == null ? BLOCK_GAP : SIZE + GAP;
        }
        BuildColor(row, x + BLOCK_GAP);
    }

    void CopyShapes()
    {
        Desktop.Clipboard = stand.ShapesAsCode();
        ShowTip("Скопировано: формы всех рюкзаков строками кода");
    }

    protected override float RowScale => Math.Max(GameConfig.I.game.cheatScale, LEAST_SCALE);

    protected override void OnFrame()
    {
        bool open = stand.Lives() && stand.IsOpen;
        Rows.Active = knobPanel.Active = partPanel.Active = open;
        ShowLabels(open ? Camera.Main : null);
        ShowGripTip(open ? stand.EditTip : null);
        if (!open) return;
        Rows.Place = new(0, -Math.Max(TOP, CheatBar.Bottom + BELOW_CHEATS));
        FitRows();
        PlaceParts();
        ShowColor();
        foreach (var knob in knobs) ShowKnob(knob);
        ShowParts();
    }

    /// <summary>Shows a handle's tip in place of a button's. Null hides a handle's tip, but not a button's.</summary>
    void ShowGripTip(string text)
    {
        if (text != null) ShowTip(text);
        else if (Tip == gripTip) ShowTip("");
        gripTip = text;
    }

    void ShowLabels(Camera eye)
    {
        int shown = eye.Lives() ? stand.Carriers.Count : 0;
        while (labels.Count < shown) labels.Add(NewLabel());
        for (int i = 0; i < labels.Count; i++)
        {
            labels[i].Object.Active = i < shown;
            if (i < shown) Show(labels[i], stand.Carriers[i], eye);
        }
    }

    void Show(Label label, PackStand.Carrier carrier, Camera eye)
    {
        var at = eye.ToScreen(PackStand.LabelAt(carrier));
        label.Box.Place = new Vector2(at.X, at.Y) / area.Canvas.ScaleFactor - area.Rect.Size / 2;
        var pack = carrier.Pack;
        int tenths = Maths.RoundInt(pack.Energy * 10);
        label.Text = TextPool.Of(
            $"{pack.Shape.Title}: {tenths / 10}.{tenths % 10} из {pack.Capacity} г{(pack.Full ? " · полон" : "")}");
        label.Color = pack.Full ? FULL : TEXT;
    }

    Label NewLabel()
    {
        var label = SettingsMenu.Pixel(area, "", 16, TEXT, TextAlign.TopCenter);
        label.Object.Add<Shadow>().Color = SHADOW;
        label.Box.Index = 0;
        SettingsMenu.At(label, MIDDLE, new(0.5f, 1), Vector2.Zero, new(LABEL_W, LABEL_H));
        return label;
    }

    UiObject Window(string name, Vector2 corner, Vector2 at, Vector2 size)
    {
        var window = SettingsMenu.Panel(area, name, WINDOW);
        window.Add<Outline>().Color = LINE;
        SettingsMenu.At(window, corner, corner, at, size);
        window.Active = false;
        return window;
    }
}
