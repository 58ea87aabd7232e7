using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>The quay along the drowned avenue: small shops, the tram that stopped there, lamps that burn for nobody.</summary>
static class MegapolisQuay
{
    /// <summary>Signs of light on open shops: something warm to drink, or a pharmacy.</summary>
    static readonly string[][] Signs =
    [
        [".3.3....", "..3.3...", "333333..", "333333.3", "333333.3", "3333333.", ".3333..."],
        ["..333..", "..333..", "3333333", "3333333", "3333333", "..333..", "..333.."],
    ];

    /// <summary>
    /// A shop, one to three storeys above it, and a tank and an aerial on the roof. Most are open, with a lit window and a sign.
    /// </summary>
    public static void Shop(Canvas c, Vector2 at, int wide, int high, int seed)
    {
        // 0: warm drinks. 1: a pharmacy. 2: shut, and without a sign.
        int kind = seed % 3;
        var wall = kind == 0 ? City.Brick : kind == 1 ? City.Concrete : City.Facade;
        bool open = kind != 2;
        c.Paint(Box(at.X, at.Y - 4, wide, high + 4), wall.Darker(1), Relief.Strong);
        for (int y = 21; y < high - 6; y += 11)
            for (int x = 3; x < wide - 5; x += 8)
            {
                bool lit = Noise.Hash(x, y, seed) < .2f;
                c.Paint(Box(at.X + x, at.Y + y, 5, 6), lit ? Ramp.Amber : City.Facade.Darker(2), Relief.Soft);
                if (Noise.Hash(y, x, seed) < .35f) c.Paint(Box(at.X + x, at.Y + y - 3, 5, 3), Ramp.Steel, Relief.Strong);
            }
        c.Paint(Box(at.X - 1, at.Y + high - 2, wide + 2, 3), wall.Brighter(1), Relief.Strong);
        c.Paint(Drum(at.X + 4, at.Y + high + 1, 8, 7), Ramp.Copper.Darker(1), Relief.Strong);
        c.Line(at + V(wide - 5, high), at + V(wide - 5, high + 12), City.Asphalt, Tone.Shadow);
        c.Line(at + V(wide - 8, high + 9), at + V(wide - 2, high + 9), City.Asphalt, Tone.Shadow);

        Front(c, at, wide, open, seed);
        var awning = seed % 2 == 0 ? Ramp.RedCloth : Ramp.Teal;
        for (int x = -1; x < wide + 1; x++)
            for (int y = 12; y < 17; y++)
                if (y > 12 || x % 4 is 1 or 2)
                    c.Dot(at.X + x, at.Y + y, (x + 1) / 4 % 2 == 0 ? awning : Ramp.Ivory,
                        y == 16 ? Tone.Lit : y > 13 ? Tone.Base : Tone.Shadow);
        if (!open) return;
        string[] sign = Signs[kind];
        c.Paint(Box(at.X + wide - 2, at.Y + 19, sign[0].Length + 4, sign.Length + 4), Ramp.Rubber, Relief.Strong);
        c.ToneRows(at + V(wide, 21), kind == 1 ? Ramp.Green : Ramp.Amber, sign);
    }

    static void Front(Canvas c, Vector2 at, int wide, bool open, int seed)
    {
        c.Paint(Box(at.X + 2, at.Y + 1, wide - 12, 11), open ? Ramp.Amber : Ramp.Steel.Darker(1), Relief.Strong);
        if (open)
            for (int x = 3; x < wide - 12; x += 3)   // what is left on the shelves
                for (int y = 2; y < 9; y += 4)
                {
                    var goods = (x + y) % 2 == 0 ? Ramp.Red : Ramp.Teal;
                    if (Noise.Hash(x, y, seed) < .7f) c.Paint(Box(at.X + x, at.Y + y, 2, 2), goods.Darker(1), Relief.None);
                }
        if (!open) for (int y = 2; y < 12; y += 2) c.Line(at + V(2, y), at + V(wide - 11, y), Ramp.Steel, Tone.Shadow);
        c.Paint(Box(at.X + wide - 8, at.Y - 2, 6, 13), Ramp.Rubber.Brighter(1), Relief.Strong);
    }

