namespace Tarnwel;

// Time in a biome stands still while nobody is there.
public sealed partial class World
{
    [Party] public static bool TimeHeld;

    /// <summary>Everybody is on the orbital platform, waits for a new body, or flies in space.</summary>
    public bool platformHold, respawnHold, spaceHold;

    /// <summary>Coming back to the same biome reads it from a file.</summary>
    public bool biomeReload;

    /// <summary>A descent that goes on in the next scene: 0 none, 1 with a new tower, 2 without.</summary>
    [Lasting(Because.HANDOVER)] public static int coldDescent;

    /// <summary>Looks at the holds after one of them or the players changed.</summary>
    [Unbuilt] public void ApplyHold() { }

    /// <summary>The hour below, whatever hour it is in space.</summary>
    [Unbuilt] public float ClockCycleT => 0;
    [Unbuilt] public bool ClockNight => false;
    [Unbuilt] public void Thaw() { }
    [Unbuilt] public void ThawClock() { }

    /// <summary>Writes the party and wakes the scene anew; false when the file couldn't be written.</summary>
    [Unbuilt] public bool ColdReturn(bool resetTower) => false;
}
