using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>Where a texture's lower left texel lies on the pages.</summary>
internal readonly record struct PagePlace(int X, int Y, int Layer);

/// <summary>
/// The sheets and small pictures of the game lie together on the layers of one array texture, so that sprites of many sheets go
/// into one draw. A texture moves in when it is first drawn. It leaves when it is destroyed, drawn into or always changing.
/// </summary>
internal static unsafe class Pages
{
    /// <summary>Width and height of a page in texels.</summary>
    public const int SIZE = 2048;

    /// <summary>Texture units from which shaders read the pages: once with hard pixels, once smoothed.</summary>
    public const int HARD_UNIT = 0, SMOOTH_UNIT = 1;
    const int FIRST_LAYERS = 4;

    static readonly List<Shelves> layers = [];
    static uint handle;

    /// <summary>Number of layers that the array texture has room for.</summary>
    static int room;

    /// <summary>
    /// Pixels that are sent to the graphics card at once: some rows of a picture, and if it goes onto a page, its ring with them.
    /// </summary>
    internal static readonly Color32[] Rows = new Color32[32 * SIZE];

    public static uint Handle => handle;

    public static bool Fits(int width, int height) => width <= SIZE && height <= SIZE;

    /// <summary>
    /// Width of the ring around a picture that repeats its edge, so that smoothing doesn't mix in the neighbour. A picture that
    /// fills the page has none.
    /// </summary>
    static int Ring(int width, int height) => width + 2 <= SIZE && height + 2 <= SIZE ? 1 : 0;

    /// <summary>
    /// Reserves room for a picture, on a new layer if no other has any. The picture must fit a page (see Fits): a larger one would
    /// get layer after layer without end.
    /// </summary>
    public static PagePlace Take(int width, int height)
    {
        int ring = Ring(width, height);
        for (int i = 0; ; i++)
        {
            if (i == layers.Count) AddLayer();
            if (layers[i].TryTake(width + 2 * ring, height + 2 * ring, out int x, out int y)) return new(x + ring, y + ring, i);
        }
    }

    public static void GiveBack(PagePlace place, int width, int height)
    {
        int ring = Ring(width, height);
        layers[place.Layer].GiveBack(place.X - ring, place.Y - ring, width + 2 * ring);
    }

    public static void Upload(PagePlace place, Texture texture)
    {
        int width = texture.Width, height = texture.Height, ring = Ring(width, height);
        int across = width + 2 * ring, up = height + 2 * ring, rowsAtOnce = Rows.Length / across;
        Gl.Edit(TextureTarget.Texture2DArray, handle);
        for (int low = 0; low < up; low += rowsAtOnce)
        {
            int count = Math.Min(rowsAtOnce, up - low);
            for (int row = 0; row < count; row++)
            {
                var to = Rows.AsSpan(row * across, across);
                texture.CopyRow(0, Math.Clamp(low + row - ring, 0, height - 1), to.Slice(ring, width));
                if (ring > 0) (to[0], to[^1]) = (to[1], to[^2]);
            }
            fixed (Color32* data = Rows)
                Gl.Api.TexSubImage3D(TextureTarget.Texture2DArray, 0, place.X - ring, place.Y - ring + low, place.Layer,
                    (uint)across, (uint)count, 1, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
        Counters.UploadedBytes += across * up * 4;
    }

    static void AddLayer()
    {
        if (layers.Count == room) Grow(room + Math.Max(FIRST_LAYERS, room / 2));
        layers.Add(new(SIZE));
    }

    static void Grow(int to)
    {
        var gl = Gl.Api;
        uint old = handle;
        handle = gl.GenTexture();
        Gl.Edit(TextureTarget.Texture2DArray, handle);
        gl.TexImage3D(TextureTarget.Texture2DArray, 0, InternalFormat.Srgb8Alpha8, SIZE, SIZE, (uint)to, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMaxLevel, 0);
        if (old == 0)
        {
            SetSampling(HARD_UNIT, TextureMinFilter.Nearest);
            SetSampling(SMOOTH_UNIT, TextureMinFilter.Linear);
        }
        if (old != 0) CopyLayers(old);
        Gl.Delete(old);
        room = to;
    }

    static void SetSampling(int unit, TextureMinFilter filter)
    {
        var gl = Gl.Api;
        uint sampler = gl.GenSampler();
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)filter);
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)filter);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)TextureWrapMode.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)TextureWrapMode.ClampToEdge);
        gl.BindSampler((uint)unit, sampler);
    }

    static void CopyLayers(uint old)
    {
        var gl = Gl.Api;
        var before = Gl.Where;
        uint frame = gl.GenFramebuffer();
        Gl.BindFrame(frame);
        for (int i = 0; i < room; i++)
        {
            gl.FramebufferTextureLayer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, old, 0, i);
            gl.CopyTexSubImage3D(TextureTarget.Texture2DArray, 0, 0, 0, i, 0, 0, SIZE, SIZE);
        }
        Gl.DeleteFrame(frame);
        Gl.GoBack(before);
    }
}
