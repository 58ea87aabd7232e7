namespace Tarnwel;

/// <summary>The points at which a hurt titan smokes and burns, by act and layer.</summary>
public static partial class TitanAnchorsData
{
    /// <summary>Heights of the points above the place of their layer.</summary>
    public static readonly float[] LegY = [10, 28, 48, 68, 84], TorsoY = [10, 40, 72];
}
