namespace Tarnwel;

public sealed partial class World
{
    const float SATELLITE_HALF = 30, SATELLITE_GAP = 24;

    /// <summary>Free ground far out, not a number when there is none.</summary>
    public float SatelliteSpot()
    {
        int side = Dice.value < 0.5f ? -1 : 1;
        float x = SatelliteSpotOn(side);
        return float.IsNaN(x) ? SatelliteSpotOn(-side) : x;
    }

    /// <summary>Near the end of the map; anywhere beyond the base once a side has no living cave.</summary>
    float SatelliteSpotOn(int side)
    {
        var cfg = GameConfig.I.worldMap;
        float far = HalfOf(side) - SATELLITE_EDGE, near = cfg.satNear;
        if (Caves.Exists(cave => cave.Lives() && cave.Alive && SideOf(cave.X) == side))
            near = Math.Max(near, Math.Max(far - Math.Max(0, cfg.satEdgeBand), CAVE_STEP));
        return far > near ? SpotWithin(near, far, side, SATELLITE_HALF, nameof(Satellite)) : float.NaN;
    }

    /// <summary>One that fell lies there, or beside what stands there, as soon as nobody looks.</summary>
    public void LandSatellite(float x) => SpawnUnseen("спутник", () => TryLanding(x), tryNow: true);

    bool TryLanding(float x)
    {
        if (OnScreen(x, SATELLITE_HALF)) return false;
        if (!GroundFree(x, 0, SATELLITE_HALF))
        {
            float free = FreeGroundX(x, SATELLITE_GAP, SATELLITE_HALF);
            if (!float.IsNaN(free) && !OnScreen(free, SATELLITE_HALF)) x = free;
        }
        PlaceSatellite(x);
        return true;
    }

    public Satellite MakeSatellite(float x, int full, bool fresh)
    {
        var satellite = Under<Satellite>(Stage);
        satellite.Init(x, full, fresh);
        Satellites.Add(satellite);
        return satellite;
    }

    public void RemoveSatellite(Satellite sat) => Satellites.Remove(sat);
}
