using static Tarnwel.Art.CombHouse;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The towers of the rich: narrowing storeys of dark glass between ribs, rings between them, a crown.</summary>
static class SpireHouse
{
    static Ramp Rib => Ramp.Dust;
    static Ramp Glass => MegapolisRamps.Facade;

    public static readonly Sheet[] All =
    [
        Module("spire_plinth", 160, 92, 1, (c, _) =>
        {
            c.Paint(Slab(V(-80, 0), V(-72, 26), V(-50, 40), V(-48, 92), V(48, 92), V(50, 40), V(72, 26), V(80, 0)), Ramp.Rock, 0, Join.Soft);
            for (int x = -40; x < 44; x += 20) if (x is < -12 or > 10) c.Paint(Slab(V(x, 12), V(x, 74), V(x + 6, 82), V(x + 12, 74), V(x + 12, 12)), Glass, -1, Join.Deep);
            c.Paint(Slab(V(-14, 0), V(-14, 50), V(0, 66), V(14, 50), V(14, 0)), Rib, 0, Join.Deep);
            c.Paint(Slab(V(-10, 0), V(-10, 46), V(0, 58), V(10, 46), V(10, 0)), Ramp.Hose, -1, Join.Soft);
            c.Paint(Box(-48, 85, 96, 7), Rib, 0, Join.Soft);
            Round(c, 150);
        }),
        .. ((int[])[56, 64, 72, 80, 88]).Select(w => Module($"spire_floor_{w}", w + 20, 48, 7, (c, kind) => Floor(c, w, kind))),
        Module("spire_ring", 120, 36, 4, (c, level) =>
        {
            int w = 88 - level * 8;
            c.Paint(Box(-w / 2, 0, w, 36), Glass, -1, Join.None);
            c.Paint(Slab(V(-w / 2 + 2, 0), V(-w / 2 - 14, 12), V(-w / 2 - 14, 19), V(w / 2 + 14, 19), V(w / 2 + 14, 12), V(w / 2 - 2, 0)), Rib, 0, Join.Deep);
            for (int x = -w / 2 - 8; x < w / 2 + 8; x += 8) c.Paint(Box(x, 13, 4, 3), (x + level) % 5 == 0 ? Ramp.Cabin : Ramp.Hose, (x + level) % 5 == 0 ? 1 : -1, Join.None);
            for (int x = -w / 2 - 12; x <= w / 2 + 12; x += 6) if (Noise.Hash(x, level) > .2f) c.Line(V(x, 19), V(x, 25), Ramp.SteelDark, 2);
            c.Paint(Box(-w / 2 + 4, 28, w - 8, 8), Rib, -1, Join.Soft);
            Round(c, w + 28);
        }),
        Module("spire_crown", 128, 200, 3, Crown),
    ];

    static void Floor(Canvas c, int w, int kind)
    {
        int left = -w / 2;
        c.Paint(Box(left, 0, w, 48), Glass, 0, Join.None);
        for (int y = 3; y < 48; y += 9)
            for (int x = left + 3; x < left + w - 3; x += 5)
            {
                float luck = Noise.Hash(x, y + kind * 50, w);
                c.Paint(Box(x, y, 4, 6), luck > .985f ? Ramp.Cabin : luck > .55f ? Ramp.Glass : Ramp.Hose, luck > .985f ? 1 : luck > .55f ? -2 : 0, Join.None);
            }
        foreach (float x in (float[])[left - 3, left + w / 3f - 2, left + w * 2 / 3f - 2, left + w - 2]) c.Paint(Box(x, 0, 5, 48), Rib, 0, Join.Soft);
        c.Paint(Box(left, 0, w, 3), Rib, -1, Join.Soft);
        switch (kind)
        {
            case 1:
                foreach (int s in (int[])[-1, 1]) c.Paint(Slab(V(s * w / 2, 8), V(s * (w / 2 + 9), 16), V(s * (w / 2 + 9), 24), V(s * w / 2, 30)), Rib, -1, Join.Soft);
                break;
            case 3:
                c.Become((x, y, ramp) => MathF.Abs(x - w * .12f) + MathF.Abs(y - 25) * .8f + Noise.Hash(x / 3, y / 3, 1041) * 6 < w * .22f ? null : ramp);
                break;
            case 5:
                c.Paint(Box(left - 8, 20, w + 16, 5), Rib, 0, Join.Deep);
                break;
        }
        Round(c, w + 6);
    }

    static void Crown(Canvas c, int kind)
    {
        c.Paint(Slab(V(-28, 0), V(-24, 56), V(24, 56), V(28, 0)), Glass, 0, Join.None);
        for (int x = -26; x < 28; x += 10) c.Paint(Box(x, 0, 3, 56), Rib, 0, Join.Soft);
        c.Paint(Slab(V(-34, 52), V(-40, 62), V(40, 62), V(34, 52)), Rib, 0, Join.Deep);
        if (kind == 0)
        {
            c.Paint(Slab(V(-22, 62), V(-6, 130), V(0, 140), V(6, 130), V(22, 62)), Ramp.Copper, 0, Join.Soft);
            for (int y = 74; y < 128; y += 12) c.Seam(V(-18, y), V(18, y));
            c.Line(V(0, 138), V(0, 196), Ramp.Steel, 3);
            c.Light(V(0, 197), 1.4f, Ramp.Alarm, .8f);
        }
        else if (kind == 1)
        {
            c.Paint(Ball(V(0, 66), 30, 38).And(Box(-40, 62, 80, 60)), Ramp.Teal, 0, Join.Soft);
            c.Paint(Slab(V(4, 106), V(10, 84), V(22, 80), V(40, 70), V(40, 110)).And(Ball(V(0, 66), 30, 38)), Ramp.Hose, 0, Join.Deep);
            c.Line(V(-3, 103), V(-3, 172), Ramp.Steel, 3);
            for (int i = 0; i < 4; i++) c.Line(V(-9 + i, 116 + i * 12), V(3 - i, 116 + i * 12), Ramp.Steel, 2);
        }
        else
        {
            foreach (var (x, top) in ((int, int)[])[(-24, 118), (-10, 152), (4, 92), (18, 128)])
            {
                c.Paint(Slab(V(x, 62), V(x + 1, top), V(x + 5, top - 8), V(x + 6, 62)), Rib, 0, Join.Soft);
                c.Line(V(x + 2, top), V(x + 5, top + 12), Ramp.Copper, 2);
            }
            c.Line(V(-22, 92), V(20, 84), Ramp.Steel, 2);
            c.Line(V(-10, 124), V(20, 110), Ramp.Steel, 2);
        }
        Round(c, 76);
    }
}
