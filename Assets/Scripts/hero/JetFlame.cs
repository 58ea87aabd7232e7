namespace Tarnwel;

/// <summary>The flame of a boosting walker.</summary>
public static partial class JetFlame;
