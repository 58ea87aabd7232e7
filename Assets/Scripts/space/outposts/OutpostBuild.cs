namespace Tarnwel;

/// <summary>The drones at work on a new outpost, from the beacon's fall to the last seam.</summary>
public sealed partial class OutpostBuild : Component;
