using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the three walkers share: the cradle of the pack, jets, lamps, hubs and the bones of their legs.</summary>
static class WalkerKit
{
    /// <summary>All that lies between two heights.</summary>
    public static Form Rows(float low, float high) => Box(-60, low, 120, high - low);

    /// <summary>Mounts a part with a dark line around it, so that what moves stands out from the hull behind it.</summary>
    public static Form Edged(Piece p, Form form, Toned ramp, int bevel = 0)
    {
        p.Brighten(form.Moved(1, 0).Or(form.Moved(-1, 0)).Or(form.Moved(0, 1)).Or(form.Moved(0, -1)), -1.5f);
        return p.Add(form, ramp, bevel: bevel);
    }

    /// <summary>A round bed for the pack, which the game draws over it.</summary>
    /// <param name="upTo">The column at which a cabin cuts it off.</param>
    public static void Cradle(Piece p, Vector2 seat, Ramp rim, float upTo = 20)
    {
        var at = seat + V(-3, -1);
        Form Round(float r) => Pod(at, r, r + .5f, boxy: 2.2f).And(Box(-40, 0, 40 + upTo, 80)).Flat();
        Edged(p, Round(12), rim.Brighter(.5f), bevel: 1);
        p.Recess(Round(9.4f), Ramp.Rubber, () =>
        {
            foreach (int y in (int[])[-5, 3]) p.AddSmooth(Box(at.X - 10, at.Y + y, 20, 2), Ramp.SteelDark);
        });
    }

    /// <summary>A nozzle that points back; the game's flame begins inside it.</summary>
    public static void Jet(Piece p, Vector2 root)
    {
        p.AddSmooth(Tapered(root + V(6, 0), root - V(4, 0), (Share: 0, Half: 2), (.5f, 2.6f), (1, 4.2f)),
            Ramp.Steel.Brighter(.5f));
        p.Mark(Rod(root - V(3, 0), root - V(5, 0), 4.2f), Ramp.SteelLight.Brighter(.5f));
    }

    /// <summary>Paints a hull with its driver, in a lit room behind glass. All places are those of the hull at rest.</summary>
    /// <param name="rise">How far the hull has moved from its rest.</param>
    /// <param name="beat">A count that goes on with time: what blinks changes with it.</param>
    public static void Manned(Canvas c, Piece hull, Form glass, Vector2 head, Vector2 lamp, Vector2 rise, int beat)
    {
        hull.Put(c, rise, relief: 0);
        glass = glass.Moved(rise.X, rise.Y);
        Cabin.Lit(c, glass, head + rise, beat);
        Cabin.Sheen(c, glass);
        Headlamp(c, lamp + rise, lit: true);
    }

    /// <summary>A headlamp, which is dark while nobody drives. The game's headlight shines from near it, at WalkerSheet.Visor.</summary>
    public static void Headlamp(Canvas c, Vector2 at, bool lit)
    {
        c.ToneRows(at + V(-4, -4), Ramp.SteelLight,
            "..00000..", ".0443330.", "043000320", "030...020", "030...020", "030...010", "022000110", ".0221110.", "..00000..");
        if (!lit)
        {
            c.ToneRows(at + V(-2, -2), Ramp.Ivory, ".221.", "24321", "23211", "12111", ".111.");
            return;
        }
        c.ToneRows(at + V(-2, -2), Ramp.Amber, ".232.", "24432", "34432", "23322", ".221.");
        c.Lamps.Add(new(at, Ramp.Amber[Tone.Base], Scale: .45f, Power: .8f, Halo: 5));
    }

    /// <summary>The hub of a wheel or a joint.</summary>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    public static void Hub(Piece p, Vector2 at, float r, float brighter = 0)
    {
        at = Vector2.Round(at);
        Edged(p, Ball(at, r).Flat(), Ramp.Steel.Brighter(brighter), bevel: 1);
        p.Add(Ball(at, r > 4.5f ? 3.4f : 1.9f).Flat(), Ramp.Copper.Brighter(brighter + .5f), relief: 0);
        if (r > 4.5f) p.Mark(Box(at.X - 1, at.Y - 1, 2, 2), Ramp.Rubber);
    }

    /// <summary>A cold grey thigh with a slot in it. Anything warmer looks like a bare leg.</summary>
    /// <param name="half">Half its width at the hip, in pixels.</param>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    public static void Strut(Piece p, Vector2 hip, Vector2 knee, float half, float brighter)
    {
        Edged(p, Tapered(hip, knee, (Share: 0, Half: half), (.55f, half), (1, half * .7f)).Flat(),
            Ramp.SteelLight.Brighter(brighter + 1.5f), bevel: 1);
        p.Brighten(Tapered(hip, knee, (Share: .2f, Half: half * .17f), (.9f, half * .17f)), -2);
    }

    /// <summary>The sign of the base, a sprout on a pale plate.</summary>
    public static void Badge(Piece p, int x, int y)
    {
        p.Add(Box(x, y, 7, 7), Ramp.Ivory.Brighter(1));
        p.Coat(Box(x + 3, y + 1, 1, 3).Or(Box(x + 1, y + 3, 2, 2)).Or(Box(x + 4, y + 4, 2, 2)), Ramp.Leaf.Darker(.5f));
    }

    /// <summary>A pennant that flutters on its pole.</summary>
    /// <param name="swing">Pixels by which the pole's tip is bent back.</param>
    public static void Pennant(Canvas c, Vector2 foot, float swing, int beat)
    {
        var tip = foot + V(MathF.Round(-2 - swing), 15);
        c.Line(foot, tip, Ramp.SteelLight.NoOutline, Tone.Shadow);
        c.ToneRows(tip + V(-8, -5), Ramp.RedCloth, (beat & 1) == 0
            ? [".....333", "..223332", "22222222", "...11222", "......11"]
            : ["......33", "22..2332", ".2222222", "..111222", ".....111"]);
    }

    /// <summary>A form along a line, given by half its width at some shares of the line's length.</summary>
    public static Form Tapered(Vector2 from, Vector2 to, params (float Share, float Half)[] widths)
    {
        float length = (to - from).Length();
        Vector2 along = (to - from) / length, side = V(-along.Y, along.X), room = V(9, 9);
        var stretches = widths.Zip(widths[1..]).ToArray();
        return new(Vector2.Min(from, to) - room, Vector2.Max(from, to) + room, at =>
        {
            float t = Vector2.Dot(at - from, along) / length;
            foreach (var (a, b) in stretches)
            {
                if (t < a.Share || t > b.Share) continue;
                float half = float.Lerp(a.Half, b.Half, (t - a.Share) / (b.Share - a.Share));
                float u = Vector2.Dot(at - from, side) / half;
                return MathF.Abs(u) > 1 ? null : new Vector3(side * u * .85f, MathF.Sqrt(1 - u * u * .72f));
            }
            return null;
        });
    }

    /// <summary>A number for each frame of a movement, from a few that last some frames each.</summary>
    public static int[] RepeatEach(params (int Value, int Length)[] runs) =>
        [.. runs.SelectMany(r => Enumerable.Repeat(r.Value, r.Length))];

    /// <summary>The joint between two bones of one length.</summary>
    /// <param name="way">1 for a joint to the left of whoever looks from "from" to "to", −1 for one to the right.</param>
    public static Vector2 Bend(Vector2 from, Vector2 to, float bone, int way)
    {
        var along = Vector2.Normalize(to - from);
        float half = Math.Min((to - from).Length() / 2, bone - .05f);
        return from + along * half + V(-along.Y, along.X) * way * MathF.Sqrt(bone * bone - half * half);
    }
}
