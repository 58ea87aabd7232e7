namespace Tarnwel;

/// <summary>How the grains in a backpack fall and settle.</summary>
public sealed partial class PackSim;
