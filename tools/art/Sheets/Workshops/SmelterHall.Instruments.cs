using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.SmelterRamps;

namespace Tarnwel.Art;

// The housings of the instruments. Needles, spokes and readings are the game's.
static partial class SmelterHall
{
    static void Mains(Piece p)
    {
        p.Pipe(r: 2, Ramp.Light, V(-104, 163), V(-104, 156), V(-56, 156), V(-53, 159), V(4, 159), V(7, 162), V(52, 162));
        foreach (var at in (Vector2[])[Pixel(-91, 156), Pixel(24, 162)]) p.Handwheel(at, 3.6f);
        foreach (var (x, low) in ((int, int)[])[(-71, 151), (-11, 155)])
        {
            p.AddSmooth(Chamfer(x - 2, low - 3, 5, 14, cut: 1, cutBelow: 1), Ramp.Ivory + 1.5f, stands: 2);
            p.Mark(Box(x, low - 1, 1, 10), Ramp.Hose + 1);
        }
        p.Dial(Pixel(-41, 159), 3.4f);
    }

    static void Cooler(Piece p)
    {
        p.Recess(Chamfer(-187, 52, 29, 42, cut: 3), Soot + .5f, deep: 3);
        int[] way = [-181, 19, -181, 70, -163, 70, -163, 76, -179, 76, -179, 82, -163, 82, -163, 88, -179, 88];
        var corners = way.Chunk(2).Select(q => Pixel(q[0], q[1])).ToArray();
        foreach (var (a, b) in corners.Zip(corners.Skip(1))) p.Mark(Capsule(a, b, 1.6f), Ramp.Copper + 1);
        p.Light(Pixel(-180, 88), size: 1.5f, Ramp.Cyan, scale: .14f);
        p.Handwheel(Pixel(-181, 44), 3.6f);
        for (int x = -173; x <= -164; x += 3) p.Mark(Box(x, 56, 1, 8), Ramp.Glass + .5f);
        p.Add(Chamfer(-187, Floor, 39, 17, cut: 3), Ramp.Steel + .5f, stands: 3);
        p.Boss(Pixel(-180, 14), 4);
        p.Light(Pixel(-176, 17), size: 1, Ramp.Cyan, scale: .1f);
        foreach (int x in (int[])[-159, -153]) p.Dial(Pixel(x, 19), 2);
    }

    static void Pyrometer(Piece p)
    {
        p.Pipe(r: 1.5f, Ramp.Light, V(-147, 60), V(-147, 77), V(-128, 77));
        p.Add(Chamfer(-131, 74, 7, 7, cut: 1, cutBelow: 1), Ramp.Steel + .5f);
        p.Add(Chamfer(-157, 46, 14, 22, cut: 2, cutBelow: 2), Ramp.Steel + .5f, stands: 2);
        p.Mark(Box(-154, 49, 8, 12), Ramp.Hose - .5f);
        p.Light(Pixel(-146, 64), size: 1, Ramp.Amber, scale: .1f);
    }

    static void Tank(Piece p)
    {
        p.AddSmooth(Drum(52, 54, 3, 10), Ramp.Copper + .5f);
        p.AddSmooth(Drum(41, Floor, 18, 42).Or(Ball(V(50, 50), 9, 7)), Ramp.Light, stands: 3);
        foreach (int y in (int[])[13, 37]) p.AddSmooth(Drum(40, y, 20, 2), Iron + .5f);
        p.Recess(Chamfer(45, 20, 7, 14, cut: 1, cutBelow: 1), Ramp.Glass, deep: 1);
        p.Dial(Pixel(53, 44), 2.8f);
        p.Add(Chamfer(22, Floor, 11, 3, cut: 2), Ramp.Steel + .5f);
    }
}
