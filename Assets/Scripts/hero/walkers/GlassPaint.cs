namespace Tarnwel;

/// <summary>
/// Sheets with the glass of cabins and helmets in a player's colour. Highlights stay as they are drawn, and so do the dark rims
/// of a cabin's panes.
/// </summary>
public static partial class GlassPaint
{
    [Lasting(Because.ASSET)]
    static readonly Dictionary<(string Sheet, int Glass, bool Helmet), Sprite[]> cache = [];

    [Lasting(Because.ASSET)] static readonly Dictionary<Sprite, Sprite> drawn = [];

    /// <summary>Returns the sheet's own frame of which this one is a painted copy. Returns any other frame itself.</summary>
    public static Sprite AsDrawn(Sprite frame) => drawn.GetValueOrDefault(frame, frame);

    /// <summary>Paints the glass of a walker; returns null if there is no such sheet.</summary>
    /// <param name="glass">Number of the colour in Seat.GLASS. 0 leaves the sheet as it is drawn.</param>
    public static Sprite[] Frames(string sheet, int glass) => Get(sheet, glass, helmet: false);

    /// <summary>Like Frames, for the glass of a helmet.</summary>
    public static Sprite[] Helmet(string sheet, int glass) => Get(sheet, glass, helmet: true);

    static Sprite[] Get(string sheet, int glass, bool helmet)
    {
        var frames = Tex.Maybe(sheet);
        if (frames == null || glass < 1 || glass >= Seat.GLASS.Length || App.NoGraphics) return frames;
        if (cache.TryGetValue((sheet, glass, helmet), out var painted)) return painted;
        return cache[(sheet, glass, helmet)] = Paint(frames, glass, helmet);
    }

    static Sprite[] Paint(Sprite[] frames, int glass, bool helmet)
    {
        var source = frames[0].Texture;
        if (!source.Readable) return frames;
        var painted = new Texture(source.Width, source.Height) { Name = source.Name };
        var px = painted.Pixels;
        source.TryRead(new(0, 0, source.Width, source.Height), px);
        foreach (var frame in frames)
        {
            var part = new RectInt(Maths.RoundInt(frame.Rect.X), Maths.RoundInt(frame.Rect.Y), Maths.RoundInt(frame.Rect.W),
                Maths.RoundInt(frame.Rect.H));
            // Visor paints its glass itself; Cabin only finds the pixels.
            if (helmet) Visor(px, source.Width, part, Seat.GLASS[glass]);
            else foreach (int i in Cabin(px, source.Width, part)) px[i] = Repaint(px[i], Seat.GLASS[glass], helmet: false);
        }
        painted.Apply();
        return Array.ConvertAll(frames, frame => Copy(frame, painted));
    }

    static Sprite Copy(Sprite frame, Texture painted)
    {
        var copy = new Sprite(painted, frame.Rect, frame.Pivot, frame.PixelsPerUnit) { Name = frame.Name };
        PackSaddle.Alias(copy, frame);
        drawn[copy] = frame;
        return copy;
    }
}
