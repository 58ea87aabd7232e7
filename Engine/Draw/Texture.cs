namespace Tarnwel.Engine;

public enum PixelKind
{
    /// <summary>8-bit colours in gamma space.</summary>
    Color,
    /// <summary>8-bit values that reach the shader unchanged.</summary>
    Data,
    /// <summary>One 8-bit value a texel, unchanged.</summary>
    Byte,
    Half,
    Float,
    FloatOne,
}

public enum Filtering { Point, Smooth, SmoothMips }

/// <summary>A picture. Row 0 is the bottom one, everywhere.</summary>
public class Texture : Asset
{
    public Texture(int width, int height, PixelKind kind = PixelKind.Color, bool mips = false)
    {
        Width = width;
        Height = height;
        Kind = kind;
    }

    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public PixelKind Kind { get; }
    public Filtering Filter { get; set; }
    public bool Repeat { get; set; }

    /// <summary>Whether the pixels can be read and written on the processor.</summary>
    public bool Readable => true;

    public static Texture White { get; } = new(4, 4);
    public static Texture Black { get; } = new(4, 4);
    public static int MaxSize => 16384;

    /// <summary>The pixels themselves, to read and to change; call <see cref="Apply"/> afterwards.</summary>
    public Span<Color32> Pixels => default;
    public Span<byte> Bytes => default;
    public Span<float> Floats => default;

    /// <summary>A copy of one part.</summary>
    public Color32[] Read(RectInt part) => new Color32[part.W * part.H];

    public Color32 this[int x, int y] { get => default; set { } }

    /// <summary>Sends changed pixels to the graphics card; may drop the copy on this side.</summary>
    public void Apply(bool dropCopy = false) { }

    /// <summary>Takes over the picture in a PNG or JPEG file's bytes, with its size; false when it is damaged.</summary>
    public bool Decode(byte[] file) => false;

    public byte[] ToPng() => EncodePng(Read(new RectInt(0, 0, Width, Height)), Width, Height);

    /// <summary>May run on any thread.</summary>
    public static byte[] EncodePng(Color32[] pixels, int width, int height) => [];
}
