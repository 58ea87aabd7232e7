namespace Tarnwel.Engine;

/// <summary>Over what a material's answer stays the same: whole units of the world, texels of the sprite's picture, or nothing.</summary>
enum Cells { None, World, Picture }
