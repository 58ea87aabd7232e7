using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The robot factory: a gate, a balcony before the skylights, and a robot's head on the roof that is seen from far off. The game
/// draws the gate's bars, the light in the windows, the lamps beside the gate and the dots in the pipe, where they lie here.
/// </summary>
static class FactoryHall
{
    public const int Size = 168;
    const int Left = -63, Right = 72, Wall = 99, Roof = 114, GateHalf = 27, GateHigh = 61;

    public static readonly Sheet Hall = new("factory", Size, Size, 1, (Size / 2, 0), (c, _) => Paint(c));

    public static void Paint(Canvas c)
    {
        Chimneys(c);
        Tank(c);
        Head(c, V(10, Roof + 5));
        Body(c);
        Skylights(c);
        Gate(c);
        Furnace(c, V(54, 53));
        Porthole(c, V(-46.5f, 46.5f), 7.4f);
        Sign(c, V(0, 87));
        Pipe(c);
        Balcony(c);
        Foot(c);
    }

    static void Chimneys(Canvas c)
    {
        foreach (var (x, high) in ((int, int)[])[(-52, 45), (-34, 35)])
        {
            c.Paint(Drum(x, Roof, 12, high), Ramp.Ivory, 1, Join.Deep);
            c.Paint(Drum(x, Roof + high - 14, 12, 6), Ramp.Cloth, 0, Join.None);
            c.Paint(Drum(x - 1, Roof + high - 3, 14, 4), Ramp.SteelDark, 0, Join.Deep);
            for (int y = Roof + 9; y < Roof + high - 16; y += 8) c.Seam(V(x, y), V(x + 11, y));
        }
        c.Paint(Capsule(V(-40, Roof + 13), V(-34, Roof + 13), 2), Ramp.Copper, 0, Join.Deep);
    }

    /// <summary>Coolant, with a ladder and a mast behind it.</summary>
    static void Tank(Canvas c)
    {
        c.Line(V(69, Roof), V(69, 157), Ramp.Steel, 3);
        c.Line(V(66, 147), V(72, 147), Ramp.Steel, 2);
        c.Line(V(67, 152), V(71, 152), Ramp.Steel, 2);
        c.Paint(Pod(V(52, Roof + 10), 13, 10, 3), Ramp.Teal, 1, Join.Deep);
        c.Paint(Box(49, Roof + 1, 5, 19), Ramp.Hazard, 0, Join.None);
        foreach (int x in (int[])[42, 59]) c.Paint(Box(x, Roof, 3, 5), Ramp.Steel, 0, Join.Deep);
    }

    /// <summary>The sign of the house: a worker's head, as large as a walker's cabin.</summary>
    static void Head(Canvas c, Vector2 at)
    {
        c.Paint(Box(at.X - 9, at.Y - 6, 18, 8), Ramp.Arm, 0, Join.Deep);
        for (int side = -1; side <= 1; side += 2) c.Paint(Pod(at + V(side * 20, 14), 4, 7, 3), Ramp.Steel, 0, Join.Deep);
        c.Paint(Pod(at + V(0, 15), 20, 14.5f, 3), Ramp.Ivory, 1, Join.Deep);
        c.Paint(Pod(at + V(0, 26), 21, 9, 2.4f).And(Box(at.X - 30, at.Y + 22, 60, 20)), Ramp.Hazard, 0, Join.Deep);
        c.Paint(Box(at.X - 23, at.Y + 21, 46, 3), Ramp.Hazard, 1, Join.Deep);
        c.Paint(Pod(at + V(2, 12), 14, 7, 3.4f), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Pod(at + V(2, 12), 12, 5.2f, 3.4f), Ramp.Glass, 0, Join.None);
        foreach (int x in (int[])[-4, 6]) c.Paint(Box(at.X + x, at.Y + 10, 3, 5), Ramp.Cyan, 1, Join.None);
        c.Paint(Capsule(at + V(0, 34), at + V(0, 37), 1.4f), Ramp.Steel, 0, Join.Deep);
        c.Light(at + V(0, 39), 2, Ramp.Alarm, .6f);
    }

