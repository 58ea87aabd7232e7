namespace Tarnwel;

// How the flame behaves at each power: slow, wide and chugging when weak, a fast and narrow jet when strong.
public partial class DroneJet
{
    /// <summary>Indices in a mood, the array of numbers by which the flame behaves.</summary>
    const int
        SPEED = 0,   // Pixels per second of fresh flame.
        RATE = 1,    // Fresh particles per second from each nozzle.
        TEMP = 2,    // Heat of fresh flame.
        SPREAD = 3,  // Share of its speed that goes sideways.
        TURB = 4,    // How strongly eddies of the air stir the flame.
        BUOY = 5,    // Lift for each unit of heat.
        DRAG = 6,    // Rate per second at which flame loses its vertical speed.
        COOL = 7,    // Heat that flame loses per second.
        SOOT_K = 8,  // Odds that a particle leaves smoke when it has cooled down.
        CHUG = 9,    // Depth of the flame's pulsing.
        LIFE = 10,   // Longest life of the engine's flame in seconds.
        CORE = 11,   // Strength of the white-hot core.
        WOB = 12,    // How unsteadily the flame burns; embers come with it.
        COLD = 13,   // Heat below which flame goes out.
        MOOD_SIZE = 14; // Number of values in a mood.

    /// <summary>The engine's power for each row of KEYS. Between two rows the values are interpolated.</summary>
    static readonly float[] KEY_P = [0.2f, 0.45f, 0.55f, 0.65f, 1];

    static readonly float[][] KEYS =
    [
    //   SPEED RATE TEMP   SPREAD TURB BUOY DRAG   COOL   SOOT_K  CHUG   LIFE   CORE   WOB    COLD
        [125,  600, 0.68f, 0.8f,  140, 130, 0.8f,  1,     0.014f, 0.65f, 0.95f, 0,     1,     0.3f],
        [175,  900, 0.72f, 0.55f, 100, 85,  0.7f,  1,     0.01f,  0.4f,  1,     0,     0.6f,  0.26f],
        [220, 1150, 0.66f, 0.34f, 55,  35,  0.6f,  0.95f, 0.008f, 0.06f, 1,     0.55f, 0.15f, 0.18f],
        [250, 1300, 0.66f, 0.28f, 44,  20,  0.55f, 0.92f, 0.008f, 0.03f, 1,     0.7f,  0.1f,  0.16f],
        [340, 1850, 0.78f, 0.22f, 36,  6,   0.45f, 0.8f,  0.014f, 0,     1.1f,  1,     0.05f, 0.16f],
    ];

    /// <summary>Side of the grid of random numbers that the noise is made of; a power of 2.</summary>
    const int LATTICE = 64;

    /// <summary>The noise's grid of random numbers, row by row.</summary>
    static readonly float[] NT = MakeLattice();

    /// <summary>Values while the engine runs.</summary>
    readonly float[] mood = new float[MOOD_SIZE];

    /// <summary>Values while it doesn't: for its coughs and pops, and for the gas that it has left behind.</summary>
    readonly float[] after = new float[MOOD_SIZE];

    /// <summary>
    /// State of the jet's random numbers. Its flame scorches creatures, so it must burn alike on both players' computers.
    /// </summary>
    uint seed;

    /// <summary>Writes the mood for a power into dst.</summary>
    static void MoodAt(float power, float[] dst)
    {
        int i = 0;
        while (i < KEY_P.Length - 2 && KEY_P[i + 1] < power) i++;
        float t = Maths.Share(KEY_P[i], KEY_P[i + 1], power);
        for (int k = 0; k < MOOD_SIZE; k++) dst[k] = Maths.Lerp(KEYS[i][k], KEYS[i + 1][k], t);
    }

    /// <summary>Sets the mood of gas without a running engine: like that of a weak one, but it dies sooner and smokes more.</summary>
    void FixAfterMood()
    {
        MoodAt(power: 0.3f, after);
        (after[COOL], after[SOOT_K], after[COLD]) = (1, 0.03f, 0.3f);
    }

    /// <summary>Advances a random state, which must not be 0, and returns it.</summary>
    static uint Next(ref uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        return state ^= state << 5;
    }

    /// <summary>Returns a random number from 0 to 1. All chance in the jet comes from here.</summary>
    float R() => (Next(ref seed) & 0xFFFFFF) / (float)0x1000000;
    float R(float from, float to) => from + (to - from) * R();

    /// <summary>A random number around 0 with this standard deviation.</summary>
    float Gauss(float deviation) => 2 * deviation * (R() + R() + R() - 1.5f);

    /// <summary>Returns the number of things that a rate gives in this step. Chance decides about the fraction.</summary>
    int Count(float rate, float dt)
    {
        int whole = (int)(rate * dt);
        return R() < rate * dt - whole ? whole + 1 : whole;
    }

    static float[] MakeLattice()
    {
        uint state = 0x9e3779b1;
        var lattice = new float[LATTICE * LATTICE];
        for (int i = 0; i < lattice.Length; i++) lattice[i] = (Next(ref state) & 0xFFFF) / 65536f;
        return lattice;
    }

    /// <summary>Returns smooth noise from 0 to 1.</summary>
    static float Noise(float x, float y)
    {
        const int WRAP = LATTICE - 1;
        int ix = Maths.FloorInt(x), iy = Maths.FloorInt(y);
        float fx = x - ix, fy = y - iy, sx = fx * fx * (3 - 2 * fx), sy = fy * fy * (3 - 2 * fy);
        int left = ix & WRAP, right = (ix + 1) & WRAP, low = (iy & WRAP) * LATTICE, high = ((iy + 1) & WRAP) * LATTICE;
        float below = Maths.LerpUnclamped(NT[low + left], NT[low + right], sx);
        float above = Maths.LerpUnclamped(NT[high + left], NT[high + right], sx);
        return Maths.LerpUnclamped(below, above, sy);
    }
}
