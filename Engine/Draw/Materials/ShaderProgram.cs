using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>What kind of texture a program reads its picture from.</summary>
internal enum PictureFrom
{
    /// <summary>One texture of its own.</summary>
    Texture,
    /// <summary>The shared pages, all with hard pixels.</summary>
    Pages,
    /// <summary>The shared pages, with hard and smoothed pictures.</summary>
    SmoothPages,
}

/// <summary>One pass, compiled. It remembers whose values it holds, and sends its numbers again only after a change.</summary>
internal sealed unsafe class ShaderProgram
{
    /// <summary>A uniform of the program. Length: number of an array's elements. Unit: a texture's unit.</summary>
    record struct Slot(string Name, int Id, int Location, UniformType Type, int Length, int Unit);

    /// <summary>The first texture unit for other textures than the shared pages.</summary>
    const int FIRST_UNIT = 2;

    readonly uint program;

    /// <summary>Location of the uniform "place", the matrix that puts the mesh where it stands.</summary>
    readonly int placeAt;
    readonly Slot[] numbers, textures;

    /// <summary>
    /// The texture unit of the shared pages: one gives hard pixels, the other smoothed ones. −1 if the program reads no pages.
    /// </summary>
    readonly int pagesUnit = -1;

    /// <summary>The place that the program holds; null before the first mesh.</summary>
    Matrix4x4? place;

    /// <summary>Whether the log tells already that an array was too long, so that it isn't told again in every frame.</summary>
    bool toldOfLoss;

    /// <summary>Whose numbers the program has got, and in which versions.</summary>
    (MaterialValues? Own, int OwnVersion, MaterialValues? Material, int Version, int Shared) held;

    public ShaderProgram(uint program, PictureFrom from)
    {
        this.program = program;
        var gl = Gl.Api;
        placeAt = gl.GetUniformLocation(program, "place");
        View.Connect(program);
        Gl.Use(program);

        var plain = new List<Slot>();
        var sampled = new List<Slot>();
        gl.GetProgram(program, ProgramPropertyARB.ActiveUniforms, out int count);
        for (uint i = 0; i < count; i++)
        {
            string name = gl.GetActiveUniform(program, i, out int length, out UniformType type).Replace("[0]", "");
            int at = gl.GetUniformLocation(program, name);
            if (at < 0 || at == placeAt) continue;
            if (type == UniformType.Sampler2DArray)
            {
                pagesUnit = from == PictureFrom.SmoothPages ? Pages.SMOOTH_UNIT : Pages.HARD_UNIT;
                gl.Uniform1(at, pagesUnit);
            }
            else if (type is UniformType.Sampler2D or UniformType.Sampler3D)
            {
                int unit = FIRST_UNIT + sampled.Count;
                gl.Uniform1(at, unit);
                sampled.Add(new(name, Shaders.Id(name), at, type, 0, unit));
            }
            else plain.Add(new(name, Shaders.Id(name), at, type, length, 0));
        }
        (numbers, textures) = ([.. plain], [.. sampled]);
    }

    /// <summary>
    /// Makes this the program to draw with. A renderer's own values win over the material's, those over the shared ones.
    /// </summary>
    /// <param name="extras">More textures that a sprite brings along; only the renderer's own come before them.</param>
    public void Use(Texture? main, MaterialValues? own, MaterialValues? extras, MaterialValues material)
    {
        Gl.Use(program);
        var wanted = (own, own?.Version ?? 0, material, material.Version, Shaders.Values.Version);
        if (held != wanted)
            foreach (ref readonly var slot in numbers.AsSpan())
                Send(slot, Find(slot.Id, own, material));
        held = wanted;
        foreach (ref readonly var slot in textures.AsSpan())
            Bind(slot, main, own?.Find(slot.Id) ?? extras?.Find(slot.Id) ?? Find(slot.Id, null, material));
        if (pagesUnit >= 0) Gl.Bind(pagesUnit, TextureTarget.Texture2DArray, Pages.Handle);
    }

    /// <summary>Sets where the next mesh stands, relative to the eye.</summary>
    public void PutAt(in Matrix4x4 newPlace)
    {
        if (place == newPlace) return;
        place = newPlace;
        fixed (Matrix4x4* m = &newPlace) Gl.Api.UniformMatrix4(placeAt, 1, transpose: false, (float*)m);
    }

    static MaterialValue? Find(int id, MaterialValues? own, MaterialValues material) =>
        own?.Find(id) ?? material.Find(id) ?? Shaders.Values.Find(id);

    void Send(in Slot slot, MaterialValue? value)
    {
        int each = slot.Type switch
        {
            UniformType.FloatVec2 => 2,
            UniformType.FloatVec3 => 3,
            UniformType.FloatVec4 => 4,
            UniformType.FloatMat4 => 16,
            _ => 1,
        };
        Span<float> sent = stackalloc float[slot.Length * each];
        sent.Clear();
        if (value?.CopyTo(sent, each) == false && !toldOfLoss)
        {
            toldOfLoss = true;
            Log.Error($"The array {slot.Name} is too long: the shader has room for {slot.Length}");
        }

        var gl = Gl.Api;
        uint length = (uint)slot.Length;
        fixed (float* data = sent)
            switch (slot.Type)
            {
                case UniformType.Float: gl.Uniform1(slot.Location, length, data); break;
                case UniformType.FloatVec2: gl.Uniform2(slot.Location, length, data); break;
                case UniformType.FloatVec3: gl.Uniform3(slot.Location, length, data); break;
                case UniformType.FloatVec4: gl.Uniform4(slot.Location, length, data); break;
                case UniformType.FloatMat4: gl.UniformMatrix4(slot.Location, length, transpose: false, data); break;
                default: gl.Uniform1(slot.Location, (int)sent[0]); break;
            }
    }

    static void Bind(in Slot slot, Texture? main, MaterialValue? value)
    {
        if (slot.Type == UniformType.Sampler3D)
        {
            Gl.Bind(slot.Unit, TextureTarget.Texture3D, value?.Block is { } block && block.Lives() ? block.Handle : 0);
            return;
        }
        var texture = slot.Id == Shaders.MainTexture ? main.Alive() ?? value?.Texture : value?.Texture;
        bool whiteIfMissing = slot.Id == Shaders.MainTexture || slot.Id == Shaders.Lights;
        if (!texture.Lives()) texture = whiteIfMissing ? Texture.White : Texture.Nothing;
        Gl.Bind(slot.Unit, TextureTarget.Texture2D, texture.Handle);
    }
}
