namespace Tarnwel;

// The titan lies in six pieces beside its shaft, in groups of up to three where there is room for them.
public sealed partial class World
{
    /// <summary>Half the width of a piece whose sheet is missing.</summary>
    const float UNPAINTED_WRECK = 48;

    /// <summary>Places of the pieces, and what the names of their sheets have after "titan_wreck_".</summary>
    internal readonly List<(string sheet, float x)> wreckPlan = [];

    /// <summary>Whether the pieces lie in the world already; until then the planner counts with their planned places.</summary>
    bool wreckPlaced;

    /// <summary>
    /// Free ground for the pieces to the left of the shaft, and to the right, as distances from it; NaN for none. Null without a
    /// shaft, and when a save tells where the pieces lie.
    /// </summary>
    internal (float from, float to)[] wreckYards;

    public void PlanTitanWreck(SaveData resume)
    {
        wreckPlan.Clear();
        (wreckPlaced, wreckYards) = (false, null);
        if (float.IsNaN(TitanShaftX)) return;
        if (resume?.world.titan is { } saved && (saved.wrecks.Count > 0 || saved.partsIn > 0))
        {
            foreach (var part in saved.wrecks) KeepWreck(part.sheet, part.x);
            return;
        }
        var yard = new WreckYard(this, TitanShaftX);
        wreckYards = yard.yards;
        var parts = yard.ChoosePlaces();
        if (parts.Count == 0) Log.Error("Разметчик: обломкам Титана нет места у шахты — в этой партии их нет");
        foreach (var (sheet, x) in parts) KeepWreck(sheet, x);
        Log.Info("Разметчик: обломки Титана —" +
            string.Concat(wreckPlan.Select(static part => $" {part.sheet}@{Whole(part.x)}")));
    }

    void KeepWreck(string sheet, float x)
    {
        wreckPlan.Add((sheet, x));
        Keep(SpanAround(x, WreckHalf(sheet)), this);
    }

    /// <summary>Half the width of one of the titan's pieces.</summary>
    public static float WreckHalf(string sheet) =>
        Tex.Maybe("titan_wreck_" + sheet) is [var picture, ..] ? Maths.Round(picture.Rect.W / 2) : UNPAINTED_WRECK;

    public void PlaceTitanWreck(SaveData resume)
    {
        wreckPlaced = true;
        if (resume?.world.titan.wrecks is { Count: > 0 } saved) TitanWreckPart.Resume(this, saved);
        else
            foreach (var (sheet, x) in wreckPlan) TitanWreckPart.Spawn(this, sheet, x);
    }

    /// <summary>
    /// Whether one of the titan's pieces may lie at x. Landmarks that anything may stand in front of keep only their doors free.
    /// </summary>
    /// <param name="bulks">the landmarks' silhouettes</param>
    public bool WreckFree(float x, float half, List<Layout.Bulk> bulks)
    {
        const float CLEAR = 16;
        float lo = x - half - CLEAR, hi = x + half + CLEAR;
        // KeySpansFree adds CLEARANCE to the width that it is given; here CLEAR counts instead.
        if (!KeySpansFree(x, half - CLEARANCE + CLEAR) || ToCave(x) < OFF_CAVE || TouchesCave(lo, hi)) return false;
        if (Touches(lo, hi, TitanShaftX, SHAFT_HALF) || OnBigSpan(lo, hi)) return false;
        if (TouchesWall(lo, hi) || TouchesWallField(lo, hi)) return false;
        for (int side = -1; side <= 1; side += 2)
            for (int k = 1; k <= CaveCount; k++)
                if (seqPileX.TryGetValue((side, k), out float pile) && Touches(lo, hi, pile, IronPile.HALF)) return false;
        return bulks.TrueForAll(bulk => bulk.Behind?.Contains(Layout.Bulk.ANY) == true || bulk.Hi <= lo || bulk.Lo >= hi);
    }
}
