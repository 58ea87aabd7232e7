using static Tarnwel.Art.CombHouse;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What people put on their roofs and hung on their walls.</summary>
static class RoofStuff
{
    static Ramp Dark => Ramp.SteelDark;

    public static readonly Sheet[] All =
    [
        Roof("ac_group", 66, 20, c => { for (int i = 0; i < 3; i++) Unit(c, -31 + i * 21, 0, 19, 17); }),
        Roof("bulb", 28, 36, c => { c.Paint(Drum(-4, 0, 8, 14), Dark, 0, Join.Deep); c.Paint(Ball(V(0, 23), 11), Ramp.Ivory, 0, Join.Deep); c.Paint(Slab(V(2, 33), V(4, 22), V(12, 22)), Ramp.Hose, 0, Join.None); }),
        Roof("coil", 32, 44, c => { c.Paint(Drum(-5, 0, 10, 34), Ramp.Copper, 0, Join.Deep); for (int y = 4; y < 32; y += 4) c.Paint(Pod(V(0, y), 11, 2, 3), Ramp.Copper, 1, Join.Soft); c.Paint(Ball(V(0, 37), 6), Ramp.Light, 0, Join.Deep); }),
        Roof("crane", 80, 64, c => { Relic.Beam(c, V(-19, 0), V(-19, 46), 6, Ramp.Hazard); Relic.Beam(c, V(-34, 46), V(37, 58), 5, Ramp.Hazard); Relic.Cable(c, V(30, 56), V(30, 24), 0); c.Paint(Box(-38, 38, 10, 8), Dark, 0, Join.Deep); c.Paint(Box(26, 18, 8, 6), Ramp.Copper, 0, Join.Deep); }),
        Roof("dish", 44, 44, c => { Relic.Tower(c, 0, 0, 20, 8, 3, 2); Bowl(c, V(0, 27), 18, .6f); }),
        Roof("emblem", 60, 76, c => { foreach (int x in (int[])[-16, 14]) c.Paint(Box(x, 0, 3, 30), Dark, 0, Join.Deep); c.Paint(Ring(V(0, 47), 26, 20), Ramp.Cloth, -1, Join.Deep); c.Paint(Slab(V(-12, 38), V(0, 64), V(12, 38), V(0, 44)), Ramp.Ivory, 0, Join.Deep); }),
        Roof("mast", 60, 132, c => { Relic.Tower(c, 0, 0, 112, 13, 2, 9); foreach (int x in (int[])[-27, 27]) Relic.Cable(c, V(x, 0), V(0, 84), 2); c.Line(V(0, 112), V(0, 127), Ramp.Steel, 3); c.Light(V(0, 128), 1.6f, Ramp.Alarm, .7f); }),
        Roof("pipe_loop", 32, 20, c => { c.Paint(Ring(V(0, 5), 13, 8).And(Box(-16, 0, 32, 20)), Ramp.Copper, 0, Join.Deep); }),
        Roof("shack", 52, 44, c => { c.Paint(Box(-21, 0, 42, 30), Ramp.Bark, 0, Join.Deep); c.Paint(Slab(V(-25, 28), V(-22, 41), V(24, 34), V(24, 28)), Ramp.Teal, -1, Join.Deep); c.Paint(Box(-14, 0, 12, 20), Ramp.Hose, 0, Join.Soft); Relic.Pane(c, 5, 12, 10, 9, 4); }),
        Roof("solar", 68, 24, c => { for (int i = 0; i < 3; i++) { c.Paint(Slab(V(-32 + i * 21, 3), V(-24 + i * 21, 21), V(-9 + i * 21, 21), V(-15 + i * 21, 3)), Ramp.Glass, -1, Join.Deep); c.Line(V(-28 + i * 21, 12), V(-12 + i * 21, 12), Ramp.Steel, 2); } }),
        Roof("sphere_tank", 32, 40, c => { foreach (int x in (int[])[-9, 7]) c.Paint(Box(x, 0, 2.4f, 14), Dark, 0, Join.Deep); c.Paint(Ball(V(0, 23), 14), Ramp.Ivory, 0, Join.Deep); c.Seam(V(-14, 23), V(13, 23)); }),
        Roof("tank", 40, 40, c => { foreach (int x in (int[])[-14, 11]) c.Paint(Box(x, 0, 3, 9), Dark, 0, Join.Deep); Relic.Tank(c, -18, 8, 36, 24, Ramp.Bark, 2); c.Paint(Slab(V(-19, 31), V(0, 38), V(19, 31)), Dark, 0, Join.Deep); }),
        Roof("vent_l", 14, 36, c => { c.Paint(Drum(-3, 0, 6, 30), Ramp.Steel, 0, Join.Deep); c.Paint(Pod(V(0, 31), 6, 3, 3), Ramp.Steel, 0, Join.Deep); }),
        Roof("vent_s", 14, 22, c => { c.Paint(Drum(-3, 0, 6, 16), Ramp.Steel, 0, Join.Deep); c.Paint(Pod(V(0, 17), 6, 3, 3), Ramp.Steel, 0, Join.Deep); }),
        Whip("whip_l", 84), Whip("whip_m", 56), Whip("whip_s", 36),
        Module("facade_banner_0", 36, 70, 1, (c, _) => Banner(c, 34, 68, Ramp.Cloth), true),
        Module("facade_banner_1", 44, 90, 1, (c, _) => Banner(c, 42, 88, Ramp.Teal), true),
        .. Side("ac", 28, 26, 19, (c, o) => { o.Bar(c, 0, 3, 22, 3); Unit(c, o.Left(4, 20), 5, 20, 17); }),
        .. Side("ac2", 28, 48, 41, (c, o) => { o.Bar(c, 0, 3, 22, 3); Unit(c, o.Left(4, 20), 5, 20, 17); Unit(c, o.Left(4, 20), 25, 20, 17); }),
        .. Side("antenna", 24, 56, 51, (c, o) => { o.Bar(c, 0, 4, 12, 2); c.Line(o.At(12, 4), o.At(12, 53), Relic.Wire, 3); for (int y = 24; y < 52; y += 6) c.Line(o.At(6, y), o.At(20, y), Relic.Wire, 2); }),
        .. Side("cage", 32, 28, 25, (c, o) => { o.Bar(c, 0, 1, 28, 3); for (int d = 2; d < 29; d += 4) c.Line(o.At(d, 4), o.At(d, 24), Relic.Wire, 3); c.Line(o.At(1, 24), o.At(28, 24), Ramp.Steel, 2); c.Paint(Ball(o.At(12, 8), 5, 4), Ramp.Leaf, -1, Join.Deep); }),
        .. Side("dish_broken", 48, 40, 33, (c, o) => { o.Bar(c, 0, 6, 24, 3); Bowl(c, o.At(26, 21), 17, o.Way * 1.1f); c.Paint(Slab(o.At(26, 38), o.At(30, 22), o.At(44, 30)), Ramp.Hose, 0, Join.None); }),
        .. Side("dish_l", 52, 44, 37, (c, o) => { o.Bar(c, 0, 6, 24, 3); Bowl(c, o.At(28, 23), 19, o.Way * .7f); }),
        .. Side("dish_m", 44, 36, 29, (c, o) => { o.Bar(c, 0, 6, 20, 3); Bowl(c, o.At(23, 19), 15, o.Way * .7f); }),
        .. Side("dish_s", 36, 28, 21, (c, o) => { o.Bar(c, 0, 6, 16, 3); Bowl(c, o.At(19, 15), 11, o.Way * .7f); }),
        .. Side("duct", 12, 36, 0, (c, o) => { c.Paint(Drum(o.Left(2, 8), 0, 8, 36), Ramp.Steel, -1, Join.Soft); c.Paint(Box(o.Left(0, 11), 16, 11, 4), Dark, 0, Join.Soft); }, false),
        .. Side("lamp", 20, 16, 4, (c, o) => { o.Bar(c, 0, 11, 12, 2); c.Paint(Slab(o.At(8, 8), o.At(10, 13), o.At(14, 13), o.At(17, 8)), Dark, 0, Join.Deep); c.Light(o.At(12.5f, 6), 1.8f, Ramp.Amber, .7f); }),
        .. Side("pod_block", 60, 126, 100, (c, o) =>
        {
            for (int i = 0; i < 3; i++)
            {
                c.Paint(Box(o.Left(0, 54 - i * 5), 4 + i * 40, 54 - i * 5, 37), MegapolisRamps.Concrete, 0, Join.Deep);
                Relic.Pane(c, o.Left(18, 22), 14 + i * 40, 22, 17, i + 5);
            }
        }),
        .. Side("pod_capsule", 80, 34, 25, (c, o) => { c.Paint(Pod(o.At(40, 17), 37, 14, 4), Ramp.Ivory, -1, Join.Deep); c.Paint(Ball(o.At(60, 18), 8), Dark, 0, Join.Deep); c.Paint(Ball(o.At(60, 18), 6), Ramp.Glass, -2, Join.None); c.Seam(o.At(24, 5), o.At(24, 29)); }),
        .. Side("sign", 44, 32, 16, (c, o) => { o.Bar(c, 0, 15, 10, 3); c.Paint(Box(o.Left(8, 32), 4, 32, 24), Ramp.Valve, -1, Join.Deep); for (int i = 0; i < 3; i++) c.Paint(Box(o.Left(13, 22 - i * 5), 9 + i * 5, 22 - i * 5, 2), Ramp.Ivory, -1, Join.None); }),
        .. Side("sphere", 44, 32, 14, (c, o) => { o.Bar(c, 0, 14, 14, 4); c.Paint(Ball(o.At(27, 16), 14), Ramp.Ivory, 0, Join.Deep); c.Paint(Ball(o.At(29, 17), 7), Ramp.Glass, -2, Join.Soft); }),
    ];

