/*
 * Measures the walkers' frames and writes the results out as C# source for the game. Sheets are
 * looked up by name in one shared dictionary, and their frames give body shifts and joint
 * positions. One path builds a text for each of two walkers, with tables for walking, idling,
 * stopping and starting; the other builds a single list of backpack seats for all carriers. Both
 * shorten body shifts to runs of equal values, and each finished text replaces a file among the
 * game's scripts.
 */
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// Writes what the game must know of each frame of the walkers as tables in its code: how the body moves, where the joints are,
/// where the backpack sits.
/// </summary>
static class WalkerTables
{
    /// <summary>
    /// These are both the endings of sheet names and the order of rows in StartDy and JointsStart,
    /// so a change of order here changes what an index means there.
    /// </summary>
    static readonly string[] Starts = ["up", "mid", "down"];

    /// <summary>
    /// Sheet names must be unique in the catalogue, as ToDictionary throws on a second one. A name
    /// built in this class that isn't in the catalogue throws at its lookup.
    /// </summary>
    static readonly Dictionary<string, Sheet> sheets = Catalogue.All.ToDictionary(c => c.Sheet.Name, c => c.Sheet);

    /// <summary>A walker with a backpack.</summary>
    /// <param name="Prefix">Beginning of the names of its sheets.</param>
    /// <param name="Seat">Place of the backpack at rest, in pixels from the foot of its sheets.</param>
    /// <param name="Others">Sheets that show it with the backpack, besides those of walking, standing and tapping.</param>
    readonly record struct Carrier(string Prefix, Vector2 Seat, string[] Others);

    /// <summary>
    /// Each prefix needs sheets for idle, walk, tap and the three starts, since Seats asks for them
    /// by name. Stops are searched for instead, so their number may differ between carriers.
    /// </summary>
    static readonly Carrier[] Carriers =
    [
        new("hero_walker", LegsHull.PackSeat, ["hero_board"]),
        new("spider_walker", SpiderHull.PackSeat, ["spider_walker_parked", "spider_walker_open"]),
        new("tracks_walker", TracksHull.PackSeat, ["tracks_walker_board"]),
    ];

    public static void Write()
    {
        // Every stop of the spider has the same length, so that number is repeated once for each
        // pose in which its walk can halt. A walk of 24 frames with a halt every 6 would give four
        // entries.
        int[] spiderStops = [.. Enumerable.Repeat(SpiderGait.StopFrames, SpiderGait.WalkFrames / SpiderGait.StopEvery)];
        SaveTable("walkers/HeroWalkerData.Frames.cs", Frames("HeroWalkerData", "hero_walker", LegsGait.StopEvery, LegsGait.StopFrames));
        SaveTable("walkers/SpiderWalkerData.Frames.cs",
            Frames("SpiderWalkerData", "spider_walker", SpiderGait.StopEvery, spiderStops));
        SaveTable("pack/PackSaddleData.cs", Seats());
    }

