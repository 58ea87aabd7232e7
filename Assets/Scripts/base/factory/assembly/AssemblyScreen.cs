namespace Tarnwel;

/// <summary>
/// A screen on which something is put together row by row, before the building that makes it. The world goes dark behind it;
/// the building and what stands on its lift stay lit. With two players only the one who opened it has it, and plays on after.
/// </summary>
public abstract partial class AssemblyScreen : Component
{
    const string HALT = "shop";

    /// <summary>The screen that darkens the world now; null for none.</summary>
    [Party] static AssemblyScreen veiled;

    /// <summary>The selected row; the number after the last one is the button.</summary>
    protected int Row;

    /// <summary>Whether the next closing reports that the player finished, not that he gave up.</summary>
    bool closeDone = true;

    public bool IsOpen { get; private set; }

    /// <summary>The seat that opened the screen.</summary>
    public int SeatIndex { get; private set; }

    /// <summary>Whether two play, so that the world goes on behind the screen.</summary>
    public bool Shared { get; private set; }

    public int Rows => RowCount;

    /// <summary>The number after the last row is the button.</summary>
    public int SelectedRow => Row;

    GameInput.Controls Ctl => Seat.All[SeatIndex].Input;

    /// <summary>Returns 1 for a view that an open screen darkens, otherwise 0.</summary>
    public static float ViewDim(int view)
    {
        if (!veiled.Lives() || !veiled.IsOpen) return 0;
        bool otherHalf = veiled.Shared && World.I.Lives() && World.I.ViewsSplit && view != veiled.SeatIndex;
        return otherHalf ? 0 : 1;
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

    /// <summary>Closes the screen with what was chosen, or shakes the padlock when that isn't allowed.</summary>
    public void Finish()
    {
        if (CanFinish) Close();
        else refuseT = 0;
    }

    public void Cancel()
    {
        closeDone = false;
        Close();
        closeDone = true;
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        Halt.Release(HALT);
        if (Shared) World.I.Alive()?.HoldApart(SeatIndex, on: false);
        HideVeil();
        root.Active = false;
        if (World.I.Lives() && World.I.hero.Lives()) World.I.LeaveScreen(SeatIndex);
        fitH = 0;
        OnClosed(closeDone);
    }

    /// <summary>
    /// Whether the player who chooses has lost his walker meanwhile, since the world goes on behind a shared screen: he needs his
    /// controls back.
    /// </summary>
    bool OwnerFell => Shared &&
        (World.I.Alive() is { GameOver: true } || Seat.All[SeatIndex].Hero.Alive() is not { IsWhole: true, Grabbed: false });

    /// <summary>Opens the screen again after the other player has left: from now on the world waits for this one.</summary>
    void GoOnAlone()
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
        if (Shared && !Seat.Two) GoOnAlone();
        if (Inverted != laidInverted) LayArrows();
        var eye = Eye;
        LayHalf(eye);
        FitVeil(eye);
        FlyArrows();
        bobT += RealClock.Dt;
        PlaceLift(new(LiftX, LIFT_Y + 3 * Maths.Sin(1.6f * bobT)));
        FitView(eye);
        KeepPrivate();
        if (Own)
        {
            Point(eye);
            Swipe(eye);
        }
        Steer();
    }

    protected override void OnGone()
    {
        if (IsOpen && Shared && World.I.Lives()) World.I.ViewPlaced -= SpotFor;
    }
}
