namespace Tarnwel;

/// <summary>A portal station far from the base.</summary>
[Serializable]
public sealed class OutpostSave
{
    public float x;

    /// <summary>Side of the base on which the station stands: −1 left, 1 right.</summary>
    public int side = 1;

    [Choice(typeof(Outpost.State))] public int state;

    /// <summary>Grams paid towards the next trip through the portal.</summary>
    public float wallet;

    /// <summary>
    /// Time in sols (days of the planet) at which the cave fell in whose place the station is to be built; −1 once that has begun.
    /// </summary>
    public float pendingSol = -1;
}
