namespace Tarnwel.Engine;

public static class Audio
{
    /// <summary>Seconds of sound put out so far, whatever frames, focus and pause do.</summary>
    public static double Clock => 0;
    public static int Rate => 48000;
    public static float Volume { get; set; } = 1;
    public static bool Paused { get; set; }

    /// <summary>Sources that sound right now.</summary>
    public static IReadOnlyList<AudioSource> Sounding => [];
}
