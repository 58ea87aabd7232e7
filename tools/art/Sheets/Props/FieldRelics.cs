using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Small things of fields and yards.</summary>
static class FieldRelics
{
    static Ramp Wood => Ramp.Bark;

    public static readonly Sheet[] All =
    [
        Still("brazier", 48, 46, c => { foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(V(s * 13, 0), V(s * 6, 20), 1.5f), Ramp.SteelDark, 0, Join.Deep); c.Paint(Slab(V(-18, 30), V(-11, 15), V(11, 15), V(18, 30)), Ramp.Copper, -1, Join.Deep); Stones(c, -22, 22, 4, 3, 4); }),
        Live("brazier", -16, 26, 32, 22, (c, f) => Stir.Flame(c, f, V(0, 30), 9)),
        Still("signpost", 70, 92, c =>
        {
            c.Paint(Capsule(V(0, 0), V(0, 86), 2.2f), Wood, 0, Join.Deep);
            foreach (var (y, way, paint) in ((int, int, Ramp)[])[(74, 1, Ramp.Ivory), (60, -1, Ramp.Teal), (46, 1, Ramp.Hazard), (32, -1, Ramp.Cloth)])
            {
                c.Paint(Slab(V(-way * 7, y), V(-way * 7, y + 9), V(way * 25, y + 9), V(way * 32, y + 4.5f), V(way * 25, y)), paint, 0, Join.Deep);
                c.Line(V(way > 0 ? 0 : -20, y + 4), V(way > 0 ? 19 : 0, y + 4), Ramp.Hose, 2);
            }
            Rust(c, 1731, .28f);
            Stones(c, -22, 22, 5, 3, 4);
        }),
        Live("signpost", -10, 84, 24, 10, (c, f) => Stir.Bird(c, V(0, 87), f)),
        Still("hydrant", 40, 38, c => { c.Paint(Drum(-8, 0, 16, 26), Ramp.Valve, 0, Join.Deep); c.Paint(Pod(V(0, 27), 10, 6, 2.4f), Ramp.Valve, 0, Join.Deep); c.Paint(Roll(-14, 14, 28, 7), Ramp.Steel, 0, Join.Deep); Rust(c, 1741, .3f); Sand(c, -19, -8, 14, 4); }),
        Live("hydrant", 12, 0, 8, 18, (c, f) => Stir.Drip(c, f, V(15, 15), 14)),
        Still("trafficlight", 56, 104, c => { c.Paint(Capsule(V(0, 0), V(0, 62), 2.4f), Ramp.Steel, 0, Join.Deep); c.Paint(Box(-11, 56, 22, 44), Ramp.SteelDark, 0, Join.Deep); foreach (int y in (int[])[64, 78, 92]) c.Paint(Ball(V(0, y), 5), Ramp.Hose, 0, Join.Soft); Rust(c, 1751); Sand(c, -27, -8, 26, 7); }),
        Live("trafficlight", -8, 58, 16, 40, (c, f) => { if (f < 3) c.Light(V(0, 92), 3.6f, Ramp.Alarm, .8f); else if (f == 3 || f == 7) c.Light(V(0, 78), 3.6f, Ramp.Amber, .8f); else c.Light(V(0, 64), 3.6f, Ramp.Green, .8f); }),
        Still("shrine", 64, 80, c =>
        {
            c.Paint(Box(-24, 0, 48, 12), MegapolisRamps.Concrete, 0, Join.Deep);
            c.Paint(Box(-18, 12, 36, 40), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Slab(V(-11, 14), V(-11, 36), V(0, 46), V(11, 36), V(11, 14)), Ramp.Hose, 0, Join.Deep);
            c.Paint(Slab(V(-27, 50), V(0, 74), V(27, 50)), Ramp.Teal, 0, Join.Deep);
            Rust(c, 1761, .24f);
            Tufts(c, 5, -28, 27);
        }),
        Live("shrine", -10, 14, 20, 20, (c, f) => { foreach (int x in (int[])[-5, 1, 6]) { c.Paint(Box(x - 1, 14, 3, 6 + x % 3), Ramp.Ivory, 0, Join.None); c.Light(V(x + .5f, 23 + Stir.Sway(f, x * .2f) * .6f), 1.2f, Ramp.Amber, .5f); } }),
    ];
}
