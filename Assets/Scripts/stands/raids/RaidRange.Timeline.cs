using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// A scale over the cave that the raid comes from shows the day with its night: when the first creature comes out, and when the
// crowd begins to reach the defence.
public sealed partial class RaidRange
{
    /// <summary>In units of the interface: width of the scale, its x in its panel, and the thickness of its bars.</summary>
    const float TL_W = 132, TL_X = 7, TL_BAR = 3;

    /// <summary>The panel's height in units of the interface.</summary>
    const float TL_HEIGHT = 38;

    /// <summary>Pixels of the world from the ground up to the panel.</summary>
    const float TL_OVER_CAVE = 112;
    static readonly Vector2 TL_TEXT = new(48, 12);

    /// <summary>
    /// tl: the panel. The bars of the day and the night are filled up to now. tlExit and tlArrive: marks on the scale for when
    /// the first creature comes out and when the crowd reaches the defence.
    /// </summary>
    UiObject tl, tlDay, tlNight, tlDayFill, tlNightFill, tlSunset, tlNow, tlExit, tlArrive, tip;
    Label tlExitText, tlArriveText, tipText;

    void BuildTimeline()
    {
        tl = Panel(root, "timeline", GLASS.WithAlpha(0.62f));
        tl.Get<Image>().CatchesPointer = false;
        tl.Size = new(TL_W + 2 * TL_X, TL_HEIGHT);
        tl.Index = 0;
        // Bars that are made later cover earlier ones.
        (tlDay, tlNight, tlDayFill, tlNightFill) = (TlRect(DAY_BASE), TlRect(NIGHT_BASE), TlRect(DAY_FILL), TlRect(NIGHT_FILL));
        (tlSunset, tlExit, tlArrive, tlNow) = (TlRect(SUNSET), TlRect(EXIT), TlRect(ARRIVE), TlRect(Color.White));
        tlExitText = PlainText(tl, "", 10, EXIT, TextAlign.BottomCenter, bold: true);
        tlArriveText = PlainText(tl, "", 10, ARRIVE, TextAlign.TopCenter, bold: true);
        tl.Active = false;

        tip = Panel(root, "tip", GLASS.WithAlpha(0.92f));
        tip.Get<Image>().CatchesPointer = false;
        tipText = PlainText(tip, "", 12, INK, TextAlign.Center);
        tipText.Box.Stretch();
        tip.Active = false;
    }

    UiObject TlRect(Color color)
    {
        var rect = Panel(tl, "tl", color);
        rect.Get<Image>().CatchesPointer = false;
        At(rect, LEFT, LEFT, default, default);
        return rect;
    }

    static void TlSet(UiObject rect, float x, float y, float width, float height) =>
        (rect.Place, rect.Size) = (Maths.Round(x, y), new(Math.Max(0, Maths.Round(width)), height));

    /// <summary>X on the scale of a time, given in seconds since dawn.</summary>
    static float Px(float sinceDawn) => TL_X + TL_W * Maths.Clamp01(sinceDawn / (World.DayLength + World.NightLength));

    void Timeline()
    {
        float cave = w.FrontCave(side);
        var first = w.schedule.Find(exit => exit.Side == side);
        tl.Active = float.IsFinite(cave) && first != null && Tonight;
        if (!tl.Active)
        {
            tip.Active = false;
            return;
        }
        float day = World.DayLength;
        ShowHours(Px(w.CycleT + (w.IsNight ? day : 0)), Px(day));
        Mark(tlExit, tlExitText, Px(day + first.At), tickY: 4, labelY: 7, BOTTOM, Clock(first.At));

        // A crowd that never arrives, whose time isn't a number, is late too.
        float arrive = w.CrowdArrive(side);
        bool late = !(arrive <= World.NightLength);
        float end = late ? World.NightLength : arrive;
        Mark(tlArrive, tlArriveText, Px(day + end), tickY: -4, labelY: -7, TOP, late ? "—" : "+" + Clock(arrive));
        tlArriveText.Color = tlArrive.Get<Image>().Color = late ? RED : ARRIVE;
        Place(tl, OnScreen(new(cave * side, TL_OVER_CAVE)), BOTTOM);
        ShowTip();
    }

    void ShowHours(float now, float dusk)
    {
        const float END = TL_X + TL_W;
        TlSet(tlDay, TL_X, 0, dusk - TL_X, TL_BAR);
        TlSet(tlNight, dusk, 0, END - dusk, TL_BAR);
        TlSet(tlDayFill, TL_X, 0, Math.Min(now, dusk) - TL_X, TL_BAR);
        TlSet(tlNightFill, dusk, 0, Math.Max(now - dusk, 0), TL_BAR);
        TlSet(tlSunset, dusk - 0.5f, y: 0, width: 1, height: 7);
        TlSet(tlNow, now - 0.5f, y: 0, width: 1, height: 9);
    }

    static void Mark(UiObject tick, Label label, float x, float tickY, float labelY, Vector2 pivot, string text)
    {
        TlSet(tick, x - 0.5f, tickY, width: 1, height: 6);
        SetText(label, text);
        float half = label.PreferredWidth / 2 + 2;
        At(label, LEFT, pivot, new(Maths.Round(Math.Clamp(x, half, TL_W + 2 * TL_X - half)), labelY), TL_TEXT);
    }

    void ShowTip()
    {
        const float ROOM = 14, HEIGHT = 20;
        if (GameInput.DebugMouse is not { } mouse)
        {
            tip.Active = false;
            return;
        }
        string text =
            Near(tlExitText.Box, mouse.Position) ? "Твари выйдут из этой пещеры"
            : !Near(tlArriveText.Box, mouse.Position) ? ""
            : w.OuterWallX(side) > 0 ? "Твари придут к ближайшей стене" : "Твари придут к главной базе";
        tip.Active = text.Length > 0;
        if (!tip.Active) return;
        SetText(tipText, text);
        tip.Size = new(tipText.PreferredWidth + ROOM, HEIGHT);
        Place(tip, mouse.Position + new Vector2(12, 10), Vector2.Zero);
    }

    static bool Near(UiObject box, Vector2 screen)
    {
        const float AROUND = 3;
        var rect = box.ScreenRect();
        return Rect.Between(rect.X - AROUND, rect.Y - AROUND, rect.Right + AROUND, rect.Top + AROUND).Contains(screen);
    }
}
