using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The stage's picture in its frame, and the buttons around it.
public sealed partial class UnitForge
{
    /// <summary>Canvas units: size of the film's frame, and the space above it, in which buttons stand.</summary>
    const float FILM_W = 380, FILM_H = 430, FILM_TOP = 30;

    /// <summary>Canvas units: side of a button on the film, and from one button to the next.</summary>
    const float FILM_KEY = 22, FILM_KEY_STEP = 24;

    /// <summary>Size of the picture, which lies within the frame's line.</summary>
    const float PICTURE_W = FILM_W - 2, PICTURE_H = FILM_H - 2;

    /// <summary>Minimum and maximum side of the film in pixels.</summary>
    const int LEAST_SIDE = 32, MOST_SIDE = 4096;

    /// <summary>Holds the frame and all buttons around it.</summary>
    UiObject view;

    /// <summary>film: what the stage's camera draws into. screen: shows that in the frame.</summary>
    RawImage screen;
    RenderTexture film;

    /// <summary>filmTip: hint for the button under the pointer. tallText: the unit's whole height.</summary>
    Label filmTip, tallText;
    UiObject seamsKey, boxKey, soilKey, lookOld, lookNew;

    /// <summary>Switches that hide the joints' lines, the ground, and the box around a part.</summary>
    bool hideSeams, hideSoil, hideBox;

    void RecallFilm()
    {
        hideSeams = Prefs.Int("forge.seams") != 0;
        hideSoil = Prefs.Int("forge.soil") != 0;
        hideBox = Prefs.Int("forge.box") != 0;
        wheelZoom = Prefs.Int(WHEEL_KEY) == 1;
        RecallBackdrop();
    }

    void BuildFilm()
    {
        // The 44 units below the frame are for the buttons of BuildModes.
        view = Put(Panel(host, "view", CLEAR), TOP_RIGHT, 0, -FILM_TOP, FILM_W, FILM_H + 44);
        var frame = Put(Panel(view, "frame", PANEL2), TOP_LEFT, 0, 0, FILM_W, FILM_H);
        frame.Add<Outline>().Color = LINE;
        screen = new UiObject("film", frame).Add<RawImage>();
        screen.CatchesPointer = false;
        screen.Box.Stretch(1);
        BuildOverlay(frame);
        filmTip = CheatIcons.TipLabel(frame, width: 220);
        tallText = Put(PlainText(frame, "", 12, TEXT, TextAlign.BottomLeft), BOTTOM_LEFT, 6, 5, 200, 16);
        // The text lies over the ground, and would be hard to read without an outline.
        tallText.Object.Add<Outline>().Color = Color.Black.WithAlpha(0.7f);

        BuildBackdropKeys(frame);
        seamsKey = FilmKey(frame, TOP_RIGHT, -30, -6, "\uE0AC", "Направляющие", () => Flip(ref hideSeams, "forge.seams"));
        boxKey = FilmKey(frame, TOP_RIGHT, -6, -6, "\uE257", "Габарит части", () => Flip(ref hideBox, "forge.box"));
        soilKey = FilmKey(frame, BOTTOM_RIGHT, -6, 6, "", "Земля под ногами", () => Flip(ref hideSoil, "forge.soil"));
        CheatIcons.Soil(soilKey, TEXT);
        BuildZoom(view);
        lookOld = SignKey(view, "старый", 13, icon: false, () => PickLook(wantNew: false), TOP_RIGHT, -70, 28, 68, 24);
        lookNew = SignKey(view, "новый", 13, icon: false, () => PickLook(wantNew: true), TOP_RIGHT, 0, 28, 68, 24);
        BuildModes(view);
    }

    /// <summary>Adds a square button on the film.</summary>
    UiObject FilmKey(UiObject frame, Vector2 corner, float x, float y, string icon, string tip, Action act)
    {
        var key = SignKey(frame, icon, 14, icon: true, act, corner, x, y, FILM_KEY, FILM_KEY);
        Tip(key, tip);
        return key;
    }

    /// <param name="pref">Name under which the switch is kept. It names a thing that is seen, but 1 means hidden.</param>
    void Flip(ref bool hidden, string pref)
    {
        hidden = !hidden;
        Prefs.Set(pref, hidden ? 1 : 0);
        Refresh();
    }

    void ShowFilmTip(string text)
    {
        filmTip.Text = text;
        filmTip.Object.Parent.Active = text != "";
    }

    /// <summary>Switches between the robots' old and new drawings. Joints that were moved and not saved go back.</summary>
    void PickLook(bool wantNew)
    {
        UnitFit.Forget();
        RobotLook.Set(wantNew);
        dressed = null;   // so the unit is put together again
        Refresh();
    }

    void ShowFilmKeys(UnitFit.Kit kit)
    {
        ShowBackdrop();
        ShowZoom();
        Mark(seamsKey, !hideSeams);
        Mark(boxKey, !hideBox);
        Mark(soilKey, !hideSoil);
        Dim(tableIcon, !tableView);
        Mark(lookOld, !RobotLook.IsNew);
        Mark(lookNew, RobotLook.IsNew);
        lookOld.Active = lookNew.Active = kit.Robot;
    }

    /// <summary>Paints a button lit or unlit, with whatever sign it bears.</summary>
    static void Mark(UiObject key, bool active)
    {
        var ink = active ? LIT_INK : TEXT;
        key.Get<Image>().Color = active ? ACCENT : PANEL2;
        Caption(key).Color = ink;
        if (key.Find("art")?.Get<Image>() is { } art) art.Color = ink;
    }

    /// <summary>An icon that is off is faint, and has no plate.</summary>
    static void Dim(Image icon, bool off)
    {
        if (!icon.Lives()) return;
        icon.Color = off ? MUTED.WithAlpha(0.3f) : MUTED;
        if (icon.Object.Parent.Get<Image>() is not { } plate) return;
        plate.Color = plate.Color.WithAlpha(off ? 0 : 1);
        if (plate.Object.Get<Outline>() is { } line) line.Enabled = !off;
    }

    /// <summary>Makes the film's texture with one texel for each pixel of the screen, whatever the window's scale.</summary>
    void MakeFilm()
    {
        float scale = canvas.Lives() ? canvas.ScaleFactor : 1;
        ToWholePixels(scale);
        int width = Math.Clamp(Maths.RoundInt(PICTURE_W * scale), LEAST_SIDE, MOST_SIDE);
        int height = Math.Clamp(Maths.RoundInt(PICTURE_H * scale), LEAST_SIDE, MOST_SIDE);
        if (film.Lives() && film.Width == width && film.Height == height) return;
        if (film.Lives()) film.DiscardNow();
        film = new(width, height) { Name = "UnitForgeFilm", Filter = Filtering.Point };
        (eye.Target, screen.Texture) = (film, film);
    }

    /// <summary>Moves the film onto whole pixels of the screen. Between two pixels its picture would be torn.</summary>
    void ToWholePixels(float scale)
    {
        const float NOTHING = 0.01f;
        var at = screen.Box.ScreenRect().Min;
        var off = Maths.Round(at) - at;
        if (off.Length() > NOTHING) view.Place += off / scale;
    }
}
