namespace Tarnwel;

/// <summary>
/// A window over the paused world that tells what everything in it is doing. It has the card of one thing, and lists of places,
/// robots and sounds. Outside the window, the mouse picks things and moves the views.
/// </summary>
public static partial class Inspector
{
    const string WHY = "отладка: инспектор";

    /// <summary>Seconds after which the texts are updated.</summary>
    const float REFRESH = 0.5f;

    /// <summary>Name under which the inspector pauses the game.</summary>
    const string PAUSE = "inspector";

    /// <summary>The thing whose card is shown; null for none.</summary>
    [Lasting(WHY)] static Component selected;

    /// <summary>True when the lists and the card must be written again.</summary>
    [Lasting(WHY)] static bool dirty = true;

    /// <summary>True when the lists and the card must be scrolled to their top the next time they are written.</summary>
    [Lasting(WHY)] static bool stickTop;

    /// <summary>Real time of the next refresh.</summary>
    [Lasting(WHY)] static double refreshAt;

    /// <summary>Whether the game was paused in the last frame. A new world is paused too if the window is still open.</summary>
    [Lasting(WHY)] static bool paused;

    static GameConfig.InspectCfg Cfg => GameConfig.I.inspect;

    public static void Toggle()
    {
        if (Cheats.Inspect) Close();
        else Open();
    }

    public static void Open()
    {
        if (Cheats.Inspect || ReleaseMode.On) return;
        Cheats.Kill = false;
        Halt.PauseForWindow(PAUSE);
        Cheats.Inspect = dirty = stickTop = true;
        Ensure();
        Sfx.Playing(heard);
        Sfx.History(history);
        ShowSounds();
        root.Active = true;
    }

    public static void Close()
    {
        if (!Cheats.Inspect) return;
        Cheats.Inspect = false;
        Halt.EndWindowPause(PAUSE);
        Sfx.StopPreview();
        selected = null;
        LetGoOfViews();
        if (root.Lives()) root.Active = false;
        heard.Clear();
        history.Clear();
        HideName();
    }

    public static void Tick(Camera cam, World w)
    {
        if (!Cheats.Inspect || !cam.Lives() || !w.Lives()) return;
        Ensure();
        paused = Halt.Paused;
        if (fittedTo != Display.Size) FitScreen();
        Refresh(w);
        RefreshPlayIcons();
        UpdatePlaces(w);
        EndCopied();
        if (GameInput.DebugMouse is { } mouse) Probe(cam, w, mouse);
        else HideName();
    }

    /// <summary>
    /// Writes the texts again when it is time. While the mouse button is held they stay, or another row would be under the
    /// pointer when it is let go.
    /// </summary>
    static void Refresh(World w)
    {
        if (Mouse.Current is { Left.Held: true }) return;
        if (!dirty)
        {
            if (selected == null && !robotsOpen || Time.RealNow < refreshAt) return;
            refreshAt = Time.RealNow + REFRESH;
        }
        dirty = false;
        Rebuild(w);
    }

    static void Rebuild(World w)
    {
        float listsAt = midPane.Scroll.Offset, cardAt = leftPane.Scroll.Offset;
        leftPane.Used = midPane.Used = 0;
        dump.Clear();

        cur = midPane;
        Row(TextPool.Of($"сол {w.Day}"), icon: w.IsNight ? I_MOON : I_SUN);
        PlaceList(w);
        RobotList(w);
        HideSpareRows();

        cur = leftPane;
        switch (selected.Alive())
        {
            case Robot robot: RobotCard(robot, w); break;
            case Drone drone: DroneCard(drone, w); break;
            case { } thing: ThingCard(thing, w); break;
        }
        HideSpareRows();

        FitCard();
        (midPane.Scroll.Offset, leftPane.Scroll.Offset) = stickTop ? (0, 0) : (listsAt, cardAt);
        stickTop = false;
    }

    /// <summary>Handles the pointer over the world.</summary>
    static void Probe(Camera cam, World w, Mouse mouse)
    {
        if (Cheats.Kill || Cheats.RightClickEaten)
        {
            HideName();
            // The cheat that kills by a click takes the clicks on the world. The window's rows and buttons still move views and the
            // hero.
            if (!mouse.Left.Held) hands[dragView].View.Release();
            Steer(cam, w, mouse, overUi: true, under: 0);
            return;
        }
        bool overUi = UiEvents.PointerOverUi;
        if (mouse.Right.Down && !overUi)
        {
            Close();
            Cheats.EatRightClick();
            return;
        }
        int view = w.ViewAt(mouse.Position.X, mouse.Position.Y);
        var eye = w.ViewCamera(view);
        upp = UppOf(w, view);   // pixels of the world for each pixel of the screen
        var at = GameInput.MouseWorld(eye);
        PointPick.Mark(at, DOT, HALO);
        if (selected.Lives()) Box(selected, SELECT);
        Steer(cam, w, mouse, overUi, view);
        if (overUi && !Pressed)
        {
            HideName();
            return;
        }
        var hit = Under(w, at);
        if (hit != null && hit != selected) Box(hit, HOVER);
        HpView.Hover(hit);
        ShowName(eye, hit);
        // Release returns true if the press was a click and didn't drag the view.
        if (!mouse.Left.Held && hands[dragView].View.Release()) Look(hit);
    }
}
