using System.Globalization;

namespace Tarnwel;

// The popup in which a recording is trimmed.
public sealed partial class SoundForge
{
    /// <summary>Width of the recording's picture, of the title above and of the bar below it, and the picture's height.</summary>
    const float TRIM_W = 720, TRIM_WAVE_H = 64;

    /// <summary>Colours of the lines at the start and the end of the piece: at rest, and under the pointer.</summary>
    static readonly Color START_DIM = new(0.45f, 0.9f, 0.6f, 0.95f), START_HOT = new(0.05f, 1, 0.3f),
        END_DIM = new(0.95f, 0.55f, 0.4f, 0.95f), END_HOT = new(1, 0.1f, 0.08f);

    /// <summary>The popup, and the dark sheet behind it that closes it when clicked.</summary>
    UiObject trimPanel, trimShade;

    /// <summary>The recording's picture, the chosen piece on it, and the lines at the piece's start and end.</summary>
    UiObject trimArea, trimSel, trimEdgeA, trimEdgeB;
    RawImage trimWave;
    WaveView trimView;

    /// <summary>The line that runs over the picture while it plays, and the same place on the bar below.</summary>
    UiObject trimHead, trimKnob;
    UiObject trimLoopButton;
    Label trimTitle, trimTimes;

    /// <summary>The sign on the pause button, which turns into that for playing while the piece is silent.</summary>
    Label trimListenIcon;

    /// <summary>Plays the chosen piece.</summary>
    RangePlay trimPlay;

    /// <summary>Opens the popup with a recording.</summary>
    /// <param name="range">Start and end of the piece that is chosen now, in seconds.</param>
    /// <param name="ink">Colour of the wave.</param>
    void ShowTrim(TrimItem item, (float a, float b) range, AudioClip clip, Color ink)
    {
        Silence();
        (trimKey, trimRange) = (item.key, range);
        if (!trimPanel.Lives()) BuildTrim();
        foreach (var part in new[] { trimShade, trimPanel })
        {
            part.Active = true;
            ToFront(part);
        }
        PaintListen();
        string sound = EntryOf(item.id)?.title ?? item.id;
        trimTitle.Text = $"{sound} · место {item.v} — {Blue($"«{item.title}»")}; запись {Span(item.dur)}";
        trimView.DiscardNow();
        trimView = trimWave.Object.Add<WaveView>();
        trimView.Init(trimWave, item.peaks, ink, trimHead, voice, () => trimPanel.Active, trimKnob);
        (voice.Clip, voice.Pitch) = (clip, 1);
        PaintTrim();
    }

    void CloseTrim()
    {
        snMode = false;
        trimPlay.Halt();
        voice.Clip = null;
        Show(trimShade, shown: false);
        Show(trimPanel, shown: false);
    }

    void BuildTrim()
    {
        (trimShade, trimPanel) = Popup("trim", width: 760, height: 176, veil: 0.985f, CloseTrim);
        trimTitle = Put(Text(trimPanel, "", size: 14, SettingsMenu.TEXT, TextAlign.TopLeft), x: 20, y: -10, TRIM_W, h: 20);
        BuildTrimWave();

        var seek = Put(SettingsMenu.Panel(trimPanel, "seek", Color.White.WithAlpha(0.08f)), x: 20, y: -104, TRIM_W, h: 8);
        Tip(seek, "перемотка записи");
        trimKnob = Edge(seek, SettingsMenu.ACCENT, width: 6);
        seek.Add<TrimBar>().Init(seek, Seek);
        trimTimes = Put(Text(trimPanel, "", size: 11, SettingsMenu.MUTED, TextAlign.Left), x: 20, y: -116, w: 430, h: 20);

        trimPlay = trimPanel.Add<RangePlay>();
        trimPlay.Init(voice, () => trimRange);
        (trimPlay.Once, trimPlay.Ended) = (!trimLoop, PaintListen);
        NoClickSound(TrimButton(ICON_PLAY, "Слушать кусок", x: 344, width: 112, ListenTrim, SettingsMenu.TEXT));
        trimLoopButton = TrimButton(ICON_LOOP, "", x: 464, width: 26, ToggleTrimLoop, SettingsMenu.TEXT);
        NoClickSound(trimLoopButton);
        Tip(trimLoopButton, "крутить кусок по кругу");
        var pause = TrimButton(ICON_PAUSE, "", x: 498, width: 26, PauseTrim, SettingsMenu.TEXT);
        trimListenIcon = CaptionOf(pause);
        NoClickSound(pause);
        Tip(pause, "пауза и дальше");
        TrimButton(ICON_OK, "Принять", x: 532, width: 100, AcceptTrim, TRIM_YES);
        TrimButton(ICON_X, "Закрыть", x: 640, width: 100, CloseTrim, TRIM_NO);
        PaintSwitch(trimLoopButton, trimLoop);
    }

