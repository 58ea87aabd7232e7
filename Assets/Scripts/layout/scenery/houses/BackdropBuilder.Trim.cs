namespace Tarnwel;

// Adds what is fixed to the walls and what stands on the roofs.
public static partial class BackdropBuilder
{
    /// <summary>Width in pixels of a honeycomb cell.</summary>
    const int CELL = 24;

    /// <summary>Widths in pixels for which there are struts.</summary>

    static readonly int[] STRUTS = [8, 12, 16, 20];

    static readonly (string name, int weight)[] SIDE_POOL =
    [
        ("ac", 30), ("ac2", 14), ("dish_s", 8), ("dish_m", 8), ("dish_l", 4), ("dish_broken", 4), ("antenna", 7), ("lamp", 8),
        ("cage", 7), ("sphere", 3), ("sign", 5),
    ];

    /// <summary>A name that comes twice is drawn twice as often.</summary>
    static readonly string[]
        ROOF_FRONT =
        [
            "ac_group", "tank", "sphere_tank", "shack", "vent_s", "vent_l", "pipe_loop", "solar", "bulb", "coil", "dish",
        ],
        ROOF_BACK = ["whip_s", "whip_m", "whip_l", "mast", "crane", "tank", "vent_l", "dish", "coil", "whip_m"],
        ROOF_HERO = ["mast", "crane", "whip_l", "mast", "emblem", "emblem"];

    /// <summary>Holds up a wall that stands out over the one below.</summary>
    static void Strut(Plan plan, int wall, int underside, int way, int need)
    {
        need = Math.Min(need, STRUTS[^1]);
        string name = $"strut_{(way > 0 ? "R" : "L")}_{Array.Find(STRUTS, size => size >= need)}";
        var module = Mod(name);
        plan.Add(name, 0, way < 1 ? wall - (module.W - 1) : wall, underside - module.H);
    }

    static void Louvers(Plan plan, Random rnd, int left, int w, List<int> tops)
    {
        if (tops.Count < 3) return;
        for (int columns = Pick(rnd, [1, 1, 2]); columns > 0; columns--)
        {
            int column = rnd.Next(1, w / CELL), start = rnd.Next(0, tops.Count - 2);
            int end = start + Within(rnd, 3, Math.Min(7, tops.Count - start));
            for (int row = start; row < end; row++) plan.Add("facade_louver", 0, left + CELL * column - CELL / 2, tops[row]);
        }
    }

    static void SideStuff(Plan plan, Random rnd, int left, int right, int lo, int hi)
    {
        for (int way = -1; way <= 1; way += 2)
        {
            string side = way < 0 ? "_L" : "_R";
            if (rnd.NextDouble() < 0.55) Duct(side, way);
            int at = lo + Within(rnd, 8, 24);
            while (at < hi - 20)
            {
                double roll = rnd.NextDouble();
                string item;
                if (at + 128 < hi && roll < 0.15) item = rnd.Next(2) == 1 ? "pod_capsule" : "pod_block";
                else if (roll < 0.66) item = Weighted(rnd, SIDE_POOL);
                else
                {
                    at += Within(rnd, 16, 32);
                    continue;
                }
                string name = "side_" + item + side;
                var module = Mod(name);
                int x = way < 0 ? left - module.AX : right + 1 - module.AX;
                plan.Add(name, 0, x, at + module.AY - module.H + 1, LAYER_HANG);
                at += module.AY + 1 + Within(rnd, 8, 24);
            }
        }

        void Duct(string side, int way)
        {
            string name = "side_duct" + side;
            int w = Mod(name).W, count = Within(rnd, 2, 6), y = lo + PERIOD * Within(rnd, 0, 2);
            int x = way < 0 ? left - w : right + 1;
            for (; count > 0 && y + PERIOD <= hi; count--, y += PERIOD) plan.Add(name, 0, x, y, LAYER_HANG);
        }
    }

    /// <summary>Puts things on the free stretches of a roof.</summary>
    /// <param name="top">Whether this is the house's highest roof, which may carry something large.</param>
    static void RoofClutter(Plan plan, Random rnd, List<Span> spans, int line, bool top)
    {
        if (spans.Count == 0) return;
        var widest = spans.MaxBy(static span => span.B - span.A);
        if (top && widest.B - widest.A > 60 && rnd.NextDouble() < 0.85)
        {
            string name = Pick(rnd, ROOF_HERO);
            Put(name, Within(rnd, widest.A, Math.Max(widest.A, widest.B - Mod("roof_" + name).W)), 0.22f);
        }
        Pass(ROOF_BACK, dim: 0.3f, chance: 0.8, least: 0.5, most: 1.1);
        Pass(ROOF_FRONT, dim: 0, chance: 0.92, least: 0.55, most: 0.95);

        // Goes along the roof in steps of "least" to "most" widths of a thing, and puts one up with a chance.
        void Pass(string[] names, float dim, double chance, double least, double most)
        {
            foreach (var span in spans)
                for (int at = span.A + Within(rnd, -4, 8); at < span.B - 8;)
                {
                    string name = Pick(rnd, names);
                    int w = Mod("roof_" + name).W;
                    if (at + w > span.B + 6)
                    {
                        at += 6;
                        continue;
                    }
                    if (rnd.NextDouble() < chance) Put(name, at, dim);
                    at += Math.Max(8, (int)((least + (most - least) * rnd.NextDouble()) * w));
                }
        }

        void Put(string name, int x, float dim)
        {
            var module = Mod("roof_" + name);
            plan.Add("roof_" + name, 0, x, line - module.H + 1 + module.AY, LAYER_CLUTTER, dim);
        }
    }
}
