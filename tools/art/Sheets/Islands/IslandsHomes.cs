using static Tarnwel.Art.Form;
using static Tarnwel.Art.IslandsRamps;

namespace Tarnwel.Art;

/// <summary>
/// Where people held out between the rocks: a lighthouse that still burns, a trawler on a bank, an airliner in the water, and a
/// hut on stilts.
/// </summary>
static class IslandsHomes
{
    /// <summary>A red and white lighthouse with its keeper's house. at: middle of the tower's foot.</summary>
    public static void Lighthouse(Canvas c, Vector2 at)
    {
        // The tower with its stripes and windows.
        var shaft = Capsule(at + V(0, 0), at + V(0, 52), 8.5f, 5.5f).And(Box(at.X - 12, at.Y - 4, 24, 55));
        c.Paint(shaft, Ramp.Ivory.Brighter(1), Relief.Strong);
        foreach (int y in (int[])[9, 31]) c.Paint(shaft.And(Box(at.X - 12, at.Y + y, 24, 11)), Ramp.RedCloth, Relief.None);
        foreach (int y in (int[])[24, 44]) c.Paint(Box(at.X - 1, at.Y + y, 2, 4), Ramp.Amber, Relief.None);
        // The gallery, the lamp room and the cap.
        c.Paint(Slab(at + V(-6, 47), at + V(-10, 52), at + V(10, 52), at + V(6, 47)), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(at.X - 4, at.Y + 52, 8, 9), Ramp.Amber.Brighter(1), Relief.None);
        foreach (int x in (int[])[-5, -1, 4]) c.Line(at + V(x, 52), at + V(x, 60), Ramp.SteelDark, Tone.Base);
        for (int x = -10; x <= 9; x += 3) c.Line(at + V(x, 52), at + V(x, 54), Ramp.Steel, Tone.Lit);
        c.Line(at + V(-10, 55), at + V(9, 55), Ramp.Steel, Tone.High);
        c.Paint(Ball(at + V(0, 61), 6.5f, 5).And(Box(at.X - 8, at.Y + 61, 16, 6)), Ramp.RedCloth, Relief.Strong);
        c.Line(at + V(0, 66), at + V(0, 71), Ramp.Steel, Tone.Lit);

        // The house, and a fence around a small yard.
        House(c, at + V(20, -1), wide: 20, high: 11);
        c.Line(at + V(-9, 0), at + V(-22, 0), Rope, Tone.Base);
        for (int x = -22; x < -8; x += 4) c.Line(at + V(x, -2), at + V(x, 4), Ramp.Ivory, Tone.Base);
        c.Line(at + V(-22, 3), at + V(-10, 3), Ramp.Ivory, Tone.Lit);
    }

    /// <summary>The lighthouse's light. It goes both ways over the sea and thins out with the distance.</summary>
    public static void Beam(Canvas c, Vector2 at)
    {
        const int reach = 210;
        for (int x = -reach; x <= reach; x++)
            for (int y = -20; y <= 20; y++)
            {
                float far = MathF.Abs(x) / reach, off = MathF.Abs(y - x * .03f) / (2.5f + far * 14);
                float light = (1 - far) * (off < .55f ? 4.4f : 2.6f), dither = ((x & 1) * 2 + (y & 1) * 3) % 4 / 4f;
                int tone = Math.Min(4, (int)(light + dither));
                if (off < 1 && tone > 0) c.Dot(at.X + x, at.Y + y, PlaneWindows.WarmAir, tone);
            }
    }

    /// <summary>Low white walls under a steep roof, one window lit.</summary>
    static void House(Canvas c, Vector2 at, int wide, int high)
    {
        c.Paint(Box(at.X + wide / 2f - 7, at.Y + high, 4, 14), Ramp.Copper.Darker(1), Relief.Strong);
        c.Paint(Box(at.X - wide / 2f, at.Y - 4, wide, high + 5), Ramp.Ivory, Relief.Strong);
        c.Paint(Slab(at + V(-wide / 2f - 3, high), at + V(-wide / 2f + 3, high + 9), at + V(wide / 2f - 3, high + 9),
            at + V(wide / 2f + 3, high)), Ramp.RedCloth.Darker(1), Relief.Strong);
        c.Line(at + V(-wide / 2f, high + 4), at + V(wide / 2f - 1, high + 4), Ramp.RedCloth, Tone.Shadow);
        c.Paint(Box(at.X - 7, at.Y + 3, 5, 5), Ramp.Amber.Brighter(1), Relief.Strong);
        c.Paint(Box(at.X + 2, at.Y - 3, 5, 10), Ramp.Teal, Relief.Strong);
    }

