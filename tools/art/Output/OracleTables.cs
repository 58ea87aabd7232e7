namespace Tarnwel.Art;

/// <summary>What the game must know of the oracle's picture: the top of each column, over which it heaps the sand.</summary>
static class OracleTables
{
    /// <summary>Writes the table. A column's topmost pixel is the picture's outline, which doesn't count.</summary>
    public static void Write()
    {
        var stone = OracleIdol.Body;
        float Top(int column) => Enumerable.Range(0, stone.Height - stone.Foot.Y)
            .LastOrDefault(y => stone[0].Has(new(column - stone.Foot.X, y)));
        new TableText("SandOracleKit")
            .Row("byte", "Top",
                "Pixels from the ground to the stone's top in each column of the oracle's picture; 0 without stone.",
                Enumerable.Range(0, stone.Width).Select(Top))
            .Save("explore/oracle/SandOracleKit.Table.cs");
    }
}
