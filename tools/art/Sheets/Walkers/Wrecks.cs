using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What is left when a walker has been blown apart: a battered hull, and the pieces that stand or fly around.</summary>
static class Wrecks
{
    public static readonly Sheet[] Sheets =
    [
        new("hero_walker_wreck_hull", 64, 42, 1, (32, 2), (c, _) => Legs(c)),
        new("hero_walker_wreck_hatch", 18, 18, 8, (9, 3), (c, i) => Hatch(c, i / 7f)),
        new("hero_walker_wreck_farleg", 26, 42, 1, (13, 2), (c, _) => LegsWalker.Leg(c, V(0, 33), new(4), 0)),
        new("hero_walker_wreck_leg", 72, 46, 6, (36, 2), (c, i) => LegsWalker.Leg(c, V(-3.6f - i, 35 - i * 2.4f), new(-1.5f), 0)),
        new("spider_walker_wreck_hull", 52, 52, 1, (26, 2), (c, _) => Spider(c)),
        new("spider_walker_wreck_legs", 44, 22, 6, (22, 6), Limb),
        new("tracks_walker_wreck_hull", 80, 60, 1, (40, 2), (c, _) => Tracks(c), outlined: false),
        new("tracks_walker_wreck_bits", 26, 20, 4, (13, 8), Bit),
    ];

    static void Legs(Canvas c)
    {
        LegsHull.Paint(c, V(-7, -30), 0, 0);
        Torn(c, V(-10, 4), 5);
        Crack(c, V(8, 22), V(14, 27), V(12, 20));
        Soot(c, 7, V(-6, 12), V(14, 5), V(2, 2));
    }

    static void Spider(Canvas c)
    {
        SpiderWalker.Hull(c, V(0, -8));
        foreach (int x in (int[])[-14, 0, 14]) Torn(c, V(x, 5), 3);
        Crack(c, V(14, 29), V(6, 33), V(13, 22));
        Soot(c, 11, V(-11, 30), V(-8, 14), V(4, 39));
    }

    static void Tracks(Canvas c)
    {
        var layers = new WalkerLayers(c);
        TracksWalker.Hull(layers.Hull, V(0, -4));
        RubberTrack.Paint(layers.Near, V(0, -4), 5, 0);
        layers.Whole(c);
        Crack(c, V(14, 41), V(18, 36), V(10, 36));
        Soot(c, 17, V(-12, 32), V(4, 26), V(16, 10), V(-20, 8));
    }

    /// <summary>Where a limb was: a dark socket with loose cables.</summary>
    static void Torn(Canvas c, Vector2 at, float size)
    {
        c.Paint(Ball(at, size), Ramp.Steel, -1, Join.Deep);
        c.Paint(Ball(at, size - 1.6f).Flat(), Ramp.Hose, -1, Join.None);
        c.Line(at, at + V(-2, -size), Ramp.Cloth, 2);
        c.Line(at + V(1, 0), at + V(2, -size + 1), Ramp.Hazard, 2);
    }

    static void Crack(Canvas c, Vector2 from, params Vector2[] to)
    {
        foreach (var end in to) c.Line(from, end, WalkerRamps.Pane, 4);
    }

    /// <summary>Burnt paint: darker from the middle outwards, in flakes.</summary>
    static void Soot(Canvas c, int seed, params Vector2[] spots)
    {
        foreach (var at in spots)
            for (int i = 0; i < 169; i++)
            {
                var off = V(i % 13 - 6, i / 13 - 6);
                if (Noise.Hash(i, (int)at.X, seed) > off.Length() / 6.5f) c.Tone((int)(at.X + off.X), (int)(at.Y + off.Y), off.Length() < 3 ? -2 : -1);
            }
    }

    /// <summary>A small door in the hull that falls open; the arm comes out of it.</summary>
    static void Hatch(Canvas c, float open)
    {
        c.Paint(Box(-5, 0, 10, 9), Ramp.Steel, -1, Join.Deep);
        c.Paint(Box(-4, 1, 8, 7), Ramp.Hose, -1, Join.None);
        c.Paint(Box(-5, 0, 10, 9).Turned(V(-5, 9), -open * 1.9f), WalkerRamps.Hull, 0, Join.Deep);
    }

    static void Limb(Canvas c, int piece)
    {
        float bend = 5 + piece % 3 * 2;
        c.Paint(Capsule(V(-16, -1), V(0, bend), 2.4f), Ramp.Steel, piece < 3 ? 0 : -1);
        c.Paint(Capsule(V(0, bend), V(17, -2), 2.2f, 1), Ramp.Light, 0, Join.Deep);
        c.Paint(Capsule(V(2, bend - .6f), V(9, bend * .5f), 2.8f, 2), WalkerRamps.Hull, piece < 3 ? 0 : -1, Join.Deep);
        c.Paint(Capsule(V(14, -1.2f), V(17, -2), 1.4f), Ramp.Hazard);
        c.Paint(Ball(V(0, bend), 3), Ramp.Copper, 0, Join.Deep);
    }

    static void Bit(Canvas c, int piece)
    {
        switch (piece)
        {
            case 0:
                c.Paint(Drum(-9, -2, 18, 5), WinterRamps.Signal);
                c.Paint(Box(-4, -2, 3, 5), Ramp.Ivory, 0, Join.None);
                break;
            case 1 or 2:
                c.Paint(Ball(default, 5), Ramp.SteelDark, 1);
                c.Paint(Ball(default, 3.6f).Flat(), Ramp.Light, 0, Join.None);
                c.Paint(Box(-1, -1, 2, 2), piece == 1 ? WinterRamps.Signal : Ramp.Hose);
                break;
            default:
                for (int i = -2; i <= 2; i++) c.Paint(Box(i * 4 - 2, i * i * .4f - 2, 3.6f, 4), Ramp.SteelDark, 1, Join.Deep);
                break;
        }
    }
}
