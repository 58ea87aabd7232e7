namespace Tarnwel;

/// <summary>
/// Handles the keys that work while the game runs. In release mode, which is the game as players have it, those of the tools do
/// nothing.
/// </summary>
sealed class Hotkeys(World w)
{
    /// <summary>True while the sound of the second player's arrival waits for the menu to close and for a pause to end.</summary>
    public bool joinSoundDue;

    /// <summary>Whether the settings window or a building's screen is open.</summary>
    bool Browsing => w.SettingsOpen || w.InScreen;

    public void TickKeys()
    {
        if (GameInput.FullscreenPressed()) CheatBar.ToggleFullscreen();
        if (!Browsing && GameInput.PausePressed()) Halt.Paused = !Halt.Paused;
        if (Cheats.FastPay && GameInput.PayDoubleClick()) PayAtOnce();
        if (GameInput.ZoomStep() is not 0 and var step) Cheats.StepZoom(step);
        if (!Browsing && GameInput.ExitPressed() && CanLeaveWalker) AstroEscape.ExitWalker(w);
        if (!Browsing && GameInput.KillHeroPressed()) w.Protagonist.Alive()?.DebugHit();
        SeatsTick();
        FrameProf.Mem("ход: SeatsTick");
        if (GameInput.ZoomNudge() is not 0 and var nudge) Cheats.NudgeZoom(nudge);
        SpeedKeys();
        if (!w.InScreen && w.SettingsOpen && !LauncherMenu.Busy && GameInput.CancelPressed()) w.Menu.Close();
        if (!w.Veiled && GameInput.ReleasePressed()) ReleaseMode.Toggle();
        ReleaseMode.Sync();
        FrameProf.Mem("ход: ReleaseMode.Sync");
        MenuKeys();
    }

    bool CanLeaveWalker =>
        !Astronaut.Active && World.InWorld(seat: 0) && !TitanField.SeatIn(seat: 0) &&
        w.Protagonist.Alive() is { IsWhole: true, Held: false, InCutscene: false, Aboard: false };

    /// <summary>Pays in full for what the first player's beam is aimed at.</summary>
    void PayAtOnce()
    {
        var target = w.BeamCandidate;
        bool paid = World.FastPay(target);
        if (!paid) return;
        Sfx.Step("gram_give", target.X);
        w.AbsorbGram(target.BeamAnchor(), target.MastBase(), Entity.ENERGY, target);
    }

    void SeatsTick()
    {
        w.HotJoinTick();
        if (joinSoundDue && !ReleaseMenu.IsOpen && !Halt.Paused)
        {
            joinSoundDue = false;
            Sfx.Ui("coop_join");
        }
        if (Seat.Two) Seat.Apply();
    }

    /// <summary>Handles the keys for the speed of the game. The key of the present speed sets the normal one again.</summary>
    static void SpeedKeys()
    {
        float speed = GameInput.SpeedPressed();
        if (speed <= 0) return;
        Cheats.TimeScale = Maths.Near(speed, Cheats.TimeScale) ? 1 : speed;
        Halt.Paused = false;
    }

    /// <summary>Whether a player at this machine is in a building's screen, which then takes Escape for itself.</summary>
    bool InOwnScreen => w.InScreen && (!World.NetSolo || w.ScreenSeat == World.OwnSeat);

    void MenuKeys()
    {
        if (InOwnScreen && !GameInput.PartnerPauses(w.ScreenSeat) || w.Veiled || LauncherMenu.Busy) return;
        if (!ReleaseMode.MenuOn)
        {
            if (GameInput.MenuPressed()) ToggleSettings();
            return;
        }
        if (LayoutScreen.Holds) return;
        if (GameInput.WheelClicked() || ReleaseMenu.TakeConfigWish())
        {
            ReleaseMenu.CloseNow();
            ToggleSettings();
        }
        else if (!ReleaseMenu.IsOpen && GameInput.PauseMenuPressed(out int seat))
        {
            if (w.SettingsOpen) w.Menu.Close();
            else if (w.GaitOpen) w.gait.Close();
            else ReleaseMenu.OpenIfClosed(seat);
        }
    }

    /// <summary>Opens or closes the settings window. An open gait designer is closed instead.</summary>
    void ToggleSettings()
    {
        if (w.GaitOpen) w.gait.Close();
        else if (!LayoutScreen.Holds) w.ToggleMenu();
    }
}
