/*
 * Builds two arrays of small sheets: still ones of one frame, and swaying ones with a frame for
 * each step of a gust. Still and Swaying wrap a painter in a Sheet, and painters work around x = 0
 * with the ground at y = 0. Blades, Reeds and Thorns hand the gust's moment, in radians, to Lean,
 * which returns the shift for a height. It is never negative, so gusts push to the right, the way
 * the mounds' short slopes face. Fixed seeds keep a plant's shape the same from frame to frame.
 */
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What lies and grows along the edge of the ground, in the wastes and in the desert. Stalks bend in gusts that run through them
/// from the root up; a strip of frames is one such gust.
/// </summary>
static class GroundDecor
{
    const int Gust = 16;

    /// <summary>
    /// Each call has a seed of its own, or pieces by the same painter would share their
    /// irregularities.
    /// </summary>
    public static readonly Sheet[]
        Wastes =
        [
            Still("decor_mound_a", 34, 8, c => Mound(c, 15, 6, 1, Ramp.Dust)),
            Still("decor_mound_b", 26, 7, c => Mound(c, 11, 5, 2, Ramp.Dust)),
            Still("decor_mound_c", 46, 11, c => { Mound(c, 21, 8, 3, Ramp.Dust); Stones(c, 3, 12, 2.6f, Ramp.Soil, 7); }),
            Swaying("decor_grass_a", 26, 14, (c, t) => Blades(c, t, 7, 8, 10, 11, Ramp.Dust)),
            Swaying("decor_grass_b", 20, 11, (c, t) => Blades(c, t, 5, 6, 7, 12, Ramp.Dust)),
            Swaying("decor_grass_c", 28, 17, (c, t) => { Blades(c, t, 6, 8, 13, 13, Ramp.Bark); Blades(c, t, 4, 5, 8, 14, Ramp.Leaf); }),
            Swaying("decor_reed_a", 24, 32, (c, t) => Reeds(c, t, 4, 26, 15, Ramp.Bark)),
            Swaying("decor_reed_b", 18, 26, (c, t) => Reeds(c, t, 3, 20, 16, Ramp.Bark)),
            Still("decor_pebbles_a", 24, 7, c => Stones(c, 5, 18, 2.4f, Ramp.Soil, 17)),
            Still("decor_pebbles_b", 18, 8, c => Stones(c, 3, 10, 3.6f, Ramp.Rock, 18)),
            Still("decor_chip_a", 20, 9, c =>
            {
                c.Paint(Slab(V(-7, 0), V(-5, 4), V(3, 6), V(6, 0)), Ramp.SteelDark, 1, Join.Deep);
                c.Rivets(V(-3, 3), V(2, 4));
            }),
            Still("decor_chip_b", 18, 12, c =>
            {
                c.Paint(Ring(V(0, 2), 6, 3.4f), Ramp.Copper, -1);
                c.Line(V(5, 0), V(7, 9), Ramp.SteelDark, 2);
            }),
        ],
        Desert =
        [
            Still("decor_desert_mound_a", 38, 8, c => Mound(c, 17, 6, 21, DesertRamps.Sand)),
            Still("decor_desert_mound_b", 28, 6, c => Mound(c, 12, 4, 22, DesertRamps.Sand)),
            Still("decor_desert_mound_c", 52, 12, c => Mound(c, 24, 9, 23, DesertRamps.Sand)),
            Swaying("decor_desert_thorn_a", 26, 14, (c, t) => Thorns(c, t, 5, 10, 31)),
            Swaying("decor_desert_thorn_b", 20, 11, (c, t) => Thorns(c, t, 4, 7, 32)),
            Swaying("decor_desert_thorn_c", 30, 18, (c, t) => Thorns(c, t, 7, 14, 33)),
            Swaying("decor_desert_reed_a", 24, 30, (c, t) => Reeds(c, t, 4, 24, 34, DesertRamps.Wool)),
            Swaying("decor_desert_reed_b", 18, 24, (c, t) => Reeds(c, t, 3, 18, 35, DesertRamps.Wool)),
            Still("decor_desert_pebbles_a", 24, 7, c => Stones(c, 5, 18, 2.2f, DesertRamps.Clay, 36)),
            Still("decor_desert_pebbles_b", 18, 8, c => Stones(c, 3, 10, 3.4f, DesertRamps.Sand, 37)),
            Still("decor_desert_bone", 26, 11, c =>
            {
                for (int i = 0; i < 3; i++) c.Paint(DesertForms.Horn(V(-7 + i * 6, 0), V(-8 + i * 6, 8 - i), V(-2 + i * 6, 8 - i * 2), 1.3f, .7f), DesertRamps.Bone);
            }),
            Still("decor_desert_shell", 16, 9, c => IslandsGround.Shell(c, V(0, 3), 4.4f, DesertRamps.Bone)),
        ];

    static Sheet Still(string name, int wide, int high, Action<Canvas> paint) => new(name, wide, high, 1, (wide / 2, 0), (c, _) => paint(c), outlined: false);

