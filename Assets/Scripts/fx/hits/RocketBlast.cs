namespace Tarnwel;

/// <summary>The explosion of a rocket. Its material moves it; here it only gets older.</summary>
public sealed partial class RocketBlast : Component
{
    /// <summary>The white star at first: its seconds, and the length of its rays in pixels.</summary>
    const float STAR_LIFE = 0.1f, STAR_LEN = 24;

    /// <summary>The ball of fire: its radius in pixels, its seconds, and how many pixels it rises.</summary>
    const float CORE_R = 8, CORE_LIFE = 0.35f, CORE_RISE = 6;

    /// <summary>Number of the smaller balls that follow, their radius in pixels, and their distance from the middle.</summary>
    const int POPS = 5;
    const float POP_R0 = 4.5f, POP_R1 = 7, POP_D0 = 7, POP_D1 = 15;

    /// <summary>Seconds from one of them to the next, and how many pixels they rise.</summary>
    const float POP_STEP = 0.055f, POP_RISE = 8;

    /// <summary>Seconds after which all is over.</summary>
    const float LIFE = 0.75f;

    /// <summary>Least size of an explosion; 1 is the usual one.</summary>
    const float SMALLEST = 0.3f;
    const int ORDER = Entity.ORDER_SHOT;

    /// <summary>How far a ball's ragged edge reaches beyond its radius.</summary>
    const float RAGS = 1.6f;

    static readonly int S_T = Shaders.Id("_T");
    [Lasting(Because.ASSET)] static Material source;

    /// <summary>How strongly and how far it lights what is near, and how quickly that fades.</summary>
    const float SHINE = 2.2f, SHINE_REACH = 0.75f, SHINE_FADE = 7;

    Material mat;
    Mesh mesh;
    Light2D glow;
    float clock;

    /// <param name="extras">True to add dust, sparks and smoke.</param>
    public static void Play(Vector2 at, bool onCreature, bool ground, float size = 1, bool extras = true)
    {
        if (!World.I.Lives() || !World.I.Stage.Lives()) return;
        if (!source.Lives()) source = Assets.Load<Material>("Materials/Blast");
        if (source.Lives() && source.Supported)
            new SceneObject("RocketBlast", World.I.Stage).Add<RocketBlast>().Build(at, onCreature, ground, size);
        if (extras) Surround(at, onCreature, ground);
    }

    void Build(Vector2 at, bool tint, bool ground, float size)
    {
        size = Math.Max(size, SMALLEST);
        float seed = Vary(1, 200), creature = tint ? 1 : 0, g = ground ? 1 : 0;
        var squares = Squares.Begin();
        var middle = at + new Vector2(0, 2);
        squares.Add(middle, size * STAR_LEN + 2, new(0, STAR_LIFE, size * STAR_LEN, 0), new(seed, creature, g, 0));
        squares.Add(middle, size * (CORE_RISE + RAGS * CORE_R), new(0, CORE_LIFE, size * CORE_R, 1), new(seed + 17, creature, g, size * CORE_RISE));
        for (int i = 0; i < POPS; i++)
        {
            float angle = ground ? Vary(0.2f, Maths.PI - 0.2f) : Vary(0, 2 * Maths.PI), far = Vary(POP_D0, POP_D1),
                r = Vary(POP_R0, POP_R1);
            float up = ground ? Math.Abs(Maths.Sin(angle)) : 0.8f * Maths.Sin(angle);
            squares.Add(middle + new Vector2(Maths.Cos(angle), up) * size * far, size * (POP_RISE + RAGS * r),
                new(0.05f + i * POP_STEP, Vary(0.3f, 0.45f), size * r, 1), new(seed + 31 + 13 * i, creature, g, size * POP_RISE));
        }

        mat = new Material(source);
        mesh = squares.Bake();
        var drawn = Object.Add<MeshRenderer>();
        (drawn.Mesh, drawn.Material, drawn.Order) = (mesh, mat, ORDER);
        glow = World.MakeLight(Object, at + new Vector2(0, 6), SHINE, tint ? BLOODY : LIGHT, SHINE_REACH * MathF.Sqrt(size), managed: false);
    }

    protected override void OnFrame()
    {
        clock += Time.Delta;
        if (mat.Lives()) mat.Values.Set(S_T, clock);
        glow.Intensity = SHINE * Maths.Exp(-SHINE_FADE * clock);
        if (clock >= LIFE) Object.Discard();
    }

    protected override void OnGone()
    {
        if (mat.Lives()) mat.Discard();
        if (mesh.Lives()) mesh.Discard();
    }
}
