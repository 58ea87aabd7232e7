namespace Tarnwel;

/// <summary>A dune that holds a pet.</summary>
[Serializable]
public sealed class DuneTrapSave
{
    public string pet = "miner";
    public float x = float.NaN;

    /// <summary>Bites left until the pet is free.</summary>
    public int left = 3;

    public bool free, taken, home;
}
