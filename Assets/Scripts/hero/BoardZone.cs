namespace Tarnwel;

/// <summary>Near enough to a machine to climb in?</summary>
public static partial class BoardZone;
