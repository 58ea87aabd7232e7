namespace Tarnwel;

/// <summary>A ruin of the city behind the ground.</summary>
[Serializable]
public sealed class BackdropSave
{
    /// <summary>The kind of building.</summary>
    public string sheet;

    public float x;
    [AnySize] public int seed;
    public int depth, scale, plan;
}
