using static Tarnwel.Art.CarouselRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Turnery;
using static Tarnwel.Centrifuge;

namespace Tarnwel.Art;

// The striped roof, whose peak slides aside, and the valance with its bulbs.
static partial class CarouselHall
{
    /// <summary>Half the roof's width at a height.</summary>
    static float Span(float y) => 112 * (1 - MathF.Pow(Math.Clamp((y - Eaves) / (Peak + 4 - Eaves), 0, 1), 1 / 2.1f));

    /// <summary>The number of the stripe at a place across the roof, whose edges are −1 and 1. The middle one has 0.</summary>
    static int Stripe(float across) => (int)MathF.Floor(MathF.Asin(Math.Clamp(across, -1, 1) * .9f) * 5.8f + .5f);

    static void Tent(Piece p, int low, int top)
    {
        var cloth = p.AddSmooth(Lathed(CX, low, top, widest: 112, Span), Cobalt);
        p.Coat(cloth.Only(q => (Stripe((q.X - CX) / Span(q.Y)) & 1) == 1), Ramp.Ivory.Brighter(.5f));
        p.Brighten(cloth.Only(q => (q.X - CX) / Span(q.Y) > .3f), -.5f);
        p.Brighten(cloth.Only(q => q.Y < low + 4 + 3 * Noise.At(q.X * .3f)), -.5f);
        p.Patch(cloth.And(Poly(2, 154, 13, 153, 15, 162, 5, 163)), Ramp.Dust);
        p.Patch(cloth.And(Poly(58, 134, 70, 135, 67, 142, 56, 141)), Ramp.Dust.Brighter(.5f));
    }

    public static Piece Cap()
    {
        var p = new Piece(-40, 138, 130, 70);
        Tent(p, SOCKET, Peak);
        p.AddSmooth(Drum(CX - 57, SOCKET, 114, 3), Brass.Brighter(.5f));
        // A flag on its pole, and a lamp at the pole's foot.
        p.Add(Poly(25, 203, 33, 203, 43, 199, 33, 198, 25, 196), Ramp.RedCloth.Brighter(.5f), relief: 0);
        p.Mark(Box(CX - 1, 190, 2, 14), Brass.Brighter(.5f));
        p.AddSmooth(Ball(V(CX, 189), 4), Brass.Brighter(.5f));
        p.Light(V(CX, 189), radius: 1.5f, Ramp.Amber, lightScale: .6f);
        return p;
    }

    static void Valance(Piece p)
    {
        for (int i = -6; i <= 6; i++)
        {
            float left = StripeX(i - .5f), right = StripeX(i + .5f), middle = (left + right) / 2;
            var lobe = Ball(V(middle, 123), (right - left) / 2, 8).And(Box(-100, 110, 250, 14)).Flat();
            p.Add(lobe, ((i & 1) == 0 ? Cobalt : Ramp.Ivory).Brighter(((i & 1) == 0 ? .5f : 1) - (i > 3 ? .5f : 0)), relief: 2);
        }
        // The rail above the lobes, with a lamp over the middle of each.
        p.AddSmooth(Drum(CX - 106, 123, 212, 8), Ramp.RedCloth, relief: 2);
        foreach (int y in (int[])[122, 130]) p.AddSmooth(Drum(CX - 108, y, 216, 2), Brass.Brighter(.5f));
        for (int i = -6; i <= 6; i++)
            p.Light(V(MathF.Round(StripeX(i)), 127), radius: 1.4f, Ramp.Amber, lightScale: i % 3 == 0 ? .62f : .1f);
        // The x of a stripe's middle; half a number less and more give its edges. The reverse of Stripe.
        static float StripeX(float stripe) => CX + 105 * MathF.Sin(stripe / 5.8f) / .9f;
    }

    static void Bunting(Piece p)
    {
        // Sockets out of which the game lets the legs rise that hold the drone.
        foreach (int x in (int[])[-42, 89])
        {
            p.Add(Chamfer(x - 5, 132, 10, 14, cut: 2), Ramp.Steel.Brighter(.5f), relief: 2);
            p.PivotPin(V(x, 144), 3.5f);
        }
        // A wire with small flags.
        const int sag = 6;
        Vector2 a = V(-62, 173), b = V(-94, 144);
        p.Wire(a, b, Ramp.Rubber, Tone.Base, sag);
        for (float t = .14f; t < .7f; t += .24f)
        {
            var at = Vector2.Round(Vector2.Lerp(a, b, t) - V(0, 4 * sag * t * (1 - t)));
            p.Mark(Slab(at + V(-3, -1), at + V(3, 2), at + V(1, -7)), Ramp.RedCloth.NoOutline);
        }
    }
}
