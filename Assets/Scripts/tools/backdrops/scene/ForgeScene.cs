namespace Tarnwel;

/// <summary>
/// The pieces that the backdrop designer has placed in the current biome, standing in the running world. Far ones move with the
/// view as the world's own scenery does, near ones stand among its props.
/// </summary>
public sealed partial class ForgeScene
{
    readonly BackdropForge forge;
    readonly World w;
    readonly ForgeData data;
    readonly ForgeArt art;
    readonly SceneObject root;

    /// <summary>One for each piece, in the order of the scene's list.</summary>
    readonly List<Obj> objs = [];

    /// <summary>The selected pieces.</summary>
    readonly List<Obj> sel = [];
    ForgeData.Scene scene;

    /// <summary>
    /// True to hide the pieces, to see the world without them. Placing or changing a piece, or showing a group, ends that.
    /// </summary>
    public bool HideAll;

    /// <summary>True to show the pieces without the game's light and haze.</summary>
    public bool Raw;

    /// <summary>Whether the mouse can point at pieces: it is over no window or menu, and isn't dragging the view.</summary>
    public bool PointerOnMap;

    /// <summary>True to show the selected pieces without the frames around them.</summary>
    public bool HideFrames;

    public ForgeScene(BackdropForge forge, World w, ForgeData data, ForgeArt art)
    {
        (this.forge, this.w, this.data, this.art) = (forge, w, data, art);
        root = new("ForgeScene", forge.Object);
        LoadBiome();
    }

    public IReadOnlyList<Obj> Selected => sel;
    public List<ForgeData.Item> SelectedItems() => sel.ConvertAll(static piece => piece.It);

    /// <summary>
    /// The selected pieces in the order of the scene's list, which decides only between pieces of one sorting order: the later
    /// one is seen in front.
    /// </summary>
    public IEnumerable<Obj> SelectedAsListed => objs.Where(sel.Contains);

    /// <summary>Whether this biome has any pieces, selected or not.</summary>
    public bool Any => objs.Count > 0;

    /// <summary>Speed of distant things, as a share of the ground's.</summary>
    static float Parallax => Math.Clamp(GameConfig.I.light.sceneryParallax, 0.05f, 1);

    /// <summary>Returns the world x at which a camera at cx sees a piece.</summary>
    public static float ShownX(ForgeData.Item it, float cx) => it.prop ? it.x : (it.x - cx) * Parallax + cx;

    /// <summary>Returns the x that a piece must have for a camera at cx to see it at "shown".</summary>
    /// <param name="prop">Whether it is a near piece, which stands among the props and doesn't lag behind the view.</param>
    static float XFor(bool prop, float shown, float cx) => prop ? shown : cx + (shown - cx) / Parallax;

    /// <summary>Change of a piece's own x when it is seen to move by one pixel.</summary>
    static float OwnPerShown(ForgeData.Item it) => it.prop ? 1 : 1 / Parallax;

    public float ViewX => w.ViewCamera(0).Alive()?.Object.Position.X ?? 0;

    /// <summary>Takes up the pieces of the biome that the world now shows.</summary>
    public void LoadBiome()
    {
        SaveNudges(double.MaxValue);
        scene = data.SceneOf(Biomes.Current.Key);
        synced.Clear();
        SyncGroups(write: false);
        ForgetHistory();
        Rebuild();
    }

    /// <summary>Makes all objects again, and keeps the selection.</summary>
    public void Rebuild()
    {
        var chosen = sel.ConvertAll(static piece => piece.It.id);
        foreach (var piece in objs) piece.Go.Discard();
        objs.Clear();
        sel.Clear();
        foreach (var it in scene.items) Make(it, ghost: false);
        sel.AddRange(objs.Where(piece => chosen.Contains(piece.It.id)));
    }

    public void Repaint() => objs.ForEach(Dress);

    public void SelectAll()
    {
        sel.Clear();
        sel.AddRange(objs.Where(static piece => piece.Shown));
    }

    public void SelectNone() => sel.Clear();

    /// <summary>Selects a piece with its whole group, unless the piece is selected already.</summary>
    public void Focus(Obj piece)
    {
        if (piece == null || sel.Contains(piece)) return;
        sel.Clear();
        sel.AddRange(Mates(piece, alone: false));
    }

    /// <summary>Returns a piece, and unless it is wanted alone also those that were placed with it as a group.</summary>
    List<Obj> Mates(Obj piece, bool alone)
    {
        List<Obj> mates = [piece];
        if (alone || string.IsNullOrEmpty(piece.It.gi)) return mates;
        mates.AddRange(objs.Where(other => other != piece && other.It.gi == piece.It.gi));
        return mates;
    }
}