    static void Body(Canvas c)
    {
        c.Paint(Box(Left, 0, Right - Left, Wall), Ramp.Ivory, 0, Join.Deep);
        c.Paint(Box(Left, 0, Right - Left, 34), Ramp.Teal, 0, Join.Soft);
        c.Paint(Box(Left, 34, Right - Left, 4), Ramp.Cloth, 0, Join.Soft);
        foreach (int x in (int[])[-45, 44]) c.Seam(V(x, 2), V(x, Wall - 3));
        c.Seam(V(Left + 2, 67), V(Right - 2, 67));
        for (int x = Left + 4; x < Right; x += 16) c.Rivets(V(x, 94), V(x, 64), V(x, 31), V(x, 9));
        Soot(c);
        for (int i = 0; i < 4; i++) c.Paint(Box(-58, 76 + i * 4, 20, 2), Ramp.SteelDark, 0, Join.None);
        c.Paint(Box(-62, 26, 7, 11), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Box(-61, 29, 4, 4), Ramp.Hose, 0, Join.None);
    }

    /// <summary>Years of smoke and rain run down the walls.</summary>
    static void Soot(Canvas c)
    {
        for (int x = Left + 1; x < Right - 1; x++)
        {
            int run = (int)(Noise.At(x * .31f, 0, 141) * 26) - 9;
            for (int y = 0; y < run; y++) if (Noise.Hash(x, y, 142) > .25f) c.Tone(x, Wall - 3 - y, -1);
            if (Noise.Hash(x, 0, 143) > .72f) c.Tone(x, 12 + (int)(Noise.Hash(x, 1, 143) * 18), -1);
        }
    }

    static void Skylights(Canvas c)
    {
        c.Paint(Box(-72, Wall, 149, Roof - Wall), Ramp.SteelDark, 0, Join.Deep);
        for (int i = 0; i < 6; i++)
        {
            int x = -67 + 24 * i;
            c.Paint(Box(x - 1, 101, 20, 11), Ramp.Steel, 0, Join.None);
            c.Paint(Box(x, 102, 18, 9), Ramp.Glass, -1, Join.None);
            c.Line(V(x + 9, 102), V(x + 9, 110), Ramp.SteelDark, 2);
            c.Line(V(x + 2, 104), V(x + 7, 109), Ramp.Glass, 3);
            c.Line(V(x + 12, 105), V(x + 15, 108), Ramp.Glass, 2);
        }
        c.Paint(Box(-75, Roof - 1, 155, 5), Ramp.Light, 0, Join.Deep);
        for (int x = -70; x < 78; x += 12) c.Rivets(V(x, Roof + 1));
    }

    /// <summary>What is seen when it opens: robots that hang from a rail and wait for their legs.</summary>
    static void Gate(Canvas c)
    {
        c.Paint(Box(-GateHalf - 17, 0, 2 * GateHalf + 34, GateHigh + 7), Ramp.Steel, 0, Join.Deep);
        for (int side = -1; side <= 1; side += 2) c.Paint(Box(side < 0 ? -42 : 31, 4, 11, 55), Ramp.SteelDark, -1, Join.Soft);
        c.Stripes(-GateHalf - 3, GateHigh + 1, 2 * GateHalf + 6, 5);

        c.Paint(Box(-GateHalf, 0, 2 * GateHalf, GateHigh), Ramp.SteelDark, -1, Join.None);
        for (int x = -18; x < GateHalf; x += 12) c.Line(V(x, 4), V(x, 50), Ramp.Hose, 1);
        c.Paint(Box(-GateHalf, 53, 2 * GateHalf, 3), Ramp.Arm, 1, Join.Soft);
        foreach (int x in (int[])[-15, 13]) Hanging(c, V(x, 53));
        c.Paint(Box(-GateHalf, 0, 2 * GateHalf, 4), Ramp.Steel, 0, Join.Soft);
        for (int x = -24; x < GateHalf; x += 6) c.Dot(x, 2, Ramp.Hazard, 3);
    }

    /// <summary>Deep in the hall, so that nothing before the gate is lost against them.</summary>
    static void Hanging(Canvas c, Vector2 at)
    {
        c.Line(at, at - V(0, 9), Ramp.Arm, 2);
        c.Paint(Pod(at - V(0, 15), 7, 6, 3), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Box(at.X - 3, at.Y - 17, 8, 4), Ramp.Hose, 0, Join.None);
        c.Paint(Pod(at - V(0, 27), 6, 6, 3), Ramp.SteelDark, 0, Join.Deep);
        for (int side = -1; side <= 1; side += 2) c.Paint(Capsule(at + V(side * 7, -24), at + V(side * 7.5f, -32), 1.8f), Ramp.Arm, -1, Join.Deep);
    }

