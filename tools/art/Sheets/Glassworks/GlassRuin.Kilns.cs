using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The great kiln with its doorway, and the yard where a crucible has tipped.
static partial class GlassRuin
{
    /// <summary>Strings of glowing glass floats between the chimneys.</summary>
    static Piece Floats()
    {
        var p = Blank(-500, 130, seed: 16);
        foreach (var (a, b, sag) in ((Vector2, Vector2, int)[])[(V(-474, 212), V(-98, 240), 40), (V(-40, 238), V(110, 200), 22)])
        {
            p.Wire(a, b, BlackTile, Tone.Shadow, sag: sag);
            for (int i = 1, n = (int)(b.X - a.X) / 21; i < n; i++)
            {
                // The wire hangs in a parabola, lowest in its middle.
                var knot = Vector2.Round(Vector2.Lerp(a, b, i / (float)n) - V(0, sag * 4f * i / n * (n - i) / n));
                var (at, glass) = (knot - V(0, 7 + i * 5 % 7), i % 3 == 0 ? BlueGlow : i % 3 == 1 ? Gold : Ember);
                if (i % 7 == 4) continue;   // a float that is lost
                p.Wire(knot, at, BlackTile, Tone.Shadow);
                SetTones(p, Ball(at, 3 + i % 2), glass,
                    (_, f) => f.X < -.1f && f.Y > .1f && f.Z > .7f ? 4 : f.Z < .55f ? 1 : 2.3f - f.Y);
                p.AddLight(at, glass, lightScale: .35f);
            }
        }
        return p;
    }

    static Piece GreatKiln()
    {
        var p = Blank(-220, 90, seed: 11);
        var kiln = Kiln(p, Door, radius: 138, tall: 268, brighter: 0);
        // Four small windows with fire behind them.
        foreach (float v in (float[])[-.62f, -.22f, .22f, .62f])
        {
            var (x, y) = (MathF.Round(kiln.At(166, v).X), kiln.At(162, v).Y);
            p.Recess(PointedArch(x, y, half: 3.5f, tall: 11), Gloom.Darker(1),
                () => SetTones(p, PointedArch(x, y, half: 3.5f, tall: 8), Ember, (q, _) => 2.6f - (q.Y - y) / 4));
        }
        p.Crack(V(-10, 170), V(30, 96));
        // Glass that has run down the kiln, and shards on its top.
        BlownGlass(p, Drips(from: -104, to: -36, top: 254, longest: 50, spread: .1f), Cobalt.Brighter(.5f));
        Shards(p, V(Door, 262), count: 9, tall: 12, apart: 7);
        Twinkle(p, V(-93, 236), arm: 3);
        p.Brighten(kiln.Body.Only(q => q.X < Door - 40 && q.Y < 112 + 16 * Noise.At(q.X * .2f)), -.5f);
        p.DarkenFoot(84);
        Doorway(p);
        return p;
    }

    static void Doorway(Piece p)
    {
        p.Masonry(p.Add(PointedArch(Door, 0, half: 52, tall: 150), Stone, relief: 7, bevel: 2), new(TileWide: 17, TileHigh: 10));
        var field = PointedArch(Door, 0, half: 43, tall: 138);
        var lens = V(Door + .5f, 95.5f);
        p.Recess(field, Lapis.Darker(.5f), deep: 3, () =>
        {
            p.Masonry(field, new(TileWide: 5, TileHigh: 5, Staggered: false));
            // A sun of sixteen rays, long and short in turn, around the lens.
            for (int i = 0; i < 16; i++)
            {
                bool isLong = i % 2 == 0;
                float angle = i * .3927f;
                var tip = OnCircle(lens, isLong ? 36 : 26, angle);
                p.Add(Slab(OnCircle(lens, 15, angle - .2f), tip, OnCircle(lens, 15, angle + .2f)),
                    Brass.Brighter(isLong ? .5f : 0));
            }
        });
        // A frame of blocks: two columns beside the door, and a wreath around its arch.
        var ring = p.Add(RoundArch(Door, 0, half: 38, tall: 82), Stone, relief: 3);
        p.Clad(ring, q => q.Y < 45 ? (q.X < Door ? 20 : 21, (int)q.Y / 9) : ((int)(Bearing(q - V(Door, 45)) / .242f), 9), flat: 0,
            darkShare: .3f);
        p.Recess(RoundArch(Door, 0, half: 31, tall: 76), Gloom.Darker(1), deep: 4);
        p.Streak(amount: .3f, Brick);
    }

