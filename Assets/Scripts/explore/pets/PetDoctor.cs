namespace Tarnwel;

/// <summary>Flies to the wounded and heals them.</summary>
public sealed partial class PetDoctor : Pet;
