namespace Tarnwel;

/// <summary>The base's small hauling drone.</summary>
[Serializable]
public sealed class DroneSave
{
    public Vector2 pos;
    public bool carrying;
}
