using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A war machine on two legs, 230 high, with one seat in its chest and one in its head. It leans on its grounded gun and
/// breathes: the trunk sinks by two pixels, the arms follow later. Its riders are drawn between the body and the glass. The
/// game's colossus is another one: <see cref="ColossusSheets"/>.
/// </summary>
[NotInGame]
static class MegapolisColossus
{
    const int Frames = 32;

    /// <summary>Where the riders' helmets belong, in the chest and in the head, while the trunk hasn't sunk.</summary>
    public static readonly Vector2 Driver = V(40, 160), Gunner = V(16, 206);

    public static readonly Sheet
        Body = new("colossus_body", 196, 238, Frames, foot: (88, 2), (c, i) => Paint(c, Sink(i), Sink(i - 4), i)),
        Glass = new("colossus_glass", 76, 92, Frames, foot: (10, -132), (c, i) => Panes(c, Sink(i)));

    /// <summary>Pixels that the trunk has sunk in a frame, 0 to 2. It sinks and rises one pixel at a time.</summary>
    public static int Sink(int frame) => Breath(frame) + Breath(frame - 3);
    static int Breath(int frame) => Timing.Wave(frame, Frames) > .2f ? 1 : 0;

    static void Paint(Canvas c, int drop, int armDrop, int frame)
    {
        MegapolisArms.Far(c, V(38, 166 - armDrop));
        Leg(c, V(28, 108 - drop), foot: 36, brighter: -1);
        Engine(c, V(-50, 166 - drop), frame);
        c.Paint(Pod(V(6, 113 - drop), 37, 15, boxy: 3), Ramp.SteelDark, Relief.Strong);
        c.Paint(Slab(V(-2, 122 - drop), V(2, 92 - drop), V(18, 92 - drop), V(24, 122 - drop)), Ramp.Ivory.Darker(1),
            Relief.Strong);
        c.HazardStripes(3, 97 - drop, 15, 5);
        Leg(c, V(-14, 107 - drop), foot: -18, brighter: 0);
        Trunk(c, V(0, -drop), frame);
        MegapolisArms.Near(c, V(-24, 176 - armDrop));
    }

    /// <summary>A row of bolt heads.</summary>
    public static void Bolts(Canvas c, Vector2 a, Vector2 b, int count) =>
        c.Rivets([.. Enumerable.Range(0, count).Select(i => Vector2.Lerp(a, b, i / (count - 1f)))]);

    /// <summary>A joint as on the hero's hip: steel, copper, a dark bolt.</summary>
    public static void Hinge(Canvas c, Vector2 at, float r, int brighter)
    {
        c.Paint(Ball(at, r), Ramp.Steel.Brighter(brighter), Relief.Strong);
        c.Paint(Ball(at, r * .58f), Ramp.Copper.Brighter(brighter), Relief.None);
        c.Paint(Ball(at, r * .24f), Ramp.SteelDark.Darker(1), Relief.None);
    }

