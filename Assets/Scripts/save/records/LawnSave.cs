namespace Tarnwel;

/// <summary>The meadow around the tree and the scars that fire left on it.</summary>
[Serializable]
public sealed class LawnSave
{
    /// <summary>Maximum number of scars: many times as many as a world has that has burnt from end to end.</summary>
    const int MOST = 100_000;

    public float width;
    [MostItems(MOST)] public float[] scarX, scarAge, scarAlive;

    /// <summary>Width of the new meadow that covers each scar; −1 before it comes.</summary>
    [MostItems(MOST)] public float[] scarGrow;

    [MostItems(MOST)] public float[] scarGrowWas;
}
