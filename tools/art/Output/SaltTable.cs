using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// Writes where each piece of the salt den lies on its sheet and stands in the den, as tables in the game's code.
/// </summary>
static class SaltTable
{
    /// <summary>When in the common rhythm (0 to 1) the first piece glints, and how much later each next one does.</summary>
    const float FirstPhase = .131f, PhaseStep = .685f;

    public static void Write()
    {
        var text = new StringBuilder("""
            namespace Tarnwel;

            // Each table is a whole den: RightPieces at the right end of the map, LeftPieces, its mirror image, at the left end.
            // The columns are explained at Piece. Written from the sheets by "dotnet run --project tools/art -- tables".
            public static partial class SaltRockKit
            {
            """);
        foreach (bool left in (bool[])[false, true])
        {
            text.Append($"\n    static Piece[] {(left ? "Left" : "Right")}Pieces() =>\n    [\n");
            text.AppendJoin("", SaltRockSheets.Cuts(left).Select(Row)).Append("    ];\n");
        }
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "creatures", "bosses", "salt", "den",
            "SaltRockKit.Table.cs");
        File.WriteAllText(path, text + "}\n");
        Console.WriteLine(path);
    }

    static string Row(SaltRockSheets.Cut cut, int i)
    {
        float phase = (FirstPhase + PhaseStep * i) % 1;
        string crystal = cut.Prism is not { } p ? "0, 0, 0, 0, 0" : string.Create(CultureInfo.InvariantCulture,
            $"{p.X - cut.X,5:0.0}f, {p.Y - cut.Y,4:0.0}f, {p.Angle,6:0.000}f, {p.Length,5:0.0}f, {phase:0.000}f");
        return $"        new({cut.PlaceOnSheet.X,4}, {cut.PlaceOnSheet.Y,3}, {cut.W,3}, {cut.H,3}, {cut.X,3}, {cut.Y,2}, {crystal}),\n";
    }
}
