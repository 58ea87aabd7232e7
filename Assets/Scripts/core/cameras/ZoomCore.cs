namespace Tarnwel;

/// <summary>How far the first player's view is zoomed out: by the machine, by hand, and by the player's own choice.</summary>
public static class ZoomCore
{
    public const string Walker = "walker", Titan = "titan", Astro = "astro", Wreck = "wreck", Colossus = "colossus";
    const float LEAST = 0.05f;

    [Party] static float mode = 1;
    [Party] static string modeKey = Walker;
    [Lasting(Because.TOOL)]
    static float manual = float.NaN;
    [Party] static float pin;
    [Party] static float pinTo = 1;

    public static float Mode => mode;
    public static string ModeKey => modeKey;
    public static bool IsManual => !float.IsNaN(manual);
    public static float Base => IsManual ? manual : mode;

    /// <summary>The player's setting.</summary>
    public static float Chosen => GameConfig.I == null ? 1 : Math.Clamp(GameConfig.I.game.viewScale, 0.5f, 1.5f);
    public static float Player => Maths.Lerp(Chosen, pinTo, pin);
    public static float Current => Base * Player;

    public static string ModeName => modeKey switch
    {
        Titan => "Титан",
        Astro => "космонавт",
        Wreck => "развал Титана",
        Colossus => "Колосс",
        _ => "шагоход",
    };

    /// <summary>Draws the player's setting toward another value, for showpieces.</summary>
    public static void Pin(float k, float to)
    {
        pin = Maths.Clamp01(k);
        pinTo = to;
    }

    /// <summary>Another machine forgets the zoom set by hand.</summary>
    public static void SetMode(string key, float zoomOut)
    {
        if (key != modeKey)
        {
            modeKey = key;
            ClearManual();
        }
        mode = Math.Max(zoomOut, LEAST);
    }

    public static void SetManual(float zoomOut) => manual = Math.Max(zoomOut, LEAST);
    public static void ClearManual() => manual = float.NaN;

    /// <summary>A zoom button: sets its step, and takes it back when it is set already.</summary>
    public static void Toggle(float step)
    {
        if (!Maths.Near(step, Base)) SetManual(step);
        else if (IsManual && !Maths.Near(step, mode)) ClearManual();
        else SetManual(1);
    }
}
