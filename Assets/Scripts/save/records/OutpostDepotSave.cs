namespace Tarnwel;

/// <summary>The spare parts of an outpost.</summary>
[Serializable]
public sealed class OutpostDepotSave
{
    public float x;
    public float[] rise;
}
