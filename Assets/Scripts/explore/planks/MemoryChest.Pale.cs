namespace Tarnwel;

// An emptied chest turns pale once it has come to rest.
public sealed partial class MemoryChest
{
    /// <summary>Seconds in which an emptied chest turns pale.</summary>
    const float SPENT_TIME = 1;

    /// <summary>Share of its colour that a pale chest loses, of its brightness that is left, and of ash mixed in.</summary>
    const float SPENT_GRAY = 0.85f, SPENT_DIM = 0.72f, SPENT_FILM = 0.22f;
    static readonly Color SPENT_ASH = new Color32(96, 100, 110);

    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Sprite> pale = [];

    /// <summary>The pale copy that lies over the chest's picture.</summary>
    SpriteRenderer ghost;

    /// <summary>How pale the chest is, 0 to 1.</summary>
    float spent;

    void Show(Sprite frame, bool resting, float dt)
    {
        if (resting && Taken) spent = Maths.Toward(spent, 1, dt / SPENT_TIME);
        var copy = Visible && resting && spent > 0 ? Pale(frame) : null;
        (body.Enabled, ghost.Enabled) = (Visible, copy != null);
        if (!Visible) return;

        // The pale copy lies over the picture. Their opacities are such that both together are as opaque as "seen" says.
        float share = copy == null ? 0 : Ease.OutCubic(spent), over = share * seen;
        (body.Sprite, body.Color) = (frame, Color.White.WithAlpha(over < 1 ? (1 - share) * seen / (1 - over) : 0));
        (ghost.Sprite, ghost.Color) = (copy, Color.White.WithAlpha(over));
        MemoryPlank.ViewLayer(body.Object, SunShafts.CLEAR_LAYER);
        MemoryPlank.ViewLayer(ghost.Object, SunShafts.CLEAR_LAYER);
    }

    static Sprite Pale(Sprite src)
    {
        if (pale.TryGetValue(src, out var copy) && (copy == null || copy.Lives())) return copy;
        if (Tex.Pixels(src, out int w, out int h) is not { } pixels) return pale[src] = null;
        var ashen = Texture.Painted(src.Name + "_spent", w, h, Array.ConvertAll(pixels, Ashen));
        return pale[src] = Sprite.Whole(ashen, src.Pivot, src.PixelsPerUnit);
    }

    static Color32 Ashen(Color32 pixel)
    {
        Color c = pixel;
        float luma = 0.299f * c.R + 0.587f * c.G + 0.114f * c.B;
        return Color.Lerp(Color.Lerp(c, new(luma, luma, luma), SPENT_GRAY) * SPENT_DIM, SPENT_ASH, SPENT_FILM).WithAlpha(c.A);
    }
}
