namespace Tarnwel;

/// <summary>
/// A fast, straight bolt from the rift: a violet spindle with a dotted trail. It strikes one player whom it passes, and bursts
/// into sparks. At present the boss spits instead, and nothing in the game fires bolts.
/// </summary>
public partial class RiftBolt : Component
{
    /// <summary>Side of the bolt's picture in pixels.</summary>
    const int TEX = 28;

    /// <summary>Number of dots in the trail.</summary>
    const int TRAIL = 16;

    /// <summary>Pixels per second.</summary>
    const float SPEED = 460;

    /// <summary>Seconds after which the bolt bursts in any case.</summary>
    const float LIFE = 2.5f;

    /// <summary>Pixels within which the bolt hits.</summary>
    const float HIT_R = 16;

    public static readonly Color GLOW = new(0.62f, 0.3f, 1);

    /// <summary>Half the length and width of its layers, from the dark rim to the core.</summary>
    static readonly Vector2[] SPINDLES = [new(9, 3.2f), new(8, 2.2f), new(6, 1.3f), new(4, 0.6f)];

    readonly ShotTrail trail = new(TRAIL);
    SpriteRenderer picture;
    Light2D glow;
    Vector2 pos, vel;

    /// <summary>Seconds that are left of the flight.</summary>
    float life = LIFE;

    /// <summary>Whether the bolt has burst, and the seconds since then.</summary>
    bool burst;
    float burstT;

    public static void Fire(SceneObject stage, Vector2 from, Vector2 to) =>
        new SceneObject("RiftBolt", stage).Add<RiftBolt>().Init(from, to);

    /// <summary>
    /// Strikes an unbroken player whom a shot passes, in a walker or on foot; only one, even if it passes both. Returns where, or
    /// null.
    /// </summary>
    internal static Vector2? StrikeHero(World w, Vector2 from, Vector2 to, float reach)
    {
        // Heights in pixels at which a walker and an astronaut are hit.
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
        var ahead = RiftArt.Unit(to - from, -Vector2.UnitX, least: 0.1f);
        (Object.Position, pos, vel) = (from, from, SPEED * ahead);
        var sprite = Sprite.Whole(Texture.Painted("rift_bolt", TEX, TEX, Draw(ahead)), new(0.5f));
        OwnedAssets.Hold(Object, sprite, sprite.Texture);
        picture = Object.AddSprite("bolt", World.UnlitMaterial, Entity.ORDER_SHOT, sprite);
        glow = World.MakeLight(Object, Vector2.Zero, intensity: 1.6f, GLOW, scale: 1.2f, managed: false);
    }

    /// <summary>Paints the bolt's layers, each smaller and brighter than the last. They taper toward both ends.</summary>
    /// <param name="ahead">Direction of the flight, of length 1.</param>
    static Color32[] Draw(Vector2 ahead)
    {
        // Share of its width that a layer lacks at its ends.
        const float TAPER = 0.65f;
        var (pixels, aside) = (new Color32[TEX * TEX], new Vector2(-ahead.Y, ahead.X));
        for (int layer = 0; layer < SPINDLES.Length; layer++)
        {
            var (length, width) = (SPINDLES[layer].X, SPINDLES[layer].Y);
            for (float along = -length; along <= length + 0.01f; along += 0.5f)
                for (float across = -width; across <= width + 0.01f; across += 0.5f)
                {
                    if (Math.Abs(across) > width * (1 - TAPER * Math.Abs(along) / length)) continue;
                    var at = new Vector2(TEX / 2 - 0.5f) + ahead * along + aside * across;
                    pixels[Maths.RoundInt(at.X) + TEX * Maths.RoundInt(at.Y)] = RiftArt.BOLT[layer];
                }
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
        var from = pos;
        trail.Follow(from, dt);
        Object.Position = pos += vel * dt;
        life -= dt;
        Shine(dt);
        if (World.I.Lives() && StrikeHero(World.I, from, pos, HIT_R) is { } hit) Burst(hit);
        else if (pos.Y <= 1 || life <= 0) Burst(new(pos.X, Math.Max(pos.Y, 1)));
    }

    void Burst(Vector2 at)
    {
        (burst, picture.Enabled) = (true, false);
        Object.Position = pos = at;
        MonsterPollen.Blow(at, HIT_R, power: 0.7f);
        SnowCore.Blow(at, HIT_R, power: 0.7f);
        Scatter();
        World.I.Alive()?.Shake(amp: 1.6f, time: 0.16f, at.X, swell: false);
    }
}
