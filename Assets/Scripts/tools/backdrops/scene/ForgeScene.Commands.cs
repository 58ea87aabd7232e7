namespace Tarnwel;

// What the menus and keys do to the selection. Each change is one step of the history, and is saved at once.
public sealed partial class ForgeScene
{
    /// <summary>
    /// The copied pieces; their x counts from their middle. They last for the run, so that they can be carried into another
    /// biome.
    /// </summary>
    [Lasting(Because.TOOL)] static readonly List<ForgeData.Item> clip = [];

    public static bool HasClip => clip.Count > 0;

    /// <summary>Removes the copied pieces that show this sheet, which no longer exists.</summary>
    public static void ForgetCopies(string sheet) => clip.RemoveAll(it => it.sheet == sheet);

    public void Delete() => Edit(() =>
    {
        foreach (var piece in sel)
        {
            scene.items.Remove(piece.It);
            objs.Remove(piece);
            piece.Go.Discard();
        }
        sel.Clear();
    });

    /// <summary>Mirrors the selection as a whole. Its middle stays where the view shows it.</summary>
    public void Flip() => Edit(() =>
    {
        float cx = ViewX, mid = ShownMiddle(cx);
        foreach (var piece in sel)
        {
            (piece.It.flip, piece.It.x) = (!piece.It.flip, 2 * XFor(piece.It.prop, mid, cx) - piece.It.x);
            Dress(piece);
        }
    });

    /// <summary>
    /// Moves the selected pieces to the props, or to the far layer if "prop" is false. On the screen they stay where they are.
    /// </summary>
    public void SetProp(bool prop) => Edit(() =>
    {
        float cx = ViewX;
        foreach (var piece in sel.Where(piece => piece.It.prop != prop))
        {
            float shown = ShownX(piece.It, cx);
            (piece.It.prop, piece.It.x) = (prop, XFor(prop, shown, cx));
            Dress(piece);
        }
    });

    /// <summary>Brings the selection forward by this many sorting orders, or back if the number is negative.</summary>
    public void Order(int step) => Edit(() =>
    {
        foreach (var piece in sel)
        {
            piece.It.order += step;
            Dress(piece);
        }
    });

    /// <summary>Puts the selected pieces onto the ground.</summary>
    public void Ground() => Edit(() => sel.ForEach(static piece => piece.It.y = 0));

    public void Copy()
    {
        if (sel.Count == 0) return;
        clip.Clear();
        float cx = ViewX, mid = ShownMiddle(cx);
        foreach (var piece in SelectedAsListed)
        {
            var it = piece.It.Copy();
            it.x -= Maths.Round(XFor(it.prop, mid, cx));
            // Only a whole group keeps its ids, and is pasted as one. A part of it would take the group's place in the library.
            if (!Mates(piece, alone: false).TrueForAll(sel.Contains)) it.group = it.gi = "";
            clip.Add(it);
        }
    }

    public void PasteAtMouse(Camera cam) => Paste(cam, MouseWorld(cam));

    /// <summary>Adds the copied pieces: they keep their heights, and their middle comes to the point's x.</summary>
    public void Paste(Camera cam, Vector2 at)
    {
        if (clip.Count == 0 || !float.IsFinite(at.X)) return;
        Remember();
        sel.Clear();
        float cx = cam.Object.Position.X;
        foreach (var copied in clip)
        {
            var it = copied.Copy();
            LeaveLostGroup(it);
            it.id = ForgeData.NewId();
            it.x = Maths.Round(XFor(it.prop, at.X, cx)) + copied.x;
            scene.items.Add(it);
            sel.Add(Make(it, ghost: false));
        }
        // Pieces that were one copy of a group become another copy of it.
        foreach (var copy in CopiesAmong(SelectedItems()))
        {
            string fresh = ForgeData.NewId();
            foreach (var it in copy) it.gi = fresh;
        }
        KeepLibraryGroups(SelectedItems());
        Save();
    }

    /// <summary>Changes the selection in one step that can be undone, and saves. Does nothing if nothing is selected.</summary>
    void Edit(Action change)
    {
        if (sel.Count == 0) return;
        Remember();
        change();
        Save();
    }

    /// <summary>Returns the x at which a camera at cx sees the selection's middle.</summary>
    float ShownMiddle(float cx) => (sel.Min(piece => ShownX(piece.It, cx)) + sel.Max(piece => ShownX(piece.It, cx))) / 2;

    /// <summary>
    /// Like <see cref="ForgeData.Shift"/>, but moves copied pieces too. The caller saves that, and forgets the history.
    /// </summary>
    public void Shift(string sheet, float dx)
    {
        data.Shift(sheet, dx);
        Shift(clip, sheet, dx);
        // The groups have changed already, so the placed copies needn't change them.
        SyncGroups(write: false);
    }

    /// <summary>Moves those of the pieces that show a sheet, as <see cref="ForgeData.Shift"/> says.</summary>
    internal static void Shift(IEnumerable<ForgeData.Item> pieces, string sheet, float dx)
    {
        foreach (var it in pieces)
            if (it.sheet == sheet) it.x += (it.flip ? -dx : dx) * OwnPerShown(it);
    }
}
