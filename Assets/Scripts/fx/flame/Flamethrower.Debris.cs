namespace Tarnwel;

// What the jet throws off: bits, which are single pixels, puffs of smoke, and splats of fire.
public sealed partial class Flamethrower
{
    enum Kind : byte { Drip, Ember, Spark, FleshEmber }

    /// <summary>A bit, a puff or a splat.</summary>
    /// <param name="Kind">Kind of a bit.</param>
    /// <param name="R0">Radius of a splat, or of a young puff.</param>
    /// <param name="R1">Radius of an old puff.</param>
    record struct Speck(Vector2 At, Vector2 Speed, float Life, Kind Kind = default, float R0 = 0, float R1 = 0, float Age = 0)
    {
        public readonly bool Live => Age < Life;
    }

    /// <summary>
    /// Maximum number of bits, puffs and splats at once. A new one replaces the oldest. Flamethrower.glsl has room for as many
    /// puffs and splats.
    /// </summary>
    const int MAX_BITS = 80, MAX_PUFFS = 16, MAX_SPLATS = 16;

    /// <summary>Seconds that a drip lasts, and its weight as a multiple of the jet's.</summary>
    const float DRIP_LIFE = 2, DRIP_WEIGHT = 1.3f;

    /// <summary>Pixels per second squared by which embers, sparks, and embers of flesh fall.</summary>
    const float EMBER_G = 20, SPARK_G = 320, FLESH_EMBER_G = 260;

    /// <summary>Push of the air on embers and on smoke, in pixels per second squared: at most half as much to either side.</summary>
    const float EMBER_WIND = 160, PUFF_WIND = 30;

    /// <summary>Rates per second at which a puff stops rising and a splat stops spreading.</summary>
    const float PUFF_DRAG = 0.4f, SPLAT_DRAG = 4;

    /// <summary>Factors on a bit's velocity when it bounces.</summary>
    static readonly Vector2 BOUNCE = new(0.6f, -0.35f);

    // Three rings, and the slot that the next bit, puff and splat will take.
    readonly Speck[] bits = new Speck[MAX_BITS], puffs = new Speck[MAX_PUFFS], splats = new Speck[MAX_SPLATS];
    int bnext, pnext, snext;

    /// <summary>
    /// The whole jet's embers and smoke (EmberRod, SmokeRod) are divided among its nodes, but few of them shed at a time: each
    /// sheds this many times its part. FLESH_SHARE is for nodes that burn a creature.
    /// </summary>
    const float EMBER_SHARE = 6, SMOKE_SHARE = 5, FLESH_SHARE = 8;

    /// <summary>A random number around 0 with this standard deviation.</summary>
    static float Gauss(float sd) => (SharedRandom.Value + SharedRandom.Value + SharedRandom.Value - 1.5f) * 2 * sd;

    /// <summary>The direction from which something comes; up if it doesn't move.</summary>
    static Vector2 Back(Vector2 speed) => speed.LengthSquared() > 1e-4f ? -Vector2.Normalize(speed) : Vector2.UnitY;

    static void Add(Speck[] ring, ref int next, Speck speck) => (ring[next], next) = (speck, (next + 1) % ring.Length);
    void AddBit(Kind kind, Vector2 at, Vector2 speed, float life) =>
        Add(bits, ref bnext, new(SnowCore.OnTop(at), speed, life, kind));

    void AddPuff(Vector2 at, Vector2 speed, float life, float from, float to) =>
        Add(puffs, ref pnext, new(at, speed, life, R0: from, R1: to));

    /// <summary>Adds what a node throws off: it drips in the middle of its flight, and ends in embers and smoke.</summary>
    void Shed(in Node node)
    {
        var (at, speed) = (node.At, node.Speed);
        float lived = node.Age / Prof.Life, each = STEP / Math.Max(nodes, 1);
        if (lived is > 0.15f and < 0.9f && SharedRandom.Chance(Maths.Sin(lived * Maths.PI) * Prof.Drip * STEP))
            AddBit(Kind.Drip, at - Vector2.UnitY, speed * 0.55f - new Vector2(0, 20), DRIP_LIFE);
        if (lived > 0.55f && SharedRandom.Chance(Prof.EmberRod * each * EMBER_SHARE))
            AddBit(Kind.Ember, at + new Vector2(Gauss(1.5f), 1), new(speed.X / 5 + Gauss(12), Vary(25, 55)),
                life: Vary(0.4f, 0.9f));
        if (lived > 0.7f && SharedRandom.Chance(Prof.SmokeRod * each * SMOKE_SHARE))
            AddPuff(at + new Vector2(0, 2), new(speed.X * 0.15f, Vary(10, 18)),
                life: Vary(1, 1.6f), from: 1.2f, to: Vary(0.7f, 1.1f) * Prof.SmokeSize);
    }

