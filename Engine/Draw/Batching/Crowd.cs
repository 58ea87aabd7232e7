namespace Tarnwel.Engine;

/// <summary>
/// The three plain materials that most sprites have: the engine draws them all in one call. Soft is for glows and smoke; None
/// stands for every other material.
/// </summary>
enum Crowd { None, Unlit, Lit, Soft }
