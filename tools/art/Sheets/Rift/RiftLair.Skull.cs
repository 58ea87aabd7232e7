using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

// The bone and its horns. Points are in pixels, with x running into the rock; z is the height toward the viewer.
static partial class RiftLair
{
    /// <summary>
    /// The rings of a horn, for Swell. Z: pixels by which they raise a point. Bias: its brightness, which grows to the tip.
    /// </summary>
    static (float Z, float Bias) Ridged(Spot s)
    {
        float ring = (s.Place.X + 99 + 13 * Noise.At(s.Place.X * .06f, s.Side * .8f)) / 11 % 1;
        return (ring * ring * Math.Clamp(s.Girth - 4, 0, 9) * .34f + Noise.At(s.Place.X * .025f, s.Side * 4.5f) * 2.2f - 1,
            s.Place.X * .0016f - .27f);
    }

    /// <summary>Two horns. One hangs over the way like a scythe; the other is snapped, and its point lies below.</summary>
    static void Horns(BossRelief relief)
    {
        relief.Swell(Limb((X: 128, Y: 240, Radius: 23), (88, 268, 20), (40, 276, 16), (0, 256, 11), (-20, 220, 6.5f),
            (-17, 178, .6f)),
            RiftRamps.Horn, z: 6, grain: Ridged);
        var snap = Shape((300, 330), (306, 304), (320, 312), (314, 292), (336, 296), (322, 278), (338, 270), (330, 256),
            (380, 300));
        relief.Swell(Limb((246, 244, 26), (284, 274, 23), (330, 294, 20)).Less(snap), RiftRamps.Horn, z: 12, grain: Ridged);
        relief.Swell(Limb((404, -8, 17), (398, 34, 14), (372, 68, 9), (338, 78, 4.5f), (314, 70, .6f)), RiftRamps.Horn, z: 52,
            grain: Ridged);
    }

    /// <summary>The grain of jaw bones, for Swell.</summary>
    static (float Z, float Bias) Fibres(Spot s) => (Noise.At(s.Place.X * .035f, s.Side * 3.2f, seed: 4) * 2.2f, -.02f);

    static void Jaws(BossRelief relief)
    {
        // Sinews, then the bone of each jaw with the groove along it.
        relief.Swell(Limb((104, 170, 17), (88, 120, 15), (76, 60, 14), (82, -4, 16)), Gum, z: 0, grain: Sinews);
        relief.Swell(Limb((252, 170, 24), (264, 110, 22), (272, 50, 18), (274, -4, 20)), Gum, z: 6, grain: Sinews);
        var leftJaw = Shape((118, 176), (122, 140), (108, 96), (100, 50), (104, 0), (100, -12), (70, -12), (70, 22), (56, 44),
            (72, 56), (78, 86), (70, 112), (86, 118), (92, 150));
        relief.Swell(leftJaw, Skull, z: 26, round: 11, grain: Fibres);
        relief.Dent(Limb((100, 140, 2), (90, 96, 5), (84, 50, 6), (86, 14, 3)), depth: 5, soft: 5, dark: .1f);
        var rightJaw = Shape((222, 176), (250, 160), (256, 124), (282, 112), (266, 92), (272, 60), (296, 44), (276, 26),
            (274, -12), (238, -12), (230, 40), (220, 100));
        relief.Swell(rightJaw, Skull, z: 32, round: 14, grain: Fibres);
        relief.Dent(Limb((238, 140, 2), (246, 100, 7), (254, 50, 8), (256, 14, 3)), depth: 7, soft: 7, dark: .1f);
        // Holes for nerves.
        foreach (var (x, y, size) in ((int, int, float)[])
            [(247, 92, 3), (252, 70, 2.4f), (256, 54, 2), (88, 80, 2), (85, 62, 1.7f)])
            relief.Dent(Egg(x, y, size, size * 1.8f, turn: .15f), depth: 5, soft: 1.2f, dark: .6f);
    }

    /// <summary>The strands of a sinew, for Swell.</summary>
    static (float Z, float Bias) Sinews(Spot s) => (MathF.Abs(MathF.Sin(s.Side * 7 + Noise.At(s.Place.X * .05f) * 3)) * 2, -.2f);

