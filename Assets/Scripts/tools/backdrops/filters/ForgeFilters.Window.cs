using System.Globalization;
using static Tarnwel.ForgeUi;

namespace Tarnwel;

public sealed partial class ForgeFilters
{
    /// <summary>Key under which the window's place is remembered.</summary>
    const string POS = "backdropforge.filters";

    /// <summary>Width of the window, and height of its head.</summary>
    const float W = 420, HEAD = 48;

    /// <summary>
    /// Distance between two templates, and of the first from the window's top; and the space below them, for the status line.
    /// </summary>
    const float ROW_STEP = 28, FIRST_ROW = 268, FOOT = 30;

    /// <summary>
    /// Contrast that the knob takes away at its lower end, and adds at its upper end. In its middle it changes nothing.
    /// </summary>
    const float CON_LO = 0.8f, CON_HI = 1.5f;

    static readonly Vector2 FIRST_PLACE = new(680, -64);
    static readonly Color DANGER_HOT = new(1, 0.55f, 0.55f);

    UiObject win;
    Tint closeTint;
    Label status;

    /// <summary>The templates, of which the wheel shows others if there are more than the screen has room for.</summary>
    ScrollView list;

    /// <summary>Whether the selected pieces are shown without the frames around them while the window is open.</summary>
    bool framesOff;

    /// <summary>Turns the knob's place, −1 to 1, into a contrast; 0 stands for an unchanged picture.</summary>
    public static float ConIn(float v) => v * (v < 0 ? CON_LO : CON_HI);

    /// <summary>Turns a contrast into the knob's place.</summary>
    public static float ConOut(float c) => c / (c < 0 ? CON_LO : CON_HI);

    void Build()
    {
        var place = win.Lives() ? win.Place : default(Vector2?);
        float offset = win.Lives() ? list.Offset : 0;
        win.Discard();
        win = Glass(host, "filters", new(W), 10);
        Draggable(win, POS, FIRST_PLACE);
        HeadCloses(win, HEAD, AskClose);
        BuildHead();
        BuildKnobs();
        Button(win, "Сбросить", new(12, -214), new(100, 30), Reset);
        Button(win, "Сохранить", new(118, -214), new(110, 30), Save, primary: true);
        Button(win, "Сохранить шаблоном…", new(236, -214), new(172, 30), AskTemplate);
        BuildTemplates();
        FitList();
        if (place is { } kept) win.Place = kept;
        else KeepInside(win, win.Size);
        list.Offset = offset;
        Paint();
    }

    /// <summary>Called when the screen has another size.</summary>
    public void FitScreen()
    {
        if (!win.Lives()) return;
        FitList();
        MoveInside(win, Room(win));
    }

    /// <summary>Makes the window as high as its templates need, or as the screen allows.</summary>
    void FitList()
    {
        float all = ROW_STEP * data.templates.Count, most = Room(win).Y - FIRST_ROW - FOOT;
        // The last template that has room is cut in half, so that one sees that there are more.
        float seen = all <= most ? all : ROW_STEP * Math.Max(1.5f, MathF.Floor(most / ROW_STEP) - 0.5f);
        win.Size = new(W, FIRST_ROW + FOOT + seen);
        list.Box.Size = new(W, seen);
    }

    void BuildHead()
    {
        string names = string.Join(", ", targets.Take(3)) + (targets.Count > 3 ? "…" : "");
        string title = targets is [var only] ? only : $"{targets.Count} {Plural(targets.Count, "фон", "фона", "фонов")}: {names}";
        Ellipsize(Line(win, title, new(12, -10), 290, 18, 14, INK, bold: true), title, 290);
        string mode = template == null ? "свой фильтр" : $"шаблон: {template} (правка меняет все его фоны)";
        Ellipsize(Line(win, mode, new(12, -30), 280, 16, 12, DIM), mode, 280);
        closeTint = GlyphButton(win, G_X, new(380, -8), new(30, 26), AskClose).Object.Get<Tint>();
        float x = 346;
        const float ICONS_TOP = -7;
        const string EYE_TIP = "Фильтр вкл / выкл: было — стало";
        Icon(win, ref x, ICONS_TOP, 28, Glyph(G_EYE), () => SetShow(!showOn), () => showOn, EYE_TIP, forge.ShowTip);
        x = 312;
        Icon(win, ref x, ICONS_TOP, 28, Glyph(G_BOX), () => forge.Scene.HideFrames = framesOff = !framesOff, () => !framesOff,
            "Рамка выделенного: показывать / прятать, пока окно открыто", forge.ShowTip);
    }

    void BuildKnobs()
    {
        float y = -56;
        Knob("Яркость", -0.5f, 0.5f, edit.bright, v => edit.bright = v);
        Knob("Контраст", -1, 1, ConOut(edit.contrast), v => edit.contrast = ConIn(v), shown: ConIn);
        Knob("Насыщенность", 0, 2, edit.saturation, v => edit.saturation = v, home: 1);
        Knob("Оттенок", -180, 180, edit.hue, v => edit.hue = v);
        Knob("Тепло", -1, 1, edit.warmth, v => edit.warmth = v);

        void Knob(
            string name, float min, float max, float value, Action<float> set, float home = 0, Func<float, float> shown = null)
        {
            Label number = null;
            var slider = Slider(win, name, new(12, y), W - 24, min, max, value, out number, home);
            slider.Changed += v =>
            {
                Changed(() => set(v));
                Write(v);
            };
            Write(value);
            y -= 30;

            void Write(float v)
            {
                if (shown != null) number.Text = shown(v).ToString("0.00", CultureInfo.InvariantCulture);
            }
        }
    }

    void BuildTemplates()
    {
        string caption = data.templates.Count > 0 ? "Шаблоны — щелчок кладёт на выбранные фоны:" : "Шаблонов пока нет";
        Line(win, caption, new(12, -248), 396, 16, 12, DIM);
        list = Box(win, "templates", new(0, -FIRST_ROW), new(W, 0)).Add<ScrollView>();
        list.Object.Add<ClipMask>();
        list.Content = Box(list.Box, "all", Vector2.Zero, new(W, ROW_STEP * data.templates.Count));
        list.WheelStep = ROW_STEP;
        float y = 0;
        foreach (var one in data.templates)
        {
            string name = one.name;
            var row = TextButton(list.Content, name, new(12, y), new(356, 24), () => ApplyTemplate(name));
            if (name == template) row.Color = ROW_ON;
            float x = 376;
            Icon(list.Content, ref x, y, 24, Glyph(G_TRASH), () => DeleteTemplate(name), tip: "Удалить шаблон", showTip: forge.ShowTip);
            y -= ROW_STEP;
        }
        status = Line(win, "0", Vector2.Zero, 160, 16, 12, DIM, align: TextAlign.Right);
        SettingsMenu.Put(status, new(1, 0), -12, 12, 160, 16);
    }

    /// <summary>Updates the status line, and the close button: red when another press closes the window without saving.</summary>
    void Paint()
    {
        if (!win.Lives()) return;
        status.Text = !showOn ? "было — правка выключена" : dirty ? "не сохранено" : "сохранено";
        status.Color = showOn && dirty ? AMBER : DIM;
        (closeTint.Rest, closeTint.Hot) = armed ? (DANGER, DANGER_HOT) : (BTN, BTN_HOT);
        closeTint.Target.Color = closeTint.Rest;
    }
}
