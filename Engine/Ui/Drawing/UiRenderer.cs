using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>Draws the interface above the cameras' picture.</summary>
static class UiRenderer
{
    /// <summary>Called by <see cref="Graphics.Render"/> after the last camera, with the window bound.</summary>
    internal static void Render()
    {
        Gl.DrawInto(null);
        Draw();
    }

    /// <summary>Draws the visible canvases and the <see cref="Overlay"/> into the target that is bound now.</summary>
    internal static void Draw()
    {
        Gl.Api.Clear(ClearBufferMask.StencilBufferBit);
        View.Set(View.Flat(Display.Width, Display.Height, Display.Width, Display.Height));
        foreach (Canvas canvas in Canvas.Sorted)
            if (canvas.Visible) canvas.Plan.FreshBatch().Draw();
        Overlay.Draw();
    }
}
