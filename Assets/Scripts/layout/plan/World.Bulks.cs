namespace Tarnwel;

// The silhouettes of large things, each measured once where it stands.
public sealed partial class World
{
    /// <summary>Height in pixels of a strait's silhouette. Any would do: nothing may stand in front of it, however low.</summary>
    const float STRAIT_TOP = 400;

    /// <summary>Silhouettes that have been measured; null until they are asked for.</summary>
    internal Layout.Bulk derelictBulk, glassworksBulk, dunesBulk, instituteBulk, forestBulk;

    /// <summary>Silhouettes of the straits.</summary>
    readonly List<Layout.Bulk> straitBulks = [];

    /// <summary>The silhouettes of the large things and of the props, without the houses in the background.</summary>
    public List<Layout.Bulk> LandmarkBulks()
    {
        var bulks = new List<Layout.Bulk>();
        AddLandmarks(bulks);
        return bulks;
    }

    internal void AddLandmarks(List<Layout.Bulk> bulks)
    {
        bulks.AddRange(propBulks);
        if (derelict.Lives()) bulks.Add(derelictBulk ??= AtBack(Derelict.Silhouette(), derelict.X));
        if (GlassworksBulk() is { } glass) bulks.Add(glass);
        if (DunesBulk() is { } dunes) bulks.Add(dunes);
        if (Institute.Lives()) bulks.Add(instituteBulk ??= InstituteBulk());
        if (forest.Lives()) bulks.Add(forestBulk ??= ForestBulk());
        if (Caravan.Lives()) bulks.AddRange(Caravan.OasisBulks());
        if (straitBulks.Count != StraitPlan.Count) MeasureStraits();
        bulks.AddRange(straitBulks);
    }

    /// <summary>Like LandmarkBulks, but with the houses in the background.</summary>
    public List<Layout.Bulk> LayoutBulks()
    {
        var bulks = new List<Layout.Bulk>();
        foreach (var house in Backdrops)
            if (house.Lives() && house.Bulk != null) bulks.Add(house.Bulk);
        bulks.AddRange(LandmarkBulks());
        return bulks;
    }

    Layout.Bulk GlassworksBulk() => glassworks.Lives() ? glassworksBulk ??= AtBack(Glassworks.Silhouette(), glassworks.X) : null;
    public Layout.Bulk DunesBulk() => oracleDunes.Lives() ? dunesBulk ??= AtBack(OracleDunes.Silhouette(), oracleDunes.X) : null;

    /// <summary>Puts a silhouette at x, and lets anything stand in front of it.</summary>
    static Layout.Bulk AtBack(Layout.Bulk shape, float x)
    {
        (shape.Behind, shape.Offset) = ([Layout.Bulk.ANY], x);
        return shape;
    }

    Layout.Bulk InstituteBulk()
    {
        var shape = AtBack(Layout.Bulk.OfSprites("институт", (Tex.Maybe("titan_institute")?[0], 0)), Institute.X);
        shape.Building = shape.NoBuildings = true;
        return shape;
    }

    internal Layout.Bulk ForestBulk()
    {
        var shape = Forest.Silhouette(forest.Seed);
        (shape.Behind, shape.Offset) = ([.. WallTitles()], forest.X);
        return shape;
    }

    void MeasureStraits()
    {
        straitBulks.Clear();
        foreach (var (lo, hi) in StraitPlan)
        {
            float width = hi - lo + 2 * STRAIT_BEACH;
            var strait = Layout.Bulk.Of("пролив", new Rect(-width / 2, 0, width, STRAIT_TOP));
            strait.Offset = (lo + hi) / 2;
            straitBulks.Add(strait);
        }
    }

    /// <summary>Whether iron ore with its middle at x would lie wholly inside the forest.</summary>
    public bool InForest(float x)
    {
        if (!forest.Lives()) return false;
        forestBulk ??= ForestBulk();
        return x >= forestBulk.Lo + OreNode.HALF && x <= forestBulk.Hi - OreNode.HALF;
    }
}
