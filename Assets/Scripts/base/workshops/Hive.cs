namespace Tarnwel;

/// <summary>The workshop where bees print the rocket's nose.</summary>
public sealed partial class Hive : Entity;
