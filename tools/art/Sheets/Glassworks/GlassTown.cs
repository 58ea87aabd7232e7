/*
 * Paints three strips of eight frames, where the frame number picks what stands in each. Skyline
 * and Ruin seed an empty Piece with that number, put up buildings through Cone, Stack and Arches
 * (Ruin also uses GlassRuin.Flask) and mark a drift of sand last. Masks is painted from the frames
 * of Near, so both must keep the same size, foot and frame count.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The rest of the glassblowers' town, in the haze behind: kilns, chimneys, rows of arches and giant bottles.</summary>
static class GlassTown
{
    static readonly Ramp Adobe = Stone.Stained(DesertRamps.Sand), Pale = new(0xB08C80, 0xC4A08C, 0xD8B89C, 0xE8D0B0);

    public static readonly Sheet
        Distant = new("glassworks_far", GlassworksKit.FarWidth, 250, frames: 8, foot: (120, 2), (c, i) => Skyline(i).Put(c),
            outlined: false),
        Near = new("glassworks_mid", GlassworksKit.MidWidth, 160, frames: 8, foot: (80, 2), (c, i) => Ruin(i).Put(c),
            outlined: false),
        Masks = new("glassworks_mid_fog", GlassworksKit.MidWidth, 160, frames: 8, foot: (80, 2), (c, i) => c.PaintMaskOf(Near[i]),
            outlined: false);

    /// <summary>
    /// Even frames have the chimney at 62 and a kiln at −30, odd ones at −70 and 24, so the two
    /// stand on opposite sides. Frames 1, 4 and 7 get arches instead of the kiln.
    /// </summary>
    static Piece Skyline(int i)
    {
        var p = new Piece(-120, 0, 240, 246, seed: i);
        Stack(p, i % 2 == 0 ? 62 : -70, 130 + Noise.Roll(i, 1) * 110, Pale);
        if (i % 3 != 1) Cone(p, i % 2 == 0 ? -30 : 24, radius: 56, 120 + Noise.Roll(i, 2) * 80, Pale);
        else Arches(p, half: 100, tall: 96, Pale);
        p.Mark(DesertForms.Drift(left: -119, i * 9 - 30, right: 119, height: 34), Pale.Brighter(.5f));
        return p;
    }

    static Piece Ruin(int i)
    {
        var p = new Piece(-80, 0, 160, 156, seed: i);
        if (i % 4 == 0) Cone(p, 0, radius: 44, 110 + i * 6, Adobe);
        else if (i % 4 == 1) Arches(p, half: 64, tall: 66, Adobe);
        else if (i % 4 == 2) Stack(p, 12, 120 + i * 5, Adobe);
        else GlassRuin.Flask(p, V(0, -6), 1.2f + i * .1f, (i < 4 ? Aqua : Honey).Stained(Pale), (At: 0, Radius: 22), (50, 25),
            (76, 9), (110, 7));
        p.Mark(DesertForms.Drift(left: -79, crest: i * 6 - 20, right: 79, height: 20), Adobe.Brighter(.5f));
        return p;
    }

    static void Cone(Piece p, float x, float radius, float tall, Ramp ramp)
    {
        var kiln = new Spindle(V(x, 0), tilt: Spindle.Upright, bow: .07f, (At: 0, Radius: radius), (tall * .35f, radius * .93f),
            (tall * .72f, radius * .34f), (tall, radius * .24f));
        p.Clad(p.AddSmooth(kiln.Body, ramp, relief: 3), kiln.Bricks(course: 6, round: radius / 5), flat: 1, darkShare: .1f,
            jointTones: .5f);
        p.Coat(kiln.Patch(tall * .48f, tall * .55f), Aqua.Stained(ramp).Stained(ramp));
        // The neck ends at .24 of the foot's radius and this lip has .3, so it juts out: by 3.4
        // pixels on each side for a radius of 56.
        p.Add(Drum(x - radius * .3f, tall - 7, radius * .6f, 6), ramp.Brighter(.5f), relief: 2);
    }

    /// <summary>A chimney with hoops, broken off at the top.</summary>
    static void Stack(Piece p, float x, float tall, Ramp ramp)
    {
        const float lean = .03f;   // to the left: radians, and so small that they are also pixels for each pixel of height
        p.AddSmooth(new Spindle(V(x, 0), tilt: Spindle.Upright + lean, bow: 0, (At: 0, Radius: 15), (tall, 8)).Body, ramp,
            relief: 2);
        // Hoops follow both lean and taper: the middle is at x − .03y and half the width is 16 −
        // 7y / tall, a pixel more than the chimney's own radius.
        for (float y = 40; y < tall - 6; y += 34)
            p.Add(Drum(x - y * lean - 16 + y / tall * 7, y, 32 - y / tall * 14, 3), ramp.Brighter(.5f), relief: 2);
        p.Break(Bite(V(x + 2, tall), 9, 10, seed: (int)tall));
    }

    static void Arches(Piece p, int half, int tall, Ramp ramp)
    {
        p.Masonry(p.Add(Box(-half, 0, 2 * half, tall), ramp), new(TileWide: 14, TileHigh: 7));
        // For half 100 the middles are −78, −36, 6, 48 and 90, and the last opening runs past the
        // wall's end. For half 64 there are three.
        for (int x = 22 - half; x < half; x += 42) p.Break(PointedArch(x, 0, half: 13, tall: tall - 14));
        p.Break(Bite(V(half, tall), 34, 36, seed: tall));
    }
}
