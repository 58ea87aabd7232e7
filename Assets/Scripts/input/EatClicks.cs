namespace Tarnwel;

/// <summary>Keeps clicks on a panel from reaching what lies behind it.</summary>
[Unbuilt]
public sealed class EatClicks : Component;
