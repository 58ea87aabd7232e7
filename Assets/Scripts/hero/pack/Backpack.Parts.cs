namespace Tarnwel;

// Things among the grains. Kind 7 is the memory plank.
public sealed partial class Backpack
{
    [Unbuilt] public static int PartKinds => 0;
    [Unbuilt] public static Sprite PartSprite(int kind) => null;

    /// <summary>The memory plank as it breathes.</summary>
    [Unbuilt] public static Sprite BreathIcon() => null;

    /// <summary>Those that aren't on their way out.</summary>
    [Unbuilt] public int PartCount(int kind) => 0;

    /// <summary>False when it doesn't fit.</summary>
    [Unbuilt] public bool AddPart(int kind) => false;
    [Unbuilt] public PackSim.Grain AddPartGrain(int kind) => null;
    [Unbuilt] public bool RemovePart(int kind) => false;
    [Unbuilt] public void ClearParts() { }

    /// <summary>Sends one on its way out; it stays until it is dropped.</summary>
    [Unbuilt] public PackSim.Grain TakePartGrain(int kind) => null;
    [Unbuilt] public void DropPartGrain(PackSim.Grain g) { }
}
