using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A geyser of sand, and what people set up in the desert for its water, wind and weather.</summary>
static class WeatherWorks
{
    public static readonly Sheet[] All =
    [
        Still("geyser", 110, 120, Geyser),
        Live("geyser", left: -40, low: 23, wide: 83, high: 93, Plume),
        Still("leak_tank", 140, 88, Tank),
        Live("leak_tank", left: 41, low: 4, wide: 18, high: 40, (c, f) =>
        {
            // The water that spurts from the leak.
            for (int i = 0; i < 40; i++)
                c.Dot(42 + i * .4f, 42 - i * i / 42f, Ramp.Rim, (i + 8 - f) % 8 < 2 ? Tone.High : Tone.Shadow);
        }),
        Still("meteo", 110, 112, WeatherStation),
        Live("meteo", left: -2, low: 74, wide: 46, high: 39, (c, f) =>
        {
            // Three cups that the wind turns around the mast, and a flag.
            for (int i = 0; i < 3; i++)
            {
                var cup = V(12 + MathF.Round(Stir.Sway(f, i / 3f) * 9), 108);
                c.Line(V(12, 108), cup, Wire, Tone.Lit);
                c.Paint(Ball(cup, 2.6f), (i == 0 ? Red : White).Brighter(1), Relief.None);
            }
            Stir.Flag(c, f, V(17, 84), wide: 26, high: 8, Red.NoOutline, seed: 4);
        }),
        Still("terraformer", 230, 190, Terraformer),
        Live("terraformer", left: -17, low: 59, wide: 26, high: 145, (c, f) =>
        {
            Stir.Smoke(c, f, V(-10, 166), rise: 36);
            c.Light(V(-10, 66), radius: 5 + Stir.Sway(f), Ramp.Green, lightScale: .8f);
        }),
        Still("vrotor", 90, 170, RotorMast),
        Live("vrotor", left: -44, low: 46, wide: 88, high: 120, (c, f) =>
        {
            foreach (float turn in Enumerable.Range(0, 3).Select(i => (i + f / 8f) * MathF.Tau / 3).OrderBy(MathF.Cos))
                Blade(c, MathF.Sin(turn), MathF.Cos(turn) > 0);
        }),
    ];

    static void Geyser(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Terraces with a white crust on their rims, and the vent.
        foreach (var (x, y, half) in ((int, int, int)[])[(0, 26, 12), (-2, 18, 22), (3, 9, 36), (-2, 0, 50)])
        {
            var ledge = p.Stone(Bite(V(x, y), half * .92f, 13, seed: half), DesertRamps.Clay.Brighter(.5f));
            p.Coat(ledge.Less(ledge.Moved(2, -3)), DesertRamps.Salt);
        }
        p.Mark(Ball(V(0, 37), 7, 1.6f), DesertRamps.Umber);
        p.Put(c);
        HeapSandAt(c, DesertRamps.Sand, -38, 40);
    }

    static void Plume(Canvas c, int frame)
    {
        // The jet, what falls back from it on both sides, and single grains.
        c.Paint(Capsule(V(0, 38), V(Stir.Sway(frame), 92), 3, 6), DesertRamps.Grain, Relief.None);
        for (int i = 0; i < 30; i++)
        {
            float t = (i % 10 + frame / 8f) / 10, side = i / 10 - 1, up = t * (side == 0 ? 1 : 1.45f);
            var at = V(side * t * t * 34 + MathF.Sin(t * 14), 38 + (side == 0 ? 72 : 62) * up * (2 - up));
            c.Paint(Ball(at, 1.4f + 7 * MathF.Sin(t * t * MathF.PI)), DesertRamps.Grain, Relief.None);
        }
        for (int i = 0; i < 24; i++)
            c.Dot((i % 2 * 2 - 1) * (24 + Noise.Roll(i) * 18), 84 - (frame / 8f + i * .29f) % 1 * 60, DesertRamps.Grain,
                Tone.Shadow);
    }

