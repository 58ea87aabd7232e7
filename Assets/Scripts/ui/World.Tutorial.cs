namespace Tarnwel;

// A first party begins in a pen between two walls, in a sol that doesn't count.
public partial class World
{
    /// <summary>This world has a pen and a tutorial.</summary>
    [Party] public static bool Tutorial;

    public bool TutorialRunning;

    /// <summary>The sol before the first one.</summary>
    public bool ZeroSol;

    /// <summary>True when the player has skipped it.</summary>
    [Unbuilt] public bool SkipTick() => false;
    [Unbuilt] public void EndTutorial(string why) { }

    /// <summary>Side 0 is the left one, 1 the right one.</summary>
    [Unbuilt] public bool PenOpen(int i) => false;

    /// <summary>Where a pen's wall finds room, with a pile of such a width before it.</summary>
    [Unbuilt] public float PenWallSpot(int side, float edge, float pile) => edge;
    [Unbuilt] public void PlaceCaveSigns() { }
}
