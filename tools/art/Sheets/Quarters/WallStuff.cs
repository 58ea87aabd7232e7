/*
 * Builds the sheets of things fixed to house walls, each from a name, a size and a painter that
 * draws on a Piece. In a picture x is 0 in the middle and y counts upwards. Banners are drawn
 * straight in these coordinates; all else goes through Side, which runs one painter for two Walls
 * that face opposite ways. Those painters place points with Wall.At and boxes with Wall.Left,
 * which mirror the positions; a bare x would stay the same on both walls.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.HouseKit;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.RoofStuff;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What people hung on their houses: banners on the front; all else once for the left wall and once for the right.</summary>
static class WallStuff
{
    public static readonly Sheet[] All =
    [
        Loose("bk_facade_banner_0", 36, 70, p => Banner(p, 32, 69, Terracotta)),
        Loose("bk_facade_banner_1", 44, 90, p => Banner(p, 40, 89, Denim)),
        .. Side("ac", 28, 26, (p, wall) => Coolers(p, wall, count: 1)),
        .. Side("ac2", 28, 48, (p, wall) => Coolers(p, wall, count: 2)),
        .. Side("antenna", 24, 56, (p, wall) =>
        {
            wall.Bracket(p, 5, 13);
            p.Wire(wall.At(12, 5), wall.At(12, 53), Iron, Tone.Shadow);
            // Whole-number division shortens the rungs towards the top: at y = 24 one runs from 5
            // to 19, at y = 48 from 8 to 16. Both stay centred on the mast at 12.
            for (int y = 24; y < 52; y += 6) p.Wire(wall.At(2 + y / 8, y), wall.At(22 - y / 8, y + 2), Iron, tone: 1.5f);
        }),
        .. Side("cage", 32, 28, (p, wall) =>
        {
            // A plant in a pot behind a railing.
            p.Add(Box(wall.Left(8, 9), 8, 9, 6), Terracotta);
            p.Add(Bite(wall.At(12, 18), 7, 5), Creeper.Brighter(.5f), bevel: 2);
            p.Railing(wall.At(1, 8), wall.At(28, 8), Iron, tall: 11);
            wall.Bracket(p, 6, 29);
            Vines(p, wall.Left(18, 8), 12, 8, longest: 11);
        }),
        .. Side("dish_broken", 48, 40, (p, wall) =>
        {
            Aerial(p, wall, 26, 17);
            p.Break(Bite(wall.At(20, 36), 11, 10));
        }),
        .. Side("dish_l", 52, 44, (p, wall) => Aerial(p, wall, 28, 19)),
        .. Side("dish_m", 44, 36, (p, wall) => Aerial(p, wall, 23, 15)),
        .. Side("dish_s", 36, 28, (p, wall) => Aerial(p, wall, 19, 11)),
        .. Side("duct", 12, 36, (p, wall) =>
        {
            // The drum runs from y = −1 to 37 in a picture 36 high, so neither end shows.
            p.Ribs(p.Mark(Drum(wall.Left(2, 8), -1, 8, 38), Precast), every: 9, lying: true);
            p.Add(Box(wall.Left(0, 11), 16, 11, 3), Iron.Brighter(.5f), relief: 2);
        }),
        .. Side("lamp", 20, 16, (p, wall) =>
        {
            wall.Bracket(p, 12, 13);
            p.Light(wall.At(12.5f, 6), radius: 1.8f, Ramp.Amber, lightScale: .7f);
            // The box keeps only the upper half of the ball, as a shade over the light. It reaches
            // equally far to both sides of x = 0, so it needs no mirroring.
            p.Add(Ball(wall.At(12.5f, 7), 5.5f).And(Box(-20, 7, 40, 9)), Denim.Brighter(.5f));
        }),
        .. Side("pod_block", 60, 126, (p, wall) =>
        {
            // Pods are small rooms that hang on the wall: here three, one above the other.
            p.Truss(wall.At(0, 2), wall.At(30, 24), deep: 4, Iron);
            foreach (var (y, wide, paint) in ((int, int, Ramp)[])[(24, 56, Precast), (58, 44, Ochre), (92, 52, Plaster)])
            {
                // Each pod begins 4 pixels beyond the picture's edge, which hides the cut corners
                // on the wall's side. Pods are 32 high and start 34 apart, which leaves gaps of 2;
                // the lowest rests on the truss at 24.
                p.Panel(p.Add(Chamfer(wall.Left(-4, wide + 4), y, wide + 4, 32, cut: 4, cutBelow: 4), paint, relief: 3, bevel: 2),
                    new(TileWide: 28, TileHigh: 40));
                Porthole(p, wall.At(wide - 17, y + 17), 9);
            }
            Vines(p, wall.Left(4, 14), 60, 14, longest: 24);
        }),
        .. Side("pod_capsule", 80, 34, (p, wall) =>
        {
            p.Ribs(p.Add(Box(wall.Left(0, 14), 8, 14, 18), Iron.Brighter(.5f)), every: 3);
            p.Panel(p.AddSmooth(Pod(wall.At(44, 17), 34, 15, boxy: 4), Precast.Brighter(.5f), relief: 2),
                new(TileWide: 26, TileHigh: 40));
            p.Coat(Box(wall.Left(20, 8), 0, 8, 34), Terracotta);
            Porthole(p, wall.At(60, 18), 8);
        }),
        .. Side("sign", 44, 32, (p, wall) =>
        {
            wall.Bracket(p, 27, 41);
            foreach (int d in (int[])[14, 35]) p.Wire(wall.At(d, 22), wall.At(d, 27), Iron, Tone.Shadow);
            p.Add(Chamfer(wall.Left(9, 32), 3, 32, 20, cut: 3, cutBelow: 3), Terracotta.Brighter(.5f));
            // Left, given the text's width of 14, shifts the number without reversing it: x is −4
            // on a right wall and −10 on a left one.
            p.Stencil("24", (int)wall.Left(18, 14), 8, size: 2, Plaster.Brighter(1));
        }),
        .. Side("sphere", 44, 32, (p, wall) =>
        {
            // The pipe ends at 16, inside the ball, which begins at 13 and is added afterwards to
            // cover the joint.
            p.Pipe(r: 2.5f, Iron, wall.At(-3, 16), wall.At(16, 16));
            p.Masonry(p.AddSmooth(Ball(wall.At(27, 16), 14), Ochre.Brighter(.5f), relief: 2), new(TileWide: 40, TileHigh: 10));
            Porthole(p, wall.At(29, 17), 6);
        }),
    ];

    /// <summary>
    /// The wall that a thing hangs on. Turns distances from it into x. Way: 1 if the thing stands out to the right of the wall,
    /// −1 if to the left. Width: that of the picture.
    /// </summary>
    readonly record struct Wall(int Way, int Width)
    {
        /// <summary>
        /// Distance 0 is the picture's edge at the wall. With a width of 44, a distance of 9 gives
        /// x = −13 for Way 1 and 13 for Way −1.
        /// </summary>
        public Vector2 At(float away, float y) => V(Way * (away - Width / 2), y);

        /// <summary>The left edge of something this wide that begins d pixels from the wall.</summary>
        public float Left(float d, float wide) => Way > 0 ? d - Width / 2 : Width / 2 - d - wide;

        /// <summary>A bar that stands out of the wall, with a strut below it.</summary>
        public void Bracket(Piece p, float y, float length)
        {
            p.Wire(At(.5f, y - 6), At(length * .6f, y), Iron, Tone.Shadow);
            p.Add(Box(Left(0, length), y, length, 2), Iron.Brighter(.5f));
        }
    }

    static IEnumerable<Sheet> Side(string name, int wide, int high, Action<Piece, Wall> build) =>
        ((int[])[-1, 1]).Select(way => Loose($"bk_side_{name}_{(way < 0 ? 'L' : 'R')}", wide, high, p =>
        {
            build(p, new(way, wide));
            // Comes after build, so that it works on the finished piece. Banners do not pass
            // through here.
            Weather(p);
        }));

    static void Coolers(Piece p, Wall wall, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The bar is 2 thick, so a cooler 2 above its y stands right on it. The second cooler
            // spans 30 to 45, which fits the height of 48.
            wall.Bracket(p, 6 + i * 22, 23);
            Cooler(p, wall.Left(2, 20), 8 + i * 22, 20, 15);
        }
    }

    static void Aerial(Piece p, Wall wall, int far, int r)
    {
        wall.Bracket(p, 6, far - 4);
        p.Add(Rod(wall.At(far - 6, 7), wall.At(far - 3, r + 2), 1.2f), Iron.Brighter(.5f));
        // At mirrors only the dish's position, so Dish gets Way as well. With r = 19 the top lies
        // at 42, just inside the picture's 44.
        Dish(p, wall.At(far, r + 4), r, wall.Way);
    }

    static void Porthole(Piece p, Vector2 at, float r)
    {
        p.AddSmooth(Ring(at, r + 2, r - 1), Iron.Brighter(1));
        // The glass has radius r and the frame's hole r − 1, so they overlap by a pixel and leave
        // no gap.
        p.Recess(Ball(at, r).Flat(), Mirror, () => Glaze(p, Ball(at, r).Flat()));
    }

    static void Banner(Piece p, int wide, int high, Ramp cloth)
    {
        // The folds deepen downwards: their strength is near 0 at the top and about 1.1 at the
        // lower hem of a banner 69 high.
        p.Mark(Box(-wide / 2, 2, wide, high - 3).Carved(q => MathF.Sin(q.X * .5f + q.Y * .05f) * (high - q.Y) / 60), cloth);
        p.Coat(Hexagon(0, high * .45f, wide * .34f, wide * .8f, point: 7)
            .Less(Hexagon(0, high * .45f + 4, wide * .34f - 3, wide * .8f - 8, point: 5)), Plaster.Brighter(.5f));
        foreach (int y in (int[])[20, 25]) p.Coat(Box(-wide, y, 2 * wide, 2), Ochre.Brighter(.5f));
        // Tears start every 6 pixels but are 9 wide at the foot, so they overlap and leave no
        // straight hem. Their heights depend only on x and the width, so a banner tears the same
        // way each time.
        for (int x = -wide / 2; x < wide / 2; x += 6) p.Break(Poly(x - 2, 0, x + 3, 8 + Noise.Hash(x, wide) * 20, x + 7, 0));
        p.Add(Box(-wide / 2 - 1, high - 3, wide + 2, 2), Iron.Brighter(.5f), relief: 2);
    }
}
