namespace Tarnwel;

/// <summary>The robot factory's screen: a head, a body and a chassis.</summary>
public sealed partial class FactoryShop : AssemblyScreen
{
    [Unbuilt] public RobotParts.Head SelectedHead => null;
    [Unbuilt] public RobotParts.Part SelectedBody => null;

    /// <summary>What the chosen robot would do.</summary>
    [Unbuilt] public Robot.Role SelectedJob => default;

    /// <summary>The rows and the rack stand still.</summary>
    [Unbuilt] public bool Settled => true;
    [Unbuilt] public static bool Locked(RobotParts.Head head) => false;

    /// <summary>Goes to the next choice of a row: a step to the left takes the higher one.</summary>
    [Unbuilt] public void Step(int row, int dir) { }
}
