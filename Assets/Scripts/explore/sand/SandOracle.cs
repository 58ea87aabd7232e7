namespace Tarnwel;

/// <summary>An hourglass half buried in the sand that hands out a gift when it wakes.</summary>
public sealed partial class SandOracle : Entity;
