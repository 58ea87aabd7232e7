using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>A file of the game's code that holds nothing but tables of numbers.</summary>
/// <param name="owner">The class that gets the tables.</param>
/// <param name="about">Says what the tables hold; empty if the part of the class that is written by hand does.</param>
sealed class TableText(string owner, string about = "")
{
    const int LineWidth = 124;

    readonly StringBuilder text = new($$"""
        namespace Tarnwel;

        // Written from the poses by "dotnet run --project tools/art -- tables".
        {{(about == "" ? "" : $"/// <summary>{about}</summary>\n")}}public static partial class {{owner}}
        {

        """);

    public TableText Row(string type, string name, IEnumerable<float> values) =>
        Add($"    public static readonly {type}[] {name} ={List(values, 4)};\n\n");

    public TableText Rows(string type, string name, IEnumerable<IEnumerable<float>> rows) =>
        Add($"    public static readonly {type}[][] {name} =\n    [\n"
            + string.Concat(rows.Select(r => $"        {List(r, 8).TrimStart()},\n")) + "    ];\n\n");

    public TableText Keyed(string type, string name, IEnumerable<(string Key, IEnumerable<float> Values)> rows) =>
        Add($"    [Lasting(Because.CATALOG)] public static readonly Dictionary<string, {type}[]> {name} = new()\n    {{\n"
            + string.Concat(rows.Select(r => $"        [\"{r.Key}\"] ={List(r.Values, 8)},\n")) + "    };\n\n");

    /// <param name="path">The file, from the folder of the game's scripts on.</param>
    public void Save(string path)
    {
        path = Path.Combine(Project.Root, "Assets", "Scripts", path);
        File.WriteAllText(path, text.ToString().TrimEnd() + "\n}\n");
        Console.WriteLine(path);
    }

    TableText Add(string member)
    {
        text.Append(member);
        return this;
    }

    static string List(IEnumerable<float> values, int indent)
    {
        string margin = new(' ', indent);
        var lines = new List<string> { "" };
        foreach (float value in values)
        {
            string word = (value + 0).ToString("0.###", CultureInfo.InvariantCulture) + (value % 1 == 0 ? "," : "f,");
            if (indent + 4 + lines[^1].Length + word.Length > LineWidth) lines.Add("");
            lines[^1] += " " + word;
        }
        return $"\n{margin}[\n{string.Concat(lines.Select(line => $"{margin}   {line}\n"))}{margin}]";
    }
}
