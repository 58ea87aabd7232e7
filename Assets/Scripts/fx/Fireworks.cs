namespace Tarnwel;

/// <summary>Fireworks.</summary>
public sealed partial class Fireworks : Component;
