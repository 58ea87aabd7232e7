namespace Tarnwel;

/// <summary>The meadow around the tree and the scars that fire left on it.</summary>
[Serializable]
public sealed class LawnSave
{
    /// <summary>Maximum number of scars. A world that has burnt from end to end has far fewer.</summary>
    const int MOST = 100_000;

    /// <summary>Pixels that the meadow reaches on each side of the tree, unless a cave or the world's end stops it earlier.</summary>
    public float width;

    /// <summary>For each scar its world x, the seconds since it caught fire, and the share of grass that stood then.</summary>
    [MostItems(MOST)] public float[] scarX, scarAge, scarAlive;

    /// <summary>Pixels from the tree to the edge of the new grass that grows back over each scar; −1 before it does.</summary>
    [MostItems(MOST)] public float[] scarGrow;

    /// <summary>Like scarGrow, but some seconds behind: up to there the new grass stands at its full height.</summary>
    [MostItems(MOST)] public float[] scarGrowWas;
}
