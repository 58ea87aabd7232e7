namespace Tarnwel;

// The head works the player, and the strip below it the music's settings.
public static partial class MusicBoard
{
    const string LIKE_FILL = "UI/music_like_fill", DISLIKE_FILL = "UI/music_dislike_fill";

    /// <summary>Length of the shortest track in which one can jump to another place, in seconds.</summary>
    internal const float SHORTEST = 0.1f;

    /// <summary>Height of the waveform.</summary>
    const int WAVE_H = 22;

    /// <summary>Smallest and largest font size of a track's title.</summary>
    const int LEAST_PX = 8, MOST_PX = 64;

    /// <summary>Change of the volume per notch of the wheel. The volume itself goes from 0 to 1.</summary>
    const float VOLUME_STEP = 0.05f;

    /// <summary>Number of steps from silence to full volume.</summary>
    const float VOLUME_STEPS = 20;

    /// <summary>Font size of the tracks' titles.</summary>
    [Lasting("интерфейс: живёт всю сессию")] internal static int ListPx = 24;

    static GameConfig.MusicCfg Music => GameConfig.I.music;

    static void Head(SettingsMenu window, UiObject board, MusicBoardLive live, float w)
    {
        const float KEYS = -36, BELOW = -84;
        float middle = w / 2, beforeKeys = middle - 150 - 17 - PAD;
        live.Title = Title(board, "", 24, IVORY, PAD, KEYS, Math.Min(0.3f * w, beforeKeys), 36);
        live.Album = Caption(board, "", 12, MUTED, PAD, -64, 0.3f * w, 18);
        live.Round = Caption(board, "", 12, BLUE, PAD, BELOW, 0.3f * w, 18);

        Icon(window, board, I_FOLDER, 16, "открыть в папке", OpenInFolder, middle - 150, KEYS);
        live.Shuffle = Icon(window, board, I_SHUFFLE, 17, "вперемешку", () =>
        {
            MusicLibrary.Shuffle = !MusicLibrary.Shuffle;
            MusicLibrary.Save();
        }, middle - 104, KEYS);
        Icon(window, board, I_PREV, 17, "назад", Soundtrack.Prev, middle - 58, KEYS);
        var disc = Box(board, "play", IVORY, 21);
        Mid(disc, middle - 21, KEYS, 42, 42);
        Clickable(disc, window, "играть / пауза", Soundtrack.TogglePause);
        live.Play = SettingsMenu.Glyph(disc, I_PLAY, 19, new(0.07f, 0.08f, 0.09f));
        live.Play.Box.Stretch();
        Icon(window, board, I_NEXT, 17, "вперёд", Soundtrack.Next, middle + 58, KEYS);
        live.Loop = Icon(window, board, I_LOOP, 17, "по кругам",
            () => StepRounds(Current(), 1), middle + 104, KEYS, right: () => StepRounds(Current(), -1));

        live.Like = Icon(window, board, I_LIKE, 16, "лайк", () => Mark(Current(), 1), w - 122, KEYS, fill: LIKE_FILL);
        live.Dislike = Icon(window, board, I_DISLIKE, 16, "дизлайк", () => Mark(Current(), -1), w - 86, KEYS, fill: DISLIKE_FILL);
        live.Power = Icon(window, board, I_POWER, 15, "в очереди", () => FlipQueue(Current()), w - 50, KEYS, ring: true);

        SeekBar(window, board, live, middle, Math.Min(0.36f * w, 380), BELOW);
        VolumeBar(window, board, live, w, BELOW);
    }

    static void SeekBar(SettingsMenu window, UiObject board, MusicBoardLive live, float middle, float length, float cy)
    {
        live.Elapsed = Caption(board, "", 11, MUTED, middle - length / 2 - 52, cy, 44, 16, TextAlign.Right);
        live.Length = Caption(board, "", 11, MUTED, middle + length / 2 + 8, cy, 44, 16);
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
        var glyph = Glyph(board, I_VOLUME, 15, MUTED, w - 176, cy, 20, 18);
        var bar = Bar(board, w - 150, cy, 96, out live.Volume, BLUE, 4);
        bar.Add<HoverTip>().Init("громкость", window.Hint);
        live.VolumeScrub = bar.Add<ScrubBar>();
        live.VolumeScrub.Init(bar, k => SetVolume(window, k), everyMove: true);
        live.VolumeScrub.OnWheel = way => SetVolume(window, Music.volume + VOLUME_STEP * way);
        glyph.CatchesPointer = true;
        glyph.Object.Add<WheelRelay>().Target = live.VolumeScrub;
        live.VolumeText = Caption(board, "", 11, MUTED, w - 46, cy, 30, 16);
    }

    static void SetVolume(SettingsMenu window, float volume) =>
        window.MusicSet(() => Music.volume = Maths.Clamp01(Maths.Round(volume * VOLUME_STEPS) / VOLUME_STEPS));

    static void Strip(SettingsMenu window, UiObject board, MusicBoardLive live)
    {
        const float CY = -HEAD_H - STRIP_H / 2;
        float x = PAD;
        live.OnSwitch = Switch(window, board, "музыка", "музыка вкл / выкл", ref x, CY, window.ToggleMusic);
        live.KeysSwitch = Switch(window, board, "горячие клавиши", "горячие клавиши", ref x, CY,
            () => window.MusicSet(() => Music.hotkeys = Music.hotkeys > 0.5f ? 0 : 1));
        live.MenuPauseSwitch = Switch(window, board, "пауза в меню", "пауза в меню", ref x, CY,
            () => window.MusicSet(() => Music.menuPause = Music.menuPause > 0.5f ? 0 : 1));

        var label = Caption(board, "шрифт названий", 12, MUTED, x, CY, 104, 18);
        x += Math.Max(104, label.PreferredWidth) + 4;
        Icon(window, board, I_MINUS, 13, "мельче", () => ListPx = Math.Max(ListPx - 1, LEAST_PX), x + 12, CY, 24);
        live.FontPx = Caption(board, "", 13, IVORY, x + 26, CY, 24, 20, TextAlign.Center);
        Icon(window, board, I_PLUS, 13, "крупнее", () => ListPx = Math.Min(ListPx + 1, MOST_PX), x + 64, CY, 24);
    }
}
