using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A ship that the sea has put down on the shore: the bow up to the left, the stern torn off.</summary>
[NotInGame]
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

    /// <summary>The picture above the ground; what lies lower is buried.</summary>
    static readonly Form Air = Box(-96, 0, 190, 118);

    /// <summary>Returns where a point of the upright ship lies in the picture, in which the ship is tilted with its bow up.</summary>
    static Vector2 Lean(float x, float y) => V(x + y * .13f, y - x * .13f);

    /// <summary>Height of the deck's edge at an x of the upright ship; it rises towards the bow, on the left.</summary>
    static float Edge(float x) => 34 + Math.Max(0, -x - 10) * Math.Max(0, -x - 10) * .0022f;

    /// <summary>Plating of the rounded side: its upper part faces the light.</summary>
    static Form Plate(params Vector2[] points)
    {
        var flat = Slab(points).And(Air);
        return flat with { NormalAt = p => flat.NormalAt(p) == null ? null
            : Vector3.Normalize(new(-.25f - p.X * .004f, (p.Y - 30) * .016f, .7f)) };
    }

    /// <summary>
    /// The part of the side between two heights: 1 is the deck's edge. The bow slants: the lower, the further right it begins.
    /// </summary>
    static Form Band(float low, float high)
    {
        var points = new List<Vector2>();
        for (int x = -84; x <= 60; x += 12) points.Add(Lean(Math.Max(x, -84 + (1 - high) * 26), Edge(x) * high));
        for (int x = 60; x >= -84; x -= 12) points.Add(Lean(Math.Max(x, -84 + (1 - low) * 26), Edge(x) * low));
        return Plate([.. points]);
    }

    static void Side(Canvas c)
    {
        // The end that has been torn off.
        var torn = Slab(Lean(70, 40), Lean(56, 40), Lean(60, 31), Lean(51, 25), Lean(57, 17), Lean(48, 10), Lean(55, 3),
            Lean(50, -14), Lean(70, -14));
        c.Paint(Band(-.5f, 1).Less(torn), Ramp.Steel, Relief.Strong);
        // Red below the waterline, a white line, and the pale rail.
        c.Paint(Band(-.5f, .36f).Less(torn), Ramp.Red.Darker(1), Relief.None);
        c.Paint(Band(.36f, .44f).Less(torn), Ramp.Ivory, Relief.None);
        c.Paint(Band(.88f, 1).Less(torn), Ramp.SteelLight, Relief.Soft);
        (int X, float Low, float High)[] seams =
            [(-52, .44f, .66f), (-30, .66f, .88f), (-4, .44f, .66f), (18, .66f, .88f), (42, .44f, .66f)];
        foreach (var (x, low, high) in seams) c.Seam(Lean(x, Edge(x) * low), Lean(x, Edge(x) * high));
        for (int x = -76; x < 50; x++) c.Brighten((int)Lean(x, Edge(x) * .66f).X, (int)Lean(x, Edge(x) * .66f).Y, by: -1);
    }

    /// <summary>Rust runs down from the deck, weeds up from the ground; an anchor still hangs at the bow.</summary>
    static void Wear(Canvas c)
    {
        for (int i = 0; i < 22; i++)
        {
            float x = -74 + Noise.Roll(i, 1, seed: 180) * 122, length = 4 + Noise.Roll(i, 2, seed: 180) * 16;
            var from = V(Lean(x, 0).X + Edge(x) * .12f, Lean(x, Edge(x) * .87f).Y);
            for (float d = 0; d < length; d++)
                if (Noise.Hash(i, (int)d, seed: 181) > d / length * .7f)
                    c.Dot(from.X, from.Y - d, Ramp.Copper, d < length / 2 ? Tone.Base : Tone.Shadow);
        }
        for (int i = 0; i < 24; i++)
            Ground.Tuft(c, V(-58 + i * 5, 0), 3 + Noise.Roll(i, 3, seed: 180) * 6, i, IslandsRamps.Turf, Tone.Base);
        c.Line(Lean(-58, 40), Lean(-57, 27), Ramp.Rubber, Tone.Shadow);
        IslandsShore.Anchor(c, Lean(-57, 20), size: 10, lean: .1f, Ramp.SteelLight);
        // The ship's name.
        for (int i = 0; i < 4; i++)
            c.ToneRows(Lean(-40 + i * 7, 26), Ramp.Ivory, i % 2 == 0 ? "333" : "3.3", i == 1 ? "333" : "3..", "333");
    }

    /// <summary>The torn end: ribs on the bare keel, and the dark between them.</summary>
    static void Stern(Canvas c)
    {
        c.Paint(Plate(Lean(30, 33), Lean(60, 33), Lean(66, 20), Lean(70, -12), Lean(30, -12)).Flat(), Ramp.Rubber.Darker(1));
        c.Paint(Capsule(Lean(50, -4), Lean(96, 9), 2.4f).And(Air), Ramp.Copper.Darker(1), Relief.Strong);
        for (int i = 0; i < 4; i++)
        {
            Vector2 foot = Lean(60 + i * 9, -2 + i * 2), bend = foot + V(5, 24 - i * 2);
            c.Paint(Capsule(foot, bend, 1.9f, 1.6f).And(Air), Ramp.Copper, Relief.Strong);
            c.Paint(Capsule(bend, bend + V(-1, 17 - i * 5), 1.6f, .8f), Ramp.Copper, Relief.Strong);
        }
    }

    /// <summary>The deckhouse with its windows, roof and funnel.</summary>
    static void House(Canvas c)
    {
        c.Paint(Slab(Lean(0, 32), Lean(0, 56), Lean(36, 56), Lean(36, 32)), Ramp.Ivory, Relief.Strong);
        foreach (int x in (int[])[4, 15, 26])
            c.Paint(Slab(Lean(x, 44), Lean(x, 51), Lean(x + 7, 51), Lean(x + 7, 44)), Ramp.Rubber);
        c.Paint(Slab(Lean(-3, 55), Lean(-3, 59), Lean(39, 59), Lean(39, 55)), Ramp.RedCloth, Relief.Strong);
        c.Paint(Slab(Lean(22, 58), Lean(22, 72), Lean(31, 72), Lean(31, 58)), Ramp.SteelDark.Brighter(1), Relief.Strong);
    }

    static void Rig(Canvas c)
    {
        // Mast and boom, with their ropes.
        c.Paint(Capsule(Lean(-26, 34), Lean(-26, 92), 1.8f, 1.1f), Ramp.Bark, Relief.Strong);
        c.Paint(Capsule(Lean(-24, 40), Lean(-50, 66), 1.1f), Ramp.Bark, Relief.Strong);
        c.Line(Lean(-26, 90), Lean(-82, 44), IslandsRamps.Rope, Tone.Shadow, sag: 2);
        c.Line(Lean(-26, 90), Lean(20, 58), IslandsRamps.Rope, Tone.Shadow, sag: 4);
        c.Line(Lean(-26, 88), Lean(-50, 66), IslandsRamps.Rope, Tone.Shadow);
        // The railing.
        for (int x = -72; x < -30; x += 8) c.Line(Lean(x, Edge(x)), Lean(x, Edge(x) + 7), IslandsRamps.Rope, Tone.Lit);
        c.Line(Lean(-74, Edge(-74) + 6), Lean(-32, Edge(-32) + 6), IslandsRamps.Rope, Tone.Lit);
    }
}
