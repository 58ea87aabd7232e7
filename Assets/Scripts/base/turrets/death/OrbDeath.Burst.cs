namespace Tarnwel;

// The burst throws its bits; a flash, smoke and a wave of dust follow.
public partial class OrbDeath
{
    /// <summary>Pixels per second at which the blast goes down, and the height above which it takes no longer.</summary>
    const float WAVE_SPEED = 260, WAVE_DROP = 240;

    /// <summary>Seconds for which the view turns white.</summary>
    const float BLINK_TIME = 0.14f;

    /// <summary>Whether the orb has burst, and whether the blast has raised the dust on the ground.</summary>
    bool burst, dusted;

    /// <summary>Time at which the blast reaches the ground, in seconds since the death began, and not since the burst.</summary>
    float dustAt;
    Action<int, Camera> whiteOut;

    /// <summary>Shows the burst and what follows it. Called in every frame from the burst on.</summary>
    void Aftermath(float dt)
    {
        if (!burst) Burst();
        float since = SinceBurst, flash = Maths.Exp(-5 * since), after = 1 - Ease.Smooth(since / GLOW_FADE);
        if (since < BLINK_TIME && !Fx.Preview) World.EachView(whiteOut ??= WhiteOut);
        if (flash > 0.01f)
        {
            P.Glow(mid, 46 * (1 - flash) + 44, new(1, 0.62f, 0.36f, flash * 0.55f), EMBER_ORDER + 1);
            P.Glow(mid, 12 * (1 - flash) + 22, new(1, 0.9f, 0.75f, flash * flash * 0.5f), AIR_ORDER - 1);
        }
        if (after > 0) P.Glow(mid, after * 10 + 26, new(1, 0.4f, 0.22f, after * 0.2f), EMBER_ORDER + 1);
        orbLight.Intensity = since > GLOW_FADE ? 0 : after * 1.5f + Maths.Exp(-7 * since) * FLASH_LIGHT;
        if (since < SMOKE_TIME) Smoke(1 - since / SMOKE_TIME, dt);
        if (!dusted && t >= dustAt) GroundWave();
    }

    void Burst()
    {
        (burst, dustAt) = (true, t + Math.Clamp(mid.Y - floor, 0, WAVE_DROP) / WAVE_SPEED);
        if (!string.IsNullOrEmpty(sound)) Sfx.At(sound, mid.X);
        body?.Order = FRONT;
        glow?.Order = FRONT + 2;
        Shake(SHAKE, seconds: 1.1f);
        for (int i = 0; i < SPARKS; i++) Add(Spark(SharedRandom.OnCircle, Vary(0.35f, 1)));
        for (int i = 0; i < SHARDS; i++) Add(Shard(SharedRandom.OnCircle));
        for (int i = 0; i < CHUNKS; i++) Add(Chunk(SharedRandom.OnCircle));
        for (int i = 0; i < WISPS; i++) Add(Wisp());
    }

    /// <param name="way">Direction from the orb's middle, of length 1.</param>
    /// <param name="force">How hard the spark is thrown, 0 to 1.</param>
    Bit Spark(Vector2 way, float force) => new()
    {
        Kind = Kind.Spark, Pos = mid + way * Vary(6, 12), Vel = way * (force * force * 240 + 90) + new Vector2(0, 45),
        Heat = 1, Cool = Vary(0.6f, 1.4f), Drag = 1.1f, Size = SharedRandom.Chance(0.15f) ? 2 : 1,
    };

    Bit Shard(Vector2 way) => new()
    {
        Kind = Kind.Shard, Pos = mid + way * Vary(8, 14),
        Vel = way * SHARD_SPEED * Vary(0.35f, 1.1f) + new Vector2(0, Vary(30, 90)),
        Heat = Vary(0.85f, 1), Cool = Vary(0.1f, 0.22f), Drag = 0.6f, Size = SharedRandom.Chance(0.55f) ? 1 : 2, Bounces = 1,
    };

    Bit Chunk(Vector2 way) => new()
    {
        Kind = Kind.Chunk, Pos = mid + way * Vary(6, 12), Vel = way * Vary(45, 130) + new Vector2(0, Vary(70, 140)),
        Heat = Vary(0.7f, 0.9f), Cool = Vary(0.08f, 0.14f), Drag = 0.15f, Size = SharedRandom.Range(2, 4), Bounces = 2,
    };

    Bit Wisp() => new()
    {
        Kind = Kind.Wisp, Pos = mid + SharedRandom.InCircle * 7, Vel = new(Vary(-10, 10), Vary(8, 22)),
        Heat = 1, Cool = Vary(0.28f, 0.42f), Drag = 0.6f, Size = 1,
    };

    /// <summary>Whitens the view of a player who isn't in space, less if the orb is at its edge or just outside.</summary>
    void WhiteOut(int seat, Camera view)
    {
        if (World.SeatInSpace(seat)) return;
        var middle = view.Object.Position;
        float half = view.HalfWidth, left = 1 - SinceBurst / BLINK_TIME;
        float strength = left * left * BLINK * (1 - Ease.Smooth((Math.Abs(mid.X - middle.X) - 0.85f * half) / (0.4f * half)));
        ViewFlash.Cover(P, seat, view, BLINK_COL.WithAlpha(strength), BLINK_ORDER);
    }

    /// <param name="thick">How thick the smoke still is, from 1 right after the burst to 0.</param>
    void Smoke(float thick, float dt)
    {
        for (smokeClock += thick * SMOKE_RATE * dt; smokeClock >= 1; smokeClock--)
            Add(new Cloud
            {
                Pos = mid + new Vector2(Vary(-9, 9), Vary(-5, 7)), Vel = new(Vary(-6, 6), Vary(14, 30)), Life = Vary(2, 3.2f),
                R0 = Vary(2, 4), R1 = Vary(8, 13), Drag = 0.5f, Alpha = (thick + 1) / 4, Col = SMOKE, Order = SMOKE_ORDER,
                Warm = SinceBurst < 0.9f ? 0.7f : 0,
            });
    }

    /// <summary>Blows dust along the ground to both sides.</summary>
    void GroundWave()
    {
        const float PUFFS = 9;
        dusted = true;
        for (int side = -1; side <= 1; side += 2)
            for (int j = 0; j < PUFFS; j++)
                Add(new Cloud
                {
                    Pos = new(mid.X + Vary(2, 16) * side, floor + Vary(2, 5)),
                    Vel = new((j / (PUFFS - 1) * 110 * Vary(0.7f, 1.1f) + 40) * side, Vary(2, 7)),
                    Life = DUST_LIFE * Vary(0.7f, 1.1f), R0 = Vary(3, 5), R1 = Vary(9, 15), Drag = 1.3f,
                    Alpha = Vary(0.26f, 0.36f), Col = Biomes.TintSoil(DUST), Order = DUST_ORDER, Sink = 1.2f,
                });
    }
}
