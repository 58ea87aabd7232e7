namespace Tarnwel;

/// <summary>Square buttons that show a sign and light up while something is on.</summary>
public static partial class ForgeUi
{
    /// <summary>Fills a rectangle with an icon of one colour.</summary>
    public delegate void Drawer(UiObject at, Color color);

    const float ICON_GAP = 6;

    public static Drawer Glyph(string glyph) => (at, color) =>
    {
        const int SIZE = 18, LEAST = 8;
        var sign = Sign(at, glyph, SIZE, color);
        Fill(sign.Box, 0, 0, 0, 0);
        Vector2 room = at.Rect.Size;
        // As long as the button has no size, the sign gets the usual one.
        int fitting = Maths.RoundInt(Math.Min(room.X, room.Y));
        sign.FontSize = fitting < LEAST ? SIZE : fitting;
    };

    /// <summary>An icon for movement by whole pixels: four dots that climb to the right. No button has it at present.</summary>
    public static void PixelSteps(UiObject at, Color col)
    {
        const int DOTS = 4;
        Vector2 room = at.Rect.Size;
        float side = Math.Max(2, Maths.Round(Math.Min(room.X, room.Y) / DOTS));
        for (int i = 0; i < DOTS; i++)
            SettingsMenu.At(Plain(at, "dot", col), MIDDLE, BOTTOM_LEFT, new(side * (i - 2)), new(side));
    }

    /// <summary>
    /// Adds a square icon button. on: whether it is lit. can: whether it can be pressed. primary: whether the accent's colour
    /// fills it, which no icon button needs at present. showTip: gets the tip when the pointer comes over the button, and "" when
    /// it leaves.
    /// </summary>
    public static UiObject IconButton(
        UiObject parent, float size, Drawer icon, Action click, Func<bool> on,
        string tip, Action<string> showTip, bool primary = false, Func<bool> can = null)
    {
        const int RADIUS = 6;
        const float ART_MARGIN = 0.22f;
        var box = new UiObject("icon_button", parent) { Size = new(size) };
        CatchPointer(box);
        var look = box.Add<IconBtn>();
        look.Bg = Rounded(box, "bg", RADIUS, PANEL);
        look.Ring = Rounded(box, "ring", RADIUS, LINE, Skin.Ring);
        look.Art = new("art", box);
        look.Bg.Box.Stretch();
        look.Ring.Box.Stretch();
        look.Art.Stretch(ART_MARGIN * size);
        (look.Draw, look.On, look.Can, look.Primary) = (icon, on ?? (static () => false), can ?? (static () => true), primary);
        look.Btn = box.Add<Button>();
        look.Btn.Tinted = false;
        look.Btn.Clicked += () =>
        {
            if (!look.Can()) return;
            click?.Invoke();
            if (look.Lives()) look.Paint();
        };
        if (showTip != null && !string.IsNullOrEmpty(tip)) box.Add<HoverTip>().Init(tip, showTip);
        look.Paint();
        return box;
    }

    /// <summary>Adds the next icon button of a row from left to right, with its top at y, and moves x on.</summary>
    public static UiObject Icon(
        UiObject parent, ref float x, float y, float size, Drawer icon, Action click, Func<bool> on = null,
        string tip = "", Action<string> showTip = null)
    {
        var button = IconButton(parent, size, icon, click, on, tip, showTip);
        SettingsMenu.At(button, TOP_LEFT, new(0, 0.5f), new(x, y - size / 2), new(size));
        x += size + ICON_GAP;
        return button;
    }

    /// <summary>Adds the next icon button of a row from right to left, x away from the right edge, and moves x on.</summary>
    public static UiObject IconRight(
        UiObject parent, ref float x, float y, float size, Drawer icon, Action click, Func<bool> on = null,
        string tip = "", Action<string> showTip = null)
    {
        var button = IconButton(parent, size, icon, click, on, tip, showTip);
        SettingsMenu.At(button, TOP_RIGHT, new(1, 0.5f), new(-x, y - size / 2), new(size));
        x += size + ICON_GAP;
        return button;
    }

    /// <summary>Paints an icon button as its state asks; its icon is drawn again only when its look changes.</summary>
    public sealed class IconBtn : Component, IHover
    {
        /// <summary>Off: can't be pressed.</summary>
        enum Look { None = -1, Rest, Hot, On, Primary, Off }

        public Image Bg, Ring;
        public UiObject Art;
        public Drawer Draw;
        public Func<bool> On, Can;
        public Button Btn;
        public bool Primary;
        bool hot, shownOn, shownCan = true;
        Look shown = Look.None;

        public void Paint()
        {
            (shownOn, shownCan) = (On(), Can());
            Btn.Interactable = shownCan;
            Look look = !shownCan ? Look.Off : Primary ? Look.Primary : shownOn ? Look.On : hot ? Look.Hot : Look.Rest;
            (Bg.Color, Ring.Color, Color art) = look switch
            {
                Look.Primary => (hot ? ACCENT_HOT : ACCENT, Color.Clear, INPUT),
                Look.On      => (ON_BG, ACCENT, ACCENT),
                Look.Hot     => (BTN_HOT, RING_HOT, INK),
                Look.Rest    => (PANEL, LINE, DIM),
                _            => (PANEL, LINE.WithAlpha(0.5f), DIM.WithAlpha(0.35f)),
            };
            if (look == shown) return;
            shown = look;
            Empty(Art);
            Draw(Art, art);
        }

        public void OnEnter(PointerEvent e) => Heat(true);
        public void OnExit(PointerEvent e) => Heat(false);

        protected override void OnHide()
        {
            if (hot) Heat(false);
        }

        void Heat(bool on)
        {
            hot = on;
            Paint();
        }

        protected override void OnFrame()
        {
            if (On() != shownOn || Can() != shownCan) Paint();
        }
    }

    /// <summary>Destroys all that hangs below a thing, the last first.</summary>
    public static void Empty(SceneObject of)
    {
        for (int i = of.Children.Count - 1; i >= 0; i--) of.Children[i].DiscardNow();
    }
}
