namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Robots to repair: builders and miners at the base, repairmen before the first cave.</summary>
    [Unbuilt] public static float BaseWreckReach => 0;
    [Unbuilt] public void LayBaseWrecks() { }
    [Unbuilt] public void SpawnWrecks() { }
    [Unbuilt] public void LayRepairWreck() { }

    /// <summary>A repaired wreck gets up as the robot that it was.</summary>
    [Unbuilt] public void RaiseWreck(Wreck wreck, RobotParts.Part body) { }
}
