namespace Tarnwel;

public static partial class Layout
{
    /// <summary>
    /// Puts one block of houses on a free stretch, from the base outwards: towers (SPIRE) and broad houses (COMB). "at" is always
    /// a distance from the base: at first where the block may begin, then where its last house ends.
    /// </summary>
    /// <param name="windows">Areas around other things that must stay in clear view.</param>
    /// <param name="number">Number of the block.</param>
    /// <param name="spanEnd">Distance from the base at which the free stretch ends. No house reaches beyond it.</param>
    /// <param name="lastEnd">Distance from the base at which the side's houses end so far.</param>
    sealed class BlockBuilder(Func<string, int, Bulk> silhouette, List<Window> windows, List<Bulk> taken, int side, int number,
        float spanEnd, float lastEnd)
    {
        public float SpanEnd => spanEnd;

        /// <summary>Returns the block's houses, from the base outwards: fewer than wanted, or none, if no more fit.</summary>
        /// <param name="row">The side's last houses; the new ones are added.</param>
        public List<Spot> Build(int wanted, float at, ref Row row)
        {
            var block = new List<Spot>();
            float mix = SharedRandom.Value;
            while (block.Count < wanted && House(block, wanted, mix, at, row) is { } spot)
            {
                block.Add(spot);
                row.Add(spot.Kind);
                at = side < 0 ? -spot.Bulk.Lo : spot.Bulk.Hi;
            }
            return block;
        }

        /// <summary>Chooses the block's next house and puts it in its place; null if none of the tries fits.</summary>
        Spot? House(List<Spot> block, int wanted, float mix, float at, Row row)
        {
            string forced = Forced(block, wanted, mix, at, row);
            for (int i = 0; i < TRIES; i++)
            {
                // The later tries prefer towers, which need less room.
                string kind = i >= TRIES / 2 || SharedRandom.Value < SPIRE_SHARE ? SPIRE : COMB;
                if (kind == row.Last && row.Run >= 2) kind = kind == SPIRE ? COMB : SPIRE;
                kind = forced ?? kind;
                int seed = SharedRandom.Range(1, int.MaxValue);
                var shape = silhouette(kind, seed);
                if (shape.Width > 0 && (block.Count == 0 ? PutFirst(shape, at) : PutBeside(shape, block[^1].Bulk.Width, at)))
                    return new() { Bulk = shape, Kind = kind, X = shape.Offset, Seed = seed, Block = number };
            }
            return null;
        }

        /// <summary>
        /// Returns the kind that the next house must be; null for any. No tower follows a tower of its block, or a near one of the
        /// block before. The last house of three or more is of the kind that the block still lacks; mostly also that of two.
        /// </summary>
        /// <param name="mix">Random number of the block, from 0 to 1: below MIX_PAIR a pair must have both kinds.</param>
        string Forced(List<Spot> block, int wanted, float mix, float at, Row row)
        {
            int i = block.Count;
            if (i > 0 && block[^1].Kind == SPIRE) return COMB;
            if (i == 0 && row.Last == SPIRE && at - lastEnd < SPIRE_APART) return COMB;
            if (wanted >= 3 && i == wanted - 1)
            {
                if (!block.Exists(static spot => spot.Kind == SPIRE)) return SPIRE;
                if (!block.Exists(static spot => spot.Kind == COMB)) return COMB;
            }
            return wanted == 2 && i == 1 && mix < MIX_PAIR && block[0].Kind == COMB ? SPIRE : null;
        }

        /// <summary>
        /// Puts the first house of a block at the nearest place, from "at" outwards, where it fits; false if there is none.
        /// </summary>
        bool PutFirst(Bulk shape, float at)
        {
            var (near, far) = Reach(shape, side);
            for (float d = at + near; d <= spanEnd - far; d += TRY_STEP)
            {
                if (Maths.Round(d) + far > spanEnd) return false;
                if (PutHouse(shape, d)) return true;
            }
            return false;
        }

        /// <summary>Puts a house beside its neighbour, overlapping it more while anything is in the way; false if it doesn't fit.</summary>
        bool PutBeside(Bulk shape, float neighbourWidth, float at)
        {
            var (near, far) = Reach(shape, side);
            float narrower = Math.Min(neighbourWidth, shape.Width);
            // Pixels by which the houses overlap; negative for a slit between them.
            float lap = SharedRandom.Value < Cfg.slitChance
                ? -Between(Cfg.slitMin, Cfg.slitMax)
                : narrower * Between(Cfg.lapMin, Cfg.lapMax);
            float last = at - Math.Max(Cfg.lapMin, Cfg.lapMax) * narrower + near;
            for (float d = at - lap + near; d >= last; d -= TRY_STEP)
            {
                if (Maths.Round(d) + far > spanEnd) return false;
                if (PutHouse(shape, d)) return true;
            }
            return false;
        }

        /// <summary>Puts a house at a distance from the base; returns whether it fits there.</summary>
        bool PutHouse(Bulk shape, float distance)
        {
            shape.Offset = Maths.Round(distance) * side;
            return Fits(shape, windows, taken);
        }

        static float Between(float a, float b) => SharedRandom.Range(Math.Min(a, b), Math.Max(a, b));
    }
}
