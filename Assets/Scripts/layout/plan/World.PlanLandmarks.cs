namespace Tarnwel;

// Plans the large things before anything else of the map, and keeps the ground around them.
// SharedRandom has the party's seed by then: see PlanMap.
public sealed partial class World
{
    /// <summary>Half the width in pixels of the backpack workshop, as it is drawn.</summary>
    const float WORKSHOP_DRAWN_HALF = 190;

    /// <summary>Takes the institute's place from a saved party. In a new one <see cref="PlanBigLandmarks"/> finds it.</summary>
    public static void PlanInstitute(float saved) => InstituteX = saved;

    /// <summary>Takes the large things' places from a saved party, or plans them if that has none.</summary>
    public void PlanBigLandmarks(PlacesSave saved)
    {
        var (derelictX, forestX, shaftX) = (saved.derelictX, saved.forestX, saved.titanShaftX);
        var (glassworksX, dunesX) = (saved.glassworksX, saved.oracleDunesX);
        bigSpans.Clear();
        keyBlocks.Clear();
        doorSpans.Clear();
        plannedForestSeed = float.IsNaN(forestX) ? SharedRandom.Range(1, int.MaxValue) : saved.forestSeed;
        var (wreck, wood) = (Derelict.Silhouette(), Forest.Silhouette(plannedForestSeed));
        var (glass, dunes) = (Glassworks.Silhouette(), OracleDunes.Silhouette());
        Array.Fill(seqFactoryX, float.NaN);
        seqPileX.Clear();
        for (int side = -1; side <= 1; side += 2) doorSpans.Add(SpanAround(side * LabAt, BIG_GAP + TurretLab.HALF + LAB_MARGIN));

        // A saved map may have none of these five things, but then it has a safeExtra. Planning it again would move or lose its
        // institute.
        bool isNew = new[] { derelictX, forestX, shaftX, glassworksX, dunesX, saved.safeExtra }.All(float.IsNaN);
        if (isNew) SequencePlan(wreck, wood, glass, dunes, out derelictX, out forestX, out glassworksX, out dunesX, out shaftX);
        (plannedDerelictX, plannedForestX, plannedShaftX) = (derelictX, forestX, shaftX);
        (plannedGlassworksX, plannedDunesX) = (glassworksX, dunesX);

        KeepDerelict(wreck);
        if (KeepLarge(forestX, wood))
        {
            keyBlocks.Add((forestX + wood.LocalLo, forestX + wood.LocalHi));
            doorSpans.Add(ForestDoor(forestX));
        }
        if (KeepLarge(glassworksX, glass))
        {
            var (lo, hi) = Glassworks.KeySpan(glassworksX);
            KeepDoor((lo - BIG_GAP, hi + BIG_GAP));
        }
        if (KeepLarge(dunesX, dunes)) KeepDoor(OracleSpan(dunesX));
        for (int side = -1; side <= 1; side += 2)
            for (int k = 1; k <= CaveCount; k++)
                if (seqPileX.TryGetValue((side, k), out float pile)) doorSpans.Add(SpanAround(pile, BIG_GAP + IronPile.HALF));
        shaftZone = SpanAround(shaftX, SHAFT_HALF + SHAFT_ZONE);
        if (!float.IsNaN(shaftX)) doorSpans.Add(shaftZone);

        Log.Info($"Разметчик: план — остов@{Whole(derelictX)} лес@{Whole(forestX)} стеклодувня@{Whole(glassworksX)} " +
            $"дюны оракула@{Whole(dunesX)} шахта@{Whole(shaftX)}");
    }

    /// <summary>Reserves the ground of a large thing at x. Returns false for one without a place.</summary>
    static bool KeepLarge(float x, Layout.Bulk shape)
    {
        if (float.IsNaN(x)) return false;
        bigSpans.Add((x + shape.LocalLo, x + shape.LocalHi));
        return true;
    }

    /// <summary>Reserves the ground in front of a large thing's entrance.</summary>
    static void KeepDoor((float lo, float hi) span)
    {
        keyBlocks.Add(span);
        doorSpans.Add(span);
    }

    /// <summary>Reserves the derelict's ground. In keyBlocks its door and the workshop beside it are one stretch.</summary>
    void KeepDerelict(Layout.Bulk wreck)
    {
        if (!KeepLarge(plannedDerelictX, wreck)) return;
        var door = CabinDoor(plannedDerelictX);
        var shop = SpanAround(plannedDerelictX + GameConfig.I.pack.workshopShift, BIG_GAP + WORKSHOP_DRAWN_HALF);
        keyBlocks.Add((Math.Min(door.lo, shop.lo), Math.Max(door.hi, shop.hi)));
        doorSpans.Add(shop);
        doorSpans.Add(door);
    }

    /// <summary>Moves the map's end on the side without a boss as near to the middle as the large things there allow.</summary>
    public void ShrinkSafeEnd()
    {
        int quiet = -BossSide;
        float before = SAFE_EXTRA;
        SAFE_EXTRA = Math.Clamp(FarthestBig(quiet) + BIG_GAP + MapEdge.InsetOf(quiet) - WORLD_HALF, 0, SAFE_MAX);
        Log.Info($"Разметчик: тупик шире на {Whole(SAFE_EXTRA)} из {Whole(before)}");
    }

    /// <summary>Pixels from the map's middle to the far end of a side's last large thing; 0 for a side without any.</summary>
    static float FarthestBig(int side)
    {
        float far = 0;
        List<(float lo, float hi)> spans = [.. bigSpans, .. factorySpans, shaftZone, SpanAround(InstituteX, INSTITUTE_HALF)];
        foreach (var (lo, hi) in spans)
            if (!float.IsNaN(lo)) far = Math.Max(far, side < 0 ? -lo : hi);
        return far;
    }

    /// <summary>
    /// Whether a stretch comes too near to one of the <see cref="keyBlocks"/>. The bigSpans don't count, in spite of the name.
    /// </summary>
    static bool OnBigSpan(float lo, float hi) => Overlaps(keyBlocks, lo - BIG_GAP, hi + BIG_GAP);

    /// <summary>Whether this party has come far enough to have an outpost's depot.</summary>
    public static bool DepotWanted => BiomeVisit >= GameConfig.I.progress.OutpostFrom;

    /// <summary>Whether this party has come far enough to have a pets' laboratory.</summary>
    public static bool PetLabWanted => BiomeVisit >= GameConfig.I.progress.PetLabFrom;

    /// <summary>Whether this party has come far enough for a robotics institute, and hasn't seen the titan's code yet.</summary>
    internal static bool InstituteWanted => BiomeVisit >= GameConfig.I.progress.InstituteFrom && !TitanKey.Found;

    /// <summary>Whether the map needs the three workshops for the rocket's parts: until the station has approved the rocket.</summary>
    public static bool FactoriesWanted => I.Alive()?.PartyRecord?.rocket is not { approved: true };
}
