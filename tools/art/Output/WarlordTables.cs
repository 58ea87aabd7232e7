/*
 * Samples the rim height of each warlord pose, frame by frame, and generates a C# source file of
 * float arrays from it. Write goes through Acts, counts the frames of each act's sheets, asks the
 * pose function for every frame and has Cell turn each rim into a literal. The file is replaced
 * whole on each run, so edits made to it by hand are lost.
 */
using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>Writes how high the rim of the warlord's cap is in each frame as tables in the game's code.</summary>
static class WarlordTables
{
    /// <summary>
    /// Sheet order matters: frames are numbered straight through, so if cork_a had 8, frame 8 would
    /// be the first of cork_b.
    /// </summary>
    static readonly (string Name, Func<int, WarlordPose> Pose, string[] Sheets)[] Acts =
    [
        ("Idle",      WarlordActs.Idle,      ["idle"]),
        ("Walk",      WarlordActs.Walk,      ["walk"]),
        ("Run",       WarlordActs.Run,       ["run"]),
        ("Runstop",   WarlordActs.RunStop,   ["runstop"]),
        ("Transform", WarlordActs.Transform, ["transform"]),
        ("Jelly",     WarlordActs.Jelly,     ["jelly"]),
        ("Salute",    WarlordActs.Salute,    ["salute"]),
        ("March",     WarlordActs.March,     ["march"]),
        ("Legs",      WarlordActs.Legs,      ["legs"]),
        ("Cork",      WarlordActs.Cork,      ["cork_a", "cork_b"]),
    ];

    public static void Write()
    {
        var text = new StringBuilder("""
            namespace Tarnwel;

            // Pixels from the warlord's place up to the rim of his cap in each frame; below 0 while the rim is in the ground.
            // Each table has the name of its sheet; RimCork goes on from cork_a into cork_b. RimLegs and RimCork: he digs
            // himself out of the ground after his fall.
            // Written from the poses by "dotnet run --project tools/art -- tables".
            public static partial class WarlordData
            {
            """);
        foreach (var (name, pose, sheets) in Acts)
        {
            // Lazy: Any and Chunk below each run the poses again, so a pose must give the same rim
            // every time.
            var rims = Enumerable.Range(0, sheets.Sum(sheet => WarlordData.Frames("warlord_" + sheet)))
                .Select(f => Cell(pose(f).Rim));
            text.Append($"\n    [Lasting(Because.CATALOG)] public static readonly float[] Rim{name} =\n    [\n");
            // Of whole numbers more fit on a line.
            foreach (var line in rims.Chunk(rims.Any(rim => rim.Contains('.')) ? 15 : 26))
                text.Append($"        {string.Join(", ", line)},\n");
            text.Append("    ];\n");
        }
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "machines", "warlord", "WarlordData.Rims.cs");
        File.WriteAllText(path, text + "}\n");
        Console.WriteLine(path);
    }

    /// <summary>Rounded down to hundredths: the game must find the same whole pixel as the painter.</summary>
    static string Cell(float rim)
    {
        // Floor also goes down below 0: 2.349 gives 2.34, but -2.341 gives -2.35.
        string text = (Math.Floor((decimal)rim * 100) / 100).ToString("0.##", CultureInfo.InvariantCulture);
        // Without the f, 2.34 would be a double and not compile in a float array; whole numbers
        // convert by themselves.
        return text.Contains('.') ? text + "f" : text;
    }
}
