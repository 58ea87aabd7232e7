using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// What lives in the burrows by the caves: a skull with a dark rag of a body behind it. It leaps, gapes, bites and tugs.
/// </summary>
static class BurrowShade
{
    /// <summary>
    /// Pixels: how far the jaws part, how high the tail is, how far the claws reach forward, and how high the back is arched.
    /// </summary>
    readonly record struct Moment(int Gape, float Tail, float Reach, float Hunch);

    /// <summary>In the order of PropStrikeFx.Pose: leap with the legs pulled in, leap with them stretched, gape, bite, tug.</summary>
    static readonly Moment[] Moments = [new(2, 0, 5, 0), new(3, 4, 7, 1), new(7, 7, 8, 3), new(0, 3, 4, 4), new(0, 8, 2, 6)];

    static readonly Skin Rag = SkinOf(Plum).Lightened(.15f).Fur(length: 6, shag: 2);

    public static readonly Sheet Shade = new("burrow_shade", 68, 44, Moments.Length, foot: (36, 18),
        (c, frame) => Paint(c, Moments[frame]));

    static void Paint(Pose c, Moment moment)
    {
        float back = 4 + moment.Hunch;
        // Far legs, spines on the back, the trunk, and near legs.
        c.Grow(Leg((4, -1, 2.4f), (10, -8, 1.8f), (13 + moment.Reach, -6, 1.2f)), SkinOf(Plum).Far());
        c.Grow(Leg((-9, 0, 3), (-15, -8, 2), (-21 + moment.Hunch, -9, 1.2f)), SkinOf(Plum).Far());
        for (int i = 0; i < 4; i++)
            c.Grow(Limb((X: -13 + i * 6, Y: back - 1, Radius: 2.4f), (-17 + i * 6, back + 8 - i % 2 * 2, .6f)), SkinOf(Bruise));
        var trunk = Limb((-31, 2 + moment.Tail, .6f), (-24, 3 + moment.Tail * .6f, 2),
            (-14, back - 3, 4.6f), (-3, back - 2, 6.8f), (8, 2, 5.4f));
        c.Grow(trunk, Rag);
        c.Grow(Leg((-10, -1, 3.4f), (-17, -6, 2.2f), (-24 + moment.Hunch * 2, -11, 1.2f)), Rag, seamless: 3);
        c.Grow(Leg((3, -2, 3), (8, -10, 2), (12 + moment.Reach, -11, 1.2f)), Rag, seamless: 3);
        Claws(c, 12 + moment.Reach, -11);
        Head(c, moment.Gape);
    }

    static void Claws(Pose c, float x, float y)
    {
        foreach (int i in (int[])[0, 1, 2]) c.Grow(Limb((x, y + 1, 1), (x + 4, y + 2 - i * 2, .4f)), Pale, seamless: 1);
    }

    static void Head(Pose c, int gape)
    {
        // A horn, the lower jaw, the mouth, and the skull.
        c.Grow(Limb((9, 8, 2.2f), (3, 13, 1.6f), (-1, 19, .5f)), SkinOf(Bruise));
        c.Grow(Shape((6, 2), (13, 0 - gape), (22, -1 - gape), (20, -4 - gape), (11, -5 - gape), (5, -3)), Mask);
        if (gape > 0) c.Maw(Shape((8, 3), (23, 2), (21, -gape), (9, -gape)), 11, 0, reach: 8);
        c.Grow(Egg(12, 6, 8, 6.4f).Melt(Egg(20, 4, 5, 3.4f)).Above(1), Mask);
        c.Eye(12.5f, 7, 3.4f, ember: 1.7f, lid: .2f, slant: -.4f);
        c.Teeth(11, 1, step: 3, slope: 0, -2, -3, -2, -3);
        if (gape > 0) c.Teeth(12, -gape, step: 3, slope: 0, 2, 3, 2);
    }
}
