namespace Tarnwel;

// The board's head has the controls of the playing track, and the strip below it the switches of the music's settings.
public static partial class MusicBoard
{
    const string LIKE_FILL = "UI/music_like_fill", DISLIKE_FILL = "UI/music_dislike_fill";

    /// <summary>Length of the shortest track in which one can jump to another place, in seconds.</summary>
    internal const float SHORTEST = 0.1f;

    /// <summary>Height of the waveform.</summary>
    const int WAVE_H = 22;

    /// <summary>Limits of ListPx.</summary>
    const int LEAST_PX = 8, MOST_PX = 64;

    /// <summary>Number of steps from silence to full volume. The volume is always set in whole steps.</summary>
    const float VOLUME_STEPS = 20;

    /// <summary>Change of the volume, which goes from 0 to 1, per notch of the wheel: one step.</summary>
    const float VOLUME_STEP = 1 / VOLUME_STEPS;

    /// <summary>Font size of the titles in the list of tracks.</summary>
    [Lasting("интерфейс: живёт всю сессию")] internal static int ListPx = 24;

    static GameConfig.MusicCfg Music => GameConfig.I.music;

    /// <summary>Adds the playing track's names at the left, the buttons in the middle, and the marks at the right.</summary>
    static void Head(SettingsMenu window, UiObject board, MusicBoardLive live, float w)
    {
        // Heights of the buttons' middles, and of the waveform's line below them, counted up from the board's upper edge.
        const float KEYS = -36, BELOW = -84;
        // Distances of the buttons from the middle, on both sides of the one that plays.
        const float NEXT = 58, THEN = 104, LAST = 150;
        float middle = w / 2, titleRoom = middle - LAST - ICON_SIDE / 2 - PAD;
        live.Title = Title(board, "", size: 24, IVORY, PAD, KEYS, Math.Min(0.3f * w, titleRoom), h: 36);
        live.Album = Caption(board, "", size: 12, MUTED, PAD, cy: -64, 0.3f * w, h: 18);
        live.Round = Caption(board, "", size: 12, BLUE, PAD, BELOW, 0.3f * w, h: 18);

        Icon(window, board, I_FOLDER, size: 16, "открыть в папке", OpenInFolder, middle - LAST, KEYS);
        live.Shuffle = Icon(window, board, I_SHUFFLE, size: 17, "вперемешку", () =>
        {
            MusicLibrary.Shuffle = !MusicLibrary.Shuffle;
            MusicLibrary.Save();
        }, middle - THEN, KEYS);
        Icon(window, board, I_PREV, size: 17, "назад", Soundtrack.Prev, middle - NEXT, KEYS);
        var disc = Box(board, "play", IVORY, radius: 21);
        Mid(disc, middle - 21, KEYS, w: 42, h: 42);
        Clickable(disc, window, "играть / пауза", Soundtrack.TogglePause);
        live.Play = SettingsMenu.Glyph(disc, I_PLAY, size: 19, new(0.07f, 0.08f, 0.09f));
        live.Play.Box.Stretch();
        Icon(window, board, I_NEXT, size: 17, "вперёд", Soundtrack.Next, middle + NEXT, KEYS);
        void MoreRounds() => StepRounds(Current(), by: 1);
        void FewerRounds() => StepRounds(Current(), by: -1);
        live.Loop = Icon(window, board, I_LOOP, size: 17, "по кругам", MoreRounds, middle + THEN, KEYS, right: FewerRounds);

        void Like() => Mark(Current(), mark: 1);
        void Dislike() => Mark(Current(), mark: -1);
        live.Like = Icon(window, board, I_LIKE, size: 16, "лайк", Like, w - 122, KEYS, fill: LIKE_FILL);
        live.Dislike = Icon(window, board, I_DISLIKE, size: 16, "дизлайк", Dislike, w - 86, KEYS, fill: DISLIKE_FILL);
        live.Power = Icon(window, board, I_POWER, size: 15, "в очереди", () => ToggleQueued(Current()), w - 50, KEYS, ring: true);

        SeekBar(window, board, live, middle, Math.Min(0.36f * w, 380), BELOW);
        VolumeBar(window, board, live, w, BELOW);
    }

