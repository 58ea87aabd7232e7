using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.SmelterRamps;
using static Tarnwel.Art.Turnery;

namespace Tarnwel.Art;

// What stands around the kiln.
static partial class SmelterHall
{
    /// <summary>The blast is heated in a riveted tower and led down into the kiln.</summary>
    static void Stove(Piece p)
    {
        var bend = Ring(V(-214, 106), 36, 22).And(Box(-214, 96, 40, 50));
        p.Add(bend.Or(Rod(V(-240, 135), V(-214, 135), 7)), Ramp.Copper, .5f, 1, 0);
        foreach (float turn in (float[])[1.5f, .8f])
            p.Add(Rod(V(-214, 106) + Toward(turn - .05f) * 29, V(-214, 106) + Toward(turn + .05f) * 29, 8.5f), Iron, 1, 1, 0);
        p.Pipe(5, Ramp.Copper, V(-230, 30), V(-194, 30));
        p.Add(Drum(-251, 150, 10, 14), Iron, .5f, 1, 0);
        p.Add(Lathed(-246, 164, 170, 10, y => 10 - (y - 164) * 1.5f), Ramp.Copper, .5f, 2, 0);
        var tower = p.Add(Drum(-270, 50, 48, 80).Or(Ball(V(-246, 130), 24)), Iron, .5f, 3, 0);
        p.Panel(tower, new(200, 20));
        p.Coat(tower.And(Box(-272, 101, 52, 18)), Firebrick, 0);
        var flame = Ball(V(-246, 108), 5).Or(Poly(-251, 109, -244, 118, -244, 113, -241, 109));
        p.Coat(flame.Less(Ball(V(-246, 105), 2, 4)), Kiln, -.5f);
        foreach (int y in (int[])[76, 96, 126]) p.Rivets(V(-268, y), V(-224, y), 4);
        p.Masonry(p.Add(Lathed(-246, 0, 56, 32, y => 31 - y * .09f), Kiln, 0, 2, 0), new(11, 5));
        p.Add(Drum(-274, 54, 56, 5), Firebrick, .5f, 3, 0);
        p.Add(Capsule(V(-246, 0), V(-246, 26), 15).Flat(), Firebrick, .5f, 2);
        p.Window(Capsule(V(-246, 18), V(-246, 26), 10).And(Box(-260, 13, 30, 30)).Flat(), MegapolisRamps.Ember, 3);
        p.Ladder(-234, 59, 38, Ramp.Light);
        p.Add(Drum(-275, 96, 58, 3), Ramp.Steel, .5f, 3, 0);
        p.Lantern(V(-270, 90), .7f);
        p.Railing(V(-275, 99), V(-218, 99), Ramp.Steel, 5);
        p.Add(Poly(-312, 4, -296, 22, -286, 27, -272, 4), Ramp.Hose, 0);
        for (int i = 0; i < 3; i++) p.Rubble(-308 + 8 * i, -270 - 6 * i, 6 - i, Iron, .5f, 7 + 7 * i);
    }

    static void Yard(Piece p)
    {
        p.Masonry(p.Add(Box(68, Floor, 250, 14), Kiln.Stained(Soot), 0, 1), new(11, 5));
        p.Add(Box(68, 22, 250, 3), Firebrick.Stained(Soot), .5f, 2);
        p.Masonry(p.Add(Box(310, Floor, 18, 40), Kiln, .5f, 2, 2), new(11, 5));
        p.Add(Chamfer(308, 47, 22, 5, 2), Firebrick, .5f, 2);
        p.Add(Drum(317, 52, 4, 30).Or(Ring(V(310, 82), 11, 8).And(Box(298, 82, 24, 12))), Iron, .5f, 1, 0);
        p.Lantern(V(300, 78), 1);
        for (int row = 0; row < 3; row++)
            for (int i = row; i < 3; i++)
                p.Add(Chamfer(279 + i * 10 - row * 5, 25 + row * 5, 10, 5, 2), Ramp.Light, 1, 1);
    }

    static void Deck(Piece p)
    {
        p.Concrete(p.Add(Chamfer(-316, 0, 648, Floor, 3), Ramp.Rock, 0, 1), new(36, 30));
        p.Add(Box(54, 0, 22, Floor), Iron, .5f);
        p.Hazard(Box(56, 2, 14, 4));
        p.Add(Chamfer(Dock - 78, 2, 156, 10, 3), Iron, .5f, 2);
        p.Add(Chamfer(Dock - 46, 4, 92, 8, 0, 4), Ramp.Light, .5f, 2);
        p.Hazard(Box(Dock - 40, 6, 80, 4));
        foreach (int x in (int[])[-70, -58, 58, 70]) p.Boss(V(Dock + x, 11), 4);
        foreach (int x in (int[])[92, 266])
        {
            p.Ribs(p.Add(Drum(x - 9, 0, 18, 7), RobotRamps.Miner, .5f, 2, 0), 4);
            p.Add(Drum(x - 11, 7, 22, 3), Ramp.Ivory, 1, 1, 0);
        }
        foreach (int x in (int[])[76, 283]) p.Display(x - 5, 3, 11, 4, Ramp.Light);
    }
}
