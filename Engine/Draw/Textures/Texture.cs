using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

public enum Filtering { Point, Smooth, SmoothMips }

/// <summary>A picture. Row 0 is the bottom one, everywhere.</summary>
public class Texture : Asset
{
    byte[]? copy;
    bool dropped, drawnInto;
    int version = 1, ownVersion, pageVersion;
    uint own;
    PagePlace place;
    (Filtering, bool) sampling = ((Filtering)(-1), false);

    public Texture(int width, int height, PixelKind kind = PixelKind.Color, bool mips = false)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        Kind = kind;
        Mips = mips;
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public PixelKind Kind { get; }
    public Filtering Filter { get; set; }
    public bool Repeat { get; set; }
    private protected bool Mips { get; }

    /// <summary>Whether the pixels can be read and written on the processor.</summary>
    public virtual bool Readable => !dropped;

    /// <summary>Opaque white: 4 × 4, so that it can be cut at 4 pixels a unit.</summary>
    public static Texture White { get; } = OneColor("white", new(255, 255, 255));
    public static Texture Black { get; } = OneColor("black", new(0, 0, 0));

    /// <summary>What a shader reads where no texture was given.</summary>
    internal static Texture Nothing { get; } = OneColor("nothing", default);
    public static int MaxSize => Gl.MaxSize;

    /// <summary>The pixels themselves, to read and to change; call <see cref="Apply"/> afterwards.</summary>
    public Span<Color32> Pixels => Kind is PixelKind.Color or PixelKind.Data ? MemoryMarshal.Cast<byte, Color32>(Bytes) : default;
    public Span<byte> Bytes => Readable ? Copy : default;
    public Span<float> Floats => Kind is PixelKind.Float or PixelKind.FloatOne ? MemoryMarshal.Cast<byte, float>(Bytes) : default;
    public Span<Half> Halves => Kind is PixelKind.Half or PixelKind.HalfOne ? MemoryMarshal.Cast<byte, Half>(Bytes) : default;

    byte[] Copy => copy ??= new byte[Width * Height * Kind.Size()];

    public Color32 this[int x, int y]
    {
        get => x >= 0 && y >= 0 && x < Width && y < Height && Pixels is { Length: > 0 } p ? p[x + y * Width] : default;
        set { if (x >= 0 && y >= 0 && x < Width && y < Height && Pixels is { Length: > 0 } p) p[x + y * Width] = value; }
    }

    /// <summary>A picture painted in code: the function gives the colour at (x, y), and is asked row by row from the bottom.</summary>
    public static Texture Painted(string name, int width, int height, Func<int, int, Color32> color, Filtering filter = Filtering.Point)
    {
        var texture = new Texture(width, height) { Name = name, Filter = filter };
        var pixels = texture.Pixels;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                pixels[x + y * width] = color(x, y);
        return texture;
    }

    /// <summary>A picture with a copy of these pixels, bottom row first.</summary>
    public static Texture Painted(string name, int width, int height, ReadOnlySpan<Color32> pixels, Filtering filter = Filtering.Point)
    {
        var texture = new Texture(width, height) { Name = name, Filter = filter };
        pixels.CopyTo(texture.Pixels);
        return texture;
    }

    static Texture OneColor(string name, Color32 color)
    {
        var texture = new Texture(4, 4) { Name = name };
        texture.Pixels.Fill(color);
        return texture;
    }

    /// <summary>A copy of one part; null when it can't be had.</summary>
    public Color32[]? Read(RectInt part)
    {
        if (part.X < 0 || part.Y < 0 || part.W < 0 || part.H < 0 || part.Right > Width || part.Top > Height) return null;
        if (Kind is not (PixelKind.Color or PixelKind.Data)) return null;
        // Dropping the copy must not change what the simulation sees, so without a graphics card it is kept.
        var from = copy is not null || Readable ? MemoryMarshal.Cast<byte, Color32>(Copy) : ReadBack.Now(this);
        if (from.IsEmpty) return null;
        var pixels = new Color32[part.W * part.H];
        for (int row = 0; row < part.H; row++) from.Slice(part.X + (part.Y + row) * Width, part.W).CopyTo(pixels.AsSpan(row * part.W));
        return pixels;
    }

    /// <summary>Changes with the pixels.</summary>
    internal int Version => version;

    /// <summary>Whether nothing shows through a part; false when the pixels aren't at hand.</summary>
    internal bool IsSolid(Rect part)
    {
        if (Kind != PixelKind.Color || copy is null) return false;
        var pixels = MemoryMarshal.Cast<byte, Color32>(copy);
        int left = Math.Max(0, (int)part.X), right = Math.Min(Width, (int)MathF.Ceiling(part.Right));
        int bottom = Math.Max(0, (int)part.Y), top = Math.Min(Height, (int)MathF.Ceiling(part.Top));
        for (int y = bottom; y < top; y++)
            foreach (var pixel in pixels.Slice(y * Width + left, Math.Max(0, right - left)))
                if (pixel.A != 255) return false;
        return right > left && top > bottom;
    }

