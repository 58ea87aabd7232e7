/*
 * Keeps OpenGL framebuffers by the handles of the one or two textures they draw into, so that each
 * is built on first request and then looked up. Drop has to run when a texture goes, since its
 * handle may be given to a new one. Clearing and the format test change the current target and
 * then go back to the previous one.
 */
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>What the graphics card needs to draw into one texture, or into two at once: made on first use and kept.</summary>
internal static class Frames
{
    static readonly Dictionary<(uint First, uint Second), uint> made = [];
    static readonly Dictionary<PixelKind, bool> works = [];

    public static uint Of(RenderTexture first, RenderTexture? second = null)
    {
        // Zero marks a missing second texture, as OpenGL gives no texture that name. Order counts:
        // (5, 7) and (7, 5) are separate entries.
        var key = (first.Handle, second?.Handle ?? 0);
        return made.TryGetValue(key, out uint frame) ? frame : made[key] = Make(first, second);
    }

    static uint Make(RenderTexture first, RenderTexture? second)
    {
        var gl = Gl.Api;
        uint frame = gl.GenFramebuffer();
        Gl.Frame(frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, first.Handle, 0);
        if (first.HasDepth) gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, first.DepthBuffer);
        if (second is null) return frame;
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment1, TextureTarget.Texture2D, second.Handle, 0);
        // A new framebuffer writes only to its first colour attachment until told otherwise.
        gl.DrawBuffers([DrawBufferMode.ColorAttachment0, DrawBufferMode.ColorAttachment1]);
        return frame;
    }

    public static void Drop(uint texture)
    {
        foreach (var (key, frame) in made)
            if (key.First == texture || key.Second == texture)
            {
                Gl.DeleteFrame(frame);
                // Removing during enumeration is allowed for a Dictionary in modern .NET; adding
                // isn't.
                made.Remove(key);
            }
    }

    /// <summary>Clear and transparent.</summary>
    public static void Empty(RenderTexture target)
    {
        var before = Gl.Where;
        Gl.DrawInto(target);
        Gl.Api.ClearColor(0, 0, 0, 0);
        Gl.Api.Clear(target.HasDepth ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit : ClearBufferMask.ColorBufferBit);
        Gl.GoBack(before);
    }

    public static bool Works(PixelKind kind)
    {
        if (works.TryGetValue(kind, out bool known)) return known;
        var before = Gl.Where;
        var trial = new RenderTexture(4, 4, kind);
        Gl.DrawInto(trial);
        // The status is that of the bound framebuffer, so it must be read before going back.
        works[kind] = Gl.Api.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
        Gl.GoBack(before);
        trial.DiscardNow();
        return works[kind];
    }
}
