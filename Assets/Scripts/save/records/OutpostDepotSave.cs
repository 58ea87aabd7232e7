namespace Tarnwel;

/// <summary>The spare parts of an outpost.</summary>
[Serializable]
public sealed class OutpostDepotSave
{
    public float x;

    /// <summary>For each part, 1 if it lies in the pile and 0 if not. Nothing in between is written.</summary>
    public float[] rise;
}
