namespace Tarnwel;

// What the buttons of a row do to the whole sound.
public sealed partial class SoundForge
{
    /// <summary>
    /// The marks that a row tool replaced: for each row (id) and each tool (the mark that it sets, state), the former mark of each
    /// variant by its key.
    /// </summary>
    readonly Dictionary<(string id, string state), Dictionary<string, string>> rowUndo = [];

    void ToggleLike(Entry sound)
    {
        Switch(likes, sound.id);
        PaintLike(sound);
        headsDirty = true;
        Save();
    }

    static void Switch(HashSet<string> set, string id)
    {
        if (!set.Remove(id)) set.Add(id);
    }

    void ToggleFlag(Entry sound, string color)
    {
        if (flags.GetValueOrDefault(sound.id) == color) flags.Remove(sound.id);
        else flags[sound.id] = color;
        PaintFlag(sound);
        Save();
    }

    void ToggleFocus(Entry sound)
    {
        if (focus != null && rows.GetValueOrDefault(focus) is { } old) Show(old.Focus, shown: false);
        focus = focus == sound.id ? null : sound.id;
        if (focus != null && RowOf(sound) is { } row) Show(row.Focus, shown: true);
        Save();
    }

    /// <summary>Crosses a sound out, or takes that back. Headings don't wait for a decision about a crossed-out one.</summary>
    void ToggleRowCut(Entry sound)
    {
        Switch(rowCuts, sound.id);
        PaintRowCut(sound);
        headsDirty = true;
        Save();
    }

    /// <summary>
    /// Sets the mark "state" on all variants that are still open; a second press brings their former marks back. If all have the
    /// mark already, but not by an earlier press in this run, it is taken off them.
    /// </summary>
    void RowTool(Entry sound, string state)
    {
        var living = LivingKeys(sound);
        if (rowUndo.Remove((sound.id, state), out var undo) && undo.All(u => marks[u.Key] == state))
            foreach (var (key, before) in undo) marks[key] = before;
        else if (RowLit(sound, state))
            foreach (string key in living.Where(k => marks[k] == state)) marks.Remove(key);
        else
        {
            undo = living.Where(k => Open(k, state)).ToDictionary(k => k, k => marks[k]);
            if (undo.Count == 0) return;
            foreach (var (key, _) in undo) marks[key] = state;
            rowUndo[(sound.id, state)] = undo;
        }
        PaintMarks(sound);
        Save();
    }

    /// <summary>Whether a row tool may change this variant's mark.</summary>
    bool Open(string key, string state) =>
        marks[key] != OK && marks[key] != state && !favs.Contains(key) && (state == DROP || marks[key] != DROP);

    /// <summary>
    /// Whether all variants have this mark. Accepted ones don't count, and dropped ones don't count for the other marks.
    /// </summary>
    bool RowLit(Entry sound, string state)
    {
        bool any = false;
        for (int variant = 1; variant <= Count(sound); variant++)
        {
            string now = marks[Key(sound, variant)];
            if (!Alive(sound, variant) || now == OK || now == DROP && state != DROP) continue;
            if (now != state) return false;
            any = true;
        }
        return any;
    }

    /// <summary>The first accepted variant in the order of the page; 0 for none.</summary>
    int MarkedVariant(Entry sound)
    {
        foreach (int variant in Order(sound))
            if (Alive(sound, variant) && marks[Key(sound, variant)] == OK) return variant;
        return 0;
    }

    void MarkRowHeard(Entry sound)
    {
        bool any = false;
        for (int variant = 1; variant <= Count(sound); variant++)
        {
            if (!IsNew(sound, variant)) continue;
            string key = Key(sound, variant);
            heard[key] = Gen(sound, variant);
            fresh.Remove(key);
            Paint(key);
            any = true;
        }
        if (!any) return;
        PaintWarn(sound);
        saveAt = Time.RealNow + HEARD_SAVE;
    }
}
