namespace Tarnwel;

/// <summary>The solar station that feeds the base.</summary>
public sealed partial class ChargeStation : Entity;
