/*
 * Creates the controls of the sky editor's window once and leaves most of them blank. Build makes
 * the canvas, the horizon line and the panel, then calls the other builders, which hang their
 * parts on that panel and keep references in fields. Repaint, Marks and HorizonLine later write
 * colours, texts and places through those fields. In the other direction, the handlers attached
 * here edit Colors or call methods such as Select and SetHorizon. An edit of a colour also sets
 * the changed flag.
 */
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Builds the window's parts. Places are counted from its upper left corner, with y up.
public sealed partial class SkyForge
{
    /// <summary>Size of the strip that shows day and night.</summary>
    const int STRIP_W = 304, STRIP_H = 36;

    /// <summary>Pixels in the small picture of a state, and in a bar of opacity.</summary>
    const int CHIP_W = 32, ALPHA_W = 32;

    /// <summary>Pixels in the column of the selected sky, and in the picture of a palette.</summary>
    const int COL_H = 64, PAL_H = 16;

    /// <summary>Usual size of the letters.</summary>
    const int FONT = 11;

    /// <summary>Size of the window, and space at its left edge.</summary>
    const float W_PANEL = 320, H_PANEL = 390, PAD = 8;

    /// <summary>Height of a line of text, and distance between two of the sky's bands.</summary>
    const float ROW_H = 16, BAND_STEP = 19;

    /// <summary>
    /// Both are read by index: BANDS by band from the top of the sky down, PAL_NAMES by palette.
    /// Each needs an entry for every index in use, or building or repainting throws.
    /// </summary>
    static readonly string[] BANDS = ["зенит", "толща", "горизонт"], PAL_NAMES = ["Голубое", "Кислотное", "Красное"];

    static readonly Vector2 TOP_LEFT = new(0, 1);
    static readonly Color
        DAY = new(0.86f, 0.74f, 0.44f), NIGHT = new(0.2f, 0.24f, 0.42f), CHOSEN = new(0.18f, 0.42f, 0.48f),
        MARK = new(1, 0.85f, 0.3f), TIME_INK = new(0.55f, 0.6f, 0.7f), HORIZON_LINE = new(1, 0.15f, 0.12f, 0.9f);

    /// <summary>Can't be seen, but a panel of this colour catches clicks by itself, unlike a wholly transparent one.</summary>
    static readonly Color UNSEEN = Color.White.WithAlpha(0.001f);

    /// <summary>A state's line in the list, and its tick under the strip. Dot: shown if it differs from the built-in state.</summary>
    sealed class StateRow
    {
        /// <summary>
        /// Filled in two steps: BuildStrip creates the object with its Tick, then BuildState adds
        /// the rest.
        /// </summary>
        public Image Back, Tick;
        public Texture Chip;
        public ClockText Time;
        public UiObject Dot;
    }

    /// <summary>One of the sky's bands: its bar of opacity, with a mark and a number.</summary>
    sealed record BandRow(Texture Bar, UiObject Mark, Label Number);

    readonly StateRow[] rows = new StateRow[SkyGradients.COUNT];
    readonly BandRow[] bands = new BandRow[SkyGradients.BANDS];

    /// <summary>Buttons that open a colour for editing, in the order of a palette's colours.</summary>
    readonly Image[] swatches = new Image[SkyGradients.COLS];
    readonly (Image Button, Texture Sky)[] palettes = new (Image, Texture)[SkyGradients.PALS];

    Canvas canvas;
    UiObject panel, strip, playhead, horizonBar, horizonFill, horizonLine;
    Texture stripSky, columnSky;
    Image biomeIcon, sceneryButton, parallaxButton, saveButton;
    Label title, stateName, horizonNumber;
    ClockText phase;
    Grip grip;

    /// <summary>
    /// The order matters: the panel must exist before any builder runs, and BuildStrip must come
    /// before BuildState, which writes into the row objects made there.
    /// </summary>
    void Build(SettingsMenu m)
    {
        const int ORDER = 31;
        menu = m;
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.Scaling) = (ORDER, CanvasScaling.WithScreen);
        // A child of the canvas's object and not of the panel, so it spans the screen and stays
        // put when the window is dragged. HorizonLine sets its height.
        horizonLine = Panel((UiObject)Object, "horizon", HORIZON_LINE);
        horizonLine.Get<Image>().CatchesPointer = false;
        Fill(horizonLine, Vector2.Zero, new(1, 0), Vector2.Zero, new(0, HORIZON_LINE_H));

