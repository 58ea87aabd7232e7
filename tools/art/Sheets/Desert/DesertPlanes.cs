/*
 * Paints the desert's scenery onto three tiles, one callback per tile, each handed to Wastes.Tile
 * with the tile's height. A callback works from back to front on its canvas: standing things come
 * first, then the dunes that bury their feet, and on the nearest tile the salt flats last. Bridge,
 * Column and Pan share nothing but that canvas, so the order of the calls decides what hides what.
 */
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The desert's three planes of background, each a tile that repeats sideways. Heights count from its lowest row.</summary>
static class DesertPlanes
{
    public static readonly Sheet
        Far = Wastes.Tile("bg_far_desert", height: 184, c =>
        {
            DesertDecor.RibCage(c, V(240, 26), count: 9, gap: 20, height: 150, thick: 5.5f, DesertRamps.Bone);
            DesertDecor.RibCage(c, V(1130, 46), count: 4, gap: 16, height: 62, thick: 3.4f, DesertRamps.Bone);
            Wastes.Mesa(c, left: 800, right: 842, top: 150, seed: 421);
            Wastes.Mesa(c, left: 862, right: 884, top: 112, seed: 422);
            new Dunes(Height: 76, Waves: 2, FarEdge: 200, Rise: .14f, Ripples: 0, Seed: 111).Paint(c, DesertRamps.Sand);
        }),
        Middle = Wastes.Tile("bg_mid_desert", height: 138, c =>
        {
            Bridge(c);
            // The feet stand at height 20, low enough for the dunes painted below to bury them.
            foreach (var (x, high) in ((int, int)[])[(760, 96), (796, 128), (840, 110), (884, 78)]) Column(c, V(x, 20), high);
            DesertDecor.RibCage(c, V(1090, 20), count: 6, gap: 15, height: 84, thick: 4, DesertRamps.Bone);
            new Dunes(Height: 62, Waves: 2, FarEdge: 140, Rise: .1f, Ripples: 0, Seed: 407).Paint(c, DesertRamps.Sand);
            new Dunes(Height: 32, Waves: 3, FarEdge: 90, Rise: .1f, Ripples: 6, Seed: 419).Paint(c, DesertRamps.Sand);
        }),
        Near = Wastes.Tile("bg_near_desert", height: 104, c =>
        {
            new Dunes(Height: 80, Waves: 2, FarEdge: 190, Rise: .06f, Ripples: 5, Seed: 322) { LongSlopeShare = .72f }.Paint(c,
                DesertRamps.Sand);
            new Dunes(Height: 24, Waves: 3, FarEdge: 70, Rise: .1f, Ripples: 4, Seed: 107).Paint(c, DesertRamps.Sand);
            Pan(c, V(556, 0), half: 104, high: 19);
            Pan(c, V(930, 0), half: 70, high: 14);
        });

    /// <summary>
    /// A hanging bridge that leads nowhere any more: the road breaks off beyond both towers, and the cables hang loose.
    /// </summary>
    static void Bridge(Canvas c)
    {
        // The hangers and the main cables both use this sag; with separate values the hangers
        // would miss the cable.
        const float road = 84, sag = 26;
        var ramp = Ramp.Rock;
        Vector2 left = V(56, 126), right = V(166, 132);   // the towers' tops
        for (int x = 68; x < 160; x += 11)
        {
            float t = (x - left.X) / (right.X - left.X);
            // A hanger rises from the road to a parabola below the line between the tower tops,
            // deepest halfway. At x = 112, t is about .51: 129 less 26 puts its top near 103, 19
            // above the road.
            c.Line(V(x, road), V(x, float.Lerp(left.Y, right.Y, t) - 4 * sag * t * (1 - t)), ramp, Tone.Outline);
        }
        // The counter serves twice: it lowers the second cable by a pixel and gives it another
        // tone.
        for (int i = 0; i < 2; i++) c.Line(left - V(0, i), right - V(0, i), ramp, i, sag);
        c.Line(left, V(26, 90), ramp, Tone.Outline, sag: 7);
        c.Line(right, V(192, 92), ramp, Tone.Outline, sag: 7);
        c.Paint(Slab(V(24, road - 6), V(28, road - 3), V(26, road), V(197, road), V(193, road - 2), V(196, road - 6)), ramp,
            Relief.Strong);
        // Bars that hang out of the road's right end.
        for (int i = 0; i < 3; i++) c.Line(V(195 - i, road - 3), V(202 - i * 4, road - 14 - i * 3), ramp, Tone.Outline, sag: -1);
        foreach (var top in (Vector2[])[left, right])
        {
            c.Paint(Slab(V(top.X + 3, 0), V(top.X + 2, top.Y - 3), V(top.X + 6, top.Y - 3), V(top.X + 9, 0)), ramp.Darker(1),
                Relief.Strong);
            c.Paint(Slab(V(top.X - 8, 0), V(top.X - 5, top.Y), V(top.X - 1, top.Y), V(top.X - 2, 0)), ramp, Relief.Strong);
            // These heights are fixed, and the highest bar reaches 118, so both tower tops must
            // stay above that.
            foreach (int y in (int[])[30, 96, 114]) c.Paint(Box(top.X - 6, y, 12, 4), ramp, Relief.Strong);
        }
    }

