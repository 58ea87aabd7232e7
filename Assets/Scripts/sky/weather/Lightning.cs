namespace Tarnwel;

/// <summary>Draws the bolts that the weather throws.</summary>
public sealed partial class Lightning : Component;
