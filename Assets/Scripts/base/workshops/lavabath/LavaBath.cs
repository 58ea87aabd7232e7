namespace Tarnwel;

/// <summary>
/// The smelter's crucible, seen cut open: a tub of brick with lava in it, whose surface is a row of springs. It paints itself
/// into a picture of its own. A place counts from the middle of that picture's lower left pixel.
/// </summary>
public sealed partial class LavaBath
{
    /// <summary>Size of the bath's picture in pixels.</summary>
    public const int W = 176, H = 72;

    /// <summary>Thickness of the hull.</summary>
    const int WALL = 7;

    /// <summary>The hull's outside: its first column, the one after its last, its lowest row and its highest.</summary>
    const int BX0 = 10, BX1 = 166, B_BOT = 12, B_TOP = 58;

    /// <summary>
    /// The cavity in the hull: its first column, the one after its last, its lowest row, and its number of columns.
    /// </summary>
    public const int IX0 = BX0 + WALL, IX1 = BX1 - WALL, IY0 = B_BOT + WALL, NX = IX1 - IX0;

    /// <summary>Radii of the cavity's lower corners, left and right, and of the hull's.</summary>
    const int RIN_L = 15, RIN_R = 5, ROUT_L = RIN_L + WALL, ROUT_R = RIN_R + WALL;

    /// <summary>Radius of the corners of the hull's rim.</summary>
    const int R_TOP = 3;

    /// <summary>Depth of the lava in a new bath, in pixels.</summary>
    public const float FIRST_LEVEL = 6;

    /// <summary>Pixels of lava that a wave always leaves above the floor.</summary>
    public const float MIN_DEPTH = 3;

    /// <summary>Heat that the burner adds per second.</summary>
    const float WARMING = 0.11f;

    /// <summary>Pixels per second by which the level may rise.</summary>
    const float RISING = 6;

    /// <summary>Acceleration of a column, in pixels per second squared, for each pixel of <see cref="lap"/> in liquid lava.</summary>
    const float WAVE_STIFFNESS = 520;

    /// <summary>How fast a column slows down: share of its speed lost per second, at first.</summary>
    const float WAVE_DRAG = 0.8f;

    /// <summary>Steps into which each frame is cut for the waves.</summary>
    const int WAVE_STEPS = 4;

    /// <summary>Pixels from the floor to the surface at rest.</summary>
    public float Level = FIRST_LEVEL;

    /// <summary>Pixels by which Level has still to rise from what has melted.</summary>
    public float Pending;

    /// <summary>Heat of the lava, from 0 (a cold crust) to 1.</summary>
    public float Heat;

    /// <summary>Heat up to which the bath is being warmed. A lower one than Heat doesn't cool it.</summary>
    public float HeatWant;

    /// <summary>Seconds since the bath was made.</summary>
    public float T;

    /// <summary>
    /// For each column of the surface: its height above the level, its speed upward, and by how many pixels in all its two
    /// neighbours stand higher.
    /// </summary>
    readonly float[] wave = new float[NX], vel = new float[NX], lap = new float[NX];
    readonly Random rng;
    readonly Fire fire;

    public LavaBath(int seed)
    {
        rng = new(seed);
        BuildCrust();
        BuildShell();
        BuildBack();
        BuildCut();
        fire = new(this, seed + 2);
    }

    /// <summary>How liquid the lava is, from 0 (solid, up to a heat of 0.45) to 1 (from a heat of 0.95 on).</summary>
    public float Liquid => Ease.Smooth((Heat - 0.45f) * 2);

    /// <summary>Height of the lava's surface at x.</summary>
    public float Surface(float x) => Level + IY0 + wave[Math.Clamp(Maths.RoundInt(x) - IX0, 0, NX - 1)];

    public static bool InCavity(float x) => x is >= IX0 and < IX1;

    /// <summary>Height of the cavity's floor and of the hull's underside at x: both are rounded at their ends.</summary>
    public static float InnerBottom(float x) => RoundBottom(x, IX0, IX1, IY0, RIN_L, RIN_R);
    public static float OuterBottom(float x) => RoundBottom(x, BX0, BX1, B_BOT, ROUT_L, ROUT_R);

    static float RoundBottom(float x, float x0, float x1, float y0, float rl, float rr)
    {
        if (x < x0 + rl) return y0 + Rise(rl, rl - (x - x0 + 0.5f));
        return x >= x1 - rr ? y0 + Rise(rr, x + 0.5f - (x1 - rr)) : y0;

        static float Rise(float radius, float aside) => radius - Maths.Sqrt(Math.Max(0, radius * radius - aside * aside));
    }

    /// <summary>Kicks the surface around x.</summary>
    /// <param name="amp">Pixels per second; negative ones kick downwards.</param>
    /// <param name="width">Pixels to each side at which a third of the kick is left. It ends at twice that.</param>
    public void Poke(float x, float amp, int width)
    {
        for (int aside = -2 * width; aside <= 2 * width; aside++)
            if ((int)x - IX0 + aside is >= 0 and < NX and var i)
                vel[i] += amp * Maths.Exp(-(float)(aside * aside) / (width * width));
    }

    /// <summary>Moves the lava and all that drifts in it, flies off it or burns under it.</summary>
    /// <param name="firePower">Power of the burner, from 0 to 1.</param>
    public void Step(float dt, float firePower)
    {
        T += dt;
        if (HeatWant > Heat) Heat = Math.Min(HeatWant, Heat + WARMING * dt);
        float liquid = Liquid;
        for (int i = 0; i < WAVE_STEPS; i++) Swing(dt / WAVE_STEPS, liquid);
        if (liquid < 1) Stiffen(Maths.Pow(liquid, 0.25f));
        Boil(dt, liquid);
        StepDrops(dt);
        StepMols(dt);
        float risen = Math.Min(Pending, RISING * dt);
        (Level, Pending) = (Level + risen, Pending - risen);
        StepSteam(dt);
        StepSparks(dt);
        fire.Step(dt, firePower);
    }

    /// <summary>Moves the waves. The surface keeps its mean height, so a wave only moves lava sideways.</summary>
    void Swing(float dt, float liquid)
    {
        for (int i = 0; i < NX; i++) lap[i] = wave[Math.Max(i - 1, 0)] + wave[Math.Min(i + 1, NX - 1)] - 2 * wave[i];
        float sum = 0;
        for (int i = 0; i < NX; i++)
        {
            vel[i] += dt * (WAVE_STIFFNESS * liquid * lap[i] - WAVE_DRAG * vel[i]);
            sum += wave[i] += dt * vel[i];
        }
        float mean = sum / NX, lowest = MIN_DEPTH - Level;
        for (int i = 0; i < NX; i++)
        {
            wave[i] -= mean;
            if (lowest < 0 && wave[i] < lowest) (wave[i], vel[i]) = (lowest, Math.Max(vel[i], 0));
        }
    }

    /// <summary>Flattens the waves of lava that isn't quite liquid.</summary>
    /// <param name="kept">Share of their height that is left after this frame, however long it was.</param>
    void Stiffen(float kept)
    {
        for (int i = 0; i < NX; i++) wave[i] *= kept;
    }

    float Vary(float from, float to) => rng.Vary(from, to);
    bool Chance(float share) => rng.NextSingle() < share;
}
