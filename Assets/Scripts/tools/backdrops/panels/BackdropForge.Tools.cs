/*
 * Builds the strip of tool buttons, the window that sets its direction and button size, and the
 * bar of biome tabs. The stored direction and size have to be recalled before the strip is first
 * built, because building and laying out both read them. A new direction only lays the existing
 * buttons out again, while a new size makes the whole strip anew. Both are saved to the
 * preferences at once. Picking another biome switches the world, then the designer's scene, then
 * the tabs.
 */
using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The tool strip, the window that sets it up, and the biomes.
public sealed partial class BackdropForge
{
    /// <summary>Side of a tool's button: usual, least and greatest.</summary>
    const float BTN_SIZE = 34, TOOL_MIN = 22, TOOL_MAX = 56;

    /// <summary>Gap between two tools and around them, and side of a biome's button.</summary>
    const float GAP = 6, BIOME_ICON = 24;

    /// <summary>Names under which the preferences keep the panels' places, and the tool strip's direction and size.</summary>
    const string
        POS_TOOLS = "backdropforge.tools", POS_BIOMES = "backdropforge.biomes", POS_SETTINGS = "backdropforge.settings",
        TOOLS_VERTICAL = "backdropforge.tools.vertical", TOOLS_SIZE = "backdropforge.tools.size";

    UiObject tools, toolRow, biomes, settings;
    /// <summary>
    /// In the order in which the tools were added: LayTools derives a button's place from its index
    /// here. Emptied whenever the strip is rebuilt, since the buttons go with the old one.
    /// </summary>
    readonly List<UiObject> toolButtons = [];
    bool toolsVertical;
    float toolBtn;

    void RecallTools()
    {
        toolsVertical = Prefs.Int(TOOLS_VERTICAL) == 1;
        // The stored number is clamped too, so a value outside 22 to 56 can't give a strip that
        // the slider is unable to show.
        toolBtn = Math.Clamp(Prefs.Float(TOOLS_SIZE, BTN_SIZE), TOOL_MIN, TOOL_MAX);
    }

    void BuildTools()
    {
        // Must be read before the old strip is discarded, or its place among the windows is lost.
        // On the first build there is none, and the strip goes in front.
        int depth = DepthOf(tools);
        tools.Discard();
        toolButtons.Clear();
        tools = Glass(root, "tools", Vector2.One, r: 10);
        tools.Index = depth;
        Draggable(tools, POS_TOOLS, new(12, -114));
        toolRow = Box(tools, "row", new(GAP, -GAP), Vector2.One);
        Tool(G_HAND, "Свободная камера", () => SetFree(on: true), () => free);
        Tool(G_FOOTPRINTS, "За шагоходом", () => SetFree(on: false), () => !free);
        Tool(G_MOUNTAIN, "Задники мира", ToggleWorldScenery, () => WorldScenery);
        // Can be clicked while something is placed, and also while hiding is on, so that hiding
        // can be switched off even in an empty scene.
        Tool(G_EYE_OFF, "Спрятать свои фоны (сравнить)", () => Scene.HideAll = !Scene.HideAll, () => Scene is { HideAll: true },
            () => Scene is { } scene && (scene.Any || scene.HideAll));
        Tool(G_SUN, "Свет и дымка игры", () =>
        {
            Scene.Raw = !Scene.Raw;
            Scene.Repaint();
        }, () => Scene is not { Raw: true });
        Tool(G_UNDO_STEP, "Отменить (Ctrl+Z)", () => Scene.Undo(), on: null, () => Scene is { CanUndo: true });
        LayTools();
    }

    /// <summary>Returns the index for a panel that is made again: it stays behind the windows that lay over the old one.</summary>
    int DepthOf(UiObject panel) => panel.Lives() ? panel.Index : root.Children.Count;

    void Tool(string glyph, string text, Action click, Func<bool> on, Func<bool> can = null) =>
        toolButtons.Add(IconButton(toolRow, toolBtn, Glyph(glyph), click, on, text, ShowTip, can: can));

    void LayTools()
    {
        // The last tool has no gap behind it. Six tools of 34 give a step of 40 and a length of
        // 234; with the margins the strip is 246 by 46.
        float step = toolBtn + GAP, length = toolButtons.Count * step - GAP;
        for (int i = 0; i < toolButtons.Count; i++)
        {
            // The pivot is the middle of a button's left side, hence the half button downwards. In
            // a column of 34s the third button lies at -2 * 40 - 17 = -97.
            Vector2 at = toolsVertical ? new(0, -i * step - toolBtn / 2) : new(i * step, -toolBtn / 2);
            SettingsMenu.At(toolButtons[i], new(0, 1), new(0, 0.5f), at, new(toolBtn));
        }
        toolRow.Size = toolsVertical ? new(toolBtn, length) : new(length, toolBtn);
        tools.Size = toolRow.Size + new Vector2(2 * GAP);
        KeepOnScreen(tools);
    }

