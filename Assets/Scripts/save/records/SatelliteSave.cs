namespace Tarnwel;

/// <summary>A fallen satellite.</summary>
[Serializable]
public sealed class SatelliteSave
{
    public float x;
    public int full;
    public float charge, smoke, smokeTotal, emptyT, age;
}
