namespace Tarnwel;

/// <summary>Stones that fly from a falling wall.</summary>
public sealed partial class Gravel : Component;
