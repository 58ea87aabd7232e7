namespace Tarnwel;

/// <summary>The meadow around the tree and the scars that fire left on it.</summary>
[Serializable]
public sealed class LawnSave
{
    /// <summary>Maximum number of scars: many times as many as a world has that has burnt from end to end.</summary>
    const int MOST = 100_000;

    /// <summary>Pixels that the meadow reaches on each side of the tree.</summary>
    public float width;

    /// <summary>For each scar its place, the seconds since the fire, and the share of grass that stood then.</summary>
    [MostItems(MOST)] public float[] scarX, scarAge, scarAlive;

    /// <summary>Width of the new meadow that covers each scar; −1 before it comes.</summary>
    [MostItems(MOST)] public float[] scarGrow;

    /// <summary>Width of the new meadow that covers each scar, with a lag.</summary>
    [MostItems(MOST)] public float[] scarGrowWas;
}
