namespace Tarnwel;

/// <summary>The beacon that orders work on something and calls robots to it.</summary>
public sealed partial class Beacon;
