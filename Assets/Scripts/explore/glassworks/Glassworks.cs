namespace Tarnwel;

/// <summary>A ruin whose mirrors send a ray through a lens, once they are turned right.</summary>
public sealed partial class Glassworks : Component;
