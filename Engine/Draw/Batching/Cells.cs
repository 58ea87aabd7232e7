namespace Tarnwel.Engine;

/// <summary>
/// Over what a material's answer stays the same: whole units of the world, texels of the sprite's picture, those of its
/// "_SkyTex", or nothing.
/// </summary>
enum Cells { None, World, Picture, Sky }
