namespace Tarnwel;

/// <summary>Machines of every size, side by side, to judge the scale.</summary>
public sealed partial class ScaleStand : Component;
