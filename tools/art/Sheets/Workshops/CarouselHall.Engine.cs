using static Tarnwel.Art.CarouselRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.Turnery;
using static Tarnwel.Centrifuge;

namespace Tarnwel.Art;

// The tower at the left: the boiler that drives the carousel, with its flywheel and its gas bottles. The game draws a radar dish
// over the chimney.
static partial class CarouselHall
{
    public static Piece Tower()
    {
        var p = new Piece(-190, 0, 130, 150, seed: 6);
        Bottles(p);
        Engine(p);
        p.Chip(amount: .3f, HeartRamps.Rust, Cobalt);
        p.Streak(amount: .25f, Ramp.Copper, length: 8);
        p.Dust(amount: 0, Ramp.Dust, splash: 4);
        return p;
    }

    static void Engine(Piece p)
    {
        // The chimney, with the relief valve beside it.
        p.AddSmooth(Lathed(-111, low: 116, top: 143, widest: 9, y => 4.5f + MathF.Pow(Math.Max(0, y - 134) / 9, 2) * 3),
            Ramp.SteelDark.Brighter(.5f));
        p.AddSmooth(Drum(-119, 141, 16, 2), Brass.Brighter(.5f));
        p.Pipe(r: 1.5f, Ramp.Copper, V(-119, 139), V(-119, 120));
        p.Handwheel(Pixel(RELIEF), 2.8f);
        // The boiler, with a round opening behind the flywheel, and brass hoops.
        var body = Lathed(-104, low: 6, top: 124, widest: 30, y => y < 58 ? 27 : 27 - 8 * Noise.Ease(Math.Min(1, (y - 58) / 16)));
        p.Panel(p.AddSmooth(body, Cobalt, relief: 2), new(TileWide: 200, TileHigh: 26));
        p.Recess(Ball(V(-102, 96), 18).Flat(), Curtain);
        p.Rivets(V(-129, 51), V(-80, 51), every: 4);
        p.AddSmooth(Drum(-125, 120, 42, 5), Brass.Brighter(.5f), relief: 2);
        p.AddSmooth(Drum(-108, 125, 16, 3), Ramp.SteelDark.Brighter(.5f));
        p.Add(Box(-136, 72, 14, 2), Ramp.SteelDark.Brighter(.5f));
        p.Lantern(V(-136, 67), .75f);
        foreach (int y in (int[])[12, 54]) p.AddSmooth(Drum(-132, y, 56, 3), Brass.Brighter(.5f), relief: 2);
        // The firehole.
        p.Add(Ball(V(-111, 34), 14).Flat(), Ramp.Steel.Brighter(.5f), relief: 3, bevel: 2);
        for (int i = 0; i < 8; i++) p.Mark(Ball(V(-111, 34) + Toward(i * MathF.PI / 4) * 11.5f, 1.1f), Brass.Brighter(1));
        p.Window(Ball(V(-111, 34), 8).Flat(), Ramp.WindowLight, paneWidth: 3);
        p.Add(Chamfer(-136, 0, 60, 9, cut: 3), Ramp.SteelDark.Brighter(.5f), relief: 2);
        // The belt from the flywheel, in two halves, and the wheel on the drive shaft that it turns.
        foreach (var (from, to) in ((Vector2, Vector2)[])[(V(-77, 96), V(-78, 18)), (V(-108, 80), V(-91, 16))])
            p.AddSmooth(Rod(from, to, 1.3f), Ramp.Bark, relief: 2);
        p.Add(Ball(V(-84.5f, 18.5f), 7.5f).Flat(), Brass.Brighter(.5f), relief: 2);
        p.PivotPin(V(-84.5f, 18.5f), 4.5f);
    }

    /// <param name="turn">Angle of the wheel in radians.</param>
    public static Piece Flywheel(float turn)
    {
        var p = new Piece(-27, -27, 54, 54);
        // Direction of a point, turned further the farther out it lies, so that the six spokes bend. Always above 0.
        float Bent(Vector2 q) => MathF.Atan2(q.Y, q.X) + q.Length() * .03f - turn % MathF.Tau + 2 * MathF.Tau;
        var spokes = Ball(default, 21).Flat().Only(q => MathF.Abs(Bent(q) % (MathF.PI / 3) - .52f) * q.Length() < 1.9f);
        p.Add(spokes, Ramp.RedCloth.Brighter(.5f), relief: 2);
        p.Add(Ring(default, 26, 18).Flat(), Ramp.RedCloth, relief: 2);
        p.AddSmooth(Ring(default, 26, 22.5f), Ramp.SteelLight.Brighter(.5f));
        p.AddSmooth(Ball(default, 6.5f), Brass.Brighter(.5f), relief: 2);
        p.Mark(Ball(default, 2).Flat(), Ramp.Rubber);
        return p;
    }

    /// <summary>The fan that draws the steam off the boiler: a ball of slanting vanes, ivory and red by turns.</summary>
    /// <param name="turn">Angle of the fan in radians.</param>
    public static Piece Ventilator(float turn)
    {
        const int Foot = 7, Top = 18;
        var p = new Piece(-17, 0, 34, 24);
        var ball = p.AddSmooth(Lathed(0, low: Foot, top: Top, widest: 14, Radius), Ramp.SteelDark.Darker(1));
        p.Coat(ball.Only(q => Vane(q) % 1 < .62f), Ramp.Ivory.Brighter(1.5f));
        p.Coat(ball.Only(q => Vane(q) % 2 < .62f), Ramp.RedCloth.Brighter(1));
        p.AddSmooth(Drum(-9, Foot - 3, 18, 3), Brass);
        p.AddSmooth(Drum(-8, Top, 16, 2), Ramp.Steel.Brighter(.5f));
        return p;

        float Radius(float y) => 9 + 5 * MathF.Sqrt(MathF.Sin(Math.Clamp((y - Foot + .5f) / (Top - Foot), 0, 1) * MathF.PI));

        // Eight vanes in a round, counted from left to right.
        float Vane(Vector2 q) =>
            (MathF.Asin(Math.Clamp(q.X / (Radius(q.Y) + 1), -1, 1)) + q.Y * .07f + turn) * 4 / MathF.PI + 8;
    }

    static void Bottles(Piece p)
    {
        p.Pipe(r: 1.5f, Ramp.Copper, V(-166, 42), V(-166, 56), V(-144, 56), V(-144, 48), V(-128, 48));
        foreach (var (x, top) in ((int, int)[])[(-166, 40), (-152, 34)])
        {
            var bottle = p.AddSmooth(Capsule(V(x + .5f, 8), V(x + .5f, top), 6.5f), Ramp.Ivory.Brighter(.5f), relief: 2);
            p.Coat(bottle.And(Box(-180, 0, 50, 20)), Cobalt);
        }
        p.Add(Chamfer(-176, 0, 42, 5, cut: 2), Ramp.SteelDark.Brighter(.5f));
        p.AddSmooth(Rod(VENT_NOZZLE + V(0, .5f), V(-131, 26.5f), 1.5f), Ramp.Copper.Brighter(.5f), relief: 2);
        p.Dial(Pixel(BOX_GAUGE), 2.6f);
        p.Handwheel(Pixel(VENT_WHEEL), 3.4f);
    }
}
