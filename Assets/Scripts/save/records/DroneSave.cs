namespace Tarnwel;

/// <summary>The base's small hauling drone.</summary>
[Serializable]
public sealed class DroneSave
{
    public Vector2 pos;

    /// <summary>Whether it carries ore. False for a turret's part, which is saved as if it still lay where it was found.</summary>
    public bool carrying;
}
