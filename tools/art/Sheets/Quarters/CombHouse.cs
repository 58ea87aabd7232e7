using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Storeys, bases and roofs of the honeycomb houses. The game stacks them, so each fills its whole frame and has no outline.</summary>
static class CombHouse
{
    const int Cell = 24, Storey = 36, Hole = 5;

    static Ramp Wall => Ramp.Rock;
    static Ramp Trim => MegapolisRamps.Concrete;

    public static readonly Sheet[] All =
    [
        .. ((int[])[72, 120, 144, 168, 192]).SelectMany(w => (Sheet[])
        [
            Module($"comb_floor_{w}", w, Storey, 8, (c, kind) => { Floor(c, -w / 2, w, 0, kind); Round(c, w); }),
            Module($"comb_band_{w}", w + 8, 10, 1, (c, _) => { c.Paint(Box(-w / 2 - 4, 0, w + 8, 10), Trim); c.Seam(V(-w / 2, 4), V(w / 2 - 1, 4)); Round(c, w + 8); }),
            Module($"comb_roof_{w}", w + 12, 14, 1, (c, _) => Roof(c, w)),
            Module($"comb_ruin_{w}", w + 16, 88, 2, (c, kind) => Ruin(c, w, kind)),
        ]),
        Module("comb_base_72", 72, 96, 1, (c, _) => Base(c, 72, -1)),
        Module("comb_base_168", 168, 96, 5, (c, kind) => Base(c, 168, kind)),
        Module("comb_base_192", 192, 96, 5, (c, kind) => Base(c, 192, kind)),
        Module("facade_louver", 25, Storey, 1, (c, _) =>
        {
            c.Paint(Box(-11, 0, 23, Storey), Trim, -1);
            for (int y = 2; y < Storey; y += 4) { c.Line(V(-9, y), V(9, y), Trim, 1); c.Line(V(-9, y + 1), V(9, y + 1), Trim, 3); }
        }),
        .. ((int[])[8, 12, 16, 20]).SelectMany(n => ((int[])[-1, 1]).Select(way => Module($"strut_{(way < 0 ? 'L' : 'R')}_{n}", 2 * n + 2, n + 3, 1, (c, _) =>
        {
            c.Paint(Slab(V(-way * (n + 1), 0), V(-way * (n + 1), n + 3), V(way * (n + 1), n + 3), V(way * (n + 1), n - 1)), Trim, -1, Join.Soft);
            c.Paint(Box(-n - 1, n, 2 * n + 2, 3), Trim, 0, Join.Soft);
        }))),
    ];

    public static Sheet Module(string name, int w, int h, int frames, Action<Canvas, int> paint, bool outlined = false) =>
        new("bk_" + name, w, h, frames, (w / 2, 0), paint, outlined: outlined, half: w % 2 != 0);

    /// <summary>A house is a body: lit at its left edge, in the shade at its right.</summary>
    public static void Round(Canvas c, int w)
    {
        for (int x = -w / 2; x < w / 2; x++)
        {
            int by = x < -w / 2 + 2 ? 1 : x >= w / 2 - 2 ? -2 : x > w * .24f ? -1 : 0;
            for (int y = 0; by != 0 && y < c.Height; y++) c.Tone(x, y, by);
        }
    }

    static void Floor(Canvas c, int left, int w, int low, int kind)
    {
        c.Paint(Box(left, low, w, Storey), Wall, 0, Join.None);
        for (int i = 0; i < w / Cell; i++) Room(c, V(left + i * Cell + Cell / 2, low), kind, Noise.Hash(i, kind, w));
        c.Paint(Box(left, low, w, 3), Trim, 0, Join.Soft);
        for (int i = 0; i < w / 9; i++)
        {
            float x = left + Noise.Hash(i, kind, 1001) * w;
            c.Line(V(x, low + 2), V(x, low + 2 + Noise.Hash(i, kind, 1002) * 9), Wall, 1);
        }
        if (kind == Hole) Break(c, left, w, low);
    }

    /// <summary>A six-sided opening, and what became of it.</summary>
    static void Room(Canvas c, Vector2 at, int kind, float luck)
    {
        Form Hex(float r, float h) => Slab(at + V(-r, 10), at + V(-r, h - 5), at + V(-r + 4, h), at + V(r - 4, h), at + V(r, h - 5), at + V(r, 10), at + V(r - 4, 5), at + V(-r + 4, 5));
        c.Paint(Hex(10, 32), Wall, 1, Join.Soft);
        c.Paint(Hex(8, 30), Ramp.Hose, luck > .5f ? 0 : -1, Join.Soft);
        if (luck > .62f)
        {
            c.Paint(Hex(7, 29), Ramp.Glass, -2, Join.None);
            c.Line(at + V(3, 27), at + V(-3, 12), Ramp.Glass, 2);
        }
        switch (kind)
        {
            case 1 or 6 when luck < .6f:
                c.Paint(Box(at.X - 11, at.Y + 4, 22, 3), Trim, 0, Join.Soft);
                for (int x = -10; x < 11; x += 3) c.Line(at + V(x, 7), at + V(x, 12), Ramp.SteelDark, 2);
                c.Line(at + V(-10, 13), at + V(10, 13), Ramp.SteelDark, 3);
                break;
            case 2 when luck < .7f:
                for (int y = 0; y < 4 + luck * 14; y += 2) c.Line(at + V(-6, 28 - y), at + V(6, 28 - y), Ramp.Copper, 2);
                break;
            case 4 when luck is > .4f and < .52f:
                c.Paint(Hex(7, 29), Ramp.Cabin, 1, Join.None);
                c.Line(at + V(0, 7), at + V(0, 28), Ramp.Hose, 1);
                break;
            case 7 when luck < .7f:
                for (int i = 0; i < 3; i++) c.Paint(Slab(at + V(-10, 8 + i * 7), at + V(-10, 12 + i * 7), at + V(10, 14 + i * 7 - i % 2 * 5), at + V(10, 10 + i * 7 - i % 2 * 5)), Ramp.Bark, 0, Join.Soft);
                break;
        }
    }

