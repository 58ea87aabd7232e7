namespace Tarnwel;

/// <summary>A short curtain of northern lights that a pet releases over creatures to hold them.</summary>
[NotSaved("облако сияния: живёт несколько секунд")]
public sealed partial class AuroraCloud : Component
{
    /// <summary>Seconds of its flight, in which its light comes on, and of its fading.</summary>
    const float FLY = 1.1f, LIT = 0.25f, FADE = 3.2f;

    /// <summary>It holds from this share of its flight on, and under this share of its width.</summary>
    const float HOLD_FROM = 0.9f, HOLD_W = 0.95f;
    const float LEAST_WIDTH = 20, LEAST_LIFE = 0.5f;

    [Party] static readonly List<AuroraCloud> live = [];

    /// <summary>Where it was released. That is a drawn place, so no rule may depend on it.</summary>
    Vector2 from;
    float width, baseY;

    /// <summary>Seconds that it hangs, and those since its release.</summary>
    float life, age;

    /// <summary>Its middle, once it has arrived.</summary>
    public float X { get; private set; }
    public bool Holding => age >= FLY * HOLD_FROM && age < life + FLY;
    public bool Gone => age >= life + FLY + FADE;

    /// <summary>How far it has flown, and how far it has faded after holding; 0 to 1.</summary>
    public float Path => Ease.OutCubic(age / FLY);
    public float FadeK => Maths.Clamp01((age - FLY - life) / FADE);

    /// <param name="from">Where the pet releases it.</param>
    /// <param name="x">Where it goes.</param>
    public static AuroraCloud Spawn(World w, Vector2 from, float x, float width, float life, float baseY)
    {
        var cloud = new SceneObject("AuroraCloud", w.Stage).Add<AuroraCloud>();
        (cloud.from, cloud.X, cloud.baseY) = (from, x, Math.Max(baseY, 0));
        (cloud.width, cloud.life) = (Math.Max(width, LEAST_WIDTH), Math.Max(life, LEAST_LIFE));
        live.Add(cloud);
        cloud.Build();
        cloud.Burst();
        cloud.Place();
        return cloud;
    }

    /// <summary>The creature stands under such a cloud and can't move.</summary>
    public static bool Holds(Enemy e)
    {
        if (live.Count == 0 || !e.Lives() || !e.Targetable) return false;
        foreach (var cloud in live)
            if (cloud.Holding && Math.Abs(e.X - cloud.X) <= cloud.width / 2 * HOLD_W) return true;
        return false;
    }

    protected override void OnFrame()
    {
        bool held = Holding;
        age += Time.Delta;
        if (Holding != held) Sfx.At(held ? "pet_aurora_cloud_fade" : "pet_aurora_cloud", X);
        if (Holding) Sfx.Hold(this, "pet_aurora_cloud_hum", X);
        if (Gone)
        {
            Object.Discard();
            return;
        }
        Place();
        Sparkle(Time.Delta);
    }

    protected override void OnGone() => live.Remove(this);
}
