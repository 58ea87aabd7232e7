namespace Tarnwel;

/// <summary>The titan in the world, from its first step to its wreck.</summary>
public sealed partial class TitanField : Component;
