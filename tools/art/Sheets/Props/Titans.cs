using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A giant robot that sat down and fell asleep, and what others like it have lost.</summary>
static class Titans
{
    public static readonly Sheet[] All =
    [
        Still("giant", 260, 130, Sleeper),
        // Its eye, which opens for a moment.
        Live("giant", left: -76, low: 92, wide: 26, high: 16,
            (c, f) => c.Paint(Ball(V(-62, 100), 4, f is 4 ? 2.4f : f is 3 or 5 ? 1.6f : 1), Ramp.Cyan.Darker(1), Relief.None)),
        Still("eye", 110, 64, Eye),
        // The pupil, which glows and looks aside for a while.
        Live("eye", left: -10, low: 16, wide: 36, high: 26,
            (c, f) => c.Light(V(9 + (f is > 2 and < 6 ? 2 : 0), 31), radius: 2.4f, Ramp.Cyan, lightScale: .8f)),
        Still("helmet", 104, 84, Helmet),
        Live("helmet", left: 0, low: 16, wide: 44, high: 44, (c, f) =>
        {
            // Specks that shine behind the broken visor.
            for (int i = 0; i < 4; i++)
                c.Light(V(16 + Noise.Roll(i, 1) * 14 + Stir.Sway(f, i * .3f) * 2, 22 + i * 7 + Stir.Sway(f, i * .2f) * 2),
                    radius: 1, Ramp.Green, lightScale: .3f);
        }),
    ];

