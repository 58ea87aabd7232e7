namespace Tarnwel;

public static partial class CheatIcons
{
    /// <summary>Margins around a button's icon, as shares of the button's side.</summary>
    const float MARGIN = 0.2f, GHOST_MARGIN = 0.18f;

    static readonly Vector2 LEFT = new(0, 0.5f);

    /// <summary>Tints of a button that is nearly invisible until the pointer is over it.</summary>
    static readonly Tints GHOSTLY = Tints.Standard with
    {
        Normal = Color.White.WithAlpha(0.07f),
        Selected = Color.White.WithAlpha(0.07f),
        Highlighted = Color.White.WithAlpha(0.7f),
        Pressed = Color.White,
        FadeSeconds = 0.12f,
    };

    /// <summary>The button that was clicked last. What it opens is placed beside it.</summary>
    [Lasting(Because.TOOL)] public static UiObject Pressed { get; private set; }

    /// <summary>
    /// Makes a square button. It is lit while isOn returns true, and has another colour while deep does. All buttons of a
    /// family are repainted together, so that one goes out when another is lit.
    /// </summary>
    /// <param name="twice">What a double click does, once "toggle" has run for each of its clicks.</param>
    /// <param name="deep">Whether a stronger form of what the button does is on, as a double click may set it.</param>
    /// <param name="tint">Colour of the icon while the button isn't lit; null for the usual grey.</param>
    public static UiObject Button(UiObject parent, Vector2 pos, float size, Action<UiObject, Color> icon, Action toggle,
        Func<bool> isOn, string tip, Action<string> showTip = null, List<Action> family = null, Action twice = null,
        Func<bool> deep = null, Color? tint = null)
    {
        var face = Rect(parent, "cheat", PANEL);
        face.Get<Image>().CatchesPointer = true;
        face.Add<Outline>().Color = LINE;
        SettingsMenu.At(face, LEFT, LEFT, pos, new(size));
        var slot = new UiObject("icon", face);
        slot.Stretch(MARGIN * size);

        var watch = face.Add<CheatWatch>();
        void RepaintAll()
        {
            if (family == null) watch.Repaint();
            else foreach (var repaint in family) repaint();
        }

        family?.Add(watch.Repaint);
        face.Add<Button>().Clicked += () =>
        {
            Pressed = face;
            toggle();
            RepaintAll();
        };
        if (showTip != null) face.Add<HoverTip>().Init(tip, showTip);
        if (twice != null) face.Add<DoubleTap>().twice = () =>
        {
            twice();
            RepaintAll();
        };
        watch.Init(isOn, deep, (on, isDeep) => Paint(face, slot, icon, on, isDeep, tint));
        return face;
    }

    static void Paint(UiObject face, UiObject slot, Action<UiObject, Color> icon, bool on, bool deep, Color? tint)
    {
        var (back, line, ink) =
            deep ? (DEEP_BG, DEEP, DEEP)
            : on ? (ON_BG, ACCENT, ACCENT)
            : (PANEL, LINE, tint ?? MUTED);
        face.Get<Image>().Color = back;
        face.Get<Outline>().Color = line;
        SettingsMenu.Clear(slot);
        icon(slot, ink);
    }

    /// <summary>Makes a button in the parent's upper right corner that is nearly invisible until the pointer is over it.</summary>
    public static UiObject Ghost(UiObject parent, Vector2 pos, float size, Action<UiObject, Color> icon, Action click)
    {
        var ghost = Rect(parent, "ghost", SettingsMenu.CLEAR);
        ghost.Get<Image>().CatchesPointer = true;
        SettingsMenu.At(ghost, Vector2.One, Vector2.One, pos, new(size));
        var slot = new UiObject("icon", ghost);
        slot.Stretch(GHOST_MARGIN * size);
        icon(slot, Color.White);
        var button = ghost.Add<Button>();
        (button.TintedGraphic, button.Tints) = (slot.Children[0].Get<Image>(), GHOSTLY);
        button.Clicked += click;
        return ghost;
    }

    /// <summary>Makes a hidden tip that follows the pointer while it is shown; returns its text.</summary>
    public static Label TipLabel(UiObject parent, float width)
    {
        // The font's size, and by how much the plate is higher than that.
        const int SIZE = 16;
        const float ROOM = 11;
        if (parent.Canvas is { } canvas) parent = (UiObject)canvas.Object;
        var plate = Rect(parent, "tip", TIP_BG);
        var text = SettingsMenu.NewText(plate, "", TIP, TextAlign.Center);
        (text.Object.Name, text.Font, text.FontSize) = ("text", Fonts.Small, Fonts.Fit(SIZE));
        text.Box.Stretch();
        SettingsMenu.At(plate, new(0.5f), new(0.5f, 1), Vector2.Zero, new(width, text.FontSize + ROOM));
        plate.Add<TipFollow>();
        plate.Active = false;
        return text;
    }
}
