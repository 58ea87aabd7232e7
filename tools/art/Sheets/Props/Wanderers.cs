using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Vehicles and animals that have stopped on their way across the desert.</summary>
static class Wanderers
{
    public static readonly Sheet[] All =
    [
        Still("crawler_wreck", 270, 130, Crawler),
        Live("crawler_wreck", left: -60, low: 119, wide: 24, high: 13,
            (c, f) => Stir.Flag(c, f, V(-59, 128), wide: 22, high: 7, Red.NoOutline, seed: 2)),
        Still("membrane_yacht", 180, 150, SandYacht),
        Still("pepelats", 130, 150, Tub),
        Still("robocamel", 130, 104, Camel),
        Live("robocamel", left: -53, low: 40, wide: 104, high: 55, (c, f) =>
        {
            Stir.Blink(c, f, V(48, 92), size: 1.5f, Ramp.Amber, "11111100");
            Stir.Hang(c, f, V(-50, 62), wide: 3, high: 22, Red.NoOutline, seed: 1);
        }),
        Still("rocket_fisher", 120, 180, Angler),
        Still("walking_hut", 120, 140, WalkingHut),
        Still("worm_harvester", 260, 120, Swallowed),
        Still("ohmu_home", 180, 100, ShellHouse),
        Live("ohmu_home", left: -38, low: 95, wide: 17, high: 26, (c, f) => Stir.Smoke(c, f, V(-34, 97), rise: 22)),
    ];

    /// <summary>Ages a piece, puts it down and lays the desert's sand against it.</summary>
    /// <param name="dunes">Places of the heaps' crests.</param>
    public static void PutInDesert(Canvas c, Piece p, params float[] dunes)
    {
        p.Chip(amount: .42f, Rusty, White, Red, Blue, Yellow, Khaki, Patina);
        p.Streak(amount: .3f, Rusty, length: 10);
        p.Dust(amount: .3f, DesertRamps.Sand, splash: 8);
        p.Put(c);
        HeapSandAt(c, DesertRamps.Sand, dunes);
    }

    /// <summary>A factory on tracks, broken in two over a dune.</summary>
    static void Crawler(Canvas c)
    {
        var (p, bow) = (Blank(c, seed: 3), new Piece(-10, -4, 130, 100, seed: 5));
        // Aerial, chimneys and bridge.
        p.Bar(r: 1, Ramp.SteelLight, -60, 100, -60, 129);
        foreach (int x in (int[])[-108, -92])
            p.Coat(p.Add(Drum(x, 70, 11, 14 - x * .3f), Rusty.Brighter(.5f)).And(Box(x, 102, 12, 4)), White);
        p.Plates(Poly(-78, 76, -74, 104, -30, 104, -22, 76), White);
        p.Window(Box(-68, 89, 36, 8), Ramp.Glass, paneWidth: 8);
        // The stern on its tracks, torn open.
        p.Tracks(from: -114, to: -24, r: 14);
        var stern = p.Plates(Poly(-130, 28, -122, 78, 2, 78, -6, 62, 10, 50, 0, 28), Khaki, brighter: .5f, wide: 28, high: 17);
        p.Coat(Box(-132, 60, 150, 6), Yellow);
        p.Stencil("17", -110, 37, size: 3, White.Brighter(1));
        p.Hollow(Bite(V(-6, 52), 38, 24, seed: 2).And(stern), () =>
        {
            p.Add(Box(-50, 51, 70, 3), Rusty.Brighter(.5f));
            p.Spoked(V(-22, 38), 11, Ramp.Copper);
            p.Pipe(r: 2, Red, V(-40, 60), V(-14, 60), V(-14, 76));
        });
        p.Railing(V(-120, 78), V(-80, 78), Rusty);
        p.Cable(V(0, 70), V(40, 72), sag: 14);
        p.Cable(V(4, 46), V(28, 50), sag: 10, Red);
        PutInDesert(c, p);
        // The bow, which has slid down the other side.
        bow.Tracks(from: 18, to: 78, r: 14);
        bow.Plates(Poly(0, 28, 8, 46, -4, 60, 4, 78, 72, 78, 98, 52, 92, 28), Khaki, brighter: .5f, wide: 28, high: 17);
        bow.Coat(Box(-10, 60, 120, 6), Yellow);
        for (int x = 22; x < 74; x += 17) bow.Window(Ball(V(x, 46), 4.6f).Flat(), Ramp.Glass, paneWidth: 20);
        bow.Weather().Put(c, V(14, 12), turn: -.3f);
        Piece.Bury(c, DesertRamps.Sand, (Left: -134, Crest: -104, Right: -50, High: 12), (-50, 20, 70, 24), (40, 104, 134, 26));
    }

