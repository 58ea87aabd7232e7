/*
 * Paints the hall of the ruin and the bottles that lie about it, each on a Piece of its own that
 * its method makes, fills and returns. Hall works from back to front: pinnacles, gable, rose
 * window, broken corner, then the arcade, handing the same Piece to each helper. Later steps cover
 * or cut earlier ones, so the order of the calls is part of the picture. Wares does the same with
 * Flask and Fireflies. Variety comes from noise taken at positions or indices, so moving a thing
 * can change its look.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The hall with its rose window, and the wares that were left outside.
static partial class GlassRuin
{
    static Piece Hall()
    {
        var p = Blank(20, 440, seed: 13);
        // Shared by the gable's bricks and the break below, so that the hole's edge follows the
        // courses; change both together.
        var tiling = new Tiling(TileWide: 12, TileHigh: 5);
        foreach (int x in (int[])[112, 352]) Pinnacle(p, x, x < 200 ? 204 : 150);
        var gable = p.Add(Poly(120, 80, 120, 178, 232, 256, 344, 178, 344, 80), Brick.Brighter(.5f), relief: 3);
        p.Clad(gable, q => tiling.PlateAt(q.X - .5f, q.Y - .5f), flat: 0, darkShare: .08f, jointTones: .5f);
        // Goes over the bricks already laid. The noise must pass .72 at the gable's foot (y 80)
        // but only .28 at its peak (y 256).
        p.Add(gable.Only(Bare), Stone);
        foreach (int x in (int[])[146, 318]) p.Recess(PointedArch(x, 100, half: 7, tall: 42), Soot.Darker(1), deep: 3);
        foreach (int x in (int[])[116, 348])
            p.Masonry(p.Add(Rod(V(x, 176), V(232, 257), 4).Flat(), Stone.Brighter(.5f), relief: 5),
                new(TileWide: 14, TileHigh: 99));
        Window(p);
        // Comes after the window, so that it cuts all that stands there, and before the rafters,
        // which would otherwise be cut too. They start in the wall that is left and stick out into
        // the gap.
        p.Break(tiling.Touching(Poly(256, 270, 268, 226, 300, 206, 310, 168, 336, 160, 370, 160, 370, 270)), Brick);
        for (int rafter = 0; rafter < 2; rafter++)
            p.Add(Rod(V(262 + rafter * 34, 226 - rafter * 40), V(296 + rafter * 34, 218 - rafter * 34), 2),
                Ramp.Bark.Darker(.5f));
        // Rises to 82, with a ledge to 88, and so hides the feet of the gable and pinnacles, which
        // start at 80.
        Arches(p, from: 40, to: 424, tall: 82);
        p.Streak(amount: .25f, Soot, length: 20);
        p.DarkenFoot(64);
        return p;

        // Where the bricks have fallen off: in large patches with frayed edges, more of them towards the top.
        static bool Bare(Vector2 q) =>
            Noise.At(q.X * .025f, q.Y * .03f, seed: 6) + .12f * Noise.At(q.X * .2f, q.Y * .2f) > .72f - (q.Y - 80) / 400;
    }

    /// <summary>
    /// Here tall is the height of the top above the ground, not the shaft's length, which is tall -
    /// 80.
    /// </summary>
    static void Pinnacle(Piece p, int x, int tall)
    {
        p.Masonry(p.Add(Drum(x - 12, 80, 24, tall - 80), Stone, relief: 3), new(TileWide: 12, TileHigh: 8));
        // A top at 204 gets bands at 110, 142 and 174; one at 150 gets only the first, as 142 is
        // not below 142.
        for (int y = 110; y < tall - 8; y += 32) p.Add(Drum(x - 13, y, 26, 5), Lapis.Brighter(.5f), relief: 2);
        p.Add(Drum(x - 15, tall - 4, 30, 5), Stone.Brighter(.5f), relief: 3);
        if (tall > 180) BlownGlass(p, new Spindle(V(x, tall + 1), tilt: Spindle.Upright, bow: 0, (At: 0, Radius: 9), (11, 15),
            (24, 7), (32, 2), (44, 1)).Body, Cobalt);
    }

    /// <summary>A golden sun in a blue sky, leaded in small panes. A few have fallen out.</summary>
    static void Window(Piece p)
    {
        // The frame: a stone for each ten degrees (.1745 radians).
        p.Clad(p.Add(Ball(RoseWindow, 66).Flat(), Stone.Brighter(.5f), relief: 4, bevel: 2),
            q => ((int)MathF.Floor(Bearing(q - RoseWindow) / .1745f), 0), flat: 0, darkShare: .25f);
        p.Recess(Ball(RoseWindow, 59).Flat(), Basalt, deep: 3);
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12;
            // .262 is half of the step between rays, which puts the round panes between them.
            Pane(Ball(OnCircle(RoseWindow, 52, a + .262f), 4.6f), Gold, _ => 2.5f);
            Pane(Capsule(OnCircle(RoseWindow, 24, a), OnCircle(RoseWindow, 45, a), 4.8f, 10), BlueGlow, r => 3.9f - r / 24);
            var tip = OnCircle(RoseWindow, i % 2 == 0 ? 46 : 36, a);
            // Painted over the blue pane at the same angle. A short ray ends at 36, so more blue
            // shows beyond it than beyond a long one.
            Pane(Slab(OnCircle(RoseWindow, 20, a - .24f), tip, OnCircle(RoseWindow, 20, a + .24f)),
                i % 2 == 0 ? Gold : Ember, r => 3.8f - r / 28);
        }
        Pane(Ball(RoseWindow, 17), Gold, r => 4.4f - r / 9);
        // Has to follow the panes, or they would fill the holes again.
        p.Break(Bite(OnCircle(RoseWindow, 46, .62f), 12, 15, seed: 2).Or(Bite(OnCircle(RoseWindow, 46, 3.7f), 7, 8, seed: 5)));

        void Pane(Form form, Ramp ramp, Func<float, float> tone)
        {
            // The blue glass is cut into diamonds. Returns the column and row of the one at a point.
            (int, int) Cut(Vector2 q) => ((int)(q.X + q.Y) / 8, (int)(q.X - q.Y + 99) / 8);
            p.Add(form, ramp);
            // The tone depends on the distance from the window's middle, not the pane's, so light
            // fades outwards across all panes. In blue glass a pixel whose right-hand neighbour
            // lies in another diamond is one tone darker: where X + Y goes from 231 to 232, the
            // column goes from 28 to 29.
            SetTones(p, form, ramp, (q, _) => tone((q - RoseWindow).Length())
                + (ramp != BlueGlow ? 0 : Cut(q) != Cut(q + V(1, 0)) ? -1 : Noise.Hash(Cut(q).Item1, Cut(q).Item2) - .4f));
        }
    }

    static void Arches(Piece p, int from, int to, int tall)
    {
        var tiling = new Tiling(TileWide: 12, TileHigh: 5);
        p.Clad(p.Add(Box(from, 0, to - from, tall), Brick, relief: 4), q => tiling.PlateAt(q.X - .5f, q.Y - .5f), flat: 0,
            darkShare: .08f, jointTones: .5f);
        // From 40 to 424 this gives eight arches, with middles from 66 to 402. Each is 40 wide,
        // which leaves 8 of wall between them.
        for (int x = from + 26; x < to - 18; x += 48)
        {
            p.Masonry(p.Add(PointedArch(x, 0, half: 20, tall: tall - 10), Brick.Brighter(.5f)), new(TileWide: 40, TileHigh: 5));
            p.Recess(PointedArch(x, 0, half: 16, tall: tall - 16), Soot.Darker(.5f), deep: 5, () => Shelves(p, x, tall));
        }
        p.Masonry(p.Add(Box(from - 3, tall, to - from + 6, 6), Stone, relief: 5), new(TileWide: 20, TileHigh: 40));
    }

    static void Shelves(Piece p, int x, int tall)
    {
        // y is the top of a board. With tall 82 the shelves are at 22 and 42.
        for (int y = 22; y < tall - 34; y += 20)
        {
            p.Add(Box(x - 16, y - 2, 32, 2), Soot.Brighter(1));
            // Four places to a shelf. A place stays empty at .45 or less; above that the same
            // number picks the glass and lengthens the neck.
            for (int k = -11; k < 14; k += 8)
                if (Noise.Hash(x + k, y) is > .45f and var luck)
                    p.Mark(Pod(V(x + k, y + 4), 3, 4, boxy: 3).Or(Drum(x + k - 1, y, 2, 8 + luck * 6)),
                        (luck > .75f ? Honey : luck > .55f ? Cobalt : BottleGreen).Darker(.5f));
        }
    }

    static Piece Wares()
    {
        var p = Blank(-750, 750, seed: 15);
        Flask(p, V(-668, -8), tilt: 1.66f, Cobalt, (At: 0, Radius: 30), (84, 31), (104, 20), (120, 10), (160, 9));
        // Drawn before the honey-coloured bottle, which stands partly in front of them.
        Fireflies(p, V(-664, 58), V(20, 30), count: 13);
        Flask(p, V(-712, -6), tilt: 1.84f, BottleGreen, (At: 0, Radius: 16), (50, 17), (64, 7), (88, 6));
        Flask(p, V(-628, -8), tilt: 1.3f, Honey, (At: 0, Radius: 20), (26, 36), (52, 26), (66, 9), (90, 8));
        Flask(p, V(718, -2), tilt: 1.4f, BottleGreen, (At: 0, Radius: 12), (14, 19), (30, 8), (48, 5));
        foreach (int x in (int[])[140, 548]) Shards(p, V(x, 2), count: 5, tall: 18);
        return p;
    }

    /// <summary>Fireflies, which live in the largest bottle.</summary>
    static void Fireflies(Piece p, Vector2 middle, Vector2 reach, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Whole pixels keep each dot in the middle of its glow, which is centred half a pixel
            // further on. The glow goes first, or it would cover the dot.
            var at = Vector2.Round(middle + reach * V(Noise.Roll(i, 3) * 2 - 1, Noise.Roll(i, 4) * 2 - 1));
            if (i % 3 == 0) SetTones(p, Ball(at + V(.5f, .5f), 2), Gold, (_, _) => 2);
            p.Dot(at.X, at.Y, Gold, Tone.High);
        }
    }

    /// <summary>A corked bottle with sand on its foot. For tilt and ribs see <see cref="Spindle"/>.</summary>
    public static void Flask(Piece p, Vector2 foot, float tilt, Ramp glass, params (float At, float Radius)[] ribs)
    {
        var flask = new Spindle(foot, tilt, bow: .1f, ribs);
        // The last rib is the mouth: it sets the height and the cork's width. So ribs must not be
        // empty, must run from foot to mouth, and must end with a radius above 2.
        float tall = ribs[^1].At;
        // The cork, the glass with its lip, sand on its foot, and bright specks.
        p.Add(Rod(flask.At(tall - 2, 0), flask.At(tall + 9, 0), ribs[^1].Radius - 2), Ramp.Bark.Brighter(.5f));
        BlownGlass(p, flask.Body, glass);
        BlownGlass(p, Capsule(flask.At(tall - 2, -1), flask.At(tall - 2, 1), 3), glass.Brighter(.5f));
        // The limit is on q.Y, not on the distance along the flask, so the sand lies level however
        // the bottle leans. At a height of 160 it ends at about 38, give or take 4.
        p.Coat(flask.Patch(0, tall * .34f, -.86f, .86f).Only(q => q.Y < tall * .24f + 4 * MathF.Sin(q.X * .08f)),
            glass.Stained(DesertRamps.Sand));
        for (int i = 0; i < 9; i++)
            p.Brighten(Ball(flask.At(tall * (.35f + .3f * Noise.Roll(i, 1)), Noise.Roll(i, 2) * 1.2f - .7f), 1 + i % 2 * .6f),
                by: 1);
    }
}
