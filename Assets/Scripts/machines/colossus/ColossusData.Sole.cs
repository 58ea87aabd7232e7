namespace Tarnwel;

public static partial class ColossusData
{
    /// <summary>
    /// Returns, for each frame of a leg's sheet, the first and the last column of the foot's sole; −1 in the air. Null for other
    /// sheets.
    /// </summary>
    public static int[] Sole(string name) =>
        SoleTables.GetValueOrDefault(name.Replace("_far", "_near", StringComparison.Ordinal));
}
