using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>
/// What is left of a village since the sea froze: a hut in which somebody keeps a garden, the last bus, a tower that burst.
/// </summary>
static class WinterHamlet
{
    /// <summary>A timber hut with lit windows, and a glass side in which it is always summer.</summary>
    public static void Hut(Canvas c, Vector2 at)
    {
        // The chimney, the glasshouse, and the wall of logs.
        c.Paint(Box(at.X + 8, at.Y + 22, 6, 25), Ramp.Copper.Darker(1), Relief.Strong);
        c.Paint(Box(at.X + 7, at.Y + 46, 8, 2), Ramp.Steel.Brighter(1), Relief.Strong);
        WinterFrost.LaySnow(c, at + V(6, 48), at + V(15, 48), thick: 3, seed: 2);
        Glasshouse(c, at + V(19, 0));

        var wall = Slab(at + V(-21, -20), at + V(-21, 20), at + V(0, 40), at + V(21, 20), at + V(21, -20));
        c.Paint(wall, Timber, Relief.Strong);
        for (int y = 2; y < 38; y += 4)
            for (int x = -21; x < 21; x++)
                if (wall.NormalAt(at + V(x + .5f, y + .5f)) != null) c.Brighten((int)at.X + x, (int)at.Y + y, by: -1);
        // Windows, a round one in the gable, and the door.
        foreach (int x in (int[])[-17, 8]) Pane(c, at + V(x, 8), wide: 9, high: 8);
        c.Paint(Ball(at + V(0, 28), 4.6f), Ramp.Ivory, Relief.Strong);
        c.Paint(Ball(at + V(0, 28), 3.2f), Ramp.Amber, Relief.None);
        c.Paint(Box(at.X - 5, at.Y - 15, 10, 30), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(at.X - 4, at.Y - 15, 8, 29), Ramp.Teal, Relief.None);
        c.Paint(Box(at.X - 2, at.Y + 7, 4, 4), Ramp.Amber, Relief.None);

        // The roof with its snow.
        foreach (int side in (int[])[1, -1])
            c.Paint(Slab(at + V(0, 36), at + V(0, 41), at + V(side * 27, 16), at + V(side * 26, 12)), Ramp.Bark.Darker(1),
                Relief.Strong);
        WinterFrost.Icicles(c, at + V(-26, 13), at + V(-19, 19), length: 7, seed: 3);
        WinterFrost.Icicles(c, at + V(19, 19), at + V(26, 13), length: 7, seed: 5);
        WinterFrost.LaySnow(c, at.X - 29, at.X + 29, x => at.Y + 43 - MathF.Abs(x - at.X) * .96f, thick: 6, seed: 12,
            Relief.Strong);
        // Firewood.
        for (int i = 0; i < 8; i++)
            c.Paint(Ball(at + V(-32 + i % 4 * 3.5f, 2 + i / 4 * 3.4f), 1.9f), Timber.Brighter(1), Relief.Strong);
        WinterFrost.LaySnow(c, at + V(-35, 7), at + V(-19, 7), thick: 3, seed: 9);
    }

    static void Pane(Canvas c, Vector2 low, int wide, int high)
    {
        c.Paint(Box(low.X - 1, low.Y - 1, wide + 2, high + 2), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(low.X, low.Y, wide, high), Ramp.Amber, Relief.None);
        c.Paint(Box(low.X + 1, low.Y + 1, wide - 3, high - 3), Ramp.Amber.Brighter(1), Relief.None);
        c.Line(low + V(wide / 2, 0), low + V(wide / 2, high - 1), Ramp.Bark, Tone.Base);
        c.Line(low + V(0, high / 2), low + V(wide - 1, high / 2), Ramp.Bark, Tone.Base);
        WinterFrost.LaySnow(c, low + V(-2, -1), low + V(wide + 2, -1), thick: 2, seed: wide);
    }

    /// <summary>Garden beds under a lamp that stands for the sun.</summary>
    static void Glasshouse(Canvas c, Vector2 at)
    {
        var room = Slab(at + V(0, -20), at + V(0, 21), at + V(34, 12), at + V(34, -20));
        // Plants, the lamp, and the frame of the panes.
        c.Paint(room, Ramp.Leaf.Darker(1), Relief.Strong);
        for (int i = 0; i < 34; i++)
        {
            float x = 2 + Noise.Roll(i, 1, seed: 6) * 30, y = Noise.Roll(i, 2, seed: 6) * 11;
            c.Paint(Ball(at + V(x, y), 2.3f, 1.7f).And(room), Ramp.Leaf.Brighter(i % 3 - 1), Relief.Soft);
            if (i % 5 == 0) c.Dot(at.X + x, at.Y + y + 1, Ramp.Green, Tone.Lit);
        }
        c.Paint(Box(at.X + 5, at.Y + 12, 22, 1), Ramp.Amber.Brighter(2), Relief.None);
        for (int x = 0; x <= 34; x += 8) c.Line(at + V(x, -6), at + V(x, 21 - x * .27f), Ramp.Ivory, Tone.Lit);
        c.Line(at + V(0, 6), at + V(34, 6), Ramp.Ivory, Tone.Base);
        c.Paint(Slab(at + V(-1, 20), at + V(-1, 23), at + V(36, 13), at + V(36, 10)), Ramp.Ivory.Brighter(1), Relief.Strong);
        WinterFrost.LaySnow(c, at + V(5, 21), at + V(24, 16), thick: 3, seed: 7);
    }