    /// <summary>A leaking water tank, with plants under the leak.</summary>
    static void Tank(Canvas c)
    {
        var p = Blank(c, seed: 4);
        foreach (int x in (int[])[-44, 20]) p.Trestle(x, low: 0, high: 40, foot: 13, top: 9, Rusty);
        // Hatch and tank, with a drop as its sign, and a red patch.
        p.Add(Drum(-24, 72, 20, 9).Or(Box(-27, 80, 26, 3)), Ramp.Steel.Brighter(.5f));
        var hull = p.Plates(Pod(V(-11, 53), 56, 22, boxy: 3.6f), White, brighter: .5f, wide: 28, high: 60);
        p.Coat(hull.And(Box(-70, 46, 120, 12)), Blue);
        p.Coat(Ball(V(-11, 51), 5).Or(Poly(-15, 53, -11, 64, -7, 53)), White.Brighter(1));
        foreach (int x in (int[])[-46, 18]) p.Add(Box(x, 31, 4, 44).AsRoll(53, 22), Ramp.Steel.Brighter(.5f));
        p.Plates(Box(27, 48, 11, 11).Turned(V(32, 53), .3f), Red);
        p.Ladder(-62, 0, tall: 62, Yellow);
        Wanderers.PutInDesert(c, p, -40, 4);
        var garden = Blank(c, seed: 2);
        // Plants, a puddle and a fruit.
        foreach (var (x, size) in ((int, int)[])[(42, 20), (30, 12), (60, 9)]) garden.Plant(x, 1, size, Ramp.Leaf);
        garden.Mark(Ball(V(52, 1), 14, 2.6f).Flat(), DesertRamps.GreenGlass.Brighter(.5f));
        garden.Add(Ball(V(42, 22), 2.6f), Red.Brighter(1));
        garden.Put(c);
    }

    static void WeatherStation(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The mast, with a vane.
        p.Cord(Ramp.Steel, -14, 0, 12, 74, 52, 0);
        p.Trestle(12, low: 0, high: 90, foot: 7, top: 2, Red);
        p.Bar(r: 1, Ramp.SteelLight, 12, 90, 12, 108);
        p.Add(Poly(-6, 97, 0, 100, 0, 98, 22, 98, 28, 102, 28, 92, 22, 96, 0, 96, 0, 94), Yellow.Brighter(.5f));
        // The louvred hut with its thermometer.
        p.Bar(r: 1.4f, White, -48, 0, -44, 28, -22, 28, -18, 0, -44, 20);
        p.Ribs(p.Add(Box(-49, 28, 32, 26), White.Brighter(1), relief: 2), every: 3, lying: true);
        p.Hollow(Box(-32, 31, 12, 20), () => p.Bar(r: .9f, Red, -26, 33, -26, 50));
        p.Add(Poly(-53, 53, -50, 58, -14, 61, -13, 55), Blue.Brighter(.5f), relief: 3);
        // The gauge for rain, full of sand, and the station's solar panel.
        p.Bar(r: 1.3f, Ramp.Steel, 38, 0, 38, 24);
        p.Add(Poly(35, 22, 29, 36, 47, 36, 41, 22).AsDrum(38, 9), Ramp.Copper.Brighter(.5f));
        p.Mark(Dome(38, 36, 8, 5), DesertRamps.Sand);
        p.Blocks(Poly(14, 50, 18, 62, 38, 58, 34, 46), Ramp.Glass, brighter: 0, wide: 5, high: 4);
        Wanderers.PutInDesert(c, p, -30, 24);
    }

