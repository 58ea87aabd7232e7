namespace Tarnwel;

// What is fixed to a honeycomb house's walls and what stands on its roofs.
public static partial class BackdropBuilder
{
    /// <summary>Width in pixels of a honeycomb cell.</summary>
    const int CELL = 24;

    /// <summary>Chance that a wall has a duct.</summary>
    const double DUCT_CHANCE = 0.55;

    /// <summary>
    /// What comes next on a wall: a pod where a random number from 0 to 1 is below POD_ROLL, something small below GEAR_ROLL, and
    /// otherwise a gap.
    /// </summary>
    const double POD_ROLL = 0.15, GEAR_ROLL = 0.66;

    /// <summary>Pixels of wall that a pod and something small need.</summary>
    const int POD_ROOM = 128, GEAR_ROOM = 20;

    /// <summary>Pixels of wall below a block's top that stay free.</summary>
    const int WALL_TOP = 24;

    /// <summary>
    /// A "hero" is something large, which only the highest roof may carry: the chance of one, and the width in pixels that it
    /// needs.
    /// </summary>
    const double HERO_CHANCE = 0.85;
    const int HERO_ROOM = 60;

    /// <summary>How far large things, and things at the back of a roof, are darkened, 0 to 1.</summary>
    const float HERO_DIM = 0.22f, BACK_DIM = 0.3f;

    /// <summary>Sizes of struts. A strut is about this many pixels high, and twice as wide.</summary>
    public static readonly int[] STRUTS = [8, 12, 16, 20];

    /// <summary>Small things on walls, with their weights.</summary>
    static readonly (string name, int weight)[] SIDE_POOL =
    [
        ("ac", 30), ("ac2", 14), ("dish_s", 8), ("dish_m", 8), ("dish_l", 4), ("dish_broken", 4), ("antenna", 7), ("lamp", 8),
        ("cage", 7), ("sphere", 3), ("sign", 5),
    ];

    /// <summary>Things at the front and at the back of a roof, and large ones. What is named twice is twice as likely.</summary>
    static readonly string[]
        ROOF_FRONT =
        [
            "ac_group", "tank", "sphere_tank", "shack", "vent_s", "vent_l", "pipe_loop", "solar", "bulb", "coil", "dish",
        ],
        ROOF_BACK = ["whip_s", "whip_m", "whip_l", "mast", "crane", "tank", "vent_l", "dish", "coil", "whip_m"],
        ROOF_HERO = ["mast", "crane", "whip_l", "mast", "emblem", "emblem"];

    /// <summary>Adds a strut under a block that stands out over the wall below.</summary>
    /// <param name="wall">The column next to that wall.</param>
    /// <param name="way">Side of the house, −1 or 1.</param>
    /// <param name="need">Least size in pixels of the strut; the largest one must do for more.</param>
    static void Strut(Plan plan, int wall, int underside, int way, int need)
    {
        need = Math.Min(need, STRUTS[^1]);
        string name = $"strut_{(way > 0 ? "R" : "L")}_{Array.Find(STRUTS, size => size >= need)}";
        var module = Mod(name);
        int left = way > 0 ? wall : wall - (module.W - 1);
        plan.Add(name, frame: 0, left, bottom: underside - module.H);
    }

    /// <summary>Adds one or two columns of louvers, three to seven storeys high.</summary>
    /// <param name="storeys">Height of each storey's floor, from the lowest on.</param>
    static void Louvers(Plan plan, Random rnd, Block block, List<int> storeys)
    {
        if (storeys.Count < 3) return;
        for (int columns = Pick(rnd, [1, 1, 2]); columns > 0; columns--)
        {
            int column = rnd.Next(1, block.Width / CELL), first = rnd.Next(0, storeys.Count - 2);
            int count = Within(rnd, 3, Math.Min(7, storeys.Count - first)), left = block.Left + CELL * column - CELL / 2;
            foreach (int storey in storeys.GetRange(first, count)) plan.Add("facade_louver", frame: 0, left, storey);
        }
    }

