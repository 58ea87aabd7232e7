using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// Writes where props shine in the dark as a table in the game's code: whatever is painted on them in a lamp's ramp.
/// </summary>
static class PropLampTable
{
    /// <summary>Pixels between two shining pixels within which they are one lamp.</summary>
    const int Near = 3;

    /// <summary>The most lamps of a colour that light what is around.</summary>
    const int MostLamps = 2;

    /// <summary>The fewest other pixels that are worth a row.</summary>
    const int FewestPixels = 4;

    /// <summary>Size in pixels of the largest lamp that can move about.</summary>
    const int LargestMovable = 16;

    /// <summary>Least width or height in pixels of the way of a lamp that moves about.</summary>
    const int ShortestWay = 64;

    /// <summary>Pixels that a lamp of scale 1 lights, like the game's World.LIGHT_REACH.</summary>
    const float Reach = 96;

    /// <summary>Share of the painted power that a prop's lamp has in the game, as it stands in the background.</summary>
    const float Dim = .6f;

    /// <param name="Top">The box counts from the frame's upper left corner.</param>
    /// <param name="From">The first frame in which the lamp shines; To is the last.</param>
    /// <param name="Radius">Pixels that it lights around it; 0 if only its own pixels shine.</param>
    readonly record struct Glow(Ramp Ramp, int Left, int Top, int Wide, int High, int From, int To, float Radius, float Power)
    {
        public int Size => Math.Max(Wide, High);
    }

