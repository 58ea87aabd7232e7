using static Tarnwel.Art.DepositRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A deposit of iron: 24 pixels of rock above the ground, and 59 of its vein below, which the game draws over the ground. It is
/// dug open, gives one chunk, fills again from below, and its rock rises again.
/// </summary>
static class OreDeposit
{
    /// <summary>
    /// Width of a deposit, and how far it reaches above the ground and below it. The game has the depth, too, as
    /// OreNode.ROOT_ROWS.
    /// </summary>
    const int Wide = 54, Above = 24, Below = OreVein.Deep;

    /// <summary>Height of the picture above the ground, with room for the metal that juts out of the rock's top.</summary>
    const int Top = Above + 8;

    /// <summary>Frames in which the rock is dug open, its vein fills again, the rock rises again, and its metal glints.</summary>
    const int DigFrames = 8, FillFrames = 10, RiseFrames = 8, GlintFrames = 8;

    /// <summary>Width of a deposit in the frozen sea: there a reef, which widens towards the sea bed, carries it.</summary>
    const int ReefWide = 110;

    public static readonly Sheet[] Sheets =
        [.. Bedrock.All.SelectMany(rock => Look(rock, "", way: 1).Concat(Look(rock, "_b", way: -1)))];

    /// <summary>A piece of iron ore, 21 high, wherever it lies, hangs or is carried.</summary>
    public static readonly Sheet Chunk = new("ore_chunk", 28, 23, frames: 1, foot: (14, 0), (c, _) => Lump(c, V(0, 0)));

    /// <summary>Makes the sheets of one deposit in all its states.</summary>
    /// <param name="way">1 or −1 for its mirror image: the side that its crags lean to.</param>
    static IEnumerable<Sheet> Look(Bedrock rock, string suffix, int way)
    {
        int wide = rock.OnSeaBed ? ReefWide : Wide;

        // "full" tells for each frame how far the vein below is filled with metal, 0 to 1.
        Sheet Make(string name, int frames, Func<int, float> full, Action<Canvas, int> paint) =>
            new($"ore_node_{name}{suffix}{rock.BiomeSuffix}", wide, Top + Below, frames, foot: (wide / 2, 0), (c, frame) =>
            {
                // The sheet's foot is its lower edge. It is painted from the ground line, which lies higher by Below.
                var picture = new Canvas(wide, Top + Below, wide / 2, Below);
                paint(picture, frame);
                picture.Outline();
                if (rock.OnSeaBed) picture.Outline();   // twice as thick in the snow
                picture.Repaint((_, y, ramp) => y < 0 ? null : ramp);
                var below = picture.Layer();
                OreVein.Paint(below, rock, way, full(frame));
                below.Repaint((_, y, ramp) => y < 0 ? ramp : null);
                picture.Lay(below);
                c.CopyFrom(picture);
            }, outlined: false);
        yield return Make("raw", GlintFrames, _ => 1, (c, i) =>
        {
            Outcrop(rock, way).Put(c);
            Glint(c, V(way * 2 - 1, 14), i);
        });
        yield return Make("dig", DigFrames, _ => 1, (c, i) => Dug(c, rock, way, share: (i + .5f) / DigFrames));
        yield return Make("open", frames: 1, _ => 1, (c, _) => Dug(c, rock, way, share: 1));
        yield return Make("empty", FillFrames, i => i / (FillFrames - 1f), (c, _) => Rim(c, rock, way));
        yield return Make("grow", RiseFrames, _ => 1, (c, i) =>
        {
            if (i < RiseFrames - 1) Rim(c, rock, way);
            Outcrop(rock, way).Put(c, V(0, -(1 - (i + 1f) / RiseFrames) * Above));
        });
    }

