namespace Tarnwel;

/// <summary>
/// Points at which a hurt titan smokes and burns. Their heights are fixed; X has how far ahead they are in each frame.
/// </summary>
public static partial class TitanAnchorsData
{
    /// <summary>Pixels of a leg's and of the torso's points above the pivot of their layer's picture.</summary>
    public static readonly float[] LegY = [10, 28, 48, 68, 84], TorsoY = [10, 40, 72];
}
