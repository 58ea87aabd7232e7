namespace Tarnwel;

/// <summary>A pool of single-pixel sprites.</summary>
public sealed partial class PixelDots
{
    /// <summary>One white pixel, its pivot in the lower left corner.</summary>
    [Unbuilt] public static Sprite Pixel() => null;
}