    /// <summary>A trawler that lies high and dry on its keel, with a lamp in the wheelhouse.</summary>
    public static void Trawler(Canvas c, Vector2 at)
    {
        const float rise = .09f;
        void On(Form form, Toned ramp, Relief relief = Relief.Soft) =>
            c.Paint(form.Moved(0, at.Y - at.X * rise).Sloped(rise), ramp, relief);
        // Points of the leaning ship, and of the level ship, which On makes lean.
        Vector2 Lean(float x, float y) => at + V(x, y + MathF.Round(x * rise));
        Vector2 Level(float x, float y) => V(at.X + x, y);

        // Two masts, the derrick boom and the ropes.
        foreach (var (x, high) in ((int, int)[])[(-6, 66), (34, 46)])
            c.Paint(Capsule(Lean(x, 16), Lean(x, high), 1.2f, .7f), Ramp.Bark, Relief.Strong);
        c.Paint(Capsule(Lean(-6, 30), Lean(26, 54), .9f), Ramp.Bark.Brighter(1), Relief.Strong);
        c.Line(Lean(-6, 64), Lean(-46, 22), Rope, Tone.Shadow, sag: 2);
        c.Line(Lean(-6, 64), Lean(34, 45), Rope, Tone.Shadow, sag: 2);
        c.Line(Lean(34, 45), Lean(57, 28), Rope, Tone.Shadow, sag: 1);
        c.Line(Lean(26, 54), Lean(26, 28), Rope, Tone.Base);

        // The wheelhouse with its funnel and windows.
        On(Slab(Level(-36, 18), Level(-36, 33), Level(-13, 33), Level(-11, 18)), Ramp.Ivory.Brighter(1), Relief.Strong);
        On(Box(at.X - 39, 33, 30, 3), Ramp.RedCloth, Relief.Strong);
        On(Box(at.X - 30, 36, 6, 9), Ramp.RedCloth.Darker(1), Relief.Strong);
        On(Box(at.X - 30, 41, 6, 2), Ramp.Ivory, Relief.None);
        for (int i = 0; i < 3; i++)
            On(Box(at.X - 33 + i * 7, 25, 5, 5), i == 2 ? Ramp.Amber.Brighter(1) : Ramp.Glass.Darker(1), Relief.None);

        // The hull, red below, streaked with rust.
        var hull = Slab(Level(-48, 22), Level(-10, 17), Level(28, 19), Level(62, 30), Level(50, 8), Level(40, -8), Level(-38, -8),
            Level(-46, 6));
        On(hull, Ramp.SteelLight.Darker(1), Relief.Strong);
        On(hull.And(Box(at.X - 50, -10, 120, 14)), Ramp.RedCloth.Darker(1), Relief.None);
        On(hull.And(Box(at.X - 50, 4, 120, 1)), Ramp.Ivory, Relief.None);
        for (int i = 0; i < 14; i++)
        {
            float x = -44 + Noise.Roll(i, 1, seed: 63) * 92;
            c.Line(Lean(x, 14), Lean(x, 14 - Noise.Roll(i, 2, seed: 63) * 9), Ramp.Copper, 1 + i % 2);
        }
        // Rail, anchor, and tyres as fenders.
        var rail = Slab(Level(-50, 21), Level(-49, 24), Level(-10, 19), Level(28, 21), Level(63, 32), Level(64, 30),
            Level(28, 18), Level(-10, 16));
        On(rail, Ramp.Ivory, Relief.Strong);
        On(Ball(Level(45, 18), 1.8f), Ramp.Rubber, Relief.None);
        c.Line(Lean(45, 17), Lean(46, 2), Ramp.SteelDark, Tone.Base);
        foreach (int x in (int[])[-2, 12]) On(Ball(Level(x, 13), 3), Ramp.Rubber.Brighter(1), Relief.Strong);
    }

