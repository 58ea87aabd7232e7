namespace Tarnwel;

/// <summary>
/// The points at which a hurt titan smokes and burns. X holds, by act and layer, how far ahead each one lies in each frame;
/// above 900 a frame has no such point.
/// </summary>
public static partial class TitanAnchorsData
{
    /// <summary>Heights of the points above the place of their layer.</summary>
    public static readonly float[] LegY = [10, 28, 48, 68, 84], TorsoY = [10, 40, 72];
}
