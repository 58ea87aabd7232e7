namespace Tarnwel;

/// <summary>A plant with an acid fruit.</summary>
[Serializable]
public sealed class AcidPlantSave
{
    public float x;

    public int variant;
    public bool crushed;

    /// <summary>Seconds since the fruit was crushed.</summary>
    public float wiltT;

    /// <summary>True for a plant that something big has stepped on.</summary>
    public bool flat;
}
