namespace Tarnwel;

// Cover piles up where nobody looks, too. Near the views, some screens of ground to each side, unseen flakes are put straight on
// the ground; beyond it blocks of columns sleep, and catch up on all that they missed when they wake.
public partial class GroundCover
{
    /// <summary>Seconds between two rounds of unseen flakes.</summary>
    const float DEPOSIT_STEP = 0.1f;

    /// <summary>Passes that settle a block when it wakes: usually, and while a player is away on a trip.</summary>
    const int WAKE_PASSES = 4, AWAY_PASSES = 16;

    /// <summary>
    /// Heights in pixels that have come and gone so far. Fallen: on open ground. SlantR, SlantL: what wind to the right and to
    /// the left has brought for each pixel of a thing's height. Waned: what has thawed or faded everywhere.
    /// </summary>
    protected record struct Totals(float Fallen, float SlantR, float SlantL, float Waned);

    protected struct Block
    {
        /// <summary>True while the block is awake, false while it sleeps.</summary>
        public bool Live;

        /// <summary>
        /// The clock's time until which the cover slides and settles here in each frame, after something disturbed it.
        /// </summary>
        public float DisturbedUntil;

        /// <summary>The totals when the block fell asleep.</summary>
        public Totals Was;

        /// <summary>The clock when the block fell asleep, and the height that has been cut off it since.</summary>
        public float At, Cut;
    }

    protected Totals totals;
    Block[] blocks;

    /// <summary>Seconds since the last round of unseen flakes.</summary>
    float sinceDeposit;

    /// <summary>Unseen flakes that are due.</summary>
    float unseenDue;

    /// <summary>Height that a column lost while it slept, besides what thawed or faded everywhere.</summary>
    protected virtual float LostAsleep(float x, float seconds) => 0;

    /// <summary>Lets unseen flakes land on the awake ground.</summary>
    /// <param name="rate">Flakes per second that land on VIEW_WIDTH pixels.</param>
    /// <param name="carry">Pixels per second of the wind.</param>
    protected void Deposit(float dt, float rate, float carry)
    {
        if ((sinceDeposit += dt) < DEPOSIT_STEP) return;
        // Flakes for each column, and the height that the wind brings to each pixel of a thing's side.
        float each = sinceDeposit * rate / VIEW_WIDTH, slant = settings.MeanFlake * Math.Abs(carry) * each / settings.FallSpeed;
        sinceDeposit = 0;
        if (rate <= 0) return;
        int downwind = Maths.Side(carry), columns = awakeNow.Columns;
        totals.Fallen += settings.MeanFlake * each;
        if (downwind > 0) totals.SlantR += slant;
        else totals.SlantL += slant;
        for (unseenDue += each * columns; unseenDue >= 1; unseenDue--) LandUnseen(awakeNow.At(SharedRandom.Range(0, columns)), downwind);
        foreach (var thing in outlines.All)
        {
            float foot = thing.Foot(-downwind);
            if (slant > 0 && thing.StillThere && IsAwake(foot) && !Seen(foot, SEEN_PAD))
                SlideMany(thing, -downwind, slant * thing.Box.H * FallShareAt(foot));
        }
        Lying = true;
    }

    /// <summary>Lets an unseen flake land on a column, or on the thing that covers it.</summary>
    void LandUnseen(int column, int downwind)
    {
        float x = column - origin;
        if (Seen(x, SEEN_PAD) || !FallsAt(x)) return;
        // A big flake has 2 × 2 pixels.
        float amount = settings.HeightPerPixel * (SharedRandom.Chance(settings.BigShare) ? 4 : 1);
        if (outlines.Covers(column, out var thing) && !SharedRandom.Chance(PASS)) Slide(thing, downwind, amount);
        else AddOpen(x, amount);
    }

