namespace Tarnwel;

/// <summary>The salt den at the end of the desert.</summary>
public partial class SaltRock : Component, ISiegeTarget;
