using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The base as a newcomer finds it: holed, sanded in, and dark but for the gate and the office beside it.</summary>
static class BaseRuins
{
    public static readonly Sheet
        Home = Neglect.Overlay("hq_ruin", Headquarters.Size, Headquarters.Size, plates: new(TileWide: 28, TileHigh: 22),
            PaintHome),
        Station = Neglect.Overlay("base_ruin", SolarStation.Wide, SolarStation.High,
            plates: new(TileWide: 14, TileHigh: 12), PaintStation);

    /// <summary>Dry creepers on the headquarters: their columns, the heights from which they hang, and their lengths.</summary>
    static (int X, int Top, int Length)[] Creepers =>
    [
        (-96, 97, 26), (-91, 97, 14), (-47, 97, 20), (92, 97, 30), (97, 97, 15),
        (-78, 140, 22), (-73, 140, 11), (70, 140, 17), (-46, 172, 20),
    ];

    static void PaintHome(Canvas c)
    {
        var p = Headquarters.Built();
        Headquarters.Garden(p, HeartRamps.Straw);
        BrokenBridge(p);
        p.Breach(V(-62, 121), 6, 9, seed: 2);
        p.Breach(V(84, 71), 7, 8, seed: 5);
        p.Breach(V(88, 43), 8, 3, seed: 9);
        p.Breach(V(66, 181), 5, 3, seed: 4);
        // The flag has faded, and two spots of the white paint have rusted.
        p.Coat(Box(-11, 206, 16, 8), Ramp.RedCloth.Stained(Ramp.Dust).Darker(.5f), onlyOn: Ramp.RedCloth);
        p.Coat(Bite(V(82, 173), 9, 6, seed: 3).Or(Bite(V(53, 195), 5, 6, seed: 6)), Ramp.Ivory.Stained(HeartRamps.Rust),
            onlyOn: Ramp.Ivory);
        p.Crack(V(70, 58), V(56, 48));
        p.Crack(V(-92, 60), V(-86, 78));
        p.Crack(V(-6, 123), V(4, 109));
        p.Crack(V(-1, 117), V(7, 120));
        p.Plank(V(26, 116), V(57, 122));
        p.Plank(V(28, 125), V(55, 117));
        p.Plank(V(-56, 115), V(-27, 123));
        p.Chip(amount: .66f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard, Ramp.Red, Ramp.Olive);
        p.Chip(amount: .36f, HeartRamps.Rust, Ramp.Ivory, Ramp.Steel);
        p.Streak(amount: .6f, HeartRamps.Rust, length: 20);
        p.Dust(amount: .6f, Ramp.Dust, splash: 12);
        p.Cable(V(20, 133), V(62, 134), sag: 12);
        p.Cable(V(42, 90), V(84, 90), sag: 11, Ramp.Red);
        foreach (var (x, top, length) in Creepers) p.Creeper(x, top, length);
        p.Rubble(56, 84, size: 7, Headquarters.Stone.Brighter(.5f));
        Headquarters.DullGroundFloor(p);
        p.Put(c);
        Neglect.LightsOut(c, except: Box(56, 18, 44, 16).Or(Box(-36, 0, 72, 58)));
        Piece.Bury(c, Ramp.Dust, (Left: -107, Crest: -84, Right: -42, High: 15), (72, 96, 107, 9));
    }

    /// <summary>Something came through the dome of the command bridge; the window below it broke too.</summary>
    static void BrokenBridge(Piece p)
    {
        p.Breach(V(-20, 181), 13, 6, seed: 7);
        p.Recess(Poly(-38, 168, -33, 160, -29, 164, -24, 157, -19, 163, -14, 168), Ramp.Rubber.Darker(1), deep: 1);
        p.Recess(Poly(18, 168, 24, 161, 28, 164, 35, 168), Ramp.Rubber.Darker(1), deep: 1);
        p.Plank(V(-41, 158), V(-12, 167));
    }

    /// <summary>Ages only the tower, since the wings move. The energy cell in its middle still shines.</summary>
    static void PaintStation(Canvas c)
    {
        var p = SolarStation.BuildTower();
        p.Breach(V(16, 40), 4, 9, seed: 3);
        p.Breach(V(-17, 19), 4, 5, seed: 8);
        p.Crack(V(-5, 52), V(4, 40));
        p.Chip(amount: .56f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard, Ramp.Red);
        p.Chip(amount: .4f, HeartRamps.Rust, Ramp.Ivory, Ramp.Steel);
        p.Streak(amount: .6f, HeartRamps.Rust, length: 14);
        p.Dust(amount: .6f, Ramp.Dust, splash: 7);
        foreach (var (x, length) in ((int, int)[])[(-21, 26), (-17, 30), (20, 17)]) p.Creeper(x, 72, length);
        p.Put(c);
        Neglect.LightsOut(c, except: Box(-8, 17, 16, 38));
        Piece.Bury(c, Ramp.Dust, (Left: -68, Crest: -40, Right: -12, High: 9), (22, 50, 68, 7));
    }
}
