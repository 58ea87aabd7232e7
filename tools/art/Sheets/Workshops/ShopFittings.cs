using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Instruments, lanterns and patches of cloth that the workshops share.</summary>
static class ShopFittings
{
    public static readonly int[] Sides = [-1, 1];

    /// <summary>The middle of the pixel that the game means by these coordinates.</summary>
    public static Vector2 Pixel(int x, int y) => V(x + .5f, y + .5f);
    public static Vector2 Pixel(Vector2 at) => at + V(.5f, .5f);

    /// <summary>A dial without a needle, which the game draws.</summary>
    public static void Dial(this Piece p, Vector2 at, float r)
    {
        p.AddSmooth(Ball(at, r + 1.2f), Brass.Brighter(.5f));
        p.Mark(Ball(at, r).Flat(), Ramp.Ivory.Brighter(2));
        p.Brighten(Ball(at, r).Less(Ball(at + V(.5f, -1), r)), -1.5f);
        for (int i = 0; i < 7 && r > 4; i++)
        {
            var tick = at + Toward(3.66f - i * .7f) * (r - 1.2f);
            p.Dot(tick.X, tick.Y, i > 4 ? Ramp.Red : Ramp.Steel, Tone.Base);
        }
        p.Dot(at.X, at.Y, Ramp.Rubber, Tone.Base);
    }

    /// <summary>A wheel at rest. Where it can turn, the game draws a turning one over it.</summary>
    public static void Handwheel(this Piece p, Vector2 at, float r)
    {
        p.AddSmooth(Ball(at, r).Flat(), Ramp.Rubber);
        p.Mark(Ring(at, r, r - 1.6f), Ramp.Red.Brighter(.5f));
        p.Dot(at.X, at.Y, Ramp.Red, Tone.High);
    }

    /// <summary>A dark field in a rim, for lights and pips of the game.</summary>
    public static void Display(this Piece p, int x, int y, int wide, int high, Ramp rim)
    {
        p.Add(Chamfer(x - 2, y - 2, wide + 4, high + 4, cut: 1.5f, cutBelow: 1.5f), rim.Brighter(.5f), relief: 2);
        p.Mark(Box(x, y, wide, high), Ramp.Rubber.Darker(.5f));
    }

    /// <summary>A piece of other cloth, sewn on.</summary>
    public static void Patch(this Piece p, Form form, Toned ramp)
    {
        p.Coat(form, ramp);
        var inner = form.And(form.Moved(1, 0)).And(form.Moved(-1, 0)).And(form.Moved(0, 1)).And(form.Moved(0, -1));
        // Every other pixel of the rim is a stitch. The 400 keeps the sum above 0.
        p.Brighten(form.Less(inner).Only(q => (q.X + q.Y + 400) % 2 < 1), -1);
    }

    /// <param name="lightScale">Reach of its light in units of 96 pixels, as for Canvas.Light.</param>
    public static void Lantern(this Piece p, Vector2 at, float lightScale)
    {
        p.Light(at, radius: 1, Ramp.Amber, lightScale: lightScale);
        p.Mark(Chamfer(at.X - 3, at.Y - 2, 6, 3, cut: 0, cutBelow: 1.5f), Ramp.Amber.Brighter(2));
        p.Add(Chamfer(at.X - 5, at.Y + 1, 10, 4, cut: 3), Ramp.SteelDark.Brighter(.5f), relief: 0);
    }

    /// <summary>Puts a piece, built in its workshop's coordinates, on a sheet whose foot lies at this point of them.</summary>
    public static void PutFrom(this Piece p, Canvas c, float x, float y) => p.Put(c, V(-x, -y), relief: 0);
}
