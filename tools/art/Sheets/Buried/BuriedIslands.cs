using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.IslandsRamps;

namespace Tarnwel.Art;

/// <summary>What the sea has left in the slate, and what came down from the turf.</summary>
static class BuriedIslands
{
    /// <summary>A shell that became slate, and iron that the sea has eaten.</summary>
    static readonly Ramp Stone = Sand.Stained(Slate), Iron = Ramp.Copper.Stained(Slate);

    public static readonly Sheet Finds = Finds("islands",
        new(.9f, 0, c => IslandsGround.Shell(c, V(0, -52), 16, Stone)),
        new(.75f, 0, Shells),
        new(.85f, .1f, c => Keel(c, V(-52, -56), 9)),
        new(.85f, .1f, c => IslandsShore.Anchor(c, V(0, -46), 16, .5f, Iron, 0)),
        new(.7f, .1f, c => FishBones(c, V(0, -50), 70, Stone)),
        new(.7f, 0, c => { Wander(c, V(-4, -12), -1.7f, 52, 4, 41, Bed, 1, 5); Wander(c, V(3, -12), -1, 40, 3, 44, Bed, 1, 2); }),
        new(.8f, 0, c => { Wander(c, V(-16, -13), -1.5f, 40, 2, 51, Bed, 0, 2); Pool(c, V(-4, -62), 44, 8, Bed, MegapolisRamps.Water); }),
        new(.7f, 0, Lilies),
        new(.55f, 0, c => { Lens(c, 42, 80, 8, 6, 47, Sand, 1); Lens(c, 58, 44, 5, 3, 48, Sand, 1); }),
        new(.7f, 0, Cannon),
        new(.9f, 0, Smugglers),
        new(.8f, 0, Trilobite));

    static void Shells(Canvas c)
    {
        foreach (var (x, y, r) in ((int, int, int)[])[(-34, -40, 6), (-20, -48, 9), (4, -44, 5), (26, -56, 7), (38, -50, 4)])
            IslandsGround.Shell(c, V(x, y), r, Stone);
    }

    /// <summary>A boat, as far as worms have left it.</summary>
    static void Keel(Canvas c, Vector2 at, int ribs)
    {
        for (int i = 0; i < ribs; i++)
        {
            float high = 9 + 12 * MathF.Sin(MathF.PI * (i + 1) / (ribs + 1));
            c.Paint(Horn(at + V(i * 12, 0), at + V(i * 12 - 7, high * .5f), at + V(i * 12 - 3, high), 1.7f, 1), Stone, -1);
        }
        c.Paint(Capsule(at + V(-16, 4), at + V(ribs * 11, 0), 2), Stone, -1);
    }

    /// <summary>They looked like flowers, and were hungry.</summary>
    static void Lilies(Canvas c)
    {
        foreach (var (x, high, lean) in ((int, int, int)[])[(-36, 28, -6), (-10, 44, 5), (20, 32, 9)])
        {
            var head = V(x + lean, -80 + high);
            c.Paint(Horn(V(x, -80), V(x, -72 + high * .4f), head, 1.3f, 1.1f), Stone, -1);
            for (int i = -2; i <= 2; i++) c.Paint(Horn(head, head + V(i * 4, 3), head + V(i * 3, 12 - Math.Abs(i)), 1.3f, .6f), Stone, 0);
        }
    }

    static void Cannon(Canvas c)
    {
        c.Paint(Capsule(V(-26, -58), V(26, -44), 7, 4.6f), Iron, -1);
        foreach (float t in (float[])[.05f, .4f, .96f]) c.Paint(Capsule(Vector2.Lerp(V(-27, -51), V(25, -39), t), Vector2.Lerp(V(-24, -65), V(28, -49), t), 1.3f), Iron, 0);
        c.Paint(Ball(V(-36, -60), 3), Iron, 0);
        foreach (var (x, y) in ((int, int)[])[(6, -66), (14, -68), (10, -61)]) c.Paint(Ball(V(x, y), 3.6f), Iron, -1);
    }

    /// <summary>A hole in the rock with a chest in it, and a lantern whose owner means to be back soon.</summary>
    static void Smugglers(Canvas c)
    {
        for (int x = -42; x < 42; x++)
        {
            float side = MathF.Pow(MathF.Abs(x) / 42f, 3), roof = -34 - side * 22 + MathF.Floor(Noise.At(x * .12f + 40, 0, 317) * 3) * 2;
            for (float y = -64; y < roof; y++) c.Dot(x, y, Bed, y > roof - 2 || y < -63 ? 1 : 0);
        }
        c.Paint(Box(-24, -63, 18, 8), Ramp.Bark, -1);
        c.Paint(Pod(V(-15, -55), 9, 4, 3), Ramp.Bark, 0);
        c.Paint(Box(-16, -58, 3, 4), Ramp.Hazard, -1, Join.None);
        foreach (var (x, y) in ((int, int)[])[(6, -59), (15, -59), (11, -52)]) c.Paint(Ball(V(x, y), 4.2f), Ramp.Bark, -1);
        c.Line(V(-2, -36), V(-2, -42), Rope, 3);
        c.Light(V(-2, -44), 1.6f, Ramp.Amber, .3f, .6f);
    }

    static void Trilobite(Canvas c)
    {
        var at = V(0, -50);
        for (int i = 0; i < 8; i++) c.Paint(Pod(at + V(-20 + i * 4, 0), 4, 7 + i * .9f, 2.6f), Stone, 0);
        c.Paint(Pod(at + V(14, 0), 10, 15, 2.2f), Stone, 0);
        c.Paint(Capsule(at + V(-21, 0), at + V(14, 0), 2, 5), Stone, 1);
        foreach (int side in (int[])[-1, 1]) c.Paint(Ball(at + V(15, side * 8), 1.7f), Stone, -2);
    }
}
