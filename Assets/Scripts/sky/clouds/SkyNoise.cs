namespace Tarnwel;

/// <summary>A block of noise that repeats in all three directions: billows in its red, their fine grain in its green.</summary>
static partial class SkyNoise
{
    [Lasting(Because.ASSET)] static Texture3D noise;

    public static Texture3D Block => noise.Alive() ?? (noise = BuildNoise());

    /// <summary>Red channel at a place, interpolated as the graphics card does it. One unit is the whole block.</summary>
    public static float Sample(float u, float v, float w)
    {
        var texels = Block.Pixels;
        Vector3 at = new Vector3(u, v, w) * EDGE - new Vector3(0.5f), part = at - Floor(at, out int x, out int y, out int z);
        float sum = 0;
        for (int corner = 0; corner < 8; corner++)
            sum += Weight(corner, part) * texels[Index(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2), EDGE)].R;
        return sum / 255;
    }

    /// <summary>
    /// Makes the texture from the texels that the art tool has computed, since computing them here would delay the start.
    /// </summary>
    static Texture3D BuildNoise()
    {
        var block = new Texture3D(EDGE, EDGE, EDGE) { Name = "SkyNoise" };
        var texels = Assets.Load<byte[]>("sky_noise") is { Length: SIZE } made ? made : Texels();
        for (int i = 0; i < block.Pixels.Length; i++) block.Pixels[i] = new(texels[2 * i], texels[2 * i + 1], 0);
        return block;
    }
}
