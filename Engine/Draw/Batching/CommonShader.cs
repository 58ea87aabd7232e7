namespace Tarnwel.Engine;

/// <summary>
/// The three shaders with which most sprites are drawn. Sprites with any of them can share one draw call if nothing else comes
/// between them. Soft is for glows and smoke; None stands for every other shader.
/// </summary>
enum CommonShader { None, Unlit, Lit, Soft }
