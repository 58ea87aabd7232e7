namespace Tarnwel;

/// <summary>
/// The range of numbers that a stored field, or each entry of a list in it, may hold, where <see cref="NumberGate"/>'s
/// general rule doesn't fit.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public class WithinAttribute(double least, double most) : Attribute
{
    public double Least { get; } = least;
    public double Most { get; } = most;

    /// <summary>The least distance from 0: the base is in the map's middle, where some things never stand.</summary>
    public double Beyond { get; init; }

    public bool Holds(double v) => v >= Least && v <= Most && Math.Abs(v) >= Beyond;
}