    /// <summary>Puts blocks to sleep that the views have left behind, and wakes those that they have come near.</summary>
    /// <param name="downwind">Side to which the wind blows, −1 or 1.</param>
    protected void SleepAndWakeBlocks(int downwind)
    {
        foreach (var (lo, hi) in awakeBefore.Runs)
            for (int b = lo >> BLOCK_SHIFT; b <= hi >> BLOCK_SHIFT; b++)
                if (blocks[b].Live && !awakeNow.Meets(b * BLOCK, (b + 1) * BLOCK - 1))
                {
                    blocks[b].Live = false;
                    Stamp(b);
                }
        foreach (var (lo, hi) in awakeNow.Runs)
            for (int b = lo >> BLOCK_SHIFT; b <= hi >> BLOCK_SHIFT; b++)
                if (!blocks[b].Live)
                {
                    Materialise(b, downwind);
                    blocks[b].Live = true;
                    Stamp(b);
                }
    }

    /// <summary>Notes the present totals for a block that falls asleep or wakes.</summary>
    void Stamp(int b) => (blocks[b].Was, blocks[b].At, blocks[b].Cut) = (totals, clock, 0);

    /// <summary>Wakes a block: all that it missed in its sleep happens at once.</summary>
    void Materialise(int b, int downwind)
    {
        var block = blocks[b];
        int lo = Math.Max(b * BLOCK, 1), hi = Math.Min((b + 1) * BLOCK - 1, Last);
        float fall = (totals.Fallen - block.Was.Fallen) * FallShareAt((lo + hi) / 2f - origin), waned = totals.Waned - block.Was.Waned;
        bool changed = block.Was != totals || block.Cut > 0;

        // The more flakes a column missed, the less it differs from its neighbour.
        float scatter = 1 / Maths.Sqrt(fall / Math.Max(0.01f, settings.MeanFlake) + 1);
        for (int c = lo; c <= hi; c++)
        {
            depths[c] = Math.Max(0, depths[c] - block.Cut);
            if (fall > 0) Fill(c, fall * (1 + Vary(-scatter, scatter)), downwind);
        }
        // Wind heaps drifts on the side of things from which it comes.
        DriftAsleep(lo, hi, side: -1, totals.SlantR - block.Was.SlantR);
        DriftAsleep(lo, hi, side: 1, totals.SlantL - block.Was.SlantL);
        for (int c = lo; c <= hi; c++)
        {
            float loss = waned + LostAsleep(c - origin, clock - block.At);
            depths[c] = Math.Max(0, depths[c] - loss);
            changed |= loss > 0;
        }
        if (changed) Settle(lo, hi, AnyPlayerAway ? AWAY_PASSES : WAKE_PASSES);
    }

    /// <summary>Adds at once what <see cref="AddOpen"/> would have added bit by bit.</summary>
    void Fill(int column, float amount, int downwind)
    {
        if (outlines.Covers(column, out var thing))
        {
            Slide(thing, downwind, (1 - PASS) * amount);
            amount *= PASS;
        }
        float dune = Dune(column - origin), cap = OpenCap(dune), room = cap - depths[column];
        if (room > 0) Raise(column, room * (1 - Maths.Exp(-KeptShare(dune) * amount / cap)));
    }

    /// <summary>
    /// Adds the drifts that wind has heaped, while these columns slept, against one side of the things that stand there.
    /// </summary>
    void DriftAsleep(int lo, int hi, int side, float slant)
    {
        if (slant <= 0) return;
        foreach (var thing in outlines.All)
        {
            float foot = thing.Foot(side);
            if (thing.StillThere && Col(foot) >= lo && Col(foot) <= hi) SlideMany(thing, side, slant * thing.Box.H * FallShareAt(foot));
        }
    }

    /// <summary>
    /// Takes height off the block at x if it sleeps: first from what it has missed so far, then from what lies on it.
    /// </summary>
    protected void Shave(float x, float amount)
    {
        ref var block = ref blocks[Col(x) >> BLOCK_SHIFT];
        if (amount <= 0 || block.Live) return;
        float unfallen = Math.Min(amount, totals.Fallen - block.Was.Fallen);
        block.Was.Fallen = Math.Min(totals.Fallen, block.Was.Fallen + unfallen);
        block.Cut += amount - unfallen;
    }
}
