/*
 * Builds the islands' ground decoration as a table of sheets: plants that sway through a strip of
 * frames, and lying things drawn in a single one. Each entry hands its size and a painting
 * callback to Swaying or Still, which put x 0 at the middle of the foot, with y counting upwards.
 * Later strokes cover earlier ones, so their order is the depth. Moss looks for pixels already on
 * the canvas and therefore has to run after Stones.
 */
using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.IslandsRamps;
using static Tarnwel.Art.MeadowRamps;

namespace Tarnwel.Art;

/// <summary>Grass, flowers and stones of the islands, and what the last storm has thrown up.</summary>
static class DecorIslands
{
    public static readonly Sheet[] All =
    [
        Swaying("islands_tussock_a", 38, 18, seed: 41, pen =>
        {
            pen.Fan(first: 0, count: 10, middle: 0, half: 7, high: 14, spread: .9f, DarkGreen, broad: .3f);
            // Starting at 20 keeps these blades clear of the first fan's numbers, because the
            // number decides how a blade sways.
            pen.Fan(first: 20, count: 9, middle: 1, half: 5, high: 11, spread: 1, FreshGreen, broad: .4f);
        }),
        Swaying("islands_tussock_b", 30, 13, seed: 42, pen =>
        {
            pen.Fan(first: 0, count: 8, middle: 0, half: 5, high: 10, spread: 1.1f, DarkGreen, broad: .3f);
            pen.Fan(first: 20, count: 7, middle: -1, half: 4, high: 8, spread: 1.1f, Sage, broad: .4f);
        }),
        Swaying("islands_tussock_c", 42, 25, seed: 43, pen =>
        {
            pen.Fan(first: 0, count: 11, middle: 0, half: 8, high: 15, spread: .9f, DarkGreen, broad: .4f);
            pen.Fan(first: 20, count: 8, middle: 0, half: 5, high: 12, spread: 1, Sage, broad: .4f);
            foreach (int i in (int[])[0, 1, 2])
                pen.GrassEar(number: 40 + i, x: i * 4 - 4, high: 21 - i * 3, lean: i * .6f - .4f, Reed, MeadowRamps.RipeGrass, length: 7);
        }),
        Swaying("islands_bloom_a", 32, 18, seed: 44, pen =>
        {
            pen.Fan(first: 0, count: 9, middle: 0, half: 6, high: 8, spread: 1.2f, FreshGreen, broad: .4f);
            // Every second stalk loses four pixels, so the heights run 13, 9, 13, 9 at x -6, -2,
            // 2, 6.
            foreach (int i in (int[])[0, 1, 2, 3])
                pen.Stalk(number: 20 + i, x: i * 4 - 6, high: 13 - i % 2 * 4, lean: i * .35f - .5f,
                    DarkGreen, Cornflower, ".4.", "4o3", ".3.");
        }),
        Swaying("islands_bloom_b", 30, 16, seed: 45, pen =>
        {
            pen.Fan(first: 0, count: 8, middle: 0, half: 6, high: 7, spread: 1.2f, Sage, broad: .4f);
            foreach (int i in (int[])[0, 1, 2])
                pen.Stalk(number: 20 + i, x: i * 5 - 5, high: 11 - i % 2 * 4, lean: i * .5f - .5f,
                    DarkGreen, Daisy, ".4.4.", "4.o.4", ".4.4.");
        }),
        Swaying("islands_sedge", 34, 31, seed: 46, pen =>
        {
            pen.Fan(first: 0, count: 7, middle: 0, half: 4, high: 26, spread: .5f, Reed, broad: .3f);
            pen.Fan(first: 20, count: 8, middle: 0, half: 6, high: 13, spread: .9f, DarkGreen, broad: .4f);
        }),
        Still("islands_pebbles_a", 32, 9, c => { Stones(c, SeaRock, seed: 47, (-9, 3), (1, 5), (10, 2.6f)); Moss(c, seed: 47); }),
        Still("islands_pebbles_b", 34, 15, c => { Stones(c, SeaRock, seed: 48, (4, 8.4f), (-8, 4.6f)); Moss(c, seed: 48); }),
        Still("islands_driftwood", 46, 14, c =>
        {
            c.Paint(Capsule(V(4, 4), V(11, 11), 1.6f, .8f), WoodRamps.Heartwood.Darker(1), Relief.Strong);
            // The trunk covers the root of the darker branch painted before it; the branch that
            // follows lies in front.
            c.Paint(Capsule(V(-18, 2), V(16, 4), 3, 1.8f), WoodRamps.Heartwood, Relief.Strong);
            c.Paint(Capsule(V(-8, 3), V(-14, 9), 1.4f, .7f), WoodRamps.Heartwood, Relief.Soft);
            c.Seam(V(-12, 2), V(9, 3));
        }),
        Still("islands_shell", 22, 12, c =>
        {
            IslandsGround.Shell(c, V(-1, 4), 5, DesertRamps.Bone);
            c.Paint(Ball(V(7, 1.4f), 2.4f, 2), Sand.Brighter(1), Relief.Strong);
        }),
        Still("islands_float", 26, 15, c =>
        {
            c.Line(V(-11, 1), V(0, 4), Rope, Tone.Lit, sag: 2);
            c.Paint(Ball(V(3, 6), 6.4f), RelicRamps.Red, Relief.Strong);
            // Intersecting the band with the same ball trims it to the round outline; the box
            // alone is wider than the float.
            c.Paint(Ball(V(3, 6), 6.4f).And(Box(-4, 4.5f, 14, 3)), RelicRamps.White, Relief.None);
            c.Paint(Box(2, 12, 3, 2), Ramp.SteelDark, Relief.Strong);
        }),
        Still("islands_clover", 40, 8, c =>
        {
            for (int x = -18; x < 18; x++)
            {
                // The last factor flattens the patch towards its ends: 1 at x 0, but about .02 at
                // x -18, where x * x is 324. Beyond 18 columns it would turn negative, so a wider
                // patch needs a larger divisor than 330.
                float high = 1 + 5 * Noise.At(x * .5f, 0, seed: 49) * (1 - x * x / 330f);
                // With high at 4.2, rows 0 to 2 are dark, row 3 is fresh green in the base tone
                // and row 4 is fresh and lit.
                for (int y = 0; y < high; y++)
                    c.Dot(x, y, y < high - 2 ? DarkGreen : FreshGreen, y < high - 1 ? Tone.Base : Tone.Lit);
                if (Noise.Roll(x, 1, seed: 49) < .16f) c.Dot(x, high, Daisy, Tone.Lit);
            }
        }),
    ];

    /// <summary>Green on whatever faces the sky.</summary>
    static void Moss(Canvas c, int seed)
    {
        for (int x = -16; x < 16; x++)
            for (int y = 16; y > 1; y--)
                if (c.Has(V(x, y)))
                {
                    // The tone falls by one with each pixel of depth. A noise value of .5 gives a
                    // limit of 1.5, hence two pixels in tones 4 and 3.
                    for (int deep = 0; deep < 3 * Noise.At(x * .3f, 0, seed); deep++)
                        c.Dot(x, y - deep, IslandsRamps.Turf, 4 - deep);
                    // Only the topmost painted pixel of a column counts as facing the sky, so the
                    // search ends there.
                    break;
                }
    }
}
