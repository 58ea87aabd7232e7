using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

public enum PixelKind
{
    /// <summary>8-bit colours in gamma space.</summary>
    Color,
    /// <summary>8-bit values that reach the shader unchanged.</summary>
    Data,
    /// <summary>One 8-bit value per texel, unchanged.</summary>
    Byte,
    /// <summary>Four 16-bit values between 0 and 1 per texel, unchanged.</summary>
    Data16,
    /// <summary>Four 16-bit floats per texel.</summary>
    Half,
    /// <summary>One 16-bit float per texel.</summary>
    HalfOne,
    /// <summary>Four 32-bit floats per texel.</summary>
    Float,
    /// <summary>One 32-bit float per texel.</summary>
    FloatOne,
}

/// <summary>What the graphics card calls each kind.</summary>
internal static class PixelKinds
{
    /// <summary>Bytes in a texel.</summary>
    public static int Size(this PixelKind kind) => kind switch
    {
        PixelKind.Byte => 1,
        PixelKind.HalfOne => 2,
        PixelKind.Half or PixelKind.Data16 => 8,
        PixelKind.Float => 16,
        _ => 4,
    };

    public static (InternalFormat Inside, PixelFormat Format, PixelType Type) OnCard(this PixelKind kind) => kind switch
    {
        PixelKind.Color    => (InternalFormat.Srgb8Alpha8, PixelFormat.Rgba, PixelType.UnsignedByte),
        PixelKind.Data     => (InternalFormat.Rgba8,       PixelFormat.Rgba, PixelType.UnsignedByte),
        PixelKind.Byte     => (InternalFormat.R8,          PixelFormat.Red,  PixelType.UnsignedByte),
        PixelKind.Data16   => (InternalFormat.Rgba16,      PixelFormat.Rgba, PixelType.UnsignedShort),
        PixelKind.Half     => (InternalFormat.Rgba16f,     PixelFormat.Rgba, PixelType.HalfFloat),
        PixelKind.HalfOne  => (InternalFormat.R16f,        PixelFormat.Red,  PixelType.HalfFloat),
        PixelKind.Float    => (InternalFormat.Rgba32f,     PixelFormat.Rgba, PixelType.Float),
        _                  => (InternalFormat.R32f,        PixelFormat.Red,  PixelType.Float),
    };
}
