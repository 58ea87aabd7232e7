namespace Tarnwel;

/// <summary>A thing that stands about for the look of it.</summary>
[Serializable]
public sealed class PropSave
{
    /// <summary>Name in the catalogue of props, <see cref="PropKit"/>.</summary>
    public string kind;
    public float x;
}
