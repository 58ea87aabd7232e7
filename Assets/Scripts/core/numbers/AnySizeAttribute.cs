namespace Tarnwel;

/// <summary>
/// Marks a field that may hold any number in the range of an int: a seed, a set of bits, or a sum that grows as long as the party
/// lasts. The upper end is 2³¹, since a float rounds int.MaxValue up to it.
/// </summary>
public sealed class AnySizeAttribute() : WithinAttribute(int.MinValue, -(double)int.MinValue);
