namespace Tarnwel;

/// <summary>The tools' palette: a panel of things to choose from.</summary>
public static partial class Picker
{
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = Vector2.One, LEFT = new(0, 0.5f);

    /// <summary>Numbers of the biomes by which palettes with Look.Biomes are filtered, until the program ends; empty for all.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<int> biomes = [];

    /// <summary>
    /// Opens a palette by the clicked thing, or where the palette was last dragged. Destroying the returned shade closes it
    /// without Look.Closed.
    /// </summary>
    public static UiObject Open(UiObject overlay, UiObject under, Func<List<Item>> items, Look look) =>
        new Palette(overlay, under, items, look).Open();

    /// <summary>An open palette. The panel is built again when its order or its columns change.</summary>
    sealed partial class Palette(UiObject host, UiObject under, Func<List<Item>> items, Look look)
    {
        /// <summary>Size of an item's cell, and height of the head above the cells.</summary>
        const float CELL_W = 150, CELL_H = 36, HEAD_H = 42;

        /// <summary>Greatest height of the panel, the margin in it, and the width that the scrollbar takes.</summary>
        const float H_MAX = 420, PAD = 8, BAR_ROOM = 12;

        /// <summary>Room above and below the panel together, and the panel's height without its cells.</summary>
        const float HOST_MARGIN = 40, FRAME_H = HEAD_H + PAD;

        /// <summary>Margin at the left and right of the cells.</summary>
        const float SIDE = 6;

        static readonly Color PLATE = new(0.1f, 0.12f, 0.15f, 0.99f);

        readonly string key = $"{look.Kind}/{host.Name}/{under.Name}";
        UiObject shade, panel;
        int columns;

        /// <summary>The left corners of the clicked thing, within the host. The thing itself may go while the palette is open.</summary>
        Vector2 low, high;

        /// <summary>Units to the right of the head's buttons: the margin, and the scrollbar if there is one.</summary>
        float right;

        public UiObject Open()
        {
            shade = SettingsMenu.Panel(host, "pickerShade", SettingsMenu.CLEAR);
            shade.Stretch();
            shade.Get<Image>().CatchesPointer = !look.Stay;
            if (!look.Stay) shade.Add<ShadeClose>().Init(Close, passThrough: true);
            Span<Vector2> corners = stackalloc Vector2[4];
            under.Corners(corners);
            (low, high) = (host.ToLocal(corners[0]), host.ToLocal(corners[1]));
            Build();
            return shade;
        }

        void Close()
        {
            shade.Discard();
            look.Closed?.Invoke();
        }

        void Build()
        {
            // A palette that stays open keeps its place: its usual one may have been taken by another since.
            Vector2? place = look.Stay && panel.Lives() ? panel.Place : null;
            panel.Discard();
            cells.Clear();
            var offered = items();
            columns = look.Tools ? ToolCols : Math.Max(1, look.Cols);
            float room = Math.Clamp(host.Rect.H - HOST_MARGIN, FRAME_H, H_MAX);
            float need = (offered.Count + columns - 1) / columns * CELL_H + FRAME_H;
            float barRoom = need > room ? BAR_ROOM : 0;
            right = barRoom + PAD;
            var size = new Vector2(columns * CELL_W + 2 * SIDE + barRoom, Math.Min(need, room));

            panel = SettingsMenu.Panel(shade, "picker", PLATE);
            panel.Add<Outline>().Color = SettingsMenu.LINE;
            panel.Add<EatClicks>();
            panel.Add<AssemblyMenu.RightPress>().Init(_ => Close());
            SettingsMenu.At(panel, host.Pivot, TOP_LEFT, Within(host, place ?? Corner(size), size), size);
            var grip = SettingsMenu.Panel(panel, "grip", SettingsMenu.CLEAR);
            grip.Stretch();
            grip.Get<Image>().CatchesPointer = true;
            grip.Add<Grip>().Init(panel, host, key);

            AddTools();
            AddList(barRoom);
            AddFilters();
            foreach (var item in offered) AddCell(item);
            Refresh();
        }

        /// <summary>Returns the place of the panel's upper left corner, relative to the host's pivot.</summary>
        Vector2 Corner(Vector2 size)
        {
            if (TryPlace(key, host, out Vector2 kept)) return kept;
            float top = !float.IsNaN(look.Top) ? host.Rect.Top - look.Top : look.Cover ? high.Y : low.Y - 2;

            // Above the clicked thing if there is no room below it.
            if (!look.Cover && top - size.Y < host.Rect.Y) top = high.Y + 2 + size.Y;
            return Beside(Within(host, new(low.X, top), size), size);
        }

        /// <summary>Moves the upper left corner of the panel to a side of an open palette that it would cover, if there is room.</summary>
        Vector2 Beside(Vector2 corner, Vector2 size)
        {
            const float GAP = 4;
            foreach (var other in host.Children.Where(part => part != shade && part.Lives() && part.Name == shade.Name))
            {
                if (other.Find("picker") is not UiObject open) continue;
                bool apart = corner.X >= open.Place.X + open.Size.X || open.Place.X >= corner.X + size.X ||
                    corner.Y <= open.Place.Y - open.Size.Y || open.Place.Y <= corner.Y - size.Y;
                if (apart) continue;
                float right = open.Place.X + open.Size.X + GAP, left = open.Place.X - GAP - size.X;
                if (right + size.X <= host.Rect.Right) corner.X = right;
                else if (left >= host.Rect.X) corner.X = left;
            }
            return corner;
        }

        void AddList(float barRoom)
        {
            var view = SettingsMenu.Panel(panel, "view", SettingsMenu.CLEAR);
            SettingsMenu.Fill(view, Vector2.Zero, Vector2.One, new(SIDE, PAD), new(-SIDE - barRoom, -HEAD_H));
            view.Get<Image>().CatchesPointer = true;
            view.Add<ClipMask>();
            content = SettingsMenu.Column(view, "content", top: 0, pad: 0);
            scroll = panel.Add<ScrollView>();
            (scroll.Viewport, scroll.Content, scroll.WheelStep) = (view, content, 30);
            const float BAR_WIDTH = 8;
            scroll.Bar = SettingsMenu.ScrollRail(panel, new(-SIDE - BAR_WIDTH, PAD), new(-SIDE, -HEAD_H));
            scroll.Bar.HidesWhenAllFits = true;
        }
    }

    /// <summary>Keeps a panel within its host; one that is too large keeps its upper left corner there.</summary>
    static Vector2 Within(UiObject host, Vector2 corner, Vector2 size)
    {
        Rect room = host.Rect;
        float left = Math.Max(room.X, Math.Min(corner.X, room.Right - size.X));
        return new(left, Math.Min(room.Top, Math.Max(corner.Y, room.Y + size.Y)));
    }
}
