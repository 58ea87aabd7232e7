namespace Tarnwel;

// The whole forest follows from its seed, so the map can be planned around it before it grows.
public sealed partial class Forest
{
    /// <summary>
    /// SPACING: pixels from one tree to the next. SPACING_SPREAD: share by which that varies. SHRUB_GAP: factor on SPACING beside
    /// a shrub.
    /// </summary>
    const float SPACING = 115, SPACING_SPREAD = 0.3f, SHRUB_GAP = 1.05f;

    const int MIN_TREES = 5;

    /// <summary>
    /// FAR, MID: the two planes in the fog, as LocationLayers numbers them. NEAR marks the trees in front, which belong to neither.
    /// </summary>
    const int FAR = LocationLayers.FAR, MID = LocationLayers.MID, NEAR = 2;

    /// <param name="Anchor">Place of the tree or shrub in front to which the piece belongs, from the forest's middle.</param>
    /// <param name="Off">Pixels from there to the piece.</param>
    /// <param name="Width">Width in pixels of the fog that must cover the piece, or of the gloom around one in front.</param>
    public readonly record struct Piece(string Sheet, int Frame, int Plane, float Anchor, float Off, float Width);

    /// <summary>Hands out everything once before anything comes again, and nothing twice in a row.</summary>
    internal sealed class Bag(Random rnd, int count)
    {
        readonly List<int> left = [];
        int last = -1;

        public int Next()
        {
            if (left.Count == 0) Fill();
            last = left[^1];
            left.RemoveAt(left.Count - 1);
            return last;
        }

        void Fill()
        {
            left.AddRange(Enumerable.Range(0, count));
            for (int n = count; n > 1;)
            {
                int k = rnd.Next(n--);
                (left[k], left[n]) = (left[n], left[k]);
            }
            if (count > 1 && left[^1] == last) (left[0], left[^1]) = (left[^1], left[0]);
        }
    }

    public static List<Piece> Plan(int seed) => new Planner(new(seed)).Plan();

    static float Side(Random rnd) => rnd.Next(2) != 0 ? 1 : -1;

    /// <summary>
    /// Plans a forest from random numbers. The order in which they are drawn decides what grows, also in saved parties, which
    /// keep only the seed.
    /// </summary>
    sealed class Planner(Random rnd)
    {
        readonly List<Piece> pieces = [];
        readonly Bag trees = new(rnd, ForestKit.Trees.Length), shrubs = new(rnd, ForestKit.Shrubs.Length),
            farTrees = new(rnd, ForestKit.FarTrees.Length), farShrubs = new(rnd, ForestKit.FarShrubs.Length),
            spruces = new(rnd, ForestKit.Spruces.Length), rocks = new(rnd, ForestKit.Rocks.Length),
            bushes = new(rnd, ForestKit.Bushes.Length);

        public List<Piece> Plan()
        {
            var cfg = GameConfig.I.worldMap;
            int a = Maths.RoundInt(cfg.forestTreesMin), b = Maths.RoundInt(cfg.forestTreesMax);
            int fewest = Math.Max(Math.Min(a, b), MIN_TREES), most = Math.Max(Math.Max(a, b), fewest);
            // Two shrubs stand at the row's ends.
            float[] slots = Slots(rnd.Next(fewest, most + 1) + 2);
            for (int i = 0; i < slots.Length; i++)
                if (IsShrub(i, slots.Length)) BehindShrub(slots[i]);
                else BehindTree(slots[i]);
            for (int i = 0; i < slots.Length; i++)
                if (IsShrub(i, slots.Length)) Add(ForestKit.Shrubs, shrubs, NEAR, slots[i]);
                else Add(ForestKit.Trees, trees, NEAR, slots[i]);
            return pieces;
        }

        static bool IsShrub(int i, int count) => i == 0 || i == count - 1;

        float[] Slots(int count)
        {
            float[] at = new float[count];
            for (int i = 1; i < count; i++)
            {
                float gap = IsShrub(i - 1, count) || IsShrub(i, count) ? SPACING * SHRUB_GAP : SPACING;
                at[i] = at[i - 1] + gap * rnd.Vary(1 - SPACING_SPREAD, 1 + SPACING_SPREAD);
            }
            float middle = Maths.Round((at[0] + at[^1]) / 2);
            for (int i = 0; i < count; i++) at[i] = Maths.Round(at[i] - middle);
            return at;
        }

        void BehindShrub(float at)
        {
            for (int i = 0; i < 2; i++) Add(ForestKit.FarShrubs, farShrubs, FAR, at, least: 40, most: 120);
            double more = rnd.NextDouble();
            Low(at, least: 35, most: 90);
            if (more < 0.6) Low(at, least: 35, most: 90);
        }

        void BehindTree(float at)
        {
            for (int i = 0; i < 3; i++) Add(ForestKit.FarTrees, farTrees, FAR, at, least: 60, most: 190);
            if (rnd.NextDouble() < 0.8)
            {
                Add(ForestKit.Spruces, spruces, MID, at, least: 35, most: 160);
                Low(at, least: 35, most: 160);
                return;
            }
            Add(ForestKit.Bushes, bushes, MID, at, least: 35, most: 160);
            Add(ForestKit.Rocks, rocks, MID, at, least: 35, most: 160);
        }

        /// <summary>Adds a bush or a rock.</summary>
        void Low(float at, float least, float most)
        {
            if (rnd.Next(2) != 0) Add(ForestKit.Bushes, bushes, MID, at, least, most);
            else Add(ForestKit.Rocks, rocks, MID, at, least, most);
        }

        /// <summary>Adds a piece "least" to "most" pixels to either side of a place; with 0 for "most", right there.</summary>
        void Add((string sheet, int frame, float width)[] table, Bag bag, int plane, float at, float least = 0, float most = 0)
        {
            var (sheet, frame, width) = table[bag.Next()];
            float off = 0;
            if (most > 0)
            {
                float side = Side(rnd);
                off = side * rnd.Vary(least, most);
            }
            pieces.Add(new(sheet, frame, plane, at, off, width));
        }
    }
}
