/*
 * Packs a colour into four bytes in the order R, G, B, A, converting from Color channel by
 * channel.
 */
using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>A colour in bytes, as textures hold it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    /// <param name="rgb">0xRRGGBB</param>
    public static Color32 Of(int rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    public static implicit operator Color32(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    /// <summary>
    /// Clamping first makes 1.2 give 255 instead of overflowing the byte; 0.5 gives 127.5, which
    /// rounds to the even 128.
    /// </summary>
    static byte Byte(float v) => (byte)MathF.Round(Math.Clamp(v, 0f, 1f) * 255f);
}
