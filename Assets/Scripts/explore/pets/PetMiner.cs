namespace Tarnwel;

/// <summary>Digs ore and crystal.</summary>
public sealed partial class PetMiner : Pet;
