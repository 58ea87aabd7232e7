namespace Tarnwel;

// Where creatures are at home. Distances are from the middle of the map.
public sealed partial class World
{
    /// <summary>Some may be gone.</summary>
    public readonly List<Cave> Caves = [];

    /// <summary>One of the test stands is open.</summary>
    [Unbuilt] public bool OnStand => false;

    /// <summary>The farthest living cave between a place and the base; not a number without one.</summary>
    [Unbuilt] public float DenBehind(float x) => float.NaN;

    /// <summary>The nearest living cave between a place and the base; not a number without one.</summary>
    [Unbuilt] public float RearDen(float x) => float.NaN;

    [Unbuilt] public bool HasLair(int side) => false;

    /// <summary>No cave stands on that side.</summary>
    [Unbuilt] public bool Homeless(int side) => false;

    /// <summary>Where on the map that side's creatures come from.</summary>
    [Unbuilt] public float LairX(int side) => 0;
}
