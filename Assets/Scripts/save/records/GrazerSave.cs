namespace Tarnwel;

/// <summary>An animal of a herd.</summary>
[Serializable]
public sealed class GrazerSave
{
    public string kind;
    public int side;
    public float x, charge;
    public bool leaving, coming;
    public float pasture;
}
