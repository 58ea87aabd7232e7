namespace Tarnwel;

// The developers' keys for the music, and the messages that the music player writes on the screen.
public sealed partial class Soundtrack
{
    /// <summary>The HUD that shows the messages, found for the first one. [Party] forgets it when a new world begins.</summary>
    [Party] static Hud hud;

    /// <summary>Index of a track whose title was shown before its start, so that it isn't shown again; −1 for none.</summary>
    int announced = -1;

    /// <summary>
    /// Index of the track that is heard or, in the silence between two tracks, of the one planned last; −1 for none. The field
    /// "playing" holds the track planned last, which may not have begun yet or be over already.
    /// </summary>
    int Current => NowPlaying >= 0 ? NowPlaying : playing;

    void ReadHotkeys(GameConfig.MusicCfg music)
    {
        if (!music.HotkeysOn || GameInput.Keys is not { } keys) return;
        if (keys[Key.Backslash].Down)
        {
            SetOn(!IsOn);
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

        // The new track waits in "forced" until the old one has faded out.
        if (!Exists(forced)) return;
        announced = forced;
        Announce(forced);
    }

    /// <summary>Marks the current track as liked (1) or disliked (−1).</summary>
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

    /// <summary>Shows a message on the screen: a large title and a line below it. Either may be empty.</summary>
    static void Notice(string title, string line)
    {
        if (title != "") line = $"<size=22>{title}</size>" + (string.IsNullOrEmpty(line) ? "" : "\n" + line);
        hud = hud.Alive() ?? Scenes.First<Hud>();
        hud?.MusicNote(line);
    }
}
