namespace Tarnwel;

// Switches that the configuration file remembers. In the players' mode they are off, whatever the file says.
public static partial class Cheats
{
    /// <summary>Whether the developers' bar stays when the settings window closes. Their lines on the HUD then show too.</summary>
    public static bool Pinned { get => Allowed(Stored.cheatPinned); set => Keep(out Stored.cheatPinned, value); }

    /// <summary>Whether the developers' gauge of the walker's boost is shown.</summary>
    public static bool ShowBoost { get => Allowed(Stored.boostBar); set => Keep(out Stored.boostBar, value); }
    public static bool InfiniteBoost { get => Allowed(Stored.boostFree); set => Keep(out Stored.boostFree, value); }

    /// <summary>Whether plinths on the garden stand fill up by themselves with the grams that they ask for.</summary>
    public static bool AutoPay { get => Allowed(Stored.autoPay); set => Keep(out Stored.autoPay, value); }

    /// <summary>Whether a double press pays in full what the beam is aimed at.</summary>
    public static bool FastPay { get => Allowed(Stored.fastPay); set => Keep(out Stored.fastPay, value); }

    /// <summary>Whether the mouse can drag the walker.</summary>
    public static bool FastMove { get => Allowed(Stored.fastMove); set => Keep(out Stored.fastMove, value); }

    static GameConfig.ConfigFile Stored => GameConfig.Store;

    static bool Allowed(bool on) => on && !ReleaseMode.On;

    static void Keep(out bool stored, bool on)
    {
        stored = on;
        GameConfig.Save();
    }
}
