using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>A texture that cameras and command lists draw into. Its picture stays until it is drawn over.</summary>
public sealed unsafe class RenderTexture : Texture
{
    static readonly List<RenderTexture> pool = [];

    /// <summary>The graphics card's numbers of the picture, and of its buffer for depth and stencil; 0 for none.</summary>
    uint picture, depth;

    public RenderTexture(int width, int height, PixelKind kind = PixelKind.Color, bool depth = false, bool mips = false)
        : base(width, height, kind, mips) => HasDepth = depth;

    /// <summary>Whether it has a buffer for depth (24 bits) and stencil (8 bits).</summary>
    public bool HasDepth { get; private set; }
    public override bool Readable => false;

    /// <summary>Whether it exists on the graphics card; false before its first use.</summary>
    public bool Created => picture != 0;

    /// <summary>Makes it on the graphics card, fully transparent.</summary>
    public void Create()
    {
        if (Created || !Gl.Ready || !this.Lives()) return;
        picture = Gl.Api.GenTexture();
        var (inside, format, type) = Kind.OnCard();
        Gl.Edit(TextureTarget.Texture2D, picture);
        Gl.Api.TexImage2D(TextureTarget.Texture2D, 0, inside, (uint)Width, (uint)Height, 0, format, type, null);
        if (Mips) Gl.Api.GenerateMipmap(TextureTarget.Texture2D);
        SetSampling(picture);
        if (HasDepth) AddDepth();
        FrameBuffers.Clear(this);
    }

    /// <summary>Adds the buffer for depth and stencil if it is missing, since masks need it.</summary>
    internal void NeedDepth()
    {
        if (HasDepth) return;
        HasDepth = true;
        if (!Created) return;
        AddDepth();
        FrameBuffers.Drop(picture);
    }

    void AddDepth()
    {
        depth = Gl.Api.GenRenderbuffer();
        Gl.Api.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        Gl.Api.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)Width, (uint)Height);
    }

    internal uint DepthBuffer => depth;

    internal override uint Handle
    {
        get
        {
            Create();
            RefreshSampling(picture);
            return picture;
        }
    }

    internal override bool OnPages(out PagePlace where)
    {
        where = default;
        return false;
    }

    private protected override void Forget()
    {
        if (Gl.Ready && Created)
        {
            FrameBuffers.Drop(picture);
            Gl.Delete(picture);
            if (depth != 0) Gl.Api.DeleteRenderbuffer(depth);
        }
        (picture, depth) = (0, 0);
        base.Forget();
    }

    /// <summary>Returns a target from a pool, for GiveBack after use. It may still show what its last user drew.</summary>
    public static RenderTexture Borrow(int width, int height, PixelKind kind = PixelKind.Color)
    {
        int i = 0;
        while (i < pool.Count && (pool[i].Width != width || pool[i].Height != height || pool[i].Kind != kind)) i++;
        if (i == pool.Count) return new(width, height, kind) { Name = "borrowed" };
        var target = pool[i];
        pool.RemoveAt(i);
        (target.Filter, target.Repeat) = (Filtering.Point, false);
        return target;
    }

    /// <summary>Puts a borrowed target into the pool. Beyond eight, the one that has lain there longest is destroyed.</summary>
    public static void GiveBack(RenderTexture target)
    {
        const int KEPT = 8;
        if (!target.Lives() || pool.Contains(target)) return;
        pool.Add(target);
        if (pool.Count <= KEPT) return;
        pool[0].DiscardNow();
        pool.RemoveAt(0);
    }

    public static bool CanRender(PixelKind kind) => Gl.Ready && FrameBuffers.Works(kind);

    /// <summary>Whether <see cref="CommandList.Copy"/> works.</summary>
    public static bool CanCopy => Gl.Ready;

    /// <summary>Reads the picture back now, into a texture that takes its size.</summary>
    public bool ReadInto(Texture texture) => ReadBack.Into(this, texture);

    /// <summary>Reads the picture back within the next frames.</summary>
    public ReadBack ReadLater() => new(this);
}
