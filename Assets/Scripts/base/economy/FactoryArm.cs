namespace Tarnwel;

/// <summary>The claw that lifts ore from the belt into the factory.</summary>
public sealed partial class FactoryArm : Component
{
    [Unbuilt] public void Init(Conveyor owner, int ownerBand) { }

    /// <summary>Fetches the chunk from a plate.</summary>
    [Unbuilt] public void Grab(int slot, float slotX) { }

    /// <summary>Goes there and finds nothing.</summary>
    [Unbuilt] public void Search(float slotX) { }

    [Unbuilt] public bool Busy => false;
    [Unbuilt] public bool Carrying => false;

    /// <summary>On its way for a chunk, and it hasn't missed.</summary>
    [Unbuilt] public bool Fetching => false;
}