    /// <summary>A bus whose sign still tells its destination. Its tail lies in a drift.</summary>
    public static void Bus(Canvas c, Vector2 at)
    {
        const float rise = .08f;
        // Lean counts x and y from the bus's foot. On counts only y from there; its x is the canvas's own.
        void On(Form form, Toned ramp, Relief relief = Relief.Soft) =>
            c.Paint(form.Moved(0, at.Y - at.X * rise).Sloped(rise), ramp, relief);
        Vector2 Lean(float x, float y) => at + V(x, y + MathF.Round(x * rise));

        // The body with its stripe, and a wheel.
        var body = Pod(V(at.X, 13), 41, 13, boxy: 7);
        On(body, Ramp.Teal, Relief.Strong);
        On(body.And(Box(at.X - 42, 8, 84, 3)), SignalOrange, Relief.None);
        On(body.And(Box(at.X - 42, 0, 84, 5)), Ramp.Ivory.Darker(1), Relief.None);
        On(Ball(V(at.X + 25, 1), 7).And(Box(at.X, 0, 60, 20)), Ramp.Rubber, Relief.Strong);
        c.Paint(Ball(Lean(25, 1), 5), Ramp.Rubber.Brighter(1), Relief.Strong);
        c.Paint(Ball(Lean(25, 1), 2.2f), Ramp.Steel, Relief.None);
        // Five windows, door, windscreen and headlamp.
        for (int i = 0; i < 5; i++)
        {
            On(Box(at.X - 35 + i * 12, 13, 10, 9), Ramp.SteelDark.Darker(1));
            On(Box(at.X - 34 + i * 12, 14, 8, 7), i == 3 ? Ramp.Amber : Ramp.Glass.Darker(1), Relief.None);
            c.Line(Lean(-28 + i * 12, 20), Lean(-31 + i * 12, 15), i == 3 ? Ramp.Amber : Ramp.Glass, Tone.Lit);
        }
        On(Box(at.X + 26, 3, 7, 19), Ramp.SteelDark.Darker(1));
        On(body.And(Box(at.X + 35, 12, 7, 10)), Ramp.Glass, Relief.Strong);
        c.Paint(Pod(Lean(39, 6), 2, 2.4f, boxy: 3), Ramp.Amber.Brighter(1), Relief.None);
        // Ice and snow; on the roof, the sign with the destination.
        WinterFrost.Icicles(c, Lean(-38, 26), Lean(34, 26), length: 7, seed: 6);
        WinterFrost.LaySnow(c, at.X - 42, at.X + 41, x => at.Y + 26 + (x - at.X) * rise, thick: 6, seed: 3, Relief.Strong);
        c.Paint(Box(at.X + 8, at.Y + 31, 21, 8), Ramp.SteelDark, Relief.Strong);
        c.ToneRows(at + V(10, 33), Ramp.Amber, "3.3.333...3.333..", "333.3.3.....33...", "3.3.333...3.333..");
        WinterFrost.LaySnow(c, at + V(6, 39), at + V(31, 39), thick: 3, seed: 2);
        WinterFrost.Heap(c, at.X - 64, at.X - 4, height: at.Y + 14, seed: 5, lip: .5f);
    }

    /// <summary>A water tower that burst: what ran out of it froze on the way down.</summary>
    public static void BurstTower(Canvas c, Vector2 at)
    {
        // Legs with their braces.
        foreach (int x in (int[])[-17, 17, -7, 8])
            c.Paint(Capsule(at + V(x, -8), at + V(x * .7f, 52), 1.5f), Concrete.Brighter(Math.Abs(x) < 10 ? -2 : -1),
                Relief.Strong);
        c.Line(at + V(-16, 8), at + V(14, 30), Concrete, Tone.Shadow);
        c.Line(at + V(16, 8), at + V(-14, 30), Concrete, Tone.Shadow);
        c.Line(at + V(-14, 30), at + V(14, 30), Concrete, Tone.Base);
        // The tank, its roof, and the hole.
        c.Paint(Drum(at.X - 19, at.Y + 52, 38, 24), Ramp.Copper, Relief.Strong);
        foreach (int y in (int[])[57, 69]) c.Paint(Drum(at.X - 20, at.Y + y, 40, 2), Ramp.Steel, Relief.Soft);
        c.Paint(Slab(at + V(-21, 76), at + V(0, 86), at + V(21, 76)), Ramp.Steel.Darker(1), Relief.Strong);
        WinterFrost.LaySnow(c, at.X - 22, at.X + 22, x => at.Y + 86 - MathF.Abs(x - at.X) * .46f, thick: 5, seed: 8,
            Relief.Strong);
        c.Paint(Slab(at + V(2, 53), at + V(4, 66), at + V(9, 61), at + V(13, 68), at + V(15, 54)), Ramp.Rubber.Darker(1),
            Relief.Strong);

        for (int i = 0; i < 9; i++)   // strands of ice out of the hole, thick ones behind thin ones
        {
            float x = 3 + i * 4 % 11, low = i * 5 % 22 - 8 + (i < 4 ? 0 : 12);
            c.Paint(Capsule(at + V(x, 60 - i % 3 * 2), at + V(x + 3 - i % 4, low), 2.6f - i * .13f, .6f),
                (i < 4 ? Glacier : Ice).Brighter(i % 3), Relief.Soft);
        }
        WinterFrost.Icicles(c, at + V(-19, 52), at + V(2, 52), length: 10, seed: 21);
        WinterFrost.Icicles(c, at + V(14, 52), at + V(20, 52), length: 16, seed: 22);
        // Cones of ice that grew on the ground below the hole.
        foreach (var (x, high) in ((int, int)[])[(1, 16), (18, 19), (6, 24), (13, 27)])
            c.Paint(Slab(at + V(x - 5, 0), at + V(x, high), at + V(x + 1, high), at + V(x + 5, 0)), Glacier.Brighter(x % 3),
                Relief.Strong);
    }
}
