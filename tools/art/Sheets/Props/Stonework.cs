using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Rocks that the wind has shaped, and stones that people have set up.</summary>
static class Stonework
{
    public static readonly Sheet[] All =
    [
        Still("rockarch", 200, 120, Arch),
        Still("hoodoo", 140, 140, Hoodoos),
        Still("menhirs", 170, 90, Menhirs),
        Still("fossil", 150, 72, Ammonite),
        Still("adit", 214, 98, Adit),
        // The lamp in the tunnel. Its points count from where PropKitData puts this sheet.
        Live("adit", left: -12, low: -14, wide: 24, high: 28, (c, f) =>
        {
            c.Line(V(0, 12), V(Stir.Sway(f) * 2, 6), Wire, Tone.Base);
            c.Light(V(Stir.Sway(f) * 2, 2), radius: 2.6f, Ramp.Amber, lightScale: 1);
        }),
    ];

    /// <summary>A body of layered rock: hard beds stand out as ledges, and about every third bed has another colour.</summary>
    static void Strata(Piece p, Form body, Ramp stone, Ramp band, int seed)
    {
        // The number of a point's bed, 7 pixels high, with the share of the bed that lies below the point.
        float Bed(Vector2 at) => (at.Y + at.X * .07f + Noise.At(at.X * .05f, 0, seed) * 5) / 7;
        // From 0 for the hardest bed to 1 for the softest, of which most is worn away.
        float Soft(Vector2 at) => Noise.Hash((int)MathF.Floor(Bed(at)), seed);
        // The softer a bed, the narrower: by up to 3 pixels on each side.
        var worn = body with { NormalAt = at => body.NormalAt(at + V(Soft(at) * 3, 0)) == null ? null
            : body.NormalAt(at - V(Soft(at) * 3, 0)) };
        p.Add(Bedrock.Faceted(worn, 15, seed), stone.Brighter(.5f), relief: 3, bevel: 3);
        foreach (var (x, y) in Piece.Cells(worn))
        {
            if (Soft(V(x, y)) < .3f) p.Coat(Box(x, y, 1, 1), band);
            if (Bed(V(x, y)) % 1 < .16f && Noise.At(x * .08f, y, seed) > .35f) p.Brighten(Box(x, y, 1, 1), -1);
        }
    }

