namespace Tarnwel;

/// <summary>The popup in which a robot is chosen.</summary>
public static partial class RobotPicker
{
    public sealed partial class Unit;
}
