namespace Tarnwel;

/// <summary>Big slow smoke in pixels.</summary>
public sealed partial class WarlordSmoke : Component;
