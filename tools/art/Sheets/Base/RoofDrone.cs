using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The heavy drone: a flying crane, a low beam between two tall engines. Parked on the headquarters' upper deck, the beam stays
/// below the windows of the bridge and the engines frame them. The game puts the sheets' feet 140 pixels below the drone's
/// (HeavyDrone.SHEET_FEET); nozzles, winches and struts are where it lights the flames, hangs the ropes and sets the clamps.
/// </summary>
static class RoofDrone
{
    /// <summary>Side of the headquarters' square picture.</summary>
    const int Size = Headquarters.Size;

    /// <summary>Height in that picture of the deck on which the drone stands.</summary>
    const int Deck = 140;

    /// <summary>Distances from the drone's middle to the middle of an engine and to the foot of a strut.</summary>
    const int Nozzle = 47, Strut = 61;

    /// <summary>Size of the sheets of the flying drone's parts.</summary>
    const int Wide = 140, High = 50;

    public static readonly Sheet Parked = new("hq_drone", Size, Size, frames: 1, foot: (Size / 2, 0), (c, _) =>
    {
        foreach (var part in (Piece[])[Nacelle(-1), Nacelle(1), Body()]) part.Put(c, V(0, Deck));
    });

    public static readonly Sheet[] Parts =
        [Flying("hq_drone_nac_l", () => Nacelle(-1)), Flying("hq_drone_nac_r", () => Nacelle(1)), Flying("hq_drone_body", Body)];

    /// <summary>A part by itself. Its feet stand in the sheet's second row, since the outline takes the first.</summary>
    static Sheet Flying(string name, Func<Piece> part) =>
        new(name, Wide, High, frames: 1, foot: (Wide / 2, 1 - Deck), (c, _) => part().Put(c, V(0, Deck)));

    /// <summary>An empty piece as large as the sheet.</summary>
    static Piece Blank(int seed) => new(-Wide / 2, 0, Wide, High, seed);

    static Piece Body()
    {
        var p = Blank(seed: 6);
        p.Add(Box(-40, 8, 80, 6), Ramp.SteelDark.Brighter(.5f));
        // Four winches below the beam, where the ropes hang (CargoRopes.ANCHOR_X).
        foreach (int x in (int[])[-30, -12, 12, 30])
        {
            p.Ribs(p.AddSmooth(Rod(V(x - 4, 6), V(x + 4, 6), 3), Ramp.Copper.Brighter(.5f)), every: 2);
            foreach (int side in (int[])[-1, 1]) p.Mark(Box(x + side * 4.5f - .5f, 2, 1, 7), Ramp.Steel.Brighter(.5f));
        }
        // The beam, with a bolt at each end.
        var beam = p.Add(Chamfer(-35, 8, 70, 8, cut: 3, cutBelow: 1), Ramp.Ivory.Brighter(1), relief: 2);
        p.Panel(beam, new(TileWide: 14, TileHigh: 20, Staggered: false));
        foreach (int side in (int[])[-1, 1])
        {
            p.HazardStripes(beam.And(Box(side * 26 - 7, 8, 14, 4)), every: 6);
            p.PivotPin(V(side * 37, 12), 3);
        }
        // The head in the middle, with two eyes.
        p.Add(Chamfer(-11, 4, 22, 13, cut: 4, cutBelow: 4), Ramp.Hazard.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-8, 8, 16, 6, cut: 2, cutBelow: 2), Ramp.Rubber, deep: 1, () =>
        {
            foreach (int x in (int[])[-5, 2]) p.Mark(Box(x, 9, 3, 3), Ramp.Cyan.Brighter(.5f));
        });
        p.Chip(amount: .2f, HeartRamps.Rust, Ramp.Hazard);
        return p;
    }

    static Piece Nacelle(int side)
    {
        var (p, x) = (Blank(seed: 7 + side), side * Nozzle);
        var bell = new RoundBody((At: 2, Radius: 9), (6, 7.5f), (10, 5)) { Axis = x };
        var drum = new RoundBody((At: 9, Radius: 8.5f), (14, 11), (30, 11), (39, 9)) { Axis = x };
        // The leg with its foot.
        p.Piston(V(side * (Nozzle + 10), 24), V(side * Strut, 2), barrel: 12, radius: 1.6f, Ramp.Steel);
        p.Add(Chamfer(side * Strut - 4, 0, 8, 3, cut: 1), Ramp.SteelLight.Brighter(.5f));
        // The red fin on its outer side.
        p.Add(SeedPod.Sided(side, 55, 37, 60, 33, 66, 22, 66, 15, 55, 21), FlightRamps.Red.Brighter(side < 0 ? .5f : 0));
        // The nozzle below, the engine above it.
        p.AddRound(bell, FlightRamps.BlueSteel.Brighter(.5f));
        p.Mark(bell.Part(2, 4, thicker: .5f), FlightRamps.Bronze.Brighter(1));
        p.AddRound(drum, Ramp.Hazard.Brighter(.5f));
        p.Coat(drum.Part(30, 35), Ramp.Ivory.Brighter(.5f));
        p.Ribs(p.AddSmooth(drum.Part(9, 14, thicker: .5f), Ramp.SteelDark.Brighter(1)), every: 3);
        p.PlateRing(drum, from: 14, to: 30, -.7f, .7f);
        p.Mark(Ball(V(x, 40), 4, 6), Ramp.SteelLight.Brighter(.5f));
        p.Ribs(p.AddSmooth(drum.Part(36, 39, thicker: 1), Ramp.Steel.Brighter(.5f)), every: 2);
        p.Light(V(x - 1, 22), radius: 2.5f, Ramp.Cyan, lightScale: .12f);
        p.Chip(amount: .25f, HeartRamps.Rust, Ramp.Hazard);
        return p;
    }
}
