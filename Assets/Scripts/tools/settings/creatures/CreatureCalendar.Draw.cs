namespace Tarnwel;

public static partial class CreatureCalendar
{
    public const float WIDTH = HEAD_W + DAYS * DAY_W;

    /// <summary>Width of the biomes' column, height of the line with the nights' numbers, and width of a night.</summary>
    const float HEAD_W = 74, HEAD_H = 22, DAY_W = 64;

    /// <summary>Side of a creature's tile, the gap to the next, and the margin around all tiles of a night.</summary>
    const float ICON = 26, GAP = 2, ROW_PAD = 4;

    /// <summary>Tiles side by side in a night.</summary>
    const int IN_LINE = 2;

    static readonly Vector2 TOP_LEFT = new(0, 1);

    /// <summary>Returns the heights of the biomes' rows. Each has room for its fullest night.</summary>
    public static List<float> Rows(List<Bestiary.Card> roster) => [.. Biomes.All.Select(biome =>
    {
        var nights = roster.Where(card => card.LivesOn(biome)).GroupBy(Column);
        int most = nights.Select(night => night.Count()).DefaultIfEmpty(1).Max();
        return (most + IN_LINE - 1) / IN_LINE * (ICON + GAP) + 2 * ROW_PAD;
    })];

    public static float Height() => HEAD_H + Rows(Roster()).Sum();

    /// <summary>Draws the calendar into a box of its size. moved: called after a creature was put into another night.</summary>
    public static void Draw(UiObject box, Action moved)
    {
        var roster = Roster();
        var rows = Rows(roster);
        float height = HEAD_H + rows.Sum();
        for (int night = 1; night <= DAYS; night++) AddHead(box, night, height);
        var grid = Put(new("grid", box), HEAD_W, 0, DAYS * DAY_W, height);
        var insert = Put(SettingsMenu.Panel(box, "insert", SettingsMenu.ACCENT), 0, 0, 2, ICON);
        insert.Active = false;
        float y = -HEAD_H;
        for (int i = 0; i < rows.Count; i++)
        {
            var stripe = i % 2 == 0 ? Color.White.WithAlpha(0.03f) : SettingsMenu.CLEAR;
            Put(SettingsMenu.Panel(box, "row", stripe), 0, y, WIDTH, rows[i]);
            var sign = CreaturePicker.Picture(box, "biome");
            sign.Sprite = Tex.One("biome_" + Biomes.All[i].Key);
            Put(sign.Box, ROW_PAD, y - 5, 24, 24);
            AddCreatures(box, grid, insert, roster.Where(card => card.LivesOn(Biomes.All[i])), y, moved);
            y -= rows[i];
        }
    }

    static void AddHead(UiObject box, int night, float height)
    {
        float x = HEAD_W + (night - 1) * DAY_W;
        string text = night < DAYS ? night.ToString() : night + "+";
        var number = SettingsMenu.PlainText(box, text, 11, SettingsMenu.MUTED, TextAlign.Center, bold: true);
        Put(number.Box, x, 0, DAY_W, HEAD_H);
        if (night > 1) Put(SettingsMenu.Panel(box, "sep", Color.White.WithAlpha(0.05f)), x, 0, 1, height);
    }

    static void AddCreatures(
        UiObject box, UiObject grid, UiObject insert, IEnumerable<Bestiary.Card> cards, float y, Action moved)
    {
        // Number of tiles that already stand in each night.
        int[] fill = new int[DAYS + 1];
        foreach (var card in cards)
        {
            int night = Column(card);
            var tile = SettingsMenu.Panel(box, card.Title, Color.White.WithAlpha(0.06f));
            var at = Free(night);
            Put(tile, at.X, at.Y, ICON, ICON);
            fill[night]++;
            CreatureAvatar.Fit(CreaturePicker.Picture(tile, "pic"), card, 22, new(0.5f), Vector2.Zero);
            tile.Add<CalendarDrag>().Init(card, grid, moved, insert, other => Free(other) - new Vector2(GAP, 0));
        }

        // Where the next creature of a night goes.
        Vector2 Free(int night) => new(
            HEAD_W + (night - 1) * DAY_W + ROW_PAD + fill[night] % IN_LINE * (ICON + GAP),
            y - ROW_PAD - fill[night] / IN_LINE * (ICON + GAP));
    }

    /// <summary>Places a part, counted from the box's upper left corner, y upwards.</summary>
    static UiObject Put(UiObject part, float x, float y, float width, float height) =>
        SettingsMenu.Put(part, TOP_LEFT, x, y, width, height);

    /// <summary>Drags a creature sideways into another night.</summary>
    public sealed class CalendarDrag : Component, IBeginDrag, IDrag, IEndDrag
    {
        Bestiary.Card card;
        UiObject grid, insert;
        Action moved;
        Func<int, Vector2> free;

        /// <summary>Places of the tile and of the pointer when the drag began.</summary>
        Vector2 home, grab;

        UiObject Tile => (UiObject)Object;

        /// <param name="grid">The box of all nights.</param>
        /// <param name="moved">Called after the creature was put into another night.</param>
        /// <param name="insert">Shows where the dragged creature would come to lie, while that is another night.</param>
        /// <param name="free">Returns the free place in a night. The first night is 1.</param>
        public void Init(
            Bestiary.Card card, UiObject grid, Action moved, UiObject insert, Func<int, Vector2> free) =>
            (this.card, this.grid, this.moved, this.insert, this.free) = (card, grid, moved, insert, free);

        public void OnBeginDrag(PointerEvent e)
        {
            (home, grab) = (Tile.Place, Tile.Parent.ToLocal(e.PressPosition));
            Tile.Index = int.MaxValue;
        }

        public void OnDrag(PointerEvent e)
        {
            Tile.Place = home with { X = home.X + Tile.Parent.ToLocal(e.Position).X - grab.X };
            int night = NightAt(e);
            insert.Active = night != Column(card);
            if (!insert.Active) return;
            insert.Place = free(night);
            insert.Index = Tile.Index = int.MaxValue;
        }

        public void OnEndDrag(PointerEvent e)
        {
            insert.Active = false;
            if (Move(card, NightAt(e))) moved?.Invoke();
            else Tile.Place = home;
        }

        /// <summary>The night under the pointer, however high it is; beyond the ends the first or the last.</summary>
        int NightAt(PointerEvent e) =>
            Math.Clamp(Maths.FloorInt((grid.ToLocal(e.Position).X - grid.Rect.X) / DAY_W) + 1, 1, DAYS);
    }
}
