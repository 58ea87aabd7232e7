namespace Tarnwel;

// Blocks of honeycomb storeys, one upon the other.
public static partial class BackdropBuilder
{
    /// <summary>Pixels from one storey to the next.</summary>
    const int PERIOD = 36;

    /// <summary>Heights in pixels of the ground floor, of a band between storeys, of a whole roof and of a ruined one.</summary>
    const int BASE_H = 96, BAND_H = 10, ROOF_H = 14, RUIN_H = 88;

    /// <summary>Width in pixels of an annex, and half the width of a door.</summary>
    const int ANNEX = 72, COMB_DOOR = 26;

    /// <summary>Number of different pictures of an entrance and of a storey.</summary>
    const int ENTRANCES = 5, FLOOR_VARIANTS = 8;

    /// <summary>A storey that one can look through; it would bring down what stands above a low one.</summary>
    const int HOLE = 5;

    /// <summary>Pixels by which an annex overlaps the house.</summary>
    const int ANNEX_LAP = 6;

    static readonly int[] COMB_W = [192, 168, 144, 120], BLOCKS = [1, 2, 2, 3, 3];

    /// <summary>What is left of a ruin's top to stand on, as shares of its width.</summary>
    static readonly (double from, double to)[][] RUIN_INTACT = [[(0, 0.36)], [(0, 0.17), (0.8, 1)]];

    readonly record struct Block(int Width, int Centre, int Floors)
    {
        public int Left => Centre - Width / 2;
        public int Right => Left + Width - 1;
    }

    /// <summary>A roof, and the number of the block below it; −1 for the annex.</summary>
    readonly record struct Deck(List<Span> Spans, int Line, int Section);

    public static Plan Comb(int seed)
    {
        var rnd = new Random(seed);
        var plan = new Plan { Door = COMB_DOOR };
        int entrance = rnd.Next(ENTRANCES);
        var blocks = Blocks(rnd);
        double ruinRoll = rnd.NextDouble();
        (plan.FootLeft, plan.FootRight) = (blocks[0].Left, blocks[0].Right);
        var decks = new List<Deck>();
        if (rnd.NextDouble() < 0.55) decks.Add(Annex(plan, rnd, blocks[0]));

        int level = 0;
        for (int k = 0; k < blocks.Count; k++)
        {
            var block = blocks[k];
            int underside = level;
            if (k == 0)
            {
                plan.Add("comb_base_" + block.Width, entrance, block.Left, 0);
                level = BASE_H;
            }
            else Overhang(plan, blocks[k - 1], block, underside);

            var tops = new List<int>();
            bool ruin = ruinRoll < 0.55 && k == blocks.Count - 1;
            var (spans, line) = BuildBlock(plan, rnd, block.Left, block.Width, ref level, block.Floors, ruin, holes: true, tops);
            if (rnd.NextDouble() < 0.5) Louvers(plan, rnd, block.Left, block.Width, tops);
            if (rnd.NextDouble() < 0.45 && tops.Count >= 3) Banner(plan, rnd, block, tops);
            decks.Add(new(spans, line, k));
            SideStuff(plan, rnd, block.Left, block.Right, k == 0 ? underside + BASE_H : underside, level - 24);
        }
        foreach (var deck in decks) Clutter(plan, rnd, deck, blocks);
        plan.Height = level;
        return plan;
    }

    static List<Block> Blocks(Random rnd)
    {
        int wanted = Pick(rnd, BLOCKS), width = Pick(rnd, COMB_W[..2]), centre = 0;
        var blocks = new List<Block>();
        while (true)
        {
            blocks.Add(new(width, centre, wanted == 1 ? Within(rnd, 8, 16) : Within(rnd, 3, 8)));
            int next;
            if (rnd.NextDouble() < 0.22 && width <= 168) next = width + 24;
            else if (Array.FindAll(COMB_W, w => w < width) is { Length: > 0 } narrower) next = Pick(rnd, narrower);
            else return blocks;
            centre += next < width ? Shift((width - next) / 2) : Within(rnd, -8, 8);
            width = next;
            if (blocks.Count == wanted) return blocks;
        }

        int Shift(int half)
        {
            int any = Within(rnd, -half, half);
            return Pick(rnd, [-half, half, any]);
        }
    }

