using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The two great plants on the horizon of the wastes: a mine, and a hangar in which ships were built. Both are solid bodies with
/// one dark opening, so that the haze leaves them a shape.
/// </summary>
static class WastesWorks
{
    /// <summary>A winding tower with its wheels on the roof, and the hill of all that it has brought up.</summary>
    public static void Mine(Piece p)
    {
        Spoil(p);
        Gallery(p);
        WindingHouse(p);

        // The tower: pillars up its front, a gate, windows one above the other, a wider storey on top.
        p.Concrete(p.Add(Poly(-36, 0, -28, 128, 44, 128, 52, 0), Plaster, relief: 5, bevel: 3), new(TileWide: 40, TileHigh: 32));
        p.Brighten(Poly(24, 0, 22, 128, 60, 128, 60, 0), -0.5f);
        foreach (int x in (int[])[-22, 8, 38])
            p.Add(Poly(x - 4, 0, x - 3, 128, x + 3, 128, x + 4, 0), Plaster.Brighter(0.5f), relief: 3);
        p.Recess(Chamfer(-18, 0, 22, 44, cut: 9), Indoors.Darker(1), deep: 4);
        foreach (int y in (int[])[62, 84, 106]) p.Recess(Box(12, y, 22, 11), Indoors.Darker(0.5f));

        p.Ribs(p.Add(Chamfer(-50, 124, 116, 32, cut: 6), Terracotta, relief: 6, bevel: 3), every: 8);
        for (int x = -42; x < 58; x += 14) p.Recess(Box(x, 134, 9, 10), x is -14 or 28 ? Mirror : Indoors);
        p.Add(Box(-54, 122, 124, 4), Precast.Brighter(0.5f), relief: 3);
        // The wheels, and the ropes that run down from them to the roof of the winch.
        foreach (int x in (int[])[-20, 36]) Wheel(p, V(x, 168), 25);
        p.Break(Bite(V(68, 146), 20, 26, seed: 4));
        p.Crack(V(-30, 118), V(-8, 48));
        foreach (var (wheel, ridge) in ((int, int)[])[(-20, 99), (36, 139)])
            p.Wire(V(wheel + 20, 184), V(ridge, 77), Iron, tone: 1.5f);
    }

