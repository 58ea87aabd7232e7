namespace Tarnwel;

/// <summary>The hologram on which the players pick where to land.</summary>
public sealed partial class BiomeHolo;
