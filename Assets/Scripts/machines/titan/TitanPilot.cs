namespace Tarnwel;

/// <summary>The titan as a player's body.</summary>
public sealed partial class TitanPilot : MachinePilot
{
    public override float TopSpeed => 80;

    /// <summary>As long as the titan lives.</summary>
    [Unbuilt] public override bool IsWhole => false;
}
