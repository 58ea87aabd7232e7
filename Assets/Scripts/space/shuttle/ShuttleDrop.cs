namespace Tarnwel;

/// <summary>A seat's pod falls from orbit to the base.</summary>
public sealed partial class ShuttleDrop : Component;
