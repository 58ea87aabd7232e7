using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The layers of the backpack workshop. All are painted from the middle of its foot; a moving part is then shifted by the
/// point at which the game holds it (PackWorkshopKit). The game paints bulbs, small lamps and the arm below the roof beam.
/// </summary>
static class PackShopSheets
{
    const int WIDE = 378, HIGH = 150, HATCH_FRAMES = 12;

    /// <summary>The tent's inner wall and the chamber of the press, behind what works in them.</summary>
    public static readonly Sheet Back = new("pw_back", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) =>
    {
        var p = Whole();
        PackTent.Lining(p);
        PackMachines.PressChamber(p);
        p.Put(c);
    });

    public static readonly Sheet Body = new("pw_body", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) => Building().Put(c));

    /// <summary>The front edge of the wooden floor, with sand drifted against both ends.</summary>
    public static readonly Sheet Front = new("pw_front", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) =>
    {
        var p = Whole();
        p.Planks(p.Add(Chamfer(-112, 0, 224, 6, cut: 2), Ramp.Bark.Brighter(.5f)), new(TileWide: 28, TileHigh: 6));
        p.Dust(amount: 0, Ramp.Dust, splash: 3);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -186, Crest: -158, Right: -122, High: 8), (128, 160, 186, 6));
    }, outlined: false);

    /// <summary>The sand that covers the workshop until it wakes.</summary>
    public static readonly Sheet Sand = new("pw_sand", WIDE, HIGH, frames: 1, foot: (WIDE / 2, 0), (c, _) =>
    {
        Settle(c, Body[0]);
        Piece.Bury(c, Ramp.Dust, (Left: -124, Crest: -94, Right: -52, High: 21), (-52, -22, 8, 16), (16, 46, 76, 18),
            (76, 104, 134, 15));
    }, outlined: false);

    /// <summary>The ram of the press.</summary>
    public static readonly Sheet Ram = new("pw_ram", 40, 44, frames: 1, foot: (28, 14),
        (c, _) => Part(c, PackMachines.Ram, 18, 60));

    public static readonly Sheet Weld = new("pw_weld", 13, 18, frames: 1, foot: (6, 2), (c, _) =>
        Part(c, PackMachines.WeldHead, -56, 55), midPixel: true);

    /// <summary>The glass bell of the flask in which a backpack's core grows.</summary>
    public static readonly Sheet Bell = new("pw_bell", 48, 72, frames: 1, foot: (24, 0), (c, _) =>
        Part(c, PackMachines.Bell, 76, 12), outlined: false);

    /// <summary>The glass hatch of the press, from shut to open.</summary>
    public static readonly Sheet Hatch = new("pw_hatch", 40, 36, HATCH_FRAMES, foot: (22, 0), (c, frame) =>
        Part(c, p => PackMachines.Hatch(p, frame / (HATCH_FRAMES - 1f)), 13, 21), outlined: false);

    /// <summary>A signal lamp: off, dim, at work, done.</summary>
    public static readonly Sheet Lamp = new("pw_lamp", 11, 12, frames: 4, foot: (5, 2), (c, frame) =>
    {
        var (glass, tone) = (((Ramp, int)[])[(Ramp.Rubber, 2), (Ramp.Copper, 1), (Ramp.Amber, 2), (Ramp.Green, 2)])[frame];
        for (int y = 3; y < 8; y++)
            for (int x = -2; x <= 2; x++)
                if (y < 7 || Math.Abs(x) < 2)
                    c.Dot(x, y, glass, tone + (x == -1 && y > 4 ? 2 : x < 2 && y > 3 ? 1 : 0));
        c.Paint(Drum(-3, 0, 7, 3), PackShopRamps.Brass, Relief.None);
    }, midPixel: true);

    public static readonly Sheet Board = new("pw_board", 37, 24, frames: 1, foot: (18, 1), (c, _) =>
        Part(c, PackTent.Board, -1, 120), midPixel: true);

    static Piece Whole() => new(-WIDE / 2, 0, WIDE, HIGH, seed: 5);

    /// <summary>Paints a moving part so that its point x, y, counted as in the workshop, lies on the sheet's foot.</summary>
    static void Part(Canvas c, Action<Piece> paint, int x, int y)
    {
        var p = Whole();
        paint(p);
        p.Put(c, V(-x, -y), relief: 0);
    }

    static Piece Building()
    {
        var p = Whole();
        PackTent.Outside(p);
        PackMachines.Forge(p);
        PackMachines.Press(p);
        PackMachines.FlaskFoot(p);
        p.Wire(V(-95, 7), V(81, 7), Ramp.Rubber, Tone.Lit);
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Red);
        p.Streak(amount: .3f, Ramp.Bark, length: 7);
        p.Dust(amount: 0, Ramp.Dust, splash: 5);
        PackMachines.Firebox(p);
        return p;
    }

    /// <summary>Sand on every level ledge that has air above it.</summary>
    static void Settle(Canvas c, Canvas building)
    {
        // Pixels of air above a ledge, and pixels to each side over which it must be level.
        const int AIR = 4, LEVEL = 2;
        for (int x = -WIDE / 2; x < WIDE / 2; x++)
            for (int y = 8; y < HIGH; y++)
            {
                if (!Ledge(x, y) || !Near(x - LEVEL, y) || !Near(x + LEVEL, y)) continue;
                int deep = 2 + (int)(Noise.At(x / 5f, y / 30f, seed: 3) * 5);
                for (int down = -1; down < deep; down++)
                    if (down < 0 || building.Has(V(x, y - down)))
                        c.Dot(x, y - down, Ramp.Dust, down < 1 ? Tone.High : down < deep - 1 ? Tone.Lit : Tone.Base);
            }

        bool Ledge(int x, int y) => building.Has(V(x, y)) && building.Has(V(x, y - 2))
            && Enumerable.Range(1, AIR).All(up => !building.Has(V(x, y + up)));
        bool Near(int x, int y) => Enumerable.Range(y - LEVEL, 2 * LEVEL + 1).Any(row => Ledge(x, row));
    }
}
