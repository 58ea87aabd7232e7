namespace Tarnwel;

// The pips on the wreck's panel, one for each gram. When a gram is gone, its pip pops: it swells, flashes and flies apart.
public sealed partial class Satellite
{
    /// <summary>Maximum number of shards that fly at once. The oldest makes room for a new one.</summary>
    const int SHARDS = 64;

    /// <summary>Sorting orders of the layers, within the band of things behind the heroes.</summary>
    const int L_CHARGE = 9, L_FLASH = 10, L_POP = 11, L_SHARDS = 12;

    /// <summary>Side of a pip in pixels.</summary>
    const float PIP = 1.5f;

    /// <summary>Share of a pop's time in which the pip swells.</summary>
    const float POP_SWELL = 0.2f;

    /// <summary>Size of the swelling pip, as a multiple of its usual one: at first and at last.</summary>
    const float POP_FROM = 0.5f, POP_GROW = 1.7f;

    /// <summary>Minimum seconds of a pop, and of a shard's flight.</summary>
    const float SHORTEST_POP = 0.05f;

    /// <summary>Drag of the shards, and their downward pull in pixels per second squared.</summary>
    const float SHARD_DRAG = 4, SHARD_FALL = 80;

    /// <summary>Height at which shards and sparks come to rest.</summary>
    const float GROUND = 0.5f;

    /// <summary>Middles of the pips, one for each of MAX_CHARGE grams, in pixels from the middle of the wreck's foot.</summary>
    static readonly Vector2[] PIPS =
    [
        new(-8.5f, 10.5f), new(-5.75f, 10.5f), new(-3, 9.5f), new(-0.25f, 9.5f), new(2.5f, 9.5f), new(5.25f, 9.5f), new(8, 8.5f),
        new(-8.5f, 7.5f),  new(-5.75f, 7.5f),  new(-3, 6.5f), new(-0.25f, 6.5f), new(2.5f, 6.5f), new(5.25f, 6.5f), new(8, 5.5f),
    ];
    static readonly Color SOCKET = new(0.08f, 0.09f, 0.12f), SHARD_HOT = new(0.78f, 0.96f, 1);

    struct Shard
    {
        /// <summary>Place in the world, and speed in pixels per second.</summary>
        public Vector2 P, V;

        /// <summary>Seconds that the shard has flown, and those after which it is gone.</summary>
        public float Age, Life;
    }

    readonly Shard[] shards = new Shard[SHARDS];

    /// <summary>Index of the shard whose place the next one takes.</summary>
    int nextShard;

    /// <summary>Seconds since each pip began to pop; infinity for one that doesn't.</summary>
    readonly float[] popT = [.. PIPS.Select(_ => float.PositiveInfinity)];

    /// <summary>Draws a socket for each gram that the wreck once held, and pips for those still there. The last may be narrower.</summary>
    void DrawPips()
    {
        float breath = 0.55f + 0.45f * Maths.Sin(WorldTime.Now * 1.6f);
        for (int i = 0; i < Full; i++)
        {
            Vector2 middle = Pos + PIPS[i], corner = middle - new Vector2(PIP / 2);
            P.Rect(corner, new(PIP), SOCKET, BandBehind + L_GEAR, unlit: true);
            float fill = Maths.Clamp01(ChargeLeft - i);
            if (fill <= 0) continue;
            P.Glow(middle, (2.2f + 1.6f * breath) * PIP, ENERGY.WithAlpha(0.18f + 0.2f * breath), BandBehind + L_GEAR);
            P.Rect(corner, new(PIP * fill, PIP), ENERGY, BandBehind + L_CHARGE, unlit: true);
        }
    }

    /// <summary>Moves and draws all pips that pop, and their shards.</summary>
    void DrawPops(float dt)
    {
        float whole = Math.Max(Cfg.satPopTime, SHORTEST_POP), swell = POP_SWELL * whole, flash = Math.Max(Cfg.satPopFlash, 0);
        for (int i = 0; i < Full; i++)
        {
            float t = popT[i];
            if (t >= whole) continue;
            var at = Pos + PIPS[i];
            float left = 1 - Maths.Share(swell, whole, t);
            if (t < swell) Swell(at, t / swell, flash);
            else if (flash > 0) Flash.Burst(at, flash, ENERGY, BandBehind + L_FLASH, power: left * left);
            if (t < swell && t + dt >= swell) Scatter(at, whole - swell);
            popT[i] = t + dt < whole ? t + dt : float.PositiveInfinity;
        }
        foreach (ref var shard in shards.AsSpan())
            if (shard.Age < shard.Life && (shard.Age += dt) < shard.Life) Fly(ref shard, dt);
    }

    /// <param name="k">Progress of the swelling, 0 to 1.</param>
    /// <param name="flash">Radius of the flash in pixels; 0 for none.</param>
    void Swell(Vector2 at, float k, float flash)
    {
        float grown = Ease.OutQuad(k), side = PIP * Maths.Lerp(POP_FROM, POP_GROW, grown);
        if (flash > 0) P.Glow(at, flash * (0.4f + 0.5f * grown), ENERGY.WithAlpha(0.3f * grown), BandBehind + L_FLASH);
        var color = Color.Lerp(ENERGY, Color.White, 0.3f + 0.6f * k);
        P.Rect(at - new Vector2(side / 2), new(side), color, BandBehind + L_POP, unlit: true);
    }

    /// <summary>Throws a pip's shards to all sides.</summary>
    /// <param name="life">Seconds for which they usually fly.</param>
    void Scatter(Vector2 at, float life)
    {
        int count = Maths.RoundInt(Vary(0.7f, 1.35f) * Math.Max(Cfg.satPopSparks, 0));
        float phase = SharedRandom.Value;
        for (int i = 0; i < count; i++)
        {
            var way = Maths.Direction((phase + i + Vary(-0.35f, 0.35f)) / count * 2 * Maths.PI);
            float speed = Math.Max(Cfg.satPopSpeed, 0) * Vary(0.6f, 1.15f);
            float lasts = Math.Max(Vary(0.75f, 1.25f) * life, SHORTEST_POP);
            shards[nextShard] = new() { P = at + way * PIP / 2, V = way * speed, Life = lasts };
            nextShard = (nextShard + 1) % SHARDS;
        }
    }

    void Fly(ref Shard shard, float dt)
    {
        shard.V = (shard.V - new Vector2(0, SHARD_FALL * dt)) * Maths.Exp(-SHARD_DRAG * dt);
        shard.P += shard.V * dt;
        if (shard.P.Y < Pos.Y + GROUND) (shard.P.Y, shard.V) = (Pos.Y + GROUND, new(shard.V.X / 2, 0));
        float k = shard.Age / shard.Life, alpha = 1 - Ease.Smooth(k);
        var pixel = new Vector2(MathF.Floor(shard.P.X), MathF.Floor(shard.P.Y));
        P.Glow(pixel + new Vector2(0.5f), 2.5f, ENERGY.WithAlpha(0.3f * alpha), BandBehind + L_SHARDS);
        var color = Color.Lerp(SHARD_HOT, ENERGY, 1.6f * k).WithAlpha(alpha);
        P.Rect(pixel, Vector2.One, color, BandBehind + L_SHARDS + 1, unlit: true);
    }
}
