namespace Tarnwel;

/// <summary>A fallen satellite.</summary>
[Serializable]
public sealed class SatelliteSave
{
    public float x;

    /// <summary>Grams of energy when the satellite fell, and now.</summary>
    public int full;
    public float charge;

    /// <summary>
    /// Seconds: for which it still smokes, for which it smokes in all, since it was emptied, and since it fell.
    /// </summary>
    public float smoke, smokeTotal, emptyT, age;
}
