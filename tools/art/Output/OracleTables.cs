namespace Tarnwel.Art;

/// <summary>What the game must know of the oracle's picture: the top of each column, over which it heaps the sand.</summary>
static class OracleTables
{
    /// <summary>Writes the table. The picture's outline, one pixel thick, doesn't count.</summary>
    public static void Work()
    {
        var stone = OracleIdol.Body;
        float Top(int column) => Enumerable.Range(0, stone.Height - stone.Foot.Y)
            .LastOrDefault(y => stone[0].Has(new(column - stone.Foot.X, y)));
        new TableText("SandOracleKit")
            .Row("byte", "Top", "Height of the oracle's stone in each column of its picture.",
                Enumerable.Range(0, stone.Width).Select(Top))
            .Save("explore/oracle/SandOracleKit.Table.cs");
    }
}
