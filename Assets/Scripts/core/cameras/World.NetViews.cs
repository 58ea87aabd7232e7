namespace Tarnwel;

// The views of a network game. Both machines keep both views, but each shows only that of its own seat.
public partial class World
{
    /// <summary>True if the last frame was arranged for a network game.</summary>
    bool netViews;

    /// <summary>True while the second camera is the one that is shown.</summary>
    bool netShown;

    /// <summary>
    /// True once a host leaves a network game and his party with it. His screen then stays as it is until the next world.
    /// </summary>
    public bool NetViewKept;

    [Lasting(Because.LAUNCH_KEY)]
    static bool? guestView;

    /// <summary>True if a launch key wants the guest's view even on a machine without graphics.</summary>
    public static bool GuestView => guestView ??= App.Args.Contains("--net-guestview");

    void NetSoloViews(CamView a, CamView b)
    {
        netViews = true;
        a.partDy = b.partDy = 0;
        SetAlone(a, CamLift);
        SetAlone(b, b.lift);
        SplitLayers(a, b);
        ShowOwnView(a, b, OwnSeat == 1 && (!App.NoGraphics || GuestView));
        cut.Shown = false;
        cut.DrawOnlySides(a.Cam, b.Cam, cut: false);
        SosGlow.NetSignalGlow();
        PlaceSky();
    }

    void SetAlone(CamView v, float lift)
    {
        float half = HalfHeightAt(v.camZoom);
        SetView(v, ClampViewX(v.soloX, half * v.Cam.Aspect), offY: 0, half, lift, skyOff: 0);
    }

    /// <summary>Ends the views of a network game. Returns true if there is no second player left to show a view to.</summary>
    bool NetViewsDone(CamView a, CamView b)
    {
        netViews = false;
        if (netShown) ShowOwnView(a, b, second: false);
        if (Seat.Two) return false;
        CloseSecondView();
        return true;
    }

    void ShowOwnView(CamView a, CamView b, bool second)
    {
        netShown = second;
        var (shown, other) = second ? (b.Cam, a.Cam) : (a.Cam, b.Cam);
        // The second view is drawn straight onto the screen here, not into its half of a split one.
        if (second) cut.DropView2Rt(b.Cam);
        (shown.Enabled, other.Enabled) = (true, false);
        (shown.Object.Tag, other.Object.Tag) = ("MainCamera", "Untagged");
        if (Painter.I != null) Painter.I.Eye = shown;
        ShowSecondEye(null);
        if (second) SunShafts.I.Alive()?.Second(b.Cam);
    }
}
