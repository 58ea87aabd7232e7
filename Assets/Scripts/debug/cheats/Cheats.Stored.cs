namespace Tarnwel;

/// <summary>Switches that the configuration file remembers; off in the released game whatever it says.</summary>
public static partial class Cheats
{
    /// <summary>The developers' bar stays on the screen.</summary>
    public static bool Pinned { get => Allowed(Stored.cheatPinned); set => Keep(out Stored.cheatPinned, value); }
    public static bool ShowBoost { get => Allowed(Stored.boostBar); set => Keep(out Stored.boostBar, value); }
    public static bool InfiniteBoost { get => Allowed(Stored.boostFree); set => Keep(out Stored.boostFree, value); }

    /// <summary>On the garden stand, plinths pay for themselves.</summary>
    public static bool AutoPay { get => Allowed(Stored.autoPay); set => Keep(out Stored.autoPay, value); }

    /// <summary>A double press fills at once what the beam is aimed at.</summary>
    public static bool FastPay { get => Allowed(Stored.fastPay); set => Keep(out Stored.fastPay, value); }

    /// <summary>The mouse can drag the walker.</summary>
    public static bool FastMove { get => Allowed(Stored.fastMove); set => Keep(out Stored.fastMove, value); }

    static GameConfig.ConfigFile Stored => GameConfig.Store;

    static bool Allowed(bool on) => on && !ReleaseMode.On;

    static void Keep(out bool stored, bool on)
    {
        stored = on;
        GameConfig.Save();
    }
}
