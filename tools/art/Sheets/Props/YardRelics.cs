/*
 * Paints yard scrap as a table of sheets, where a still picture and its moving frames share a
 * name, as the barrels do. The still drawings lay their shapes from back to front and spread sand
 * near the end, so that it covers the feet. Barrel serves the first picture only, while Bricks
 * recolours pixels that are already on a canvas and so has to run after its wall is painted.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>What is left of the works: tanks, pipes, machines that nobody tends.</summary>
static class YardRelics
{
    static Ramp Brick => MegapolisRamps.Brick;

    public static readonly Sheet[] All =
    [
        Still("barrels", 96, 48, c =>
        {
            Barrel(c, -34, 0, Ramp.Hazard);
            Barrel(c, -14, 0, Ramp.Hazard);
            Barrel(c, 6, 0, Ramp.Olive);
            // A barrel is 23 high and 18 wide, so this one stands on the first two and straddles
            // the gap between them, from -24 to -6.
            Barrel(c, -24, 23, Ramp.Hazard);
            c.Paint(Roll(24, 0, 23, 17), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(V(25, 8.5f), 2, 7), Ramp.Hose, 0, Join.Soft);
            Rust(c, 601, .4f);
            Sand(c, -48, -38, -10, 5);
        }),
        Live("barrels", 2, 0, 24, 10, (c, f) =>
        {
            c.Paint(Pod(V(14, 1), 10, 2, 2), Ramp.Green, -2, Join.None);
            c.Dot(8 + f, 2 + f % 3, Ramp.Green, 3);
            // This drop runs against the other and one step ahead in its bounce: at f = 0 it is at
            // height 4 while the other is at 2.
            c.Dot(20 - f, 3 + (f + 1) % 3, Ramp.Green, 4);
        }),

        Still("tirestack", 96, 70, c =>
        {
            foreach (var (x, y) in ((int, int)[])[(-27, 0), (3, 0), (-27, 12), (3, 12), (-25, 24), (4, 24), (-12, 36), (-11, 48)])
            {
                // Rows are 12 apart but a tyre is 14 high, so each overlaps the one below by 2;
                // the list therefore runs from the bottom up.
                c.Paint(Pod(V(x, y + 6), 17, 7, 3), Ramp.Hose, 1, Join.Deep);
                for (int i = -13; i < 15; i += 4) c.Seam(V(x + i, y + 3), V(x + i, y + 9));
            }
            c.Paint(Pod(V(-11, 56), 10, 2.4f, 2), Ramp.Hose, -1, Join.None);
            c.Paint(Ring(V(34, 13), 13, 7), Ramp.Hose, 1, Join.Deep);
            c.Paint(Pod(V(-25, 18), 17, 6, 3).And(Box(-45, 12, 40, 12)), Ramp.Ivory, -1, Join.Soft);
            Sand(c, -48, -38, 0, 5);
            Tufts(c, 3, 24, 26);
        }),

        Still("drums", 120, 58, c =>
        {
            foreach (var (x, y, r) in ((int, int, int)[])[(-36, 0, 19), (4, 0, 23)])
            {
                c.Paint(Drum(x - r, y, r * 2, r * 1.7f), Ramp.Light, 0, Join.Deep);
                c.Paint(Pod(V(x, r * 1.7f), r, 5, 2), Ramp.Light, 1, Join.Soft);
                for (int i = 0; i < 5; i++) c.Paint(Ball(V(x - r * .6f + i * r * .3f, r * 1.7f + (i % 2 - .5f) * 3), 2.6f, 1.4f), Ramp.Steel, -1, Join.None);
                c.Seam(V(x - r, r * .8f), V(x + r - 1, r * .8f));
            }
            c.Paint(Pod(V(43, 14), 15, 14, 2.2f), Ramp.Valve, 0, Join.Deep);
            c.Paint(Pod(V(43, 14), 10, 9.5f, 2), Ramp.Ivory, 0, Join.Deep);
            c.Line(V(-20, 38), V(-2, 52), Ramp.Bark, 3);
            Rust(c, 701, .38f);
            Sand(c, -60, -44, 0, 6);
        }),

        Still("auger", 96, 120, c =>
        {
            // Parts are given as if the screw stood upright on x = 0; one shared tilt and shift
            // keeps them together.
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), -.3f).Moved(-16, 0), ramp, shift, Join.Deep);
            On(Capsule(V(0, -4), V(0, 108), 4), Ramp.SteelDark, 1);
            for (int i = 0; i < 8; i++)
            {
                // A blade's right end, y + 13, is the height where the next one starts on the
                // left, so the eight read as one thread, widening from 9 to 25.8.
                float y = 4 + i * 13, r = 9 + i * 2.4f;
                On(Slab(V(-r, y), V(-r + 2, y + 5), V(r, y + 13), V(r - 1, y + 7)), Ramp.Light, i % 2 - 1);
            }
            On(Drum(-9, 106, 18, 12), Ramp.Hazard);
            Rust(c, 711, .5f);
            Sand(c, -48, -20, 34, 15);
            Stones(c, 4, 46, 9, 3, 4);
        }),
    ];

    static void Barrel(Canvas c, float left, float low, Ramp paint)
    {
        c.Paint(Drum(left, low, 18, 23), paint, 0, Join.Deep);
        foreach (int y in (int[])[7, 15]) c.Seam(V(left, low + y), V(left + 17, low + y));
        c.Stamp(V(left + 6, low + 8), Ramp.Hose, "22.22", ".2.2.", "..2..", ".222.");
    }

    /// <summary>Rows of bricks, offset by half, some missing.</summary>
    public static void Bricks(Canvas c, Ramp of, int seed) => c.Become((x, y, ramp) =>
    {
        if (ramp != of) return ramp;
        // Floor keeps bricks whole left of zero, where a cast alone would round x = -1 into column
        // 0. Odd rows shift by 4: joints fall at x = 0 and 8 in row 0, at 4 and 12 in row 1.
        int row = (int)MathF.Floor(y / 4f), column = (int)MathF.Floor((x + row % 2 * 4) / 8f);
        if (((y % 4) + 4) % 4 == 0 || (((x + row % 2 * 4) % 8) + 8) % 8 == 0) c.Tone(x, y, -1);
        // The hash takes the brick's column and row, not the pixel, so a brick goes missing as a
        // whole.
        return Noise.Hash(column, row, seed) > .93f ? MegapolisRamps.Concrete : ramp;
    });
}
