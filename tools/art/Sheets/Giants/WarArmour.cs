using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarPart;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The plates that the war machines are made of, and the scars on them.</summary>
static class WarArmour
{
    /// <summary>Cast armour from its corners: they are blunted, the rim rolls away, and the whole face bulges a little.</summary>
    /// <param name="rim">Pixels from the edge within which the face turns away.</param>
    /// <param name="xy">x and y of each corner in turn.</param>
    public static Form CastPlate(float rim, params float[] xy)
    {
        var corners = Blunt(Blunt([.. xy.Chunk(2).Select(p => V(p[0], p[1]))], rim * .7f), rim * .3f);
        var slab = Slab(corners);
        Vector2 middle = (slab.Min + slab.Max) / 2, half = (slab.Max - slab.Min) / 2;
        Vector2 Lean(Vector2 p) => Roll(corners, p, rim) * .8f + (p - middle) / half * .42f;
        return slab with { NormalAt = p => slab.NormalAt(p) == null ? null : Facing(Lean(p)) };
    }

    /// <summary>Rolled armour from its corners, given as for CastPlate: a nearly flat face and hard chamfers, "rim" pixels wide.</summary>
    public static Form Plate(float rim, params float[] xy)
    {
        Vector2[] corners = [.. xy.Chunk(2).Select(p => V(p[0], p[1]))];
        var slab = Slab(corners);
        Vector2 middle = (slab.Min + slab.Max) / 2, half = (slab.Max - slab.Min) / 2;
        Vector2 Lean(Vector2 p, Vector2 roll) => roll != default ? Vector2.Normalize(roll) * .66f : (p - middle) / half * .2f;
        return slab with { NormalAt = p => slab.NormalAt(p) == null ? null : Facing(Lean(p, Roll(corners, p, rim))) };
    }

    /// <summary>A fold in armour: right of the line from a up to b the metal turns from the light.</summary>
    public static void Crease(Piece p, Form plate, Vector2 a, Vector2 b)
    {
        var shade = Slab(a, b, b + Rotate(b - a, -MathF.PI / 2) * 3, a + Rotate(b - a, -MathF.PI / 2) * 3);
        p.Brighten(plate.And(shade), -.5f);
        p.Brighten(plate.And(shade.Moved(-1, 1).Less(shade)), by: 1);
    }

    /// <summary>A seam with a row of rivets beside it.</summary>
    public static void Seam(Piece p, Form plate, Vector2 a, Vector2 b)
    {
        p.Mark(plate.And(Rod(a, b, .55f)).Flat(), Hull.Stained(Iron).Darker(1));
        p.Brighten(plate.And(Rod(a, b, .55f).Moved(1, -1).Less(Rod(a, b, .55f))), .5f);
        var side = Vector2.Normalize(Rotate(b - a, -MathF.PI / 2)) * 3.4f;
        p.Rivets(Vector2.Lerp(a, b, .12f) + side, Vector2.Lerp(a, b, .9f) + side, every: 4);
    }

    /// <summary>A plate from some other machine, riveted over a hole.</summary>
    public static void Patch(Piece p, float x, float y, float w, float h, Ramp ramp)
    {
        p.Add(Chamfer(x, y, w, h, cut: 1, cutBelow: 1), ramp.Brighter(.5f));
        foreach (float row in (float[])[y + 2, y + h - 2]) p.Rivets(V(x + 2, row), V(x + w - 2, row), every: w > 14 ? 4 : w - 5);
    }

    /// <summary>A gash, closed with staples.</summary>
    public static void Stitch(Piece p, Vector2 a, Vector2 b)
    {
        p.Mark(Rod(a, b, .6f).Flat(), Rust.Darker(1));
        for (float d = 3, far = (b - a).Length(); d < far - 1; d += 6)
        {
            var at = Vector2.Round(Vector2.Lerp(a, b, d / far));
            p.Add(Box(at.X - 3, at.Y, 6, 2), Ramp.Steel.Brighter(.5f), relief: 0);
        }
    }

    /// <summary>Replaces each corner by two, "by" pixels along its edges; on short edges they lie nearer to it.</summary>
    static Vector2[] Blunt(Vector2[] corners, float by) => [.. corners
        .SelectMany((p, i) => new[] { i + corners.Length - 1, i + 1 }
        .Select(k => corners[k % corners.Length]).Select(q => Vector2.Lerp(p, q, Math.Min(.27f, by / (q - p).Length()))))];

    /// <summary>
    /// Returns how the rim rolls away at p: a vector towards the nearest edge, 1 long at the edge, and zero from "rim" pixels inside on.
    /// </summary>
    static Vector2 Roll(Vector2[] corners, Vector2 p, float rim)
    {
        var (outward, nearest) = (Vector2.Zero, rim);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 a = corners[i], edge = corners[(i + 1) % corners.Length] - a;
            var to = a + edge * Math.Clamp(Vector2.Dot(p - a, edge) / edge.LengthSquared(), 0, 1) - p;
            outward += to / MathF.Pow(to.Length() + .05f, 9);
            nearest = Math.Min(nearest, to.Length());
        }
        return nearest < rim ? outward / (outward.Length() + 1e-20f) * (1 - nearest / rim) : default;
    }

    static Vector3 Facing(Vector2 lean) => Vector3.Normalize(new(lean, MathF.Sqrt(Math.Max(.02f, 1 - lean.LengthSquared()))));
}
