using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// The graphics card needs a frame buffer for each texture, or pair of textures, that it draws into. They are made once and kept.
/// </summary>
internal static class FrameBuffers
{
    static readonly Dictionary<(uint First, uint Second), uint> made = [];
    static readonly Dictionary<PixelKind, bool> works = [];

    /// <summary>
    /// The card's number of the frame buffer that draws into one texture, or into two at once. One that is made by this call is left
    /// bound.
    /// </summary>
    public static uint Of(Texture first, RenderTexture? second = null)
    {
        var key = (first.Handle, second?.Handle ?? 0);
        return made.TryGetValue(key, out uint frame) ? frame : made[key] = Make(first, second);
    }

    static uint Make(Texture first, RenderTexture? second)
    {
        var gl = Gl.Api;
        uint frame = gl.GenFramebuffer();
        Gl.BindFrame(frame);
        Attach(first, FramebufferAttachment.ColorAttachment0);
        if (first is RenderTexture { HasDepth: true } deep)
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment,
                RenderbufferTarget.Renderbuffer, deep.DepthBuffer);
        if (second is null) return frame;
        Attach(second, FramebufferAttachment.ColorAttachment1);
        gl.DrawBuffers([DrawBufferMode.ColorAttachment0, DrawBufferMode.ColorAttachment1]);
        return frame;
    }

    static void Attach(Texture texture, FramebufferAttachment at) =>
        Gl.Api.FramebufferTexture2D(FramebufferTarget.Framebuffer, at, TextureTarget.Texture2D, texture.Handle, level: 0);

    /// <summary>Deletes the frame buffers of a texture that is being destroyed.</summary>
    public static void Drop(uint texture)
    {
        foreach (var (key, frame) in made)
            if (key.First == texture || key.Second == texture)
            {
                Gl.DeleteFrame(frame);
                made.Remove(key);
            }
    }

    /// <summary>Makes a target fully transparent.</summary>
    public static void Clear(RenderTexture target)
    {
        var before = Gl.Where;
        Gl.DrawInto(target);
        Gl.Api.ClearColor(0, 0, 0, 0);
        Gl.Api.Clear(target.HasDepth
            ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit
            : ClearBufferMask.ColorBufferBit);
        Gl.GoBack(before);
    }

    /// <summary>Copies a picture texel by texel from the lower left corner, as much as both have room for.</summary>
    public static void Copy(Texture from, Texture to)
    {
        if (!from.Lives() || !to.Lives()) return;
        var before = Gl.Where;
        uint target = to.Handle;
        Gl.BindFrame(Of(from));
        Gl.Edit(TextureTarget.Texture2D, target);
        Gl.Api.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0,
            (uint)Math.Min(from.Width, to.Width), (uint)Math.Min(from.Height, to.Height));
        to.WasDrawnInto();
        Gl.GoBack(before);
    }

    /// <summary>Whether the graphics card can draw into textures of a kind.</summary>
    public static bool Works(PixelKind kind)
    {
        if (works.TryGetValue(kind, out bool known)) return known;
        var before = Gl.Where;
        var trial = new RenderTexture(4, 4, kind);
        Gl.DrawInto(trial);
        works[kind] = Gl.Api.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
        Gl.GoBack(before);
        trial.DiscardNow();
        return works[kind];
    }
}
