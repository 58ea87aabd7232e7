namespace Tarnwel;

/// <summary>Notices that the game hangs, and where.</summary>
public static partial class Watchdog;
