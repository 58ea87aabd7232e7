namespace Tarnwel.Engine;

/// <summary>
/// The cells within which a material gives all pixels one colour: whole units of the world, texels of the sprite's picture, or
/// texels of the material's "_SkyTex".
/// </summary>
enum Cells { None, World, Picture, Sky }
