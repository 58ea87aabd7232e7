/*
 * Draws two still pictures, a ruined colonnade and a great stone head sunk in sand, and offers
 * them through All. Each drawing method adds, breaks and stains shapes in Piece layers, then puts
 * those layers on the canvas. Later layers cover earlier ones, so the order of the Put and Bury
 * calls decides what lies in front. Column serves both the standing columns and the fallen one,
 * and Face is the relief that Head carves into its stone.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What is left of a temple in the sand, and of its god.</summary>
static class Temple
{
    public static readonly Sheet[] All = [Still("colonnade", 220, 110, Colonnade), Still("sunk_head", 130, 112, Head)];

    /// <param name="tall">Pixels of the column that still stand; 69 for a whole one.</param>
    static Piece Column(int seed, int tall)
    {
        var p = new Piece(-13, 0, 26, 80, seed: seed);
        // Shaft, foot, capital and slab.
        var shaft = Poly(-8, 4, -6.5f, 62, 6.5f, 62, 8, 4).Carved(q => -q.X * q.X / 11);
        p.Ribs(p.AddSmooth(shaft, DesertRamps.Bone), every: 4);
        p.Masonry(shaft, new(TileWide: 99, TileHigh: 15, Radius: 0, Staggered: true));
        p.AddSmooth(Pod(V(0, 4.5f), 10, 2.5f, boxy: 3), DesertRamps.Bone);
        p.Add(Box(-11, 0, 22, 3), DesertRamps.Bone);
        p.AddSmooth(Ball(V(0, 66), 11, 6).And(Box(-12, 58, 24, 8)), DesertRamps.Bone.Brighter(.5f), relief: 3);
        p.AddSmooth(Drum(-7, 57, 14, 2), Ramp.Teal.Brighter(.5f));
        p.Add(Box(-11, 65, 22, 4), DesertRamps.Bone, relief: 2);
        // The seed picks the place of the bite: x is 9 for odd seeds and -9 for even ones, and the
        // height lies between 16 and 45. Seed 11 gives (9, 39), as 143 % 30 is 23. An odd negative
        // seed would give x = -27, outside the piece.
        p.Break(Bite(V(seed % 2 * 18 - 9, 16 + seed * 13 % 30), 4, 5, seed: seed));
        // The slab ends at 69, so a whole column skips this cut. A column of 40 loses what is
        // above a jagged line that falls from 45 at the left to 32 at the right.
        if (tall < 69)
            p.Break(Poly(-13, tall + 5, -4, tall + 3, -1, tall - 2, 3, tall, 7, tall - 7, 13, tall - 8, 13, 80, -13, 80));
        p.Streak(amount: .5f, DesertRamps.Clay);
        return p;
    }

    static void Colonnade(Canvas c)
    {
        var stone = DesertRamps.Bone;
        Piece back = new(-110, 0, 220, 110, seed: 4), p = new(-110, 0, 220, 110, seed: 8), top = new(-110, 60, 220, 50, seed: 5);
        // The wall's joints and its broken edge share this tiling, so that the two agree.
        var blocks = new Tiling(TileWide: 14, TileHigh: 7);
        // The wall of the hall, with a window.
        back.Masonry(back.Add(Box(-84, 0, 130, 77), DesertRamps.Clay.Stained(Ramp.Rock).Darker(.5f)), blocks);
        back.Break(blocks.Touching(Poly(-52, 80, -20, 52, -4, 34, 46, 18, 50, 80)));
        back.Break(Chamfer(-79, 22, 14, 34, cut: 5));
        back.Put(c);
        // Adding 99 keeps the seeds positive, from 11 for the leftmost column. The columns stand
        // at height 10, the top of the steps.
        foreach (var (x, tall, lean) in ((int, int, float)[])
            [(-88, 69, 0), (-55, 69, 0), (-22, 69, 0), (12, 40, 0), (46, 69, -.13f), (88, 24, 0)])
            Column(seed: x + 99, tall).Put(c, V(x, 10), lean, relief: 4);

        // The gable and what it rests on.
        top.Masonry(top.Add(Poly(-102, 96, -102, 98, -44, 110, -30, 110, -30, 96), stone.Darker(.5f)),
            new(TileWide: 15, TileHigh: 6));
        top.Add(Rod(V(-105, 97), V(-46, 109), 2).Flat(), stone.Brighter(.5f), relief: 3);
        // The beam starts at 79, which is the steps' 10 plus a whole column's 69. It spans the
        // first three columns only.
        top.Masonry(top.Add(Box(-100, 79, 104, 16), stone), new(TileWide: 33, TileHigh: 43, Staggered: false));
        top.Recess(Box(-100, 86, 104, 8), Ramp.Teal.Brighter(.5f), deep: 1);
        for (int x = -98; x < 0; x += 16) top.Ribs(top.Add(Box(x, 85, 7, 9), stone), every: 2);
        // Centres each boss in the gap between two ribbed blocks: blocks at -98 and -82 are 7
        // wide, which leaves -91 to -82 with its middle at -86.5.
        for (int x = -86; x < 0; x += 16) top.AddSmooth(Ball(V(x - .5f, 89), 2.4f), stone);
        top.Add(Box(-105, 94, 110, 4), stone.Brighter(.5f), relief: 2);
        top.Break(Poly(-54, 111, -48, 104, -41, 105, -37, 98, -24, 97, -20, 91, -12, 90, -10, 84, -4, 78, 9, 70, 9, 111));
        top.Break(Bite(V(-105, 80), 8, 5, seed: 3));
        top.Crack(V(-66, 104), V(-72, 79));
        top.Chip(amount: .6f, stone, Ramp.Teal);
        top.Streak(amount: .5f, DesertRamps.Clay, length: 9);
        top.Put(c, relief: 4);

        // Steps. On them lie a round slice of a column, seen from its end, rubble, and the foot of another column.
        p.Masonry(p.Add(Box(-107, 0, 212, 5), Ramp.Rock), new(TileWide: 24, TileHigh: 5));
        p.Masonry(p.Add(Box(-102, 5, 204, 5), Ramp.Rock.Brighter(.5f)), new(TileWide: 21, TileHigh: 5));
        // Bitten out before the round slice is added, so the slice lies whole in the gap.
        p.Break(Bite(V(68, 11), 10, 6, seed: 1));
        p.Add(Ball(V(70, 11), 9).Flat(), stone, relief: 3, bevel: 2);
        p.Recess(Box(68, 9, 4, 4), stone.Darker(1), deep: 1);
        p.Rubble(24, 44, size: 9, stone, y: 1);
        p.Put(c);
        // Put after the steps, so that it lies on them; the sand comes last and covers the feet of
        // everything.
        Column(seed: 7, tall: 32).Put(c, V(-26, 9), -MathF.PI / 2, relief: 3);
        Piece.Bury(c, DesertRamps.Sand, (Left: -110, Crest: -66, Right: -14, High: 13), (56, 96, 110, 11));
    }

    /// <summary>How far a point of the face stands out: an egg with brow, nose, cheeks, lips and chin, and sunken eyes.</summary>
    static float Face(Vector2 q)
    {
        // Mirrors the point, so one hill at positive x shapes both cheeks, sockets or nostrils.
        float x = MathF.Abs(q.X), y = q.Y;
        // A smooth bump that is 1 at its centre and about .37 one radius away along either axis.
        float Hill(float cx, float cy, float rx, float ry) =>
            MathF.Exp(-MathF.Pow((x - cx) / rx, 2) - MathF.Pow((y - cy) / ry, 2));
        float brow = 66 - MathF.Pow(x - 18, 2) / 55, down = Math.Clamp((66 - y) / 28, 0, 1);
        // The ridge widens and rises as y falls from 66 to 38, then drops to nothing at 35. At y =
        // 52, down is .5, so the half width is 5.7 and the height 5.
        float nose = Math.Clamp((3.4f + 4.6f * down - x) / 3.4f, 0, 1) * (1 + 8 * down) * Math.Clamp((y - 35) / 3, 0, 1);
        // Zero from the brow line upwards and at full strength 3 below it, which gives the brow a
        // sharp lower edge.
        float socket = Math.Clamp((brow - y) / 3, 0, 1) * Hill(17, 62, 13, 10);
        float egg = -x * x / 62 - MathF.Pow(y - 52, 2) / 210, cheek = Hill(21, 42, 10, 8), nostril = Hill(7, 38, 3, 3);
        float lips = Hill(0, 24, 15, 9), chin = Hill(0, 9, 11, 6);
        return egg + nose - 6 * socket + 3.4f * cheek + 3 * lips + 4 * chin + 3 * nostril;
    }

    static void Head(Canvas c)
    {
        Ramp clay = DesertRamps.Clay.Stained(Ramp.Rock), gold = Ramp.Hazard.Stained(Ramp.Copper);
        var p = new Piece(-64, -10, 128, 124, seed: 12);
        // The striped hood.
        var hood = p.Add(Poly(-56, -8, -52, 56, -40, 92, -22, 106, 22, 106, 40, 92, 52, 56, 56, -8).Carved(q => -q.X * q.X / 150),
            clay, bevel: 3);
        // Stripes 6 high repeat every 11, the height of a masonry course below.
        for (int y = -4; y < 106; y += 11) p.Coat(hood.And(Box(-60, y, 120, 6)), Ramp.Teal.Brighter(.5f));
        p.Masonry(hood, new(TileWide: 22, TileHigh: 11, Radius: 57));
        // Ears with rings, and the face.
        foreach (int s in (int[])[-1, 1])
        {
            p.AddSmooth(Pod(V(s * 37, 51), 5, 12, boxy: 2.4f), clay.Brighter(.5f), relief: 3);
            p.AddSmooth(Ring(V(s * 38, 33), 6.5f, 3), gold, relief: 3);
        }
        p.AddSmooth(Pod(V(0, 50), 34, 48, boxy: 2.7f).Carved(Face), clay.Brighter(.5f), relief: 6);
        // Eyes, nostrils and lips.
        foreach (int s in (int[])[-1, 1])
        {
            // The two balls overlap only between 52 and 60, which leaves an almond shape.
            var eye = Ball(V(s * 17, 50), 13, 10).And(Ball(V(s * 17, 62), 13, 10));
            p.Recess(eye, DesertRamps.Umber.Darker(1));
            if (s < 0) p.Mark(Ball(V(-17, 56), 3.5f).And(eye), DesertRamps.GreenGlass);
            p.AddSmooth(Ball(V(s * 17, 53), 12, 9).Less(Ball(V(s * 17, 49), 15, 10)).And(Box(-40, 55, 80, 9)),
                clay.Brighter(.5f));
            p.Mark(Ball(V(s * 4.5f, 36), 2.6f, 1.3f), DesertRamps.Umber.Darker(.5f));
        }
        p.AddSmooth(Ball(V(0, 23), 10, 4.6f).And(Box(-20, 16, 40, 8)), clay.Brighter(1), relief: 2);
        p.Add(Poly(-15, 24, -4, 29, 0, 27.5f, 4, 29, 15, 24, 0, 23.5f), clay);
        // The band with its badge.
        var band = p.Add(Ball(V(0, 62), 46, 26).Less(Ball(V(0, 56), 48, 22)).And(Drum(-40, 60, 80, 40)), gold, relief: 4);
        p.Ribs(band, every: 5);
        p.Add(Chamfer(-6, 77, 12, 18, cut: 4, cutBelow: 4), gold, relief: 3, bevel: 2);
        p.AddSmooth(Ball(V(0, 86), 3, 5), Ramp.Teal.Brighter(.5f));
        // One corner has broken off and shows the core.
        p.Break(Bite(V(38, 100), 27, 26, seed: 5));
        p.Crack(V(19, 52), V(26, 22));
        p.Crack(V(-33, 44), V(-20, 30));
        p.Chip(amount: .55f, clay, Ramp.Teal, gold);
        p.Streak(amount: .4f, DesertRamps.Umber, length: 16);
        p.Dust(amount: .35f, DesertRamps.Sand);

        // The core is put before the outer stone with the same offset and turn, so it shows
        // through the broken corner. Change both placements together.
        var core = new Piece(-64, -10, 128, 124, seed: 2);
        core.Masonry(core.Add(hood.Flat().And(Ball(V(10, 60), 40, 38)), clay.Darker(1)), new(TileWide: 9, TileHigh: 5));
        core.Break(new Tiling(TileWide: 9, TileHigh: 5).Touching(Bite(V(44, 100), 16, 14, seed: 2)));
        core.Put(c, V(4, -1), turn: .17f);
        p.Put(c, V(4, -1), turn: .17f, relief: 4);
        // What fell lies half in the sand.
        var shards = new Piece(-65, 0, 130, 30, seed: 3);
        shards.Rubble(38, 56, size: 9, clay.Brighter(.5f), y: 4);
        // The shards go between two layers of sand: over this one and under the next, which hides
        // their lower part.
        Piece.Bury(c, DesertRamps.Sand, (Left: -65, Crest: -34, Right: 30, High: 22), (-6, 42, 65, 13));
        shards.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: 20, Crest: 50, Right: 65, High: 5));
    }
}
