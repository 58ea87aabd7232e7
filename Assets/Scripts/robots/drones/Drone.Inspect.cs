namespace Tarnwel;

// What it does, in words.
public partial class Drone
{
    [Unbuilt] public string InspectDoing => "";
    [Unbuilt] public Component InspectLoad => null;
    [Unbuilt] public Component InspectDrop => null;

    /// <summary>It hangs at the tree's dome while the base gathers.</summary>
    [Unbuilt] public bool InspectGather => false;
    [Unbuilt] public bool InspectAtWork => false;
    [Unbuilt] public float InspectAimX => 0;
}
