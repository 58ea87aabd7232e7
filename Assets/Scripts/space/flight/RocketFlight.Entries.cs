namespace Tarnwel;

// Ways onto the platform other than a launch: a save, a new body, a test.
public partial class RocketFlight
{
    /// <summary>A seat wakes in a cryo pod.</summary>
    /// <param name="drop">And goes straight down by shuttle.</param>
    [Unbuilt] public static void Wake(int pod, bool drop, int seat) { }
    [Unbuilt] public static bool ResumeDeck(int seat, float x) => false;
    [Unbuilt] public static void Resume(bool byRocket, float x) { }

    /// <summary>Goes on in the pod while the new biome has loaded.</summary>
    [Unbuilt] public static bool ResumePrep(World w, bool resetTower) => false;

    [Unbuilt] public static void Demo() { }
    [Unbuilt] public static void Platform() { }
    [Unbuilt] public static void ToRibbons() { }
    [Unbuilt] public static void HoloStart() { }

    /// <summary>The party can be saved, with its first player here.</summary>
    [Unbuilt]
    public bool Resting(out float x, out bool byRocket)
    {
        (x, byRocket) = (float.NaN, false);
        return false;
    }

    [Unbuilt]
    public static bool SeatResting(int seat, out float x)
    {
        x = float.NaN;
        return false;
    }
}
