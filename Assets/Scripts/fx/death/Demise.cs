namespace Tarnwel;

/// <summary>How a creature falls apart when it dies.</summary>
public sealed partial class Demise : Component;
