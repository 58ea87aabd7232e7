using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// The visible part of a picture in a few rectangles. Large sprites are drawn by them: clear stretches are left out, and solid
/// ones aren't blended, which takes a fifth of the time on a software driver.
/// </summary>
sealed class InkTiles
{
    /// <summary>Width and height, in texels, of the squares into which the picture is cut first.</summary>
    const int SQUARE = 8;

    /// <summary>A rectangle, in texels from the sprite's lower left corner, and whether nothing shows through it.</summary>
    public readonly record struct Tile(RectInt Place, bool Solid);

    enum Ink { None, Solid, Mixed }

    readonly List<Tile> tiles = [];

    // Room to work in: a row of texels; what is in each square of a row; and the number of the last tile that begins at each.
    static Color32[] row = [];
    static Ink[] squares = [];
    static int[] last = [];

    /// <summary>Texels in solid tiles.</summary>
    public int SolidArea { get; private set; }

    public ReadOnlySpan<Tile> All => CollectionsMarshal.AsSpan(tiles);

    /// <summary>Cuts up a part of a texture, which must lie inside.</summary>
    public void Read(Texture texture, RectInt part)
    {
        tiles.Clear();
        SolidArea = 0;
        int across = (part.W + SQUARE - 1) / SQUARE;
        if (row.Length < part.W) (row, squares, last) = (new Color32[part.W], new Ink[across], new int[across]);
        last.AsSpan().Fill(-1);
        for (int bottom = 0; bottom < part.H; bottom += SQUARE)
        {
            int high = Math.Min(SQUARE, part.H - bottom);
            for (int y = bottom; y < bottom + high; y++)
            {
                texture.CopyRow(part.X, part.Y + y, row.AsSpan(0, part.W));
                for (int i = 0; i < across; i++)
                {
                    if (y > bottom && squares[i] == Ink.Mixed) continue;
                    var found = InkOf(row.AsSpan(i * SQUARE, Math.Min(SQUARE, part.W - i * SQUARE)));
                    squares[i] = y == bottom || found == squares[i] ? found : Ink.Mixed;
                }
            }
            for (int from = 0, to; from < across; from = to)
            {
                for (to = from + 1; to < across && squares[to] == squares[from];) to++;
                int left = from * SQUARE, wide = Math.Min(to * SQUARE, part.W) - left;
                if (squares[from] != Ink.None) Add(new(left, bottom, wide, high), squares[from] == Ink.Solid, ref last[from]);
            }
        }
    }

    /// <summary>Adds a tile, or makes the last one that begins at the same column higher.</summary>
    void Add(RectInt place, bool solid, ref int last)
    {
        if (solid) SolidArea += place.W * place.H;
        if (last >= 0 && tiles[last] is var (below, was) && was == solid && (below.W, below.Top) == (place.W, place.Y))
        {
            tiles[last] = new(below with { H = below.H + place.H }, solid);
            return;
        }
        last = tiles.Count;
        tiles.Add(new(place, solid));
    }

    static Ink InkOf(ReadOnlySpan<Color32> texels)
    {
        if (!MemoryMarshal.Cast<Color32, uint>(texels).ContainsAnyExcept(0u)) return Ink.None;
        foreach (var texel in texels)
            if (texel.A != 255) return Ink.Mixed;
        return Ink.Solid;
    }
}
