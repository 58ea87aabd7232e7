using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

public enum Filtering { Point, Smooth, SmoothMips }

/// <summary>A picture. Row 0 is the bottom one, everywhere.</summary>
public class Texture : Asset
{
    /// <summary>
    /// The pixels in main memory; null until somebody asks for them. Once the game has given them up, they are null again or only
    /// for the texture's own use: see <see cref="Apply"/>.
    /// </summary>
    byte[]? copy;

    /// <summary>What a loaded picture has instead of the copy, until somebody asks for all its pixels.</summary>
    PackedPixels? packed;

    /// <summary>Whether the game has given up its copy, and whether the graphics card has drawn into the texture.</summary>
    bool dropped, drawnInto;

    /// <summary>Version of the pixels, and those that its own texture and the shared pages hold; 0 while it isn't there.</summary>
    int version = 1, ownVersion, pageVersion;

    /// <summary>Its own texture on the graphics card, and its place on the shared pages. It may have both.</summary>
    uint own;
    PagePlace place;

    /// <summary>The filter, and whether it repeats, as the graphics card was last told.</summary>
    (Filtering, bool) sampling = NotTold;
    static (Filtering, bool) NotTold => ((Filtering)(-1), false);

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
    bool HasColors => Kind is PixelKind.Color or PixelKind.Data;

    /// <summary>Whether the pixels can be read and written on the processor.</summary>
    public virtual bool Readable => !dropped;

    /// <summary>Opaque white, 4 × 4 pixels.</summary>
    public static Texture White { get; } = OneColor("white", new(255, 255, 255));
    public static Texture Black { get; } = OneColor("black", new(0, 0, 0));

    /// <summary>Transparent. Shaders get it for a missing texture, but White for a missing main one or missing lights.</summary>
    internal static Texture Nothing { get; } = OneColor("nothing", default);
    public static int MaxSize => Gl.MaxSize;

    /// <summary>The pixels themselves, to read and to change; call <see cref="Apply"/> afterwards.</summary>
    public Span<Color32> Pixels => HasColors ? MemoryMarshal.Cast<byte, Color32>(Bytes) : default;
    public Span<byte> Bytes => Readable ? Copy : default;
    public Span<float> Floats => Kind is PixelKind.Float or PixelKind.FloatOne ? MemoryMarshal.Cast<byte, float>(Bytes) : default;
    public Span<Half> Halves => Kind is PixelKind.Half or PixelKind.HalfOne ? MemoryMarshal.Cast<byte, Half>(Bytes) : default;

    byte[] Copy
    {
        get
        {
            copy ??= Unpacked();
            packed = null;
            return copy;
        }
    }

    byte[] Unpacked()
    {
        byte[] pixels = new byte[Width * Height * Kind.Size()];
        for (int y = 0; y < Height && packed is not null; y++)
            packed.CopyRow(0, y, MemoryMarshal.Cast<byte, Color32>(pixels.AsSpan()).Slice(y * Width, Width));
        return pixels;
    }

    /// <summary>Copies pixels from the one at (x, y) to the right until "to" is full. All must lie in that row.</summary>
    internal void CopyRow(int x, int y, Span<Color32> to)
    {
        if (packed is not null) packed.CopyRow(x, y, to);
        else MemoryMarshal.Cast<byte, Color32>(Copy).Slice(x + y * Width, to.Length).CopyTo(to);
    }

    public Color32 this[int x, int y]
    {
        get
        {
            Color32 pixel = default;
            if (HasColors && Readable && x >= 0 && y >= 0 && x < Width && y < Height) CopyRow(x, y, new(ref pixel));
            return pixel;
        }
        set { if (x >= 0 && y >= 0 && x < Width && y < Height && Pixels is { Length: > 0 } p) p[x + y * Width] = value; }
    }

    /// <summary>
    /// A picture painted in code: the function gives the colour at (x, y), and is asked row by row from the bottom.
    /// </summary>
    public static Texture Painted(
        string name, int width, int height, Func<int, int, Color32> color, Filtering filter = Filtering.Point)
    {
        var texture = new Texture(width, height) { Name = name, Filter = filter };
        var pixels = texture.Pixels;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                pixels[x + y * width] = color(x, y);
        return texture;
    }

    /// <summary>A picture with a copy of these pixels, bottom row first.</summary>
    public static Texture Painted(
        string name, int width, int height, ReadOnlySpan<Color32> pixels, Filtering filter = Filtering.Point)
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

    /// <summary>Returns a copy of a part; null if it can't be read.</summary>
    public Color32[]? Read(RectInt part)
    {
        if (part.X < 0 || part.Y < 0 || part.W < 0 || part.H < 0 || part.Right > Width || part.Top > Height) return null;
        if (!HasColors) return null;
        // Even after the copy was dropped, reading must give the pixels that the game put in, so without a graphics card the
        // copy is kept.
        bool atHand = copy is not null || packed is not null || Readable;
        var card = atHand ? [] : ReadBack.Now(this);
        if (!atHand && card.Length == 0) return null;
        var pixels = new Color32[part.W * part.H];
        for (int i = 0, y = part.Y; y < part.Top; y++, i += part.W)
            if (atHand) CopyRow(part.X, y, pixels.AsSpan(i, part.W));
            else card.AsSpan(part.X + y * Width, part.W).CopyTo(pixels.AsSpan(i));
        return pixels;
    }

