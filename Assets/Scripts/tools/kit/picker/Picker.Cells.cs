/*
 * Builds the cells of a palette's grid and carries out the choice of one. AddCell makes a button
 * with words and a picture and, unless the item is held, the means to drag it, count it and choose
 * its parts. It sets no position, so Refresh has to run afterwards to place the cells that pass
 * the search and the biome filter. A click and the menu of parts both end in Take, which runs the
 * action as often as the cell's count says and may then rebuild the palette.
 */
namespace Tarnwel;

public static partial class Picker
{
    sealed partial class Palette
    {
        /// <summary>Sides of the picture and of the arrow, the picture's middle, and the left edge of the text.</summary>
        const float PIC = 28, ARROW = 14, PIC_X = 18, TEXT_X = 38;

        /// <summary>Opacity of the picture of an item that is taken already.</summary>
        const float HELD_ALPHA = 0.35f;

        /// <summary>
        /// Must stay above ARROW_REST, which copies it: static fields are initialised in the order
        /// of the text.
        /// </summary>
        static readonly Color HELD_TEXT = SettingsMenu.MUTED.WithAlpha(0.45f);
        static readonly Color ARROW_REST = HELD_TEXT, ARROW_HOT = SettingsMenu.ACCENT;

        /// <summary>An item in the grid, and how many times a click chooses it.</summary>
        sealed class Cell(Item item, UiObject box)
        {
            public readonly Item Item = item;
            public readonly UiObject Box = box;
            public Label Badge;
            public int Count = 1;

            /// <summary>
            /// Keeps the count at 1 or more, so turning the wheel down at 1 changes nothing and a
            /// click acts at least once. The badge shows "×3" for 3 and is blank for 1; a cell
            /// without a counter has no badge.
            /// </summary>
            public void SetCount(int count)
            {
                Count = Math.Max(1, count);
                if (Badge.Lives()) Badge.Text = Count > 1 ? "×" + Count : "";
            }
        }

        readonly List<Cell> cells = [];
        ScrollView scroll;
        UiObject content;

        void AddCell(Item item)
        {
            // Declared before the button because the click's lambda captures the variable; it is
            // assigned below, before any click can read it.
            Cell cell = null;
            var box = SettingsMenu.PlainButton(content, item.Title, () => Take(cell, item.Click));
            cells.Add(cell = new(item, box));
            box.Name = item.Title;
            box.Add<AssemblyMenu.RightPress>().Init(_ => Close());
            if (item.On) box.Get<Outline>().Color = SettingsMenu.ACCENT;
            AddWords(item, box);
            AddPicture(item, box);
            if (item.Held)
            {
                // A held item keeps its words, its dimmed picture and the right click that closes,
                // but gets no drag, counter or arrow.
                box.Get<Button>().Interactable = false;
                return;
            }
            // The dragged ghost is painted by Avatar, so an item that has only a glyph can't be
            // dragged.
            if (item.Drop != null && item.Avatar != null)
                box.Add<PickerDrag>().Init((ghost, size) => item.Avatar(ghost, size, new(0.5f), Vector2.Zero), panel, item.Drop);
            if (look.Count) AddCount(cell);
            if (AssemblyMenu.Any(item.Steps)) AddArrow(cell);
        }

        static void AddWords(Item item, UiObject box)
        {
            const int TITLE_FONT = 11, LEAST_FONT = 8;
            var title = SettingsMenu.Caption(box);
            (title.FontSize, title.Align) = (TITLE_FONT, TextAlign.BottomLeft);
            // Being chosen outranks being held, and both outrank the item's own tint.
            title.Color = item.On ? SettingsMenu.ACCENT : item.Held ? HELD_TEXT : item.Tint ?? SettingsMenu.TEXT;
            SettingsMenu.Fill(title, Vector2.Zero, Vector2.One, new(TEXT_X, 16), new(-4, -2));
            while (title.FontSize > LEAST_FONT && title.PreferredWidth > CELL_W - TEXT_X - 8) title.FontSize--;
            var color = SettingsMenu.MUTED.WithAlpha(item.Held ? 0.3f : 1);
            var sub = SettingsMenu.PlainText(box, item.Sub ?? "", 8, color, TextAlign.TopLeft);
            SettingsMenu.Fill(sub, Vector2.Zero, Vector2.One, new(TEXT_X, 2), new(-4, -19));
        }

        static void AddPicture(Item item, UiObject box)
        {
            if (item.Glyph != null)
            {
                var glyph = CreaturePicker.Glyph(box, item.Glyph, 16);
                glyph.Color = item.On ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
                SettingsMenu.At(glyph, LEFT, new(0.5f), new(PIC_X, 0), new(PIC));
            }
            else if (item.Avatar != null)
            {
                // The picture gets a parent of its own, so that one opacity dims whatever Avatar
                // builds inside it.
                var pic = new UiObject("pic", box);
                pic.Stretch();
                pic.Add<UiGroup>().Alpha = item.Held ? HELD_ALPHA : 1;
                item.Avatar(pic, PIC, LEFT, new(PIC_X, 0));
            }
        }

