namespace Tarnwel;

// An older or damaged file may lack the places of large things. Without some, such as the rocket's workshops, nobody can finish the
// party.
public sealed partial class World
{
    /// <summary>Pixels between a saved place and a planned one up to which they are the same.</summary>
    const float SAME_PLACE = 1;

    /// <summary>
    /// Fills in the places of large things that a loaded party's file lacks. If planning with the party's seed still puts all the
    /// other things where they stand, it also tells where these were.
    /// </summary>
    void RecallPlaces(PlacesSave saved)
    {
        // A party that was saved before there was a plan gets a new one for all of them.
        if (float.IsNaN(saved.safeExtra) || !LacksPlace(saved)) return;
        // A new party is planned before its map gets its final length, so this plan starts from the same values.
        (SAFE_EXTRA, RUBBER_R, BossSide) = (SAFE_MAX, 0, Maths.Side(saved.bossSide));
        // A biome with an institute was planned before anybody knew the titan's code, even if it is known by now.
        bool codeKnown = TitanKey.Found;
        TitanKey.Found &= float.IsNaN(saved.instituteX);
        PlanBigLandmarks(new());
        TitanKey.Found = codeKnown;
        var planned = new PlacesSave
        {
            derelictX = plannedDerelictX, forestX = plannedForestX, glassworksX = plannedGlassworksX,
            oracleDunesX = plannedDunesX, titanShaftX = plannedShaftX, instituteX = InstituteX,
            hiveX = seqFactoryX[0], carouselX = seqFactoryX[1], smelterX = seqFactoryX[2],
        };
        // The world is built as if nothing had been planned here.
        ForgetSequence();
        SharedRandom.Seed(Seed);

        var (stored, replanned) = (LargePlaces(saved), LargePlaces(planned));
        if (!stored.Zip(replanned).All(static x => float.IsNaN(x.First) || Math.Abs(x.First - x.Second) <= SAME_PLACE)) return;
        Log.Warn("Запись: места крупного, которых в ней нет, восстановлены по зерну");
        (saved.derelictX, saved.forestX, saved.glassworksX) = (planned.derelictX, planned.forestX, planned.glassworksX);
        (saved.oracleDunesX, saved.titanShaftX) = (planned.oracleDunesX, planned.titanShaftX);
        (saved.instituteX, saved.hiveX) = (planned.instituteX, planned.hiveX);
        (saved.carouselX, saved.smelterX) = (planned.carouselX, planned.smelterX);
    }

    static float[] LargePlaces(PlacesSave p) =>
        [p.derelictX, p.forestX, p.glassworksX, p.oracleDunesX, p.titanShaftX, p.hiveX, p.carouselX, p.smelterX, p.instituteX];

    static bool LacksPlace(PlacesSave saved)
    {
        var (biome, workshops) = (Biomes.Current, FactoriesWanted);
        // In the order of LargePlaces.
        bool[] wanted =
        [
            biome.Derelict, biome.Forest, biome.Glassworks, biome.OracleDunes, biome.Shaft,
            workshops, workshops, workshops, InstituteWanted,
        ];
        return wanted.Zip(LargePlaces(saved)).Any(static x => x.First && float.IsNaN(x.Second));
    }
}
