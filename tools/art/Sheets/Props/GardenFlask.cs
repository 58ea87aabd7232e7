using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The first attempt at what the heart of the base has now: a tree under glass. It dried up, and the glass broke. Bleached and
/// without outlines, it stands back behind the living things, so that no player takes it for the tree that wants energy.
/// </summary>
static class GardenFlask
{
    public static readonly Sheet Sheet = Still("flask", 104, 136, Flask);

    static readonly Ramp Bleach = new(0x5C5458, 0x80746F, 0x9C8D84, 0xB6A698);

    static Ramp Faded(Ramp ramp) => ramp.Solid ? ramp.Stained(Bleach).Stained(Bleach).NoOutline : ramp.Stained(Bleach);

    /// <summary>A limb that forks until it is as thin as a wire. Angles count from straight up.</summary>
    static void Bough(Piece p, Vector2 from, float angle, float length, float r, int seed)
    {
        var to = from + V(MathF.Sin(angle), MathF.Cos(angle)) * length;
        if (r < .8f) p.Wire(from, to, Ramp.Bark, tone: 1.5f);
        else p.Mark(Capsule(from, to, r, r * .72f), r < 1.8f ? Ramp.Bark.NoOutline : Ramp.Bark);
        if (r < .55f) return;
        foreach (int s in (int[])[-1, 1])
        {
            float luck = Noise.Hash(seed, s, seed: 3);
            Bough(p, to, angle * .8f + s * (.3f + .55f * luck), length * (.85f - .25f * luck), r * .6f, seed * 2 + s + 5);
        }
    }

    static void Flask(Canvas c)
    {
        Piece p = new(-52, 0, 104, 136, seed: 5), glass = new(-52, 0, 104, 136, seed: 2), foot = new(-52, 0, 104, 136, seed: 7);
        // Behind the glass: the trunk on its roots, two boughs and a stump, in soil.
        var bulb = Ball(V(0, 68), 46, 50);
        var hole = Poly(52, 108, 33, 104, 30, 96, 14, 92, 26, 84, 20, 68, 33, 74, 36, 60, 41, 68, 52, 58);
        p.Mark(bulb.Less(hole).Flat(), IslandsRamps.Water.Brighter(1));
        p.Mark(Horn(V(3, 24), V(-12, 44), V(-1, 60), 7, 4), Ramp.Bark);
        foreach (int s in (int[])[-1, 1])
            p.Mark(Horn(V(0, 34), V(s * 7, 28), V(s * 19, 27), 4, 1), Ramp.Bark);
        Bough(p, V(-2, 58), angle: -.6f, length: 17, r: 3.4f, seed: 1);
        Bough(p, V(-1, 59), angle: .35f, length: 19, r: 3.6f, seed: 4);
        p.Mark(Capsule(V(-3, 46), V(12, 52), 2.4f, 1.4f), Ramp.Bark);
        p.Crack(V(-2, 58), V(-3, 30));
        p.AddSmooth(Ball(V(0, 22), 32, 10).And(bulb), Ramp.Soil.Brighter(.5f));
        p.Put(c);

        // The glass with its rim and its shine, and the edges of the hole.
        glass.Mark(bulb.Less(Ball(V(0, 68), 44.6f, 48.6f)).Flat(), Ramp.Rim);
        glass.Mark(Ball(V(0, 68), 44.6f, 48.6f).Less(Ball(V(-3, 72), 44, 48)).Flat(), HeartRamps.Gas);
        var shine = Ball(V(0, 68), 41, 45).Less(Ball(V(5, 65), 41, 45)).And(Box(-50, 66, 36, 50)).Less(Box(-50, 84, 50, 3));
        glass.Mark(shine.Flat(), Ramp.Shine.Brighter(1));
        glass.Mark(hole.Moved(-1, 0).Or(hole.Moved(0, -1)).Or(hole.Moved(0, 1)).And(bulb), Ramp.Rim.Brighter(1));
        glass.Mark(hole.Moved(-3, -1).Less(hole.Moved(-1, 0)).And(bulb), HeartRamps.Gas);
        foreach (var (a, b) in ((Vector2, Vector2)[])[(V(13, 92), V(6, 106)), (V(20, 68), V(22, 48)), (V(36, 60), V(30, 42))])
            glass.Wire(a, b, Ramp.Rim, tone: 1.5f);
        glass.Break(hole);
        glass.Put(c, relief: 0);

        // The copper cage around it, and the lid, which stands open.
        var cage = Ball(V(0, 68), 49, 53).Less(Ball(V(0, 68), 46, 50));
        foot.Add(cage.And(Box(-52, 20, 52, 100).Or(Box(0, 20, 52, 30))), Ramp.Copper, relief: 0);
        foot.Mark(Horn(V(16, 118), V(38, 112), V(47, 96), 1.6f, 1.2f), Ramp.Copper);
        foreach (var at in (Vector2[])[V(-47, 68), V(-36, 102), V(-39, 38), V(39, 38)]) foot.PivotPin(at, 3);
        foot.Panel(foot.AddSmooth(Drum(-17, 113, 34, 10), Ramp.Teal.Brighter(.5f)),
            new(TileWide: 9, TileHigh: 40, Radius: 17, Staggered: false));
        foreach (int y in (int[])[112, 121]) foot.AddSmooth(Drum(-20, y, 40, 3), Ramp.Copper.Brighter(.5f), relief: 2);
        foot.Add(Ball(V(0, 124), 19, 5).And(Box(-20, 124, 40, 6)).Turned(V(-19, 124), .27f), Ramp.Copper.Brighter(.5f));
        foot.PivotPin(V(-19, 124), 2.6f);
        // The foot with what keeps a tree alive: vent, gauge, pipes and a cable.
        foot.Panel(foot.Add(Poly(-46, 0, -40, 21, 40, 21, 46, 0).Carved(q => -q.X * q.X / 110), Ramp.Teal),
            new(TileWide: 20, TileHigh: 30, Radius: 47, Staggered: false));
        foot.Add(Drum(-42, 20, 84, 5), Ramp.Steel.Brighter(.5f), relief: 3);
        foot.Rivets(V(-38, 23), V(38, 23), every: 6);
        foot.Vent(-33, 8, 14, 7);
        foot.AddSmooth(Ring(V(0, 11), 7.5f, 4.5f), Ramp.SteelLight, relief: 2);
        foot.Recess(Ball(V(0, 11), 5), Ramp.Glass.Darker(1));
        foot.Recess(Box(15, 5, 17, 11), Ramp.Rubber.Darker(.5f),
            () => foot.Pipe(r: 1.5f, Ramp.Copper, V(14, 12), V(26, 12), V(26, 3)));
        foot.Cable(V(20, 10), V(48, 2), sag: 4, Ramp.Red);
        foot.Chip(amount: .6f, Rusty, Ramp.Teal);
        foot.Streak(amount: .6f, Ramp.Copper, length: 9);
        foot.Dust(amount: .4f, Ramp.Dust, splash: 6);
        foot.Put(c, relief: 0);
        Piece.Bury(c, Ramp.Dust, (Left: -52, Crest: -40, Right: -4, High: 8));
        foreach (var (x, h) in ((int, int)[])[(38, 9), (46, 6)]) c.Paint(Poly(x - 3, 0, x + 2, h, x + 4, 0), HeartRamps.Shard);
        c.Repaint((_, _, ramp) => Faded(ramp));
    }
}
