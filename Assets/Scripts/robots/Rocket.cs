namespace Tarnwel;

/// <summary>A gunner's missile.</summary>
public partial class Rocket : Component;
