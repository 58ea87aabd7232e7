namespace Tarnwel;

/// <summary>
/// Named holds on time, input and hotkeys. A hold is released by the name with which it was set, so holders that overlap never
/// release each other.
/// </summary>
public static class Halt
{
    /// <summary>
    /// What a hold stops: the world's time, the players' commands, the developers' keys for speed and zoom, or all of them for a
    /// screen that covers the game.
    /// </summary>
    [Flags]
    public enum What { Time = 1, Input = 2, Keys = 4, Screen = Time | Input | Keys }

    /// <summary>
    /// Whether the player, a window or a tool has paused the game on this machine. A tape and network play bring pauses of their
    /// own: see <see cref="WorldPaused"/>.
    /// </summary>
    [Party] public static bool Paused;

    [Party] static readonly Dictionary<string, What> holds = [];

    /// <summary>The seat of each hold that leaves a partner free. While only one plays, it is like any other hold.</summary>
    [Party] static readonly Dictionary<string, int> seats = [];

    /// <summary>
    /// The open windows that pause the game, the first one first, and whether it was paused before each of them opened.
    /// </summary>
    [Party] static readonly List<(string Window, bool Before)> pausing = [];

    public static bool TimeStopped => Any(What.Time);
    public static bool InputBlocked => Any(What.Input);

    /// <summary>Whether a hold stops the developers' keys for speed and zoom.</summary>
    public static bool KeysShut => Any(What.Keys);

    /// <summary>Whether play is paused. Machines that play together agree on it, so the rules ask this and not Paused.</summary>
    public static bool WorldPaused => GameInput.Feeding ? GameInput.FedPause : Paused;

    /// <summary>The speed of time that is wanted, not counting holds: 0 while paused, 1 for the usual speed.</summary>
    public static float Flow
    {
        get
        {
            if (WorldPaused) return 0;
            return GameInput.Feeding ? SlowMotion.Factor : Cheats.TimeScale * SlowMotion.Factor;
        }
    }

    /// <summary>Whether the game is paused, and would be without the windows that pause it too.</summary>
    public static bool PausedByPlayer => Paused && (pausing.Count == 0 || pausing[0].Before);

    /// <summary>Pauses the game while a window is open.</summary>
    public static void PauseForWindow(string window)
    {
        if (!pausing.Exists(one => one.Window == window)) pausing.Add((window, Paused));
        Paused = true;
    }

    /// <summary>
    /// Ends a window's pause. The game goes on unless another window pauses it too, or it was paused before. If somebody has let
    /// it go on in the meantime, it stays so.
    /// </summary>
    public static void EndWindowPause(string window)
    {
        int i = pausing.FindIndex(one => one.Window == window);
        if (i < 0) return;
        bool before = pausing[i].Before;
        pausing.RemoveAt(i);
        if (i == pausing.Count) Paused &= before;
        else pausing[i] = pausing[i] with { Before = before && pausing[i].Before };
    }

    /// <summary>Begins a hold, or changes the one with this name.</summary>
    /// <param name="seat">The only player whom it stops while two play; −1 for both.</param>
    public static void Hold(string who, What what, int seat = -1)
    {
        holds[who] = what;
        if (seat >= 0) seats[who] = seat;
        else seats.Remove(who);
        Apply();
    }

    public static void Release(string who)
    {
        bool blocked = InputBlocked;
        bool held = holds.Remove(who);
        seats.Remove(who);
        if (blocked && held && !InputBlocked) GameInput.Unblocked();
        Apply();
    }

    public static bool Holds(string who) => holds.ContainsKey(who);

    /// <summary>Releases all holds. A paused game stays paused.</summary>
    public static void Reset()
    {
        holds.Clear();
        Apply();
    }

    /// <summary>Whether something is held for everybody, and not only for one of two players.</summary>
    public static bool Any(What w)
    {
        foreach (var (who, what) in holds)
        {
            if ((what & w) == 0 || Seat.Two && seats.ContainsKey(who)) continue;
            if (w == What.Time && GameInput.Feeding && LocalOnly(who)) continue;
            return true;
        }
        return false;
    }

    public static bool SeatInputBlocked(int seat)
    {
        foreach (var (who, what) in holds)
        {
            if ((what & What.Input) == 0 || GameInput.Feeding && LocalOnly(who)) continue;
            if (!seats.TryGetValue(who, out int only) || only == seat) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a hold belongs to a screen of this machine alone. Such holds can't stop a game that two machines share. The names
    /// are those which the screens have for their holds.
    /// </summary>
    public static bool LocalOnly(string name) =>
        name is "pause" or "veil" or "settings" or "stats" or "launcher" or "layout" or "gait";

    /// <summary>Sets the speed of time to Flow, or to 0 while a hold stops it.</summary>
    public static void Apply()
    {
        float scale = TimeStopped ? 0 : Flow;
        if (!Maths.Near(Time.Scale, scale)) Time.Scale = scale;
    }
}
