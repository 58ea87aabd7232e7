namespace Tarnwel;

/// <summary>A piece of scenery beside the way.</summary>
[Serializable]
public sealed class PropSave
{
    /// <summary>Name in the catalogue of props, <see cref="PropKit"/>.</summary>
    public string kind;
    public float x;
}
