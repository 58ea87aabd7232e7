namespace Tarnwel;

/// <summary>The den of a herd.</summary>
[Serializable]
public sealed class DenSave
{
    public float x;
    public int variant;
}
