namespace Tarnwel;

/// <summary>
/// A screen on which a player puts something together, row by row, in front of the building that makes it. The world goes dark
/// behind the building and what stands on its lift. With two players, only the one who opened the screen sees it, and the other
/// one plays on.
/// </summary>
public abstract partial class AssemblyScreen : Component
{
    /// <summary>Name under which the screen stops the game or the player's input.</summary>
    const string HALT = "shop";

    /// <summary>The screen that darkens the world now; null for none.</summary>
    [Party] static AssemblyScreen veiled;

    /// <summary>The selected row; RowCount stands for the button that finishes.</summary>
    protected int Row;

    /// <summary>Whether the next closing means that the player has finished, and not that he cancelled.</summary>
    bool closeDone = true;

    public bool IsOpen { get; private set; }

    /// <summary>The seat of the player who opened the screen.</summary>
    public int SeatIndex { get; private set; }

    /// <summary>Whether there were two players when the screen opened, so that the world goes on behind it.</summary>
    public bool Shared { get; private set; }

    public int Rows => RowCount;

    /// <summary>The selected row; Rows stands for the button that finishes.</summary>
    public int SelectedRow => Row;

    /// <summary>Controls of the player who opened the screen.</summary>
    GameInput.Controls Ctl => Seat.All[SeatIndex].Input;

    /// <summary>1 for a view that an open screen darkens, otherwise 0.</summary>
    public static float ViewDim(int view)
    {
        if (!veiled.Lives() || !veiled.IsOpen) return 0;
        bool othersView = veiled.Shared && World.I.Lives() && World.I.ViewsSplit && view != veiled.SeatIndex;
        return othersView ? 0 : 1;
    }

    public void Init()
    {
        MakeVeil();
        MakeRoot();
        BuildRows();
        root.Active = false;
    }

    public void Open(int seat)
    {
        if (IsOpen) return;
        (SeatIndex, IsOpen, Shared) = (seat, true, Seat.Two);
        if (Shared)
        {
            Halt.Hold(HALT, Halt.What.Input, seat);
            World.I.Alive()?.HoldApart(seat, on: true);
        }
        else Halt.Hold(HALT, Halt.What.Screen);
        World.I.Alive()?.EnterScreen(LiftX, seat);
        ShowVeil();
        ShowRows();
    }

    void ShowRows()
    {
        Row = 0;
        bobT = openT = 0;
        LayArrows();
        root.Active = true;
        OnOpened();
        refuseT = LONG_AGO;
        lockK = CanFinish ? 0 : 1;
        Refresh();
    }

    /// <summary>Closes the screen with what was chosen. If that isn't allowed, the padlock shakes instead.</summary>
    public void Finish()
    {
        TakeWaitingStep();
        if (CanFinish) Close();
        else refuseT = 0;
    }

    /// <summary>Closes the screen without taking what was chosen.</summary>
    public void Cancel()
    {
        closeDone = false;
        Close();
        closeDone = true;
    }

    /// <summary>Closes the screen and takes what was chosen, allowed or not. Finish checks that; Cancel takes nothing.</summary>
    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        // What closes the screen must not also turn on the walker's beam.
        Ctl.EatEnter();
        DropSwipe();
        Halt.Release(HALT);
        if (Shared) World.I.Alive()?.HoldApart(SeatIndex, on: false);
        HideVeil();
        root.Active = false;
        if (World.I.Lives() && World.I.hero.Lives()) World.I.LeaveScreen(SeatIndex);
        fitH = 0;
        OnClosed(closeDone);
    }

    /// <summary>
    /// Whether the walker of the player who opened the screen has been wrecked or grabbed meanwhile, or the party has been lost,
    /// which can happen only with two players. He needs his controls back.
    /// </summary>
    bool OwnerFell => Shared &&
        (World.I.Alive() is { GameOver: true } || Seat.All[SeatIndex].Hero.Alive() is not { IsWhole: true, Grabbed: false });

    /// <summary>
    /// Opens the screen again after the other player has come or left: the world stops for it only while there is one player.
    /// </summary>
    void OpenAgain()
    {
        int row = Row;
        Cancel();
        Open(SeatIndex);
        Select(row);
    }

    protected override void OnFrame()
    {
        if (!IsOpen) return;
        if (OwnerFell)
        {
            Cancel();
            return;
        }
        if (Shared != Seat.Two) OpenAgain();
        if (Inverted != laidInverted) LayArrows();
        var eye = Eye;
        LayHalf(eye);
        FitVeil(eye);
        FlyArrows();
        bobT += RealClock.Dt;
        PlaceLift(new(LiftX, LIFT_Y + BOB * Maths.Sin(BOB_PACE * bobT)));
        FitView(eye);
        if (Touchable)
        {
            ReadClick(eye);
            Swipe(eye);
        }
        else DropSwipe();
        if (IsOpen) Steer();
        // Comes last: the player's step may have made new pictures.
        if (IsOpen) KeepPrivate();
    }

    protected override void OnGone()
    {
        if (IsOpen && Shared && World.I.Lives()) World.I.ViewPlaced -= SpotFor;
    }
}
