namespace Tarnwel;

/// <summary>
/// Sheets with the glass of cabins and helmets in a player's colour. Highlights stay as they are drawn, and so do the dark rims
/// of a cabin's panes.
/// </summary>
public static partial class GlassPaint
{
    /// <summary>
    /// Painted frames by their sheet. One that was never needed is null: painting a whole sheet can take as long as a frame of the
    /// game.
    /// </summary>
    [Lasting(Because.ASSET)]
    static readonly Dictionary<(string Sheet, int Glass, bool Helmet), Sprite[]> cache = [];

    /// <summary>For each painted frame the sheet's own one.</summary>
    [Lasting(Because.ASSET)] static readonly Dictionary<Sprite, Sprite> drawn = [];

    /// <summary>Returns the sheet's own frame of which this one is a painted copy. Returns any other frame itself.</summary>
    public static Sprite AsDrawn(Sprite frame) => drawn.GetValueOrDefault(frame, frame);

    /// <summary>
    /// Paints the glass of a walker in one frame, the nearest that there is to this number; returns null if there is no such sheet.
    /// </summary>
    /// <param name="glass">Number of the colour in Seat.GLASS. 0 leaves the frame as it is drawn.</param>
    public static Sprite Frame(string sheet, int number, int glass) => One(sheet, number, glass, helmet: false);

    /// <summary>Like Frame, for the glass of a helmet.</summary>
    public static Sprite HelmetFrame(string sheet, int number, int glass) => One(sheet, number, glass, helmet: true);

    /// <summary>
    /// Like HelmetFrame, for all frames of a sheet. The long sheets of a pilot who climbs are painted frame by frame instead.
    /// </summary>
    public static Sprite[] Helmet(string sheet, int glass)
    {
        var frames = Tex.Maybe(sheet);
        if (!Paints(frames, glass)) return frames;
        var painted = CacheOf(sheet, frames, glass, helmet: true);
        for (int i = 0; i < frames.Length; i++) painted[i] ??= Paint(frames[i], glass, helmet: true);
        return painted;
    }

    static Sprite One(string sheet, int number, int glass, bool helmet)
    {
        if (Tex.Maybe(sheet) is not { } frames) return null;
        int i = Math.Clamp(number, 0, frames.Length - 1);
        if (!Paints(frames, glass)) return frames[i];
        return CacheOf(sheet, frames, glass, helmet)[i] ??= Paint(frames[i], glass, helmet);
    }

    static bool Paints(Sprite[] frames, int glass) =>
        frames != null && glass >= 1 && glass < Seat.GLASS.Length && !App.NoGraphics && frames[0].Texture.Readable;

    static Sprite[] CacheOf(string sheet, Sprite[] frames, int glass, bool helmet) =>
        cache.TryGetValue((sheet, glass, helmet), out var known) ? known : cache[(sheet, glass, helmet)] = new Sprite[frames.Length];

    static Sprite Paint(Sprite frame, int glass, bool helmet)
    {
        var part = new RectInt(Maths.RoundInt(frame.Rect.X), Maths.RoundInt(frame.Rect.Y), Maths.RoundInt(frame.Rect.W),
            Maths.RoundInt(frame.Rect.H));
        var painted = new Texture(part.W, part.H) { Name = frame.Texture.Name };
        var px = painted.Pixels;
        frame.Texture.TryRead(part, px);
        var whole = new RectInt(0, 0, part.W, part.H);
        // Visor paints its glass itself; Cabin only finds the pixels.
        if (helmet) Visor(px, part.W, whole, Seat.GLASS[glass]);
        else foreach (int i in Cabin(px, part.W, whole)) px[i] = Repaint(px[i], Seat.GLASS[glass], helmet: false);
        painted.Apply();
        return Copy(frame, painted);
    }

    static Sprite Copy(Sprite frame, Texture painted)
    {
        var copy = new Sprite(painted, new(0, 0, painted.Width, painted.Height), frame.Pivot, frame.PixelsPerUnit)
        {
            Name = frame.Name,
        };
        PackSaddle.Alias(copy, frame);
        drawn[copy] = frame;
        return copy;
    }
}