    /// <summary>Copies one part, which must lie inside; false when it has to be read from the graphics card.</summary>
    public bool TryRead(RectInt part, Span<Color32> to)
    {
        if (!HasColors || !Readable) return false;
        for (int y = part.Y; y < part.Top; y++) CopyRow(part.X, y, to.Slice((y - part.Y) * part.W, part.W));
        return true;
    }

    /// <summary>
    /// How opaque each pixel of a part is, which must lie inside; null when it has to be read from the graphics card.
    /// </summary>
    public byte[]? ReadAlpha(RectInt part)
    {
        if (!HasColors || !Readable) return null;
        byte[] alpha = new byte[part.W * part.H];
        var rented = ArrayPool<Color32>.Shared.Rent(part.W);
        var row = rented.AsSpan(0, part.W);
        for (int y = part.Y, i = 0; y < part.Top; y++)
        {
            CopyRow(part.X, y, row);
            foreach (var pixel in row) alpha[i++] = pixel.A;
        }
        ArrayPool<Color32>.Shared.Return(rented);
        return alpha;
    }

    /// <summary>A number that changes whenever the game changes the pixels, but not when the graphics card draws into them.</summary>
    internal int Version => version;

    /// <summary>Whether nothing shows through a part; false when the pixels aren't at hand.</summary>
    internal bool IsSolid(Rect part)
    {
        if (Kind != PixelKind.Color || copy is null && packed is null) return false;
        int left = Math.Max(0, (int)part.X), right = Math.Min(Width, (int)MathF.Ceiling(part.Right));
        int bottom = Math.Max(0, (int)part.Y), top = Math.Min(Height, (int)MathF.Ceiling(part.Top));
        if (right <= left || top <= bottom) return false;
        if (packed is not null) return packed.IsSolid(left, right, bottom, top);
        var pixels = MemoryMarshal.Cast<byte, Color32>(copy);
        for (int y = bottom; y < top; y++)
            foreach (var pixel in pixels.Slice(y * Width + left, right - left))
                if (pixel.A < PackedPixels.OPAQUE) return false;
        return true;
    }

    /// <summary>The box around all visible pixels of a part, from the part's lower left corner; null if it isn't known.</summary>
    internal RectInt? InkIn(RectInt part)
    {
        if (packed is null || part.X < 0 || part.Y < 0 || part.Right > Width || part.Top > Height) return null;
        var (x, y, wide, high) = packed.InkIn(part.X, part.Right, part.Y, part.Top);
        return new(x, y, wide, high);
    }

    /// <summary>How high the columns of a part reach; null if it isn't a loaded picture.</summary>
    internal Silhouette? SilhouetteOf(RectInt part)
    {
        if (packed is null || part.X < 0 || part.Y < 0 || part.W <= 0 || part.Right > Width || part.Top > Height) return null;
        return new(this, part);
    }

    /// <summary>
    /// Call this after a change of the pixels: the graphics card then gets them before it next draws the texture. With
    /// "dropCopy", those in main memory are no longer needed: Pixels is empty from then on, but Read still works.
    /// </summary>
    public void Apply(bool dropCopy = false)
    {
        if (pageVersion == version) changed.Add(this);
        version++;
        if (!dropCopy || dropped) return;
        // Small pictures keep the copy anyway: they may have to move to the shared pages later.
        if (Gl.Ready && !CanBeOnPages)
        {
            _ = Handle;   // uploads the pixels
            copy = null;
        }
        dropped = true;
    }

    /// <summary>Takes over the picture in a PNG or JPEG file's bytes, with its size; false when it is damaged.</summary>
    /// <param name="most">Pixels; a larger picture counts as damaged, and is not unpacked.</param>
    public bool Decode(byte[] file, int most = int.MaxValue)
    {
        if (!HasColors || most < int.MaxValue && !(Picture.PixelsIn(file) <= most)) return false;
        if (!Picture.TryDecode(file, out var pixels, out int width, out int height)) return false;
        TakeOver(pixels, width, height);
        return true;
    }

    /// <summary>Replaces size and pixels. The array is the texture's own from now on.</summary>
    public void TakeOver(byte[] pixels, int width, int height)
    {
        if ((width, height) != (Width, Height)) Forget();
        (Width, Height, copy, packed, dropped, drawnInto) = (width, height, pixels, null, false, false);
        version++;
    }

