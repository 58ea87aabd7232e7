using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>The loudspeakers. The system asks for samples on a thread of its own.</summary>
static unsafe class SoundDevice
{
    /// <summary>Samples on their way to the system: the left one in X, the right one in Y.</summary>
    static readonly Vector2[] buffer = new Vector2[4096];
    static SDL_AudioStream* stream;

    /// <summary>
    /// Seconds between two looks at whether there is still a device. Without one they double up to MOST, as each try costs some
    /// hundredths of a second.
    /// </summary>
    const double LEAST = 5, MOST = 60;
    static double wait = LEAST;

    /// <summary>When the next look is due, in seconds since the program's start.</summary>
    static double lookAt = double.PositiveInfinity;

    /// <summary>The mixer's clock at the last look.</summary>
    static long clockThen;

    /// <summary>Whether the log has been told that there is no device.</summary>
    static bool toldOfNone;

    internal static bool IsOpen => stream != null;

    internal static void Open()
    {
        if (IsOpen) return;
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.RATE };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Fill, 0);
        if (IsOpen) SDL_ResumeAudioStreamDevice(stream);
        else if (!toldOfNone) Log.Warn("No sound: " + SDL_GetError());
        toldOfNone = !IsOpen;
        wait = IsOpen ? LEAST : Math.Min(2 * wait, MOST);
        lookAt = Time.SinceStart + wait;
    }

    /// <summary>
    /// Called in every frame: now and then looks whether the device still works, and if not, opens one again. SDL itself moves
    /// the sound to another device, but not to a sound server that has started again. The lost device then either goes from
    /// SDL's list, or asks for no more samples.
    /// </summary>
    internal static void Follow()
    {
        if (Time.SinceStart < lookAt) return;
        lookAt = Time.SinceStart + wait;
        bool asks = Mixer.Clock != clockThen;
        clockThen = Mixer.Clock;
        if (asks && HasDevice()) return;
        Close();
        Open();
    }

    /// <summary>Whether the device that the samples go to is still there.</summary>
    static bool HasDevice()
    {
        if (!IsOpen) return false;
        var own = SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
        using var devices = SDL_GetAudioPlaybackDevices();
        for (int i = 0; i < (devices?.Count ?? 0); i++)
            if (SDL_GetAudioDeviceName(devices![i]) == own) return true;
        return false;
    }

    internal static void Close()
    {
        if (IsOpen) SDL_DestroyAudioStream(stream);
        stream = null;
        while (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Gives the system the samples that it asks for.</summary>
    /// <param name="missing">Bytes that the stream lacks now.</param>
    /// <param name="asked">Bytes that the system asked for, with those that the stream still has.</param>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* into, int missing, int asked)
    {
        int frames = (missing + sizeof(Vector2) - 1) / sizeof(Vector2);
        while (frames > 0)
        {
            var part = buffer.AsSpan(0, Math.Min(frames, buffer.Length));
            Mixer.Pull(part);
            fixed (Vector2* first = part) SDL_PutAudioStreamData(into, (nint)first, part.Length * sizeof(Vector2));
            frames -= part.Length;
        }
    }
}