    /// <summary>An airliner that came down on the water: the tail and a wing still stand out of it.</summary>
    public static void Airliner(Canvas c, Vector2 at)
    {
        // The wing that is seen, with its engine.
        c.Paint(Slab(at + V(-44, -4), at + V(-50, 38), at + V(-44, 41), at + V(-24, -4)), Ramp.SteelLight, Relief.Strong);
        c.Line(at + V(-47, 36), at + V(-32, -2), Ramp.SteelLight, Tone.Shadow);
        c.Paint(Slab(at + V(-50, 32), at + V(-50, 39), at + V(-44, 42), at + V(-42, 33)), Ramp.RedCloth, Relief.None);
        c.Paint(Capsule(at + V(-43, 14), at + V(-39, 3), 4.5f, 3.5f), Ramp.SteelDark, Relief.Strong);

        // The tail fin with its round emblem, the body and its windows.
        c.Paint(Slab(at + V(24, 18), at + V(40, 56), at + V(52, 56), at + V(46, 24)), Ramp.RedCloth, Relief.Strong);
        c.Paint(Ball(at + V(42, 43), 4.4f), Ramp.Ivory.Brighter(1), Relief.None);
        var body = Capsule(at + V(-22, -10), at + V(46, 25), 12, 4);
        c.Paint(body, Ramp.Ivory, Relief.Strong);
        c.Paint(Capsule(at + V(-18, -14), at + V(46, 22), 5, 1.5f).And(body), Ramp.RedCloth.Darker(1), Relief.None);
        for (int i = 0; i < 9; i++)
            c.Paint(Box(at.X - 14 + i * 5.4f, at.Y + 1 + i * 2.7f, 2.4f, 3), (i == 6 ? Ramp.Amber : Ramp.Glass).Darker(1),
                Relief.None);
        // The small wing at the tail, and weeds along the waterline.
        c.Paint(Slab(at + V(30, 19), at + V(44, 13), at + V(55, 16), at + V(47, 23)), Ramp.SteelLight.Brighter(1), Relief.Strong);
        for (int i = 0; i < 22; i++)
            for (int y = 0; y < 2 + i % 4 * 2; y++)
                c.Dot(at.X - 12 + i * 2.3f, at.Y + 6 + i * 1.15f - y, Turf, y == 0 ? Tone.High : Tone.Base);
    }

    /// <summary>A thatched hut on stilts above the tide; a lamp and drying fish hang from its porch.</summary>
    public static void StiltHut(Canvas c, Vector2 at)
    {
        // Stilts, platform and walls.
        for (int x = -24; x <= 40; x += 9)
            c.Paint(Capsule(at + V(x, -2), at + V(x + 1, 18), 1.2f), Ramp.Bark.Brighter(x % 2 == 0 ? -1 : 0), Relief.Strong);
        c.Line(at + V(-22, 2), at + V(-14, 16), Ramp.Bark, Tone.Shadow);
        c.Line(at + V(12, 2), at + V(4, 16), Ramp.Bark, Tone.Shadow);
        c.Paint(Box(at.X - 27, at.Y + 17, 72, 3), Ramp.Bark.Brighter(1), Relief.Strong);
        c.Paint(Box(at.X - 19, at.Y + 20, 36, 17), Ramp.Bark, Relief.Strong);
        for (int x = -16; x < 16; x += 4) c.Seam(at + V(x, 36), at + V(x, 21));
        // Window and door.
        c.Paint(Box(at.X - 14, at.Y + 25, 7, 6), Ramp.Amber.Brighter(1), Relief.Strong);
        c.Line(at + V(-11, 25), at + V(-11, 30), Ramp.Bark, Tone.Shadow);
        c.Paint(Box(at.X + 3, at.Y + 20, 8, 13), Ramp.Teal, Relief.Strong);
        // The thatch.
        var roof = Slab(at + V(-27, 34), at + V(-12, 53), at + V(10, 54), at + V(26, 34));
        c.Paint(roof, Ramp.Dust, Relief.Strong);
        for (int x = -26; x < 26; x++)
            for (int y = 34; y < 54; y += 5)
                if (roof.NormalAt(at + V(x + .5f, y + .5f)) != null)
                    for (int k = 0; k < 1 + Noise.Hash(x, y, seed: 64) * 3; k++)
                        c.Brighten((int)at.X + x, (int)at.Y + y - k + 1, by: -1);
        for (int x = -12; x < 10; x++) c.Dot(at.X + x, at.Y + 53 + Noise.Roll(x, 0, seed: 65) * 2, Turf, Tone.Lit);

        // A pole with a line on which fish dry; a lamp, and a float.
        c.Line(at + V(43, 20), at + V(43, 40), Ramp.Bark, Tone.Base);
        c.Line(at + V(22, 37), at + V(43, 40), Rope, Tone.Base, sag: 3);
        for (int i = 0; i < 4; i++) c.ToneRows(at + V(25 + i * 4, 31 + i % 2), Ramp.SteelLight, "4.", "33", "32", "3.");
        c.Paint(Ball(at + V(-24, 29), 2), Ramp.Amber.Brighter(1), Relief.None);
        c.Line(at + V(-24, 31), at + V(-24, 34), Rope, Tone.Base);
        c.Paint(Pod(at + V(34, 22), 4, 3, boxy: 3), Ramp.Red, Relief.Strong);
    }
}
