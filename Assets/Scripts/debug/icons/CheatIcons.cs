namespace Tarnwel;

/// <summary>The icons of the developer tools.</summary>
public static partial class CheatIcons;
