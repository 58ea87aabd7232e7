namespace Tarnwel;

// The switches in the window's head, which show by icon, colour and tip how things stand.
public sealed partial class SettingsMenu
{
    /// <summary>What the buttons and the page show of music and sounds; null before the buttons are first painted.</summary>
    (bool Music, bool Sounds)? shownAudio;

    /// <summary>What button and page show of the frame counter and the screen mode; null before the button is painted.</summary>
    (bool Counter, float Mode)? shownScreen;

    /// <summary>True while the window's backgrounds are hidden, so that the game is seen behind the rows.</summary>
    bool bare;

    static bool MusicOn => GameConfig.I.music.on > 0.5f;
    static (bool Music, bool Sounds) AudioNow => (MusicOn, GameConfig.I.sounds.SfxOn);
    static (bool Counter, float Mode) ScreenNow => (FrameCounter.Shown, GameConfig.I.game.screenMode);

    /// <summary>Updates the switches and their rows. Keys, the cheat bar and the operating system can change them too.</summary>
    void FollowSwitches()
    {
        touchTag.Object.Active = !App.Android && GameConfig.Loaded && GameConfig.I.mobile.touchMouse > 0.5f;
        if (shownAudio is { } audio && audio != AudioNow) AfterAudio();
        if (!IsOpen) CloseHeadMenu();
        if (shownScreen is { } screen && screen != ScreenNow) AfterScreen();
    }

    /// <summary>Updates the switches of music and sounds, and those of the cursor, the log and the frame counter too.</summary>
    void PaintAudio()
    {
        var (music, sounds) = AudioNow;
        shownAudio = AudioNow;
        string soundsTip = sounds ? "Звуки включены" : "Звуки выключены";
        Restyle(soundsButton, sounds ? CheatIcons.Volume : CheatIcons.VolumeOff, sounds, soundsTip);
        Restyle(musicButton, music ? CheatIcons.Music : CheatIcons.MusicOff, music, music ? "Музыка играет" : "Музыка выключена");
        PaintCursor();
        PaintTrace();
        PaintFps();
    }

    void PaintFps()
    {
        bool shown = FrameCounter.Shown;
        shownScreen = ScreenNow;
        string state = shown ? "виден" : "спрятан";
        Restyle(fpsButton, CheatIcons.Speedometer, shown, "Счётчик кадров (Tab): " + state);
    }

    static void Restyle(UiObject button, Action<UiObject, Color> icon, bool on, string tip) =>
        Restyle(button, icon, on ? ACCENT : MUTED, tip);

    static void Restyle(UiObject button, Action<UiObject, Color> icon, Color col, string tip)
    {
        if (!button.Lives()) return;
        Redraw(button.Get<Button>(), icon, col);
        button.Get<HoverTip>().Retip(tip);
    }

    public void ToggleMusic()
    {
        GameConfig.I.music.on = MusicOn ? 0 : 1;
        AfterAudio();
    }

    void ToggleSfx()
    {
        GameConfig.I.sounds.sfxOn = GameConfig.I.sounds.SfxOn ? 0 : 1;
        AfterAudio();
    }

    void AfterAudio()
    {
        dirty = true;
        PaintAudio();
        RefreshSectionMarks();
        RebuildOn(nameof(GameConfig.sounds));
    }

    public void ToggleFps()
    {
        FrameCounter.Toggle();
        AfterScreen();
    }

    /// <summary>
    /// Updates button and page after the frame counter was switched or the screen mode changed. UserPrefs writes both by itself,
    /// so nothing gets dirty.
    /// </summary>
    void AfterScreen()
    {
        PaintFps();
        if (IsOpen) RefreshSectionMarks();
        RebuildOn(nameof(GameConfig.game));
    }

    void ToggleTrace() => ChangeGameSection(() => GameConfig.I.game.traceOn = GameConfig.I.game.TraceOn ? 0 : 1);
    void ToggleCursor() => ChangeGameSection(() => GameConfig.I.game.cursorHide = GameConfig.I.game.CursorHideOn ? 0 : 1);

    void ChangeGameSection(Action change)
    {
        change();
        dirty = true;
        RefreshSectionMarks();
        PaintTrace();
        PaintCursor();
        RebuildOn(nameof(GameConfig.game));
    }

    /// <summary>Rebuilds the page if its rows show a value that a button has changed.</summary>
    void RebuildOn(string section)
    {
        if (IsOpen && sectionIndex < sections.Length && sections[sectionIndex].Field.Name == section) Rebuild();
    }

    /// <summary>Hides the window's background, or shows it again.</summary>
    void ToggleBare()
    {
        bare = !bare;
        foreach (var (art, alpha) in chrome)
            if (art.Lives()) art.Color = art.Color.WithAlpha(bare ? 0 : alpha);
        Restyle(bareButton, bare ? CheatIcons.EyeOpen : CheatIcons.EyeOff, TEXT, bare ? "Вернуть фон" : "Скрыть фон");
    }
}
