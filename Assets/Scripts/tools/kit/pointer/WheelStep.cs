namespace Tarnwel;

/// <summary>Steps a value by the wheel, unless the list around it is gliding.</summary>
public sealed partial class WheelStep : Component;
