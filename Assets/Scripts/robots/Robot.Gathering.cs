namespace Tarnwel;

// The whole base comes together when the tree opens.
public partial class Robot
{
    [Unbuilt] public bool Gathered => false;

    /// <summary>Where it was before is still kept.</summary>
    [Unbuilt] public bool GatherKept => false;

    /// <summary>Seconds that it needs for a way, at its pace or in a rush.</summary>
    [Unbuilt] public float GatherWalk(float dist) => 0;
    [Unbuilt] public float GatherDash(float dist) => 0;
}
