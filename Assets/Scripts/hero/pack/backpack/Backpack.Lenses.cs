namespace Tarnwel;

// Larger copies of the backpack, for the pack stand and for developers who watch the bot play. They change with the backpack.
public sealed partial class Backpack
{
    /// <summary>The copies, and in each the parent of its grains.</summary>
    readonly List<SceneObject> lenses = [], lensHolders = [];

    /// <summary>Sorting order of each copy, by the parent of its grains.</summary>
    readonly Dictionary<SceneObject, int> lensOrders = [];
    readonly List<SpriteRenderer> coverCopies = [];

    /// <summary>Makes a copy; returns its root, for the caller to place.</summary>
    public SceneObject Lens(SceneObject parent, float scale, int lensOrder, bool withCover)
    {
        var lens = new SceneObject("BackpackLens", parent) { Scale = new(scale, scale) };
        Copy(core);
        Copy(fx);
        Copy(shell);
        Copy(nozzle);
        if (withCover) coverCopies.Add(Copy(cover));

        var holder = new SceneObject("grains", lens);
        lensHolders.Add(holder);
        lensOrders[holder] = lensOrder;
        foreach (var grain in views) grain.Copies.Add(GrainRenderer(holder, grain.Sprite));
        lenses.Add(lens);
        return lens;

        SpriteRenderer Copy(Layer layer)
        {
            var r = lens.AddSprite(layer.Picture.Object.Name, layer.Picture.Material, lensOrder + layer.Above,
                layer.Picture.Sprite, shown: layer.Picture.Enabled);
            r.Color = layer.Picture.Color;
            return r;
        }
    }

    /// <summary>Returns the sorting order of the copy, or of the backpack itself, that a grain belongs to.</summary>
    int LensOrder(SceneObject holder) => lensOrders.TryGetValue(holder, out int lens) ? lens : order;
}
