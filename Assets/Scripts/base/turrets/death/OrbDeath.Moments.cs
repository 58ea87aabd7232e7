namespace Tarnwel;

// The moments of the orb's end, in frames from its start. The art tool paints its pictures by them.
public partial class OrbDeath
{
    /// <summary>The frame at which the eye freezes, and the one in which the orb bursts.</summary>
    public const int STILL_FRAME = 24, BURST_FRAME = 26;

    /// <summary>Frames at which the cracks flare, for two frames each; the first three flares are weak.</summary>
    public static readonly int[] PULSES = [4, 9, 13, 16, 18, 20, 22];
}