    /// <summary>The closed rock: tilted crags with a band of rust, and metal that breaks out of it.</summary>
    static Piece Outcrop(Bedrock rock, int way)
    {
        // On a reef, snow hides the lower half of the rock, so all that tells of iron lies higher there.
        int lift = rock.OnSeaBed ? 6 : 0;
        var p = new Piece(-Wide / 2, 0, Wide, Top, seed: way + 2);
        rock.Crag(p, way * -13, half: 8, high: 15 + lift, lean: way * .2f);
        rock.Crag(p, way * 10, half: 9, high: 16 + lift, lean: way * .25f);
        rock.Crag(p, way * -3, half: 11, high: 23, lean: way * .18f);
        var band = Poly(way * -22, 1 + lift, way * -22, 5 + 2 * lift, way * 20, 15 + 2 * lift, way * 20, 10);
        p.Coat(band, rock.Seam, onlyOn: rock.Stone);
        // The vein below comes up into the band.
        if (!rock.OnSeaBed) p.Coat(Poly(-5, 0, -3, 6, 0, 14, 6, 14, 8, 6, 4, 0), rock.Seam, onlyOn: rock.Stone);
        foreach (var (x, y, size) in ((int, int, float)[])[(2, 13, 5), (-6, 9, 3), (7, 7, 2.6f), (-16, 5, 2.2f)])
            Bedrock.Nugget(p, V(way * x, y + lift), size, brighter: rock.OnSeaBed ? -.5f : .5f);
        rock.Crag(p, way * -20, half: 5, high: 6 + lift, lean: 0);
        rock.Crag(p, way * 20, half: 5, high: 7 + lift, lean: 0);
        if (!rock.OnSeaBed) p.Dust(rock.Covered * .5f, rock.Cover, splash: 3);
        return p;
    }

    static void Glint(Canvas c, Vector2 at, int frame)
    {
        if (frame == 3) c.ToneRows(at - V(2, 2), Ramp.Enamel.NoOutline, "..3..", "..4..", "34443", "..4..", "..3..");
        else if (frame is 2 or 4) c.ToneRows(at - V(1, 1), Ramp.Enamel.NoOutline, ".3.", "343", ".3.");
    }

    /// <summary>What is left standing around the hole.</summary>
    static void Rim(Canvas c, Bedrock rock, int way)
    {
        var p = new Piece(-Wide / 2, 0, Wide, Above);
        foreach (var (x, half, high) in ((int, int, int)[])[(-16, 6, 9), (15, 6, 8), (-21, 4, 5), (21, 4, 5), (-9, 4, 4),
            (8, 3, 3)])
            rock.Crag(p, way * x, half, high: rock.OnSeaBed ? high + 11 : high, lean: way * Math.Sign(x) * .2f);
        p.Put(c);
    }

    /// <summary>The rock is eaten away from above, in pieces.</summary>
    static void Dug(Canvas c, Bedrock rock, int way, float share)
    {
        if (share > .2f) Lump(c, V(0, MathF.Round(share * 4) - 2));
        Rim(c, rock, way);
        if (share >= 1) return;
        var closed = Outcrop(rock, way);
        closed.Break(new Tiling(TileWide: 5, TileHigh: 4).Touching(Ball(V(0, Above + 4), 8 + share * 20, 4 + share * 22)),
            rock.Stone);
        closed.Put(c);
    }

    /// <summary>Paints a piece of ore that stands at a point.</summary>
    public static void Lump(Canvas c, Vector2 foot)
    {
        var p = new Piece(-12, 0, 24, 21);
        var lump = Poly(-7, 0, -11, 5, -10, 12, -5, 18, 2, 20, 8, 16, 11, 9, 8, 1);
        p.Add(Bedrock.Faceted(lump.Carved(q => -(q - V(0, 9)).LengthSquared() / 26), size: 7, seed: 6), Metal.Darker(.5f),
            relief: 0);
        p.Coat(Poly(-12, 0, -12, 8, -5, 7, -1, 3, 6, 5, 12, 9, 12, 0), Oxide.Brighter(.5f));
        Bedrock.Nugget(p, V(-3, 13), size: 3.6f);
        Bedrock.Nugget(p, V(4, 9), size: 2.6f);
        p.Put(c, foot);
    }
}
