namespace Tarnwel;

/// <summary>A few runs of columns, both ends included, in order and apart from each other.</summary>
public sealed class ColumnRanges
{
    /// <summary>Room for the runs of two views, each with a hole in it.</summary>
    const int MOST = 4;

    readonly (int Lo, int Hi)[] runs = new (int, int)[MOST];
    int count;

    public ReadOnlySpan<(int Lo, int Hi)> Runs => runs.AsSpan(0, count);

    /// <summary>Number of columns in all runs.</summary>
    public int Columns
    {
        get
        {
            int sum = 0;
            foreach (var (lo, hi) in Runs) sum += hi - lo + 1;
            return sum;
        }
    }

    public void Clear() => count = 0;

    public void CopyFrom(ColumnRanges other)
    {
        other.Runs.CopyTo(runs);
        count = other.count;
    }

    /// <summary>
    /// Adds the run of one view, or joins it to the other view's where they touch. Call it at most twice after Clear: it only looks
    /// at the first run.
    /// </summary>
    public void Join(int lo, int hi)
    {
        if (lo > hi) return;
        if (count == 0) runs[count++] = (lo, hi);
        else if (lo > runs[0].Hi + 1) runs[count++] = (lo, hi);
        else if (hi < runs[0].Lo - 1) (runs[count++], runs[0]) = (runs[0], (lo, hi));
        else runs[0] = (Math.Min(lo, runs[0].Lo), Math.Max(hi, runs[0].Hi));
    }

    /// <summary>Sets these runs to the columns of "whole" that aren't in "holes".</summary>
    public void SetDifference(ColumnRanges whole, ColumnRanges holes)
    {
        count = 0;
        foreach (var (lo, hi) in whole.Runs)
        {
            int from = lo;
            foreach (var hole in holes.Runs)
            {
                if (hole.Hi < from || hole.Lo > hi) continue;
                if (hole.Lo > from) runs[count++] = (from, hole.Lo - 1);
                from = hole.Hi + 1;
            }
            if (from <= hi) runs[count++] = (from, hi);
        }
    }

    /// <summary>Whether a single run holds all of these columns.</summary>
    public bool Holds(int from, int to)
    {
        foreach (var (lo, hi) in Runs)
            if (lo <= from && to <= hi) return true;
        return false;
    }

    /// <summary>Whether any of these columns is in a run.</summary>
    public bool Meets(float from, float to)
    {
        foreach (var (lo, hi) in Runs)
            if (lo <= to && from <= hi) return true;
        return false;
    }

    /// <summary>
    /// Returns the column at this index, counted from 0 through all runs; the last column for a greater index. Fails if there
    /// is no run.
    /// </summary>
    public int At(int index)
    {
        foreach (var (lo, hi) in Runs)
        {
            if (index <= hi - lo) return lo + index;
            index -= hi - lo + 1;
        }
        return runs[count - 1].Hi;
    }
}
