namespace Tarnwel;

// The honeycomb house: one to three blocks of storeys, one upon the other, and perhaps a low annex beside the lowest. Louvers,
// banners, ducts and dishes come onto the walls, and more things onto each roof where no block stands.
public static partial class BackdropBuilder
{
    /// <summary>Pixels from one storey to the next.</summary>
    const int PERIOD = 36;

    /// <summary>Heights in pixels of the ground floor, of a band between storeys, of a whole roof and of a ruined one.</summary>
    const int BASE_H = 96, BAND_H = 10, ROOF_H = 14, RUIN_H = 88;

    /// <summary>Pixels by which a band, a whole roof and a ruined one are wider than the walls, on each side.</summary>
    const int BAND_EAVES = 4, ROOF_EAVES = 6, RUIN_EAVES = 8;

    /// <summary>Width in pixels of an annex, and pixels by which it overlaps the house.</summary>
    const int ANNEX = 72, ANNEX_LAP = 6;

    /// <summary>Half the width in pixels of a door.</summary>
    const int COMB_DOOR = 26;

    /// <summary>Number of different pictures of an entrance and of a storey.</summary>
    const int ENTRANCES = 5, FLOOR_VARIANTS = 8;

    /// <summary>
    /// The storey's picture that one can look through. It is used only in a main block, from its storey HOLE_FROM on: lower down,
    /// the house would look as if it had to fall.
    /// </summary>
    const int HOLE = 5, HOLE_FROM = 2;

    /// <summary>Storeys that a ruined top takes the place of.</summary>
    const int RUIN_FLOORS = 2;

    /// <summary>Pixels below a ruined top's upper end at which things stand on it.</summary>
    const int RUIN_LEDGE = 7;

    /// <summary>Pixels of a roof that stay free on either side of the block standing on it.</summary>
    const int BLOCK_GAP = 4;

    /// <summary>Width in pixels of the narrowest stretch of a roof that carries anything.</summary>
    const int NARROWEST_SPAN = 17;

    /// <summary>Chances of an annex, of a ruined top, and of louvers and a banner on a block.</summary>
    const double ANNEX_CHANCE = 0.55, RUIN_CHANCE = 0.55, LOUVER_CHANCE = 0.5, BANNER_CHANCE = 0.45;

    /// <summary>
    /// The chance that a block is wider than the one below it, and by how many pixels it is then: by a step of COMB_W.
    /// </summary>
    const double WIDER_CHANCE = 0.22;
    const int WIDER = 24;

    /// <summary>Widths in pixels of blocks, each with sheets of its own. The lowest block has one of the first two.</summary>
    static readonly int[] COMB_W = [192, 168, 144, 120];

    /// <summary>Numbers of blocks of a house. One that comes twice is twice as likely.</summary>
    static readonly int[] BLOCKS = [1, 2, 2, 3, 3];

    /// <summary>What is left of each ruined top to stand on, as shares of its width.</summary>
    static readonly (double from, double to)[][] RUIN_INTACT = [[(0, 0.36)], [(0, 0.17), (0.8, 1)]];

    readonly record struct Block(int Width, int Centre, int Floors)
    {
        public int Left => Centre - Width / 2;
        public int Right => Left + Width - 1;
    }

    /// <summary>A stretch of a roof, from column A to column B.</summary>
    readonly record struct Span(int A, int B);

    /// <summary>The top of a block.</summary>
    /// <param name="Spans">The stretches on which things can stand.</param>
    /// <param name="Line">Height on which they stand.</param>
    /// <param name="Section">Index of the block; −1 for the annex.</param>
    /// <param name="Top">Height on which the next block stands.</param>
    readonly record struct Deck(List<Span> Spans, int Line, int Section, int Top);

    public static Plan Comb(int seed)
    {
        var rnd = new Random(seed);
        var plan = new Plan { Door = COMB_DOOR };
        int entrance = rnd.Next(ENTRANCES);
        var blocks = Blocks(rnd);
        var lowest = blocks[0];
        bool ruined = rnd.NextDouble() < RUIN_CHANCE;
        (plan.FootLeft, plan.FootRight) = (lowest.Left, lowest.Right);

        var decks = new List<Deck>();
        if (rnd.NextDouble() < ANNEX_CHANCE) decks.Add(Annex(plan, rnd, lowest));
        plan.Add("comb_base_" + lowest.Width, entrance, lowest.Left, bottom: 0);
        plan.Height = BASE_H;
        for (int i = 0; i < blocks.Count; i++)
        {
            var block = blocks[i];
            int bottom = plan.Height;
            if (i > 0) Overhang(plan, blocks[i - 1], block, underside: bottom);
            var storeys = new List<int>();
            bool ruin = ruined && i == blocks.Count - 1;
            var deck = BuildBlock(plan, rnd, block, section: i, bottom, ruin, holes: true, storeys);
            if (rnd.NextDouble() < LOUVER_CHANCE) Louvers(plan, rnd, block, storeys);
            if (rnd.NextDouble() < BANNER_CHANCE && storeys.Count >= 3) HangBanner(plan, rnd, block, storeys);
            SideStuff(plan, rnd, block, bottom, deck.Top);
            plan.Height = deck.Top;
            decks.Add(deck);
        }
        foreach (var deck in decks) Clutter(plan, rnd, deck, blocks);
        return plan;
    }

