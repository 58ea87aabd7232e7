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

    /// <summary>What a movement has got to on its way from key to key. It leaves and reaches each of them gently.</summary>
    public static Vector3 Keyed(float moment, params (float At, Vector3 Value)[] keys)
    {
        int next = Array.FindIndex(keys, key => key.At > moment);
        if (next < 0) return keys[^1].Value;
        return next == 0 ? keys[0].Value
            : Vector3.Lerp(keys[next - 1].Value, keys[next].Value, Eased(moment, keys[next - 1].At, keys[next].At));
    }
}
