namespace Tarnwel;

/// <summary>Lets a pilot change between walker and titan.</summary>
public sealed partial class TitanSwap;
