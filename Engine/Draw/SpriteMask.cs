namespace Tarnwel.Engine;

/// <summary>
/// Cuts renderers by a sprite's opaque texels, if their <see cref="Renderer.Masking"/> asks for it. Masks add up.
/// </summary>
public sealed class SpriteMask : Component
{
    internal static readonly List<SpriteMask> Acting = [];

    public Sprite? Sprite { get; set; }

    /// <summary>Opacity from which on a pixel of the picture belongs to the mask, 0 to 1.</summary>
    public float AlphaCutoff { get; set; } = 0.5f;

    /// <summary>True to act only on renderers in front of the back layer and order, up to the front layer and order.</summary>
    public bool CustomRange { get; set; }
    public string BackLayer { get; set => (field, back) = (value, Rank(value, BackOrder)); } = "Default";
    public int BackOrder { get; set => (field, back) = (value, Rank(BackLayer, value)); }
    public string FrontLayer { get; set => (field, front) = (value, Rank(value, FrontOrder)); } = "Default";
    public int FrontOrder { get; set => (field, front) = (value, Rank(FrontLayer, value)); }

    uint back = Rank("Default", 0), front = Rank("Default", 0);

    static uint Rank(string layer, int order) => SortingLayers.Rank(SortingLayers.Find(layer), order);

    internal bool ActsOn(uint rank) => !CustomRange || rank > back && rank <= front;

    internal override void Shown() => Acting.Add(this);
    internal override void Hidden() => Acting.Remove(this);

    /// <summary>Adds the mask as one piece, whose colour's alpha is the cut-off.</summary>
    internal void AddTo(Corners corners, in ViewSnapshot sight)
    {
        Sprite!.OnPages(out var uv, out int layer);
        var box = Sprite.Bounds;
        var look = new SpriteLook(uv, layer, Sprite.Texture.Filter == Filtering.Point ? 0 : 1, new(0, 0, 0, AlphaCutoff));
        SpriteCorners.AddBox(corners, new(Object.World, sight, Vector2.One), box.X, box.Y, box.Right, box.Top, look, uv);
    }
}
