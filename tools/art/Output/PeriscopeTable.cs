/*
 * Generates C# source from PeriscopeActs.All: Write opens a dictionary, adds an array of cells for
 * each key, closes it and replaces the old file. A cell's place in its array is the frame's index,
 * so a hidden eye is written as null and not left out.
 */
using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>Writes where the periscope's eye is painted in each frame as a table in the game's code.</summary>
static class PeriscopeTable
{
    public static void Write()
    {
        var text = new StringBuilder("""
            namespace Tarnwel;

            // Written from the sheets by "dotnet run --project tools/art -- tables".
            public static partial class PeriscopeEyes
            {
                /// <summary>The eye by sheet and frame: pixels ahead, pixels up, and the iris's diameter. Null if it's hidden.</summary>
                [Lasting(Because.CATALOG)] static readonly Dictionary<string, Vector3?[]> table = new()
                {

            """);
        foreach (var (key, frames) in PeriscopeActs.All)
        {
            text.Append($"        [\"{key}\"] =\n        [\n");
            // Affects only the layout: ten frames with a visible eye among them make lines of 4, 4
            // and 2 cells.
            int cellsPerLine = frames.Any(g => g.Seen) ? 4 : 16;
            foreach (var line in frames.Select(Cell).Chunk(cellsPerLine))
                text.Append($"            {string.Join(", ", line)},\n");
            text.Append("        ],\n");
        }
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "creatures", "desert", "periscope",
            "PeriscopeEyes.Table.cs");
        // Closes the dictionary and the class, which the opening text left open.
        File.WriteAllText(path, text + "    };\n}\n");
        Console.WriteLine(path);
    }

    /// <summary>
    /// The invariant culture keeps a point in decimals; a comma would split one argument into two.
    /// </summary>
    static string Cell(Gaze g) =>
        g.Seen ? string.Create(CultureInfo.InvariantCulture, $"new({g.X:0.0}f, {g.Y:0.0}f, {g.Iris:0.0}f)") : "null";
}
