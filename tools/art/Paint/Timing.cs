namespace Tarnwel.Art;

/// <summary>How far a movement has come.</summary>
static class Timing
{
    /// <summary>How much of a stretch lies behind a moment: 0 up to its start, 1 from its end on.</summary>
    public static float Progress(float moment, float from, float to) => Math.Clamp((moment - from) / (to - from), 0, 1);

    /// <summary>Like Progress, but starts and ends gently.</summary>
    public static float Eased(float moment, float from, float to) => Noise.Ease(Progress(moment, from, to));

    /// <summary>Up and down again: 0 for a share of 0 or 1, and 1 halfway between.</summary>
    public static float Hump(float share) => MathF.Sin(Math.Clamp(share, 0, 1) * MathF.PI);

    /// <summary>A wave between −1 and 1 with a period in frames.</summary>
    public static float Wave(float frame, float period) => MathF.Sin(frame * MathF.Tau / period);
}
