namespace Tarnwel;

/// <summary>
/// Turns the particles and puffs of a jet into pictures on the graphics card. All jets share its targets: each layer is
/// finished before the next begins. Every pass covers only the rectangle in which there is something.
/// </summary>
public static class JetGpu
{
    /// <summary>Size of a layer and of all targets, in pixels.</summary>
    public const int W = 640, H = 448;

    /// <summary>Passes of the material.</summary>
    const int SPLAT = 0, BLUR = 1, HEAT = 2, SEED = 3, COLOR = 4, DOTS = 5, PUFF = 6, DSUM = 7, SHADE = 8;

    /// <summary>Radius of each blur in pixels. The wide glow is the near one, blurred once more.</summary>
    const int SOFTEN = 1, NEAR_GLOW = 2, WIDE_GLOW = 5;

    static readonly int CANVAS = Shaders.Id("_JCanvas"), RECT = Shaders.Id("_JRect"), BLUR_ID = Shaders.Id("_JBlur"),
        SRC = Shaders.Id("_JSrc"), SRC2 = Shaders.Id("_JSrc2"), SRC3 = Shaders.Id("_JSrc3");

    [Lasting(Because.SCRATCH)] static readonly CommandList cmd = new();
    [Lasting(Because.ONCE)] static bool tried;
    [Lasting(Because.ASSET)] static Material mat;

    // Flame: what the particles add up to (fieldA and B), its heat, the part that is hot enough to glow (seed), and that blurred.
    // Smoke: the density of each kind, the light on its lumps, the density of all kinds together (dsum), and that blurred.
    [Lasting(Because.ASSET)] static RenderTexture fieldA, fieldB, heat, seed, tmp, glow1, glow2, dens, lump, dsum, dblur;
    [Lasting(Because.ASSET)] static Texture solidTex;

    /// <summary>True if jets can be drawn. Otherwise only <see cref="Canvas"/> may be called.</summary>
    public static bool Ready
    {
        get
        {
            Ensure();
            return mat.Lives();
        }
    }

    /// <summary>A clear picture for one layer of a jet, which owns it.</summary>
    public static RenderTexture Canvas(string name) => new(W, H) { Name = name };

    /// <summary>Begins a layer. The jet then adds its own values.</summary>
    /// <param name="ox">World x of the layer's lower left corner.</param>
    /// <param name="oy">World y of that corner.</param>
    public static CommandList Begin(int ox, int oy)
    {
        Ensure();
        cmd.Clear();
        cmd.SetGlobal(CANVAS, new Vector4(W, H, ox, oy));
        return cmd;
    }

    /// <summary>Marks the pixels of the rectangle that flame can't be in, for the next call of <see cref="Fire"/>.</summary>
    /// <param name="inSolid">Is given a pixel of the layer, counted from its lower left corner.</param>
    public static void Solids(Func<int, int, bool> inSolid, RectInt r)
    {
        Ensure();
        var solidBytes = solidTex.Bytes;
        solidBytes.Clear();
        for (int y = r.Y; y < r.Top; y++)
            for (int x = r.X; x < r.Right; x++)
                if (inSolid(x, y)) solidBytes[y * W + x] = 255;
        solidTex.Apply();
    }

    /// <summary>Draws a jet's flame with its glow, and its sparks (dots).</summary>
    /// <param name="field">Pixels of the layer that the flame covers; empty for sparks alone.</param>
    /// <param name="solids">Whether <see cref="Solids"/> was called for this flame.</param>
    public static void Fire(Mesh particles, Mesh dots, RectInt field, bool solids, RenderTexture into)
    {
        bool burns = field.W > 0 && field.H > 0;
        if (burns)
        {
            Target(fieldA, clear: true);
            cmd.Draw(particles, Matrix4x4.Identity, mat, SPLAT);
            Blur(fieldA, fieldB, fieldA, field, SOFTEN);
            Target(heat);
            Pass(HEAT, field, fieldA, solids ? solidTex : Texture.Black);
            Target(seed);
            Pass(SEED, field, heat);
            Blur(seed, tmp, glow1, field, NEAR_GLOW);
            Blur(glow1, tmp, glow2, field, WIDE_GLOW);
        }
        Target(into, clear: true);
        if (burns) Pass(COLOR, field, heat, glow1, glow2);
        if (dots is { VertexCount: > 0 }) cmd.Draw(dots, Matrix4x4.Identity, mat, DOTS);
        Run();
    }

