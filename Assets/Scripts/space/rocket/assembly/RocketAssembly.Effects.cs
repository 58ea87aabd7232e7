using System.Runtime.InteropServices;

namespace Tarnwel;

// What a part throws up when it lands: dust, sparks and chips, and steam from the two latches of its seam.
public partial class RocketAssembly
{
    /// <summary>A spark, chip or puff: place in pixels from the tower's foot, speed, and seconds of life.</summary>
    record struct Bit(Vector2 Pos, Vector2 Vel, float Life)
    {
        public float Age;
    }

    /// <summary>Width and height of the dust's and the steam's picture, in pixels.</summary>
    const int SMOKE_W = 320, SMOKE_H = 300;

    /// <summary>Maximum number of sparks at a time; the newest ones beyond it are dropped.</summary>
    const int MOST_SPARKS = 240;

    /// <summary>Grains of dust, sparks and chips that a landing part throws to each side.</summary>
    const int SIDE_DUST = 34, SIDE_SPARKS = 30, SIDE_CHIPS = 8;

    /// <summary>Grains of dust that a landing part throws upwards.</summary>
    const int RISING_DUST = 16;

    /// <summary>Puffs of steam at each latch: in the steam's picture, and drawn as single pixels.</summary>
    const int LATCH_STEAM = 14, LATCH_PUFFS = 10;

    /// <summary>Pixels of the seam, outwards from a latch, along which steam escapes.</summary>
    const float STEAM_WIDE = 20;

    /// <summary>Half the width, in pixels, with which the engine meets the ground.</summary>
    const float ENGINE_HALF = 50;

    /// <summary>Pixels per second squared by which sparks and chips fall.</summary>
    const float SPARK_FALL = 160, CHIP_FALL = 240;

    /// <summary>Pixels per second of a puff: sideways, upwards, and more upwards when it is new.</summary>
    const float PUFF_DRIFT = 6, PUFF_RISE = 8, PUFF_KICK = 10;

    /// <summary>Shares of its speed that a chip keeps when it hits the ground.</summary>
    static readonly Vector2 BOUNCE = new(0.6f, -0.35f);

    /// <summary>Places of a seam's latches, in pixels from the rocket's axis.</summary>
    static readonly float[] HOOKS = [-20.5f, 22.5f];
    static readonly Color32[] STEAM_C = [new(150, 156, 166), new(188, 194, 202), new(216, 222, 228), new(242, 246, 250)];

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rng = new(7);
    readonly List<Bit> sparks = [], chips = [], puffs = [];
    readonly WarlordSmoke dust, steam;

    /// <summary>Second of "clock" at which each part landed; −∞ for one that hasn't since the last reset.</summary>
    readonly float[] landedAt = new float[PARTS];

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rng.Vary(from, to);

    /// <summary>Returns the height at which a part meets what it stands on, and half the width of that line.</summary>
    (float Y, float Half) Joint(int part) => part == 0 ? (1, ENGINE_HALF) : (seams[part - 1].Y, seams[part - 1].Half);

    WarlordSmoke Smoke(string name, int order, Color32[] palette, int seed)
    {
        var smoke = new SceneObject(name, Root).Add<WarlordSmoke>();
        smoke.Init(AxisX, y0: 0, SMOKE_W, SMOKE_H, order, palette, seed);
        return smoke;
    }

    void ClearEffects()
    {
        sparks.Clear();
        chips.Clear();
        puffs.Clear();
        Array.Fill(landedAt, float.NegativeInfinity);
        stale = true;
    }

    /// <summary>Shows the landing of a part, and shakes the view.</summary>
    void Impact(int part)
    {
        // The engine throws up its dust a pixel higher than it stands.
        var (y, half) = part == 0 ? (2, ENGINE_HALF) : Joint(part);
        World.I.Alive()?.Shake(amp: part == 0 ? 5 : 4, time: part == 0 ? 0.7f : 0.6f, AxisX, swell: false);
        landedAt[part] = clock;
        Splash(side: -1, y, half);
        Splash(side: 1, y, half);
        for (int i = 0; i < RISING_DUST; i++)
            dust.Add(new(AxisX + Vary(-half, half), y + Vary(0, 4)), new(Vary(-30, 30), Vary(20, 90)),
                life: Vary(1.4f, 3), size: Vary(2.5f, 5), drag: 2.6f, rise: 5, jit: 35, amt: 1);
        for (int i = 0; part > 0 && i < HOOKS.Length; i++) Latch(HOOKS[i], y);
    }

