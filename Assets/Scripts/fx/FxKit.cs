namespace Tarnwel;

/// <summary>The catalogue of effects in the effect designer.</summary>
public static partial class FxKit;