    /// <summary>Yellow and white; the last passengers left the light on. Its current collector is still up.</summary>
    public static void Tram(Canvas c, Vector2 at)
    {
        // Wheels and frame.
        foreach (int x in (int[])[-31, -22, 18, 27]) c.Paint(Ball(at + V(x, 2), 3.4f), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(at.X - 38, at.Y + 2, 76, 4), Ramp.SteelDark, Relief.Strong);
        // The body in its colours.
        var body = Pod(at + V(0, 15), 41, 12, boxy: 7);
        c.Paint(body, Ramp.Hazard, Relief.Strong);
        c.Paint(body.And(Box(at.X - 42, at.Y + 13, 84, 12)), Ramp.Ivory, Relief.None);
        c.Paint(body.And(Box(at.X - 42, at.Y + 11, 84, 2)), Ramp.Red, Relief.None);
        c.Paint(body.And(Box(at.X - 42, at.Y + 24, 84, 4)), Ramp.Olive, Relief.None);
        // Windows, with the door in place of the fourth.
        for (int i = 0; i < 7; i++)
        {
            if (i == 3) continue;
            bool lit = i is 1 or 4 or 5;
            c.Paint(Box(at.X - 37 + i * 11, at.Y + 15, 8, 7), lit ? Ramp.Amber : Ramp.Rubber.Darker(1), Relief.Soft);
            if (lit) c.Line(at + V(-36 + i * 11, 15), at + V(-31 + i * 11, 15), Ramp.Bark, Tone.Shadow);
            else c.Line(at + V(-32 + i * 11, 21), at + V(-35 + i * 11, 16), Ramp.Glass, Tone.Base);
        }
        c.Paint(Box(at.X - 4, at.Y + 4, 8, 19), Ramp.Rubber.Darker(1), Relief.Strong);
        // Headlight and current collector.
        c.Dot(at.X + 39, at.Y + 8, Ramp.Amber, Tone.High);
        c.Dot(at.X + 39, at.Y + 9, Ramp.Amber, Tone.Lit);
        c.Line(at + V(6, 27), at + V(-6, 40), Ramp.Steel, Tone.Lit);
        c.Line(at + V(-6, 40), at + V(8, 54), Ramp.Steel, Tone.Lit);
        c.Line(at + V(3, 54), at + V(13, 54), Ramp.Steel, Tone.High);
        // Creepers that hang from the roof.
        for (int i = 0; i < 30; i++)
        {
            float x = -39 + Noise.Roll(i, 1, seed: 71) * 46, hang = 1 + Noise.Roll(i, 2, seed: 71) * 9;
            for (int y = 0; y < hang; y++) c.Dot(at.X + x, at.Y + 27 - y, Ramp.Leaf, y == 0 ? Tone.High : i % 3 + 1);
        }
    }

    /// <summary>A street lamp: a bent neck, and a hood over a strip of light.</summary>
    /// <param name="way">Where the neck bends: 1 to the right, −1 to the left.</param>
    public static void Lamp(Canvas c, Vector2 at, int way = 1)
    {
        c.Paint(Box(at.X - 2, at.Y, 5, 5), City.Asphalt.Brighter(1), Relief.Strong);
        c.Line(at + V(0, 4), at + V(0, 36), City.Asphalt, Tone.Lit);
        c.Line(at + V(1, 4), at + V(1, 36), City.Asphalt, Tone.Shadow);
        c.Line(at + V(0, 36), at + V(way * 4, 41), City.Asphalt, Tone.Lit);
        c.Line(at + V(way * 4, 41), at + V(way * 9, 41), City.Asphalt, Tone.Lit);
        c.Paint(Box(at.X + way * 10 - 4, at.Y + 39, 9, 3), Ramp.Ivory.Darker(1), Relief.Strong);
        c.Paint(Box(at.X + way * 10 - 3, at.Y + 38, 7, 1), Ramp.Amber.Brighter(2), Relief.None);
    }

