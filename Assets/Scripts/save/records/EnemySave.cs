namespace Tarnwel;

/// <summary>A creature out on the map.</summary>
[Serializable]
public sealed class EnemySave
{
    /// <summary>The name of its class.</summary>
    public string kind;

    /// <summary>Which body it has.</summary>
    public string parts;

    public int side;
    public float x;

    /// <summary>Infinite while it is dying.</summary>
    [Within(0, double.PositiveInfinity)] public float hp;

    public bool flee, burn;
}
