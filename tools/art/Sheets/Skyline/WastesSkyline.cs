using static Tarnwel.Art.FarKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Far places of the wastes: what people built there last.</summary>
static class WastesSkyline
{
    public static readonly Sheet[] All =
    [
        .. DeadCities.All,
        Far("bdrop_ark", 520, 220, Ark, (-250, -190, -60, 30), (40, 170, 255, 24)),
        Far("bdrop_heart", 300, 230, Heart, (-140, -90, 0, 14), (10, 80, 145, 18)),
        Far("bdrop_mining", 440, 210, Mining, (-215, -140, -70, 26), (120, 170, 215, 16)),
        Far("bdrop_assembly", 460, 230, Assembly, (-225, -170, -100, 10), (60, 150, 225, 13)),
        Far("bdrop_dead_garden", 440, 200, DeadGarden, (-215, -120, -10, 12), (40, 120, 215, 15)),
        Far("bdrop_robot_station", 480, 240, RobotStation, (-235, -180, -90, 12), (90, 170, 235, 14)),
    ];

    /// <summary>A ship that was to carry everybody away. It lies on its cradle, and its skin is open.</summary>
    static void Ark(Piece p)
    {
        foreach (int x in (int[])[-170, -90, -10, 70, 150]) p.Add(Poly(x - 14, 0, x - 7, 60, x + 7, 60, x + 14, 0), Iron, 0, 2);
        var hull = new Lathe(-244, 8, -200, 40, -110, 56, 80, 58, 180, 44, 236, 14) { Axis = 104, Lying = true };
        p.Panel(p.Add(hull.Body, Plaster, 0, 4, 0), new(26, 15));
        p.Add(hull.Part(-128, -116, 3), Terracotta, 0, 2, 0);
        p.Add(hull.Part(92, 104, 3), Terracotta, 0, 2, 0);
        var hole = Bite(V(10, 108), 62, 30, 4);
        p.Recess(hole, Indoors, 0, 3, () =>
        {
            for (int x = -50; x < 80; x += 17) p.Add(Box(x, 60, 3, 90), Iron, 0, 2, 0);
            foreach (int y in (int[])[88, 112]) p.Add(Box(-70, y, 160, 3), Precast, 0, 2, 0);
        });
        for (int x = -210; x < 200; x += 15)
            if (x is < -70 or > 78) p.Recess(Ball(V(x, 118), 3), Mirror, 0, 1);
        p.Panel(p.Add(Chamfer(-76, 156, 92, 24, 10), Precast, 0, 3), new(18, 11));
        for (int x = -66; x < 6; x += 12) p.Recess(Box(x, 165, 7, 6), Mirror, 0, 1);
        p.Add(Rod(V(-34, 180), V(-30, 214), 1), Iron, 0, 0, 0);
        foreach (int y in (int[])[74, 104, 134]) p.Add(Drum(228, y - 9, 24, 18), Iron, 0, 2);
        p.Stencil("07", 118, 96, 4, Denim);
    }

    /// <summary>The pump that once kept a whole city warm, in its cage of pipes.</summary>
    static void Heart(Piece p)
    {
        foreach (int side in (int[])[-1, 1])
        {
            p.Pipe(9, Precast, V(side * 30, 120), V(side * 96, 150), V(side * 112, 60), V(side * 132, 0));
            p.Pipe(6, Terracotta, V(side * 24, 70), V(side * 70, 44), V(side * 78, 0));
            p.Add(Poly(side * 20, 0, side * 34, 60, side * 46, 60, side * 54, 0), Iron, 0, 2);
        }
        p.Pipe(11, Denim, V(-14, 150), V(-22, 196), V(30, 214));
        p.Pipe(8, Terracotta, V(22, 150), V(30, 188), V(74, 196));
        var heart = Pod(V(-22, 118), 46, 46, 2).Or(Pod(V(24, 116), 42, 44, 2)).Or(Poly(-62, 100, 0, 34, 62, 98));
        p.Panel(p.Add(heart.Carved(q => -(q.X * q.X + (q.Y - 105) * (q.Y - 105)) / 95), Terracotta, 0, 4, 2), new(19, 14));
        p.Recess(Ball(V(0, 106), 19), Indoors, 0, 3, () => p.Add(Ball(V(0, 106), 10), Ochre, .5f, 2));
        foreach (float turn in (float[])[.3f, 1.35f, 2.4f]) p.Add(Rod(V(0, 106) - 19 * Way(turn), V(0, 106) + 19 * Way(turn), 1), Iron, 0, 1, 0);

        static Vector2 Way(float turn) => V(MathF.Cos(turn), MathF.Sin(turn));
    }

    /// <summary>A winding tower over the pit, a belt, and the heap that it made.</summary>
    static void Mining(Piece p)
    {
        var heap = Poly(-210, 0, -136, 84, -118, 86, -44, 0);
        p.Add(heap, Drift, -.5f, 0, 3);
        Strata(p, heap);
        p.Truss(V(-128, 88), V(20, 128), 11, Iron);
        p.Ribs(p.Add(Poly(-128, 93, -128, 100, 20, 140, 20, 133), Precast, 0, 1), 7);
        foreach (int x in (int[])[16, 84]) p.Truss(V(x, 0), V(50 + (x - 50) / 4, 172), 10, Iron);
        for (int y = 30; y < 160; y += 32) p.Add(Box(20 + y / 7, y, 60 - y / 3.5f, 3), Iron, .5f, 1, 0);
        foreach (int x in (int[])[36, 64])
        {
            p.Add(Ring(V(x, 180), 17, 13), Terracotta, 0, 2);
            foreach (int spoke in (int[])[-1, 1]) p.Wire(V(x - 10, 180 - spoke * 10), V(x + 10, 180 + spoke * 10), Iron, 2);
        }
        Tower(p, 142, 80, 66, Plaster, Top.Tank, 21);
        Tower(p, 192, 34, 104, Terracotta, Top.Flat, 22);
        p.Truss(V(64, 178), V(150, 66), 5, Iron);
    }

