namespace Tarnwel;

/// <summary>The drone that hauls ore.</summary>
[Serializable]
public sealed class DroneSave
{
    public Vector2 pos;
    public bool carrying;
}
