namespace Tarnwel;

/// <summary>Flocks of birds that cross the sky once the air can be breathed.</summary>
public sealed partial class SkyBirds;
