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
    public float x, hp;
    public bool flee, burn;
}
