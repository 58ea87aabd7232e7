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

    /// <summary>Opens the device; without one all else works in silence. Not called on the null host.</summary>
    internal static void Start() { }

    /// <summary>Called once a frame, after the scripts, on both hosts.</summary>
    internal static void Frame() { }
    internal static void Stop() { }
}
