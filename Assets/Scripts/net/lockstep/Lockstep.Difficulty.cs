namespace Tarnwel;

// The host's choice of difficulty travels with its input, so that it comes into force at one tick on both sides.
public static partial class Lockstep
{
    /// <summary>Number of the hardest difficulty.</summary>
    const int HARDEST = 2;

    /// <summary>The difficulty (not a time) that the host has chosen and that isn't in force yet; −1 for none.</summary>
    [Lasting(Because.LINK)] public static int DifficultyDue = -1;

    /// <summary>The difficulty that is on its way to the other side, or −1.</summary>
    [Lasting(Because.LINK)] static int difficultyPut = -1;

    /// <summary>Sends a new difficulty on its way to both sides. Does nothing on the guest's machine.</summary>
    public static void QueueDifficulty(int level)
    {
        if (Host) DifficultyDue = level;
    }

    /// <summary>Returns the setting for the next tick: the difficulty plus one, or 0 when there is nothing new.</summary>
    static byte TakeSetting()
    {
        if (DifficultyDue < 0 || DifficultyDue == difficultyPut) return 0;
        difficultyPut = DifficultyDue;
        return (byte)(DifficultyDue + 1);
    }

    /// <summary>Puts the host's choice into force on this side. "setting" is what <see cref="TakeSetting"/> returned.</summary>
    static void ApplySetting(byte setting, int tick)
    {
        if (setting == 0) return;
        GameConfig.ShareDifficulty(Math.Min(setting - 1, HARDEST));
        if (Host) syncCfg = ConfigHash;
        if (setting == DifficultyDue + 1) DifficultyDue = difficultyPut = -1;
        Log.Info($"Сеть: сложность {setting - 1} с такта {tick}");
    }
}
