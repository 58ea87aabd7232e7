namespace Tarnwel.Engine;

/// <summary>
/// Random numbers for what is only shown. All code of one program shares their source, but two players' machines don't: they draw
/// equal numbers only right after an equal seed.
/// </summary>
public static class SharedRandom
{
    /// <summary>The whole state, as a plain value to keep and put back.</summary>
    public record struct Saved(uint A, uint B, uint C, uint D);

    /// <summary>The largest number that 23 bits can hold.</summary>
    const float MAX_23_BITS = 0x7FFFFF;

    static Saved state = From(0);

    public static Saved State
    {
        get => state;
        // A state of only zeros would give zeros for ever.
        set => state = value == default ? From(0) : value;
    }

    public static void Seed(int seed) => state = From(seed);

    static Saved From(int seed)
    {
        uint place = (uint)seed * 4;
        return new(Mixed(place), Mixed(place + 1), Mixed(place + 2), Mixed(place + 3));
    }

    static uint Mixed(uint v)
    {
        v = (v ^ (v >> 16)) * 0x85ebca6b;
        v = (v ^ (v >> 13)) * 0xc2b2ae35;
        return v ^ (v >> 16);
    }

    static uint Draw()
    {
        uint t = state.A ^ (state.A << 11);
        uint next = state.D ^ (state.D >> 19) ^ t ^ (t >> 8);
        state = new(state.B, state.C, state.D, next);
        return next;
    }

    /// <summary>A random number from 0 to 1, both included.</summary>
    public static float Value => (Draw() >> 9) / MAX_23_BITS;

    /// <summary>A random number between two others, both included.</summary>
    public static float Range(float from, float to)
    {
        float share = Value;
        return from * (1 - share) + to * share;
    }

    /// <summary>A random whole number from "from" on, below "to"; "from" if there is none.</summary>
    public static int Range(int from, int to) =>
        to <= from ? from : (int)(from + (long)((ulong)Draw() * (ulong)((long)to - from) >> 32));

    /// <summary>True at random, with this probability from 0 to 1.</summary>
    public static bool Chance(float odds) => Value < odds;

    /// <summary>−1 or 1, at random.</summary>
    public static int Side => Value < 0.5f ? -1 : 1;

    public static T Pick<T>(IReadOnlyList<T> among) => among[Range(0, among.Count)];

    public static void Shuffle<T>(List<T> list)
    {
        for (int n = list.Count; n >= 2; n--)
        {
            int i = Range(0, n);
            (list[i], list[n - 1]) = (list[n - 1], list[i]);
        }
    }

    /// <summary>A random point in the circle of radius 1, evenly spread.</summary>
    public static Vector2 InCircle
    {
        get
        {
            var direction = OnCircle;
            return direction * MathF.Sqrt(Value);
        }
    }

    /// <summary>A random direction of length 1.</summary>
    public static Vector2 OnCircle => Maths.Direction(Value * 2 * Maths.PI);
}
