namespace Tarnwel;

/// <summary>Which creature a pixel's colour belongs to.</summary>
public static partial class Infection;
