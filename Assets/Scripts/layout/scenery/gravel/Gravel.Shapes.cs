namespace Tarnwel;

// The stones' pictures, painted once into one texture and lit from the upper left.
public sealed partial class Gravel
{
    const int ROLL_FRAMES = 4, TUMBLE_FRAMES = 4;

    /// <summary>Steps of the ramp of colours: the darker of the stones, the shards, and how much darker a pit is.</summary>
    const int STONE = 4, SHARD = 6, PIT = 2;

    static readonly Color32[] RAMP =
    [
        new(26, 29, 42), new(44, 49, 66), new(58, 65, 87), new(66, 72, 92),
        new(86, 95, 121), new(118, 129, 158), new(156, 168, 196), new(198, 209, 232),
    ];

    /// <summary>Shapes of the stones, row by row from the top.</summary>
    static readonly string[][]
        LUMP_SHAPES = [["##", "##"], ["##.", "###"], [".##", "###", "##."], [".##.", "####", "###."], ["###", "###"]],
        SHARD_SHAPES = [["##"], ["###"], ["#.", ".#"], ["##.", ".##"], [".#", "##"]],
        CRUMB_SHAPES = [["#"], ["#"], ["##"], ["#", "#"]];

    /// <summary>For each shape, its frames.</summary>
    [Lasting(Because.ASSET)] static Sprite[][] lumps, shards, crumbs;

    /// <summary>A frame to be painted. A pit that walks around the rim is what makes a lump roll.</summary>
    sealed record Look(string[] Shape, int Tone, (int X, int Row)? Pit = null)
    {
        /// <summary>Column of the texture in which the frame begins.</summary>
        public int Left;
    }

    static void Bake()
    {
        if (lumps != null && lumps[0][0].Lives()) return;
        var rolling = Looks(LUMP_SHAPES, ROLL_FRAMES, (shape, l, m) =>
            new(shape, STONE + l % 2, Rim(shape) is var rim ? rim[rim.Count * m / ROLL_FRAMES] : null));
        var tumbling = Looks(SHARD_SHAPES, TUMBLE_FRAMES, (shape, _, m) => new(Mirror(shape, m % 2 == 1, m >= 2), SHARD));
        var lying = Looks(CRUMB_SHAPES, 1, (shape, l, _) => new(shape, STONE + l % 3));

        Look[] all = [.. rolling.Concat(tumbling).Concat(lying).SelectMany(frames => frames)];
        int width = 0, height = all.Max(look => look.Shape.Length);
        foreach (var look in all) (look.Left, width) = (width, width + look.Shape[0].Length + 1);
        var pixels = new Color32[width * height];
        foreach (var look in all) Paint(pixels, width, look);
        var texture = Texture.Painted("gravel", width, height, pixels);
        (lumps, shards, crumbs) = (Cut(texture, rolling), Cut(texture, tumbling), Cut(texture, lying));
    }

    static Look[][] Looks(string[][] shapes, int frames, Func<string[], int, int, Look> look) =>
        [.. shapes.Select((shape, l) => Enumerable.Range(0, frames).Select(m => look(shape, l, m)).ToArray())];

    static Sprite[][] Cut(Texture texture, Look[][] looks) => Array.ConvertAll(looks, frames =>
        Array.ConvertAll(frames, look => new Sprite(texture, new(look.Left, 0, look.Shape[0].Length, look.Shape.Length), default)));

    static void Paint(Color32[] pixels, int width, Look look)
    {
        var shape = look.Shape;
        foreach (var (x, row) in Cells(shape))
        {
            bool shaded = Solid(shape, x, row - 1) && Solid(shape, x - 1, row);
            bool lit = Solid(shape, x, row + 1) && Solid(shape, x + 1, row);
            int tone = look.Tone + (lit ? 1 : 0) - (shaded ? 1 : 0) - (look.Pit == (x, row) ? PIT : 0);
            pixels[(shape.Length - 1 - row) * width + look.Left + x] = RAMP[Math.Clamp(tone, 0, RAMP.Length - 1)];
        }
    }

    /// <summary>The outer pixels of a shape, in turn around its middle.</summary>
    static List<(int X, int Row)> Rim(string[] shape)
    {
        var cells = Cells(shape).ToList();
        float midX = cells.Average(c => (float)c.X), midRow = cells.Average(c => (float)c.Row);
        return [.. cells.Where(c => !Inner(c.X, c.Row)).OrderBy(c => Maths.Atan2(c.Row - midRow, c.X - midX))];

        bool Inner(int x, int row) =>
            Solid(shape, x - 1, row) && Solid(shape, x + 1, row) && Solid(shape, x, row - 1) && Solid(shape, x, row + 1);
    }

    static IEnumerable<(int X, int Row)> Cells(string[] shape) =>
        from row in Enumerable.Range(0, shape.Length)
        from x in Enumerable.Range(0, shape[row].Length)
        where Solid(shape, x, row)
        select (x, row);

    static string[] Mirror(string[] shape, bool x, bool y) =>
        [.. (y ? Enumerable.Reverse(shape) : shape).Select(row => x ? string.Concat(Enumerable.Reverse(row)) : row)];

    static bool Solid(string[] shape, int x, int row) =>
        row >= 0 && row < shape.Length && x >= 0 && x < shape[row].Length && shape[row][x] == '#';
}
