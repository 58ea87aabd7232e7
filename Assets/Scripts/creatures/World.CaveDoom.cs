namespace Tarnwel;

// What follows when a cave falls: a red night, and pollen that creatures leave.
public sealed partial class World
{
    /// <summary>A cheat keeps the pollen falling.</summary>
    public bool PollenHeld { get; private set; }
    [Unbuilt] public bool PollenFalling => false;
    [Unbuilt] public float PollenX { get; private set; }
    [Unbuilt] public void PollenTick(float dt) { }
    [Unbuilt] public void HoldPollen(bool on) { }
    [Unbuilt] public void PollenDemo() { }

    [Unbuilt] public void CaveFell(Cave c) { }

    /// <summary>How red the sky is, from 0 to 1.</summary>
    [Unbuilt] public float CaveOmen(float dt) => 0;

    /// <summary>How far the sun has turned red, from 0 to 1.</summary>
    [Unbuilt] public float BloodSun { get; private set; }

    [Unbuilt] public void OutpostOnCave(Cave c, bool anyVisit) { }

    [Unbuilt] public void CaptureCaveDoom(WorldSave ws) { }
    [Unbuilt] public void ResumeCaveDoom(WorldSave ws) { }
    [Unbuilt] public void ResumeSaltRock(WorldSave ws) { }
}
