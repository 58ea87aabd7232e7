namespace Tarnwel;

// Small white shapes of the co-op page, and devices taken apart into their edge and their keys.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// The two parts of a device's picture: its edge, which is all that is connected to the picture's rim, and its keys.
    /// </summary>
    sealed record DeviceParts(Sprite Edge, Sprite Keys);

    /// <summary>Parts of the devices by picture; null for a picture that can't be taken apart.</summary>
    [Lasting(Because.ASSET)] static readonly Dictionary<string, DeviceParts> devParts = [];

    static Sprite Chevron(bool right) => PaintOwned(4, 8, (x, y) =>
    {
        int column = right ? x : 3 - x;
        return y >= column && y <= 7 - column ? WHITE_TEXEL : default;
    });

    static Sprite SwatchSprite(int side) => PaintOwned(side, side, (x, y) => Corner(x, y, side) ? default : WHITE_TEXEL);
    static Sprite SwatchFrame(int side) => Outline(side, side, cut: 1);

    /// <summary>Whether a point is one of a square's four corner pixels.</summary>
    static bool Corner(int x, int y, int side) => (x == 0 || x == side - 1) && (y == 0 || y == side - 1);

    /// <summary>Paints the outline of a rectangle whose corners are cut by some pixels.</summary>
    static Sprite Outline(int w, int h, int cut) => PaintOwned(w, h, (x, y) =>
    {
        var (row, column) = Depth(x, y, w, h);
        return row + column >= cut && (row == 0 || column == 0 || row + column == cut) ? WHITE_TEXEL : default;
    });

    static DeviceParts DevParts(string name)
    {
        if (devParts.TryGetValue(name, out var known) && (known == null || known.Edge.Lives())) return known;
        return devParts[name] = TakeApart(Tex.One(name));
    }

    /// <summary>Marks the pixels that are connected to the rim of a drawing.</summary>
    internal static bool[] EdgeOf(bool[] ink, int w, int h)
    {
        int left = w, low = h, right = -1, high = -1;
        for (int i = 0; i < ink.Length; i++)
        {
            if (!ink[i]) continue;
            (left, right) = (Math.Min(left, i % w), Math.Max(right, i % w));
            (low, high) = (Math.Min(low, i / w), Math.Max(high, i / w));
        }

        var edge = new bool[ink.Length];
        var open = new Stack<int>();
        void Reach(int x, int y)
        {
            if (x < left || y < low || x > right || y > high || !ink[y * w + x] || edge[y * w + x]) return;
            edge[y * w + x] = true;
            open.Push(y * w + x);
        }
        for (int x = left; x <= right; x++)
            for (int y = low; y <= high; y++)
                if (x == left || x == right || y == low || y == high) Reach(x, y);
        while (open.TryPop(out int at))
            for (int i = 0; i < 9; i++) Reach(at % w + i % 3 - 1, at / w + i / 3 - 1);
        return edge;
    }

    static DeviceParts TakeApart(Sprite whole)
    {
        if (!whole.Lives()) return null;
        int w = (int)whole.Rect.W, h = (int)whole.Rect.H;
        if (whole.Texture.Read(new RectInt((int)whole.Rect.X, (int)whole.Rect.Y, w, h)) is not { } pixels) return null;
        bool[] ink = Array.ConvertAll(pixels, p => p.A > 0), edge = EdgeOf(ink, w, h);
        return new(
            PaintShared(w, h, (x, y) => edge[y * w + x] ? WHITE_TEXEL : default),
            PaintShared(w, h, (x, y) => ink[y * w + x] && !edge[y * w + x] ? WHITE_TEXEL : default));
    }
}
