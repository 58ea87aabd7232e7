namespace Tarnwel;

/// <summary>
/// Marks a stored number that stands for one of an enumeration's values, which are numbered from 0. The field's initial value
/// passes too, such as −1 for none.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChoiceAttribute(Type choices) : WithinAttribute(0, Enum.GetValues(choices).Length - 1);
