using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>
/// The three planes of the winter. The sea froze in the hour in which it broke over the city:
/// a wave and cliffs of ice far away, a stranded ship and towers in the middle, firs, street lamps and buried cars near by.
/// </summary>
static class WinterPlanes
{
    const int Wide = Wastes.Wide;

    public static readonly Sheet
        Far = Wastes.Tile("bg_far_winter", 184, c =>
        {
            Cliff(c, left: 590, right: 860, top: 122, seed: 4);
            Wave(c, V(460, 0), size: .96f, seed: 2);
            Cliff(c, left: 1180, right: 1330, top: 84, seed: 6);
            Tower(c, V(930, 0), wide: 22, height: 118, lean: .05f, seed: 25);
            Tower(c, V(962, 0), wide: 30, height: 154, lean: -.04f, seed: 26);
            Tower(c, V(1010, 0), wide: 18, height: 92, lean: .12f, seed: 27);
            Cliff(c, left: 1036, right: 1110, top: 60, seed: 8);
            WinterFrost.Drifts(c, WinterFrost.Waves(Wide, 26, swing: 12, waves: 12, seed: 31));
        }),
        Middle = Wastes.Tile("bg_mid_winter", 138, c =>
        {
            Tower(c, V(164, 0), wide: 26, height: 132, lean: -.06f, seed: 23);
            Tower(c, V(134, 0), wide: 16, height: 78, lean: .1f, seed: 24);
            Ship(c, V(330, 24));
            Firs(c, foot: 10, (18, 62), (36, 44), (196, 40), (208, 56), (548, 50), (564, 66), (582, 42));
            Cliff(c, left: 690, right: 800, top: 74, seed: 7);
            Tower(c, V(1096, 0), wide: 30, height: 96, lean: .08f, seed: 28);
            Tower(c, V(1130, 0), wide: 18, height: 126, lean: -.05f, seed: 29);
            Firs(c, foot: 10, (820, 70), (842, 48), (930, 44), (946, 60), (966, 72), (990, 50), (1186, 58), (1206, 40));
            WinterFrost.Drifts(c, WinterFrost.Waves(Wide, 20, swing: 9, waves: 16, seed: 32));
        }),
        Near = Wastes.Tile("bg_near_winter", 104, c =>
        {
            Lantern(c, x: 16);
            Lantern(c, x: 112);
            Wire(c, V(16, 74), V(112, 74), sag: 12, seed: 0);
            Wire(c, V(112, 74), V(148, 8), sag: 6, seed: 3);
            Car(c, V(66, 22), SignalOrange);
            WinterHamlet.Bus(c, V(262, 23));
            Firs(c, foot: 6, (396, 58), (440, 50), (418, 92));
            WinterHamlet.Hut(c, V(556, 18));
            Lantern(c, x: 700);
            Lantern(c, x: 796);
            Wire(c, V(700, 74), V(796, 74), sag: 12, seed: 5);
            Wire(c, V(668, 10), V(700, 74), sag: 6, seed: 7);
            Car(c, V(1096, 22), Ramp.Copper);
            WinterHamlet.BurstTower(c, V(962, 12));
            Firs(c, foot: 6, (880, 84), (912, 54), (1010, 46), (1180, 60), (1202, 90), (1228, 52));
            WinterFrost.Drifts(c, WinterFrost.Waves(Wide, 21, swing: 9, waves: 14, seed: 33));
        });

    public static readonly Sheet NearWindows = PlaneWindows.Of(Near, glow: 6);

    /// <param name="foot">Height at which the firs stand.</param>
    static void Firs(Canvas c, int foot, params (int X, int Height)[] firs)
    {
        foreach (var (x, height) in firs) WinterFirs.Paint(c, V(x, foot), height, x);
    }

    /// <summary>A breaker that froze as it fell: a long back, a curl over a blue hollow, icicles on its lip.</summary>
    static void Wave(Canvas c, Vector2 foot, float size, int seed)
    {
        Vector2 Point(float x, float y) => foot + V(x, y) * size;
        var eye = Point(52, 84);
        var body = WinterFrost.SmoothForm(
            Point(-180, -6), Point(-130, 22), Point(-92, 54), Point(-60, 96), Point(-30, 138), Point(0, 164), Point(34, 176),
            Point(66, 168), Point(88, 146), Point(98, 116), Point(84, 128), Point(64, 138), Point(42, 134), Point(26, 116),
            Point(20, 90), Point(26, 62), Point(44, 36), Point(74, 14), Point(110, -6));
        c.Paint(body with { NormalAt = p => body.NormalAt(p) == null ? null : Flowing((p - eye) / size) }, Glacier, Relief.None);

        // A boat that was lifted and never came down.
        c.Paint(Slab(Point(-66, 50), Point(-60, 38), Point(-34, 46), Point(-24, 62)), Glacier.Darker(1), Relief.None);
        c.Line(Point(-48, 54), Point(-62, 92), Glacier, Tone.Shadow);
        c.Paint(Slab(Point(-50, 60), Point(-60, 88), Point(-36, 70)), Glacier.Darker(1), Relief.None);
        WinterFrost.Icicles(c, Point(42, 135) + V(0, 4), Point(98, 117) + V(0, 4), 34 * size, seed, sag: -6);
        WinterFrost.LaySnow(c, body, Point(-62, 0).X, Point(84, 0).X, 7 * size, seed);

        // Strands of water wind around the eye. The seam of the angle lies in the hollow, where nothing is painted.
        Vector3 Flowing(Vector2 d)
        {
            float r = d.Length(), turn = MathF.Atan2(d.Y, -d.X);
            float strands = Noise.At(r * .15f - turn * .8f, turn * 1.5f, seed) - .5f;
            float threads = Noise.At(r * .42f - turn, turn * 2.6f, seed + 9) - .5f;
            float flow = (strands + .7f * threads) * (1 + r / 110), outward = Math.Clamp((r - 34) / 26, 0, 1) * 1.6f - .8f;
            d /= r;
            return Vector3.Normalize(new(d.X * outward + flow * 1.2f, d.Y * outward + flow * .6f, .6f));
        }
    }

