namespace Tarnwel.Engine;

/// <summary>A shader with values, which all renderers that use this material share.</summary>
public sealed class Material : Asset
{
    static Material? standard;

    readonly Shader shader;

    /// <summary>A copy under a name of its own.</summary>
    public Material(Material from, string name = "")
    {
        Name = name;
        shader = from.shader;
        Queue = from.Queue;
        Values.CopyFrom(from.Values);
    }

    internal Material(string name, Shader shader)
    {
        Name = name;
        this.shader = shader;
        foreach (var value in shader.Values)
            if (value.Default is [_, ..] numbers) SetDefault(value, numbers);
    }

    /// <summary>What draws things that were given no material: a lit sprite.</summary>
    internal static Material Standard => standard ??= Assets.Load<Material>("Materials/SpriteLit") ?? new("Plain", Shader.Plain);

    public MaterialValues Values { get; } = new();
    public string ShaderName => shader.Name;

    /// <summary>Whether this graphics card can draw the material; if not, a plain one stands in.</summary>
    public bool Supported => shader.Works();
    public int Passes => shader.Passes;

    /// <summary>Compiles the shader now, with each pass ready for sprites from the shared textures.</summary>
    internal void Compile() => shader.Works(Passes);

    /// <summary>Things of a lower queue are drawn first, whatever their sorting order.</summary>
    public int Queue { get; set; } = USUAL_QUEUE;
    internal const int USUAL_QUEUE = 3000;

    public Texture? MainTexture
    {
        get => Values.Texture(Shaders.MainTexture);
        set => Values.Set(Shaders.MainTexture, value);
    }

    /// <summary>Whether the shader knows a value of this name. Always true for the main texture.</summary>
    public bool Knows(string value) => shader.Knows(Shaders.Id(value)) || Shaders.Id(value) == Shaders.MainTexture;
    public void CopyValues(Material from) => Values.CopyFrom(from.Values);

    /// <summary>Whether sprites from the shared textures (see Pages) can be drawn with it, many sheets in one draw.</summary>
    internal bool TakesPages => shader.TakesPages;

    /// <summary>Which of the common shaders the material has: their sprites can share one draw call.</summary>
    internal CommonShader CommonShader => shader.CommonShader;

    /// <summary>Whether the shader reads the picture of the light.</summary>
    public bool ReadsLight => shader.ReadsLight;

    /// <summary>The cells within which it gives all pixels one colour.</summary>
    internal Cells Cells => shader.Cells;

    /// <summary>Whether the shader may leave pixels out.</summary>
    internal bool Discards => shader.Discards;

    /// <summary>How its first pass mixes with what is there.</summary>
    internal Blend BlendOf(MaterialValues? own) => shader.Blends[0].With(own, Values);

    /// <summary>Whether the shader reads what was drawn before, to bend or mirror it.</summary>
    internal bool ReadsBehind => shader.ReadsBehind;

    /// <summary>
    /// Makes the graphics card ready to draw with one pass: program, blending, values and textures. Call
    /// <see cref="ShaderProgram.PutAt"/> of the returned program to say where the next thing is drawn.
    /// </summary>
    /// <param name="main">the sprite's texture; null for the material's own</param>
    /// <param name="own">values of the renderer, which win over the material's</param>
    /// <param name="extras">the sprite's further textures</param>
    internal ShaderProgram Use(int pass = 0, PictureFrom from = PictureFrom.Texture,
        Texture? main = null, MaterialValues? own = null, MaterialValues? extras = null)
    {
        pass = Math.Clamp(pass, 0, Passes - 1);
        var program = shader.Program(pass, from);
        program.Use(main, own, extras, Values);
        Gl.Mix(shader.Blends[pass].With(own, Values));
        return program;
    }

    void SetDefault(ShaderValue value, float[] numbers)
    {
        int id = Shaders.Id(value.Name);
        if (value.Type is "float" or "int") Values.Set(id, numbers[0]);
        else if (numbers.Length == 1) Values.Set(id, new Vector4(numbers[0]));
        else Values.Set(id, new Vector4(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)));
    }
}
