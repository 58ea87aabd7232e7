namespace Tarnwel;

/// <summary>Small square pictures of robots, walkers and pets.</summary>
public static partial class RobotAvatar;