    /// <summary>Throws dust, sparks and chips to a side, from the end of a line at height y.</summary>
    /// <param name="half">Half the line's width.</param>
    void Splash(int side, float y, float half)
    {
        // The axis is at AxisX in the world, for the dust, and at AX from the tower's foot, for sparks and chips.
        for (int i = 0; i < SIDE_DUST; i++)
            dust.Add(new(AxisX + (half - Vary(0, 8)) * side, y + Vary(-2, 4)), new(Vary(40, 260) * side, Vary(-4, 30)),
                life: Vary(1.2f, 2.8f), size: Vary(2.2f, 4.6f), drag: 3.1f, rise: 6, jit: 28, amt: 1);
        for (int i = 0; i < SIDE_SPARKS; i++)
        {
            var speed = Maths.Direction(Vary(-0.3f, 1.5f)) * new Vector2(side, 1) * Vary(60, 190);
            sparks.Add(new(new(AX + half * side, y), speed, Life: Vary(0.3f, 0.9f)));
        }
        for (int i = 0; i < SIDE_CHIPS; i++)
        {
            Vector2 at = new(AX + (half - Vary(0, 6)) * side, y + Vary(0, 3)), speed = new(Vary(40, 140) * side, Vary(30, 110));
            chips.Add(new(at, speed, Life: Vary(1.2f, 2.2f)));
        }
    }

    /// <summary>Lets steam out of the latch that lies x pixels from the rocket's axis.</summary>
    void Latch(float x, float y)
    {
        for (int i = 0; i < LATCH_STEAM; i++)
            steam.Add(new(AxisX + x + Maths.Side(x) * Vary(0, STEAM_WIDE), y - LATCH_BELOW),
                new(Maths.Side(x) * Vary(20, 110), Vary(0, 40)),
                life: Vary(1, 2), size: Vary(1.2f, 2.4f), drag: 2.2f, rise: 10, jit: 20, amt: 1);
        for (int i = 0; i < LATCH_PUFFS; i++)
            puffs.Add(new(new(AX + x + Vary(-2, 2), y), new(i % 2 == 0 ? PUFF_DRIFT : -PUFF_DRIFT, 0), Life: Vary(0.6f, 1.2f)));
    }

    /// <summary>Moves the welding, and the sparks, chips and puffs.</summary>
    void Step(float dt)
    {
        stale |= Weld(dt) || sparks.Count + chips.Count + puffs.Count > 0;
        foreach (ref var spark in CollectionsMarshal.AsSpan(sparks)) spark.Vel -= new Vector2(0, SPARK_FALL * dt);
        foreach (ref var puff in CollectionsMarshal.AsSpan(puffs))
            puff.Vel = new(puff.Vel.X, PUFF_RISE + PUFF_KICK * (1 - puff.Age / puff.Life));
        foreach (ref var chip in CollectionsMarshal.AsSpan(chips))
        {
            chip.Vel -= new Vector2(0, CHIP_FALL * dt);
            if (chip.Vel.Y < 0 && chip.Pos.Y + chip.Vel.Y * dt < 1)
                (chip.Pos, chip.Vel) = (new(chip.Pos.X, 1), chip.Vel * BOUNCE);
        }
        Fly(sparks, dt);
        Fly(chips, dt);
        Fly(puffs, dt);
        if (sparks.Count > MOST_SPARKS) sparks.RemoveRange(MOST_SPARKS, sparks.Count - MOST_SPARKS);
    }

    /// <summary>Moves bits, and removes those whose life is over or that are below the ground.</summary>
    static void Fly(List<Bit> bits, float dt)
    {
        foreach (ref var bit in CollectionsMarshal.AsSpan(bits)) (bit.Pos, bit.Age) = (bit.Pos + bit.Vel * dt, bit.Age + dt);
        bits.RemoveAll(static bit => bit.Age >= bit.Life || bit.Pos.Y < 0);
    }
}
