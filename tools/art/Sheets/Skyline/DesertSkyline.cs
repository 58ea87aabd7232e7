using static Tarnwel.Art.FarKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Far places of the desert, older than anybody remembers.</summary>
static class DesertSkyline
{
    // The last arguments of Far are the drifts of sand in which a place stands.
    public static readonly Sheet[] All =
    [
        Sandfall.Sheet,
        Far("bdrop_colossus", 340, 250, Colossus, (Left: -165, Crest: -80, Right: 20, High: 30), (0, 100, 165, 22)),
        Crawler.Sheet,
        Caravanserai.Sheet,
        Far("bdrop_worm_bridge", 536, 210, Shores, WormBridge, (Left: -255, Crest: -180, Right: -80, High: 18),
            (60, 170, 255, 22)),
    ];

    /// <summary>The lights that still burn there.</summary>
    public static readonly Sheet[] Windows = [PlaneWindows.OfPlace(Caravanserai.Sheet), PlaneWindows.OfPlace(Crawler.Sheet)];

    /// <summary>
    /// A giant of stone sits to its chest in the sand and sleeps. Its crown of rays has lost some, and one hand lies apart.
    /// </summary>
    static void Colossus(Piece p)
    {
        var face = V(-4, 162);
        Rays(p, face);
        // Shoulders, striped headcloth, chest and collar.
        Hewn(p, Poly(-134, 0, -128, 62, -104, 98, -60, 112, 52, 112, 92, 94, 112, 58, 118, 0), Plaster.Darker(0.5f));
        p.Ribs(p.Add(Poly(-66, 66, -70, 150, -56, 202, -26, 224, 18, 224, 48, 202, 62, 150, 58, 66), Denim, relief: 5, bevel: 3),
            every: 12, lying: true);
        Hewn(p, Poly(-44, 0, -40, 112, 32, 112, 36, 0), Plaster.Darker(0.5f));
        foreach (var (r, ramp) in ((int, Ramp)[])[(58, Ochre), (48, Terracotta), (38, Ochre), (28, Denim)])
            p.Add(Ball(V(-4, 108), r, r * 0.72f).And(Box(-80, 40, 160, 64)).Flat(), ramp, relief: 2, bevel: 2);

        // The face, and on its brow a band with a jewel.
        p.AddSmooth(DesertOracle.FaceRelief(face, V(46, 58)), Plaster.Brighter(0.5f), relief: 5);
        p.Add(Box(-46, 202, 84, 8).And(Pod(face, 48, 60, boxy: 2.4f)), Ochre.Brighter(0.5f), relief: 3, bevel: 2);
        p.Add(Ball(V(-4, 206), 9), Mirror.Brighter(0.5f), relief: 3);
        // The eyes are closed, and sand runs from one of them.
        foreach (int side in (int[])[-1, 1])
            for (int x = -8; x <= 8; x++)
                for (int y = 0; y < 2; y++) p.Dot(face.X + side * 17 + x, face.Y + x * x / 16f - y, Indoors, Tone.Shadow);
        for (int y = 0; y < 142; y++)
            for (int x = 0; x < 3 + y / 30; x++)
                if (Noise.Hash(x, y / 5) > 0.15f)
                    p.Dot(face.X - 20 + x - y / 40, face.Y - 1 - y, FallingSand, 3 + Noise.Hash(x, y / 7, seed: 2));

        p.Break(Bite(V(50, 192), 20, 38, seed: 12));
        p.Break(Bite(V(118, 84), 34, 36, seed: 3));
        p.Crack(V(22, 206), V(14, 118));
        p.Crack(V(-92, 92), V(-70, 20));
        // The hand that lies apart, and its fingers.
        Hewn(p, Poly(104, 0, 108, 28, 126, 40, 150, 34, 160, 0), Plaster.Brighter(0.5f));
        for (int i = 0; i < 4; i++)
            p.Add(Capsule(V(116 + i * 11, 34 - i), V(119 + i * 12, 58 - i * i * 3), 5.5f), Plaster.Brighter(0.5f), relief: 3);
    }

    static void Rays(Piece p, Vector2 middle)
    {
        for (int i = -4; i <= 2; i++)
        {
            var way = V(MathF.Sin(i * 0.34f), MathF.Cos(i * 0.34f));
            bool broken = i == 2;
            float far = broken ? 66 : 80;
            p.AddSmooth(Capsule(middle + way * 50, middle + way * far, 5, 3.5f), Plaster.Darker(0.5f), relief: 2);
            if (!broken) p.AddSmooth(Ball(middle + way * far, 5.5f), Ochre, relief: 2);
        }
    }

