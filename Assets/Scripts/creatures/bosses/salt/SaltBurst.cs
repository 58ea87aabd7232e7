namespace Tarnwel;

/// <summary>The blast in which the ooze's statue flies apart. Its shards bounce once, lie for a while and fade.</summary>
public sealed partial class SaltBurst : Component
{
    sealed class Shard(SpriteRenderer sr)
    {
        public readonly SpriteRenderer Sr = sr;
        public Vector2 V;

        /// <summary>Radians per second by which the shard turns.</summary>
        public float Spin;
        public bool Bounced, Landed;
    }

    /// <summary>Seconds from the blast until the shards begin to fade, and in which they fade.</summary>
    const float LIE = 25, FADE = 2;

    /// <summary>Pixels per second from which a shard bounces.</summary>
    const float BOUNCE_V = 60;

    /// <summary>Shares of its speed, up and sideways, and of its spin that a shard keeps when it bounces.</summary>
    const float BOUNCE_UP = 0.3f, BOUNCE_SIDE = 0.5f, BOUNCE_SPIN = 0.4f;

    /// <summary>Gravity in pixels per second squared.</summary>
    const float G = 330;

    /// <summary>Height in pixels at which shards lie on the ground.</summary>
    const float LIES_AT = 1.5f;

    /// <summary>Radius in pixels and strength of the flash.</summary>
    const float FLASH_R = 120, FLASH_POWER = 1.6f;

    /// <summary>Strength of the shake in pixels, and its seconds.</summary>
    const float SHAKE = 10, SHAKE_T = 1.5f;

    /// <summary>
    /// Number of drops of blood, clouds of mist, grains of dust, and sparks in the ring that flies out to all sides.
    /// </summary>
    const int BLOOD = 700, MIST = 8, DUST = 150, RING = 120;

    /// <summary>Pixels per second: range for the blood, which is then slowed at random, and of the ring of sparks.</summary>
    const float BLOOD_V_LO = 120, BLOOD_V_HI = 560, RING_V = 640;

    static readonly Color DUST_DIM = new(0.83f, 0.82f, 0.88f);

    readonly List<Shard> shards = [];
    Vector2 center;
    int order;
    float age;

    /// <summary>Whether the shards have been heard to land.</summary>
    bool heard;

    /// <summary>A random place in the body.</summary>
    Vector2 AnyPoint => center + new Vector2(Vary(-20, 20), Vary(-30, 30));

    /// <param name="statue">The statue's picture, which is freed.</param>
    /// <param name="corner">The statue's lower left corner.</param>
    /// <param name="order">Sorting order of the statue.</param>
    public static void Play(Texture statue, Vector2 corner, Vector2 center, int order)
    {
        if (World.I.Alive() is not { } w || !w.Stage.Lives() || !statue.Lives()) return;
        var burst = new SceneObject("salt_burst", w.Stage) { Position = center }.Add<SaltBurst>();
        (burst.center, burst.order) = (center, order);
        burst.Shatter(statue, corner);
        statue.Discard();
        burst.Bleed();
        burst.Scatter();
        Flash.Burst(center, FLASH_R, Color.White, order + 3, FLASH_POWER, soft: true);
        w.Shake(SHAKE, SHAKE_T, center.X, swell: false);
    }

    void Bleed()
    {
        for (int i = 0; i < BLOOD; i++)
        {
            var way = SharedRandom.Chance(0.85f) ? Maths.Direction(Vary(-0.15f, Maths.PI + 0.15f)) : SharedRandom.OnCircle;
            Motes.Emit(AnyPoint, way * Vary(BLOOD_V_LO, BLOOD_V_HI) * Vary(0.4f, 1), life: Vary(2.5f, 4), Demise.AnyBlood(),
                size: SharedRandom.Chance(0.35f) ? 2 : 1, accel: new(0, -G), order: order + 1, floor: 0);
        }
        for (int i = 0; i < MIST; i++)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Blood, center + new Vector2(Vary(-25, 25), Vary(-25, 35)), r: Vary(8, 14),
                grow: 40, life: 1.6f, alpha: 0.6f, rise: 10, drift: Vary(-30, 30), order + 1);
    }

    /// <summary>Throws salt that hangs in the air, and a ring of sparks.</summary>
    void Scatter()
    {
        for (int i = 0; i < DUST; i++)
            Motes.Emit(AnyPoint, SharedRandom.OnCircle * Vary(40, 260) + new Vector2(0, 60), life: Vary(2, 4.5f),
                SharedRandom.Chance(0.5f) ? Color.White : DUST_DIM, size: 1, accel: new(0, -40), drag: 1.2f, twinkle: 9,
                order: order + 3, floor: 0);
        for (int i = 0; i < RING; i++)
        {
            var way = Maths.Direction(2 * Maths.PI * i / RING);
            Motes.Emit(center + 30 * way, RING_V * way, life: 0.45f, Color.White, size: 1, order: order + 3, unlit: true);
        }
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        float opacity = 1 - (age - LIE) / FADE;
        foreach (var shard in shards)
        {
            if (!shard.Landed) Fly(shard, Time.Delta);
            if (opacity < 1) shard.Sr.Color = Color.White.WithAlpha(Math.Max(opacity, 0));
        }
        if (opacity <= 0) Object.Discard();
    }

    void Fly(Shard shard, float dt)
    {
        shard.V.Y -= G * dt;
        var at = shard.Sr.Object.Position + shard.V * dt;
        if (at.Y <= LIES_AT)
        {
            at.Y = LIES_AT;
            shard.Landed = shard.Bounced || shard.V.Y >= -BOUNCE_V;
            (shard.V, shard.Spin, shard.Bounced) =
                (shard.V * new Vector2(BOUNCE_SIDE, -BOUNCE_UP), shard.Spin * BOUNCE_SPIN, true);
            if (!heard) Sfx.At("salt_shards_land", at.X);
            heard = true;
        }
        shard.Sr.Object.Position = at;
        shard.Sr.Object.Angle += shard.Spin * dt / Maths.TO_RADIANS;
    }
}
