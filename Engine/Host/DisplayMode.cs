namespace Tarnwel.Engine;

/// <summary>
/// A size in pixels that the display offers, with its pictures per second as a fraction, which can be 0/0 when nobody knows them.
/// </summary>
public record struct DisplayMode(int Width, int Height, int RateNumerator, int RateDenominator)
{
    /// <summary>Pictures per second; 0 if nobody knows.</summary>
    public readonly double Rate => RateDenominator == 0 ? 0 : RateNumerator / (double)RateDenominator;
}
