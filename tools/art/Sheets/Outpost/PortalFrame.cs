using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.SeedPod;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The portal of an outpost: two iron horns. Each is a stack of parts: a foot, six coils and an ivory tip, left and right in turn.
/// The grate between the feet comes last.
/// </summary>
static class PortalFrame
{
    public const int Wide = 168, High = 124, Coils = 6;

    /// <summary>Numbers of the first tip and of the grate among the parts.</summary>
    const int FirstTip = 2 * Coils + 2, GratePart = FirstTip + 2;

    public static readonly (int X, int Y) Pivot = (Wide / 2, 0);

    /// <summary>The middle line of the right horn, at the joints between its parts.</summary>
    static readonly Vector2[] Joints =
        [V(59, 18), V(60, 41), V(57.5f, 55), V(53, 67), V(46.5f, 78.5f), V(39, 88.5f), V(30, 97)];

    /// <summary>A frame for each part. The game's DepotPile knows the parts by the numbers of these frames.</summary>
    public static readonly Sheet Parts = new("portal_parts", Wide, High, GratePart + 1, Pivot, (c, part) =>
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: part);
        int side = part % 2 == 0 ? -1 : 1;
        if (part < 2) Foot(p, side);
        else if (part < FirstTip) Coil(p, side, part / 2 - 1);
        else if (part < GratePart) Tip(p, side);
        else Grate(p);
        p.Chip(amount: .28f, Rust, Ramp.Hazard, Ramp.Teal);
        p.Put(c);
    });

    /// <summary>All parts together: the whole frame, without the field that an open portal holds.</summary>
    public static readonly Sheet Asleep = new("portal_sleep", Wide, High, frames: 1, Pivot, (c, _) =>
    {
        for (int part = 0; part < Parts.Frames; part++) c.Lay(Parts[part]);
    }, outlined: false);

    static Vector2 Joint(int side, int i) => Joints[i] * V(side, 1);

    static void Foot(Piece p, int side)
    {
        p.Add(Sided(side, 45, 0, 49, 16, 69, 16, 77, 0), Ramp.Teal.Brighter(.5f), relief: 2, bevel: 2);
        p.HazardStripes(Sided(side, 46, 1, 47, 5, 74, 5, 76, 1));
        p.Add(Chamfer(side * 59 - 11, 15, 22, 5, cut: 1.5f), BlueSteel.Brighter(1), relief: 2);
        p.Recess(Sided(side, 50, 8, 51, 13, 56, 13, 56, 8), PortalRamps.Unlit.Brighter(.5f), deep: 1);
        p.Ribs(Sided(side, 60, 7, 60, 14, 68, 14, 71, 7), every: 3);
    }

    /// <summary>A block of dark iron with a pale shield outside, a lamp slot inside, and a copper winding below.</summary>
    static void Coil(Piece p, int side, int i)
    {
        Vector2 low = Joint(side, i), high = Joint(side, i + 1), along = Vector2.Normalize(high - low);
        var outward = V(along.Y, -along.X) * side;
        float half = 8.5f - i * .5f;

        // A strip along the coil, cut short by "from" below and "to" above. Inner, outer: its sides, from the middle line outwards.
        Form Stretch(float from, float to, float inner, float outer) => Slab(
            low + along * from + outward * inner, high - along * to + outward * inner,
            high - along * (to - .8f) + outward * outer, low + along * (from - .8f) + outward * outer);

        p.Mark(Rod(low - along * 1.5f, low + along * 4, half - 2.5f), Bronze);
        p.Add(Stretch(1.8f, 0, -half, half - 2), BlueSteel.Brighter(.5f));
        p.Add(Stretch(1.8f, 0, half - 5, half), Enamel.Brighter(1));
        p.Mark(Stretch(4.2f, 1.8f, 2 - half, 4.6f - half), PortalRamps.Unlit.Brighter(.5f));
        if (i > 0) return;
        p.PivotPin((low + high) / 2 + along * 5 + outward * .5f, 2.2f);
        p.Coat(Stretch(7, 12, half - 5, half + 1), Red.Darker(.5f), onlyOn: Enamel);
    }

    static void Tip(Piece p, int side)
    {
        Vector2 root = Joint(side, Coils), bend = V(side * 22, 104.5f), neck = V(side * 18, 111), tip = V(side * 16.8f, 116);
        var along = Vector2.Normalize(bend - root);
        p.Mark(Union(Capsule(root + along * 3, bend, 5, 3.9f), Capsule(bend, neck, 3.9f, 2.3f), Capsule(neck, tip, 2.3f, .8f)),
            Enamel.Brighter(1));
        p.AddSmooth(Rod(root - along, root + along * 3, 5.8f), Bronze.Brighter(.5f));
        p.AddSmooth(Rod(bend, bend + V(side * -1, 1.6f), 4.2f), Red.Brighter(.5f));
    }

    static void Grate(Piece p)
    {
        p.Add(Chamfer(-46, 0, 92, 3, cut: 1), BlueSteel.Brighter(1));
        for (int x = -42; x < 42; x += 9) p.Mark(Box(x - 1, 1, 5, 1), PortalRamps.Unlit.Brighter(1));
    }
}