    /// <summary>Hangs a banner from a storey of the block's upper half.</summary>
    /// <param name="storeys">Height of each storey's floor, from the lowest on.</param>
    static void HangBanner(Plan plan, Random rnd, Block block, List<int> storeys)
    {
        const int EDGE = 8, BELOW_CEILING = 4;
        string name = "facade_banner_" + rnd.Next(2);
        var module = Mod(name);
        int leftmost = block.Left + EDGE, left = Within(rnd, leftmost, Math.Max(leftmost, block.Right - EDGE - module.W));
        int storey = storeys[rnd.Next(storeys.Count / 2, storeys.Count)];
        plan.Add(name, frame: 0, left, bottom: storey + PERIOD - BELOW_CEILING - module.H, LAYER_HANG);
    }

    /// <summary>Fixes a duct, dishes, lamps and the like to both outer walls of a block.</summary>
    static void SideStuff(Plan plan, Random rnd, Block block, int bottom, int top)
    {
        top -= WALL_TOP;
        foreach (string side in (string[])["_L", "_R"])
        {
            bool onLeft = side == "_L";
            if (rnd.NextDouble() < DUCT_CHANCE) Duct("side_duct" + side, onLeft);
            for (int at = bottom + Gap(); at < top - GEAR_ROOM;)
            {
                if (NextItem(at) is not { } item)
                {
                    at += Within(rnd, 16, 32);
                    continue;
                }
                string name = "side_" + item + side;
                var module = Mod(name);
                int wall = onLeft ? block.Left : block.Right + 1;
                plan.Add(name, frame: 0, wall - module.AX, bottom: at + module.AY + 1 - module.H, LAYER_HANG);
                at += module.AY + 1 + Gap();
            }
        }

        int Gap() => Within(rnd, 8, 24);

        // Returns what comes next on the wall at a height; null for a gap.
        string NextItem(int at)
        {
            double roll = rnd.NextDouble();
            if (roll < POD_ROLL && at + POD_ROOM < top) return rnd.Next(2) == 1 ? "pod_capsule" : "pod_block";
            return roll < GEAR_ROLL ? Weighted(rnd, SIDE_POOL) : null;
        }

        void Duct(string name, bool onLeft)
        {
            int left = onLeft ? block.Left - Mod(name).W : block.Right + 1;
            int pieces = Within(rnd, 2, 6), from = bottom + PERIOD * Within(rnd, 0, 2);
            for (int y = from; pieces > 0 && y + PERIOD <= top; y += PERIOD, pieces--)
                plan.Add(name, frame: 0, left, y, LAYER_HANG);
        }
    }

    /// <summary>Puts things on the free stretches of a roof.</summary>
    /// <param name="line">Height on which things stand.</param>
    /// <param name="top">Whether this is the house's highest roof, which may carry something large.</param>
    static void RoofClutter(Plan plan, Random rnd, List<Span> spans, int line, bool top)
    {
        if (spans.Count == 0) return;
        var widest = spans.MaxBy(static span => span.B - span.A);
        if (top && widest.B - widest.A > HERO_ROOM && rnd.NextDouble() < HERO_CHANCE)
        {
            string name = Pick(rnd, ROOF_HERO);
            int rightmost = Math.Max(widest.A, widest.B - Mod("roof_" + name).W);
            Put(name, Within(rnd, widest.A, rightmost), HERO_DIM);
        }
        Pass(ROOF_BACK, BACK_DIM, chance: 0.8, least: 0.5, most: 1.1);
        Pass(ROOF_FRONT, dim: 0, chance: 0.92, least: 0.55, most: 0.95);

        // Goes along the roof in steps of "least" to "most" widths of a thing, and puts one up with a chance.
        void Pass(string[] names, float dim, double chance, double least, double most)
        {
            // Pixels by which a thing may stick out over the roof's end, and to the next place if it would do so by more.
            const int OVERHANG = 6, NEXT_TRY = 6;
            foreach (var span in spans)
                for (int at = span.A + Within(rnd, -4, 8); at < span.B - 8;)
                {
                    string name = Pick(rnd, names);
                    int width = Mod("roof_" + name).W;
                    bool fits = at + width <= span.B + OVERHANG;
                    if (!fits)
                    {
                        at += NEXT_TRY;
                        continue;
                    }
                    if (rnd.NextDouble() < chance) Put(name, at, dim);
                    double widths = least + (most - least) * rnd.NextDouble();
                    at += Math.Max(8, (int)(widths * width));
                }
        }

        void Put(string name, int left, float dim)
        {
            var module = Mod("roof_" + name);
            plan.Add("roof_" + name, frame: 0, left, bottom: line + module.AY + 1 - module.H, LAYER_CLUTTER, dim);
        }
    }
}
