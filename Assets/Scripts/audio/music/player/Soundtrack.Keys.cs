namespace Tarnwel;

// The developers' keys for the music, and the messages that the music player writes on the screen.
public sealed partial class Soundtrack
{
    [Party] static Hud hud;

    /// <summary>Number of a track whose title was shown before its start; −1 for none.</summary>
    int announced = -1;

    /// <summary>Number of the track that is heard (NowPlaying), else of the one planned last (playing), else −1.</summary>
    int Current => NowPlaying >= 0 ? NowPlaying : playing;

    void ReadHotkeys(GameConfig.MusicCfg music)
    {
        if (ReleaseMode.On || music.hotkeys <= 0.5f || GameInput.Keys is not { } keys) return;
        if (keys[Key.Backslash].Down)
        {
            SetOn(!IsOn);
            userPaused = false;
            Notice(TitleOf(Current), IsOn ? "Музыка включена" : "Музыка выключена");
        }
        else if (keys[Key.LeftBracket].Down) Step(Prev);
        else if (keys[Key.RightBracket].Down) Step(Next);
        else if (keys[Key.Equals].Down) Mark(mark: 1, "Поставлен лайк");
        else if (keys[Key.Minus].Down) Mark(mark: -1, "Поставлен дизлайк");
    }

    /// <summary>Changes the track, and shows the new title at once, while the old track is still fading.</summary>
    void Step(Action step)
    {
        step();
        if (Exists(forced)) Announce(announced = forced);
    }

    void Mark(int mark, string message)
    {
        if (Current < 0)
        {
            Notice("", "Сейчас ничего не играет");
            return;
        }
        MusicLibrary.All[Current].Mark = mark;
        MusicLibrary.Save();
        Notice(TitleOf(Current), message);
    }

    static void Announce(int track) => Notice(TitleOf(track), MusicLibrary.All[track].Pack.Author);

    static void Notice(string title, string line)
    {
        if (title != "") line = $"<size=22>{title}</size>" + (string.IsNullOrEmpty(line) ? "" : "\n" + line);
        hud = hud.Alive() ?? Scenes.First<Hud>();
        hud?.MusicNote(line);
    }
}
