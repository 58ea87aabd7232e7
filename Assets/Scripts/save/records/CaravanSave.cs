namespace Tarnwel;

/// <summary>The caravan that is the desert's power bank.</summary>
[Serializable]
public sealed class CaravanSave
{
    public bool has;
    public float x, oasisL, oasisR;
    public int trips;
    public bool away;
    public float elapsed, tripLen;
    public bool firstWalk;

    /// <summary>Index of the first camel that joins in the oasis; the largest number if none does.</summary>
    public int joinFrom = int.MaxValue;

    public bool unloading;
    public List<CamelSave> camels = [];
}
