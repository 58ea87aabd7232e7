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
        Far("bdrop_mining", 440, 210, WastesWorks.Mine, (-215, -140, -70, 26), (120, 170, 215, 16)),
        Far("bdrop_assembly", 460, 230, WastesWorks.Assembly, (-225, -170, -100, 10), (60, 150, 225, 13)),
        Far("bdrop_dead_garden", 440, 200, DeadGarden.Paint, (-215, -120, -10, 12), (40, 120, 215, 15)),
        Far("bdrop_robot_station", 480, 240, RobotStation, (-235, -180, -90, 12), (90, 170, 235, 14)),
    ];

    /// <summary>A ship that was to carry everybody away. It broke on its cradle, and its bow lies in the sand.</summary>
    static void Ark(Piece p)
    {
        var hull = new Lathe(-244, 6, -206, 34, -110, 56, 80, 58, 180, 44, 236, 18) { Axis = 104, Lying = true };
        foreach (int x in (int[])[-76, 4, 84, 164])
        {
            p.Truss(V(x - 16, 0), V(x - 6, 58), 8, Iron);
            p.Truss(V(x + 16, 0), V(x + 6, 58), 8, Iron);
        }
        var bow = (hull with { Axis = 62 }).Part(-236, -134).Turned(V(-134, 20), 0.2f);
        p.Add(bow, Plaster, -0.5f, 3, 0);
        new FarSkin(9, 34, 11) { Bare = 0.3f, Wounds = [(-140, 60, 30)] }.Cover(p, bow);
        p.Break(Bite(V(-134, 70), 15, 62, 6));

        foreach (int y in (int[])[72, 104, 136])
            p.Add(new Lathe(222, 9, 236, 9, 254, 15) { Axis = y, Lying = true }.Body, Iron, 0, 2);
        var body = hull.Part(-110, 236);
        p.Add(body, Plaster, 0, 4, 0);
        new FarSkin(11, 38, 4) { Bare = 0.22f, Wounds = [(-108, 104, 40), (26, 122, 44)] }.Cover(p, body);
        p.Break(Bite(V(-116, 104), 20, 92, 2));
        p.Add(hull.Part(104, 110, 2), Terracotta, 0, 2, 0);
        p.Add(hull.Part(176, 182, 2), Terracotta, 0, 2, 0);
        p.Add(Poly(170, 140, 196, 206, 226, 206, 222, 128), Terracotta, -0.5f, 3, 2);
        p.Break(Bite(V(222, 200), 16, 18, 8));
        for (int x = 88; x < 214; x += 13) p.Recess(Ball(V(x, 112), 2), Mirror, 0, 1);
        Bridgehouse(p);
        p.Stencil("07", 122, 84, 4, Denim);
    }

    /// <summary>From here it would have been steered.</summary>
    static void Bridgehouse(Piece p)
    {
        p.Add(Poly(-72, 154, -60, 176, 22, 176, 40, 154), Precast, 0, 3, 2);
        p.Add(Poly(-48, 176, -42, 190, -6, 190, 6, 176), Precast, 0.5f, 2, 2);
        p.Recess(Poly(-58, 162, -54, 170, 14, 170, 20, 162), Indoors, 0, 2);
        for (int x = -46; x < 14; x += 12) p.Add(Box(x, 162, 2, 9), Precast, 0, 0, 0);
        p.Add(Rod(V(-24, 190), V(-19, 216), 1), Iron, 0, 0, 0);
        p.Wire(V(-20, 212), V(60, 160), Iron, 1, 2);
        p.Wire(V(-20, 212), V(-98, 156), Iron, 1, 2);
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
        p.Add(heart.Carved(q => -(q.X * q.X + (q.Y - 105) * (q.Y - 105)) / 95), Terracotta, 0, 4, 2);
        new FarSkin(9, 27, 5) { Upright = true, Bare = 0.18f, Wounds = [(46, 132, 30), (-40, 74, 18)] }.Cover(p, heart);
        p.Add(Ring(V(0, 106), 26, 19), Precast, 0, 2);
        p.Recess(Ball(V(0, 106), 19), Indoors, 0, 3, () => p.Add(Ball(V(0, 106), 10), Ochre, .5f, 2));
        foreach (float turn in (float[])[.3f, 1.35f, 2.4f])
            p.Add(Rod(V(0, 106) - 19 * Toward(turn), V(0, 106) + 19 * Toward(turn), 1), Iron, 0, 1, 0);
    }

    /// <summary>Where robots were sent out from: a head as large as a house over the gate. Half of its face has come off.</summary>
    static void RobotStation(Piece p)
    {
        p.Concrete(p.Add(Poly(-200, 0, -176, 84, 176, 84, 200, 0), Precast, 0, 3, 2), new(98, 42));
        p.Add(Poly(-180, 78, -178, 90, 178, 90, 180, 78), Precast, 0.5f, 3);
        foreach (int x in (int[])[-150, -98, 98, 150])
        {
            p.Add(Poly(x - 29, 0, x - 25, 78, x - 20, 78, x - 22, 0), Precast, 0.5f, 2);
            p.Recess(Chamfer(x - 17, 0, 36, 58, 10), Indoors, 0, 4);
            if (x != 98) p.Ribs(p.Add(Box(x - 15, x == 150 ? 20 : 38, 32, x == 150 ? 36 : 16), Ochre, -0.5f, 1, 0), 4, lying: true);
        }
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Drum(side * 70 - 9, 104, 18, 46), Terracotta, 0, 2);
            p.Add(Rod(V(side * 74, 148), V(side < 0 ? -84 : 104, side < 0 ? 204 : 176), 1), Iron, 0, 0, 0);
        }
        p.Add(Ball(V(-84, 206), 4), Terracotta, 0, 0);
        Face(p);
        p.Recess(Chamfer(-32, 0, 64, 66, 16), Indoors, 0, 5);
        for (int x = -22; x < 30; x += 13) p.Add(Box(x, 44 - (x + 22) / 3, 3, 22 + (x + 22) / 3), Iron, 0, 0, 0);
        Crane(p, -206, 120, 40);
    }

    static void Face(Piece p)
    {
        var skull = Pod(V(0, 128), 66, 56, 3.4f).And(Box(-70, 76, 140, 120));
        p.Add(skull.Carved(q => -(q.X * q.X) / 190 - (q.Y - 120) * (q.Y - 120) / 230), Plaster, 0, 4, 2);
        new FarSkin(5, 46, 16) { Upright = true, Bare = 0.05f, Wounds = [(44, 150, 46)] }.Cover(p, skull);
        p.Add(Chamfer(-56, 112, 112, 38, 15, 15), Iron, -0.5f, 2, 2);
        p.Recess(Ball(V(-27, 131), 15), Mirror, 0, 2);
        p.Add(Ball(V(-27, 131), 7), Mirror, 1, 0);
        p.Recess(Ball(V(27, 131), 15), Indoors, -0.5f, 3);
        p.Wire(V(22, 126), V(34, 100), Iron, 2, 1);
        p.Add(Ball(V(35, 97), 6), Mirror, -0.5f, 1);
        for (int x = -36; x < 20; x += 9) p.Recess(Box(x, 86, 5, 14), Indoors, 0, 1);
        p.Break(Bite(V(56, 176), 24, 22, 9));
    }
}
