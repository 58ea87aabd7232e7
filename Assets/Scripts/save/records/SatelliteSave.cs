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
    /// smoke: seconds for which the satellite still smokes. smokeTotal: for which it smokes in all. emptyT: since it was emptied, 0
    /// before. age: since it fell.
    /// </summary>
    public float smoke, smokeTotal, emptyT, age;
}
