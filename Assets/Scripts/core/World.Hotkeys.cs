namespace Tarnwel;

// The keys that work while one plays, and the factory's door.
public partial class World
{
    /// <summary>True while the sound of the second player's arrival waits for the menu to close.</summary>
    bool joinSoundDue;

    bool Browsing => SettingsOpen || InScreen;

    void TickKeys()
    {
        if (GameInput.FullscreenPressed()) CheatBar.ToggleFullscreen();
        if (!Browsing && GameInput.PausePressed()) Halt.Paused = !Halt.Paused;
        if (Cheats.FastPay && GameInput.PayDoubleClick()) PayAtOnce();
        if (GameInput.ZoomStep() is not 0 and var step) Cheats.StepZoom(step);
        if (!Browsing && GameInput.ExitPressed() && CanLeaveWalker) AstroEscape.ExitWalker(this);
        if (!Browsing && GameInput.KillHeroPressed() && hero.Lives()) hero.DebugHit();
        SeatsTick();
        FrameProf.Mem("ход: SeatsTick");
        if (GameInput.ZoomNudge() is not 0 and var nudge) Cheats.NudgeZoom(nudge);
        SpeedKeys();
        if (!InScreen && SettingsOpen && !LauncherMenu.Busy && GameInput.CancelPressed()) Menu.Close();
        if (!Veiled && GameInput.ReleasePressed()) ReleaseMode.Toggle();
        ReleaseMode.Sync();
        FrameProf.Mem("ход: ReleaseMode.Sync");
        MenuKeys();
    }

    bool CanLeaveWalker =>
        !Astronaut.Active && !Secrets.HeroInside && !TitanField.SeatIn(0) &&
        hero.Lives() && hero.IsWhole && !hero.Held && !hero.InCutscene;

    void PayAtOnce()
    {
        var target = BeamCandidate;
        if (!FastPay(target)) return;
        Sfx.Step("gram_give", target.X, float.NaN);
        AbsorbGram(target.BeamAnchor(), target.Pos + target.AntennaFoot(), Entity.ENERGY);
    }

    void SeatsTick()
    {
        HotJoinTick();
        if (joinSoundDue && !ReleaseMenu.IsOpen && !Halt.Paused)
        {
            joinSoundDue = false;
            Sfx.Ui("coop_join");
        }
        if (Seat.Two) Seat.Apply();
    }

    /// <summary>Handles the keys for the speed of the game. The key of the present speed goes back to normal.</summary>
    static void SpeedKeys()
    {
        float speed = GameInput.SpeedPressed();
        if (speed <= 0) return;
        Cheats.TimeScale = Maths.Near(speed, Cheats.TimeScale) ? 1 : speed;
        Halt.Paused = false;
    }

    void MenuKeys()
    {
        if (InScreen && (!NetSolo || ScreenSeat == OwnSeat) || Veiled || LauncherMenu.Busy) return;
        if (!ReleaseMode.MenuOn)
        {
            if (GameInput.MenuPressed()) ToggleEditor();
            return;
        }
        if (LayoutScreen.Holds) return;
        if (GameInput.WheelClicked() || ReleaseMenu.TakeConfigWish())
        {
            ReleaseMenu.CloseNow();
            ToggleEditor();
        }
        else if (!ReleaseMenu.IsOpen && GameInput.PauseMenuPressed(out int seat))
        {
            if (SettingsOpen) Menu.Close();
            else if (GaitOpen) gait.Close();
            else ReleaseMenu.OpenIfClosed(seat);
        }
    }

    void ToggleEditor()
    {
        if (GaitOpen) gait.Close();
        else if (!LayoutScreen.Holds) ToggleMenu();
    }

    /// <summary>Opens the factory's shop when a player clicks on the arrow over its door, or presses up in front of it.</summary>
    void TickGate()
    {
        // What covers only this machine's screen can't shut the door on both.
        bool covered = SettingsOpen || GaitOpen || Veiled || Cheats.Move || Cheats.Inspect;
        bool open = !InScreen && !GameOver && Factory.Lives() && (GameInput.Feeding || !covered);
        bool clicked = PointAtGate(open && !covered && !Cheats.Kill);
        if (clicked && GameInput.Feeding) ScreenWishes.Ask(OwnSeat, ScreenWish.Enter);
        clicked &= !GameInput.Feeding;
        if (!open || TitanField.Busy || !GateUp(clicked, out var who, out int seat) || !Factory.AtDoor(who)) return;
        if (!Factory.Ready)
        {
            Factory.Knock();
            return;
        }
        Seat.All[seat].Input.EatEnter();
        shop.Open(seat);
    }

    bool PointAtGate(bool open)
    {
        const float ARROW_TIP = 63;
        var (own, eye) = (Seat.All[OwnSeat].Hero, OwnSeat == 0 ? cam : views[1].Cam);
        GameInput.PointerOnHotspot =
            open && eye.Lives() && Factory.Beckons(own) && InArrow(GameInput.MouseWorld(eye), Factory.X, ARROW_TIP);
        return GameInput.PointerOnHotspot && GameInput.ClickPressed();
    }

    /// <summary>Whether a point lies on the arrow that hovers at x with its tip at height "bottom".</summary>
    public static bool InArrow(Vector2 at, float x, float bottom) =>
        Math.Abs(at.X - x) < 15 && at.Y > bottom - 6 && at.Y < bottom + 27;

    /// <summary>Finds the player who wants to enter; the first player goes first.</summary>
    bool GateUp(bool clicked, out Protagonist who, out int seat)
    {
        (who, seat) = (FirstGone ? null : Protagonist, 0);
        if (who.Lives() && InWorld(0) && (clicked || UpPressed(seat))) return true;
        (who, seat) = (SecondWalker, 1);
        if (who.Lives() && InWorld(1) && Factory.AtDoor(who) && UpPressed(seat)) return true;
        (who, seat) = (null, 0);
        return false;
    }

    static bool UpPressed(int seat) =>
        Seat.All[seat].Input.Pressed(GameInput.Command.Up) || ScreenWishes.Of(seat) == ScreenWish.Enter;
}
