/*
 * Keeps a block's fixed size and its sampling settings beside one array of texels, changed in
 * place.
 */
namespace Tarnwel.Engine;

/// <summary>A block of 8-bit texels, for noise.</summary>
public sealed class Texture3D(int width, int height, int depth) : Asset
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public int Depth { get; } = depth;
    public Filtering Filter { get; set; }
    public bool Repeat { get; set; } = true;
    /// <summary>
    /// Clear at first; a 4 by 4 by 2 block has 32 entries.
    /// </summary>
    public Color32[] Pixels { get; } = new Color32[width * height * depth];

    public void Apply() { }
}
