namespace Tarnwel;

/// <summary>The tools' palette: a panel of things to choose from.</summary>
public static partial class Picker;
