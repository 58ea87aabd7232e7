namespace Tarnwel;

/// <summary>Marks a picture of a secret room that stands on the street, and so takes the street's light.</summary>
public sealed class OutsideMark : Component;