    static void SaveTable(string name, string text)
    {
        // WriteAllText overwrites an older table but doesn't create folders, so the target folder
        // must exist.
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "hero", name);
        File.WriteAllText(path, text);
        Console.WriteLine(path);
    }

    /// <param name="every">Frames of the walk from one pose in which the walker can halt to the next.</param>
    /// <param name="stops">Frames in each stop.</param>
    static string Frames(string owner, string prefix, int every, int[] stops)
    {
        var text = new StringBuilder($$"""
            using static Tarnwel.FrameRuns;

            namespace Tarnwel;

            // Written from the sheets by "dotnet run --project tools/art -- tables".
            public static partial class {{owner}}
            {
                /// <summary>Pixels by which the body is raised in each frame; below 0 it is lowered.</summary>
                public static readonly int[]
                    WalkDy = {{Runs($"{prefix}_walk", f => f.Moved.Y)}},
                    IdleDy = {{Runs($"{prefix}_idle", f => f.Moved.Y)}};

                /// <summary>Frames played of each stop; its sheet may hold more. There is a stop for each pose of a halt.</summary>
                public static readonly int[] StopReal = [{{string.Join(", ", stops)}}];


            """);
        // A stop's sheet is named after the frame of the walk at which it begins: with a halt
        // every 6 frames, the entries are stop_00, stop_06, stop_12. The index in stops therefore
        // has to follow the walk.
        var stopping = stops.Select((length, i) => ($"{prefix}_stop_{i * every:00}", length)).ToArray();
        // int.MaxValue stands for the whole sheet, as Strip cuts the length down to the frames
        // there are.
        var starting = Starts.Select(s => ($"{prefix}_start_{s}", int.MaxValue)).ToArray();
        text.AppendLine("    /// <summary>Like WalkDy, for each stop.</summary>");
        Rows(text, "int[][]", "StopDy", stopping, (name, length) => Runs(name, f => f.Moved.Y, length));
        text.AppendLine("    /// <summary>Like WalkDy, for starts from a body that breathes high, middling and low.</summary>");
        Rows(text, "int[][]", "StartDy", starting, (name, length) => Runs(name, f => f.Moved.Y, length));
        text.AppendLine("    /// <summary>Joints that glow when hot, four in each frame: pixels to the right of the sheet's foot point "
            + "and above it.</summary>");
        // Both arrays belong to one declaration, hence the comma after the first and the semicolon
        // after the second. A coordinate beyond −128 to 127 would keep the written code from
        // compiling.
        text.AppendLine("    public static readonly sbyte[]");
        text.AppendLine($"        JointsWalk =\n        [\n{Joints($"{prefix}_walk", int.MaxValue)}        ],");
        text.AppendLine($"        JointsIdle =\n        [\n{Joints($"{prefix}_idle", int.MaxValue)}        ];\n");
        text.AppendLine("    /// <summary>Like JointsWalk, for each stop.</summary>");
        Rows(text, "sbyte[][]", "JointsStop", stopping, (name, length) => $"[\n{Joints(name, length)}        ]");
        text.AppendLine("    /// <summary>Like JointsWalk, for starts from a body that breathes high, middling and low.</summary>");
        Rows(text, "sbyte[][]", "JointsStart", starting, (name, length) => $"[\n{Joints(name, length)}        ]");
        // Trimming takes away the blank line that Rows leaves behind the last table, before the
        // class is closed.
        return text.ToString().TrimEnd() + "\n}\n";
    }

    /// <summary>
    /// Rows come out in the order of the strips, so StopDy and JointsStop share their index with
    /// StopReal. The callback returns a bare expression; indent and comma are added here.
    /// </summary>
    static void Rows(StringBuilder text, string type, string name, (string, int)[] strips, Func<string, int, string> row)
    {
        text.AppendLine($"    public static readonly {type} {name} =\n    [");
        foreach (var (strip, length) in strips) text.AppendLine($"        {row(strip, length)},");
        text.AppendLine("    ];\n");
    }

    static IEnumerable<Canvas> Strip(string name, int length) =>
        Enumerable.Range(0, Math.Min(length, sheets[name].Frames)).Select(i => sheets[name][i]);

    /// <summary>Writes the joints of a sheet's frames, with four frames on a line.</summary>
    static string Joints(string name, int length) => string.Concat(Strip(name, length)
        .Select(f => string.Join(", ", f.Joints.Select(j => $"{(int)MathF.Round(j.X)}, {(int)MathF.Round(j.Y)}"))).Chunk(4)
        .Select(line => $"            {string.Join(",  ", line)},\n"));

    static string Seats()
    {
        var text = new StringBuilder("""
            using static Tarnwel.FrameRuns;

            namespace Tarnwel;

            /// <summary>
            /// Where the backpack sits on the sheets that carry it. Written by "dotnet run --project tools/art -- tables".
            /// </summary>
            public static class PackSaddleData
            {
                /// <summary>
                /// Place of the backpack at rest, in pixels from the foot of the sheet, and how far it moves from there in each
                /// frame. X counts to where the walker looks, which is left on a sheet whose Face is −1.
                /// </summary>
                public sealed record Sheet(string Name, int Face, float PivotX, float PivotY, sbyte[] Dx, sbyte[] Dy);

                // A pair such as (-1, 11) is an offset of −1 that lasts for 11 frames.
                public static readonly Sheet[] Sheets =
                [

            """);
        foreach (var (prefix, seat, others) in Carriers)
        {
            var starts = Starts.Select(s => $"{prefix}_start_{s}");
            // Ordinal order is also the order of the walk, because the frame numbers in these
            // names are padded to two digits.
            var stops = sheets.Keys.Where(n => n.StartsWith($"{prefix}_stop_")).Order(StringComparer.Ordinal);
            foreach (string name in (string[])[$"{prefix}_idle", $"{prefix}_walk", .. starts, .. stops, $"{prefix}_tap",
                .. others])
            {
                // Which way the walker looks on the sheet: −1 is to the left.
                int face = name == "hero_board" ? -1 : 1;
                // No length is passed, so these runs cover the whole sheet, even frames of a stop
                // beyond its StopReal.
                string dx = Runs(name, f => f.Moved.X, type: "sbyte"), dy = Runs(name, f => f.Moved.Y, type: "sbyte");
                text.AppendLine($"        new(\"{name}\", {face}, {seat.X}, {seat.Y}, {dx}, {dy}),");
            }
        }
        return text + """
                ];
            }

            """;
    }

    /// <summary>Writes a value of each frame of a sheet as pairs for FrameRuns: the value, and how many frames have it.</summary>
    static string Runs(string name, Func<Canvas, int> value, int length = int.MaxValue, string type = "int")
    {
        var runs = new List<(int Value, int Frames)>();
        // Only neighbours are merged: 0, 0, −1, −1, 0 becomes (0, 2), (-1, 2), (0, 1). The frame
        // counts thus add up to the number of frames read.
        foreach (int v in Strip(name, length).Select(value))
            if (runs.Count > 0 && runs[^1].Value == v) runs[^1] = (v, runs[^1].Frames + 1);
            else runs.Add((v, 1));
        // A tuple's own text, such as (-1, 2), is already valid C#, so the pairs need only be
        // joined.
        return $"Runs<{type}>({string.Join(", ", runs)})";
    }
}
