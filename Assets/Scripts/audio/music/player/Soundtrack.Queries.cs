namespace Tarnwel;

// State for the music board. All of this also works while no Soundtrack exists, and so nothing plays.
public sealed partial class Soundtrack
{
    public static bool IsOn => GameConfig.I.music.on > 0.5f;
    public static bool IsPaused => Player is { userPaused: true };

    /// <summary>Whether music may be heard now; in a paused game only if the listener has asked for it.</summary>
    public static bool Audible => IsOn && (GamePaused ? MenuListen : !IsPaused);

    public static int TrackCount => MusicLibrary.All.Count;

    /// <summary>The Soundtrack while it has a track, also a paused one; null between two tracks.</summary>
    static Soundtrack Sounding => NowPlaying >= 0 ? Player : null;

    /// <summary>Seconds from the start of the track that is heard.</summary>
    public static float Elapsed =>
        Sounding is { } p && IsSet(p.trackStart) ? (float)Math.Max(0, (p.held ? p.heldAt : Audio.Clock) - p.trackStart) : 0;

    /// <summary>Seconds of the track that is heard, with all its rounds.</summary>
    public static float Length => (float)(Sounding?.trackLength ?? 0);

    public static string TitleOf(int i) => Exists(i) ? MusicLibrary.All[i].Title : "";

    /// <summary>The clips of the track that is heard, with their starts and lengths in seconds.</summary>
    public static void Segments(List<(string name, float start, float length)> into)
    {
        into.Clear();
        if (Sounding is not { } player) return;
        foreach (var seg in player.curSegs) into.Add((seg.Clip.Name, (float)seg.Start, (float)seg.Length));
    }

    /// <summary>Which round of the loop is heard, from 1, and how many there are; both 0 for a track without rounds.</summary>
    public static int Round(out int rounds)
    {
        rounds = 0;
        if (Sounding is not { } player) return 0;
        int round = 1;
        foreach (var seg in player.curSegs)
        {
            if (!seg.Clip.Name.EndsWith("_loop", StringComparison.Ordinal)) continue;
            rounds++;
            if (seg.Start <= Elapsed) round = rounds;
        }
        return Math.Min(round, rounds);
    }
}
