namespace Tarnwel;

/// <summary>A plant with an acid fruit.</summary>
[Serializable]
public sealed class AcidPlantSave
{
    public float x;

    /// <summary>Number of the plant's picture.</summary>
    public int variant;
    public bool crushed;

    /// <summary>Seconds since the fruit was crushed.</summary>
    public float wiltT;

    /// <summary>True for a fruit that lies pressed flat beside its plant. Only older versions made such fruits.</summary>
    public bool flat;
}
