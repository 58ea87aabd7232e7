using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.WarlordPose.Gaze;

namespace Tarnwel.Art;

// The old warlord's body is all head. It is painted around the middle of the cap's rim.
static partial class OldWarlord
{
    static readonly string[] Moustache =
    [
        ".0...................",
        "040....000...00....4.",
        "040..004440004440..3.",
        "04400444444044444.43.",
        ".044444432000344433..",
        "..0333220.....2222...",
        "...00000.............",
    ];

    /// <summary>All that lies above the cap's rim, to be cut off the body.</summary>
    static Mass AboveRim => Egg(0, 20, 90, 20);

    /// <summary>The game's red lights run in the two dark slots: Warlord.STANCE_DY and STANCE_HALF follow them.</summary>
    static void Body(HerdPen p, WarlordPose pose)
    {
        p.Grow(Egg(0, -2, 12.4f, 10.4f).Less(AboveRim), Cloth);
        // The crown of his head shows while the cap is off its place.
        if (pose.CapShift != default) p.Grow(Egg(0, -1, 10, 3.6f).Above(0), Coat(Ramp.Teal, bright: .7f));
        p.Set(-8, -2, Coal, "1111111111111111");
        p.Set(-5, -5, Coal, "1111111111");
        // Two medals on their ribbons.
        p.Set(-6, -8, Poppy, "32.32");
        p.Set(-6, -10, Honey, "32.32", "21.21");
        Monocle(p.At(7, -8), pose.Eye);
        Whiskers(p.At(1, -13), pose.WhiskerLift);
        // The nose.
        p.Set(10, -9, Poppy, ".4.", "432", ".2.");
        Cap(p.At(pose.CapShift.X, pose.CapShift.Y));
    }

    static void Monocle(HerdPen p, WarlordPose.Gaze gaze)
    {
        p.Set(0, 0, Honey, "..4443..", ".4....3.", "4......2", "4......2", "3......2", "3......1", ".3....1.", "..2211..");
        p.Set(1, 1, Ramp.Cyan, gaze switch
        {
            Back => [".3333.", "3##333", "#*##33", "####33", "2##332", ".2222."],
            Wide => [".4444.", "444443", "44##43", "44##33", "333332", ".2222."],
            _ => [".3333.", "33##33", "3#*##3", "3####3", "23##32", ".2222."],
        });
        if (gaze == Narrow) p.Set(1, 4, Ramp.Teal, ".4433.", "333332", "######");
        if (gaze == Shut) p.Set(1, 1, Ramp.Teal, ".4433.", "443332", "333332", "#3332#", "2####1", ".2211.");
    }

    /// <summary>Whiskers that bend from the nose outwards, column by column.</summary>
    static void Whiskers(HerdPen p, float tips)
    {
        const float nose = 10;
        for (int x = 0; x < Moustache[0].Length; x++)
            p.Set(x, (int)MathF.Round(tips * .7f * MathF.Pow((x - nose) / nose, 2)), Wool,
                [.. Moustache.Select(row => row[x..(x + 1)])]);
    }

    static void Cap(HerdPen p)
    {
        p.Grow(Shape((-11, 1), (-13, 3.4f), (-2, 4), (6, 8), (13, 9), (12, 4), (10, 1)), Coat(Navy, bright: .45f));
        // The rim, the peak and a star.
        p.Set(-12, 0, Honey, ".444444443333333333222", "3333333322222222222111");
        p.Set(8, 0, Navy, "..3443....", "2222222221");
        p.Set(7, 3, Honey, "..4..", "44433", ".432.", ".3.2.");
    }

    /// <summary>The head half unfolded: the open one, with columns left out.</summary>
    static void Squeezed(HerdPen p, WarlordPose pose)
    {
        var (c, whole) = (p.Canvas, p.Canvas.Layer());
        Body(p with { Canvas = whole }, pose);
        for (int row = 0; row < c.Height; row++)
            for (int x = -c.Width / 2; x < c.Width / 2; x++)
                if (whole.Cell(Math.Clamp((int)(x / pose.Spread) + c.Width / 2, 0, c.Width - 1), row, out int tone) is { } ramp)
                    c.Dot(x, row - Sole, ramp, tone);
    }

    /// <summary>The head as he is stored: narrow, seen from the front, his moustache hanging down.</summary>
    static void Folded(HerdPen p, WarlordPose pose)
    {
        p.Grow(Egg(0, -2, 6.2f, 10).Less(AboveRim), Cloth);
        Monocle(p.At(-4, -9), pose.Eye);
        p.Set(-6, -16, Wool, "..444..443..", ".4443003332.", "4430....0332", "430......032", "40........02", "40........02",
            "3..........1");
        p.Set(-1, -11, Poppy, "43", "32");
        p.Grow(Shape((-5, 1), (-7, 5), (-3, 8), (3, 8), (7, 5), (5, 1)), Coat(Navy, bright: .45f));
        p.Set(-6, 0, Honey, "444443333322", "333322222211");
        p.Set(-5, -1, Navy, "2344332221");
        p.Set(-2, 3, Honey, ".43.", "4432", ".32.");
    }
}
