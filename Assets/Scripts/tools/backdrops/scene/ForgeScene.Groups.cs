namespace Tarnwel;

// A group is kept as a pattern that can be placed again and again. It follows the copy that stands last in the
// scene's list. The pieces of one copy have the same gi.
public sealed partial class ForgeScene
{
    /// <summary>By gi: each copy as it was when the biome was opened or its pieces were last saved.</summary>
    readonly Dictionary<string, Pattern> synced = [];

    /// <summary>A copy's pieces, whose x counts from the leftmost one, and the x of that one in the scene.</summary>
    /// <param name="Eye">The camera's x, also from the leftmost piece, at which near and far pieces fit together.</param>
    record struct Pattern(List<ForgeData.Item> Pieces, float Left, float Eye);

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

    /// <summary>Returns the pieces of each copy, by its gi; single pieces are left out.</summary>
    static IEnumerable<IGrouping<string, ForgeData.Item>> CopiesAmong(IEnumerable<ForgeData.Item> pieces) =>
        pieces.Where(static it => !string.IsNullOrEmpty(it.gi)).GroupBy(static it => it.gi);

    /// <summary>Hides or shows a group in this biome. What is hidden is no longer selected, so that no key changes it.</summary>
    public void ShowGroup(string groupId, bool show)
    {
        if (show) HideAll = false;
        data.TakeChanges();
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
        var copies = CopiesAmong(scene.items).ToList();
        foreach (var copy in copies)
        {
            if (data.GroupById(copy.First().group) is not { } group) continue;
            var now = PatternOf(copy);
            bool known = synced.TryGetValue(copy.Key, out var was), changed = !known || !Alike(was.Pieces, now.Pieces);
            if (!write) now.Eye = EyeOf(now.Pieces, group);
            else if (!changed) now.Eye = was.Eye;
            // Near and far pieces fit together as they are seen now; or as before, if one kind is out of sight.
            else if (known && !(InSight(copy, near: true) && InSight(copy, near: false))) now.Eye = was.Eye + was.Left - now.Left;
            synced[copy.Key] = now;
            if (!write || !changed || copies.FindLast(other => other.First().group == group.id) != copy) continue;
            (group.items, group.eye) = (now.Pieces.ConvertAll(static piece => piece.Copy()), now.Eye);
        }
    }

    /// <summary>
    /// Called when copies have been placed or pasted, perhaps from an older shape: their groups in the library stay as they are
    /// until somebody changes the copies.
    /// </summary>
    void KeepLibraryGroups(IEnumerable<ForgeData.Item> placed)
    {
        foreach (var copy in CopiesAmong(placed)) synced[copy.Key] = PatternOf(copy);
    }

    /// <summary>
    /// Called when pieces have been moved together. Far ones move further than near ones then, but a copy that was moved as a
    /// whole counts as changed only if its height has changed.
    /// </summary>
    void KeepShapes(ICollection<ForgeData.Item> moved)
    {
        foreach (var copy in CopiesAmong(scene.items.Where(moved.Contains)))
        {
            if (!synced.TryGetValue(copy.Key, out var was)) continue;
            var now = PatternOf(copy);
            if (now.Pieces.Count != was.Pieces.Count) continue;
            foreach (var (old, piece) in was.Pieces.Zip(now.Pieces)) old.x = piece.x;
            synced[copy.Key] = was with { Left = now.Left, Eye = was.Eye + was.Left - now.Left };
        }
    }

    /// <summary>
    /// Returns the camera's x, from a copy's leftmost piece, at which near and far pieces fit together as they do in the group. It
    /// isn't the group's own if the copy was placed or dragged elsewhere. For a copy of another shape the group's has to do.
    /// </summary>
    static float EyeOf(List<ForgeData.Item> copy, ForgeData.Group group)
    {
        int near = copy.FindIndex(static it => it.prop), far = copy.FindIndex(static it => !it.prop);
        bool fits = copy.Count == group.items.Count && copy.Zip(group.items).All(static pair =>
            (pair.First.sheet, pair.First.flip, pair.First.prop) == (pair.Second.sheet, pair.Second.flip, pair.Second.prop));
        if (!fits || near < 0 || far < 0 || Parallax == 1) return group.eye;
        float nearMoved = copy[near].x - group.items[near].x, farMoved = copy[far].x - group.items[far].x;
        return group.eye + (nearMoved - farMoved * Parallax) / (1 - Parallax);
    }

    /// <summary>Returns a copy as it is and as it is seen now.</summary>
    Pattern PatternOf(IEnumerable<ForgeData.Item> copy)
    {
        var pieces = copy.Select(static it => it.Copy()).ToList();
        float left = MoveLeftmostToZero(pieces);
        foreach (var piece in pieces) piece.id = piece.gi = "";
        return new(pieces, left, ViewX - left);
    }

    /// <summary>Moves pieces together so that the leftmost one comes to x = 0; returns the x that it had.</summary>
    internal static float MoveLeftmostToZero(List<ForgeData.Item> pieces)
    {
        float left = pieces.Count > 0 ? pieces.Min(static piece => piece.x) : 0;
        foreach (var piece in pieces) piece.x -= left;
        return left;
    }

    /// <summary>Whether two copies of a group look the same, hidden or not.</summary>
    static bool Alike(List<ForgeData.Item> copy, List<ForgeData.Item> other)
    {
        // Pixels by which rounding may shift the pieces against each other when they are moved together.
        const float ROUNDING = 0.05f;
        return copy.Count == other.Count && copy.Zip(other).All(static pair => Same(pair.First, pair.Second));

        static bool Same(ForgeData.Item a, ForgeData.Item b) =>
            (a.sheet, a.flip, a.prop, a.order) == (b.sheet, b.flip, b.prop, b.order) &&
            Math.Abs(a.x - b.x) < ROUNDING && Math.Abs(a.y - b.y) < ROUNDING;
    }

    /// <summary>Whether one of a copy's near pieces (props) is in view, or one of its far pieces.</summary>
    bool InSight(IEnumerable<ForgeData.Item> copy, bool near) => w.ViewCamera(0).Alive() is { } cam &&
        copy.Any(it => it.prop == near && Math.Abs(ShownX(it, ViewX) - ViewX) < cam.HalfWidth);
}
