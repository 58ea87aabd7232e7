namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Free ground beyond the walls, not a number when there is none.</summary>
    [Unbuilt] public float SatelliteSpot() => float.NaN;

    /// <summary>Lets one fall as soon as nobody looks.</summary>
    [Unbuilt] public void LandSatellite(float x) { }
    [Unbuilt] public Satellite MakeSatellite(float x, int full, bool fresh) => null;
    [Unbuilt] public void RemoveSatellite(Satellite sat) { }
}
