namespace Tarnwel;

/// <summary>Faint threads between two masts: the beam would join them.</summary>
public partial class BeamHint : Component;
