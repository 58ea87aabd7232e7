using System.Globalization;
using System.Text;
using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>A file of the game's code that holds nothing but tables of numbers, each with a comment that explains them.</summary>
/// <param name="owner">The class that gets the tables.</param>
sealed class TableText(string owner)
{
    /// <summary>Most characters in a line of numbers, and in a comment on one line.</summary>
    const int LineWidth = 124, CommentWidth = 130;

    readonly StringBuilder text = new($$"""
        namespace Tarnwel;

        // Written by "dotnet run --project tools/art -- tables".
        public static partial class {{owner}}
        {

        """);

    /// <summary>Adds a table that is one row of numbers.</summary>
    /// <param name="group">How many numbers belong together; a line of the file ends only behind a whole group.</param>
    public TableText Row(string type, string name, string about, IEnumerable<float> values, int group = 1) =>
        Add(about, $"    public static readonly {type}[] {name} ={List(values, indent: 4, group)};\n\n");

    /// <summary>Adds a table with several rows, which are found by their index.</summary>
    public TableText Rows(string type, string name, string about, IEnumerable<IEnumerable<float>> rows)
    {
        string lists = string.Concat(rows.Select(row => $"        {List(row, indent: 8).TrimStart()},\n"));
        return Add(about, $"    public static readonly {type}[][] {name} =\n    [\n{lists}    ];\n\n");
    }

    /// <summary>Adds a table with several rows, which are found by a key.</summary>
    public TableText Keyed(
        string type, string name, string about, IEnumerable<(string Key, IEnumerable<float> Values)> rows, int group = 1)
    {
        string lists = string.Concat(rows.Select(row => $"        [\"{row.Key}\"] ={List(row.Values, indent: 8, group)},\n"));
        string head = $"    [Lasting(Because.CATALOG)] public static readonly Dictionary<string, {type}[]> {name} = new()\n";
        return Add(about, $"{head}    {{\n{lists}    }};\n\n");
    }

    /// <param name="path">The file, from the folder of the game's scripts on.</param>
    public void Save(string path)
    {
        path = Path.Combine(Project.Root, "Assets", "Scripts", path);
        File.WriteAllText(path, text.ToString().TrimEnd() + "\n}\n");
        Console.WriteLine(path);
    }

    /// <param name="about">Explains the member; each line of it becomes a line of the comment.</param>
    TableText Add(string about, string member)
    {
        string comment = $"    /// <summary>{about}</summary>\n";
        if (comment.Length > CommentWidth || about.Contains('\n'))
            comment = $"    /// <summary>\n    /// {about.Replace("\n", "\n    /// ")}\n    /// </summary>\n";
        text.Append(comment).Append(member);
        return this;
    }

    static string List(IEnumerable<float> values, int indent, int group = 1)
    {
        string margin = new(' ', indent);
        var lines = new List<string> { "" };
        foreach (string words in values.Select(Word).Chunk(group).Select(words => string.Join(" ", words)))
        {
            if (indent + 4 + lines[^1].Length + words.Length > LineWidth) lines.Add("");
            lines[^1] += " " + words;
        }
        return $"\n{margin}[\n{string.Concat(lines.Select(line => $"{margin}   {line}\n"))}{margin}]";
    }

    // Adding 0 turns −0 into 0.
    static string Word(float value) =>
        (value + 0).ToString("0.###", CultureInfo.InvariantCulture) + (value % 1 == 0 ? "," : "f,");
}
