namespace Tarnwel;

/// <summary>A jet of fire.</summary>
public sealed partial class Flamethrower : Component;
