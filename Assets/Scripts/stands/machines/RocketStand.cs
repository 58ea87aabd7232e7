namespace Tarnwel;

/// <summary>The test stand for rockets.</summary>
public sealed partial class RocketStand : Component;
