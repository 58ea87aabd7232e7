namespace Tarnwel;

/// <summary>Makes a hologram's picture jump aside for a moment now and then. Half of the jumps last twice as long.</summary>
public static class HoloJump
{
    /// <summary>Returns the pixels by which the picture is aside now: −1, 0 or 1.</summary>
    /// <param name="every">Seconds from one jump to the next.</param>
    /// <param name="length">Seconds of a short jump.</param>
    /// <param name="seed">Different for each hologram, so that they don't jump together.</param>
    public static int Offset(float now, float every, float length, float seed)
    {
        float count = MathF.Floor(now / every), random = Maths.Hash01(count * 12.9898f + seed);
        if (now - count * every >= length * (random >= 0.5f ? 2 : 1)) return 0;
        return random is > 0.75f or < 0.25f ? 1 : -1;
    }
}
