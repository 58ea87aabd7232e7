namespace Tarnwel;

/// <summary>The menu's own pixel arrow.</summary>
public static partial class MenuCursor;
