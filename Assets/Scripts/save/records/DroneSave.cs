namespace Tarnwel;

/// <summary>The base's small hauling drone.</summary>
[Serializable]
public sealed class DroneSave
{
    public Vector2 pos;

    /// <summary>Whether it carries ore. A turret's part isn't saved with it, but where it lay.</summary>
    public bool carrying;
}
