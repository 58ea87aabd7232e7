namespace Tarnwel;

/// <summary>A part of the titan that lies on the ground.</summary>
[Serializable]
public sealed class TitanWreckSave
{
    /// <summary>Which part it is: one of <see cref="TitanWreckPart.SHEETS"/>.</summary>
    public string sheet;

    /// <summary>World x at which the part lies, or will lie if it was still flying.</summary>
    public float x;

    /// <summary>Grams of energy paid so far for hauling the part to the shaft; 0 again once all is paid.</summary>
    [Within(0, NumberGate.LARGEST)] public float paid;

    /// <summary>True if all is paid, and builders are to fetch the part.</summary>
    public bool ordered;

    /// <summary>True if the picture is mirrored.</summary>
    public bool flip;
}
