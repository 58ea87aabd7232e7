using static Tarnwel.Art.FarKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Far places of the desert, older than anybody remembers.</summary>
static class DesertSkyline
{
    public static readonly Sheet[] All =
    [
        Sandfall.Sheet,
        Far("bdrop_colossus", 340, 250, Colossus, (-165, -80, 20, 30), (0, 100, 165, 22)),
        Far("bdrop_crawler", 460, 210, Crawler, (-225, -150, -60, 14), (90, 160, 225, 18)),
        Far("bdrop_caravanserai", 440, 180, Caravanserai, (-215, -160, -90, 9), (110, 170, 215, 11)),
        Far("bdrop_worm_bridge", 520, 210, Shores, WormBridge, (-255, -180, -80, 18), (60, 170, 255, 22)),
    ];

    /// <summary>A giant of stone sits to its waist in the sand. One arm has broken off, and half of the face has slid down.</summary>
    static void Colossus(Piece p)
    {
        Hewn(p, Poly(-128, 0, -122, 88, -100, 116, -74, 112, -66, 0), Plaster, -0.5f);
        Hewn(p, Poly(-88, 0, -96, 104, -66, 138, -20, 146, 40, 144, 72, 128, 88, 96, 80, 0), Plaster, 0);
        p.Ribs(p.Add(Poly(-60, 126, -50, 204, -30, 234, 26, 236, 46, 208, 58, 132), Denim, -0.5f, 4, 3), 11);
        p.Add(Pod(V(0, 186), 39, 44, 2.5f).Carved(q => -(q.X * q.X) / 50 - (q.Y - 190) * (q.Y - 190) / 100), Plaster, 0.5f, 4, 2);
        p.Add(Poly(-39, 208, -32, 224, 30, 224, 39, 208), Ochre, 0, 3, 2);
        p.Ribs(p.Add(Poly(-45, 218, -26, 242, 24, 242, 45, 218), Denim, 0, 2, 2), 11);
        p.Add(Poly(-7, 170, -4, 200, 4, 200, 9, 170), Plaster, 1, 4);
        foreach (int side in (int[])[-1, 1])
        {
            p.Recess(Poly(side * 9, 190, side * 13, 196, side * 25, 195, side * 29, 189), Indoors, 0, 3);
            p.Add(Poly(side * 8, 197, side * 12, 203, side * 30, 200, side * 31, 196), Plaster, 0, 2);
        }
        p.Add(Pod(V(0, 159), 14, 4, 2), Plaster, -0.5f, 2);
        p.Recess(Box(-12, 159, 24, 2), Indoors, 0, 1);
        p.Add(Ring(V(-4, 100), 23, 16), Ochre, 0, 3);
        p.Add(Ball(V(-4, 100), 11).Flat(), Denim, 0, 1);
        p.Break(Bite(V(42, 214), 26, 42, 12));
        p.Break(Bite(V(92, 120), 34, 40, 3));
        p.Crack(V(12, 208), V(24, 152));
        p.Crack(V(-52, 136), V(-24, 30));
        p.Crack(V(40, 140), V(30, 52));
        Hewn(p, Poly(96, 0, 102, 30, 126, 44, 152, 34, 160, 0), Plaster, 0);
        foreach (int finger in (int[])[0, 1, 2]) p.Add(Capsule(V(138 + finger * 9, 26 - finger * 4), V(146 + finger * 9, 8), 5), Plaster, 0, 2);
    }

    /// <summary>Cut from the rock in one piece; its layers show, and wind has rounded it.</summary>
    static void Hewn(Piece p, Form form, Ramp stone, float shift)
    {
        var middle = (form.Min + form.Max) / 2;
        float wide = form.Max.X - form.Min.X;
        p.Add(form.Carved(q => -(q.X - middle.X) * (q.X - middle.X) / wide * 0.9f + 3 * Noise.At(q.X * 0.08f, q.Y * 0.05f, 3)), stone, shift, 4, 3);
        Strata(p, form);
    }

    /// <summary>A town on tracks that ran out of road.</summary>
    static void Crawler(Piece p)
    {
        Tower(p, -92, 44, 172, Precast, Top.Dome, 31);
        p.Break(Box(-118, -1, 52, 40));
        foreach (int x in (int[])[-130, 0, 130])
        {
            p.Add(Capsule(V(x - 38, 18), V(x + 38, 18), 18), Iron, 0, 3, 2);
            for (int k = -38; k <= 38; k += 19) p.Add(Ball(V(x + k, 18), 8), Precast, 0, 1);
        }
        var hull = p.Add(Poly(-206, 34, -190, 92, 200, 92, 214, 52, 196, 34), Terracotta, 0, 4, 2);
        new FarSkin(4, 52, 23) { Round = false, Bare = 0.25f, Wounds = [(176, 70, 34), (-60, 48, 20)] }.Cover(p, hull);
        p.Add(Box(-196, 88, 400, 5), Precast, 0, 2);
        p.Concrete(p.Add(Poly(-168, 92, -156, 134, 122, 134, 140, 92), Plaster, 0, 3, 2), new(70, 42));
        for (int x = -148; x < 120; x += 17) p.Recess(Box(x, 108, 9, 10), (x & 3) == 0 ? Mirror : Indoors, 0, 1);
        p.Ribs(p.Add(Chamfer(-20, 134, 92, 32, 8), Denim, 0, 3, 2), 7);
        foreach (int x in (int[])[92, 112]) p.Add(Drum(x - 7, 128, 14, 62), Iron, 0, 2);
        p.Truss(V(150, 92), V(222, 150), 10, Iron);
        p.Add(Ring(V(218, 152), 12, 8), Ochre, 0, 2);
        p.Railing(V(-150, 134), V(-118, 134), Iron);
        p.Break(Bite(V(190, 88), 24, 16, 5));
    }

