namespace Tarnwel;

/// <summary>The grass that spreads from the tree.</summary>
public sealed partial class Meadow;
