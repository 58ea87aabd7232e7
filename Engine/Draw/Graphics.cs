namespace Tarnwel.Engine;

/// <summary>The drawing module as the host sees it. None of it is called on the null host.</summary>
static class Graphics
{
    /// <summary>Called once, when the window's OpenGL context is current.</summary>
    internal static void Start(Func<string, nint> getProcAddress)
    {
        Gl.Start(getProcAddress);
        Shot.Compile();
    }

    /// <summary>Draws a frame: all cameras in turn, then the interface. The host shows it afterwards.</summary>
    internal static void Render()
    {
        Texture.RefreshPages();
        Screen.Begin();
        Camera.DrawAll();
        Screen.End();
        UiRenderer.Render();
    }

    internal static void Stop() => Gl.Stop();
}
