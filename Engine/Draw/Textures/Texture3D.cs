using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>A block of 8-bit texels, for noise. They reach the shader unchanged.</summary>
public sealed unsafe class Texture3D(int width, int height, int depth) : Asset
{
    uint handle;
    bool stale = true;

    public int Width { get; } = width;
    public int Height { get; } = height;
    public int Depth { get; } = depth;
    public Filtering Filter { get; set; } = Filtering.Smooth;
    public bool Repeat { get; set; } = true;
    public Color32[] Pixels { get; } = new Color32[width * height * depth];

    /// <summary>Sends changed pixels to the graphics card.</summary>
    public void Apply() => stale = true;

    internal uint Handle
    {
        get
        {
            if (handle == 0) handle = Gl.Api.GenTexture();
            if (stale) Upload();
            return handle;
        }
    }

    void Upload()
    {
        stale = false;
        Gl.Edit(TextureTarget.Texture3D, handle);
        fixed (Color32* data = Pixels)
            Gl.Api.TexImage3D(TextureTarget.Texture3D, 0, InternalFormat.Rgba8,
                (uint)Width, (uint)Height, (uint)Depth, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        int filter = (int)(Filter == Filtering.Point ? TextureMinFilter.Nearest : TextureMinFilter.Linear);
        int wrap = (int)(Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureMinFilter, filter);
        Set(TextureParameterName.TextureMagFilter, filter);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        Set(TextureParameterName.TextureWrapR, wrap);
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