    /// <param name="foot">X of the ankle.</param>
    /// <param name="brighter">Tones by which the colours are brighter; the far leg is darker.</param>
    static void Leg(Canvas c, Vector2 hip, int foot, int brighter)
    {
        Vector2 knee = V(foot + 5, 64), shin = V(foot - 1, 16), at = V(foot, 0);
        c.Paint(Capsule(hip, knee, 16, 13), Ramp.SteelDark.Brighter(brighter), Relief.Strong);
        c.Paint(Capsule(hip + V(-9, -14), knee + V(-12, -16), 2.2f), Ramp.SteelLight.Brighter(brighter));
        c.Paint(Slab(hip + V(2, 2), hip + V(-4, -22), knee + V(2, 12), knee + V(16, 12), hip + V(18, -4)),
            Ramp.Red.Brighter(brighter), Relief.Strong);
        Bolts(c, hip + V(3, -6), knee + V(5, 15), count: 3);

        // The foot: heel, instep, two toes.
        c.Paint(Poly(-30, 0, -30, 10, -22, 22, 12, 22, 22, 14, 32, 10, 32, 0).Moved(foot, 0), Ramp.Steel.Brighter(brighter),
            Relief.Strong);
        c.Paint(Slab(at + V(14, 4), at + V(14, 19), at + V(23, 13), at + V(32, 10), at + V(32, 4)),
            Ramp.Hazard.Brighter(brighter), Relief.Strong);
        c.Seam(at + V(15, 8), at + V(31, 7));
        c.Seam(at + V(-20, 20), at + V(-20, 4));
        c.Paint(Box(foot - 31, 0, 64, 4), Ramp.Rubber, Relief.None);

        // The shin: a pale plate with a ridge, a grating and a red band; a piston behind it.
        c.Paint(Capsule(shin + V(-15, 0), knee + V(-14, -4), 2.6f), Ramp.SteelLight.Brighter(brighter), Relief.Strong);
        var plate = Poly(-13, -2, -18, 34, -11, 46, 16, 46, 22, 32, 15, -2);
        c.Paint(plate.Moved(shin.X, shin.Y), Ramp.Ivory.Brighter(brighter), Relief.Strong);
        c.Paint(Slab(shin + V(7, -2), shin + V(9, 44), shin + V(16, 46), shin + V(22, 32), shin + V(15, -2)),
            Ramp.Ivory.Brighter(brighter + 1));
        c.Paint(Box(shin.X - 16, shin.Y + 22, 24, 6), Ramp.Red.Brighter(brighter), Relief.None);
        for (int i = 0; i < 3; i++) c.Paint(Box(shin.X - 9, shin.Y + 5 + i * 4, 13, 2), Ramp.Rubber.Darker(1));
        Bolts(c, shin + V(-14, 40), shin + V(4, 40), count: 3);
        c.ToneRows(shin + V(-13, 18), Ramp.Steel, "3.3...33", "33.....3");   // chipped paint
        Hinge(c, knee, r: 12, brighter);
        if (brighter == 0) c.Light(at + V(18, 24), radius: 1.6f, Ramp.Amber, lightScale: .7f, power: .8f);
    }

