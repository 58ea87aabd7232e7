namespace Tarnwel;

/// <summary>A depot with the parts for one outpost.</summary>
[Serializable]
public sealed class OutpostDepotSave
{
    public float x;

    /// <summary>For each frame of the depot's sheet, 1 if its part is there, 0 if not. Nothing in between is written.</summary>
    public float[] rise;
}
