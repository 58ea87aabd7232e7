namespace Tarnwel;

/// <summary>Turns fingers on a touchscreen into the first seat's commands.</summary>
public static partial class TouchPad;
