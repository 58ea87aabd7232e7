using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>The sound output as a whole: its clock, volume and pause.</summary>
public static class Audio
{
    static readonly List<AudioSource> started = [];

    /// <summary>Fraction of a sound frame that the last picture's frame has left over while there is no device.</summary>
    static double silentFrames;

    /// <summary>Seconds of sound put out so far. It also runs on during a pause and while the window has no focus.</summary>
    public static double Clock => Mixer.Clock / (double)Rate;
    public static int Rate => Mixer.RATE;
    public static float Volume { get; set; } = 1;
    public static bool Paused { get => Mixer.Paused; set => Mixer.Paused = value; }

    /// <summary>Sources that play, or are scheduled to.</summary>
    public static IReadOnlyList<AudioSource> Sounding => started.FindAll(s => s.Playing);

    /// <summary>
    /// Receives the frames (left, right) that a sound device would have got, where there is none; null while nobody records.
    /// </summary>
    public static List<Vector2>? Recording { get; set; }

    /// <summary>Adds a source to <see cref="Sounding"/>. It is taken out in the first frame in which it doesn't play.</summary>
    internal static void Remember(AudioSource source)
    {
        if (!started.Contains(source)) started.Add(source);
    }

    /// <summary>
    /// Opens the sound device unless it is open; without one everything works in silence. Not called on the null host.
    /// </summary>
    internal static void Start() => SoundDevice.Open();

    /// <summary>Called once a frame, after the scripts, on both hosts.</summary>
    internal static void Frame()
    {
        Mixer.Volume = AudioListener.Present ? Volume : 0;
        for (int i = started.Count - 1; i >= 0; i--)
            if (!started[i].Playing) started.RemoveAt(i);
        if (SoundDevice.IsOpen) return;

        // Without a device nobody asks for samples, so the picture's frames drive the clock.
        silentFrames += Time.RealDelta * (double)Rate;
        int whole = (int)silentFrames;
        silentFrames -= whole;
        if (Recording is not { } heard) Mixer.Skip(whole);
        else if (whole > 0)
        {
            CollectionsMarshal.SetCount(heard, heard.Count + whole);
            Mixer.Pull(CollectionsMarshal.AsSpan(heard)[^whole..]);
        }
    }

    internal static void Stop() => SoundDevice.Close();
}
