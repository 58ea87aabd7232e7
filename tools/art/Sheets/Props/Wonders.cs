using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Monuments, murals and other works of art.</summary>
static class Wonders
{
    public static readonly Sheet[] All =
    [
        Still("arch", 150, 128, Triumph),
        Live("arch", left: -10, low: 42, wide: 18, high: 32,
            (c, f) => Stir.Hang(c, f, V(-7, 72), wide: 13, high: 30, Red.NoOutline, seed: 3)),
        Still("carvedrock", 160, 130, Faces),
        Live("carvedrock", left: -46, low: 22, wide: 5, high: 54, (c, f) => Stir.Drip(c, f, V(-44, 72), fall: 62)),
        Still("floatrock", 110, 130, Moorings),
        Live("floatrock", left: -42, low: 13, wide: 87, high: 118, FloatingRock),
        Still("memorial", 150, 104, Memorial),
        Live("memorial", left: 18, low: 16, wide: 16, high: 18, (c, f) => Stir.Flame(c, f, V(26, 20), size: 8)),
        Still("mural", 170, 90, Mural),
        Still("roundwindow", 120, 120, RoseWindow),
        Still("stairs", 120, 150, Stairs),
        Live("stairs", left: 31, low: 120, wide: 20, high: 22,
            (c, f) => Stir.Motes(c, f, V(42, 132), wide: 12, high: 22, Ramp.Amber, count: 5)),
        Still("scraptree", 120, 140, ScrapTree),
        Live("scraptree", left: -51, low: 65, wide: 100, high: 47, (c, f) =>
        {
            foreach (var (x, y) in ((int, int)[])[(-44, 88), (42, 94), (-22, 110)])
                // y shifts the swing in time, so that the lamps don't all swing alike.
                Stir.Dangle(c, f + y, V(x, y), length: 16, swing: 2,
                    p => p.Light(V(0, -2), radius: 1.6f, Ramp.Amber, lightScale: .3f));
        }),
        Still("totem", 60, 140, Totem),
        Live("totem", left: -14, low: 75, wide: 22, high: 18, (c, f) =>
        {
            Stir.Static(c, f, left: -13, low: 76, w: 20, h: 16, Ramp.Green);
            string[] blinks = ["11......11", "", "", "", ".11111111."];
            string[] smiles = ["11......11", "11......11", "", "1........1", ".11111111."];
            c.ToneRows(V(-9, 79), Ramp.Rubber.NoOutline, f == 6 ? blinks : smiles);
        }),
    ];

