namespace Tarnwel;

// The stones' pictures, painted once into one texture and lit from the upper left.
public sealed partial class Gravel
{
    /// <summary>Frames of a lump that rolls once round, and of a shard that tumbles.</summary>
    const int ROLL_FRAMES = 4, TUMBLE_FRAMES = 4;

    /// <summary>Index in RAMP of the darkest lumps and crumbs.</summary>
    const int STONE = 4;

    /// <summary>Index in RAMP of the shards.</summary>
    const int SHARD = 6;

    /// <summary>Steps in RAMP by which a pit is darker than its stone.</summary>
    const int PIT = 2;

    static readonly Color32[] RAMP =
    [
        new(26, 29, 42), new(44, 49, 66), new(58, 65, 87), new(66, 72, 92),
        new(86, 95, 121), new(118, 129, 158), new(156, 168, 196), new(198, 209, 232),
    ];

    /// <summary>
    /// Shapes of the stones, row by row from the top. The tone of lumps and crumbs depends on the shape's number, so the smallest
    /// crumb is there twice.
    /// </summary>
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

    /// <summary>Paints the stones, unless that is done already.</summary>
    public static void Bake()
    {
        if (lumps != null && lumps[0][0].Lives()) return;
        var rolling = Looks(LUMP_SHAPES, ROLL_FRAMES, (shape, number, frame) =>
        {
            var rim = Rim(shape);
            return new(shape, STONE + number % 2, rim[rim.Count * frame / ROLL_FRAMES]);
        });
        var tumbling = Looks(SHARD_SHAPES, TUMBLE_FRAMES, (shape, _, frame) =>
            new(Mirror(shape, x: frame % 2 == 1, y: frame >= 2), SHARD));
        var lying = Looks(CRUMB_SHAPES, frames: 1, (shape, number, _) => new(shape, STONE + number % 3));

        Look[] all = [.. rolling.Concat(tumbling).Concat(lying).SelectMany(frames => frames)];
        int width = 0, height = all.Max(look => look.Shape.Length);
        foreach (var look in all) (look.Left, width) = (width, width + look.Shape[0].Length + 1);
        var pixels = new Color32[width * height];
        foreach (var look in all) Paint(pixels, width, look);
        var texture = Texture.Painted("gravel", width, height, pixels);
        (lumps, shards, crumbs) = (Cut(texture, rolling), Cut(texture, tumbling), Cut(texture, lying));
    }

    /// <summary>Makes the frames of each shape.</summary>
    /// <param name="look">makes a frame from the shape, the shape's number and the frame's</param>
    static Look[][] Looks(string[][] shapes, int frames, Func<string[], int, int, Look> look) =>
        [.. shapes.Select((shape, number) =>
            Enumerable.Range(0, frames).Select(frame => look(shape, number, frame)).ToArray())];

    static Sprite[][] Cut(Texture texture, Look[][] looks)
    {
        return Array.ConvertAll(looks, frames => Array.ConvertAll(frames, Frame));

        Sprite Frame(Look look) => new(texture, new(look.Left, 0, look.Shape[0].Length, look.Shape.Length), pivot: default);
    }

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
