namespace Tarnwel;

/// <summary>A fast, straight bolt from the rift. It robs the first player whom it passes, and bursts into sparks.</summary>
public partial class RiftBolt : Component
{
    /// <summary>Side of the bolt's picture in pixels, and number of places that its trail remembers.</summary>
    const int TEX = 28, TRAIL = 16;

    /// <summary>Pixels per second.</summary>
    const float SPEED = 460;

    /// <summary>Seconds after which the bolt bursts in any case.</summary>
    const float LIFE = 2.5f;

    /// <summary>Pixels within which the bolt hits.</summary>
    const float HIT_R = 16;

    public static readonly Color GLOW = new(0.62f, 0.3f, 1);

    /// <summary>Half the length and width of its layers, from the dark rim to the core.</summary>
    static readonly Vector2[] SPINDLES = [new(9, 3.2f), new(8, 2.2f), new(6, 1.3f), new(4, 0.6f)];

    /// <summary>Places of the trail, the newest first.</summary>
    readonly List<Vector2> trail = new(TRAIL + 1);
    SpriteRenderer picture;
    Light2D glow;
    Vector2 pos, vel;

    /// <summary>Seconds that are left of the flight, and seconds since the burst.</summary>
    float life = LIFE, burstT;
    bool burst;

    public static void Fire(SceneObject stage, Vector2 from, Vector2 to) =>
        new SceneObject("RiftBolt", stage).Add<RiftBolt>().Init(from, to);

    /// <summary>Takes energy from the first unbroken player whom a shot passes. Returns where he was hit, or null.</summary>
    internal static Vector2? StrikeHero(World w, Vector2 from, Vector2 to, float reach)
    {
        // Heights in pixels at which the two are hit.
        const float WALKER_CORE = 24, ASTRONAUT_CORE = 9;
        foreach (var body in w.Heroes(inSight: false))
        {
            var core = body.Pos + new Vector2(0, body is Astronaut ? ASTRONAUT_CORE : WALKER_CORE);
            if (!body.IsWhole || RiftArt.SegmentDistance(from, to, core) > reach) continue;
            body.HitByEnemy(GameConfig.I.bosses.riftTheft);
            return core;
        }
        return null;
    }

    void Init(Vector2 from, Vector2 to)
    {
        var u = RiftArt.Unit(to - from, -Vector2.UnitX, 0.1f);
        (Object.Position, pos, vel) = (from, from, SPEED * u);
        var sprite = Sprite.Whole(Texture.Painted("rift_bolt", TEX, TEX, Draw(u)), new(0.5f));
        OwnedAssets.Hold(Object, sprite, sprite.Texture);
        picture = Object.AddSprite("bolt", World.UnlitMaterial, Entity.ORDER_SHOT, sprite);
        glow = World.MakeLight(Object, Vector2.Zero, 1.6f, GLOW, 1.2f, managed: false);
    }

    static Color32[] Draw(Vector2 u)
    {
        var pixels = new Color32[TEX * TEX];
        for (int k = 0; k < SPINDLES.Length; k++)
            for (float s = -SPINDLES[k].X; s <= SPINDLES[k].X + 0.01f; s += 0.5f)
                for (float t = -SPINDLES[k].Y; t <= SPINDLES[k].Y + 0.01f; t += 0.5f)
                {
                    if (Math.Abs(t) > SPINDLES[k].Y * (1 - 0.65f * Math.Abs(s) / SPINDLES[k].X)) continue;
                    var at = new Vector2(TEX / 2 - 0.5f) + u * s + new Vector2(-u.Y, u.X) * t;
                    pixels[Maths.RoundInt(at.X) + TEX * Maths.RoundInt(at.Y)] = RiftArt.BOLT[k];
                }
        return pixels;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (burst) burstT += dt;
        else Fly(dt);
        Particles(dt);
        if (burstT > EMBER_LIFE && sparks.Count + embers.Count == 0) Object.Discard();
    }

    void Fly(float dt)
    {
        trail.Insert(0, pos);
        if (trail.Count > TRAIL) trail.RemoveAt(TRAIL);
        Object.Position = pos += vel * dt;
        life -= dt;
        Shine(dt);
        if (World.I.Lives() && StrikeHero(World.I, trail[0], pos, HIT_R) is { } hit) Burst(hit);
        else if (pos.Y <= 1 || life <= 0) Burst(new(pos.X, Math.Max(pos.Y, 1)));
    }

    void Burst(Vector2 at)
    {
        (burst, picture.Enabled) = (true, false);
        Object.Position = pos = at;
        MonsterPollen.Blow(at, HIT_R, 0.7f);
        SnowCore.Blow(at, HIT_R, 0.7f);
        Scatter();
        World.I.Alive()?.Shake(1.6f, 0.16f, at.X, swell: false);
    }
}
