namespace Tarnwel;

/// <summary>The two-seat colossus.</summary>
[Serializable]
public sealed class ColossusSave
{
    public float x = float.NaN;

    public int face = 1;

    /// <summary>One bit for each seat whose player sits in the colossus.</summary>
    public int inside;
}
