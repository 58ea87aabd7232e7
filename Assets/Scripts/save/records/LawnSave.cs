namespace Tarnwel;

/// <summary>The meadow around the tree and the scars that fire left on it.</summary>
[Serializable]
public sealed class LawnSave
{
    /// <summary>Scars: many times as many as a world that has burnt from end to end has.</summary>
    const int MOST = 100_000;

    public float width;
    [MostItems(MOST)] public float[] scarX, scarAge, scarAlive;

    /// <summary>−1 until the grass comes back.</summary>
    [MostItems(MOST)] public float[] scarGrow;

    [MostItems(MOST)] public float[] scarGrowWas;
}
