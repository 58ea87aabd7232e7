namespace Tarnwel;

// Islands: between each two caves of a side a strait cuts the land.
public sealed partial class World
{
    const float STRAIT_FROM = 1250, STRAIT_STEP = 10;

    public void PlanStraits()
    {
        StraitPlan.Clear();
        if (Biomes.Current.Water)
            for (int side = -1; side <= 1; side += 2)
                for (int k = 0; k <= CaveCount; k++) PlanStrait(side, k);
        StraitPlan.Sort(static (a, b) => a.lo.CompareTo(b.lo));
        if (StraitPlan.Count > 0)
            Log.Info("Разметчик: проливы " + string.Join(' ', StraitPlan.Select(static s => $"{Whole(s.lo)}…{Whole(s.hi)}")));
        Water.Sync(BiomeRoot, groundLayer);
    }

    void PlanStrait(int side, int k)
    {
        const float HALF = STRAIT_WIDTH / 2;
        float lo = HALF + (k == 0 ? STRAIT_FROM : CaveAt(k) + CaveRing);
        float hi = -HALF + (k < CaveCount ? CaveAt(k + 1) - CaveRing : HalfOf(side) - EDGE_PAD);
        float middle = (CaveAt(k) + CaveAt(k + 1)) / 2, keep = BIG_GAP + STRAIT_BEACH;
        for (float away = 0; away <= (hi - lo) / 2; away += STRAIT_STEP)
            for (int way = 1; way >= -1; way -= 2)
            {
                float at = middle + away * way;
                if (at < lo || at > hi || !StraitFree(at * side, keep + HALF)) continue;
                float x = Maths.Round(at) * side;
                StraitPlan.Add(Around(x, HALF));
                doorSpans.Add(Around(x, HALF + keep));
                return;
            }
        Log.Warn($"Разметчик: проливу на Константе {k} {SideWord(side)} нет места — острова сливаются");
    }
}
