namespace Tarnwel;

/// <summary>A dune that holds a pet.</summary>
[Serializable]
public sealed class DuneTrapSave
{
    /// <summary>Key of the pet's kind.</summary>
    public string pet = "miner";

    /// <summary>World x of the dune.</summary>
    [Within(-PlacesSave.OUTERMOST, PlacesSave.OUTERMOST, Beyond = PlacesSave.BASE)] public float x = float.NaN;

    /// <summary>Layers of sand that still lie on the pet.</summary>
    public int left = 3;

    /// <summary>free: out of the sand. taken: fetched from here by the couriers. home: it has reached the lab.</summary>
    public bool free, taken, home;
}
