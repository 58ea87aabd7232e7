namespace Tarnwel;

/// <summary>The drifting clouds, from far puffs to low scuds.</summary>
public sealed partial class Clouds;
