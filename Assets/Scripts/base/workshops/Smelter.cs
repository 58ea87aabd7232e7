namespace Tarnwel;

/// <summary>The workshop that melts the rocket's engine.</summary>
public sealed partial class Smelter : Entity;
