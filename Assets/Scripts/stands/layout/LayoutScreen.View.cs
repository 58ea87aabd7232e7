namespace Tarnwel;

/// <summary>The world is photographed piece by piece.</summary>
public sealed partial class LayoutScreen
{
    /// <summary>The part of the world that the picture covers.</summary>
    [Unbuilt] public static Rect Frame => default;

    /// <summary>What each extra camera photographs, and into which picture.</summary>
    [Lasting(Because.STAND)] public static Rect[] Chunks;
    [Lasting(Because.STAND)] public static RenderTexture[] Targets;

    /// <summary>Where the world's own camera looks meanwhile.</summary>
    public static RenderTexture Idle;

    /// <summary>The icon of a landmark on the map.</summary>
    [Unbuilt] public static (string glyph, Color color) IconLook(string key) => ("?", Color.White);
}
