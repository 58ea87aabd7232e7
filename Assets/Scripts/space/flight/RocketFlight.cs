namespace Tarnwel;

/// <summary>A seat's way to the orbital platform.</summary>
public sealed partial class RocketFlight : Component;
