using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>All jaw and hind legs. It looks left, as the game wants it; it is painted the other way round and mirrored.</summary>
static class FrogSheets
{
    /// <param name="Head">
    /// Pixels by which the head is moved from where it is painted. BeastParts.Frog knows the nose of each frame, and must be changed
    /// with it.
    /// </param>
    /// <param name="Gape">Pixels by which the jaw drops.</param>
    sealed record Posture(Vector2 Head, Vector2 Rump, Vector2 Knee, Vector2 Heel, Vector2 Toes, Vector2 Paw, int Gape);

    /// <summary>Sitting, crouching, in the air, landing.</summary>
    static readonly Posture[] Postures =
    [
        new(V(0, 3), V(-15, 7), V(-21, 20), V(-23, 2), V(-13, 1), V(-4, 1), Gape: 0),
        new(V(0, 0), V(-15, 7), V(-18, 22), V(-23, 2), V(-13, 1), V(-4, 1), 0),
        new(V(0, 7), V(-13, 12), V(-21, 8), V(-28, 4), V(-33, 1), V(-7, 5), 3),
        new(V(0, 3), V(-14, 17), V(-21, 23), V(-27, 15), V(-33, 19), V(4, 1), 2),
    ];

    static readonly Skin Hide = SkinOf(Bog).Lightened(.2f);

    public static readonly Sheet Frog = new("frog", 72, 34, Postures.Length, foot: (36, 2), (c, frame) =>
    {
        var layer = c.Layer();
        Body(layer, Postures[frame]);
        c.Lay(layer.Mirrored());
    });

    static void Body(Pose c, Posture p)
    {
        var head = c.Moved(p.Head.X, p.Head.Y);
        Fore(c, p.Head + V(2, 6), p.Paw + V(10, 0), Hide.Far());
        head.Grow(Egg(7, 17.5f, 3.6f), Mask);
        var skull = Egg(2, 12.5f, 10, 4.2f).Melt(Egg(-2, 18.5f, 4.8f), over: 1.5f).Moved((int)p.Head.X, (int)p.Head.Y);
        c.Grow(Limb(Knot(p.Rump, 5), Knot(p.Head + V(-6, 10), 6.6f)).Melt(skull), Hide.Spots(step: 6, radius: 1.3f).Wet());
        Jaw(head, p.Gape);
        c.Grow(Leg(Knot(p.Knee, 2), Knot(p.Heel, 1.6f), Knot(p.Toes, 1.3f)), Hide);
        c.Grow(Limb(Knot(p.Rump, 4.4f), Knot(Vector2.Lerp(p.Rump, p.Knee, .5f), 3.8f), Knot(p.Knee, 2.2f)), Hide.Wet(),
            seamless: 2);
        Fore(c, p.Head + V(-6, 7), p.Paw, Hide);
        head.Grow(Shape((-7, 16), (-6, 21), (-2, 23.5f), (3, 22), (5, 18), (9, 17), (13, 14), (12, 11.5f), (4, 11.5f), (-2, 13)),
            Mask);
        head.Face(-4, 16, ".####.", "######", "##pP##", "##pp##", ".####.");
        head.Face(6, 16, ".###", "##p#", "##p#", ".##.");
    }

    static void Jaw(Pose c, int gape)
    {
        c.Grow(Shape((-5, 10), (3, 10), (11, 11), (11, 6 - gape), (6, 3 - gape / 2), (-1, 3), (-5, 6)), Hide.Lightened(.5f),
            relief: Relief.Soft);
        if (gape > 0)
        {
            c.Maw(Shape((-5, 10), (12, 11), (11, 7 - gape), (3, 7 - gape)), 1, 7, reach: 6);
            c.Teeth(0, 9, step: 3, slope: 0, -2, -1, -1, -2);
        }
        else c.Face(-7, 7,
            "##.................",
            ".###.............##",
            "..#################",
            "...#m5pp5pPp5pp5#..",
            ".....###########...");
    }

    static void Fore(Pose c, Vector2 shoulder, Vector2 paw, Skin skin) =>
        c.Grow(Leg(Knot(shoulder, 2.2f), Knot((shoulder + paw) / 2 - V(2, 0), 1.7f), Knot(paw, 1.3f), Knot(paw + V(4, 0), 1.2f)),
            skin, seamless: 2);
}
