namespace Tarnwel;

/// <summary>Marks a secret room's picture that stands outside it, on the street, and so takes the street's light.</summary>
public sealed class OutsideMark : Component;
