using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The heavy drone, parked. Its sheet is as large as the headquarters', on whose upper deck it stands.</summary>
static class RoofDrone
{
    const int Size = Headquarters.Size, Deck = 140, Nozzle = 47;

    public static readonly Sheet Parked = new("hq_drone", Size, Size, 1, (Size / 2, 0), (c, _) =>
    {
        var p = new Piece(-66, 0, 132, 44, 6);
        p.Truss(V(-Nozzle, 22), V(Nozzle, 22), 6, Ramp.Steel);
        Body(p);
        foreach (int side in (int[])[-1, 1]) Nacelle(p, side * Nozzle);
        p.Chip(.3f, HeartRamps.Rust, Ramp.Hazard, Ramp.Teal);
        p.Put(c, V(0, Deck));
    });

    static void Body(Piece p)
    {
        foreach (int side in (int[])[-1, 1])
        {
            p.Piston(V(side * 16, 14), V(side * 24, 2), 7, 1.6f, Ramp.SteelDark);
            p.Add(Chamfer(side * 24 - 5, 0, 10, 3, 1), Ramp.Steel, .5f);
        }
        p.Ribs(p.Add(Box(-10, 6, 20, 7), Ramp.Copper, .5f), 2);
        var hull = p.Add(Pod(V(0, 22), 28, 12, 3), Ramp.Ivory, 1, 2, 0);
        p.Panel(hull, new(14, 24, 30, false));
        p.Coat(hull.And(Box(-30, 10, 60, 7)), Ramp.Teal, -.5f);
        p.Recess(Chamfer(-12, 21, 24, 6, 2, 2), Ramp.Hose, 0, 1, () => p.Add(Box(-8, 23, 16, 2), Ramp.Cyan, .5f, 0, 0));
    }

    static void Nacelle(Piece p, int x)
    {
        p.Add(Poly(x - 9, 2, x - 6, 10, x + 6, 10, x + 9, 2), Ramp.SteelDark, .5f);
        var drum = p.Add(Drum(x - 11, 9, 22, 24).And(Chamfer(x - 11, 9, 22, 24, 3, 2)), Ramp.Hazard, 0, 2, 0);
        p.Coat(drum.And(Box(x - 11, 14, 22, 3)), Ramp.Hose);
        p.Ribs(p.Add(Drum(x - 8, 33, 16, 3), Ramp.Steel, .5f, 1, 0), 2);
        p.Light(V(x, 24), 1.5f, Ramp.Cyan, .12f);
    }
}