    /// <summary>Adds the fire that splashes where a node is stopped.</summary>
    /// <param name="fat">Factor on the node's width.</param>
    void Impact(Vector2 at, Vector2 v, float fat)
    {
        const float FATTEST = 1.6f, SPARKS = 0.55f, DRIPS = 0.3f;
        var spread = new Vector2(Vary(-1, 1) * Prof.SplatSpread + v.X * 0.04f, Prof.SplatRise * Vary(0.6f, 1.3f));
        float radius = Math.Min(fat, FATTEST) * Prof.SplatSize * Vary(0.8f, 1.2f);
        Add(splats, ref snext, new(at, spread, Prof.SplatLife * Vary(0.7f, 1.3f), R0: radius));
        if (SharedRandom.Chance(SPARKS))
            AddBit(Kind.Spark, at, Maths.Rotate(Back(v), Vary(-1.1f, 1.1f)) * Vary(40, 110) + new Vector2(0, 30),
                life: Vary(0.2f, 0.45f));
        if (SharedRandom.Chance(DRIPS))
            AddBit(Kind.Drip, at + new Vector2(Vary(-1, 1), 0), new(v.X * 0.03f, -Vary(5, 20)), DRIP_LIFE);
    }

    /// <summary>Adds embers and smoke that come off a creature in the flame.</summary>
    void Flesh(Vector2 at, Vector2 v)
    {
        float each = STEP * FLESH_SHARE / Math.Max(nodes, 1);
        if (SharedRandom.Chance(Prof.FleshEmbers * each))
        {
            var flung = Maths.Rotate(Back(v), Vary(-0.9f, 0.9f)) * Vary(35, 90);
            AddBit(Kind.FleshEmber, at, new(flung.X, Vary(30, 70) + Math.Abs(flung.Y)), life: Vary(0.6f, 1.2f));
        }
        if (SharedRandom.Chance(Prof.FleshSmoke * each))
            AddPuff(at + new Vector2(Vary(-2, 2), Vary(0, 3)), new(Back(v).X * 6 + Gauss(3), Vary(14, 24)),
                life: Vary(0.5f, 0.9f), from: 1, to: Vary(0.8f, 1.2f) * Prof.FleshSmokeSize);
    }

    void MoveDebris()
    {
        foreach (ref var bit in bits.AsSpan())
            if (bit.Live) MoveBit(ref bit);
        foreach (ref var puff in puffs.AsSpan())
        {
            if (!puff.Live) continue;
            Move(ref puff, new((Maths.Perlin(puff.At.X * 0.1f + 9, clock * 0.7f) - 0.5f) * PUFF_WIND, 0));
            puff.Speed *= new Vector2(1, Maths.Exp(-PUFF_DRAG * STEP));
        }
        foreach (ref var splat in splats.AsSpan())
        {
            if (!splat.Live) continue;
            Move(ref splat, default);
            splat.Speed *= new Vector2(Maths.Exp(-SPLAT_DRAG * STEP), 1);
        }
    }

    static void Move(ref Speck speck, Vector2 push)
    {
        speck.Age += STEP;
        speck.Speed += push * STEP;
        speck.At += speck.Speed * STEP;
    }

    void MoveBit(ref Speck bit)
    {
        var from = bit.At;
        Move(ref bit, bit.Kind switch
        {
            Kind.Drip => new(0, -DRIP_WEIGHT * Prof.Gravity),
            Kind.Ember => new((Maths.Perlin(bit.At.X * 0.2f, bit.At.Y * 0.2f + clock) - 0.5f) * EMBER_WIND, -EMBER_G),
            Kind.FleshEmber => new(0, -FLESH_EMBER_G),
            _ => new(0, -SPARK_G),
        });
        float floor = SnowCore.Landing(from, bit.At.X, ground);
        if (bit.Kind == Kind.Drip && bit.At.Y <= floor + TOUCHDOWN)
        {
            Splash(bit.At.X, DRIP_HEAT, spread: 1);
            bit.Life = 0;
        }
        else if (bit.Kind == Kind.Spark && bit.At.Y <= floor) bit.Life = 0;
        else if (bit.Kind == Kind.FleshEmber && bit.At.Y <= floor && bit.Speed.Y < 0)
            (bit.At, bit.Speed) = (new(bit.At.X, floor), bit.Speed * BOUNCE);
    }
}
