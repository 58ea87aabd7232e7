namespace Tarnwel;

/// <summary>Shows how much boost is left.</summary>
public sealed partial class BoostBar : Component;
