namespace Tarnwel;

// The graphics card sums the puffs' density, then turns it into pixels of three tones.
public partial class WarlordSmoke
{
    /// <summary>Half the side of the square on which a puff is drawn, in radii of the puff.</summary>
    const float SPREAD = 2.2f;

    /// <summary>Radius of a new puff, and what it gains until it vanishes, as multiples of its size.</summary>
    const float FRESH = 0.7f, GROW = 1.9f;

    /// <summary>Density of a fresh puff, and the power by which it thins out.</summary>
    const float DENSITY = 0.85f, FADE = 1.1f;

    /// <summary>Pixels per second by which the pattern rises through the cloud.</summary>
    const float NOISE_RISE = 16;

    /// <summary>Passes of the material: SPLAT adds up the puffs' density, TONE makes coloured pixels of it.</summary>
    const int SPLAT = 0, TONE = 1;

    /// <summary>The usual colours: dust of a landing, the darkest first.</summary>
    public static readonly Color32[] LANDING = [new(58, 54, 64), new(86, 80, 86), new(118, 110, 108), new(152, 142, 132)];
    static readonly Vector3 WHITE_HOT = new(0.988f, 0.992f, 1);

    static readonly int S_DENS = Shaders.Id("_SDens"), S_NOISE = Shaders.Id("_SNoise"), S_SIZE = Shaders.Id("_SSize"),
        S_TONE = Shaders.Id("_STone");

    [Lasting(Because.SCRATCH)] static readonly CommandList cmd = new();
    [Lasting(Because.ONCE)] static bool gpuTried;
    [Lasting(Because.ASSET)] static Material gpuMat;

    /// <summary>Four colours of the smoke, the darkest first.</summary>
    Color32[] pal;
    GpuPicture picture;
    RenderTexture densRt;
    QuadMesh mesh;

    /// <summary>The noise while it is being made; null once the texture has it.</summary>
    Task<byte[]> noise;
    Texture noiseTex;

    /// <summary>Returns whether smoke can be drawn on this machine. The first call loads its material.</summary>
    public static bool GpuReady()
    {
        if (!gpuTried && !App.Batch)
        {
            gpuTried = true;
            gpuMat = GpuPicture.LoadMaterial("Materials/PixelSmoke",
                "Дым: шейдер Morrowgate/PixelSmoke недоступен или видеокарта не копирует текстуры");
        }
        return gpuMat.Lives();
    }

    void Render()
    {
        if (!GpuReady()) return;
        var box = new PixelBox();
        foreach (var p in puffs) box.Include(Square(p));
        var part = box.Within(w, h);
        if (!picture.Show(part)) return;

        GpuCanvas();
        mesh.Begin();
        foreach (var p in puffs)
            if (p.Amt * DENSITY * Maths.Pow(Left(p), FADE) is > 0 and var density)
                // The shader needs 1 / r² to tell how near to the puff's middle a pixel is.
                mesh.Add(Square(p), new(p.X, p.Y, density, 1 / (Radius(p) * Radius(p))));
        cmd.Clear();
        Target(densRt);
        cmd.Draw(mesh.End(), Matrix4x4.Identity, gpuMat, SPLAT);

        // Rows by which the noise has risen within the field, which has itself moved up by "slid". It repeats after all its rows.
        int scroll = ((int)(clock * NOISE_RISE) - slid) % (NOISE_FIELDS * h);
        cmd.SetGlobal(S_DENS, densRt);
        cmd.SetGlobal(S_NOISE, noiseTex);
        cmd.SetGlobal(S_SIZE, new Vector4(w, h, scroll, slid));
        cmd.SetGlobal(S_TONE, [default, Tone(1), Tone(2), Tone(3)]);
        Target(picture.Canvas);
        cmd.Draw(Mesh.UnitQuad, GpuPicture.Over(part), gpuMat, TONE);

        long began = FrameProf.Start();
        cmd.Run();
        FrameProf.Add(FrameProf.GPU, began);
    }

    /// <summary>Share of a puff's life that is left.</summary>
    static float Left(in Puff p) => p.Life > 0 ? p.Life / p.Max : 0;
    static float Radius(in Puff p) => Math.Max(1, p.Size * ((1 - Left(p)) * GROW + FRESH));

    static RectInt Square(in Puff p)
    {
        float half = Radius(p) * SPREAD;
        int x = (int)(p.X - half), y = (int)(p.Y - half);
        return new(x, y, (int)(p.X + half) + 1 - x, (int)(p.Y + half) + 1 - y);
    }

    /// <summary>
    /// Returns a tone of the smoke, 1 to 3. The palette's darkest colour isn't shown itself: it only darkens the first.
    /// </summary>
    Vector4 Tone(int t)
    {
        static Vector3 Rgb(Color32 c) => new Vector3(c.R, c.G, c.B) / 255;
        var tone = Vector3.Lerp(Rgb(pal[t]), WHITE_HOT, Maths.Clamp01(Warm));
        return new(t == 1 ? (tone + Rgb(pal[0])) / 2 : tone, 1);
    }

    static void Target(RenderTexture target)
    {
        cmd.SetTarget(target);
        cmd.ClearColor(default);
    }

    /// <summary>Makes the puffs' mesh and the textures of density and noise when they are first needed.</summary>
    void GpuCanvas()
    {
        if (!densRt.Lives())
        {
            var kind = RenderTexture.CanRender(PixelKind.FloatOne) ? PixelKind.FloatOne : PixelKind.HalfOne;
            OwnedAssets.Hold(Object, densRt = new(w, h, kind) { Name = Object.Name + "_dens" });
        }
        if (noise == null) return;
        mesh = new(Object, Object.Name + "_puffs");
        noiseTex = NoisePicture();
        noise = null;
    }
}
