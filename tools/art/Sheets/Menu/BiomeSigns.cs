using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A round window on each biome, and one on all of them together. Each also comes lit by a bright rim, for the one that
/// is chosen, and faded, for one that is left out.
/// </summary>
static class BiomeSigns
{
    const int SIDE = 24;

    /// <summary>Radius of the window's pane, and of the rim around it.</summary>
    const float PANE = 10.4f, RIM = 11.9f;

    static readonly Vector2 Middle = V(0, SIDE / 2f);
    static readonly Ramp
        Dusk = new(0x6E4A52, 0xA06C5C, 0xCC9468, 0xE8BC84), Heat = new(0xB07038, 0xD89850, 0xF0C070, 0xFFE4A0),
        Frost = new(0x4C6C98, 0x7498C0, 0xA4C4DC, 0xD4E8F4), Breeze = new(0x2C7A9C, 0x48A4C4, 0x80CCDC, 0xBCECEC),
        Neon = new(0x2A2050, 0x44327A, 0x6C4CA4, 0xA078CC), Snow = new(0x9CB0C8, 0xD0DEEA, 0xEEF4F8, 0xFFFFFF),
        Faded = new(0x22242E, 0x32353F, 0x464A56, 0x5C606E), Sand = new(0x8C5A30, 0xC48844, 0xE4AC5C, 0xF8D088);

    public static readonly Sheet[] Sheets =
        [.. Each("wastes", Wastes), .. Each("desert", Desert), .. Each("winter", Winter), .. Each("islands", Islands),
         .. Each("megapolis", Megapolis), .. Each("all", All)];

    static IEnumerable<Sheet> Each(string biome, Action<Canvas> view)
    {
        yield return Window("", Ramp.SteelLight, view);
        yield return Window("_sel", Ramp.Cyan, view);
        yield return Window("_off", Faded, c =>
        {
            view(c);
            c.Repaint(Faded);
        });

        Sheet Window(string ending, Ramp rim, Action<Canvas> seen) =>
            new("biome_" + biome + ending, SIDE, SIDE, frames: 1, foot: (SIDE / 2, 0), (c, _) =>
            {
                var pane = c.Layer();
                seen(pane);
                c.Lay(pane);
                c.Paint(Ring(Middle, RIM, PANE).Flat(), rim.Brighter(1), Relief.None);
            }, outlined: false);
    }

    static void Paint(Canvas c, Toned ramp, Form form) =>
        c.Paint(Ball(Middle, PANE + 0.4f).And(form).Flat(), ramp, Relief.None);

    /// <summary>The window's lower part, up to this height: the land, or with SIDE the whole window, for the sky.</summary>
    static Form UpTo(float height) => Box(-SIDE, 0, 2 * SIDE, height);

    static void Wastes(Canvas c)
    {
        Paint(c, Dusk.Brighter(1), UpTo(SIDE));
        Paint(c, Ramp.Ridge, Slab(V(-12, 0), V(-12, 9), V(-5, 13), V(1, 9), V(6, 11), V(12, 8), V(12, 0)));
        // A mast with two crossbars.
        Paint(c, Ramp.SteelDark, Box(2, 6, 2, 12).Or(Box(-1, 15, 8, 1)).Or(Box(0, 12, 6, 1)));
        Paint(c, Ramp.Soil, UpTo(7));
    }

    static void Desert(Canvas c)
    {
        Paint(c, Heat.Brighter(1), UpTo(SIDE));
        Paint(c, Heat.Brighter(3), Ball(V(4, 16), 3));
        Paint(c, Sand.Brighter(1), Slab(V(-12, 0), V(-12, 7), V(-4, 12), V(4, 7), V(12, 9), V(12, 0)));
        Paint(c, Sand.Darker(1), Slab(V(-4, 12), V(4, 7), V(12, 4), V(12, 0), V(-2, 0), V(0, 5)));
    }

    static void Winter(Canvas c)
    {
        Paint(c, Frost, UpTo(SIDE));
        Paint(c, Ramp.Violet, Slab(V(-9, 0), V(-1, 18), V(8, 0)));
        Paint(c, Snow.Brighter(1), Slab(V(-5, 9), V(-1, 18), V(4, 9), V(1, 11), V(-1, 9), V(-3, 11)));
        Paint(c, Snow, UpTo(6));
    }

    static void Islands(Canvas c)
    {
        Paint(c, Breeze.Brighter(2), UpTo(SIDE));
        Paint(c, Breeze.Darker(1), UpTo(7));
        Paint(c, Sand.Brighter(1), Ball(V(1, 5), 6, 3));
        Paint(c, Ramp.Bark.Brighter(1), Slab(V(0, 6), V(-2, 14), V(0, 14), V(2, 6)));
        Paint(c, Ramp.Leaf.Brighter(1), Slab(V(-1, 14), V(-8, 13), V(-5, 17), V(-1, 16), V(3, 18), V(7, 13)));
    }

    static void Megapolis(Canvas c)
    {
        Paint(c, Neon.Brighter(1), UpTo(SIDE));
        Paint(c, Ramp.Violet.Darker(1), Box(-9, 0, 5, 13).Or(Box(-3, 0, 5, 19)).Or(Box(4, 0, 5, 15)));
        // Lit windows.
        foreach (var (x, y) in ((int, int)[])[(-8, 9), (-6, 6), (-2, 15), (0, 12), (-2, 9), (0, 5), (5, 11), (7, 8), (5, 5)])
            c.Paint(Box(x, y, 1, 1), Ramp.Amber.Brighter(1), Relief.None);
    }

    /// <summary>The skies of four biomes, a quarter each, around a green middle.</summary>
    static void All(Canvas c)
    {
        Paint(c, Dusk, UpTo(SIDE));
        Paint(c, Frost.Brighter(2), Slab(V(0, 12), V(-12, 24), V(12, 24)));
        Paint(c, Neon.Darker(1), Slab(V(0, 12), V(12, 0), V(-12, 0)));
        Paint(c, Breeze.Brighter(1), Slab(V(0, 12), V(12, 24), V(12, 0)));
        Paint(c, Ramp.Leaf.Brighter(1), Ball(Middle, 4));
    }
}
