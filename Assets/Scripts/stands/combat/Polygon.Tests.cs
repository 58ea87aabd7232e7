namespace Tarnwel;

/// <summary>Tests that run by themselves and log their verdict.</summary>
public sealed partial class Polygon
{
    [Unbuilt] public void PeckTest() { }
    [Unbuilt] public void AimTest() { }
    [Unbuilt] public void RocketFrogs() { }
    [Unbuilt] public void OrbKillTest() { }
    [Unbuilt] public void OrbDieStand() { }
}
