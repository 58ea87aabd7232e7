namespace Tarnwel;

/// <summary>The distant planes of a place, which move with the camera.</summary>
public sealed partial class LocationLayers;
