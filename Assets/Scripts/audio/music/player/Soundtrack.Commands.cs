namespace Tarnwel;

// What the listener asks for on the music board and by keys.
public sealed partial class Soundtrack
{
    /// <summary>Seconds into a track from which on a step back leads to its own start.</summary>
    const float RESTART_AFTER = 3;

    public static void SetOn(bool on) => GameConfig.I.music.on = on ? 1 : 0;

    public static void PlayTrack(int i) => PlayTrack(i, at: -1);

    /// <param name="at">The track's index in the history, if it is taken from there; otherwise −1.</param>
    static void PlayTrack(int i, int at)
    {
        if (Player is not { } player || !Exists(i) || !MusicClips.Has(i)) return;
        (player.forced, player.forcedAt, player.userPaused) = (i, at, false);
        SetOn(true);
        Listen();
        // What is playing or planned fades out first; nextAt is a time, not a place in the history.
        if (player.playing >= 0 && IsSet(player.nextAt)) player.skipping = true;
    }

    public static void Next()
    {
        Listen();
        if (Player is not { playing: >= 0 } player || !IsOn) return;
        // Goes on from a track of the history that hasn't begun yet, otherwise from the one that is heard.
        int after = player.Coming.At >= 0 ? player.Coming.At : cursor;
        (player.skipping, player.userPaused, player.forced, player.forcedAt) = (true, false, -1, -1);
        if (player.ChooseTrack(after) is >= 0 and int track) (player.forced, player.forcedAt) = (track, player.drawnAt);
    }

    public static void Prev()
    {
        if (Player is not { } player) return;
        int at = Math.Min(player.PlaceBefore(), history.Count - 1);
        while (at >= 0 && !Playable(history[at])) at--;
        if (at >= 0) PlayTrack(history[at], at);
        else PlayTrack(NowPlaying, cursor);
    }

    /// <summary>
    /// Returns the place in the history from which a step back looks for a track; −1 to start this track again.
    /// </summary>
    int PlaceBefore()
    {
        if (Coming.Track >= 0) return Coming.At < 0 ? cursor : Coming.At - 1;
        return NowPlaying < 0 ? cursor : Elapsed > RESTART_AFTER ? -1 : cursor - 1;
    }

    /// <summary>Pauses the music or lets it go on, also while the game is paused; switches it on if it is off.</summary>
    public static void TogglePause()
    {
        if (Player is not { } player) return;
        if (!IsOn)
        {
            SetOn(true);
            Listen();
        }
        else if (GamePaused)
        {
            player.userPaused = MenuListen;
            MenuListen = !MenuListen;
        }
        else player.userPaused = !player.userPaused;
    }

    /// <summary>Called when the settings close: the music of a paused game stops again.</summary>
    public static void LeaveMenu() => MenuListen = false;

    /// <summary>Lets the music be heard in a pause, for a user who has just operated the player.</summary>
    static void Listen()
    {
        if (!GamePaused) return;
        MenuListen = true;
        if (Player is { } player) player.userPaused = false;
    }
}
