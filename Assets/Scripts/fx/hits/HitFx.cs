namespace Tarnwel;

/// <summary>What a creature's wound looks like.</summary>
public static partial class HitFx;
