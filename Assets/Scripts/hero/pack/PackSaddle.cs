namespace Tarnwel;

/// <summary>Where a backpack sits on each frame of its carrier.</summary>
public sealed partial class PackSaddle : Component;
