using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// A block of 8-bit texels, for noise: it repeats without end. Shaders read plain numbers from it, not sRGB colours, blended
/// between texels. The graphics card gets it on first use, so it must be filled by then.
/// </summary>
public sealed unsafe class Texture3D(int width, int height, int depth) : Asset
{
    uint handle;

    public int Width { get; } = width;
    public int Height { get; } = height;
    public int Depth { get; } = depth;

    /// <summary>The texel at x, y and z has the index x + Width * (y + Height * z).</summary>
    public Color32[] Pixels { get; } = new Color32[width * height * depth];

    internal uint Handle
    {
        get
        {
            if (handle == 0) Upload();
            return handle;
        }
    }

    void Upload()
    {
        handle = Gl.Api.GenTexture();
        Gl.Edit(TextureTarget.Texture3D, handle);
        fixed (Color32* data = Pixels)
            Gl.Api.TexImage3D(TextureTarget.Texture3D, 0, InternalFormat.Rgba8,
                (uint)Width, (uint)Height, (uint)Depth, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        const int FILTER = (int)TextureMinFilter.Linear, WRAP = (int)TextureWrapMode.Repeat;
        Set(TextureParameterName.TextureMinFilter, FILTER);
        Set(TextureParameterName.TextureMagFilter, FILTER);
        Set(TextureParameterName.TextureWrapS, WRAP);
        Set(TextureParameterName.TextureWrapT, WRAP);
        Set(TextureParameterName.TextureWrapR, WRAP);
        Counters.UploadedBytes += Pixels.Length * 4;

        static void Set(TextureParameterName name, int value) => Gl.Api.TexParameter(TextureTarget.Texture3D, name, value);
    }

    internal override void Destroy()
    {
        Gl.Delete(handle);
        handle = 0;
        base.Destroy();
    }
}
