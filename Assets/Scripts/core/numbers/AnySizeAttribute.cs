namespace Tarnwel;

/// <summary>A seed, a set of bits, or a tally that grows as long as the party lasts: any whole number's size will do.</summary>
public sealed class AnySizeAttribute() : WithinAttribute(int.MinValue, -(double)int.MinValue);