    void BuildTrimWave()
    {
        trimArea = Put(new UiObject("wave", trimPanel), x: 20, y: -36, TRIM_W, TRIM_WAVE_H);
        trimWave = trimArea.Add<RawImage>();
        trimSel = Panel(trimArea, "sel", MARK_APPLIED.WithAlpha(0.18f), stops: false);
        (trimEdgeA, trimEdgeB) = (Edge(trimArea, START_DIM, width: 2), Edge(trimArea, END_DIM, width: 2));
        trimArea.Add<TrimHover>().Init(trimArea, trimEdgeA.Get<Image>(), trimEdgeB.Get<Image>(), TrimShares, START_DIM,
            START_HOT, END_DIM, END_HOT);
        trimHead = PlayHead(trimArea, width: 1.5f, alpha: 0.85f);
        trimArea.Add<TrimBar>().Init(trimArea, MoveEdge);
    }

    /// <summary>Adds an upright line, which is placed by its middle.</summary>
    static UiObject Edge(UiObject parent, Color color, float width)
    {
        var edge = Panel(parent, "edge", color, stops: false);
        SettingsMenu.Fill(edge, Vector2.Zero, new(0, 1), new(-width / 2, 0), new(width / 2, 0));
        return edge;
    }

    UiObject TrimButton(string icon, string caption, float x, float width, Action click, Color ink)
    {
        bool iconOnly = caption == "";
        var button = iconOnly
            ? IconButton(trimPanel, icon, size: 12, click)
            : SettingsMenu.SmallButton(trimPanel, caption, click);
        Put(button, x, y: -142, width, h: 26);
        if (iconOnly) return button;
        IndentCaption(button, size: 12, x: 26);
        Put(AddIcon(button, icon, size: 12, ink), LEFT, x: 5, y: 0, w: 18, h: 18);
        return button;
    }

    /// <summary>Returns both ends of the piece as shares of the recording, 0 to 1.</summary>
    (float a, float b) TrimShares()
    {
        if (trimKey == null || !TrimOf(trimKey, out var item) || item.dur <= 0) return (0, 1);
        return (trimRange.a / item.dur, trimRange.b / item.dur);
    }

    void PaintTrim()
    {
        if (!TrimOf(trimKey, out var item) || item.dur <= 0) return;
        var (a, b) = TrimShares();
        int volume = EntryOf(item.id) is { } sound ? VolSet(sound) : USUAL_PERCENT;
        voiceGain.Gain = Lift(item, trimRange.a, trimRange.b, voice.Clip) * volume / USUAL_PERCENT;
        SettingsMenu.Fill(trimSel, new(a, 0), new(b, 1), Vector2.Zero, Vector2.Zero);
        trimEdgeA.Place = new(a * TRIM_W, 0);
        trimEdgeB.Place = new(b * TRIM_W, 0);
        trimTimes.Text = $"начало {Clock(trimRange.a)}  кусок {Clock(trimRange.b - trimRange.a)}  конец {Clock(trimRange.b)}";
    }

    /// <summary>Goes to a place in the recording, given as a share of its length.</summary>
    void Seek(float share)
    {
        if (voice.Clip is not { } clip) return;
        trimKnob.Place = new(share * TRIM_W, 0);
        trimPlay.At(share * clip.Seconds);
        PaintListen();
    }

    void ListenTrim()
    {
        if (trimPlay.Sounding) trimPlay.Halt();
        else trimPlay.Begin();
        PaintListen();
    }

    void PauseTrim()
    {
        trimPlay.Toggle();
        PaintListen();
    }

    void ToggleTrimLoop()
    {
        trimLoop = !trimLoop;
        trimPlay.Once = !trimLoop;
        PaintSwitch(trimLoopButton, trimLoop);
    }

    void PaintListen() => trimListenIcon.Text = trimPlay.Sounding ? ICON_PAUSE : ICON_PLAY;

    /// <summary>Writes a length of time in words.</summary>
    static string Span(float t)
    {
        if (t < 1) return t.ToString("0.00", CultureInfo.InvariantCulture) + " с";
        int s = Maths.RoundInt(t);
        return s > 59 ? $"{s / 60} мин {s % 60} с" : s + " с";
    }

    /// <summary>Writes a time as hours, minutes, seconds and hundredths.</summary>
    static string Clock(float seconds)
    {
        int hundredths = Math.Max(0, Maths.RoundInt(seconds * 100));
        int whole = hundredths / 100;
        return Blue($"{whole / 3600:00}:{whole / 60 % 60:00}:{whole % 60:00}.{hundredths % 100:00}");
    }

    static string Blue(string text) => $"<color=#{ColorField.Hex(SettingsMenu.ACCENT).TrimStart('#')}>{text}</color>";
}
