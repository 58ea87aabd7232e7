/*
 * Describes six sheets of dead plants and rocks, each with a painter that draws one frame from its
 * number. That number, in places shifted by 20 to 80, also seeds the noise, so sheets that share a
 * painter get different plants. The painters work around x = 0 with the ground near y = 0. Middle
 * shares out its frames among Spruce, Rocks and Shrub, and Mask runs Middle again to get matching
 * outlines.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>The dead forest's shrubs, rocks and farther trees. What stands in the fog is little more than an outline.</summary>
static class DeadWood
{
    /// <summary>
    /// The remainder is taken before the subtraction: frame 7 of forest_far is 300 - 77 % 70 = 293
    /// high.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Of("forest_shrub", 320, 120, frames: 5,
            (c, i) => Shrub(c, i, high: 62, half: 40, i % 2 == 0 ? Rind : Ash), outlined: true),
        Of("forest_far", 440, 330, frames: 10, (c, i) => Silhouette(c, i + 20, 300 - i * 11 % 70, thick: 10)),
        Of("forest_far2", 440, 330, frames: 10, (c, i) => Silhouette(c, i + 40, 310 - i * 13 % 90, thick: 6)),
        Of("forest_farshrub", 320, 130, frames: 8, (c, i) => Shrub(c, i + 60, high: 66, half: 50, Ash)),
        Of("forest_mid", 160, 200, frames: 24, Middle),
        Of("forest_mid_fog", 160, 200, frames: 24, Mask),
    ];

    static Sheet Of(string name, int w, int h, int frames, Action<Canvas, int> paint, bool outlined = false) =>
        new(name, w, h, frames, foot: (w / 2, 2), paint, outlined: outlined);

    /// <summary>Eight spruces, eight rocks and eight bushes: the game picks them by these numbers (ForestKit).</summary>
    static void Middle(Canvas c, int i)
    {
        // Heights run from 120 to 189, which stays below the frame's 200; frame 4 gets 120 + 92 %
        // 70 = 142.
        if (i < 8) Spruce(c, i, 120 + i * 23 % 70);
        else if (i < 16) Rocks(c, i);
        else Shrub(c, i + 80, high: 30, half: 24, Rind);
    }

    /// <summary>The mask of the middle row, all in the palest tone: the game tints it.</summary>
    static void Mask(Canvas c, int i)
    {
        // The same number must go to Middle, or the mask would not fit its frame in forest_mid.
        Middle(c, i);
        c.PaintMaskOf(c);
    }

    /// <summary>A crooked stem with a few limbs high up, so that the fog shows between the trees.</summary>
    static void Silhouette(Canvas c, int seed, float high, float thick)
    {
        // Lean grows with the square of t and the wobble with t, so the foot stays at x = 0.
        float lean = (Noise.Roll(seed, 1) - .5f) * 60;

        // Place of the stem at a share t of its height. Girth is half its width there.
        Vector2 Stem(float t) => V(lean * t * t + (Noise.At(t * 5, seed) - .5f) * 22 * t, high * .9f * t - 2);
        void Stroke(Vector2 a, Vector2 b, float ra, float rb) =>
            c.Paint(Capsule(a, b, ra, rb).Flat(), Ramp.Rock.Darker(1), Relief.None);
        for (int i = 0; i < 12; i++) Stroke(Stem(i / 12f), Stem((i + 1) / 12f), Girth(i / 12f), Girth((i + 1) / 12f));
        for (int i = 0; i < 6; i++)
        {
            float t = .36f + i * .1f + Noise.Hash(seed, i) * .06f;
            // The sides alternate, and higher limbs are shorter and steeper.
            Fork(Stem(t), MathF.PI / 2 + ((i + seed) % 2 * 2 - 1) * (1.15f - t * .5f), 46 - t * 26, Girth(t) * .55f);
        }

        // The flare at the foot applies at exactly t = 0, so it widens just the lower end of the
        // first piece: with thick 10, 15.7 against about 9.9 one piece up.
        float Girth(float t) => .7f + thick * (1 - t) + (t == 0 ? thick * .5f : 0);
        void Fork(Vector2 from, float angle, float far, float r)
        {
            var to = from + Toward(angle) * far;
            if (r < .9f) c.Line(from, to, Ramp.Rock, Tone.Shadow);
            else Stroke(from, to, r, r * .7f);
            // Ends the recursion, since both forks shorten far: 36 goes 26, 19, 13.4, 9.7 along
            // the longer one.
            if (far < 13) return;
            float luck = Noise.Hash((int)to.X, (int)to.Y, seed);
            Fork(to, float.Lerp(angle, MathF.PI / 2, .5f) + luck * .4f - .2f, far * .72f, r * .7f);
            // This fork turns away from upright, while the one above bends halfway back to it.
            Fork(to, angle + (angle < MathF.PI / 2 ? -.5f : .5f) * (.4f + luck), far * .5f, r * .45f);
        }
    }

    static void Shrub(Canvas c, int seed, float high, float half, Ramp ramp)
    {
        var brush = new TreeBrush(c, ramp, seed);
        for (int i = 0; i < 7; i++)
        {
            float across = i / 3f - 1;
            // Stems fan outwards from a narrow foot. At these heights they start thicker than the
            // 1.2 below which Twig draws plain lines.
            brush.Twig(ramp, V(across * half * .4f, -1), MathF.PI / 2 - across * .9f, high * (.5f + Noise.Hash(i, seed) * .35f),
                1.4f + high / 50);
        }
        foreach (float x in (float[])[-half * .6f, 3, half * .7f]) TreeBrush.Tuft(c, V(x, 0));
    }

    /// <summary>A spruce with drooping boughs, of which almost every third is bare.</summary>
    static void Spruce(Canvas c, int seed, float high)
    {
        c.Paint(Capsule(V(0, -2), V(0, high - 2), 3, .6f), Ash.Darker(1), Relief.None);
        for (float y = 30; y < high - 6; y += 9)
            foreach (int side in (int[])[-1, 1])
            {
                float luck = Noise.Hash((int)y, side, seed), reach = (high - y) * .24f * (.7f + luck * .6f) + 4;
                c.Line(V(0, y), V(side * reach, y - reach * .3f), Ash, Tone.Shadow, sag: 2);
                // The same luck sets the reach, so bare boughs are also the shorter ones.
                if (luck < .3f) continue;
                for (int x = 1; x < reach; x++)
                {
                    // The term 8t(1 - t) peaks at 2, matching the sag of the bough's line, so the
                    // needles follow it.
                    float t = x / reach, top = y - reach * .3f * t - 8 * t * (1 - t) + 1;
                    float hangs = (3 + 8 * Noise.Hash(x / 2, (int)y, seed)) * (1.1f - t * t);
                    c.Line(V(side * x, top), V(side * x, top - hangs), Lichen, Tone.Shadow);
                    c.Dot(side * x, top, Lichen, side < 0 ? Tone.Lit : Tone.Base);
                }
            }
    }

    static void Rocks(Canvas c, int seed)
    {
        var p = new Piece(-80, 0, 160, 60, seed: seed);
        var stone = new Bedrock(BiomeSuffix: "", Ash, Lichen, Covered: .5f);
        for (int i = 0; i < 4; i++)
        {
            // Later crags are smaller but scatter wider, from 15 pixels either way to 48.
            float size = 28 - i * 6 + Noise.Hash(i, seed) * 8;
            stone.Crag(p, (Noise.Hash(i, seed, seed: 1) - .5f) * (30 + i * 22), half: size * .8f, high: size * 1.1f,
                lean: Noise.Hash(i, seed, seed: 2) * .6f - .3f);
        }
        p.Dust(amount: .6f, Lichen, splash: 7);
        p.Put(c);
    }
}