    /// <summary>Adds the waveform, in which one jumps to another place, with the times at its ends.</summary>
    static void SeekBar(SettingsMenu window, UiObject board, MusicBoardLive live, float middle, float length, float cy)
    {
        live.Elapsed = Caption(board, "", size: 11, MUTED, middle - length / 2 - 52, cy, w: 44, h: 16, TextAlign.Right);
        live.Length = Caption(board, "", size: 11, MUTED, middle + length / 2 + 8, cy, w: 44, h: 16);
        var wave = Wave(board, middle - length / 2, cy - 2, length, WAVE_H, live);
        live.Scrub = wave.Add<ScrubBar>();
        live.Scrub.Init(wave, static k =>
        {
            if (Soundtrack.Length > SHORTEST) Soundtrack.SeekTo(Soundtrack.Length * k);
        }, everyMove: false);
        live.ScrubTip = wave.Add<HoverTip>();
        live.ScrubTip.Init("", window.Hint);
    }

    static void VolumeBar(SettingsMenu window, UiObject board, MusicBoardLive live, float w, float cy)
    {
        var glyph = Glyph(board, I_VOLUME, size: 15, MUTED, w - 176, cy, w: 20, h: 18);
        var bar = Bar(board, w - 150, cy, w: 96, out live.Volume, BLUE, thick: 4);
        bar.Add<HoverTip>().Init("громкость", window.Hint);
        live.VolumeScrub = bar.Add<ScrubBar>();
        live.VolumeScrub.Init(bar, k => SetVolume(window, k), everyMove: true);
        live.VolumeScrub.OnWheel = way => SetVolume(window, Music.volume + VOLUME_STEP * way);
        glyph.CatchesPointer = true;
        glyph.Object.Add<WheelRelay>().Target = live.VolumeScrub;
        live.VolumeText = Caption(board, "", size: 11, MUTED, w - 46, cy, w: 30, h: 16);
    }

    static void SetVolume(SettingsMenu window, float volume) =>
        window.MusicSet(() => Music.volume = Maths.Clamp01(Maths.Round(volume * VOLUME_STEPS) / VOLUME_STEPS));

    /// <summary>Adds the switches, and the buttons for the size of the tracks' titles.</summary>
    static void Switches(SettingsMenu window, UiObject board, MusicBoardLive live)
    {
        const float CY = -HEAD_H - STRIP_H / 2;
        float x = PAD;
        live.OnSwitch = Switch(window, board, "музыка", "музыка вкл / выкл", ref x, CY, window.ToggleMusic);
        live.KeysSwitch = Switch(window, board, "горячие клавиши", "горячие клавиши", ref x, CY,
            () => window.MusicSet(() => Music.hotkeys = Music.hotkeys > 0.5f ? 0 : 1));
        live.MenuPauseSwitch = Switch(window, board, "пауза в меню", "пауза в меню", ref x, CY,
            () => window.MusicSet(() => Music.menuPause = Music.menuPause > 0.5f ? 0 : 1));

        var label = Caption(board, "шрифт названий", size: 12, MUTED, x, CY, w: 104, h: 18);
        x += Math.Max(104, label.PreferredWidth) + 4;
        Icon(window, board, I_MINUS, size: 13, "мельче", () => ListPx = Math.Max(ListPx - 1, LEAST_PX), x + 12, CY, side: 24);
        live.FontPx = Caption(board, "", size: 13, IVORY, x + 26, CY, w: 24, h: 20, TextAlign.Center);
        Icon(window, board, I_PLUS, size: 13, "крупнее", () => ListPx = Math.Min(ListPx + 1, MOST_PX), x + 64, CY, side: 24);
    }
}
