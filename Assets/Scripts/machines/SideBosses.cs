namespace Tarnwel;

/// <summary>Which boss stands at which end of the map.</summary>
public static class SideBosses
{
    [Unbuilt] public static ISideBoss On(int side) => null;
}
