namespace Tarnwel;

/// <summary>The platform flies to another place above the planet.</summary>
public sealed partial class StationFlight;
