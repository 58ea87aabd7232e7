using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The belt that feeds the robot factory: a tower with the drone's pad at its left end, the belt, and a head from which the
/// factory's arm takes the ore. The game puts the parts together (Conveyor).
/// </summary>
static class OreBelt
{
    /// <summary>The belt moves a pixel a frame, and its cleats are so far apart.</summary>
    const int Cleat = 6;
    const int Turns = 4, Teeth = 6, Comes = 8;

    public static readonly Sheet
        Belt = new("conv_belt", 148, 24, Cleat, (74, 0), Run),
        Tower = new("conv_tower", 46, 52, Turns, (23, 0), Stand),
        Lights = new("conv_tower_lights", 46, 52, Turns, (23, 0), Signals, outlined: false),
        Head = new("conv_head", 28, 28, Teeth, (14, 0), Gear),
        Plate = new("ore_plate", 34, 9, 1, (17, 0), (c, _) => Tray(c, 1, false)),
        Full = new("ore_plate_full", 34, 9, 1, (17, 0), (c, _) => Tray(c, 1, true)),
        Come = new("ore_plate_come", 34, 9, Comes, (17, 0), (c, i) => Tray(c, (i + 1f) / Comes, false));

    static void Run(Canvas c, int frame)
    {
        foreach (int x in (int[])[-62, -22, 18, 56])
        {
            c.Paint(Slab(V(x - 4, 0), V(x - 2, 10), V(x + 3, 10), V(x + 5, 0)), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Box(x - 6, 0, 13, 2), Ramp.Steel, 0, Join.Deep);
        }
        c.Paint(Box(-72, 8, 144, 8), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(-40, 9, 26, 5), Ramp.Teal, 0, Join.Soft);
        c.Stripes(0, 10, 24, 3);
        for (int x = -66; x < 70; x += 12) c.Rivets(V(x, 14));
        c.Paint(Box(-73, 16, 146, 5), Ramp.Hose, 0, Join.Deep);
        for (int x = -73 + frame; x < 73; x += Cleat) c.Paint(Box(x, 19, 2, 3), Ramp.Hose, 2, Join.None);
        for (int x = -68; x < 72; x += 17)
        {
            c.Paint(Ball(V(x, 18), 2.4f), Ramp.Light, 0, Join.Soft);
            float turn = frame * MathF.Tau / Cleat;
            c.Dot(x + MathF.Cos(turn) * 1.4f, 18 - MathF.Sin(turn) * 1.4f, Ramp.SteelDark, 1);
        }
    }

    static void Stand(Canvas c, int frame)
    {
        c.Paint(Slab(V(-20, 0), V(-16, 5), V(14, 5), V(18, 0)), Ramp.SteelDark, 0, Join.Deep);
        foreach (int x in (int[])[-15, 8]) c.Paint(Box(x, 4, 4, 34), Ramp.Steel, 0, Join.Deep);
        c.Line(V(-11, 6), V(7, 18), Ramp.SteelDark, 3);
        c.Line(V(7, 6), V(-11, 18), Ramp.SteelDark, 2);
        c.Paint(Box(-12, 20, 21, 14), Ramp.Ivory, 0, Join.Deep);
        c.Paint(Box(-10, 26, 17, 6), Ramp.Hose, -1, Join.Soft);
        var hub = V(-6, 23);
        c.Paint(Ball(hub, 2.6f), Ramp.SteelDark, 0, Join.Soft);
        float turn = frame * MathF.PI / 2 / Turns;
        for (int i = 0; i < 4; i++)
            c.Dot(hub.X + MathF.Cos(turn + i * MathF.PI / 2) * 1.8f, hub.Y + MathF.Sin(turn + i * MathF.PI / 2) * 1.8f,
                Ramp.Light, 4);
        c.Paint(Box(-1, 22, 7, 2), Ramp.Cloth, 0, Join.None);
        c.Paint(Slab(V(-20, 42), V(-16, 37), V(9, 37), V(13, 42)), Ramp.SteelDark, 0, Join.Deep);
        c.Stripes(-20, 39, 33, 2);
        c.Paint(Box(-21, 41, 35, 1), Ramp.Light, 1, Join.None);
        c.Paint(Box(14, 30, 2, 19), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(12, 46, 6, 4), Ramp.SteelDark, 0, Join.Deep);
    }

    /// <summary>White where it shines: the game colours it green or red.</summary>
    static void Signals(Canvas c, int frame)
    {
        for (int i = 0; i < 5; i++)
            for (int row = 0; row < 2; row++)
                if ((i + row * 2 + Turns - frame) % Turns < 2)
                    c.Paint(Box(-9 + i * 3, 27 + row * 2, 2, 1), Ramp.Face, 3, Join.None);
        c.Paint(Box(13, 47, 4, 2), Ramp.Face, 3, Join.None);
        c.Dot(-20, 40, Ramp.Face, 4);
        c.Dot(12, 40, Ramp.Face, 4);
    }

    static void Gear(Canvas c, int frame)
    {
        c.Paint(Slab(V(-3, 0), V(-3, 14), V(-9, 18), V(-9, 25), V(12, 25), V(12, 0)), Ramp.Steel, 0, Join.Deep);
        c.Paint(Box(-8, 22, 20, 3), Ramp.Light, 0, Join.Soft);
        c.Stripes(-8, 19, 20, 2);
        var hub = V(5, 10);
        c.Paint(Ball(hub, 6), Ramp.SteelDark, 0, Join.Deep);
        for (int i = 0; i < 6; i++)
        {
            float a = (i + frame / (float)Teeth) * MathF.Tau / 6;
            c.Paint(Ball(hub + Toward(a) * 4.5f, 1.2f), Ramp.Hazard, 0, Join.None);
        }
        c.Paint(Ball(hub, 2.2f), Ramp.Light, 0, Join.Soft);
    }

    /// <summary>A new one unfolds from the middle.</summary>
    static void Tray(Canvas c, float part, bool full)
    {
        float half = Math.Max(3, 14 * part);
        c.Paint(Slab(V(-half + 2, 1), V(-half, 6), V(half, 6), V(half - 2, 1)), Ramp.Olive, 0, Join.Deep);
        c.Paint(Box(-half, 5, half * 2, 1.5f), Ramp.Light, 0, Join.None);
        if (part >= 1) c.Paint(Box(-3, 2, 6, 2), full ? Ramp.Amber : Ramp.Hose, full ? 0 : 1, Join.None);
    }
}
