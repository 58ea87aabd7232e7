namespace Tarnwel;

/// <summary>Tells what everything in the world is doing.</summary>
public static partial class Inspector;
