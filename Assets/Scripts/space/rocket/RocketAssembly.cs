namespace Tarnwel;

/// <summary>Builds the rocket on its tower from three parts.</summary>
public sealed partial class RocketAssembly;
