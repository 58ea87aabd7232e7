using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Things larger than one expects: an anchor, a bell, a ship's propeller, a light bulb.</summary>
static class Outsized
{
    public static readonly Sheet[] All =
    [
        Still("anchor", 120, 114, Anchor),
        Still("bell", 92, 84, Bell),
        Still("blade", 210, 88, Blade),
        Still("propeller", 120, 118, Propeller),
        Still("stele", 60, 170, Stele),
        Still("shell", 130, 84, Shell),
        Still("globe", 104, 112, Globe),
        Live("globe", left: -8, low: 100, wide: 30, high: 16, (c, f) => Stir.Bird(c, V(2, 105), f)),
        Still("bulb", 84, 116, Bulb),
        Live("bulb", left: -14, low: 66, wide: 32, high: 16,
            (c, f) => c.Line(V(-9, 77), V(9, 77), f is 1 or 2 or 5 ? Ramp.Amber : Ramp.Copper.NoOutline, Tone.Lit, sag: 4)),
    ];

    static void Anchor(Canvas c)
    {
        Piece p = new(-56, -10, 112, 124, seed: 4), chain = Blank(c, seed: 2);
        // Ring, arms, shank, flukes and the wooden stock.
        p.AddSmooth(Ring(V(0, 100), 10, 5.5f), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Ring(V(0, 42), 46, 35).And(Box(-50, -8, 100, 44)), Ramp.Steel.Brighter(.5f));
        p.Mark(Capsule(V(0, 4), V(0, 90), 7, 4.6f), Ramp.Steel.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
            p.Add(Poly(side * 26, 28, side * 45, 56, side * 52, 22, side * 40, 29), Ramp.Steel.Brighter(.5f), relief: 2,
                bevel: 2);
        p.Planks(p.Add(Poly(-33, 76, -33, 82, 0, 85, 33, 82, 33, 76, 0, 73), Board.Brighter(.5f), relief: 3),
            new(TileWide: 90, TileHigh: 6));
        foreach (int x in (int[])[-24, -9, 7, 22]) p.Add(Box(x, 74, 3, 10), Rusty.Brighter(.5f));
        p.Brighten(Box(0, 0, 8, 70), -.5f);
        p.Chip(amount: .95f, Rusty, Ramp.Steel);
        p.Streak(amount: .7f, Ramp.Copper, length: 18);
        Barnacles(p);
        p.Put(c, V(-10, 1), turn: -.26f);
        // The chain, every second link seen from its edge.
        for (int link = 0; link < 14; link++)
        {
            var at = V(22 + 30 * MathF.Sqrt(link / 13f), 92 - link * 7);
            chain.AddSmooth(link % 2 == 0 ? Pod(at, 4.4f, 6, boxy: 2.6f).Less(Ball(at, 1.6f, 3.4f)) : Pod(at, 1.8f, 6, boxy: 3),
                Rusty.Brighter(.5f));
        }
        chain.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -60, Crest: -10, Right: 40, High: 13), (20, 48, 60, 6));
    }

    /// <summary>Barnacles, from the time when there was a sea.</summary>
    static void Barnacles(Piece p)
    {
        foreach (var (x, y, count) in ((int, int, int)[])[(-2, 34, 9), (-34, 18, 8), (30, 14, 7), (1, 62, 5), (43, 34, 4)])
            for (int i = 0; i < count; i++)
            {
                var at = V(x + Noise.Hash(i, x, seed: 1) * 10 - 5, y + Noise.Hash(i, x, seed: 2) * 14 - 7);
                p.AddSmooth(Ball(at, 1.2f + Noise.Hash(i, x, seed: 3)), DesertRamps.Bone);
            }
        // Weeds that hang from the stock.
        foreach (int x in (int[])[-30, -26, -17, 14, 27])
            p.Wire(V(x, 76), V(x + 2, 76 - 7 - Noise.Roll(x, 4) * 14), Khaki, Tone.Base);
    }

    static void Bell(Canvas c)
    {
        var p = new Piece(-42, -14, 84, 96, seed: 3);
        var bell = new RoundBody((At: 0, Radius: 35), (8, 29), (26, 22), (48, 19), (58, 11), (61, 2));
        // The ring that it hung from, the clapper, and the bell with its hoops and a fluted band.
        p.AddSmooth(Ring(V(0, 65), 8, 4), Patina);
        p.Mark(Ball(V(10, -6), 6), Rusty.Brighter(.5f));
        p.AddSmooth(bell.Body, Ramp.Copper.Brighter(.5f));
        foreach (int y in (int[])[0, 9, 36, 48]) p.AddSmooth(bell.Part(y, y + 3, thicker: 1), Ramp.Copper.Brighter(1));
        p.Masonry(bell.Part(39, 48), new(TileWide: 4, TileHigh: 20, Radius: 21, Staggered: false));
        p.Crack(V(-6, 8), V(-2, 38));
        p.Break(Poly(-14, -1, -6, 12, -1, -1));
        p.Chip(amount: .7f, Patina, Ramp.Copper);
        p.Streak(amount: .8f, Patina, length: 18);
        p.Put(c, V(9, 14), turn: .45f);
        Piece.Bury(c, Ramp.Dust, (Left: -46, Crest: -22, Right: 14, High: 13), (0, 28, 46, 5));
    }

    static void Blade(Canvas c)
    {
        var p = new Piece(-24, -22, 224, 48, seed: 5);
        // A wind turbine's blade, with a hole that shows its ribs, and the hub.
        var blade = Poly(10, -8, 10, 8, 36, 11, 120, 8, 186, 4, 191, 1, 120, -8, 48, -20, 30, -15);
        p.Panel(p.Add(blade.AsRoll(2, 26), White.Brighter(.5f)), new(TileWide: 44, TileHigh: 60));
        foreach (int x in (int[])[142, 172]) p.Coat(Box(x, -20, 15, 40), Red.Darker(.5f));
        p.Recess(Bite(V(76, -10), 21, 10, seed: 2).And(blade), Ramp.Deep, () =>
        {
            for (int x = 58; x < 98; x += 7) p.Add(Box(x, -20, 2, 24), Board.Brighter(.5f));
        });
        p.Ribs(p.Add(Box(10, -10, 6, 20).AsRoll(0, 10), Ramp.Steel.Brighter(.5f), relief: 2), every: 2, lying: true);
        p.Panel(p.AddSmooth(Ball(V(-2, 0), 16), White.Brighter(.5f), relief: 2), new(TileWide: 16, TileHigh: 40, Radius: 16));
        p.PivotPin(V(-3, 0), 6);
        Age(p, White, Red);
        // The rock on which it rests.
        var rock = Blank(c, seed: 1);
        new Bedrock(BiomeSuffix: "", Ramp.Rock, Ramp.Dust, Covered: .4f).Crag(rock, x: 26, half: 22, high: 48, lean: .1f);
        rock.Put(c);
        p.Put(c, V(-82, 15), turn: .35f);
        Piece.Bury(c, Ramp.Dust, (Left: -105, Crest: -80, Right: -20, High: 9), (-10, 34, 70, 10));
    }

    /// <summary>The stern of a ship that was half cut up, with its propeller.</summary>
    static void Propeller(Canvas c)
    {
        var (p, hub) = (Blank(c, seed: 7), V(-14, 50));
        // The stern, red below the waterline, with marks for its draught.
        var stern = Poly(2, 0, 4, 30, 14, 58, 22, 84, 30, 112, 56, 112, 56, 0);
        p.Panel(p.Add(stern.Carved(q => -(q.X - 56) * (q.X - 56) / 70), Red.Darker(1), relief: 3, bevel: 2),
            new(TileWide: 19, TileHigh: 14));
        p.Coat(stern.And(Box(0, 78, 60, 40)), Ramp.SteelDark.Brighter(0.5f));
        p.AddSmooth(stern.And(Box(0, 76, 60, 3)), White.Darker(0.5f));
        for (int mark = 0; mark < 3; mark++) p.Stencil($"{8 - mark}", 38, 60 - mark * 14, size: 1, White);
        foreach (int y in (int[])[22, 48, 90]) p.Break(Bite(V(60, y), 9 + y / 10, 20, seed: y));
        // The rudder, the shaft, and four blades.
        p.Add(Poly(-56, 4, -52, 84, -40, 92, -38, 4), Rusty.Darker(0.5f), relief: 3, bevel: 2);
        p.Bar(r: 3, Rusty, -46, 88, 24, 96);
        p.AddSmooth(Capsule(hub, V(16, 50), 7), Ramp.SteelDark.Brighter(0.5f), relief: 3);

        var bronze = Yellow.Stained(Ramp.Copper);
        for (int i = 0; i < 4; i++)
        {
            var blade = Poly(-5, 4, -14, 20, -12, 34, -2, 41, 9, 37, 13, 24, 7, 4)
                .Carved(q => q.X * 0.5f + MathF.Sin(q.Y * 0.1f) * 4);
            p.Add(blade.Turned(V(0, 0), 0.3f + i * MathF.PI / 2).Moved(hub.X, hub.Y), bronze.Brighter(i % 2 * -0.5f), relief: 4,
                bevel: 2);
        }
        p.AddSmooth(Ball(hub, 10), bronze, relief: 4);
        p.AddSmooth(Ball(hub - V(2, 0), 5), Ramp.Copper.Brighter(0.5f));
        p.Chip(amount: .5f, Patina, bronze);
        p.Streak(amount: .5f, Patina, length: 16);
        p.PutInSand(c, -32, 30);
    }

    /// <summary>A stone pillar, seen from an edge. Lightning has taken a corner and the gilt of the tip.</summary>
    static void Stele(Canvas c)
    {
        // Two faces of the pillar, with gilt at its tip and an emblem.
        var p = Blank(c, seed: 4);
        var (lit, dark) = (Poly(-17, 20, -10, 150, -2, 169, 5, 148, 6, 20), Poly(6, 20, 5, 148, -2, 169, 11, 150, 17, 20));
        p.Masonry(p.Add(lit, Sandstone.Brighter(.5f), relief: 0), new(TileWide: 60, TileHigh: 22));
        p.Masonry(p.Add(dark, Sandstone.Darker(1), relief: 0), new(TileWide: 60, TileHigh: 22));
        p.Coat(lit.Or(dark).And(Box(-20, 149, 40, 30)), Yellow.Brighter(.5f));
        p.Coat(Bite(V(8, 158), 9, 12, seed: 5), Rusty);
        p.Recess(Ball(V(-3, 128), 6).Flat(), Sandstone.Darker(1), deep: 1,
            () => p.Mark(Ring(V(-3, 128), 4.6f, 2.2f), Patina.Brighter(1)));
        // A text in a script that nobody reads any more: strokes and angles in two columns.
        for (int y = 36; y < 116; y += 6)
            foreach (int x in (int[])[-11, -4])
            {
                float letter = Noise.Hash(x, y, seed: 2);
                if (letter > .2f) p.Brighten(Box(x, y, 5, 1), -1.5f);
                if (letter < .8f) p.Brighten(Box(x + (int)(letter * 5), y, 1, 4), -1.5f);
            }
        // The broken corner, the base, and the piece that fell.
        p.Break(Poly(20, 118, 9, 112, 4, 101, 8, 92, 5, 82, 20, 76));
        p.Crack(V(5, 84), V(-12, 66));
        p.Masonry(p.Add(Chamfer(-22, 8, 44, 16, cut: 3), Cement.Brighter(.5f), relief: 4, bevel: 2),
            new(TileWide: 20, TileHigh: 20));
        p.Masonry(p.Add(Box(-28, -2, 56, 11), Cement.Brighter(.5f), relief: 3, bevel: 2), new(TileWide: 18, TileHigh: 11));
        p.Add(Poly(8, -3, 10, 15, 18, 22, 25, 17, 27, -3).Turned(V(18, 8), .3f), Sandstone, relief: 3, bevel: 2);
        p.Streak(amount: .6f, Ramp.Soil, length: 22);
        p.Dust(amount: .35f, Ramp.Dust, splash: 10);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -30, Crest: -18, Right: 8, High: 9), (0, 18, 30, 6));
        TuftsAt(c, seed: 5, -22);
    }

    static void Shell(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The whorls of a sea snail's shell, from its tip on, each 1.47 times as large as the one before, with a spike and rings.
        for (int whorl = 0; whorl < 6; whorl++)
        {
            float r = 5 * MathF.Pow(1.47f, whorl);
            var at = V(64 - r * 2.3f, 72 - r * 1.16f);
            p.Add(Poly(at.X - r * .3f, at.Y + r * .8f, at.X - r * .25f, at.Y + r * 1.45f, at.X + r * .2f, at.Y + r * .8f),
                DesertRamps.Bone.Brighter(.5f));
            var coil = p.AddSmooth(Ball(at, r * .92f, r * 1.08f).Turned(at, .45f), DesertRamps.Bone, relief: 3);
            for (float ring = r * .5f; ring < r * 2.2f; ring += 3 + r * .16f)
                p.Coat(Ring(at - V(r * 1.2f, r * .6f), ring + 1 + r * .05f, ring).And(coil), Sandstone.Brighter(.5f));
        }
        // The lip and the opening.
        p.Add(Ball(V(-36, 24), 22, 30).Turned(V(-36, 24), .5f), Sandstone.Brighter(1.5f), relief: 3, bevel: 2);
        p.Recess(Ball(V(-34, 23), 15, 23).Turned(V(-36, 24), .5f).Carved(q => (q - V(-44, 24)).LengthSquared() / 40),
            Brick, deep: 4);
        p.Mark(Ball(V(-28, 22), 8, 16).Turned(V(-36, 24), .5f).Flat(), DesertRamps.Umber.Darker(.5f));
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -65, Crest: -44, Right: -10, High: 7), (-30, 10, 62, 18));
    }

    /// <summary>A globe on which only the lands are plated. The seas are open between the meridians.</summary>
    static void Globe(Canvas c)
    {
        var (p, middle) = (Blank(c, seed: 9), V(0, 62));
        // The foot.
        p.Add(Poly(-26, 0, -20, 8, -7, 12, -5, 22, 5, 22, 7, 12, 20, 8, 26, 0).AsDrum(0, 26), Cement.Brighter(.5f));
        // Meridians and parallels.
        foreach (int r in (int[])[14, 28, 38])
            p.Mark(Ball(middle, r, 38).Less(Ball(middle, r - 1.3f, 37)).Turned(middle, -.35f).Flat(), Ramp.Steel.NoOutline);
        foreach (int y in (int[])[-24, -8, 8, 24])
            p.Mark(Box(-40, 62 + y, 80, 1).And(Ball(middle, 38)).Turned(middle, -.35f), Ramp.Steel.NoOutline.Brighter(.5f));
        // Four lands, and the ring that carries the globe.
        var lands = Bite(V(-18, 78), 17, 13, seed: 1).Or(Bite(V(-10, 50), 10, 19, seed: 2)).Or(Bite(V(22, 74), 17, 17, seed: 3))
            .Or(Bite(V(22, 44), 9, 7, seed: 4));
        p.Panel(p.Add(Ball(middle, 39).And(lands), Patina.Brighter(.5f), relief: 0), new(TileWide: 14, TileHigh: 14, Radius: 39));
        p.AddSmooth(Ring(middle, 45, 41).Less(Poly(0, 62, 20, 120, 60, 90, 60, 20, 24, 10)), Yellow, relief: 2);
        Age(p, Patina, Yellow);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -50, Crest: -24, Right: 6, High: 7), (10, 30, 50, 5));
    }

    /// <summary>
    /// A light bulb that has burnt out and burst: soot above, shards below, and one wire that still glows now and then.
    /// </summary>
    static void Bulb(Canvas c)
    {
        var p = Blank(c, seed: 2);
        var glass = new RoundBody((At: 28, Radius: 15), (42, 19), (62, 34), (82, 37), (104, 26), (114, 3));
        var hole = Poly(14, 120, 18, 98, 8, 90, 26, 88, 28, 74, 44, 84, 44, 120);
        // The glass: its rims, two shines, soot and the hole.
        p.Mark(glass.Body.Flat(), OldGlass.Brighter(.5f));
        foreach (var (from, to, by) in ((float, float, float)[])
            [(-1, -.9f, -1), (.9f, 1, -1), (.7f, .9f, -.5f), (-.74f, -.6f, 1.5f), (-.52f, -.46f, 1)])
            p.Brighten(glass.Stripe(from, to), by);
        p.Brighten(Bite(V(-4, 104), 24, 13, seed: 6).And(glass.Body), -1.5f);
        p.Brighten(Bite(V(-2, 109), 15, 8, seed: 3).And(glass.Body), -1);
        p.Mark(hole.Moved(-1, -1).And(glass.Body), Ramp.Rim.Brighter(.5f));
        p.Break(hole);
        // The stem with its wires, and the threaded metal base.
        p.Mark(Poly(-8, 28, -4, 52, -2, 56, 2, 56, 4, 52, 8, 28).AsDrum(0, 8), HeartRamps.Shard.Darker(.5f));
        foreach (int side in (int[])[-1, 1])
        {
            p.Wire(V(side * 2, 55), V(side * 10, 78), Ramp.Steel, Tone.Shadow);
            p.Wire(V(side * 2 + 1, 55), V(side * 10 + 1, 78), Ramp.Steel, Tone.Lit);
        }
        p.Mark(Drum(-15, -4, 30, 35), Ramp.Copper.Darker(1));
        for (int y = -2; y < 31; y += 5)
            p.AddSmooth(Capsule(V(-15, y - 1), V(15, y + 1), 2.2f), Yellow.Brighter(y / 5 % 2 * .5f), relief: 2);
        p.AddSmooth(Drum(-17, 29, 34, 3), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Chip(amount: .6f, Patina, Yellow);
        p.Streak(amount: .5f, Rusty, length: 12);
        p.Put(c, relief: 0);
        // Shards on the ground.
        var shards = Blank(c, seed: 3);
        foreach (var (x, high, lean) in ((int, int, float)[])[(26, 21, -.25f), (34, 13, .35f), (-30, 9, -.5f)])
            shards.Add(Poly(x - 4, -3, x - 3, high * .7f, x + 1, high, x + 5, -3).Turned(V(x, 0), lean), HeartRamps.Shard);
        shards.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -42, Crest: -14, Right: 16, High: 9), (4, 24, 42, 6));
    }
}
