namespace Tarnwel.Engine;

/// <summary>A texture that cameras and command lists draw into.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, PixelKind kind = PixelKind.Color, bool depth = false, bool mips = false)
        : base(width, height, kind, mips) { }

    /// <summary>False before its first use and after its release.</summary>
    public bool Created => false;
    public void Create() { }
    public void Release() { }
    public void MakeMips() { }

    /// <summary>A target from a pool, to give back in the same frame.</summary>
    public static RenderTexture Borrow(int width, int height, PixelKind kind = PixelKind.Color) => new(width, height, kind);
    public static void GiveBack(RenderTexture target) { }

    public static bool CanRender(PixelKind kind) => true;
    public static bool CanBlend(PixelKind kind) => true;

    /// <summary>Reads the picture back now.</summary>
    public bool ReadInto(Texture texture) => false;

    /// <summary>Reads the picture back within the next frames.</summary>
    public ReadBack ReadLater() => new();
}

/// <summary>Pixels on their way back from the graphics card.</summary>
public sealed class ReadBack
{
    public bool Done { get; internal set; }
    public bool Failed { get; internal set; }
    public Color32[] Pixels { get; internal set; } = [];
}
