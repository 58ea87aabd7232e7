namespace Tarnwel;

/// <summary>
/// How far views are zoomed out: the first player's by his machine, all of them by hand and by a setting. All values are factors
/// on the width of the usual view: above 1 more of the world is seen, below 1 it is closer.
/// </summary>
public static class ZoomCore
{
    /// <summary>Names of what the first player can move. Astro: the pilot on foot. Wreck: what is left of a titan.</summary>
    public const string Walker = "walker", Titan = "titan", Astro = "astro", Wreck = "wreck", Colossus = "colossus";

    /// <summary>Minimum factor by which a view can be zoomed out.</summary>
    const float LEAST = 0.05f;

    /// <summary>
    /// modeKey: what the first player moves now: one of the names above, or "flight". mode: the factor by which that zooms out.
    /// </summary>
    [Party] static float mode = 1;
    [Party] static string modeKey = Walker;

    /// <summary>The zoom that was set by hand; NaN for none.</summary>
    [Lasting(Because.TOOL)]
    static float manual = float.NaN;

    /// <summary>How far the player's setting is replaced by another value, from 0 to 1, and that value.</summary>
    [Party] static float pin;
    [Party] static float pinTo = 1;

    /// <summary>How far the present machine zooms the view out; 1 is the usual view.</summary>
    public static float Mode => mode;
    public static string ModeKey => modeKey;
    public static bool IsManual => !float.IsNaN(manual);
    /// <summary>How far the view is zoomed out: as set by hand, or else by the machine. Above 1 more of the world is seen.</summary>
    public static float Base => IsManual ? manual : mode;

    /// <summary>The view scale that the player has chosen in the settings.</summary>
    public static float Chosen => Math.Clamp(GameConfig.I.game.viewScale, 0.5f, 1.5f);
    /// <summary>The view scale that holds now: the player's, or what a scene has put in its place.</summary>
    public static float Player => Maths.Lerp(Chosen, pinTo, pin);

    /// <summary>
    /// Returns the view scale that holds now for a seat. The hologram on the orbital platform replaces the chosen one for players
    /// who are up there, and for nobody else.
    /// </summary>
    public static float ScaleOf(int seat) => PlatformVisit.SeatOn(seat) ? Player : Chosen;

    /// <summary>The zoom that holds now: Base times the player's view scale.</summary>
    public static float Current => Base * Player;

    public static string ModeName => modeKey switch
    {
        Titan => "Титан",
        Astro => "космонавт",
        Wreck => "развал Титана",
        Colossus => "Колосс",
        _ => "шагоход",
    };

    /// <summary>
    /// Replaces the player's setting by another value, wholly or by a share, for players on the orbital platform.
    /// </summary>
    public static void Pin(float share, float to)
    {
        pin = Maths.Clamp01(share);
        pinTo = to;
    }

    /// <summary>Sets the zoom of a machine. If it is another machine than before, the zoom set by hand is forgotten.</summary>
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

    /// <summary>
    /// Handles a click on a zoom button: sets its zoom. A second click goes back to the machine's own zoom, or to 1 if that is
    /// the button's.
    /// </summary>
    public static void Toggle(float zoomOut)
    {
        if (!Maths.Near(zoomOut, Base)) SetManual(zoomOut);
        else if (IsManual && !Maths.Near(zoomOut, mode)) ClearManual();
        else SetManual(zoomOut: 1);
    }
}
