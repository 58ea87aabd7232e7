namespace Tarnwel;

/// <summary>What all flights share: the altitude and all that follows from it.</summary>
public sealed partial class FlightCore;
