namespace Tarnwel;

// Draws the cloud that a pet has released: a curtain of light, and sparks.
public sealed partial class AuroraCloud
{
    /// <summary>Sorting order of the curtain.</summary>
    const int ORDER = 7518;

    /// <summary>Sparks that fly out when the cloud is released.</summary>
    const int BURST = 14;

    /// <summary>Height of the curtain in pixels.</summary>
    const float LENGTH = 60;

    /// <summary>Width of the curtain at its release, as a share of its full width.</summary>
    const float NARROW = 0.35f;

    /// <summary>Half the width of the rectangle that is drawn, as a multiple of the cloud's width.</summary>
    const float MESH_W = 0.75f;

    /// <summary>Pixels that the rectangle reaches below the cloud.</summary>
    const float MESH_BELOW = 20;

    /// <summary>How far the rectangle reaches up, as a multiple of the curtain's height.</summary>
    const float MESH_ABOVE = 3;

    /// <summary>Pixels per second at which sparks fly out at the release.</summary>
    const float BURST_MIN = 30, BURST_MAX = 90;

    /// <summary>Rate per second at which sparks slow down: in the flight, and while they rise from the fading cloud.</summary>
    const float FLIGHT_DRAG = 2.2f, RISE_DRAG = 0.4f;

    /// <summary>Sparks per second in flight, and while the cloud fades.</summary>
    const float TRAIL_RATE = 30, RISE_RATE = 60;

    /// <summary>How far the cloud has faded (0 to 1) when its last sparks rise.</summary>
    const float RISE_UNTIL = 0.9f;

    static readonly Color32[] SPARK_COLORS =
        [new(226, 255, 238), new(150, 250, 196), new(255, 150, 214), new(150, 70, 230), new(72, 226, 148)];
    static readonly int CLOUD_A = Shaders.Id("_CloudA"), CLOUD_B = Shaders.Id("_CloudB"), CLOUD_T = Shaders.Id("_CloudT");

    readonly float seed = Vary(0, 50);
    MeshRenderer mr;

    /// <summary>Sparks that are due in flight and while the cloud fades, with their fractions.</summary>
    float trail, rise;

    /// <summary>Width of the curtain as a share of its full width.</summary>
    float Spread => Maths.Lerp(NARROW, 1, Path);

    void Build()
    {
        var material = Assets.Load<Material>("Materials/AuroraCloud");
        if (material == null) Log.Error("Облако сияния: нет материала Materials/AuroraCloud");
        var light = new SceneObject("light", Object)
        {
            LocalPosition = new(-MESH_W * width, -MESH_BELOW),
            Scale = new(2 * MESH_W * width, MESH_BELOW + MESH_ABOVE * LENGTH),
        };
        mr = light.Add<MeshRenderer>();
        (mr.Mesh, mr.Material, mr.Order) = (Mesh.UnitQuad, material, ORDER);
        OrbitView.Add(light);
    }

    void Place()
    {
        var at = Object.Position = Maths.Lerp(from, new(X, baseY), Path);
        mr.Enabled = age > 0 && FadeK < 1;
        mr.Values.Set(CLOUD_A, new Vector4(Ease.Smooth(age / LIT), width, at.Y, LENGTH));
        mr.Values.Set(CLOUD_B, new Vector4(at.X, seed, Spread, FadeK));
        mr.Values.Set(CLOUD_T, age);
    }

    void Burst()
    {
        for (int i = 0; i < BURST; i++)
            Spark(from + new Vector2(Vary(-3, 3), Vary(-3, 3)),
                new(Maths.Side(X - from.X) * Vary(BURST_MIN, BURST_MAX), Vary(-20, 30)),
                life: Vary(0.5f, 0.9f), FLIGHT_DRAG);
    }

    void Sparkle(float dt)
    {
        if (age < FLY) trail += TRAIL_RATE * dt;
        if (FadeK is > 0 and < RISE_UNTIL) rise += RISE_RATE * dt;
        for (; trail >= 1; trail--)
            Spark(Within(aside: 0.3f * Spread, up: 25), new(Vary(-6, 6), Vary(-4, 8)), life: Vary(0.6f, 1.1f), FLIGHT_DRAG);
        for (; rise >= 1; rise--)
            Spark(Within(aside: 0.4f, up: 40), new(Vary(-5, 5), Vary(6, 16)), life: Vary(1.5f, 2.5f), RISE_DRAG);
    }

    /// <summary>A random place at most "aside" widths to the side and "up" pixels above.</summary>
    Vector2 Within(float aside, float up) => Object.Position + new Vector2(Vary(-aside, aside) * width, Vary(0, up));

    static void Spark(Vector2 at, Vector2 speed, float life, float drag) => Motes.Emit(at, speed, life,
        SharedRandom.Pick(SPARK_COLORS), size: 1, Motes.Look.Glow, drag: drag, twinkle: Vary(1, 2), order: ORDER + 1,
        unlit: true);
}
