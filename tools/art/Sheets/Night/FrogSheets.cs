using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>All jaw and hind legs. It looks left, as the game wants it; it is painted the other way round and turned.</summary>
static class FrogSheets
{
    enum Pose { Sit, Crouch, Air, Land }

    public static readonly Sheet Frog = new("frog", 48, 34, 4, (24, 5), (c, frame) =>
    {
        var layer = c.Layer();
        Body(layer, (Pose)frame);
        c.Lay(layer.Mirrored());
    });

    static void Body(Canvas c, Pose pose)
    {
        // The snout's tip is where the game looks for it.
        Vector2 head = pose switch { Pose.Sit => V(4, 8), Pose.Crouch => V(4, 6), Pose.Air => V(4, 11), _ => V(4, 7.5f) };
        Vector2 rump = pose switch { Pose.Sit => V(-6, 7), Pose.Crouch => V(-7, 5.5f), Pose.Air => V(-6, 8), _ => V(-6, 8) };
        float gape = pose is Pose.Air ? 1 : pose is Pose.Land ? .5f : 0;

        Fore(c, head + V(-1, -4), pose, -1);
        c.Paint(Capsule(rump, head + V(-4, 0), 6, 5.5f), Ramp.Hide, 1, Join.Deep);
        Head(c, head, gape);
        Hind(c, rump, pose);
        Fore(c, head + V(-5, -4), pose, 0);
        for (int i = 0; i < 3; i++)   // blisters down its back, ripe with pollen
        {
            var at = rump + V(-5 + i * 3, i == 1 ? 4 : 3);
            c.Stamp(at, Ramp.Maw, i == 1 ? "34" : "3");
        }
    }

    /// <summary>A flat snout that is mostly mouth, and a lidded eye that stands up from it.</summary>
    static void Head(Canvas c, Vector2 at, float gape)
    {
        float drop = 2.4f + gape * 4;
        c.Paint(Capsule(at + V(-4, -2), at + V(4.5f, -drop - .6f), 2.6f, 1.6f), Ramp.Hide, 0, Join.Deep);
        if (gape > 0) c.Paint(Slab(at + V(-4, 0), at + V(6, 1), at + V(6, -drop), at + V(-2, -drop + 1)), Ramp.Maw, -1, Join.None);
        c.Paint(Ball(at + V(-1.5f, 4.2f), 3), Ramp.Hide, 1, Join.Deep);
        c.Paint(Capsule(at + V(-4, 1.4f), at + V(4, .6f), 3.6f, 2.6f), Ramp.Hide, 1, Join.Deep);
        if (gape == 0) c.Line(at + V(-3, -2), at + V(6, -2), Ramp.Maw, Ramp.Base);
        c.Stamp(at + V(-1, -3), Ramp.Ivory, "4.4.4.4");
        if (gape > 0) c.Stamp(at + V(0, -drop), Ramp.Ivory, ".4.4.4");
        c.Stamp(at + V(-2, 4), Ramp.Maw, "444", "343");
        c.Lamps.Add(new(at + V(3, -1), Ramp.Maw[Ramp.Base], .35f, .6f + gape * .3f, 8 + gape * 3));
    }

    static void Hind(Canvas c, Vector2 hip, Pose pose)
    {
        var (knee, heel, toes) = pose switch
        {
            Pose.Sit => (hip + V(5, 1), V(hip.X - 3, 2), V(hip.X + 4, 1.2f)),
            Pose.Crouch => (hip + V(6, 1), V(hip.X - 3, 2), V(hip.X + 4, 1.2f)),
            Pose.Air => (hip + V(-6, -3), hip + V(-10, -1), hip + V(-15, -5)),
            _ => (hip + V(3, 1), V(hip.X, 2.4f), V(hip.X + 7, 1.2f)),
        };
        c.Paint(Capsule(hip, knee, 4.4f, 3), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(knee, heel, 2.2f, 1.6f), Ramp.Hide, 0, Join.Deep);
        c.Paint(Capsule(heel, toes, 1.6f, 1.2f), Ramp.Flesh, 0, Join.Soft);
    }

    static void Fore(Canvas c, Vector2 shoulder, Pose pose, int shift)
    {
        var paw = pose switch { Pose.Air => shoulder + V(8, 1), Pose.Land => V(shoulder.X + 5, 1.2f), _ => V(shoulder.X + 2, 1.2f) };
        c.Paint(Capsule(shoulder, paw, 2, 1.5f), Ramp.Hide, shift, Join.Deep);
        c.Stamp(paw + V(0, -1), Ramp.Ivory, "4.4");
    }
}
