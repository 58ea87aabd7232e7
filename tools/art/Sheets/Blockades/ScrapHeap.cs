using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Builds a blockade from sand and scrap, back to front, and notes to which piece each pixel belongs. The game takes it apart by
/// four pictures: the whole, its soil, its rigid pieces, and codes that number the pieces and mark what blinks and swings.
/// </summary>
sealed class ScrapHeap
{
    public const int Wide = 132, High = 116;

    /// <summary>The green channel of the codes: how a piece comes down.</summary>
    public enum Fall { Drops, Crumbles, Rolls }

    /// <summary>The blue channel of the codes: what a pixel belongs to. From the hook the game hangs a wire.</summary>
    public enum Mark { None, Visor, Lamp, Hook }

    /// <summary>Glass that the game lets blink.</summary>
    public static readonly Ramp VisorGlass = Ramp.Glass.Stained(Ramp.Rubber);

    readonly Canvas whole = Blank(), sand = Blank();

    /// <summary>The piece or the soil that was put last, alone.</summary>
    Canvas fresh = Blank();

    /// <summary>For each pixel the number of the piece that it belongs to, 0 for soil: the red channel of the codes.</summary>
    readonly int[,] owner = new int[Wide, High];
    readonly Mark[,] marks = new Mark[Wide, High];

    /// <summary>How each piece comes down, by its number. Number 0 stands for the soil.</summary>
    readonly List<Fall> falls = [Fall.Drops];

    static Canvas Blank() => new(Wide, High, Wide / 2, 0);

    public static Sheet[] Sheets(string name, Action<ScrapHeap> build)
    {
        var heap = new Lazy<ScrapHeap>(() =>
        {
            var made = new ScrapHeap();
            build(made);
            made.Finish();
            return made;
        });
        Sheet Of(string suffix, Action<ScrapHeap, Canvas> paint) =>
            new(name + suffix, Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => paint(heap.Value, c), outlined: false);
        return
        [
            Of("", (h, c) => c.Lay(h.whole)),
            Of("_soil", (h, c) => h.PaintSoil(c)),
            Of("_parts", (h, c) => c.Take(h.whole, (x, y) => h.owner[x + Wide / 2, y] > 0)),
            Of("_ids", (h, c) => h.PaintCodes(c)),
        ];
    }

    /// <summary>Puts soil on the heap, which pours when the heap falls. Scrap that comes out of it gets dusty.</summary>
    public void Soil(Piece piece)
    {
        piece.Put(sand, relief: 0);
        Put(piece, number: 0, at: default, turn: 0, relief: 0);
        whole.Repaint((x, y, ramp) => ramp.Solid && NearSand(x + Wide / 2, y) ? ramp.Stained(Ramp.Dust) : ramp);
    }

    /// <summary>Whether a pixel belongs to unmarked scrap and lies 1 to 3 pixels above the soil that was put last.</summary>
    bool NearSand(int x, int y)
    {
        int below = y - 1 - (int)(3 * Noise.At(x * .4f, y * .1f));
        return below >= 0 && owner[x, y] > 0 && marks[x, y] == Mark.None
            && owner[x, below] == 0 && fresh.Cell(x, below, out _) != null;
    }

    /// <summary>Puts a rigid piece onto the heap, with its origin at x and y.</summary>
    /// <param name="turn">Radians to the left.</param>
    /// <param name="fall">How it comes down when the heap collapses.</param>
    public void Scrap(Piece piece, float x, float y, float turn = 0, Fall fall = Fall.Drops)
    {
        falls.Add(fall);
        Put(piece, falls.Count - 1, V(x, y), turn, relief: 3);
    }

    /// <summary>Marks a pixel, after all pieces over it have been put; x counts from the heap's middle.</summary>
    public void Note(Mark mark, int x, int y) => marks[x + Wide / 2, y] = mark;

    void Put(Piece piece, int number, Vector2 at, float turn, int relief)
    {
        var alone = fresh = Blank();
        piece.Put(alone, at, turn, relief: 0);
        if (number > 0) DarkenAround(alone);
        piece.Put(whole, at, turn, relief: relief);
        foreach (var (x, y) in Pixels())
            if (alone.Cell(x, y, out _) is { } ramp)
                (owner[x, y], marks[x, y]) =
                    (number, ramp == VisorGlass || ramp == VisorGlass.HalfDarker ? Mark.Visor : Mark.None);
    }

    /// <summary>A dark line sets a piece off from what it lies on.</summary>
    void DarkenAround(Canvas piece)
    {
        bool Solid(int x, int y) => Inside(x, y) && piece.Cell(x, y, out _) is { Solid: true };
        foreach (var (x, y) in Pixels())
            if (!Solid(x, y) && (Solid(x - 1, y) || Solid(x + 1, y) || Solid(x, y - 1) || Solid(x, y + 1)))
                whole.Brighten(x - Wide / 2, y, -2);
    }

    /// <summary>Draws the heap's outline, and gives each pixel of it to the piece that it runs along.</summary>
    void Finish()
    {
        var empty = Pixels().Where(p => whole.Cell(p.X, p.Y, out _) == null).ToArray();
        var before = (int[,])owner.Clone();
        whole.Outline();
        int Of(int x, int y) => Inside(x, y) ? before[x, y] : 0;
        foreach (var (x, y) in empty)
            if (whole.Cell(x, y, out _) != null)
                owner[x, y] = ((int[])[Of(x, y - 1), Of(x - 1, y), Of(x + 1, y), Of(x, y + 1)]).Max();
    }

    /// <summary>There is sand beneath the pieces too, so that they rest on something.</summary>
    void PaintSoil(Canvas c)
    {
        c.Lay(sand);
        c.Take(whole, (x, y) => owner[x + Wide / 2, y] == 0);
    }

    void PaintCodes(Canvas c)
    {
        foreach (var (x, y) in Pixels())
        {
            int code = owner[x, y] << 16 | (int)falls[owner[x, y]] << 8 | (int)marks[x, y];
            if (code != 0) c.Dot(x - Wide / 2, y, Ramp.Lamp(code, code, code, code), Tone.Base);
        }
    }

    static bool Inside(int x, int y) => x >= 0 && x < Wide && y >= 0 && y < High;
    static IEnumerable<(int X, int Y)> Pixels() => Enumerable.Range(0, Wide * High).Select(i => (i % Wide, i / Wide));
}