    /// <summary>Measures from the wall outwards.</summary>
    readonly record struct Out(int Way, int W)
    {
        public Vector2 At(float d, float y) => V(Way * (d - W / 2), y);
        public float Left(float d, float w) => Way > 0 ? d - W / 2 : W / 2 - d - w;
        public void Bar(Canvas c, float d, float y, float w, float h) => c.Paint(Box(Left(d, w), y, w, h), Dark, 0, Join.Deep);
    }

    static Sheet Roof(string name, int w, int h, Action<Canvas> paint) => Module("roof_" + name, w, h, 1, (c, _) => paint(c), true);

    static Sheet Whip(string name, int h) => Roof(name, 18, h, c =>
    {
        c.Paint(Box(-4, 0, 8, 4), Dark, 0, Join.Deep);
        c.Line(V(0, 3), V(1, h - 2), Relic.Wire, 3);
        for (int y = h / 2; y < h - 6; y += 6) c.Line(V(-6, y), V(6, y), Relic.Wire, 2);
    });

    /// <param name="anchor">the row on the wall, from above; the game hangs it by that</param>
    static IEnumerable<Sheet> Side(string name, int w, int h, int anchor, Action<Canvas, Out> paint, bool outlined = true) =>
        ((int[])[-1, 1]).Select(way => Module($"side_{name}_{(way < 0 ? 'L' : 'R')}", w, h, 1, (c, _) => paint(c, new(way, w)), outlined));

