namespace Tarnwel;

/// <summary>
/// Plays the library's tracks one after another. A track is a row of segments (intro, rounds of its loop, an ending) that two
/// voices take in turn. All times are seconds of the audio clock, which no pause stops; one that isn't set is NaN.
/// </summary>
public sealed partial class Soundtrack : Component
{
    /// <summary>Seconds that the fade at a track's end takes at most.</summary>
    const double FADE_OUT = 8;

    /// <summary>Seconds before its start at which a segment is handed to its voice.</summary>
    const double LEAD = 1.5;

    /// <summary>Seconds of silence between two tracks, and before the first one or the one after a skip.</summary>
    const double GAP = 2.5, FIRST_WAIT = 0.3;

    /// <summary>Seconds in which the level goes from silence to full volume, or back.</summary>
    const float FADE = 1.2f;

    /// <summary>Share of the volume that remains while the music plays softly.</summary>
    const float DUCK = 0.2f;
    const double UNSET = double.NaN;

    /// <summary>Whether the music is heard while the game is paused: only once the listener uses the music player.</summary>
    [Party] public static bool MenuListen;

    /// <summary>Whether the settings window is open.</summary>
    [Party] public static bool MenuOpen;

    /// <summary>Whether the music plays softly, because the settings window's page of sounds is open.</summary>
    [Party] public static bool Duck;

    [Lasting(Because.PROGRAM)] static Soundtrack instance;

    /// <summary>
    /// Index of the track that is heard; −1 for none. The field "playing" is the one planned last, which may still be silent.
    /// </summary>
    [Lasting(Because.PROGRAM)] public static int NowPlaying { get; private set; } = -1;

    /// <summary>Volume of the music, 0 to 1, without the fade at a track's end.</summary>
    float level;

    /// <summary>Whether the track fades out to make way for another.</summary>
    bool skipping;

    /// <summary>Whether the listener has paused the music, and whether another window has the focus.</summary>
    bool userPaused, unfocused;

    static Soundtrack Player => instance.Alive();

    /// <summary>
    /// Whether the pause menu is open or the game is halted. The inspector's halt doesn't count, that of the settings window only
    /// if menuPause is on.
    /// </summary>
    static bool GamePaused =>
        ReleaseMenu.IsOpen || Halt.Paused && !Cheats.Inspect && !(MenuOpen && GameConfig.I.music.menuPause < 0.5f);

    static bool IsSet(double time) => !double.IsNaN(time);

    /// <summary>Keeps the music playing while one world ends and the next one begins.</summary>
    public static void KeepAcross() => Player?.Object.Keep();

    /// <summary>Takes over the music that the last world kept playing; returns false if there is none.</summary>
    public static bool Adopt()
    {
        if (Player is not { Object.Kept: true } kept) return false;
        kept.Object.Kept = false;
        return true;
    }

    protected override void OnWake()
    {
        (instance, NowPlaying) = (this, -1);
        for (int i = 0; i < voices.Length; i++) voices[i] = Object.Add<AudioSource>();
        SetVolume(0);
        MusicLibrary.Ensure();
        MusicClips.Preload();
    }

    protected override void OnGone()
    {
        if (instance == this) (instance, NowPlaying) = (null, -1);
    }

    protected override void OnFocus(bool focused)
    {
        if (App.Batch) return;
        unfocused = !focused;
        if (unfocused) SetVolume(level = 0);
    }

    protected override void OnFrame()
    {
        var music = GameConfig.I.music;
        ReadHotkeys(music);
        // The keys that switch the music set a preference like the menu does.
        UserPrefs.Keep();

        bool paused = GamePaused;
        // Whoever has listened in one pause of the game must ask for it again in the next.
        MenuListen &= paused;
        // The listener's pause ends when he switches the music off, and in the players' game, which has no button for it.
        userPaused &= IsOn && !ReleaseMode.On;
        bool hold = paused ? !MenuListen : userPaused, released = held && !hold;
        if (hold && !held) Hold();
        else if (released) Release();
        if (held) return;

        double now = Audio.Clock;
        // A track that the listener asked for although it was off: once switched on, it ends like others when it is switched off.
        offButAsked &= !MusicLibrary.TrackOn(playing);
        bool any = MenuListen || offButAsked, wanted = Wanted(any);
        // A track that has been switched off fades out.
        if (wanted && !any && playing >= 0 && !MusicLibrary.TrackOn(playing)) skipping |= IsSet(nextAt);
        // One whose file is gone or damaged would be silent to its end.
        if (playing >= 0 && Unreadable) skipping |= IsSet(nextAt);
        // What was switched off or skipped while it stood still isn't heard again, not even to fade out.
        if (released && (!wanted || skipping)) level = 0;
        float target = !wanted || skipping || unfocused ? 0 : Maths.Clamp01(music.volume) * (Duck ? DUCK : 1);
        level = Maths.Toward(level, target, Time.RealDelta / FADE);
        SetVolume(EndFade(now) * level);
        if (!wanted || skipping)
        {
            // Once a skipped track is silent, the next one is planned in the same frame.
            bool gone = DropFaded();
            // What is switched on again later has its title shown, even if that was already seen before.
            if (!wanted) announced = -1;
            if (!gone || !wanted) return;
        }

        if (!IsSet(nextAt)) nextAt = now + FIRST_WAIT;
        if (now > nextAt - LEAD) QueueNext();
        if (now >= playEndAt) NowPlaying = -1;
        if (now >= titleAt) BeginTrack();
    }

    /// <param name="any">Whether the track planned last may play although it is switched off.</param>
    bool Wanted(bool any) =>
        (ReleaseMode.On || IsOn) && !LayoutScreen.Requested && (AnyInRotation() || forced >= 0 || any && playing >= 0);

    /// <summary>Factor on the volume: 1, and from 1 down to 0 in the fade at a track's end.</summary>
    float EndFade(double now) => now > fadeStart ? (float)Math.Max(0, (fadeEnd - now) / (fadeEnd - fadeStart)) : 1;

    void SetVolume(float volume)
    {
        foreach (var source in voices) source.Volume = volume;
    }

    /// <summary>Drops what was playing once the level has reached 0; true in that frame.</summary>
    bool DropFaded()
    {
        bool due = level <= 0 && IsSet(nextAt);
        if (due) Silence();
        skipping &= IsSet(nextAt);
        return due;
    }

    /// <summary>Makes the planned track the one that is heard, and shows its title.</summary>
    void BeginTrack()
    {
        (NowPlaying, curSegs, trackLength) = (titleTrack, pendingSegs, pendingLength);
        (trackStart, titleAt) = (titleAt, UNSET);
        Remember(titleTrack, titleHist);
        if (titleTrack != announced) Announce(titleTrack);
        announced = -1;
        // Its rounds may have been changed after it was planned.
        if (!SegmentsOf(MusicLibrary.All[titleTrack]).SequenceEqual(curSegs)) ReplanCurrent();
    }
}