    static Deck Annex(Plan plan, Random rnd, Block first)
    {
        int left = rnd.Next(2) == 1 ? first.Centre + first.Width / 2 - ANNEX_LAP : first.Left - ANNEX + ANNEX_LAP;
        plan.Add("comb_base_" + ANNEX, 0, left, 0);
        int level = BASE_H, floors = Within(rnd, 2, Math.Max(2, Math.Min(6, first.Floors - 1)));
        var (spans, line) = BuildBlock(plan, rnd, left, ANNEX, ref level, floors, ruin: false, holes: false, tops: null);
        (plan.FootLeft, plan.FootRight) = (Math.Min(plan.FootLeft, left), Math.Max(plan.FootRight, left + ANNEX - 1));
        return new(spans, line, -1);
    }

    /// <summary>
    /// Builds the storeys of a block and what closes them. Returns the stretches on top where things can stand, and their height.
    /// </summary>
    static (List<Span> spans, int line) BuildBlock(Plan plan, Random rnd, int left, int w, ref int level, int floors,
        bool ruin, bool holes, List<int> tops)
    {
        int count = Math.Max(1, ruin ? floors - 2 : floors), sinceBand = 0, last = -1;
        for (int j = 0; j < count; j++)
        {
            int[] frames =
                [.. Enumerable.Range(0, FLOOR_VARIANTS).Where(f => f != last && (f != HOLE || holes && j >= 2))];
            plan.Add("comb_floor_" + w, last = Pick(rnd, frames), left, level);
            tops?.Add(level);
            level += PERIOD;
            int bandAfter = Within(rnd, 3, 5);
            if (++sinceBand < bandAfter || j == count - 1) continue;
            plan.Add("comb_band_" + w, 0, left - 4, level);
            level += BAND_H;
            sinceBand = 0;
        }
        if (!ruin)
        {
            plan.Add("comb_roof_" + w, 0, left - 6, level);
            level += ROOF_H;
            return ([new(left - 2, left + w)], level - 1);
        }
        int kind = rnd.Next(RUIN_INTACT.Length);
        plan.Add("comb_ruin_" + w, kind, left - 8, level);
        level += RUIN_H;
        return ([.. RUIN_INTACT[kind].Select(Stretch)], level - 7);

        Span Stretch((double from, double to) part) => new(left + (int)(part.from * w), left + (int)(part.to * w));
    }

    static void Overhang(Plan plan, Block below, Block block, int underside)
    {
        if (below.Width >= block.Width) return;
        if (block.Left < below.Left) Strut(plan, below.Left - 1, underside, -1, (below.Left - block.Left) / 2 + 4);
        if (block.Right > below.Right) Strut(plan, below.Right + 1, underside, 1, (block.Right - below.Right) / 2 + 4);
    }

    static void Banner(Plan plan, Random rnd, Block block, List<int> tops)
    {
        string name = "facade_banner_" + rnd.Next(2);
        var module = Mod(name);
        int left = Within(rnd, block.Left + 8, Math.Max(block.Left + 8, block.Right - module.W - 8));
        plan.Add(name, 0, left, tops[rnd.Next(tops.Count / 2, tops.Count)] - module.H + 32, LAYER_HANG);
    }

    /// <summary>Puts things on a roof where no block stands.</summary>
    static void Clutter(Plan plan, Random rnd, Deck deck, List<Block> blocks)
    {
        var spans = deck.Spans;
        if (deck.Section + 1 < blocks.Count)
        {
            int a = blocks[deck.Section + 1].Left - 4, b = blocks[deck.Section + 1].Right + 4;
            spans = [];
            foreach (var span in deck.Spans)
            {
                if (span.A < a) spans.Add(new(span.A, Math.Min(span.B, a)));
                if (b < span.B) spans.Add(new(Math.Max(span.A, b), span.B));
            }
        }
        spans.RemoveAll(static span => span.B - span.A < 17);
        RoofClutter(plan, rnd, spans, deck.Line, deck.Section == blocks.Count - 1);
    }
}
