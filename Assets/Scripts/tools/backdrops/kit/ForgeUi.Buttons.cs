/*
 * Makes the clickable parts of the designers' windows. Button and TextButton both start from
 * Pressable, which lays out a rounded image and connects the click; GlyphButton is a Button with
 * an empty caption and a sign on top. Feedback under the pointer comes in two kinds: LightOnHover
 * swaps the graphic's own colour through Tint, and Hover switches a glow on and off through
 * HoverGlow. Both components also go back to rest when they are hidden.
 */
namespace Tarnwel;

/// <summary>Buttons with a caption, rows of lists, and what shows that the pointer is over them.</summary>
public static partial class ForgeUi
{
    const int BUTTON_RADIUS = 6;

    /// <summary>Adds a button. key: its shortcut, shown to the right of the caption.</summary>
    public static Image Button(
        UiObject parent, string text, Vector2 at, Vector2 size, Action click, bool primary = false, string key = "")
    {
        var body = Pressable(parent, "button", at, size, primary ? ACCENT : BTN, click);
        if (!primary) Rounded(body.Box, "ring", BUTTON_RADIUS, BORDER, Skin.Ring).Box.Stretch();
        var caption = Label(body.Box, text, size: 13, primary ? INPUT : INK, TextAlign.Center, bold: true);
        caption.Box.Stretch();
        // AddHint moves the caption and then centres it itself, so Center is called here only
        // without a key.
        if (string.IsNullOrEmpty(key)) Center(caption);
        else AddHint(body.Box, caption, key, primary);
        LightOnHover(body, primary ? ACCENT_HOT : BTN_HOT);
        return body;
    }

    /// <summary>Adds the shortcut, and puts it into the middle of the button together with the caption.</summary>
    static void AddHint(UiObject button, Label caption, string key, bool primary)
    {
        const float GAP = 8, HEIGHT = 18;
        var chip = Rounded(button, "key", radius: 4, Color.Black.WithAlpha(primary ? 0.16f : 0.25f));
        var hint = Label(chip.Box, key, size: 11, primary ? INPUT : DIM, TextAlign.Center);
        // The chip is 10 units wider than its text, which leaves 5 on each side.
        float w = Width(caption, caption.Text), kw = Width(hint, key) + 10;
        // Caption, gap and chip are centred as one block. In a button 104 wide, a caption of 40
        // and a chip of 36 give a pad of (104 - 84) / 2 = 10; the chip then starts at 58 and ends
        // at 94, 10 before the edge. The button must have its size by now, which Pressable sees
        // to.
        float pad = (button.Size.X - (w + GAP + kw)) / 2;
        caption.Align = TextAlign.Left;
        Fill(caption.Box, left: pad, top: 0, right: 0, bottom: 0);
        SettingsMenu.At(chip, new(0, 0.5f), new(0, 0.5f), new(pad + w + GAP, 0), new(kw, HEIGHT));
        hint.Box.Stretch();
        Center(caption);
        Center(hint);
    }

    public static Image GlyphButton(UiObject parent, string glyph, Vector2 at, Vector2 size, Action click, bool primary = false)
    {
        var body = Button(parent, "", at, size, click, primary);
        Sign(body.Box, glyph, size: 16, primary ? INPUT : INK).Box.Stretch();
        return body;
    }

    /// <summary>Adds a row of a list, which reacts to clicks.</summary>
    public static Image TextButton(UiObject parent, string text, Vector2 at, Vector2 size, Action click)
    {
        // ROW is fully transparent, so the row shows only its text until the glow comes on.
        var row = Pressable(parent, "row", at, size, ROW, click);
        Hover(row.Box, 0.07f);
        var label = Label(row.Box, text, size: 13, INK, TextAlign.Left);
        const float LEFT = 10, RIGHT = 6;
        Fill(label.Box, left: LEFT, top: 0, right: RIGHT, bottom: 0);
        Center(label);
        Ellipsize(label, text, size.X - LEFT - RIGHT);
        return row;
    }

    static Image Pressable(UiObject parent, string name, Vector2 at, Vector2 size, Color color, Action click)
    {
        var body = Rounded(parent, name, BUTTON_RADIUS, color);
        body.CatchesPointer = true;
        Top(body.Box, at, size);
        var button = body.Object.Add<Button>();
        // The colour is left to Tint and HoverGlow, so the button's own tinting is off.
        button.Tinted = false;
        button.Clicked += click;
        return body;
    }

    /// <summary>Gives a thing a pale glow behind its contents while the pointer is over it.</summary>
    public static void Hover(UiObject go, float alpha)
    {
        // A second call changes nothing: the first glow and its alpha stay.
        if (go.Get<HoverGlow>() != null) return;
        var glow = Rounded(go, "hover", BUTTON_RADIUS, Color.White.WithAlpha(alpha));
        glow.Box.Stretch();
        (glow.Object.Index, glow.Object.Active) = (0, false);
        go.Add<HoverGlow>().Glow = glow;
    }

    /// <summary>Gives a graphic another colour while the pointer is over it.</summary>
    public static Tint LightOnHover(Image target, Color hot)
    {
        // The resting colour is read here, so the target must already have it.
        var tint = target.Object.Add<Tint>();
        (tint.Target, tint.Rest, tint.Hot) = (target, target.Color, hot);
        return tint;
    }

    public sealed class HoverGlow : Component, IHover
    {
        public Image Glow;

        public void OnEnter(PointerEvent e) => Show(true);
        public void OnExit(PointerEvent e) => Show(false);
        /// <summary>
        /// A thing hidden under the pointer would otherwise still be lit when it is shown again.
        /// </summary>
        protected override void OnHide() => Show(false);

        void Show(bool on)
        {
            if (Glow.Lives()) Glow.Object.Active = on;
        }
    }

    public sealed class Tint : Component, IHover
    {
        public Image Target;
        /// <summary>
        /// Rest is painted back on exit and on hiding, so a lasting change of colour must be
        /// written here as well as to the target.
        /// </summary>
        public Color Rest, Hot;

        public void OnEnter(PointerEvent e) => Paint(Hot);
        public void OnExit(PointerEvent e) => Paint(Rest);
        protected override void OnHide() => Paint(Rest);

        void Paint(Color color)
        {
            if (Target.Lives()) Target.Color = color;
        }
    }
}
