namespace Tarnwel;

// The moving logo above the main page. On a phone it is also the hidden door between players and developers.
public sealed partial class ReleaseMenu
{
    const int LOGO_W = 155, LOGO_H = 23, LOGO_COLS = 24, LOGO_FRAMES = 600, LOGO_FPS = 25, LOGO_GAP = 21;
    const float LOGO_HOLD = 0.8f;

    [Lasting("меню: просьба логотипа живёт до следующего кадра мира")] static bool configWish;

    RawImage logo;

    /// <summary>When a finger went down on it; −1 for none.</summary>
    double logoDownAt = -1;

    /// <summary>That finger has already switched the mode.</summary>
    bool logoHeld;

    /// <summary>The player wants the settings window, asked once.</summary>
    public static bool TakeConfigWish()
    {
        bool wish = configWish;
        configWish = false;
        return wish;
    }

    void BuildLogo()
    {
        logo = NewRect(mainPage, "logo").Add<RawImage>();
        (logo.CatchesPointer, logo.Texture) = (false, Tex.Raw("menu_logo"));
        if (logo.Texture.Lives()) logo.Texture.Filter = Filtering.Point;
        else Log.Error("Меню: нет листа menu_logo — логотип не показать");
    }

    /// <summary>A little above the glow of the topmost plate.</summary>
    void LayoutLogo()
    {
        float top = (main.Count * (MAIN_H + MAIN_GAP) - MAIN_GAP) / 2f + GLOW;
        var box = logo.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (MIDDLE, MIDDLE, default);
        box.Size = new(LOGO_W * px, LOGO_H * px);
        box.Place = new(-LOGO_W / 2 * px, Maths.Round((top + LOGO_GAP) * px));
    }

    void PaintLogo()
    {
        logo.Enabled = logo.Texture.Lives();
        if (!logo.Enabled) return;
        int frame = (int)(LOGO_FPS * Time.RealNow % LOGO_FRAMES);
        float w = LOGO_W / (float)logo.Texture.Width, h = LOGO_H / (float)logo.Texture.Height;
        logo.Window = new(w * (frame % LOGO_COLS), 1 - h * (frame / LOGO_COLS + 1), w, h);
    }

    /// <summary>A tap leads to the developers' tools, a long press back to the players' game.</summary>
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
