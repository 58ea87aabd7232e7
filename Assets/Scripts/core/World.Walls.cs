namespace Tarnwel;

/// <summary>The walls of both sides, and who stands behind them.</summary>
public partial class World
{
    /// <summary>Where a side's gunners wait.</summary>
    [Unbuilt] public float GunnerPost(int side) => 0;
}
