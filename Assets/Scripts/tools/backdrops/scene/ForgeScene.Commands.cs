namespace Tarnwel;

// What the menus and keys do to the selection. Each is one step of the history, and is saved at once.
public sealed partial class ForgeScene
{
    /// <summary>Lasts for the run, so that pieces can be carried into another biome.</summary>
    [Lasting(Because.TOOL)] static readonly List<ForgeData.Item> clip = [];

    public static bool HasClip => clip.Count > 0;

    public void Delete() => Edit(() =>
    {
        foreach (var o in sel)
        {
            scene.items.Remove(o.It);
            objs.Remove(o);
            o.Go.Discard();
        }
        sel.Clear();
    });

    /// <summary>Mirrors the selection as a whole.</summary>
    public void Flip() => Edit(() =>
    {
        float mid = MiddleOf(SelectedItems());
        foreach (var o in sel)
        {
            (o.It.flip, o.It.x) = (!o.It.flip, mid - (o.It.x - mid));
            Dress(o);
        }
    });

    /// <summary>Moves pieces between the far layer and the props; on the screen they stay where they are.</summary>
    public void SetProp(bool prop) => Edit(() =>
    {
        float cx = ViewX;
        foreach (var o in sel.Where(o => o.It.prop != prop))
        {
            float shown = ShownX(o.It, cx);
            (o.It.prop, o.It.x) = (prop, XFor(prop, shown, cx));
            Dress(o);
        }
    });

    public void Order(int step) => Edit(() =>
    {
        foreach (var o in sel)
        {
            o.It.order += step;
            Dress(o);
        }
    });

    public void Ground() => Edit(() => sel.ForEach(static o => o.It.y = 0));

    public void Copy()
    {
        if (sel.Count == 0) return;
        clip.Clear();
        clip.AddRange(sel.Select(static o => o.It.Copy()));
    }

    public void PasteAtMouse(Camera cam) => Paste(cam, MouseWorld(cam));

    /// <summary>Pieces keep their heights; their middle comes to the point's x.</summary>
    public void Paste(Camera cam, Vector2 at)
    {
        if (clip.Count == 0 || !float.IsFinite(at.X)) return;
        Remember();
        sel.Clear();
        float mid = MiddleOf(clip), cx = cam.Object.Position.X;
        var groups = new Dictionary<string, string>();
        foreach (var copied in clip)
        {
            var it = copied.Copy();
            it.id = ForgeData.NewId();
            it.x = Maths.Round(XFor(it.prop, at.X, cx) + copied.x - mid);
            if (!string.IsNullOrEmpty(it.gi))
            {
                if (!groups.TryGetValue(it.gi, out string fresh)) groups[it.gi] = fresh = ForgeData.NewId();
                it.gi = fresh;
            }
            scene.items.Add(it);
            sel.Add(Make(it, ghost: false));
        }
        Save();
    }

    void Edit(Action change)
    {
        if (sel.Count == 0) return;
        Remember();
        change();
        Save();
    }

    static float MiddleOf(List<ForgeData.Item> items) => (items.Min(static it => it.x) + items.Max(static it => it.x)) / 2;

    /// <summary>
    /// A sheet has got pixels at its sides: its pieces are moved so that the old pixels are seen where they were.
    /// </summary>
    public void Shift(string sheet, float dx)
    {
        foreach (var it in data.scenes.SelectMany(static scene => scene.items).Concat(data.groups.SelectMany(static group => group.items)))
            if (it.sheet == sheet) it.x += (it.flip ? -dx : dx) * Way(it);
    }
}
