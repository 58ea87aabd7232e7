using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Tall thin things that called out.</summary>
static class Signals
{
    public static readonly Sheet[] All =
    [
        Still("siren", 60, 124, Siren),
        Live("siren", -8, 28, 16, 18, (c, f) =>
        {
            Stir.Blink(c, f, V(-3, 38), 1.6f, Ramp.Green);
            Stir.Blink(c, f, V(3, 38), 1.6f, Ramp.Alarm, "00001100");
        }),
        Still("relay", 90, 210, Relay), Live("relay", -6, 194, 12, 18, (c, f) => Stir.Blink(c, f, V(0, 204), 3, Ramp.Alarm)),
    ];

    static void Siren(Canvas c)
    {
        var p = Bench(c, 2);
        p.Concrete(p.Add(Poly(-5, 0, -3, 116, 3, 116, 5, 0).AsDrum(0, 5), Cement, .5f), new(40, 30));
        foreach (var (y, way, turn) in ((int, int, float)[])[(108, -1, 0), (108, 1, 0), (88, 1, 0), (88, -1, .7f)])
        {
            var horn = Poly(way * 3, y - 3, way * 3, y + 3, way * 16, y + 4, way * 26, y + 9, way * 26, y - 9, way * 16, y - 4);
            p.Add(horn.AsRoll(y, 9).Turned(V(0, y), turn), Red, .5f, 2);
            p.Add(Ball(V(way * 26, y), 2, 8).Flat().Turned(V(0, y), turn), Ramp.Deep, 0, 0, 0);
        }
        p.Add(Drum(-6, 84, 12, 30).Or(Poly(-12, 116, 0, 123, 12, 116)), Ramp.Steel, .5f, 2);
        p.Cable(V(6, 84), V(8, 46), 6);
        p.Panel(p.Add(Chamfer(-9, 24, 18, 22, 2), Khaki, .5f, 3), new(30, 30));
        Age(p, Red, Khaki);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (-28, -4, 28, 8));
    }

    static void Relay(Canvas c)
    {
        var p = Bench(c, 6);
        p.Add(Drum(-1, 176, 2, 26), Ramp.Light, .5f, 0, 0);
        Lookouts.Trestle(p, 24, 4, 180, 9, White);
        for (int y = 20; y < 180; y += 40) p.Coat(Box(-30, y, 60, 20), Red, -.5f, White);
        foreach (var (y, way, r) in ((int, int, int)[])[(150, -1, 11), (122, 1, 15), (92, -1, 9)])
        {
            var at = V(way * (27 - y / 14), y);
            p.Add(Rod(at - V(way * 7, 0), at, r), Ramp.Light, .5f, 2);
            p.Add(Ball(at + V(way * 1.5f, 0), r * .4f, r + 1), White, 1, 1, 0);
        }
        foreach (int x in (int[])[-10, 7]) p.Add(Chamfer(x, 166, 4, 20, 1, 1), White, 1);
        p.Ribs(p.Add(Box(14, 0, 28, 27), Blue, .5f, 3), 4);
        p.Vent(24, 14, 12, 8);
        Age(p, White, Red, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (-45, -22, 20, 8));
    }
}
