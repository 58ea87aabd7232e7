namespace Tarnwel.Art;

/// <summary>A sign drawn by hand, top row first: "#" is white, "+" grey, "." empty.</summary>
static class Sign
{
    public static Sheet Of(string name, params string[] rows)
    {
        return new(name, rows[0].Length, rows.Length, frames: 1, foot: (0, 0), Paint, outlined: false);

        void Paint(Canvas c, int _)
        {
            for (int row = 0; row < rows.Length; row++)
                for (int column = 0; column < rows[row].Length; column++)
                {
                    char mark = rows[row][column];
                    if (mark != '.') c.Dot(column, rows.Length - 1 - row, MenuRamps.Sign, mark == '#' ? Tone.Base : Tone.Shadow);
                }
        }
    }

    /// <summary>A sign whose lower half mirrors the upper one.</summary>
    public static Sheet Mirrored(string name, params string[] upper) => Of(name, [.. upper, .. upper.Reverse()]);

    /// <summary>Signs that the game lays on each other, in one drawing: digits tell which of them a pixel belongs to.</summary>
    public static IEnumerable<Sheet> Layers(string[] names, params string[] rows) =>
        names.Select((name, own) => Of(name, Marked(rows, digit => digit == own ? '#' : '.')));

    /// <summary>All layers of such a drawing as one sign.</summary>
    public static Sheet Whole(string name, string[] rows) => Of(name, Marked(rows, _ => '#'));

    /// <summary>All layers as one sign, of which only the first few are bright.</summary>
    public static Sheet Filled(string name, int bright, string[] rows) =>
        Of(name, Marked(rows, digit => digit < bright ? '#' : '+'));

    static string[] Marked(string[] rows, Func<int, char> mark) =>
        [.. rows.Select(row => string.Concat(row.Select(sign => sign == '.' ? '.' : mark(sign - '0'))))];
}
