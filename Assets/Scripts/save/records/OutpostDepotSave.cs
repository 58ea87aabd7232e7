namespace Tarnwel;

/// <summary>A depot with the parts for one outpost.</summary>
[Serializable]
public sealed class OutpostDepotSave
{
    public float x;

    /// <summary>For each part, in the order of the sheet's frames: 1 if it lies in the pile, 0 if it was taken.</summary>
    public float[] rise;
}
