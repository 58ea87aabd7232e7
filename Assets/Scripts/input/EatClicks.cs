namespace Tarnwel;

/// <summary>Keeps clicks on a panel from reaching what lies behind it.</summary>
public sealed class EatClicks : Component;
