/*
 * Turns pictures drawn as text into PNG files, one for each entry of the dictionary, named after
 * its key. Make splits an entry's text into rows, and Save turns each character into one pixel,
 * the first row being the top. To change an icon, edit its text and run Make again, which
 * overwrites the file.
 */
using StbImageWriteSharp;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>The interface's small icons: white, as the game gives them their colour.</summary>
static class Icons
{
    static readonly string Folder = Path.Combine(Project.Made, "Icons");

    /// <summary>
    /// Rows of an icon must be equally long, dots included. The two thermometer pictures share one
    /// size, 5 by 10, and the fill's pixels lie only where the glass is clear, so one can be laid
    /// over the other.
    /// </summary>
    static readonly Dictionary<string, string> All = new()
    {
        ["heart_filled"] = """
            ..##...##..
            .####.####.
            ###########
            ###########
            ###########
            .#########.
            ..#######..
            ...#####...
            ....###....
            .....#.....
            """,
        ["heart_line"] = """
            ..##...##..
            .#..#.#..#.
            #....#....#
            #.........#
            #.........#
            .#.......#.
            ..#.....#..
            ...#...#...
            ....#.#....
            .....#.....
            """,
        ["skull_line"] = """
            ...#####...
            .##.....##.
            #.........#
            #.........#
            #.##...##.#
            #.##...##.#
            #....#....#
            .#.......#.
            ..#.#.#.#..
            ..#.#.#.#..
            ...#####...
            """,
        ["thermo_glass"] = """
            .###.
            #...#
            #...#
            #...#
            #...#
            #...#
            #...#
            #...#
            #...#
            .###.
            """,
        ["thermo_fill"] = """
            .....
            .....
            ..#..
            ..#..
            ..#..
            ..#..
            .###.
            .###.
            .###.
            .....
            """,
    };

    public static void Make()
    {
        // File.Create doesn't make missing folders; an existing one is left as it is.
        Directory.CreateDirectory(Folder);
        foreach (var (name, text) in All) Save(name, text.Split('\n'));
    }

    static void Save(string name, string[] rows)
    {
        int width = rows[0].Length;
        // Four bytes for each character: only alpha differs, 255 for # and 0 for anything else. A
        // 5 by 10 icon gives 200 bytes.
        byte[] pixels = [.. rows.SelectMany(r => r).SelectMany(c => (byte[])[255, 255, 255, (byte)(c == '#' ? 255 : 0)])];
        using var file = File.Create(Path.Combine(Folder, name + ".png"));
        new ImageWriter().WritePng(pixels, width, rows.Length, ColorComponents.RedGreenBlueAlpha, file);
    }
}
