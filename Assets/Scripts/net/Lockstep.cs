namespace Tarnwel;

/// <summary>Lets two copies of the game play one party over the network, tick by tick.</summary>
public static partial class Lockstep
{
    /// <summary>A game over the network exists.</summary>
    [Lasting(Because.LINK)] public static bool On;

    /// <summary>0 on the host, 1 on the guest.</summary>
    [Lasting(Because.LINK)] public static int LocalSeat;

    /// <summary>Both sides have the same party.</summary>
    [Lasting(Because.LINK)] public static bool Pair;

    /// <summary>A difficulty that the host has chosen and that isn't in force yet, or -1.</summary>
    [Lasting(Because.LINK)] public static int DifficultyDue = -1;

    /// <summary>How far the other side's cover has come; -1 without one.</summary>
    [Unbuilt] public static float PeerFlightAt => -1;

    /// <summary>Both sides step together.</summary>
    [Unbuilt] public static bool Running => false;

    /// <summary>The launch keys ask for it.</summary>
    [Unbuilt] public static bool Wanted => false;

    /// <summary>How good the connection is, 0 to 3.</summary>
    [Unbuilt] public static int Signal => 3;

    /// <summary>Takes a launch key; false when it is none of the network's.</summary>
    [Unbuilt] public static bool Key(string a) => false;
    [Unbuilt] public static void Begin(int partySeed) { }
    [Unbuilt] public static void Stop() { }

    /// <summary>The world is about to be built anew on both sides.</summary>
    [Unbuilt] public static void WorldReload() { }

    /// <summary>Invites a friend through the game store.</summary>
    [Unbuilt] public static bool HostSteam() => false;
    [Unbuilt] public static void QueueDifficulty(int level) { }

    /// <summary>Swallows a command of this machine's player, at the same tick on both sides.</summary>
    [Unbuilt] public static void EatOwn(GameInput.Command c) { }

    /// <summary>How often both sides have sent the party anew.</summary>
    [Unbuilt] public static int Epoch => 0;

    /// <summary>The hash by which two machines compare texts, over their UTF-16 units.</summary>
    public static uint Fnv(string text)
    {
        uint hash = FNV_BASIS;
        foreach (char c in text) hash = FnvStep(hash, c);
        return hash;
    }

    public const uint FNV_BASIS = 0x811C9DC5;
    public static uint FnvStep(uint hash, uint next) => (hash ^ next) * 16777619;
}
