using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tarnwel.Engine;

/// <summary>One value that a shader takes, as its file declares it.</summary>
/// <param name="Length">0 for a single value</param>
/// <param name="Default">null when the file gives none: then the shared values may fill it</param>
internal sealed record ShaderValue(string Type, string Name, int Length, float[]? Default);

/// <summary>One pass: how it blends, and what it adds to the text that all passes share.</summary>
internal sealed class ShaderPass(string blend)
{
    public string Blend { get; } = blend;
    public StringBuilder Vertex { get; } = new();
    public StringBuilder Fragment { get; } = new();
}

/// <summary>
/// A material's file, read: GLSL with a few marks of its own, which Assets/Resources/Materials/README.md explains.
/// Reading needs no graphics card, so both hosts know the same materials and values.
/// </summary>
internal sealed partial class ShaderFile
{
    const string DEFAULT_BLEND = "alpha";

    /// <summary>A driver sees line 5 of the file with index 2 as line 2 × LINES + 5.</summary>
    const int LINES = 10000;

    /// <summary>Marks text that belongs to no file of a material.</summary>
    public const string ELSEWHERE = "#line 1000000\n";

    readonly StringBuilder sharedVertex = new(), sharedFragment = new();
    readonly List<string> files = [];
    readonly Func<string, string?> include;

    public string Name { get; private set; }
    public List<ShaderPass> Passes { get; } = [];
    public List<ShaderValue> Values { get; } = [];

    /// <summary>
    /// Whether the shader can draw pictures that share a large texture (see Pages). It can't if its text reads the main texture
    /// itself.
    /// </summary>
    public bool TakesPages { get; private set; } = true;

    /// <summary>Names of the switches that leave lines out or take them in; see <see cref="Shaders.Switch"/>.</summary>
    public HashSet<string> Switches { get; } = [];

    /// <summary>The cells within which the shader gives all pixels one colour.</summary>
    public Cells Cells { get; private set; }

    /// <summary>The switches with which the shader may leave pixels out; an empty name means always.</summary>
    public HashSet<string> Discards { get; } = [];

    /// <summary>The switch that the line being read depends on; empty for none.</summary>
    string dependsOn = "";

    /// <summary>Whether the shader moves vertices itself, in a function called "move".</summary>
    public bool MovesVertices { get; private set; }

    /// <param name="include">text of a shared piece by its name; null when there is none</param>
    public ShaderFile(string name, string text, Func<string, string?> include)
    {
        Name = name;
        this.include = include;
        Take(name, text, inVertex: false, inFragment: true);
        if (Passes.Count == 0) Passes.Add(new(DEFAULT_BLEND));
    }

    /// <summary>Returns a pass's GLSL for its vertex shader, or else for its fragment shader.</summary>
    public string Text(int pass, bool vertex) =>
        vertex ? sharedVertex.ToString() + Passes[pass].Vertex : sharedFragment.ToString() + Passes[pass].Fragment;

    void Take(string file, string text, bool inVertex, bool inFragment)
    {
        int source = files.Count, number = 0;
        files.Add(file);
        Mark(source, 1, inVertex, inFragment);
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = line.Split((char[])[' ', '\t', '\r', '"'], StringSplitOptions.RemoveEmptyEntries);
            switch (words.Length > 0 ? words[0] : "")
            {
                case "#shader":
                    Name = string.Join(' ', words[1..]);
                    break;
                case "#cells" when words.Length > 1:
                    Cells = Enum.Parse<Cells>(words[1], ignoreCase: true);
                    break;
                case "#pass":
                    Passes.Add(new(words.Length > 1 ? string.Join(' ', words[1..]) : DEFAULT_BLEND));
                    (inVertex, inFragment) = (false, true);
                    break;
                case "#vertex":
                    (inVertex, inFragment) = (true, false);
                    break;
                case "#fragment":
                    (inVertex, inFragment) = (false, true);
                    break;
                case "#both":
                    (inVertex, inFragment) = (true, true);
                    break;
                case "#include" when words.Length > 1:
                    if (files.Contains(words[1])) break;
                    Take(words[1], include(words[1]) ?? $"#error There is no piece named {words[1]}.", inVertex, inFragment);
                    Mark(source, number + 1, inVertex, inFragment);
                    continue;
                case "#ifdef" or "#ifndef" when words.Length > 1:
                    Switches.Add(words[1]);
                    dependsOn = words[1];
                    goto default;
                case "#endif":
                    dependsOn = "";
                    goto default;
                default:
                    Write(line, inVertex, inFragment);
                    Note(line);
                    continue;
            }
            Mark(source, number + 1, inVertex, inFragment);
        }
    }

    /// <summary>
    /// Tells the driver where the next line stands. Not all drivers keep a file's number apart, so it is part of the line's.
    /// </summary>
    void Mark(int source, int line, bool inVertex, bool inFragment) =>
        Write($"#line {source * LINES + line}", inVertex, inFragment);

    /// <summary>The file and line that a driver's number stands for; null when it is none of ours.</summary>
    public string? PlaceOf(int number)
    {
        int source = number / LINES;
        return source < files.Count ? $"{files[source]}.glsl line {number % LINES}" : null;
    }

    void Write(string line, bool inVertex, bool inFragment)
    {
        var pass = Passes.Count > 0 ? Passes[^1] : null;
        if (inVertex) (pass?.Vertex ?? sharedVertex).Append(line).Append('\n');
        if (inFragment) (pass?.Fragment ?? sharedFragment).Append(line).Append('\n');
    }

    /// <summary>Notes what a line of GLSL tells about the shader: its values, and what it does.</summary>
    void Note(string line)
    {
        int comment = line.IndexOf("//", StringComparison.Ordinal);
        if (comment >= 0) line = line[..comment];
        if (OwnMainTexture().IsMatch(line)) TakesPages = false;
        if (line.Contains("discard", StringComparison.Ordinal)) Discards.Add(dependsOn);
        if (MoveFunction().IsMatch(line)) MovesVertices = true;
        foreach (Match uniform in Uniform().Matches(line))
            foreach (Match declared in Declared().Matches(uniform.Groups["names"].Value))
            {
                var (length, value) = (declared.Groups["length"], declared.Groups["value"]);
                int count = length.Success ? int.Parse(length.Value, CultureInfo.InvariantCulture) : 0;
                float[]? numbers = value.Success ? Numbers(value.Value) : null;
                Values.Add(new(uniform.Groups["type"].Value, declared.Groups["name"].Value, count, numbers));
            }
    }

    static float[] Numbers(string value) =>
        [.. Number().Matches(value).Select(m => float.Parse(m.Value, CultureInfo.InvariantCulture))];

    [GeneratedRegex(@"\b(_MainTex|uv)\b")]
    private static partial Regex OwnMainTexture();

    [GeneratedRegex(@"\bvoid\s+move\s*\(")]
    private static partial Regex MoveFunction();

    [GeneratedRegex(@"^\s*uniform\s+(?:(?:low|medium|high)p\s+)?(?<type>\w+)\s+(?<names>[^;]+);")]
    private static partial Regex Uniform();

    [GeneratedRegex(
        @"(?<name>[A-Za-z_]\w*)\s*(?:\[\s*(?<length>\d+)\s*\])?\s*(?:=\s*(?<value>[-+.\w]*\([^)]*\)|[^,]+))?\s*(?:,|$)")]
    private static partial Regex Declared();

    /// <summary>Finds numbers, but not the digit in a type's name such as vec4.</summary>
    [GeneratedRegex(@"(?<![\w.])[-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?")]
    private static partial Regex Number();
}
