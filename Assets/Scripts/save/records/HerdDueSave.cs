namespace Tarnwel;

/// <summary>An animal that still waits in its den.</summary>
[Serializable]
public sealed class HerdDueSave
{
    /// <summary>Key of the animal's kind.</summary>
    public string kind;

    /// <summary>Side of the base on which the den lies: −1 left, 1 right.</summary>
    public int side;

    /// <summary>
    /// pasture: place that the animal will go to (x). charge: grams that it carries. wait: seconds until it comes out.
    /// </summary>
    public float pasture, charge, wait;

    /// <summary>True if the animal comes out of the woods' den.</summary>
    public bool fromWoods;
}
