namespace Tarnwel;

public static partial class ColossusData
{
    /// <summary>
    /// The first and the last column of the sole in each frame of a leg's sheet; −1 in the air. Null for other sheets.
    /// </summary>
    public static int[] Sole(string name) =>
        SoleTables.GetValueOrDefault(name.Replace("_far", "_near", StringComparison.Ordinal));
}
