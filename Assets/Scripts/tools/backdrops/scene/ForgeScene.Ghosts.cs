namespace Tarnwel;

// New pieces hang on the mouse, half transparent, until they are let go. Until then they are ghosts.
public sealed partial class ForgeScene
{
    readonly List<Obj> ghosts = [];

    /// <summary>Place of each ghost: x from the mouse, y from the ground, or with Shift from the mouse too.</summary>
    readonly List<Vector2> ghostRel = [];

    public bool Placing => ghosts.Count > 0;

    /// <summary>Hangs a new piece on the mouse: one sheet, or a copy of a whole group.</summary>
    public void BeginPlace(string sheet, ForgeData.Group group)
    {
        CancelPlace();
        HideAll = false;
        if (group == null)
        {
            bool prop = sheet.StartsWith("prop_", StringComparison.Ordinal);
            AddGhost(new() { id = ForgeData.NewId(), sheet = sheet, prop = prop }, rel: default);
            return;
        }
        if (group.items.Count == 0) return;
        float left = group.items.Min(it => ShownX(it, group.eye));
        foreach (var pattern in group.items)
        {
            var it = pattern.Copy();
            (it.group, it.hidden) = (group.id, false);
            AddGhost(it, new((ShownX(it, group.eye) - left) * OwnPerShown(it), it.y));
        }
    }

    void AddGhost(ForgeData.Item it, Vector2 rel)
    {
        ghosts.Add(Make(it, ghost: true));
        ghostRel.Add(rel);
    }

    /// <summary>Moves the new pieces with the mouse. They stand on the ground, or with Shift at the mouse's height.</summary>
    public void MovePlace(Camera cam, Vector2 screen)
    {
        if (!Placing) return;
        Vector2 m = World(cam, screen);
        float cx = cam.Object.Position.X, ground = ShiftHeld ? Maths.Round(m.Y) : 0;
        for (int i = 0; i < ghosts.Count; i++)
        {
            var it = ghosts[i].It;
            (it.x, it.y) = (XFor(it.prop, m.X, cx) + ghostRel[i].X, ground + ghostRel[i].Y);
        }
        SnapPieces(ghosts, cam, vertical: true);
    }

    /// <summary>Lets the new pieces go. commit: whether they stay in the scene.</summary>
    public void EndPlace(bool commit)
    {
        if (!Placing) return;
        guideX = guideY = float.NaN;
        if (commit) Keep();
        CancelPlace();
    }

    /// <summary>Makes the new pieces, which still hang at the pointer, a part of the scene.</summary>
    void Keep()
    {
        Remember();
        sel.Clear();
        // Pieces of a group carry the same id (gi), which tells this copy of the group from others.
        string copy = ForgeData.NewId();
        foreach (var ghost in ghosts)
        {
            var it = ghost.It;
            it.id = ForgeData.NewId();
            if (!string.IsNullOrEmpty(it.group)) it.gi = copy;
            scene.items.Add(it);
            sel.Add(Make(it, ghost: false));
        }
        KeepLibraryGroups(SelectedItems());
        Save();
    }

    void CancelPlace()
    {
        foreach (var ghost in ghosts) ghost.Go.Discard();
        ghosts.Clear();
        ghostRel.Clear();
    }
}
