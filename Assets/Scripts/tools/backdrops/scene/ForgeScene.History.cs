namespace Tarnwel;

// Undo and redo put back whole scenes, and the groups as they were then.
public sealed partial class ForgeScene
{
    const int UNDO_MAX = 80;

    [Serializable]
    public sealed class Moment
    {
        public ForgeData.Scene scene;
        public List<ForgeData.Group> groups = [];
    }

    /// <summary>Moments as texts; the last one is the next to be put back.</summary>
    readonly List<string> undo = [], redo = [];

    /// <summary>
    /// True from <see cref="Remember"/> until the change is saved. Only then it is known whether anything has changed.
    /// </summary>
    bool changing;

    public bool CanUndo => undo.Count > 0;

    string Now() => Json.Write(new Moment { scene = scene, groups = data.groups });

    /// <summary>Called before a change, so that it can be undone. Shows the pieces again if HideAll has hidden them.</summary>
    public void Remember()
    {
        HideAll = false;
        EndNudges();
        EndChange();
        undo.Add(Now());
        changing = true;
    }

    /// <summary>
    /// Ends what <see cref="Remember"/> has begun. Something that has changed nothing is no step of the history, and what was
    /// undone before it can still be redone.
    /// </summary>
    void EndChange()
    {
        if (!changing) return;
        changing = false;
        if (undo[^1] == Now())
        {
            undo.RemoveAt(undo.Count - 1);
            return;
        }
        if (undo.Count > UNDO_MAX) undo.RemoveAt(0);
        redo.Clear();
    }

    public void ForgetHistory()
    {
        EndNudges();
        changing = false;
        undo.Clear();
        redo.Clear();
    }

    public void Undo() => Step(undo, redo);
    public void Redo() => Step(redo, undo);

    void Step(List<string> from, List<string> to)
    {
        SaveNudges(double.MaxValue);
        // The moments before the last save lack what that has just taken over from another copy of the game.
        if (from.Count == 0 || data.Joined) return;
        HideAll = false;
        to.Add(Now());
        string wanted = from[^1];
        from.RemoveAt(from.Count - 1);
        Restore(wanted);
    }

    void Restore(string json)
    {
        var was = Json.Read<Moment>(json);
        var items = was.scene.items;
        // Undo neither hides nor shows a piece that is there. A piece that comes back is shown, and so is one that loses its
        // group by this: hidden pieces can only be shown again as a group.
        var hidden = scene.items.Where(static it => it.hidden).Select(static it => it.id).ToHashSet();
        foreach (var it in items)
        {
            LeaveLostGroup(it);
            it.hidden = hidden.Contains(it.id) && it.group != "";
        }
        scene.items = items;
        foreach (var group in was.groups)
            if (data.GroupById(group.id) is { } known) (known.items, known.eye) = (group.items, group.eye);
        SyncGroups(write: false);
        Rebuild();
        Save();
    }

    public void Save()
    {
        SyncGroups();
        EndChange();
        data.Save();
        forge.GroupsChanged();
    }
}
