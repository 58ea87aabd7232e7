namespace Tarnwel;

/// <summary>A short curtain of northern lights that a pet releases over creatures to hold them.</summary>
public sealed partial class AuroraCloud : Component;
