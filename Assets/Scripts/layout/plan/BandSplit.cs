namespace Tarnwel;

/// <summary>
/// Shares one side's large things out among the bands of ground behind its caves, in their order and as evenly as there is room.
/// </summary>
/// <param name="widths">Pixels of ground of each thing, with the gap behind it.</param>
/// <param name="lengths">Length in pixels of each band, the nearest to the base first. Only the last one may overflow.</param>
/// <param name="start">Pixels that every band needs in front of its first thing.</param>
/// <param name="arena">Pixels that the last thing needs behind it.</param>
/// <param name="firstStays">Whether the first thing must stand in the first band.</param>
/// <param name="outer">Index of a thing that must stand in one of the two outermost bands; −1 for none.</param>
sealed class BandSplit(float[] widths, float[] lengths, float start, float arena, bool firstStays, int outer)
{
    /// <summary>Minimum difference by which a split must be better to replace an earlier one.</summary>
    const float BETTER = 0.0001f;

    readonly int[] cuts = new int[lengths.Length + 1];
    int[] best;
    float least = float.MaxValue;

    /// <summary>Index of each band's first thing, and the end of the last band; null if no split fits.</summary>
    public int[] Best()
    {
        cuts[^1] = widths.Length;
        if (lengths.Length == 1) return cuts;
        TryCuts(1);
        return best;
    }

    /// <summary>Tries all ways to share the things that are left among this band and those behind it.</summary>
    void TryCuts(int band)
    {
        if (band == lengths.Length)
        {
            Weigh();
            return;
        }
        int lowest = band == 1 && firstStays ? 1 : cuts[band - 1];
        for (int cut = lowest; cut <= widths.Length; cut++)
        {
            cuts[band] = cut;
            TryCuts(band + 1);
        }
    }

    /// <summary>Keeps the present split if it is the best so far: the one whose fullest band is least full.</summary>
    void Weigh()
    {
        int bands = lengths.Length;
        if (outer >= 0 && bands >= 3 && outer < cuts[bands - 2]) return;
        float cost = 0;
        for (int j = 0; j < bands; j++)
        {
            float length = Math.Max(1, lengths[j]), used = Used(cuts[j], cuts[j + 1]);
            if (j < bands - 1 && used > length) return;
            cost = Math.Max(cost, used / length);
        }
        if (cost >= least - BETTER) return;
        (least, best) = (cost, [.. cuts]);
    }

    float Used(int from, int end)
    {
        float used = start;
        for (int i = from; i < end; i++) used += widths[i];
        return from < end && end == widths.Length ? used + arena : used;
    }
}
