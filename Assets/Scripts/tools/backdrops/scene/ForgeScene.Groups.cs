namespace Tarnwel;

// A group is kept as a pattern that can be placed again and again. It follows the copy that stands last in the
// scene's list. The pieces of one copy have the same gi.
public sealed partial class ForgeScene
{
    /// <summary>By gi: each copy as it was when the biome was opened or its pieces were last saved.</summary>
    readonly Dictionary<string, string> synced = [];

    /// <summary>Makes a group of the selection.</summary>
    public ForgeData.Group Group(string name)
    {
        if (sel.Count == 0) return null;
        var group = new ForgeData.Group { id = ForgeData.NewId(), name = name };
        string copy = ForgeData.NewId();
        Edit(() =>
        {
            foreach (var piece in sel) (piece.It.group, piece.It.gi) = (group.id, copy);
            data.groups.Add(group);
        });
        return group;
    }

    public void Ungroup() => Edit(() => sel.ForEach(static piece => piece.It.group = piece.It.gi = ""));

    /// <summary>Makes a piece that comes back single if its group has been removed from the library meanwhile.</summary>
    void LeaveLostGroup(ForgeData.Item it)
    {
        if (data.GroupById(it.group) == null) it.group = it.gi = "";
    }

    /// <summary>Hides or shows a group in this biome. What is hidden is no longer selected, so that no key changes it.</summary>
    public void ShowGroup(string groupId, bool show)
    {
        if (show) HideAll = false;
        foreach (var it in scene.items)
            if (it.group == groupId) it.hidden = !show;
        sel.RemoveAll(static piece => piece.It.hidden);
        data.Save();
    }

    /// <summary>True unless a piece of the group is hidden.</summary>
    public bool GroupShown(string groupId) => !scene.items.Exists(it => it.group == groupId && it.hidden);

    /// <summary>
    /// Writes the placed copies back into their groups; of several copies the last one counts. One that hasn't changed leaves its
    /// group alone, which may have been changed in another biome.
    /// </summary>
    /// <param name="write">False to only remember the copies as they are now.</param>
    void SyncGroups(bool write = true)
    {
        var copies = scene.items.Where(static it => !string.IsNullOrEmpty(it.gi)).GroupBy(static it => it.gi).ToList();
        foreach (var copy in copies)
        {
            if (data.GroupById(copy.First().group) is not { } group) continue;
            var pieces = copy.Select(static it => it.Copy()).ToList();
            float left = pieces.Min(static piece => piece.x);
            foreach (var piece in pieces) (piece.id, piece.gi, piece.x) = ("", "", piece.x - left);
            string look = Json.Write(new ForgeData.Scene { items = pieces });
            bool changed = synced.GetValueOrDefault(copy.Key) != look;
            synced[copy.Key] = look;
            if (!write || !changed || copies.FindLast(other => other.First().group == group.id) != copy) continue;
            group.items = pieces;
            if (sel.Exists(piece => piece.It.gi == copy.Key)) group.eye = ViewX - left;
        }
    }
}
