namespace Tarnwel.Art;

/// <summary>A sign drawn by hand, top row first: "#" is white, "+" half as bright.</summary>
static class Sign
{
    public static Sheet Of(string name, params string[] rows) => new(name, rows[0].Length, rows.Length, 1, (0, 0), (c, _) =>
    {
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < rows[row].Length; column++)
                if (rows[row][column] is var mark && mark != '.')
                    c.Dot(column, rows.Length - 1 - row, MenuRamps.Sign, mark == '#' ? Ramp.Base : Ramp.Shadow);
    }, outlined: false);

    /// <summary>The lower half repeats the upper one.</summary>
    public static Sheet Twin(string name, params string[] upper) => Of(name, [.. upper, .. upper.Reverse()]);
}
