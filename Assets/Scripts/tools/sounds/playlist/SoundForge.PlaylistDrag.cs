namespace Tarnwel;

// Sounds and categories are put in order by dragging. Where a drop would land follows from plSlots and plZones: the places of all
// blocks and cards, which were noted when the page was built.
public sealed partial class SoundForge
{
    /// <summary>Thickness of the marker.</summary>
    const float DROP_W = 3;

    /// <summary>The sound and the category that are being dragged; −1 for none.</summary>
    int plDragId = -1, plCatDragId = -1;

    /// <summary>The ghost follows the pointer; the marker shows where the dragged thing would land.</summary>
    UiObject plGhost, plMarker;

    /// <summary>A place where a sound can be dropped, and the marker's rectangle there. For a category only the latter counts.</summary>
    /// <param name="Category">The category; 0 for the card of sounds that have none.</param>
    /// <param name="Before">The sound in front of which it goes; −1 for the end of the category.</param>
    readonly record struct PlDrop(int Category, int Before, float X, float Depth, float W, float H);

    void BeginPlaylistDrag(SoundPlaylist.Item it, PointerEvent e)
    {
        StartDrag(plBlockW - PL_GAP, it.name, size: 12, SettingsMenu.TEXT, bold: false);
        plDragId = it.id;
        MovePlaylistDrag(e);
    }

    void BeginCategoryDrag(SoundPlaylist.Category cat, PointerEvent e)
    {
        StartDrag(width: 260, cat.name, size: 13, SettingsMenu.ACCENT, bold: true);
        plCatDragId = cat.id;
        PlaylistHover(on: false);
        MoveCategoryDrag(e);
    }

    void StartDrag(float width, string name, int size, Color ink, bool bold)
    {
        EndPlaylistDrag();
        plGhost = Panel(menu.Overlay, "plGhost", new(0.1f, 0.18f, 0.22f, 0.94f), stops: false);
        Put(plGhost, MIDDLE, x: 0, y: 0, width, h: 26);
        var caption = Text(plGhost, name, size, ink, TextAlign.Left, bold);
        SettingsMenu.Fill(caption, Vector2.Zero, Vector2.One, new(8, 0), new(-6, 0));
        Shorten(caption, width - 14);
        plMarker = Panel(plContent, "plDrop", SettingsMenu.ACCENT, stops: false);
    }

    void MovePlaylistDrag(PointerEvent e)
    {
        if (plDragId < 0 || !FollowPointer(e)) return;
        var drop = PlaylistDropAt(e.Position);
        MarkDrop(drop != null, drop.GetValueOrDefault());
    }

    void MoveCategoryDrag(PointerEvent e)
    {
        if (plCatDragId < 0 || !FollowPointer(e)) return;
        var drop = CategoryDropAt(e.Position);
        MarkDrop(drop != null, drop.GetValueOrDefault().at);
    }

    /// <summary>Moves the ghost to the pointer; returns false if there is no ghost.</summary>
    bool FollowPointer(PointerEvent e)
    {
        if (!plGhost.Lives() || !menu.Overlay.TryLocal(e.Position, out var at)) return false;
        plGhost.Place = at - menu.Overlay.Rect.Center - new Vector2(0, 4);
        return true;
    }

    void MarkDrop(bool shown, PlDrop at)
    {
        Show(plMarker, shown);
        if (!shown) return;
        Put(plMarker, at.X, -at.Depth, at.W, at.H);
        ToFront(plMarker);
    }

    /// <summary>Drops the dragged sound where the pointer is.</summary>
    void EndPlaylistDragAt(PointerEvent e)
    {
        int id = plDragId;
        if (id < 0) return;
        var drop = PlaylistDropAt(e.Position);
        EndPlaylistDrag();
        if (drop is not { } to) return;
        SoundPlaylist.Move(id, to.Category, to.Before);
        plRebuild = true;
    }

    void EndCategoryDragAt(PointerEvent e)
    {
        int id = plCatDragId;
        if (id < 0) return;
        var drop = CategoryDropAt(e.Position);
        EndPlaylistDrag();
        if (drop is not { } to) return;
        SoundPlaylist.MoveCategory(id, to.col, to.before);
        plRebuild = true;
    }

    /// <summary>Ends the dragging of a sound or of a category without a drop.</summary>
    void EndPlaylistDrag()
    {
        PlaylistHover(on: true);
        (plDragId, plCatDragId) = (-1, -1);
        plGhost.DiscardNow();
        plMarker.DiscardNow();
        (plGhost, plMarker) = (null, null);
    }

