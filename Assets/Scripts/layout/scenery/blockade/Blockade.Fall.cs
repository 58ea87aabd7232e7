namespace Tarnwel;

// The collapse: a front sweeps down the pile and loosens what it passes; some of that flies off as grains. Rows count from the
// top, so a larger y lies lower, and what falls has a speed above 0.
public sealed partial class Blockade
{
    /// <summary>Seconds that the collapse takes, and seconds of the melt that follows.</summary>
    const float T_FALL = 4.5f, T_MELT = 7;

    /// <summary>Seconds after the melt until the last grains and puffs are gone.</summary>
    const float T_SETTLE = 0.8f;

    /// <summary>Maximum rows by which the front runs ahead or lags in a column.</summary>
    const float FRONT_RAGGED = 2.5f;

    /// <summary>Rows below the picture at which the front ends, so that it passes the lowest row also where it lags.</summary>
    const int FRONT_PAST = 3;

    /// <summary>
    /// Shares of the cells passed by the front. LEAVES: those that leave the pile; they fly off as grains, or just vanish if they
    /// lie under others. BURSTS_OUT: those that fly off even from there.
    /// </summary>
    const float LEAVES = 0.42f, BURSTS_OUT = 0.12f;

    /// <summary>Maximum number of grains that fly at once.</summary>
    const int GRAINS_MAX = 400;

    /// <summary>How often sand pours on by one cell in a step: while the front runs, and after that.</summary>
    const int PASSES_FALLING = 6, PASSES_FLAT = 2;

    const float GRAIN_GRAVITY = 110;

    enum Cell : byte { Empty, Fixed, Loose }

    /// <param name="Stick">True if the grain becomes part of the pile again where it lands.</param>
    /// <param name="G">Gravity on the grain, in cells per second squared.</param>
    record struct Grain(float X, float Y, float Vx, float Vy, Color32 C, bool Stick, float G = GRAIN_GRAVITY);

    /// <summary>Seconds since the collapse began, −1 before.</summary>
    float fallT = -1;

    /// <summary>Steps of the collapse that have been simulated.</summary>
    int fallSteps;
    Luck luck;

    /// <summary>Colour of each cell of loose material as it lies now; clear where a cell is empty.</summary>
    Color32[] col;
    Cell[] state;

    /// <summary>
    /// For each cell, 0 to 1: how firmly it holds while it is loose (grip), and how late it melts (rnd). Both move along with the
    /// material.
    /// </summary>
    float[] grip, rnd;

    /// <summary>For each column: rows by which the front is ahead there; negative where it lags.</summary>
    float[] noise;

    /// <summary>Top row of the material when the collapse begins.</summary>
    int crest;

    /// <summary>Column from which the material spreads to both sides.</summary>
    float center;
    readonly List<Grain> flying = new(GRAINS_MAX);

    /// <summary>The row that the front has reached.</summary>
    float Front => Maths.Pow(Math.Min(fallT / T_FALL, 1), 0.9f) * (height - crest + FRONT_PAST) + crest;
    bool RoomForGrain => flying.Count < GRAINS_MAX;

    /// <summary>The highest row that holds material; the picture's height if there is none.</summary>
    int TopRow => state.AsSpan().IndexOfAnyExcept(Cell.Empty) is >= 0 and var first ? first / width : height;

    /// <summary>Begins the collapse, unless the pile already falls or is gone.</summary>
    public void Fall()
    {
        if (Open) return;
        (fallT, simT, luck) = (0, 0, new(Dice.Next()));
        col = (Color32[])soilSrc.Clone();
        int cells = width * height;
        (state, grip, rnd, noise) = (new Cell[cells], new float[cells], new float[cells], new float[width]);
        for (int i = 0; i < state.Length; i++)
            (state[i], grip[i], rnd[i]) = (col[i].A > 0 ? Cell.Fixed : Cell.Empty, luck.Value, luck.Value);
        for (int x = 0; x < width; x++) noise[x] = luck.Range(-FRONT_RAGGED, FRONT_RAGGED);
        crest = TopRow;
        center = (Side < 0 ? 0.55f : 0.45f) * width;
        FindParts();
        bits.Clear();
        puffs.Clear();
    }

    void Step()
    {
        fallT = ++fallSteps * STEP;
        float front = Front;
        if (fallT <= T_FALL) Release(front);
        CrumbleHeads();
        LetPartsGo(front);
        bool flat = fallT >= T_FALL;
        for (int pass = flat ? PASSES_FLAT : PASSES_FALLING; pass > 0; pass--) Pour(flat);
        for (int i = 0; i < parts.Count; i++)
            if (!parts[i].Fixed) MovePart(parts[i]);
        FlyGrains();
        if (fallT > T_FALL) Melt(Math.Min((fallT - T_FALL) / T_MELT, 1));
        MovePuffs(STEP, drift: 0, rise: 1.5f);
        if (fallT - T_FALL >= T_MELT + T_SETTLE) Clear();
    }

    /// <summary>Loosens the cells that the front has passed; some of them fly off or vanish.</summary>
    void Release(float front)
    {
        for (int x = 0; x < width; x++)
            for (int y = crest, end = Math.Min(height, (int)(noise[x] + front)); y < end; y++)
            {
                int i = y * width + x;
                if (state[i] != Cell.Fixed) continue;
                state[i] = Cell.Loose;
                float lot = luck.Value;
                if (lot >= LEAVES) continue;
                if ((Free(x, y - 1) || lot < BURSTS_OUT) && RoomForGrain)
                    flying.Add(new(x, y, Outward(x) * luck.Range(2, 12), luck.Range(-6, 2), col[i], Stick: luck.Chance(0.25f)));
                Empty(i);
            }
    }

    /// <summary>Direction in which material of column x spreads: −1 left, 1 right.</summary>
    int Outward(int x) => x >= center ? 1 : -1;

    /// <summary>Takes the material out of a cell.</summary>
    void Empty(int i) => (state[i], col[i]) = (Cell.Empty, default);

    void FlyGrains()
    {
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            var grain = flying[i];
            grain.X += grain.Vx * STEP;
            grain.Vy += grain.G * STEP;
            grain.Y += grain.Vy * STEP;
            flying[i] = grain;
            int x = Maths.RoundInt(grain.X), y = Maths.FloorInt(grain.Y);
            if (Free(x, y + 1)) continue;
            flying.RemoveAt(i);
            if (x >= 0 && x < width) Land(grain, x, Math.Clamp(y, 0, height - 1));
        }
    }

    /// <summary>Ends a grain's flight: it becomes part of the pile again, or sometimes raises a puff of dust.</summary>
    void Land(Grain grain, int x, int y)
    {
        if (grain.Stick)
        {
            while (y > 0 && !Free(x, y)) y--;
            (col[y * width + x], state[y * width + x]) = (grain.C, Cell.Loose);
        }
        else if (SharedRandom.Chance(0.08f)) AddPuff(x, y, radius: Vary(1.5f, 2.5f), span: Vary(0.6f, 1.1f), vx: 0.1f * grain.Vx);
    }
}
