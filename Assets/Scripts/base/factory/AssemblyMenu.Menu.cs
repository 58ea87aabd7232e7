namespace Tarnwel;

public static partial class AssemblyMenu
{
    /// <summary>An open menu. Its panel is built again after each choice.</summary>
    sealed class Menu(UiObject host, List<Step> steps, Preview preview, Action<int[]> done)
    {
        /// <summary>Side of a tile, and the gap between two, in units of the interface as all sizes here.</summary>
        const float TILE = 92, GAP = 4;

        /// <summary>Margin of the panel.</summary>
        const float PAD = 10;

        /// <summary>Heights of a step's title, and of the preview: the tallest robot fits into it at the game's size.</summary>
        const float HEAD = 20, VIEW = 140;

        /// <summary>Maximum number of tiles side by side.</summary>
        const int COLS_MAX = 4;
        const int FONT = 16;

        /// <summary>Maximum seconds between the two clicks of a double click.</summary>
        const float DOUBLE = 0.35f;

        static readonly Vector2 TOP_LEFT = new(0, 1), TOP = new(0.5f, 1), ICON = new(TILE, 64);

        /// <summary>Units of the interface for one pixel of a picture, so that it is as large as in the game.</summary>
        const int GAME_SIZE = 2;

        /// <summary>SHADE isn't wholly clear, or its panel would let clicks through.</summary>
        static readonly Color SHADE = new(0, 0, 0, 0.001f), PLATE = new(0.1f, 0.12f, 0.15f, 0.99f);

        /// <summary>Chosen option of each step: 0 until one is chosen, ANY if a double click has skipped the step.</summary>
        readonly int[] picks = new int[steps.Count];

        /// <summary>Numbers of the steps that leave a choice; each has a row.</summary>
        readonly int[] shown = [.. Enumerable.Range(0, steps.Count).Where(s => Chooses(steps[s]))];

        /// <summary>Index of the lowest row in the panel. The next row appears when something is chosen in this one.</summary>
        int upTo;

        /// <summary>The all but invisible area behind the menu, which closes it when clicked, and the menu's panel.</summary>
        UiObject shade, panel;

        /// <summary>Upper left corner of the panel.</summary>
        Vector2 corner;

        /// <summary>The last click on a tile.</summary>
        (int Row, int Pick, double Time) last = (-1, -1, -1);

        public void Open(Vector2 screen)
        {
            shade = SettingsMenu.Panel(host, "assemblyShade", SHADE);
            shade.Stretch();
            shade.Add<ShadeClose>().Init(shade.Discard);
            host.TryLocal(screen, out var at);
            corner = CornerNear(at);
            Show(0);
        }

        /// <summary>
        /// Returns the place nearest to a point where the panel's upper left corner leaves room for all rows. So no tile moves
        /// away from under a double click when the next row appears.
        /// </summary>
        Vector2 CornerNear(Vector2 at)
        {
            float wide = 2 * PAD + WidthOf(ColumnsOf(shown));
            float high = 2 * PAD - GAP + (preview != null ? VIEW + GAP : 0) + shown.Sum(s => HeightOf(steps[s].Options.Count));
            var room = host.Rect;
            return new(Math.Max(room.X, Math.Min(at.X, room.Right - wide)), Math.Min(room.Top, Math.Max(at.Y, room.Y + high)));
        }

        /// <summary>Returns the number of tiles in the longest line of these steps.</summary>
        int ColumnsOf(int[] rows) => Math.Min(COLS_MAX, rows.Max(s => steps[s].Options.Count));

        static float WidthOf(int columns) => columns * (TILE + GAP) - GAP;

        /// <summary>Returns the height of a step with this number of options, with the gap below it.</summary>
        static float HeightOf(int options) => HEAD + (options + COLS_MAX - 1) / COLS_MAX * (TILE + GAP);

        /// <summary>Takes a choice and shows the next row. The last choice and a double click finish.</summary>
        void Click(int row, int pick)
        {
            picks[shown[row]] = pick;
            bool twice = (row, pick) == (last.Row, last.Pick) && Time.RealNow - last.Time < DOUBLE;
            last = (row, pick, Time.RealNow);
            if (!twice && row + 1 < shown.Length)
            {
                Show(Math.Max(upTo, row + 1));
                return;
            }
            foreach (int later in shown[(row + 1)..]) picks[later] = ANY;
            shade.Discard();
            done?.Invoke(picks);
        }

