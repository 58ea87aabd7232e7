using Game.Tests.Core;
using Tarnwel;

namespace Game.Tests.Audio;

/// <summary>
/// A world that is heard from x = 0, and a sound player that is past its quiet first second. Its sounds are made up by the test.
/// </summary>
sealed class SoundStage : IDisposable
{
    /// <summary>Samples per second.</summary>
    public const int RATE = 48000;

    readonly ViewStage stage = new();

    public SoundStage()
    {
        (GameConfig.I.sounds.sfx, GameConfig.I.sounds.pitchJitter) = (1, 0);
        Sfx.Create(parent: null);
        Frames(70);
    }

    public World World => stage.World;

    public void Frames(int count, Action each = null) => stage.Frames(count, each);

    /// <summary>Makes a sound from silent clips.</summary>
    /// <param name="turns">Whether the clips play one at a time instead of all together.</param>
    public void Make(string id, int clips = 1, bool turns = false, float seconds = 2)
    {
        AudioClip Clip(int i) => new(i == 0 ? id : $"{id}__{i + 1}", new float[(int)(seconds * RATE)], channels: 1, RATE);
        Sfx.TryOn(id, [.. Enumerable.Range(0, clips).Select(Clip)], turns);
    }

    /// <summary>What plays now under this id.</summary>
    public static AudioSource[] Heard(string id) =>
        [.. Tarnwel.Engine.Audio.Sounding.Where(s => s.Clip.Name.Split("__")[0] == id)];

    public void Dispose() => stage.Dispose();
}