    /// <summary>An inn around a yard, with tents before its wall.</summary>
    static void Caravanserai(Piece p)
    {
        p.Concrete(p.Add(Box(-190, 0, 380, 62), Ochre, 0, 3, 2), new(95, 62));
        for (int x = -180; x < 186; x += 15) p.Add(Box(x, 62, 8, 7), Ochre, .5f, 1);
        foreach (int x in (int[])[-190, 190])
        {
            p.Concrete(p.Add(Drum(x - 19, 0, 38, 92), Plaster, 0, 3), new(50, 46));
            p.Add(Ball(V(x, 92), 20).And(Box(x - 20, 92, 40, 22)), Denim, 0, 2);
        }
        p.Concrete(p.Add(Box(-52, 0, 104, 104), Plaster, 0, 4, 2), new(104, 52));
        p.Ribs(p.Add(new Lathe(104, 42, 128, 44, 152, 20, 168, 1).Body, Denim, 0, 3, 0), 8);
        p.Recess(Landmark.PointedArch(0, 0, 26, 76), Indoors, 0, 4);
        foreach (int x in (int[])[-150, -116, -82, 82, 116, 150]) p.Recess(Landmark.PointedArch(x, 12, 9, 34), Indoors, 0, 2);
        foreach (var (x, cloth) in ((int, Ramp)[])[(-130, Terracotta), (-86, Denim), (122, Terracotta)])
            p.Ribs(p.Add(Poly(x - 24, 0, x, 34, x + 24, 0), cloth, .5f, 3), 9);
        p.Break(Bite(V(150, 66), 24, 17, 3));
    }

    static void Shores(Canvas c)
    {
        new FarCliff(-252, -170, 130, 5).Paint(c);
        new FarCliff(174, 254, 146, 9).Paint(c);
    }

    /// <summary>A worm as long as a street died between two rocks, and carts crossed on its bones.</summary>
    static void WormBridge(Piece p)
    {
        var spine = Enumerable.Range(0, 22).Select(i => V(-190 + i * 18, 120 + 46 * MathF.Sin(i / 21f * MathF.PI))).ToArray();
        for (int i = 1; i < spine.Length - 1; i++)
        {
            float long_ = 74 + 22 * MathF.Sin(i / 21f * MathF.PI);
            if (i is 13 or 14) long_ *= .3f;
            Rib(p, spine[i] + V(4, 0), long_ * .9f, -.5f);
            Rib(p, spine[i], long_, .5f);
        }
        for (int i = 0; i < spine.Length - 1; i++)
        {
            p.Add(Capsule(spine[i], spine[i + 1], 5), Plaster, .5f, 2);
            p.Add(Pod(spine[i] + V(0, 7), 3, 6, 2), Plaster, 1, 1);
        }
        p.Planks(p.Add(Box(-186, 92, 372, 5), Lumber, 0, 2), new(9, 5));
        for (int i = 1; i < spine.Length - 1; i += 2) p.Wire(spine[i], V(spine[i].X, 97), Iron, 1);
        Skull(p);
    }

    /// <summary>It has laid its chin on the rock; the jaw has dropped open.</summary>
    static void Skull(Piece p)
    {
        foreach (var (x, y) in ((int, int)[])[(192, 132), (186, 143), (182, 154)]) p.Add(Pod(V(x, y), 8, 7, 2.4f), Plaster, 0, 2, 2);
        var jaw = Horn(V(186, 156), V(214, 126), V(256, 140), 7, 3);
        p.Add(jaw, Plaster, -0.5f, 3, 0);
        for (int tooth = 208; tooth < 256; tooth += 8)
            p.Add(Horn(V(tooth, 137), V(tooth + 1, 144), V(tooth - 3, 148), 2, 0.7f), Plaster, 0, 1, 0);
        foreach (var (x, tip) in ((int, int)[])[(178, 148), (188, 164)])
            p.Add(Horn(V(x, 188), V(x - 8, 206), V(tip, 207), 5, 1), Plaster, -0.5f, 2, 0);

        for (int i = 0; i < 7; i++)
            p.Add(Horn(V(206 + i * 8, 160), V(210 + i * 8, 150), V(202 + i * 8, 143 + i), 3, 0.7f), Plaster, 1, 2, 0);
        var head = Union(Pod(V(194, 176), 29, 23, 2.3f), Pod(V(232, 168), 27, 13, 2.6f), Capsule(V(186, 192), V(222, 186), 6));
        p.Add(head, Plaster, 0.5f, 4, 2);
        p.Recess(Pod(V(205, 176), 11, 9, 2), Indoors, -1, 3);
        p.Recess(Pod(V(246, 173), 5, 3, 2), Indoors, 0, 2);
        p.Recess(Pod(V(180, 168), 6, 9, 2), Indoors, 0, 2);
        p.Crack(V(214, 192), V(232, 158));
    }

    /// <summary>It bends down and inward.</summary>
    static void Rib(Piece p, Vector2 from, float far, float shift)
    {
        var at = from;
        for (int i = 0; i < 6; i++)
        {
            float way = -1.25f - i * .17f;
            var to = at + far / 6 * Toward(way);
            p.Add(Capsule(at, to, 3.2f - i * .4f), Plaster, shift, 1);
            at = to;
        }
    }
}
