namespace Tarnwel;

/// <summary>A number or colour of an effect that the effect designer can change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KnobAttribute : Attribute;
