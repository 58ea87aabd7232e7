namespace Tarnwel;

/// <summary>The old or the new drawings of robots, and what the new ones need to know.</summary>
public static partial class RobotLook;