    /// <summary>Adds a form cut from the rock: its layers show, and wind has rounded it.</summary>
    static void Hewn(Piece p, Form form, Toned stone)
    {
        var middle = (form.Min + form.Max) / 2;
        float wide = form.Max.X - form.Min.X;
        p.Add(form.Carved(q => -(q.X - middle.X) * (q.X - middle.X) / wide * 0.9f
            + 3 * Noise.At(q.X * 0.08f, q.Y * 0.05f, seed: 3)), stone, relief: 4, bevel: 3);
        Strata(p, form);
    }

    static void Shores(Canvas c)
    {
        new FarCliff(Left: -252, Right: -170, Top: 130, Seed: 5).Paint(c);
        new FarCliff(Left: 174, Right: 254, Top: 146, Seed: 9).Paint(c);
    }

    /// <summary>A worm as long as a street died between two rocks, and carts crossed on its bones.</summary>
    static void WormBridge(Piece p)
    {
        var spine = Enumerable.Range(0, 22).Select(i => V(-190 + i * 18, 120 + 46 * MathF.Sin(i / 21f * MathF.PI))).ToArray();
        // Ribs in pairs, the far one first; two pairs have broken off.
        for (int i = 1; i < spine.Length - 1; i++)
        {
            float length = 74 + 22 * MathF.Sin(i / 21f * MathF.PI);
            if (i is 13 or 14) length *= .3f;
            Rib(p, spine[i] + V(4, 0), length * .9f, brighter: -.5f);
            Rib(p, spine[i], length, brighter: .5f);
        }
        // The spine.
        for (int i = 0; i < spine.Length - 1; i++)
        {
            p.Add(Capsule(spine[i], spine[i + 1], 5), Plaster.Brighter(.5f), relief: 2);
            p.Add(Pod(spine[i] + V(0, 7), 3, 6, boxy: 2), Plaster.Brighter(1));
        }
        // The road, hung from the spine.
        p.Planks(p.Add(Box(-186, 92, 372, 5), Lumber, relief: 2), new(TileWide: 9, TileHigh: 5));
        for (int i = 1; i < spine.Length - 1; i += 2) p.Wire(spine[i], V(spine[i].X, 97), Iron, Tone.Shadow);
        Skull(p);
    }

    /// <summary>A skull with its chin on the rock and its jaw dropped open.</summary>
    static void Skull(Piece p)
    {
        // The neck.
        foreach (var (x, y) in ((int, int)[])[(192, 132), (186, 143), (182, 154)])
            p.Add(Pod(V(x, y), 8, 7, boxy: 2.4f), Plaster, relief: 2, bevel: 2);
        // The lower jaw with its teeth, the horns, the upper teeth.
        var jaw = Horn(V(186, 156), V(214, 126), V(256, 140), 7, 3);
        p.AddSmooth(jaw, Plaster.Darker(0.5f), relief: 3);
        for (int tooth = 208; tooth < 256; tooth += 8)
            p.AddSmooth(Horn(V(tooth, 137), V(tooth + 1, 144), V(tooth - 3, 148), 2, 0.7f), Plaster);
        foreach (var (x, tip) in ((int, int)[])[(178, 148), (188, 164)])
            p.AddSmooth(Horn(V(x, 188), V(x - 8, 206), V(tip, 207), 5, 1), Plaster.Darker(0.5f), relief: 2);

        for (int i = 0; i < 7; i++)
            p.AddSmooth(Horn(V(206 + i * 8, 160), V(210 + i * 8, 150), V(202 + i * 8, 143 + i), 3, 0.7f), Plaster.Brighter(1),
                relief: 2);
        // The skull with eye, nostril and ear.
        var head = Union(Pod(V(194, 176), 29, 23, boxy: 2.3f), Pod(V(232, 168), 27, 13, boxy: 2.6f),
            Capsule(V(186, 192), V(222, 186), 6));
        p.Add(head, Plaster.Brighter(0.5f), relief: 4, bevel: 2);
        p.Recess(Pod(V(205, 176), 11, 9, boxy: 2), Indoors.Darker(1), deep: 3);
        p.Recess(Pod(V(246, 173), 5, 3, boxy: 2), Indoors);
        p.Recess(Pod(V(180, 168), 6, 9, boxy: 2), Indoors);
        p.Crack(V(214, 192), V(232, 158));
    }

    /// <summary>A rib that hangs down in a bow.</summary>
    /// <param name="brighter">Tones by which it is brighter than plain bone.</param>
    static void Rib(Piece p, Vector2 from, float length, float brighter)
    {
        var at = from;
        for (int i = 0; i < 6; i++)
        {
            float way = -1.25f - i * .17f;
            var to = at + length / 6 * Toward(way);
            p.Add(Capsule(at, to, 3.2f - i * .4f), Plaster.Brighter(brighter));
            at = to;
        }
    }
}
