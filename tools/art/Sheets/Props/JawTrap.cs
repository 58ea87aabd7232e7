using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A trap for sand worms: jaws on springs, and between them a hammer that drums on the sand as bait. It has caught a worm,
/// which bit off half a jaw and left a tooth and a rag of its skin.
/// </summary>
static class JawTrap
{
    /// <summary>Outer and inner radius of a jaw.</summary>
    const float Outer = 53, Inner = 42;

    public static readonly Sheet Still = Relic.Still("worm_trap", 150, 96, Paint);

    static void Paint(Canvas c)
    {
        var p = Blank(c, seed: 7);
        Jaw(p, side: -1, end: 1.2f);
        Jaw(p, side: 1, end: .5f);
        Spoils(p);
        Hammer(p);
        p.Chip(amount: .6f, Rusty, Red, Yellow);
        p.Streak(amount: .5f, DesertRamps.Clay);
        p.Dust(amount: .3f, DesertRamps.Sand, splash: 9);
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -73, Crest: -40, Right: -8, High: 10), (14, 50, 73, 13));
    }

    /// <summary>The centre of the arc that a jaw forms. side, here and below: −1 for the left jaw, 1 for the right one.</summary>
    static Vector2 Middle(int side) => V(side * 8, 42);

    /// <summary>A point of a jaw, r pixels from its centre. The angle counts from level on its outer side upwards.</summary>
    static Vector2 On(int side, float r, float angle) => Middle(side) + V(side * MathF.Cos(angle), MathF.Sin(angle)) * r;

    /// <param name="end">Radians from level up to where the jaw is broken off; 1.57 would be straight up.</param>
    static void Jaw(Piece p, int side, float end)
    {
        p.Piston(V(side * 69, 2), On(side, Outer - 2, .2f), barrel: 24, radius: 3, Yellow);
        for (int i = 0; i < 7; i++)
        {
            float angle = -.5f + i * .28f;
            // Long and short teeth in turn; of the fourth only a stump is left.
            int length = i == 3 ? 6 : i % 2 == 0 ? 19 : 14;
            if (angle < end - .1f) Tooth(p, side, angle, length);
        }
        var ring = Ring(Middle(side), Outer, Inner).Flat();
        var arc = ring with { NormalAt = at => InArc(at) ? ring.NormalAt(at) : null };
        for (int deep = 3; deep > 0; deep--) p.Mark(arc.Moved(deep, -deep), Ramp.SteelDark.Darker(.5f));
        p.Add(arc, Red.Brighter(.5f), relief: 3, bevel: 2);
        p.Add(Ring(Middle(side), Inner + 3, Inner).And(arc), Ramp.Steel.Brighter(1));
        for (float angle = -.7f; angle < end - .1f; angle += .38f)
        {
            p.Crack(On(side, Outer, angle + .19f), On(side, Inner + 3, angle + .19f));
            p.PivotPin(On(side, 49, angle), 1.8f);
        }
        p.PivotPin(V(side * 33, 9), 8);

        // Whether a point lies on the part of the ring that is left. It ends in a ragged edge.
        bool InArc(Vector2 at)
        {
            var from = at - Middle(side);
            float angle = MathF.Atan2(from.Y, side * from.X), ragged = .1f * MathF.Sin(at.Length() * 1.3f);
            return angle > -1.1f && angle < end + ragged;
        }
    }

    /// <summary>A steel spike with a lit and a dark flank.</summary>
    static void Tooth(Piece p, int side, float angle, float length)
    {
        Vector2 root = On(side, Inner + 2, angle), tip = On(side, Inner - length, angle + .1f);
        Vector2 across = Vector2.Normalize(V(root.Y - tip.Y, tip.X - root.X)) * 4.5f;
        if (across.Y < 0) across = -across;
        p.Add(Slab(root + across, root - across, tip), Ramp.SteelLight.Darker(.5f));
        p.Mark(Slab(root + across, root + across * .1f, tip), Ramp.SteelLight.Brighter(1));
    }

    /// <summary>The jaw's broken end with the worm's tooth in it, the piece of jaw in the sand, and the rag of skin.</summary>
    static void Spoils(Piece p)
    {
        // The right jaw ends at .5 radians.
        var stump = On(1, 47, .52f);
        p.AddSmooth(Horn(stump + V(1, -1), stump + V(-1, 13), stump + V(-17, 13), 4.6f, .8f), DesertRamps.Bone.Brighter(.5f),
            relief: 2);
        p.AddSmooth(Ball(stump + V(2, -2), 5.5f, 4), Brick);
        var fallen = Ring(V(44, -24), 40, 30).And(Box(18, 6, 44, 20)).Flat();
        p.Add(fallen, Red, relief: 3, bevel: 2);
        p.Add(Poly(24, 12, 30, 16, 22, 25), Ramp.SteelLight.Brighter(.5f));
        var rag = Poly(-44, 64, -24, 60, -26, 47, -30, 36, -33, 43, -37, 28, -41, 41, -45, 38);
        p.Add(rag.Carved(q => MathF.Sin(q.Y * .9f + q.X * .2f) * .8f + MathF.Sin(q.X * .5f)), Sandstone, relief: 2);
    }

    static void Hammer(Piece p)
    {
        p.Piston(V(0, 54), V(0, 8), barrel: 24, radius: 4.5f, Ramp.Copper);
        p.Add(Drum(-8, 50, 16, 7), Ramp.Steel.Brighter(.5f), relief: 2);
        p.HazardStripes(p.Add(Chamfer(-29, -2, 58, 13, cut: 3), Cement, relief: 3));
        p.AddSmooth(Box(-30, 9, 60, 2), Ramp.Steel.Brighter(.5f));
    }
}
