/*
 * Checks what materials make of shader text: which mistakes are logged, which values are read from
 * it, and whose value a shader gets. xUnit makes a new instance for each test case, so `errors`
 * starts empty and gathers what is logged while that case runs. The constructor hooks into the
 * static `Log.Written` and `Dispose` unhooks again; otherwise finished instances would go on
 * listening. Tests that compile or paint do so inside `Card.Run`.
 */
namespace Tarnwel.Engine.Tests;

public sealed class MaterialTests : IDisposable
{
    static readonly string project = ProjectAbove(AppContext.BaseDirectory);
    readonly List<string> errors = [];

    public MaterialTests() => Log.Written += Note;
    public void Dispose() => Log.Written -= Note;
    /// <summary>
    /// The level is ignored, so even a plain message makes `Assert.Empty(errors)` fail.
    /// </summary>
    void Note(string message, string stack, LogLevel level) => errors.Add(message);

    /// <summary>The project's folder, somewhere above the built tests.</summary>
    static string ProjectAbove(string folder) =>
        Directory.Exists(Path.Combine(folder, "Assets")) ? folder : ProjectAbove(Path.GetDirectoryName(folder));

    /// <summary>A material of a shader's text, which may include the piece as "Shared".</summary>
    static Material Made(string text, string piece = null) =>
        new("trial", new("trial", text, name => name == "Shared" ? piece : null));

    [Fact]
    public void EveryMaterialCompiles() => Card.Run(() =>
    {
        Assets.LookIn(Path.Combine(project, "Assets/Resources"));
        var materials = Assets.LoadAll<Material>("Materials");
        Assert.NotEmpty(materials);
        Assert.All(materials, m => Assert.True(m.Supported, m.Name));
        Assert.Empty(errors);
    });

    [Theory]
    [InlineData("uniform float a;\n\nvec4 paint() { return vec4(wrong); }", null, "trial.glsl line 3")]
    [InlineData("#include Shared\nvec4 paint() { return vec4(1); }", "float b;\nfloat c = wrong;", "Shared.glsl line 2")]
    [InlineData("#include Shared\n#pass add\nvec4 paint() { return vec4(wrong); }", "float b;\nfloat c;", "trial.glsl line 3")]
    [InlineData("vec4 paint() { return vec4(1); }\n#vertex\nvoid move() { at = wrong; }", null, "trial.glsl line 3")]
    [InlineData("\n#include Nowhere\nvec4 paint() { return vec4(1); }", null, "no piece named Nowhere")]
    public void AMistakeIsNamedWithItsLineAndAPlainMaterialStandsIn(string text, string piece, string place) => Card.Run(() =>
    {
        var material = Made(text, piece);
        material.Use();
        Assert.Contains(place, Assert.Single(errors));
        Assert.False(material.Supported);

        var target = new RenderTexture(1, 1);
        var list = new CommandList();
        // The broken material must still copy the white texture, which shows that something plain
        // paints in its place.
        list.Blit(Texture.White, target, material);
        list.Run();
        var shown = new Texture(1, 1);
        target.ReadInto(shown);
        Assert.Equal(new Color32(255, 255, 255), shown[0, 0]);
        // Painting with the broken material must not log its mistake a second time.
        Assert.Single(errors);
    });

    [Fact]
    public void AFileTellsItsValuesWithoutAGraphicsCard()
    {
        var material = Made("""
            #include Shared
            uniform float _Add = 1.5, _Free;   // uniform float _Remark = 3;
            uniform vec4 _Tone = vec4(0.5, -1, .25, 1);
            uniform vec4 _All = vec4(2);
            uniform vec4 _Row[24];
            """, "uniform sampler2D _Noise;");
        Assert.Equal(1.5f, material.Values.Float("_Add"));
        Assert.Equal(new Vector4(0.5f, -1, 0.25f, 1), material.Values.Vector("_Tone"));
        Assert.Equal(new Vector4(2), material.Values.Vector("_All"));
        // Known without a value: `_Free` has no default, `_Row` is an array, `_Noise` comes from
        // the included piece, and `_MainTex` is declared in neither text.
        Assert.All(["_Free", "_Row", "_Noise", "_MainTex"], name => Assert.True(material.Knows(name), name));
        Assert.False(material.Knows("_Remark"));
        Assert.False(material.Values.Has("_Free"), "A value of the material's own would hide the one that all shaders share.");
    }

    [Fact]
    public void AnArrayForWhichTheShaderHasNoRoomIsAnError() => Card.Run(() =>
    {
        // The index is a uniform, so both uniforms are in use and the compiler can't narrow the
        // array to one constant element.
        var material = Made("uniform vec4 _Row[3];\nuniform float _Last;\nvec4 paint() { return _Row[int(_Last)]; }");
        material.Values.Set("_Row", new Vector4[3]);
        material.Use();
        Assert.Empty(errors);
        // Three elements just fit; the fourth is one too many.
        material.Values.Set("_Row", new Vector4[4]);
        material.Use();
        Assert.Contains("_Row", Assert.Single(errors));
    });

    [Fact]
    public void TheNearestValueWins() => Card.Run(() =>
    {
        int id = Shaders.Id("_Level");
        var material = Made("uniform float _Level;\n#pass replace\nvec4 paint() { return vec4(_Level, 0, 0, 1); }");
        var copy = new Material(material, "copy");
        var own = new MaterialValues();
        var target = new RenderTexture(1, 1, PixelKind.Data);
        var list = new CommandList();

        Shaders.Values.Set(id, 0.2f);
        Assert.Equal(0.2f, Painted());
        copy.Values.Set(id, 0.4f);   // a copy's values are its own
        Assert.Equal(0.2f, Painted());
        material.Values.Set(id, 0.6f);
        Assert.Equal(0.6f, Painted());
        own.Set(id, 0.8f);
        Assert.Equal(0.8f, Painted());
        // Once emptied, the values given to `Fill` hide nothing, and the material's 0.6 shows
        // again rather than the shared 0.2.
        own.Clear();
        Assert.Equal(0.6f, Painted());

        // The value that the shader gets, which it paints as red.
        float Painted()
        {
            // The list is used for each call, so what the last one recorded has to go first.
            list.Clear();
            list.SetTarget(target);
            list.Fill(material, pass: 0, own);
            list.Run();
            var shown = new Texture(1, 1);
            target.ReadInto(shown);
            // Exact comparison works because the levels fall on whole bytes: 0.2 is stored as 51,
            // and 51 / 255 gives 0.2 again.
            return shown[0, 0].R / 255f;
        }
    });
}
