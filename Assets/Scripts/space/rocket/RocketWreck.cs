namespace Tarnwel;

/// <summary>A rejected rocket cracks and bursts.</summary>
public sealed partial class RocketWreck;
