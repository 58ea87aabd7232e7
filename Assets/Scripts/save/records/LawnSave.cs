namespace Tarnwel;

/// <summary>The meadow around the tree and the scars that fire left on it.</summary>
[Serializable]
public sealed class LawnSave
{
    public float width;
    public float[] scarX, scarAge, scarAlive;

    /// <summary>−1 until the grass comes back.</summary>
    public float[] scarGrow;

    public float[] scarGrowWas;
}
