namespace Tarnwel;

/// <summary>A short curtain of northern lights that a pet releases over creatures to hold them.</summary>
[NotSaved("облако сияния: живёт несколько секунд")]
public sealed partial class AuroraCloud : Component
{
    /// <summary>Seconds from the cloud's release to its arrival above the creatures.</summary>
    const float FLY = 1.1f;

    /// <summary>Seconds from the release until the cloud's light has faded in.</summary>
    const float LIT = 0.25f;

    /// <summary>Seconds in which the cloud fades after it has held the creatures.</summary>
    const float FADE = 3.2f;

    /// <summary>Share of the flight after which the cloud holds creatures.</summary>
    const float HOLD_FROM = 0.9f;

    /// <summary>Share of the cloud's width, around its middle, under which it holds creatures.</summary>
    const float HOLD_W = 0.95f;

    /// <summary>Minimum width of a cloud in pixels.</summary>
    const float LEAST_WIDTH = 20;

    /// <summary>Minimum seconds for which a cloud hangs.</summary>
    const float LEAST_LIFE = 0.5f;

    [Party] static readonly List<AuroraCloud> live = [];

    /// <summary>Where the cloud was released. That depends on a drawn picture, so no rule of the game may use it.</summary>
    Vector2 from;

    /// <summary>Width of the cloud, and height of its lower edge once it has arrived, in pixels.</summary>
    float width, baseY;

    /// <summary>Seconds for which the cloud hangs after its arrival, and seconds since its release.</summary>
    float life, age;

    /// <summary>World x of the cloud's middle once it has arrived.</summary>
    public float X { get; private set; }

    /// <summary>Whether the cloud holds the creatures under it now.</summary>
    public bool Holding => age >= FLY * HOLD_FROM && age < life + FLY;
    public bool Gone => age >= life + FLY + FADE;

    /// <summary>Share of the way to the creatures that the cloud has flown, 0 to 1; it slows down on the way.</summary>
    public float Path => Ease.OutCubic(age / FLY);

    /// <summary>How far the cloud has faded after holding creatures, 0 to 1.</summary>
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

    /// <summary>Whether a creature is under a cloud that holds. A few kinds move on there: see <see cref="Enemy.Spellbound"/>.</summary>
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
