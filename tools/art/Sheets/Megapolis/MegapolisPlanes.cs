/*
 * Paints two backdrop tiles of one city, the far plane and a nearer one, with a window sheet
 * derived from each. A callback per tile places the towers by hand and works from back to front,
 * since later shapes cover earlier ones; x runs right and y runs up from the ground. Behind the
 * far towers, Ghosts fills the skyline with random shapes, each built of Ghost blocks and closed
 * by Crown. The noise has fixed seeds, so a changed seed or loop index changes the picture. HeartX
 * ties both planes together: everything random thins out or shrinks around it.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.MegapolisTowers;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>
/// The dead city far away and nearer, as tiles. Between its towers an avenue leads to the city's machine heart. A tower is a stack
/// of blocks, the lowest first; "Off" counts from the tower's left edge. A Grain is the size of its windows' grid.
/// </summary>
static class MegapolisPlanes
{
    /// <summary>X of the heart's middle in the far plane, and of the avenue's in the nearer ones.</summary>
    public const int HeartX = 404;

    public static readonly Sheet
        Far = Wastes.Tile("bg_far_megapolis", height: 184, c =>
        {
            Ghosts(c);
            // The stacks below have heights in whole storeys, multiples of 4 here, so no row of
            // windows is cut at a roof.
            var grain = new Grain(Bay: 3, Storey: 4);
            // Later blocks omit the names but keep the order Off, Wide, High, Front. This tower
            // starts at x 308, its second block at 314 on a height of 64, and its roof is at 64 +
            // 36 + 16 = 116.
            Stack(c, HeartX - 96, grain, seed: 21, (Off: 0, Wide: 40, High: 64, Front.Slots), (6, 38, 36, Front.Grid),
                (0, 20, 16, Front.Ribbons));
            Stack(c, HeartX - 48, grain, seed: 22, (0, 38, 96, Front.Grid), (-6, 34, 24, Front.Ribbons));
            // Drawn after the towers at 308 and 356, so that they stand behind the heart.
            MegapolisHeart.Shell(c, V(HeartX, 0));
            Stack(c, 0, grain, seed: 1, (-6, 84, 52, Front.Grid), (4, 56, 44, Front.Ribbons), (-10, 60, 32, Front.Grid),
                (12, 24, 24, Front.Slots));
            // The four blocks below add up to 152; starting at 150 sinks the mast's foot into the
            // roof and leaves no gap.
            Mast(c, x: 26, low: 150, high: 18);
            Stack(c, 96, grain, seed: 2, (0, 52, 36, Front.Ribbons), (8, 36, 40, Front.Slots), (0, 50, 24, Front.Grid));
            Needle(c, 276);
            Bridge(c, left: 145, low: 84, wide: 120, high: 7, seed: 3);
            Stack(c, 170, grain, seed: 9, (0, 60, 44, Front.Grid), (16, 38, 28, Front.Ribbons));
            Stack(c, 496, grain, seed: 4, (0, 26, 116, Front.Ribbons), (-4, 88, 28, Front.Grid), (16, 34, 16, Front.Slots));
            Stack(c, 552, grain, seed: 5, (0, 26, 116, Front.Ribbons));
            // Spans 520 to 554, while the towers end at 522 and begin at 552: two pixels of
            // overlap at each end hide the joints.
            Bridge(c, left: 520, low: 58, wide: 34, high: 6, seed: 8);
            Stack(c, 588, grain, seed: 7, (0, 50, 60, Front.Grid), (8, 30, 32, Front.Slots));
            Stack(c, 664, grain, seed: 31, (0, 44, 84, Front.Slots), (8, 30, 44, Front.Grid));
            // Must precede the tower at 764, whose second block juts out to 756 at this height and
            // covers the bridge's end at 766.
            Bridge(c, left: 706, low: 66, wide: 60, high: 6, seed: 33);
            Stack(c, 764, grain, seed: 32, (0, 70, 48, Front.Grid), (-8, 60, 36, Front.Ribbons), (14, 30, 28, Front.Slots));
            Stack(c, 862, grain, seed: 34, (0, 30, 132, Front.Ribbons));
            Mast(c, x: 876, low: 132, high: 20, lit: true);
            Stack(c, 912, grain, seed: 35, (0, 58, 40, Front.Slots), (6, 40, 24, Front.Grid));
            Needle(c, 1006);
            Stack(c, 1052, grain, seed: 36, (0, 50, 72, Front.Grid), (-10, 66, 24, Front.Ribbons), (0, 40, 40, Front.Grid));
            Stack(c, 1142, grain, seed: 37, (0, 36, 56, Front.Ribbons), (4, 26, 20, Front.Slots));
            Stack(c, 1204, grain, seed: 38, (0, 54, 92, Front.Slots), (10, 30, 24, Front.Grid));
        }),
        Middle = Wastes.Tile("bg_mid_megapolis", height: 138, c =>
        {
            // Storeys are 7 high here, and the large towers' heights are multiples of 7. The small
            // houses by the avenue take the far plane's finer grid, which makes them look more
            // distant.
            var grain = new Grain(Bay: 5, Storey: 7);
            for (int i = 0; i < 36; i++)   // a row of roofs on both sides of the avenue
            {
                int left = i * 36 + (int)(Noise.Roll(i, 1, seed: 96) * 12), high = 14 + (int)(Noise.Roll(i, 2, seed: 96) * 26);
                // Skips roofs whose middle is within 84 of HeartX, which keeps the avenue open: i
                // = 10 gives a left edge of 360 or a little more, a middle near 378, and no roof.
                if (Math.Abs(left + 18 - HeartX) > 84) Stack(c, left, grain, seed: 40 + i, (0, 38, high, (Front)(i % 3)));
            }
            Stack(c, 14, grain, seed: 11, (0, 60, 49, Front.Grid), (-10, 52, 49, Front.Ribbons), (4, 30, 35, Front.Grid));
            Stack(c, 214, grain, seed: 12, (0, 50, 35, Front.Slots), (-8, 46, 42, Front.Grid));
            Stack(c, 504, grain, seed: 13, (0, 44, 84, Front.Ribbons), (-6, 46, 42, Front.Grid));
            Stack(c, 566, grain, seed: 14, (0, 70, 56, Front.Slots), (10, 40, 28, Front.Grid));
            Bridge(c, left: 55, low: 56, wide: 100, high: 11, seed: 14, broken: true);
            // Smaller houses on both sides of the avenue, farther off.
            foreach (var (x, wide, high) in ((int, int, int)[])[(-62, 22, 36), (-46, 14, 29), (18, 12, 27), (28, 20, 32),
                (44, 26, 40)])
                Stack(c, HeartX + x, new(Bay: 3, Storey: 4), seed: x + 140, (0, wide, high, Front.Grid));
            Stack(c, 654, grain, seed: 57, (0, 56, 49, Front.Slots), (-10, 50, 49, Front.Grid), (4, 30, 35, Front.Ribbons));
            Stack(c, 716, grain, seed: 51, (0, 66, 42, Front.Ribbons), (8, 48, 42, Front.Grid));
            Stack(c, 846, grain, seed: 52, (0, 46, 56, Front.Grid), (-8, 40, 35, Front.Slots));
            Bridge(c, left: 780, low: 50, wide: 70, high: 11, seed: 54, broken: true);
            Stack(c, 980, grain, seed: 53, (0, 84, 35, Front.Slots), (12, 50, 21, Front.Ribbons));
            Stack(c, 1120, grain, seed: 55, (0, 40, 98, Front.Grid));
            Stack(c, 1180, grain, seed: 56, (0, 62, 42, Front.Ribbons), (-6, 50, 28, Front.Grid));
            // Fans sit on the fronts of the towers at 214 and 980, so they have to follow them.
            Fan(c, V(238, 20), r: 9);
            Fan(c, V(1010, 16), r: 8);
            Cable(c, V(48, 96), V(208, 76), sag: 12);
            Cable(c, V(48, 92), V(208, 60), sag: 8);
            Cable(c, V(540, 118), V(652, 128), sag: 9);
            Cable(c, V(540, 104), V(652, 98), sag: 16);
        });

    /// <summary>
    /// Static fields are initialised in the order they are written: above Far and Middle, this line
    /// would receive null.
    /// </summary>
    public static readonly Sheet FarWindows = PlaneWindows.Of(Far), MiddleWindows = PlaneWindows.Of(Middle);

    static void Cable(Canvas c, Vector2 from, Vector2 to, float sag) => c.Line(from, to, City.Facade, Tone.Outline, sag: sag);

    /// <summary>The towers behind the towers: pale shapes with a lit side, lower towards the heart.</summary>
    static void Ghosts(Canvas c)
    {
        for (int i = 0; i < 58; i++)
        {
            // One random number per trait of tower i. Each trait needs its own "what": 1 and 2
            // place it, 3 to 11 shape the blocks, and Crown takes 12 with the same seed.
            float Any(int what) => Noise.Hash(i, what, seed: 91);
            int left = i * 22 - 8 + (int)(Any(1) * 12), wide = 14 + (int)(Any(2) * 17);
            // Full height from 130 pixels off the heart, half at 75, and never below .14, so that
            // a stump remains.
            float growth = Math.Clamp((MathF.Abs(left + wide / 2 - HeartX) - 20) / 110f, .14f, 1);
            int low = 0;
            for (int block = 0; block < 3 && wide > 5; block++)
            {
                int high = (int)(growth * (18 + 46 * Any(3 + block)));
                // The factor 60 exceeds the 58 towers, so no two blocks share a seed.
                Ghost(c, left, low, wide, high, seed: i + block * 60);
                low += high;
                // The next block is set in by 1 to 5 pixels on either side. From 6 wide this can
                // leave a negative width, which ends the loop and which Crown turns away.
                int step = 1 + (int)(Any(6 + block) * 5);
                (left, wide) = (left + step, wide - step - 1 - (int)(Any(9 + block) * 5));
            }
            Crown(c, left, low, wide, growth, i);
        }
    }

    /// <summary>A block of storeys that one can just tell apart.</summary>
    static void Ghost(Canvas c, int left, int low, int wide, int high, int seed)
    {
        bool pillars = Noise.Roll(seed, 1, seed: 98) < .5f;
        for (int x = 0; x < wide; x++)
            for (int y = 0; y < high; y++)
            {
                // Light comes from the left: at 20 wide, columns 0 to 4 get tone 4, 16 to 19 get
                // tone 2, and the rest 3.
                int tone = x < wide / 4 ? 4 : x > wide * 3 / 4 ? 2 : 3;
                bool line = pillars ? x % 4 == 2 && y < high - 3 : y % 5 == 2 && x > 0 && x < wide - 1;
                // The noise is read per cell of 3 by 5 pixels, so about a fifth of each line drops
                // out in pieces rather than in single dots.
                if (line && Noise.Hash(x / 3, y / 5, seed) < .8f) tone--;
                c.Dot(left + x, low + y, City.Haze, y == high - 1 ? Tone.High : tone);
            }
        // Lights start at row 4 in steps of 5 and so miss the ledges, which lie on rows 2, 7, 12.
        for (int y = 4; y < high - 2; y += 5)
            if (Noise.Hash(seed, y, seed: 95) < .2f)
                c.Dot(left + 2 + Noise.Hash(y, seed, seed: 95) * (wide - 4), low + y, Ramp.Amber, Tone.Shadow);
    }

    /// <summary>How a tower ends: in a slope, a spire, a crane that nobody took down, or torn off.</summary>
    /// <param name="growth">Factor of the tower's height, less than 1 near the heart. The lowest towers end flat.</param>
    static void Crown(Canvas c, int left, int low, int wide, float growth, int seed)
    {
        // One number picks the ending: 28% slope, 22% spire, 14% crane, 36% torn.
        float end = Noise.Roll(seed, 12, seed: 91);
        int middle = left + wide / 2;
        // Growth of .4 corresponds to 64 pixels from the heart; nearer towers stay flat.
        if (wide < 3 || growth < .4f) return;
        if (end < .28f)
            for (int x = 0; x < wide; x++)
                for (int y = 0; y < (wide - x) * 3 / 4; y++) c.Dot(left + x, low + y, City.Haze, x < 2 ? Tone.High : Tone.Lit);
        else if (end < .5f) c.Line(V(middle, low), V(middle, low + 10 + end * 30), City.Haze, Tone.Base);
        else if (end < .64f)
        {
            c.Line(V(middle, low), V(middle, low + 13), City.Haze, Tone.Base);
            c.Line(V(middle - 6, low + 11), V(middle + 19, low + 11), City.Haze, Tone.Base);
            c.Line(V(middle, low + 14), V(middle + 17, low + 11), City.Haze, Tone.Lit);
            c.Line(V(middle + 14, low + 10), V(middle + 14, low + 4), City.Haze, Tone.Lit);
        }
        else
            for (int x = 0; x < wide; x++)
                for (int y = 0; y < Noise.Hash(x / 3, seed, seed: 99) * 9; y++)
                    if (x % 3 == 0 || y % 4 == 0) c.Dot(left + x, low + y, City.Haze, Tone.Lit);
    }

    /// <summary>A thin tower that carries round platforms.</summary>
    static void Needle(Canvas c, int x)
    {
        c.Paint(Slab(V(x - 8, 0), V(x - 4, 160), V(x + 4, 160), V(x + 8, 0)), City.Facade, Relief.None);
        foreach (var (y, r) in ((int, int)[])[(70, 17), (128, 22), (142, 13)])
        {
            // The platform's underside, narrowing downwards to .4 of its radius: for r = 17 from
            // 34 wide to about 14, within 7 pixels.
            c.Paint(Slab(V(x - r, y), V(x - r * .4f, y - r * .4f), V(x + r * .4f, y - r * .4f), V(x + r, y)),
                City.Facade.Darker(1));
            c.Paint(Box(x - r, y, r * 2, 4), City.Facade);
            for (int i = 2 - r; i < r - 1; i += 3)
            {
                // The noise knows only i and y, not x, so every needle has the same lamps lit.
                bool lit = Noise.Hash(i, y, seed: 92) < .25f;
                c.Dot(x + i, y + 2, lit ? Ramp.Amber : City.Facade, lit ? Tone.Base : Tone.Outline);
            }
        }
        Mast(c, x, low: 160, high: 17, lit: true);
    }
}
