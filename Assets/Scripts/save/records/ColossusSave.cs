namespace Tarnwel;

/// <summary>The two-seat colossus.</summary>
[Serializable]
public sealed class ColossusSave
{
    public float x = float.NaN;
    public int face = 1;
    public int inside;
}
