namespace Tarnwel;

/// <summary>A buried laboratory that holds a part for a turret.</summary>
[Serializable]
public sealed class TurretLabSave
{
    /// <summary>World x; NaN in a damaged file: the laboratory then stands where a new one would.</summary>
    public float x = float.NaN;

    /// <summary>Which of its two looks the laboratory has, 1 or 2.</summary>
    public int kind;

    /// <summary>A <see cref="TurretLab.Phase"/>.</summary>
    [Choice(typeof(TurretLab.Phase))] public int state;

    /// <summary>Grams paid for clearing the rubble away, and seconds of clearing done.</summary>
    public float paid, clearT;

    /// <summary>partGone: a drone has delivered the part to its turret. tagged: the place is marked by a beacon.</summary>
    public bool partGone, tagged;
}
