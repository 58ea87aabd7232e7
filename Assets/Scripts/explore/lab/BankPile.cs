using static Tarnwel.LabInsideData;

namespace Tarnwel;

/// <summary>
/// The planks in the pet lab's bank, which is a glass jar: they stand upright on its floor and on each other. All is in whole
/// pixels: columns count from the jar's middle, heights from the ground.
/// </summary>
public sealed partial class BankPile
{
    /// <summary>The jar's first column, the number of its columns, and the left column of a plank in the middle.</summary>
    public const int Col0 = BankCol0, Cols = 52, Mid = -4;

    /// <summary>Stands for a column or a height that doesn't exist.</summary>
    public const int NONE = int.MinValue;

    /// <summary>Width and height of a plank in pixels, and the last column in which it fits.</summary>
    const int PW = MemoryPlank.PW, PH = MemoryPlank.PH, LAST = Col0 + Cols - PW;

    /// <summary>The planks in the jar.</summary>
    public readonly List<Bar> Bars = [];

    /// <summary>The height of the top of each column.</summary>
    readonly int[] surface = new int[Cols];

    /// <summary>Planks that have been cleared away, to be used again.</summary>
    readonly Stack<Bar> spare = [];

    public enum Move { Rest, Fall, Slide }

    public sealed class Bar
    {
        /// <summary>The plank's left column, and the height of its foot.</summary>
        public int X0, H;

        /// <summary>Column and height at which the plank is drawn on its way (they aren't speeds).</summary>
        public float Vx, Vh;

        /// <summary>Place from which the plank has set off, and the seconds since then.</summary>
        public float FromX, FromH, T;

        /// <summary>What the plank does now.</summary>
        public Move M;

        /// <summary>Whether the jar shakes when the plank lands.</summary>
        public bool Lands;

        /// <summary>Index of the plank's picture; −1 for none yet.</summary>
        public int Sprite = -1;

        /// <summary>Lets the plank set off from this point towards its place.</summary>
        public void Start(Move move, float x, float h) => (M, T, Vx, FromX, Vh, FromH) = (move, 0, x, x, h, h);
    }

    /// <summary>Returns the height from which a plank falls into a column.</summary>
    public static int DropFrom(int x0)
    {
        int top = BankMouthY;
        for (int x = Math.Max(x0, Col0); x < Math.Min(x0 + PW, Col0 + Cols); x++) top = Math.Min(top, BankCeil[x - Col0]);
        return top - PH;
    }

    /// <summary>Lays a plank into a column.</summary>
    public Bar Add(int x0)
    {
        Surface(skip: null);
        return Put(x0, Rest(x0) is var h and not NONE ? h : BankFloor[0]);
    }

    /// <summary>Empties the jar and drops n planks into it, one by one.</summary>
    public void Rebuild(int n)
    {
        Clear(turns: 0);
        while (Bars.Count < n && DropColumn() is var x0 and not NONE)
        {
            Add(x0);
            Settle(moved: null);
        }
        foreach (var bar in Bars) bar.Start(Move.Rest, bar.X0, bar.H);
    }

    /// <summary>Returns the plank that can be taken out; null if there is none.</summary>
    public Bar TopFree()
    {
        Bar top = null;
        foreach (var bar in Bars)
            if (Free(bar) && (top == null || bar.H >= top.H)) top = bar;
        return top;
    }

    /// <summary>
    /// Returns the column for the next plank: the middle while it fits there, otherwise the lowest place. NONE when the jar is
    /// full.
    /// </summary>
    public int DropColumn()
    {
        Surface(skip: null);
        if (Under(Mid, Rest(Mid))) return Mid;
        var best = (h: int.MaxValue, off: 0, x0: NONE);
        for (int x0 = Col0; x0 <= LAST; x0++)
        {
            var here = (h: Rest(x0), off: Math.Abs(x0 - Mid), x0);
            if (Under(x0, here.h) && here.CompareTo(best) < 0) best = here;
        }
        return best.x0;
    }

    /// <summary>
    /// Returns the column for the next plank once those in the pending columns have landed; NONE when the jar is full.
    /// </summary>
    /// <param name="scratch">Another pile, which is overwritten: the pending planks land there for a try.</param>
    public int NextColumn(List<int> pending, BankPile scratch)
    {
        scratch.Clear(turn);
        foreach (var bar in Bars) scratch.Put(bar.X0, bar.H);
        foreach (int x0 in pending)
        {
            scratch.Add(x0 == NONE ? Mid : x0);
            scratch.Settle(moved: null);
        }
        return scratch.DropColumn();
    }

    void Clear(int turns)
    {
        foreach (var bar in Bars) spare.Push(bar);
        Bars.Clear();
        turn = turns;
    }

    Bar Put(int x0, int h)
    {
        var bar = spare.Count > 0 ? spare.Pop() : new();
        (bar.X0, bar.H, bar.Lands, bar.Sprite) = (x0, h, false, -1);
        bar.Start(Move.Rest, x0, h);
        Bars.Add(bar);
        return bar;
    }
}