    static void Triumph(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The arch, its columns, of which the last is broken off, and its cornices.
        p.Blocks(Box(-58, 0, 116, 104).Less(Arch(0, -2, half: 24, high: 74)), Sandstone, brighter: .5f, wide: 15, high: 8);
        p.Blocks(Ring(V(0, 48), 31, 24).And(Box(-40, 48, 80, 40)).Flat(), White, brighter: .5f, wide: 7, high: 200);
        foreach (int x in (int[])[-52, -35, 35, 52])
        {
            p.Ribs(p.AddSmooth(Drum(x - 4, 20, 8, x == 52 ? 28 : 56), White.Brighter(.5f), relief: 3), every: 2);
            foreach (int y in (int[])[16, 74]) p.Add(Chamfer(x - 6, y, 12, 5, cut: 0, cutBelow: 1), White.Brighter(1), relief: 2);
        }
        foreach (int x in (int[])[-62, 27]) p.Blocks(Box(x, 0, 35, 16), Cement, brighter: .5f, wide: 18, high: 8);
        foreach (int y in (int[])[80, 100]) p.Add(Chamfer(-64, y, 128, 5, cut: 0, cutBelow: 3), White.Brighter(1), relief: 4);
        // A text that has worn away.
        for (int x = -28; x < 28; x += 5) p.Brighten(Box(x, 89, 3, 4 + Noise.Roll(x) * 3), -1.5f);
        // A chariot with its driver gone, and the horse.
        p.Spoked(V(-40, 112), 7, Patina);
        p.Add(Poly(-46, 111, -46, 120, -34, 117, -30, 111), Patina.Brighter(.5f));
        p.Bar(r: 1.4f, Patina, -22, 105, -20, 113, -8, 116, -2, 114, 0, 110);
        var figure = Union(Capsule(V(-21, 114), V(-9, 117), 4), Capsule(V(-9, 118), V(-5, 125), 2.6f),
            Capsule(V(-5, 125), V(1, 122), 2), Capsule(V(-14, 113), V(-15, 105), 1.4f));
        p.AddSmooth(figure, Patina.Brighter(.5f));
        // The corner that has fallen.
        p.Break(new Tiling(TileWide: 15, TileHigh: 8).Touching(Bite(V(56, 92), 24, 28, seed: 2)));
        p.Crack(V(28, 84), V(12, 72));
        p.Rubble(36, 72, size: 12, Sandstone.Brighter(.5f));
        p.Streak(amount: .4f, Ramp.Soil);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -48, 20);
    }

    /// <summary>Three faces carved in rock, the right one unfinished.</summary>
    static void Faces(Canvas c)
    {
        var p = Blank(c, seed: 5);
        p.Stone(Poly(-79, 0, -72, 60, -66, 104, -40, 114, -20, 112, -8, 128, 26, 124, 38, 102, 62, 92, 72, 50, 79, 0),
            Ramp.Rock.Darker(.5f));
        foreach (var (x, y, size) in ((int, int, float)[])[(48, 54, .9f), (-36, 70, 1), (6, 82, 1.2f)])
        {
            // Depth of the stone at a point: hills for the features, on an egg.
            float Relief(Vector2 q)
            {
                var d = (q - V(x, y)) / size;
                float Lump(float across, float up, float wide, float high) =>
                    MathF.Exp(-MathF.Pow((MathF.Abs(d.X) - across) / wide, 2) - MathF.Pow((d.Y - up) / high, 2));
                float egg = -d.X * d.X / 34 - d.Y * d.Y / 150;
                float brows = Lump(8, 10, 9, 2.6f), sockets = Lump(8, 4, 5, 3), nose = Lump(0, -4, 3.4f, 7);
                float cheeks = Lump(11, -5, 5, 4), lips = Lump(0, -16, 7, 2), chin = Lump(0, -24, 6, 3);
                return egg + 4 * brows - 4 * sockets + 7 * nose + 3 * cheeks + 3 * lips + 3 * chin;
            }
            p.AddSmooth(Pod(V(x, y), 19 * size, 29 * size, boxy: 2.8f).Carved(Relief), Ramp.Rock.Brighter(.5f), relief: 5);
            // The right face has no eyes, mouth and crown yet.
            if (x > 40) continue;
            foreach (int side in (int[])[-1, 1]) p.Brighten(Ball(V(x + side * 8 * size, y + 4 * size), 4.4f * size, 1.3f), -2);
            p.Brighten(Box(x - 7 * size, y - 16 * size, 14 * size, 1.4f).Or(Box(x - 4, y - 11 * size, 8, 1.4f)), -2);
            p.Blocks(Drum(x - 19 * size, y + 17 * size, 38 * size, 7), Sandstone, brighter: .5f, wide: 6, high: 200);
        }
        // Water has left a stain; the scaffold of the last sculptor still stands.
        p.Coat(Poly(-46, 73, -42, 73, -38, 0, -52, 0), Ramp.Rock.Stained(Patina));
        p.Ladder(58, 0, tall: 50, Board);
        p.Boards(Box(34, 30, 40, 3), Board, brighter: 1);
        p.Plant(-44, 2, size: 12, Ramp.Leaf);
        p.Rubble(-20, 50, size: 13, Ramp.Rock);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -66, 20);
    }

    static void Moorings(Canvas c)
    {
        var p = Blank(c, seed: 6);
        p.Stone(Poly(-52, 0, -42, 14, -26, 10, -12, 3, 14, 3, 28, 12, 44, 15, 53, 0), Ramp.Rock);
        foreach (int x in (int[])[-40, 42]) p.AddSmooth(Ring(V(x, 17), 4.6f, 2), Rusty.Brighter(1));
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -10);
    }

    static void FloatingRock(Canvas c, int frame)
    {
        var (p, lift) = (new Piece(-44, 26, 88, 108, seed: 4), MathF.Round(Stir.Sway(frame) * 1.6f));
        // The rock with grass, creepers and a tree.
        var rock = p.Stone(Poly(-38, 96, -14, 101, 36, 97, 38, 82, 24, 68, 16, 52, 8, 58, -2, 38, -14, 62, -30, 72), Ramp.Rock);
        p.Coat(rock.Less(rock.Moved(0, -5)), Ramp.Leaf.Stained(Khaki).Brighter(.5f));
        HouseKit.Vines(p, 12, 94, wide: 18, longest: 22);
        p.Bar(r: 1.6f, Board, -12, 100, -15, 112, -8, 120);
        foreach (var (x, y) in ((int, int)[])[(-21, 114), (-1, 117), (-11, 121)])
            p.Add(Bite(V(x, y), 10, 6, seed: x), Ramp.Leaf.Brighter(y > 120 ? .5f : 0), relief: 2, bevel: 2);
        // Crystals below it.
        foreach (var (x, y) in ((int, int)[])[(-6, 62), (4, 74), (-18, 78)])
            p.Add(Poly(x, y - 6, x - 3, y, x, y + 5, x + 3, y), Ramp.Cyan);
        p.Put(c, V(0, lift));
        // The chains.
        foreach (var (from, to) in ((Vector2, Vector2)[])[(V(-40, 21), V(-28, 76 + lift)), (V(42, 21), V(28, 76 + lift))])
            for (int link = 0; link <= 14; link++)
                c.ToneRows(Vector2.Lerp(from, to, link / 14f) - V(1, 2), Rusty.NoOutline,
                    link % 2 == 0 ? ["332", "3.1", "3.1", "211"] : [".3.", ".2.", ".2.", ".1."]);
        // A small stone that floats below it.
        c.Paint(Bite(V(3, 24 - lift * 2), 5, 4, seed: 2), Ramp.Rock);
    }

    /// <summary>A wing of stone with the names on it, and the helmets of those who bore them.</summary>
    static void Memorial(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Five slabs, each lower than the one before.
        for (int i = 4; i >= 0; i--)
        {
            float x = -62 + i * 14, top = 102 - i * 15;
            p.PouredConcrete(Poly(x + 6, 10, x - 4, top, x + 14, top - 12, x + 22, 10), 1 - i * .25f);
            for (int y = 22; y < top - 20; y += 4) p.Brighten(Box(x + 8 - y * .08f, y, 5 + Noise.Hash(i, y) * 4, 1), -1.5f);
        }
        p.Break(Bite(V(-30, 70), 8, 9, seed: 2));
        // A star, the bowl of the flame, and two helmets.
        p.AddSmooth(Poly(-55, 92, -51, 79, -62, 87, -48, 87, -59, 79), Yellow.Brighter(1));
        p.Add(Poly(20, 10, 13, 20, 39, 20, 32, 10).AsDrum(26, 13), Ramp.Copper.Brighter(.5f));
        foreach (int x in (int[])[48, 61])
        {
            p.AddSmooth(Ball(V(x, 15), 6), White.Brighter(.5f));
            p.Mark(Ball(V(x - 2, 15), 3.6f, 3), Yellow);
        }
        // Steps, a wreath and a ribbon.
        p.Blocks(Box(-73, 0, 146, 5).Or(Box(-66, 5, 136, 5)), Brick, brighter: 0, wide: 24, high: 5);
        p.AddSmooth(Ring(V(-20, 17), 8, 4), Khaki.Brighter(.5f), relief: 2);
        p.Bar(r: 1, Red, -24, 4, -20, 12, -16, 5);
        p.PutInSand(c, -56);
    }

    /// <summary>A spaceman hands a child a seedling, under a sun with too many rays.</summary>
    static void Mural(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Sky, sun with its rays, and hills.
        p.Add(Box(-80, 0, 160, 84), Blue.Brighter(1));
        for (int i = 0; i < 7; i++) p.Coat(Poly(-52, 62, 60, 52, 60, 72).Turned(V(-52, 62), i * .45f - 2), Yellow.Stained(Blue));
        p.Coat(Ball(V(-52, 62), 14), Yellow);
        p.Coat(Ball(V(-40, 0), 66, 27).Or(Ball(V(54, 0), 56, 34)), Patina);
        // The spaceman with visor and pack, the child, and the seedling between them.
        var spaceman = Union(Ball(V(28, 62), 10), Capsule(V(29, 46), V(30, 32), 9), Capsule(V(25, 30), V(19, 12), 4),
            Capsule(V(34, 30), V(38, 12), 4), Capsule(V(24, 48), V(2, 42), 3.4f));
        p.Coat(spaceman, White.Brighter(.5f));
        p.Coat(Ball(V(25, 62), 6, 5).Or(Box(37, 36, 7, 17)), Red.Darker(.5f));
        p.Coat(Poly(-24, 40, -33, 20, -14, 20).Or(Capsule(V(-23, 34), V(-8, 39), 1.6f)), Red);
        p.Coat(Ball(V(-23, 44), 5.4f).Or(Box(-28, 11, 3, 9)).Or(Box(-21, 11, 3, 9)), Sandstone.Brighter(.5f));
        p.Coat(Box(-3, 43, 2, 12).Or(Ball(V(-7, 55), 5, 2.6f)).Or(Ball(V(3, 58), 5, 2.6f)), Ramp.Leaf.Darker(.5f));
        // Joints, and places where the plaster has come off.
        p.Masonry(Box(-80, 0, 160, 84), new(TileWide: 16, TileHigh: 12, Staggered: false));
        foreach (var scar in (Form[])[Bite(V(68, 44), 20, 32, seed: 2), Bite(V(-68, 14), 17, 15, seed: 5)])
            p.Recess(scar.And(Box(-80, 0, 160, 84)), Brick.Brighter(.5f), deep: 1,
                () => p.Masonry(scar, new(TileWide: 8, TileHigh: 4)));
        p.Add(Box(-83, 82, 166, 5), Cement.Brighter(1), relief: 3);
        p.Break(new Tiling(TileWide: 8, TileHigh: 4).Touching(Bite(V(80, 80), 28, 34, seed: 3)));
        p.Rubble(46, 82, size: 8, Brick.Brighter(.5f));
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -50, 50);
    }

    static void RoseWindow(Canvas c)
    {
        var (p, middle) = (Blank(c, seed: 9), V(-2, 68));
        // The wall, the frame of the window, and its panes.
        var wall = Poly(-57, 0, -52, 40, -50, 92, -14, 119, 6, 114, 8, 104, 40, 60, 46, 40, 56, 34, 57, 0);
        p.Blocks(wall, Cement, brighter: 0, wide: 13, high: 7);
        p.Blocks(Ring(middle, 42, 34), Sandstone, brighter: .5f, wide: 9, high: 9);
        p.Recess(Ball(middle, 35).Flat(), Ramp.Deep.Brighter(.5f));
        Ramp[] glass = [Ramp.Glass, Ramp.RedCloth, Ramp.Hazard];
        for (int i = 0; i < 12; i++)
        {
            float angle = i * MathF.Tau / 12;
            p.Add(Capsule(OnCircle(middle, 12, angle), OnCircle(middle, 27, angle), 3.6f, 7.4f).Flat(), White.Brighter(.5f),
                relief: 0);
            var pane = Capsule(OnCircle(middle, 13, angle), OnCircle(middle, 27, angle), 1.8f, 5.4f).Flat();
            bool broken = i is 0 or 1 or 2 or 8;
            if (broken) p.Break(pane);
            else p.Recess(pane, glass[i % 3].Brighter(.5f), deep: 1);
        }
        // The middle of the rose, and a ledge.
        p.AddSmooth(Ring(middle, 10, 6), White.Brighter(1));
        p.Mark(Ball(middle, 6), Ramp.Hazard.Brighter(.5f));
        p.Break(Bite(V(30, 94), 15, 14, seed: 2));
        p.Add(Box(-54, 19, 110, 4), Sandstone.Brighter(1), relief: 3);
        p.Rubble(14, 56, size: 10, Sandstone);
        p.Streak(amount: .4f, Ramp.Soil);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -36);
    }

    /// <summary>Stairs to a door that stands ajar, with daylight behind it.</summary>
    static void Stairs(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The wall below the stairs, and a bar that holds the landing.
        p.Blocks(Poly(-54, 0, -4, 66, 6, 66, 8, 40, 2, 30, 14, 0).Less(Arch(-12, -1, half: 9, high: 30)), Brick, brighter: 0);
        p.Bar(r: 1.2f, Rusty, 2, 60, 20, 92, 40, 110);
        // The steps, of which one is missing, with what is left of a carpet.
        for (int i = 0; i < 15; i++)
        {
            float x = -58 + i * 6, y = i * 7.6f;
            if (i == 11) continue;
            p.Add(Box(x, y, i == 14 ? 32 : 14, 7), White.Brighter(.5f), relief: 3);
            p.Mark(Box(x - 1, y + 5, 8, 2), Red.Brighter(.5f));
        }
        p.Railing(V(-56, 7), V(-2, 75), Ramp.Steel, tall: 11);
        // The door.
        p.Add(Arch(42, 113, half: 12, high: 36), Board.Brighter(.5f));
        p.Recess(Arch(42, 113, half: 9, high: 33), Ramp.Amber.Brighter(1), deep: 1);
        p.Boards(Poly(41, 113, 41, 146, 48, 144, 52, 138, 52, 111), Blue, brighter: .5f, upright: true);
        p.Dot(43, 127, Yellow, Tone.High);
        p.Rubble(14, 46, size: 11, White);
        p.PutInSand(c, -30, 30);
    }

    static void ScrapTree(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Branches and trunk.
        p.Pipe(r: 2.4f, Ramp.Copper, V(-4, 50), V(-26, 70), V(-26, 88), V(-46, 90));
        p.Pipe(r: 2.4f, Ramp.Steel, V(4, 56), V(24, 74), V(24, 94), V(44, 96));
        p.Pipe(r: 2, Rusty, V(0, 80), V(-8, 106), V(-26, 112));
        p.Pipe(r: 2, Ramp.Copper, V(0, 80), V(10, 104), V(10, 124));
        foreach (int side in (int[])[-1, 1]) p.Pipe(r: 3, Ramp.Steel, V(side * 34, 0), V(side * 14, 8), V(side * 6, 34));
        p.Pipe(r: 6, Rusty, V(0, 0), V(-3, 40), V(2, 80));
        // The leaves: wheels with spokes, and gearwheels; then a red valve wheel on the trunk.
        Ramp[] leaves = [Patina, Khaki, Patina, Yellow, Blue];
        for (int i = 0; i < 17; i++)
        {
            var at = V(0, 90) + OnCircle(default, i % 2 == 0 ? 47 : 32, i * .2f) * V(1, .86f) + V(0, Noise.Roll(i) * 5 - 3);
            float r = 6 + Noise.Roll(i, 2) * 3;
            if (i % 3 == 0) p.Spoked(at, r + 1, leaves[i % 5]);
            else
            {
                for (int tooth = 0; tooth < 4; tooth++)
                    p.Mark(Box(at.X - r - 2, at.Y - 1.5f, 2 * r + 4, 3).Turned(at, tooth * .785f), leaves[i % 5]);
                p.Add(Ball(at, r).Flat(), leaves[i % 5].Brighter(.5f), relief: 2);
                p.Recess(Ball(at, r * .35f).Flat(), Ramp.Deep);
            }
        }
        p.Spoked(V(-2, 46), 7, Red, spokes: 4);
        p.PutInSand(c, -20, 30);
    }

    /// <summary>A washing machine, a stove, a television and a radio, each with a face, and coloured wings.</summary>
    static void Totem(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Aerial and wings.
        p.Bar(r: .8f, Ramp.SteelLight, -13, 139, 0, 118, 15, 137);
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 3; i++)
                p.AddSmooth(Capsule(V(side * 10, 104 - i * 3), V(side * (26 - i * 2), 118 - i * 9), 3.4f),
                    (i == 1 ? Yellow : Red).Brighter(.5f));
        // The washing machine.
        p.Add(Chamfer(-20, 0, 40, 40, cut: 3), White.Brighter(.5f), relief: 2, bevel: 2);
        p.AddSmooth(Ring(V(0, 16), 12, 8), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Hollow(Ball(V(0, 16), 8).Flat());
        // The stove.
        p.Add(Chamfer(-16, 40, 35, 30, cut: 2, cutBelow: 1), Blue.Brighter(.5f), relief: 2, bevel: 2);
        p.Hollow(Box(-11, 44, 25, 11));
        for (int x = -10; x < 12; x += 5) p.Mark(Poly(x, 55, x + 4, 55, x + 2, 49), White.Brighter(1));
        // The television.
        p.Boards(Chamfer(-19, 70, 36, 28, cut: 3, cutBelow: 2), Board);
        p.Hollow(Box(-14, 75, 22, 18));
        p.Vent(10, 74, 5, 12);
        // The radio with a beak; then the eyes of all of them.
        p.Add(Arch(0, 98, half: 12, high: 23), Patina.Brighter(.5f), relief: 2, bevel: 2);
        p.Add(Poly(-3, 108, 3, 108, 0, 99), Yellow.Brighter(1), relief: 2);
        foreach (var (x, y) in ((int, int)[])[(-11, 33), (11, 33), (-7, 62), (10, 62), (-5, 112), (5, 112)])
        {
            p.Add(Ball(V(x, y), 3.8f).Flat(), (y == 33 ? Red : White).Brighter(1));
            p.Mark(Ball(V(x, y), 1.6f), Ramp.Rubber);
        }
        p.PutInSand(c, 16);
    }
}
