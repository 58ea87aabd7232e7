namespace Tarnwel;

/// <summary>
/// Draws the game smaller than a phone's screen and stretches the picture, which spares the phone's graphics chip.
/// </summary>
public static class MobileView
{
    /// <summary>Difference below which two scales count as equal.</summary>
    const float SAME = 0.001f;

    /// <summary>The drawn picture's size as a share of the screen's.</summary>
    [Lasting(Because.PROGRAM)] public static float Scale = 1;

    /// <summary>Adapts the drawn picture's size to the settings and the screen.</summary>
    public static void Tick()
    {
        var cfg = GameConfig.I.mobile;
        bool phone = App.Android || cfg.renderOnPc > 0.5f;
        float wanted =
            phone && cfg.renderHeight >= 1 && cfg.renderHeight < Display.Height ? cfg.renderHeight / Display.Height : 1;
        if (Math.Abs(wanted - Scale) < SAME && Math.Abs(wanted - Display.RenderScale) < SAME) return;
        Display.RenderScale = Scale = wanted;
        int width = Maths.RoundInt(Scale * Display.Width), height = Maths.RoundInt(Scale * Display.Height);
        Log.Info($"Кадр телефона: экран {Display.Width}×{Display.Height}, кадр {width}×{height}");
    }
}
