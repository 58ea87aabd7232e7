namespace Tarnwel;

/// <summary>
/// A request to a building's screen that comes by other means than the six of <see cref="GameInput.Command"/>. It fits into four
/// bits.
/// </summary>
public enum ScreenWish : byte
{
    // Enter opens the screen. Finish closes it with what was chosen, Cancel without that. Left and Right choose a
    // neighbouring part in the selected row.
    None, Enter, Cancel, Finish, Left, Right,

    /// <summary>Selects the first row; the numbers after it select the next ones.</summary>
    Row = 8,
}

/// <summary>
/// Requests by Escape, clicks and fingers, which happen on one machine only. While input comes from the network or a tape
/// (<see cref="GameInput.Feeding"/>), they wait here and travel with the player's next ticks, one in each, so that the other
/// machine and the tape see them too. Otherwise they are granted at once and never come here.
/// </summary>
public static class ScreenWishes
{
    /// <summary>Maximum number of requests that wait.</summary>
    const int WAITING_MAX = 16;

    [Party] static readonly Queue<ScreenWish> first = [], second = [];

    public static void Ask(int seat, ScreenWish wish)
    {
        var waiting = seat == 0 ? first : second;
        if (waiting.Count < WAITING_MAX) waiting.Enqueue(wish);
    }

    /// <summary>Takes out the request that has waited longest, to go with the player's next tick; None if none waits.</summary>
    public static ScreenWish Take(int seat) => (seat == 0 ? first : second).TryDequeue(out var wish) ? wish : ScreenWish.None;

    /// <summary>Returns the request that has arrived for this tick.</summary>
    public static ScreenWish Of(int seat) => Seat.All[seat].Input.Fed?.Wish ?? ScreenWish.None;
}
