namespace Tarnwel;

/// <summary>An outpost: a portal with a camp around it, where a cave has fallen.</summary>
[Serializable]
public sealed class OutpostSave
{
    public float x;

    /// <summary>Side of the base on which the outpost stands: −1 left, 1 right.</summary>
    public int side = 1;

    [Choice(typeof(Outpost.State))] public int state;

    /// <summary>Grams paid towards the next trip through the portal.</summary>
    public float wallet;

    /// <summary>Time in sols (days of the planet) at which the cave fell, while the site waits for its beacon; else −1.</summary>
    public float pendingSol = -1;
}