    /// <summary>Behind the grate the iron melts.</summary>
    static void Furnace(Canvas c, Vector2 at)
    {
        c.Paint(Pod(at, 13, 12, 4), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Pod(at, 10.5f, 9.5f, 4), Ramp.Valve, -1, Join.None);
        c.Paint(Pod(at - V(0, 4), 8, 4, 3), Ramp.Valve, 1, Join.None);
        for (int x = -7; x <= 7; x += 5) c.Line(at + V(x, -9), at + V(x, 9), Ramp.Hose, 2);
        c.Line(at + V(-10, 1), at + V(10, 1), Ramp.Hose, 2);
        c.Rivets(at + V(-11, 10), at + V(10, 10), at + V(-11, -10), at + V(10, -10));
    }

    static void Porthole(Canvas c, Vector2 at, float r)
    {
        c.Paint(Ball(at, r), Ramp.Steel, 0, Join.Deep);
        c.Paint(Ball(at, r - 2.2f), Ramp.Glass, 0, Join.None);
        c.Line(at + V(-3, 0), at + V(0, 3), Ramp.Glass, 4);
    }

    /// <summary>The board that the energy runs to: a cog with a core.</summary>
    static void Sign(Canvas c, Vector2 at)
    {
        c.Paint(Box(at.X - 27, at.Y - 11, 54, 21), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Box(at.X - 25, at.Y - 9, 50, 17), Ramp.Hose, 0, Join.None);
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            c.Paint(Ball(at + V(cos * 7, sin * 7 - .5f), 1.7f), Ramp.Light, 0, Join.None);
        }
        c.Paint(Ring(at - V(0, .5f), 7, 3.6f), Ramp.Light, 0, Join.None);
        c.Paint(Ball(at - V(0, .5f), 2.6f), Ramp.Energy, 0, Join.None);
        foreach (int x in (int[])[-21, 12])
            for (int i = 0; i < 3; i++) c.Line(at + V(x, 4 - i * 4), at + V(x + 8 - i * (x < 0 ? 0 : 2), 4 - i * 4), Ramp.Cyan, 1);
    }

    /// <summary>From the annex up the right wall to the sign.</summary>
    static void Pipe(Canvas c)
    {
        Vector2[] way = [V(82, 13.5f), V(69, 13.5f), V(69, 75), V(18, 75), V(18, 80)];
        for (int i = 1; i < way.Length; i++) c.Paint(Capsule(way[i - 1], way[i], 2.6f), Ramp.Arm, 1, Join.Deep);
        for (int i = 1; i < way.Length; i++) c.Line(way[i - 1], way[i], Ramp.Hose, 1);
        foreach (var at in (Vector2[])[V(69, 30), V(69, 50), V(58, 75), V(38, 75)]) c.Paint(Pod(at, 3, 3, 4), Ramp.Copper, 0, Join.Deep);
    }

    /// <summary>People live up there, before the skylights.</summary>
    static void Balcony(Canvas c)
    {
        c.Paint(Box(-69, Wall - 4, 138, 4), Ramp.Steel, 0, Join.Deep);
        for (int x = -66; x <= 66; x += 11) c.Line(V(x, Wall), V(x, Wall + 6), Ramp.Light, 2);
        c.Line(V(-67, Wall + 6), V(67, Wall + 6), Ramp.Light, 3);
        for (int x = -58; x < 66; x += 29) c.Paint(Slab(V(x, Wall - 4), V(x + 5, Wall - 4), V(x, Wall - 10)), Ramp.SteelDark, 0, Join.Soft);
    }

    static void Foot(Canvas c)
    {
        c.Paint(Box(Left - 3, 0, GateHalf + 14, 5), Ramp.SteelDark, 1, Join.Deep);
        c.Paint(Box(GateHalf + 1, 0, Right - GateHalf + 2, 5), Ramp.SteelDark, 1, Join.Deep);
    }
}