    public static void Smoke(Mesh puffs, RectInt rect, RenderTexture into)
    {
        bool smokes = rect.W > 0 && rect.H > 0;
        if (smokes)
        {
            cmd.SetTarget(dens, lump);
            cmd.ClearColor(default);
            cmd.Draw(puffs, Matrix4x4.Identity, mat, PUFF);
            Target(dsum);
            Pass(DSUM, rect, dens);
            Blur(dsum, tmp, dblur, rect, SOFTEN);
        }
        Target(into, clear: true);
        if (smokes) Pass(SHADE, rect, dens, lump, dblur);
        Run();
    }

    static void Ensure()
    {
        if (!tried && !App.Batch)
        {
            tried = true;
            mat = GpuPicture.LoadMaterial("Materials/JetField",
                "Пламя: шейдер Morrowgate/JetField недоступен или видеокарта не копирует текстуры");
        }
        if (mat.Lives() && !TargetsLive) MakeTargets();
    }

    /// <summary>
    /// False if a target has been destroyed. One that is only released comes back by itself when it is next used.
    /// </summary>
    static bool TargetsLive => fieldA.Lives() && fieldB.Lives() && heat.Lives() && seed.Lives() && tmp.Lives() && glow1.Lives()
        && glow2.Lives() && dens.Lives() && lump.Lives() && dsum.Lives() && dblur.Lives() && solidTex.Lives();

    static void MakeTargets()
    {
        var fourChannels = RenderTexture.CanRender(PixelKind.Half) ? PixelKind.Half : PixelKind.Float;
        var oneChannel = RenderTexture.CanRender(PixelKind.HalfOne) ? PixelKind.HalfOne : fourChannels;
        Make(ref fieldA, fourChannels, "jet_field_a");
        Make(ref fieldB, fourChannels, "jet_field_b");
        Make(ref heat, oneChannel, "jet_heat");
        Make(ref seed, oneChannel, "jet_seed");
        Make(ref tmp, oneChannel, "jet_tmp");
        Make(ref glow1, oneChannel, "jet_glow1");
        Make(ref glow2, oneChannel, "jet_glow2");
        Make(ref dens, fourChannels, "jet_dens");
        Make(ref lump, fourChannels, "jet_lump");
        Make(ref dsum, oneChannel, "jet_dsum");
        Make(ref dblur, oneChannel, "jet_dblur");
        if (!solidTex.Lives()) solidTex = new(W, H, PixelKind.Byte) { Name = "jet_solid" };
    }

    static void Make(ref RenderTexture target, PixelKind kind, string name)
    {
        if (!target.Lives()) target = new(W, H, kind) { Name = name };
    }

    static void Target(RenderTexture target, bool clear = false)
    {
        cmd.SetTarget(target);
        if (clear) cmd.ClearColor(default);
    }

    static void Pass(int pass, RectInt r, Texture src, Texture src2 = null, Texture src3 = null)
    {
        cmd.SetGlobal(RECT, new Vector4(r.X, r.Y, r.Right - 1, r.Top - 1));
        cmd.SetGlobal(SRC, src);
        cmd.SetGlobal(SRC2, src2);
        cmd.SetGlobal(SRC3, src3);
        cmd.Draw(Mesh.UnitQuad, GpuPicture.Over(r), mat, pass);
    }

    /// <summary>
    /// Blurs along the rows, then along the columns. The result is as smooth as that of a box blur of this radius, done twice.
    /// </summary>
    static void Blur(RenderTexture src, RenderTexture via, RenderTexture dst, RectInt r, int radius)
    {
        cmd.SetGlobal(BLUR_ID, new Vector4(1, 0, radius, 0));
        Target(via);
        Pass(BLUR, r, src);
        cmd.SetGlobal(BLUR_ID, new Vector4(0, 1, radius, 0));
        Target(dst);
        Pass(BLUR, r, via);
    }

    static void Run()
    {
        long began = FrameProf.Start();
        cmd.Run();
        FrameProf.Add(FrameProf.GPU, began);
    }
}