        static void AddCount(Cell cell)
        {
            cell.Badge = SettingsMenu.PlainText(cell.Box, "", 10, SettingsMenu.ACCENT, TextAlign.TopRight, bold: true);
            // The arrow covers 3 to 17 units from the right edge (margin 3 plus ARROW 14), so the
            // badge ends at 17 to stay clear of it.
            SettingsMenu.Fill(cell.Badge, Vector2.Zero, Vector2.One, Vector2.Zero, new(-17, -1));
            cell.Box.Add<PaletteWheel>().Turned = step => cell.SetCount(cell.Count + step);
        }

        /// <summary>Adds the arrow that opens the choice of the creature's or robot's parts.</summary>
        void AddArrow(Cell cell)
        {
            var arrow = new UiObject("assembly", cell.Box);
            SettingsMenu.At(arrow, new(1, 0.5f), new(1, 0.5f), new(-3, 0), new(ARROW));
            var frame = arrow.Add<Image>();
            (frame.Sprite, frame.Kind) = (ThinFrame, ImageKind.Sliced);
            frame.PixelsPerUnitFactor = Math.Max(1, panel.Canvas?.ScaleFactor ?? 1);
            var glyph = new UiObject("glyph", arrow);
            glyph.Stretch(3.5f);
            CheatIcons.DropDown(glyph, Color.White);
            // Collects the graphics now, so the frame and the glyph have to exist already.
            // HoverTint colours them, hence the button's own tint is off.
            arrow.Add<HoverTint>().Init(arrow.GetAll<Graphic>(), ARROW_REST, ARROW_HOT);
            var button = arrow.Add<Button>();
            button.Tinted = false;
            button.Clicked += () =>
            {
                Span<Vector2> corners = stackalloc Vector2[4];
                arrow.Corners(corners);
                // On the palette's own shade, so that it goes when the palette goes.
                AssemblyMenu.Open(shade, corners[0], cell.Item.Steps, cell.Item.Preview,
                    picks => Take(cell, cell.Item.Built == null ? cell.Item.Click : () => cell.Item.Built(picks)));
            };
        }

        /// <summary>
        /// An unpinned palette closes before the action runs. The rebuild is left out if the
        /// palette stays open by design, or if the shade is gone, be it through Close or through
        /// the action itself.
        /// </summary>
        void Take(Cell cell, Action act)
        {
            if (!Pinned(key)) Close();
            // Read before the reset: a cell at "×3" runs its action three times and is back at 1
            // by then.
            int times = cell.Count;
            cell.SetCount(1);
            for (int i = 0; i < times; i++) act?.Invoke();
            if (look.Stay || !shade.Lives()) return;
            // A pinned palette of choices shows what is chosen and taken now, and stays scrolled to it.
            float at = scroll.Offset;
            Build();
            scroll.Offset = at;
        }

        /// <summary>Lays out the items that pass the filters.</summary>
        void Refresh()
        {
            string wanted = search.Alive()?.Text.Trim() ?? "";
            int shown = 0;
            foreach (var cell in cells)
            {
                cell.Box.Active = Passes(cell.Item, wanted);
                if (!cell.Box.Active) continue;
                // Only shown cells are counted, so hidden ones leave no gaps. With 3 columns, the
                // cell with shown = 4 lands in column 1 of row 1, both counted from 0.
                var corner = new Vector2(shown % columns * CELL_W + 2, -(shown / columns) * CELL_H - 2);
                SettingsMenu.At(cell.Box, TOP_LEFT, TOP_LEFT, corner, new(CELL_W - 4, CELL_H - 4));
                shown++;
            }
            // Rounds the rows up: 7 cells in 3 columns give (7 + 2) / 3 = 3 rows, and no cells
            // give height 0.
            content.Size = content.Size with { Y = (shown + columns - 1) / columns * CELL_H };
            (scroll.Velocity, scroll.Offset) = (0, 0);
            if (look.Biomes) CreaturePicker.PaintChips(chips, biomes);
        }

        /// <summary>
        /// An empty search text is contained in every title, so it rejects nothing. Items without
        /// LivesOn, such as "nobody", pass every biome filter.
        /// </summary>
        bool Passes(Item item, string wanted) =>
            (Has(item.Title, wanted) || Has(item.Sub, wanted)) && (!look.Biomes || item.LivesOn == null || item.LivesOn(biomes));

        static bool Has(string text, string wanted) => (text ?? "").Contains(wanted, StringComparison.OrdinalIgnoreCase);
    }
}
