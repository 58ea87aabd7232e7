namespace Tarnwel;

/// <summary>One player's stay on the orbital platform.</summary>
public sealed partial class PlatformVisit : Component;
