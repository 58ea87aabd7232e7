namespace Tarnwel;

/// <summary>The board near the base that counts the sols.</summary>
public sealed partial class DayBoard : Entity;
