using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Pixels on their way back from the graphics card. Ask each frame whether they are there; dispose of it to stop waiting.
/// </summary>
public sealed unsafe class ReadBack : IDisposable
{
    readonly int width, height;
    uint buffer;
    nint fence;
    Color32[] pixels = [];

    internal ReadBack(Texture from)
    {
        (width, height) = (from.Width, from.Height);
        if (!Gl.Ready || !from.Lives())
        {
            Failed = true;
            return;
        }
        var gl = Gl.Api;
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        gl.BufferData(BufferTargetARB.PixelPackBuffer, (nuint)(width * height * 4), null, BufferUsageARB.StreamRead);
        Gl.Edit(TextureTarget.Texture2D, from.Handle);
        gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        fence = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
    }

    /// <summary>Whether reading can go on while the next frames are drawn.</summary>
    public static bool Supported => Gl.Ready;

    /// <summary>True once the pixels are there, or if reading them has failed.</summary>
    public bool Done => Failed || fence == 0 || Arrived();
    public bool Failed { get; private set; }

    /// <summary>The pixels in the order of <see cref="Texture.Pixels"/>; empty until they are there, and without a card.</summary>
    public Color32[] Pixels => Done ? pixels : [];

    /// <summary>Whether the card has finished. Then it also fetches the pixels, so call it only until it returns true.</summary>
    bool Arrived()
    {
        var gl = Gl.Api;
        var state = gl.ClientWaitSync(fence, SyncObjectMask.Bit, 0);
        if (state == GLEnum.TimeoutExpired) return false;
        pixels = new Color32[width * height];
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        fixed (Color32* to = pixels) gl.GetBufferSubData(BufferTargetARB.PixelPackBuffer, 0, (nuint)(pixels.Length * 4), to);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        Failed = state == GLEnum.WaitFailed;
        Dispose();
        return true;
    }

    public void Dispose()
    {
        if (fence == 0) return;
        if (Gl.Ready)
        {
            Gl.Api.DeleteSync(fence);
            Gl.Api.DeleteBuffer(buffer);
        }
        fence = 0;
    }

    /// <summary>The whole picture at once, waiting for the graphics card; empty when there is none.</summary>
    internal static Color32[] Now(Texture from)
    {
        if (!Gl.Ready || !from.Lives()) return [];
        var pixels = new Color32[from.Width * from.Height];
        Gl.Edit(TextureTarget.Texture2D, from.Handle);
        fixed (Color32* to = pixels) Gl.Api.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        return pixels;
    }

    /// <summary>Copies a texture's pixels into another, waiting for the graphics card; false if that can't be done.</summary>
    internal static bool Into(Texture from, Texture to)
    {
        var pixels = Now(from);
        if (pixels.Length == 0 || to.Kind is not (PixelKind.Color or PixelKind.Data)) return false;
        to.TakeOver(MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray(), from.Width, from.Height);
        return true;
    }
}
