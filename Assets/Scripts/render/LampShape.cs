namespace Tarnwel;

/// <summary>The pixels of a signal lamp of one size.</summary>
public sealed class LampShape
{
    /// <param name="At">Column and row, from the lower left.</param>
    /// <param name="Tone">Brightness as a share of the lamp's colour.</param>
    public readonly record struct Dot(Vector2 At, float Tone);

    /// <summary>The pixels by rows, from the top: B is the body, H its highlight, D is in shade, F in deep shade.</summary>
    static readonly LampShape
        SMALL = new(
            "BH",
            "BB"),
        MID = new(
            ".H.",
            "BBB",
            "DBD"),
        BIG = new(
            ".HB.",
            "BHBD",
            "BBBD",
            "DDDF"),
        HUGE = new(
            "..H..",
            ".HBB.",
            "BHBBD",
            "BBBBD",
            "DBBBD",
            "FDDDF");

    readonly Dictionary<Color32, Texture> pictures = [];

    LampShape(params string[] rows)
    {
        (Width, Height) = (rows[0].Length, rows.Length);
        Dots = [.. from y in Enumerable.Range(0, Height) from x in Enumerable.Range(0, Width)
            where rows[Height - 1 - y][x] != '.' select new Dot(new(x, y), Tone(rows[Height - 1 - y][x]))];
    }

    public int Width { get; }
    public int Height { get; }
    public Dot[] Dots { get; }

    /// <summary>Limits a lamp's height in pixels to those that can be drawn.</summary>
    public static int Clamp(int height) => Math.Clamp(height, 2, 6);

    /// <summary>Returns the lamp for a height in pixels. There is none of 5: it gets the one of 6.</summary>
    public static LampShape Of(int height) => Clamp(height) switch { 2 => SMALL, 3 => MID, 4 => BIG, _ => HUGE };

    static float Tone(char part) => part switch { 'B' => 0.8f, 'H' => 1, 'D' => 0.57f, _ => 0.37f };

    public Texture Picture(Color tint)
    {
        if (pictures.TryGetValue(tint, out var known) && known.Lives()) return known;
        var picture = new Texture(Width, Height) { Name = "lamp" };
        foreach (var (at, tone) in Dots) picture[(int)at.X, (int)at.Y] = (tint * tone).WithAlpha(1);
        picture.Apply();
        return pictures[tint] = picture;
    }
}
