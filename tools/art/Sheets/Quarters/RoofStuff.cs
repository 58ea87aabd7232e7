/*
 * Draws the things that stand on roofs, one single-frame picture for each, and lists them in All.
 * Roof puts the prefix before a name, runs the drawing it is given and then Weather on the same
 * piece, and leaves the outline to HouseKit.Loose. In a drawing x is 0 in the middle of the sheet
 * and y rises from its foot. Later steps cover earlier ones, so their order matters. Cowl and Whip
 * make families that differ in height, while Cooler and Dish draw on a piece they are given;
 * Rubble uses Dish too.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What people put on their roofs. The game has the pictures' sizes in BackdropKitData.</summary>
static class RoofStuff
{
    public static readonly Sheet[] All =
    [
        Roof("ac_group", 66, 20, p =>
        {
            p.Add(Box(-32, 0, 64, 2), Iron);
            // The boxes start at x = −31, −10 and 11 and are 19 wide, so two pixels stay free
            // between them. The middle one is 14 high, the others 16.
            for (int i = 0; i < 3; i++) Cooler(p, -31 + i * 21, 2, 19, 16 - i % 2 * 2);
        }),
        Roof("bulb", 28, 36, p =>
        {
            // The socket ends at y = 14 and the ball begins at 12, so they overlap and no gap
            // shows.
            p.Ribs(p.Add(Drum(-6, 0, 12, 14), Iron.Brighter(.5f)), every: 3, lying: true);
            p.Masonry(p.AddSmooth(Ball(V(0, 23), 11), Precast.Brighter(.5f), relief: 2),
                new(TileWide: 7, TileHigh: 6, Radius: 11));
            p.Break(Bite(V(9, 31), 6, 6));
        }),
        Roof("coil", 32, 44, p =>
        {
            p.Add(Drum(-4, 0, 8, 34).Or(Drum(-10, 0, 20, 5)), Iron.Brighter(.5f));
            // Five windings, at y = 9 to 29. Dividing by 5f keeps the fraction, so the half width
            // shrinks evenly from 11.2 to 7.2.
            for (int y = 9; y < 32; y += 5)
                p.AddSmooth(Pod(V(0, y), 13 - y / 5f, 1.8f, boxy: 3), Terracotta.Brighter(.5f), relief: 2);
            p.AddSmooth(Ball(V(0, 37), 6, 5), Precast.Brighter(.5f));
        }),
        Roof("crane", 80, 64, p =>
        {
            p.Truss(V(-19, 0), V(-19, 46), deep: 6, Ochre);
            p.Truss(V(-34, 46), V(37, 57), deep: 5, Ochre);
            p.Wire(V(30, 54), V(30, 26), Iron, Tone.Shadow);
            // The box takes the upper left quarter out of the ring, which leaves a hook at the end
            // of the wire.
            p.Mark(Ring(V(30, 23), 4, 2).Less(Box(24, 23, 5, 5)), Iron.Brighter(.5f));
            p.Add(Box(-38, 37, 10, 9), Precast);
            p.Add(Chamfer(-21, 34, 13, 12, cut: 2), Ochre.Brighter(.5f));
            p.Recess(Box(-15, 39, 6, 5), Mirror.Brighter(.5f), deep: 1);
        }),
        Roof("dish", 44, 44, p =>
        {
            p.Truss(V(0, 0), V(0, 22), deep: 6, Iron);
            Dish(p, V(0, 25), 18, way: -1);
        }),
        Roof("emblem", 60, 76, p =>
        {
            // A bee in front of a cell of a honeycomb.
            foreach (int x in (int[])[-14, 14]) p.Truss(V(x, 0), V(x, 50), deep: 5, Iron);
            // Hole and outline share their middle, so the rim is 6 pixels wide at the sides (25 −
            // 19) and 7 at the upper and lower points.
            var hole = HouseKit.Hexagon(0, 27, half: 19, high: 40, point: 11);
            p.Add(HouseKit.Hexagon(0, 20, half: 25, high: 54, point: 14).Less(hole), Terracotta.Brighter(.5f), relief: 2,
                bevel: 2);
            foreach (int side in (int[])[-1, 1])
                p.Add(Ball(V(side * 10, 52), 9, 4.5f).Turned(V(0, 50), side * .4f), Precast.Brighter(1));
            p.Ribs(p.AddSmooth(Ball(V(0, 45), 6, 12), Ochre.Brighter(.5f), relief: 2), every: 5, lying: true);
            p.Break(Bite(V(24, 62), 8, 9));
        }),
        Roof("mast", 60, 132, p =>
        {
            foreach (int x in (int[])[-27, 27]) p.Wire(V(x, 0), V(0, 84), Iron, tone: 1.5f, sag: 2);
            // Four pieces of 28 pixels reach y = 112, where the wire of the tip starts. Their
            // depth falls from 8 to 5, and the colours take turns because y % 56 is 0 for the
            // first and third only.
            for (int y = 0; y < 112; y += 28) p.Truss(V(0, y), V(0, y + 28), 8 - y / 28, y % 56 == 0 ? Terracotta : Precast);
            Dish(p, V(8, 92), 7, way: 1);
            p.Wire(V(0, 112), V(0, 127), Iron, Tone.Base);
            p.Light(V(0, 128), radius: 1.4f, Ramp.Alarm, lightScale: .7f);
        }),
        Roof("pipe_loop", 32, 20, p => p.Pipe(r: 3, Terracotta, V(-10, -3), V(-10, 14), V(10, 14), V(10, -3))),
        Roof("shack", 52, 44, p =>
        {
            // Drawn first, so that wall and roof cover its lower part and about six pixels stick
            // out.
            p.Pipe(r: 1.5f, Iron, V(14, 30), V(14, 41));
            p.Planks(p.Add(Box(-21, 0, 42, 33), Lumber.Brighter(.5f)), new(TileWide: 5, TileHigh: 60, Staggered: false));
            p.Recess(Box(-15, 0, 12, 22), Indoors.Brighter(.5f));
            p.Recess(Box(4, 12, 11, 9), Mirror.Brighter(.5f), deep: 1);
            p.Ribs(p.Add(Poly(-25, 30, -22, 40, 23, 34, 25, 27), Denim.Brighter(.5f), relief: 4), every: 4);
        }),
        Roof("solar", 68, 24, p =>
        {
            for (int x = -32; x < 20; x += 20)
            {
                p.Wire(V(x + 17, 0), V(x + 19, 18), Iron, Tone.Shadow);
                p.Masonry(p.Add(Poly(x, 1, x + 7, 21, x + 23, 21, x + 16, 1), Denim, relief: 2),
                    new(TileWide: 6, TileHigh: 7, Staggered: false));
            }
            p.Break(Bite(V(30, 21), 9, 8));
        }),
        Roof("sphere_tank", 32, 40, p =>
        {
            // The legs end inside the ball, about 11 pixels from its centre where its radius is
            // 14. The ball comes later and hides their ends.
            foreach (int side in (int[])[-1, 1]) p.Add(Rod(V(side * 12, 0), V(side * 9, 18), 1.2f), Iron.Brighter(.5f));
            p.Masonry(p.AddSmooth(Ball(V(0, 24), 14), Precast.Brighter(.5f)),
                new(TileWide: 10, TileHigh: 12, Radius: 14, Staggered: false));
            p.Coat(Box(-14, 22, 28, 4), Terracotta);
            p.Ladder(2, 0, tall: 24, Iron);
        }),
        Roof("tank", 40, 40, p =>
        {
            p.Truss(V(-15, 4), V(15, 4), deep: 7, Iron);
            p.Planks(p.AddSmooth(Drum(-16, 8, 32, 23), Lumber.Brighter(.5f)),
                new(TileWide: 4, TileHigh: 60, Radius: 16, Staggered: false));
            foreach (int y in (int[])[12, 24]) p.AddSmooth(Drum(-17, y, 34, 2), Iron.Brighter(.5f));
            // The carved height is 0 in the middle and about −12 at x = ±19, which shades the flat
            // triangle like a cone.
            p.Add(Poly(-19, 30, 0, 39, 19, 30).Carved(q => -q.X * q.X / 30), Terracotta.Brighter(.5f), relief: 3);
        }),
        Cowl("vent_l", 36), Cowl("vent_s", 22), Whip("whip_l", 84), Whip("whip_m", 56), Whip("whip_s", 36),
    ];

    static Sheet Roof(string name, int wide, int high, Action<Piece> build) => HouseKit.Loose("bk_roof_" + name, wide, high, p =>
    {
        build(p);
        Weather(p);
    });

    public static void Weather(Piece p)
    {
        p.Chip(amount: .35f, Terracotta.Stained(Iron), Precast, Denim, Ochre);
        p.Streak(amount: .4f, Terracotta, length: 8);
    }

    /// <summary>A vent: a pipe under a small roof.</summary>
    static Sheet Cowl(string name, int high) => Roof(name, 14, high, p =>
    {
        // The pipe starts below the foot of the sheet, so its lower end is cut off and it seems to
        // come out of the roof.
        p.Pipe(r: 2.5f, Precast, V(0, -3), V(0, high - 7));
        p.Add(Poly(-6, high - 6, 0, high - 1, 6, high - 6), Iron.Brighter(.5f), relief: 2);
    });

    /// <summary>A thin aerial with crossbars, the shortest at its tip.</summary>
    static Sheet Whip(string name, int high) => Roof(name, 18, high, p =>
    {
        p.Add(Chamfer(-4, 0, 8, 4, cut: 2), Iron.Brighter(.5f));
        p.Wire(V(0, 3), V(1, high - 2), Iron, Tone.Shadow);
        // Bars go down from the tip every 6 pixels and stop above the middle. With a height of 36
        // they are at y = 30 and 24, with halves of 3 and 5. The limit of 7 keeps longer aerials'
        // bars inside the 18 pixels of the sheet.
        for (int y = high - 6, half = 3; y > high / 2; y -= 6, half = Math.Min(7, half + 2))
            p.Wire(V(-half, y), V(half + 1, y + 1), Iron, tone: 1.5f);
    });

    /// <summary>The outdoor box of an air conditioner, with its fan on the right.</summary>
    public static void Cooler(Piece p, float x, float y, float wide, float high)
    {
        // The fan sits half the height from the right edge. A box of 19 by 16 has it 11 pixels
        // from the left with a radius of 5.8, just clear of the slats, which end at 5. A narrower
        // box of that height would make them overlap.
        var fan = V(x + wide - high / 2, y + high / 2);
        p.Add(Chamfer(x, y, wide, high, cut: 1, cutBelow: 1), Precast.Brighter(.5f), relief: 2);
        p.Recess(Ball(fan, high * .36f).Flat(), Indoors, deep: 1, () =>
        {
            // Each rod runs through the centre and the two are at right angles, so two rods give
            // four blades.
            foreach (var blade in (Vector2[])[V(5, 2), V(-2, 5)]) p.Mark(Rod(fan - blade, fan + blade, 1), Precast);
        });
        p.Ribs(Box(x + 2, y + 3, 3, high - 6), every: 2, lying: true);
    }

    /// <summary>A dish that looks up and aside: to the left if "way" is −1, to the right if it is 1.</summary>
    public static void Dish(Piece p, Vector2 at, float r, int way)
    {
        float turn = way * .6f;
        var feed = at + V(way * r * .75f, r * .55f);
        p.AddSmooth(Ball(at - V(way * 2, 1), r * .5f, r * .85f).Turned(at, turn), Iron.Brighter(.5f));
        // The height grows with the square of the distance from the centre, 0 there and about .54
        // r at the far rim, so the dish looks hollow.
        p.Add(Ball(at, r * .42f, r * .95f).Turned(at, turn).Carved(q => (q - at).LengthSquared() / r * .6f),
            Precast.Brighter(.5f));
        // The struts start at both ends of the dish's long axis: this vector leans by about .62
        // radians, close to the .6 of turn. Change one and the other has to follow, or the struts
        // leave the axis.
        foreach (int end in (int[])[-1, 1]) p.Wire(at + V(-way * .5f, .7f) * r * end * .9f, feed, Iron, Tone.Shadow);
        p.Mark(Ball(feed, 1.6f), Terracotta.Brighter(.5f));
    }
}
