namespace Tarnwel;

/// <summary>A heap of iron.</summary>
[Serializable]
public sealed class IronPileSave
{
    public float x;
    public int kind;
    public bool tagged, ordered;

    /// <summary>Grams paid for digging, and seconds that it has been dug.</summary>
    public float paid, digT;

    /// <summary>Chunks that have come out of it.</summary>
    public int popped;
    public float regenT, growT;
}
