namespace Tarnwel;

// How the menu opens, moves from page to page, and closes.
public sealed partial class ReleaseMenu
{
    /// <summary>Name under which the menu stops the world's time.</summary>
    const string HOLD = "pause";

    /// <summary>Opens the menu unless it is open or was closed in this frame, by the same press of a key.</summary>
    /// <param name="by">Number of the player who opens it and alone may use it; −1 if all may.</param>
    public static void OpenIfClosed(int by)
    {
        if (I.Lives() && !I.open && I.closedFrame != Time.Frame) I.Open(by);
    }

    /// <summary>Closes the menu, unless the next party's world is on its way.</summary>
    public static void CloseNow()
    {
        // Play must not go on before the next world.
        if (!IsOpen || ChangesParty) return;
        SaveShot.Drop();
        I.Close();
    }

    /// <summary>Whether nothing covers the world, so that the menu can open over it.</summary>
    bool CanOpen => World.I.Alive() is { } world && (!world.Veiled || mainMode) && !FlightCover.Active && !World.Departing;

    /// <summary>Opens the menu for the player with this number, −1 for all.</summary>
    void Open(int by)
    {
        if (!CanOpen) return;
        var world = World.I;
        if (world.SettingsOpen) world.ToggleMenu();   // closes the settings window
        (owner, open, openedFrame) = (by, true, Time.Frame);
        AchTagCount();
        (page, sel) = (Page.Main, Math.Clamp(lastMain, 0, main.Count - 1));
        WipeReset();

        pausedWas = !ReleaseMode.On && Halt.Paused;
        Halt.Paused = true;
        Soundtrack.MenuListen = false;
        Halt.Hold(HOLD, Halt.What.Screen);

        mouseWas = MousePos();
        if (mainMode) canvas.Enabled = true;
        else SaveShot.Hold(() =>
        {
            if (this.Lives() && open) canvas.Enabled = true;
        });
        dust.Object.Active = true;
        dust.Begin();
        Layout();
        Paint();
    }

    void Close()
    {
        AchievementToast.HideShelf();
        achTag.Active = false;
        EndDrags();
        WipeReset();
        Remember();
        (open, mainMode, closedFrame) = (false, false, Time.Frame);
        canvas.Enabled = false;
        dust.Object.Active = false;
        MenuCursor.Hide();
        Halt.Paused = pausedWas;
        Halt.Release(HOLD);
        // Both commands work the energy beam, which the press that closed the menu mustn't begin.
        GameInput.EatOurs(GameInput.Command.Action);
        GameInput.EatOurs(GameInput.Command.Down);
        // Right chooses "play", too, and Up plays a slot. Only a press in this very frame is swallowed: whoever has held the key
        // for longer may go on with it.
        GameInput.EatPressed(GameInput.Command.Right);
        GameInput.EatPressed(GameInput.Command.Up);
    }

    /// <summary>Lets play go on. The picture that was taken for a save is forgotten: it would soon be out of date.</summary>
    void Resume()
    {
        MenuMelody.Next();
        SaveShot.Drop();
        Close();
    }

    /// <summary>Opens a page with this row chosen.</summary>
    void Show(Page p, int select)
    {
        MenuMelody.Next();
        EndDrags();
        WipeReset();
        Remember();
        (page, sel) = (p, select);
        if (page == Page.Save) SlotsEnter();
        Layout();
    }

    /// <summary>Returns from the save page or the settings to the main one. CloseCoop leaves the players' page.</summary>
    void Back() => Show(Page.Main, RowOf(page == Page.Save ? saveItem : settingsItem));

    int RowOf(Item item) => Math.Max(0, main.IndexOf(item));

    /// <summary>Remembers what is chosen on this page, for the next time.</summary>
    void Remember()
    {
        switch (page)
        {
            case Page.Main: lastMain = sel; break;
            case Page.Settings: lastSettings = sel; break;
            case Page.Save: lastMain = RowOf(saveItem); break;
            case Page.Coop:
                (lastMain, lastCoop) = (RowOf(coopItem), stop);
                break;
        }
    }

    /// <summary>Leaves the game: a guest only returns to his own party; everybody else's party is saved first.</summary>
    void StartExit()
    {
        MenuMelody.Next();
        Close();
        if (NetGuest)
        {
            // Back in his own party, the menu opens by itself. If this row were still chosen, the next press would end the game.
            lastMain = 0;
            Lockstep.Stop();
        }
        else if (World.I.Lives()) World.I.SaveAndQuit();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused) openDue = false;
        else OnFocusLost();
    }

    /// <summary>
    /// Opens the menu, now or as soon as the world is shown, because the player is in another window. Does nothing while two play,
    /// or are about to over the network.
    /// </summary>
    public static void OnFocusLost()
    {
        if (App.Batch || !ReleaseMode.On || Seat.Two || Lockstep.Engaged || Bench.Running) return;
        if (!I.Lives() || !World.I.Lives() || World.I.GameOver) return;
        if (World.I.Shown && I.CanOpen) OpenIfClosed(by: -1);
        else I.openDue = true;
    }
}
