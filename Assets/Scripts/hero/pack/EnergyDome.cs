namespace Tarnwel;

/// <summary>A dome that keeps everybody out while a hero is being fitted.</summary>
public sealed partial class EnergyDome : Component;
