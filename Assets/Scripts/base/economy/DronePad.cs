namespace Tarnwel;

/// <summary>A landing pad on a workshop, from which the heavy drone takes its part away.</summary>
public sealed partial class DronePad;
