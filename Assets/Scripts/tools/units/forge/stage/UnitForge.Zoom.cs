using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// How near the unit is, and where in the picture.
public sealed partial class UnitForge
{
    const string WHEEL_KEY = "forge_wheel_zoom";

    /// <summary>World pixels that the game shows from the screen's bottom to its top.</summary>
    const float GAME_HEIGHT = 360;

    static readonly float[] BASE_ZOOMS = [1, 2, 3, 4, 6, 8, 10, 12, 16, 20, 24];

    /// <summary>Screen pixels for each pixel of the unit.</summary>
    float zoom = 4;

    /// <summary>Pixels of the stage by which the camera was dragged aside.</summary>
    Vector2 pan;
    bool panning;

    /// <summary>Where the pointer was on the screen when pan last changed.</summary>
    Vector2 panFrom;

    /// <summary>
    /// Whether the wheel zooms over a part, too, instead of moving it. A part whose slot has the focus is moved in any case.
    /// </summary>
    bool wheelZoom;
    Label zoomText;

    /// <summary>zoomBar: the line under the number, shown while the zoom is the one at which players see the game.</summary>
    UiObject zoomBar, wheelZoomKey, wheelMoveKey;

    /// <summary>The zoom at which a player sees the game in a window of this size.</summary>
    static float PlayerZoom => Math.Max(1, Maths.Round(Display.Height / GAME_HEIGHT));

    bool AtPlayerZoom => Maths.Near(zoom, PlayerZoom);

    void BuildZoom(UiObject view)
    {
        var less = SignKey(view, "−", 13, icon: false, () => StepZoom(-1), TOP_LEFT, 0, 28, 24, 24);
        zoomText = Put(PlainText(view, "", 14, TEXT, TextAlign.Center), TOP_LEFT, 26, 28, 42, 24);
        zoomText.CatchesPointer = true;
        var more = SignKey(view, "+", 13, icon: false, () => StepZoom(1), TOP_LEFT, 70, 28, 24, 24);
        foreach (var control in (UiObject[])[less, zoomText.Box, more]) control.Add<WheelStep>().Init(StepZoom);
        zoomBar = Put(Panel(view, "player", ACCENT), TOP_LEFT, 26, 3, 42, 2);
        wheelZoomKey = WheelKey(view, "\uE1B6", "Колесо над окном — увеличение", 164.5f, wheelZooms: true);
        wheelMoveKey = WheelKey(
            view, "\uE1C7", "Колесо над частью — двигать её, над пустым местом — увеличение", 191.5f, wheelZooms: false);
    }

    UiObject WheelKey(UiObject view, string icon, string tip, float x, bool wheelZooms)
    {
        var key = SignKey(view, icon, 14, icon: true, () =>
        {
            wheelZoom = wheelZooms;
            Prefs.Set(WHEEL_KEY, wheelZooms ? 1 : 0);
            Refresh();
        }, TOP_LEFT, 0, 0, 24, 24);
        At(key, TOP_LEFT, BOTTOM_LEFT, new(x, 4), new(24, 24));
        Tip(key, tip);
        return key;
    }

    void ShowZoom()
    {
        zoomText.Text = $"×{Maths.RoundInt(zoom)}";
        zoomBar.Active = AtPlayerZoom;
        Mark(wheelZoomKey, wheelZoom);
        Mark(wheelMoveKey, !wheelZoom);
    }

    void StepZoom(int step)
    {
        float[] zooms = [.. BASE_ZOOMS.Append(PlayerZoom).Distinct().Order()];
        int now = Array.IndexOf(zooms, zooms.MinBy(z => Math.Abs(z - zoom)));
        zoom = zooms[Math.Clamp(now + step, 0, zooms.Length - 1)];
        Refresh();
    }

    /// <summary>Lets the pointer drag the view.</summary>
    void DragPan()
    {
        if (Mouse.Current is not { } mouse) return;
        var at = mouse.Position;
        if (mouse.Left.Down && !listOpen && Over(screen.Box, Pointer) && !OnButton(at)) (panning, panFrom) = (true, at);
        panning &= mouse.Left.Held;
        if (!panning) return;
        float scale = canvas.Lives() ? canvas.ScaleFactor : 1;
        pan -= (at - panFrom) / Math.Max(0.01f, scale * filmScale.X);
        panFrom = at;
    }

    static bool OnButton(Vector2 at)
    {
        if (!UiEvents.Current.Lives()) return false;
        List<Graphic> hits = [];
        UiEvents.CollectHits(at, hits);
        return hits.Exists(static hit => hit.Object.GetAbove<Selectable>() != null);
    }
}
