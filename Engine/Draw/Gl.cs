using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// The graphics card. Everything in the engine draws through here, since this class remembers what is bound and set
/// and passes on only what changes. On the null host it is never started, and textures, meshes and materials stay data.
/// </summary>
internal static unsafe class Gl
{
    /// <summary>Number of texture units, to each of which textures can be bound.</summary>
    const int UNITS = 16;

    static GL? api;

    // Textures bound to each unit: flat (2D), deep (3D) and layered ones (2D arrays); uint.MaxValue while that is unknown.
    static readonly uint[] flat = new uint[UNITS], deep = new uint[UNITS], layered = new uint[UNITS];

    /// <summary>The active texture unit; −1 while that is unknown.</summary>
    static int unit;

    /// <summary>The shader program, the vertex array and the frame buffer in use; uint.MaxValue while that is unknown.</summary>
    static uint program, vertices, frame;
    static Blend blend;
    static RectInt viewport;

    public static bool Ready => api is not null;
    public static GL Api => api ?? throw new InvalidOperationException("There is no graphics card.");

    /// <summary>Pixels of the longest side that a texture can have; until Start, a usual value.</summary>
    public static int MaxSize { get; private set; } = 16384;

    /// <summary>Whether the machine has no graphics card, so that its processor's cores do the painting.</summary>
    public static bool OnCpu { get; private set; }

    /// <summary>Takes over the context that is current on this thread.</summary>
    public static void Start(Func<string, nint> getProcAddress)
    {
        api = GL.GetApi(getProcAddress);
        MaxSize = api.GetInteger(GetPName.MaxTextureSize);
        OnCpu = Machine.Graphics.StartsWith("llvmpipe", StringComparison.Ordinal);
        Forget();
        api.Disable(EnableCap.CullFace);
        api.Disable(EnableCap.DepthTest);
        api.Enable(EnableCap.FramebufferSrgb);
        api.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        api.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    public static void Stop() => api = null;

    /// <summary>Forgets the context's state. Must be called when something else has drawn with it.</summary>
    public static void Forget()
    {
        Array.Fill(flat, uint.MaxValue);
        Array.Fill(deep, uint.MaxValue);
        Array.Fill(layered, uint.MaxValue);
        (unit, program, vertices, frame) = (-1, uint.MaxValue, uint.MaxValue, uint.MaxValue);
        blend = new((BlendingFactor)(-1), default);
        api?.Enable(EnableCap.Blend);
        viewport = new(-1, -1, -1, -1);
    }

    /// <summary>Binds a texture to the unit with this number, from which shaders read it.</summary>
    public static void Bind(int at, TextureTarget target, uint texture)
    {
        var bound = target switch { TextureTarget.Texture3D => deep, TextureTarget.Texture2DArray => layered, _ => flat };
        if (bound[at] == texture) return;
        if (unit != at) Api.ActiveTexture(TextureUnit.Texture0 + (unit = at));
        Api.BindTexture(target, bound[at] = texture);
    }

    /// <summary>Binds a texture in order to change it, on a unit that no shader reads.</summary>
    public static void Edit(TextureTarget target, uint texture)
    {
        Bind(UNITS - 1, target, texture);
        if (unit != UNITS - 1) Api.ActiveTexture(TextureUnit.Texture0 + (unit = UNITS - 1));
    }

    public static void Use(uint newProgram)
    {
        if (program != newProgram) Api.UseProgram(program = newProgram);
    }

    /// <summary>Chooses the vertex array from which is drawn.</summary>
    public static void UseVertices(uint array)
    {
        if (vertices != array) Api.BindVertexArray(vertices = array);
    }

    /// <summary>Sets how further drawing mixes with what is there.</summary>
    public static void Mix(in Blend wanted)
    {
        if (blend == wanted) return;
        // Replacing is much cheaper when the card knows that it needn't look at what is there.
        if (wanted == Blend.Replace) Api.Disable(EnableCap.Blend);
        else if (blend == Blend.Replace) Api.Enable(EnableCap.Blend);
        if (blend.Equation != wanted.Equation) Api.BlendEquation(wanted.Equation);
        Api.BlendFuncSeparate(wanted.Source, wanted.Target, wanted.OwnAlpha, wanted.TargetAlpha);
        blend = wanted;
    }

    /// <summary>Directs further drawing into one or two textures, or with null to the window, over their whole size.</summary>
    public static void DrawInto(RenderTexture? first, RenderTexture? second = null)
    {
        BindFrame(first is null ? 0 : FrameBuffers.Of(first, second));
        Viewport(new(0, 0, first?.Width ?? Display.Width, first?.Height ?? Display.Height));
    }

    public static void BindFrame(uint buffer)
    {
        if (frame != buffer) Api.BindFramebuffer(FramebufferTarget.Framebuffer, frame = buffer);
    }

    public static void Viewport(RectInt part)
    {
        if (viewport != part) Api.Viewport(part.X, part.Y, (uint)part.W, (uint)part.H);
        viewport = part;
    }

    /// <summary>
    /// Lets the cores paint what has been drawn so far, while this thread prepares the rest: otherwise they only begin when the
    /// whole picture is prepared. A graphics card knows best by itself when to begin.
    /// </summary>
    public static void StartPainting()
    {
        if (OnCpu) Api.Flush();
    }

    /// <summary>What is drawn into now, to go back to later.</summary>
    public static (uint Frame, RectInt Viewport) Where => (frame == uint.MaxValue ? 0 : frame, viewport);

    public static void GoBack((uint Frame, RectInt Viewport) to)
    {
        BindFrame(to.Frame);
        if (to.Viewport.W >= 0) Viewport(to.Viewport);
    }

    /// <summary>Deletes a texture and forgets that it was bound, since a new texture may get its number.</summary>
    public static void Delete(uint texture)
    {
        if (texture == 0 || api is null) return;
        api.DeleteTexture(texture);
        foreach (var bound in (ReadOnlySpan<uint[]>)[flat, deep, layered]) bound.AsSpan().Replace(texture, uint.MaxValue);
    }

    public static void DeleteVertices(uint array)
    {
        if (array == 0 || api is null) return;
        api.DeleteVertexArray(array);
        if (vertices == array) vertices = uint.MaxValue;
    }

    public static void DeleteFrame(uint buffer)
    {
        if (buffer == 0 || api is null) return;
        api.DeleteFramebuffer(buffer);
        if (frame == buffer) frame = uint.MaxValue;
    }
}