    static void Cranium(BossRelief relief)
    {
        var cranium = Shape((182, 296), (206, 306), (214, 290), (238, 296), (242, 278), (268, 256), (276, 224), (280, 198),
            (308, 160), (272, 166), (254, 150), (244, 128), (228, 146), (206, 150), (150, 150), (118, 146), (104, 132),
            (98, 156), (66, 164), (90, 196), (92, 226), (102, 256), (124, 276), (126, 294), (150, 288), (158, 304));
        relief.Swell(cranium, Skull, z: 34, round: 22,
            grain: s => (Noise.At(s.Place.X * .05f, s.Place.Y * .14f, seed: 2) * 1.3f, 0));
        // Forehead, brows and cheekbones stand out.
        relief.Dent(Egg(180, 250, 70, 52), depth: -12, soft: 46);
        relief.Dent(Limb((174, 222, 8), (146, 240, 12), (116, 252, 11), (96, 244, 6)), depth: -12, soft: 10);
        relief.Dent(Limb((190, 222, 8), (220, 242, 13), (252, 254, 12), (276, 244, 7)), depth: -14, soft: 11);
        relief.Dent(Limb((152, 206, 5), (118, 194, 10), (94, 180, 10), (72, 166, 4)), depth: -9, soft: 9);
        relief.Dent(Limb((208, 204, 5), (246, 192, 11), (276, 180, 11), (302, 163, 4)), depth: -11, soft: 10);
        // Hollows below the cheekbones, and the temples.
        relief.Dent(Limb((128, 180, 5), (112, 162, 10), (106, 146, 4)), depth: 9, soft: 8, dark: .24f);
        relief.Dent(Limb((226, 180, 6), (242, 164, 13), (244, 142, 5)), depth: 11, soft: 10, dark: .24f);
        relief.Dent(Egg(118, 268, 20, 7, turn: .7f), depth: 6, soft: 7, dark: .16f);
        relief.Dent(Egg(250, 270, 22, 8, turn: -.7f), depth: 7, soft: 8, dark: .16f);
        // Two ridges on each side, from the forehead up to the crown.
        foreach (int side in (int[])[-1, 1])
        {
            relief.Dent(Limb((183 + side * 9, 240, 2), (183 + side * 18, 266, 6), (183 + side * 22, 296, 4)), depth: -5, soft: 5);
            relief.Dent(Limb((183 + side * 26, 258, 2), (183 + side * 42, 272, 5), (183 + side * 52, 290, 3)), depth: -4,
                soft: 4);
        }
    }

    static void Sockets(BossRelief relief)
    {
        // The eyes, and two small holes on the outer side of each.
        Mass[] holes =
        [
            Shape((162, 216), (152, 208), (140, 207), (130, 198), (116, 203), (108, 218), (109, 236), (122, 237), (142, 228)),
            Shape((202, 217), (224, 231), (246, 240), (262, 236), (265, 216), (256, 200), (246, 186), (238, 200), (216, 206)),
            Egg(100, 194, 6.5f, 3.4f, turn: -1.1f), Egg(274, 190, 7, 3.8f, turn: 1),
            Egg(92, 178, 4, 2.2f, turn: -1), Egg(286, 176, 4.4f, 2.4f, turn: .8f),
        ];
        foreach (var hole in holes)
            relief.Dent(hole with { SpotAt = p => hole.SpotAt(p + V(Noise.At(p.Y * .22f) - .5f, Noise.At(p.X * .22f, 5) - .5f)
                * 3) },
                depth: 18, soft: 5.5f, dark: 1.1f);
    }

    /// <summary>Old bone flakes, is pitted in patches, carries streaks from above, and darkens away from the brow.</summary>
    static void Weather(BossRelief relief) => relief.Each(V(50, 0), V(320, 320), (p, old) =>
    {
        if (old.Stuff != Skull) return old;
        var (flake, off, border) = BossRelief.NearestPoint(p / V(15, 21) + Vector2.Sin(V(p.Y, p.X) * .45f) * .04f, seed: 5);
        float worn = Noise.At(p.X * .035f, p.Y * .035f, seed: 12), far = ((p - V(165, 215)) / V(130, 210)).Length();
        float streak = Math.Max(0, Noise.At(p.X * .3f, p.Y * .02f, seed: 9) - .6f) * Math.Max(0, 1.2f - worn * 1.5f) * .7f;
        bool pit = worn < .17f && BossRelief.NearestPoint(p / 5, seed: 8).Off.Length() < .2f, seam = worn > .58f && border < .055f;
        return old with
        {
            Z = old.Z + (off.X * (Noise.Roll(flake) - .5f) + off.Y * (Noise.Roll(flake, 1) - .5f)) * 3 * worn,
            Bias = old.Bias + .08f - far * far * .3f - streak - (pit ? .24f : seam ? .18f : 0),
        };
    });

    static void Fractures(BossRelief relief)
    {
        // The cleft down the middle, then cracks around it.
        var cleft = Slab(V(172, 204), V(179, 226), V(175, 238), V(181, 254), V(176, 272), V(179, 284), V(172, 310), V(194, 310),
            V(187, 286), V(189, 272), V(186, 252), V(184, 238), V(187, 226), V(189, 204));
        relief.Each(cleft.Min, cleft.Max, (p, old) =>
            old.Stuff == Skull && cleft.NormalAt(p) != null ? old with { Z = old.Z - 14, Bias = -1 } : old);
        relief.Crack(2.6f, (236, 236), (233, 248), (240, 256), (236, 266), (241, 276));
        relief.Crack(1, (233, 248), (222, 254), (218, 263));
        relief.Crack(2.2f, (130, 208), (133, 199), (126, 191), (128, 183));
        relief.Crack(2, (177, 262), (166, 258), (160, 265), (148, 263), (143, 270));
        relief.Crack(2, (242, 207), (246, 196), (241, 188), (248, 179), (246, 171));
        relief.Crack(1.6f, (270, 76), (261, 80), (258, 74));
    }
}
