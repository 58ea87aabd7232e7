/*
 * Paints two sheets of equal width that repeat sideways: a cut through snow, ice and frozen earth,
 * and a dark bank for the foreground. In the cut the strata come first, since Soil fills only what
 * they leave empty; cracks, bubbles and lumps go on top. In the bank one height function places
 * the objects and then the drift that buries their feet, so rim and grass must follow the drift.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>Snow on the frozen sea, and the dark snowbank in front of it, as tiles.</summary>
static class WinterGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    /// <summary>The layers of the ground: depth at which each begins, material and tone.</summary>
    static readonly (float From, Ramp Ramp, int Tone)[] Strata =
    [
        (0, Snow, 4), (5, Snow, 3), (10, Snow, 2), (13, Glacier, 3), (16, Glacier, 2), (38, Glacier, 1), (62, Permafrost, 1),
        (88, Permafrost, 0),
    ];

    public static readonly Sheet
        CrossSection = new("ground_winter", Wide, Depth, frames: 1, foot: (0, Depth),
            (c, _) => { Ground.Layers(c, Strata); Soil(c); Flaws(c); Lumps(c); }, tile: true),
        Ridge = new("foreground_winter", Wide, Ground.Tall, frames: 1, foot: (0, Ground.Hidden), (c, _) => Shore(c), tile: true);

    /// <summary>What lies below the snow once it has melted: earth that the wind has brought, with young grass on it.</summary>
    static void Soil(Canvas c)
    {
        if (!c.Thawed) return;
        for (int x = 0; x < Wide; x++)
        {
            // Depth of the grass in pixels. A Hill of .8 gives 6.5, so rows -1 to -6 are green;
            // below about .38 the column is bare mud.
            float roots = 13 * (Ground.Hill(x, hills: 11, 0, seed: 44) - .3f);
            // Ends at the first pixel already painted, so the earth does not cover a stratum.
            for (int y = -1; y >= -16 && !c.Has(V(x, y)); y--)
            {
                float streak = Ground.Hill(x, hills: 26, y * .31f, seed: 46);
                if (-y <= roots) c.Dot(x, y, Sprout, y == -1 ? Tone.High : -y < roots * .6f ? Tone.Lit : Tone.Base);
                else c.Dot(x, y, Mud, y == -1 ? Tone.High : streak > .7f ? Tone.Lit : streak > .4f ? Tone.Base : Tone.Shadow);
            }
        }
    }

    /// <summary>Cracks and frozen bubbles of air in the ice.</summary>
    static void Flaws(Canvas c)
    {
        for (int crack = 0; crack < 24; crack++)
        {
            var at = V(Noise.Roll(crack, 3, seed: 91) * Wide, -14);
            for (int i = 0; i < 5; i++)
            {
                var to = at + V((Noise.Hash(crack, i, seed: 92) - .5f) * 18, -3 - Noise.Hash(crack, i, seed: 93) * 5);
                // Integer division dims the crack on its way down: tones 4, 4, 3, 3, 2.
                c.Line(at, to, Glacier, 4 - i / 2);
                at = to;
            }
        }
        // The bubbles, in columns of seven.
        for (int i = 0; i < 132; i++)
        {
            // Seven bubbles share the x from i / 7, and i % 7 steps them down by 4. Bubble 16 has
            // column 2 and step 2, so y is -26 less its jitter. The last column gets only six.
            float x = Noise.Roll(i / 7, 4, seed: 91) * Wide + Noise.Roll(i, 5, seed: 91) * 5,
                y = -18 - i % 7 * 4 - Noise.Roll(i, 6, seed: 91) * 3;
            c.Dot(x, y, Glacier, Tone.High);
            if (i % 3 == 0) c.Dot(x + 1, y, Glacier, Tone.Lit);
        }
    }

    /// <summary>Small heaps of blown snow on the surface.</summary>
    static void Lumps(Canvas c)
    {
        for (int i = 0; i < 78; i++)
        {
            float x = Noise.Roll(i, 7, seed: 91) * Wide, half = 5 + Noise.Roll(i, 8, seed: 91) * 14;
            WinterFrost.LaySnow(c, V(x - half, -1), V(x + half, -1), 1 + half * .16f, i, Relief.None);
        }
    }

    /// <summary>A snowbank in the dark: last year's grass, a leaning fence, ships' propellers, a buoy that still warns.</summary>
    static void Shore(Canvas c)
    {
        var top = WinterFrost.Waves(Wide, height: 23, swing: 14, waves: 15, seed: 94);
        Propeller(c, V(258, top(258) + 5));
        Buoy(c, V(424, top(424) - 8));
        Propeller(c, V(1630, top(1630) + 2));
        for (int i = 0; i < 6; i++)
        {
            int post = 980 + i * 17;
            // Feet are 17 pixels apart but tips 16, so the lean shrinks from 6 pixels at the first
            // post to 1 at the last.
            c.Paint(Capsule(V(post, top(post) - 6), V(986 + i * 16, top(post) + 34 - i % 3 * 7), 2.6f), DarkSnow, Relief.Strong);
        }
        c.Paint(Capsule(V(976, top(976) + 18), V(1078, top(1078) + 14), 2), DarkSnow.Brighter(1), Relief.Strong);
        // Because a ramp is given, Drifts keeps to it on a thawed canvas too, instead of painting
        // moor.
        WinterFrost.Drifts(c, top, DarkSnow, brighter: -1);
        Ground.Under(c, DarkSnow, Tone.Shadow);
        for (int x = 0; x < Wide; x++) c.Dot(x, top(x + .5f), DarkSnow, top(x + 3) > top(x - 3) ? Tone.High : Tone.Lit);
        for (int i = 0; i < 90; i++)
        {
            // Tufts stand in clumps: three in a row share the x from i / 3.
            float x = Noise.Roll(i / 3, 1, seed: 97) * Wide + Noise.Roll(i, 4, seed: 97) * 30;
            Ground.Tuft(c, V(x, top(x) - 1), 7 + Noise.Roll(i, 2, seed: 97) * 9, i, DarkSnow, Tone.Shadow);
        }
    }

    static void Propeller(Canvas c, Vector2 at)
    {
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(.5f + i * MathF.Tau / 4);
            Vector2 along = V(cos, sin), side = V(-sin, cos);
            // Points are counted along and across the blade, so one outline serves all four turns.
            // The root ends within 3 pixels of the centre, where the hub's ball of radius 5 covers
            // it.
            var blade = WinterFrost.SmoothForm(at - side * 2, at + along * 9 - side * 8, at + along * 20 - side * 7,
                at + along * 23 + side * 2, at + along * 12 + side * 5, at + side * 3);
            c.Paint(blade, DarkSnow.Brighter(i % 2), Relief.Strong);
        }
        c.Paint(Ball(at, 5), DarkSnow.Brighter(1), Relief.Strong);
    }

    static void Buoy(Canvas c, Vector2 at)
    {
        // It leans to the left, frozen in.
        Vector2 up = Vector2.Normalize(V(-.32f, 1)), side = V(up.Y, -up.X);
        c.Paint(Slab(at - side * 14, at + up * 16 - side * 12, at + up * 16 + side * 12, at + side * 14), DarkSnow,
            Relief.Strong);
        foreach (int s in (int[])[-1, 1])
            c.Paint(Capsule(at + up * 16 + side * s * 9, at + up * 38 + side * s * 3, 1.2f), DarkSnow.Brighter(1));
        // The legs are 7.9 pixels from the axis at height 20 and 4.6 at height 32, so braces from
        // 8 to 4 meet them.
        c.Line(at + up * 20 - side * 8, at + up * 32 + side * 4, DarkSnow, Tone.Base);
        c.Line(at + up * 20 + side * 8, at + up * 32 - side * 4, DarkSnow, Tone.Base);
        c.Paint(Capsule(at + up * 38 - side * 5, at + up * 38 + side * 5, 1.4f), DarkSnow.Brighter(1));
        c.Light(at + up * 42, radius: 2.4f, Ramp.Alarm, lightScale: .5f, power: .8f);
    }
}
