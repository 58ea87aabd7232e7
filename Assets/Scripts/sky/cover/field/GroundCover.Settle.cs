namespace Tarnwel;

// Slopes that are too steep slide, and crests are rounded. Where something has just happened, that goes on in each frame;
// elsewhere it comes in laps: quick ones close to the views, slow ones over the rest of the awake ground.
public partial class GroundCover
{
    /// <summary>Seconds of a lap over the columns near the views, and over the rest of the awake ground.</summary>
    const float CALM_LAP = 0.1f, REACH_LAP = 0.5f;

    /// <summary>Seconds after a disturbance in which its block is settled in every frame, not only by the laps.</summary>
    const float DISTURBED_TIME = 3;

    /// <summary>Share of a slope's excess steepness that slides down in a pass.</summary>
    const float SLIDES = 0.3f;

    /// <summary>Share of a crest's excess height that is taken off in a pass.</summary>
    const float ROUNDS = 0.45f;

    /// <summary>Passes that round the crests.</summary>
    const int ROUND_PASSES = 4;

    /// <summary>Passes that settle the ground when a view has jumped to it.</summary>
    const int JUMP_PASSES = 24;

    /// <summary>Columns beside a disturbance that are settled with it.</summary>
    const int TOUCH_PAD = 16;

    /// <summary>
    /// A lap settles a long stretch bit by bit. At: its next column. Forward: its direction. Owed: the part of a column that is
    /// still due.
    /// </summary>
    struct Lap
    {
        public int At;
        public bool Forward;
        public float Owed;
    }

    Lap calmLap, reachLap;

    /// <summary>Direction in which disturbed blocks settle in this frame; it changes with each frame.</summary>
    bool disturbedForward;

    /// <summary>
    /// Lets the columns lo to hi thaw or fade for this many seconds. Called once in a lap for each column.
    /// </summary>
    protected abstract void Wane(int lo, int hi, float seconds);

    /// <summary>
    /// Lets what was stirred up in the disturbed columns lo to hi calm down. Called in every frame, after they have been settled.
    /// </summary>
    protected virtual void Calm(int lo, int hi, float dt) { }

    /// <param name="disturbedIn">Where disturbed blocks are looked for.</param>
    protected void SettleAll(float dt, ColumnRanges disturbedIn)
    {
        if (jumped)
            foreach (var (lo, hi) in active.Runs) Settle(lo, hi, JUMP_PASSES);
        disturbedForward = !disturbedForward;
        foreach (var (lo, hi) in disturbedIn.Runs) SettleDisturbed(lo, hi, dt);
        SettleLap(active, ref calmLap, CALM_LAP, dt);
        SettleLap(reach, ref reachLap, REACH_LAP, dt);
        FallIntoGaps();
    }

    /// <summary>
    /// Removes what lies where there is no ground: over straits and over the titan's open shaft. What is heaped beside them slides
    /// after.
    /// </summary>
    void FallIntoGaps()
    {
        foreach (var (lo, hi) in Water.Straits) Empty(lo, hi);
        if (TitanShaft.I.Alive()?.Hatch is { PitHalf: > 0 } hatch) Empty(hatch.X - hatch.PitHalf, hatch.X + hatch.PitHalf);
    }

    /// <summary>Removes all cover between two world x.</summary>
    void Empty(float from, float to)
    {
        int first = Col(from);
        Array.Clear(depths, first, Col(to) - first + 1);
    }

    /// <summary>Marks the columns between a and b as disturbed: they are settled in each frame for a while.</summary>
    protected void Disturb(int a, int b)
    {
        int last = Math.Min((Math.Max(a, b) + TOUCH_PAD) >> BLOCK_SHIFT, blocks.Length - 1);
        for (int i = Math.Max((Math.Min(a, b) - TOUCH_PAD) >> BLOCK_SHIFT, 0); i <= last; i++)
            blocks[i].DisturbedUntil = clock + DISTURBED_TIME;
    }

    /// <summary>Settles the disturbed blocks between two columns.</summary>
    void SettleDisturbed(int lo, int hi, float dt)
    {
        for (int b = lo >> BLOCK_SHIFT, last = hi >> BLOCK_SHIFT; b <= last; b++)
        {
            if (blocks[b].DisturbedUntil <= clock) continue;
            int from = Math.Max(lo, b * BLOCK);
            while (b < last && blocks[b + 1].DisturbedUntil > clock) b++;
            int to = Math.Min(hi, (b + 1) * BLOCK - 1);
            Settle(from, to, disturbedForward);
            Calm(from, to, dt);
        }
    }

    /// <summary>Settles the part of a lap that is due in this frame.</summary>
    /// <param name="seconds">Seconds of the whole lap.</param>
    void SettleLap(ColumnRanges over, ref Lap lap, float seconds, float dt)
    {
        int all = over.Columns;
        if (all < 1) return;
        float due = lap.Owed + all * dt / seconds;
        int left = Math.Min(all, (int)due);
        lap.Owed = Math.Min(1, due - left);
        while (left > 0)
        {
            var runs = over.Runs;
            if (lap.At > runs[^1].Hi) (lap.At, lap.Forward) = (runs[0].Lo, !lap.Forward);
            while (runs[0].Hi < lap.At) runs = runs[1..];
            int from = Math.Max(runs[0].Lo, lap.At), to = Math.Min(runs[0].Hi, from + left - 1);
            Settle(from, Math.Min(to + 1, Last), lap.Forward);
            Wane(from, to, seconds);
            (lap.At, left) = (to + 1, left - (to - from + 1));
        }
    }

    void Settle(int lo, int hi, int passes)
    {
        for (int pass = 0; pass < passes; pass++) Settle(lo, hi, forward: pass % 2 == 0);
    }

    /// <summary>Lets the columns lo to hi slide and levels them once.</summary>
    /// <param name="forward">True to go from left to right. Changing it each time keeps the cover from creeping.</param>
    void Settle(int lo, int hi, bool forward)
    {
        float repose = settings.Repose, smooth = settings.Smooth;
        for (int n = 0; n < hi - lo; n++)
        {
            int i = forward ? lo + n : hi - 1 - n;
            float step = depths[i] - depths[i + 1];
            float moved = smooth * step;
            if (step > repose) moved = SLIDES * (step - repose);
            else if (step < -repose) moved = SLIDES * (step + repose);
            depths[i] -= moved;
            depths[i + 1] += moved;
        }
        if (settings.Crest <= 0) return;
        for (int pass = 0; pass < ROUND_PASSES; pass++) Round(lo, hi);
    }

    /// <summary>Takes off what stands out of sharp crests.</summary>
    void Round(int lo, int hi)
    {
        float sharpest = 1 / settings.Crest;
        for (int i = lo + 1; i < hi; i++)
        {
            float excess = ROUNDS * (2 * depths[i] - depths[i - 1] - depths[i + 1] - sharpest);
            if (excess <= 0) continue;
            depths[i] -= excess;
            depths[i - 1] += excess / 2;
            depths[i + 1] += excess / 2;
        }
    }
}
