namespace Tarnwel.Engine;

/// <summary>One voice. It knows no distances: volume and pan are what the game works out.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public float Pan { get; set; }
    public bool Loop { get; set; }
    public bool Mute { get; set; }
    public bool IgnoresPause { get; set; }

    /// <summary>False while paused, true while scheduled but not begun.</summary>
    public bool Playing => false;
    public float Seconds { get; set; }
    public int Sample { get; set; }

    public void Play() { }
    public void Stop() { }
    public void Pause() { }
    public void Resume() { }

    /// <summary>Begins at this moment of <see cref="Audio.Clock"/>, to the sample, some seconds into the clip.</summary>
    public void PlayAt(double clock, double offset = 0) { }
    public void StopAt(double clock) { }

    /// <summary>Edits this voice's samples on the audio thread.</summary>
    public IAudioFilter? Filter { get; set; }
}
