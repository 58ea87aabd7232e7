namespace Tarnwel;

// Input from the network or a tape. An open menu is a part of it, so the world pauses at one tick on all machines.
public static partial class GameInput
{
    /// <summary>Whether input comes from the network or a tape, not from the devices.</summary>
    [Lasting(Because.INPUT)] public static bool Feeding;

    /// <summary>Whether the fed input pauses the world: from when a player opens a menu until one closes his.</summary>
    [Lasting(Because.INPUT)] public static bool FedPause;

    /// <summary>Players who had a menu open in the last fed ticks: a bit for each.</summary>
    [Lasting(Because.INPUT)] static int menusWas;

    /// <summary>Pauses the world when a player opens a menu, and lets it go on when one closes his.</summary>
    public static void FeedPause(InputTick first, InputTick second)
    {
        int menus = first.Menu | second.Menu << 1;
        if ((menusWas & ~menus) != 0) FedPause = false;
        else if ((menus & ~menusWas) != 0) FedPause = true;
        menusWas = menus;
    }

    /// <summary>Whether the fed input pauses the world while this player has his menu open.</summary>
    public static bool PausedBy(int seat) => FedPause && (menusWas >> seat & 1) != 0;

    /// <summary>Forgets the fed menus and the pause that they made.</summary>
    public static void FeedPauseReset() => (menusWas, FedPause) = (0, false);
}
