namespace Tarnwel;

/// <summary>The mast at a workshop's bay that takes its price.</summary>
public sealed partial class HivePay : Entity;