    /// <summary>A pillar of a temple that the sand has swallowed to its shoulders.</summary>
    static void Column(Canvas c, Vector2 foot, float high)
    {
        // The shaft stops 14 short of the full height, leaving room for the flare and the slab on
        // top.
        c.Paint(Drum(foot.X - 6, foot.Y, 13, high - 14), DesertRamps.Bone.Darker(1), Relief.None);
        for (int y = 12; y < high - 14; y += 17) c.Line(foot + V(-6, y), foot + V(6, y), DesertRamps.Bone, Tone.Shadow);
        c.Paint(Slab(foot + V(-6, high - 14), foot + V(-12, high - 6), foot + V(12, high - 6), foot + V(7, high - 14)),
            DesertRamps.Bone.Darker(1));
        c.Paint(Box(foot.X - 13, foot.Y + high - 6, 27, 5), DesertRamps.Bone);
    }

    /// <summary>A salt flat: white crust in many-sided plates, flatter with distance.</summary>
    static void Pan(Canvas c, Vector2 at, float half, float high)
    {
        for (int x = (int)-half; x < half; x++)
            for (int y = 0; y < high; y++)
            {
                // The rim is half an ellipse, narrowing upwards, with a ragged shift per row that
                // is equal on both sides. As y stays below high, the root never gets a negative
                // number.
                float far = y / high, edge = half * MathF.Sqrt(1 - far * far) + (Noise.At(y * .4f, 0, seed: 201) - .5f) * 16;
                if (MathF.Abs(x) > edge) continue;
                // Plates shrink with distance: 28 pixels wide at the bottom, about 12 towards the
                // top. The rows crowd together too, and 1.3 keeps the divisor above .3.
                float u = x * (1 + far * 1.4f) / 28, v = 2.2f / (1.3f - far), first = 9, second = 9;
                for (int i = 0; i < 9; i++)   // finds the two nearest plates; each cell has the middle of one
                {
                    // The counter walks the three by three cells around the point: i = 5 gives the
                    // cell to the right.
                    int cx = (int)MathF.Floor(u) + i % 3 - 1, cy = (int)MathF.Floor(v) + i / 3 - 1;
                    float d = Vector2.Distance(V(u, v),
                        V(cx + Noise.Hash(cx, cy, seed: 202), cy + Noise.Hash(cx, cy, seed: 203)));
                    (first, second) = d < first ? (d, first) : (first, Math.Min(second, d));
                }
                // Nearly equal distances mean a seam between two plates. That test must precede
                // the one for bright middles: .30 and .35 make a seam, though .30 alone would be
                // bright.
                c.Dot(at.X + x, at.Y + y, DesertRamps.Salt,
                    MathF.Abs(x) > edge - 3 ? Tone.Base : second - first < .07f ? Tone.Base : first < .35f ? Tone.High
                    : Tone.Lit);
            }
    }
}
