namespace Tarnwel;

/// <summary>
/// The explosion of a rocket or of a turret's bolt: a white star, a ball of fire, and smaller balls around it one after the
/// other. The material's shader moves them; this class only tells it the time.
/// </summary>
public sealed partial class RocketBlast : Component
{
    /// <summary>Seconds of the white star, and length of its rays in pixels.</summary>
    const float STAR_LIFE = 0.1f, STAR_LEN = 24;

    /// <summary>Radius of the ball of fire, and the height that it rises, in pixels.</summary>
    const float CORE_R = 8, CORE_RISE = 6;

    /// <summary>Seconds of the ball of fire.</summary>
    const float CORE_LIFE = 0.35f;

    /// <summary>Number of smaller balls that follow.</summary>
    const int POPS = 5;

    /// <summary>Minimum and maximum radius of a smaller ball, in pixels.</summary>
    const float POP_R0 = 4.5f, POP_R1 = 7;

    /// <summary>Minimum and maximum distance of a smaller ball from the middle, in pixels.</summary>
    const float POP_D0 = 7, POP_D1 = 15;

    /// <summary>Seconds from one smaller ball to the next.</summary>
    const float POP_STEP = 0.055f;

    /// <summary>Pixels by which smaller balls rise.</summary>
    const float POP_RISE = 8;

    /// <summary>Seconds of the whole explosion.</summary>
    const float LIFE = 0.75f;

    /// <summary>Minimum size of an explosion; 1 is the usual one.</summary>
    const float SMALLEST = 0.3f;
    const int ORDER = Entity.ORDER_SHOT;

    /// <summary>Height of the floor for an explosion in the air, far below all that is seen.</summary>
    const float NO_FLOOR = -100000;

    /// <summary>Room for a ball's ragged edge, as a multiple of its radius.</summary>
    const float RAGS = 1.6f;

    static readonly int S_T = Shaders.Id("_T");
    [Lasting(Because.ASSET)] static Material source;

    /// <summary>Strength of the light on everything near at first, and the rate per second at which it fades.</summary>
    const float SHINE = 2.2f, SHINE_FADE = 7;

    /// <summary>Reach of the light on everything near, as a multiple of World.LIGHT_REACH.</summary>
    const float SHINE_REACH = 0.75f;

    Material mat;
    Mesh mesh;
    Light2D glow;

    /// <summary>Seconds since the explosion began.</summary>
    float clock;

    /// <param name="onCreature">True if a creature was hit: the fire is reddish then.</param>
    /// <param name="ground">True if the blast is on the ground or close above: all flies upwards then.</param>
    /// <param name="size">Factor on the fire's size; the extras don't change with it.</param>
    /// <param name="extras">True to add dust, sparks and smoke.</param>
    public static void Play(Vector2 at, bool onCreature, bool ground, float size = 1, bool extras = true)
    {
        if (!World.I.Lives() || !World.I.Stage.Lives()) return;
        if (!source.Lives()) source = Assets.Load<Material>("Materials/Blast");
        if (source.Lives() && source.Supported)
            new SceneObject("RocketBlast", World.I.Stage).Add<RocketBlast>().Build(at, onCreature, ground, size);
        if (extras) Surround(at, onCreature, ground);
    }

    /// <summary>Describes all balls to the shader, once.</summary>
    void Build(Vector2 at, bool onCreature, bool ground, float size)
    {
        size = Math.Max(size, SMALLEST);
        float seed = Vary(1, 200);
        var squares = Squares.Begin(onCreature, floor: ground ? Water.Floor(at.X) : NO_FLOOR);
        var middle = at + new Vector2(0, 2);
        squares.Add(new(middle, Room: size * STAR_LEN + 2, Delay: 0, STAR_LIFE, Radius: size * STAR_LEN, Rise: 0, seed),
            star: true);
        squares.Add(new(middle, Room: size * (CORE_RISE + RAGS * CORE_R), Delay: 0, CORE_LIFE, Radius: size * CORE_R,
            Rise: size * CORE_RISE, seed + 17));
        for (int i = 0; i < POPS; i++)
        {
            float angle = ground ? Vary(0.2f, Maths.PI - 0.2f) : Vary(0, 2 * Maths.PI);
            float far = Vary(POP_D0, POP_D1), radius = Vary(POP_R0, POP_R1);
            float up = ground ? Math.Abs(Maths.Sin(angle)) : 0.8f * Maths.Sin(angle);
            squares.Add(new(middle + new Vector2(Maths.Cos(angle), up) * size * far, Room: size * (POP_RISE + RAGS * radius),
                Delay: 0.05f + i * POP_STEP, Life: Vary(0.3f, 0.45f), Radius: size * radius, Rise: size * POP_RISE,
                seed + 31 + 13 * i));
        }

        mat = new Material(source);
        mesh = squares.Bake();
        var drawn = Object.Add<MeshRenderer>();
        (drawn.Mesh, drawn.Material, drawn.Order) = (mesh, mat, ORDER);
        var color = onCreature ? BLOODY : LIGHT;
        glow = World.MakeLight(Object, at + new Vector2(0, 6), SHINE, color, SHINE_REACH * MathF.Sqrt(size), managed: false);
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
