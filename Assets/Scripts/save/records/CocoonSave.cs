namespace Tarnwel;

/// <summary>An energy cocoon that hangs near a cave.</summary>
[Serializable]
public sealed class CocoonSave
{
    public float x;
    public int variant, full;
    public float charge;
    public bool husk;

    /// <summary>Seconds that it has been an empty husk, and that it has hung.</summary>
    public float huskT, age;
    public bool withering;
}
