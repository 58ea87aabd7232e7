namespace Tarnwel;

// Robots come to the tree when it frees its oxygen.
public sealed partial class World
{
    /// <summary>How many have set off.</summary>
    [Unbuilt] public int Going() => 0;

    /// <summary>How many stand around it.</summary>
    [Unbuilt] public int Crowd() => 0;
}
