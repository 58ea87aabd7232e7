/*
 * Turns each variant n of each kind into four sheets, healthy, sick, withering and dry, by handing
 * MeadowPen.Sheets a callback that it runs anew for each frame. The callback paints the clod, then
 * calls the kind's method, where n picks colours, counts and lengths. These methods keep no state:
 * chance comes from the pen's fixed seed, so a plant has the same shape in all its frames. They
 * name healthy colours, and MeadowPen.Dot swaps them when the plant is ill. Within a plant, stalks
 * and blades need different numbers, or they would share their random values.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;

namespace Tarnwel.Art;

/// <summary>
/// What stands out of the meadow's grass: nine kinds of plant, several of each. Stalks and blades have numbers, such as 30, by
/// which the pen shapes and sways each in its own way.
/// </summary>
static class MeadowFlowers
{
    /// <summary>Blossoms from above: digits are tones of the petals, "o" is the eye (see MeadowPen.Head).</summary>
    static readonly string[]
        Star = [".4.4.", "43o32", ".323."],
        Cup = ["4.4.3", "44332", ".3o2.", "..1.."],
        Round = [".443.", "43o32", "43o22", ".322."],
        Small = [".4.", "3o2", ".2."],
        Ball = [".4.4.", "44343", ".3o3.", "33.32", "..2.."];

    /// <summary>
    /// Bloom indexes this with n from 0 to 6, so its count in Sheets must not exceed the entries
    /// here; Rosette takes just the petals of the first five. The shapes must stay declared above,
    /// because static fields are initialised in textual order and this one copies their references.
    /// </summary>
    static readonly (Ramp Petal, Ramp Eye, string[] Shape)[] blossoms =
    [
        (Daisy, Gold, Round), (Poppy, Ramp.Bark, Cup), (Gold, Poppy, Round), (Cornflower, Daisy, Star),
        (Daisy, Gold, Star), (Gold, Gold, Cup), (Cornflower, Gold, Round),
    ];

    /// <summary>
    /// Kinds that share a first letter, such as rose and reed, get different seeds only through
    /// their heights: 114 * 16 against 114 * 29.
    /// </summary>
    public static readonly Sheet[] Sheets =
    [
        .. Kind("bloom", count: 7, wide: 24, high: 24, sink: 2, Bloom),
        .. Kind("rose", count: 5, wide: 26, high: 16, sink: 2, Rosette),
        .. Kind("spike", count: 5, wide: 22, high: 26, sink: 2, Spike),
        .. Kind("moss", count: 5, wide: 22, high: 12, sink: 3, Moss),
        .. Kind("puff", count: 5, wide: 24, high: 24, sink: 2, Puff),
        .. Kind("fern", count: 5, wide: 34, high: 20, sink: 2, Fern),
        .. Kind("sedge", count: 5, wide: 32, high: 21, sink: 2, Sedge),
        .. Kind("vine", count: 5, wide: 28, high: 20, sink: 3, Vine),
        .. Kind("reed", count: 5, wide: 26, high: 29, sink: 2, Reed),
    ];

    /// <param name="high">Height of the picture. The plants' random shapes depend on it, too.</param>
    /// <param name="sink">Pixels of the picture that lie below the ground.</param>
    static IEnumerable<Sheet> Kind(string name, int count, int wide, int high, int sink, Action<MeadowPen, int> plant) =>
        Enumerable.Range(0, count).SelectMany(n =>
            MeadowPen.Sheets($"{name}{n + 1}", wide, high, sink, seed: name[0] * high + n, pen =>
            {
                // The clod reaches down sink rows at most, which is all the room the picture has
                // below the ground line.
                pen.Roots(half: 2, sink);
                plant(pen, n);
            }));

    /// <summary>
    /// Draws up to three stalks side by side, and returns the points of each from the root to the tip. The last is the tallest.
    /// </summary>
    static IEnumerable<Vector2[]> Stalks(MeadowPen pen, int count, float high, Ramp ramp)
    {
        // Runs lazily: a stalk is painted when the caller asks for it, and the caller's blossom
        // goes on before the next stalk. Counting down therefore puts the tallest stalk over the
        // shorter ones and their blossoms.
        for (int i = count - 1; i >= 0; i--)
        {
            float side = i == 0 ? 0 : i == 1 ? 1 : -1;
            var way = pen.StalkPath(i, V(side * 2, 0), length: high * (1 - .2f * i), lean: side * .25f,
                curl: (pen.Chance(i, 2) - .5f) * .5f, sway: .8f);
            foreach (var at in way) pen.Dot(at, ramp, Tone.Base);
            yield return way;
        }
    }

    static void Leaves(MeadowPen pen, Vector2 at, Ramp ramp)
    {
        pen.Blade(30, at, length: 5, lean: -.7f, curl: -.6f, ramp, broad: .7f);
        pen.Blade(31, at - V(0, 1), length: 5, lean: .7f, curl: .6f, ramp, broad: .7f);
    }

    static void Bloom(MeadowPen pen, int n)
    {
        var (petal, eye, shape) = blossoms[n];
        // The stalks are 100, 80 and 60 percent of the height, so only a third one falls to 12
        // points or fewer and gets the small blossom. For n = 1 they have 19, 15 and 11 points.
        foreach (var way in Stalks(pen, count: 1 + (n + 1) % 3, 16 + n * 3 % 5, Ramp.Leaf))
            pen.Head(way[^1], petal, eye, way.Length > 12 ? shape : Small);
        Leaves(pen, V(0, 5), FreshGreen);
    }

    /// <summary>A low bush of broad leaves, set with small blossoms.</summary>
    static void Rosette(MeadowPen pen, int n)
    {
        pen.Fan(first: 0, count: 7, middle: 0, half: 3, high: 12, spread: 1.3f, DarkGreen, broad: .9f);
        pen.Fan(first: 10, count: 5, middle: 0, half: 2, high: 9, spread: 1.5f, n % 2 == 0 ? Sage : FreshGreen, broad: .9f);
        for (int i = 0; i < 3; i++)
        {
            // StalkPath only computes points, so these blossoms hover over the leaves without a
            // visible stalk. Numbers from 20 keep clear of the fans' 0 to 6 and 10 to 14.
            var way = pen.StalkPath(20 + i, V(0, 0), length: 9 + 4 * pen.Chance(i, 3), lean: (i - 1) * .5f, curl: 0, sway: .5f);
            pen.Head(way[^1], blossoms[n].Petal, Gold, Small);
        }
    }

    static void Spike(MeadowPen pen, int n)
    {
        var ramp = n % 3 == 1 ? Gold : n == 2 ? Daisy : Cornflower;
        // The spike tapers. With 20 points, blossoms start at point 12: three pixels wide up to
        // 14, two up to 17, and one at the tip. A sick plant loses the third pixel.
        foreach (var way in Stalks(pen, count: 2 + n % 2, 20 + n, Sage))
            for (int i = way.Length * 3 / 5; i < way.Length; i++)
            {
                pen.Dot(way[i], ramp, i > way.Length - 3 ? Tone.High : Tone.Base);
                if (i < way.Length - 2) pen.Dot(way[i] + V(i % 2 * 2 - 1, 0), ramp, i % 2 == 0 ? Tone.Lit : Tone.Shadow);
                if (i < way.Length - 5 && pen.IsHealthy)
                    pen.Dot(way[i] - V(i % 2 * 2 - 1, 0), ramp, i % 2 == 0 ? Tone.Base : Tone.High);
            }
        Leaves(pen, V(0, 3), Sage);
    }

    /// <summary>A cushion from which capsules rise on threads.</summary>
    static void Moss(MeadowPen pen, int n)
    {
        float half = 6 + n % 3, high = (5 + n % 2) * (1 - .4f * (pen.Wilt ?? 0));
        // Painted before the cushion, which then covers the parts of the threads within its reach.
        for (int i = 0; i < 4; i++)
            pen.Dot(pen.Blade(i, V(i * 3 - 4, 3), length: 5 + 3 * pen.Chance(i, 1), lean: 0, curl: .3f, RipeGrass)[^1], Poppy,
                Tone.Lit);
        for (float x = -half; x <= half; x++)
        {
            // The 2 added under the fraction keeps the root above zero at the rim, so that the
            // outermost columns still get a pixel.
            float top = high * MathF.Sqrt(1 - x * x / (half * half + 2)) + pen.Chance((int)x, 2);
            for (int y = 0; y < top; y++)
            {
                int tone = y > top - 2 ? 4 : y > 1 ? 3 : 2;
                // Asking from y + 9 upwards keeps the specks independent of question 2, which sets
                // the column's height.
                bool shaded = x > 2 || pen.Chance((int)x, y + 9) < .2f;
                pen.Dot(V(x, y), FreshGreen, shaded ? tone - 1 : tone);
            }
        }
    }

    static void Puff(MeadowPen pen, int n)
    {
        // Only the third stalk of n = 2 is short enough for the small golden head: its stalks have
        // 18, 14 and 11 points.
        foreach (var way in Stalks(pen, count: 1 + n % 3, 16 + n, FreshGreen))
            pen.Head(way[^1], way.Length > 13 ? Daisy : Gold, RipeGrass, way.Length > 13 ? Ball : Small);
        pen.Fan(first: 10, count: 4, middle: 0, half: 1, high: 7, spread: 1.6f, Ramp.Leaf, broad: .8f);
    }

    static void Fern(MeadowPen pen, int n)
    {
        for (int i = 0; i < 3; i++)
        {
            // The outer fronds take sides -1 and 1; the middle one, painted last, leans slightly
            // by variant, from -.24 to .24.
            float side = i == 2 ? (n - 2) * .12f : i * 2 - 1;
            var way = pen.StalkPath(i, V(side, 0), length: 14 + n % 3 + (i == 2 ? 3 : 0), lean: side * .4f,
                curl: side * 1.3f + (i == 2 ? .6f : 0), sway: .6f);
            var ramp = i == 2 ? Sage : n % 2 == 0 ? FreshGreen : Ramp.Leaf;
            for (int k = 4; k < way.Length - 1; k += 2)
            {
                // The direction between both neighbours, which is why k stops short of the last
                // point. The tiny nudge keeps Normalize from getting a zero vector, which would
                // yield NaN.
                var along = Vector2.Normalize(way[k + 1] - way[k - 1] + V(0, .01f));
                // A healthy plant's Wilt is null, which makes the comparison false, so it keeps
                // two-pixel leaflets except near the tip.
                for (int leaf = 1; leaf <= (pen.Wilt > .5f || k > way.Length - 5 ? 1 : 2); leaf++)
                {
                    pen.Dot(way[k] + V(-along.Y, along.X) * leaf, ramp, 2 + leaf);
                    pen.Dot(way[k] - V(-along.Y, along.X) * leaf, ramp, 1 + leaf);
                }
            }
            // The rib comes last so that no leaflet pixel rounded onto it breaks the line.
            foreach (var at in way) pen.Dot(at, ramp, Tone.Base);
        }
    }

    /// <summary>Long narrow leaves that arch over, and a nodding ear.</summary>
    static void Sedge(MeadowPen pen, int n)
    {
        pen.Fan(first: 0, count: 6 + n % 2, middle: 0, half: 2, high: 17 + n, spread: 1.5f,
            n % 2 == 0 ? Sage : FreshGreen, broad: .3f);
        var way = pen.Blade(10, V(0, 0), length: 19 + n % 3, lean: 0, curl: .9f, FreshGreen);
        // Both pixels lie within one pixel of their point, so the ear stays whole even at full
        // wilt, when Head drops everything farther out.
        foreach (var at in way[^5..]) pen.Head(at, RipeGrass, RipeGrass, "4", "2");
    }

    /// <summary>Two shoots that end in curls, with round leaves, and a berry on one of them.</summary>
    static void Vine(MeadowPen pen, int n)
    {
        for (int i = 0; i < 2; i++)
        {
            // The two shoots always get opposite sides, and n decides which side the longer one
            // takes.
            float side = (i + n) % 2 * 2 - 1;
            var way = pen.Blade(i, V(side, 0), length: 22 - 6 * i + n % 3, lean: side * .2f - side * .3f * (1 - i),
                curl: side * 4.2f, FreshGreen, sway: .7f);
            // Integer division alternates the leaves: k = 5 gives +2, 9 gives -2, 13 gives +2. The
            // last six points stay bare for the curl.
            for (int k = 5; k < way.Length - 6; k += 4)
                pen.Head(way[k] + V(k / 4 % 2 * 4 - 2, 0), Ramp.Leaf, Ramp.Leaf, "43.", "332", ".2.");
            if (n % 2 == i) pen.Head(way[^1], n > 2 ? Gold : Poppy, Gold, "43", "32");
        }
    }

    static void Reed(MeadowPen pen, int n)
    {
        var ramp = n % 2 == 0 ? RipeGrass : Ramp.Bark;
        // Starting at the second point from the end leaves the tip as a thin point above the
        // six-pixel head.
        foreach (var way in Stalks(pen, count: 2 + n % 2, 24 + n, FreshGreen))
            for (int i = 2; i < 8; i++)
            {
                pen.Dot(way[^i], ramp, i < 4 ? Tone.High : Tone.Lit);
                pen.Dot(way[^i] + V(1, 0), ramp, Tone.Base);
            }
        pen.Fan(first: 10, count: 3, middle: 0, half: 2, high: 15, spread: .9f, Ramp.Leaf, broad: .4f);
    }
}
