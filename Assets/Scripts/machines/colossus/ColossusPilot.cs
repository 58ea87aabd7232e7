namespace Tarnwel;

/// <summary>The colossus as a player's body.</summary>
public sealed partial class ColossusPilot : MachinePilot
{
    public override float TopSpeed => 160;
    public override bool IsWhole => true;
}