    /// <summary>
    /// What such a lamp lights in the wet air: less and less on the way down, and once more where it meets the water.
    /// </summary>
    public static void LampLight(Canvas c, Vector2 at, int way)
    {
        const int hood = 38, water = -9;
        for (int y = water; y < hood; y++)
        {
            float fallen = (hood - y) / (float)(hood - water), half = 4 + fallen * 15;
            for (float x = -half; x <= half; x++)
            {
                float power = (1 - x * x / half / half) * (1.25f - fallen) * 3.6f;
                if (power >= 1) c.Dot(at.X + way * 10 + x, at.Y + y, PlaneWindows.WarmAir, (int)power);
            }
        }
        for (int row = 0; row < 4; row++)
            for (int x = -17 + row * 4; x <= 17 - row * 4; x++)
                if (Noise.Roll((x + 40) / 5, row, seed: 73) > .3f)
                    c.Dot(at.X + way * 10 + x, at.Y + water - row, PlaneWindows.WarmAir, 4 - row);
    }

    /// <summary>A hoarding that promised a ticket to the ringed planet. Many of its plates are gone.</summary>
    public static void Poster(Canvas c, int left, int seed)
    {
        const int wide = 56, low = 44, high = 32;
        foreach (int x in (int[])[8, 45])
        {
            c.Paint(Drum(left + x, 10, 3, 40), City.Asphalt, Relief.None);
            c.Line(V(left + x + 1, 30), V(left + (x < 20 ? 20 : 36), low), City.Asphalt, Tone.Shadow);
        }
        c.Paint(Box(left - 2, low - 2, wide + 4, high + 4), City.Asphalt, Relief.Strong);
        c.Paint(Box(left, low, wide, high), Ramp.Teal.Darker(1), Relief.None);
        // Stars, the planet with its ring, and a rocket.
        for (int i = 0; i < 16; i++)
            c.Dot(left + Noise.Roll(i, 1, seed: 72) * wide, low + 8 + Noise.Roll(i, 2, seed: 72) * 23, Ramp.Ivory, Tone.Lit);
        var planet = V(left + 35, low + 20);
        c.Paint(Ball(planet, 9), Ramp.Hazard, Relief.None);
        for (float a = 0; a < MathF.Tau; a += .02f)
        {
            var p = planet + V(MathF.Cos(a) * 16, MathF.Sin(a) * 3.5f + MathF.Cos(a) * 4);
            if (MathF.Sin(a) < 0 || (p - planet).Length() > 9) c.Dot(p.X, p.Y, Ramp.Ivory, Tone.High);
        }
        c.Paint(Slab(V(left + 8, low + 7), V(left + 11, low + 18), V(left + 14, low + 7)), Ramp.Ivory.Brighter(1), Relief.None);
        c.Paint(Box(left + 9, low + 4, 5, 4), Ramp.RedCloth, Relief.None);
        c.Paint(Box(left, low, wide, 4), Ramp.RedCloth, Relief.None);
        for (int i = 0; i < 28; i++)   // gaps where plates fell off
            if (Noise.Hash(i / 7, i % 7, seed) < .26f + .1f * (i / 7))
                c.Paint(Box(left + i % 7 * 8, low + i / 7 * 8, 8, 8), City.Asphalt.Brighter(i % 2 - 1), Relief.None);
        // Bulbs along the upper edge, of which some still burn.
        for (int x = 3; x < wide; x += 8)
            c.Dot(left + x, low + high + 2, Noise.Roll(x, 2, seed) < .5f ? Ramp.Amber : City.Asphalt, Tone.Base);
    }
}
