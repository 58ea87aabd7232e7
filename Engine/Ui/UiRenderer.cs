namespace Tarnwel.Engine;

/// <summary>Draws the interface above the cameras' picture.</summary>
static class UiRenderer
{
    /// <summary>Called by <see cref="Graphics.Render"/> after the last camera, with the window bound.</summary>
    internal static void Render() { }
}
