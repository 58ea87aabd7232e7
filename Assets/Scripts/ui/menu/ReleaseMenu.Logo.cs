namespace Tarnwel;

// The moving logo above the main page. On a phone it is also the hidden switch between the players' game and the developers'.
public sealed partial class ReleaseMenu
{
    /// <summary>Size of the logo in menu pixels, and the gap between it and the glow of the topmost plate, if there is room.</summary>
    const int LOGO_W = 155, LOGO_H = 23, LOGO_GAP = 21;

    /// <summary>Menu pixels that stay free above the logo, and as many below the lowest plate's glow.</summary>
    const int LOGO_MARGIN = 3;

    /// <summary>Columns of frames on the logo's sheet, number of frames, and frames per second.</summary>
    const int LOGO_COLS = 24, LOGO_FRAMES = 600, LOGO_FPS = 25;

    /// <summary>Seconds from which a touch of the logo counts as a long press.</summary>
    const float LOGO_HOLD = 0.8f;

    /// <summary>Menu pixels by which the shade behind the logo is larger on each side.</summary>
    const int SHADE_WIDE = 40, SHADE_HIGH = 16;

    /// <summary>Opacity of the middle of the shade behind the logo.</summary>
    const float SHADE_DARK = 0.8f;

    [Lasting("меню: просьба логотипа живёт до следующего кадра мира")] static bool configWish;

    RawImage logo;
    Image logoShade;

    /// <summary>Real time at which a finger went down on the logo; −1 for none.</summary>
    double logoDownAt = -1;

    /// <summary>Whether this touch of the logo has already counted as a long press.</summary>
    bool logoHeld;

    /// <summary>Returns whether the logo was tapped to open the settings window, and forgets that.</summary>
    public static bool TakeConfigWish()
    {
        bool wish = configWish;
        configWish = false;
        return wish;
    }

    void BuildLogo()
    {
        logoShade = NewImage(mainPage, "logo_shade", Color.White, LogoShade());
        logo = NewRect(mainPage, "logo").Add<RawImage>();
        (logo.CatchesPointer, logo.Texture) = (false, Tex.Raw("menu_logo"));
        if (logo.Texture.Lives()) logo.Texture.Filter = Filtering.Point;
        else Log.Error("Меню: нет листа menu_logo — логотип не показать");
    }

    /// <summary>
    /// Paints the dark shade that sets the logo off from masts and dishes behind it. It thins out in whole pixels.
    /// </summary>
    static Sprite LogoShade()
    {
        const int W = LOGO_W + 2 * SHADE_WIDE, H = LOGO_H + 2 * SHADE_HIGH, STEPS = 5;
        return PaintOwned(W, H, (x, y) =>
        {
            Vector2 off = new((x + 0.5f) * 2 / W - 1, (y + 0.5f) * 2 / H - 1);
            float dark = Ease.Smooth(1.6f * (1 - off.Length()));
            return Color.Black.WithAlpha(SHADE_DARK * MathF.Floor(dark * STEPS + Bayer.At(x, y)) / STEPS);
        });
    }

    /// <summary>The gap below the logo: smaller in a low window, which would cut off the logo otherwise.</summary>
    int LogoGap => Math.Clamp(Display.Height / px - 2 * LOGO_MARGIN - LOGO_H - (int)(2 * MainTop), 0, LOGO_GAP);

    /// <summary>Menu pixels from the middle of the main page's plates to the upper edge of the topmost one's glow.</summary>
    float MainTop => (main.Count * (MAIN_H + MAIN_GAP) - MAIN_GAP) / 2f + GLOW;

    /// <summary>Places the logo a little above the glow of the topmost plate.</summary>
    void LayoutLogo()
    {
        var box = logo.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (MIDDLE, MIDDLE, default);
        box.Size = new(LOGO_W * px, LOGO_H * px);
        box.Place = new(-LOGO_W / 2 * px, Maths.Round((MainTop + LogoGap) * px));

        var shade = logoShade.Box;
        (shade.AnchorMin, shade.AnchorMax, shade.Pivot) = (MIDDLE, MIDDLE, default);
        shade.Size = box.Size + 2 * px * new Vector2(SHADE_WIDE, SHADE_HIGH);
        shade.Place = box.Place - px * new Vector2(SHADE_WIDE, SHADE_HIGH);
    }

    void PaintLogo()
    {
        logo.Enabled = logo.Texture.Lives();
        if (!logo.Enabled) return;
        int frame = (int)(LOGO_FPS * Time.RealNow % LOGO_FRAMES);
        float w = LOGO_W / (float)logo.Texture.Width, h = LOGO_H / (float)logo.Texture.Height;
        logo.ShownPart = new(w * (frame % LOGO_COLS), 1 - h * (frame / LOGO_COLS + 1), w, h);
    }

    /// <summary>
    /// Handles a finger on the logo: a tap switches to the developers' game and opens its settings window, a long press returns to
    /// the players' game.
    /// </summary>
    void LogoTouch()
    {
        if (!App.Android || Touchscreen.Current?.Primary is not { } touch) return;
        if (touch.Down && logo.Box.Contains(touch.Position)) (logoDownAt, logoHeld) = (Time.RealNow, false);
        if (logoDownAt < 0) return;
        if (touch.Held)
        {
            if (logoHeld || Time.RealNow - logoDownAt < LOGO_HOLD) return;
            logoHeld = true;
            if (!ReleaseMode.On) ReleaseMode.Toggle();
            return;
        }
        logoDownAt = -1;
        if (logoHeld || !logo.Box.Contains(touch.Position)) return;
        if (ReleaseMode.On) ReleaseMode.Toggle();
        configWish = true;
    }
}
