namespace Tarnwel;

/// <summary>A cabinet with a mirror that turns on energy.</summary>
public sealed partial class GlassMirror : Entity;
