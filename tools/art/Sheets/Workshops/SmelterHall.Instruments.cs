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
        p.Pipe(2, Ramp.Light, V(-104, 163), V(-104, 156), V(-56, 156), V(-53, 159), V(4, 159), V(7, 162), V(52, 162));
        foreach (var at in (Vector2[])[Pixel(-91, 156), Pixel(24, 162)]) p.Handwheel(at, 3.6f);
        foreach (var (x, low) in ((int, int)[])[(-71, 151), (-11, 155)])
        {
            p.Add(Chamfer(x - 2, low - 3, 5, 14, 1, 1), Ramp.Ivory, 1.5f, 2, 0);
            p.Add(Box(x, low - 1, 1, 10), Ramp.Hose, 1, 0, 0);
        }
        p.Dial(Pixel(-41, 159), 3.4f);
    }

    static void Cooler(Piece p)
    {
        p.Recess(Chamfer(-187, 52, 29, 42, 3), Soot, .5f, 3);
        int[] way = [-181, 19, -181, 70, -163, 70, -163, 76, -179, 76, -179, 82, -163, 82, -163, 88, -179, 88];
        var corners = way.Chunk(2).Select(q => Pixel(q[0], q[1])).ToArray();
        foreach (var (a, b) in corners.Zip(corners.Skip(1))) p.Add(Capsule(a, b, 1.6f), Ramp.Copper, 1, 0, 0);
        p.Light(Pixel(-180, 88), 1.5f, Ramp.Cyan, .14f);
        p.Handwheel(Pixel(-181, 44), 3.6f);
        for (int x = -173; x <= -164; x += 3) p.Add(Box(x, 56, 1, 8), Ramp.Glass, .5f, 0, 0);
        p.Add(Chamfer(-187, Floor, 39, 17, 3), Ramp.Steel, .5f, 3);
        p.Boss(Pixel(-180, 14), 4);
        p.Light(Pixel(-176, 17), 1, Ramp.Cyan, .1f);
        foreach (int x in (int[])[-159, -153]) p.Dial(Pixel(x, 19), 2);
    }

    static void Pyrometer(Piece p)
    {
        p.Pipe(1.5f, Ramp.Light, V(-147, 60), V(-147, 77), V(-128, 77));
        p.Add(Chamfer(-131, 74, 7, 7, 1, 1), Ramp.Steel, .5f);
        p.Add(Chamfer(-157, 46, 14, 22, 2, 2), Ramp.Steel, .5f, 2);
        p.Add(Box(-154, 49, 8, 12), Ramp.Hose, -.5f, 0, 0);
        p.Light(Pixel(-146, 64), 1, Ramp.Amber, .1f);
    }

    static void Tank(Piece p)
    {
        p.Add(Drum(52, 54, 3, 10), Ramp.Copper, .5f, 1, 0);
        p.Add(Drum(41, Floor, 18, 42).Or(Ball(V(50, 50), 9, 7)), Ramp.Light, 0, 3, 0);
        foreach (int y in (int[])[13, 37]) p.Add(Drum(40, y, 20, 2), Iron, .5f, 1, 0);
        p.Recess(Chamfer(45, 20, 7, 14, 1, 1), Ramp.Glass, 0, 1);
        p.Dial(Pixel(53, 44), 2.8f);
        p.Add(Chamfer(22, Floor, 11, 3, 2), Ramp.Steel, .5f);
    }
}