    internal static Texture Loaded(string name, PackedPixels pixels) =>
        new(pixels.Width, pixels.Height) { Name = name, packed = pixels };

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
        bool renewed = ownVersion != 0;
        ownVersion = version;
        if (dropped && copy is null && packed is null) return;
        if (renewed)
        {
            // The card may still be drawing with the old picture, and changing that one would wait for it.
            FrameBuffers.Drop(own);
            Gl.Delete(own);
            (own, sampling) = (Gl.Api.GenTexture(), NotTold);
        }
        var (inside, format, type) = Kind.OnCard();
        Gl.Edit(TextureTarget.Texture2D, own);
        fixed (byte* data = packed is null ? Copy : null)
            Gl.Api.TexImage2D(TextureTarget.Texture2D, 0, inside, (uint)Width, (uint)Height, 0, format, type, data);
        if (packed is not null) SendPacked(packed);
        if (Mips) Gl.Api.GenerateMipmap(TextureTarget.Texture2D);
        Counters.UploadedBytes += Width * Height * Kind.Size();
    }

    /// <summary>Sends the pixels some rows at a time, as getting memory for all of them can take longer than a frame.</summary>
    unsafe void SendPacked(PackedPixels from)
    {
        int most = Pages.Rows.Length / Width;
        for (int low = 0; low < Height; low += most)
        {
            int count = Math.Min(most, Height - low);
            for (int row = 0; row < count; row++) from.CopyRow(0, low + row, Pages.Rows.AsSpan(row * Width, Width));
            fixed (Color32* data = Pages.Rows)
                Gl.Api.TexSubImage2D(TextureTarget.Texture2D, 0, 0, low, (uint)Width, (uint)count,
                    PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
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
        var larger = Filter == Filtering.Point ? TextureMagFilter.Nearest : TextureMagFilter.Linear;
        var wrap = Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, (int)smaller);
        Set(TextureParameterName.TextureMagFilter, (int)larger);
        Set(TextureParameterName.TextureWrapS, (int)wrap);
        Set(TextureParameterName.TextureWrapT, (int)wrap);
        if (!Mips) Set(TextureParameterName.TextureMaxLevel, 0);

        static void Set(TextureParameterName name, int value) => Gl.Api.TexParameter(TextureTarget.Texture2D, name, value);
    }

    /// <summary>
    /// Where the picture lies on the shared pages. It is put there, or brought up to date, if need be. False when it has to be
    /// drawn as a texture of its own, as when it is too large, repeats, or is Restless.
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

    /// <summary>Pictures on the shared pages that have changed since the last frame was drawn.</summary>
    static readonly List<Texture> changed = [];

    /// <summary>
    /// Sends changed pictures to the shared pages. This comes before a frame's first sprite: later the card would be drawing
    /// from the pages, and each change would wait for that.
    /// </summary>
    internal static void RefreshPages()
    {
        foreach (var texture in changed)
            if (texture.pageVersion != 0) texture.OnPages(out _);
        changed.Clear();
    }

    /// <summary>
    /// Number of times that the picture on the pages has changed without a frame of rest between them, and the frame of the last
    /// change.
    /// </summary>
    int changes, changedIn;

    /// <summary>
    /// Whether the picture was once repainted in many frames in a row. The card can't change a page before it has drawn all that
    /// is on it, and everything would wait for that; so such a picture has a texture of its own from then on, even if it rests.
    /// </summary>
    bool Restless => changes >= MANY_CHANGES;

    /// <summary>Number of changes in a row after which the next one is expected too.</summary>
    const int MANY_CHANGES = 8;

    bool CanBeOnPages => !drawnInto && !gone && Kind == PixelKind.Color && !Repeat && !Mips && Pages.Fits(Width, Height);

    bool MoveToPages()
    {
        if (!CanBeOnPages || Restless) return false;
        if (pageVersion != 0)
        {
            (changes, changedIn) = (Time.Frame - changedIn <= 1 ? changes + 1 : 0, Time.Frame);
            if (Restless)
            {
                Pages.GiveBack(place, Width, Height);
                pageVersion = 0;
                return false;
            }
        }
        if (pageVersion == 0) place = Pages.Take(Width, Height);
        pageVersion = version;
        Pages.Upload(place, this);
        return true;
    }

    /// <summary>
    /// Called when the graphics card has drawn into this texture, so that the copy in main memory is out of date.
    /// </summary>
    internal void WasDrawnInto()
    {
        if (drawnInto || this is RenderTexture) return;
        if (pageVersion != 0) Pages.GiveBack(place, Width, Height);
        (copy, packed, dropped, drawnInto, pageVersion) = (null, null, true, true, 0);
    }

    /// <summary>Gives back what it holds on the graphics card.</summary>
    private protected virtual void Forget()
    {
        if (Gl.Ready)
        {
            if (pageVersion != 0) Pages.GiveBack(place, Width, Height);
            if (own != 0) FrameBuffers.Drop(own);
            Gl.Delete(own);
        }
        (own, ownVersion, pageVersion, sampling) = (0, 0, 0, NotTold);
    }

    internal override void Destroy()
    {
        Forget();
        (copy, packed) = (null, null);
        base.Destroy();
    }
}
