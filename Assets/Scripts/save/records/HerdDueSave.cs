namespace Tarnwel;

/// <summary>An animal that is on its way.</summary>
[Serializable]
public sealed class HerdDueSave
{
    public string kind;
    public int side;
    public float pasture, charge, wait;
    public bool fromWoods;
}
