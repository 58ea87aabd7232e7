namespace Tarnwel;

/// <summary>A turret: found as a heap, dug out, and raised tier by tier.</summary>
public sealed partial class Turret : Entity
{
    public enum Phase { Heap, Opening, Idle, Printing, Ready, Folding, Driving, Unfolding, Digging, Sealed }
}
