using System.Numerics;
using Game.Tests.Ui;
using Tarnwel;
using Speakers = Tarnwel.Engine.Audio;

namespace Game.Tests.Audio;

/// <summary>A game in which nothing sounds but the music, at full volume and in the library's order.</summary>
sealed class MusicDesk : IDisposable
{
    /// <summary>Seconds from a seek to its first sample: the game's Soundtrack.SHORT_LEAD.</summary>
    public const double SEEK_LEAD = 0.12;

    public readonly MenuDesk Desk = new();

    public MusicDesk()
    {
        (GameConfig.I.sounds.sfxOn, GameConfig.I.sounds.sfx, GameConfig.I.music.volume) = (0, 0, 1);
        (Speakers.Volume, MusicLibrary.Shuffle) = (1, false);
    }

    public Party Party => Desk.Party;
    public static string Playing => Soundtrack.NowPlaying < 0 ? null : MusicLibrary.All[Soundtrack.NowPlaying].Key;

    public static MusicLibrary.Track Track(string key) => MusicLibrary.All.Find(t => t.Key == key);

    /// <summary>Plays a track until it has its full volume.</summary>
    public void Play(string key)
    {
        Soundtrack.PlayTrack(MusicLibrary.All.IndexOf(Track(key)));
        Party.Seconds(3);
        Assert.Equal(key, Playing);
    }

    /// <summary>Returns the samples that the mixer plays during an action, left and right.</summary>
    public static List<Vector2> Record(Action meanwhile)
    {
        var heard = Speakers.Recording = [];
        meanwhile();
        Speakers.Recording = null;
        return heard;
    }

    /// <summary>
    /// The loudest sample of the left channel in the next seconds, 0 to 1. Rounded, because effects that are turned down still
    /// leave traces.
    /// </summary>
    public float Peak(float seconds) => MathF.Round(Record(() => Party.Seconds(seconds)).Max(both => Math.Abs(both.X)), 3);

    public static List<(string name, float start, float length)> Segments()
    {
        var all = new List<(string, float, float)>();
        Soundtrack.Segments(all);
        return all;
    }

    /// <summary>The left channel of the playing track as one unbroken curve, by the track's seconds.</summary>
    public static Func<double, float> Wave()
    {
        var track = Track(Playing);
        var clips = Segments().Select(s => Assets.Load<AudioClip>(track.PathOf(s.name))).ToList();
        float[] left = [.. clips.SelectMany(clip => clip.Samples.Where((_, i) => i % 2 == 0))];
        return seconds =>
        {
            double at = seconds * clips[0].Rate;
            int i = (int)at;
            var (a, b, c, d, t) = (left[i - 1], left[i], left[i + 1], left[i + 2], (float)(at - i));
            // A cubic curve from b to c, which goes on smoothly into its neighbours.
            return b + (c - a + (2 * a - 5 * b + 4 * c - d + (3 * (b - c) + d - a) * t) * t) * t / 2;
        };
    }

    public void Dispose() => Desk.Dispose();
}
