namespace Tarnwel;

public sealed partial class World
{
    const float SATELLITE_HALF = 30, SATELLITE_GAP = 24;

    /// <summary>Free ground beyond the walls, not a number when there is none.</summary>
    [Unbuilt] public float SatelliteSpot() => float.NaN;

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

    [Unbuilt] public Satellite MakeSatellite(float x, int full, bool fresh) => null;
    [Unbuilt] public void RemoveSatellite(Satellite sat) { }
}
