using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A ship that the sea has put down on the shore: the bow up to the left, the stern torn off.</summary>
[SceneOnly]
static class IslandsHull
{
    public static readonly Sheet Sheet = new("stranded_hull", 190, 118, frames: 1, foot: (96, 3), (c, _) =>
    {
        Rig(c);
        House(c);
        Stern(c);
        Side(c);
        Wear(c);
    });

    static readonly Form Air = Box(-96, 0, 190, 118);

    /// <summary>From the ship's own level to the ground it lies on.</summary>
    static Vector2 T(float x, float y) => V(x + y * .13f, y - x * .13f);

    /// <summary>The deck's edge rises towards the bow.</summary>
    static float Edge(float x) => 34 + Math.Max(0, -x - 10) * Math.Max(0, -x - 10) * .0022f;

    /// <summary>Plating of the rounded side: its upper part faces the light.</summary>
    static Form Plate(params Vector2[] points)
    {
        var flat = Slab(points).And(Air);
        return flat with { At = p => flat.At(p) == null ? null
            : Vector3.Normalize(new(-.25f - p.X * .004f, (p.Y - 30) * .016f, .7f)) };
    }

    /// <summary>The part of the side between two heights; 1 is the deck's edge.</summary>
    static Form Band(float low, float high)
    {
        var points = new List<Vector2>();
        for (int x = -84; x <= 60; x += 12) points.Add(T(Math.Max(x, -84 + (1 - high) * 26), Edge(x) * high));
        for (int x = 60; x >= -84; x -= 12) points.Add(T(Math.Max(x, -84 + (1 - low) * 26), Edge(x) * low));
        return Plate([.. points]);
    }

    static void Side(Canvas c)
    {
        var torn = Slab(T(70, 40), T(56, 40), T(60, 31), T(51, 25), T(57, 17), T(48, 10), T(55, 3), T(50, -14), T(70, -14));
        c.Paint(Band(-.5f, 1).Less(torn), Ramp.Steel, Join.Deep);
        c.Paint(Band(-.5f, .36f).Less(torn), Ramp.Valve - 1, Join.None);
        c.Paint(Band(.36f, .44f).Less(torn), Ramp.Ivory, Join.None);
        c.Paint(Band(.88f, 1).Less(torn), Ramp.Light, Join.Soft);
        (int X, float Low, float High)[] seams =
            [(-52, .44f, .66f), (-30, .66f, .88f), (-4, .44f, .66f), (18, .66f, .88f), (42, .44f, .66f)];
        foreach (var (x, low, high) in seams) c.Seam(T(x, Edge(x) * low), T(x, Edge(x) * high));
        for (int x = -76; x < 50; x++) c.Tone((int)T(x, Edge(x) * .66f).X, (int)T(x, Edge(x) * .66f).Y, -1);
    }

    /// <summary>Rust runs down from the deck, weeds up from the ground; an anchor still hangs at the bow.</summary>
    static void Wear(Canvas c)
    {
        for (int i = 0; i < 22; i++)
        {
            float x = -74 + Noise.Hash(i, 1, seed: 180) * 122, length = 4 + Noise.Hash(i, 2, seed: 180) * 16;
            var from = V(T(x, 0).X + Edge(x) * .12f, T(x, Edge(x) * .87f).Y);
            for (float d = 0; d < length; d++)
                if (Noise.Hash(i, (int)d, seed: 181) > d / length * .7f)
                    c.Dot(from.X, from.Y - d, Ramp.Copper, d < length / 2 ? 2 : 1);
        }
        for (int i = 0; i < 24; i++)
            Ground.Tuft(c, V(-58 + i * 5, 0), 3 + Noise.Hash(i, 3, seed: 180) * 6, i, IslandsRamps.Turf, tone: 2);
        c.Line(T(-58, 40), T(-57, 27), Ramp.Hose, tone: 1);
        IslandsShore.Anchor(c, T(-57, 20), 10, .1f, Ramp.Light, shift: 0);
        for (int i = 0; i < 4; i++)
            c.Stamp(T(-40 + i * 7, 26), Ramp.Ivory, i % 2 == 0 ? "333" : "3.3", i == 1 ? "333" : "3..", "333");
    }

    /// <summary>The torn end: ribs on the bare keel, and the dark between them.</summary>
    static void Stern(Canvas c)
    {
        c.Paint(Plate(T(30, 33), T(60, 33), T(66, 20), T(70, -12), T(30, -12)).Flat(), Ramp.Hose - 1);
        c.Paint(Capsule(T(50, -4), T(96, 9), 2.4f).And(Air), Ramp.Copper - 1, Join.Deep);
        for (int i = 0; i < 4; i++)
        {
            Vector2 foot = T(60 + i * 9, -2 + i * 2), bend = foot + V(5, 24 - i * 2);
            c.Paint(Capsule(foot, bend, 1.9f, 1.6f).And(Air), Ramp.Copper, Join.Deep);
            c.Paint(Capsule(bend, bend + V(-1, 17 - i * 5), 1.6f, .8f), Ramp.Copper, Join.Deep);
        }
    }

    static void House(Canvas c)
    {
        c.Paint(Slab(T(0, 32), T(0, 56), T(36, 56), T(36, 32)), Ramp.Ivory, Join.Deep);
        foreach (int x in (int[])[4, 15, 26]) c.Paint(Slab(T(x, 44), T(x, 51), T(x + 7, 51), T(x + 7, 44)), Ramp.Hose);
        c.Paint(Slab(T(-3, 55), T(-3, 59), T(39, 59), T(39, 55)), Ramp.Cloth, Join.Deep);
        c.Paint(Slab(T(22, 58), T(22, 72), T(31, 72), T(31, 58)), Ramp.SteelDark + 1, Join.Deep);
    }

    static void Rig(Canvas c)
    {
        c.Paint(Capsule(T(-26, 34), T(-26, 92), 1.8f, 1.1f), Ramp.Bark, Join.Deep);
        c.Paint(Capsule(T(-24, 40), T(-50, 66), 1.1f), Ramp.Bark, Join.Deep);
        c.Line(T(-26, 90), T(-82, 44), IslandsRamps.Rope, tone: 1, sag: 2);
        c.Line(T(-26, 90), T(20, 58), IslandsRamps.Rope, tone: 1, sag: 4);
        c.Line(T(-26, 88), T(-50, 66), IslandsRamps.Rope, tone: 1);
        for (int x = -72; x < -30; x += 8) c.Line(T(x, Edge(x)), T(x, Edge(x) + 7), IslandsRamps.Rope, tone: 3);
        c.Line(T(-74, Edge(-74) + 6), T(-32, Edge(-32) + 6), IslandsRamps.Rope, tone: 3);
    }
}
