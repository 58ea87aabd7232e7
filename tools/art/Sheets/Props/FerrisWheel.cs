using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The big wheel. It has lost a piece of its rim and two of its cars, and a few bulbs still run round it.</summary>
static class FerrisWheel
{
    const int Cars = 12, Radius = 84;

    static readonly Vector2 Hub = V(0, 116);

    public static readonly Sheet[] All =
    [
        Still("ferris", 196, 208, Wheel),
        Live("ferris", left: -96, low: 12, wide: 192, high: 194, (c, f) =>
        {
            // Two bulbs to a car. The first six are dead: a piece of the rim is missing there.
            for (int i = 6; i < 2 * Cars; i++)
                if ((i + f) % 8 == 0) c.Light(OnRim(i / 2f, Radius), radius: 1.5f, Ramp.Amber, lightScale: .5f);
        }),
    ];

    /// <summary>Place at the angle of a car, "far" pixels from the hub.</summary>
    static Vector2 OnRim(float car, float far) => OnCircle(Hub, far, car * MathF.Tau / Cars);

    static void Wheel(Canvas c)
    {
        var p = Blank(c, seed: 5);
        for (int i = 0; i < Cars; i++)
        {
            p.Mark(Rod(Hub, OnRim(i, Radius), 1), Ramp.SteelLight.NoOutline);
            p.Wire(OnRim(i, 36), OnRim(i + 1, 36), Ramp.SteelLight, tone: 1.5f);
            p.Wire(OnRim(i, 72), OnRim(i + .5f, Radius), Ramp.SteelLight, tone: 1.5f);
            p.Wire(OnRim(i + 1, 72), OnRim(i + .5f, Radius), Ramp.SteelLight, tone: 1.5f);
        }
        p.Mark(Ring(Hub, Radius + 2, Radius - 2), Red.Brighter(.5f));
        p.Mark(Ring(Hub, 73, 70.5f), White);
        p.Break(Slab(OnRim(1.5f, 48), OnRim(.6f, 100), OnRim(1.5f, 120), OnRim(2.4f, 100)), Rusty);
        foreach (int side in (int[])[-1, 1]) p.Truss(V(side * 50, 0), Hub, deep: 8, Blue);

        // The first two cars are gone; one of them lies on the ground.
        for (int i = 3; i <= Cars; i++) Car(p, OnRim(i, Radius), (i % 3) switch { 0 => Yellow, 1 => Blue, _ => Red });
        Car(p, V(76, 21), Yellow);
        for (int ray = 0; ray < 8; ray++)
            p.Add(Poly(-4, 116, 0, 134, 4, 116).Turned(Hub, ray * MathF.PI / 4), Yellow.Brighter(.5f));
        p.PivotPin(Hub, 7);
        p.Planks(p.Add(Box(-58, 0, 116, 9), Board.Brighter(.5f)), new(TileWide: 12, TileHigh: 9));
        Age(p, Red, Yellow, Blue, White);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -98, Crest: -56, Right: 0, High: 11), (30, 80, 98, 7));
    }

    static void Car(Piece p, Vector2 pin, Ramp paint)
    {
        foreach (int x in (int[])[-7, 6]) p.Wire(pin + V(x, -5), pin + V(x, -14), Ramp.Steel, tone: 1.5f);
        p.AddSmooth(Ball(pin - V(0, 6), 10, 6).And(Box(pin.X - 10, pin.Y - 6, 20, 7)), paint.Brighter(.5f));
        p.Add(Chamfer(pin.X - 9, pin.Y - 21, 18, 8, cut: 0, cutBelow: 4).AsDrum(pin.X, 11), paint.Brighter(.5f));
    }
}
