namespace Tarnwel.Engine;

/// <summary>
/// The three plain materials that most sprites have. Sprites with any of them can share one draw call if nothing else comes between
/// them. Soft is for glows and smoke; None stands for every other material.
/// </summary>
enum Crowd { None, Unlit, Lit, Soft }