    static void Arch(Canvas c)
    {
        var p = Blank(c, seed: 3);
        var mass = Poly(-98, 0, -88, 30, -90, 62, -78, 96, -58, 114, -20, 118, 24, 110, 58, 96, 76, 70, 78, 34, 96, 0);
        var opening = Poly(-48, -1, -42, 22, -46, 52, -30, 80, 0, 92, 32, 84, 52, 60, 58, 32, 50, -1);
        // The depth of the arch, darker, behind its face.
        Strata(p, mass.Less(opening.Moved(9, -7)), Ramp.Rock.HalfDarker, Ramp.Soil, seed: 4);
        Strata(p, mass.Less(opening), Ramp.Rock.Stained(Sandstone), Ramp.Rock.Stained(Brick), seed: 4);
        p.Crack(V(-60, 112), V(-68, 50));
        p.Crack(V(14, 110), V(10, 90));
        p.Rubble(-30, 40, size: 10, Ramp.Rock.Brighter(.5f));
        p.Dust(amount: .4f, Ramp.Dust, splash: 8);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -100, Crest: -70, Right: -20, High: 12), (30, 66, 100, 9));
        TuftsAt(c, seed: 3, -14, 22);
    }

    static void Hoodoos(Canvas c)
    {
        var p = Blank(c, seed: 6);
        foreach (var (x, high, r) in ((int, int, int)[])[(-2, 126, 14), (-42, 84, 11), (40, 62, 12)])
        {
            var pillar = new RoundBody(
                (At: 0, Radius: r * 2.2f), (high * .25f, r * 1.2f), (high * .5f, r * .8f), (high * .68f, r * 1.1f),
                (high, r * .5f))
            {
                Axis = x,
            };
            Strata(p, pillar.Body.AsDrum(x, r * 2), Sandstone, DesertRamps.Clay, x + 50);
            var cap = Poly(x - r - 7, high - 1, x - r, high + 9, x + 4, high + 13, x + r + 6, high + 7, x + r + 3, high - 3);
            p.Add(Bedrock.Faceted(cap, 9, x), Ramp.Rock, relief: 6, bevel: 2);
        }
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -70, Crest: -40, Right: 10, High: 12), (0, 44, 70, 8));
    }

    /// <summary>A gate of three stones between its leaning neighbours, with spirals that somebody painted long ago.</summary>
    static void Menhirs(Canvas c)
    {
        var p = Blank(c, seed: 8);
        var stone = new Bedrock(BiomeSuffix: "", Ramp.Rock.Stained(Sandstone), DesertRamps.Sand, Covered: .4f);
        foreach (var (x, half, high, lean) in ((int, int, int, float)[])
            [(-66, 12, 54, -.12f), (-24, 13, 80, 0), (18, 12, 80, 0), (56, 12, 62, .22f)])
        {
            stone.Crag(p, x, half, high, lean);
            // The painted spiral.
            var middle = V(x - 3 + lean * high * .45f, high * .45f);
            for (float turn = 0; turn < 13; turn += .15f)
                p.Dot(middle.X + MathF.Cos(turn) * turn * .52f, middle.Y + MathF.Sin(turn) * turn * .6f, DesertRamps.GreenGlass,
                    tone: 1.5f);
        }
        // The stone that lies across the middle two.
        p.Add(Bedrock.Faceted(Poly(-44, 71, -42, 85, -8, 89, 34, 86, 38, 72, 0, 69), 14, seed: 2), stone.Stone.Brighter(.5f),
            relief: 5, bevel: 2);
        p.Crack(V(4, 88), V(8, 70));
        p.Rubble(-10, 8, size: 8, stone.Stone.Brighter(.5f));
        p.Dust(amount: .4f, DesertRamps.Sand, splash: 10);
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -85, Crest: -50, Right: -6, High: 11), (14, 60, 85, 10));
    }

    static void Ammonite(Canvas c)
    {
        var p = Blank(c, seed: 2);
        Strata(p, Poly(-72, 0, -62, 34, -40, 60, -6, 70, 34, 62, 58, 36, 72, 0), Ramp.Rock, Ramp.Rock.Stained(Sandstone),
            seed: 7);
        // Its shell: a spiral of balls that grow outwards, almost three times round.
        for (float turn = 0; turn < 17.6f; turn += 3.2f / (3 + turn * .5f))
        {
            float far = MathF.Exp(turn * .135f) * 2.3f;
            var at = V(-6, 39) + Toward(turn) * far;
            p.AddSmooth(Ball(at, far * .46f + .6f, far * .3f + .6f).Turned(at, turn), DesertRamps.Bone);
        }
        p.Crack(V(30, 60), V(44, 14));
        p.Rubble(44, 70, size: 9, Ramp.Rock.Brighter(.5f));
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -75, Crest: -50, Right: 0, High: 10));
    }

    /// <summary>A timbered mouth in a hill, and a tub of ore on the rails in front of it.</summary>
    static void Adit(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The hill.
        Strata(p, Poly(-104, 0, -80, 28, -52, 40, -36, 70, -6, 80, 14, 96, 58, 92, 86, 68, 106, 0), Ramp.Rock,
            Ramp.Rock.Stained(Sandstone), seed: 9);
        // The tunnel: a far frame in the dark, then posts, lintel and number.
        var frame = Chamfer(32, 0, 32, 38, cut: 4).Less(Box(36, 0, 24, 34));
        p.Recess(Box(24, 0, 48, 46), Ramp.Deep.Darker(.5f), deep: 4, () => p.Add(frame, Board.Darker(1.5f), relief: 0));
        foreach (int side in (int[])[-1, 1])
            p.Planks(p.Add(Rod(V(48 + side * 27, 0), V(48 + side * 24, 46), 3.4f), Board.Brighter(.5f), relief: 3),
                new(TileWide: 9, TileHigh: 90));
        p.Planks(p.Add(Box(16, 43, 64, 8), Board.Brighter(1), relief: 4), new(TileWide: 99, TileHigh: 9));
        p.Add(Chamfer(37, 53, 22, 10, cut: 1), Yellow, relief: 2);
        p.Stencil("9", 46, 55, size: 1, Ramp.Rubber.Brighter(1));
        // The tub with its ore, and the rails.
        p.Rubble(-52, -16, size: 8, DepositRamps.Metal.Darker(.5f), y: 25);
        p.Panel(p.Add(Poly(-52, 8, -57, 28, -13, 28, -18, 8), Red, relief: 3), new(TileWide: 15, TileHigh: 40));
        p.Add(Box(-59, 26, 48, 3), Ramp.Steel.Brighter(.5f), relief: 2);
        foreach (int x in (int[])[-45, -25]) p.PivotPin(V(x, 7), 5.5f);
        p.Add(Box(-84, 0, 150, 2), Ramp.Steel.Brighter(.5f));
        p.Chip(amount: .5f, Rusty, Red, Yellow);
        p.Dust(amount: .35f, Ramp.Dust);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -107, Crest: -88, Right: -62, High: 8), (72, 92, 107, 9));
    }
}
