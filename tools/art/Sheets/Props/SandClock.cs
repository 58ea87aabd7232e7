using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A reactor that burns falling sand. Its lower glass has burst, and somebody has propped its cap up with a pole.
/// </summary>
static class SandClock
{
    /// <summary>Height at which the grains leave the neck, and pixels that they fall.</summary>
    const int Neck = 59, Fall = 24;

    static readonly RoundBody Glass = new((12, 21), (30, 25), (48, 12), (59, 3), (70, 12), (88, 25), (106, 21));

    /// <summary>The hole in the lower glass.</summary>
    static readonly Form Burst = Poly(8, 14, 13, 24, 9, 31, 19, 33, 18, 44, 40, 40, 40, 10);

    public static readonly Sheet[] All =
    [
        Still("hourglass", 84, 118, Paint),
        Live("hourglass", left: -6, low: -22, wide: 12, high: 40, Stream),
    ];

    static void Paint(Canvas c)
    {
        var p = Blank(c, seed: 6);
        Bulbs(p);
        Grains(p);
        Frame(p);
        p.Chip(amount: .5f, Rusty, Patina);
        p.Streak(amount: .5f, DesertRamps.Clay);
        p.Dust(amount: .4f, DesertRamps.Sand, splash: 9);
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -40, Crest: -28, Right: -4, High: 7), (2, 26, 41, 17));
    }

    /// <summary>Thick old glass: dark where it curves away, scoured dull at the foot. Its left side mirrors the sky.</summary>
    static void Bulbs(Piece p)
    {
        p.Mark(Glass.Body.Flat(), OldGlass);
        p.Brighten(Glass.Stripe(-1, -.86f), -1);
        p.Brighten(Glass.Stripe(.8f, 1), -1);
        p.Brighten(Glass.Stripe(.5f, .8f), -.5f);
        p.Brighten(Glass.Stripe(-.72f, -.5f, 34).Or(Glass.Stripe(-.4f, -.34f, 66)), 1.5f);
    }

    /// <summary>The sand: a funnel in the upper glass, and in the lower one a heap that has run out through the hole.</summary>
    static void Grains(Piece p)
    {
        float Funnel(float x) => 80 + MathF.Abs(x) * .42f + Noise.At(x * .3f, 2) * 2;
        float Heap(float x) => 34 - MathF.Abs(x) * .62f + Noise.At(x * .3f, 5) * 2;
        var inside = Glass.Body.And(Box(-40, 14, 80, 90));
        foreach (var (x, y) in Piece.Cells(inside))
        {
            bool above = y > Neck;
            float deep = (above ? Funnel(x) : Heap(x)) - y;
            if (deep < 0) continue;
            float side = x / (above ? Glass.Radius(y) : 24f);
            float tone = above ? 2.8f - side : x + Noise.At(y * .3f, 9) * 9 < 4 ? 3 : 2;
            if (deep < 1.5f) tone = above && x < 0 ? 2 : 4;
            else if (Noise.At(x * .12f, y * .5f + MathF.Abs(x) * .3f, seed: 7) > .66f) tone -= .5f;
            p.Dot(x, y, Yellow, tone);
        }
        // The glow where the grains land, and the hole in the glass above the heap.
        foreach (var (x, y) in Piece.Cells(Ball(V(0, 32), 5, 2.2f))) p.Dot(x, y, Ramp.Amber, Tone.Lit);
        p.Break(Burst.And(Glass.Body).And(Box(-40, 26, 80, 40)));
    }

    static void Frame(Piece p)
    {
        p.AddSmooth(Pod(V(0, Neck), 8, 5, boxy: 3), Ramp.Copper.Brighter(.5f), relief: 2);
        p.AddSmooth(Box(-32, Neck - 1, 25, 2), Ramp.Steel.Brighter(.5f));
        p.Pipe(r: 2.8f, Ramp.Copper, V(-33, 10), V(-33, 108));
        // The other post has snapped; its ends are left, and a wooden pole, tied to the upper one, does its work.
        p.AddSmooth(Rod(V(33, 108), V(34, 84), 2.8f), Ramp.Copper, relief: 2);
        p.AddSmooth(Rod(V(33, 8), V(36, 34), 2.8f), Ramp.Copper, relief: 2);
        p.Planks(p.Add(Rod(V(25, 12), V(34, 104), 2.6f), Board.Brighter(.5f), relief: 3), new(TileWide: 4, TileHigh: 60));
        for (int y = 88; y < 95; y += 2) p.AddSmooth(Box(28, y, 10, 1), White.Brighter(.5f));
        Cap(p, 0);
        Cap(p, 103);
        // A gauge on the lower cap.
        p.Add(Ball(V(-16, 7), 5).Flat(), White.Brighter(.5f));
        p.Wire(V(-16, 7), V(-13, 9), Red, Tone.Base);
        p.Break(Bite(V(-38, 116), 12, 7, seed: 4));
        p.Crack(V(8, 116), V(14, 104));
    }

    static void Cap(Piece p, int y)
    {
        p.Panel(p.Add(Drum(-37, y, 74, 14), Patina, relief: 3), new(TileWide: 16, TileHigh: 40, Radius: 37, Staggered: false));
        foreach (int rim in (int[])[y, y + 11]) p.AddSmooth(Drum(-40, rim, 80, 3), Ramp.Copper.Brighter(.5f), relief: 2);
    }

    /// <summary>
    /// The grains glow as they fall, and bounce where they land. Heights count from SheetFoot.
    /// </summary>
    static void Stream(Canvas c, int frame)
    {
        // SheetFoot: pixels above the prop's foot at which PropKitData puts this sheet. Mouth: the pixel below the neck.
        const int SheetFoot = 47, Mouth = Neck - 1 - SheetFoot;
        for (int i = 0; i < 6; i++)
        {
            int down = (i * 4 + frame * 2) % Fall;
            c.Dot(i % 2 - 1, Mouth - down, Ramp.Amber, 3 + i % 2);
        }
        for (int i = 0; i < 3; i++)
            c.Dot((i - 1) * (1 + (frame + i) % 4), Mouth - Fall + (frame + i) % 4 / 2, Ramp.Amber, 2 + i % 2);
    }
}