        panel = Panel((UiObject)Object, "sky", PANEL.WithAlpha(0.94f));
        panel.Add<Outline>().Color = LINE;
        panel.Add<EatClicks>();
        At(panel, TOP_LEFT, TOP_LEFT, new(12, -44), new(W_PANEL, H_PANEL));
        BuildHead();
        BuildStrip();
        for (int i = 0; i < rows.Length; i++) BuildState(i);
        BuildColors();
        BuildFoot();
    }

    /// <summary>
    /// Fixes the corner to the upper left and returns the part, so calls can be chained. The class
    /// name in the call is needed, as a bare Put would find only this method.
    /// </summary>
    static T Put<T>(T part, float x, float y, float width, float height) where T : class =>
        SettingsMenu.Put(part, TOP_LEFT, x, y, width, height);

    Label Text(UiObject parent, string text, float x, float y, float width, int size = FONT, Color? ink = null) =>
        Put(Label(parent, text, size, ink ?? TEXT, TextAlign.Left), x, y, width, ROW_H);

    Image PutButton(string text, Action click, float x, float y, float width, float height = 18)
    {
        var button = Put(SmallButton(panel, text, click), x, y, width, height);
        Caption(button).FontSize = FONT;
        return button.Get<Image>();
    }

    /// <summary>Makes a picture that is painted again with every change.</summary>
    Texture Sky(UiObject parent, string name, int texelsW, int texelsH, float x, float y, float width, float height)
    {
        // The size in texels is independent of the size on screen: a state's chip has 32 by 1
        // texels, stretched over 36 by 11.
        var texture = new Texture(texelsW, texelsH) { Name = name };
        OwnedAssets.Hold(Object, texture);
        // The picture ignores the pointer, so presses reach the button, bar or press area it
        // covers.
        var image = Put(new UiObject(name, parent).Add<RawImage>(), x, y, width, height);
        (image.Texture, image.CatchesPointer) = (texture, false);
        return texture;
    }

    void BuildHead()
    {
        const float PAL_W = 34, PAL_GAP = 2, PAL_FRAME = 2, HEIGHT = 18;
        var edge = Panel(panel, "grip", CLEAR);
        // CLEAR is wholly transparent and wouldn't catch the pointer by itself.
        edge.Get<Image>().CatchesPointer = true;
        Put(edge, 0, 0, W_PANEL, 26);
        grip = edge.Add<Grip>();
        (grip.Target, grip.Canvas) = (panel, canvas);

        PutButton("×", Close, 292, -8, 20);
        for (int i = 0; i < palettes.Length; i++)
        {
            // A copy for the handler. The loop has a single i, so without it each button would ask
            // for the index after the last palette.
            int palette = i;
            // Buttons start at 182, 218 and 254; the third ends at 288, just short of the closing
            // button at 292.
            var button = PutButton("", () => Palette(palette), 182 + (PAL_W + PAL_GAP) * i, -8, PAL_W);
            // Inset by 2 on each side, which leaves a rim of the button's own colour. Repaint
            // marks the chosen palette with it.
            palettes[i] = (button, Sky(button.Box, "mood", 1, PAL_H,
                PAL_FRAME, -PAL_FRAME, PAL_W - 2 * PAL_FRAME, HEIGHT - 2 * PAL_FRAME));
        }
        biomeIcon = Put(CreaturePicker.Picture(panel, "biome"), PAD, -5, 24, 24);
        title = Put(Label(panel, "", 16, ACCENT, TextAlign.Left), 38, -8, 138, 18);
    }

    void BuildStrip()
    {
        const float TOP = -32, HALF = STRIP_W / 2, AROUND = 6;
        var pressArea = Panel(panel, "cycle", CLEAR);
        pressArea.Get<Image>().CatchesPointer = true;
        // Reaches from the strip's top down to the end of the tick lane, 57 lower, and 6 beyond
        // each side, so ticks at the ends can be grabbed too.
        Put(pressArea, PAD - AROUND, TOP, STRIP_W + 2 * AROUND, -LANE_END).Add<Taker>().Forge = this;

        stripSky = Sky(panel, "strip", STRIP_W, STRIP_H, PAD, TOP, STRIP_W, STRIP_H);
        // Sky returns only the texture, so its object is looked up by the name given above; the
        // two names must stay equal.
        strip = (UiObject)panel.Find("strip");
        strip.Add<Outline>().Color = LINE;
        Bar("day", DAY, PAD, -70, HALF, 3);
        Bar("night", NIGHT, PAD + HALF, -70, HALF, 3);
        // Size and place are provisional, since Marks sets both from the state's hour.
        for (int i = 0; i < rows.Length; i++) rows[i] = new() { Tick = Bar("tick", Color.White, 0, 0, 3, 8) };
        // 42 high, so it stands out 3 above and 3 below the 36 of the strip. Marks moves it
        // sideways only.
        playhead = Bar("playhead", ACCENT, 0, -29, 2, 42).Box;
        phase = new(Text(panel, "", PAD, -90, STRIP_W, ink: ACCENT));
    }

    Image Bar(string name, Color color, float x, float y, float width, float height)
    {
        var bar = Put(Panel(panel, name, color), x, y, width, height).Get<Image>();
        bar.CatchesPointer = false;
        return bar;
    }

    void BuildState(int i)
    {
        const float HEIGHT = 15;
        var row = rows[i];
        var box = Put(Panel(panel, "state", UNSEEN), PAD, -110 - ROW_H * i, STRIP_W, HEIGHT);
        var button = box.Add<Button>();
        // Marks colours the row itself to show the selection.
        button.Tinted = false;
        button.Clicked += () => Select(i);
        row.Back = box.Get<Image>();
        row.Chip = Sky(box, "chip", CHIP_W, 1, 3, -2, 36, 11);
        Put(Label(box, States[i].Title, FONT, TEXT, TextAlign.Left), 46, 0, 150, HEIGHT);
        row.Time = new(Put(Label(box, "", 10, TIME_INK, TextAlign.Right), 196, 0, 94, HEIGHT));
        row.Dot = Put(Panel(box, "dot", MARK), 296, -5.5f, 4, 4);
        row.Dot.Get<Image>().CatchesPointer = false;
    }

    void BuildColors()
    {
        stateName = Text(panel, "", PAD, -242, STRIP_W, 12);
        // 57 high, the same as three bands 19 apart, so the column stands level with their lines.
        columnSky = Sky(panel, "column", 1, COL_H, PAD, -260, 30, 57);
        for (int i = 0; i < bands.Length; i++) BuildBand(i, -261 - BAND_STEP * i);
        Text(panel, "свет", PAD, -322, 40);
        AddSwatch(SkyGradients.LIGHT, 48, -322);
        Text(panel, "дымка", 98, -322, 40);
        AddSwatch(SkyGradients.HAZE, 142, -322);
    }

    void BuildBand(int band, float y)
    {
        const float X = 46, BAR_W = 134;
        Text(panel, BANDS[band], X, y, 52);
        AddSwatch(band, X + 54, y);
        var bar = Panel(panel, "alpha", PANEL2);
        Put(bar, X + 98, y - 3, BAR_W, 11).Add<Outline>().Color = LINE;
        bar.Add<ColorPad>().Moved = at =>
        {
            // Opacity holds the band's brightness. It is kept in whole hundredths, so 0.437
            // becomes 0.44 and agrees with the percentage shown.
            Colors[band] = Colors[band].WithAlpha(RoundToHundredths(at.X));
            changed = true;
        };
        var sky = Sky(bar, "shades", ALPHA_W, 1, 0, 0, BAR_W, 11);
        // Must be a child of the bar, because PaintBand takes the bar's width from the mark's
        // parent.
        var mark = Put(Panel(bar, "mark", Color.White), 0, 2, 2, 15);
        mark.Get<Image>().CatchesPointer = false;
        bands[band] = new(sky, mark, Text(panel, "", X + 234, y, 32));
    }

    void AddSwatch(int slot, float x, float y)
    {
        const float HEIGHT = 17;
        var swatch = Put(Panel(panel, "color", Color.White), x, y, 40, HEIGHT);
        swatch.Add<Outline>().Color = LINE;
        swatches[slot] = swatch.Get<Image>();
        // The colour picker hangs from a place that is counted from the middle of the panel's left side.
        var place = new Vector2(x, y + (H_PANEL - HEIGHT) / 2);
        // The three functions look up the selected state and palette when they are called, so one
        // swatch serves them all.
        ColorField.Attach(menu, swatch, place, Shown, BuiltIn, Set);
        Color Shown() => Colors[slot].WithAlpha(1);
        Color BuiltIn() => States[sel].Def[pal][slot].WithAlpha(1);

        void Set(Color color)
        {
            // Only the hue is taken from the picker; the old opacity stays, as it is set by the
            // band's own bar.
            Colors[slot] = color.WithAlpha(Colors[slot].A);
            changed = true;
        }
    }

    void BuildFoot()
    {
        const float Y = -344;
        Text(panel, "горизонт", PAD, Y, 56);
        horizonBar = Put(Panel(panel, "height", PANEL2), 68, -347, HORIZON_W, HORIZON_H);
        // SetHorizon stops at 0.9, so the fill covers at most 75.6 of the bar's 84.
        horizonBar.Add<ColorPad>().Moved = at => SetHorizon(at.X);
        horizonFill = Put(Panel(horizonBar, "fill", new(CHOSEN.R * 1.6f, CHOSEN.G * 1.6f, CHOSEN.B * 1.6f)), 0, 0, 1, HORIZON_H);
        horizonFill.Get<Image>().CatchesPointer = false;
        horizonNumber = Text(panel, "", 156, Y, 30);
        sceneryButton = PutButton("Задники", ToggleScenery, 186, Y, 60, ROW_H);
        parallaxButton = PutButton("Параллакс", ToggleParallax, 248, Y, 64, ROW_H);
        PutButton("Сброс", ResetState, PAD, -364, 80);
        PutButton("Вернуть", Revert, 94, -364, 90);
        saveButton = PutButton("Сохранить", Save, 190, -364, 122);
    }
}
