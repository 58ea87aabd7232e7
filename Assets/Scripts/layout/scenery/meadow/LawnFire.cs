namespace Tarnwel;

/// <summary>
/// The fire of grass that creatures have set alight, in the creatures' pink: short tongues of flame, puffs of smoke and sparks.
/// </summary>
public sealed partial class LawnFire
{
    enum Kind { Tongue, Smoke, Spark }

    struct Part
    {
        public Kind Kind;
        public float X, Y, Vx, Vy, Age, Life;

        /// <summary>A tongue's height in pixels.</summary>
        public int H;
    }

    /// <summary>Maximum number of particles at a time.</summary>
    const int CAP = 320;

    /// <summary>Number of tongues, puffs of smoke, sparks and embers per second for every PER_WIDTH pixels of fire.</summary>
    const float TONGUES = 46, PUFFS = 7, SPARKS = 3, EMBERS = 5, PER_WIDTH = 16;

    /// <summary>Factor on the number of tongues and on that of sparks, while a new fire flares.</summary>
    const float FLARE_TONGUES = 2.5f, FLARE_SPARKS = 8;

    /// <summary>Shares of a plant's width that burn and that glow, and the least width in pixels.</summary>
    const float BURNING = 0.7f, GLOWING = 0.6f, NARROWEST = 4;

    /// <summary>Minimum and maximum height of a tongue in pixels.</summary>
    const int SHORTEST = 2, TALLEST = 6;

    readonly Part[] parts = new Part[CAP];
    int count;

    /// <summary>Adds one frame's fire at (x, y), across a plant that is w pixels wide and has burnt for "age" seconds.</summary>
    public void Front(float x, float y, float w, float age, float dt)
    {
        w = Math.Max(BURNING * w, NARROWEST);
        float size = w / PER_WIDTH;
        bool flares = age < Meadow.FLASH;
        for (int n = Births(size * TONGUES * (flares ? FLARE_TONGUES : 1), dt); n > 0; n--)
            Add(Kind.Tongue, Along(x, w), y, vx: 0, vy: 0, life: Vary(0.06f, 0.16f), SharedRandom.Range(SHORTEST, TALLEST + 1));
        for (int n = Births(size * PUFFS, dt); n > 0; n--)
            Add(Kind.Smoke, Along(x, w), y + 2, vx: Vary(-2, 4), vy: Vary(10, 17), life: Vary(1.4f, 2.4f));
        for (int n = Births(size * SPARKS * (flares ? FLARE_SPARKS : 1), dt); n > 0; n--)
            Add(Kind.Spark, Along(x, w), y + 1, vx: Vary(-6, 6), vy: Vary(14, 26), life: Vary(0.3f, 0.6f));
    }

    /// <summary>Adds one frame's embers in a dry plant at (x, y), w pixels wide and h high. k: strength, 0 to 1.</summary>
    public void Embers(float x, float y, float w, float h, float k, float dt)
    {
        for (int n = Births(Math.Max(w, NARROWEST) / PER_WIDTH * EMBERS * k, dt); n > 0; n--)
            Add(Kind.Spark, Along(x, w * GLOWING), y + Vary(1, Math.Max(h - 1, 2)), vx: 0, vy: Vary(1, 4),
                life: Vary(0.18f, 0.4f));
    }

    /// <summary>Returns a random x on a line of width w around x.</summary>
    static float Along(float x, float w) => x + w * (SharedRandom.Value - 0.5f);

    /// <summary>Returns the number of particles to add in this frame: a random one, and on average "rate" per second.</summary>
    static int Births(float rate, float dt)
    {
        int whole = Maths.FloorInt(rate * dt);
        return SharedRandom.Chance(rate * dt - whole) ? whole + 1 : whole;
    }

    /// <summary>
    /// Adds a particle, if need be in place of a random other one. Fires are fed from left to right: without that, the grass
    /// under a few creatures on the left would take all, and that on the right would burn without a flame.
    /// </summary>
    void Add(Kind kind, float x, float y, float vx, float vy, float life, int h = 0)
    {
        int at = count < CAP ? count++ : SharedRandom.Range(0, CAP);
        parts[at] = new() { Kind = kind, X = x, Y = y, Vx = vx, Vy = vy, Life = life, H = h };
    }
}