    /// <summary>Round hull with a dark belly, and the head on it: in each a room with a seat and a light.</summary>
    static void Trunk(Canvas c, Vector2 at, int frame)
    {
        c.Paint(Drum(at.X - 16, at.Y + 180, 38, 14), Ramp.SteelDark, Relief.Strong);
        for (int x = -12; x < 20; x += 5) c.Line(at + V(x, 182), at + V(x, 192), Ramp.SteelDark, Tone.Shadow);

        var hull = Pod(at + V(2, 157), 49, 36, boxy: 2.8f);
        c.Paint(hull, Ramp.Ivory, Relief.Strong);
        c.Paint(hull.And(Box(at.X - 60, at.Y + 110, 120, 29)), Ramp.SteelDark);
        for (int i = 0; i < 3; i++) c.Seam(at + V(-30 + i * 4, 134 - i * 5), at + V(32 - i * 5, 134 - i * 5));
        c.Paint(hull.And(Box(at.X - 60, at.Y + 139, 120, 4)), Ramp.Hazard, Relief.None);

        // Seams, a riveted steel patch, bolts, two red marks, and rungs up to the driver's hatch.
        c.Seam(at + V(12, 191), at + V(12, 144));
        c.Seam(at + V(-30, 164), at + V(12, 164));
        c.Paint(Slab(at + V(-2, 146), at + V(-3, 160), at + V(9, 161), at + V(9, 146)), Ramp.Steel.Brighter(1));
        c.Rivets(at + V(-1, 158), at + V(7, 158), at + V(-1, 148), at + V(7, 148));
        Bolts(c, at + V(-6, 187), at + V(8, 187), count: 3);
        foreach (int x in (int[])[15, 20]) c.Paint(Box(at.X + x, at.Y + 167, 3, 12), Ramp.Red, Relief.None);
        for (int y = 112; y < 140; y += 4) c.Line(at + V(14, y), at + V(20, y), Ramp.SteelLight, Tone.Lit);

        Room(c, Driver + at, 20, 17);
        foreach (int x in (int[])[30, 40]) c.Light(at + V(x, 138), radius: 2.2f, Ramp.Amber, lightScale: 1.1f, power: .9f);

        c.Paint(Pod(Gunner + at + V(-5, -1), 25, 19, boxy: 2.6f), Ramp.Red, Relief.Strong);
        c.Paint(Box(at.X - 14, at.Y + 189, 44, 4).And(Pod(Gunner + at + V(-5, -1), 25, 19, boxy: 2.6f)), Ramp.Hazard,
            Relief.None);
        Hinge(c, Gunner + at + V(-17, -2), r: 6, brighter: 0);
        Room(c, Gunner + at, 17, 14);
        c.Paint(Capsule(at + V(8, 224), at + V(26, 221), 2.4f), Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Line(at + V(-8, 220), at + V(-10, 231), Ramp.SteelLight, Tone.Base);
        c.Light(at + V(-9.5f, 232), radius: 1.6f, Ramp.Alarm, lightScale: .5f, frame % 16 < 5 ? 1 : .1f);
    }

    /// <summary>A rounded window, cut off along a slanting line at its back.</summary>
    static Form Window(Vector2 at, float rx, float ry) =>
        Pod(at, rx, ry, boxy: 2.4f).And(Slab(at + V(-rx * .7f, ry), at + V(-rx * .4f, -ry), at + V(rx, -ry), at + V(rx, ry)));

    /// <summary>A lit cabin behind its window, with a seat and controls.</summary>
    static void Room(Canvas c, Vector2 at, float rx, float ry)
    {
        c.Paint(Window(at, rx + 3, ry + 3), Ramp.SteelLight, Relief.Strong);
        var room = Window(at, rx, ry);
        for (int ring = 0; ring < 4; ring++)
        {
            var glow = Ball(at + V(rx * .7f, -ry * .5f), 34 >> ring, 36 >> ring);
            c.Paint(room.And(glow).Flat(), Ramp.WindowLight.Brighter(ring - 1), Relief.None);
        }
        c.Paint(room.And(Capsule(at + V(-4, -ry), at + V(-6, 2), 3)), Ramp.Bark, Relief.Strong);
        c.Paint(room.And(Capsule(at + V(-4, -ry + 2), at + V(6, -ry + 2), 2.6f)), Ramp.Bark.Brighter(1));
        c.Paint(room.And(Slab(at + V(rx * .6f, -ry), at + V(rx * .5f, -ry * .4f), at + V(rx, -ry * .2f), at + V(rx, -ry))),
            Ramp.SteelDark);
        c.ToneRows(at + V(rx * .6f, -ry * .5f), Ramp.Cyan, "3.2");
        c.Lamps.Add(new(at + V(rx * .5f, -4), Ramp.Amber[Tone.Base], Scale: .7f, Power: .6f, Halo: 14));
    }

    static void Panes(Canvas c, int drop)
    {
        foreach (var (at, rx, ry) in ((Vector2, float, float)[])[(Driver, 20, 17), (Gunner, 17, 14)])
        {
            var p = at - V(0, drop);
            c.Paint(Window(p, rx, ry).Flat(), Ramp.Pane.Brighter(1), Relief.None);
            c.Line(p + V(-4, ry - 3), p + V(2, ry - 9), Ramp.Shine, Tone.High);
            c.Line(p + V(rx - 6, 4), p + V(rx - 4, 0), Ramp.Shine, Tone.High);
        }
    }

    /// <summary>A ribbed block with two chimneys; below it hangs a tank like the hero's.</summary>
    static void Engine(Canvas c, Vector2 at, int frame)
    {
        foreach (int x in (int[])[-12, 1])
        {
            c.Paint(Drum(at.X + x, at.Y + 22, 8, 26), Ramp.Steel, Relief.Strong);
            c.Paint(Drum(at.X + x - 1, at.Y + 44, 10, 4), Ramp.Copper, Relief.Strong);
        }
        c.Paint(Pod(at, 19, 29, boxy: 3.4f), Ramp.SteelDark, Relief.Strong);
        for (int y = 2; y < 22; y += 4) c.Paint(Box(at.X - 16, at.Y + y, 18, 2), Ramp.Rubber.Darker(1));
        Backpack.Paint(c, at + V(-10, -20), frame / 4);
    }
}
