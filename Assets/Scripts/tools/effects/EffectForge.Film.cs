using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The film that shows the effect, and the buttons below it. It takes the room that the columns leave.
public sealed partial class EffectForge
{
    /// <summary>Minimum width and height of the film in canvas units.</summary>
    const float FILM_MIN = 200;

    /// <summary>Room below the film for the buttons and a hint.</summary>
    const float UNDER_FILM = 76;

    /// <summary>Height of a button and the gap to the next.</summary>
    const float KEY_H = 24, KEY_GAP = 4;

    /// <summary>Distances from the film down to the buttons and to the hint.</summary>
    const float KEYS_DOWN = 6, HINT_DOWN = 34;

    /// <summary>Width of the columns beside the film, with their gaps.</summary>
    const float COLUMNS = LIST_W + KNOB_W + 2 * GAP;

    /// <summary>Zooms of the film; at 1 a pixel of the world takes two canvas units.</summary>
    static readonly float[] ZOOMS = [1, 1.5f, 2, 3, 4, 6];

    /// <summary>Speeds of the film, and what their button shows at each.</summary>
    static readonly float[] SPEEDS = [1, 0.5f, 0.25f, 0.1f];
    static readonly string[] SPEED_TIPS = ["×1", "½", "¼", "1⁄10"];

    /// <summary>The buttons below the film. X: distance of the left edge from the film's.</summary>
    readonly List<(UiObject Key, float X)> keys = [];

    /// <summary>Size of the film in canvas units, with the line around it.</summary>
    float filmW = 318, filmH = 318;

    /// <summary>Indices in ZOOMS and SPEEDS.</summary>
    int zoomAt = 2, speedAt;

    bool loop = true, ground = true;

    /// <summary>filmRt: the film's border, within which "screen" shows the picture.</summary>
    UiObject filmRt, loopButton, soilButton, speedButton;
    RawImage screen;
    Label hintLabel;

    void BuildFilm()
    {
        filmRt = Panel(host, "film", FRAME);
        screen = new UiObject("shot", filmRt).Add<RawImage>();
        screen.Box.Stretch(1);
        var pad = screen.Object.Add<FilmPad>();
        pad.Drag = by =>
        {
            pan -= by * WorldPerPixel;
            Paint();
        };
        pad.Wheel = up => Zoom(up ? 1 : -1);

        Key("▶", 30, "показать ещё раз", Play);
        loopButton = Key("петля", 48, "показывать без остановки", () =>
        {
            Mark(loopButton, loop = !loop);
            Play();
        });
        speedButton = Key("×1", 38, "замедлить показ", () =>
        {
            speedAt = (speedAt + 1) % SPEEDS.Length;
            Paint();
        });
        Key("−", 26, "отдалить", () => Zoom(-1));
        Key("+", 26, "приблизить", () => Zoom(1));
        soilButton = Key("грунт", 48, "показать землю под эффектом", () =>
        {
            Mark(soilButton, ground = !ground);
            if (soil.Lives()) soil.Enabled = ground;
        });
        Key("↺", 26, "вернуть этому эффекту заводские числа", ResetPick);
        hintLabel = PlainText(host, "", 10, MUTED, TextAlign.TopLeft);
        hintLabel.Wraps = true;
        Mark(loopButton, loop);
        Mark(soilButton, ground);
        PlaceFilm();
    }

    UiObject Key(string sign, float width, string tip, Action act)
    {
        float x = keys.Count == 0 ? 0 : keys[^1].X + keys[^1].Key.Size.X + KEY_GAP;
        var key = SmallButton(host, sign, act);
        key.Size = new(width, KEY_H);
        key.Add<HoverTip>().Init(tip, menu.Hint);
        keys.Add((key, x));
        return key;
    }

    static void Mark(UiObject key, bool lit)
    {
        key.Get<Image>().Color = lit ? LINE : PANEL2;
        Caption(key).Color = lit ? ACCENT : TEXT;
    }

    void Zoom(int step)
    {
        zoomAt = Math.Clamp(zoomAt + step, 0, ZOOMS.Length - 1);
        Paint();
    }

    /// <summary>Makes the film as large as the window allows.</summary>
    void Fit()
    {
        float width = Math.Max(host.Rect.W - COLUMNS, FILM_MIN);
        float height = Math.Max(Math.Min(width, host.Rect.H - UNDER_FILM), FILM_MIN);
        if (Maths.Near(width, filmW) && Maths.Near(height, filmH)) return;
        (filmW, filmH) = (width, height);
        PlaceFilm();
        Paint();
    }

    void PlaceFilm()
    {
        Put(filmRt, TOP_RIGHT, 0, 0, filmW, filmH);
        foreach (var (key, x) in keys) At(key, TOP_RIGHT, TOP_LEFT, new(x - filmW, -filmH - KEYS_DOWN), key.Size);
        Put(hintLabel, TOP_RIGHT, 0, -filmH - HINT_DOWN, filmW, 40);
    }
}
