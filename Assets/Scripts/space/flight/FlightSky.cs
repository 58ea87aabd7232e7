namespace Tarnwel;

/// <summary>The sky as seen in flight.</summary>
public sealed partial class FlightSky : Component;
