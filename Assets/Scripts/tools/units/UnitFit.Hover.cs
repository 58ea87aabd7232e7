namespace Tarnwel;

/// <summary>How a unit bobs, and what its jets do to the ground.</summary>
public static partial class UnitFit
{
    [Unbuilt] public static float BobOf(string unit, RobotParts.Part chassis, string body) => 0;

    /// <summary>The heat haze's height and half width; −1 for the usual width.</summary>
    [Unbuilt] public static float HazeOf(string unit, RobotParts.Part chassis, string body) => 6;
    [Unbuilt] public static float HazeHalfOf(string unit, RobotParts.Part chassis, string body) => -1;

    /// <summary>Where dust rises, from the middle of the chassis and to the sides; −1 for the usual place.</summary>
    [Unbuilt] public static float DustXOf(string unit, RobotParts.Part chassis, string body) => 0;
    [Unbuilt] public static float DustOf(string unit, RobotParts.Part chassis, string body) => -1;

    [Unbuilt] public static float FlameAlphaOf(string unit, RobotParts.Part chassis, string body) => 1;
}
