namespace Tarnwel;

/// <summary>
/// Random numbers for everything that matters in play. Every frame seeds them again from the party's seed and the tick, so two
/// copies of a game with equal input draw equal numbers, whatever earlier frames drew.
/// </summary>
public static class Dice
{
    /// <summary>State in place of 0, which would give nothing but zeros.</summary>
    const ulong NEVER_ZERO = 0x2545F4914F6CDD1D;

    [Lasting(Because.SET_AT_BOOT)]
    static uint seed = 1;
    [Lasting("номер такта ставит мир при подъёме")]
    static int tick;
    [Lasting("ряд жребия засевается заново каждый кадр")]
    static ulong state = Mix(1, 0);

    /// <summary>Number of this tick, which is a frame of the game; 0 while the world is being built.</summary>
    public static int Tick => tick;

    /// <summary>A random fraction from 0 to 1, both included.</summary>
    public static float value => Next() * (1f / 4294967296f);

    /// <summary>A random point at most 1 away from the origin, evenly spread. Nothing reads it.</summary>
    public static Vector2 insideUnitCircle
    {
        get
        {
            float angle = Range(0f, MathF.Tau);
            float r = MathF.Sqrt(value);
            return Maths.Direction(angle) * r;
        }
    }

    /// <summary>Starts the numbers of a world at tick 0, and the world's clock with them.</summary>
    public static void Begin(int partySeed)
    {
        seed = (uint)partySeed;
        tick = 0;
        WorldTime.Begin();
        state = Mix(seed, tick);
    }

    /// <summary>Begins the next tick, which has random numbers of its own.</summary>
    public static void Frame()
    {
        tick++;
        state = Mix(seed, tick);
    }

    /// <summary>
    /// Makes the rest of this frame's draws depend on a number, too. Every world begins with tick 1, so whatever a party draws in
    /// its first frame would else be the same after each load.
    /// </summary>
    public static void Stir(int number) => state = Mix((uint)state ^ (uint)number, tick);

    /// <summary>Returns 32 random bits, by the xorshift64* generator.</summary>
    public static uint Next()
    {
        state ^= state >> 12;
        state ^= state << 25;
        state ^= state >> 27;
        return (uint)(state * 0x2545F4914F6CDD1D >> 32);
    }

    public static float Range(float min, float max)
    {
        // Each step is rounded by itself, so that every machine gets the same number.
        float span = max - min;
        float part = span * value;
        return part + min;
    }

    /// <summary>A random whole number from min on, always below max. An empty range draws nothing.</summary>
    public static int Range(int min, int max)
    {
        if (max <= min) return min;
        uint span = (uint)max - (uint)min;
        return (int)((uint)min + Next() % span);
    }

    /// <summary>Puts the things of a list in a random order.</summary>
    public static void Shuffle<T>(T[] list)
    {
        for (int i = list.Length - 1; i > 0; i--)
        {
            int j = Range(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>
    /// Seeds <see cref="SharedRandom"/> from these dice until the scope ends, so that code which draws from it counts as play
    /// too.
    /// </summary>
    public static Scope Seeded() => new((int)Next());

    public readonly struct Scope : IDisposable
    {
        readonly SharedRandom.Saved keep;

        public Scope(int seed)
        {
            keep = SharedRandom.State;
            SharedRandom.Seed(seed);
        }

        public void Dispose() => SharedRandom.State = keep;
    }

    /// <summary>Scrambles seed and tick as splitmix64 does, so that neighbouring ticks begin with unlike states.</summary>
    static ulong Mix(uint seed, int tick)
    {
        ulong x = ((ulong)seed << 32 | (uint)tick) + 0x9E3779B97F4A7C15;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        x ^= x >> 31;
        return x == 0 ? NEVER_ZERO : x;
    }
}