    /// <summary>A winding wheel on the roof, between two cheeks that carry its axle.</summary>
    static void Wheel(Piece p, Vector2 hub, int r)
    {
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4 + 0.3f);
            p.Mark(Rod(hub - V(cos, sin) * r, hub + V(cos, sin) * r, 2), Iron);
        }
        p.Add(Ring(hub, r, r - 7), Ochre.Darker(0.5f), relief: 2, bevel: 2);
        p.Add(Poly(hub.X - 15, 154, hub.X - 5, hub.Y + 4, hub.X + 5, hub.Y + 4, hub.X + 15, 154), Terracotta.Brighter(0.5f),
            relief: 3, bevel: 2);
        p.Add(Ball(hub, 5), Ochre.Brighter(0.5f));
    }

    /// <summary>The mine's waste: a hill in steps, as the dumpers left it; rain has cut gullies into them.</summary>
    static void Spoil(Piece p)
    {
        foreach (var (left, right, low, high) in ((int, int, int, int)[])
            [(-214, -62, 0, 34), (-196, -80, 32, 66), (-176, -98, 64, 94)])
        {
            var step = Poly(left, low, left + 22, high, right - 22, high, right, low);
            p.Add(step, DriftSand.Darker(1), relief: 3, bevel: 2);
            // Gullies that spread downwards from the hill's middle, at x = −138.
            foreach (var (x, y) in Piece.Cells(step))
                if (Noise.At(x * 0.2f + (x + 138) * (high - y) * 0.0015f, y * 0.02f, high) > 0.62f)
                    p.Brighten(Box(x, y, 1, 1), -0.5f);
            p.Brighten(Poly(-120, low, -128, high, right, high, right, low), -0.5f);
        }
    }

    /// <summary>The covered way from the tower to the hill. Its middle has come down.</summary>
    static void Gallery(Piece p)
    {
        foreach (var (x, tall) in ((int, int)[])[(-108, 92), (-56, 98)])
            p.Add(Poly(x - 9, 0, x - 3, tall, x + 3, tall, x + 9, 0), Precast.Darker(0.5f), relief: 2, bevel: 2);
        p.Ribs(p.Add(Poly(-136, 84, -136, 106, -30, 122, -30, 100), Denim, relief: 4, bevel: 2), every: 9);
        for (int x = -128; x < -36; x += 13) p.Recess(Box(x, 92 + (x + 128) / 7, 7, 6), Indoors, deep: 1);
        p.Break(Bite(V(-82, 104), 15, 24, seed: 8));
        p.Add(Poly(-92, 8, -88, 30, -66, 12, -70, -6), Denim, relief: 3, bevel: 2);
    }

    /// <summary>The steam winch that wound up the mine's ropes.</summary>
    static void WindingHouse(Piece p)
    {
        // Two chimneys, the shorter one broken.
        foreach (var (x, tall) in ((int, int)[])[(160, 168), (188, 122)])
        {
            p.Masonry(p.AddSmooth(Poly(x - 10, 0, x - 7, tall, x + 7, tall, x + 10, 0), Terracotta, relief: 3),
                new(TileWide: 9, TileHigh: 5));
            foreach (int band in (int[])[12, 26]) p.Add(Box(x - 8, tall - band, 16, 5), Plaster.Brighter(0.5f));
            p.Brighten(Box(x + 3, 0, 9, tall), -0.5f);
        }
        p.Break(Bite(V(190, 124), 13, 12, seed: 2));
        // The house with its saw-tooth roof.
        p.Masonry(p.Add(Box(40, 0, 160, 56), Terracotta, relief: 4, bevel: 2), new(TileWide: 12, TileHigh: 6));
        for (int x = 40; x < 190; x += 40)
        {
            p.Ribs(p.Add(Poly(x - 2, 55, x - 2, 60, x + 20, 78, x + 42, 60, x + 42, 55), Denim, relief: 3, bevel: 2), every: 7);
            p.Recess(Landmark.PointedArch(x + 20, 8, half: 18, tall: 36), Indoors, deep: 3);
        }
    }

    /// <summary>A hangar as high as a hill. The ship in it was never finished, and its roof is open to the sky.</summary>
    public static void Assembly(Piece p)
    {
        Sheds(p);
        // The vault, its lighter front edge, and what stands in it.
        var shell = Vault(156, 206);
        p.Add(shell, Precast, relief: 5, bevel: 4);
        new FarSkin(Strakes: 7, SheetLength: 44, Seed: 12) { Bare = 0.12f, Wounds = [(112, 140, 40)] }.Cover(p, shell);
        p.Add(Vault(128, 178), Plaster.Brighter(0.5f), relief: 4, bevel: 3);
        p.Recess(Vault(114, 164), Indoors.Darker(1), deep: 9, () => Berth(p));
        foreach (int side in (int[])[-1, 1]) Gate(p, side);
        // The hole in the roof, with bare ribs across it.
        p.Break(Bite(V(104, 186), 46, 40, seed: 6));
        for (int r = 152; r > 112; r -= 14)
            p.Mark(Vault(r, r + 50).Less(Vault(r - 3, r + 47)).And(Box(44, 120, 90, 90)), Iron.Brighter(0.5f));
    }

    static Form Vault(float half, float high) => Pod(V(0, 0), half, high, boxy: 2.3f).And(Box(-half, 0, 2 * half, high)).Flat();

    /// <summary>The ship between its scaffolds. Below its nose the hull is open.</summary>
    static void Berth(Piece p)
    {
        for (int y = 30; y < 150; y += 30) p.Mark(Box(-110, y, 220, 2), Iron);
        foreach (int x in (int[])[-84, -52, 54, 86]) p.AddSmooth(Box(x, 0, 4, 160), Iron);
        var ship = new RoundBody((At: 14, Radius: 24), (40, 31), (84, 30), (120, 21), (148, 4));
        p.AddSmooth(ship.Body, Plaster.Brighter(1), relief: 4);
        new FarSkin(Strakes: 5, SheetLength: 20, Seed: 4) { Upright = true, Bare = 0.05f, Wounds = [(8, 126, 26)] }.Cover(p, ship.Body);
        p.AddSmooth(ship.Part(60, 69, thicker: 1), Terracotta.Brighter(0.5f));
        p.Recess(Ball(V(-4, 86), 7), Mirror.Brighter(0.5f));
        foreach (int side in (int[])[-1, 1])
            p.Add(Poly(side * 22, 16, side * 28, 52, side * 48, 20, side * 48, 4), Terracotta.Brighter(0.5f), relief: 3,
                bevel: 2);
        p.Add(Poly(-16, 4, -11, 16, 11, 16, 16, 4), Iron.Brighter(0.5f), relief: 2, bevel: 2);
    }

    /// <summary>One leaf of the sliding gate, pushed aside for good.</summary>
    static void Gate(Piece p, int side)
    {
        int left = side < 0 ? -122 : 84;
        p.Ribs(p.Add(Box(left, 0, 38, side < 0 ? 96 : 72), Denim, relief: 5, bevel: 2), every: 10);
        p.Add(Box(left + 4, 40, 30, 6), Ochre);
    }

    /// <summary>What lay around it: workshops on the left, tanks of fuel on the right.</summary>
    static void Sheds(Piece p)
    {
        // Workshops with a saw-tooth roof.
        p.Concrete(p.Add(Box(-222, 0, 90, 42), Plaster.Darker(0.5f), relief: 3, bevel: 2), new(TileWide: 30, TileHigh: 21));
        for (int x = -222; x < -140; x += 30)
            p.Ribs(p.Add(Poly(x, 41, x, 62, x + 29, 42, x + 29, 41), Terracotta, relief: 2, bevel: 2), every: 7);
        foreach (int x in (int[])[-210, -180]) p.Recess(Box(x, 8, 18, 22), Indoors, deep: 3);
        // Round tanks on legs.
        foreach (var (x, r) in ((int, int)[])[(176, 22), (212, 16)])
        {
            foreach (int leg in (int[])[-1, 1])
            {
                float foot = x + leg * r * 0.8f, head = x + leg * r / 2f;
                p.AddSmooth(Poly(foot - 2, 0, head - 1, r + 4, head + 3, r + 4, foot + 2, 0), Iron);
            }
            p.AddSmooth(Ball(V(x, r + 14), r), Plaster.Brighter(0.5f), relief: 3);
            p.Mark(Ball(V(x, r + 14), r).And(Box(x - r, r + 11, 2 * r, 6)), Terracotta);
        }
    }
}
