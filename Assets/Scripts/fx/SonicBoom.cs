namespace Tarnwel;

/// <summary>
/// The cone of mist that a rocket leaves when it breaks the sound barrier. A shader paints it into one picture that all booms
/// share, and a lit sprite shows that over the rocket's nose.
/// </summary>
[NotSaved("вспышка в полёте: живёт доли секунды")]
public sealed class SonicBoom : Component
{
    /// <summary>Size of the picture.</summary>
    public const int W = 520, H = 640;

    /// <summary>Pixels from the picture's upper edge down to the rocket's nose.</summary>
    public const int NOSE = 40;

    /// <summary>Seconds for which the cone is seen, as in SonicBoom.glsl.</summary>
    public const float LIFE = 0.75f;

    /// <summary>The noise that tears the mist: its side and the side of one of its cells, in texels.</summary>
    const int NOISE = 256, NOISE_CELL = 8;
    const int NOISE_SEED = 17;

    /// <summary>Values of the shader. _BAge holds the boom's age and the picture's measures: see SonicBoom.glsl.</summary>
    static readonly int B_NOISE = Shaders.Id("_BNoise"), B_AGE = Shaders.Id("_BAge");

    /// <summary>Whether Prewarm has tried the graphics card. If it failed once, it isn't tried again.</summary>
    [Lasting(Because.ASSET)] static bool gpuTried;
    [Lasting(Because.ASSET)] static Material mat;

    /// <summary>tex: the picture that the sprites show. rt: the target in which the shader paints it.</summary>
    [Lasting(Because.ASSET)] static Texture noiseTex, tex;
    [Lasting(Because.ASSET)] static RenderTexture rt;
    [Lasting(Because.ASSET)] static Sprite sprite;
    [Lasting(Because.SCRATCH)] static readonly CommandList cmd = new();

    RocketBody body;

    /// <summary>Seconds since the burst.</summary>
    float age;

    /// <summary>Gets everything ready; false when the graphics card can't show it.</summary>
    public static bool Prewarm()
    {
        if (mat.Lives()) return true;
        if (gpuTried || App.NoGraphics) return false;
        gpuTried = true;
        if (Assets.Load<Material>("Materials/SonicBoom") is not { Supported: true } material || !RenderTexture.CanCopy)
        {
            Log.Error("Сверхзвук: шейдер Morrowgate/SonicBoom недоступен или видеокарта не копирует текстуры");
            return false;
        }
        mat = material;
        noiseTex = new(NOISE, NOISE, PixelKind.FloatOne) { Name = "sonic_noise", Repeat = true };
        Noise().CopyTo(noiseTex.Floats);
        noiseTex.Apply(dropCopy: true);
        tex = new(W, H) { Name = "sonic_boom" };
        tex.Apply();
        sprite = Sprite.Whole(tex, new(0.5f, 1));
        // A cone of that age is over, so this paints an empty picture.
        Paint(LIFE + 1);
        return true;
    }

    public static void Burst(SceneObject parent, RocketBody body, int order)
    {
        if (!Prewarm()) return;
        var go = parent.AddSprite("sonic_boom", World.LitMaterial, order, sprite).Object;
        OrbitView.Add(go);
        var boom = go.Add<SonicBoom>();
        boom.body = body;
        boom.Follow();
        Paint(age: 0);
    }

    protected override void OnLate()
    {
        age += Time.Delta;
        Follow();
        Paint(age);
        if (age > LIFE) Object.Discard();
    }

    /// <summary>Makes soft noise from 0 to 1 that repeats at the edges.</summary>
    internal static float[] Noise()
    {
        const int CELLS = NOISE / NOISE_CELL;
        var (random, lattice, values) = (new Random(NOISE_SEED), new float[CELLS * CELLS], new float[NOISE * NOISE]);
        for (int i = 0; i < lattice.Length; i++) lattice[i] = random.NextSingle();
        for (int i = 0; i < values.Length; i++)
        {
            int x = i % NOISE, y = i / NOISE;
            values[i] = Maths.Smooth(Along(y / NOISE_CELL, x), Along(y / NOISE_CELL + 1, x), Within(y));
        }
        return values;

        float Along(int row, int x) => Maths.Smooth(Knot(row, x / NOISE_CELL), Knot(row, x / NOISE_CELL + 1), Within(x));
        float Knot(int row, int column) => lattice[row % CELLS * CELLS + column % CELLS];
        static float Within(int pixel) => pixel % NOISE_CELL / (float)NOISE_CELL;
    }

    void Follow() => Object.Position = new(body.X, body.Y + RocketBody.H + NOSE);

    static void Paint(float age)
    {
        if (rt.Alive() is not { Created: true })
        {
            rt.Discard();
            rt = new(W, H) { Name = "sonic_boom_rt" };
            rt.Create();
        }
        cmd.Clear();
        cmd.SetTarget(rt);
        cmd.SetView(W, H);
        cmd.ClearColor(Color.Clear);
        cmd.SetGlobal(B_NOISE, noiseTex);
        cmd.SetGlobal(B_AGE, new Vector4(age, W, H, NOSE));
        if (age <= LIFE) cmd.Fill(mat);
        cmd.Copy(rt, tex);
        cmd.Run();
    }
}
