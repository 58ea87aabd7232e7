namespace Tarnwel;

/// <summary>A cabinet with a mirror that turns on energy.</summary>
[NotSaved("зеркало стекольни: пишется вместе с ней (Glassworks.Capture)")]
public sealed partial class GlassMirror : Entity;