    /// <summary>Settles the blocks of a house, from the ground up. There are fewer than wanted if one gets too narrow.</summary>
    static List<Block> Blocks(Random rnd)
    {
        int wanted = Pick(rnd, BLOCKS), width = Pick(rnd, COMB_W[..2]), centre = 0;
        var blocks = new List<Block>();
        while (true)
        {
            blocks.Add(new(width, centre, Floors: wanted == 1 ? Within(rnd, 8, 16) : Within(rnd, 3, 8)));
            int next;
            if (rnd.NextDouble() < WIDER_CHANCE && width + WIDER <= COMB_W[0]) next = width + WIDER;
            else if (Array.FindAll(COMB_W, w => w < width) is { Length: > 0 } narrower) next = Pick(rnd, narrower);
            else return blocks;
            centre += next < width ? FlushOrAnywhere((width - next) / 2) : Within(rnd, -8, 8);
            width = next;
            if (blocks.Count == wanted) return blocks;
        }

        // Returns how far a narrower block stands from the middle of the one below: flush with one of its ends, or anywhere.
        int FlushOrAnywhere(int most)
        {
            int anywhere = Within(rnd, -most, most);
            return Pick(rnd, [-most, most, anywhere]);
        }
    }

    /// <summary>Builds a low block at one side of the lowest.</summary>
    static Deck Annex(Plan plan, Random rnd, Block lowest)
    {
        bool toTheRight = rnd.Next(2) == 1;
        int left = toTheRight ? lowest.Right + 1 - ANNEX_LAP : lowest.Left - ANNEX + ANNEX_LAP;
        int floors = Within(rnd, 2, Math.Max(2, Math.Min(6, lowest.Floors - 1)));
        var annex = new Block(ANNEX, left + ANNEX / 2, floors);
        plan.Add("comb_base_" + ANNEX, frame: 0, left, bottom: 0);
        (plan.FootLeft, plan.FootRight) = (Math.Min(plan.FootLeft, left), Math.Max(plan.FootRight, annex.Right));
        return BuildBlock(plan, rnd, annex, section: -1, bottom: BASE_H, ruin: false, holes: false, storeys: []);
    }

    /// <summary>Builds the storeys of a block and what closes them.</summary>
    /// <param name="holes">Whether some storeys may be ones that one can look through.</param>
    /// <param name="storeys">Gets the height of each storey's floor.</param>
    static Deck BuildBlock(Plan plan, Random rnd, Block block, int section, int bottom, bool ruin, bool holes, List<int> storeys)
    {
        int floors = Math.Max(1, ruin ? block.Floors - RUIN_FLOORS : block.Floors);
        int level = bottom, sinceBand = 0, frame = -1;
        for (int storey = 0; storey < floors; storey++)
        {
            frame = StoreyFrame(rnd, last: frame, hole: holes && storey >= HOLE_FROM);
            plan.Add("comb_floor_" + block.Width, frame, block.Left, level);
            storeys.Add(level);
            level += PERIOD;
            sinceBand++;
            bool bandDue = sinceBand >= Within(rnd, 3, 5);
            if (!bandDue || storey == floors - 1) continue;
            plan.Add("comb_band_" + block.Width, frame: 0, block.Left - BAND_EAVES, level);
            level += BAND_H;
            sinceBand = 0;
        }
        return ruin ? RuinedTop(plan, rnd, block, section, level) : Roof(plan, block, section, level);
    }

    /// <summary>Returns a storey's picture, which differs from that of the storey below.</summary>
    static int StoreyFrame(Random rnd, int last, bool hole)
    {
        var frames = new List<int>();
        for (int frame = 0; frame < FLOOR_VARIANTS; frame++)
            if (frame != last && (hole || frame != HOLE)) frames.Add(frame);
        return Pick(rnd, frames);
    }

    static Deck Roof(Plan plan, Block block, int section, int level)
    {
        plan.Add("comb_roof_" + block.Width, frame: 0, block.Left - ROOF_EAVES, level);
        int top = level + ROOF_H;
        return new([new(block.Left - 2, block.Left + block.Width)], Line: top - 1, section, top);
    }

    static Deck RuinedTop(Plan plan, Random rnd, Block block, int section, int level)
    {
        int kind = rnd.Next(RUIN_INTACT.Length);
        plan.Add("comb_ruin_" + block.Width, kind, block.Left - RUIN_EAVES, level);
        var spans = new List<Span>();
        foreach (var (from, to) in RUIN_INTACT[kind])
            spans.Add(new(block.Left + (int)(from * block.Width), block.Left + (int)(to * block.Width)));
        int top = level + RUIN_H;
        return new(spans, Line: top - RUIN_LEDGE, section, top);
    }

    /// <summary>Holds up the ends of a block that is wider than the one below.</summary>
    static void Overhang(Plan plan, Block below, Block block, int underside)
    {
        if (below.Width >= block.Width) return;
        int left = below.Left - block.Left, right = block.Right - below.Right;
        if (left > 0) Strut(plan, wall: below.Left - 1, underside, way: -1, need: left / 2 + 4);
        if (right > 0) Strut(plan, wall: below.Right + 1, underside, way: 1, need: right / 2 + 4);
    }

    /// <summary>Puts things on a roof where no block stands.</summary>
    static void Clutter(Plan plan, Random rnd, Deck deck, List<Block> blocks)
    {
        var free = deck.Spans;
        // Number of the block that takes room on this roof. For the annex it is the lowest one, beside which the annex stands.
        int above = deck.Section + 1;
        if (above < blocks.Count)
        {
            int left = blocks[above].Left - BLOCK_GAP, right = blocks[above].Right + BLOCK_GAP;
            free = [];
            foreach (var span in deck.Spans)
            {
                if (span.A < left) free.Add(new(span.A, Math.Min(span.B, left)));
                if (right < span.B) free.Add(new(Math.Max(span.A, right), span.B));
            }
        }
        free.RemoveAll(static span => span.B - span.A < NARROWEST_SPAN);
        RoofClutter(plan, rnd, free, deck.Line, top: above == blocks.Count);
    }
}
