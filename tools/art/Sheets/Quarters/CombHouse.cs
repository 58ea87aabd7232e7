using static Tarnwel.Art.Form;
using static Tarnwel.Art.HouseKit;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Storeys and roofs of the honeycomb houses: six-sided cells between two plain piers, with tiles in the gaps.</summary>
static class CombHouse
{
    /// <summary>Width of a cell, height of a storey, and height of the ruined roof.</summary>
    const int Cell = 24, Storey = 36, RuinTop = 81;

    /// <summary>What most cells of a storey have come to; the game knows the hole by its number (BackdropBuilder.HOLE).</summary>
    enum Fate { Glazed, Balconies, Blinds, Gutted, Inhabited, Hole, Overgrown, Boarded }

    public static readonly Sheet[] All =
    [
        .. ((int[])[72, 120, 144, 168, 192]).SelectMany(wide => (Sheet[])
        [
            Module($"comb_floor_{wide}", wide, Storey, frames: 8, (p, fate) => Floor(p, wide, (Fate)fate)),
            Module($"comb_band_{wide}", wide + 8, 10, frames: 1, (p, _) => Band(p, wide)),
            Module($"comb_roof_{wide}", wide + 12, 14, frames: 1, (p, _) => Roof(p, wide)),
            Module($"comb_ruin_{wide}", wide + 16, 88, frames: 2, (p, kind) => Ruin(p, wide, kind)),
        ]),
        Module("facade_louver", 25, Storey, frames: 1, (p, _) =>
        {
            p.Ribs(p.Mark(Box(-10, 0, 21, Storey), Ochre.Stained(Precast)), every: 4, lying: true);
            foreach (int x in (int[])[-12, 11]) p.Add(Box(x, -1, 2, Storey + 2), Precast.Brighter(.5f), relief: 2);
        }),
        // Struts under blocks that stand out over the wall below. n: their size, as in the game's BackdropBuilder.STRUTS.
        .. from n in (int[])[8, 12, 16, 20]
           from way in (int[])[-1, 1]
           select Module($"strut_{(way < 0 ? 'L' : 'R')}_{n}", 2 * n + 2, n + 3, frames: 1, (p, _) =>
           {
               p.Add(Poly(-way * (n + 1), 0, -way * (n + 1), n + 3, way * (n + 1), n + 3, way * (n + 1), n - 1),
                   Precast.Darker(.5f));
               p.Break(Poly(-way * (n - 3), 6, -way * (n - 3), n, way * (n - 12), n));
           }),
    ];

    static void Floor(Piece p, int wide, Fate fate)
    {
        Cells(p, wide, 0, fate);
        if (fate == Fate.Hole)
        {
            // The wall between two cells near the middle.
            float x = Cell * (wide / Cell / 2 + 1) - wide / 2 - Cell / 2;
            p.Break(Bite(V(x, 18), 25, 15, seed: wide).And(Box(-wide, 3, 2 * wide, 30)), Terracotta);
            p.Add(Box(x - 2, 0, 4, Storey), Precast.Darker(.5f), relief: 0);
            Rebar(p, V(x + 8, 33), V(1, -9), count: 3);
        }
        ShadeEdges(p, wide);
        if (fate is Fate.Gutted or Fate.Blinds or Fate.Boarded)
            Gnaw(p, fate == Fate.Blinds ? -wide / 2 : wide / 2, (int)fate + wide);
    }

    /// <summary>A corner has crumbled down to its iron.</summary>
    static void Gnaw(Piece p, int edge, int seed)
    {
        int inwards = -Math.Sign(edge);
        Peel(p, V(edge + inwards * 4, 18), 9, 15, seed);
        p.Break(new Tiling(TileWide: 4, TileHigh: 3).Touching(Bite(V(edge - inwards, 18), 5, 10, seed: seed)), Terracotta);
        p.Wire(V(edge + inwards * 2, 6), V(edge + inwards * 2, 30), Iron, Tone.Shadow);
    }

    static void Cells(Piece p, int wide, int low, Fate fate)
    {
        p.Mark(Box(-wide / 2, low, wide, Storey), Terracotta.Brighter(.5f));
        foreach (int x in (int[])[-wide / 2, wide / 2 - Cell / 2])
        {
            p.Mark(Box(x, low, Cell / 2, Storey), Plaster);
            p.Brighten(Box(x, low, Cell / 2, 1), -.5f);
        }
        // Just for variety, the number of the fate also decides where plaster has come off and the wall has cracked.
        if ((int)fate % 3 == 1) Peel(p, V(-wide / 2 + 6, low + 10 + 2 * (int)fate), 4, 7, (int)fate);
        for (int i = 1; i < wide / Cell; i++)
            p.Add(Hexagon(-wide / 2 + i * Cell, low - .5f, half: 12, high: Storey + 1, point: 7), Plaster, relief: 0);
        float damageX = (Noise.Hash((int)fate, wide) - .5f) * (wide - 40);
        if ((int)fate % 2 == 0) Peel(p, V(damageX, low + 18), 22, 15, (int)fate);
        else p.Crack(V(damageX, low + Storey), V(damageX + 9, low));
        for (int i = 1; i < wide / Cell; i++) Room(p, -wide / 2 + i * Cell, low, fate, Noise.Hash(i, (int)fate + low, wide));
        p.Streak(amount: .5f, DriftSand, length: 12);
    }

