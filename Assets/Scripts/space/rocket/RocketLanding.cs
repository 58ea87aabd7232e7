namespace Tarnwel;

/// <summary>The rocket comes down on its tower.</summary>
public sealed partial class RocketLanding : Component;