    /// <summary>
    /// The broken front of a glacier: teeth of ice with a pale face and a blue flank, low ones in front of high ones.
    /// </summary>
    public static void Cliff(Canvas c, int left, int right, float top, int seed)
    {
        for (int row = 0; row < 3; row++)
            for (int x = left + row * 5, i = row * 99; x < right; i++)
            {
                int wide = 11 + (int)(Noise.Roll(i, 0, seed) * 20);
                float arch = MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp((x - left + wide * .5f) / (right - left), 0, 1)), .5f);
                float high = top * arch * (1 - row * .28f) * (.62f + .38f * Noise.Roll(i, 1, seed));
                float peak = x + wide * (.15f + .3f * Noise.Roll(i, 2, seed)), fall = wide * (.3f + .9f * Noise.Roll(i, 3, seed));
                c.Paint(Slab(V(x - 2, 0), V(x, high - wide * .25f), V(peak, high), V(peak + 3, 0)), Glacier.Brighter(1));
                c.Paint(Slab(V(peak + 2, 0), V(peak, high), V(x + wide, high - fall), V(x + wide + 3, 0)),
                    Glacier.Brighter(row - 1));
                c.Line(V(peak + 2, high * .7f), V(peak + 5, high * .25f), Glacier, Tone.Shadow);
                if (fall < wide * .8f) WinterFrost.LaySnow(c, V(peak - 2, high), V(x + wide + 1, high - fall), 3, i);
                x += wide - 2;
            }
    }

    /// <summary>A dead tower with snow on each storey.</summary>
    /// <param name="lean">Pixels to the right for each pixel up.</param>
    static void Tower(Canvas c, Vector2 foot, int wide, int height, float lean, int seed)
    {
        for (int x = 0; x < wide; x++)
        {
            float top = height - Noise.Roll(x / 4, 0, seed) * height * .14f;
            for (int y = 0; y < top; y++)
            {
                bool floor = y % 8 < 2, pillar = x % 5 == 0, gone = Noise.Hash(x / 5, y / 8, seed) < .5f * y / height;
                if (!floor && !pillar && gone) continue;
                bool snow = y % 8 == 2 && !pillar || y > top - 3;
                c.Dot(foot.X + x + lean * y, foot.Y + y, snow ? Snow : Concrete,
                    snow ? Tone.Lit : x < wide / 4 ? Tone.Lit : floor || pillar ? Tone.Base : Tone.Outline);
            }
        }
    }

    /// <summary>A freighter that the sea set down here, bow up, with all it carried.</summary>
    static void Ship(Canvas c, Vector2 at)
    {
        // Pixels by which the ship stands higher for each one to the right. It is given as if it lay level: On and Lean slope it.
        const float rise = .15f;
        at -= V(0, at.X * rise);   // Sloped raises by the x on the tile, so at the ship's place it adds this
        void On(Form form, Toned ramp, Relief relief = Relief.Strong) => c.Paint(form.Sloped(rise), ramp, relief);
        void Snowy(float left, float right, float high, float thick) =>
            WinterFrost.LaySnow(c, left, right, x => high + x * rise, thick, (int)left);
        Vector2 Lean(float x, float y) => at + V(x, y + (at.X + x) * rise);

        // Masts and their stays, the funnel, the bridge in three storeys.
        c.Line(Lean(-44, 50), Lean(-44, 100), Concrete, Tone.Shadow);
        c.Line(Lean(24, 26), Lean(24, 78), Concrete, Tone.Shadow);
        c.Line(Lean(-44, 98), Lean(24, 76), Concrete, Tone.Outline, sag: 6);
        c.Line(Lean(24, 76), Lean(98, 40), Concrete, Tone.Outline, sag: 5);
        WinterFrost.Icicles(c, Lean(-44, 98), Lean(24, 76), length: 9, seed: 4, sag: 6);
        WinterFrost.Icicles(c, Lean(24, 76), Lean(98, 40), length: 8, seed: 5, sag: 5);
        c.Line(Lean(24, 34), Lean(58, 62), Concrete, Tone.Shadow);
        On(Slab(at + V(-74, 60), at + V(-78, 84), at + V(-62, 84), at + V(-58, 60)), Ramp.Copper.Darker(1));
        On(Box(at.X - 77, at.Y + 74, 16, 4), Concrete.Brighter(2), Relief.None);
        On(Box(at.X - 88, at.Y + 24, 48, 16), Concrete.Brighter(1));
        On(Box(at.X - 84, at.Y + 40, 42, 11), Concrete.Brighter(1));
        On(Box(at.X - 86, at.Y + 51, 48, 10), Concrete.Brighter(1));
        for (int i = 0; i < 8; i++) On(Box(at.X - 83 + i * 5.5f, at.Y + 54, 4, 4), Concrete.Darker(2), Relief.None);
        for (int i = 0; i < 6; i++) On(Box(at.X - 80 + i * 6.5f, at.Y + 43, 3, 4), Concrete.Darker(2), Relief.None);

        // What it carried, then the hull with a rusty belly, portholes and the anchor.
        (int X, int Y, Ramp Ramp)[] containers =
            [(-34, 24, Ramp.Teal), (-16, 24, Ramp.Copper), (2, 24, Concrete), (-34, 34, Concrete), (-16, 34, Ramp.Teal)];
        foreach (var (x, y, ramp) in containers) On(Box(at.X + x, at.Y + y, 17, 10), ramp.Darker(1));
        var hull = Slab(at + V(-98, -60), at + V(-102, 27), at + V(56, 25), at + V(84, 31), at + V(110, 41), at + V(100, 20),
            at + V(76, -60));
        On(hull, Concrete.Darker(1));
        On(hull.And(Box(at.X - 110, at.Y - 70, 230, 72)), Ramp.Copper.Darker(1), Relief.None);
        for (int i = 0; i < 9; i++) On(Ball(at + V(-86 + i * 15, 16), 1.4f), Concrete.Darker(2), Relief.None);
        On(Capsule(at + V(82, 20), at + V(80, 10), 1.4f), Concrete.Brighter(1));
        On(Capsule(at + V(76, 10), at + V(84, 10), 1.4f), Concrete.Brighter(1));

        WinterFrost.Icicles(c, Lean(-100, 25), Lean(100, 28), length: 13, seed: 6);
        Snowy(at.X - 104, at.X - 38, at.Y + 26, 4);
        Snowy(at.X + 18, at.X + 60, at.Y + 25, 5);
        Snowy(at.X - 36, at.X + 2, at.Y + 44, 4);
        Snowy(at.X - 90, at.X - 36, at.Y + 61, 5);
        c.Paint(Capsule(Lean(58, 27), Lean(108, 42), 2), Snow.Brighter(1));
    }

    static void Lantern(Canvas c, float x)
    {
        const int height = 78;
        c.Paint(Capsule(V(x, 0), V(x, height), 1), Concrete.Darker(1));
        c.Paint(Capsule(V(x, height), V(x + 11, height + 3), .9f), Concrete.Darker(1));
        c.Paint(Pod(V(x + 13, height + 2), 4, 2, boxy: 2.6f), Concrete);
        WinterFrost.LaySnow(c, V(x + 7, height + 4), V(x + 18, height + 4), 2.5f, seed: 2);
        WinterFrost.Icicles(c, V(x + 9, height), V(x + 17, height), length: 6, (int)x);
    }

    static void Wire(Canvas c, Vector2 a, Vector2 b, float sag, int seed)
    {
        WinterFrost.Icicles(c, a, b, length: 10, seed, sag);
        c.Line(a, b, Concrete, Tone.Outline, sag: sag);
        c.Line(a + V(0, 1), b + V(0, 1), Snow, Tone.Lit, sag: sag);
    }

    /// <summary>A car half buried in snow.</summary>
    static void Car(Canvas c, Vector2 at, Ramp ramp)
    {
        c.Paint(Pod(at - V(0, 3), 22, 7, boxy: 4), ramp.Darker(1), Relief.Strong);
        c.Paint(Slab(at + V(-14, 3), at + V(-9, 11), at + V(7, 11), at + V(14, 3)), ramp.Darker(1), Relief.Strong);
        c.Paint(Slab(at + V(-11, 4), at + V(-8, 9), at + V(-1, 9), at + V(-1, 4)), Ramp.Glass.Darker(1), Relief.None);
        c.Paint(Slab(at + V(1, 4), at + V(1, 9), at + V(6, 9), at + V(11, 4)), Ramp.Glass.Darker(1), Relief.None);
        WinterFrost.LaySnow(c, at + V(-12, 11), at + V(11, 11), 5, seed: 3);
        WinterFrost.LaySnow(c, at + V(12, 4), at + V(24, 3), 3, seed: 4);
    }
}
