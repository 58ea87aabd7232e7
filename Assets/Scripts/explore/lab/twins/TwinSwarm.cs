namespace Tarnwel;

/// <summary>
/// The figures that two couriers fly over a buried pet, with a pause after each. The random numbers have a fixed seed, so the
/// dance over a trap is always the same.
/// </summary>
public sealed class TwinSwarm
{
    public enum Figure { Pause, Ring, Wave, Breath, Eight, Chase, Swoop }

    /// <summary>Pixels above the pet at which the couriers dance, and the least distance between the two.</summary>
    public const float HEIGHT = 100, GAP = 24;

    /// <summary>
    /// PACE: radians per second of a ring and an eight; other figures run at a multiple of it. WAVE_LAG, CHASE_LAG: radians by
    /// which the second courier lags in a wave and in a chase.
    /// </summary>
    const float PACE = 1.25f, WAVE_LAG = 0.9f, CHASE_LAG = 1.4f;

    // The sizes of the figures, in pixels. _X and _Y: from the middle to the side and up. CHASE_R: like a _Y, for the chase.
    // NEAR, FAR: from the middle to each courier as the two "breathe" together and apart. A swoop goes from SWOOP_FROM beside the
    // middle down to SWOOP_SIDE beside the pet and SWOOP_LOW above it.
    const float RING_X = 34, RING_Y = 18, WAVE_X = 40, WAVE_Y = 10, NEAR = 14, FAR = 44, BREATH_RISE = 6, BREATH_BOB = 3,
        EIGHT_X = 34, EIGHT_Y = 12, CHASE_X = 32.5f, CHASE_R = 26, SWOOP_FROM = 26.4f, SWOOP_LOW = 30, SWOOP_SIDE = 20,
        DART_X = 12, DART_Y = 8, SWAY_X = 1.5f, SWAY_Y = 1.2f;

    // Lengths in seconds: of the figures that they fly, the pauses, a swoop, a change from one to another, and the time from one
    // sudden sidestep, a dart, to the next.
    const float FIG_MIN = 3.5f, FIG_MAX = 6.5f, PAUSE_MIN = 0.6f, PAUSE_MAX = 1.6f, SWOOP_LEN = 3.2f, BLEND = 0.8f,
        DART_MIN = 0.25f, DART_MAX = 0.7f;

    /// <summary>Chance of a swoop after a pause, and the share of its length by which the second courier lags.</summary>
    const float SWOOP_CHANCE = 0.14f, SWOOP_LAG = 0.06f;

    readonly Random dice;

    /// <summary>For each courier the place where a pause holds it, and its sudden sidestep.</summary>
    readonly Vector2[] hold = new Vector2[2], dart = new Vector2[2];

    /// <summary>For each courier the seconds until its next sidestep.</summary>
    readonly float[] dartT = new float[2];

    /// <summary>The figure that is being blended out, and the last one that was no pause.</summary>
    Figure prev, last;

    /// <summary>Direction in which the figures are flown, 1 or −1.</summary>
    int spin = 1;

    /// <summary>Seconds since the current figure began, its length, and seconds since the dance began.</summary>
    float figT, figLen, clock;

    public TwinSwarm(int seed)
    {
        dice = new(seed);
        figLen = dice.Vary(PAUSE_MIN, PAUSE_MAX);
    }

    public Figure Current { get; private set; }

    /// <summary>Notes the couriers' places a and b, at the start and after each figure: the next pause holds them.</summary>
    public void Begin(Vector2 a, Vector2 b) => (hold[0], hold[1]) = (a, b);

    /// <summary>Moves the dance on. a and b are the couriers' places.</summary>
    public void Tick(float dt, Vector2 a, Vector2 b)
    {
        (clock, figT) = (clock + dt, figT + dt);
        for (int i = 0; i < dart.Length; i++)
        {
            if ((dartT[i] -= dt) > 0) continue;
            dartT[i] = dice.Vary(DART_MIN, DART_MAX);
            dart[i] = new(dice.Vary(-DART_X, DART_X), dice.Vary(-DART_Y, DART_Y));
        }
        if (figT < figLen) return;

        Begin(a, b);
        if (Current != Figure.Pause) Next(Figure.Pause, dice.Vary(PAUSE_MIN, PAUSE_MAX));
        else if (last != Figure.Swoop && dice.NextDouble() < SWOOP_CHANCE) Next(Figure.Swoop, SWOOP_LEN);
        else
        {
            var figure = (Figure)dice.Next((int)Figure.Ring, (int)Figure.Swoop);
            if (dice.NextDouble() < 0.5) spin = -spin;
            Next(figure != last ? figure : figure == Figure.Chase ? Figure.Ring : figure + 1, dice.Vary(FIG_MIN, FIG_MAX));
        }
    }

    /// <summary>Returns the places to which the couriers should fly now.</summary>
    public void Targets(Vector2 pet, out Vector2 a, out Vector2 b)
    {
        float k = Ease.Smooth(figT / BLEND), done = figT / figLen;
        a = Maths.Lerp(At(prev, 0, pet, 1), At(Current, 0, pet, done), k);
        b = Maths.Lerp(At(prev, 1, pet, 1), At(Current, 1, pet, done), k);
        float apart = Vector2.Distance(a, b);
        if (apart >= GAP) return;
        Vector2 middle = (a + b) / 2, half = GAP / 2 * (apart > 0.01f ? (b - a) / apart : Vector2.UnitX);
        (a, b) = (middle - half, middle + half);
    }

    void Next(Figure figure, float seconds)
    {
        if (Current != Figure.Pause) last = Current;
        (prev, Current, figLen, figT) = (Current, figure, seconds, 0);
    }

    Vector2 At(Figure figure, int i, Vector2 pet, float done)
    {
        float turn = clock * PACE * spin, half = i * MathF.PI, side = 2 * i - 1;
        var middle = pet + new Vector2(0, HEIGHT) + dart[i];
        return figure switch
        {
            Figure.Ring => middle + Maths.Direction(half + turn) * new Vector2(RING_X, RING_Y),
            Figure.Wave => middle + Loops(0.8f * turn - WAVE_LAG * i, 3, WAVE_X, WAVE_Y),
            Figure.Breath => middle + Breath(0.5f - 0.5f * Maths.Cos(1.4f * turn), side, half + turn),
            Figure.Eight => middle + Loops(half / 2 + turn, 2, EIGHT_X, EIGHT_Y),
            Figure.Chase => middle + Maths.Direction(1.3f * turn - CHASE_LAG * i * spin) * new Vector2(CHASE_X, CHASE_R),
            Figure.Swoop => Maths.Lerp(middle + new Vector2(side * SWOOP_FROM, 0),
                pet + new Vector2(side * SWOOP_SIDE, SWOOP_LOW),
                Ease.Smooth(Maths.Sin(MathF.PI * Maths.Clamp01(done - SWOOP_LAG * i)))),
            _ => hold[i] + new Vector2(SWAY_X * Maths.Sin(half + 1.7f * clock), SWAY_Y * Maths.Sin(half + 2.3f * clock)),
        };
    }

    /// <summary>Returns a point of a curve that goes up and down "times" times on its way there and back.</summary>
    static Vector2 Loops(float angle, int times, float x, float y) => new(x * Maths.Sin(angle), y * Maths.Sin(times * angle));

    static Vector2 Breath(float apart, float side, float bob) =>
        new(side * Maths.Lerp(NEAR, FAR, apart), BREATH_BOB * Maths.Sin(bob) + BREATH_RISE * (1 - apart));
}
