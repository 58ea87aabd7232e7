using System.Reflection;

namespace Tarnwel;

// The small marks that hang at a row's left edge, one below the other: a heart for a favourite, a skull for a value that should
// leave the window, a dot for a new one.
public sealed partial class SettingsMenu
{
    /// <summary>Width and height of a mark, not only of a favourite's heart.</summary>
    const float FAV_SIZE = 11;

    /// <summary>x and y of the first mark, from the row's upper left corner, and the distance down to the next.</summary>
    const float FAV_X = -4, FIRST_MARK = -15.5f, MARK_STEP = 14;

    /// <summary>Name of the object that shows a new value's dot.</summary>
    const string NEW_DOT = "new";

    /// <summary>Gives a row that was just built its marks, and the menu in which they are set.</summary>
    public void FavRow(UiObject row, FieldInfo f)
    {
        // A page that only borrows a row has a heart of its own on it. A skull is the same on all pages.
        string heartKey = FavRowKey(f), skullKey = FavKey(f);
        var heart = FavHeart.Make(row, on: true, TOP_LEFT, new(FAV_X, FIRST_MARK), FAV_SIZE);
        var skull = MenuIcon(row, SkullSprite, SKULL_INK, TOP_LEFT, Vector2.Zero, FAV_SIZE);
        NewRow(row, f);
        Show();
        row.Get<Image>().CatchesPointer = true;
        row.Add<ContextClick>().act = screen => FavMenu(row, f, heartKey, skullKey, screen, Show);

        void Show()
        {
            heart.Enabled = Favs.Contains(heartKey);
            skull.Enabled = Skulls.Contains(skullKey);
            float y = FIRST_MARK;
            foreach (var mark in (ReadOnlySpan<Image>)[heart, skull, row.Find(NEW_DOT)?.Get<Image>()])
            {
                if (!mark.Lives() || !mark.Enabled) continue;
                mark.Box.Place = new(FAV_X, y);
                y -= MARK_STEP;
            }
        }
    }

    static Image MenuIcon(UiObject parent, Sprite sprite, Color color, Vector2 anchor, Vector2 pos, float size)
    {
        var icon = new UiObject("icon", parent).Add<Image>();
        (icon.Sprite, icon.Color, icon.KeepAspect, icon.CatchesPointer) = (sprite, color, true, false);
        At(icon, anchor, MIDDLE, pos, new(size, size));
        return icon;
    }

    /// <summary>Adds the dot to a row that has a new value.</summary>
    void NewRow(UiObject row, FieldInfo f) => NewSpot(row, new(FAV_X, FIRST_MARK), RowFields(f));

    /// <summary>The values that a row edits: one, or both ends of a range.</summary>
    static FieldInfo[] RowFields(FieldInfo f) => RangePair.ToOf(f) is { } to ? [f, to] : [f];

    /// <summary>
    /// Marks new values as seen when the pointer reaches their dot. The dot is made at the given position; without a position it
    /// is the dot that the spot already has. If there is no dot, the pointer has to reach the spot.
    /// </summary>
    public void NewSpot(UiObject spot, Vector2? pos, params FieldInfo[] shows)
    {
        if (!shows.Any(IsNew)) return;
        var made = pos is { } at ? NewDot(spot, at) : null;
        var watched = made ?? spot.Find(NEW_DOT)?.Get<Image>();
        if (watched != null) watched.CatchesPointer = true;
        (watched?.Object ?? spot).Add<NewSeen>().Init(made, () =>
        {
            if (MarkSeen(shows)) SeenChanged();
        });
    }

    /// <summary>Makes a row's values new again, or seen.</summary>
    /// <param name="changed">Called only when they are new again: places the new dot among the row's marks.</param>
    void MarkUnread(UiObject row, FieldInfo f, bool unread, Action changed)
    {
        var dot = row.Find(NEW_DOT);
        if (!unread)
        {
            MarkSeen(RowFields(f));
            if (dot != null) dot.GetOrAdd<NewFade>();
            SeenChanged();
            return;
        }
        foreach (var field in RowFields(f)) Seen.Remove(FavKey(field));
        SaveSeen();
        RefreshSectionMarks();
        if (dot != null)
        {
            // The old dot is there until the frame ends. Under another name, it isn't taken for the new one.
            dot.Name = "gone";
            dot.Discard();
        }
        NewRow(row, f);
        changed();
    }
}
