using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The rocket's tower: dark and open, so that the pale rocket stands out beside it. Above and left of the rocket one sees the sky.
/// X counts from the middle of the picture; the game stands the rocket on LaunchTower.ROCKET_AXIS, 20 pixels left of it.
/// </summary>
static partial class LaunchGantry
{
    /// <summary>Size of the tower's picture. The game has half the width as LaunchTower.HALF_W, and the height as TALL.</summary>
    const int Wide = 336, High = 321;

    /// <summary>X of the tower's left and right side.</summary>
    const int Left = 46, Right = 83;

    /// <summary>Height of the tower's top floor.</summary>
    const int Top = 226;

    /// <summary>Heights of the tower's floors.</summary>
    static readonly int[] Floors = [0, 44, 91, 136, 181, Top];

    public static readonly Sheet Tower = Large("launch_tower", c =>
    {
        var p = Blank(seed: 6);
        FuelBall(p);
        Shaft(p);
        Lattice(p);
        Crane(p);
        ControlRoom(p);
        Balconies(p);
        Bunker(p);
        Weathered(p).Put(c);
    });

    /// <summary>The ground on which the rocket stands.</summary>
    public static readonly Sheet Pit = Large("launch_tower_pit", c =>
    {
        var p = Blank(seed: 7);
        Deflector(p);
        Apron(p);
        Weathered(p).Put(c);
    });

    static Sheet Large(string name, Action<Canvas> paint) =>
        new(name, Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => paint(c));

    /// <summary>An empty piece as large as the sheet.</summary>
    static Piece Blank(int seed) => new(-Wide / 2, 0, Wide, High, seed);

