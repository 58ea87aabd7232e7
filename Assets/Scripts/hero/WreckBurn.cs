namespace Tarnwel;

/// <summary>Holes, fire and weld on the hull of a lying wreck.</summary>
public partial class WreckBurn : Component;
