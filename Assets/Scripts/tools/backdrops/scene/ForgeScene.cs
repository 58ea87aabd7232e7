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
    readonly List<Obj> sel = [];
    ForgeData.Scene scene;

    public bool HideAll;

    /// <summary>True to show the pieces without the game's light and haze.</summary>
    public bool Raw;

    /// <summary>The mouse is over the map, and no window is under it.</summary>
    public bool PointerOnMap;

    /// <summary>True to show the selection without frames.</summary>
    public bool HideFrames;

    public ForgeScene(BackdropForge forge, World w, ForgeData data, ForgeArt art)
    {
        (this.forge, this.w, this.data, this.art) = (forge, w, data, art);
        root = new("ForgeScene", forge.Object);
        LoadBiome();
    }

    public IReadOnlyList<Obj> Selected => sel;
    public List<ForgeData.Item> SelectedItems() => sel.ConvertAll(static o => o.It);
    public bool Any => objs.Count > 0;

    /// <summary>Speed of distant things, as a share of the ground's.</summary>
    static float Parallax => Math.Clamp(GameConfig.I.light.sceneryParallax, 0.05f, 1);

    /// <summary>Returns the world x at which a camera at cx sees a piece.</summary>
    public static float ShownX(ForgeData.Item it, float cx) => it.prop ? it.x : (it.x - cx) * Parallax + cx;

    /// <summary>The x that makes a piece be seen at a place.</summary>
    static float XFor(bool prop, float shown, float cx) => prop ? shown : cx + (shown - cx) / Parallax;

    /// <summary>Change of a piece's own x when it is seen to move by one pixel.</summary>
    static float Way(ForgeData.Item it) => it.prop ? 1 : 1 / Parallax;

    float ViewX => w.ViewCamera(0) is var eye && eye.Lives() ? eye.Object.Position.X : 0;

    /// <summary>Takes up the pieces of the biome that the world now shows.</summary>
    public void LoadBiome()
    {
        scene = data.SceneOf(Biomes.Current.Key);
        ForgetHistory();
        Rebuild();
    }

    /// <summary>Makes all objects again, and keeps the selection.</summary>
    public void Rebuild()
    {
        var chosen = sel.ConvertAll(static o => o.It.id);
        foreach (var o in objs) o.Go.Discard();
        objs.Clear();
        sel.Clear();
        foreach (var it in scene.items) Make(it, ghost: false);
        sel.AddRange(objs.Where(o => chosen.Contains(o.It.id)));
    }

    public void Repaint() => objs.ForEach(Dress);

    public void SelectAll()
    {
        sel.Clear();
        sel.AddRange(objs.Where(static o => o.Shown));
    }

    public void SelectNone() => sel.Clear();

    /// <summary>The whole group is selected, unless the piece is already.</summary>
    public void Focus(Obj o)
    {
        if (o == null || sel.Contains(o)) return;
        sel.Clear();
        sel.AddRange(Mates(o, alone: false));
    }

    /// <summary>A piece, then those that were placed with it as a group.</summary>
    List<Obj> Mates(Obj o, bool alone)
    {
        List<Obj> mates = [o];
        if (!alone && !string.IsNullOrEmpty(o.It.gi)) mates.AddRange(objs.Where(other => other != o && other.It.gi == o.It.gi));
        return mates;
    }
}
