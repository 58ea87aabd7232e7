namespace Tarnwel.Engine;

/// <summary>
/// A font's texture: letters are drawn into rows of cells as they are first shown. When it is full, an empty one takes its place.
/// </summary>
sealed class GlyphSheet(Font font)
{
    const int START_SIZE = 256, MAX_SIZE = 2048;

    /// <summary>
    /// Opacity for each coverage from 0 to 255. Soft edges are made fainter: nearly all letters are light on dark ground, and
    /// would otherwise look swollen, since they are mixed in linear light.
    /// </summary>
    static readonly byte[] ALPHA = [.. Enumerable.Range(0, 256).Select(a => (byte)MathF.Round(MathF.Pow(a / 255f, 1.5f) * 255))];

    Texture texture = Make(START_SIZE);

    /// <summary>The letter that is being drawn: the coverage of each pixel.</summary>
    byte[] coverage = new byte[64 * 64];

    /// <summary>Place of the next cell, and the height of the highest cell in its row.</summary>
    int nextX = 1, rowY = 1, rowHeight;
    bool changed;

    /// <summary>Version of the texture; it changes when letters drawn earlier have lost their places.</summary>
    public int Version { get; private set; }

    /// <summary>
    /// False if the texture has its largest size: a text with more letters than fit would make it rebuild itself for ever.
    /// </summary>
    public bool CanGrow => texture.Width < MAX_SIZE;

    /// <summary>The texture with all letters drawn so far.</summary>
    public Texture Texture
    {
        get
        {
            if (changed) texture.Apply();
            changed = false;
            return texture;
        }
    }

    /// <summary>Size of a pixel as a share of the texture's.</summary>
    public Vector2 Texel => new(1f / texture.Width, 1f / texture.Height);

    public void SetFilter(Filtering filter) => texture.Filter = filter;

    /// <summary>Returns the part of the texture that shows a letter, which is drawn there first if need be.</summary>
    public RectInt CellOf(Glyph glyph, SizedFont size)
    {
        if (glyph.DrawnIn == Version) return glyph.Cell;
        glyph.Cell = Reserve(glyph.Ink.W, glyph.Ink.H);
        glyph.DrawnIn = Version;
        Draw(glyph, size);
        return glyph.Cell;
    }

    RectInt Reserve(int width, int height)
    {
        if (nextX + width + 1 > texture.Width) (nextX, rowY, rowHeight) = (1, rowY + rowHeight + 1, 0);
        if (rowY + height + 1 > texture.Height || width + 2 > texture.Width) Grow(Math.Max(width, height) + 2);
        var cell = new RectInt(nextX, rowY, width, height);
        nextX += width + 1;
        rowHeight = Math.Max(rowHeight, height);
        return cell;
    }

    /// <summary>
    /// Replaces the texture by an empty one, which is larger if it may still grow. Letters are drawn again when they are next
    /// shown.
    /// </summary>
    /// <param name="least">The smallest width and height that will do.</param>
    void Grow(int least)
    {
        int size = Math.Min(MAX_SIZE, texture.Width * 2);
        while (size < least) size *= 2;
        Filtering filter = texture.Filter;
        texture.Discard();
        texture = Make(size);
        texture.Filter = filter;
        (nextX, rowY, rowHeight) = (1, 1, 0);
        Version++;
        font.TellRebuilt();
    }

    void Draw(Glyph glyph, SizedFont size)
    {
        RectInt cell = glyph.Cell;
        int width = cell.W - size.Smear;
        if (width <= 0 || cell.H <= 0) return;
        if (coverage.Length < width * cell.H) coverage = new byte[width * cell.H];
        Span<byte> letter = coverage.AsSpan(0, width * cell.H);
        letter.Clear();
        glyph.Face.Draw(glyph.Index, size.Pixels, letter, width, cell.H);
        Span<Color32> pixels = texture.Pixels;
        for (int y = 0; y < cell.H; y++)
            for (int x = 0; x < cell.W; x++)
            {
                byte alpha = Thickened(letter.Slice((cell.H - 1 - y) * width, width), x, size.Smear);
                alpha = font.Pixelated ? alpha >= 128 ? (byte)255 : (byte)0 : ALPHA[alpha];
                pixels[(cell.Y + y) * texture.Width + cell.X + x] = new(255, 255, 255, alpha);
            }
        changed = true;
    }

    /// <summary>Opacity of a pixel in a letter that is thickened by some columns, for a font without a bold face.</summary>
    static byte Thickened(ReadOnlySpan<byte> row, int x, int smear)
    {
        byte most = 0;
        for (int from = Math.Max(0, x - smear); from <= x && from < row.Length; from++) most = Math.Max(most, row[from]);
        return most;
    }

    static Texture Make(int size)
    {
        var made = new Texture(size, size) { Name = "letters", Filter = Filtering.Smooth };
        made.Pixels.Fill(new(255, 255, 255, 0));
        return made;
    }
}