    /// <summary>A cooler with its fan.</summary>
    static void Unit(Canvas c, float left, float low, float w, float h)
    {
        c.Paint(Box(left, low, w, h), Ramp.Ivory, -1, Join.Deep);
        c.Paint(Ball(V(left + w * .55f, low + h / 2), h * .36f), Dark, 0, Join.Soft);
        c.Line(V(left + w * .55f - 3, low + h / 2), V(left + w * .55f + 3, low + h / 2), Ramp.Steel, 3);
    }

    static void Bowl(Canvas c, Vector2 at, float r, float turn)
    {
        c.Paint(Ball(at, r * .55f, r * .92f).Turned(at, turn), Ramp.Light, -1, Join.Deep);
        c.Paint(Ball(at, r * .3f, r * .6f).Turned(at, turn), Ramp.Steel, -1, Join.None);
    }

    static void Banner(Canvas c, int w, int h, Ramp ramp)
    {
        float Torn(float x) => 4 + Noise.Hash((int)(x / 3), w, 1051) * 12;
        var cloth = new Form(V(-w / 2, 0), V(w / 2, h), p => p.Y < Torn(p.X) || MathF.Abs(p.X) > w / 2f - 1 || p.Y > h ? null : Vector3.Normalize(new(MathF.Sin(p.X * .5f + p.Y * .05f) * .5f, .1f, .8f)));
        c.Paint(cloth, ramp, -1, Join.Soft);
        c.Paint(Ring(V(0, h * .62f), w * .3f, w * .2f), Ramp.Ivory, -1, Join.None);
        c.Paint(Box(-w / 2, h - 2, w, 3), Dark, 0, Join.None);
    }
}
