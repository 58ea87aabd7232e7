namespace Tarnwel;

/// <summary>Memory planks that a fallen hero left behind.</summary>
[Serializable]
public sealed class LostPlanksSave
{
    public float x;
    public int n;
}
