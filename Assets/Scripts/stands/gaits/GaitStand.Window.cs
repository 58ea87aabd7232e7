using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Builds the screen: a bar with buttons and the speed, and below it a cell for each gait, with the old walk beside the new one.
public sealed partial class GaitStand
{
    /// <summary>The screen's margin, the room above the cells, and their own margin.</summary>
    const float PAD = 14, GRID_TOP = 110, GAP = 5;

    /// <summary>Y of the bar with the buttons.</summary>
    const float BAR_Y = -52;

    /// <summary>Height of a line of text.</summary>
    const float LINE_H = 15;
    const int COLS = 2;

    static readonly Color BACK = new(0.06f, 0.067f, 0.09f), LIT_INK = new(0.02f, 0.08f, 0.1f);
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1), TOP = new(0.5f, 1);
    static readonly Vector2 BOTTOM = new(0.5f, 0), BOTTOM_RIGHT = new(1, 0);

    readonly List<UiObject> zoomButtons = [];
    UiObject root, pauseButton, stepButton;
    Slider speedSlider;
    Label speedLabel;

    void BuildUi()
    {
        EnsureEventSystem();
        var canvas = Object.Get<Canvas>();
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        root = Panel((UiObject)Object, "root", BACK);
        root.Stretch();

        Text("Стенд хода: лента по секундам против ленты по пикселям", 15, TEXT, new(PAD, -10), bold: true);
        Text("Грунт едет назад с выбранной скоростью, слева прежний счёт, справа нынешний. " +
            "Светлые риски стоят через шаг ходовой: " +
            "честная лента переставляет ногу ровно с риски на риску, врущая уползает по ним.", 11, MUTED, new(PAD, -30));
        // To the left of the full-screen button in the corner.
        At(SmallButton(root, "Закрыть", Close), TOP_RIGHT, TOP_RIGHT, new(-40, -10), new(110, 28));
        BuildBar();
        BuildCells();
        Refresh();
        root.Active = false;
    }

    void Text(string text, int size, Color color, Vector2 at, bool bold = false) =>
        At(PlainText(root, text, size, color, TextAlign.TopLeft, bold), TOP_LEFT, TOP_LEFT, at, new(1180, 18));

    void BuildBar()
    {
        const float ZOOM_STEP = 50, PAUSE_X = 178, STEP_X = 264, SPEED_X = 354;
        foreach (float times in ZOOMS)
        {
            float x = PAD + ZOOM_STEP * zoomButtons.Count;
            zoomButtons.Add(BarButton("×" + Num(times), x, 46, () => zoom = times));
        }
        pauseButton = BarButton("пауза", PAUSE_X, 80, () => paused = !paused);
        stepButton = BarButton("кадр ▶", STEP_X, 80, () => paused = stepOnce = true);
        speedLabel = PlainText(root, "", 15, TEXT, TextAlign.Left, bold: true);
        At(speedLabel, TOP_LEFT, TOP_LEFT, new(SPEED_X, BAR_Y), new(110, 26));
        BuildSpeed();
    }

    UiObject BarButton(string text, float x, float width, Action click)
    {
        var button = SmallButton(root, text, () =>
        {
            click();
            Refresh();
        });
        At(button, TOP_LEFT, TOP_LEFT, new(x, BAR_Y), new(width, 26));
        return button;
    }

    void BuildSpeed()
    {
        const float LEFT = 470, KNOB = 5;
        var area = Panel(root, "speed", CLEAR);
        Fill(area, TOP_LEFT, TOP_RIGHT, new(LEFT, -100), new(-PAD, -42));
        var track = Panel(area, "track", CLEAR);
        Fill(track, Vector2.Zero, Vector2.One, new(KNOB, 0), new(-KNOB, 0));
        float max = GameConfig.I.protagonist.maxSpeed;
        BuildMarks(track, max);

        speedSlider = PlainSlider(area, 0, max, speed);
        Fill(speedSlider, TOP_LEFT, TOP_RIGHT, new(0, -30), new(0, -14));
        speedSlider.Changed += value =>
        {
            speed = value;
            Refresh();
        };
    }

    /// <summary>
    /// Adds a line on the scale for each speed, and a button as near under it as its neighbours and the screen's edge allow.
    /// </summary>
    void BuildMarks(UiObject track, float max)
    {
        const float MARK_GAP = 4, MARGIN = 10;
        // Each button is first pushed to the right by the one before it, and then back to the left by the one behind it or the
        // edge.
        float wide = track.Rect.W, left = 0, right = wide;
        List<(UiObject Button, float X, float Half)> marks = [];
        foreach (var (name, at) in Marks().OrderBy(static mark => mark.Speed))
        {
            float share = Maths.Clamp01(at / Math.Max(1, max));
            At(Panel(track, "tick", MUTED), new(share, 1), TOP, new(0, -8), new(1, 28));
            var button = SmallButton(track, $"{name} {Num(at)}", () => speedSlider.Value = at);
            Caption(button).FontSize = 11;
            float half = (MathF.Ceiling(Caption(button).PreferredWidth) + MARGIN) / 2, x = Math.Max(share * wide, left + half);
            left = x + half + MARK_GAP;
            marks.Add((button, x, half));
        }
        for (int i = marks.Count - 1; i >= 0; i--)
        {
            var (button, x, half) = marks[i];
            x = Math.Min(x, right - half);
            right = x - half - MARK_GAP;
            At(button, new(x / wide, 1), TOP, new(0, -36), new(2 * half, 20));
        }
    }

    void BuildCells()
    {
        var grid = Panel(root, "grid", CLEAR);
        Fill(grid, Vector2.Zero, Vector2.One, new(PAD, PAD), new(-PAD, -GRID_TOP));
        var gaits = Table;
        int rows = (gaits.Length + COLS - 1) / COLS;
        for (int i = 0; i < gaits.Length; i++)
        {
            var corner = new Vector2((float)(i % COLS) / COLS, 1 - (i / COLS + 1f) / rows);
            var box = Panel(grid, "cell", CLEAR);
            Fill(box, corner, corner + new Vector2(1f / COLS, 1f / rows), new(GAP, GAP), new(-GAP, -GAP));
            cells.Add(BuildCell(box, gaits[i]));
        }
    }

    static Cell BuildCell(UiObject box, Gait gait)
    {
        var cell = new Cell(gait)
        {
            Head = Line(box, TEXT, TOP_LEFT, TOP_RIGHT, 0, bold: true),
            OldLine = Line(box, AMBER, Vector2.Zero, BOTTOM_RIGHT, 2 * LINE_H),
            NewLine = Line(box, ACCENT, Vector2.Zero, BOTTOM_RIGHT, LINE_H),
        };
        var frame = Panel(box, "frame", PANEL2);
        frame.Add<Outline>().Color = LINE;
        Fill(frame, Vector2.Zero, Vector2.One, new(0, 2 * LINE_H + 2), new(0, -LINE_H - 2));
        cell.Screen = new UiObject("film", frame).Add<RawImage>();
        (cell.Screen.CatchesPointer, cell.Screen.Material) = (false, Assets.Load<Material>("Materials/UiOpaque"));
        cell.Screen.Box.Stretch(1);
        Fill(Panel(frame, "divider", LINE), BOTTOM, TOP, new(-0.5f, 2), new(0.5f, -2));
        At(PlainText(frame, "по секундам", 11, AMBER, TextAlign.TopLeft), TOP_LEFT, TOP_LEFT, new(6, -4), new(140, 14));
        At(PlainText(frame, "по пикселям", 11, ACCENT, TextAlign.TopLeft), TOP, TOP_LEFT, new(6, -4), new(140, 14));
        return cell;
    }

    /// <summary>Adds a line of text across the cell, with its upper edge "top" pixels above the anchors.</summary>
    static Label Line(UiObject box, Color color, Vector2 left, Vector2 right, float top, bool bold = false)
    {
        var line = PlainText(box, "", 12, color, TextAlign.Left, bold);
        Fill(line, left, right, new(2, top - LINE_H), new(-2, top));
        return line;
    }

    void Refresh()
    {
        for (int i = 0; i < ZOOMS.Length; i++) Mark(zoomButtons[i], Maths.Near(zoom, ZOOMS[i]));
        Mark(pauseButton, paused);
        Mark(stepButton, paused);
        Caption(pauseButton).Text = paused ? "стоит" : "пауза";
        speedLabel.Text = Num(speed) + " пикс/с";
        foreach (var cell in cells)
        {
            var gait = cell.Gait;
            // Frames per second by the old rule and by the present one. At the honest rate (честная) no foot slips.
            float byTime = gait.ByTime(speed), byPath = gait.ByPath(speed);
            string held = !gait.Capped ? " (потолка нет)" : gait.HeldBack(speed) ? " (уперлась в потолок)" : "";
            string frames = ForgeUi.Plural(gait.Cycle, "кадр", "кадра", "кадров");
            cell.Head.Text = $"{gait.Title}   ·   шаг {Num(gait.Stride)} пикс   ·   {gait.Cycle} {frames} в круге   ·   " +
                $"честная {Num(gait.Honest(speed))} кадр/с";
            cell.OldLine.Text = $"по секундам {Num(byTime)} кадр/с   ·   {SlipText(gait, speed, byTime, " за круг")}";
            cell.NewLine.Text = $"по пикселям {Num(byPath)} кадр/с{held}   ·   {SlipText(gait, speed, byPath, " за круг")}";
        }
    }

    static void Mark(UiObject button, bool lit)
    {
        button.Get<Image>().Color = lit ? ACCENT : PANEL2;
        // Dark letters look thinner than light ones.
        Fonts.Plain(Caption(button), 13, bold: lit);
        Caption(button).Color = lit ? LIT_INK : TEXT;
    }
}
