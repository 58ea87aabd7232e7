namespace Tarnwel.Engine;

/// <summary>The two materials that most sprites have; the layer draws both in one call.</summary>
enum Crowd { None, Unlit, Lit }
