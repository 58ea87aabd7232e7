namespace Tarnwel;

/// <summary>A kind of pet that can be had.</summary>
public sealed partial class PetKind;
