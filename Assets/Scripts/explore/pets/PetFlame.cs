namespace Tarnwel;

/// <summary>Burns creatures, and coughs smoke.</summary>
public sealed partial class PetFlame : Pet;