    /// <summary>What carries the mirrors and the gears, which are sheets of their own.</summary>
    static Piece Posts()
    {
        var p = Blank(-290, -120, seed: 17);
        foreach (var at in GlassworksKit.Gears) p.Add(Box(at.X - 23, at.Y - 1, 47, 2), Ramp.Steel);
        foreach (var hinge in GlassworksKit.Hinge)
        {
            p.AddSmooth(Drum(hinge.X - 2.5f, 0, 5, hinge.Y), Ramp.Steel.Brighter(.5f), relief: 2);
            for (float y = hinge.Y - 12.5f; y > 14; y -= 22) p.AddSmooth(Drum(hinge.X - 3.5f, y, 7, 3), Brass.Brighter(.5f));
            p.Add(Chamfer(hinge.X - 6.5f, 0, 13, 8, cut: 4), Ramp.Steel);
        }
        return p;
    }

    static Piece Yard()
    {
        var p = Blank(-620, -150, seed: 12);
        // A small kiln with a broken top.
        Kiln(p, -372, radius: 62, tall: 186, brighter: -.5f);
        p.Break(new Tiling(TileWide: 7, TileHigh: 5).Touching(Poly(-396, 170, -378, 160, -370, 142, -340, 132, -340, 190, -396,
            190)), Brick);
        // The wall with a bricked-up arch and a row of merlons.
        p.Masonry(p.Add(Box(-320, 0, 150, 138), Brick.Stained(Soot).Darker(.5f), relief: 4), new(TileWide: 12, TileHigh: 5));
        p.Clad(p.Add(RoundArch(-236, 0, half: 72, tall: 136), Brick),
            q => (q.Y < 64 ? 99 + (int)q.Y / 6 : (int)(Bearing(q - V(-236, 64)) * 12), 0));
        p.Recess(RoundArch(-236, 0, half: 65, tall: 129), Soot, deep: 6,
            () => p.Masonry(Box(-302, 0, 132, 130), new(TileWide: 24, TileHigh: 10)));
        p.Masonry(p.Add(Box(-324, 138, 160, 6), Stone.Darker(.5f), relief: 5), new(TileWide: 20, TileHigh: 40));
        foreach (int x in (int[])[-322, -302, -262, -242, -222, -182])
            p.Add(Poly(x, 144, x + 3, 151, x + 7, 157, x + 11, 151, x + 14, 144), Stone.Darker(.5f));
        // The kiln that burst: the hole follows its bricks.
        const int Radius = 86;
        var burst = Kiln(p, -492, Radius, tall: 228, brighter: 0);
        var bricks = BricksOf(burst, Radius);
        var hit = Piece.Cells(Bite(V(-496, 126), 34, 32, seed: 5)).Select(q => bricks(V(q.X + .5f, q.Y + .5f))).ToHashSet();
        p.Recess(burst.Body.Only(q => hit.Contains(bricks(q))).Flat(), Gloom.Darker(.5f), deep: 6);
        Spill(p);
        p.DarkenFoot(84);
        return p;
    }

    /// <summary>The crucible has tipped, and its colours have set in their fall.</summary>
    static void Spill(Piece p)
    {
        p.Add(Ball(V(-494, 130), 27, 25), BlackTile.Brighter(.5f), relief: 3);
        p.Add(Ball(V(-500, 126), 23, 16).Flat().Turned(V(-500, 126), -.3f), Stone, relief: 2, bevel: 2);
        BlownGlass(p, Ball(V(-501, 126), 19, 12).Turned(V(-500, 126), -.3f), Honey.Brighter(.5f));
        foreach (var (x, foot, r, glass) in ((int, int, int, Ramp)[])[(-487, -444, 6, Honey), (-514, -590, 6, BottleGreen),
            (-492, -478, 9, RedPaint), (-508, -552, 8, Cobalt), (-500, -514, 9, Honey)])
        {
            var waist = V(x - 14 + (foot + 512) * .06f, 56);
            BlownGlass(p, Union(Horn(V(x, 124), V(x - 13, 112), waist, r * .7f, r * .7f),
                Horn(waist, V(waist.X, 4), V(foot, 1), r * .7f, r * 1.6f)), glass);
        }
        foreach (var (x, tall) in ((int, int)[])[(-574, 24), (-452, 20)]) Shards(p, V(x, 2), count: 7, tall);
        foreach (var (x, y, arm) in ((int, int, int)[])[(-521, 100, 4), (-496, 112, 2)]) Twinkle(p, V(x, y), arm);
    }
}