    /// <summary>Switches the cards' reaction to the pointer, which is off while a category is dragged over them.</summary>
    void PlaylistHover(bool on)
    {
        if (plContent.Lives()) plContent.GetOrAdd<UiGroup>().CatchesPointer = on;
    }

    /// <summary>
    /// Tells where the pointer is in the list: x from its left edge, depth downwards from its top. False if it is elsewhere.
    /// </summary>
    bool InList(Vector2 screen, out float x, out float depth)
    {
        x = depth = 0;
        if (!plContent.Lives() || plZones.Count == 0 || !((UiObject)plContent.Parent).Contains(screen)) return false;
        if (!plContent.TryLocal(screen, out var at)) return false;
        (x, depth) = (at.X - plContent.Rect.X, plContent.Rect.Top - at.Y);
        return true;
    }

    PlDrop? PlaylistDropAt(Vector2 screen)
    {
        // Pixels beside a card, and above and below it, that still count as the card.
        const float ASIDE = PL_SPACE / 2, OVER = PL_SPACE;
        if (!InList(screen, out float x, out float depth)) return null;
        int at = plZones.FindIndex(z =>
            x >= z.X - ASIDE && x <= z.X + z.W + ASIDE && depth >= z.Top - OVER && depth <= z.Bottom + OVER);
        if (at < 0) return null;
        var zone = plZones[at];
        var drop = depth < zone.HeadBottom ? First(zone) : Beside(zone, x, depth);
        return drop.Before == plDragId ? null : drop;
    }

    /// <summary>Returns the place in front of all sounds of a card, for a drop on the card's heading.</summary>
    static PlDrop First(PlZone zone)
    {
        bool Holds(SoundPlaylist.Item item) =>
            zone.Category == 0 ? SoundPlaylist.FindCategory(item.cat) == null : item.cat == zone.Category;

        var first = SoundPlaylist.Items.Find(item => !item.temp && Holds(item));
        float x = zone.X + PL_CARD_PAD, width = zone.W - 2 * PL_CARD_PAD;
        return new(zone.Category, Before: first?.id ?? -1, x, Depth: zone.HeadBottom, width, H: DROP_W);
    }

    /// <summary>
    /// Returns the place beside the nearest block, on the side where the pointer is. Blocks in the pointer's row are preferred.
    /// </summary>
    PlDrop Beside(PlZone zone, float x, float depth)
    {
        var slots = plSlots.FindAll(s => s.Category == zone.Category);
        if (slots.Count == 0)
        {
            float firstX = zone.X + PL_CARD_PAD, firstDepth = zone.HeadBottom + PL_GAP;
            return new(zone.Category, Before: -1, firstX, firstDepth, W: DROP_W, H: PL_BLOCK_H);
        }
        float half = (plBlockW - PL_GAP) / 2;

        // The squared distance to a block's middle, in which pixels up or down count double.
        float Far(PlSlot s)
        {
            float dy = depth - (s.Depth + PL_BLOCK_H / 2), dx = x - (s.X + half);
            return 4 * dy * dy + dx * dx;
        }
        var near = slots.MinBy(Far);
        bool left = x < near.X + half;
        int next = slots.IndexOf(near) + 1, before = left ? near.Id : next < slots.Count ? slots[next].Id : -1;
        float markerX = left ? near.X - DROP_W : near.X + plBlockW - DROP_W;
        return new(zone.Category, before, markerX, near.Depth, W: DROP_W, H: PL_BLOCK_H);
    }

    /// <summary>Returns where a dragged category would go; null if it is there already.</summary>
    (int col, int before, PlDrop at)? CategoryDropAt(Vector2 screen)
    {
        if (!InList(screen, out float x, out float depth)) return null;
        int col = x < plColX[1] - PL_SPACE / 2 ? 0 : 1;
        var column = plZones.FindAll(z => z.Col == col);
        var cats = column.FindAll(z => z.Category != 0);
        int place = cats.TakeWhile(z => (z.Top + z.Bottom) / 2 < depth).Count(), own = cats.FindIndex(z => z.Category == plCatDragId);
        if (own >= 0 && (place == own || place == own + 1)) return null;
        bool last = place == cats.Count;
        // Depth of the marker's middle: between two cards, or at the top of an empty column.
        float gap = !last ? cats[place].Top - PL_SPACE / 2 : column.Count > 0 ? column.Max(z => z.Bottom) + PL_SPACE / 2 : 2;
        var marker = new PlDrop(Category: 0, Before: 0, plColX[col], Depth: gap - DROP_W / 2, plZones[0].W, H: DROP_W);
        return (col, last ? -1 : cats[place].Category, marker);
    }
}
