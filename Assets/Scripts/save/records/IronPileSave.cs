namespace Tarnwel;

/// <summary>A heap of iron.</summary>
[Serializable]
public sealed class IronPileSave
{
    public float x;
    public int kind;
    public bool tagged, ordered;
    public float paid, digT;
    public int popped;
    public float regenT, growT;
}
