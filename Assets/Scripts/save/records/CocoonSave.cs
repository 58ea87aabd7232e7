namespace Tarnwel;

/// <summary>An energy cocoon that hangs near a cave.</summary>
[Serializable]
public sealed class CocoonSave
{
    public float x;
    public int variant, full;
    public float charge;
    public bool husk;
    public float huskT, age;
    public bool withering;
}
