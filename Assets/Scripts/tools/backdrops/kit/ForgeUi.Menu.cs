namespace Tarnwel;

public static partial class ForgeUi
{
    /// <summary>The menu of a right click. Only one is open at a time.</summary>
    public sealed class Menu(UiObject host)
    {
        /// <summary>Width of the menu and of its rows, and where a row's text begins.</summary>
        const float W = 300, ROW_W = W - 10, TEXT_X = 37;

        /// <summary>Heights of a row, of a line between two groups, and of the title.</summary>
        const float ROW_H = 30, SEP_H = 9, HEAD_H = 54;

        /// <summary>Minimum distance to the screen's edges, and the space above the first row and below the last.</summary>
        const float EDGE = 4;

        UiObject box, veil;

        public bool Open => box.Lives();

        public void Show(Vector2 screen, IEnumerable<(string Text, Action Act)> rows) =>
            Show(screen, [.. rows.Select(row => Item.Of("", row.Text, row.Act))]);

        /// <summary>Opens the menu at a point of the screen, or so near to it that all of it can be seen.</summary>
        public void Show(Vector2 screen, IReadOnlyList<Item> rows, string title = "", string sub = "")
        {
            Close();
            if (rows.Count == 0) return;
            bool titled = !string.IsNullOrEmpty(title);
            float scale = ScaleOf(host), height = (titled ? HEAD_H : 0) + 2 * EDGE + rows.Sum(row => row.Line ? SEP_H : ROW_H);
            veil = Veil(host, alpha: 0, Close);
            box = Glass(host, "menu", new(W, height), r: 8);
            box.Add<EatClicks>();
            Vector2 room = Display.Size / scale, at = screen / scale;
            SettingsMenu.At(box, BOTTOM_LEFT, TOP_LEFT,
                new(Math.Min(at.X, room.X - W - EDGE), Math.Min(Math.Max(at.Y, height + EDGE), room.Y - EDGE)), new(W, height));
            if (height > room.Y - 2 * EDGE) Roll(from: room.Y - EDGE, to: height + EDGE);
            if (titled) Caption(title, sub);
            float y = titled ? -HEAD_H - EDGE : -EDGE;
            foreach (var row in rows) y -= row.Line ? Separate(y) : Row(row, y);
        }

        public void Close()
        {
            veil.Discard();
            box.Discard();
            box = veil = null;
        }

        /// <summary>Lets the wheel move a menu that is higher than the screen, by a row for each notch.</summary>
        /// <param name="from">Height of the menu's top edge at which its first rows can be seen.</param>
        /// <param name="to">The greater height at which its last rows can be seen.</param>
        void Roll(float from, float to) => box.Add<PaletteWheel>().Turned = step =>
            box.Place = box.Place with { Y = Math.Clamp(box.Place.Y - ROW_H * step, from, to) };

        void Caption(string title, string sub)
        {
            const float WIDTH = W - 28;
            Ellipsize(Line(box, title, new(14, -10), WIDTH, 20, 14, INK, bold: true), title, WIDTH);
            if (!string.IsNullOrEmpty(sub)) Ellipsize(Line(box, sub, new(14, -30), WIDTH, 18, 12, DIM, Mono), sub, WIDTH);
            HLine(box, -HEAD_H);
        }

        /// <summary>Adds a line between two groups of rows; returns the height that it takes.</summary>
        float Separate(float y)
        {
            StretchAcross(Plain(box, "sep", LINE).Box, y - 5, y - 4, inset: 10);
            return SEP_H;
        }

        /// <summary>Adds a row; returns its height.</summary>
        float Row(Item it, float y)
        {
            var row = Box(box, "item", new(5, y), new(ROW_W, ROW_H));
            CatchPointer(row);
            var button = row.Add<Button>();
            (button.Tinted, button.Interactable) = (false, !it.Disabled);
            button.Clicked += () =>
            {
                Close();
                it.Act?.Invoke();
            };
            // Colours of what lights up under the pointer, of the text, and of the icon at rest.
            var (mark, ink, rest) = it.Danger ? (DANGER, DANGER, DANGER) : (ACCENT, INK, it.Ticked ? ACCENT : DIM);
            if (it.Disabled) ink = rest = DIM.WithAlpha(0.35f);

            var glow = Rounded(row, "glow", 6, it.Danger ? DANGER_TINT : HOT_TINT);
            Fill(glow.Box, 0, 1, 0, 1);
            var bar = Rounded(row, "bar", 1, mark);
            Top(bar.Box, new(0, -7), new(2, 16));
            glow.Object.Active = bar.Object.Active = false;

            var icon = string.IsNullOrEmpty(it.Icon) ? null : GlyphAt(row, it.Icon, 19, -15, 15, rest);
            float room = ROW_W - TEXT_X - Marks(row, it);
            Ellipsize(Line(row, it.Text, new(TEXT_X, 0), room, ROW_H, 13, ink), it.Text, room);
            if (it.Disabled) row.Get<Image>().CatchesPointer = false;
            else
            {
                var hover = row.Add<MenuRow>();
                (hover.Glow, hover.Bar, hover.Icon, hover.Rest, hover.Hot) = (glow, bar, icon, rest, mark);
            }
            return ROW_H;
        }

        /// <summary>Adds the shortcut and the tick at the row's end; returns the room that they take.</summary>
        static float Marks(UiObject row, Item it)
        {
            float w = 10;
            if (!string.IsNullOrEmpty(it.Key))
            {
                var chip = Rounded(row, "key", 4, BTN);
                var hint = Label(chip.Box, it.Key, 11, DIM, TextAlign.Center);
                float kw = Width(hint, it.Key) + 10;
                SettingsMenu.At(chip, new(1, 0.5f), new(1, 0.5f), new(-9, 0), new(kw, 18));
                hint.Box.Stretch();
                Center(hint);
                w = kw + 26;
            }
            if (!it.Ticked) return w;
            GlyphAt(row, G_CHECK, ROW_W - w - 10, -15, 14, ACCENT);
            return w + 22;
        }
    }

    /// <summary>Covers the screen behind an open menu or question; a click on it closes that.</summary>
    static UiObject Veil(UiObject host, float alpha, Action close)
    {
        var veil = new UiObject("veil", host);
        veil.Stretch();
        veil.Add<Image>().Color = Color.Black.WithAlpha(alpha);
        var button = veil.Add<Button>();
        button.Tinted = false;
        button.Clicked += close;
        return veil;
    }

    public sealed class MenuRow : Component, IHover
    {
        /// <summary>Shown only while the pointer is over the row.</summary>
        public Image Glow, Bar;
        public Label Icon;

        /// <summary>The icon's colour without the pointer, and under it.</summary>
        public Color Rest, Hot;

        public void OnEnter(PointerEvent e) => Show(true);
        public void OnExit(PointerEvent e) => Show(false);

        void Show(bool on)
        {
            Glow.Object.Active = Bar.Object.Active = on;
            if (Icon.Lives()) Icon.Color = on ? Hot : Rest;
        }
    }
}
