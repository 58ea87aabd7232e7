namespace Tarnwel;

/// <summary>A pilot out of the walker: climbs out, walks free, climbs into this walker, another one or a machine.</summary>
public partial class AstroEscape : Component;
