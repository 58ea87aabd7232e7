namespace Tarnwel.Engine;

/// <summary>The materials that most sprites have; the layer draws all three in one call.</summary>
enum Crowd { None, Unlit, Lit, Soft }
