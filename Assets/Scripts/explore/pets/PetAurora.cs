namespace Tarnwel;

/// <summary>Brings an aurora that rains energy.</summary>
public sealed partial class PetAurora : Pet;
