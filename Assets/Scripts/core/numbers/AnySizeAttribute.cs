namespace Tarnwel;

/// <summary>
/// Marks a field that may hold a whole number of any size: a seed, a set of bits, or a count that grows as long as the party
/// lasts.
/// </summary>
public sealed class AnySizeAttribute() : WithinAttribute(int.MinValue, -(double)int.MinValue);
