/*
 * Paints growths that strike, mostly as a still sheet and a live one of the same name whose glow
 * lies over it. Both count their points from the prop's foot, which is what keeps glow and picture
 * together. Pods, holes and bulbs are read from PropStrikeKit where possible; crystals and the
 * still bulbs are written out here and have to agree with it. Later strokes cover earlier ones, so
 * far parts are painted first. Live parts depend on nothing but the frame number and fixed seeds,
 * so they come out the same each time.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.NightRamps;
using static Tarnwel.PropStrikeKit;

namespace Tarnwel.Art;

/// <summary>
/// What grows around the caves. It strikes at heroes, so its holes, pods and crystals must be where the game has them:
/// <see cref="PropStrikeKit"/>.
/// </summary>
static class RiftGrowths
{
    /// <summary>
    /// Crystals of the infected tree, each at or close to one of the game's <see cref="PropStrikeKit.TreeCrystals"/>. The first
    /// eight are at the tips of boughs, the others on the blisters in the bark.
    /// </summary>
    static readonly (int X, int Y)[] Crystals =
    [
        (36, 121), (-28, 121), (29, 119), (-33, 118), (-18, 115), (22, 115), (-6, 112), (-12, 110), (1, 72), (6, 73),
        (-5, 49),  (1, 48),
    ];

    /// <summary>
    /// A live sheet has the default of eight frames, and the painters below count on that with f /
    /// 8f and % 8. A different number of frames would make their loops jump.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("blight", 124, 92, Blight),
        Live("blight", left: -62, low: 4, wide: 124, high: 50, (c, f) =>
        {
            // The Z of a pod is its radius.
            foreach (var (i, pod) in BlightPods.Index())
                c.Light(V(pod.X, pod.Y), radius: Math.Max(1, pod.Z - 1 + Stir.Sway(f, i * .17f) * .8f), Ramp.Maw,
                    lightScale: .3f);
        }),

        Still("burrows", 140, 48, Burrows),
        Live("burrows", left: -50, low: 4, wide: 108, high: 16, (c, f) =>
        {
            // Eyes that open and look aside, each at a time of its own.
            foreach (var (hole, early) in BurrowHoles.Zip([0, 3, 5]))
            {
                // Steps 2 to 6 show the eyes, five frames of eight. Step / 4 is a whole number, 0
                // up to step 3 and 1 from step 4, so the glance moves one pixel aside halfway
                // through.
                int step = (f + early) % 8;
                if (step is > 1 and < 7) c.ToneRows(hole + V(step / 4 - 4, 0), Ramp.Maw, "33...33");
            }
        }),

        Still("hive", 116, 96, c =>
        {
            Mound(c, 0, 54, 84, seed: 821, steep: 1.4f);
            for (int y = 12; y < 88; y += 12)
            {
                // The rings narrow as the mound does: a half width of about 47 at y = 12 and 15 at
                // y = 84. The roll moves each a little sideways and depends on y alone.
                var ring = Pod(V((Noise.Roll(y, 0, seed: 822) - .5f) * 6, y), 52 - y * .44f, 5, boxy: 2);
                c.Paint(ring.And(Box(-60, 0, 120, 96)), Shell, Relief.Soft);
            }
            foreach (var hole in HiveHoles)
            {
                c.Paint(Ball(hole, 8.4f, 7.4f), Gore, Relief.Strong);
                c.Paint(Ball(hole, 5.4f, 4.6f), Ramp.Rubber.Darker(1), Relief.None);
            }
        }),
        Live("hive", left: -56, low: 12, wide: 112, high: 80, (c, f) =>
        {
            // The holes glow, each at its time, and specks circle around every other one.
            foreach (var (i, hole) in HiveHoles.Index())
            {
                // The limit lies below zero, so a hole is lit for more than half of the loop.
                if (Stir.Sway(f, i * .23f) > -.3f) c.Paint(Ball(hole, 2.6f, 2), Ramp.Maw.Darker(1), Relief.None);
                // One full turn in eight frames, which brings the speck back to its start. The
                // term i * 2 starts the specks at different angles.
                var (sin, cos) = MathF.SinCos(f / 8f * MathF.Tau + i * 2);
                if (i % 2 == 0) c.Dot(hole.X + cos * 11, hole.Y + sin * 6, Ramp.Maw, Tone.Lit);
            }
        }),

        Still("infectedtree", 104, 132, SickTree),
        Live("infectedtree", left: -40, low: 42, wide: 84, high: 88, (c, f) =>
        {
            for (int i = 0; i < Crystals.Length; i++)
            {
                // The glow changes the upper and left pixels alone. At 4 the rows are .4., 443,
                // 342 and .2., so the right and lower sides stay darker and the crystal keeps its
                // shape.
                int glow = Stir.Sway(f, i * .29f) > .2f ? 4 : 3;
                c.ToneRows(V(Crystals[i].X - 1, Crystals[i].Y - 3), Ramp.Maw, $".{glow}.", $"{glow}{glow}3", $"3{glow}2", ".2.");
            }
        }),

        Still("meteor", 110, 70, c =>
        {
            c.Paint(DesertForms.Drift(left: -55, crest: -40, right: 10, height: 14), Ramp.Soil, Relief.None);
            c.Paint(DesertForms.Drift(left: 0, crest: 44, right: 55, height: 12), Ramp.Soil, Relief.None);
            var rock = WinterFrost.SmoothForm(V(-42, 0), V(-37, 16), V(-28, 32), V(-10, 40), V(8, 43), V(24, 38),
                V(35, 20), V(44, 0));
            // The outline stays that of the smooth form and only the shading changes. The copy
            // made by "with" leaves "rock" as it was, so Dented can still ask it where the rock
            // ends.
            c.Paint(rock with { NormalAt = Dented }, Shell.Darker(1), Relief.Strong);
            // Craters, and three spikes.
            foreach (var (x, y, r) in ((int, int, int)[])[(-20, 22, 6), (4, 30, 5), (18, 14, 8), (-4, 11, 4)])
                c.Paint(Ball(V(x, y), r, r * .8f), Ramp.Rubber, Relief.Soft);
            // The feet of the spikes lie at y = 34, inside the rock. The lights in the live sheet
            // sit four pixels below these tips, so change both lists together.
            foreach (var (x, tip, high) in ((int, int, int)[])[(-12, -20, 60), (6, 8, 68), (20, 32, 56)])
                c.Paint(Slab(V(x - 4, 34), V(tip, high), V(x + 5, 34)), Ramp.Flesh, Relief.Strong);

            // The rock's surface: a ball with dents.
            Vector3? Dented(Vector2 p)
            {
                // Outside the rock there must be no surface, or the dents would spill over the
                // outline.
                if (rock.NormalAt(p) == null) return null;
                float aside = Noise.At(p.X * .16f, p.Y * .16f, seed: 841) - .5f;
                float up = Noise.At(p.X * .16f, p.Y * .16f, seed: 842) - .5f;
                // Around (0, 20) the rock faces the viewer, and it turns away towards the edges: x
                // = 44 gives .96 to the right. Two seeds keep the sideways dents apart from the
                // upright ones.
                return Vector3.Normalize(new(p.X / 46 + aside, (p.Y - 20) / 30 + up, .7f));
            }
        }),
        Live("meteor", left: -30, low: 4, wide: 64, high: 66, (c, f) =>
        {
            // The cracks in the rock and the tips of the spikes glow.
            int glow = Stir.Sway(f) > 0 ? 3 : 2;
            (Vector2 from, Vector2 to)[] cracks =
            [
                (V(-26, 8), V(-12, 18)), (V(-12, 18), V(-6, 34)), (V(-12, 18), V(8, 20)),
                (V(8, 20), V(24, 30)), (V(8, 20), V(12, 4)),
            ];
            // The lines share the ends (−12, 18) and (8, 20), which makes one branching crack of
            // them.
            foreach (var (from, to) in cracks) c.Line(from, to, Ramp.Maw, glow);
            foreach (var (x, y) in ((int, int)[])[(-19, 56), (8, 64), (31, 52)])
                c.Light(V(x, y), radius: 1.4f, Ramp.Maw, lightScale: .6f);
        }),

        Still("obelisk", 86, 156, Obelisk),
        Live("obelisk", left: -14, low: 40, wide: 30, high: 108, (c, f) =>
        {
            // Six signs, each of three rows of pixels, that light up one after the other.
            for (int i = 0; i < 6; i++)
            {
                // The top and low rows go by i % 3 and the middle one by i % 2. No two numbers
                // below six share both remainders, so all six signs differ.
                string top = (i % 3) switch { 0 => "3.3", 1 => "333", _ => ".3." };
                string middle = i % 2 == 0 ? "333" : "3.3", low = i % 3 == 2 ? "333" : "..3";
                // A sign is lit for five frames of eight. Sign 5 comes on at frame 3, sign 4 at
                // frame 4 and sign 0 at frame 0 of the next round, so the light runs down the
                // stone.
                if ((i + f) % 8 < 5) c.ToneRows(V(-6, 56 + i * 12), Ramp.Maw, top, middle, low);
            }
            // The tip of the still obelisk is at (−2, 142), just above this light.
            c.Light(V(-2, 140), radius: 2 + Stir.Sway(f) * .7f, Ramp.Maw, lightScale: .9f);
        }),

        Still("sporestalk", 84, 156, SporeStalk),
        Live("sporestalk", left: -42, low: 50, wide: 84, high: 106, (c, f) =>
        {
            // Five points that shine on each bulb, and a spore that falls from it.
            foreach (var bulb in SporeBulbs)
            {
                var (x, y, r) = (bulb.X, bulb.Y, bulb.Z);
                for (int i = 0; i < 5; i++)
                {
                    // About a fifth of a full turn, so the five points lie evenly around the bulb.
                    float angle = i * 1.26f;
                    var at = V(x + MathF.Cos(angle) * r * .7f, y + MathF.Sin(angle) * r * .7f);
                    c.Light(at, radius: 1.2f, Ramp.Maw, lightScale: .2f);
                }
                // The part of the fall that is done, from 0 to just under 1. A spore sinks 18
                // pixels in a loop, 2.25 a frame, and starts again under its bulb. The radius
                // shifts the start: r = 13 begins at .69, r = 8 at .04.
                float t = (f / 8f + r * .13f) % 1;
                c.Dot(x + MathF.Sin(t * 9) * 4, y - r - t * 18, Ramp.Maw, Tone.Lit);
            }
        }),

        Still("thorns", 128, 66, c =>
        {
            for (int i = 0; i < 11; i++)
            {
                float x = -54 + i * 10.6f, high = 24 + Noise.Roll(i, 1, seed: 861) * 34,
                    lean = (Noise.Roll(i, 2, seed: 861) - .5f) * 50;
                // The tip is lower than the bend, so the thorn arches over. The clamp keeps the
                // outer tips inside the picture: x = 52 with a lean of 25 would end at 77.
                var (root, bend, tip) = (V(x, 0), V(x + lean * .2f, high), V(Math.Clamp(x + lean, -60, 60), high * .8f));
                c.Paint(Horn(root, bend, tip, 4.4f, .8f), Root.Brighter(i % 2), Relief.Strong);
                // Prickles, in turn to the right and to the left.
                for (int k = 2; k < 9; k += 2)
                {
                    // The point at k / 10 on the quadratic Bézier curve from root to tip, with the
                    // bend as its control point. With a root at (0, 0), a bend at (2, 40) and a
                    // tip at (10, 32), k = 4 gives about (2.6, 24.3).
                    var at = Vector2.Lerp(Vector2.Lerp(root, bend, k / 10f), Vector2.Lerp(bend, tip, k / 10f), k / 10f);
                    c.Paint(Slab(at - V(2, 1), at + V(k % 4 == 0 ? -7 : 7, 6), at + V(2, -1)), Ramp.Ivory.Darker(1), Relief.None);
                }
            }
            Stones(c, left: -60, right: 60, size: 6, seed: 3, count: 6);
        }),
        Live("thorns", left: -60, low: 4, wide: 120, high: 50, (c, f) =>
        {
            // Sparks that come and go among the thorns.
            for (int i = 0; i < 9; i++)
            {
                // The place does not depend on the frame, so a spark flickers where it is and
                // doesn't wander.
                var at = V(-50 + i * 12.5f, 10 + Noise.Roll(i, 3, seed: 862) * 34);
                if (Stir.Sway(f, i * .31f) > 0) c.Light(at, radius: 1.2f, Ramp.Maw, lightScale: .3f);
            }
        }),

        Still("web", 120, 110, c =>
        {
            c.Grow(Limb((X: -50, Y: -2, Radius: 8), (-46, 30, 5), (-52, 64, 4), (-38, 96, 3), (-6, 106, 1)), Gnarled);
            c.Grow(Limb((51, -2, 7), (45, 26, 5), (51, 60, 4), (40, 92, 2.6f), (12, 104, 1)), Gnarled);
            foreach (int side in (int[])[-1, 1])
            {
                c.Grow(Limb((side * 44, 86, 2.6f), (side * 54, 94, 2), (side * 55, 106, .7f)), Gnarled, seamless: 4);
                c.Grow(Limb((side * 47, 24, 3), (side * 30, 18, 2), (side * 8, 14, .8f)), Gnarled, seamless: 4);
            }
            var hub = V(0, 60);
            for (int i = 0; i < 12; i++)
            {
                // End of a spoke as seen from the hub; .5236 is a twelfth of a full turn.
                // Spoke(12) falls on Spoke(0), so the last threads close the ring.
                Vector2 Spoke(int k) => V(MathF.Cos(k * .5236f) * 47, MathF.Sin(k * .5236f) * 46);
                c.Line(hub, hub + Spoke(i), Silk, Tone.Lit);
                // Five threads between this spoke and the next, the outermost at 5 / 5.4 of the
                // length, so the spokes stick out beyond them. Odd ones have tone 3, even ones 2.
                for (int r = 1; r < 6; r++)
                    c.Line(hub + Spoke(i) * r / 5.4f, hub + Spoke(i + 1) * r / 5.4f, Silk, 2 + r % 2, sag: 1.4f);
            }
            // Some prey, wrapped in threads.
            c.Paint(Pod(V(-18, 38), 6, 11, boxy: 2), Ramp.Ivory.Darker(1), Relief.Strong);
            for (int y = 30; y < 48; y += 3) c.Seam(V(-24, y), V(-13, y + 2));
        }),
        Live("web", left: -24, low: 40, wide: 48, high: 42, (c, f) =>
        {
            // The spider.
            var at = V(Stir.Sway(f) * 1.5f, 60 + Stir.Sway(f, phase: .25f));
            for (int i = 0; i < 8; i++)
            {
                int side = i < 4 ? -1 : 1;
                // Legs 0 to 3 are on the left, 4 to 7 on the right. From the first to the last of
                // a side the knees go down from 9 above the body's middle to 6 below it, and
                // outwards from 10 to 13. All hang on "at", so the spider moves as a whole.
                var knee = at + V(side * (10 + i % 4), 9 - i % 4 * 5);
                c.Line(at, knee, Ramp.Rubber, Tone.Lit);
                c.Line(knee, knee + V(side * 4, -7 + i % 4), Ramp.Rubber, Tone.Lit);
            }
            c.Paint(Ball(at, 6, 7), Shell, Relief.Strong);
            c.ToneRows(at + V(-3, 2), Ramp.Maw, "3.3.3", ".3.3.");
        }),
    ];

    /// <summary>The colour of spun threads. It has no outline, which would close them to a wall.</summary>
    static Ramp Silk => IslandsRamps.Foam;

    /// <summary>A lump that has swollen out of the ground.</summary>
    static void Mound(Canvas c, float x, float half, float high, int seed, float steep = 1)
    {
        // The box ends at 1.1 times the height, because lumps can lift the top a little above
        // "high".
        c.Paint(new(V(x - half, 0), V(x + half, high * 1.1f), p =>
        {
            var d = V((p.X - x) / half, p.Y / high);
            float lump = Noise.At(p.X * .1f + 20, p.Y * .1f, seed) - .5f;
            // With steep = 1 the outline is half an ellipse. A larger value lowers the shoulders:
            // halfway to the side the height is .87 of the full one for 1, but .79 for 1.4. The
            // lump makes the edge uneven.
            if (p.Y < 0 || MathF.Pow(MathF.Abs(d.X), 2 / steep) + d.Y * d.Y + lump * .3f > 1) return null;
            float dent = Noise.At(p.X * .1f, p.Y * .1f + 9, seed) - .5f;
            // The same lump bends outline and surface, so bulges at the edge are shaded as bulges.
            return Vector3.Normalize(new(d.X + lump * 1.6f, d.Y * .7f + dent * 1.6f, .75f));
        }), Shell, Relief.Strong);
    }

    static Skin Gnarled => ((Skin)CreatureRamps.Bruise).Bark();
    static Skin Blister => ((Skin)CreatureRamps.Wine).Veins(step: 6, CreatureRamps.Gum).Wet();

    /// <summary>
    /// Roots run from (0, 14) down to each given x on the ground; a negative x goes to the left.
    /// </summary>
    static void Roots(Canvas c, params int[] ends)
    {
        foreach (int x in ends)
            c.Grow(Limb((0, 14, 6), (x * .45f, 9, 4.4f), (x * .75f, 5, 2.6f), (x, 1, 1)).Above(0), Gnarled, seamless: 6);
    }

    static void Blight(Canvas c)
    {
        // Three tubes with open mouths.
        foreach (var (x, tip, high) in ((int, int, int)[])[(-14, -26, 76), (26, 42, 64), (6, 12, 86)])
        {
            c.Grow(Limb((x, 20, 12), (x - 2, high * .62f, 7), (tip, high, 4)), ((Skin)CreatureRamps.Bruise).Plates(step: 7, lift: 2));
            c.Grow(Egg(tip, high, 5.4f, 3.4f), CreatureRamps.Gum);
            c.Paint(Ball(V(tip, high + .5f), 3, 1.4f), Ramp.Rubber.Darker(1), Relief.None);
        }
        // The heap comes after the tubes and swallows their feet, which start at y = 20.
        var heap = Egg(0, 6, 56, 28).Melt(Egg(-34, 28, 14, 18)).Melt(Egg(36, 26, 18, 22)).Above(0);
        c.Grow(heap, ((Skin)CreatureRamps.Plum).Veins(step: 10, CreatureRamps.Wine));
        // These beds are 2.5 pixels larger than the pods, so a rim stays around the light of the
        // live sheet.
        foreach (var pod in BlightPods) c.Grow(Egg(pod.X, pod.Y, pod.Z + 2.5f), ((Skin)CreatureRamps.Wine).Wet());
    }

    static void Burrows(Canvas c)
    {
        // Bare stems behind the mound.
        for (int i = 0; i < 5; i++)
            c.Grow(Limb((-60 + i * 30, 4, 4), (-62 + i * 30, 22, 2.6f), (-54 + i * 29, 32 + i % 2 * 11, .7f)), Gnarled);
        c.Grow(Egg(0, 0, 68, 18).Above(0), ((Skin)CreatureRamps.Plum).Veins(step: 9));
        // The holes, the largest last: rim, gullet, dark, teeth.
        foreach (var (hole, r) in ((int, int)[])[(2, 11), (0, 13), (1, 16)])
        {
            // The first number is the hole's place in BurrowHoles, the second its half width as
            // painted.
            var (x, y) = (BurrowHoles[hole].X, BurrowHoles[hole].Y);
            c.Grow(Egg(x, y, r + 7, r + 7).Above(0), ((Skin)CreatureRamps.Bruise).Scales(7));
            c.Grow(Egg(x, y, r + 2, r * .72f + 2).Above(0), CreatureRamps.Wine);
            c.Paint(Ball(V(x, y), r, r * .72f).And(Box(-80, 0, 160, 60)), Ramp.Rubber.Darker(1), Relief.None);
            // Five teeth from −.6 r to .6 r, which centres them on the hole. At .6 r above its
            // middle they begin near the upper edge of the dark.
            c.Teeth(x - r * .6f, y + r * .6f, r * .3f, slope: 0, -3, -5, -3, -5, -3);
        }
    }

    static void SickTree(Canvas c)
    {
        // Far boughs, trunk, near boughs.
        c.Grow(Limb((0, 60, 4), (-22, 70, 3), (-34, 88, 2), (-48, 90, .8f)), Gnarled.Far());
        c.Grow(Limb((2, 70, 4), (24, 78, 3), (34, 94, 2), (48, 98, .8f)), Gnarled.Far());
        c.Grow(Limb((3, 0, 12), (-4, 30, 8), (-2, 54, 9), (3, 80, 7)).Above(0), Gnarled);
        c.Grow(Limb((0, 78, 6), (-16, 92, 4), (-20, 112, 3), (-30, 124, 2), (-42, 122, .8f)), Gnarled, seamless: 6);
        c.Grow(Limb((4, 78, 6), (16, 94, 4), (20, 114, 3), (32, 124, 2), (44, 127, .8f)), Gnarled, seamless: 6);
        c.Grow(Limb((2, 80, 4), (2, 102, 2.6f), (-6, 114, 2), (-16, 116, .8f)), Gnarled, seamless: 6);
        Roots(c, -36, 40, -18, 22);
        // Sockets for the crystals at the tips, and two blisters in the bark.
        foreach (var (x, y) in Crystals[..8]) c.Grow(Egg(x, y - 1, 3.4f, 4.4f), CreatureRamps.Wine);
        c.Grow(Egg(3, 72, 9, 8), Blister);
        c.Grow(Egg(-2, 48, 8, 7), Blister);
    }

    static void Obelisk(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The obelisk between two smaller shards.
        foreach (var (x, high, lean) in ((int, int, float)[])[(-10, 44, .42f), (12, 58, -.3f), (0, 142, 0)])
        {
            float half = 6 + high / 18f;
            // The foot goes four pixels below the ground, so that a leaning shard doesn't lift a
            // corner out of it.
            var shard = Shapes.Poly(-half, -4, -half * .9f, high * .5f, -half * .7f, high * .86f, -2, high,
                half * .6f, high * .85f, half, high * .4f, half, -4);
            // Carved around its own ridge at x = 1, then turned about its foot, then moved. Moving
            // it first would shift the ridge and swing the shard around the prop's middle.
            p.Add(shard.Carved(q => -MathF.Abs(q.X - 1) * .9f).Turned(default, lean).Moved(x, 0), Shell.Brighter(.5f), relief: 3);
        }
        foreach (int y in (int[])[48, 92, 116]) p.Crack(V(-12, y), V(10, y + 9));
        // Splinters that float around it.
        foreach (var (x, y) in ((int, int)[])[(-26, 130), (22, 138), (28, 104)])
            p.Add(Shapes.Poly(x - 4, y, x, y + 8, x + 4, y, x, y - 7).Carved(q => -MathF.Abs(q.X - x)), Shell.Brighter(.5f));
        p.Put(c);
        Piece.Bury(c, Ramp.Soil);
        // The tendril that winds up it.
        c.Grow(Limb((-14, 8, 5), (8, 24, 4), (14, 38, 3), (-10, 50, 2.4f), (-14, 62, .8f)),
            ((Skin)CreatureRamps.Wine).Rings(step: 4));
        Roots(c, -40, 38, -22, 20);
        // Painted last, over the place where roots and tendril begin.
        c.Grow(Egg(-3, 12, 11, 9), Blister);
    }

    static void SporeStalk(Canvas c)
    {
        Skin stem = ((Skin)CreatureRamps.Bog).Plates(step: 8, lift: 2);
        // Side stems come before the trunk, which hides where they join it. They end five pixels
        // below the middles of their bulbs, so the bulbs cover the ends.
        c.Grow(Limb((-7, 34, 4), (-22, 44, 3), (-28, 64, 3)), stem);
        c.Grow(Limb((-6, 56, 4), (18, 62, 3), (29, 80, 3)), stem);
        c.Grow(Limb((-3, 4, 11), (-9, 44, 6), (-6, 92, 5), (11, 130, 5)).Above(0), stem.Belly(CreatureRamps.Bile));
        // The bulbs, in the places that SporeBulbs gives, each held by two pale claws.
        foreach (var (x, y, r) in ((int, int, int)[])[(12, 139, 13), (-28, 69, 8), (29, 85, 8)])
        {
            // The live sheet reads SporeBulbs itself, while these numbers are a copy. Change one
            // without the other and the shine leaves its bulb.
            c.Grow(Egg(x, y, r), Blister);
            foreach (int side in (int[])[-1, 1])
                c.Grow(Limb((x, y - r, 3), (x + side * r, y - r * .5f, 2.6f), (x + side * (r + 3), y + r * .5f, .6f)),
                    CreatureRamps.Pale);
        }
        Roots(c, -32, 30, -16, 14);
    }
}