    /// <summary>A hall without a roof in which a rocket was never finished.</summary>
    static void Assembly(Piece p)
    {
        var rocket = new Lathe(18, 24, 110, 25, 160, 19, 196, 3) { Axis = 20 };
        p.Panel(p.Add(rocket.Body, Plaster, 0, 3, 0), new(17, 21));
        p.Add(rocket.Part(96, 104, 1), Terracotta, 0, 1, 0);
        p.Break(Bite(V(34, 142), 15, 22, 7));
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Poly(20 + side * 22, 18, 20 + side * 22, 56, 20 + side * 42, 10), Denim, 0, 2);
            for (int y = 44; y < 170; y += 40) p.Truss(V(20 + side * 26, y), V(20 + side * 78, y), 8, Iron);
            p.Truss(V(20 + side * 78, 0), V(20 + side * 78, 182), 12, Iron);
        }
        p.Truss(V(-60, 188), V(100, 188), 12, Iron);
        p.Ribs(p.Add(Box(-204, 0, 130, 82), Precast, 0, 3, 2), 8);
        for (int x = -198; x < -90; x += 32) p.Add(Poly(x, 82, x, 102, x + 28, 82), Mirror, 0, 2);
        p.Recess(Box(-166, 0, 52, 52), Indoors, 0, 3);
        Crane(p, 168, 150, 44);
    }

    /// <summary>Glass houses in which the last trees dried up.</summary>
    static void DeadGarden(Piece p)
    {
        foreach (var (x, r) in ((int, int)[])[(-142, 58), (148, 52), (0, 88)])
        {
            var shell = Ball(V(x, 14), r).And(Box(x - r, 14, 2 * r, r));
            p.Add(shell, Mirror, .5f, 2, 0);
            Tree(p, x, 14, r * .62f);
            for (int rib = -2; rib <= 2; rib++)
                p.Add(Ring(V(x, 14), r, r - 2).And(Box(x - r, 14, 2 * r, r)) with { At = q => Rib(q, x, r, rib / 2.4f) }, Iron, .5f, 0, 0);
            foreach (float high in (float[])[.35f, .7f]) p.Add(Box(x - r * MathF.Sqrt(1 - high * high), 14 + r * high, 2 * r * MathF.Sqrt(1 - high * high), 2), Iron, .5f, 0, 0);
            p.Break(Bite(V(x + r * .45f, 14 + r * .75f), r * .38f, r * .34f, x + 500));
            p.Masonry(p.Add(Box(x - r - 4, 0, 2 * r + 8, 15), Precast, 0, 3), new(16, 8));
        }
        p.Pipe(4, Terracotta, V(-84, 6), V(-100, 30), V(-118, 8));

        static Vector3? Rib(Vector2 q, float x, float r, float share)
        {
            float high = (q.Y - 14) / r;
            if (high is < 0 or > 1) return null;
            return MathF.Abs(q.X - x - share * r * MathF.Sqrt(1 - high * high)) < 1 ? Vector3.UnitZ : null;
        }
    }

    /// <summary>A bare trunk that forks and forks.</summary>
    static void Tree(Piece p, float x, float y, float tall)
    {
        Branch(V(x, y), 1.57f, tall * .45f, 3.4f, 0);

        void Branch(Vector2 from, float way, float far, float thick, int depth)
        {
            var to = from + far * V(MathF.Cos(way), MathF.Sin(way));
            p.Add(Capsule(from, to, Math.Max(1, thick), Math.Max(.8f, thick * .7f)), Lumber, -.5f, 0, 0);
            if (depth == 4) return;
            foreach (float turn in (float[])[-.5f, .45f]) Branch(to, way + turn * (.8f + .5f * Noise.Hash((int)to.X, depth)), far * .7f, thick * .66f, depth + 1);
        }
    }

    /// <summary>Where robots were sent out from: a head as large as a house over the gate.</summary>
    static void RobotStation(Piece p)
    {
        p.Panel(p.Add(Poly(-200, 0, -176, 84, 176, 84, 200, 0), Precast, 0, 3, 2), new(30, 21));
        foreach (int x in (int[])[-150, -98, 98, 150])
        {
            p.Recess(Chamfer(x - 19, 0, 38, 56, 8), Indoors, 0, 3);
            p.Ribs(p.Add(Box(x - 17, 34, 34, 18), Ochre, 0, 1, 0), 6);
        }
        p.Panel(p.Add(Chamfer(-66, 74, 132, 104, 30, 8), Plaster, 0, 4, 3), new(33, 26));
        p.Add(Chamfer(-54, 112, 108, 36, 12, 12), Iron, -.5f, 2);
        foreach (int side in (int[])[-1, 1])
        {
            p.Recess(Ball(V(side * 27, 130), 13), Mirror, .5f, 2);
            p.Add(Drum(side * 74 - 8, 108, 16, 40), Terracotta, 0, 2);
            p.Add(Rod(V(side * 74, 148), V(side * 80, 196), 1), Iron, 0, 0, 0);
            p.Add(Ball(V(side * 80, 198), 3), Terracotta, 0, 0);
        }
        for (int x = -30; x < 30; x += 9) p.Recess(Box(x, 86, 5, 14), Indoors, 0, 1);
        p.Recess(Chamfer(-30, 0, 60, 66, 12), Indoors, 0, 4);
        p.Break(Bite(V(52, 176), 22, 20, 9));
        Crane(p, -206, 120, 40);
    }
}
