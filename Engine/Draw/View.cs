using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// What every shader knows of the view being drawn; the layout is that of the block "View" in Start.glsl.
/// Positions are sent relative to the eye, so that far places stay exact to the pixel.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
internal struct View
{
    /// <summary>Converts positions relative to the eye to the picture, which reaches from −1 to 1 in both directions.</summary>
    public Matrix4x4 Matrix;

    /// <summary>The eye's place in the world; w is half the height of the view.</summary>
    public Vector4 Eye;

    /// <summary>Width and height of the target in pixels, and one divided by each.</summary>
    public Vector4 Size;

    /// <summary>From a drawn pixel to its place on the screen, 0..1: what to multiply it by, then what to add.</summary>
    public Vector4 Screen;

    /// <summary>
    /// Converts a position relative to the eye to its place on the screen, 0..1, if the camera stands upright: what to multiply
    /// it by, then what to add.
    /// </summary>
    public Vector4 Places;

    /// <summary>Number by which programs find the view's buffer.</summary>
    const uint BLOCK = 0;
    static uint buffer;

    /// <summary>The view that was set last: all is drawn for it.</summary>
    public static View Now { get; private set; }

    /// <summary>
    /// A view that reaches from (0, 0) at the lower left to (width, height), on a target of the given size in pixels.
    /// </summary>
    public static View Flat(float width, float height, int pixelsWide, int pixelsHigh) => new()
    {
        Matrix = FlatMatrix(width, height),
        Eye = new(0, 0, 0, height / 2),
        Size = new(pixelsWide, pixelsHigh, 1f / pixelsWide, 1f / pixelsHigh),
        Screen = new(1f / pixelsWide, 1f / pixelsHigh, 0, 0),
        Places = new(1 / width, 1 / height, 0, 0),
    };

    /// <summary>The matrix for a view from (0, 0) at the lower left to (width, height).</summary>
    public static Matrix4x4 FlatMatrix(float width, float height) =>
        Matrix4x4.CreateOrthographicOffCenter(0, width, 0, height, zNearPlane: -1000, zFarPlane: 1000);

    /// <summary>Sets the view for all that is drawn from now on.</summary>
    public static unsafe void Set(in View view)
    {
        Now = view;
        var gl = Gl.Api;
        if (buffer == 0)
        {
            buffer = gl.GenBuffer();
            gl.BindBufferBase(BufferTargetARB.UniformBuffer, BLOCK, buffer);
        }
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        fixed (View* data = &view)
            gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(View), data, BufferUsageARB.StreamDraw);
    }

    /// <summary>Lets a program read the view.</summary>
    public static void Connect(uint program)
    {
        uint block = Gl.Api.GetUniformBlockIndex(program, "View");
        if (block != uint.MaxValue) Gl.Api.UniformBlockBinding(program, block, BLOCK);
    }
}
