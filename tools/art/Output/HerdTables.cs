using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>Writes a table for the game: each grazer's stride, and where its pictures show the organ with its energy.</summary>
static class HerdTables
{
    /// <summary>Radius in pixels of the surroundings whose light is summed up for a pixel; what is near counts more.</summary>
    const int Around = 4;

    public static void Write()
    {
        var rows = WastesHerd.All.Concat(DesertHerd.All).Select(kind =>
            $"        {$"\"{kind.Key}\"",-11} => new({Organ(kind, "walk") + ",",-19} " +
            $"{Organ(kind, "graze") + ",",-19} {kind.Stride}),");
        string path = Path.Combine(Project.Root, "Assets", "Scripts", "creatures", "fauna", "kinds", "FaunaShapes.cs");
        File.WriteAllText(path, $$"""
            namespace Tarnwel;

            /// <summary>
            /// Sizes measured from the animals' pictures by "tools/art -- tables"; not to be changed by hand. <see cref="Fauna.Kind"/> tells
            /// what they mean.
            /// </summary>
            public static class FaunaShapes
            {
                public readonly record struct Shape(Vector2 Organ, Vector2 Stand, float Stride);

                public static Shape Of(string key) => key switch
                {
            {{string.Join("\n", rows)}}
                    _ => default,
                };
            }

            """);
        Console.WriteLine(path);
    }

    /// <summary>
    /// Returns the organ's middle in the first frame of a movement, written as code: the lit pixel that has the most light around
    /// it.
    /// </summary>
    static string Organ(HerdKind kind, string move)
    {
        var sheet = kind.Sheets().First(sheet => sheet.Name == $"{kind.Key}_{move}_glow");
        var lit = (from row in Enumerable.Range(0, sheet.Height)
                   from column in Enumerable.Range(0, sheet.Width)
                   where sheet[0].Cell(column, row, out _) != null
                   select new Vector2(column - sheet.Foot.X + .5f, row - sheet.Foot.Y - kind.Under + .5f)).ToList();
        var heart = lit.MaxBy(at => lit.Sum(other => Math.Max(0, Around - Vector2.Distance(at, other))));
        return FormattableString.Invariant($"new({heart.X}f, {heart.Y}f)");
    }
}