    /// <summary>Sends changed pixels to the graphics card; may drop the copy on this side.</summary>
    public void Apply(bool dropCopy = false)
    {
        version++;
        if (!dropCopy || dropped) return;
        // Small pictures keep it anyway: the pages may want them later.
        if (Gl.Ready && !CanBeOnPages)
        {
            _ = Handle;
            copy = null;
        }
        dropped = true;
    }

    /// <summary>Takes over the picture in a PNG or JPEG file's bytes, with its size; false when it is damaged.</summary>
    public bool Decode(byte[] file)
    {
        if (Kind is not (PixelKind.Color or PixelKind.Data) || !Picture.TryDecode(file, out var pixels, out int width, out int height)) return false;
        TakeOver(pixels, width, height);
        return true;
    }

    internal void TakeOver(byte[] pixels, int width, int height)
    {
        if ((width, height) != (Width, Height)) Forget();
        (Width, Height, copy, dropped, drawnInto) = (width, height, pixels, false, false);
        version++;
    }

    public byte[] ToPng() => Read(new RectInt(0, 0, Width, Height)) is { } pixels ? EncodePng(pixels, Width, Height) : [];

    /// <summary>May run on any thread.</summary>
    public static byte[] EncodePng(Color32[] pixels, int width, int height) => Picture.Encode(pixels, width, height);

    /// <summary>The texture on the graphics card, up to date.</summary>
    internal virtual uint Handle
    {
        get
        {
            if (own == 0) own = Gl.Api.GenTexture();
            if (ownVersion != version) Upload();
            RefreshSampling(own);
            return own;
        }
    }

    unsafe void Upload()
    {
        bool sized = ownVersion != 0;
        ownVersion = version;
        if (dropped && copy is null) return;
        var (inside, format, type) = Kind.OnCard();
        Gl.Edit(TextureTarget.Texture2D, own);
        fixed (byte* data = Copy)
            if (sized) Gl.Api.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, (uint)Width, (uint)Height, format, type, data);
            else Gl.Api.TexImage2D(TextureTarget.Texture2D, 0, inside, (uint)Width, (uint)Height, 0, format, type, data);
        if (Mips) Gl.Api.GenerateMipmap(TextureTarget.Texture2D);
        Counters.UploadedBytes += Copy.Length;
    }

    private protected void RefreshSampling(uint handle)
    {
        if (sampling != (Filter, Repeat)) SetSampling(handle);
    }

    private protected void SetSampling(uint handle)
    {
        sampling = (Filter, Repeat);
        Gl.Edit(TextureTarget.Texture2D, handle);
        var smaller = Filter switch
        {
            Filtering.Point => TextureMinFilter.Nearest,
            Filtering.SmoothMips when Mips => TextureMinFilter.LinearMipmapLinear,
            _ => TextureMinFilter.Linear,
        };
        Set(TextureParameterName.TextureMinFilter, (int)smaller);
        Set(TextureParameterName.TextureMagFilter, (int)(Filter == Filtering.Point ? TextureMagFilter.Nearest : TextureMagFilter.Linear));
        Set(TextureParameterName.TextureWrapS, (int)(Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge));
        Set(TextureParameterName.TextureWrapT, (int)(Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge));
        if (!Mips) Set(TextureParameterName.TextureMaxLevel, 0);

        static void Set(TextureParameterName name, int value) => Gl.Api.TexParameter(TextureTarget.Texture2D, name, value);
    }

    /// <summary>
    /// Where the picture lies on the shared pages, up to date; false when it has to be drawn as a texture of its own:
    /// too large, repeating, with mipmaps, or drawn into.
    /// </summary>
    internal virtual bool OnPages(out PagePlace where)
    {
        if (Repeat || pageVersion != version && !MoveToPages())
        {
            where = default;
            return false;
        }
        where = place;
        return true;
    }

    bool CanBeOnPages => !drawnInto && !gone && Kind == PixelKind.Color && !Repeat && !Mips && Pages.Fits(Width, Height);

    bool MoveToPages()
    {
        if (!CanBeOnPages) return false;
        if (pageVersion == 0) place = Pages.Take(Width, Height);
        pageVersion = version;
        Pages.Upload(place, Copy, Width, Height);
        return true;
    }

    /// <summary>The graphics card now knows the picture better than we do.</summary>
    internal void WasDrawnInto()
    {
        if (drawnInto || this is RenderTexture) return;
        if (pageVersion != 0) Pages.GiveBack(place, Width, Height);
        (copy, dropped, drawnInto, pageVersion) = (null, true, true, 0);
    }

    /// <summary>Gives back what it holds on the graphics card.</summary>
    private protected virtual void Forget()
    {
        if (Gl.Ready)
        {
            if (pageVersion != 0) Pages.GiveBack(place, Width, Height);
            if (own != 0) Frames.Drop(own);
            Gl.Delete(own);
        }
        (own, ownVersion, pageVersion, sampling) = (0, 0, 0, ((Filtering)(-1), false));
    }

    internal override void Destroy()
    {
        Forget();
        copy = null;
        base.Destroy();
    }
}
