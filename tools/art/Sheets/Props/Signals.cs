using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A mast with sirens, and one that passed on radio signals.</summary>
static class Signals
{
    public static readonly Sheet[] All =
    [
        Still("siren", 60, 124, Siren),
        Live("siren", left: -8, low: 28, wide: 16, high: 18, (c, f) =>
        {
            Stir.Blink(c, f, V(-3, 38), size: 1.6f, Ramp.Green);
            Stir.Blink(c, f, V(3, 38), size: 1.6f, Ramp.Alarm, beat: "00001100");
        }),
        Still("relay", 90, 210, Relay),
        Live("relay", left: -6, low: 194, wide: 12, high: 18, (c, f) => Stir.Blink(c, f, V(0, 204), size: 3, Ramp.Alarm)),
    ];

    /// <summary>A siren with four horns. One has fallen down, and birds nest in another.</summary>
    static void Siren(Canvas c)
    {
        var p = Blank(c, seed: 2);
        p.Concrete(p.Add(Poly(-6, -4, -3.5f, 116, 3.5f, 116, 6, -4).AsDrum(0, 6), Cement.Brighter(.5f)),
            new(TileWide: 40, TileHigh: 18));
        p.Break(Bite(V(7, 62), 4, 8, seed: 3));
        HouseKit.Rebar(p, V(4, 56), V(0, 13), count: 1);
        foreach (var (y, way) in ((int, int)[])[(107, -1), (107, 1), (87, -1)]) Horn(p, way, y);
        foreach (float x in (float[])[-27, -23, -25]) p.Wire(V(x - 2, 83), V(x + 4, 81 + x % 3), HeartRamps.Straw, Tone.Lit);
        // The tube that holds the horns, its cap, two cables, and the switch box below.
        p.Ribs(p.Add(Drum(-6, 80, 12, 36), Ramp.Steel.Brighter(.5f), relief: 3), every: 12, lying: true);
        p.Add(Poly(-13, 115, -3, 122, 3, 122, 13, 115), Red, relief: 3, bevel: 2);
        p.Cable(V(6, 88), V(15, 62), sag: 3, Ramp.Red);
        p.Cable(V(-6, 82), V(-8, 46), sag: 5);
        p.Panel(p.Add(Chamfer(-10, 23, 20, 24, cut: 2), Khaki.Brighter(.5f), relief: 4, bevel: 2),
            new(TileWide: 30, TileHigh: 30));
        p.AddSmooth(Box(-11, 46, 22, 2), Khaki.Brighter(1), relief: 2);
        p.HazardStripes(Box(-8, 26, 16, 4), every: 6);
        Age(p, Red, Khaki);
        p.Put(c);

        var fallen = new Piece(-4, -14, 36, 28, seed: 5);
        Horn(fallen, way: 1, y: 0);
        Age(fallen, Red);
        fallen.Put(c, V(-1, 14), turn: -.42f);
        Piece.Bury(c, Ramp.Dust, (Left: -29, Crest: -12, Right: 10, High: 8), (4, 20, 29, 7));
    }

    /// <summary>A trumpet of painted tin that opens to one side: way 1 for the right, −1 for the left. y: its middle.</summary>
    static void Horn(Piece p, int way, int y)
    {
        (float, float)[] right = [(3, 3), (13, 3.6f), (20, 5.5f), (26, 9.6f)];
        (float, float)[] left = [(-26, 9.6f), (-20, 5.5f), (-13, 3.6f), (-3, 3)];
        var bell = new RoundBody(way > 0 ? right : left) { Lying = true, Axis = y };
        p.AddSmooth(bell.Body, Red.Brighter(.5f), relief: 3);
        p.AddSmooth(way > 0 ? bell.Part(11, 13, thicker: 1) : bell.Part(-13, -11, thicker: 1), White);
        p.Mark(Ball(V(way * 25.5f, y), 3, 9.8f).Flat(), Red.Brighter(1));
        p.Mark(Ball(V(way * 26, y), 2, 8).Flat(), Ramp.Deep);
    }

    static void Relay(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The lattice, striped white and red, with a thin aerial on top.
        p.Mark(Drum(-1, 176, 2, 26), Ramp.SteelLight.Brighter(.5f));
        Lookouts.Trestle(p, foot: 24, top: 4, high: 180, fields: 9, White);
        for (int y = 20; y < 180; y += 40) p.Coat(Box(-30, y, 60, 20), Red.Darker(.5f), onlyOn: White);
        // Round dishes at its sides, nearer to the middle higher up, two flat aerials near the top, and the hut.
        foreach (var (y, way, r) in ((int, int, int)[])[(150, -1, 11), (122, 1, 15), (92, -1, 9)])
        {
            var at = V(way * (27 - y / 14), y);
            p.Add(Rod(at - V(way * 7, 0), at, r), Ramp.SteelLight.Brighter(.5f), relief: 2);
            p.AddSmooth(Ball(at + V(way * 1.5f, 0), r * .4f, r + 1), White.Brighter(1));
        }
        foreach (int x in (int[])[-10, 7]) p.Add(Chamfer(x, 166, 4, 20, cut: 1, cutBelow: 1), White.Brighter(1));
        p.Ribs(p.Add(Box(14, 0, 28, 27), Blue.Brighter(.5f), relief: 3), every: 4);
        p.Vent(24, 14, 12, 8);
        Age(p, White, Red, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -45, Crest: -22, Right: 20, High: 8));
    }
}
