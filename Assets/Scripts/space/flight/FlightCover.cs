namespace Tarnwel;

/// <summary>A photo that covers the screen while one world goes and the next one comes.</summary>
public sealed partial class FlightCover : Component;
