namespace Tarnwel;

/// <summary>A part of the titan that lies on the ground.</summary>
[Serializable]
public sealed class TitanWreckSave
{
    /// <summary>Which part it is: one of <see cref="TitanWreckPart.SHEETS"/>.</summary>
    public string sheet;

    public float x;

    /// <summary>Grams paid for hauling the part to the shaft. Once all is paid, it is ordered.</summary>
    [Within(0, NumberGate.LARGEST)] public float paid;
    public bool ordered;

    /// <summary>True if the picture is mirrored.</summary>
    public bool flip;
}