    /// <summary>A cell with its window. luck: a random number; below .55 the cell shows what has become of the storey.</summary>
    static void Room(Piece p, int x, int y, Fate fate, float luck)
    {
        var opening = Hexagon(x, y + 5, half: 8, high: 26, point: 5);
        bool typical = luck < .55f, lit = fate == Fate.Inhabited && luck < .2f;
        // In the opening: broken panes, and a blind, a curtain or crossbars.
        p.Recess(opening, lit ? Hearth.Brighter(1) : Indoors, deep: 3, () =>
        {
            if (!lit && (typical ? fate == Fate.Glazed : luck > .84f))
                Glaze(p, opening.Less(Bite(V(x + 7, y + 50 * luck), 6, 7, seed: x)));
            if (typical && fate == Fate.Blinds)
                p.Ribs(p.Add(Box(x - 8, y + 12 + luck * 18, 16, 22), Ochre), every: 2, lying: true);
            else if (typical && fate == Fate.Inhabited)
                p.Ribs(p.AddSmooth(Poly(x - 8, y + 31, x + 1, y + 31, x - 4, y + 17, x - 5, y, x - 8, y),
                    Terracotta.Brighter(.5f)), every: 3);
            else if (fate != Fate.Gutted) p.Mark(Box(x, y, 1, 33).Or(Box(x - 8, y + 22, 16, 1)), Precast);
        });
        // What stands out of the wall: balcony, washing, creepers, boards.
        if (!typical) return;
        if (fate == Fate.Gutted) p.Break(opening.And(opening.Moved(3, -3)).And(Box(x - 9, y + 10, 20, 30)));
        if (fate is Fate.Balconies or Fate.Overgrown)
            p.Ribs(p.Add(Chamfer(x - 10, y + 5, 20, 9, cut: 0, cutBelow: 3), (luck < .25f ? Denim : Precast).Brighter(.5f),
                relief: 3), every: 3);
        if (fate == Fate.Balconies && luck > .35f)
            p.Add(Poly(x - 6, y + 14, x + 1, y + 14, x + 1, y + 3, x - 6, y + 5), Terracotta);
        if (fate == Fate.Overgrown) Vines(p, x - 9, y + 17, 16, longest: 16);
        for (int i = 0; fate == Fate.Boarded && i < 3; i++)
            p.Add(Rod(V(x - 10, y + 11 + i * 6), V(x + 10, y + 14 + i * 6 - i % 2 * 4), 1.7f).Flat(), Lumber.Brighter(.5f),
                relief: 2);
    }

    static void Band(Piece p, int wide)
    {
        p.Mark(Box(-wide / 2, 0, wide, 4), Precast.Darker(.5f));
        p.Concrete(p.Add(Chamfer(-wide / 2 - 4, 3, wide + 8, 7, cut: 0, cutBelow: 2), Precast.Brighter(.5f), relief: 2),
            new(TileWide: Cell * 2, TileHigh: 30));
        p.Break(Bite(V(wide / 2 + 4, 10), 5, 4, seed: wide));
        p.Streak(amount: .6f, DriftSand, length: 6);
        ShadeEdges(p, wide + 8);
    }

    static void Roof(Piece p, int wide)
    {
        p.Mark(Box(-wide / 2, 0, wide, 8), Plaster.Darker(.5f));
        // Brackets, the eaves on them, and a low wall.
        for (int x = -wide / 2 + 3; x < wide / 2 - 3; x += 12)
            p.Add(Chamfer(x, 1, 5, 6, cut: 0, cutBelow: 2), Plaster.Brighter(.5f), relief: 2);
        p.Ribs(p.Add(Chamfer(-wide / 2 - 6, 6, wide + 12, 6, cut: 0, cutBelow: 3), Terracotta, relief: 3), every: 4);
        p.Masonry(p.Add(Box(-wide / 2 - 6, 11, wide + 12, 3), Precast.Brighter(.5f)), new(TileWide: Cell, TileHigh: 30));
        ShadeEdges(p, wide + 12);
    }

    /// <summary>
    /// The game puts things on what is left of the roof: at the left end, and with the second kind at the right too.
    /// </summary>
    static void Ruin(Piece p, int wide, int kind)
    {
        Cells(p, wide, 0, kind == 0 ? Fate.Blinds : Fate.Overgrown);
        Cells(p, wide, Storey, Fate.Gutted);
        p.Concrete(p.Add(Box(-wide / 2 - 3, 2 * Storey, wide + 6, RuinTop - 2 * Storey), Precast.Brighter(.5f), relief: 3),
            new(TileWide: Cell, TileHigh: 30));
        ShadeEdges(p, wide);
        // Between these two x the walls have crumbled, down to the height Top.
        float from = wide * ((kind == 0 ? .36f : .17f) - .5f) + 4, to = kind == 0 ? wide : wide * .3f - 4;
        float Top(float x) => RuinTop - Math.Min(Math.Min(x - from, to - x) * 1.7f, 42 + 34 * Noise.At(x * .03f + 9, kind, wide));
        var courses = new Tiling(TileWide: 7, TileHigh: 4);
        p.Break(courses.Touching(new(V(from, 6), V(to, 90), at => at.Y > Top(at.X) + 3 ? Vector3.UnitZ : null)), Terracotta);
        // Posts that still stand between the cells, then a fallen beam.
        for (int x = -wide / 2 + Cell + Cell / 2; x < Math.Min(to, wide / 2); x += Cell)
        {
            if (x < from + 12 || x > to - 12) continue;
            float tall = Math.Min(74, Top(x) + 6 + 34 * Noise.Hash(x, kind));
            p.Add(Poly(x - 2, 8, x - 2, tall, x + 2, tall - 3, x + 2, 8), Precast, relief: 0);
            Rebar(p, V(x - 2, tall - 3), V(0, 9), count: 2);
        }
        p.Add(Rod(V(from - 2, 75), V(from + 22, 44), 3).Flat(), Precast.Brighter(.5f), relief: 2);
        Rebar(p, V(from + 24, 45), V(5, -6), count: 2);
    }
}