    /// <summary>
    /// Frame 16 would be a full turn, the same moment as frame 0, so the strip loops without a
    /// jump. That holds because the moment is used only inside Lean's sine.
    /// </summary>
    static Sheet Swaying(string name, int wide, int high, Action<Canvas, float> paint) =>
        new(name, wide, high, Gust, (wide / 2, 0), (c, frame) => paint(c, frame * MathF.Tau / Gust), outlined: false);

    /// <summary>Blown together against nothing in particular: long to windward, short behind.</summary>
    static void Mound(Canvas c, float half, float high, int seed, Ramp ramp)
    {
        for (int x = (int)-half; x < half; x++)
        {
            // The height climbs until t = .62 and falls over the remaining .38. For half 15 the
            // crest is at −15 + .62 · 30 = 3.6, right of the middle.
            float t = (x + half) / (2 * half), top = high * (t < .62f ? Noise.Ease(t / .62f) : Noise.Ease((1 - t) / .38f)) * (.8f + .4f * Noise.At(x * .3f, 0, seed));
            // The rim is tested first, so the top one or two dots of a column stay bright even on
            // the short slope.
            for (int y = 0; y < top; y++) c.Dot(x, y, ramp, y > top - 1.5f ? 4 : t > .66f ? 2 : y < 2 ? 2 : 3);
        }
    }

    static void Stones(Canvas c, int count, float spread, float size, Ramp ramp, int seed)
    {
        for (int i = 0; i < count; i++)
        {
            float r = size * (.6f + .7f * Noise.Hash(i, 1, seed));
            c.Paint(Pod(V((Noise.Hash(i, 2, seed) - .5f) * spread, r * .4f), r * 1.5f, r, 2.6f), ramp, 1, Join.Deep);
        }
    }

    /// <summary>How far a stalk leans at this moment, at a share of its height.</summary>
    static float Lean(float moment, int seed, int stalk, float up) =>
        up * up * (1.6f + 1.5f * MathF.Sin(moment - up * 1.2f - Noise.Hash(stalk, 9, seed) * 1.6f));

    static void Blades(Canvas c, float moment, int count, float spread, float high, int seed, Ramp ramp)
    {
        for (int i = 0; i < count; i++)
        {
            // From −1 for the leftmost blade to 1 for the rightmost. This needs at least two
            // blades: with one, 0 / 0 gives NaN and the loop below draws nothing.
            float side = (i / (count - 1f) - .5f) * 2, h = high * (1 - .45f * MathF.Abs(side)) * (.7f + .3f * Noise.Hash(i, 1, seed));
            for (float y = 0; y < h; y++)
            {
                // A share of the tuft's height, not of this blade's, so short blades bend less: at
                // .55, Lean's square leaves about .3 of the full swing.
                float up = y / high;
                c.Dot(side * spread * (.4f + .9f * up) + Lean(moment, seed, i, up), y, ramp, y > h - 2 ? 4 : side < -.2f ? 3 : side > .4f ? 1 : 2);
            }
        }
    }

    static void Reeds(Canvas c, float moment, int count, float high, int seed, Ramp ramp)
    {
        for (int i = 0; i < count; i++)
        {
            float root = (i - count / 2f + .5f) * 3, h = high * (.6f + .4f * Noise.Hash(i, 1, seed));
            for (float y = 0; y < h; y++)
            {
                // Lean already grows with the square of up, and the factor outside makes it a
                // cube: halfway up, the swing is an eighth of that at the top.
                float up = y / high, x = root + (root * .4f + Lean(moment, seed, i, up) * 1.2f) * up;
                // Five or six rows get a second, darker dot on the right; the topmost row stays
                // thin as a tip.
                bool head = y > h - 7 && y < h - 1;
                c.Dot(x, y, ramp, head ? 3 : 2);
                if (head) c.Dot(x + 1, y, ramp, 1);
            }
        }
    }

    /// <summary>Crooked twigs, each with a thorn or two.</summary>
    static void Thorns(Canvas c, float moment, int count, float high, int seed)
    {
        for (int i = 0; i < count; i++)
        {
            float way = (i / (count - 1f) - .5f) * 2, h = high * (.6f + .4f * Noise.Hash(i, 1, seed));
            for (float y = 0; y < h; y++)
            {
                // The cast binds before the division, so the kink changes every third row and not
                // in each. An outer twig spreads from 2 pixels at the root to 2 + 13 · .7 = 11.1
                // at row 13, before wind and kink.
                float up = y / high, x = way * (2 + y * .7f) + Lean(moment, seed, i, up) * .7f + (Noise.Hash(i, (int)y / 3, seed) - .5f) * 2;
                c.Dot(x, y, Ramp.Bark, y > h - 2 ? 4 : i % 2 == 0 ? 1 : 2);
                // Rows 3, 7 and 11 bear a thorn one row higher, on the left of even twigs and the
                // right of odd ones.
                if ((int)y % 4 == 3) c.Dot(x + (i % 2 * 2 - 1), y + 1, Ramp.Bark, 3);
            }
        }
    }
}