    static void Sleeper(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Bones of steel with a plate of armour around them.
        void Limb(Vector2 from, Vector2 to, float r, Toned paint)
        {
            var along = Vector2.Normalize(to - from);
            p.AddSmooth(Rod(from, to, r * .5f), Ramp.Steel.Brighter(paint.Bright));
            var armour = p.Add(Rod(from + along * r * .6f, to - along * r * .7f, r), paint.Brighter(.5f), relief: 3, bevel: 2);
            p.Panel(armour, new(TileWide: 34, TileHigh: 30));
            p.PivotPin(from, r * .72f);
        }
        // The rock at its back, and the leg that lies stretched out.
        new Bedrock(BiomeSuffix: "", Ramp.Rock, Ramp.Dust, Covered: .4f).Crag(p, -104, half: 25, high: 70, lean: .1f);
        Limb(V(-20, 14), V(50, 12), 13, Khaki.Darker(1));
        Limb(V(50, 12), V(110, 12), 12, Khaki.Darker(1));
        p.Ribs(p.Add(Chamfer(106, 0, 20, 46, cut: 8), Ramp.Steel, relief: 2, bevel: 2), every: 6, lying: true);
        // Waist and chest, with a hole.
        p.Ribs(p.Add(Rod(V(-40, 14), V(-58, 44), 19), Ramp.Steel), every: 5, lying: true);
        var chest = p.Add(Poly(-86, 36, -100, 76, -88, 92, -48, 96, -26, 74, -30, 46, -52, 36).AsDrum(-62, 50),
            Khaki.Brighter(.5f), relief: 5, bevel: 3);
        p.Panel(chest, new(TileWide: 32, TileHigh: 26));
        p.Recess(Bite(V(-42, 62), 11, 14, seed: 3), Ramp.Deep.Darker(.5f), deep: 3, () =>
            p.Pipe(r: 2, Ramp.Copper, V(-56, 58), V(-40, 58), V(-40, 80)));
        // The head with its aerial.
        p.Mark(Rod(V(-84, 116), V(-94, 129), 1), Ramp.Steel.Brighter(.5f));
        p.Panel(p.AddSmooth(Pod(V(-70, 106), 22, 19, boxy: 2.8f).Turned(V(-70, 106), -.3f), White.Brighter(.5f), relief: 5),
            new(TileWide: 50, TileHigh: 30));
        p.Recess(Pod(V(-62, 101), 14, 6, boxy: 3).Turned(V(-62, 101), -.3f).Flat(), Ramp.Deep.Darker(1));
        p.PivotPin(V(-85, 107), 6);
        // The bent leg, with knee cap and foot.
        Limb(V(-30, 18), V(26, 66), 15, Khaki);
        Limb(V(26, 66), V(56, 10), 13, Khaki);
        p.Add(Ball(V(29, 72), 13, 11).Less(Ball(V(22, 60), 12)), White.Brighter(.5f), relief: 3);
        p.Panel(p.Add(Poly(40, 0, 42, 18, 66, 20, 88, 10, 90, 0), White, relief: 3, bevel: 2), new(TileWide: 24, TileHigh: 30));
        // The near arm, with hand and shoulder.
        Limb(V(-76, 72), V(-78, 26), 11, Khaki);
        Limb(V(-78, 26), V(-30, 10), 12, White);
        for (int i = 0; i < 3; i++) p.AddSmooth(Capsule(V(-32, 16 - i * 5), V(-16 - i * 2, 15 - i * 6), 2.8f), Ramp.SteelLight);
        p.AddSmooth(Pod(V(-79, 76), 18, 13, boxy: 2.8f), Red.Brighter(.5f), relief: 5);
        p.Stencil("7", -83, 71, size: 2, White.Brighter(.5f));
        p.Ladder(2, 0, tall: 36, Board);
        Age(p, Khaki, White, Red);
        p.Dust(amount: .4f, WoodRamps.Lichen);
        HouseKit.Vines(p, 18, 62, wide: 16, longest: 30);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -130, Crest: -98, Right: -40, High: 12), (60, 104, 130, 9));
    }

    static void Eye(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Three torn cables.
        foreach (var (y, ramp) in ((int, Ramp)[])[(38, Red), (28, Ramp.Steel), (19, Yellow)])
            p.AddSmooth(Horn(V(-24, y), V(-48, y), V(-38 - y * .4f, 0), 3, 2), ramp);
        // The ball, the ring, and the iris with a pupil and a glint.
        p.Panel(p.AddSmooth(Ball(V(0, 28), 33), White.Brighter(.5f), relief: 2), new(TileWide: 24, TileHigh: 22, Radius: 33));
        p.AddSmooth(Ring(V(8, 30), 20, 15), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Recess(Ball(V(8, 30), 16).Flat(), Blue.Brighter(.5f), deep: 3, () =>
        {
            for (int blade = 0; blade < 9; blade++)
                p.Mark(Box(8, 37, 18, 1).Turned(V(8, 30), blade * MathF.Tau / 9), Blue.Darker(1));
            p.Mark(Ball(V(8, 30), 7).Flat(), Ramp.Rubber.Darker(1));
            p.Mark(Ball(V(1, 35), 3, 2).Flat(), White.Brighter(2));
        });
        // The lid.
        p.Panel(p.Add(Ball(V(0, 28), 36).And(Poly(-40, 24, 40, 50, 40, 70, -40, 70)), Khaki.Brighter(.5f), relief: 4),
            new(TileWide: 20, TileHigh: 40, Radius: 36));
        p.PivotPin(V(-28, 28), 5);
        Age(p, White, Khaki);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -55, Crest: -20, Right: 20, High: 9), (0, 30, 55, 11));
    }

    /// <summary>A giant's helmet, with a plant behind its broken visor.</summary>
    static void Helmet(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Aerial and helmet.
        p.Mark(Rod(V(-28, 46), V(-42, 78), 1), Ramp.SteelLight.Brighter(.5f));
        p.Panel(p.AddSmooth(Ball(V(0, 38), 43, 41), White.Brighter(.5f), relief: 2), new(TileWide: 40, TileHigh: 36, Radius: 43));
        p.Coat(Ring(V(6, 32), 47, 40), Red.Darker(.5f));
        // The visor, broken, with a flower behind it.
        p.AddSmooth(Pod(V(16, 38), 28, 25, boxy: 2.5f), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Recess(Pod(V(16, 38), 25, 22, boxy: 2.5f), Ramp.Hazard, () =>
        {
            p.Mark(Bite(V(24, 28), 22, 20, seed: 4), Ramp.Deep.Darker(1));
            p.Mark(Horn(V(22, 14), V(20, 26), V(25, 34), 1.2f, 1).Or(Ball(V(16, 24), 5, 2.4f)), Ramp.Leaf.Brighter(.5f));
            p.Mark(Ring(V(26, 36), 5, 1), White.Brighter(1.5f));
            p.Mark(Ball(V(26, 36), 2), Yellow.Brighter(.5f));
        });
        p.Crack(V(8, 40), V(0, 56));
        // Earpiece and collar.
        p.Add(Ball(V(-24, 36), 11).Flat(), Ramp.SteelLight.Brighter(.5f), relief: 3, bevel: 2);
        p.PivotPin(V(-24, 36), 5);
        p.Ribs(p.Add(Rod(V(-6, -4), V(-4, 9), 38), Blue.Brighter(.5f), relief: 2), every: 6);
        Age(p, White, Red, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -52, Crest: -36, Right: -4, High: 7), (-10, 28, 52, 13));
    }
}