    public static void Write()
    {
        var text = new StringBuilder("""
            using static Tarnwel.LightCore.Pulse;

            namespace Tarnwel;

            // Written from the sheets by "dotnet run --project tools/art -- tables".
            public static partial class LightCore
            {
                /// <summary>The lamps of each sheet; <see cref="L"/> and <see cref="Lamp"/> tell what a row's numbers are.</summary>
                static Dictionary<string, Lamp[]> PropLamps() => new()
                {

            """);
        foreach (var (sheet, _) in Catalogue.Shipped.Where(c => c.Sheet.Name.StartsWith("prop_")))
        {
            var rows = Glows(sheet).Select(glow => $"            {Row(glow, sheet.Frames)},\n").ToList();
            if (rows.Count > 0) text.Append($"        [\"{sheet.Name}\"] =\n        [\n{string.Concat(rows)}        ],\n");
        }
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "sky", "light", "LightCore.Table.Props.cs");
        File.WriteAllText(path, text + "    };\n}\n");
        Console.WriteLine(path);
    }

    /// <summary>
    /// The strongest lamps light what is around; all the others of a colour are one box of shining pixels. A single one that
    /// moves about has a box for each frame: what it passes may have its hue, and would shine, too.
    /// </summary>
    static IEnumerable<Glow> Glows(Sheet sheet)
    {
        var frames = sheet.Paint();
        foreach (var ramp in frames.SelectMany(Ramps).Distinct())
        {
            var left = new HashSet<(int X, int Y)>(frames.SelectMany(frame => Shining(frame, ramp)));
            var clusters = new List<List<(int X, int Y)>>();
            while (left.Count > 0) clusters.Add(Cluster(left));
            var lamps = clusters.Select(cells => (Cells: cells, Glow: GlowOf(sheet, frames, ramp, cells)))
                .OrderByDescending(l => l.Glow.Radius).ToList();
            int lights = Math.Min(MostLamps, lamps.Count(l => l.Glow.Radius > 0));
            foreach (var (_, glow) in lamps[..lights]) yield return glow;
            if (lamps[lights..].SelectMany(l => l.Cells).ToList() is not { Count: >= FewestPixels } rest) continue;
            var box = GlowOf(sheet, frames, ramp, rest) with { Radius = 0 };
            var steps = Steps(sheet, frames, ramp, rest);
            bool moves = box.Size >= ShortestWay && steps.TrueForAll(step => step.Size <= LargestMovable);
            foreach (var glow in moves ? steps : [box]) yield return glow;
        }
    }

    /// <summary>The box of these pixels in each frame that has any.</summary>
    static List<Glow> Steps(Sheet sheet, Canvas[] frames, Ramp ramp, List<(int X, int Y)> cells)
    {
        var steps = new List<Glow>();
        for (int i = 0; i < frames.Length; i++)
            if (Shining(frames[i], ramp).Intersect(cells).ToList() is { Count: > 0 } shining)
                steps.Add(GlowOf(sheet, frames, ramp, shining) with { Radius = 0, From = i, To = i });
        return steps;
    }

    static IEnumerable<Ramp> Ramps(Canvas c) =>
        Cells(c).Select(at => c.Cell(at.X, at.Y, out _)).OfType<Ramp>().Where(r => r.Kind == Kind.Lamp);
    static IEnumerable<(int X, int Y)> Shining(Canvas c, Ramp ramp) =>
        Cells(c).Where(at => c.Cell(at.X, at.Y, out int tone) == ramp && tone >= Tone.Base);
    static IEnumerable<(int X, int Y)> Cells(Canvas c) =>
        Enumerable.Range(0, c.Width * c.Height).Select(i => (i % c.Width, i / c.Width));

    /// <summary>Takes a pixel and all that hang together with it.</summary>
    static List<(int X, int Y)> Cluster(HashSet<(int X, int Y)> left)
    {
        var found = new List<(int X, int Y)> { left.First() };
        left.Remove(found[0]);
        for (int i = 0; i < found.Count; i++)
            for (int dy = -Near; dy <= Near; dy++)
                for (int dx = -Near; dx <= Near; dx++)
                    if (left.Remove((found[i].X + dx, found[i].Y + dy))) found.Add((found[i].X + dx, found[i].Y + dy));
        return found;
    }

    /// <summary>Describes the lamp whose pixels these are. It lights what is around only if a light was painted there.</summary>
    static Glow GlowOf(Sheet sheet, Canvas[] frames, Ramp ramp, List<(int X, int Y)> cells)
    {
        int x = cells.Min(c => c.X), y = cells.Min(c => c.Y), right = cells.Max(c => c.X), top = cells.Max(c => c.Y);
        var lit = Enumerable.Range(0, frames.Length).Where(i => cells.Exists(c => frames[i].Cell(c.X, c.Y, out _) == ramp))
            .ToList();
        bool Here(Lamp l)
        {
            float lampX = l.At.X + sheet.Foot.X, lampY = l.At.Y + sheet.Foot.Y;
            return lampX > x - Near && lampX < right + Near && lampY > y - Near && lampY < top + Near;
        }
        var lamps = frames.SelectMany(frame => frame.Lamps).Where(Here).DefaultIfEmpty().ToList();
        return new(ramp, x, sheet.Height - 1 - top, right - x + 1, top - y + 1, lit[0], lit[^1],
            MathF.Round(lamps.Max(l => l.Scale) * Reach), lamps.Max(l => l.Power) * Dim);
    }

    static string Row(Glow g, int frames)
    {
        var colour = g.Ramp[Tone.Lit];
        // The lamp's group is "lights": the game can dim all lamps of a group together.
        string row = $"L(\"огни\", {g.Left}, {g.Top}, {g.Wide}, {g.High}, 0x{colour.R:X2}{colour.G:X2}{colour.B:X2}";
        if (g.Radius > 0) row += string.Create(CultureInfo.InvariantCulture, $", {g.Radius}, {g.Power:0.##}f");

        // What has the colours of lit windows is a flame on sheets that move, and a window on still ones.
        if (g.Ramp == Ramp.WindowLight && frames > 1) row += g.Radius > 0 ? ", Flicker" : ", pulse: Flicker";
        byte most = Math.Max(colour.R, Math.Max(colour.G, colour.B)), least = Math.Min(colour.R, Math.Min(colour.G, colour.B));

        // Too pale to be found by its hue.
        if (most * .7f < least) row += ", pick: Pick.All";
        if (g.From > 0) row += $", from: {g.From}";
        if (g.To < frames - 1) row += $", to: {g.To}";
        return row + ")";
    }
}
