namespace Tarnwel;

public static partial class ColossusData
{
    /// <summary>
    /// Returns two numbers for each frame of a leg's sheet, one after the other: the first and the last column of the foot's
    /// sole, or −1 and −1 while the foot is in the air. Null for other sheets.
    /// </summary>
    public static int[] Sole(string name) =>
        SoleTables.GetValueOrDefault(name.Replace("_far", "_near", StringComparison.Ordinal));
}