    /// <summary>A sand yacht, whose sail was the wing of something.</summary>
    static void SandYacht(Canvas c)
    {
        var (p, wrist) = (Blank(c, seed: 4), V(24, 112));
        // The wing: skin stretched between the tips of its fingers.
        Vector2[] tips = [V(-26, 147), V(-70, 116), V(-80, 72), V(-40, 46), V(18, 42)];
        for (int i = 0; i < 4; i++)
        {
            Vector2 a = tips[i], b = tips[i + 1], middle = (a + b) / 2;
            var web = Slab(wrist, a, b).Less(Ball(middle + Vector2.Normalize(middle - wrist) * 26, 35));
            p.Mark(web.Carved(q => MathF.Abs(Vector2.Dot(q - middle, Vector2.Normalize(a - b))) * .5f),
                Red.Stained(Sandstone).Brighter(.5f));
        }
        p.Break(Bite(V(-34, 88), 7, 6, seed: 2));
        // A patch, the fingers and the ropes.
        p.Add(Box(-14, 66, 13, 11), Blue.Brighter(.5f));
        foreach (var tip in tips[..4]) p.AddSmooth(Capsule(wrist, tip, 2.4f, 1), DesertRamps.Bone.Brighter(.5f), relief: 2);
        p.Cord(Board, 24, 112, 84, 40);
        p.Cord(Board, -40, 46, -62, 34);
        // The mast, which is the arm of that wing.
        p.AddSmooth(Capsule(V(16, 28), wrist, 4, 2.6f).Or(Ball(wrist, 5)).Or(Horn(wrist, V(34, 118), V(33, 130), 3, .8f)),
            DesertRamps.Bone.Brighter(.5f), relief: 2);
        // Runners, hull and a keg.
        p.Bar(r: 1.6f, Ramp.Steel, -52, 5, -36, 20, 36, 20, 50, 5);
        p.Bar(r: 2, Ramp.Copper, -82, 5, 66, 4, 80, 9, 84, 17);
        p.Boards(Poly(-68, 36, -20, 30, 40, 31, 87, 42, 56, 20, 20, 14, -50, 17).AsRoll(32, 24), Board);
        p.Bar(r: 1.4f, Patina, -68, 36, -20, 30, 40, 31, 86, 42);
        p.Keg(-8, 31, Khaki);
        PutInDesert(c, p, -56, 30);
    }

