namespace Tarnwel.Engine;

/// <summary>
/// When components of a type are called in each pass of the frame: those with lower numbers earlier. The number is 0 without this
/// attribute; derived types inherit it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
