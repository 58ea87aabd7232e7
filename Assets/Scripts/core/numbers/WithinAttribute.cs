namespace Tarnwel;

/// <summary>The numbers that a stored field, or each element of it, can sensibly hold, where the general rule doesn't fit.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class WithinAttribute(double least, double most) : Attribute
{
    public double Least { get; } = least;
    public double Most { get; } = most;

    /// <summary>Not-a-number stands for "none" here, though the field isn't declared with it.</summary>
    public bool OrNone { get; init; }
}
