namespace Tarnwel;

// What the art tool uses too: the way of the spider's lid, so that it can paint the lid's arm along it, and how many drawings it
// has to paint.
public static partial class SpiderCabinData
{
    /// <summary>Pixels by which the lid first comes out of the shell, at a right angle to its later slide.</summary>
    public const float LidPop = 4.5f;

    /// <summary>Direction in which the lid then slides: a vector of length 1.</summary>
    public const float LidSlopeX = -0.5215f, LidSlopeY = 0.8533f;

    /// <summary>Number of drawings of the pilot who climbs out of the cabin and walks off.</summary>
    public const int AstroFrames = 109;

    /// <summary>Number of drawings of the lid's arm: one for each step of its way.</summary>
    public const int LidArmFrames = 61;

    /// <summary>Share of the lid's way in which it comes out of the shell.</summary>
    internal const float POP_SHARE = 0.2f;

    /// <summary>Pixels by which the lid then slides.</summary>
    const float SLIDES = 25.8f;

    /// <summary>Returns the lid's shift from where it is shut, in pixels. way: from 0 for shut to 1 for open.</summary>
    internal static Vector2 LidAt(float way)
    {
        float pop = Math.Min(1, way / POP_SHARE) * LidPop, slide = Math.Max(0, (way - POP_SHARE) / (1 - POP_SHARE)) * SLIDES;
        return new(LidSlopeY * pop + LidSlopeX * slide, -LidSlopeX * pop + LidSlopeY * slide);
    }
}
