namespace Tarnwel;

/// <summary>A hologram's picture now and then jumps aside for a moment. Half of the jumps last twice as long.</summary>
public static class HoloJump
{
    /// <summary>Pixels by which it is off now: −1, 0 or 1. The jumps of two holograms differ by their seeds.</summary>
    /// <param name="every">Seconds from jump to jump, and</param>
    /// <param name="length">of a short one.</param>
    public static int Now(float now, float every, float length, float seed)
    {
        float count = MathF.Floor(now / every), lot = Maths.Hash01(count * 12.9898f + seed);
        if (now - count * every >= length * (lot >= 0.5f ? 2 : 1)) return 0;
        return lot is > 0.75f or < 0.25f ? 1 : -1;
    }
}
