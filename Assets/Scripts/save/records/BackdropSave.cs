namespace Tarnwel;

/// <summary>A ruin of the city behind the ground.</summary>
[Serializable]
public sealed class BackdropSave
{
    /// <summary>The kind of building.</summary>
    public string sheet;

    public float x;
    [AnySize] public int seed;

    /// <summary>Distance behind the ground, and two marks of how the record was made.</summary>
    public int depth, scale, plan;
}
