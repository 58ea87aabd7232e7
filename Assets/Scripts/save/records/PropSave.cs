namespace Tarnwel;

/// <summary>A thing that stands about for the look of it.</summary>
[Serializable]
public sealed class PropSave
{
    public string kind;
    public float x;
}
