namespace Tarnwel;

/// <summary>The sizes of the dens' pictures and mouths, in pixels.</summary>
public static class DenData
{
    /// <param name="MouthX">From the picture's middle forward to the mouth's inner end, where animals vanish.</param>
    /// <param name="MouthW">The mouth's width. Its middle is the door, from which on an animal is outside.</param>
    public readonly record struct Shape(float W, float H, float MouthX, float MouthW);

    /// <summary>Number of the burrows' pictures.</summary>
    public const int Looks = 3;

    public static readonly Shape BURROW = new(W: 64, H: 34, MouthX: 4, MouthW: 28);
    public static readonly Shape GROTTO = new(W: 88, H: 52, MouthX: 0, MouthW: 58);
}
