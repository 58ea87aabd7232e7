using static Tarnwel.Art.Burrows;
using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;

namespace Tarnwel.Art;

/// <summary>Dens that the herds have found ready-made, on a beach or in a city.</summary>
static class FoundDens
{
    static readonly Ramp
        Hull = new(0x5C2C30, 0x8C4640, 0xBC6C58, 0xE0A084), Shellac = new(0x9C6C58, 0xD8A888, 0xF4D8B8, 0xFFF8E4),
        Rubber = new(0x22242E, 0x363A46, 0x565C6A, 0x868E9A);

    /// <summary>A rowing boat, keel up, with a hole in its side.</summary>
    public static void Boat(HerdPen p, Land land)
    {
        // The hull with its strakes, the gunwale and the keel.
        p.Grow(Shape((-29, 3), (-23, 13), (-13, 22), (0, 27), (14, 27), (24, 21), (29, 11), (29, 1), (0, -1), (-22, 0)),
            Coat(Hull, bright: .15f));
        for (int strake = 0; strake < 3; strake++)
        {
            float up = 6 + strake * 7, half = 27 - strake * strake * 3;
            p.Stroke(Hull, Tone.Outline, (-half + 1, up - 3), (-half * .5f, up + 1), (0, up + 2), (half * .6f, up + 1),
                (half, up - 2));
        }
        p.Soft(Limb((X: -29, Y: 4.5f, Radius: 1.4f), (-12, 4.4f, 2.2f), (28, 4, 2)), Coat(Cream, bright: .2f));
        p.Grow(Limb((-20, 18.5f, 1.2f), (-3, 27.5f, 1.6f), (14, 29, 1.6f), (25, 22, 1.2f)), Coat(Hazel, bright: .2f));
        Mouth(p, 14, half: 11, high: 22);
        // Splinters around the hole; moss, and an oar that leans.
        foreach (var (x, y, tipX, tipY) in ((float, float, float, float)[])[(2, 14, 8, 13), (26, 16, 21, 14), (9, 23, 12, 18)])
            p.Grow(Limb((x, y, 1.6f), (tipX, tipY, .6f)), Coat(Hull, bright: .35f), seamless: 2);
        p.Soft(Limb((-7, 25.5f, 1), (0, 28, 1.6f), (7, 29, 1)), Coat(land.Cover, bright: .3f).Fur(length: 4, shag: 1.4f));
        p.Grow(Limb((-12, 1, .9f), (-20, 24, .9f)), Coat(Hazel, bright: .4f));
        p.Grow(Egg(-21.4f, 27, 2.4f, 4.6f, turn: .33f), Coat(Cream, bright: .3f));
        Stones(p, land, (-25, 3.6f), (-6, 2.4f));
    }

    /// <summary>The house of a sea snail that was larger than any animal here.</summary>
    public static void Shell(HerdPen p, Land land)
    {
        (float X, float Y, float Radius)[] whorls =
            [(-27, 6, 2.6f), (-23, 8, 5.4f), (-16, 10.5f, 9), (-6, 13, 12.6f), (5, 14.5f, 15)];
        foreach (var (x, y, r) in whorls)
            p.Grow(Egg(x, y, r * .8f, r, turn: -.25f), Coat(Shellac, bright: .2f).Spots(step: 6, radius: 1.3f, Peach));
        // The shell's opening, then sand and moss on its back.
        p.Grow(Egg(14, 14, 16, 18), Coat(Shellac, bright: .4f).Rays(.3f));
        p.Mark(Egg(14, 12, 13, 15.4f), Coat(Peach, bright: .1f));
        Mouth(p, 14, half: 11, high: 24);
        p.Soft(Shape((-32, -2), (-28, 4), (-18, 5), (-8, 2), (-4, -2)), Coat(IslandsRamps.Sand, bright: .3f));
        p.Soft(Limb((-12, 22.5f, 1), (-5, 27, 1.8f), (3, 30, 1.2f)), Coat(land.Cover, bright: .3f).Fur(length: 4, shag: 1.4f));
        Stones(p, land, (-27, 3));
    }

