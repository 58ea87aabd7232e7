namespace Tarnwel;

// What the buttons of a row do to the whole sound.
public sealed partial class SoundForge
{
    /// <summary>The marks that a row tool took away, by the row and the tool.</summary>
    readonly Dictionary<(string id, string state), Dictionary<string, string>> rowUndo = [];

    void ToggleLike(Entry e)
    {
        Switch(likes, e.id);
        PaintLike(e);
        headsDirty = true;
        Save();
    }

    static void Switch(HashSet<string> set, string id)
    {
        if (!set.Remove(id)) set.Add(id);
    }

    void ToggleFlag(Entry e, string color)
    {
        if (flags.GetValueOrDefault(e.id) == color) flags.Remove(e.id);
        else flags[e.id] = color;
        PaintFlag(e);
        Save();
    }

    void ToggleFocus(Entry e)
    {
        if (focus != null && rows.GetValueOrDefault(focus) is { } old) Show(old.Focus, shown: false);
        focus = focus == e.id ? null : e.id;
        if (focus != null && RowOf(e) is { } row) Show(row.Focus, shown: true);
        Save();
    }

    void ToggleRowCut(Entry e)
    {
        Switch(rowCuts, e.id);
        PaintRowCut(e);
        headsDirty = true;
        Save();
    }

    /// <summary>Marks all variants that are still open; a second press takes that back.</summary>
    void RowTool(Entry e, string state)
    {
        var living = Enumerable.Range(1, Count(e)).Where(v => Alive(e, v)).Select(v => Key(e, v)).ToList();
        if (rowUndo.Remove((e.id, state), out var undo) && undo.All(u => marks[u.Key] == state))
            foreach (var (key, before) in undo) marks[key] = before;
        else if (RowLit(e, state))
            foreach (string key in living.Where(k => marks[k] == state)) marks.Remove(key);
        else
        {
            undo = living.Where(k => Open(k, state)).ToDictionary(k => k, k => marks[k]);
            if (undo.Count == 0) return;
            foreach (var (key, _) in undo) marks[key] = state;
            rowUndo[(e.id, state)] = undo;
        }
        PaintMarks(e);
        Save();
    }

    /// <summary>Whether a row tool may change this variant's mark.</summary>
    bool Open(string key, string state) =>
        marks[key] is var now && now != OK && now != state && !favs.Contains(key) && (state == DROP || now != DROP);

    /// <summary>Whether all variants that the tool could mark have its mark already.</summary>
    bool RowLit(Entry e, string state)
    {
        bool any = false;
        for (int v = 1; v <= Count(e); v++)
        {
            string now = marks[Key(e, v)];
            if (!Alive(e, v) || now == OK || now == DROP && state != DROP) continue;
            if (now != state) return false;
            any = true;
        }
        return any;
    }

    /// <summary>The first accepted variant in the order of the page; 0 for none.</summary>
    int MarkedVariant(Entry e)
    {
        foreach (int v in Order(e))
            if (Alive(e, v) && marks[Key(e, v)] == OK) return v;
        return 0;
    }

    void MarkRowHeard(Entry e)
    {
        bool any = false;
        for (int v = 1; v <= Count(e); v++)
        {
            if (!IsNew(e, v)) continue;
            string key = Key(e, v);
            heard[key] = Gen(e, v);
            fresh.Remove(key);
            Paint(key);
            any = true;
        }
        if (!any) return;
        PaintWarn(e);
        saveAt = Time.RealNow + HEARD_SAVE;
    }
}
