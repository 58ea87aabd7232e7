namespace Tarnwel.Engine;

/// <summary>The three plain materials that most sprites have. The engine draws them all in one call.</summary>
enum Crowd { None, Unlit, Lit, Soft }
