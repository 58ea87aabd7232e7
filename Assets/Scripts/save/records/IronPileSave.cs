namespace Tarnwel;

/// <summary>A heap of iron.</summary>
[Serializable]
public sealed class IronPileSave
{
    /// <summary>World x of its middle.</summary>
    public float x;

    /// <summary>An <see cref="IronPile.Kind"/>.</summary>
    [Choice(typeof(IronPile.Kind))] public int kind;

    /// <summary>tagged: marked by a beacon. ordered: paid for, so that miners come.</summary>
    public bool tagged, ordered;

    /// <summary>Grams paid for digging, and seconds of digging by all miners together.</summary>
    public float paid, digT;

    /// <summary>Chunks of iron that have come out of the heap: all of them once it has burst, none before.</summary>
    public int popped;

    /// <summary>Seconds that a dug-out heap has lain empty, and that it has been growing again.</summary>
    public float regenT, growT;
}
