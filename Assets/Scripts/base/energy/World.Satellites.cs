namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Minimum pixels from the middle of a satellite to that of another thing, if it can't lie where it fell.</summary>
    const float SATELLITE_GAP = 24;

    /// <summary>
    /// Finds free ground far out for a satellite: first where no house or tree would hide it, then anywhere. Returns the world x,
    /// or NaN.
    /// </summary>
    public float SatelliteSpot()
    {
        int side = Dice.value < 0.5f ? -1 : 1;
        foreach (int[] passes in (int[][])[STRICT_PASSES, [SPOT_HIDDEN]])
            for (int way = 1; way >= -1; way -= 2)
            {
                SatelliteBand(side * way, out float near, out float far);
                if (far <= near) continue;
                float x = SpotWithin(near, far, side * way, Satellite.HALF, nameof(Satellite), passes: passes);
                if (!float.IsNaN(x)) return x;
            }
        return float.NaN;
    }

    /// <summary>
    /// Distances from the middle between which a satellite may fall: near the end of the map, or anywhere from satNear on if no
    /// cave on that side is alive.
    /// </summary>
    public void SatelliteBand(int side, out float near, out float far)
    {
        var cfg = GameConfig.I.worldMap;
        (near, far) = (cfg.satNear, HalfOf(side) - SATELLITE_EDGE);
        if (Caves.Exists(cave => cave.Lives() && cave.Alive && SideOf(cave.X) == side))
            near = Math.Max(near, Math.Max(far - Math.Max(0, cfg.satEdgeBand), CAVE_STEP));
    }

    /// <summary>Lays a fallen satellite at x, or beside what stands there, as soon as the place is out of view.</summary>
    public void LandSatellite(float x) => SpawnUnseen("спутник", () => TryLanding(x), tryNow: true);

    bool TryLanding(float x)
    {
        if (OnScreen(x, Satellite.HALF)) return false;
        LayFallen(x);
        satLandingX = float.NaN;
        return true;
    }

    void LayFallen(float x)
    {
        if (!GroundFree(x, gap: 0, Satellite.HALF))
        {
            float free = FreeGroundX(x, SATELLITE_GAP, Satellite.HALF);
            if (!float.IsNaN(free) && !OnScreen(free, Satellite.HALF)) x = free;
        }
        PlaceSatellite(x);
    }

    /// <summary>
    /// Lays by day the satellite that was due in the night. It is missing if its place had been in view until the party was saved,
    /// or if the party left for space before it fell and came back after dawn.
    /// </summary>
    internal void LayMissedSatellite()
    {
        if (IsNight || float.IsNaN(satFallX)) return;
        LayFallen(satFallX);
        satFallX = float.NaN;
    }

    /// <param name="full">Grams of energy that it has when it falls.</param>
    /// <param name="fresh">Whether it has only just fallen and still smokes.</param>
    public Satellite MakeSatellite(float x, int full, bool fresh)
    {
        var satellite = Under<Satellite>(Stage);
        satellite.Init(x, full, fresh);
        Satellites.Add(satellite);
        return satellite;
    }

    public void RemoveSatellite(Satellite sat) => Satellites.Remove(sat);
}