    static Piece Weathered(Piece p)
    {
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Hazard, Ramp.Teal, Red);
        p.Streak(amount: .3f, Ramp.Copper);
        p.Dust(amount: 0, Ramp.Dust, splash: 5);
        return p;
    }

    /// <summary>What is seen through the lattice: the far side, the lift and the fuel lines.</summary>
    static void Shaft(Piece p)
    {
        for (int y = 0; y < Top; y += 15)
            p.Wire(V(y % 2 == 0 ? Left : Right, y), V(y % 2 == 0 ? Right : Left, y + 15), BlueSteel, tone: 1.5f);
        foreach (int x in (int[])[58, 70]) p.Mark(Box(x, 0, 2, Top), BlueSteel.NoOutline.Darker(.5f));
        p.Wire(V(65, 170), V(65, Top), BlueSteel, Tone.Shadow);
        p.Pipe(r: 2, Bronze, V(76, 0), V(76, 204));
        p.Add(Chamfer(56, 146, 17, 24, cut: 2), Ramp.Hazard);
        p.Window(Box(60, 155, 9, 11), Ramp.WindowLight);
    }

    static void Lattice(Piece p)
    {
        // The strut on its right.
        p.AddSmooth(Rod(V(112, 30), V(85, 132), 2.5f), BlueSteel.Brighter(.5f));
        foreach (var (x, y) in ((int, int)[])[(96, 88), (108, 42)])
            p.AddSmooth(Rod(V(Right, y), V(x, y), 1.5f), BlueSteel.Brighter(.5f));
        p.AddSmooth(Rod(V(Right, 88), V(108, 42), 1), BlueSteel.Brighter(.5f));
        foreach (var (low, high) in Floors.Zip(Floors[1..]))
        {
            foreach (var (a, b) in ((int, int)[])[(Left, Right), (Right, Left)])
                p.AddSmooth(Rod(V(a, low), V(b, high), 1.3f), BlueSteel.Brighter(1));
            p.Add(Chamfer(61, (low + high) / 2 - 3, 7, 7, cut: 2, cutBelow: 2), BlueSteel.Brighter(1));
        }
        foreach (int x in (int[])[Left, Right]) p.Add(Box(x - 3, 0, 6, Top), BlueSteel.Brighter(.5f), relief: 2);
        // The lift's rack.
        p.Ribs(p.AddSmooth(Box(51, 20, 2, Top - 20), Ramp.SteelLight), every: 2, lying: true);
        foreach (int y in Floors[1..])
        {
            p.Add(Box(Left, y - 5, Right - Left, 5), BlueSteel.Brighter(.5f), relief: 2);
            foreach (int x in (int[])[Left, Right])
                p.Add(Chamfer(x - 4, y - 9, 9, 12, cut: 1, cutBelow: 1), BlueSteel.Brighter(1));
        }
    }

    static void ControlRoom(Piece p)
    {
        p.Add(Poly(43, Top - 2, 34, Top + 8, 98, Top + 8, 87, Top - 2), BlueSteel, relief: 3);
        var housing = p.Add(Poly(34, Top + 7, 27, Top + 33, 98, Top + 33, 98, Top + 7), Ramp.Teal.Brighter(.5f), relief: 3);
        p.Panel(housing, new(TileWide: 22, TileHigh: 40, Staggered: false));
        p.Window(Poly(36, Top + 15, 32, Top + 29, 72, Top + 29, 72, Top + 15), Ramp.WindowLight, paneWidth: 12, () =>
        {
            // Somebody at a screen.
            p.Mark(Ball(V(51, Top + 22), 3).Or(Chamfer(47, Top + 14, 8, 6, cut: 2)).Flat(), Ramp.WindowLight.Darker(1));
            p.Mark(Box(38, Top + 16, 4, 3), Ramp.Cyan.Brighter(.5f));
        });
        p.Stencil("03", 79, Top + 16, size: 2, Enamel.Brighter(1));
        p.Add(Chamfer(23, Top + 32, 79, 5, cut: 2), Enamel.Brighter(1), relief: 3);
        p.Floodlight(37, Top - 2, Ramp.Amber, lightScale: .7f);
    }

    static void Crane(Piece p)
    {
        // The striped aerial.
        var whip = new RoundBody((At: 262, Radius: 3), (290, 2), (312, 1)) { Axis = Left };
        p.AddRound(whip, Enamel.Brighter(1));
        for (int y = 272; y < 312; y += 16) p.Coat(whip.Part(y, y + 8), Red.Darker(.5f));
        p.Light(V(Left, 314), radius: 2, Ramp.Alarm);
        // The crane: stays, post, jib and counterweight.
        p.Wire(V(74, 301), V(146, 285), BlueSteel, Tone.Base);
        p.Wire(V(74, 301), V(56, 280), BlueSteel, Tone.Base);
        p.Add(Poly(66, 262, 73, 302, 76, 302, 83, 262), Ramp.Hazard);
        p.Girder(V(58, 274), V(152, 281), deep: 7, Ramp.Hazard.Darker(.5f));
        p.Add(Chamfer(53, 267, 14, 14, cut: 2, cutBelow: 2), BlueSteel.Brighter(.5f));
        p.PivotPin(V(75, 275), 4);
        p.PivotPin(V(149, 279), 4);
        // Ropes and hook.
        foreach (int x in (int[])[147, 151]) p.Wire(V(x, 275), V(x, 232), BlueSteel, tone: 1.5f);
        p.HazardStripes(p.Add(Chamfer(145, 223, 9, 10, cut: 2, cutBelow: 3), BlueSteel), every: 6);
        p.Mark(Ring(V(149, 219), 4, 2).Less(Box(143, 218, 5, 3)), Ramp.SteelLight.Brighter(.5f));
    }

    /// <summary>
    /// Three balconies. Once the biome is safe, people come out on the two lower ones, whose places the game's LaunchTower.BALCONIES
    /// repeats.
    /// </summary>
    static void Balconies(Piece p)
    {
        foreach (var (y, end) in ((int, int)[])[(136, 98), (91, 87), (181, 92)])
        {
            p.Railing(V(42, y), V(end, y), Ramp.SteelLight);
            p.HazardStripes(p.Add(Box(41, y - 3, end - 39, 3), BlueSteel.Brighter(.5f), relief: 3));
            p.Light(V(65, y - 7), radius: 1.5f, Ramp.Amber, lightScale: .35f);
        }
    }
}