    /// <summary>A piece of the storey is gone: the sky is seen through it, and the ends of its iron.</summary>
    static void Break(Canvas c, int left, int w, int low)
    {
        float middle = left + w * .55f;
        c.Become((x, y, ramp) => MathF.Abs(x - middle) + (Noise.Hash(x / 3, y / 3, 1011) - .5f) * 9 < Cell * .9f && y > low + 3 && y < low + 33 ? null : ramp);
        for (int i = -1; i <= 1; i++) c.Line(V(middle + i * 13, low + 33), V(middle + i * 13 + i * 2, low + 24 + i * 2), Ramp.Copper, 2);
    }

    static void Roof(Canvas c, int w)
    {
        c.Paint(Box(-w / 2 - 6, 0, w + 12, 5), Trim, 0, Join.Soft);
        c.Paint(Box(-w / 2 - 2, 5, w + 4, 9), Wall, -1, Join.Soft);
        for (int x = -w / 2 + 2; x < w / 2; x += 12) c.Paint(Box(x, 7, 7, 4), Wall, -2, Join.None);
        Round(c, w + 12);
    }

    static void Ruin(Canvas c, int w, int kind)
    {
        for (int i = 0; i < 3; i++) Floor(c, -w / 2, w, i * Storey, i == 1 ? 3 : 0);
        float Top(float x)
        {
            float t = (x + w / 2f) / w, whole = kind == 0 ? Math.Clamp((t - .36f) * 8, 0, 1) : Math.Clamp(Math.Min((t - .17f) * 9, (.8f - t) * 9), 0, 1);
            float ragged = 14 + Noise.At(t * 7 + 3, kind, 1021) * 38 + Noise.Hash((int)(x / 4), kind, 1022) * 9;
            return float.Lerp(81, ragged, Noise.Ease(whole));
        }
        c.Become((x, y, ramp) => y > Top(x) ? null : ramp);
        for (int x = -w / 2 + 5; x < w / 2 - 4; x += 9)
            if (Top(x) < 78) c.Line(V(x, Top(x)), V(x + (Noise.Hash(x, 1) - .5f) * 7, Top(x) + 4 + Noise.Hash(x, 2) * 9), Ramp.Copper, 1 + x & 1);
            else c.Paint(Box(x - 5, 78, 10, 4), Trim, 0, Join.None);
        Round(c, w);
    }

    /// <summary>The hall on the ground, with one of five ways in.</summary>
    static void Base(Canvas c, int w, int entrance)
    {
        int left = -w / 2;
        c.Paint(Box(left, 0, w, 96), Wall, 0, Join.None);
        c.Paint(Box(left, 84, w, 12), Trim, 0, Join.Soft);
        c.Paint(Box(left, 0, w, 9), Trim, -1, Join.Soft);
        for (int x = left + 6; x < left + w - 16; x += 24)
        {
            if (entrance >= 0 && MathF.Abs(x + 8) < 36) continue;
            c.Paint(Box(x, 16, 16, 58), Ramp.Hose, 0, Join.Soft);
            if (Noise.Hash(x, entrance, 1031) > .5f) c.Paint(Box(x + 1, 46, 14, 27), Ramp.Glass, -2, Join.None);
            c.Line(V(x, 45), V(x + 15, 45), Trim, 2);
            c.Line(V(x + 8, 17), V(x + 8, 73), Trim, 1);
        }
        if (entrance >= 0) Entrance(c, entrance);
        Round(c, w);
    }

    static void Entrance(Canvas c, int kind)
    {
        c.Paint(Box(-32, 0, 64, 72), Trim, 0, Join.Deep);
        c.Paint(Box(-26, 0, 52, kind == 1 ? 40 : 58), Ramp.Hose, -1, Join.Deep);
        if (kind == 1) c.Paint(Ball(V(0, 40), 26, 22).And(Box(-30, 40, 60, 30)), Ramp.Hose, -1, Join.None);
        switch (kind)
        {
            case 0:
                c.Paint(Box(-44, 60, 88, 7), Ramp.Valve, -1, Join.Deep);
                break;
            case 2:
                for (int y = 56; y > 28; y -= 3) c.Line(V(-25, y), V(24, y - (y < 36 ? 3 : 0)), Ramp.Steel, 2);
                break;
            case 3:
                c.Paint(Box(-36, 62, 72, 14), Ramp.Hose, 0, Join.Deep);
                for (int i = 0; i < 6; i++) c.Paint(Box(-30 + i * 10, 65, 6, 8), i is 1 or 4 ? Ramp.Hose : Ramp.Teal, i == 3 ? 1 : -1, Join.None);
                break;
            case 4:
                c.Paint(Slab(V(-24, 0), V(-10, 56), V(-4, 54), V(-16, 0)), Ramp.Bark, 0, Join.Deep);
                c.Paint(Slab(V(8, 0), V(20, 50), V(25, 48), V(16, 0)), Ramp.Steel, 0, Join.Deep);
                break;
        }
        c.Paint(Box(-36, 0, 72, 4), Trim, 1, Join.Soft);
    }
}
