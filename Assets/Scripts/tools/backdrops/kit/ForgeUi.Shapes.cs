namespace Tarnwel;

/// <summary>Rounded rectangles, painted once for each radius and stretched to any size.</summary>
public static partial class ForgeUi
{
    /// <summary>Looks of a rounded rectangle: solid, an outline one unit wide, or blurred for a shadow.</summary>
    public enum Skin { Fill, Ring, Shadow }

    /// <summary>Texels for each canvas unit in the rounded pictures.</summary>
    const int K = 2;

    /// <summary>Units over which a shadow fades. Its image must be larger than the thing by as much on each side.</summary>
    const int SHADOW_BLUR = 14;

    /// <summary>PixelsPerUnit of a sprite whose texels are as large as canvas units.</summary>
    const float PLAIN_UNIT = 100;

    /// <summary>CHECKER_TILE: units across two of the checker's squares. CORNER_SIDE: texels across a corner's triangle.</summary>
    const int CHECKER_TILE = 12, CORNER_SIDE = 20;

    static readonly Color32 CHECKER_DARK = new(20, 23, 31), CHECKER_LIGHT = new(25, 29, 39);

    [Lasting(Because.ASSET)] static readonly Dictionary<int, Sprite> skins = [];
    [Lasting(Because.ASSET)] static Texture checker;
    [Lasting(Because.ASSET)] static Sprite cornerTri;

    static Sprite CornerTri => cornerTri = cornerTri.Alive() ?? PaintCorner();

    public static Image Rounded(UiObject parent, string name, int radius, Color color, Skin kind = Skin.Fill)
    {
        var image = Plain(parent, name, color);
        Round(image, radius, kind);
        return image;
    }

    public static void Round(Image img, int r, Skin kind) =>
        (img.Sprite, img.Kind) = (Round(r, kind), ImageKind.Sliced);

    /// <summary>Returns a white rectangle with corners of radius r, which can be stretched.</summary>
    public static Sprite Round(int r, Skin kind)
    {
        int key = (int)kind + 4 * r;
        if (skins.TryGetValue(key, out var known) && known.Lives() && known.Texture.Lives()) return known;
        int corner = kind == Skin.Shadow ? r + SHADOW_BLUR : r, side = 2 * K * corner + 2;
        var picture = Texture.Painted("round", side, side, (x, y) =>
            new Color32(255, 255, 255, (byte)MathF.Round(255 * Cover(Edge(x, y, side, r, kind), kind))), Filtering.Smooth);
        return skins[key] = Sprite.Whole(picture, MIDDLE, K * PLAIN_UNIT, new Vector4(K * corner));
    }

    /// <summary>Distance of a texel's middle from the rounded box; negative inside.</summary>
    static float Edge(int x, int y, int side, int r, Skin kind)
    {
        float radius = K * r, middle = side / 2f, straight = middle - Blur(kind) - radius;
        float dx = Math.Abs(x + 0.5f - middle) - straight, dy = Math.Abs(y + 0.5f - middle) - straight;
        float outside = new Vector2(Math.Max(dx, 0), Math.Max(dy, 0)).Length();
        return Math.Min(Math.Max(dx, dy), 0) + outside - radius;
    }

    static float Cover(float edge, Skin kind)
    {
        // Texels from the outer edge inwards at which a ring, one unit wide, has faded out.
        const float RING_INNER = K + 0.5f;
        if (kind == Skin.Shadow) return Ease.Smooth(edge <= 0 ? 1 : 1 - edge / Blur(kind));
        float fill = Maths.Clamp01(0.5f - edge);
        return kind == Skin.Ring ? fill * Maths.Clamp01(edge + RING_INNER) : fill;
    }

    static float Blur(Skin kind) => kind == Skin.Shadow ? K * SHADOW_BLUR : 0;

    /// <summary>The squares that show through clear pixels.</summary>
    public static RawImage Checker(UiObject parent)
    {
        var raw = new UiObject("checker", parent).Add<RawImage>();
        (raw.Texture, raw.CatchesPointer) = (checker = checker.Alive() ?? PaintChecker(), false);
        return raw;
    }

    /// <summary>Keeps the size of the squares when the checker itself has been resized.</summary>
    public static void FitChecker(RawImage raw)
    {
        Vector2 size = raw.Box.Rect.Size / CHECKER_TILE;
        raw.ShownPart = new(0, 0, size.X, size.Y);
    }

    static Texture PaintChecker()
    {
        var squares = Texture.Painted("checker", 2, 2, (x, y) => x == y ? CHECKER_DARK : CHECKER_LIGHT);
        squares.Repeat = true;
        return squares;
    }

    /// <summary>Paints the lower right half of a square, which marks the corner where a window can be made larger.</summary>
    static Sprite PaintCorner()
    {
        var picture = Texture.Painted("corner", CORNER_SIDE, CORNER_SIDE,
            (x, y) => new Color32(255, 255, 255, (byte)(255 * Maths.Clamp01(x - y + 0.5f))), Filtering.Smooth);
        return Sprite.Whole(picture, MIDDLE, PLAIN_UNIT);
    }
}
