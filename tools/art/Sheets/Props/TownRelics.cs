using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What stood at the corner of a street. The sizes stand in the game's PropKitData, too.</summary>
static class TownRelics
{
    public static readonly Sheet[] All =
    [
        Still("clock", 56, 116, Clock),
        Live("clock", left: -18, low: 80, wide: 36, high: 32,
            (c, f) => c.Line(V(0, 94), V(f % 2 == 0 ? 1 : 3, 106), Ramp.Red, Tone.Shadow)),
        Still("booth", 44, 72, Booth),
        Live("booth", left: -14, low: 18, wide: 28, high: 38, (c, f) =>
        {
            // The lamp flickers, and the receiver dangles from its cord.
            if (f is 0 or 1 or 3) c.Light(V(0, 53), radius: 2, Ramp.Amber, lightScale: .8f);
            var end = V(5 + MathF.Round(Stir.Sway(f) * 2), 22);
            c.Line(V(5, 38), end, Ramp.Steel, Tone.Lit);
            c.Paint(Capsule(end, end - V(0, 3), 1.6f), Ramp.Rubber.Brighter(2), Relief.None);
        }),
    ];

    /// <summary>A street clock that has stopped. Only its minute hand still twitches.</summary>
    static void Clock(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Foot and post, with two scrolls below the clock.
        p.Blocks(Chamfer(-14, 0, 28, 11, cut: 2), Cement, brighter: .5f, wide: 14, high: 6);
        var post = new RoundBody(
            (At: 10, Radius: 8), (13, 8), (15, 5), (26, 3.6f), (28, 5), (30, 3.4f), (64, 2.6f), (66, 4.6f), (69, 4.6f), (72, 3));
        p.Ribs(p.AddSmooth(post.Body, Patina.Brighter(.5f), relief: 2), every: 3);
        foreach (int side in (int[])[-1, 1])
        {
            p.Bar(r: 1.3f, Patina, 0, 62, side * 10, 61, side * 14, 67, side * 12, 78);
            p.AddSmooth(Ball(V(side * 10, 60), 2), Yellow.Brighter(.5f));
        }
        // The case, the dial with its hours, and the hour hand.
        p.Add(Ball(V(0, 94), 21), Patina.Brighter(.5f), relief: 2, bevel: 2);
        p.AddSmooth(Poly(-6, 113, 0, 117, 6, 113), Yellow.Brighter(.5f));
        p.Recess(Ball(V(0, 94), 17.4f).Flat(), White.Brighter(1));
        for (int i = 0; i < 12; i++)
            p.Mark(Ball(OnCircle(V(0, 94), 14, i * MathF.Tau / 12), i % 3 == 0 ? 1.5f : .8f).Flat(), Ramp.Rubber);
        foreach (int i in (int[])[0, 1]) p.Wire(V(0, 94 + i), V(-8, 99 + i), Ramp.Rubber, Tone.Shadow);
        // The broken glass.
        p.Recess(Poly(4, 84, 16, 88, 17, 80, 8, 77), Ramp.Deep);
        p.Crack(V(4, 86), V(-9, 80));
        p.Crack(V(12, 88), V(13, 101));
        p.PivotPin(V(9, 82), 2.4f);
        p.PutInSand(c, 12);
    }

    /// <summary>A telephone booth with a bush in it.</summary>
    static void Booth(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The telephone, and the bush.
        p.Mark(Box(-17, 4, 34, 56), Ramp.Deep);
        p.Add(Box(-2, 34, 13, 16), Ramp.Steel.Brighter(.5f), relief: 2);
        p.AddSmooth(Box(1, 42, 7, 4), Ramp.Rubber.Brighter(1));
        p.Plant(-6, 5, size: 15, Ramp.Leaf);
        // The red frame, with what is left of the panes.
        var frame = Box(-18, 4, 36, 56).Less(Box(-13, 9, 26, 46));
        p.Add(frame, Red.Brighter(.5f), relief: 3);
        for (int y = 20; y < 52; y += 12) p.AddSmooth(Box(-13, y, y == 32 ? 12 : 26, 2), Red.Brighter(.5f));
        p.AddSmooth(Box(-5, 20, 2, 35), Red.Brighter(.5f));
        foreach (var (x, y) in ((int, int)[])[(-13, 46), (-13, 22), (-3, 46)])
            p.Coat(Poly(x, y, x, y + 8, x + 7, y + 8, x + 3, y + 3), Ramp.Glass.Brighter(.5f));
        // Foot, sign and roof. The right ends of sign and roof have rusted away.
        p.Add(Chamfer(-20, 0, 40, 5, cut: 1), Cement.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-20, 58, 40, 8, cut: 2), Red.Brighter(.5f), relief: 4);
        p.AddSmooth(Box(-13, 60, 26, 4), White.Brighter(1));
        p.Ribs(Box(-11, 61, 20, 2), every: 3);
        p.AddSmooth(Pod(V(0, 66), 17, 5, boxy: 2).And(Box(-20, 66, 40, 8)), Red.Brighter(1));
        p.Break(Poly(12, 73, 22, 73, 22, 56, 17, 61));
        p.PutInSand(c, 15);
    }
}
