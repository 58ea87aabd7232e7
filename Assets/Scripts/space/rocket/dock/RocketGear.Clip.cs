namespace Tarnwel;

// Hides walkers and people in the rocket's hangar behind its inner wall: they are visible only in a mask that ends there.
public partial class RocketGear
{
    /// <summary>Side of the mask in pixels.</summary>
    const float MASK_SIZE = 4000;

    [Lasting(Because.CACHE)] static Sprite maskSprite;

    readonly SpriteMask mask;

    /// <summary>The pictures that are cut off, each with the masking that it had before.</summary>
    readonly List<(SpriteRenderer Picture, Masking Was)> clipped = [];

    /// <summary>Whether anything is cut off now. Nothing asks for it so far.</summary>
    public bool Clipping => mask.Enabled;

    /// <summary>Whether this picture is among those that are cut off.</summary>
    public bool Clips(SpriteRenderer r) => IndexOf(r) >= 0;

    /// <summary>
    /// Cuts these pictures off at the inner wall. A mask acts on one sorting layer only, so this takes the layer on which most of
    /// them are.
    /// </summary>
    public void Clip(List<SpriteRenderer> renderers)
    {
        if (renderers.Where(r => r.Lives()).GroupBy(r => r.SortingLayer).MaxBy(layer => layer.Count()) is not { } most) return;
        foreach (var r in most)
        {
            if (!Clips(r)) clipped.Add((r, r.Masking));
            r.Masking = Masking.Inside;
        }
        (mask.BackLayer, mask.FrontLayer) = (most.Key, most.Key);
        (mask.BackOrder, mask.FrontOrder, mask.Enabled) = (most.Min(r => r.Order) - 1, most.Max(r => r.Order), true);
    }

    public void Unclip()
    {
        while (clipped.Count > 0) Unclip(clipped[^1].Picture);
    }

    public void Unclip(SpriteRenderer r)
    {
        if (IndexOf(r) is not (>= 0 and var i)) return;
        if (r.Lives()) r.Masking = clipped[i].Was;
        clipped.RemoveAt(i);
        if (clipped.Count == 0 && mask.Lives()) mask.Enabled = false;
    }

    int IndexOf(SpriteRenderer r)
    {
        int i = clipped.Count - 1;
        while (i >= 0 && clipped[i].Picture != r) i--;
        return i;
    }

    /// <summary>Makes the mask, whose right edge is the hangar's inner wall.</summary>
    static SpriteMask NicheMask(SceneObject parent)
    {
        if (!maskSprite.Lives()) maskSprite = Sprite.Whole(Texture.White, new(1, 0.5f), Texture.White.Width);
        var mask = new SceneObject("rocket_niche_mask", parent) { Scale = new(MASK_SIZE) }.Add<SpriteMask>();
        (mask.Sprite, mask.CustomRange, mask.Enabled) = (maskSprite, true, false);
        OrbitView.Add(mask.Object);
        return mask;
    }
}
