using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the settlers brought with them from orbit: sleeping pods, a habitat, solar sails …</summary>
static class Colony
{
    public static readonly Sheet[] All =
    [
        Still("cryopod", 96, 70, Cryopod),
        Live("cryopod", left: -36, low: 10, wide: 59, high: 48, (c, f) =>
        {
            Stir.Smoke(c, f, V(8, 30), rise: 26);
            Stir.Blink(c, f, V(-33, 13), size: 1.5f, Ramp.Cyan);
        }),
        Still("bioreactor", 112, 116, Bioreactor),
        Live("bioreactor", left: -27, low: 27, wide: 24, high: 46,
            (c, f) => Stir.Bubbles(c, f, V(-12, 28), wide: 30, rise: 42, Ramp.Green)),
        Still("habitat", 180, 84, Habitat),
        Live("habitat", left: -55, low: 79, wide: 6, high: 6,
            (c, f) => Stir.Blink(c, f, V(-52, 82), size: 1.5f, Ramp.Alarm, "11000000")),
        Still("hydrofarm", 176, 92, Hydrofarm),
        Live("hydrofarm", left: -51, low: 11, wide: 92, high: 56, (c, f) =>
        {
            // A lamp that flickers below the roof, and a pipe that drips.
            c.Line(V(-50, 65), V(2, 65), f is 3 or 5 ? Ramp.SteelLight.NoOutline : Ramp.Amber, Tone.Lit);
            Stir.Drip(c, f, V(38, 44), fall: 40);
        }),
        Still("pod", 84, 66, Lifeboat),
        Live("pod", left: -24, low: 54, wide: 8, high: 8,
            (c, f) => Stir.Blink(c, f, V(-20, 58), size: 2, Ramp.Alarm, "10100000")),
        Still("solarsail", 190, 150, SolarSail),
        Live("solarsail", left: -31, low: 48, wide: 102, high: 64, (c, f) =>
        {
            Stir.Hang(c, f, V(62, 78), wide: 7, high: 30, Yellow.NoOutline, seed: 2);
            Stir.Glint(c, f, V(-24, 104), size: 6);
        }),
        Still("solartree", 110, 120, SolarTree),
        Live("solartree", left: -3, low: 15, wide: 6, high: 16, (c, f) =>
        {
            // Bars that fill the trunk's display.
            for (int i = 0; i <= f / 2; i++) c.Paint(Box(-2, 16 + i * 4, 4, 2), Ramp.Green, Relief.None);
        }),
        Still("tether", 96, 300, Tether),
        Live("tether", left: -3, low: 99, wide: 4, high: 160, (c, f) =>
        {
            // Lights that climb the ribbon, behind the car.
            for (int y = 100 + f * 5; y < 260; y += 40)
                if (y is < 146 or > 196) c.Paint(Box(-2, y, 2, 3), Ramp.Cyan, Relief.None);
        }),
        Still("balloon", 70, 200, Winch),
        Live("balloon", left: -35, low: -1, wide: 70, high: 182, Aerostat),
        Still("batteries", 132, 56, Batteries),
        Live("batteries", left: 15, low: 39, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(22, 47))),
    ];

    /// <summary>An open sleeping pod, empty but for a pair of slippers.</summary>
    static void Cryopod(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The lid, which stands open.
        var lid = Dome(0, 30, 38, 15).Turned(V(-36, 30), .42f);
        p.Mark(lid.Flat(), Ramp.Shine.Darker(.5f));
        p.Mark(lid.Less(Dome(0, 32, 35, 11).Turned(V(-36, 30), .42f)), White.Brighter(1));
        p.Piston(V(-14, 26), V(-6, 43), barrel: 9, radius: 1.6f, Ramp.Steel);
        // A cable, the base, the pillow, the tub and a blanket.
        p.Cable(V(-40, 24), V(-46, 0), sag: -3, Blue);
        p.Plates(Poly(-40, 0, -38, 18, 26, 18, 30, 0), Ramp.Steel, brighter: 0);
        p.Vent(-20, 3, 22, 8);
        p.Mark(Pod(V(-24, 31), 8, 4, boxy: 2.6f), White.Brighter(1));
        p.Coat(p.Plates(Pod(V(0, 23), 42, 9, boxy: 3.4f), White, brighter: .5f, wide: 28, high: 40).And(Box(-50, 19, 100, 3)),
            Blue);
        p.Add(Poly(2, 32, 28, 32, 24, 10, 16, 14, 8, 12).Carved(q => MathF.Sin(q.X * .7f)), Red.Brighter(.5f), relief: 2);
        // The slippers.
        foreach (int x in (int[])[33, 40]) p.Add(Box(x, 0, 6, 2).Or(Ball(V(x + 4, 2), 2.4f)), Red.Brighter(1));
        p.PutInSand(c, -28);
    }

    static void Bioreactor(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // A pipe between the large vessel and the small one.
        p.Pipe(r: 3, Rusty, V(-12, 100), V(-12, 111), V(38, 111), V(38, 56));
        p.Panel(p.AddSmooth(Pod(V(38, 30), 14, 30, boxy: 3), Yellow.Brighter(.5f)), new(TileWide: 40, TileHigh: 14));
        p.Pipe(r: 2, Ramp.Steel, V(10, 12), V(30, 12));
        p.Spoked(V(38, 74), 6, Red, spokes: 4);
        // The glass cylinder with algae up to a level.
        p.Mark(Drum(-38, 20, 52, 70), HeartRamps.Shard.Stained(Patina).Darker(.5f));
        p.Mark(Drum(-37, 20, 50, 54), Ramp.Leaf);
        for (int i = 0; i < 4; i++)
            p.Mark(Horn(V(-14, 20), V(-44 + i * 20, 40), V(-28 + i * 10, 64 + i % 2 * 16), 4, 1), Ramp.Leaf.Darker(1));
        p.Brighten(Box(-32, 24, 3, 62), by: 1);
        // Its frame, cap and base.
        foreach (int x in (int[])[-40, 12]) p.Add(Drum(x, 20, 4, 70), Ramp.Steel.Brighter(.5f));
        p.Panel(p.AddSmooth(Dome(-12, 88, 30, 16), White.Brighter(.5f), relief: 4), new(TileWide: 15, TileHigh: 40));
        p.Plates(Drum(-44, 0, 64, 22), White, brighter: .5f, wide: 20, high: 24);
        p.HazardStripes(Box(-44, 16, 64, 4));
        // A crack, through which the plant has grown out.
        p.Crack(V(-36, 70), V(-22, 50));
        p.AddSmooth(Horn(V(-32, 62), V(-56, 70), V(-50, 8), 3, 1), Ramp.Leaf, relief: 2);
        foreach (int y in (int[])[56, 36]) p.Plant(-48, y, size: 7, Ramp.Leaf);
        p.PutInSand(c, 26);
    }

    static void Habitat(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Aerial, and a solar panel on its post.
        p.Bar(r: .8f, Ramp.SteelLight, -52, 56, -52, 81, -52, 74, -58, 74, -46, 74);
        p.Bar(r: 1.4f, Ramp.Steel, -8, 56, -8, 68);
        p.Blocks(Poly(-30, 64, -24, 76, 16, 80, 12, 66), Blue, brighter: .5f, wide: 7, high: 5);
        // Legs, the tunnel to the lock, and the hull.
        foreach (int x in (int[])[-60, 16]) p.Bar(r: 2, Ramp.Steel, x - 12, 0, x, 22, x + 12, 0);
        p.Ribs(p.Add(Box(30, 20, 20, 30).AsRoll(35, 15), Ramp.Steel.Brighter(.5f)), every: 3);
        var hull = p.Plates(Pod(V(-24, 38), 62, 23, boxy: 4).AsRoll(38, 26), White, brighter: .5f, wide: 25, high: 60);
        p.Coat(Box(-90, 22, 130, 5).And(hull), Red.Darker(.5f));
        // Portholes.
        foreach (int x in (int[])[-66, -44, 14])
        {
            p.AddSmooth(Ring(V(x, 42), 8.6f, 5), Ramp.SteelLight.Brighter(.5f), relief: 2);
            p.Window(Ball(V(x, 42), 5.4f).Flat(), x == -44 ? Ramp.WindowLight : Ramp.Glass, paneWidth: 20);
        }
        p.Stencil("04", -22, 37, size: 2, Blue);
        // The lock with its open door.
        p.Plates(Chamfer(46, 14, 34, 44, cut: 8, cutBelow: 4), Yellow, brighter: .5f, wide: 40, high: 44);
        p.Hollow(Chamfer(54, 18, 18, 32, cut: 5, cutBelow: 2));
        p.Add(Chamfer(73, 17, 12, 32, cut: 4, cutBelow: 3).Turned(V(73, 20), -.1f), White.Brighter(.5f), relief: 2);
        p.Ladder(59, 0, tall: 18, Ramp.SteelLight);
        p.Bar(r: 2, Ramp.Steel, 48, 0, 50, 14);
        // A hole with a plant.
        p.Hollow(Bite(V(-2, 59), 15, 7, seed: 2).And(hull));
        p.Plant(-2, 55, size: 11, Ramp.Leaf);
        p.PutInSand(c, -56, 20);
    }

    static void Hydrofarm(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The water tank on its tower.
        p.Trestle(-73, low: 0, high: 50, foot: 11, top: 9, Rusty);
        p.Plates(Pod(V(-73, 66), 13, 18, boxy: 3.4f), Blue, brighter: .5f, wide: 40, high: 12);
        // Posts, and three shelves: the right half has dried up.
        foreach (int x in (int[])[-52, -8, 34]) p.Bar(r: 1.4f, Ramp.SteelLight, x, 0, x, 70);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            float y = 6 + shelf * 20;
            for (int x = -46; x < 34; x += 11)
            {
                p.Plant(x, y + 3, 9 + Noise.Hash(x, shelf) * 4, x + shelf * 10 < 4 ? Ramp.Leaf : HeartRamps.Straw);
                // Every other green plant bears a fruit.
                if (x < -10 && (x + shelf) % 2 == 0) p.Mark(Ball(V(x + 3, y + 7), 2), Ramp.Red.Brighter(1));
            }
            p.Pipe(r: 3, White, V(-58, y), V(36, y));
        }
        // The pipe from the tank, and the torn roof on its hoops.
        p.Pipe(r: 2, Blue, V(-66, 52), V(-60, 46), V(-60, 6));
        foreach (int x in (int[])[58, 82]) p.Bar(r: 1.2f, Rusty, x, 0, x - 2, 50, x - 12, 70, x - 30, 82, x - 50, 86);
        p.Tin(Poly(-60, 67, -48, 84, -10, 91, 22, 88, 14, 80, 24, 74, 12, 67), Patina);
        p.Crate(44, 0, size: 15, Board);
        p.PutInSand(c, 70);
    }

    static void Lifeboat(Canvas c)
    {
        Piece p = new(-30, -8, 60, 66, seed: 4), silk = Blank(c, seed: 2);
        // The parachute on the ground.
        silk.Cord(White, -14, 52, 18, 14, -12, 50, 34, 12);
        silk.Stripe(silk.Add(Poly(8, 0, 16, 15, 26, 11, 34, 14, 41, 0).Carved(q => MathF.Sin(q.X * .5f) * 2), White.Brighter(1)),
            Red, wide: 5);
        silk.Put(c);
        // The capsule, scorched below, with its hatch open.
        var hull = new RoundBody((At: -4, Radius: 14), (4, 26), (14, 25), (38, 14), (46, 9));
        p.Panel(p.Mark(hull.Body, White.Brighter(.5f)), new(TileWide: 15, TileHigh: 16, Radius: 26));
        p.Coat(hull.Part(32, 39), Red);
        p.AddSmooth(hull.Part(-4, 8, thicker: 1), Ramp.Deep.Brighter(1));
        p.Add(Drum(-7, 46, 14, 5).Or(Box(-1, 50, 2, 5)), Ramp.Steel.Brighter(.5f));
        p.Streak(amount: .8f, Ramp.Soil, length: 16);
        p.AddSmooth(Ring(V(3, 21), 10, 7), Yellow.Brighter(.5f), relief: 2);
        p.Hollow(Ball(V(3, 21), 7).Flat());
        p.Add(Ball(V(17, 20), 4, 9), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Weather().Put(c, V(-8, 3), turn: .22f);
        HeapSandAt(c, Ramp.Dust, -26, 8);
    }

    static void SolarSail(Canvas c)
    {
        var (p, hub) = (Blank(c, seed: 7), V(-4, 70));
        // Four sails between four arms; one is torn.
        Vector2[] tips = [V(-26, 147), V(91, 96), V(20, -8), V(-92, 42)];
        for (int i = 0; i < 4; i++)
        {
            Vector2 a = tips[i], b = tips[(i + 1) % 4];
            var foil = Slab(hub, a, Vector2.Lerp((a + b) / 2, hub, .12f), b).Carved(q =>
                MathF.Abs(MathF.Sin(MathF.Atan2(q.Y - hub.Y, q.X - hub.X) * 7)) * (q - hub).Length() / 11);
            p.Add(foil, Ramp.SteelLight.Stained(HeartRamps.Shard).Brighter(i % 2 == 0 ? 1 : .5f), relief: 0);
            p.Coat(foil.Less(Slab(hub, Vector2.Lerp(hub, a, .72f), Vector2.Lerp(hub, b, .72f))), Yellow);
        }
        p.Break(Poly(40, 76, 30, 56, 42, 52, 30, 30, 40, 16, 90, 60, 70, 84, 56, 70));
        p.Break(Bite(V(-46, 66), 8, 6, seed: 3));
        p.Cord(Ramp.SteelLight, 91, 96, 62, 78, 58, 50, 20, 0);
        foreach (var tip in tips) p.Truss(hub, tip, deep: 3, Ramp.SteelLight);
        // The body in the middle, and the rock that holds an arm.
        p.Plates(Chamfer(-15, 59, 22, 22, cut: 6, cutBelow: 6), White, brighter: .5f, wide: 30, high: 11);
        p.Window(Ball(hub, 4).Flat(), Ramp.Glass);
        p.Stone(Poly(-92, 0, -90, 30, -78, 40, -62, 22, -50, 0), Ramp.Rock);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -50, 20);
    }

    static void SolarTree(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Seven branches with a panel at the end of all but one.
        foreach (var (x, y, hasPanel) in ((int, int, bool)[])
            [(-16, 106, true), (18, 110, true), (-37, 86, true), (40, 88, false), (4, 86, true), (34, 66, true), (-32, 62, true)])
        {
            p.AddSmooth(Horn(V(0, 20), V(x * .05f, y - 14), V(x, y), 3.4f, 1.4f), White.Brighter(.5f));
            if (!hasPanel) continue;
            var blade = Chamfer(x - 15, y - 5, 30, 14, cut: 6, cutBelow: 6).Turned(V(x, y), -x * .008f);
            p.Add(blade, White.Brighter(1), relief: 2);
            p.Masonry(p.Mark(Chamfer(x - 13, y - 3.5f, 26, 11, cut: 5, cutBelow: 5).Turned(V(x, y), -x * .008f), Ramp.Glass),
                new(TileWide: 6, TileHigh: 4, Staggered: false));
        }
        // The trunk with a display, a bench around it, and the panel that fell.
        p.Mark(new RoundBody((At: 0, Radius: 15), (10, 8), (30, 6), (48, 4)).Body, White.Brighter(.5f));
        p.Recess(Box(-3, 14, 6, 18), Ramp.Deep);
        p.Boards(Drum(-26, 6, 52, 4), Board, brighter: 1);
        p.Blocks(Chamfer(24, 0, 28, 13, cut: 5, cutBelow: 5).Turned(V(38, 6), .3f), Ramp.Glass, brighter: 0, wide: 6, high: 4);
        p.PutInSand(c, -26, 34);
    }

    /// <summary>A space lift: a ribbon that thins out into the sky, with a car stuck halfway up.</summary>
    static void Tether(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The ribbon, which turns more and more transparent.
        p.Ribs(p.Mark(Drum(-4, 60, 8, 190), Ramp.Steel.NoOutline.Brighter(.5f)), every: 10, lying: true);
        for (int i = 0; i < 5; i++)
            p.Mark(Poly(-4, 250, 0, 300, 4, 250).And(Box(-4, 250 + i * 10, 8, 10)), (i < 2 ? Ramp.Rain : Ramp.Shine).Darker(1));
        foreach (int side in (int[])[-1, 1])
        {
            // Ropes, and the anchor's two halves.
            p.Wire(V(side * 44, 12), V(side * 4, 130), Ramp.Steel, tone: 1.5f);
            p.Plates(Poly(side * 46, 0, side * 40, 22, side * 22, 50, side * 13, 96, side * 7, 90, side * 8, 0), White,
                side < 0 ? .5f : 0, wide: 30, high: 20);
            // The panels and clamps of the car.
            var panel = Box(side * 29 - 11, 166, 22, 9).Turned(V(0, 170), side > 0 ? -.3f : 0);
            p.Blocks(panel, Ramp.Glass, brighter: 0, wide: 5, high: 5);
            p.Add(Box(side * 5 - 2, 144, 4, 54), Yellow.Brighter(.5f));
        }
        // The station at the foot.
        p.Plates(Drum(-18, 0, 36, 64), Blue, brighter: 0, wide: 40, high: 16);
        p.Add(Drum(-24, 62, 48, 6), Red.Brighter(.5f), relief: 4);
        p.Hollow(Chamfer(-9, 0, 18, 30, cut: 5));
        p.HazardStripes(Box(-18, 33, 36, 4));
        // The car.
        p.Coat(p.Plates(Pod(V(0, 170), 18, 21, boxy: 3), White, brighter: .5f, wide: 40, high: 14).And(Box(-20, 154, 40, 6)),
            Red);
        p.Window(Chamfer(-12, 169, 24, 8, cut: 2, cutBelow: 2), Ramp.WindowLight);
        p.PutInSand(c, -30, 34);
    }

    static void Winch(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The drum, its crank and two gas bottles.
        p.Ribs(p.Add(Box(-12, 5, 24, 15).AsRoll(12, 8), DesertRamps.Bone), every: 2);
        foreach (int x in (int[])[-15, 12]) p.Add(Box(x, 2, 3, 22), Red.Brighter(.5f), relief: 2);
        p.Spoked(V(22, 12), 8, Rusty);
        p.Boards(Box(-22, 0, 52, 4), Board);
        foreach (int x in (int[])[-30, -24]) p.AddSmooth(Capsule(V(x, 2), V(x + 1, 22), 3), Blue.Brighter(.5f));
        p.PutInSand(c, 20);
    }

    /// <summary>A balloon on a cable. (0, 0) is the winch's drum, to which PropKitData moves this sheet.</summary>
    static void Aerostat(Canvas c, int frame)
    {
        var p = new Piece(-34, -50, 68, 90, seed: 3);
        var at = V(MathF.Round(Stir.Sway(frame) * 2), 144 + MathF.Round(Stir.Sway(frame, phase: .25f)));
        var bag = new RoundBody((At: -26, Radius: 5), (-14, 19), (4, 30), (20, 27), (31, 14), (34, 1));
        // Ropes, bag with its stripes, a patch, and the basket.
        foreach (int x in (int[])[-17, -6, 6, 17]) p.Wire(V(x, -15), V(x / 3, -39), Board, Tone.Shadow);
        p.Mark(bag.Body, White.Brighter(.5f));
        foreach (float gore in (float[])[-.95f, -.2f, .6f]) p.Coat(bag.Stripe(gore, gore + .38f), Red.Darker(.5f));
        p.AddSmooth(bag.Part(-4, -2, thicker: 1), Board.Brighter(.5f));
        p.Add(Box(6, 10, 9, 8), Blue.Brighter(.5f));
        p.Blocks(Chamfer(-8, -48, 16, 10, cut: 0, cutBelow: 2), HeartRamps.Straw, brighter: .5f, wide: 4, high: 3);
        c.Line(V(0, 0), at - V(0, 48), Wire, Tone.Lit);
        p.Put(c, at);
    }

    /// <summary>A rack of cells that fed a whole street. One has burst, and its acid has dried to a crust.</summary>
    static void Batteries(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Two shelves; one cell is missing.
        foreach (int shelf in (int[])[3, 26])
        {
            for (int i = 0; i < 5; i++)
                if (shelf == 3 || i != 1) Cell(p, -60 + i * 19, shelf + 3, i == 2 ? Red : i % 2 == 0 ? Khaki : Blue);
            p.Add(Box(-64, shelf, 102, 3), Ramp.SteelDark.Brighter(1), relief: 3);
        }
        foreach (int x in (int[])[-65, -14, 36]) p.Add(Box(x, 0, 3, 50), Ramp.SteelDark.Brighter(1), relief: 2);
        p.Cable(V(-52, 47), V(-12, 47), sag: 7, Red);
        p.Cable(V(24, 47), V(44, 4), sag: 3);
        // The burst cell lies beside the rack.
        var burst = new Piece(-12, -4, 26, 28, seed: 6);
        Cell(burst, -8, 0, Red);
        burst.Break(Bite(V(7, 16), 7, 8, seed: 3));
        // Crusts of salt.
        p.Coat(Box(-46, 2, 22, 11), DesertRamps.Salt.Darker(0.5f));
        p.Chip(amount: .4f, DesertRamps.Salt, Ramp.Copper);
        p.Weather().Put(c);
        burst.Put(c, V(52, 2), turn: -0.5f);
        HeapSandAt(c, Ramp.Dust, -40, 48);
    }

    static void Cell(Piece p, float x, float y, Ramp paint)
    {
        p.Add(Chamfer(x, y, 17, 16, cut: 2), paint.Darker(0.5f), relief: 2, bevel: 2);
        p.Mark(Box(x + 3, y + 4, 11, 5), White.Darker(0.5f));
        p.Mark(Box(x + 5, y + 6, 7, 1), Ramp.Deep);
        foreach (int pole in (int[])[2, 12]) p.AddSmooth(Box(x + pole, y + 16, 3, 2), Ramp.Copper.Brighter(1));
        p.Mark(Box(x + 12, y + 18, 10, 1), Ramp.Copper.Brighter(1));
    }
}
