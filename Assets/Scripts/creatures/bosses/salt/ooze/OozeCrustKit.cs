namespace Tarnwel;

/// <summary>The plates of the ooze's crust, and the spikes that the upper ones carry.</summary>
public static class OozeCrustKit
{
    /// <summary>A spike of salt.</summary>
    /// <param name="Cell">Number of the plate that carries it.</param>
    /// <param name="BaseX">Column of its foot. Columns are counted within the spike's own picture.</param>
    /// <param name="Px">Its pixels in threes: column, row above the body's surface, shade of salt from 0, the darkest, to 6.</param>
    public sealed record Spike(int Cell, float BaseX, sbyte[] Px);

    /// <summary>The plates' middles, in the coordinates of <see cref="OozeBodyData"/>: from the ooze's foot.</summary>
    public static readonly Vector2[] SEEDS =
    [
        new(-12.1f, 112.9f), new( 19.6f,  98.6f), new(  6.0f,  15.4f), new( 17.0f,  35.3f), new(-14.8f,  44.4f),
        new( 11.7f,  78.2f), new( -9.8f, 123.5f), new(  3.0f,  43.3f), new(-33.9f, 134.3f), new(-31.3f, 108.4f),
        new(-54.9f,  84.5f), new( -7.8f,  77.5f), new(-63.2f,  92.2f), new( 39.1f,  44.6f), new(-34.8f,  65.4f),
        new(-44.6f,  88.6f), new( -6.7f,  96.0f), new(  5.5f,  56.5f), new( 14.2f,  68.2f), new(-25.1f, 125.1f),
        new(-37.3f,  81.0f), new(-40.6f,  49.8f), new(-12.0f,  26.9f), new(-22.1f,  70.6f), new(-10.3f,  66.5f),
        new(-19.2f, 105.3f), new(  4.4f, 119.1f), new( 23.2f,  59.9f), new(-11.4f,  54.4f), new(-27.1f,  86.3f),
    ];

    /// <summary>The plates in the order in which rockets are aimed at them.</summary>
    public static readonly int[] ORDER =
        [.. Enumerable.Range(0, SEEDS.Length).OrderByDescending(i => OozeBodyData.Score(SEEDS[i]))];

    /// <summary>
    /// A spike's plate, the column of its foot for a boss on the right and on the left of the base, the number of its pixels, and
    /// the columns by which it leans to the right with each row (on the left: to the left).
    /// </summary>
    static readonly (int Cell, int Foot, int FootLeft, int Pixels, float Lean)[] SHAPES =
    [
        ( 0, 4, 5, 25,  0.15f),
        ( 1, 4, 5, 26,  0.40f),
        ( 6, 4, 5, 25,  0.25f),
        ( 8, 6, 4, 28, -0.25f),
        ( 9, 4, 4, 16, -0.15f),
        (12, 7, 4, 27, -0.45f),
        (15, 4, 4, 17, -0.20f),
        (16, 4, 4, 21,  0.20f),
        (19, 4, 4, 25,  0.00f),
        (25, 4, 4, 27,  0.10f),
        (26, 4, 5, 20,  0.35f),
    ];

    /// <summary>The spikes of a boss on the right of the base, and of one on the left.</summary>
    public static readonly Spike[]
        SPIKES = [.. SHAPES.Select(s => Grow(s.Cell, s.Foot, s.Pixels, s.Lean))],
        SPIKES_L = [.. SHAPES.Select(s => Grow(s.Cell, s.FootLeft, s.Pixels, -s.Lean))];

    /// <summary>Makes a spike of the pixels that lie nearest to its leaning axis, and lights it from the left.</summary>
    static Spike Grow(int cell, int foot, int pixels, float lean)
    {
        // The pixels among which the spike's are chosen: the first column, and how many columns and rows.
        const int FIRST = 2, COLUMNS = 7, ROWS = 9;

        // Pixels by which the spike gets narrower with each row.
        const float TAPER = 0.27f;
        float Aside((int X, int Y) p) => p.X + 0.25f - foot - lean * p.Y;
        var taken = Enumerable.Range(0, COLUMNS * ROWS).Select(i => (X: FIRST + i % COLUMNS, Y: i / COLUMNS))
            .OrderBy(p => Math.Abs(Aside(p)) + TAPER * p.Y).Take(pixels).ToList();
        return new(cell, foot, [.. taken.SelectMany(p => new[] { (sbyte)p.X, (sbyte)p.Y, (sbyte)Shade(p) })]);

        // The left edge is light, the right one dark; between them a light face meets a dark one.
        int Shade((int X, int Y) p)
        {
            if (!taken.Contains((p.X - 1, p.Y))) return 5;
            if (!taken.Contains((p.X + 1, p.Y))) return 1;
            return Aside(p) < 0.5f ? 6 : 2;
        }
    }
}
