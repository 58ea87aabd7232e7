namespace Tarnwel;

// The pictures are used again each frame, and only what has changed about them is written.
public sealed partial class GroundDecor
{
    /// <summary>A picture and what it shows.</summary>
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

    /// <summary>Pictures that were shown in the last frame.</summary>
    int lit;

    /// <param name="live">True for living grass, which the biome may dry.</param>
    void Put(Sprite sprite, float x, float y, int order, bool flip, ref int used, bool live = false, RectInt part = default)
    {
        if (sprite != null) Show(used++, sprite, x, y, order, flip, live ? GrassDry.Material : null, part: part);
    }

    void Show(int index, Sprite sprite, float x, float y, int order, bool flip, Material mat = null, float alpha = 1,
        RectInt part = default)
    {
        if (index == pool.Count) pool.Add(NewSlot());
        var slot = pool[index];
        mat ??= World.LitMaterial;
        if (slot.Mat != mat) slot.Sr.Material = slot.Mat = mat;
        if (slot.Alpha != alpha) slot.Sr.Color = Color.White.WithAlpha(slot.Alpha = alpha);
        if (slot.Sprite != sprite) slot.Sr.Sprite = slot.Sprite = sprite;
        if (slot.Part != part) slot.Sr.Part = slot.Part = part;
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

    void HideFrom(int used)
    {
        for (int i = used; i < lit; i++)
            if (pool[i].On) pool[i].Sr.Object.Active = pool[i].On = false;
        lit = used;
    }
}
