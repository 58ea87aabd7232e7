using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Where cameras without a target draw: into the window, or with a render scale below 1 into a smaller picture that is
/// enlarged to the window's size.
/// </summary>
static class Screen
{
    static readonly Material copy = new("Copy", Shader.OfEngine("Copy"));
    static RenderTexture? small;

    /// <summary>What cameras without a target of their own draw into; null for the window.</summary>
    public static RenderTexture? Target { get; private set; }

    public static void Begin()
    {
        float scale = Math.Clamp(Display.RenderScale, 0.05f, 1);
        int width = Math.Max(1, Maths.RoundInt(Display.Width * scale));
        int height = Math.Max(1, Maths.RoundInt(Display.Height * scale));
        if (small != null && (scale == 1 || (small.Width, small.Height) != (width, height)))
        {
            small.DiscardNow();
            small = null;
        }
        if (scale < 1) small ??= new(width, height, depth: true) { Name = "screen" };
        Target = small;
        Gl.DrawInto(Target);
        Gl.Api.ClearColor(0, 0, 0, 1);
        Gl.Api.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Puts the cameras' picture into the window, where the interface is drawn over it.</summary>
    public static void End()
    {
        if (Target == null) return;
        Gl.DrawInto(null);
        View.Set(View.Flat(1, 1, Display.Width, Display.Height));
        copy.Use(pass: 0, PictureFrom.Texture, Target).PutAt(Matrix4x4.Identity);
        Mesh.UnitQuad.Draw();
        Target = null;
    }

    /// <summary>Converts a part of a target, given in fractions of its size from the lower left, to whole pixels.</summary>
    public static RectInt ToPixels(Rect share, int width, int height)
    {
        int x = Maths.RoundInt(share.X * width), y = Maths.RoundInt(share.Y * height);
        int right = Maths.RoundInt(share.Right * width), top = Maths.RoundInt(share.Top * height);
        return new(x, y, Math.Max(1, right - x), Math.Max(1, top - y));
    }
}