    /// <summary>A machine that was to make a climate. It has made one small cloud and one tree.</summary>
    static void Terraformer(Canvas c)
    {
        var p = Blank(c, seed: 6);
        var stack = new RoundBody((At: 0, Radius: 66), (40, 52), (90, 28), (130, 22), (164, 31)) { Axis = -10 };
        // The fan that blew air into the tower.
        p.Pipe(r: 6, Rusty, V(-92, 40), V(-92, 84), V(-36, 108));
        p.Plates(Ball(V(-88, 28), 24).Or(Drum(-104, 0, 32, 14)), Yellow, brighter: .5f, wide: 16, high: 14);
        // The tower, torn open.
        p.Plates(stack.Body, White, brighter: .5f, wide: 24, high: 20);
        p.Coat(stack.Part(140, 154), Red);
        p.Hollow(Bite(V(20, 128), 15, 22, seed: 3).And(stack.Body), () =>
        {
            for (int y = 108; y < 150; y += 8) p.Bar(r: 1.4f, Ramp.Copper, 0, y, 24, y + 2);
        });
        // Hoops, gallery and buttresses.
        foreach (int y in (int[])[36, 96, 160])
            p.AddSmooth(stack.Part(y, y + 5, thicker: 4), Ramp.Steel.Brighter(.5f), relief: 4);
        p.Railing(V(-40, 101), V(20, 101), Rusty);
        foreach (int side in (int[])[-1, 1])
            p.Plates(Poly(-10 + side * 28, 96, -10 + side * 40, 88, -10 + side * 76, 0, -10 + side * 58, 0), Blue, brighter: .5f,
                wide: 200, high: 18);
        // The core, a door and vents.
        p.AddSmooth(Ring(V(-10, 66), 17, 11), Ramp.Copper.Brighter(.5f), relief: 3);
        p.Recess(Ball(V(-10, 66), 11), Ramp.Leaf.Darker(.5f));
        p.Hollow(Chamfer(-20, 0, 20, 30, cut: 5));
        foreach (int x in (int[])[-48, 10]) p.Vent(x, 12, 18, 16);
        // The pipe that waters its one tree.
        p.Pipe(r: 3, Patina, V(40, 52), V(74, 66), V(90, 66), V(92, 60));
        p.Bar(r: 2, Board, 92, 0, 90, 18, 94, 30);
        foreach (var (x, y) in ((int, int)[])[(83, 28), (101, 30), (92, 38)])
            p.Add(Bite(V(x, y), 11, 8, seed: x), Ramp.Leaf.Brighter(y > 34 ? .5f : 0), relief: 2, bevel: 2);
        Wanderers.PutInDesert(c, p, -76, 44);
    }

    /// <summary>A bowed blade with red ends, seen as far to the side as the rotor has turned it.</summary>
    static void Blade(Canvas c, float side, bool near)
    {
        var blade = Horn(V(0, 50), V(side * 78, 106), V(0, 162), 3.4f, 3);
        c.Paint(blade, White.Brighter(near ? 1 : -1));
        foreach (int y in (int[])[60, 146]) c.Paint(Box(-44, y, 88, 7).And(blade), Red.Brighter(near ? 0 : -1), Relief.None);
    }

    /// <summary>A lattice of scrap that somebody keeps upright with ropes and a barrel of stones.</summary>
    static void RotorMast(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // The axle around which the blades turn.
        p.Mark(new RoundBody((At: 38, Radius: 4.4f), (100, 3), (166, 2)).Body, Ramp.Steel.Brighter(.5f));
        for (int y = 56; y < 164; y += 18) p.AddSmooth(Drum(-4, y, 8, 3), Rusty.Brighter(.5f));
        p.Mark(Ball(V(0, 165), 4), Red.Brighter(.5f));
        // Ropes, trestle, platform and generator.
        foreach (int side in (int[])[-1, 1]) p.Wire(V(side * 8, 44), V(side * 42, 2), HeartRamps.Straw, Tone.Base, sag: 1);
        p.Trestle(0, low: -2, high: 40, foot: 24, top: 9, Rusty);
        p.Plates(Box(-21, 13, 42, 4), Board);
        p.Panel(p.AddSmooth(Pod(V(0, 42), 14, 9, boxy: 3), Red.Brighter(.5f), relief: 4),
            new(TileWide: 10, TileHigh: 40, Radius: 14));
        p.AddSmooth(Drum(-15, 40, 30, 3), Ramp.Steel.Brighter(.5f));
        p.Recess(Ball(V(3, 37), 3).Flat(), Ramp.Deep, deep: 1);
        p.Cable(V(10, 38), V(32, 20), sag: 5);
        // A box of batteries, and the barrel.
        p.Panel(p.Add(Chamfer(22, -2, 20, 25, cut: 2), Blue.Brighter(.5f), relief: 3, bevel: 2), new(TileWide: 20, TileHigh: 13));
        p.Vent(26, 12, 12, 7);
        p.Keg(-33, -2, Khaki);
        foreach (int x in (int[])[-37, -32, -28]) p.AddSmooth(Ball(V(x, 18), 3, 2.4f), Cement.Brighter(.5f));
        Wanderers.PutInDesert(c, p, -16, 30);
    }
}
