namespace Tarnwel;

/// <summary>Which pixels of the rocket's picture are filled.</summary>
public static partial class RocketShape;
