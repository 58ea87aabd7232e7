namespace Tarnwel;

/// <summary>
/// The vault at the foot of the salt den from which its creatures come. It sleeps by day until something wakes it, and for good
/// once the boss is dead; awake it breathes light.
/// </summary>
public sealed class SaltMouth : Component, World.IBossDen
{
    /// <summary>Pixels from the den's front edge to the mouth's middle, and from there forwards to its rim.</summary>
    const float DEPTH = 144, RIM = 21;

    /// <summary>Frames per second of the sleeping vault.</summary>
    const float SLEEP_FPS = 6;

    /// <summary>Brightness and size of the mouth's light.</summary>
    const float LIGHT = 1.4f, LIGHT_SCALE = 2.2f;

    /// <summary>Heights in pixels of the mouth's light, and of the flashes of waking.</summary>
    const float LIGHT_Y = 10, FLASH_Y = 14;

    /// <summary>Pixels to each side, and greatest height, from which spores rise.</summary>
    const float SPORE_HALF = 16, SPORE_TALL = 24;

    readonly CaveBreath breath = new(CaveBreath.Salt);

    /// <summary>Pictures over that of the bright mouth: a darker one, which shows as the den breathes out, and the sleeping one.</summary>
    SpriteRenderer dimSr, sleepSr;
    Sprite[] sleepFrames;
    Light2D glow;
    int order;

    /// <summary>Direction to the middle of the map, −1 or 1.</summary>
    float toward;

    /// <summary>Frames that the pictures of the sleeping mouth have played.</summary>
    float sleepT;

    public float X { get; private set; }

    /// <summary>World x of the mouth's rim on the side of the map's middle.</summary>
    public float Rim => X + RIM * toward;

    /// <summary>Whether the boss lives. Also true while there is none.</summary>
    public bool Alive => !SaltRock.I.Lives() || SaltRock.I.Alive;
    public float MouthX => X;
    public bool Active => breath.Active;
    public float NearX => Rim;
    public void Wake() => breath.Wake();

    /// <param name="rockX">World x of the den's left edge.</param>
    /// <param name="left">Whether the den stands on the left side of the map.</param>
    public static SaltMouth Make(SceneObject rock, float rockX, bool left, int order)
    {
        var mouth = new SceneObject("SaltMouth", rock).Add<SaltMouth>();
        mouth.Init(rockX, left, order);
        return mouth;
    }

    void Init(float rockX, bool left, int baseOrder)
    {
        (X, toward, order) = (rockX + (left ? SaltRockKit.Mirror - DEPTH : DEPTH), left ? 1 : -1, baseOrder);
        Object.Position = new(X, 0);
        string suffix = left ? "_l" : "";
        sleepFrames = Tex.Frames("salt_mouth_sleep" + suffix);
        Object.AddSprite("hi", World.LitMaterial, order, Tex.One("salt_mouth" + suffix));
        dimSr = Object.AddSprite("dim", World.LitMaterial, order + 1, Tex.One("salt_mouth_dim" + suffix));
        sleepSr = Object.AddSprite("sleep", World.LitMaterial, order + 2, Tex.Pick(sleepFrames, 0));
        glow = World.MakeLight(Object, new(0, LIGHT_Y), LIGHT, CaveBreath.Salt.Glow, LIGHT_SCALE, managed: false);
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        breath.Alive = Alive;
        float dt = Time.Delta, awake = breath.Tick(dt, w, X, "cave_wake"), inhale = CaveBreath.Inhale(WorldTime.Now);
        Sleep(dt, awake);
        dimSr.Color = Color.White.WithAlpha(1 - Maths.Share(CaveBreath.GLOW_MIN, 1, inhale));

        float dark = LightCore.Dark(X), flash = breath.Flashes(dt, new(X, FLASH_Y), order + 3);
        glow.Intensity = (awake * inhale * Maths.Lerp(0.35f, 1, dark) + flash) * LIGHT;
        breath.Halo(new(X, 0), awake * inhale * Maths.Lerp(0.3f, 1, dark), inhale, order + 3);
        breath.Spores(dt, w, new(X, 0), SPORE_HALF, SPORE_TALL, toward, rate: 1, order + 3);
        if (Active) Sfx.Hold(this, "cave_breath", X);
    }

    void Sleep(float dt, float awake)
    {
        sleepT = (sleepT + SLEEP_FPS * dt) % Math.Max(sleepFrames.Length, 1);
        (sleepSr.Sprite, sleepSr.Enabled) = (Tex.Pick(sleepFrames, (int)sleepT), awake < 0.999f);
        sleepSr.Color = Color.White.WithAlpha(1 - awake);
    }
}
