namespace Tarnwel;

// Ruined houses stand in blocks of towers and broad houses: each overlaps its neighbour or leaves a slit.
public static partial class Layout
{
    /// <summary>Pixels between two places that are tried.</summary>
    const float TRY_STEP = 8;

    /// <summary>Houses that are tried for a place.</summary>
    const int TRIES = 10;

    /// <summary>How often a block is begun at most.</summary>
    const int BLOCK_TRIES = 4;

    /// <summary>
    /// Pixels. MIN_SPAN: the shortest free stretch that gets a block. MIN_HOUSE: a district that has less than this left for
    /// houses gets none. FIRST_HOUSE: room that a block's random start leaves for its first house.
    /// </summary>
    const float MIN_SPAN = 120, MIN_HOUSE = 140, FIRST_HOUSE = 160;

    /// <summary>
    /// Chance that a try is a tower, in the first half of the TRIES for a place. Later tries are always towers. Either way, the
    /// houses that stand already can demand a certain kind.
    /// </summary>
    const float SPIRE_SHARE = 0.35f;

    /// <summary>Minimum pixels from a tower to a tower of the next block.</summary>
    const float SPIRE_APART = 240;

    /// <summary>Chance that a block of two that begins with a broad house must end with a tower.</summary>
    const float MIX_PAIR = 0.7f;

    const string SPIRE = Backdrop.SPIRE, COMB = Backdrop.COMB;

    /// <summary>Last: the kind of a side's last house. Run: how many houses of that kind stand in a row there.</summary>
    record struct Row(string Last, int Run)
    {
        public void Add(string kind) => (Last, Run) = (kind, kind == Last ? Run + 1 : 1);
    }

    /// <summary>Blocks of ruined houses on the free ground of both sides.</summary>
    /// <param name="silhouette">Returns a new outline of a house, by its kind and its seed.</param>
    public static List<Spot> PlaceBackdrops(Func<string, int, Bulk> silhouette, List<Window> windows, List<Bulk> taken,
        float edge)
    {
        var spots = new List<Spot>();
        int blocks = 0;
        for (int side = -1; side <= 1; side += 2)
        {
            // For each of the four districts: pixels of free ground, and of houses.
            float[] free = new float[4], used = new float[4];
            var row = new Row();
            // Distance from the base at which the side's last house ends.
            float lastEnd = float.NegativeInfinity;
            foreach (var (lo, hi) in FreeSpans(side, windows, taken, Math.Max(Cfg.baseGap, 0), edge))
            {
                var district = At((lo + hi) / 2);
                free[district.Id] += hi - lo;
                // Some stretches get more houses than their share, others fewer.
                float budget = SharedRandom.Range(0.8f, 1.25f) * free[district.Id] * district.Cover - used[district.Id];
                if (hi - lo < MIN_SPAN || district.Cover <= 0 || budget < MIN_HOUSE) continue;

                var builder = new BlockBuilder(silhouette, windows, taken, side, number: blocks, spanEnd: hi, lastEnd);
                if (BestBlock(builder, district, lo, ref row) is not { } block) continue;
                foreach (var spot in block)
                {
                    lastEnd = Math.Max(lastEnd, side < 0 ? -spot.Bulk.Lo : spot.Bulk.Hi);
                    used[district.Id] += spot.Bulk.Width;
                }
                Deepen(block);
                spots.AddRange(block);
                blocks++;
            }
        }
        return spots;
    }

    /// <summary>The block with the most houses out of some tries; null if all came out too small.</summary>
    static List<Spot> BestBlock(BlockBuilder builder, District district, float lo, ref Row row)
    {
        int fewest = Math.Max(1, Maths.RoundInt(Cfg.blockMin)), most = Math.Max(district.Block, fewest);
        int wanted = SharedRandom.Range(Math.Max(most - 1, fewest), most + 1);
        List<Spot> best = null;
        var before = row;
        for (int i = 0; i < BLOCK_TRIES && (best == null || best.Count < wanted); i++)
        {
            float at = lo;
            // The first try leaves some ground free between the stretch's start and the block.
            if (i == 0)
                at += SharedRandom.Range(0, Math.Max(builder.SpanEnd - lo - FIRST_HOUSE, 0)) * SharedRandom.Range(0, 0.5f);
            var after = before;
            var block = builder.Build(wanted, at, ref after);
            if (block.Count < fewest || best != null && block.Count <= best.Count) continue;
            (best, row) = (block, after);
        }
        return best;
    }

    /// <summary>Settles which houses stand in front: mostly the low ones.</summary>
    static void Deepen(List<Spot> block)
    {
        var sortKeys = block.ConvertAll(static spot => spot.Bulk.Top * SharedRandom.Range(0.7f, 1.3f));
        int[] order = [.. Enumerable.Range(0, block.Count).OrderBy(i => sortKeys[i])];
        for (int depth = 0; depth < order.Length; depth++) block[order[depth]] = block[order[depth]] with { Depth = depth };
    }
}
