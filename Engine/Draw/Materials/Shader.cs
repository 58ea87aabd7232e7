using System.Reflection;
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// A material's file and its passes, compiled when they are first drawn with. All copies of the material share it.
/// </summary>
internal sealed partial class Shader
{
    static readonly Lazy<Shader> plain = new(() => OfEngine("Plain"));

    readonly ShaderFile file;
    readonly Dictionary<int, ShaderValue> known = [];

    /// <summary>
    /// Compiled programs, by the "#define" lines of the switches that were on. Each entry is indexed by pass and
    /// <see cref="PictureFrom"/>.
    /// </summary>
    readonly Dictionary<string, ShaderProgram?[,]> made = [];

    /// <summary>The entry of "made" for the switches that are on now.</summary>
    ShaderProgram?[,] programs = new ShaderProgram?[0, 0];

    /// <summary>switches: those for which "programs" was chosen. defines: the lines that they add to the shaders.</summary>
    string[]? switches;
    string defines = "";

    /// <summary>Whether any program failed to compile. All passes are then drawn with <see cref="Plain"/>.</summary>
    bool broken;

    public Shader(string name, string text, Func<string, string?> include)
    {
        file = new(name, text, piece => Piece(piece) ?? include(piece));
        Blends = [.. file.Passes.Select(p => PassBlend.Read(p.Blend))];
        foreach (var value in file.Values) known[Shaders.Id(value.Name)] = value;
        CommonShader = Name switch
        {
            "Sprite-Lit" => CommonShader.Lit,
            "Sprite-Unlit" => CommonShader.Unlit,
            "SpriteSoft" => CommonShader.Soft,
            _ => CommonShader.None,
        };
        (ReadsLight, ReadsBehind) = (Knows(Shaders.Lights), Knows(Shaders.Behind));
    }

    /// <summary>Returns one of the engine's own shaders, by its file's name.</summary>
    public static Shader OfEngine(string name) => new(name, Piece(name)!, _ => null);

    /// <summary>Shows the picture in its colour. It stands in for whatever doesn't compile.</summary>
    public static Shader Plain => plain.Value;

    public string Name => file.Name;
    public int Passes => file.Passes.Count;

    /// <summary>Whether the shader can draw sprites from the shared pages, and thus many sheets in one draw call.</summary>
    public bool TakesPages => file.TakesPages;

    /// <summary>Which of the common shaders this is: their sprites can share one draw call.</summary>
    public CommonShader CommonShader { get; }

    /// <summary>The cells within which the shader gives all pixels one colour.</summary>
    public Cells Cells => file.Cells;

    /// <summary>Whether the shader may leave pixels out, as the switches are now.</summary>
    public bool Discards
    {
        get
        {
            if (file.Discards.Count == 0) return false;
            foreach (string on in Shaders.Switches)
                if (file.Discards.Contains(on)) return true;
            return file.Discards.Contains("");
        }
    }

    /// <summary>Whether the shader reads the picture of the light.</summary>
    public bool ReadsLight { get; }

    /// <summary>Whether the shader reads what was drawn before, to bend or mirror it.</summary>
    public bool ReadsBehind { get; }
    public PassBlend[] Blends { get; }
    public IReadOnlyCollection<ShaderValue> Values => known.Values;

    /// <summary>Whether the shader has a value with this id; see <see cref="Shaders.Id"/>.</summary>
    public bool Knows(int id) => known.ContainsKey(id);

    /// <summary>
    /// Compiles all programs for the switches as they are now, to tell whether the driver takes them. Without graphics it
    /// compiles nothing and returns true.
    /// </summary>
    /// <param name="spritePasses">Number of passes that are drawn on sprites; the others only paint whole pictures.</param>
    public bool Works(int spritePasses = 1)
    {
        for (int pass = 0; Gl.Ready && !broken && pass < Passes; pass++)
        {
            Program(pass, PictureFrom.Texture);
            if (!TakesPages || pass >= spritePasses) continue;
            Program(pass, PictureFrom.Pages);
            Program(pass, PictureFrom.SmoothPages);
        }
        return !broken;
    }

    public ShaderProgram Program(int pass, PictureFrom from)
    {
        if (broken && this != Plain) return Plain.Program(0, from);
        if (switches != Shaders.Switches) TakeSwitches();
        return programs[pass, (int)from] ??= Compile(pass, from);
    }

    void TakeSwitches()
    {
        switches = Shaders.Switches;
        defines = string.Concat(switches.Where(file.Switches.Contains).Select(name => $"#define {name}\n"));
        int kinds = Enum.GetValues<PictureFrom>().Length;
        if (!made.TryGetValue(defines, out var compiled)) made[defines] = compiled = new ShaderProgram?[Passes, kinds];
        programs = compiled;
    }

    ShaderProgram Compile(int pass, PictureFrom from)
    {
        string start = "#version 330 core\n" + (from == PictureFrom.Texture ? "" : $"#define PAGES {Pages.SIZE}.0\n")
            + (from == PictureFrom.SmoothPages ? "#define SMOOTH\n" : "")
            + (file.MovesVertices ? "#define MOVES\n" : "") + defines + ShaderFile.ELSEWHERE + Piece("Start");
        var gl = Gl.Api;
        uint program = gl.CreateProgram();
        Counters.CompiledShaders++;
        string vertex = Piece("Vertex") + file.Text(pass, vertex: true) + ShaderFile.ELSEWHERE + Piece("VertexEnd");
        string fragment = Piece("Fragment") + file.Text(pass, vertex: false) + ShaderFile.ELSEWHERE + Piece("FragmentEnd");
        bool good = Add(program, ShaderType.VertexShader, start + vertex);
        good &= Add(program, ShaderType.FragmentShader, start + fragment);
        if (good)
        {
            gl.LinkProgram(program);
            good = gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0;
            if (!good) Complain(gl.GetProgramInfoLog(program));
        }
        if (good) return new(program, from);
        gl.DeleteProgram(program);
        broken = true;
        return Plain.Program(0, from);
    }

    bool Add(uint program, ShaderType type, string text)
    {
        var gl = Gl.Api;
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        bool good = gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0;
        if (good) gl.AttachShader(program, shader);
        else Complain(gl.GetShaderInfoLog(shader));
        gl.DeleteShader(shader);
        return good;
    }

    /// <summary>
    /// Logs a driver's message with our own files and lines. Drivers write line 23 as "0:23(4)", "0(23)" or "0:23".
    /// </summary>
    void Complain(string message) =>
        Log.Error($"Material {Name}: " + SourcePlace().Replace(message.Trim('\0', '\n', ' '),
            m => file.PlaceOf(int.Parse(m.Groups["line"].Value)) ?? m.Value));

    /// <summary>Returns a file of Draw/Glsl: a whole shader or a piece of others; null if there is none of that name.</summary>
    static string? Piece(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(name);
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    [GeneratedRegex(@"\b\d+(?::(?<line>\d+)(?:\(\d+\))?|\((?<line>\d+)\))")]
    private static partial Regex SourcePlace();
}
