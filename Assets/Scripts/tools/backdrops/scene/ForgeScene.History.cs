namespace Tarnwel;

// Undo and redo put back whole scenes.
public sealed partial class ForgeScene
{
    const int UNDO_MAX = 80;

    /// <summary>Scenes as texts; the last one is the next to be put back.</summary>
    readonly List<string> undo = [], redo = [];

    public bool CanUndo => undo.Count > 0;

    /// <summary>Called before a change, so that it can be undone.</summary>
    public void Remember()
    {
        HideAll = false;
        // A run of arrow steps ends here, or the next one would join it.
        nudgeOpen = false;
        undo.Add(Json.Write(scene));
        if (undo.Count > UNDO_MAX) undo.RemoveAt(0);
        redo.Clear();
    }

    public void ForgetHistory()
    {
        undo.Clear();
        redo.Clear();
    }

    public void Undo() => Step(undo, redo);
    public void Redo() => Step(redo, undo);

    void Step(List<string> from, List<string> to)
    {
        if (from.Count == 0) return;
        HideAll = false;
        nudgeOpen = false;
        to.Add(Json.Write(scene));
        string wanted = from[^1];
        from.RemoveAt(from.Count - 1);
        Restore(wanted);
    }

    void Restore(string json)
    {
        var items = Json.Read<ForgeData.Scene>(json).items;
        // Hiding is no step of the history: a piece stays as it is, and one that comes back is seen. So is one that leaves its
        // group by this, as only a group can be shown again.
        var hidden = scene.items.Where(static it => it.hidden).Select(static it => it.id).ToHashSet();
        foreach (var it in items)
        {
            LeaveLostGroup(it);
            it.hidden = hidden.Contains(it.id) && it.group != "";
        }
        scene.items = items;
        Rebuild();
        Save();
    }

    public void Save()
    {
        SyncGroups();
        data.Save();
        forge.GroupsChanged();
    }
}
