namespace Tarnwel;

/// <summary>The platform in orbit.</summary>
public sealed partial class OrbitalPlatform : Component;
