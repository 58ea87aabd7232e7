using static Tarnwel.CheatIcons;

namespace Tarnwel;

// The parts that can be dropped into all backpacks, each with the number that is in them.
public sealed partial class PackStandPanel
{
    /// <summary>Side of a part's picture, and the gap between two.</summary>
    const float PART_SLOT = 28, PART_GAP = 6;

    /// <summary>Pixels from the screen's lower edge to the window. The program's version stands below it.</summary>
    const float ABOVE_VERSION = 40;

    /// <summary>Number of the memory plank, the one part that the game itself uses. It comes first.</summary>
    const int GAME_PLANK = Backpack.BREATH_KIND;

    /// <summary>Titles by a part's number, which is its frame in the sheet of parts.</summary>
    static readonly string[] PART_NAMES =
    [
        "Классика (1)", "Выводы стеной (2)", "Ромб (7)", "Планка, красные чипы (2)", "Палочка-плата (13)", "Кристалл памяти (17)",
        "Длинная узкая (18)", "Дышащая планка (18 B)",
    ];

    /// <summary>A click puts one of these parts into each backpack, and a right click takes one out.</summary>
    sealed class PartSlot : Component, IClick
    {
        public PackStand Stand;

        /// <summary>
        /// Kind: the part's number. Counted: the number of parts that is written below it; −1 before the first.
        /// </summary>
        public int Kind, Counted = -1;
        public Label Count;

        public void OnClick(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) Stand.AddPart(Kind);
            else if (e.Button == PointerButton.Right) Stand.RemovePart(Kind);
        }
    }

    readonly List<PartSlot> partSlots = [];
    UiObject partPanel;

    public static string PartName(int kind) => kind >= 0 && kind < PART_NAMES.Length ? PART_NAMES[kind] : $"Деталь {kind + 1}";

    void BuildParts()
    {
        const float STEP = PART_SLOT + PART_GAP, LEFT = 10, APART = 8;
        int partKinds = Backpack.PartKinds;
        float layersX = LEFT + STEP * partKinds + APART;
        partPanel = Window("packParts", Vector2.Zero, new(WINDOW_EDGE, ABOVE_VERSION), new(layersX + SIZE + APART, 74));
        Write(partPanel, "Детали", ACCENT, LEFT, -4, 150, 18);
        foreach (int kind in Enumerable.Range(0, partKinds).OrderBy(static kind => kind != GAME_PLANK))
            partSlots.Add(NewSlot(kind, LEFT + STEP * partSlots.Count));
        var layers = CheatIcons.Button(partPanel, Vector2.Zero, SIZE, Layers, stand.ToggleSeparate, static () => PackSim.Separate,
            "Раздельно: зёрна и детали на своих слоях и друг другу не мешают, детали позади. " +
            "Выключено — совместно, толкаются все",
            ShowTip);
        SettingsMenu.At(layers, TOP_LEFT, TOP_LEFT, new(layersX, -29.5f), new(SIZE));
    }

    PartSlot NewSlot(int kind, float x)
    {
        if (kind == GAME_PLANK)
        {
            var frame = Rect(partPanel, "game plank frame", ON_BG);
            frame.Add<Outline>().Color = ACCENT;
            SettingsMenu.At(frame, TOP_LEFT, TOP_LEFT, new(x - 2, -22), new(PART_SLOT + 4));
        }
        var picture = Rect(partPanel, "part", Color.White);
        SettingsMenu.At(picture, TOP_LEFT, TOP_LEFT, new(x, -24), new(PART_SLOT));
        var image = picture.Get<Image>();
        (image.Sprite, image.KeepAspect, image.CatchesPointer) = (Backpack.PartSprite(kind), true, true);
        picture.Add<HoverTip>().Init(
            PartName(kind) + ". Щелчок — закинуть в каждый рюкзак, правой кнопкой — уничтожить последнюю", ShowTip);
        var slot = picture.Add<PartSlot>();
        (slot.Stand, slot.Kind, slot.Count) = (stand, kind, Write(partPanel, "0", MUTED, x, -54, PART_SLOT, 16));
        slot.Count.Align = TextAlign.Center;
        return slot;
    }

    /// <summary>Puts the parts beside the sliders, or above them in a window that is too narrow for both.</summary>
    void PlaceParts()
    {
        bool beside = WINDOW_EDGE + partPanel.Size.X + GAP <= (area.Rect.W - KNOB_W) / 2;
        partPanel.Place = new(WINDOW_EDGE, beside ? ABOVE_VERSION : WINDOW_EDGE + knobPanel.Size.Y + GAP);
    }

    void ShowParts()
    {
        foreach (var slot in partSlots)
        {
            if (slot.Kind == GAME_PLANK) slot.Object.Get<Image>().Sprite = Backpack.BreathIcon();
            int count = stand.PartCount(slot.Kind);
            if (slot.Counted != count) slot.Count.Text = TextPool.Of($"{slot.Counted = count}");
        }
    }
}