    /// <summary>A flying machine made of a boiler, with a propeller on top.</summary>
    static void Tub(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Legs, and the blades of the propeller.
        foreach (int side in (int[])[-1, 1])
        {
            p.Piston(V(side * 24, 44), V(side * 44, 4), barrel: 22, radius: 2.6f, Ramp.Steel);
            p.Add(Dome(side * 45, 0, 9, 5), Rusty.Brighter(.5f));
            p.Mark(Horn(V(0, 140), V(side * 34, 148), V(side * 60, 134 - side * 6), 1.4f, 3.4f), Ramp.SteelLight.Brighter(.5f));
        }
        p.AddSmooth(Drum(-3, 116, 6, 26).Or(Ball(V(0, 142), 5)), Ramp.Copper.Brighter(.5f));
        // The boiler, with patches and a porthole.
        var hull = new RoundBody((At: 18, Radius: 22), (34, 32), (70, 34), (100, 28), (114, 18), (120, 8));
        p.Panel(p.AddSmooth(hull.Body, Rusty.Brighter(.5f), relief: 2), new(TileWide: 15, TileHigh: 20, Radius: 34));
        foreach (int y in (int[])[32, 80, 106])
            p.AddSmooth(hull.Part(y, y + 3, thicker: 1.5f), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Plates(Box(12, 52, 16, 18), Patina);
        p.Plates(Box(-26, 86, 13, 13), Yellow);
        p.AddSmooth(Ring(V(4, 94), 8, 5), Ramp.Copper.Brighter(1), relief: 2);
        p.Window(Ball(V(4, 94), 5).Flat(), Ramp.Glass, paneWidth: 20);
        // The door that is the ramp, and a pipe.
        p.Hollow(Chamfer(-16, 36, 20, 36, cut: 6));
        p.Ribs(p.Add(Poly(-16, 36, 4, 36, -2, 0, -26, 0), Ramp.SteelLight, relief: 3), every: 4, lying: true);
        p.Pipe(r: 2, Ramp.Copper, V(32, 44), V(39, 50), V(39, 92), V(44, 97));
        PutInDesert(c, p, -40, 34);
    }

    static void Camel(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Far legs, then near ones.
        foreach (var (x, knee, foot, ramp) in ((int, int, int, Ramp)[])
            [(-26, -20, -24, Ramp.SteelDark), (8, 22, 14, Ramp.SteelDark), (-38, -46, -42, Ramp.SteelLight), (14, 12, 18, Ramp.SteelLight)])
        {
            p.Bar(r: 1.8f, ramp, knee, 26, foot, 3);
            p.AddSmooth(Capsule(V(x, 52), V(knee, 26), 5.4f, 2.6f), ramp.Brighter(.5f));
            p.PivotPin(V(knee, 26), 3.6f);
            p.Add(Dome(foot + 1, 0, 7, 5), Rusty.Brighter(.5f));
        }
        // Neck and head.
        p.Ribs(p.AddSmooth(Horn(V(18, 58), V(48, 48), V(44, 88), 7, 4), Ramp.Steel.Brighter(.5f)), every: 3, lying: true);
        p.AddSmooth(Capsule(V(44, 92), V(58, 88), 6.4f, 4.4f).Or(Poly(38, 95, 37, 103, 44, 97)), Yellow.Brighter(.5f), relief: 2);
        p.Cord(Ramp.Deep, 53, 86, 62, 86);
        // Two humps with their lids, trunk and saddlecloth.
        foreach (int x in (int[])[-28, 2])
        {
            p.Add(Drum(x - 3, 86, 6, 6), Red.Brighter(.5f));
            p.Plates(Ball(V(x, 72), 13, 16), x < 0 ? Blue : Patina, brighter: .5f, wide: 200, high: 9);
        }
        var trunk = p.Plates(Pod(V(-12, 57), 37, 14, boxy: 2.8f), Yellow, brighter: .5f, wide: 18, high: 40);
        p.Hollow(Bite(V(-34, 54), 11, 8, seed: 2).And(trunk), () => p.Spoked(V(-34, 54), 6, Ramp.Copper));
        p.Stripe(p.Add(Poly(-20, 71, 0, 71, 2, 42, -22, 42), White.Brighter(.5f), relief: 2), Red, wide: 4);
        p.Cable(V(55, 85), V(2, 70), sag: 14, Red);
        PutInDesert(c, p, -34, 24);
    }

    /// <summary>An old rocket in which somebody lives, and angles in the sand from the hatch.</summary>
    static void Angler(Canvas c)
    {
        var p = Blank(c, seed: 8);
        var hull = new RoundBody((At: 0, Radius: 15), (40, 21), (110, 20), (150, 12), (176, 1)) { Axis = -26 };
        // Fins and hull.
        foreach (int side in (int[])[-1, 1])
            p.Add(Poly(-26 + side * 16, 58, -26 + side * 32, 26, -26 + side * 33, 0, -26, 8), Blue, relief: 0, bevel: 2);
        p.Panel(p.AddSmooth(hull.Body, White.Brighter(.5f), relief: 2), new(TileWide: 15, TileHigh: 22));
        p.Coat(hull.Part(146, 180).Or(hull.Part(60, 68)), Blue);
        p.Window(Ball(V(-28, 132), 5).Flat(), Ramp.WindowLight, paneWidth: 20);
        // The hatch, the ladder, and the balcony with its awning.
        p.Hollow(Chamfer(-26, 88, 17, 28, cut: 5));
        p.Ladder(-38, 0, tall: 88, Board);
        p.Bar(r: 1.2f, Board, -8, 64, 16, 86);
        p.Boards(Box(-40, 85, 60, 4), Board, brighter: 1);
        p.Stripe(p.Add(Poly(-16, 124, 16, 114, 16, 110, -16, 117), White.Brighter(1), relief: 3), Red, wide: 5);
        // Rod, reel and float, and the skeleton of a fish on the line.
        p.AddSmooth(Horn(V(4, 90), V(30, 156), V(52, 136), 1.6f, .7f), Yellow.Brighter(.5f));
        p.Spoked(V(9, 99), 5, Red, spokes: 4);
        p.Cord(Ramp.Steel, 52, 136, 50, 58);
        p.Add(Ball(V(50, 96), 2.6f, 3.4f), Red.Brighter(1));
        p.Bar(r: .8f, DesertRamps.Bone, 50, 50, 50, 24);
        for (int y = 28; y < 48; y += 4)
            p.Bar(r: .7f, DesertRamps.Bone, 44 + (48 - y) / 8f, y - 2, 50, y, 56 - (48 - y) / 8f, y - 2);
        p.Add(Poly(44, 48, 50, 60, 56, 48).Or(Poly(50, 26, 44, 17, 56, 17)), DesertRamps.Bone.Brighter(.5f));
        p.Dot(48, 52, Ramp.Deep, Tone.Shadow);
        PutInDesert(c, p, -36, 10, 44);
    }

    static void WalkingHut(Canvas c)
    {
        var (p, hut) = (Blank(c, seed: 9), new Piece(-52, -6, 104, 84, seed: 3));
        // Two legs with claws, one of them lifted.
        foreach (var (knee, foot, y, ramp) in ((int, int, int, Ramp)[])[(6, 36, 20, Rusty), (-34, -16, 3, Yellow)])
        {
            p.Piston(V(knee + 14, 62), V(knee + 6, 32), barrel: 16, radius: 2, Ramp.Steel);
            p.AddSmooth(Capsule(V(knee + 22, 66), V(knee, 38), 8, 4), ramp.Brighter(.5f));
            p.Ribs(p.AddSmooth(Capsule(V(knee, 38), V(foot, y + 3), 3), ramp.Brighter(.5f)), every: 3, lying: true);
            foreach (int toe in (int[])[-13, 12, 20])
                p.AddSmooth(Horn(V(foot, y + 3), V(foot + toe * .7f, y + 6), V(foot + toe, y * .5f), 2.6f, 1),
                    ramp.Brighter(.5f));
            p.PivotPin(V(knee, 38), 5.4f);
        }
        p.Cord(Ramp.Steel, -44, 62, -50, 22);
        p.Keg(-50, 4, Blue);
        PutInDesert(c, p, -10, 40);
        // Chimney, gable and logs.
        hut.Blocks(Box(14, 46, 10, 26), Brick);
        hut.Boards(Poly(-32, 36, 0, 64, 32, 36), Board, brighter: 0, upright: true);
        for (int y = 0; y < 38; y += 6)
            hut.AddSmooth(Capsule(V(-36 + y % 12 / 3, y + 2), V(36 - y % 12 / 3, y + 2), 3.2f), Board.Brighter(.5f));
        // A shuttered window, the door, and the roof.
        hut.Add(Box(-25, 11, 26, 20).Or(Poly(-25, 31, -12, 38, 1, 31)), Blue.Brighter(1), relief: 2);
        hut.Window(Box(-19, 14, 14, 14), Ramp.WindowLight);
        hut.Hollow(Box(10, 2, 15, 28));
        hut.Recess(Ball(V(0, 48), 4).Flat(), Ramp.Deep);
        hut.Bar(r: 3.4f, Patina, -44, 32, 0, 68, 44, 32);
        hut.Weather().Put(c, V(-2, 64), turn: .1f);
    }

    /// <summary>A giant worm with a digger in its mouth, both long dead.</summary>
    static void Swallowed(Canvas c)
    {
        Skin hide = CreatureRamps.Dun, body = hide.Plates(step: 11, lift: 2.6f).Belly(((Skin)DesertRamps.Bone).Rings(step: 6));
        // The tail, which comes out of the sand behind it, the body and the throat.
        c.Grow(Mass.Limb((X: -124, Y: -4, Radius: 4), (-112, 24, 9), (-94, 22, 11), (-88, -8, 12)), body.Far());
        c.Grow(Mass.Limb((-56, -10, 22), (-52, 50, 23), (-20, 86, 24), (20, 76, 26)), body);
        c.Grow(Mass.Egg(36, 66, 15, 28, turn: -.5f), DesertRamps.Umber);
        // The digger.
        var p = new Piece(-54, -4, 116, 66, seed: 4);
        p.Tracks(from: -36, to: 26, r: 9);
        p.Plates(Poly(-50, 18, -48, 44, 14, 44, 20, 56, 40, 56, 48, 36, 46, 18), Red, brighter: .5f, wide: 24, high: 14);
        p.Window(Poly(23, 42, 24, 52, 38, 52, 42, 42), Ramp.Glass);
        p.Stencil("5", 0, 24, size: 3, White.Brighter(1));
        p.HazardStripes(p.Add(Poly(44, 26, 58, 14, 60, 0, 40, 2), Yellow));
        p.Weather().Put(c, V(62, 26), turn: -.55f);
        // Lips and teeth close in front of it.
        c.Grow(Mass.Limb((16, 92, 13), (44, 102, 9), (70, 88, 2)), hide.Plates(step: 8));
        c.Grow(Mass.Limb((4, 60, 13), (16, 36, 9), (38, 26, 2)), hide.Plates(step: 8));
        foreach (var (x, y, up) in ((int, int, int)[])[(38, 94, -14), (48, 94, -13), (58, 90, -11), (24, 40, 11), (32, 31, 11)])
            c.Grow(Mass.Limb((x, y, 2.8f), (x - up * .1f, y + up, .6f)), CreatureRamps.Pale);
        Piece.Bury(c, DesertRamps.Sand, (Left: -130, Crest: -96, Right: -60, High: 9), (-96, -52, 10, 18), (40, 96, 130, 14));
    }

    /// <summary>The cast shell of a giant woodlouse, with a door in it and lamps behind its eyes.</summary>
    static void ShellHouse(Canvas c)
    {
        var p = Blank(c, seed: 2);
        p.Pipe(r: 3, Rusty, V(-28, 70), V(-34, 82), V(-34, 94));
        // The plates of the shell, and the head.
        foreach (var (x, high) in ((int, int)[])[(-68, 36), (-52, 58), (-32, 76), (-10, 86), (14, 84), (36, 72)])
        {
            p.Add(Poly(x - 12, high - 9, x - 17, high + 5, x, high - 2), DesertRamps.Bone);
            var plate = p.Add(Dome(x, 0, 18 + high * .12f, high), Patina, relief: 4, bevel: 2);
            p.Coat(plate.Less(plate.Moved(3, 0)), DesertRamps.Bone);
        }
        p.Add(Dome(58, 0, 27, 52), Patina.Brighter(.5f), relief: 4, bevel: 2);
        // Its eyes.
        foreach (var (x, y, lit) in ((int, int, bool)[])[(52, 36, true), (66, 30, false), (56, 20, true), (73, 16, true)])
        {
            p.AddSmooth(Ring(V(x, y), 7, 4), DesertRamps.Bone);
            p.Window(Ball(V(x, y), 4.4f).Flat(), lit ? Ramp.WindowLight : Ramp.Glass, paneWidth: 20);
        }
        // The door, an awning on its post, and a barrel.
        p.Hollow(Arch(-8, 0, half: 11, high: 33));
        p.Boards(Arch(-8, 0, half: 9, high: 31), Red, brighter: .5f, upright: true);
        p.Bar(r: 1, Board, -28, 0, -28, 36);
        p.Stripe(p.Add(Poly(-31, 34, -22, 44, 8, 44, 14, 34), White.Brighter(1), relief: 4), Blue, wide: 5);
        p.Keg(18, 0, Board);
        p.Dust(amount: .3f, DesertRamps.Sand, splash: 8);
        p.Put(c);
        HeapSandAt(c, DesertRamps.Sand, -62, 56);
    }
}
