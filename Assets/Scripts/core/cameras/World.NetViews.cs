namespace Tarnwel;

/// <summary>Two machines: both keep both views, each shows only that of its own seat.</summary>
public partial class World
{
    /// <summary>The last frame was composed here.</summary>
    bool netViews;

    /// <summary>The second camera is the one that is shown.</summary>
    bool netShown;

    [Lasting(Because.LAUNCH_KEY)]
    static bool? guestView;

    /// <summary>For looking at a guest's view on a machine without graphics.</summary>
    public static bool GuestView => guestView ??= App.Args.Contains("--net-guestview");

    void NetSoloViews(CamView a, CamView b)
    {
        netViews = true;
        a.partDy = b.partDy = 0;
        SetView(a, a.soloX, 0, HalfHeightAt(a.camZoom), CamLift, 0);
        SetView(b, b.soloX, 0, HalfHeightAt(b.camZoom), b.lift, 0);
        ShareLayers(a, b);
        ShowOwnView(a, b, OwnSeat == 1 && (!App.NoGraphics || GuestView));
        cut.Shown = false;
        cut.DrawOnlySides(a.Cam, b.Cam, false);
        SosGlow.NetSignalGlow();
        PlaceSky();
    }

    /// <summary>The network game is over; true when nobody is left to show the second view to.</summary>
    bool NetViewsDone(CamView a, CamView b)
    {
        netViews = false;
        if (netShown) ShowOwnView(a, b, false);
        if (Seat.Two) return false;
        CloseSecondView();
        return true;
    }

    void ShowOwnView(CamView a, CamView b, bool second)
    {
        netShown = second;
        var (shown, other) = second ? (b.Cam, a.Cam) : (a.Cam, b.Cam);
        // Straight onto the screen.
        if (second) cut.DropView2Rt(b.Cam);
        (shown.Enabled, other.Enabled) = (true, false);
        (shown.Object.Tag, other.Object.Tag) = ("MainCamera", "Untagged");
        if (Painter.I != null) Painter.I.Eye = shown;
        ShowSecondEye(null);
        if (second) SunShafts.I.Alive()?.Second(b.Cam);
    }
}
