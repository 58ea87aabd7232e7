namespace Tarnwel;

/// <summary>The drones at work on a new outpost, from the beacon's fall to the last seam.</summary>
public sealed partial class OutpostBuild : Component
{
    /// <summary>Orders an outpost for a cave that fell on this sol; now drops the beacon at once.</summary>
    [Unbuilt] public static OutpostBuild Begin(Outpost op, Cave cave, OutpostDepot depot, float fellSol, bool now) => null;

    /// <summary>Measures the parts during the boot, so that the first building site doesn't stall the game.</summary>
    [Unbuilt] public static void Warm() { }
}
