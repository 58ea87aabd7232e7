namespace Tarnwel;

// Wishes: what the mouse, fingers, and the keys and buttons that leave the screen ask for. They are granted at once, unless input
// comes from the network or a tape; then they return with the input of a later tick.
public partial class AssemblyScreen
{
    /// <summary>Whether the player who opened the screen sits at this machine.</summary>
    protected bool IsLocal => !World.NetSolo || SeatIndex == World.OwnSeat;

    void Ask(ScreenWish wish)
    {
        if (!GameInput.Feeding) Grant(wish);
        else if (IsLocal) ScreenWishes.Ask(SeatIndex, wish);
    }

    /// <summary>Selects a row, and steps it as the left (−1) or right (1) key does; side 0 only selects it.</summary>
    protected void Ask(int row, int side)
    {
        Ask(ScreenWish.Row + (byte)row);
        if (side != 0) Ask(side < 0 ? ScreenWish.Left : ScreenWish.Right);
    }

    void Grant(ScreenWish wish)
    {
        switch (wish)
        {
            case ScreenWish.Cancel: Cancel(); break;
            case ScreenWish.Finish: Finish(); break;
            case ScreenWish.Left or ScreenWish.Right when Row < RowCount: StepTo(wish == ScreenWish.Left ? -1 : 1); break;
            case >= ScreenWish.Row: Select(Math.Min(wish - ScreenWish.Row, RowCount)); break;
        }
    }
}