    public void ToggleWorldScenery() => WorldScenery = !WorldScenery;

    void SetToolsVertical(bool on)
    {
        toolsVertical = on;
        Prefs.Set(TOOLS_VERTICAL, on ? 1 : 0);
        Prefs.Save();
        LayTools();
    }

    void SetToolSize(float size)
    {
        size = Maths.Round(Math.Clamp(size, TOOL_MIN, TOOL_MAX));
        // Compared after rounding, so that dragging the slider within one whole number neither
        // saves nor rebuilds.
        if (size == toolBtn) return;
        toolBtn = size;
        Prefs.Set(TOOLS_SIZE, size);
        Prefs.Save();
        // IconButton takes the size when a button is made, so the buttons are made again. The
        // settings window isn't touched, and its slider can go on being dragged.
        BuildTools();
    }

    void OpenSettings()
    {
        const float HEAD_H = 40;
        CloseSettings();
        settings = Glass(root, "settings", new(320, 136), r: 10);
        Draggable(settings, POS_SETTINGS, new(260, -120));
        KeepOnScreen(settings);
        Header(settings, HEAD_H);
        HeadCloses(settings, HEAD_H, CloseSettings);
        Line(settings, "Настройки", new(14, 0), 260, HEAD_H, size: 15, INK);
        float x = 8;
        IconRight(settings, ref x, -6, 28, Glyph(G_X), CloseSettings, tip: "Закрыть", showTip: ShowTip);
        Line(settings, "Панель", new(14, -52), 110, 28, size: 13, INK);
        Button(settings, "Ряд", new(128, -52), new(84, 28), () => Lay(vertical: false), primary: !toolsVertical);
        Button(settings, "Столбик", new(220, -52), new(84, 28), () => Lay(vertical: true), primary: toolsVertical);
        var at = new Vector2(14, -92);
        var slider = Slider(settings, "Размер кнопок", at, 292, TOOL_MIN, TOOL_MAX, toolBtn, out var number);
        slider.Object.Parent.Name = "sizeRow";
        slider.WholeNumbers = true;
        // Attached only after the slider has its range, value and whole steps, so setting these up
        // doesn't reach SetToolSize. That is why ShowSize is called once by hand below.
        slider.Changed += size =>
        {
            ShowSize();
            SetToolSize(size);
        };
        ShowSize();

        void Lay(bool vertical)
        {
            SetToolsVertical(vertical);
            // Opens the window anew, because which of the two buttons is highlighted is decided
            // only when they are made.
            OpenSettings();
        }

        void ShowSize() => number.Text = $"{Maths.RoundInt(slider.Value)}";
    }

    void CloseSettings() => settings.Discard();

    void BuildBiomes()
    {
        const float MARGIN = 10, HEIGHT = BIOME_ICON + 2 * MARGIN;
        int depth = DepthOf(biomes);
        biomes.Discard();
        biomes = Glass(root, "biomes", new(2 * MARGIN, HEIGHT), r: 10);
        biomes.Index = depth;
        Draggable(biomes, POS_BIOMES, new(12, -64));
        var row = Box(biomes, "row", new(MARGIN, -MARGIN), new(0, BIOME_ICON));
        // The tabs' total width is known only now, so the bar starts with bare margins and gets
        // its size below, before it is moved onto the screen.
        float width = CreaturePicker.BiomeTabs(row, Biomes.Current.Number, new(0, 0.5f), x: 0, y: 0, PickBiome, BIOME_ICON);
        foreach (var tab in row.Children) Hover((UiObject)tab, alpha: 0.18f);
        row.Size = new(width, BIOME_ICON);
        biomes.Size = new(width + 2 * MARGIN, HEIGHT);
        KeepOnScreen(biomes);
    }

    void PickBiome(int number)
    {
        if (number == Biomes.Current.Number) return;
        w.ShowBiome(number);
        w.RebuildScenery();
        Scene.LoadBiome();
        // Comes last, as the tabs mark the biome that is current when they are built.
        BuildBiomes();
    }
}