    /// <summary>A cellar window under what is left of its wall.</summary>
    public static void CellarWindow(HerdPen p, Land land)
    {
        var brick = Coat(MegapolisRamps.Brick, bright: .25f);
        // The wall, its joints, and the arch around the window.
        p.Grow(Shape((-30, -2), (-25, 8), (-16, 13), (-8, 22), (2, 30), (22, 31), (29, 24), (30, -2)), brick);
        for (int row = 0; row < 7; row++)
            for (int i = 0; i < 9; i++)
            {
                int x = -28 + i * 7 + row % 2 * 3, y = row * 4 + 2;
                if (y < 28 && x > -26 + row * 4) p.Set(x, y, MegapolisRamps.Brick, "+.....", "+.....", "++++++");
            }
        for (int i = 0; i <= 8; i++)
        {
            var way = Form.Toward(i * MathF.PI / 8);
            p.Grow(Limb((13 + way.X * 12, 4 + way.Y * 18, 2.4f), (13 + way.X * 15, 4 + way.Y * 21.5f, 2.6f)),
                brick.Lightened(.3f));
        }
        Mouth(p, 13, half: 12, high: 23);
        // Bent bars, and a slab that has slid down.
        foreach (var (x, y) in ((float, float)[])[(-23, 20), (-25, 14)])
            p.Stroke(Ramp.Copper, Tone.Base, (x + 6, y - 1), (x, y + 2));
        p.Canvas.Paint(Form.Slab(new(-21, 10), new(-24, 16), new(1, 31), new(9, 31), new(8, 27)), land.Stone, Relief.Strong);
        p.Canvas.Line(new(-22, 16), new(2, 30.4f), land.Stone, Tone.High);
        p.Soft(Limb((-9, 25, .8f), (-3, 29, 1.6f), (3, 31, 1)), Coat(land.Cover, bright: .3f).Fur(length: 4, shag: 1.4f));
        Stones(p, land, (-24, 5), (-14, 3.6f), (-7, 2.4f));
    }

    /// <summary>A lorry's wheel that stands, in front of others that lie.</summary>
    public static void Tyres(HerdPen p, Land land)
    {
        var tread = Coat(Rubber, bright: .2f);
        // Three that lie, with moss on top; then the one that stands.
        foreach (var (x, y, half) in ((float, float, float)[])[(-15, 4, 15), (-13, 11.5f, 14), (-16, 19, 12)])
        {
            float left = x - half, right = x + half;
            p.Grow(Shape((left, y), (left + 2, y + 4), (right - 2, y + 4), (right, y), (right - 2, y - 4), (left + 2, y - 4)),
                tread.Lightened(.3f));
            for (float notch = left + 4; notch < right - 2; notch += 4)
                p.Stroke(Rubber, Tone.Shadow, (notch, y - 1), (notch, y + 1));
        }
        p.Soft(Egg(-16, 22.6f, 6, 1.8f), Coat(land.Cover, bright: .3f).Fur(length: 3, shag: 1.6f));
        p.Grow(Egg(14, 15, 17, 17), tread.Rays(.22f));
        p.Soft(Egg(14, 14.4f, 14, 14), Coat(Rubber, bright: .5f));
        p.Mark(Egg(14, 13, 12, 12.6f), Coat(Ramp.Copper, bright: .1f));
        Mouth(p, 14, half: 11, high: 23);
        Stones(p, land, (-29, 3), (-2, 2.4f));
    }

    /// <summary>A length of sewer that never got below the ground.</summary>
    public static void Pipe(HerdPen p, Land land)
    {
        p.Grow(Limb((-17, 12, 11.5f), (-4, 13, 13), (13, 14, 15.5f)), Coat(land.Stone, bright: .2f).Spots(step: 9, radius: 1.4f));
        p.Stroke(land.Stone, Tone.Shadow, (-12, 1), (-8.5f, 13), (-11, 25));
        // The rim of the pipe and the dark in it.
        p.Grow(Egg(14, 14, 17, 18), Coat(land.Stone, bright: .5f));
        p.Mark(Egg(15, 12.6f, 13.4f, 15.6f), Coat(MegapolisRamps.Facade, bright: 0));
        Mouth(p, 14, half: 11, high: 24);
        p.Soft(Limb((-22, 22, 1), (-12, 25, 1.8f), (0, 28.5f, 1.4f)), Coat(land.Cover, bright: .3f).Fur(length: 5, shag: 1.6f));
        // Two streaks of rust.
        p.Set(-19, 9, Ramp.Copper, "2.3.", "2.2.", "1.2.", "..1.");
        Stones(p, land, (-27, 3.6f), (-19, 2.6f));
    }
}
