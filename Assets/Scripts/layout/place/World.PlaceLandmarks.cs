namespace Tarnwel;

// The large things stand where they were planned. Without a planned place there is no institute; the others look for a place
// themselves, and at the worst stand at the end of the map. Only the backpack workshop is never planned: it belongs to
// the derelict.
public sealed partial class World
{
    /// <summary>Place of a workshop that has no derelict to stand at, as a share of half the map.</summary>
    const float WORKSHOP_SHARE = 0.6f;

    public void PlaceInstitute()
    {
        if (float.IsNaN(InstituteX)) return;
        Institute = Under<TitanInstitute>(Stage);
        Institute.Init(InstituteX);
        Log.Info($"Разметчик: институт робототехники@{Whole(Institute.X)} (табло @{Whole(Institute.PadX)})");
    }

    public void PlaceDerelict(float planned)
    {
        float x = float.IsNaN(planned) ? DerelictSpot() : planned;
        derelict = Under<Derelict>(Stage);
        derelict.Init(x);
        Keep(CabinDoor(x), derelict);
        derelictBulk = null;
        Log.Info($"Разметчик: остов@{Whole(x)}");
    }

    /// <summary>
    /// Finds a place for the derelict: if possible on the institute's side, between the first cave's turret laboratory and the second cave.
    /// </summary>
    float DerelictSpot()
    {
        var shape = AtBack(Derelict.Silhouette(), x: 0);
        int side = float.IsNaN(InstituteX) ? SharedRandom.Side : SideOf(InstituteX);
        return LandmarkSpot(shape, PastFirstCave, at => DoorFree(CabinDoor(at)),
            "остову нет места за первой пещерой — ищу где угодно", "остову нет места с чистыми окнами — встал у края");

        bool PastFirstCave(float at)
        {
            if (CaveCount > 1 && SideOf(at) != side) return false;
            return Within(at, shape, FirstBandLo, CaveCount > 1 ? CaveAt(2) - CaveRing : LayoutEdgeOf(SideOf(at)));
        }
    }

    /// <param name="best">Whether a place is where it should stand; null for a thing without a preference.</param>
    /// <param name="door">Whether its door stays clear at a place.</param>
    /// <param name="elsewhere">Message for the log if it can't stand there, and may stand anywhere but between the walls.</param>
    /// <param name="lost">Message for the log if no place is free, so that it stands at the edge of the map.</param>
    float LandmarkSpot(Layout.Bulk shape, Func<float, bool> best, Func<float, bool> door, string elsewhere, string lost)
    {
        float edge = LayoutEdge(), left = LayoutEdgeOf(side: -1), x = float.NaN;
        if (best != null)
        {
            bool Fits(float at) => best(at) && door(at);
            x = Layout.PlaceLandmark(shape, LayoutKeys(), LandmarkBulks(), edge, anywhere: false, Fits, left);
            if (float.IsNaN(x)) Log.Warn("Разметчик: " + elsewhere);
        }
        if (float.IsNaN(x)) x = Layout.PlaceLandmark(shape, LayoutKeys(), LandmarkBulks(), edge, anywhere: false, door, left);
        // A blocked door is better than no place.
        if (float.IsNaN(x)) x = Layout.PlaceLandmark(shape, LayoutKeys(), LandmarkBulks(), edge, anywhere: false);
        if (!float.IsNaN(x)) return x;
        x = AtEdge(shape, edge);
        Log.Warn($"Разметчик: {lost}, {Whole(x)}");
        return x;
    }

    /// <summary>The last resort for a thing without a place: the end of the map, on a random side.</summary>
    static float AtEdge(Layout.Bulk shape, float edge) => SharedRandom.Side < 0 ? -edge - shape.LocalLo : edge - shape.LocalHi;

    public void PlaceWorkshop(PackWorkshopSave saved)
    {
        bool known = saved != null && !float.IsNaN(saved.x);
        Workshop = Under<PackWorkshop>(Stage);
        Workshop.Init(known ? saved.x
            : derelict.Lives() ? derelict.X + GameConfig.I.pack.workshopShift
            : WORKSHOP_SHARE * WORLD_HALF);
        if (saved != null) Workshop.Restore(saved);
        Log.Info($"Мастерская рюкзаков@{Whole(Workshop.X)}");
    }

    public void PlaceGlassworks(float planned)
    {
        float x = !float.IsNaN(planned) ? planned : LandmarkSpot(AtBack(Glassworks.Silhouette(), x: 0), best: null,
            at => DoorFree(Glassworks.KeySpan(at)), elsewhere: "", "стеклодувне нет места с чистыми окнами — встала у края");
        glassworks = Under<Glassworks>(Stage);
        glassworks.Init(x);
        Keep(Glassworks.KeySpan(x), glassworks);
        glassworksBulk = null;
        Log.Info($"Разметчик: стеклодувня@{Whole(x)}");
    }

    public void PlaceForest(float planned, int plannedSeed)
    {
        int seed = float.IsNaN(planned) ? SharedRandom.Range(1, int.MaxValue) : plannedSeed;
        float x = float.IsNaN(planned) ? ForestSpot(seed) : planned;
        forest = Under<Forest>(Stage);
        forest.Init(x, seed);
        Keep(ForestDoor(x), forest);
        forestBulk = null;
        Log.Info($"Разметчик: лес@{Whole(x)}");
    }

    /// <summary>Finds a place for the forest: far out, on a stretch between or behind caves without another landmark.</summary>
    float ForestSpot(int seed)
    {
        var shape = Forest.Silhouette(seed);
        shape.Behind = [.. WallTitles()];
        float[] others = [derelict.Lives() ? derelict.X : float.NaN, InstituteX, TitanShaftX];
        return LandmarkSpot(shape, Alone, at => DoorFree(ForestDoor(at)),
            "лесу нет своего промежутка между пещерами — ищу где угодно", "лесу нет места с чистыми окнами — встал у края");

        bool Alone(float at)
        {
            int k = SpanIndex(at), side = SideOf(at);
            if (k < Math.Min(CaveCount, 2)) return false;
            if (CaveCount > 1 && Array.Exists(others, x => !float.IsNaN(x) && SideOf(x) == side && SpanIndex(x) == k))
                return false;
            return Within(at, shape, CaveAt(k) + CaveRing, k < CaveCount ? CaveAt(k + 1) - CaveRing : LayoutEdgeOf(side));
        }
    }
}
