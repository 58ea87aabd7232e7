namespace Tarnwel;

// The pictures are used again in each frame, from the first one on, and only what has changed about them is written.
public sealed partial class GroundDecor
{
    /// <summary>A picture in the scene, and what was last written to it.</summary>
    sealed class Slot
    {
        public SpriteRenderer Sr;
        public Sprite Sprite;
        public Material Mat;
        public int Order;
        public bool Flip, On = true;
        public float X = float.NaN, Y, Alpha = 1;
        public RectInt Part;
    }

    readonly List<Slot> pool = [];

    /// <summary>Material of what neither dries nor burns.</summary>
    readonly Material usual = Pallor.Thawing;

    /// <summary>Number of pictures that are in use: until now in this frame, and in all of the last one.</summary>
    int used, usedBefore;

    /// <summary>Shows a picture for this frame.</summary>
    /// <param name="part">The pixels of the picture that are to show; all of them if it is empty.</param>
    void Show(Sprite sprite, float x, float y, int order, bool flip, Material mat = null, float alpha = 1, RectInt part = default)
    {
        if (used == pool.Count) pool.Add(NewSlot());
        // On a fraction of a pixel the picture would tremble against the ground whenever the view glides.
        x = Maths.Round(x);
        var slot = pool[used++];
        mat ??= usual;
        if (slot.Mat != mat) slot.Sr.Material = slot.Mat = mat;
        if (slot.Alpha != alpha) slot.Sr.Color = Color.White.WithAlpha(slot.Alpha = alpha);
        if (slot.Sprite != sprite) slot.Sr.Sprite = slot.Sprite = sprite;
        if (slot.Part != part) slot.Sr.ShownPart = slot.Part = part;
        if (slot.Order != order) slot.Sr.Order = slot.Order = order;
        if (slot.Flip != flip) slot.Sr.FlipX = slot.Flip = flip;
        if (slot.X != x || slot.Y != y) slot.Sr.Object.Position = new(slot.X = x, slot.Y = y);
        if (!slot.On) slot.Sr.Object.Active = slot.On = true;
    }

    Slot NewSlot()
    {
        var sr = root.AddSprite("piece", World.LitMaterial);
        return new() { Sr = sr, Mat = World.LitMaterial };
    }

    /// <summary>Hides the pictures that the last frame showed and this one doesn't need.</summary>
    void HideUnused()
    {
        for (int i = used; i < usedBefore; i++)
            if (pool[i].On) pool[i].Sr.Object.Active = pool[i].On = false;
        usedBefore = used;
    }
}
