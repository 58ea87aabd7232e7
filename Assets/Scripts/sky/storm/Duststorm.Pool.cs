namespace Tarnwel;

// Sprites for what flies in the storm: each frame takes as many as it needs, and the rest are hidden.
public partial class Duststorm
{
    /// <summary>
    /// Sorting order from which on a sprite flies in front of all that stands on the street, the world outside all rooms. Only
    /// views of the street show such sprites. While no view does, they get ORDER_FRONT instead, which is behind the players.
    /// </summary>
    const int FRONT_FROM = 7200;

    readonly List<SpriteRenderer> pool = [];
    SceneObject root;

    /// <summary>Number of sprites that this frame has taken.</summary>
    int used;

    SpriteRenderer Take()
    {
        if (used == pool.Count) pool.Add(root.AddSprite("dust", World.LitMaterial));
        var sr = pool[used++];
        sr.Object.Active = true;
        sr.Object.Scale = Vector2.One;
        return sr;
    }

    /// <param name="high">Factor on the height of the picture.</param>
    void Show(Sprite sprite, Vector2 at, int order, Color color, bool flip, float high = 1)
    {
        var sr = Take();
        bool front = order >= FRONT_FROM;
        (sr.Sprite, sr.Color, sr.FlipX) = (sprite, color, flip);
        sr.Order = front && frontHide ? ORDER_FRONT : order;
        sr.Object.Layer = front && !frontHide ? frontLayer : 0;
        sr.Object.Position = Maths.Round(at);
        if (high != 1) sr.Object.Scale = new(1, high);
    }

    /// <summary>The view that a thing belongs to, of nv views in all: the first one if its own has gone.</summary>
    int Anchor(int view) => view < nv ? view : 0;
    int PickView() => nv < 2 ? 0 : SharedRandom.Range(0, nv);

    /// <summary>A random x within a view, or up to "beyond" pixels outside its sides.</summary>
    float AnyX(int view, float beyond) => frames[view].X + Vary(-1, 1) * (frames[view].HalfW + beyond);

    static Sprite Picture(Sprite[] sheet, float phase) => sheet.Length == 0 ? null : sheet[(int)phase % sheet.Length];
}
