namespace Tarnwel;

// The long list of sounds. It is laid out from scratch whenever its layout changes; where only looks do, it is recoloured.
// Rows are filled only near what is seen: all of them together would be far too many things.
public sealed partial class SoundForge
{
    /// <summary>Height of a sound's row without and with the waves, and the space at its left.</summary>
    const float ROW_H = 80, ROW_H_WAVES = 110, ROW_INDENT = 20;

    /// <summary>Units beyond the visible part within which rows are filled, and beyond which they are emptied again.</summary>
    const float NEAR = 300, FAR = 900;

    /// <summary>The page's sounds, each with its row's box and the y of its top: 0 at the page's top, negative below.</summary>
    readonly List<(Entry sound, UiObject box, float y)> places = [];

    /// <summary>Fills and empties the rows as the page scrolls.</summary>
    sealed class RowKeeper : Component
    {
        public Action Keep;
        protected override void OnLate() => Keep();
    }

    /// <summary>The rows and the variants that stand on the page, by the sound's id and by the variant's key.</summary>
    readonly Dictionary<string, RowView> rows = [];
    readonly Dictionary<string, VariantView> blocks = [];

    /// <summary>The sound whose knobs were just opened.</summary>
    string revealKnobs;

    /// <summary>
    /// That sound's place on the page: units from the page's top down to its row and to the end of its knobs; null until they are
    /// built.
    /// </summary>
    (float top, float bottom)? revealSpan;

    float RowH => waves ? ROW_H_WAVES : ROW_H;

    /// <summary>The row of an entry; null if it isn't on the page.</summary>
    RowView RowOf(Entry sound) => rows.GetValueOrDefault(sound.id) is { } row && row.Box.Lives() ? row : null;
    VariantView BlockOf(string key) => blocks.GetValueOrDefault(key) is { } block && block.Label.Lives() ? block : null;

    /// <summary>Fills the page; returns its height.</summary>
    public float Build(UiObject content)
    {
        rows.Clear();
        blocks.Clear();
        heads.Clear();
        fresh.Clear();
        places.Clear();
        knobsShown = false;
        float y = 0;
        string group = null, sub = null;
        foreach (var sound in AllSounds)
        {
            if (!Passes(sound)) continue;
            if (sound.group != group)
            {
                y = GroupRow(content, sound.group, y);
                (group, sub) = (sound.group, null);
            }
            if (collapsed.Contains(group)) continue;
            string next = string.IsNullOrEmpty(sound.sub) ? null : sound.sub;
            if (next != sub) y = SubRows(content, group, next, sub, y);
            sub = next;
            if (!Folded(group, sub) && !Folded(group, MidOf(sub))) y = RowWithKnobs(content, sound, y);
        }
        new UiObject("rows", content).Add<RowKeeper>().Keep = () => KeepRows(content);
        return -y;
    }

    void KeepRows(UiObject content)
    {
        // Depths below the page's top between which it is seen. A row at y lies at the depth −y.
        float top = content.Place.Y, bottom = top + ((UiObject)content.Parent).Rect.H;
        foreach (var (sound, box, y) in places)
        {
            float beyond = Math.Max(top - (RowH - y), -y - bottom);
            bool there = rows.ContainsKey(sound.id);
            if (!there && beyond < NEAR) Row(box, sound);
            else if (there && beyond > FAR) DropRow(sound);
        }
    }

    /// <summary>Fills a sound's row without waiting for KeepRows, and returns it; null if it isn't on the page.</summary>
    public UiObject FillNow(string id)
    {
        foreach (var (sound, box, _) in places)
        {
            if (sound.id != id) continue;
            if (!rows.ContainsKey(id)) Row(box, sound);
            return rows[id].Box;
        }
        return null;
    }

    /// <summary>Removes a row. If it is still near the visible part, this frame fills it again.</summary>
    void DropRow(Entry sound)
    {
        if (rows.Remove(sound.id, out var row) && row.Box.Lives()) row.Box.Discard();
    }

    bool Folded(string group, string sub) => sub != null && collapsed.Contains(SubKey(group, sub));

    /// <summary>
    /// Adds the headings between a sound and the one before it, whose sub-group was "last"; returns the y below them.
    /// </summary>
    float SubRows(UiObject content, string group, string sub, string last, float y)
    {
        if (sub == null) return y;
        if (MidOf(sub) is not { } mid) return SubRow(content, group, sub, sub, mid: null, y);
        if (mid != MidOf(last)) y = SubRow(content, group, mid, mid, mid: null, y);
        if (collapsed.Contains(SubKey(group, mid))) return y;
        string title = sub[(mid.Length + SUB_SEP.Length)..];
        return SubRow(content, group, sub, title, mid, y);
    }

    /// <summary>Adds a sound's row, and its knobs if they are open; returns the y below them.</summary>
    float RowWithKnobs(UiObject content, Entry sound, float top)
    {
        var box = new UiObject(sound.id, content);
        SettingsMenu.Fill(box, TOP_LEFT, Vector2.One, new(ROW_INDENT, top - RowH), new(0, top));
        places.Add((sound, box, top));
        float y = top - RowH;
        if (knobsOpen != sound.id) return y;
        y = KnobPanel(content, sound, y);
        if (knobsOpen == null) return y;
        if (revealKnobs == sound.id) revealSpan = (-top, -y);
        Put(Panel(content, "knobBrace", SettingsMenu.ACCENT, stops: false), x: 11, top, w: 4, top - y);
        return y;
    }
}
