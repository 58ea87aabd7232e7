using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Shape masks count in the stencil: a mask adds one where its picture is solid, what it cuts is drawn only where the count
/// is full, and afterwards the mask takes its one away again.
/// </summary>
static class UiStencil
{
    /// <summary>Draws nothing, but lets the stencil see where the picture is solid.</summary>
    public static readonly Material MaskMaterial =
        new("Mask", new Shader("Mask", "vec4 paint() { if (picture().a < 0.5) discard; return vec4(0.0); }", _ => null));

    static bool on;

    /// <summary>Prepares the stencil for what is drawn next.</summary>
    /// <param name="depth">Number of shape masks around it. A mask doesn't count itself.</param>
    /// <param name="step">None for an ordinary thing; Begin or End for a mask that enters the stencil or leaves it.</param>
    public static void Set(int depth, MaskStep step)
    {
        if (depth == 0 && step == MaskStep.None)
        {
            Off();
            return;
        }
        GL gl = Gl.Api;
        if (!on) gl.Enable(EnableCap.StencilTest);
        on = true;
        gl.StencilFunc(StencilFunction.Equal, step == MaskStep.End ? depth + 1 : depth, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, step switch
        {
            MaskStep.Begin => StencilOp.Incr,
            MaskStep.End => StencilOp.Decr,
            _ => StencilOp.Keep,
        });
        bool seen = step == MaskStep.None;
        gl.ColorMask(seen, seen, seen, seen);
    }

    public static void Off()
    {
        if (!on) return;
        Gl.Api.Disable(EnableCap.StencilTest);
        Gl.Api.ColorMask(true, true, true, true);
        on = false;
    }
}
