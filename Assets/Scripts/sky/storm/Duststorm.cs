namespace Tarnwel;

/// <summary>Draws the dust storm.</summary>
public sealed partial class Duststorm : Component;
