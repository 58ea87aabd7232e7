namespace Tarnwel;

/// <summary>A drone on parade.</summary>
public sealed partial class ParadeDrone : Entity;
