namespace Tarnwel;

/// <summary>
/// The smelter's crucible, seen cut open: a tub of brick with lava in it, whose surface is a row of springs. It paints itself
/// into a picture of its own. All places are pixels of that picture, from its lower left corner.
/// </summary>
public sealed partial class LavaBath
{
    public const int W = 176, H = 72;

    /// <summary>The hull: its first column, the one after its last, its lowest and highest row, and its thickness.</summary>
    const int BX0 = 10, BX1 = 166, B_BOT = 12, B_TOP = 58, WALL = 7;

    /// <summary>The cavity: its first column, the one after its last, its floor, and how many columns it has.</summary>
    public const int IX0 = BX0 + WALL, IX1 = BX1 - WALL, IY0 = B_BOT + WALL, NX = IX1 - IX0;

    /// <summary>Radii of the lower corners, inside and outside, left and right; and of the rim's corners.</summary>
    const int RIN_L = 15, RIN_R = 5, ROUT_L = RIN_L + WALL, ROUT_R = RIN_R + WALL, R_TOP = 3;

    /// <summary>Pixels of lava in a new bath, and those that a wave always leaves above the floor.</summary>
    public const float FIRST_LEVEL = 6, MIN_DEPTH = 3;

    /// <summary>Heat gained per second, and pixels per second that the level may rise.</summary>
    const float WARMING = 0.11f, RISING = 6;
    const float WAVE_STIFFNESS = 520, WAVE_DRAG = 0.8f;
    const int WAVE_STEPS = 4;

    /// <summary>The depth of the lava at rest, and what has melted but isn't added to it yet.</summary>
    public float Level = FIRST_LEVEL, Pending;

    /// <summary>From 0, a cold crust, to 1. By itself the bath only ever warms, toward the second.</summary>
    public float Heat, HeatWant;

    /// <summary>Seconds since the bath was made.</summary>
    public float T;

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

    /// <summary>How liquid the lava is, from 0 (solid) to 1.</summary>
    public float Liquid => Ease.Smooth((Heat - 0.45f) * 2);

    public float Surface(float x) => Level + IY0 + wave[Math.Clamp(Maths.RoundInt(x) - IX0, 0, NX - 1)];

    public static bool InCavity(float x) => x is >= IX0 and < IX1;
    public static float InnerBottom(float x) => RoundBottom(x, IX0, IX1, IY0, RIN_L, RIN_R);
    public static float OuterBottom(float x) => RoundBottom(x, BX0, BX1, B_BOT, ROUT_L, ROUT_R);

    static float RoundBottom(float x, float x0, float x1, float y0, float rl, float rr)
    {
        if (x < x0 + rl) return y0 + Rise(rl, rl - (x - x0 + 0.5f));
        return x >= x1 - rr ? y0 + Rise(rr, x + 0.5f - (x1 - rr)) : y0;

        static float Rise(float radius, float aside) => radius - Maths.Sqrt(Math.Max(0, radius * radius - aside * aside));
    }

    /// <summary>Kicks the surface upwards around x.</summary>
    public void Poke(float x, float amp, int width)
    {
        for (int aside = -2 * width; aside <= 2 * width; aside++)
            if ((int)x - IX0 + aside is >= 0 and < NX and var i)
                vel[i] += amp * Maths.Exp(-(float)(aside * aside) / (width * width));
    }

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

    void Stiffen(float kept)
    {
        for (int i = 0; i < NX; i++) wave[i] *= kept;
    }

    float U(float from, float to) => from + (to - from) * rng.NextSingle();
    bool Chance(float share) => rng.NextSingle() < share;
}