        /// <summary>Builds the panel with the preview and the rows up to this one.</summary>
        void Show(int lastRow)
        {
            upTo = lastRow;
            panel?.Discard();
            panel = SettingsMenu.Panel(shade, "assembly", PLATE);
            FramedPlate.Dress(panel);
            panel.Add<PressBlocker>();
            float inner = WidthOf(ColumnsOf(shown[..(upTo + 1)])), down = PAD;
            if (preview != null)
            {
                Window(panel, "preview", PAD, new(inner, VIEW), preview(picks));
                down += VIEW + GAP;
            }
            for (int row = 0; row <= upTo; row++) down += AddStep(row, down, inner);
            SettingsMenu.At(panel, host.Pivot, TOP_LEFT, corner, new(inner + 2 * PAD, down - GAP + PAD));
        }

        /// <summary>Adds a step to the panel; returns its height with the gap below it.</summary>
        float AddStep(int row, float down, float inner)
        {
            var (title, options) = steps[shown[row]];
            var head = SettingsMenu.Pixel(panel, title, FONT, SettingsMenu.ACCENT, TextAlign.Left);
            SettingsMenu.At(head, TOP_LEFT, TOP_LEFT, new(PAD, -down), new(inner, HEAD));
            for (int i = 0; i < options.Count; i++)
            {
                var place = new Vector2(PAD, -down - HEAD) + new Vector2(i % COLS_MAX, -(i / COLS_MAX)) * (TILE + GAP);
                SettingsMenu.At(Tile(row, i, options[i]), TOP_LEFT, TOP_LEFT, place, new(TILE));
            }
            return HeightOf(options.Count);
        }

        UiObject Tile(int row, int pick, Option option)
        {
            var tile = SettingsMenu.PlainButton(panel, option.Title, () => Click(row, pick));
            var text = tile.Find("label").Get<Label>();
            Fonts.Dress(text, FONT);
            text.Align = TextAlign.BottomCenter;
            SettingsMenu.Fill(text, Vector2.Zero, Vector2.One, new(2, 4), new(-2, 0));
            if (row < upTo && picks[shown[row]] == pick) text.Color = tile.Get<Outline>().Color = SettingsMenu.ACCENT;
            Window(tile, "icon", 2, ICON, [(option.Icon, default)]);
            return tile;
        }

        /// <summary>
        /// Adds a picture in a box that cuts it off, "down" units below its parent's top. The picture is as large as in the game
        /// if it fits.
        /// </summary>
        static void Window(UiObject parent, string name, float down, Vector2 size, List<(Sprite, Vector2)> parts)
        {
            var box = new UiObject(name, parent);
            box.Add<ClipMask>();
            SettingsMenu.At(box, TOP, TOP, new(0, -down), size);
            var picture = Picture(box, parts);
            Fit(picture, size.Y);
            if (Inked(parts) is not { W: > 0, H: > 0 } ink) return;
            float room = Math.Min(size.X / ink.W, size.Y / ink.H);
            picture.Scale = new(room >= 1 ? Math.Min(MathF.Floor(room), GAME_SIZE) : room);
            picture.Place = -picture.Scale * ink.Center;
        }

        /// <summary>
        /// Returns the area that the parts cover without the empty margins of their sheets, relative to the middle of their
        /// picture.
        /// </summary>
        static Rect Inked(List<(Sprite, Vector2)> parts)
        {
            // low, high: corners of the box around the whole pictures. min, max: around their opaque pixels only.
            Vector2 low = new(float.PositiveInfinity), high = -low, min = low, max = high;
            foreach (var (sprite, offset) in parts ?? [])
            {
                if (!sprite.Lives()) continue;
                Vector2 corner = offset - new Vector2(sprite.Rect.W / 2, 0);
                var ink = Tex.InkOf(sprite);
                (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner + sprite.Rect.Size));
                if (ink.W <= 0) continue;
                min = Vector2.Min(min, corner + new Vector2(ink.X, ink.Y));
                max = Vector2.Max(max, corner + new Vector2(ink.Right, ink.Top));
            }
            if (min.X >= max.X) return default;
            var middle = (low + high) / 2;
            return new(min.X - middle.X, min.Y - middle.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    /// <summary>Keeps a press on the panel from reaching the shade below it.</summary>
    sealed class PressBlocker : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) { }
    }
}
