namespace Tarnwel;

/// <summary>The explosion of a rocket.</summary>
public sealed partial class RocketBlast : Component;
