namespace Tarnwel.Engine;

/// <summary>Where a component type stands in every pass of the frame: lower runs earlier, 0 without it. Inherited.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
